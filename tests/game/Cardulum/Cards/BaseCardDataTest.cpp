/*
 * Writes small card tables as JSON rows, opens a park with them and checks what the cards make of
 * them: stats by level, changes in scenarios, merging, bricks and the totals of coasters. The
 * tables must be filled before OpenPark. Coaster totals are a separate step:
 * ComputeAllCoasterStats settles recipes and sums afterwards, and has to run again when a part's
 * level changes. A blueprint then adds what lies on its own track with ComputeBlueprintStats.
 */
#include "game/Cardulum/Cards/BaseCardData.h"

#include <filesystem>
#include <fstream>

#include "engine/records/EnumMember.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardStatModifiers.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Cardulum/Cards/StatDescriptions.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/GiantWheelBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/PlainBricks.h"
#include "game/Park/Bricks/RideableBrick.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/game/Cardulum/Cards/CardGame.h"

namespace Kelvane::Orvo {
// The number must agree with the 201 that the tables below use for the modifier and for the
// description.
ENUM_MEMBER(StatEnum, Pictures, 201)  // as a behaviour brings it along
}
using namespace Kelvane::Orvo;

class BaseCardDataTest : public CardGame {
protected:
    // Joins the returned flag and the out parameter, so that a stat the card lacks, nullopt,
    // cannot be mistaken for a stat of 0.
    static std::optional<int32_t> Stat(const std::string& card, StatEnum stat, int32_t level = 1) {
        int32_t value = 0;
        return Card(card)->TryGetStatValue(stat, level, value) ? std::optional(value) : std::nullopt;
    }
    // In their order; none for those from tables.
    static std::vector<BrickType> BricksOf(const std::string& name) {
        // This entity is never placed in the park; it only carries the card for AddBrick.
        ParkEntity entity;
        entity.card = Card(name);
        ParkEntityConstruction construction;
        entity.card->AddBrick(construction, entity);
        std::vector<BrickType> types;
        for (const auto& brick : construction.Bricks()) types.push_back(brick.data ? BrickType{} : brick.type);
        return types;
    }
};

TEST_F(BaseCardDataTest, HasStatsByLevel) {
    tables["ParkEntityRides"] =
        R"({"identificationName":"Ride","isIn":true,"excitement":[10,20,30],"range":4,"cardRarity":1,"durability":[-1,5],
                                    "maxCapacity":[25],"cardType":5,"brickIds":[3,4]})";
    // A ride reaches a brick's stat in steps: its brickIds name a uniqueId here, that row names a
    // modifierId, and the modifier holds the stat and its values. Brick 3 leads to modifier 9 and
    // 77, brick 4 to modifier 10 and 6.
    tables["StatProviderBrickData"] = R"({"uniqueId":3,"modifierId":9},{"uniqueId":4,"modifierId":10})";
    tables["StatModifier"] = R"({"modifierId":9,"affectedStat":15,"level":[77]},{"modifierId":10,"affectedStat":201,"level":[6]})";
    tables["StatDescription"] = R"({"stat":8},{"stat":201,"name":"pictures"},{"stat":42,"isShownByBricks":true})";
    tables["ParkEntityPropGiftTree"] = R"({"identificationName":"Tree","isIn":true,"decoration":[2]})";
    tables["ParkEntitySkyDragonTemple"] = R"({"identificationName":"Temple","isIn":true,"nauseaReduction":[5,10,15]})";
    tables["ParkEntityJukebox"] = R"({"identification":"177","isIn":true,"cardType":13})";
    OpenPark();
    // Levels count from 1, and one outside the list is moved to its nearest end: 0 gives the first
    // value, 9 the last of the three.
    EXPECT_EQ(Stat("Ride", StatEnum::Excitement, 0), 10);
    EXPECT_EQ(Stat("Ride", StatEnum::Excitement, 2), 20);
    EXPECT_EQ(Stat("Ride", StatEnum::Excitement, 9), 30);
    EXPECT_EQ(Stat("Ride", StatEnum::Intensity), 77) << "the brick's, though the ride has none itself";
    // A -1 is a value like others and not a sign that the stat is missing; that is nullopt, as for
    // Nausea.
    EXPECT_EQ(Stat("Ride", StatEnum::Durability, 1), -1);
    EXPECT_EQ(Stat("Ride", StatEnum::Durability, 2), 5);
    EXPECT_EQ(Stat("Ride", StatEnum::Nausea), std::nullopt);
    EXPECT_EQ(Stat("Ride", StatEnum::None), std::nullopt);
    // The row has a bare number instead of a list, and it holds for each level.
    EXPECT_EQ(Card("Ride")->GetStatValuePerLevel(StatEnum::CoverageRange), (std::vector<int32_t>{4, 4, 4}));
    // Level 7 stops at the third value, 15, and a reduction is given back with its sign turned.
    EXPECT_EQ(Stat("Temple", StatEnum::NauseaReduction, 7), -15);
    EXPECT_EQ(Stat("Temple", StatEnum::CoverageRange), std::nullopt);
    // The row names no such stat, so this 1 does not come from the table. The card is also found
    // by its "identification", as it has no "identificationName".
    EXPECT_EQ(Stat("177", StatEnum::CorpCoinGeneration), 1);

    // Shown is another question than had
    EXPECT_FALSE(Card("Tree")->HasStatValue(StatEnum::Excitement));
    // The tree's row has no excitement, yet the stat is shown. Neither question can therefore
    // stand in for the other.
    EXPECT_TRUE(Card("Tree")->ShouldDisplayStat(StatEnum::Excitement));
    EXPECT_FALSE(Card("Tree")->ShouldDisplayStat(StatEnum::DecorationBonus));
    EXPECT_FALSE(Card("Ride")->ShouldDisplayStat(StatEnum::InfoBoothInfluenceCount));
    // A stat added from outside the enum must pass through the same queries as the built-in ones:
    // value, display, description and the list of stats.
    EXPECT_EQ(Stat("Ride", Pictures), 6);
    EXPECT_TRUE(Card("Ride")->ShouldDisplayStat(Pictures));
    EXPECT_EQ(TryGetStatDescription(*Card("Ride"), Pictures)->name, "pictures");
    EXPECT_TRUE(std::ranges::count(Card("Ride")->StatsImplemented(), Pictures));

    // What a sub-card changes in its entity, made once
    const auto modifier = Card("Ride")->GetStatModifier(StatEnum::Excitement);
    EXPECT_EQ(modifier->level, (std::vector<int32_t>{10, 20, 30}));
    // Asked twice, the card must hand out the same object and not an equal copy, so a change to it
    // would reach everyone who holds it.
    EXPECT_EQ(Card("Ride")->GetStatModifier(StatEnum::Excitement), modifier);
    // The ride has no intensity in its own row, so the modifier is the one of its brick.
    EXPECT_EQ(Card("Ride")->GetStatModifier(StatEnum::Intensity)->modifierId, 9);
}

TEST_F(BaseCardDataTest, ChangesItsStatsInScenarios) {
    TestTables scenarios{{"ScenarioCardTypeSpecificTwistTable",
                          R"({"scenarioIdentificationName":"Small","scenarioTwistEnum":12,"affectedCardType":5,"twistValue":0.5})"}};
    AllowErrors();  // the other tables of scenarios are missing
    ScenariosDatabase::InitScenarios(scenarios);
    const auto modified = [](CardTypeEnum type, int32_t value) {
        return CardStatModifierUtils::GetStatModifiedByScenarioTwists(type, CardStatEnum::Capacity, value);
    };
    // The global factor works outside scenarios too: 25 * 0.8 = 20.
    GlobalCardStatsModifiers::SetStatModifier(CardStatEnum::Capacity, 0.8f);
    EXPECT_EQ(modified(CardTypeEnum::FlatRide, 25), 20);
    PlayScenario();
    // The twist is looked up by this name, so the running scenario takes the one in the row above.
    // For a flat ride it then comes on top of the global factor, 25 * 0.8 * 0.5 = 10, while a shop
    // stays at 20.
    ScenarioManager::Instance()->currentScenario->IdentificationName = "Small";
    EXPECT_EQ(modified(CardTypeEnum::FlatRide, 25), 10);
    EXPECT_EQ(modified(CardTypeEnum::Shop, 25), 20);
    GlobalCardStatsModifiers::SetStatModifier(CardStatEnum::Capacity, 0.5f);
    // The exact result would be -1.5; it ends as -1 and not as -2.
    EXPECT_EQ(modified(CardTypeEnum::Shop, -3), -1);
    // The factor is global and not part of a card, so it lasts until it is reset.
    GlobalCardStatsModifiers::ResetStatModifier(CardStatEnum::Capacity);
    EXPECT_EQ(modified(CardTypeEnum::Shop, 25), 25);
}

TEST_F(BaseCardDataTest, KnowsWhatItsRaritySays) {
    tables["ParkEntityRides"] =
        R"({"identificationName":"Ride","isIn":true,"cardRarity":1},{"identificationName":"Prize","isIn":true,"cardRarity":5})";
    OpenPark();
    const auto ride = Card("Ride");
    // Without an argument the first step is meant, which takes 2 cards, and the next takes 4. The
    // 0 at level 3 says that there is nothing further to merge into.
    EXPECT_EQ(ride->GetAmountToMerge(), 2);
    EXPECT_EQ(ride->GetAmountToMerge(2), 4);
    EXPECT_EQ(ride->GetAmountToMerge(3), 0);
    EXPECT_EQ(ride->GetRemainingStoredSum(), 16);
    Own("Ride", 12, 3);
    EXPECT_EQ(ride->GetRemainingStoredSum(), 0);
    EXPECT_FALSE(Card("Prize")->HasLevel());
    // A card without levels stays at 1 whatever level is asked for, here 9, while the amount is
    // taken as given.
    EXPECT_EQ(Card("Prize")->EnsureCardOwnershipAndLevel(4, 9)->Level(), 1);
    EXPECT_EQ(Card("Prize")->ownedCard->amount, 4);
}

TEST_F(BaseCardDataTest, GivesItsEntitiesTheirBricks) {
    tables["ParkEntityGiantWheel"] = R"({"identificationName":"Wheel","isIn":true,"filter":6,"durability":[60],"brickIds":[3,-1,4]})";
    tables["PeepSpawnerBrickData"] = "{\"uniqueId\":3}";
    tables["ParkEntityToilet"] = R"({"identificationName":"Toilet","isIn":true,"cardType":13})";
    system->SetCurrentGameStatus(GameStatusEnum::WaterPark);
    OpenPark();
    // The lists are compared entry by entry, so the order in which AddBrick works is checked as
    // well. An empty BrickType is what BricksOf writes for a brick that carries data.
    EXPECT_EQ(BricksOf("Wheel"), (std::vector{BasicBrick::TYPE, BrickType{}, CollectableBrick::TYPE, BreakableBrick::TYPE,
                                              RideableBrick::TYPE, DecoratedBrick::TYPE, PlainBricks::FlatBrick, GiantWheelBrick::TYPE}));
    EXPECT_EQ(BricksOf("Toilet"), (std::vector{BasicBrick::TYPE, BrickType{}, PlainBricks::BathroomBrick}));
    using enum CoverageTypeEnum;
    // A type can appear twice, as the result is a list that keeps its duplicates.
    EXPECT_EQ(Card("Wheel")->CoverageType(), (std::vector{Junior, GiantWheel, GiantWheel}));
    EXPECT_EQ(Card("Toilet")->CoverageType(), (std::vector{Bathroom, Bathroom}));
}

// ---- Coasters

TEST_F(BaseCardDataTest, AddsUpTheStatsOfACoastersParts) {
    // Own and Borrows share coasterType 1, but only Own has recipe rows; Borrows must end up with
    // the same parts. Poor is the only one of type 2 and remains without any.
    tables["ParkEntityCoasterBYO"] =
        R"({"identificationName":"Own","isIn":true,"coasterType":1},{"identificationName":"Borrows","isIn":true,"coasterType":1},
                                        {"identificationName":"Poor","isIn":true,"coasterType":2})";
    tables["ParkEntityCoasterBaseSet"] = R"({"identificationName":"Set","isIn":true,"coasterType":1,"cardRarity":1,"excitement":[10,20]})";
    tables["ParkEntityCoasterBaseTrain"] = R"({"identificationName":"Train","isIn":true,"coasterType":1,"maxCapacity":[8]})";
    tables["ParkEntityCoasterBaseStation"] = R"({"identificationName":"Station","isIn":true,"coasterType":1,"storage":[500]})";
    // Counted from 1, row 4 repeats the Set and row 5 names a card that does not exist. Neither
    // adds a part, so the recipe keeps three.
    tables["CoasterRecipe"] = R"({"coaster":"Own","card":"Set"},{"coaster":"Own","card":"Train"},{"coaster":"Own","card":"Station"},
                                 {"coaster":"Own","card":"Set"},{"coaster":"Own","card":"Gone"})";
    OpenPark();
    ExpectError("CoasterRecipe.json, row 4: Own with Set");
    // None does not limit the work to one type, whereas the later call names the type whose sums
    // have to be refreshed.
    BaseCoasterData::ComputeAllCoasterStats(CoasterTypeEnum::None);
    const auto coaster = [](const char* name) { return std::dynamic_pointer_cast<BaseCoasterData>(Card(name)); };
    for (const char* name : {"Own", "Borrows"}) {
        EXPECT_EQ(coaster(name)->recipe.size(), 3u) << name;
        // Nobody owns the Set yet, so it counts with the value of its first level.
        EXPECT_EQ(coaster(name)->excitementTotal, 10) << name;
        EXPECT_EQ(coaster(name)->storageTotal, 500) << name;
        EXPECT_EQ(coaster(name)->durabilityTotal, 0) << "it has no chain";
    }
    EXPECT_TRUE(coaster("Poor")->recipe.empty());

    Own("Set", 1, 2);
    // The totals are stored and do not follow the cards by themselves. Only this call brings in
    // the Set's level 2, which raises the excitement from 10 to 20.
    BaseCoasterData::ComputeAllCoasterStats(CoasterTypeEnum::Wooden);
    EXPECT_EQ(coaster("Borrows")->excitementTotal, 20);
    // Of the three parts only the Set is owned, which is why the coaster still counts as
    // incomplete.
    EXPECT_EQ(coaster("Own")->GetOwnedSubCards(), 1);
    EXPECT_TRUE(coaster("Own")->IsCoasterIncompleted());
    EXPECT_EQ(coaster("Own")->GetAverageCoasterLevel(), 1);
}

TEST_F(BaseCardDataTest, AddsWhatIsOnABlueprintsTrack) {
    const engine::TemporaryFolder folder;
    std::filesystem::create_directories(folder.Path() + "/Blueprints");
    // The stream is a temporary, so the file is complete and closed when this statement ends,
    // before anything reads it. The track has the Loop twice and a piece, Gone, for which there is
    // no card.
    std::ofstream(folder.Path() + "/Blueprints/Premade.json")
        << R"({"excitementLayout":5,"lenght":120,"specialtyPieces":[{"identificationName":"Loop"},{"identificationName":"Gone"},
               {"identificationName":"Loop"}],"coasterStationModifierDataIDName":"Castle","coasterTrainModifierDataIDName":"Cars"})";
    // Done before the park opens and the stats are computed, so that the file is found whichever
    // of these steps loads it.
    engine::Assets::SetFolders({folder.Path()});
    // Takes the further fields as bare JSON text, without braces or a comma in front, and puts
    // them behind what all these rows share.
    const auto row = [](const std::string& name, const std::string& more) {
        return R"({"isIn":true,"coasterType":1,"identificationName":")" + name + "\"," + more + "}";
    };
    tables["ParkEntityCoasterBYO"] = row("Own", R"("range":8)");
    // Missing has a row but no file in Blueprints; it must stay a card without save data and not
    // disturb the rest.
    tables["ParkEntityCoasterBlueprint"] = row("Premade", R"("placingCost":9)") + "," + row("Missing", R"("placingCost":9)");
    tables["ParkEntityCoasterBaseSet"] = row("Set", R"("excitement":[10])");
    tables["ParkEntityCoasterBaseTrain"] = row("Train", R"("maxCapacity":[8])");
    tables["ParkEntityCoasterBaseStation"] = row("Station", R"("storage":[500])");
    tables["ParkEntityCoasterChainAndBrake"] = row("Chain", R"("durability":[60])");
    tables["ParkEntityCoasterSpecialInsert"] = row("Loop", R"("excitement":[20])");
    tables["ParkEntityCoasterStation"] = row("Castle", R"("storage":[100])");
    tables["ParkEntityCoasterTrain"] = row("Cars", R"("maxCapacity":[4])");
    // Premade is not named here: it gets these four parts through Own, which has the same
    // coasterType.
    tables["CoasterRecipe"] = R"({"coaster":"Own","card":"Set"},{"coaster":"Own","card":"Train"},{"coaster":"Own","card":"Station"},
                                 {"coaster":"Own","card":"Chain"})";
    OpenPark();
    BaseCoasterData::ComputeAllCoasterStats(CoasterTypeEnum::None);
    const auto premade = std::dynamic_pointer_cast<BlueprintCoasterData>(Card("Premade"));
    // Called after ComputeAllCoasterStats, so that the pieces of the track are added to parts
    // already settled.
    premade->ComputeBlueprintStats(false);
    // The layout gives 5, the Set 10 and each of the two Loops 20, in all 55; the unknown piece
    // adds nothing.
    EXPECT_EQ(premade->excitementTotal, 5 + 10 + 2 * 20);
    // The save data carries the same total, so the two have to change together.
    EXPECT_EQ(premade->coasterSaveData->excitement, premade->excitementTotal);
    // The modifiers that the file names add to the parts: 500 of the Station and 100 of the Castle
    // here, 8 of the Train and 4 of the Cars below.
    EXPECT_EQ(premade->storageTotal, 600);
    EXPECT_EQ(premade->maxCapacityTotal, 12);
    EXPECT_EQ(premade->durabilityTotal, 60);
    // The Loop counts twice in the excitement but stands once in the recipe.
    EXPECT_EQ(premade->recipe.size(), 7u) << "four parts, a loop and two modifiers";
    EXPECT_FALSE(std::dynamic_pointer_cast<BlueprintCoasterData>(Card("Missing"))->coasterSaveData);
}

TEST(CoasterBaseSetDataTest, KnowsTheLevelThatALongTrackNeeds) {
    CoasterBaseSetData set;
    // On a base of 100 these bonuses reach 100, 110, 120 and 130. A length of 90 fits level 1, and
    // 115 needs level 3. For 125 only the fourth entry would do, which is out of reach here, so
    // the answer is -1. With 3 as the last argument even 115 cannot be reached.
    set.lengthBonus = {0, 10, 20, 30};
    EXPECT_EQ(set.LevelRequiredForLength(90, 100, 1), 1);
    EXPECT_EQ(set.LevelRequiredForLength(115, 100, 1), 3);
    EXPECT_EQ(set.LevelRequiredForLength(125, 100, 1), -1);
    EXPECT_EQ(set.LevelRequiredForLength(115, 100, 3), -1);
}
