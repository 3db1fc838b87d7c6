/*
 * Moves the side of the element that faces the notch inwards and sets the other to the edge, at
 * each enabling and each change of orientation.
 */
#include "game/UI/Widgets/ClearOfNotch.h"

#include "engine/ui/RectTransform.h"
#include "game/Core/Device/UILayoutUtils.h"

namespace Kelvane::Orvo {

REFLECT(ClearOfNotch)

void ClearOfNotch::OnEnabled() {
    UILayoutUtils::OnOrientationChange().Add({this, &ClearOfNotch::MakeRoom});
    MakeRoom();
}
// Must name the same handler as OnEnabled, or the subscription would stay.
void ClearOfNotch::OnDisabled() { UILayoutUtils::OnOrientationChange().Remove({this, &ClearOfNotch::MakeRoom}); }

void ClearOfNotch::MakeRoom() {
    const auto [distance, isLeft] = UILayoutUtils::GetSideDistanceValue();
    const auto room = static_cast<float>(distance);
    // A room of 40 on the left gives the offsets 40 and 0, on the right 0 and -40.
    Rect()->SetOffsetMin({isLeft ? room : 0, Rect()->OffsetMin().y});
    Rect()->SetOffsetMax({isLeft ? 0 : -room, Rect()->OffsetMax().y});
}

}  // namespace Kelvane::Orvo
