/*
 * Fills the card database from the tables for one kind of park and checks what the game draws from
 * it: cards, booths, packs, their odds and premade coasters. The fixture creates the shared
 * managers once the engine runs, and each test then calls Open before it asks for a card. Tests
 * about packs also load the pack table after Open. What depends on the player's level is tried by
 * writing the level into the account first.
 */
#include "engine/core/Random.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/GameDatabase/LayeredProvider.h"
#include "game/GameDatabase/WaterParkDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioDataProviders.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {

// The card catalogue over the game's own tables. Each error line fails these tests.
class Catalogue : public EngineTest {
protected:
    // The base resets what is kept per run and makes the engine, so everything here is created
    // after it.
    void SetUp() override {
        EngineTest::SetUp();
        events = EventSystem::Create({});
        system = engine::Make<SystemManager>();
        Account::Create();
        SeasonalManager::Create();
        ScenarioManager::Create();
        Wallet::Create();
        CardDatabase::CreateCardDatabase();
        const auto features = general->GetNonNullInstances<FeatureState>();
        FeatureStateManager::Instance().Initialize(*general, {features.begin(), features.end()});
    }
    // Both are let go while the engine still lives; the base's TearDown destroys it.
    void TearDown() override {
        system = nullptr;
        events = nullptr;
        EngineTest::TearDown();
    }
    // The status is set before the database is filled. `all` reaches the park's own tables and the
    // general ones, `cards` only the park's own, so that no card of the main park can slip into
    // another one.
    void Open(GameStatusEnum place, const std::shared_ptr<IGameDataProvider>& own) {
        system->SetCurrentGameStatus(place);
        LayeredProvider all({own, general});
        LayeredProvider cards({own});
        CardDatabase::Instance()->Initialize(all, cards);
    }

    std::shared_ptr<EventSystem> events;
    std::shared_ptr<SystemManager> system;
    std::shared_ptr<IGameDataProvider> general = std::make_shared<EmbeddedProvider>();
};

TEST_F(Catalogue, OpensInEachKindOfPark) {
    // Reports a missing table by its key as a failure of the test. Only the provider of the main
    // park gets it.
    const LayeredProvider::NotFoundAction missing(
        this, [](const engine::Type&, const std::string& key) { ADD_FAILURE() << "the game would end without the table " << key; });
    const std::pair<GameStatusEnum, std::shared_ptr<IGameDataProvider>> parks[] = {
        {GameStatusEnum::MainPark, std::make_shared<LayeredProvider>(LayeredProvider::Layers{general}, missing)},
        {GameStatusEnum::WaterPark, std::make_shared<WaterParkDataProvider>()},
        {GameStatusEnum::Scenario, std::make_shared<ScenarioCommonDataProvider>()}};
    for (const auto& [place, own] : parks) {
        Open(place, own);
        const CardCatalogue& cards = CardDatabase::Catalogue();
        EXPECT_GE(cards.rideDatabase.size(), 8u) << engine::NameOf(place);
        EXPECT_GE(cards.restoDatabase.size(), 3u) << engine::NameOf(place);
        EXPECT_GE(cards.byoCoasterDatabase.size(), 2u) << engine::NameOf(place);
        EXPECT_FALSE(cards.bathroomDatabase.empty()) << engine::NameOf(place);
        EXPECT_FALSE(cards.janitorBoothDatabase.empty()) << engine::NameOf(place);
        // Both parts of the database are cleared before the next park opens, or its counts could
        // come from cards of the park before. `cards` refers into the catalogue and is not used
        // after this.
        CardDatabase::Dispose();
        CardDatabase::Instance()->NonStaticDispose();
    }
}

// The booths of the main park know what they do from the tables of bricks alone.
TEST_F(Catalogue, HasBoothsThatServe) {
    using namespace ParkEntityIdentityHelper;
    Open(GameStatusEnum::MainPark, general);
    // For each booth: its card, the question about its kind that must be answered with yes, the
    // stat that it gives, and whom it serves. Utilities_Maintenance, for one, must have a
    // DurabilityBonus above 0 and reach other entities but no paths.
    const struct {
        const char* card;
        bool (ParkEntity::*is)() const;
        StatEnum gives;
        bool servesOthers, servesPaths;
    } booths[] = {{"Utilities_Toilets", &ParkEntity::IsBathroom, StatEnum::Hygiene, false, true},
                  {"Utilities_Janitor", &ParkEntity::IsJanitor, StatEnum::CoverageRange, false, true},
                  {"Utilities_Information", &ParkEntity::IsInfoBooth, StatEnum::InfoBoothInfluenceCount, true, true},
                  {"Utilities_Maintenance", &ParkEntity::IsMaintenance, StatEnum::DurabilityBonus, true, false}};
    for (const auto& booth : booths) {
        ParkEntity entity;
        entity.card = CardDatabase::GetCardByIdentificationName(booth.card);
        ASSERT_TRUE(entity.card) << booth.card;
        // They start at 0, so a stat that is reported but never written fails the test for being
        // above 0.
        int32_t range = 0, value = 0;
        EXPECT_TRUE((entity.*booth.is)()) << booth.card;
        // Each booth needs a range, also those whose own stat is another one. For the janitor both
        // checks ask for the same stat.
        EXPECT_TRUE(entity.TryGetStatValue(StatEnum::CoverageRange, range) && range > 0) << booth.card;
        EXPECT_TRUE(entity.TryGetStatValue(booth.gives, value) && value > 0) << booth.card;
        EXPECT_EQ(InfluencesOtherParkEntities(entity), booth.servesOthers) << booth.card;
        EXPECT_EQ(InfluencesPathTiles(entity), booth.servesPaths) << booth.card;
    }
}

// A pack that can't be filled from the cards of its player's level is a cheat.
TEST_F(Catalogue, FillsThePacksOfEachLevel) {
    Open(GameStatusEnum::MainPark, general);
    CardPack::LoadCardPackDatabase(*general);
    for (const int32_t level : {2, 5, 10, 20}) {
        Account::Instance()->playerLevel = level;
        for (const CardPack& definition : general->GetNonNullInstances<CardPack>()) {
            const bool isOfTheme = definition.theme != FilterEnum::None, isOfSeason = definition.season != FilterEnum::None;
            // The player level from which a pack has to be full. A theme goes before a season: a
            // pack with both is first tried at level 20. At level 10 the seasonal packs and
            // Pack_Expert_Ad are tried but none with a theme; at level 5 only the packs that open
            // at 0 are.
            const int32_t opens = isOfTheme ? 20 : isOfSeason ? 6 : definition.identificationName == "Pack_Expert_Ad" ? 9 : 0;
            if (level < opens || definition.total == 0) continue;
            const auto pack = CardPack::CreateCardPack(CardPack::GetCardPackOfPackId(definition.identificationName));
            // The total is the least that a pack may hold; more cards are fine.
            EXPECT_GE(pack->GetTotalCards(), definition.total) << definition.identificationName << " at level " << level;
        }
    }
}

// The shop measures the odds of a pack for each player: of 100 cards so many of a rarity. Many more packs hold the same, give or take two, and
// nobody is promised twice as many of the rare ones as there are.
TEST_F(Catalogue, KeepsTheOddsThatTheShopShows) {
    const auto texts = Localization::Create(general, general, nullptr, nullptr);
    texts->Initialize();
    Open(GameStatusEnum::MainPark, general);
    PlayerLevel::LoadPlayerLevelDatabase(*general);
    CardPack::LoadCardPackDatabase(*general);
    // A fixed seed and not that of the run: the comparison below has narrow limits, and what the
    // shared generator gives should not change from run to run.
    engine::Random::Shared().Seed(1);
    // It captures nothing and takes its target as a parameter. Parameters are kept with a
    // suspended coroutine, captures are lost with the lambda. The target stays empty until the
    // odds are there, which is what the wait below looks at.
    const auto ask = [](std::vector<Reward::Line>* said) -> engine::Task<> {
        auto odds = Reward::MeasureOdds({"CardPack_03"});
        *said = co_await odds;
    };
    // A middle level and the highest one, for which the table of player levels was loaded above.
    for (const int32_t level : {18, PlayerLevel::GetMaxPlayerLevel()}) {
        Account::Instance()->playerLevel = level;
        std::map<CardRarityEnum, double> copies;
        double all = 0;
        // Cards are counted by their amount: one card with amount 5 weighs as much as five single
        // ones, both for its rarity and in the sum.
        for (int i = 0; i < 1500; ++i)
            for (const Card& card : CardPack::CreateCardPack(CardPack::GetCardPackOfPackId("CardPack_03"))->GetCards())
                copies[card.entityData->cardRarity] += card.amount, all += card.amount;
        std::vector<Reward::Line> said;
        auto asking = ask(&said);
        engine::StartTask(std::move(asking));
        ASSERT_TRUE(PassUntil([&] { return !said.empty(); }, 60));
        EXPECT_EQ(said.size(), 4u) << "the largest pack has something of all";
        for (const Reward::Line& line : said) {
            // A line is the rarity, a colon, a space and the number. With a rarity of six letters
            // the colon is at 6 and the number starts at 8. What stands behind the number doesn't
            // matter, as std::stod stops there.
            const std::string rarity = line.text.substr(0, line.text.find(':')), odds = line.text.substr(rarity.size() + 2);
            // The rarity has to be the exact name of an enum member; for another text value()
            // throws and the test fails.
            const double share = 100 * copies[engine::FindMember<CardRarityEnum>(rarity).value()] / all;
            // Odds that are only given as less than something count as 0.
            const double number = odds.starts_with('<') ? 0 : std::stod(odds);
            EXPECT_NEAR(number, share, 2) << line.text << " at level " << level;
            // The limit above says little about rare cards: with a real share of 0.3 it would let
            // 2.3 pass. This one then stops at 0.65.
            EXPECT_LT(number, 2 * share + 0.05) << line.text << " at level " << level;
        }
    }
}

// Whoever draws one of these cards gets a coaster that runs.
TEST_F(Catalogue, HasTheTracksOfPremadeCoasters) {
    Open(GameStatusEnum::MainPark, general);
    BaseCoasterData::ComputeAllCoasterStats(CoasterTypeEnum::None);
    int premade = 0;
    for (const std::shared_ptr<BlueprintCoasterData>& card : CardDatabase::Catalogue().blueprintCoasterDatabase) {
        if (!card->IsPremadeCoaster()) continue;
        ++premade;
        ASSERT_TRUE(card->coasterSaveData) << card->identificationName;
        const std::vector<engine::SplinePoint> points = card->coasterSaveData->GetSplinePoints();
        // The assertion also guards front() and back() below, which need at least one point.
        ASSERT_GT(points.size(), 5u) << card->identificationName;
        // A closed track repeats its first point as its last one, and the two must be equal to the
        // last bit.
        EXPECT_TRUE(card->coasterSaveData->closedTrack && points.front().position == points.back().position) << card->identificationName;
        EXPECT_GT(card->coasterSaveData->excitement, 0) << card->identificationName;
        EXPECT_GT(card->coasterSaveData->maxCapacity, 0) << card->identificationName;
        // Tried on both sides of the border: a card that unlocks at level 12 must drop at 12 and
        // must not at 11.
        Account::Instance()->playerLevel = card->levelUnlock;
        EXPECT_TRUE(card->CanDropBlueprintCard()) << card->identificationName << " is in no pack";
        Account::Instance()->playerLevel = card->levelUnlock - 1;
        EXPECT_FALSE(card->CanDropBlueprintCard()) << "without the parts";
    }
    // Without a premade card the loop would check nothing and the test would pass.
    EXPECT_GT(premade, 0);
}

}  // namespace Kelvane::Orvo
