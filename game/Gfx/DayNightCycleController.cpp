#include "game/Gfx/DayNightCycleController.h"

#include <array>

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"

namespace Kelvane::Orvo {

REFLECT(DayNightCycleController, secondsOfADay)

namespace {

// The sun, the light from all sides and the sky. `night`: how much lamps and windows glow.
struct Look {
    engine::Vector3 sunAngles;
    engine::Color sunColor, ambient, sky, horizon;
    float sunIntensity, night;
};
constexpr Look SUNRISE{{24, 62, 0}, {1, 0.56f, 0.32f, 1}, {0.46f, 0.40f, 0.60f, 1}, {0.34f, 0.36f, 0.66f, 1}, {1, 0.72f, 0.52f, 1}, 0.66f, 0.55f};
constexpr Look DAY{{50, -38, 0}, {1, 0.88f, 0.66f, 1}, {0.56f, 0.595f, 0.72f, 1}, {0.33f, 0.66f, 0.93f, 1}, {0.80f, 0.91f, 0.96f, 1}, 0.60f, 0};
constexpr Look SUNSET{{24, -62, 0}, {1, 0.56f, 0.32f, 1}, {0.46f, 0.40f, 0.60f, 1}, {0.34f, 0.36f, 0.66f, 1}, {1, 0.72f, 0.52f, 1}, 0.66f, 0.55f};
constexpr Look NIGHT{{48, 40, 0}, {0.50f, 0.66f, 1, 1}, {0.17f, 0.20f, 0.40f, 1}, {0.05f, 0.07f, 0.20f, 1}, {0.16f, 0.20f, 0.42f, 1}, 0.24f, 1};

// When each look is at its fullest, as shares of a day. In between one goes over into the next.
struct Moment {
    float time;
    const Look* look;
};
constexpr std::array<Moment, 7> MOMENTS{{{0, &SUNRISE}, {0.1f, &DAY}, {0.52f, &DAY}, {0.6f, &SUNSET}, {0.68f, &NIGHT}, {0.93f, &NIGHT}, {1, &SUNRISE}}};
constexpr std::array<float, 4> BEGINNINGS{0, 0.06f, 0.55f, 0.64f};  // of the four states

Look LookAt(float time) {
    size_t next = 1;
    while (next + 1 < MOMENTS.size() && MOMENTS[next].time < time) ++next;
    const Moment &from = MOMENTS[next - 1], &to = MOMENTS[next];
    const float t = (time - from.time) / (to.time - from.time);
    const Look &a = *from.look, &b = *to.look;
    return {engine::Lerp(a.sunAngles, b.sunAngles, t), engine::Lerp(a.sunColor, b.sunColor, t), engine::Lerp(a.ambient, b.ambient, t),
            engine::Lerp(a.sky, b.sky, t),             engine::Lerp(a.horizon, b.horizon, t),
            engine::Lerp(a.sunIntensity, b.sunIntensity, t), engine::Lerp(a.night, b.night, t)};
}

}  // namespace

void DayNightCycleController::SetState(DayNightState newState) {
    if (std::exchange(state, newState) != newState) EventSystem::Dispatch<NatureEvents::DayNightTimeChanged>();
}

void DayNightCycleController::SetDayState(DayNightState newState) {
    time = BEGINNINGS[static_cast<size_t>(newState)];
    SetState(newState);
    ShowTime();
}

void DayNightCycleController::OnUpdate() {
    time += engine::Clock::DeltaTime() / secondsOfADay;
    if (time >= 1) time -= 1;
    size_t now = 0;
    while (now + 1 < BEGINNINGS.size() && time >= BEGINNINGS[now + 1]) ++now;
    SetState(static_cast<DayNightState>(now));
    ShowTime();
}

void DayNightCycleController::ShowTime() const {
    const Look look = IsEnabled() ? LookAt(time) : DAY;
    auto& sun = *Host().Get<engine::Light>();
    Host().SetEulerAngles(look.sunAngles);
    sun.color = look.sunColor;
    sun.intensity = look.sunIntensity * sunStrength;
    sun.ambient = look.ambient;
    sun.night = look.night;
    if (engine::Camera* const camera = engine::Camera::Main()) ApplySkyTo(*camera);
}

void DayNightCycleController::ApplySkyTo(engine::Camera& camera) const {
    const Look look = IsEnabled() ? LookAt(time) : DAY;
    camera.skyColor = look.sky;
    camera.clearColor = look.horizon;
}

}  // namespace Kelvane::Orvo
