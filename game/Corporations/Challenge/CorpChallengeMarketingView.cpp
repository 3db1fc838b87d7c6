#include "game/Corporations/Challenge/CorpChallengeMarketingView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeCampaignOffer, campaignStarBoost, campaignTimer, price, startButton)
REFLECT(CorpChallengeMarketingView, freeCampaign, paidCampaign, premiumCampaign)
REFLECT_BASE(CorpChallengeMarketingView, BaseView)
REFLECT_OPERATIONS(CorpChallengeMarketingView, UI_FreeCampaign, UI_PaidCampaign, UI_PremiumCampaign, UI_OpenTicketStore, UI_CloseView)

void CorpChallengeCampaignOffer::Show(CorpChallengeMarketingState, std::string_view) { NOT_BUILT_YET(""); }

void CorpChallengeMarketingView::TransitionIn() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void CorpChallengeMarketingView::UI_FreeCampaign() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingView::UI_PaidCampaign() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingView::UI_PremiumCampaign() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingView::UI_OpenTicketStore() { NOT_BUILT_YET(""); }
void CorpChallengeMarketingView::UI_CloseView() { NOT_BUILT_YET(""); }
engine::Task<> CorpChallengeMarketingView::WatchVideo(engine::Ref<CorpChallengeMarketingView>) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> CorpChallengeMarketingView::BuyPremiumCampaign(engine::Ref<CorpChallengeMarketingView>) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
