#include "game/Social/SignIn/SocialMediaButton.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void SocialMediaButton::UI_GoToTwitter() { NOT_BUILT_YET(""); }
void SocialMediaButton::UI_GoToFacebook() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
