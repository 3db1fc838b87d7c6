#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// On the button of the daily gifts: how many wait to be taken.
class DailyLoginButton final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void RefreshRedBadge();

    BadgeCounter* redBadge = nullptr;
};

}  // namespace Kelvane::Orvo
