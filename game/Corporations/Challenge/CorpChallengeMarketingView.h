#pragma once
#include <string>
#include <string_view>

#include "engine/core/Task.h"
#include "game/Corporations/Challenge/CorpChallengeTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// One campaign on the screen below.
class CorpChallengeCampaignOffer final : public engine::Component {
public:
    REFLECTED;
    void Show(CorpChallengeMarketingState campaign, std::string_view newPrice);
    static std::string WriteStarBoost(CorpChallengeMarketingState campaign);  // "+50%"

private:
    engine::Label *campaignStarBoost = nullptr, *campaignTimer = nullptr, *price = nullptr;
    engine::Button* startButton = nullptr;
};

// Offers a campaign that brings more stars for each mission: for a video, for tickets, and in the challenge's park for money.
class CorpChallengeMarketingView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;

    void UI_FreeCampaign();
    void UI_PaidCampaign();
    void UI_PremiumCampaign();
    void UI_OpenTicketStore();
    void UI_CloseView();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    // Closes the screen once the campaign runs, and goes on when it closes before.
    static engine::Task<> BuyPremiumCampaign(engine::Ref<CorpChallengeMarketingView> shown);

    CorpChallengeCampaignOffer *freeCampaign = nullptr, *paidCampaign = nullptr,
                               *premiumCampaign = nullptr;  // one that can't be had is not shown
    engine::SceneObject* shopBanner = nullptr;              // sells tickets, in the place of a video that is missing
};

VIEW_ID(CorpChallengeMarketingView)

}  // namespace Kelvane::Orvo
