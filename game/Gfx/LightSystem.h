#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"

namespace engine {
class Light;
}

namespace Kelvane::Orvo {

class DayNightCycleController;

// The light of a park: either the sun goes round, or lights stand still.
class LightSystem final : public engine::Component {
public:
    REFLECTED;
    bool IsNightTime() const;
    Kelvane::Orvo::DayNightState DayNightState() const;
    void SetDayState(Kelvane::Orvo::DayNightState state);

    void SetDayNightCycleMode(bool enable);  // for players who have got that far
    // Stands still for a while, whatever the mode says: while the park is only a background, or tinted.
    void SetStaticMode(bool enable);
    void SetStaticLightIntensity(float value);
    void ResetStaticLightIntensity();  // each as the scene has it
    static void SetLightsActive(const std::vector<engine::Light*>& lights, bool isActive);
    bool PeepLightMode() const;  // the guests have lights of their own
    void SetPeepLightMode(bool on);

    DayNightCycleController* GetDayNightCycleController() const { return dayNightCycleController; }  // or none

private:
    engine::SceneObject *peepLights = nullptr, *staticLights = nullptr;
    DayNightCycleController* dayNightCycleController = nullptr;

    std::vector<float> staticLightIntensityDefaultValues;
    bool isCycling = false, isStatic = false;
};

}  // namespace Kelvane::Orvo
