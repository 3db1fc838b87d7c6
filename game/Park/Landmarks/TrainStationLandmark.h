#pragma once
#include <vector>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Park/Landmarks/LandmarkBuilding.h"

namespace engine {
class AudioSource;
}

namespace Kelvane::Orvo {

class PeepTrainStationComponent;
class TrainStationTrain;

// The trains between their tunnels and the station, and the guests who walk into the park from there. They run while the guest train was sent.
class TrainStationLandmark final : public LandmarkBuilding, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnUpdate() override;
    void OnDestroyed() override;
    void Init();  // the trains are there
    void PositionTrainsAccordingToPlayerLevel();
    void ResumeTrainMovement(bool newCampaign);
    void PauseTrainMovement(bool stoppedCampaign);  // who is on the way then walks to the end
    engine::Task<> AnimateTrainsOnCampaignStarted();
    void InitializePeeps();
    void UpdateCampaign();

    engine::Ref<TrainStationTrain> train;
    std::vector<engine::Ref<engine::AudioSource>> trainSounds;
    std::vector<engine::Ref<PeepTrainStationComponent>> peeps;
    engine::Ref<engine::SceneObject> peepContainer;
    engine::TaskHandle trainAnimation;
    bool isTrainStationCampaignActive = false, isParkEntered = false;
};

}  // namespace Kelvane::Orvo
