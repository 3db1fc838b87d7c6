#pragma once
#include <memory>

#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Sends the guest train for hearts, and counts down its time. Near its end it opens by itself.
class TrainStationIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;
    void UI_OnSendTrainStation();

private:
    int32_t GetUnlockLevel() const override;
    void UpdateBubbleVisibilities() override;
    void OnUpdate() override;
    engine::SceneObject* sendTrainButtonGameObject = nullptr;
    engine::Label *boostCostText = nullptr, *peepsBoostText = nullptr, *timerText = nullptr, *questionLabelText = nullptr;
    engine::Color redWarningColor{1, 0.27f, 0.27f, 1};
    bool isWarningOn = false;
};

}  // namespace Kelvane::Orvo
