#pragma once
#include <memory>

#include "game/AI/GuestActor.h"
#include "game/AI/PeepComponent.h"
#include "game/AI/ThinkingPeep.h"

namespace Kelvane::Orvo {

// A guest on the scene.
class GuestPeepComponent final : public PeepComponent, public ThinkingPeep {
public:
    static constexpr float MIN_SPEED = 5, MAX_SPEED = 10;  // in the world, a second

    void SetupComponent(const PeepProfile& profile, float newPeepHeight);  // right after it was added
    GuestActor& GetGuestActor() const { return *guestActor; }

    bool CanThink() const override;
    engine::Vector3 GetThoughtPosition() const override;
    void SetIsThinking(bool thinking) override { isThinking = thinking; }

protected:
    void OnUpdate() override;

private:
    void GenerateThought();

    std::shared_ptr<GuestActor> guestActor;
    float peepHeight = 0;
    bool isThinking = false;  // what comes to its mind meanwhile is lost
};

}  // namespace Kelvane::Orvo
