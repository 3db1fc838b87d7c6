#pragma once
#include <vector>

#include "game/AI/PeepComponent.h"
#include "game/AI/ThinkingPeep.h"

namespace Kelvane::Orvo {

// A guest who has come by train. He walks one way, and is gone at its end: the simulation does not know him.
class PeepTrainStationComponent final : public PeepComponent, public ThinkingPeep {
public:
    void SetupComponent(std::vector<engine::Vector3> path, float newPeepHeight);  // right after it was added

    bool CanThink() const override { return IsAnimating(); }
    engine::Vector3 GetThoughtPosition() const override { return GroundPosition() + engine::UP * peepHeight; }

protected:
    void OnUpdate() override;

private:
    float peepHeight = 0;
};

}  // namespace Kelvane::Orvo
