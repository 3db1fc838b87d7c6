#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"

namespace Kelvane::Orvo {

// A slider that shows where the scroll view on the same object stands.
class SliderFollowScrollBar final : public engine::Component {
public:
    REFLECTED;
    // Call it again whenever the list was filled: without anything to scroll the slider hides.
    void Initialize();
    void SetSliderValue(float scrollValue) { slider->SetValue(scrollValue); }

private:
    engine::Scrollbar* scrollbar = nullptr;
    engine::Slider* slider = nullptr;
};

}  // namespace Kelvane::Orvo
