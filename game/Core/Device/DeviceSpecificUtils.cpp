/*
 * Derives the kind of screen from its size in pixels and its dots per inch. Nothing is stored, so
 * each call measures the current screen.
 */
#include "game/Core/Device/DeviceSpecificUtils.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Engine.h"
#include "game/DebugTools/FakeIPhoneX.h"

namespace Kelvane::Orvo::DeviceSpecificUtils {
namespace {

// At 0.1 the bands of 4:3 and 5:3 don't meet, and 16:9 (1.778) stays just outside 5:3 (1.667),
// while 16:10 (1.6) counts as 5:3.
bool IsRatioNear(float ratio) { return std::abs(GetAspectRatio() - ratio) <= 0.1f; }

}  // namespace

bool IsiPadDevice() {
    const engine::Host& host = engine::Engine::Get().GetHost();
    // The diagonal in pixels over dots per inch gives inches: 2048 x 1536 at 264 is 2560 / 264,
    // about 9.7.
    return glm::length(host.ScreenSize()) / host.GetDevice().dotsPerInch >= MAX_PHONE_SCREEN_SIZE;
}

float GetAspectRatio() {
    const engine::Vector2 screen = engine::Engine::Get().GetHost().ScreenSize();
    return screen.x / screen.y;
}
bool IsRatio5x3() { return IsRatioNear(5.f / 3); }
bool IsRatio4x3() { return IsRatioNear(4.f / 3); }
// The margin of 0.01 keeps rounding from making a 16:9 screen count as wider or narrower.
bool IsRatioSmallerThan16x09() { return GetAspectRatio() > SCREEN_16_X_9_RATIO + 0.01f; }
bool IsRatioBiggerThan16x09() { return GetAspectRatio() < SCREEN_16_X_9_RATIO - 0.01f; }

float GetAspectScaleFrom16x09() { return SCREEN_16_X_9_RATIO / GetAspectRatio(); }
// On 4:3 the full scale is 1.333, and a factor of 0.5 gives 1.167. On screens wider than 16:9 the
// result is below 1.
float GetAspectRatioScale(float adjustmentFactor) { return engine::Lerp(1, GetAspectScaleFrom16x09(), adjustmentFactor); }

bool HasNotchFeature() { return FakeIPhoneX::Instance() != nullptr; }

}  // namespace Kelvane::Orvo::DeviceSpecificUtils
