// The operators publish other tables while a player is half-way into everything: rows are missing, have changed their places, or ask for
// more or less. With the right ones he has all that he had, nothing twice, and what waited for him waits still. `./test` plays a few such
// worlds; WORLDS=300 plays so many.
#include <algorithm>

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpertsSaveData.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Scenario/ScenarioManager.h"
#include "tests/game/Park/HalfWayTest.h"
#include "tests/game/ParkEditor/Belongings.h"

namespace Kelvane::Orvo {
namespace {

constexpr int CHANGES_A_WORLD = 2;

enum class Deed { ARowLess, FirstHalf, SecondHalf, OtherOrder, OtherAmounts };

class RandomTablesTest : public HalfWayTest, public testing::WithParamInterface<int> {
protected:
    void SetUp() override {
        HalfWayTest::SetUp();
        AllowErrors();  // the game says what its tables lack
    }
    void ChangeTables();
    void ChangeTable(const std::string& table, Deed deed, bool isDoubled);
    void ChangeHisTables(bool areGone);
    void Return() {
        Publish();
        hoursLater = (EndOfLastRun() - firstStart).TotalHours() + 0.01;
        End();
        StartGame();
        ASSERT_TRUE(PassUntilInPark()) << "the park does not open. " << Story();
        LetNewsPass();
        PassCelebrations();
    }
    void PlayOn();
    static void LeaveOutNews(const Worth& before, Worth& after);
};

// ---- The tables

// But for texts and what guests say.
std::vector<std::string> TablesOfTheGame() {
    std::vector<std::string> names;
    for (const std::string& file : engine::Assets::List("JSONFiles"))
        if (file.ends_with(".json") && !file.starts_with("L10N") && !file.starts_with("PeepBubble") &&
            engine::ParseJson(*engine::Assets::ReadFile("JSONFiles/" + file))->is_array())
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

void RandomTablesTest::ChangeTable(const std::string& table, Deed deed, bool isDoubled) {
    const size_t place = Random(1000);
    bool isChanged = false;
    Change(table, [&](Rows& rows) {
        if (rows.size() < 2) return;
        isChanged = true;
        const auto at = [&rows](size_t row) { return rows.begin() + static_cast<std::ptrdiff_t>(row % rows.size()); };
        if (deed == Deed::ARowLess) rows.erase(at(place));
        if (deed == Deed::FirstHalf) rows.erase(at(rows.size() / 2), rows.end());
        if (deed == Deed::SecondHalf) rows.erase(rows.begin(), at(rows.size() / 2));
        if (deed == Deed::OtherOrder) std::rotate(rows.begin(), at(place), rows.end());
        if (deed == Deed::OtherAmounts)
            for (engine::Json& row : rows)
                for (auto& field : row.as_object())
                    if (IsAmount(field.key())) Scale(field.value(), isDoubled);
    });
    constexpr const char* DEEDS[]{"a row less in ", "the first half of ", "the second half of ", "another order of ", "other amounts in "};
    if (isChanged) Tell(DEEDS[static_cast<size_t>(deed)] + table);
}

void RandomTablesTest::ChangeTables() {
    static const std::vector<std::string> all = TablesOfTheGame();
    for (size_t i = 0; i < 60; ++i) {
        const std::string& table = all[Random(all.size())];
        const auto deed = static_cast<Deed>(Random(5));
        ChangeTable(table, deed, Random(2));
    }
}

// Of all that the player has, or is half-way into. In the first world they stand in another order, ask for twice as much, and buildings are
// twice as large; then there are none any more.
void RandomTablesTest::ChangeHisTables(bool areGone) {
    static constexpr const char* HIS[]{"Achievement",     "CardPackData",   "CasinoSlot",           "ChallengeTable",
                                       "CorpChallenge",   "ExpertsSlots",   "CorpChallengeRewards", "CorpChallengeMilestones",
                                       "MissionTable",    "ParkExpansion",  "DailyLoginReward",     "SeasonalMilestoneRewards",
                                       "ParkEntityRides", "ParkExperts",    "ParkEntityResto",      "ScenarioResearch",
                                       "ScenarioTable",   "SeasonCalendar", "SeasonPass",           "ShopPack"};
    for (const char* const table : HIS) {
        ChangeTable(table, Deed::OtherOrder, true);
        ChangeTable(table, Deed::OtherAmounts, true);
        if (areGone) Change(table, [](Rows& rows) { rows.clear(); });
    }
}

// ---- The player

// Whoever writes a record writes all of it.
void RandomTablesTest::PlayOn() {
    Belongings::ExpectSoundTiles();
    TakeMail();
    CardInventory::Instance()->SaveCardInventory();
    ParkExpertsSaveData::CreateSaveDataObject(*ExpertsManager::Instance())->Save();
    LandmarksManager::Instance()->SaveLandmarks();
    ParkExpansionManager::Instance()->SaveExpansions();
    Park::Instance()->RequestSave();
    Live(3);
    if (!ScenarioManager::Instance()->currentScenario) return;  // it waits for its row
    GoToAdventure();
    GoHome();
}

// More may wait by now: the park lives on, and the tables have asked for less. What was taken before stands as such, so it is no news.
void RandomTablesTest::LeaveOutNews(const Worth& before, Worth& after) {
    std::erase_if(after.items, [&before](const auto& item) {
        const auto isCalled = [&item](const char* start) { return item.first.starts_with(start); };
        return !before.items.contains(item.first) && (isCalled("promise of ") || isCalled("done mission "));
    });
    // A building that has no room any more leaves what was in its till. All that could be paid twice is more.
    constexpr int64_t MOST_IN_TILLS = 2000;
    const auto coins = [](const Worth& worth) { return std::stoll(worth.items.at("coins")); };
    if (const int64_t more = coins(after) - coins(before); more > 0 && more < MOST_IN_TILLS)
        after.items["coins"] = before.items.at("coins");
    // And one that has grown over the border brings the land below it.
    const auto land = [](const Worth& worth) { return std::stoi(worth.items.at("land")); };
    if (land(after) > land(before)) after.items["land"] = before.items.at("land");
}

// The wheel's prizes stay what they are. A card that is gone has become tickets, and with other rows there is a new wheel.
void ExpectSamePrizes(const std::vector<SpinWheelSlot>& before) {
    const std::vector<SpinWheelSlot>& now = LandmarksManager::Instance()->GetCasinoWheel().Slots();
    for (size_t i = 0; i < std::min(before.size(), now.size()); ++i)
        EXPECT_TRUE(now[i].rewardType == RewardEnum::Ticket ||
                    (now[i].rewardType == before[i].rewardType && now[i].value == before[i].value))
            << i;
}

TEST_P(RandomTablesTest, TakeNothingFromWhoPlays) {
    BeginEverything();
    if (HasFailure()) return;
    Return();
    for (int change = 0; change < CHANGES_A_WORLD && !HasFailure(); ++change) {
        Worth before = Count();
        const std::vector<SpinWheelSlot> prizes = LandmarksManager::Instance()->GetCasinoWheel().Slots();
        for (const std::string& card : SendCards()) before.items["card " + card] = "1 of level 1";
        GetParam() == 0 ? ChangeHisTables(change > 0) : ChangeTables();
        Return();
        PlayOn();
        Restore();
        Return();
        TakeMail();
        Worth after = Count();
        LeaveOutNews(before, after);
        EXPECT_EQ(Worth::Compare(before, after), "") << Story();
        ExpectSamePrizes(prizes);
    }
    if (HasFailure()) return;
    const std::vector<Promise> promised = FindPromises();
    ChangeTables();
    Return();
    TakeSome(promised);
    Restore();
    Return();
    TakeAllThatWaits();
}
INSTANTIATE_TEST_SUITE_P(Any, RandomTablesTest, testing::Range(0, Setting("WORLDS", 2)));

}  // namespace
}  // namespace Kelvane::Orvo
