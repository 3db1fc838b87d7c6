/*
 * Moves a row of elements sideways each frame and shifts those that have left the view by the
 * length of the whole row, so that they join its other end.
 */
#include "game/MiniGames/Games/DriftingLayer.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

REFLECT(Kelvane::Orvo::DriftingLayer, elements, speed)

namespace Kelvane::Orvo {

// They stand side by side, each as wide as the others.
void DriftingLayer::OnUpdate() {
    if (elements.empty() || speed == 0) return;
    const engine::Rect view = Rect()->GetRect();
    // Three elements of 400 make a shift of 1200. The row must be longer than the view by at least
    // one element, or a gap would show.
    const float all = elements.front()->Width() * static_cast<float>(elements.size());
    for (engine::RectTransform* const element : elements) {
        engine::Vector2 place = element->AnchoredPosition();
        place.x += speed * engine::Clock::DeltaTime();
        const engine::Rect own = element->GetRect();
        const float left = element->Host().LocalPosition().x + own.x;
        if (speed < 0 && left + own.width < view.x) place.x += all;
        if (speed > 0 && left > view.x + view.width) place.x -= all;
        element->SetAnchoredPosition(place);
    }
}

}  // namespace Kelvane::Orvo
