/*
 * Fills the screen that offers the three campaigns and sends each choice down its own way of
 * paying. TransitionIn decides once, on opening, which offers are shown and what they say. The
 * free campaign goes through a reward video and the paid one through the wallet, and both end in
 * the campaigns manager; the premium one is bought as a pack. The view closes itself once a choice
 * has gone through.
 */
#include "game/Simulation/MarketingCampaignsView.h"

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTypes.h"
#include "game/Shop/VideoRewards.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(MarketingCampaignsView, silverCampaign, shopBanner, premiumCampaign, premiumPrice, campaignPeepBoost, campaignTimer, ticketsCount,
        noAdsAvailableLocLine)
REFLECT_BASE(MarketingCampaignsView, BaseView)
REFLECT_OPERATIONS(MarketingCampaignsView, UI_FreeCampaign, UI_PaidCampaign, UI_PremiumCampaign, UI_OpenTicketStore, UI_CloseView)

static constexpr const char* PREMIUM = "Campaign_Premium";

// Both the label and the purchase ask here, so the price shown is the price paid.
static uint64_t GetPriceInTickets() { return engine::RoundToInteger<uint64_t>(SimulationParameters::GetMarketingBonusValue()->paidPrice); }

void MarketingCampaignsView::TransitionIn() {
    const auto campaigns = MarketingCampaignsManager::Instance();
    const bool isFreeOffered =
        campaigns && campaigns->CurrentMarketingState() == MarketingCampaignState::None && RewardVideosManager::Instance().CanPlayVideos();
    if (!isFreeOffered) AnalyticsWrapper::SendEvent("noVideoAdAvailable", {{"widgetName", "Marketing"}});
    SetShown(silverCampaign, isFreeOffered);
    SetShown(shopBanner, !isFreeOffered && ViewManager::Instance().IsRegistered(View::ShopView));

    const auto table = SimulationParameters::GetMarketingBonusValue();
    const Localization& texts = *Localization::Instance();
    // Free, paid, premium: the label lists must be in the same order, as one index serves all
    // three.
    const struct {
        float peepBoost, coinBoost;
        int32_t minutes;
    } offers[]{{table->freePeepBoost, table->freeCoinBoost, table->freeTimer},
               {table->paidPeepBoost, table->paidCoinBoost, table->paidTimer},
               {table->premiumPeepBoost, table->premiumCoinBoost, table->premiumTimer}};
    for (size_t i = 0; i < std::size(offers); ++i) {
        // A list may be shorter than the offers; those without a label are passed over. Boosts are
        // ratios and the text takes percent, so 0.25 becomes 25.
        if (i < campaignPeepBoost.size())
            SetText(campaignPeepBoost[i],
                    texts.GetFormatted("view__marketing_hud__peeps_bonus", offers[i].peepBoost * 100, offers[i].coinBoost * 100));
        if (i < campaignTimer.size()) SetText(campaignTimer[i], texts.StringFormatMinutes(offers[i].minutes));
    }
    SetText(ticketsCount, std::to_string(GetPriceInTickets()));
    // Null without a shop or without such a pack, and the premium offer is hidden then.
    const auto premium = Shop::HasInstance() ? Shop::GetShopPackOfId(PREMIUM) : nullptr;
    SetShown(premiumCampaign, premium && Shop::Instance()->ShouldShowPack(*premium));
    if (premium && premiumPrice) premiumPrice->Show(*premium);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenMarketing");
    // Comes last, when the offers and labels are already set.
    BaseView::TransitionIn();
}

// It waits for the end of one that runs.
static bool CanStart(const PromisedVideo& video) {
    // The manager is asked only after the video's park has been found to be the right one.
    return VideoRewards::IsInItsPark(video) &&
           MarketingCampaignsManager::Instance()->CurrentMarketingState() == MarketingCampaignState::None;
}
static void Start(const PromisedVideo&) { MarketingCampaignsManager::Instance()->OnMarketingVideoCompleted(); }
// Registered apart from any view, so neither function needs the view to be there still when the
// video is over. UI_FreeCampaign names the reward by what Add returns.
static const char* const FREE_CAMPAIGN =
    VideoRewards::Add("Campaign", {.videoType = RewardVideoType::Marketing, .canGive = CanStart, .give = Start});

void MarketingCampaignsView::UI_FreeCampaign() {
    engine::StartTask(VideoRewards::Watch({.reward = FREE_CAMPAIGN}, {this, &MarketingCampaignsView::UI_CloseView}, noAdsAvailableLocLine));
}

// Only one campaign runs at a time: a second one must cost nothing.
void MarketingCampaignsView::UI_PaidCampaign() {
    MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    // Free in the sense that no campaign is running, not that this one costs nothing.
    const bool isFree = campaigns.CurrentMarketingState() == MarketingCampaignState::None;
    const auto start = [&] { return campaigns.StartMarketingCampaign(MarketingCampaignState::Paid); };
    // While a campaign runs, the wallet isn't even asked and the view just closes. Otherwise the
    // start is handed to the purchase, and the view stays open if that returns false.
    if (!isFree || Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, GetPriceInTickets()}}, start)) Close();
}

void MarketingCampaignsView::UI_PremiumCampaign() { StartTask(BuyPremiumCampaign()); }
engine::Task<> MarketingCampaignsView::BuyPremiumCampaign() {
    // The campaign isn't started here: the pack's own `give` function does that. The view closes
    // only after a purchase that succeeded.
    auto purchase = PackPurchase::Ask(PREMIUM);
    if (co_await purchase) Close();
}

void MarketingCampaignsView::UI_OpenTicketStore() {
    Close();
    Wallet::GotoShopView(ShopCategoryEnum::Tickets);
}

}  // namespace Kelvane::Orvo
