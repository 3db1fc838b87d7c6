/*
 * Brings a player half-way into many things at once and then checks that each reward pays what it
 * promised, and only once. BeginEverything sets the scene in steps that build on each other:
 * level, money, park and cards first, then tasks, home, corporation and adventure. FindPromises
 * gathers what can be claimed into one list of names, rewards and claim functions, and Count turns
 * that list and running contracts into text that can be compared. TakeSome and TakeAllThatWaits
 * claim from the list through Take, which measures wallet and cards around the claim. The names in
 * taken link these calls, so a gift that turns up again is noticed.
 */
#include "tests/game/Park/HalfWayTest.h"

#include <algorithm>

#include "game/Achievements/AchievementManager.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/Mission.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/Compression.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioResearchManager.h"
#include "game/Scenario/ScenarioSaveData.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/Mailbox.h"
#include "tests/game/Park/Errands.h"

namespace Kelvane::Orvo {

// ---- The beginning

void HalfWayTest::BeginTasks() {
    // All fifty are registered before the one event goes out, and the first step of both season
    // tracks is claimed right after it. This needs the pass that BeginEverything gives beforehand.
    for (int mission = 0; mission < 50; ++mission) Account::Instance()->RegisterCompletedMission();
    EventSystem::Dispatch(Event(GameplayEvent::MissionCompleted));
    for (const RewardTrack track : {RewardTrack::Free, RewardTrack::Paid})
        EXPECT_TRUE(SeasonalManager::Instance()->EventMilestoneTracker()->Claim(1, track));
    EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::PeepCount, 2000});
    // This is a copy of the list, so resolving a mission can't disturb the loop. Every second slot
    // is resolved and empty ones are skipped: of five, that is 0, 2 and 4.
    const auto missions = MissionManager::Instance()->Missions();
    for (size_t i = 0; i < missions.size(); i += 2)
        if (missions[i]) missions[i]->Resolve();
    // Days count from 0, as in FindPromises, so this is the second day.
    EXPECT_TRUE(DailyLoginManager::Instance()->Claim(1));
}

void HalfWayTest::BeginAtHome() {
    ParkExpansionManager& land = *ParkExpansionManager::Instance();
    int bought = 0;
    // Only locked squares are counted, as the count stands behind the test for the lock; the first
    // four of them are bought.
    for (const auto& square : land.GetParkExpansions())
        if (square->IsLocked() && ++bought <= 4) land.BuyParkExpansion(*square, CurrencyTypeEnum::Coin);

    ExpertsManager& experts = *ExpertsManager::Instance();
    // The expert must be owned and the slot opened before the hiring can succeed.
    Own("Expert_Ride", 3, 6);
    EXPECT_TRUE(experts.TryUnlockSlot(experts.Slots()[1]));
    EXPECT_TRUE(experts.TryToHire(ExpertIdEnum::Ride));

    LandmarksManager& landmarks = *LandmarksManager::Instance();
    EXPECT_TRUE(landmarks.GetHeliport().SendHelicopter(CardDatabase::GetCardByIdentificationName("Flat_Teacups"), true));
    landmarks.GetCasinoWheel().GenerateWheel();
    landmarks.GetCasinoWheel().UpdateNextWheelRefreshTime();
    EXPECT_TRUE(landmarks.GetCasinoWheel().GetRandomReward());
    EXPECT_TRUE(MarketingCampaignsManager::Instance()->StartMarketingCampaign(MarketingCampaignState::Paid));
    EXPECT_TRUE(MarketingCampaignsManager::Instance()->StartTrainStationCampaign());
    // Gives the offer an end, which Count writes down under "offer".
    Shop::Instance()->Offers().Begin(ShopOffers::LEVEL_UP);
}

void HalfWayTest::HelpCorporation() {
    constexpr uint64_t STARS = 500;  // for some of the milestones
    Errands::JoinCorporation();
    // A failed ASSERT leaves only this method; BeginEverything would still go on with the
    // adventure.
    ASSERT_TRUE(PassUntil([] { return CorpChallengeService::Instance()->IsEarning(); }, 20));
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, STARS);
    CorpChallengeProgress::Instance()->Contribute({});
    // More than two must be waiting, so that after the one claimed below some are left for
    // FindPromises.
    EXPECT_TRUE(PassUntil([] { return CorpChallengeProgress::Instance()->GetUnclaimedRewardsCount() > 2; }, 20));
    EXPECT_TRUE(CorpChallengeProgress::Instance()->Claim(CorpChallengeProgress::Instance()->Milestones()[1], RewardTrack::Free));
}

void HalfWayTest::BeginAdventure() {
    GoToHub();
    // The adventure is drawn at random, so it changes with the dice. It must be started in the hub
    // before OpenFromHub can enter it.
    ScenarioManager::Instance()->StartScenario(static_cast<ScenarioType>(Random(16)));
    OpenFromHub(GameStatusEnum::Scenario);
    // With a goal of 0, no progress is needed: the first goal can be reached while the park merely
    // runs. TakeAdventure later expects a reward that isn't empty.
    for (GoalCriteria& criterion : ScenarioManager::Instance()->currentScenario->goals[0].listOfGoalCriteria) criterion.goal = 0;
    Live(2);
    ScenarioResearchManager& research = *ScenarioResearchManager::Instance();
    // The research is left running on purpose: Count notes it, and TakeAdventure collects it after
    // a long sleep.
    EXPECT_TRUE(research.Research(Random(research.GetOffers().size())));
    GoHome();
}
// Goes back into the adventure that BeginAdventure started; it starts none itself.
void HalfWayTest::GoToAdventure() {
    GoToHub();
    OpenFromHub(GameStatusEnum::Scenario);
    Live(1);
}
void HalfWayTest::GoHome() {
    GoToHub();
    OpenFromHub();
}

// The order matters: the level is saved before the park is reopened, and money, cards and pass are
// there before the Begin methods spend or claim.
void HalfWayTest::BeginEverything() {
    OpenPark();
    Account::Instance()->playerLevel = 24;
    Account::Instance()->SaveAccount();
    // hoursLater is a member and outlives the loop: the park is reopened with 24 and 48, and the
    // value is left at 72.
    for (hoursLater = 24; hoursLater <= 48; hoursLater += 24) Reopen();  // for this level there is a season
    Reward{.money = {{CurrencyTypeEnum::Coin, 5'000'000}, {CurrencyTypeEnum::Ticket, 5000}, {CurrencyTypeEnum::Heart, 500}}}.Give(
        RewardOrigin::OwnScreen);
    OpenBusyPark();
    for (const char* const card : {"Flat_BumperCars", "Resto_BurgerStand", "Utilities_Toilets"}) Own(card, 7, 9);
    // Has to come before BeginTasks, which also claims on the paid track.
    Own("SeasonPass_Summer_2026_06", 1);
    ParkBuilder::PlaceCoaster(CardDatabase::GetCardByIdentificationName("Wooden_BYO"), {26, 24});
    // Placed only to be taken away again, so that one building is owned but doesn't stand in the
    // park.
    const auto stall = ParkBuilder::Place("Resto_BurgerStand", {40, 5});
    EXPECT_TRUE(ParkEditor::Instance()->Placement().OnParkEntityRemoved(*stall));  // into the box
    CardInventory::Instance()->SaveCardInventory();
    Live(1);
    BeginTasks();
    BeginAtHome();
    HelpCorporation();
    BeginAdventure();
    Live(5);
    PassCelebrations();
    // FindPromises lists the coaster only in this state, and TakeAllThatWaits demands that one was
    // taken in the end.
    EXPECT_EQ(ChallengeManager::Instance()->State(), ChallengeState::Resolved);
}

// ---- Cards on their way

std::vector<std::string> HalfWayTest::SendCards() {
    // The result keeps the order of the ways: 0 is owed by the account, 1 comes in a letter, 2 and
    // 3 are in the makers' gift.
    std::vector<std::string> unknown;
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
        if (card->cardType == CardTypeEnum::FlatRide && !card->IsCardOwned()) unknown.push_back(card->identificationName);
    std::ranges::shuffle(unknown, dice);
    // There must be at least four flat rides that the player lacks; with fewer, resize would fill
    // up with empty names.
    unknown.resize(4);
    Account::Instance()->OweCardOrPack(unknown[0], 1);
    // The cast is unchecked and holds only while the tests run on the embedded backend. Through it
    // the letter and the gift are put straight into the service, past the game.
    services::Backend& backend = *static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).GetSession()->backend;
    services::Caller player{backend, SocialPlatformsManager::GetPlayerPlayfabId(), backend.now()};
    services::Deliver(player, player.player, static_cast<int64_t>(MessageTypeEnum::TradeItemReceived),
                      "view__mailbox__desc_rewards_subject",
                      engine::WriteJson(engine::JsonMap{{"corpID", "Night Owls"}, {"tradeItemID", unknown[1]}, {"amount", 1}}));
    // For cards A and B the text becomes {"items":[{"cardId":"A"},{"cardId":"B"}]}.
    const std::string gift = R"({"items":[{"cardId":")" + unknown[2] + R"("},{"cardId":")" + unknown[3] + R"("}]})";
    services::Order(
        player, "UpdateUserPublisherData",
        services::UpdateUserDataRequest{{{"CustomGift", Compression::Compress64String(gift)}}, {}, services::UserDataPermission::Private});
    return unknown;
}

void HalfWayTest::TakeMail() {
    if (!MailboxSystem::HasInstance()) return;  // the tables may have switched it off
    // Letters sent straight to the backend are unknown to the game until it asks for them.
    MailboxSystem::Instance()->Refresh();
    // The gift screen needn't come: after 3 without it, the letters are taken all the same.
    if (PassUntil([] { return IsOpen(View::SocialGiftView); }, 3))
        ViewManager::Instance().GetActiveView<SocialGiftView>(View::SocialGiftView)->UI_ClaimAll();
    // A copy again, since claiming a letter may change the mailbox's own list.
    const auto letters = MailboxSystem::Instance()->GetLetters();
    for (const auto& letter : letters) MailboxSystem::Instance()->Claim(*letter);
    Live(1);
    PassCelebrations();
}

// ---- What there is

std::vector<HalfWayTest::Promise> HalfWayTest::FindPromises() {
    // The names must stay the same from one call to the next, as TakeSome finds a promise again by
    // its name and taken remembers it. The claim functions fetch their manager anew when called
    // instead of holding on to the one seen here.
    std::vector<Promise> all;
    if (SeasonalManager::Instance()->Current())
        for (const RewardTrack track : {RewardTrack::Free, RewardTrack::Paid})
            for (const int32_t number : SeasonalManager::Instance()->EventMilestoneTracker()->GetUnclaimed(track))
                all.push_back({"season " + std::to_string(number) + (track == RewardTrack::Paid ? " of the pass" : ""),
                               SeasonalManager::Instance()->EventMilestoneTracker()->GetReward(number, track),
                               [=] { return SeasonalManager::Instance()->EventMilestoneTracker()->Claim(number, track); }});
    // The claim keeps a copy of the medal's name, not a reference to the loop's entry.
    AchievementManager& medals = *AchievementManager::Instance();
    for (const AchievementData& one : medals.Achievements())
        if (medals.GetProgress(one).state == AchievementState::Resolved)
            all.push_back({"medal " + one.assetName, medals.GetReward(one),
                           [name = one.assetName] { return AchievementManager::Instance()->Claim(name, {}); }});
    // Without a mission manager the list is simply empty. Each claim shares ownership of its
    // mission, so the mission lives as long as the promise does.
    const auto missions = MissionManager::HasInstance() ? MissionManager::Instance()->Missions() : std::vector<std::shared_ptr<Mission>>();
    for (const auto& mission : missions)
        if (mission && mission->IsClaimable())
            all.push_back({"mission " + mission->Row().missionId, MissionManager::Instance()->GetReward(*mission),
                           [mission] { return MissionManager::Instance()->Claim(mission, {}); }});
    // The index serves as name and as argument, so "day 0" is the first reward.
    const DailyLoginManager& days = *DailyLoginManager::Instance();
    for (size_t day = 0; day < days.Rewards().size(); ++day)
        if (days.StateOf(day) == DailyLoginManager::State::Claimable)
            all.push_back({"day " + std::to_string(day), days.Rewards()[day].GetReward(),
                           [day] { return DailyLoginManager::Instance()->Claim(day); }});
    // Only the free track is listed for the corporation. The milestone is copied into the claim.
    const CorpChallengeProgress& corporation = *CorpChallengeProgress::Instance();
    for (const CorpChallengeMilestone& milestone : corporation.Milestones())
        if (corporation.GetRewardState(milestone, RewardTrack::Free) == MilestoneReward::State::Claimable)
            all.push_back({"corporation " + std::to_string(milestone.milestoneId), corporation.GetReward(milestone, RewardTrack::Free),
                           [milestone] { return CorpChallengeProgress::Instance()->Claim(milestone, RewardTrack::Free); }});
    // At most one entry: the current challenge, and only once it is resolved.
    if (const ChallengeManager& coasters = *ChallengeManager::Instance(); coasters.State() == ChallengeState::Resolved)
        all.push_back({"coaster " + coasters.CurrentChallengeId(), coasters.GetCurrentChallenge()->GetReward(),
                       [] { return ChallengeManager::Instance()->ClaimRewards({}); }});
    return all;
}

// Adds to what Worth::Count finds. Everything is kept as text under a name, so two counts can be
// compared entry by entry; what doesn't exist has no entry or says "none".
Worth HalfWayTest::Count() {
    Worth worth = Worth::Count();
    auto& items = worth.items;
    const auto date = [](std::optional<engine::DateTime> moment) { return moment ? engine::ToText(*moment) : std::string("none"); };
    for (const Promise& promise : FindPromises()) items["promise of " + promise.name] = promise.reward.GetSummary();
    const MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    items["campaign"] = date(campaigns.CampaignEnd());
    items["guest train"] = date(campaigns.TrainEnd());
    items["copies on their way"] = std::to_string(LandmarksManager::Instance()->GetHeliport().CardsBeingFetchedCount());
    for (const Expert& expert : ExpertsManager::Instance()->Experts())
        if (expert.TerminationDate != engine::DateTime())
            items["expert " + expert.ExpertCard->identificationName] = engine::ToText(expert.TerminationDate);
    for (const auto& coaster : Park::Instance()->GetAllBYOCoasters()) items["coaster"] = coaster->IsOpen() ? "open" : "closed";
    // If the tables don't hold this pack, the entry is left out.
    if (const auto pack = Shop::GetShopPackOfId(ShopOffers::LEVEL_UP)) items["offer"] = date(Shop::Instance()->GetOfferEnd(*pack));
    const auto adventure = ScenarioManager::Instance()->currentScenario;
    // The entries below need an adventure; without one the count ends here.
    if (!adventure) return worth;
    items["adventure"] = adventure->IdentificationName + ": " + ScenarioManager::Instance()->GetReward().GetSummary();
    if (const auto research = ScenarioResearchSaveData::LoadSaveData(false, adventure->IdentificationName))
        items["research"] = research->pack + " " + research->time;
    return worth;
}

// ---- The end

constexpr CurrencyTypeEnum MONEY[]{CurrencyTypeEnum::Coin, CurrencyTypeEnum::Ticket, CurrencyTypeEnum::Heart, CurrencyTypeEnum::Fame};

static int32_t CountCopies() {  // also of what comes once the game knows it
    int32_t copies = 0;
    // Copies still owed count as well, so one that moves from the debt into the inventory leaves
    // the sum as it was.
    for (const auto& owed : Account::Instance()->GetRecord().boughtAway) copies += owed.copies;
    // A card in the inventory is one copy itself and amount holds the further ones: a card with
    // amount 3 counts as 4, a new one with 0 as 1.
    if (CardInventory::HasInstance())
        for (const auto& card : CardInventory::Instance()->Cards()) copies += 1 + card->amount;
    return copies;
}
// Notes what the wallet should hold afterwards, runs the claim and compares. With 100 coins and 50
// promised, 150 is right; 170 passes only with mayBeMore, and 140 never does. A currency of MONEY
// that wasn't promised is compared too. For cards it is only checked that there are more than
// before, not how many.
static void ExpectToPay(const std::string& name, const Reward& promised, bool mayBeMore, const std::function<void()>& claim) {
    std::vector<uint64_t> expected;
    for (const CurrencyTypeEnum one : MONEY) expected.push_back(Wallet::Instance()->GetCurrencyOfType(one) + promised.AmountOf(one));
    const int32_t copies = CountCopies();
    claim();
    EXPECT_TRUE(CountCopies() > copies || !promised.HasCards()) << name;  // a trophy is a card by itself
    for (size_t i = 0; i < expected.size(); ++i) {
        const uint64_t now = Wallet::Instance()->GetCurrencyOfType(MONEY[i]);
        EXPECT_TRUE(now == expected[i] || (mayBeMore && now > expected[i])) << name << ": " << now << " in place of " << expected[i];
    }
}

// Both claims run between the same two measurements. The second must therefore not only return
// false but also leave the wallet alone, or the sum would be too high.
void HalfWayTest::Take(const Promise& promise, const Reward& promised, bool mayBeMore) {
    taken.push_back(promise.name);
    ExpectToPay(promise.name, promised, mayBeMore, [&] {
        EXPECT_TRUE(promise.claim()) << promise.name;
        EXPECT_FALSE(promise.claim()) << promise.name;
    });
}

// The promises passed in were found earlier, perhaps under other tables, while FindPromises tells
// what holds now. Only what is in both lists can be taken, and the dice leave about half of it for
// later.
void HalfWayTest::TakeSome(const std::vector<Promise>& promised) {
    for (const Promise& shown : FindPromises()) {
        const auto known = std::ranges::find(promised, shown.name, &Promise::name);
        if (known == promised.end() || shown.reward.IsEmpty() || Random(2)) continue;  // one whose pack is missing today waits
        if (std::ranges::count(taken, shown.name)) continue;                           // with halved numbers two rows are the same gift
        const bool isWorthWhatTheParkIs = shown.name.starts_with("day");               // and so promises no amount
        // The older amount is the least that has to be paid; more is fine where the tables have
        // become more generous.
        Take(shown, isWorthWhatTheParkIs ? shown.reward : known->reward, true);
    }
}

void HalfWayTest::TakeAllThatWaits() {
    // By now, all cards bought elsewhere must have reached the player.
    EXPECT_TRUE(Account::Instance()->GetRecord().boughtAway.empty());
    const auto comesTwice = [this](const Promise& promise) {  // but for missions: the park may have done another one
        return std::ranges::find(taken, promise.name) != taken.end() && !promise.name.starts_with("mission");
    };
    // Here the promise is as fresh as the claim, so the amounts must match exactly.
    for (const Promise& promise : FindPromises()) {
        EXPECT_FALSE(comesTwice(promise)) << promise.name;
        Take(promise, promise.reward, false);
    }
    // Guards against a test that passes because it found nothing: each kind must have been taken
    // at least once, here or in TakeSome.
    for (const char* const kind : {"season", "medal", "mission", "day", "corporation", "coaster"})
        EXPECT_TRUE(std::ranges::any_of(taken, [=](const std::string& name) { return name.starts_with(kind); })) << kind;
    Live(3);
    Reopen();
    // What was claimed must still be gone after a new start, not only in the running game.
    for (const Promise& promise : FindPromises()) EXPECT_FALSE(comesTwice(promise)) << promise.name;
    TakeAdventure();
}

void HalfWayTest::TakeAdventure() {
    GoToAdventure();
    // 9 * 3600 is 32400 seconds. The host sleeps after the adventure is entered, so the research
    // ends while it is open.
    Host().Sleep(9 * 3600);  // for which no research takes longer
    Live(1);
    ScenarioResearchManager& research = *ScenarioResearchManager::Instance();
    EXPECT_TRUE(research.IsReady());
    research.GiveReward();
    // Giving the reward must use the research up, or it could be collected again.
    EXPECT_FALSE(research.IsReady());
    ScenarioManager& scenarios = *ScenarioManager::Instance();
    scenarios.TakeHome();
    ASSERT_TRUE(PassUntil(&IsInHub));
    // Copied before the claim, to have something to compare the payment with.
    const Reward promised = scenarios.GetReward();
    EXPECT_FALSE(promised.IsEmpty());
    // No result tells here whether the second claim was refused; it would show as too much money.
    ExpectToPay("the adventure", promised, false, [&] {
        scenarios.ClaimScenario({});
        scenarios.ClaimScenario({});
    });
}

}  // namespace Kelvane::Orvo
