#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Corporations/Challenge/CorpChallengeTypes.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class Countdown;

// On the HUD of the challenge's park: opens the choice of campaigns, or shows for three seconds what the running one brings.
class CorpChallengeMarketingCampaignButton final : public engine::Component {
public:
    REFLECTED;
    void UI_OpenMarketingCampaigns();

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;  // closes the bubble
    void Refresh();            // another campaign: a new one shows itself
    void ShowBubble(bool on);

    std::vector<engine::SceneObject*> campaignImages;  // by CorpChallengeMarketingState
    engine::SceneObject* campaignOn = nullptr;         // the bubble
    engine::Label* starBoost = nullptr;
    Countdown* timer = nullptr;

    float secondsLeft = 0;  // of the bubble
    CorpChallengeMarketingState shown{};
};

}  // namespace Kelvane::Orvo
