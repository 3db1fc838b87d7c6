#pragma once
#include <cstddef>

#include "engine/scene/Component.h"
#include "game/AI/ThinkingPeep.h"

namespace Kelvane::Orvo {

class TrainStationTrain;

// A guest who has come by train and walks along a fixed way. The simulation does not know him.
class PeepTrainStationComponent final : public engine::Component, public ThinkingPeep {
public:
    void SetupComponent(const TrainStationTrain& station, float peepHeight);
    void ResetPeepComponent();              // to the start of the way
    void FollowPath(bool dontStopWalking);  // a frame's steps
    bool IsWalking() const { return isWalking; }

    bool CanThink() const override { return isWalking; }
    engine::Vector3 GetThoughtPosition() const override;

private:
    engine::Ref<const TrainStationTrain> station;
    size_t targetIndex = 0;
    float speed = 7, height = 0;
    bool isWalking = false;
};

}  // namespace Kelvane::Orvo
