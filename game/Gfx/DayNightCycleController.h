#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"

namespace Kelvane::Orvo {

class SkyboxesParameters;
struct SkyboxMaterial;

// Lets the sun go round. It sits on the object of the scene's sun, and tells by NatureEvents when another time of the day begins. Switched
// off, it is noon for all to see, and time stands still.
class DayNightCycleController final : public engine::Component {
public:
    REFLECTED;
    DayNightState State() const { return state; }
    bool IsNightTime() const { return state == DayNightState::Night; }
    void SetDayState(DayNightState newState);  // goes on from there

    void SetSunStrength(float share) { sunStrength = share; }  // 1: as the time of the day has it
    void ShowTime() const;

private:
    void OnCreated() override;
    void OnUpdate() override;
    void SetState(DayNightState newState);
    SkyboxMaterial CurrentLook() const;

    std::shared_ptr<const SkyboxesParameters> skyboxes;
    float secondsOfADay = 600;
    float time = 0.15f;  // of the day, from 0 to 1
    float sunStrength = 1;
    DayNightState state = DayNightState::Day;
};

}  // namespace Kelvane::Orvo
