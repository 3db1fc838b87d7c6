/*
 * Keeps the badge equal to the number of gifts that can be claimed, by listening to the manager's
 * onChanged while the component is enabled.
 */
#include "game/DailyLogin/DailyLoginButton.h"

#include "game/DailyLogin/DailyLoginManager.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

REFLECT(DailyLoginButton, redBadge)

void DailyLoginButton::OnEnabled() {
    DailyLoginManager* const gifts = DailyLoginManager::Instance();
    if (!gifts) return;
    gifts->onChanged.Add({this, &DailyLoginButton::RefreshRedBadge});
    gifts->RecordLogin();  // a day may have begun since
    // RecordLogin fires nothing on a day already counted, so the badge is filled here in any case.
    RefreshRedBadge();
}
void DailyLoginButton::OnDisabled() {
    if (DailyLoginManager* const gifts = DailyLoginManager::Instance()) gifts->onChanged.Remove({this, &DailyLoginButton::RefreshRedBadge});
}

void DailyLoginButton::RefreshRedBadge() {
    if (redBadge) redBadge->RefreshTextValue(DailyLoginManager::Instance()->GetClaimableRewardsCount());
}

}  // namespace Kelvane::Orvo
