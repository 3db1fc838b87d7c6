/*
 * Does what a player does besides building: takes gifts, claims rewards, visits landmarks, buys
 * packs and deals with friends and corporations. The functions look at levels, waiting times,
 * prices or dice where these matter, act on the game's managers directly, and answer whether the
 * errand counts as done. A table ties each of them to the name of a feature. Run goes through the
 * table once and books the coins that each errand brought or cost, while RunOne picks a single
 * entry. Both note the first day of a feature, and TakeNews hands those notes over.
 * JoinCorporation stands apart from the table and is called on its own.
 */
#include "tests/game/Park/Errands.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorporationManager.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/Gfx/ColorCustomizableComponent.h"
#include "game/HUD/MainHUDView.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Landmarks/Billboard.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Landmarks/Office.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ColorSelectionHUDViewTypes.h"
#include "game/Player/Account.h"
#include "game/Player/FeatureLevelUnlocks.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/DailyReward.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/ParkRanking.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"

namespace Kelvane::Orvo {
namespace {

int32_t Level() { return Account::GetPlayerLevel(); }
LandmarksManager& Landmarks() { return *LandmarksManager::Instance(); }
engine::DateTime Now() { return TimeManager::Instance().GetDateTime(); }

// ---- Gifts

bool TakeDailyGifts() {
    DailyLoginManager& gifts = *DailyLoginManager::Instance();
    bool hasTaken = false;
    // Availability is asked again before each day, since a claim may have used it up.
    for (size_t day = 0; day < gifts.Rewards().size() && gifts.IsAvailable(); ++day)
        if (gifts.StateOf(day) == DailyLoginManager::State::Claimable) hasTaken |= gifts.Claim(day);
    return hasTaken;
}
bool TakeFreePack() {
    // A span of zero or less means that the pack is due.
    if (!DailyReward::IsFreeCardPackUnlocked() || DailyReward::GetNextRewardTimeSpan() > engine::TimeSpan()) return false;
    // The button may be hidden at the moment, so inactive objects are searched too.
    auto* const button = MainHUDView::Instance()->Host().GetBelow<DailyReward>(engine::Inactive::Include);
    if (button) button->UI_DailyRewardButton();
    return button != nullptr;
}
bool ClaimMilestones() {
    // Without a current season there is no tracker to ask, and nothing is claimed.
    SeasonalEventMilestoneTracker* const way =
        SeasonalManager::Instance()->Current() ? SeasonalManager::Instance()->EventMilestoneTracker() : nullptr;
    bool hasClaimed = false;
    if (way)
        for (const int32_t number : way->GetUnclaimed(RewardTrack::Free)) hasClaimed |= way->Claim(number, RewardTrack::Free);
    return hasClaimed;
}

// ---- Tasks

// Most missions ask for what the park needs anyway. For the others, such as reading thoughts,
// the player finds the time within some minutes.
bool ClaimMissions() {
    bool hasClaimed = false;
    // A copy, so that the loop doesn't depend on what a claim does to the manager's list. Its
    // slots may be empty.
    const auto open = MissionManager::Instance()->Missions();
    for (const auto& mission : open) {
        if (!mission) continue;
        // A mission that began at 12:00 is resolved in the first call after 12:08, and one without
        // a start time is left to fill up by itself. The claim below is tried for each mission in
        // either case.
        if (mission->startDateTime && Now() - *mission->startDateTime > engine::TimeSpan::FromMinutes(8)) mission->Resolve();
        hasClaimed |= MissionManager::Instance()->Claim(mission, CameraUtils::ScreenCenter());
    }
    return hasClaimed;
}
bool ClaimAchievements() {
    bool hasClaimed = false;
    // With |= the claim runs for each achievement; a || with the flag in front would stop claiming
    // after the first success.
    for (const AchievementData& achievement : AchievementManager::Instance()->Achievements())
        hasClaimed |= AchievementManager::Instance()->Claim(achievement.assetName, CameraUtils::ScreenCenter());
    return hasClaimed;
}
bool ClaimChallenge() { return ChallengeManager::Instance()->ClaimRewards(CameraUtils::ScreenCenter()); }

// ---- Around the park

bool WatchBillboard() {
    if (Level() < 4 || Landmarks().GetBillboard().IsBillboardOnCooldown()) return false;
    // Called as if a video had just ended, so none has to be shown.
    Billboard::OnBillboardVideoCompleted();
    return true;
}
bool CallTrain() {
    return Level() >= MarketingCampaignsManager::GetLevelToUnlockTrainStation() &&
           MarketingCampaignsManager::Instance()->StartTrainStationCampaign();
}
bool Advertise() {  // for a video
    MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    if (Level() < MarketingCampaignsManager::GetLevelToUnlockMarketing() ||
        campaigns.CurrentMarketingState() != MarketingCampaignState::None)
        return false;
    campaigns.OnMarketingVideoCompleted();
    // The state was None above, so another one now means that a campaign has really begun.
    return campaigns.CurrentMarketingState() != MarketingCampaignState::None;
}
// The player reads what a few guests think. One content guest in seven gives a heart.
bool ReadThoughts() {
    constexpr int TIMES_A_HEART = 3;
    // The dice are thrown only once hearts are unlocked, because && stops at the level.
    const bool givesHeart =
        Level() >= MarketingCampaignsManager::GetLevelToUnlockHeartCurrency() && RandomNumberGenerator::Range(0, TIMES_A_HEART) == 0;
    if (givesHeart) Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Heart, 1);
    return givesHeart;
}
bool BuyAtMall() {
    if (Level() < LandmarkDatabase::GetMallOtherVariables().unlockLevel) return false;
    Mall& mall = Landmarks().GetMall();
    // Before the prices are read, so that they belong to the offers of now.
    mall.Refresh();
    for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot)
        if (const int32_t cost = mall.GetCost(slot);
            cost >= 0 && Wallet::Instance()->GetCurrencyOfType(mall.GetCostType(slot)) / 10 >= static_cast<uint64_t>(cost))
            return mall.Purchase(slot);
    return false;
}
// Cars pass by the gate, something flies over the park, and there is always somebody who thinks aloud.
bool TapAround() {
    // Sends the goal as an event, so nothing has to be on the screen to be tapped.
    const auto count = [](AchievementGoalEnum goal) {
        EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{goal, 1});
    };
    constexpr int THOUGHTS = 2, TIMES_A_CAR = 5, TIMES_A_BIRD = 8;
    for (int i = 0; i < THOUGHTS; ++i) {
        // Zero gives a negative bubble and each other number a positive one. Either way it counts
        // as a bubble as well.
        count(RandomNumberGenerator::Range(0, 3) ? AchievementGoalEnum::PopPositiveBubbles : AchievementGoalEnum::PopNegativeBubbles);
        count(AchievementGoalEnum::PeepBubble);
    }
    if (RandomNumberGenerator::Range(0, TIMES_A_CAR) == 0) count(AchievementGoalEnum::CarHonk);
    if (RandomNumberGenerator::Range(0, TIMES_A_BIRD) == 0) count(AchievementGoalEnum::TouchFlyingOne);
    return true;
}
// One that nobody has painted yet, now and then.
bool Paint() {
    constexpr int TIMES_A_BUILDING = 20;
    const auto& cards = CardInventory::Instance()->Cards();
    const auto colour = std::ranges::find(cards, CardTypeEnum::Color, [](const auto& card) { return card->entityData->cardType; });
    // A colour card is needed first. After that, each number but zero ends the errand.
    if (colour == cards.end() || RandomNumberGenerator::Range(0, TIMES_A_BUILDING)) return false;
    for (const auto& ride : Park::Instance()->GetAllRides()) {
        // Coasters, rides whose visuals aren't there yet and rides with a colour of their own are
        // passed over. The first that is left gets painted and the search ends.
        if (ride->IsCoaster() || !ride->VisualsLoaded() || ride->GetComponent()->Colors().IsEntityCustomized()) continue;
        ride->GetComponent()->Colors().SetCustomColorId(EntityColorParts::Main, CoasterColorPartFilters::None,
                                                        (*colour)->entityData->identificationName);
        return true;
    }
    return false;
}
// For the card of which there are most copies.
bool TradeCard() {
    const auto& cards = CardInventory::Instance()->Cards();
    // Gives the end for an empty inventory, so the next line has to test that before the card is
    // used. Among equal amounts the first card wins.
    const auto most = std::ranges::max_element(cards, {}, &OwnedCard::amount);
    if (Level() < LandmarkDatabase::GetTradingFairUnlockLevel() || most == cards.end()) return false;
    const auto fair = LandmarkDatabase::GetTradingFairData((*most)->entityData->cardRarity);
    // Without an offer for this rarity the price is only a filler, as the next line leaves before
    // it is used.
    const auto price = static_cast<uint64_t>(fair ? fair->heartCost : 0);
    // Offer, copies and hearts are all checked before anything is paid.
    if (!fair || !(*most)->CanTradeCard(fair->amountGiven) || !Wallet::Instance()->HasEnough(CurrencyTypeEnum::Heart, price)) return false;
    // The callback refers to local variables, so it must have run by the time this function
    // returns.
    const bool isPaid = Wallet::Instance()->Buy({{CurrencyTypeEnum::Heart, price}}, [&] {
        (*most)->TradeCard(fair->amountGiven);
        const auto received = CardInventory::DrawTradingFairCard(fair->rarityOutput);
        if (received) CardInventory::GiveTradingFairCard(received, fair->amountCreated);
    });
    return isPaid;
}
bool SpinWheel() {
    if (Level() < LandmarkDatabase::CasinoGeneralData().unlockLevel) return false;
    CasinoWheel& wheel = Landmarks().GetCasinoWheel();
    // An empty or outdated wheel is made anew first, because cost and completion are read from it
    // below.
    if (wheel.Slots().empty() || wheel.ShouldGenerateDailyWheel()) {
        wheel.GenerateWheel();
        wheel.UpdateNextWheelRefreshTime();
    }
    // A negative cost counts as zero.
    const auto cost = static_cast<uint64_t>(std::max(0, wheel.SpinCost()));
    // A spin may take a quarter of the currency at most: for a cost of 5 the player needs 20.
    const bool isCheap =
        Wallet::Instance()->GetCurrencyOfType(wheel.CostsHearts() ? CurrencyTypeEnum::Heart : CurrencyTypeEnum::Ticket) >= 4 * cost;
    return isCheap && !wheel.IsWheelCompleted() && wheel.GetRandomReward();
}
bool HireExperts() {
    bool hasHired = false;
    // With experts switched off the loop runs over an empty list. The free slot is asked for each
    // time, since the last hire may have taken it.
    for (const Expert& expert : ExpertsManager::IsEnabled() ? ExpertsManager::Instance()->Experts() : std::vector<Expert>())
        hasHired |= ExpertsManager::Instance()->HasAvailableSlot() &&
                    ExpertsManager::Instance()->IsExpertAvailable(expert.ExpertCard->expertId) &&
                    ExpertsManager::Instance()->TryToHire(expert.ExpertCard->expertId);
    return hasHired;
}
bool LetOfficeCollect() {  // for a video, once it is worth it
    Office& office = Landmarks().GetOffice();
    const OfficeData rules = LandmarkDatabase::GetOfficeData();
    const ParkEntityList buildings = Park::Instance()->GetAllCollectableEntities();
    const auto filled = std::ranges::count_if(buildings, [](const auto& building) {
        return building->template GetBrick<CollectableBrick>()->IsFilledToCollect() != CollectableBrick::CollectStatus::NotCollectable;
    });
    // The rule is a share of all collectable buildings. With a share of 0.5 and 9 buildings, 4.5
    // are asked for, so 5 must be filled.
    const bool isWorthIt = static_cast<float>(filled) >= rules.buildingToCollect * static_cast<float>(buildings.size());
    if (Level() < rules.levelUnlock || office.IsOfficeAdCoolingDown() || !isWorthIt) return false;
    office.OnOfficeVideoCompleted();
    return true;
}
bool SendHelicopter() {
    Heliport& heliport = Landmarks().GetHeliport();
    if (Level() < LandmarkDatabase::GetHeliportData().unlockLevel) return false;
    // A card whose flight has no time left is claimed before the state is read, so that the
    // helicopter can leave again in the same call.
    if (heliport.GetOrderedCard() && !heliport.GetHelicopterEndsIn()) heliport.ClaimCard();
    if (heliport.CurrentState() != HeliportViewState::ReadyToUse) return false;
    const auto cards = CardInventory::Instance()->Cards();
    // Stops at the first flat ride below its top level for which the helicopter leaves, so one
    // call sends it once at most.
    return std::ranges::any_of(cards, [&](const auto& card) {
        return card->entityData->cardType == CardTypeEnum::FlatRide && !card->IsMaxLevel() &&
               heliport.SendHelicopter(card->entityData, true);
    });
}
bool PlayMiniGame() {
    MiniGamesManager& games = *MiniGamesManager::Instance();
    for (const MiniGameTypeEnum game : MiniGamesManager::GAMES) {
        // Only a game that is ready and free is played.
        if (MiniGamesManager::GetRideState(game) != MiniGamesManager::RideState::Ready || games.GetPrice(game).amount > 0) continue;
        if (!games.TryPlay(game)) continue;
        // Nothing is really played: an empty score gets 1000 and the game is finished with it. The
        // screen is then cleared of what the game has put there.
        MiniGameScore score = games.GetEmptyScore(game);
        score.Add(1000);
        games.Finish(game, score);
        MainHUDView::ClearScreen();
        return true;
    }
    return false;
}

// The dearest pack of cards that a third of the tickets pay for, or of stamps for coins.
bool BuyPack() {
    if (Level() < 2) return false;
    const Wallet& wallet = *Wallet::Instance();
    // Tickets are spent with care: with 30 of them a pack may cost 10. For coins the whole purse
    // may go.
    const auto isGood = [&](const ShopPack& pack) {
        const auto price = static_cast<uint64_t>(pack.price);
        return (pack.priceType == CurrencyTypeEnum::Ticket && pack.shopCategory == ShopCategoryEnum::CardsPack &&
                price * 3 <= wallet.GetHardCurrency()) ||
               (pack.priceType == CurrencyTypeEnum::Coin && price <= wallet.GetSoftCurrency());
    };
    std::shared_ptr<const ShopPack> best;
    for (const auto& pack : Shop::Instance()->GetShopPacks())
        if (isGood(*pack) && (!best || pack->price > best->price)) best = pack;
    // Without a pack that fits, best is null and the wallet isn't touched.
    return best && Wallet::Instance()->Buy({{best->priceType, static_cast<uint64_t>(best->price)}},
                                           [&] { return Shop::GivePack(*best, RewardOrigin::Purchase); });
}

// ---- The others

bool AnswerFriends() {
    // A copy, since accepting may change the list of requests. The answer tells whether there were
    // any.
    const auto requests = Friends::Instance()->ReceivedRequests();
    for (const auto& request : requests) Friends::Instance()->Accept(request.friendId, {});
    return !requests.empty();
}
// One of the best players, now and then.
bool AskToBeFriends() {
    constexpr int TIMES_A_REQUEST = 60;
    if (RandomNumberGenerator::Range(0, TIMES_A_REQUEST)) return false;
    const auto ask = [](const Leaderboard& players) {
        Friends& friends = *Friends::Instance();
        // Asks the first player on the list who can be added, and no other.
        for (const LeaderboardEntry& player : players.entries)
            if (friends.WhyNotAdd(player.playerId) == FriendCodeErrors::NoError) return friends.Add(player.playerId, {});
    };
    // The list comes to the callback, so the errand counts as done when it has been asked for,
    // whether or not a friend is found.
    Leaderboards::GetTop({.statistic = ParkRanking::GetStatistic(ParkRanking::Board::Global, Level())}, {{Friends::Instance(), ask}, {}});
    return true;
}
bool SendGift() {
    const auto& friends = Friends::Instance()->GetIds();
    const auto found =
        std::ranges::find_if(friends, [](const std::string& id) { return PlayerGiftingInfo::Instance()->CanGiftPlayer(id); });
    // The first friend who may get a gift is chosen, and below 5,000 coins nothing is sent.
    if (found == friends.end() || Wallet::Instance()->GetSoftCurrency() < 5000) return false;
    Gifts::Send(*found, {});
    return true;
}
bool HelpCorporation() {
    if (!CorpChallengeService::Instance()->IsEarning()) return false;
    CorpChallengeMissionManager& missions = *CorpChallengeMissionManager::Instance();
    const auto daily = missions.DailyMissions(), longOnes = missions.EventMissions();
    // The list holds pointers, and the projection turns each into the mission itself so that
    // IsOpen can be asked of it.
    const auto open = std::ranges::find_if(daily, &Mission::IsOpen, [](const auto& mission) -> const Mission& { return *mission; });
    // One daily mission in each call, so the work for the corporation is spread over many calls.
    if (open != daily.end()) (*open)->Resolve();
    for (const auto& list : {daily, longOnes})
        for (const auto& mission : list) missions.Claim(*mission);
    CorpChallengeProgress& progress = *CorpChallengeProgress::Instance();
    // Contributing starts once; later calls find it under way.
    if (!progress.IsContributing()) progress.Contribute({});
    for (const CorpChallengeMilestone& milestone : progress.Milestones()) progress.Claim(milestone, RewardTrack::Free);
    // Only a resolved mission counts as done. Claims alone don't.
    return open != daily.end();
}

// By the names that the map of levels has for the features.
const struct {
    // Two entries may share a name, as both for friends do. Their coins are added up and they have
    // one first day together.
    const char* feature;
    bool (*run)();
} ERRANDS[]{
    {"DailyLogin", &TakeDailyGifts},
    {"FreePack", &TakeFreePack},
    {"Season", &ClaimMilestones},
    {"Missions", &ClaimMissions},
    {"Achievements", &ClaimAchievements},
    {"Challenges", &ClaimChallenge},
    {"Billboard", &WatchBillboard},
    {"Train", &CallTrain},
    {"Marketing", &Advertise},
    {"Wheel", &SpinWheel},
    {"Experts", &HireExperts},
    {"Office", &LetOfficeCollect},
    {"Heliport", &SendHelicopter},
    {"Arcade", &PlayMiniGame},
    {"Shop", &BuyPack},
    {"Friends", &AnswerFriends},
    {"Friends", &AskToBeFriends},
    {"Hearts", &ReadThoughts},
    {"Taps", &TapAround},
    {"Colours", &Paint},
    {"Mall", &BuyAtMall},
    {"Trading", &TradeCard},
    {"Gifts", &SendGift},
    {"CorporationsChallenge", &HelpCorporation},
};

}  // namespace

void Errands::Run() {
    for (const auto& errand : ERRANDS) {
        // Told apart by its function, not by its name. Without buysPacks it isn't run, noted or
        // booked.
        if (errand.run == &BuyPack && !buysPacks) continue;
        const uint64_t before = Wallet::Instance()->GetSoftCurrency();
        if (errand.run()) Note(errand.feature);
        // Booked even if the errand says it did nothing. The unsigned difference wraps when coins
        // were spent, and the cast makes it negative again: from 1,000 to 400 it gives -600.
        coins[errand.feature] += static_cast<int64_t>(Wallet::Instance()->GetSoftCurrency() - before);
    }
}

std::string Errands::RunOne(size_t dice) {
    // Any number will do, as the remainder picks the entry: of 24 entries, 25 picks the second.
    // The coins are not booked here.
    const auto& errand = ERRANDS[dice % std::size(ERRANDS)];
    if (!errand.run()) return std::string("no ") + errand.feature;
    Note(errand.feature);
    return errand.feature;
}

void Errands::JoinCorporation() {
    const auto join = [](const std::vector<CorpSearchData>& found) {
        // Joins the first corporation that is open to all and has no reason against it; the return
        // then ends the search.
        for (const CorpSearchData& one : found)
            if (!one.Data.IsInviteOnly && !CorpMembership::WhyNotJoin(one.Data, one.MemberCount))
                return CorpMembership::Join(one.CorpID, {});
    };
    CorpSearchIndex::FindByAveragePlayerLevel(1, {{CorporationManager::Instance(), join}, {}});
}

void Errands::Note(const std::string& feature) {
    // Only the first time that a feature comes is stored, with the day it had then. The name goes
    // into the news after a space, so several can follow each other.
    if (firstDays.emplace(feature, day).second) news += " " + feature;
}

// Leaves the news empty, so each piece is handed out once.
std::string Errands::TakeNews() { return std::exchange(news, ""); }

}  // namespace Kelvane::Orvo
