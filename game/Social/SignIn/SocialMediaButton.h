#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Leads to the game's pages on social networks.
class SocialMediaButton final : public engine::Component {
public:
    REFLECTED;
    void UI_GoToTwitter();
    void UI_GoToFacebook();

private:
    void OnCreated() override;  // it stays away as long as there are no such pages
};

}  // namespace Kelvane::Orvo
