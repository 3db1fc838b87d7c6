// What all records have in common: the form of their files, and how they read back what they wrote.
#include <tuple>

#include "engine/records/Values.h"
#include "game/Camera/PlayerVisualSettingsSaveData.h"
#include "game/Cardulum/CardInventorySaveData.h"
#include "game/CoasterBuilder/CoasterSaveData.h"
#include "game/Corporations/CorpChallengeMissionSaveData.h"
#include "game/Corporations/CorpChallengeSaveData.h"
#include "game/Corporations/CorpMallSaveData.h"
#include "game/Corporations/CorporationSaveData.h"
#include "game/DynamicPopups/DynamicPopupSaveData.h"
#include "game/MiniGames/MiniGamesSaveData.h"
#include "game/Missions/ChallengeSaveData.h"
#include "game/Missions/MissionSaveData.h"
#include "game/Park/BillboardSaveData.h"
#include "game/Park/CustomPropSaveData.h"
#include "game/Park/LandmarksSaveData.h"
#include "game/Park/ParkExpansionManagerSaveData.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/WorldSaveData.h"
#include "game/Player/AccountSaveData.h"
#include "game/Player/AchievementSaveData.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/Scenario/ScenarioSaveData.h"
#include "game/Seasonal/SeasonalEventMilestoneTrackerSaveData.h"
#include "game/Seasonal/SeasonalMiniGameSaveData.h"
#include "game/Shop/ShopSaveData.h"
#include "game/Shop/WalletSaveData.h"
#include "game/Simulation/MarketingCampaignSaveData.h"
#include "game/Simulation/SimulationManagerSaveData.h"
#include "game/Social/CustomGiftSaveData.h"
#include "game/Social/PlayerBasicInfoSaveData.h"
#include "game/Social/PlayerGiftingInfoSaveData.h"
#include "game/Social/SocialPlatformsUtil.h"
#include "game/Tutorial/TutorialSaveData.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

using AllRecords = std::tuple<AccountSaveData, AchievementSaveData, BillboardSaveData, CardInventorySaveData, ChallengeSaveData,
                              CoasterSaveData, CorpChallengeMissionSaveData, CorpChallengeSaveData, CorpMallSaveData, CorporationSaveData,
                              CustomGiftSaveData, CustomPropSaveData, DynamicPopupSaveData, LandmarksSaveData, MallSaveData,
                              MarketingCampaignSaveData, MiniGamesSaveData, MissionSaveData, ParkExpansionManagerSaveData, ParkSaveData,
                              PlayerBasicInfoSaveData, PlayerGiftingInfoSaveData, PlayerVisualSettingsSaveData, ScenarioGoalSaveData,
                              ScenarioResearchSaveData, ScenarioSaveData, SeasonalEventMilestoneTrackerSaveData, SeasonalMiniGameSaveData,
                              SessionSaveData, ShopSaveData, SimulationManagerSaveData, TutorialSaveData, WalletSaveData, WorldSaveData>;

template <class F>
static void ForEachRecord(F use) {
    [&]<class... T>(std::tuple<T...>*) { (use.template operator()<T>(), ...); }(static_cast<AllRecords*>(nullptr));
}

// Gives every value something that is not its default, and no two numbers or texts the same.
static void Fill(const engine::Codec& codec, void* value, int& count) {
    using engine::Kind;
    switch (codec.kind) {
        case Kind::Flag:
            *static_cast<bool*>(value) = !*static_cast<bool*>(value);
            break;
        case Kind::Integer:
            engine::StoreInteger(codec, value, ++count, false);
            break;
        case Kind::Enumeration:
            engine::StoreInteger(codec, value, codec.enumeration().values[1], false);
            break;
        case Kind::Float:
            ++count;
            codec.size == sizeof(float) ? void(*static_cast<float*>(value) = 0.1f * static_cast<float>(count))
                                        : void(*static_cast<double*>(value) = 0.1 * count);
            break;
        case Kind::Text:
            *static_cast<std::string*>(value) = "text " + std::to_string(++count);
            break;
        case Kind::Floats:
            for (size_t i = 0; i < codec.size / sizeof(float); ++i) static_cast<float*>(value)[i] = 0.3f * static_cast<float>(++count);
            break;
        case Kind::Record:
            for (const engine::Field& field : codec.record().fields) Fill(*field.codec, field.In(value), count);
            break;
        case Kind::List:
            codec.items->clear(value);
            for (int i = 0; i < 2; ++i) Fill(*codec.items->item, codec.items->add(value), count);
            break;
        case Kind::Flags:
            *static_cast<std::vector<bool>*>(value) = {true, false};
            break;
        case Kind::Holder:
            Fill(*codec.items->item, codec.items->add(value), count);
            break;
        default:
            FAIL() << "no record has a field of this kind yet";
    }
}

class SaveRecordsTest : public EngineTest {};

TEST_F(SaveRecordsTest, FilledRecordsReadBackWhatTheyWrote) {
    ForEachRecord([]<class T>() {
        SCOPED_TRACE(engine::TypeOf<T>().name);
        T filled;
        int count = 0;
        for (const engine::Field& field : engine::TypeOf<T>().fields) Fill(*field.codec, field.In(&filled), count);
        const std::string json = filled.ToJson();
        T read;
        EXPECT_TRUE(read.FromJson(json));
        EXPECT_EQ(read.ToJson(), json);
    });
}

// Columns that belong together and don't fit each other would mix up what they say: such a file counts as damaged.
TEST_F(SaveRecordsTest, UnequalColumnsAreRefusedAndChangeNothing) {
    static const std::pair<std::shared_ptr<SaveRecord>, const char*> CASES[] = {
        {engine::Make<CardInventorySaveData>(), R"({"parkIDs":["A","B"],"amounts":[1],"levels":[1,2]})"},
        {engine::Make<CorpMallSaveData>(), R"({"corpMallCards":["A","B"],"corpMallCardAmounts":[1]})"},
        {engine::Make<CorporationSaveData>(), R"({"donatedPlayers":["A"],"numCardsDonatedByPlayer":[1],"firstDonationTimeForPlayers":[]})"},
        {engine::Make<DynamicPopupSaveData>(), R"({"dynamicPopupsID":["A","B"],"timesViewed":[1,2],"lastViewedTime":[""]})"},
        {engine::Make<DynamicPopupSaveData>(),
         R"({"dynamicPopupsID":["A","B"],"timesViewed":[1,2],"totalTimesViewed":[1],"lastViewedTime":["",""]})"},
        {engine::Make<PlayerGiftingInfoSaveData>(), R"({"playerID":["A"]})"},
        {engine::Make<PlayerGiftingInfoSaveData>(), R"({"dateTimesGifting":["A"]})"},
        {engine::Make<PlayerGiftingInfoSaveData>(), R"({"visitedFriendID":["A"],"nbOfRewardReceivedByFriend":[1,2]})"},
        {engine::Make<ShopSaveData>(), R"({"offerDurationPackKey":["A","B"],"offerDurationPackValue":[""]})"},
        {engine::Make<TutorialSaveData>(), R"({"seq":[1,2],"step":[1]})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":2,"worldHeightSize":2,"worldBlockInfo":"010"})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":2,"worldHeightSize":2,"worldBlockInfo":"0101","worldBlockFenceInfo":"000"})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":65536,"worldHeightSize":65536,"worldBlockInfo":""})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":2,"worldHeightSize":1,"worldBlockInfo":"01","worldBlockPathInfo":"1é"})"},
    };
    for (const auto& [record, json] : CASES) {
        const std::string before = record->ToJson();
        EXPECT_FALSE(record->FromJson(json)) << json;
        EXPECT_EQ(record->ToJson(), before) << json;
    }
}

// Values that were kept in another way once: what older files say must still count.
TEST_F(SaveRecordsTest, OlderFilesKeepTheirValues) {
    const auto read = [](auto record, const char* json) {
        EXPECT_TRUE(record.FromJson(json)) << json;
        record.ConvertFromLegacySaveData();
        return record;
    };
    EXPECT_EQ(read(WalletSaveData(), R"({"softCurrency":250.9,"hardCurrency":7})").GetSoftCurrency(), 250u);
    EXPECT_EQ(read(WalletSaveData(), R"({"softCurrency":250.9,"hardCurrency":7})").GetHardCurrency(), 7u);
    EXPECT_EQ(read(WalletSaveData(), R"({"softCurrency":250.9,"softCurrencyUL":18446744073709551615})").GetSoftCurrency(), UINT64_MAX);
    EXPECT_EQ(read(PlayerBasicInfoSaveData(), R"({"parkValue":999.7})").GetParkValue(), 999u);
    EXPECT_EQ(read(PlayerBasicInfoSaveData(), R"({"coins":-5.5})").GetCoins(), 0u);
    EXPECT_EQ(read(SimulationManagerSaveData(), R"({"parkValue":1e30})").GetParkValue(), UINT64_MAX);
    EXPECT_EQ(read(LandmarksSaveData(), "{}").mallRerollCostIndexes, -1);

    const std::vector<int32_t> noTotals{0, 0, 0}, onlyTheLast{0, 0, 0, 0, 0, 0, 7}, asTheyWere{1, 2, 3, 4, 5};
    EXPECT_EQ(read(DynamicPopupSaveData(), R"({"dynamicPopupsID":["A","B","C"],"timesViewed":[1,2,3],"lastViewedTime":["","",""]})")
                  .totalTimesViewed,
              noTotals);
    EXPECT_EQ(read(MiniGamesSaveData(), R"({"scores":[1,2,3,4,5,6,7]})").scores, onlyTheLast);
    EXPECT_EQ(read(MiniGamesSaveData(), R"({"scores":[1,2,3,4,5]})").scores, asTheyWere);

    const AchievementSaveData achievements =
        read(AchievementSaveData(), R"({"achievementsId":["A","B"],"value":[2.5,3],"isComplete":[true]})");
    EXPECT_TRUE(achievements.IsUsingOldSaveFormat());
    EXPECT_EQ(achievements.state.size(), 2u);
    EXPECT_EQ(achievements.isComplete, std::vector<bool>({true, false}));
}

TEST_F(SaveRecordsTest, PacksOfTheProgressBecomeOffersOnce) {
    ShopSaveData shop;
    ASSERT_TRUE(shop.FromJson(R"({"offerDurationPackKey":["CardPack_Progression_01"],"offerDurationPackValue":["kept"],
                                 "progressionPackStart":["first","second","third"]})"));
    for (int i = 0; i < 2; ++i) {
        shop.ConvertFromLegacySaveData();
        EXPECT_EQ(shop.offerDurationPackKey,
                  std::vector<std::string>({"CardPack_Progression_01", "CardPack_Welcome", "CardPack_Progression_02"}));
        EXPECT_EQ(shop.offerDurationPackValue, std::vector<std::string>({"kept", "first", "third"}));
    }
}

TEST_F(SaveRecordsTest, MissionSlotsWithoutMissionKeepTheirPlace) {
    MissionSaveData missions;
    missions.missions.resize(3);
    missions.missions[1].emplace().missionId = "Tap";
    MissionSaveData read;
    ASSERT_TRUE(read.FromJson(missions.ToJson()));
    ASSERT_EQ(read.missions.size(), 3u);
    EXPECT_FALSE(read.missions[0]);
    ASSERT_TRUE(read.missions[1]);
    EXPECT_EQ(read.missions[1]->missionId, "Tap");
    EXPECT_FALSE(read.missions[2]);
}

TEST_F(SaveRecordsTest, MilestonesCountOnlyInTheirSeason) {
    SeasonalEventMilestoneTrackerSaveData milestones(FilterEnum::Xmas, 3);
    EXPECT_TRUE(milestones.IsValidData(FilterEnum::Xmas, 3));
    EXPECT_FALSE(milestones.IsValidData(FilterEnum::Easter, 3));
    EXPECT_FALSE(milestones.IsValidData(FilterEnum::Xmas, 4));
    milestones.seasonalCompletedBracket = 4;
    EXPECT_FALSE(milestones.IsValidData(FilterEnum::Xmas, 3));
    milestones.ResetSeasonalEventMilestoneTrackerSaveData();
    EXPECT_TRUE(milestones.IsValidData(FilterEnum::None, 0));
}

TEST_F(SaveRecordsTest, TheSavesAccountOutlivesTheRun) {
    EXPECT_EQ(SessionSaveData::LoadPlayerId(), "");
    SessionSaveData::StorePlayerId("A1B2");
    EXPECT_EQ(SessionSaveData::LoadPlayerId(), "A1B2");
    SessionSaveData::DeletePlayerId();
    EXPECT_EQ(SessionSaveData::LoadPlayerId(), "");
}
