#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// The HUD's button to the social screen counts the requests that wait for an answer.
class SocialViewButton final : public engine::Component {
public:
    REFLECTED;
    void RefreshSocialButtonRedBadge();

private:
    BadgeCounter* socialButtonRedBadgeText = nullptr;
};

}  // namespace Kelvane::Orvo
