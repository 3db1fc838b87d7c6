/*
 * Asks about push messages and records the reply. The three buttons, and the back button as
 * "Later", end in Answer, which stores whether to ask again, reports the choice to the analytics
 * and closes the view.
 */
#include "game/Player/PushNotificationsPopupView.h"

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

REFLECT(PushNotificationsPopupView)
REFLECT_BASE(PushNotificationsPopupView, BaseView)
REFLECT_OPERATIONS(PushNotificationsPopupView, UI_AcceptButton, UI_LaterButton, UI_Close)

void PushNotificationsPopupView::Answer(const char* answer, bool comesAgain) {
    Account::Instance()->Set(&AccountSaveData::hasRescheduledNotifPopup, comesAgain);
    AnalyticsWrapper::SendEvent("pushNotePopup", {{"pNPopupAnswer", answer}});
    Close();
}
void PushNotificationsPopupView::UI_AcceptButton() { Answer("Accept", false); }
void PushNotificationsPopupView::UI_LaterButton() { Answer("Later", true); }
void PushNotificationsPopupView::UI_Close() {
    // Stored besides the flag that Answer clears, which alone couldn't tell "No" from "Accept".
    Account::Instance()->Set(&AccountSaveData::hasDismissedNotifications, true);
    Answer("No", false);
}

// The markers come back here rather than in Answer, so that they do so however the view is closed.
void PushNotificationsPopupView::TransitionOut(ViewTransitionComplete onOutComplete) {
    ParkMarkers::Show();
    BaseView::TransitionOut(std::move(onOutComplete));
}

}  // namespace Kelvane::Orvo
