#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "game/AI/Actor.h"
#include "game/AI/Needs.h"
#include "game/AI/PeepProfile.h"
#include "game/AI/PeepThoughtEventArgs.h"

namespace Kelvane::Orvo {

// A guest: looks around for what it needs most, walks there and uses it, and leaves when its time is over or a need has run out.
class GuestActor final : public Actor {
public:
    GuestActor(PeepComponent& body, const PeepProfile& profile);
    void Update(float seconds) override;
    void RandomizeLifeParameters();         // as if it had been in the park for a while
    void OnNoWay() override { SetExit(); }  // it goes up in air, and another one comes at the entrance

    const PeepProfile& Profile() const { return profile; }
    float GetSatisfaction() const { return needs.GetSatisfaction(); }  // 0 to 100
    PeepSatisfactionState GetSatisfactionState() const;
    float TimeAliveLeft() const { return timeAliveLeft; }
    float TimeInRide() const { return timeInRide; }

    void ExpressIdea(PeepThoughtEventArgs thought);  // in place of the last one. Inside an entity it has none.
    PeepThoughtEventArgs TakeThought() { return std::exchange(nextThought, {}); }
    void ApplyTravelDecay(const WalkingFinishedEventArgs& walk);  // also what garbage takes

    // ---- What its behaviour and its actions change
    Needs needs;
    engine::Ref<ParkEntity> destinationEntity;   // where it is going
    std::vector<std::string> visitedEntitiesId;  // the cards that gave their bonus for a first visit
    bool usingRide = false;
    bool forceLeavePark = false;  // there is nothing to visit
    bool midLifeMoodThoughtHandled = false;

private:
    PeepProfile profile;
    PeepThoughtEventArgs nextThought;
    float timeAliveLeft = 0, timeInRide = 0;
};

}  // namespace Kelvane::Orvo
