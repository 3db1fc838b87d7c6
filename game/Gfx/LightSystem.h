#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"

namespace Kelvane::Orvo {

class DayNightCycleController;

// The light of a park: either the sun goes round, or it stands still at noon.
class LightSystem final : public engine::Component {
public:
    REFLECTED;
    bool IsNightTime() const;
    void SetDayState(DayNightState state);

    void SetDayNightCycleMode(bool enable);  // for players who have got that far
    // Stands still for a while, whatever the mode says: while the park is only a background, or tinted.
    void SetStaticMode(bool enable);
    void SetStaticLightIntensity(float value);  // of the sun, as a share
    void ResetStaticLightIntensity() { SetStaticLightIntensity(1); }

    DayNightCycleController* GetDayNightCycleController() const { return dayNightCycleController; }  // or none

private:
    void Apply();

    DayNightCycleController* dayNightCycleController = nullptr;
    bool isCycling = false, isStatic = false;
};

}  // namespace Kelvane::Orvo
