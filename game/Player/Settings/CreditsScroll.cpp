/*
 * Scrolls the credits from top to bottom, pauses while they are dragged, and switches its object
 * off at the end.
 */
#include "game/Player/Settings/CreditsScroll.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/ScrollView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/DebugTools/Cheats.h"

REFLECT(Kelvane::Orvo::CreditsScroll, names, seconds)

namespace Kelvane::Orvo {

void CreditsScroll::OnEnabled() {
    names->SetVerticalNormalizedPosition(1);
    // Each enabling adds handlers, so earlier ones are cleared first.
    names->OnDragBegan().Clear();
    names->OnDragEnded().Clear();
    names->OnDragBegan().Add({this, [this] { isHeld = true; }});
    names->OnDragEnded().Add({this, [this] { isHeld = false; }});
}

void CreditsScroll::OnUpdate() {
    if (isHeld) return;
    // With seconds at 20, a frame of 0.1 s moves it by 0.005. Values below 1 count as 1.
    const float place = names->VerticalNormalizedPosition() - engine::Clock::UnscaledDeltaTime() / std::max(seconds, 1.f);
    names->SetVerticalNormalizedPosition(std::max(place, 0.f));
    if (place <= 0) Host().SetActive(false);
}

}  // namespace Kelvane::Orvo
