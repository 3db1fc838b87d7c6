/*
 * Advances a share of the day each frame, derives from it both a discrete state and a blended
 * look, and writes that look to the sun and the main camera. OnUpdate moves the clock, SetState
 * reports a changed state, and ShowTime paints what CurrentLook picks for the season. While the
 * component is disabled, CurrentLook ignores the clock and gives the day look. OnCreated has to
 * come before ShowTime, since it fills skyboxes, which CurrentLook reads.
 */
#include "game/Gfx/DayNightCycleController.h"

#include <array>

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Gfx/SkyboxesParameters.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalScenery.h"

namespace Kelvane::Orvo {

REFLECT(DayNightCycleController, secondsOfADay)

namespace {

constexpr const char* SKYBOXES_PATH = "Environment/Skyboxes";

// When each look is at its fullest, as shares of a day. In between one goes over into the next.
struct Moment {
    float time;
    SkyboxMaterial SeasonalDayTimeSkyboxMaterials::*look;
};
using Looks = SeasonalDayTimeSkyboxMaterials;
// Times must rise strictly, since LookAt divides by the gap between neighbours. Day and night
// stand twice so that their looks hold still in between, and sunrise at both ends makes the wrap
// from 1 to 0 seamless.
constexpr std::array<Moment, 7> MOMENTS{{{0, &Looks::sunrise},
                                         {0.1f, &Looks::day},
                                         {0.52f, &Looks::day},
                                         {0.6f, &Looks::sunset},
                                         {0.68f, &Looks::night},
                                         {0.93f, &Looks::night},
                                         {1, &Looks::sunrise}}};
// Indexed by DayNightState, so the order must match the enum.
constexpr std::array<float, 4> BEGINNINGS{0, 0.06f, 0.55f, 0.64f};  // of the four states

SkyboxMaterial LookAt(const Looks& looks, float time) {
    size_t next = 1;
    while (next + 1 < MOMENTS.size() && MOMENTS[next].time < time) ++next;
    // At 0.56 the neighbours are day at 0.52 and sunset at 0.6, so t is 0.5 and both count half.
    const Moment &from = MOMENTS[next - 1], &to = MOMENTS[next];
    const float t = (time - from.time) / (to.time - from.time);
    const SkyboxMaterial &a = looks.*from.look, &b = looks.*to.look;
    return {engine::Lerp(a.sunAngles, b.sunAngles, t), engine::Lerp(a.sunColor, b.sunColor, t),
            engine::Lerp(a.ambient, b.ambient, t),     engine::Lerp(a.sky, b.sky, t),
            engine::Lerp(a.horizon, b.horizon, t),     engine::Lerp(a.sunIntensity, b.sunIntensity, t),
            engine::Lerp(a.night, b.night, t)};
}

}  // namespace

void DayNightCycleController::OnCreated() {
    skyboxes = engine::Assets::Load<SkyboxesParameters>(SKYBOXES_PATH);
    if (!skyboxes) skyboxes = engine::Make<SkyboxesParameters>();
}

void DayNightCycleController::SetState(DayNightState newState) {
    if (std::exchange(state, newState) != newState) EventSystem::Dispatch<NatureEvents::DayNightTimeChanged>();
}

void DayNightCycleController::SetDayState(DayNightState newState) {
    // The clock jumps even when newState is already current; SetState then sends no event.
    time = BEGINNINGS[static_cast<size_t>(newState)];
    SetState(newState);
    ShowTime();
}

void DayNightCycleController::OnUpdate() {
    time += engine::Clock::DeltaTime() / secondsOfADay;
    // Subtracting keeps the overshoot, so 1.002 goes on at 0.002.
    if (time >= 1) time -= 1;
    size_t now = 0;
    while (now + 1 < BEGINNINGS.size() && time >= BEGINNINGS[now + 1]) ++now;
    SetState(static_cast<DayNightState>(now));
    ShowTime();
}

SkyboxMaterial DayNightCycleController::CurrentLook() const {
    const SeasonalManager* const seasons = SeasonalScenery::IsSeasonalFXDisabled() ? nullptr : SeasonalManager::Instance();
    const auto* looks = skyboxes->TryGetSkyboxParameters(seasons ? seasons->CurrentSeason() : FilterEnum::None);
    // A season without an entry takes the one for None, and failing that a default look.
    if (!looks) looks = skyboxes->TryGetSkyboxParameters(FilterEnum::None);
    if (!looks) return {};
    return IsEnabled() ? LookAt(*looks, time) : looks->day;
}

void DayNightCycleController::ShowTime() const {
    const SkyboxMaterial look = CurrentLook();
    auto& sun = *Host().Get<engine::Light>();
    Host().SetEulerAngles(look.sunAngles);
    sun.color = look.sunColor;
    // The strength scales the direct light alone; ambient and sky stay as they are.
    sun.intensity = look.sunIntensity * sunStrength;
    sun.ambient = look.ambient;
    sun.night = look.night;
    if (engine::Camera* const camera = engine::Camera::Main()) {
        camera->skyColor = look.sky;
        camera->clearColor = look.horizon;
    }
}

}  // namespace Kelvane::Orvo
