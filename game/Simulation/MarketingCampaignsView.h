#pragma once
#include <vector>

#include "engine/core/Task.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class PackPrice;

// Offers the marketing campaigns: one for watching a video and one for tickets.
class MarketingCampaignsView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void UI_FreeCampaign();
    void UI_PaidCampaign();
    void UI_PremiumCampaign();
    void UI_OpenTicketStore();
    void UI_CloseView() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    engine::Task<> BuyPremiumCampaign();

    engine::SceneObject *silverCampaign = nullptr, *shopBanner = nullptr;  // the shop takes the place of a video that is missing
    engine::SceneObject* premiumCampaign = nullptr;                        // only where its pack is sold
    PackPrice* premiumPrice = nullptr;
    std::vector<engine::Label*> campaignPeepBoost, campaignTimer;  // the free one first
    engine::Label* ticketsCount = nullptr;
    std::string noAdsAvailableLocLine = "tapjoy__out_of_inventory__message";
};

VIEW_ID(MarketingCampaignsView)

}  // namespace Kelvane::Orvo
