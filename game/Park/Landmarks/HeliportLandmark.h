#pragma once
#include "game/Park/Landmarks/LandmarkBuilding.h"

namespace engine {
class AudioSource;
class BuiltModel;
}  // namespace engine

namespace Kelvane::Orvo {

enum class HeliportViewState : int32_t;

// The heliport and its helicopter, which leaves for an ordered card, and comes back when it is there.
class HeliportLandmark final : public LandmarkBuilding {
public:
    REFLECTED;

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;

private:
    void ShowHelicopter(HeliportViewState state);

    std::shared_ptr<engine::Model> helicopterModel;
    engine::Vector3 flightStart{0, 0, 0}, flightDestination{0, 0, 0};  // seen from the building: the pad, and where nobody sees it any more
    engine::Ref<engine::BuiltModel> helicopter;
    engine::Ref<engine::AudioSource> helicopterSound;
    float flight = 0;  // seconds of its way to the destination. Coming back it goes the same way
    float heading = 0;
};

}  // namespace Kelvane::Orvo
