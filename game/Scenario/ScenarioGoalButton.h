#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
}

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
    void OnUpdate() override;
    void Refresh();

    Countdown* timer = nullptr;
    engine::Image* timerImage = nullptr;  // a ring that fills with the time that has passed
    BadgeCounter* badge = nullptr;
};

}  // namespace Kelvane::Orvo
