#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BadgeCounter;
class Countdown;

// On the HUD's button of the scenario's goals: the time that is left, and how many goals are reached.
class ScenarioGoalButton final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void Refresh();

    Countdown* timer = nullptr;
    BadgeCounter* badge = nullptr;
};

}  // namespace Kelvane::Orvo
