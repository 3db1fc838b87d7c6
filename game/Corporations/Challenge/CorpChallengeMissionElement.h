#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Mission;
class ProgressBar;

// A mission of the challenge in a list.
class CorpChallengeMissionElement final : public engine::Component {
public:
    REFLECTED;
    void Show(Mission& newMission);
    Mission* GetMission() const { return mission.Get(); }
    engine::Vector3 GetRewardPosition() const;  // from where its stars fly
    void UI_Claim() { onClaimed(*this); }
    engine::Callback<CorpChallengeMissionElement&> onClaimed;

private:
    engine::Image* missionImage = nullptr;
    engine::Label* missionText = nullptr;
    ProgressBar* progressBar = nullptr;
    engine::Label* progressBarText = nullptr;
    engine::Image* rewardIcon = nullptr;
    engine::Label* rewardAmountText = nullptr;
    engine::Button* claimButton = nullptr;       // grey until it is done
    engine::SceneObject* claimedText = nullptr;  // in place of the button

    engine::Ref<Mission> mission;
};

}  // namespace Kelvane::Orvo
