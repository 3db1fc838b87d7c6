/*
 * Turns its object about z on unscaled time, by -6 degrees for 0.02 seconds.
 */
#include "game/Loading/LoadingSpinner.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(LoadingSpinner)
namespace {
constexpr float DEGREES_A_SECOND = 300;
}

void LoadingSpinner::OnUpdate() { Host().Rotate({0, 0, -DEGREES_A_SECOND * engine::Clock::UnscaledDeltaTime()}); }

}  // namespace Kelvane::Orvo
