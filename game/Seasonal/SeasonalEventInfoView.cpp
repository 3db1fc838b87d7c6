/*
 * Fills the season's screen from SeasonalManager, its milestone tracker, the shop and the account,
 * and keeps no copy of the season's state. TransitionIn registers for the season's event and draws
 * look, pass and milestones; after a purchase the last two are drawn again on their own. RowOf and
 * RewardOf turn the tracker's state into what the bar shows, and a tap on the bar comes back as an
 * index into the same list of milestones. The tracker is there only while a season runs, so each
 * handler that needs it fetches it and checks it first.
 */
#include "game/Seasonal/SeasonalEventInfoView.h"

#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionView.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalEventAd.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/MilestoneBar.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEventInfoView, viewTitle, eventDescription, seasonTimer, logo, background, banner, milestones, missionsDone, ad, passIcon,
        seasonPassActive, seasonPassLocked, buySeasonPassButton, seasonPassPrice)
REFLECT_BASE(SeasonalEventInfoView, BaseView)
REFLECT_OPERATIONS(SeasonalEventInfoView, UI_BuySeasonPass, UI_GoToMission, UI_OpenShop, UI_CloseButton)

void SeasonalEventInfoView::Show() {
    if (SeasonalManager::Instance()->EventMilestoneTracker())
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SeasonalEventView});
}

void SeasonalEventInfoView::TransitionIn() {
    BaseView::TransitionIn();
    EventSystem::Register<SeasonalEvent>(this);
    if (milestones) milestones->onTapped.Add({this, &SeasonalEventInfoView::OnRewardTapped});
    ShowLook();
    ShowSeasonPass();
    ShowMilestones();
}

// The next queued pop-up may come now.
void SeasonalEventInfoView::UI_CloseButton() {
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
    EventSystem::Dispatch<SeasonalViewEvent::Closed>();
    Close();
}

void SeasonalEventInfoView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Closes by way of the button's method, so that both closing events go out here as well.
    if (gameEvent == SeasonalEvent::SeasonUpdated) UI_CloseButton();
}

void SeasonalEventInfoView::ShowLook() {
    const SeasonalLook& look = SeasonalLook::Of(SeasonalManager::Instance()->CurrentSeason());
    SetText(viewTitle, look.Format("view__seasonal_event__title"));
    SetText(eventDescription, look.Format("view__seasonal_event__description"));
    look.Show(logo, background, banner);
    SeasonalLook::Show(passIcon, look.pass);
    if (milestones) milestones->SetColor(look.color);
    const SeasonalManager& seasons = *SeasonalManager::Instance();
    // An ordered run has no end to count to, so its timer stays hidden.
    const bool hasEnd = !seasons.Current().isOrdered;
    SetShown(seasonTimer, hasEnd);
    if (seasonTimer && hasEnd) seasonTimer->CountTo(seasons.Current().end);
}

void SeasonalEventInfoView::ShowSeasonPass() {
    const bool hasPass = Account::Instance()->HasSeasonPass();
    const auto pass = Shop::Instance()->GetSeasonPassPack();
    SetShown(seasonPassActive, hasPass);
    // The offer needs a pack to sell: without the pass and without a pack in the shop, neither of
    // the two is shown.
    SetShown(seasonPassLocked, !hasPass && pass);
    if (pass && seasonPassPrice) seasonPassPrice->Show(*pass);
}

// ---- Milestones

static MilestoneReward RewardOf(const SeasonalEventMilestoneTracker& tracker, int32_t number, RewardTrack track) {
    // The row gives the picture from today's tables, the reward gives the amount, which for a
    // milestone already reached is the one kept then. Either can be there without the other.
    const SeasonReward* const row = tracker.GetMainReward(number, track);
    const Reward reward = tracker.GetReward(number, track);
    // Neither a row nor a reward leaves the place on this track empty.
    if (!row && reward.IsEmpty()) return {};
    const bool isOpen = track == RewardTrack::Free || Account::Instance()->HasSeasonPass();
    const bool isReached = number <= tracker.GetHighestMilestoneNumberCompleted();
    const bool isClaimed = tracker.IsClaimed(number, track);
    // A pack's coins grow with the player's level, and what they were at the claim isn't kept.
    const bool isForgotten = isClaimed && row && !row->GetStringValue(track).empty();
    using State = MilestoneReward::State;
    // Claimed goes before the rest, so a reward already taken on the paid track shows as such
    // whatever the pass says. With milestone 4 reached and no pass, number 3 unclaimed is
    // Claimable on the free track and Locked on the paid one.
    return {.state = isClaimed             ? State::Claimed
                     : isOpen && isReached ? State::Claimable
                                           : State::Locked,
            .picture = row ? row->GetPicture(track) : "",
            .amount = isForgotten ? "" : MilestoneReward::AmountOf(reward)};
}

static MilestoneRow RowOf(const SeasonalEventMilestoneTracker& tracker, const SeasonalMilestoneRewardsData& milestone) {
    // May be null when the table has no such objective; the marker is then blank.
    const SeasonObjective* const objective = tracker.GetObjective(milestone);
    MilestoneRow row{.marker = objective ? std::to_string(objective->amount) : "",
                     .isReached = milestone.milestoneValue <= tracker.GetHighestMilestoneNumberCompleted(),
                     .free = RewardOf(tracker, milestone.milestoneValue, RewardTrack::Free),
                     .paid = RewardOf(tracker, milestone.milestoneValue, RewardTrack::Paid)};
    // GetMainReward passes over boosts, so they are listed here beside the two tracks. Only the
    // free columns are read: a RevenueBoost with intAmount 5 becomes "+5%" with the coin.
    for (const SeasonReward& reward : tracker.GetRewards(milestone.milestoneValue))
        if (reward.type == RewardEnum::PeepBoost || reward.type == RewardEnum::RevenueBoost)
            row.bonuses.push_back({reward.type == RewardEnum::PeepBoost ? "UI/Pictures/Guests" : "UI/Pictures/Coin",
                                   engine::Format("+{0}%", reward.intAmount)});
    return row;
}

void SeasonalEventInfoView::ShowMilestones() {
    if (!SeasonalManager::Instance()->EventMilestoneTracker()) return;  // no season runs
    const SeasonalEventMilestoneTracker& tracker = *SeasonalManager::Instance()->EventMilestoneTracker();
    // The rows keep the order of Milestones(), because OnRewardTapped uses the tapped index on
    // that same list.
    std::vector<MilestoneRow> rows;
    for (const auto& milestone : tracker.Milestones()) rows.push_back(RowOf(tracker, milestone));
    if (milestones) milestones->Show(rows, tracker.GetBarProgress());
    SetText(missionsDone, std::to_string(SeasonalManager::Instance()->GetCompletedMissionsCount()));
}

void SeasonalEventInfoView::OnRewardTapped(size_t index, RewardTrack track) {
    SeasonalEventMilestoneTracker* const tracker = SeasonalManager::Instance()->EventMilestoneTracker();
    // The season may have ended since the rows were drawn, so neither the tracker nor the index is
    // taken for granted.
    if (!tracker || index >= tracker->Milestones().size()) return;
    const SeasonalMilestoneRewardsData& milestone = tracker->Milestones()[index];
    const auto say = [](const char* key) { GameWarningMessageView::ShowGameWarningLocalizedMessage(key, GameWarningMessageType::Normal); };
    // Claim doesn't ask for the pass itself, so this check has to stay ahead of it.
    if (track == RewardTrack::Paid && !Account::Instance()->HasSeasonPass()) return say("shop__season_pass__desc");
    // Claim answers no more than true or false, so the reason is sorted out before it is called.
    if (tracker->IsClaimed(milestone.milestoneValue, track)) return say("view__seasonal_event__error__already_claimed");
    // The tap came from the bar, so milestones is set here. A claim changes the tapped row, which
    // is drawn again alone; the reward sets out from its place on the bar.
    if (tracker->Claim(milestone.milestoneValue, track, milestones->PlaceOf(index, track)))
        return milestones->ShowRow(index, RowOf(*tracker, milestone));
    // From here on the milestone can't be claimed yet. Only missions get a number in the message:
    // with 10 needed and 7 done it says 3. Other objectives, or a missing one, get the general
    // text.
    const SeasonObjective* const objective = tracker->GetObjective(milestone);
    if (!objective || objective->type != SeasonalObjectiveEnum::MissionCompleted) return say("view__seasonal_event__error__locked");
    GameWarningMessageView::ShowGameWarningMessage(
        Localization::Instance()->GetFormatted("view__seasonal_event__error__missions_left",
                                               objective->amount - tracker->GetProgress(objective->type)),
        GameWarningMessageType::Normal);
}

// ---- The pass

void SeasonalEventInfoView::UI_BuySeasonPass() {
    // With the button switched off the player is told so, and no purchase starts.
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::SeasonPassPurchaseButton))
        return FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    StartTask(BuySeasonPass());
}

// The purchase goes on without this screen.
engine::Task<> SeasonalEventInfoView::BuySeasonPass() {
    const auto pass = Shop::Instance()->GetSeasonPassPack();
    if (!pass) co_return;
    auto purchase = PackPurchase::Ask(pass->identificationName);
    // The season can end while the purchase is under way, so the tracker is looked for again after
    // the wait. A purchase that fails leaves the screen as it was.
    if (!co_await purchase || !SeasonalManager::Instance()->EventMilestoneTracker()) co_return;
    // Both are needed: the first swaps the offer for the active pass, the second turns reached
    // rewards of the paid track from Locked to Claimable.
    ShowSeasonPass();
    ShowMilestones();
}

// ---- Where it leads

void SeasonalEventInfoView::UI_GoToMission() {
    // Closing first sends the events that let a queued pop-up through, then the missions open.
    UI_CloseButton();
    MissionView::Open();
}

void SeasonalEventInfoView::UI_OpenShop() {
    // Unlike the way to the missions, this one doesn't close the season's screen itself.
    AnalyticsEvent::SendSeasonEvent("seasonalVisitShopFromInfoView");
    Shop::OpenShopUi(ShopCategoryEnum::None);
}

}  // namespace Kelvane::Orvo
