#pragma once
#include <memory>
#include <vector>

#include "engine/animation/Tween.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Park/Landmarks/LandmarkBuilding.h"

namespace engine {
class AudioSource;
}

namespace Kelvane::Orvo {

// The train station. While the guest train runs, trains come and go, and those whom they bring walk to the park's gate.
class TrainStationLandmark final : public LandmarkBuilding, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    engine::Task<> AnimateTrainsOnCampaignStarted();
    engine::Task<> MoveTrain(float from, float to, engine::Ease ease);
    void SendPeep();

    std::vector<std::shared_ptr<engine::Model>> trainModels;
    engine::Vector3 rails{0, 0, 0};            // where a train stands, seen from the building
    engine::Vector2 tunnels{0, 0};             // how far along the rails nobody sees it any more: where it comes from, and where it goes
    engine::SceneObject* peepsPath = nullptr;  // its children are the way to the gate

    std::vector<engine::Ref<engine::SceneObject>> trains;
    size_t trainInStation = 0;  // or on its way
    engine::Ref<engine::AudioSource> trainSound;
    engine::TaskHandle trainAnimation;
    bool isPaused = false;  // the player looks at something else
};

}  // namespace Kelvane::Orvo
