#include "game/Social/Views/SocialViewButton.h"

#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"

REFLECT(Kelvane::Orvo::SocialViewButton, socialButtonRedBadgeText)

namespace Kelvane::Orvo {

void SocialViewButton::OnCreated() { NOT_BUILT_YET(""); }
void SocialViewButton::RefreshSocialButtonRedBadge() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
