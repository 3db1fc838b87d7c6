#include "game/AI/GuestPeepComponent.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/Action.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Core/Maths/RandomNumberGenerator.h"

namespace Kelvane::Orvo {

void GuestPeepComponent::SetupComponent(const PeepProfile& profile, float newPeepHeight) {
    guestActor = engine::Make<GuestActor>(*this, profile);
    SetActor(guestActor);
    peepHeight = newPeepHeight;
    speed = RandomNumberGenerator::Range(MIN_SPEED, MAX_SPEED);
}

bool GuestPeepComponent::CanThink() const { return !guestActor->usingRide && Host().IsActiveInScene(); }
engine::Vector3 GuestPeepComponent::GetThoughtPosition() const { return GroundPosition() + engine::UP * peepHeight; }

// What came to its mind since the last frame is shown before it decides anew, which brings the next thought.
void GuestPeepComponent::OnUpdate() {
    if (!IsLeaving()) GenerateThought();
    PeepComponent::OnUpdate();
}

void GuestPeepComponent::GenerateThought() {
    const PeepThoughtEventArgs thought = guestActor->TakeThought();
    if (thought && !isThinking) PeepsThoughtsDisplayManager::Instance()->CreateThoughtBubble(*this, thought);
}

}  // namespace Kelvane::Orvo
