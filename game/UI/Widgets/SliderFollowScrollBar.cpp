/*
 * Shows the slider only while the content is higher than the viewport, and has it follow the
 * scrollbar.
 */
#include "game/UI/Widgets/SliderFollowScrollBar.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"

namespace Kelvane::Orvo {

REFLECT(SliderFollowScrollBar, scrollbar, slider)

void SliderFollowScrollBar::Initialize() {
    if (!scrollbar || !slider) return;
    const auto* view = Host().Get<engine::ScrollView>();
    slider->Host().SetActive(view && view->Content() && view->Content()->Height() > view->Viewport()->Height());
    const engine::Callback<float> follow{this, &SliderFollowScrollBar::SetSliderValue};
    // Removed before it is added, so that calling Initialize again does not leave a second
    // listener.
    scrollbar->OnValueChanged().Remove(follow);
    scrollbar->OnValueChanged().Add(follow);
}

}  // namespace Kelvane::Orvo
