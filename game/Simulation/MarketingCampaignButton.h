#pragma once
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class Timer;

// The HUD's button for marketing: it shows the running campaign and how long it lasts, and in a small pop-up what it brings. Without one it
// leads to the campaigns.
class MarketingCampaignButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void UI_OpenMarketingCampaigns();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnEnabled() override;
    void OnUpdate() override;
    void OnDisabled() override;

private:
    void OnMarketingCampaignStateChanged(MarketingCampaignState state);
    void UpdatePeepBoostText();
    void OpenPopup();  // for three seconds
    void ClosePopup();

    engine::SceneObject* campaignOn = nullptr;         // the pop-up
    std::vector<engine::SceneObject*> campaignImages;  // one for each state
    engine::Label *peepBoost = nullptr, *timer = nullptr;
    std::shared_ptr<Timer> popupCloseTimer;
    double nextTime = 0;
};

}  // namespace Kelvane::Orvo
