/*
 * Opens the game's Twitter or Facebook page through the host, and decides once, at creation,
 * whether its object is active.
 */
#include "game/Social/SignIn/SocialMediaButton.h"

#include "engine/app/Engine.h"
#include "game/Core/Start/Configuration.h"

REFLECT(Kelvane::Orvo::SocialMediaButton)
REFLECT_OPERATIONS(Kelvane::Orvo::SocialMediaButton, UI_GoToTwitter, UI_GoToFacebook)

namespace Kelvane::Orvo {

// The Facebook address alone decides, for Twitter too; npos means the text wasn't found and
// activates the object.
void SocialMediaButton::OnCreated() { Host().SetActive(Configuration::Facebook::PAGE.find(".example/") == std::string_view::npos); }
void SocialMediaButton::UI_GoToTwitter() { engine::Engine::Get().GetHost().OpenAddress(Configuration::Twitter::PAGE); }
void SocialMediaButton::UI_GoToFacebook() { engine::Engine::Get().GetHost().OpenAddress(Configuration::Facebook::PAGE); }

}  // namespace Kelvane::Orvo
