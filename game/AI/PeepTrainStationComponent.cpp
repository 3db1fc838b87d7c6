/*
 * Walks a guest along a given path at a random guest speed and removes it at the end.
 * SetupComponent must start the walk before the first update, as a guest that is not animating is
 * destroyed.
 */
#include "game/AI/PeepTrainStationComponent.h"

#include "game/AI/Actor.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Core/Maths/RandomNumberGenerator.h"

namespace Kelvane::Orvo {

void PeepTrainStationComponent::SetupComponent(std::vector<engine::Vector3> path, float newPeepHeight) {
    peepHeight = newPeepHeight;
    speed = RandomNumberGenerator::Range(GuestPeepComponent::MIN_SPEED, GuestPeepComponent::MAX_SPEED);
    Animate({AnimType::Walk, std::move(path)});
}

void PeepTrainStationComponent::OnUpdate() {
    if (IsLeaving()) return;
    FollowPath();
    // Checked right after the step, so a guest that has just arrived gets no bubble.
    if (!IsAnimating()) return Destroy();
    PeepsThoughtsDisplayManager* const thoughts = PeepsThoughtsDisplayManager::Instance();
    const ThoughtType thought = thoughts ? thoughts->GetPeepTrainTriggerThought() : ThoughtType::None;
    if (thought != ThoughtType::None) thoughts->CreateThoughtBubble(*this, {thought});
}

}  // namespace Kelvane::Orvo
