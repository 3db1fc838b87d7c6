#include "game/Social/Views/SocialViewButton.h"

#include "game/Social/Friends/Friends.h"
#include "game/UI/Widgets/BadgeCounter.h"

REFLECT(Kelvane::Orvo::SocialViewButton, socialButtonRedBadgeText)

namespace Kelvane::Orvo {

// The HUD outlives a login, and with it the friends.
void SocialViewButton::OnEnabled() {
    if (!Friends::HasInstance()) return;
    const engine::Callback<> refresh{this, &SocialViewButton::RefreshSocialButtonRedBadge};
    Friends::Instance()->onChanged.Remove(refresh);
    Friends::Instance()->onChanged.Add(refresh);
    RefreshSocialButtonRedBadge();
}

void SocialViewButton::RefreshSocialButtonRedBadge() {
    if (socialButtonRedBadgeText)
        socialButtonRedBadgeText->RefreshTextValue(static_cast<int32_t>(Friends::Instance()->ReceivedRequests().size()));
}

}  // namespace Kelvane::Orvo
