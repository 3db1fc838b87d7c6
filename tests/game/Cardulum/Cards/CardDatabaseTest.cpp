/*
 * The tests here write rows of JSON into the tables, name the errors they await and then open a
 * park, so that the card database reads those rows afresh. They then compare its lists, lookups
 * and random draws with what the rows should give, mostly as names joined in order. Status,
 * season, owned cards and the clock are set around this, and they change which cards come in or
 * may be drawn. An awaited error has to be named before the call that raises it. Whatever shapes
 * the reading, such as the tables or the game status, has to stand before OpenPark.
 */
#include "game/Cardulum/Cards/CardDatabase.h"

#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "tests/game/Cardulum/Cards/CardGame.h"

using namespace Kelvane::Orvo;

using CardDatabaseTest = CardGame;

// One park with a few rows for each kind of card shows three things: which rows become cards, in
// which lists they stand, and what the lookups do with double or unknown names. The row Off has
// isIn false and appears nowhere.
TEST_F(CardDatabaseTest, SortsTheCardsByTheirKinds) {
    tables["ParkEntityRides"] = R"({"identificationName":"Ride","isIn":true,"category":1,"subCategory":2,"filter":6,"cardRarity":1},
                                   {"identificationName":"Off","isIn":false})";
    tables["ParkEntityGiantWheel"] = R"({"identificationName":"Wheel","isIn":true,"category":1,"subCategory":2,"cardRarity":4})";
    tables["ParkEntityProp"] = R"({"identificationName":"Tree","isIn":true},{"identificationName":"Ride","isIn":true})";
    tables["ParkEntityPropGiftTree"] = R"({"identificationName":"GiftTree","isIn":true})";
    // These rows have numbers instead of names. 163 gets the name Info from PrefabEntity, 160 has
    // no row there and keeps its number as its name, and 999 does not reach the catalogue. The
    // table has 163 before 160, yet the utilities come out as 160, Info.
    tables["ParkEntityUtilities"] =
        R"({"identification":"163","isIn":true,"cardType":13},{"identification":"999","isIn":true,"cardType":13},
                                       {"identification":"160","isIn":true,"cardType":13})";
    tables["ParkEntityEntertainer"] = R"({"identificationName":"Panda","isIn":true})";
    tables["PrefabEntity"] =
        R"({"identification":"163","identificationName":"Info","oldId":"7"},{"identification":"1","identificationName":"x"})";
    // The first row is a card without a name. It is reported with its table and a row number that
    // counts from 1, and reading goes on, so Red still comes in.
    tables["ParkEntityColor"] = R"({"isIn":true},{"identificationName":"Red","isIn":true})";
    ExpectError("ParkEntityColor.json, row 1: the card has no name");
    OpenPark();

    const CardCatalogue& cards = CardDatabase::Catalogue();
    EXPECT_EQ(Names(cards.allCardDatabase), "Ride Wheel Tree Ride GiftTree 160 Info Panda Red");
    EXPECT_EQ(Names(cards.rideDatabase), "Ride Wheel");
    EXPECT_EQ(Names(cards.propDatabase), "Tree Ride GiftTree");
    // The menu's list of props is not the plain one: GiftTree is left out, and the colour Red
    // stands behind the props.
    EXPECT_EQ(Names(cards.propMenuDatabase), "Tree Ride Red");
    EXPECT_EQ(Names(cards.utilityDatabase), "160 Info Panda") << "in the order of the menu, without what it does not have";
    // A ride and a prop are both named Ride. Both stay in the lists, but a lookup by name can give
    // only one, and that is the ride, which comes first in allCardDatabase.
    EXPECT_EQ(cards.allCardDictionary.at("Ride"), cards.rideDatabase[0]) << "the first of two with one name";
    EXPECT_EQ(Names(CardDatabase::GetCardsByCat(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior)), "Ride");
    // None does not stand for every filter. Ride and Wheel both have this category and
    // subcategory, and Wheel's row names no filter, but neither is found.
    EXPECT_TRUE(CardDatabase::GetCardsByCat(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::None).empty());
    EXPECT_EQ(Names(*CardDatabase::GetCardsByRarity(CardRarityEnum::Rare)), "Wheel");

    EXPECT_EQ(CardDatabase::GetPrefabIdentificationName("7"), "Info");
    // The second row of PrefabEntity has no oldId. A lookup of -1 must not land on it, so the
    // number itself comes back.
    EXPECT_EQ(CardDatabase::GetPrefabIdentificationName("-1"), "-1") << "what has no old number is not found by it";
    EXPECT_EQ(CardDatabase::GetPrefabIdentification("Info"), "163");

    // After Dispose a lookup by name gives null, so callers must be ready for that while no cards
    // are loaded.
    CardDatabase::Dispose();
    EXPECT_FALSE(CardDatabase::IsLoaded());
    EXPECT_EQ(CardDatabase::GetCardByIdentificationName("Ride"), nullptr);
}

// Services are sorted into lists by the bricks they carry. C names brick 12, a coverage brick, and
// becomes a janitor booth; the -1 beside it does not hinder that. A and B come from the table of
// toilets and name no bricks, yet they end up among the bathrooms.
TEST_F(CardDatabaseTest, FindsTheServicesByTheirBricks) {
    tables["ParkEntityToilet"] =
        R"({"identificationName":"A","isIn":true,"cardType":13},{"identificationName":"B","isIn":true,"cardType":13})";
    tables["ParkEntityUtilities"] = R"({"identificationName":"C","isIn":true,"cardType":13,"brickIds":[-1,12]})";
    tables["CoverageBrickData"] = R"({"uniqueId":12,"stat":39,"type":2})";
    system->SetCurrentGameStatus(GameStatusEnum::WaterPark);
    OpenPark();
    // The utilities' own table goes before the toilets, so C stands first although its table was
    // filled last.
    EXPECT_EQ(Names(CardDatabase::Catalogue().utilityDatabase), "C A B");
    EXPECT_EQ(Names(CardDatabase::Catalogue().bathroomDatabase), "A B");
    EXPECT_EQ(Names(CardDatabase::Catalogue().janitorBoothDatabase), "C");
    // Neither row has brickIds, so lists that differ show that reading gave each toilet bricks of
    // its own. With shared ones, a change to one toilet's bricks would reach the other.
    EXPECT_NE(Card("A")->brickIds, Card("B")->brickIds);

    // The same tables are read again in another mode, where the table of toilets adds nothing. The
    // status decides this during reading, so it is set before the park opens.
    system->SetCurrentGameStatus(GameStatusEnum::CorpChallenge);
    OpenPark();
    EXPECT_EQ(Names(CardDatabase::Catalogue().utilityDatabase), "C");
}

// A card with a release date still ahead is held back when the park opens. It joins only when a
// season begins after that day. Neither a season before the day nor the day alone with a change to
// None brings it.
TEST_F(CardDatabaseTest, BringsCardsWithTheSeasonOnceTheirDayHasCome) {
    struct Observer final : engine::Object, IEventObserver {
        int heard = 0;
        // The comparison adds 1 for CardsAdded and 0 for other events of the same kind.
        void HandleEvent(const Event& event, const engine::Data&) override { heard += event == CardDatabaseEvent::CardsAdded; }
    };
    const auto observer = engine::Make<Observer>();
    EventSystem::Register<CardDatabaseEvent>(observer.get());
    const engine::DateTime tomorrow = TimeManager::Instance().GetDateTime() + engine::TimeSpan::FromDays(1);
    tables["ParkEntityRides"] =
        R"({"identificationName":"Now","isIn":true},{"identificationName":"Broken","isIn":true,"releaseDate":"2024/01/01"},
        {"identificationName":"Soon","isIn":true,"excitement":[5],"releaseDate":")" +
        DateUtils::DateToString(tomorrow) + "\"}";
    OpenPark();
    EXPECT_EQ(Names(CardDatabase::Catalogue().rideDatabase), "Now");
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Summer);
    EXPECT_EQ(observer->heard, 0);

    // Two days put the clock past Soon's release date, which was one day ahead.
    PassDays(2);
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::None);
    EXPECT_EQ(observer->heard, 0);
    // Two more seasons begin, but the event is heard once in all, so a card that has come is not
    // brought again.
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Xmas);
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Easter);
    EXPECT_EQ(observer->heard, 1);
    EXPECT_EQ(Names(CardDatabase::Catalogue().rideDatabase), "Now Soon");
    // A late card must be prepared like those read at the start, so its implemented stats equal
    // Now's. Two empty lists would be equal too, which is why the next line asks for some content.
    EXPECT_EQ(Card("Soon")->StatsImplemented(), Card("Now")->StatsImplemented());
    EXPECT_FALSE(Card("Soon")->StatsImplemented().empty());
}

// Rows that repeat an id or a name are reported, and the first one stays. What is registered later
// by code gets an id that no row uses.
TEST_F(CardDatabaseTest, GivesNewBricksAndModifiersFreeIds) {
    tables["StatModifier"] =
        R"({"modifierId":0,"name":"first"},{"modifierId":1},{"modifierId":2},{"modifierId":5},{"modifierId":0,"name":"again"})";
    tables["PeepSpawnerBrickData"] = R"({"uniqueId":1},{"uniqueId":100002})";
    tables["PlacementIndicatorData"] =
        R"({"id":1,"identificationName":"a"},{"id":1,"identificationName":"b"},{"id":2,"identificationName":"a"})";
    ExpectError("StatModifier.json, row 5: modifier 0");
    ExpectError("PlacementIndicatorData.json, row 2: indicator 1");
    ExpectError("PlacementIndicatorData.json, row 3: a");
    OpenPark();

    CardDatabase& database = *CardDatabase::Instance();
    std::shared_ptr<const ModifierStat> modifier;
    ASSERT_TRUE(database.TryGetModifier(0, modifier));
    EXPECT_EQ(modifier->name, "first");
    // Modifiers 0, 1, 2 and 5 are left after the double is dropped, four in all, and the new one
    // gets 4. Now there are five, but 5 is taken, so the next gets 6. The gap at 3 stays open.
    EXPECT_EQ(database.RegisterModifierData(std::make_shared<ModifierStat>()), 4);
    EXPECT_EQ(database.RegisterModifierData(std::make_shared<ModifierStat>()), 6);
    // Bricks 1 and 100002 are there, and the new one gets the number after the highest, not the
    // free 2.
    EXPECT_EQ(database.RegisterBrickDataWithUniqueId(std::make_shared<PeepSpawnerBrickData>()), 100003);
    std::shared_ptr<const PlacementIndicatorData> indicator;
    // The third row repeats the name a under the new id 2. It can still be found by its id, while
    // the name leads to the first row. The second row repeats id 1 and is dropped whole, so the
    // name b is not found.
    EXPECT_TRUE(database.TryGetPlacementIndicator(2, indicator));
    ASSERT_TRUE(database.TryGetPlacementIndicator("a", indicator));
    EXPECT_EQ(indicator->id, 1);
    EXPECT_FALSE(database.TryGetPlacementIndicator("b", indicator));

    // Bricks do not belong to the static catalogue; NonStaticDispose is what clears them. Brick 1
    // was in the table and is gone afterwards.
    database.NonStaticDispose();
    std::shared_ptr<BrickData> brick;
    EXPECT_FALSE(database.TryGetBrickData(1, brick));
}

// A stat has one description, but may have one for each season. Stat 22 has rows for seasons 19,
// 33 and 19 again, so the last is reported and two remain. Season 19 under stat 12 is no double,
// because the stat differs.
TEST_F(CardDatabaseTest, KeepsTheFirstDescriptionOfAStat) {
    tables["StatDescription"] = R"({"stat":8,"name":"a","parameters":"x,,y"},{"stat":8,"name":"b"})";
    tables["SeasonalStatDescription"] =
        R"({"stat":22,"season":19},{"stat":22,"season":33},{"stat":12,"season":19},{"stat":22,"season":19})";
    ExpectError("StatDescription.json, row 2: Excitement");
    ExpectError("SeasonalStatDescription.json, row 4: Xmas");
    OpenPark();
    const CardCatalogue& cards = CardDatabase::Catalogue();
    EXPECT_EQ(cards.statDescriptions.at(StatEnum::Excitement).name, "a");
    // An empty part between two commas is kept, so y stays the third parameter and does not move
    // up to second place.
    EXPECT_EQ(cards.statDescriptions.at(StatEnum::Excitement).parsedParameters, (std::vector<std::string>{"x", "", "y"}));
    EXPECT_EQ(cards.seasonalStatDescriptions.at(StatEnum::RevenueBonus).size(), 2u);
}

// Owned is a skin of season 19 like Xmas, but because the player has it, it is listed out of
// season. Xmas and Secret are not owned and appear in none of the three lists.
TEST_F(CardDatabaseTest, SortsSkinsByWhoMayWearThem) {
    tables["ParkEntityRides"] = R"({"identificationName":"Ride","isIn":true})";
    tables["Skin"] = R"({"identificationName":"Owned","isIn":true,"rideIdName":"Ride","seasonal":19},
        {"identificationName":"Above","isIn":true,"rideIdName":"Ride","levelUnlock":10},{"identificationName":"Near","isIn":true,"rideIdName":"Ride"},
        {"identificationName":"Xmas","isIn":true,"rideIdName":"Ride","seasonal":19},
        {"identificationName":"Secret","isIn":true,"rideIdName":"Ride","showIfOwnedOnly":true})";
    OpenPark();
    Own("Owned", 1);
    ParkEntity entity;
    entity.card = Card("Ride");
    CardList<SkinData> owned, unlocked, locked;
    EXPECT_TRUE(CardDatabase::TryGetSkinCardsByStateForEntity(entity, owned, unlocked, locked));
    EXPECT_EQ(Names(owned) + "|" + Names(unlocked) + "|" + Names(locked), "Owned|Above|Near");
}

// ---- Draws

TEST_F(CardDatabaseTest, DrawsOnlyWhatMayCome) {
    // Apart from Plain, each ride has one reason to be held back: no weight, a level, a season, an
    // achievement, a rarity of its own or a tag. Flag and Color would be kept out by level 9, so
    // they show what a pack can let through.
    tables["ParkEntityRides"] = R"({"identificationName":"Plain","isIn":true,"weight":5,"cardRarity":1,"cardType":5},
        {"identificationName":"Never","isIn":true,"cardRarity":1},{"identificationName":"Locked","isIn":true,"weight":5,"levelUnlock":9},
        {"identificationName":"Xmas","isIn":true,"weight":5,"seasonal":19},{"identificationName":"Prize","isIn":true,"weight":5,"achievementUnlock":"a"},
        {"identificationName":"Special","isIn":true,"weight":5,"cardRarity":5},
        {"identificationName":"Refill","isIn":true,"weight":5,"tag":["DropIfOwnedOnly","Hot"]})";
    tables["ParkEntityProp"] =
        R"({"identificationName":"Flag","isIn":true,"weight":5,"cardType":6,"theme":22,"filter":22,"levelUnlock":9})";
    tables["ParkEntityColor"] = R"({"identificationName":"Color","isIn":true,"weight":5,"cardType":4,"levelUnlock":9})";
    OpenPark();
    // Walks through all cards in catalogue order and asks about each, with no chance involved. A
    // space follows each name, also the last, so the expected texts end in one.
    const auto included = [](const CardPack* pack) {
        std::string names;
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
            if (CardDatabase::IsInclude(card, pack)) names += card->identificationName + " ";
        return names;
    };
    EXPECT_EQ(included(nullptr), "Plain Refill ");
    CardPack pack;
    // Even an empty pack differs from none: Special may come, and Refill waits until the player
    // owns it. Without a pack it is the other way round.
    EXPECT_EQ(included(&pack), "Plain Special ");
    Own("Refill", 1);
    EXPECT_EQ(included(&pack), "Plain Special Refill ");
    // The empty tag is passed over. If it matched cards without tags, Plain and Special would come
    // too.
    pack.tag = {"", "Hot"};
    EXPECT_EQ(included(&pack), "Refill ");
    // Only the tags are cleared; what is set from here on adds up until the pack is replaced.
    // Plain goes because of its card type, while Special and Refill have none and stay. The forced
    // colour brings in Color in spite of its level 9.
    pack.tag = {};
    pack.excludeFlatRide = true;
    pack.forcedColor = 1;
    EXPECT_EQ(included(&pack), "Special Refill Color ");
    // The filter lets in Flag past its level 9, and Color drops out although its colour is still
    // forced.
    pack.filter = "Flag";
    EXPECT_EQ(included(&pack), "Flag ");
    pack = CardPack();
    pack.season = FilterEnum::Xmas;
    EXPECT_EQ(included(&pack), "Xmas ") << "also out of season";
    // The pack still names the season that let Xmas in, but under this name it takes no card at
    // all.
    pack.identificationName = CardDatabase::PACK_COLORS_50_OFF;
    EXPECT_EQ(included(&pack), "");
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Xmas);
    EXPECT_EQ(included(nullptr), "Plain Xmas Refill ");
}

// With a single card of weight 1, a draw that is off by one at either end would now and then give
// nothing, so it is repeated fifty times.
TEST_F(CardDatabaseTest, DrawsALoneCardForSure) {
    tables["ParkEntityRides"] = R"({"identificationName":"One","isIn":true,"weight":1,"cardRarity":1})";
    OpenPark();
    for (int i = 0; i < 50; ++i) ASSERT_EQ(CardDatabase::GetWeightedRandomFiller(nullptr, nullptr), Card("One"));
    EXPECT_EQ(CardDatabase::GetWeightedRandomCardOfRarity(CardRarityEnum::Rare, nullptr, nullptr), nullptr);
    // An empty list of seasons lets nothing through, unlike no list at all: the draw further down
    // passes none and gets the card.
    const std::vector<FilterEnum> noSeasons;
    EXPECT_EQ(CardDatabase::GetWeightedRandomCardOfRarity(CardRarityEnum::Common, nullptr, nullptr, {.seasonalFilters = &noSeasons}),
              nullptr);
    // Level 3 is the last for this rarity in the fixture's tables, so the card is owned and cannot
    // be upgraded.
    Own("One", 1, 3);
    EXPECT_EQ(CardDatabase::GetWeightedRandomCardNotOwn(nullptr, nullptr), nullptr);
    EXPECT_EQ(CardDatabase::GetWeightedRandomCardOfRarity(CardRarityEnum::Common, nullptr, nullptr, {.prioritizeUpgradableCards = true}),
              Card("One"))
        << "where all have their last level, any will do";
}

// On its last day a card goes before the weights. Due has weight 1 against 100000 for Big, so
// drawing it after two days cannot be put down to luck. Later weighs as much as Big and would
// spoil the first draw if its dayUnlock did not hold it back.
TEST_F(CardDatabaseTest, DrawsScenarioCardsOnTheirLastDay) {
    tables["ParkEntityRides"] = R"({"identificationName":"Big","isIn":true,"weight":100000,"cardRarity":1},
                                   {"identificationName":"Due","isIn":true,"weight":1,"cardRarity":1,"dayMax":2},
                                   {"identificationName":"Later","isIn":true,"weight":100000,"cardRarity":1,"dayUnlock":4})";
    PlayScenario();
    OpenPark();
    CardPack row, pack;
    row.fillerWeightCommon = 1;
    EXPECT_EQ(CardDatabase::GetWeightedRandomFiller(&row, &pack), Card("Big"));
    PassDays(2);
    EXPECT_EQ(CardDatabase::GetWeightedRandomFiller(&row, &pack), Card("Due"));
    // Due now lies in the pack and is not drawn a second time, so the choice falls back to the
    // weights.
    pack.AddCard(Card("Due"), 1);
    EXPECT_EQ(CardDatabase::GetWeightedRandomFiller(&row, &pack), Card("Big"));
    EXPECT_FALSE(Card("Later")->IsUnlocked());
    // Three days after the start a dayUnlock of 4 is reached, after two it was not: the day of the
    // start counts as day 1.
    PassDays(1);
    EXPECT_TRUE(Card("Later")->IsUnlocked());
}
