// The operators publish other tables while a player is half-way into everything: rows are missing, have changed their places, or ask for
// more or less. With the right ones he has all that he had, nothing twice, and what waited for him waits still. `./test` plays a few such
// worlds; WORLDS=300 plays so many.
#include <algorithm>

#include "game/Achievements/AchievementManager.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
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
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "tests/game/GameDatabase/ChangedTables.h"
#include "tests/game/Park/RandomPlayerTest.h"
#include "tests/game/Park/Worth.h"

namespace Kelvane::Orvo {
namespace {

constexpr int CHANGES_A_WORLD = 2;

class RandomTablesTest : public ChangedTables<RandomPlayerTest>, public testing::WithParamInterface<int> {
protected:
    RandomTablesTest() { BeginOn({2026, 6, 30, 10}); }  // in a season, and in a challenge of the corporations
    void SetUp() override {
        ChangedTables<RandomPlayerTest>::SetUp();
        AllowErrors();  // the game says what its tables lack
    }

    // ---- The world
    void BeginEverything();
    static void BeginAtHome();
    void BeginAdventure();
    static Worth Count();
    static void LeaveOutNews(const Worth& before, Worth& after);
    void TakeAllThatWaits();

    // ---- The tables
    void ChangeTables();
    void ChangeTable(const std::string& table);
    void Return() {
        Publish();
        hoursLater = (EndOfLastRun() - firstStart).TotalHours() + 0.01;
        End();
        StartGame();
        ASSERT_TRUE(PassUntilInPark()) << "the park does not open. " << Story();
        LetNewsPass();
        PassCelebrations();
    }
};

// ---- The world

void RandomTablesTest::BeginAtHome() {
    SeasonalManager& seasons = *SeasonalManager::Instance();
    Account& account = *Account::Instance();
    for (int mission = 0; mission < 50; ++mission) account.RegisterCompletedMission();
    EventSystem::Dispatch(Event(GameplayEvent::MissionCompleted));
    seasons.EventMilestoneTracker()->Claim(1, RewardTrack::Free);

    EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::PeepCount, 2000});
    const auto missions = MissionManager::Instance()->Missions();
    for (size_t i = 0; i < missions.size(); i += 2)
        if (missions[i]) missions[i]->Resolve();

    ParkExpansionManager& land = *ParkExpansionManager::Instance();
    int bought = 0;
    for (const auto& square : land.GetParkExpansions())
        if (square->IsLocked() && ++bought <= 4) land.BuyParkExpansion(*square, CurrencyTypeEnum::Coin);

    ExpertsManager& experts = *ExpertsManager::Instance();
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
    Shop::Instance()->Offers().Begin(ShopOffers::LEVEL_UP);
}

void RandomTablesTest::BeginAdventure() {
    GoToHub();
    ScenarioManager::Instance()->StartScenario(static_cast<ScenarioType>(Random(16)));
    OpenFromHub(GameStatusEnum::Scenario);
    for (GoalCriteria& criterion : ScenarioManager::Instance()->currentScenario->goals[0].listOfGoalCriteria) criterion.goal = 0;
    Live(2);
    GoToHub();
    OpenFromHub();
}

void RandomTablesTest::BeginEverything() {
    OpenPark();
    Account::Instance()->playerLevel = 24;
    Account::Instance()->SaveAccount();
    Reopen();  // for this level there is a season
    Reward{.money = {{CurrencyTypeEnum::Coin, 5'000'000}, {CurrencyTypeEnum::Ticket, 5000}, {CurrencyTypeEnum::Heart, 500}}}.Give(
        RewardOrigin::OwnScreen);
    OpenBusyPark();
    for (const char* const card : {"Flat_BumperCars", "Resto_BurgerStand", "Utilities_Toilets"}) Own(card, 7, 9);
    ParkBuilder::PlaceCoaster(CardDatabase::GetCardByIdentificationName("Wooden_BYO"), {26, 24});
    const auto stall = ParkBuilder::Place("Resto_BurgerStand", {40, 5});
    EXPECT_TRUE(ParkEditor::Instance()->Placement().OnParkEntityRemoved(*stall));  // into the box
    CardInventory::Instance()->SaveCardInventory();
    Live(1);
    BeginAtHome();
    Live(2);
    BeginAdventure();
    Live(5);
    PassCelebrations();
}

// What the player owns, and what he has begun or may still claim. Not the wheel of prizes: with other rows there is a new one.
Worth RandomTablesTest::Count() {
    Worth worth = Worth::Count();
    auto& items = worth.items;
    const auto date = [](std::optional<engine::DateTime> moment) { return moment ? engine::ToText(*moment) : std::string("none"); };
    const MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    items["campaign"] = date(campaigns.CampaignEnd());
    items["guest train"] = date(campaigns.TrainEnd());
    const LandmarksManager& landmarks = *LandmarksManager::Instance();
    items["copies on their way"] = std::to_string(landmarks.GetHeliport().CardsBeingFetchedCount());
    for (const Expert& expert : ExpertsManager::Instance()->Experts())
        if (expert.TerminationDate != engine::DateTime())
            items["expert " + expert.ExpertCard->identificationName] = engine::ToText(expert.TerminationDate);
    for (const auto& coaster : Park::Instance()->GetAllBYOCoasters()) items["coaster"] = coaster->IsOpen() ? "open" : "closed";
    if (auto* const way = SeasonalManager::Instance()->Current() ? SeasonalManager::Instance()->EventMilestoneTracker() : nullptr)
        for (const int32_t number : way->GetUnclaimed(RewardTrack::Free))
            items["gift of the season " + std::to_string(number)] = way->GetReward(number, RewardTrack::Free).GetSummary();
    for (const AchievementData& one : AchievementManager::Instance()->Achievements())
        if (AchievementManager::Instance()->GetProgress(one).state == AchievementState::Resolved)
            items["medal " + one.assetName] = AchievementManager::Instance()->GetReward(one).GetSummary();
    for (const auto& mission : MissionManager::Instance()->Missions())
        if (mission && mission->IsClaimable())
            items["pay of " + mission->Row().missionId] = MissionManager::Instance()->GetPlainReward(*mission).GetSummary();
    const DailyLoginManager& gifts = *DailyLoginManager::Instance();
    items["daily gifts"] = std::to_string(gifts.GetClaimableRewardsCount()) + " of " + std::to_string(gifts.GetUnlockedRewardsCount());
    items["coasters' challenge"] =
        ChallengeManager::Instance()->CurrentChallengeId() + " " + std::to_string(static_cast<int>(ChallengeManager::Instance()->State()));
    if (const auto pack = Shop::GetShopPackOfId(ShopOffers::LEVEL_UP)) items["offer"] = date(Shop::Instance()->GetOfferEnd(*pack));
    if (const auto adventure = ScenarioManager::Instance()->currentScenario)
        items["adventure"] = adventure->IdentificationName + " with " + std::to_string(adventure->CountWonGoals()) + " goals";
    return worth;
}

// More may wait by now: the park lives on, and the tables have asked for less. What was taken before stands as such, so it is no news.
void RandomTablesTest::LeaveOutNews(const Worth& before, Worth& after) {
    std::erase_if(after.items, [&before](const auto& item) {
        const auto isCalled = [&item](const char* start) { return item.first.starts_with(start); };
        return !before.items.contains(item.first) &&
               (isCalled("medal ") || isCalled("gift of ") || isCalled("done mission ") || isCalled("pay of "));
    });
    // A building that has no room any more leaves what was in its till. All that could be paid twice is more.
    constexpr int64_t MOST_IN_TILLS = 2000;
    const auto coins = [](const Worth& worth) { return std::stoll(worth.items.at("coins")); };
    if (const int64_t more = coins(after) - coins(before); more > 0 && more < MOST_IN_TILLS)
        after.items["coins"] = before.items.at("coins");
}

// Everything pays what it promised, and only once.
void RandomTablesTest::TakeAllThatWaits() {
    const auto take = [](const std::string& what, const Reward& promised, const auto& claim) {
        constexpr CurrencyTypeEnum MONEY[]{CurrencyTypeEnum::Coin, CurrencyTypeEnum::Ticket, CurrencyTypeEnum::Heart};
        std::vector<uint64_t> expected;
        for (const CurrencyTypeEnum one : MONEY) expected.push_back(Wallet::Instance()->GetCurrencyOfType(one) + promised.AmountOf(one));
        EXPECT_TRUE(claim()) << what;
        EXPECT_FALSE(claim()) << what;
        for (size_t i = 0; i < expected.size(); ++i) EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(MONEY[i]), expected[i]) << what;
    };
    SeasonalEventMilestoneTracker& way = *SeasonalManager::Instance()->EventMilestoneTracker();
    AchievementManager& medals = *AchievementManager::Instance();
    MissionManager& missions = *MissionManager::Instance();
    const std::vector<int32_t> gifts = way.GetUnclaimed(RewardTrack::Free);
    std::vector<std::string> reached;
    for (const AchievementData& one : medals.Achievements())
        if (medals.GetProgress(one).state == AchievementState::Resolved) reached.push_back(one.assetName);
    EXPECT_FALSE(gifts.empty());
    EXPECT_FALSE(reached.empty());

    for (const int32_t gift : gifts)
        take("gift " + std::to_string(gift), way.GetReward(gift, RewardTrack::Free), [&] { return way.Claim(gift, RewardTrack::Free); });
    for (const std::string& medal : reached)
        take(medal, medals.GetReward(*medals.GetAchievementData(medal)), [&] { return medals.Claim(medal, {}); });
    for (const auto& mission : std::vector(missions.Missions()))
        if (mission && mission->IsClaimable())
            take(mission->Row().missionId, missions.GetReward(*mission), [&] { return missions.Claim(mission, {}); });
    Live(3);
    Return();
    for (const int32_t gift : gifts) EXPECT_FALSE(SeasonalManager::Instance()->EventMilestoneTracker()->Claim(gift, RewardTrack::Free));
    for (const std::string& medal : reached) EXPECT_FALSE(AchievementManager::Instance()->Claim(medal, {})) << medal;
}

// ---- The tables

std::vector<std::string> TablesOfTheGame() {
    std::vector<std::string> names;
    for (const std::string& file : engine::Assets::List("JSONFiles"))
        if (file.ends_with(".json") && engine::ParseJson(*engine::Assets::ReadFile("JSONFiles/" + file))->is_array())
            names.push_back(file.substr(0, file.size() - 5));
    return names;
}

// Prices, targets, lengths and amounts; not numbers that stand for a row or a kind.
bool IsAmount(std::string_view field) {
    for (const std::string_view part :
         {"mount", "ost", "rice", "alue", "eeded", "uration", "imer", "ength", "idth", "imit", "nlock", "Give", "coin", "ticket", "xp"})
        if (field.find(part) != field.npos) return true;
    return false;
}

void Scale(engine::Json& value, bool isDoubled) {
    if (value.is_array())
        for (engine::Json& one : value.as_array()) Scale(one, isDoubled);
    if (value.is_int64()) value = isDoubled ? value.as_int64() * 2 : (value.as_int64() + 1) / 2;
    if (value.is_double()) value = value.as_double() * (isDoubled ? 2 : 0.5);
}

void RandomTablesTest::ChangeTable(const std::string& table) {
    const size_t what = Random(5);
    const size_t place = Random(1000);
    const bool isDoubled = Random(2);
    bool isChanged = false;
    Change(table, [&](Rows& rows) {
        if (rows.size() < 2) return;
        isChanged = true;
        const auto at = [&rows](size_t row) { return rows.begin() + static_cast<std::ptrdiff_t>(row % rows.size()); };
        if (what == 0) rows.erase(at(place));
        if (what == 1) rows.erase(at(rows.size() / 2), rows.end());
        if (what == 2) rows.erase(rows.begin(), at(rows.size() / 2));
        if (what == 3) std::rotate(rows.begin(), at(place), rows.end());
        if (what == 4)
            for (engine::Json& row : rows)
                for (auto& field : row.as_object())
                    if (IsAmount(field.key())) Scale(field.value(), isDoubled);
    });
    constexpr const char* DEEDS[]{"a row less in ", "the first half of ", "the second half of ", "another order of ", "other amounts in "};
    if (isChanged) Tell(DEEDS[what] + table);
}

void RandomTablesTest::ChangeTables() {
    const std::vector<std::string> all = TablesOfTheGame();
    for (size_t i = 0; i < 60; ++i) ChangeTable(all[Random(all.size())]);
}

TEST_P(RandomTablesTest, TakeNothingFromWhoPlays) {
    BeginEverything();
    if (HasFailure()) return;
    Return();
    const Worth before = Count();
    for (int change = 0; change < CHANGES_A_WORLD && !HasFailure(); ++change) {
        ChangeTables();
        Return();
        CardInventory::Instance()->SaveCardInventory();  // as with anything that the player does
        LandmarksManager::Instance()->SaveLandmarks();
        ParkExpansionManager::Instance()->SaveExpansions();
        Park::Instance()->RequestSave();
        Live(3);
        Restore();
        Return();
        Worth after = Count();
        LeaveOutNews(before, after);
        EXPECT_EQ(Worth::Compare(before, after), "") << Story();
    }
    if (!HasFailure()) TakeAllThatWaits();
}
INSTANTIATE_TEST_SUITE_P(Any, RandomTablesTest, testing::Range(0, Setting("WORLDS", 2)));

}  // namespace
}  // namespace Kelvane::Orvo
