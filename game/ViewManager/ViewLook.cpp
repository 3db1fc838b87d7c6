/*
 * Gives a look and a place to views whose template left both at their defaults, and leaves all
 * others as they are.
 */
#include "game/ViewManager/ViewLook.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace Kelvane::Orvo {

void ArrangeView(engine::SceneObject& view, bool isDialog) {
    engine::RectTransform* const rect = view.Rect();
    const engine::Vector2 middle(0.5f, 0.5f);
    // Centred anchors and a size of 100 by 100 count as never placed. A view without a rect counts
    // as placed, so rect is not null further down.
    const bool isPlaced =
        !rect || rect->AnchorMin() != middle || rect->AnchorMax() != middle || rect->SizeDelta() != engine::Vector2(100, 100);
    auto* const layout = view.Get<engine::LayoutGroup>();
    if (isPlaced || !layout) return;

    const engine::Theme& theme = engine::Theme::Current();
    // A view that brings its own graphic keeps it, along with its padding.
    if (!view.Get<engine::Graphic>()) {
        theme.MakePanel(view);
        layout->SetPadding({theme.panelPadding, theme.panelPadding, theme.panelPadding, theme.panelPadding});
        layout->SetChildAlignment(engine::TextAnchor::MiddleCenter);
    }
    if (!view.Get<engine::SizeFitter>()) view.Add<engine::SizeFitter>().SetFits(true, true);
    if (isDialog) return;
    // Anchors and pivot at the lower edge let the panel grow upwards.
    rect->SetAnchors({0.5f, 0}, {0.5f, 0});
    rect->SetPivot({0.5f, 0});
    rect->SetAnchoredPosition({0, theme.spacing});
}

}  // namespace Kelvane::Orvo
