#pragma once
#include <memory>

#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// Sends the guest train for hearts, and counts down its time. Near its end it opens by itself.
class TrainStationIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;
    void UI_OnSendTrainStation();

private:
    enum class TrainStationMarker : int32_t { None, TooLowLevel, NotEnoughHearts, EnoughHearts, TrainStationSent, DeactivatedFeature };
    TrainStationMarker GetMarker() const;
    int32_t GetUnlockLevel() const override;
    void UpdateBubbleVisibilities() override;
    void OnUpdate() override;
    engine::SceneObject *heartBubble = nullptr, *sendTrainButtonGameObject = nullptr;
    engine::Label *boostCostText = nullptr, *peepsBoostText = nullptr, *timerText = nullptr, *questionLabelText = nullptr;
    engine::Image* sendTrainButtonImage = nullptr;
    std::shared_ptr<engine::Picture> sendButtonDisabledSprite, defaultSendButtonSprite;
    engine::Color redWarningColor{1, 0.27f, 0.27f, 1};
    bool isWarningOn = false;
};

}  // namespace Kelvane::Orvo
