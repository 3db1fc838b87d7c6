/*
 * Plays the timed gestures of staff, such as waving and sweeping. SetupComponent has to run first,
 * since it picks how long a gesture lasts. Animate then starts the countdown, and OnUpdate runs it
 * down and derives each frame's pose from the time that has passed. The model's own movement is
 * switched on and off at the two ends of the countdown.
 */
#include "game/AI/StaffPeepComponent.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/models/BuiltModel.h"
#include "engine/scene/SceneObject.h"
#include "game/AI/Action.h"
#include "game/AI/PeepModels.h"
#include "game/AI/StaffActor.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static constexpr float DEFAULT_WAVE_ANIMATION_DURATION = 2.65f, SHARK_WAVE_ANIMATION_DURATION = 5.84f, CLEAN_ANIMATION_DURATION = 9.25f;

void StaffPeepComponent::SetupComponent(ParkEntity& ownerEntity, StaffType staffType) {
    SetActor(engine::Make<StaffActor>(*this, ownerEntity, staffType));
    if (const auto* const data = Host().Get<EntertainerPeepData>()) speed = data->speed;
    const bool isOfSummer = ownerEntity.card && ownerEntity.card->seasonal == FilterEnum::Summer;
    animationDuration = staffType == StaffType::Janitor ? CLEAN_ANIMATION_DURATION
                        : isOfSummer                    ? SHARK_WAVE_ANIMATION_DURATION
                                                        : DEFAULT_WAVE_ANIMATION_DURATION;
    MoveArm(false);
}

// The arm that waves, or the broom.
void StaffPeepComponent::MoveArm(bool isMoving) {
    auto* const model = Host().Get<engine::BuiltModel>();
    if (!model) return;
    model->speed = isMoving ? 1 : 0;
    // Back to the start, so that a stopped arm rests and a new gesture begins at its first frame.
    model->SetTime(0);
}

void StaffPeepComponent::Animate(AnimateEventArgs request) {
    animType = request.type;
    // Any other request sets the countdown to 0, which also cuts short a gesture still under way.
    animationTimeLeft = animType == AnimType::Wave || animType == AnimType::Clean ? animationDuration : 0;
    MoveArm(animationTimeLeft > 0);
    PeepComponent::Animate(std::move(request));
}

void StaffPeepComponent::OnUpdate() {
    PeepComponent::OnUpdate();
    if (animationTimeLeft <= 0 || IsLeaving()) return;
    animationTimeLeft = std::max(0.f, animationTimeLeft - engine::Clock::DeltaTime());
    const float time = animationDuration - animationTimeLeft;
    if (animationTimeLeft == 0) {
        MoveArm(false);
        return ShowPose(0, 0);
    }
    // The absolute value makes one hop of each half wave, about 0.45 seconds (pi / 7), while the
    // signed sine changes sides with each hop.
    if (animType == AnimType::Wave)  // hops from one leg to the other
        ShowPose(1.4f * std::abs(std::sin(time * 7)), 9 * std::sin(time * 7));
    else  // sweeps to both sides
        ShowPose(0, 4 * std::sin(time * 5), 28 * std::sin(time * 5));
}

}  // namespace Kelvane::Orvo
