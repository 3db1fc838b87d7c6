#pragma once
#include <memory>

#include "game/AI/PeepComponent.h"
#include "game/AI/PeepTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;

// A janitor or entertainer on the scene.
class StaffPeepComponent final : public PeepComponent {
public:
    void SetupComponent(ParkEntity& ownerEntity, StaffType staffType);  // right after it was added
    void Animate(AnimateEventArgs request) override;                    // waving and cleaning take their time
    bool IsAnimating() const override { return animationTimeLeft > 0 || PeepComponent::IsAnimating(); }

protected:
    void OnUpdate() override;

private:
    void MoveArm(bool isMoving);

    AnimType animType = AnimType::Hide;
    float animationDuration = 0, animationTimeLeft = 0;
};

}  // namespace Kelvane::Orvo
