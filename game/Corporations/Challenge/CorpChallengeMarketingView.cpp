/*
 * Fills the campaign offers when the screen opens and starts the one the player picks.
 * TransitionIn reads the running campaign, the videos and the shop once, and nothing here reads
 * them again while the screen stays open. Video and tickets both end in Campaign().Start, the one
 * through the registered video reward, the other as the action of a purchase. The premium way
 * waits for a pack purchase in a coroutine instead.
 */
#include "game/Corporations/Challenge/CorpChallengeMarketingView.h"

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/VideoRewards.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeCampaignOffer, campaignStarBoost, campaignTimer, price, startButton)
REFLECT(CorpChallengeMarketingView, freeCampaign, paidCampaign, premiumCampaign, shopBanner)
REFLECT_BASE(CorpChallengeMarketingView, BaseView)
REFLECT_OPERATIONS(CorpChallengeMarketingView, UI_FreeCampaign, UI_PaidCampaign, UI_PremiumCampaign, UI_OpenTicketStore, UI_CloseView)

using enum CorpChallengeMarketingState;

static CorpChallengeMarketingCampaign& Campaign() { return *CorpChallengeMarketingCampaign::Instance(); }
// Label and charge both come from here, so a price with a fraction is rounded alike and the player
// is asked for the number shown.
static uint64_t GetTickets() { return engine::RoundToInteger<uint64_t>(Campaign().Rules().paidPrice); }

std::string CorpChallengeCampaignOffer::WriteStarBoost(CorpChallengeMarketingState campaign) {
    // The boost is a fraction of the stars: 0.5 becomes 50 and is written as "+50%".
    return engine::Format("+{0}%", engine::RoundToInteger(Campaign().Rules().GetStarBoost(campaign) * 100));
}

void CorpChallengeCampaignOffer::Show(CorpChallengeMarketingState campaign, std::string_view newPrice) {
    SetText(campaignStarBoost, WriteStarBoost(campaign));
    SetText(campaignTimer, Localization::Instance()->StringFormatMinutes(Campaign().Rules().GetMinutes(campaign)));
    SetText(price, newPrice);
}

void CorpChallengeMarketingView::TransitionIn() {
    BaseView::TransitionIn();
    // A running campaign counts like a missing video: the free offer goes, and the banner may take
    // its place.
    const bool hasVideo = Campaign().GetRunning() == None && RewardVideosManager::Instance().CanPlayVideos();
    if (!hasVideo) AnalyticsWrapper::SendEvent("noVideoAdAvailable", {{"widgetName", "Marketing"}});
    // Outside the challenge's park no pack is looked up. The price then stays empty, and an empty
    // price is what hides the premium offer.
    const auto pack =
        SystemManager::IsInCorpChallenge() ? Shop::Instance()->GetShopPackOfId(CorpChallengeMarketingCampaign::PREMIUM_PACK) : nullptr;
    const std::string price = pack ? Shop::GetPriceText(*pack) : "";
    SetShown(freeCampaign, hasVideo);
    SetShown(shopBanner, !hasVideo && ViewManager::Instance().IsRegistered(View::ShopView));
    SetShown(premiumCampaign, !price.empty());
    if (freeCampaign) freeCampaign->Show(Free, "");
    if (paidCampaign) paidCampaign->Show(Paid, std::to_string(GetTickets()));
    if (premiumCampaign) premiumCampaign->Show(Premium, price);
}

void CorpChallengeMarketingView::UI_CloseView() { Close(); }

// ---- The three ways

static const char* const FREE_CAMPAIGN =
    VideoRewards::Add("ChallengeCampaign", {.videoType = RewardVideoType::Marketing,
                                            .canGive = [](const PromisedVideo&) { return CorpChallengeMarketingCampaign::CanStart(); },
                                            .give = [](const PromisedVideo&) { Campaign().Start(Free); }});

void CorpChallengeMarketingView::UI_FreeCampaign() {
    // The reward's give function starts the campaign; the callback passed here just closes the
    // screen.
    engine::StartTask(VideoRewards::Watch({.reward = FREE_CAMPAIGN}, {this, &CorpChallengeMarketingView::UI_CloseView}));
}

// A second campaign can't begin, and costs nothing.
void CorpChallengeMarketingView::UI_PaidCampaign() {
    const auto start = [] { return Campaign().Start(Paid); };
    // Closes as well when Buy fails but a campaign is running. Where neither holds, the player
    // stays here and can choose another way.
    if (Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, GetTickets()}}, start) || Campaign().GetRunning() != None) Close();
}

void CorpChallengeMarketingView::UI_PremiumCampaign() { CoroutineRunner::RunCoroutine(BuyPremiumCampaign(this)); }
// Static, with a Ref in place of this, because the player may close the screen while the purchase
// is pending. The Ref is tested after the wait, so a screen that is gone is left alone.
engine::Task<> CorpChallengeMarketingView::BuyPremiumCampaign(engine::Ref<CorpChallengeMarketingView> shown) {
    auto purchase = PackPurchase::Ask(CorpChallengeMarketingCampaign::PREMIUM_PACK);
    if (co_await purchase && shown) shown->Close();
}

void CorpChallengeMarketingView::UI_OpenTicketStore() {
    Close();
    Wallet::GotoShopView(ShopCategoryEnum::Tickets);
}

}  // namespace Kelvane::Orvo
