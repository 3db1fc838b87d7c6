/*
 * Shows on the badge how many friend requests have been received, counted afresh at each call;
 * without a Friends instance the count is zero.
 */
#include "game/Social/Views/SocialViewButton.h"

#include "game/Social/Friends/Friends.h"
#include "game/UI/Widgets/BadgeCounter.h"

REFLECT(Kelvane::Orvo::SocialViewButton, socialButtonRedBadgeText)

namespace Kelvane::Orvo {

void SocialViewButton::RefreshSocialButtonRedBadge() {
    const size_t requests = Friends::HasInstance() ? Friends::Instance()->ReceivedRequests().size() : 0;
    if (socialButtonRedBadgeText) socialButtonRedBadgeText->RefreshTextValue(static_cast<int32_t>(requests));
}

}  // namespace Kelvane::Orvo
