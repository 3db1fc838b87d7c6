#pragma once
#include <array>
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"
#include "game/Gfx/SkyboxesParameters.h"

namespace engine {
class Camera;
}

namespace Kelvane::Orvo {

// Lets the sun go round. It sits on the object of the scene's sun, and tells by NatureEvents when another time of the day begins.
class DayNightCycleController final : public engine::Component {
public:
    REFLECTED;
    DayNightState State() const { return state; }
    bool IsNightTime() const { return state == DayNightState::Night; }

    // Each goes on from there.
    void SetSunriseTime() { SetDayState(DayNightState::Sunrise); }
    void SetDayTime() { SetDayState(DayNightState::Day); }
    void SetSunsetTime() { SetDayState(DayNightState::Sunset); }
    void SetNightTime() { SetDayState(DayNightState::Night); }
    void SetDayState(DayNightState newState);

    void ApplySkyTo(engine::Camera& camera) const;  // of a camera of its own, such as that of a ride

protected:
    void OnUpdate() override;

private:
    void ShowTime();  // one look goes over into the next

    std::shared_ptr<SkyboxesParameters> skyboxes;
    float secondsOfADay = 600;
    std::array<float, 4> beginnings{0, 0.1f, 0.5f, 0.6f};  // of each state, as shares of a day
    float time = 0.1f;                                     // of the day, from 0 to 1
    DayNightState state = DayNightState::Day;
    SkyboxMaterial light;  // now
};

}  // namespace Kelvane::Orvo
