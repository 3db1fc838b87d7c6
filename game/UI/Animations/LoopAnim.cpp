/*
 * Works out place, size and turn from the clock alone, on top of the captured rest pose, so no
 * error adds up from frame to frame.
 */
#include "game/UI/Animations/LoopAnim.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {

REFLECT(LoopAnim, image, positionList, positionListSpeed, positionDirection, positionDistance, positionSpeed, scaleDirection, scaleDistance,
        scaleSpeed, rotationDirection, rotationDistance, rotationSpeed)

void LoopAnim::OnUpdate() {
    engine::SceneObject& object = image ? *image : Host();
    if (!rest.IsKnown(object)) return;
    const float clock = engine::Clock::Time();
    object.SetLocalPosition(RestPosition(clock) + positionDirection * std::abs(positionDistance * std::cos(positionSpeed * clock)));
    object.SetLocalScale(rest.scale + scaleDirection * std::abs(scaleDistance * std::cos(scaleSpeed * clock)));
    object.SetLocalRotation(rest.rotation * engine::FromEulerAngles(rotationDirection * Angle(clock)));
}

engine::Vector3 LoopAnim::RestPosition(float clock) const {
    if (positionList.empty()) return rest.position;
    // With a speed of 0.6 the first change comes at about 2.6, where the quotient reaches a half,
    // and then one follows about every 5.2.
    const auto step = engine::RoundToInteger<uint32_t>(std::abs(positionListSpeed * clock / std::numbers::pi_v<float>));
    return positionList[step % positionList.size()];
}

float LoopAnim::Angle(float clock) const {
    const float turns = rotationSpeed * clock;
    // At 360 only the fraction of a turn counts: speed 0.05 and clock 25 make 1.25 turns, so 90
    // degrees. A negative speed turns the same way as a positive one.
    return std::abs(rotationDistance == 360 ? 360 * (turns - std::trunc(turns)) : rotationDistance * std::cos(turns));
}

}  // namespace Kelvane::Orvo
