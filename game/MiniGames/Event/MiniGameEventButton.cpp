/*
 * Keeps an entry to the event's ranking in step with MiniGameEventManager. OnEnabled subscribes
 * Refresh to the manager's onChanged and calls it once, so that the button is right before the
 * next change. Without a manager it stays hidden.
 */
#include "game/MiniGames/Event/MiniGameEventButton.h"

#include "engine/scene/SceneObject.h"
#include "game/MiniGames/Event/MiniGameEventLeaderboardView.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameEventButton, displayContent, notificationBadge)
REFLECT_OPERATIONS(MiniGameEventButton, UI_OpenLeaderboard)

void MiniGameEventButton::UI_OpenLeaderboard() {
    if (auto* const screen = Host().GetAbove<BaseView>()) screen->Close();
    MiniGameEventLeaderboardView::Open();
}

void MiniGameEventButton::OnEnabled() {
    if (MiniGameEventManager* const event = MiniGameEventManager::Instance()) {
        // Removing first keeps a single subscription when the component is enabled again.
        event->onChanged.Remove({this, &MiniGameEventButton::Refresh});
        event->onChanged.Add({this, &MiniGameEventButton::Refresh});
    }
    Refresh();
}

void MiniGameEventButton::Refresh() {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    const bool isOpen = event && event->HasAnActiveEvent();
    SetShown(displayContent, isOpen);
    // isOpen is tested first, so event is not read when it is null.
    if (notificationBadge) notificationBadge->RefreshTextValue(isOpen && !event->HasPlayedCurrentEvent());
}

}  // namespace Kelvane::Orvo
