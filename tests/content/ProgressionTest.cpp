/*
 * Checks the game's tables against each other, without an engine and without playing: what a
 * player can pay, when new cards and features come, and whether cards and their upgrades are worth
 * their price. Buildings gathers the earning cards of four tables into one list, and CoinsOnTheWay
 * estimates a player's income from the missions; the tests about money calculate with these two.
 * The last test runs the tools that write tables and goes by their exit codes.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <set>

#include "tests/content/Tables.h"

using engine::Json;

// A building that earns money, as its card describes it. The lists have a value for each card level.
struct Building {
    std::string id;
    // `guests` is no count but a key for whom a card attracts: filter 3 with foodType 2 gives 203.
    // Two cards have the same key when both values agree, as long as filters stay below 100.
    int64_t level, rarity, guests, cost, tiles, weight;
    // Index 0 is card level 1. `limits` may be shorter than the others, see AllEarn.
    std::vector<int64_t> capacity, price, limits, quality, behaviours;

    size_t Levels() const { return capacity.size(); }
    // Coins a minute with all of them in the park and full: each guest pays once a minute.
    int64_t Earns(size_t cardLevel) const { return capacity[cardLevel] * price[cardLevel]; }
    // Past the end of `limits` its last value goes on: with the limits 2 and 3, index 4 still
    // means 3 buildings. A capacity of 10 at price 5 then earns 150 a minute. There must be at
    // least one limit.
    int64_t AllEarn(size_t cardLevel) const { return Earns(cardLevel) * limits[std::min(cardLevel, limits.size() - 1)]; }
};

// The values stand in the order of Building's fields, so a new field needs its place here too.
// What counts as quality is another column in each kind of table.
static std::vector<Building> Buildings(Tables& tables) {
    std::vector<Building> buildings;
    for (const auto& [table, quality] : {std::pair{"ParkEntityRides", "excitement"},
                                         {"ParkEntityGiantWheel", "excitement"},
                                         {"ParkEntityResto", "food"},
                                         {"ParkEntityShop", "fun"}})
        for (const Json& row : tables[table])
            buildings.push_back({Tables::Text(row, "identificationName"), Tables::Number(row, "levelUnlock"),
                                 Tables::Number(row, "cardRarity"), Tables::Number(row, "filter") + 100 * Tables::Number(row, "foodType"),
                                 Tables::Number(row, "placingCost"), Tables::Number(row, "length") * Tables::Number(row, "width"),
                                 Tables::Number(row, "weight"), Tables::Numbers(row, "maxCapacity"), Tables::Numbers(row, "defaultPrice"),
                                 Tables::Numbers(row, "placingLimitation"), Tables::Numbers(row, quality),
                                 Tables::Numbers(row, "brickIds")});
    return buildings;
}

// The coins that missions pay at least on the way from one player level to the next.
static int64_t CoinsOnTheWay(Tables& tables, int64_t level) {
    // Rows start with player level 1, so index `level` is the row of the next level. For level 1
    // this is the xp of level 2 less that of level 1.
    const engine::JsonList& levels = tables["PlayerLevel"];
    const int64_t xp = Tables::Number(levels.at(level), "xpNeeded") - Tables::Number(levels.at(level - 1), "xpNeeded");
    // The worst rate of coins for xp among the missions open at this level. If one pays 50 coins
    // for 10 xp and another 20 for 10, the rate is 2, and a way of 300 xp brings 600 coins.
    double least = 1e9;
    for (const Json& mission : tables["MissionTable"]) {
        const int64_t last = Tables::Number(mission, "maxLevel");
        // A negative maxLevel means that the mission has no upper end.
        if (Tables::Number(mission, "minLevel") <= level && (last < 0 || level <= last))
            least =
                std::min(least, static_cast<double>(Tables::Number(mission, "coin")) / static_cast<double>(Tables::Number(mission, "xp")));
    }
    return static_cast<int64_t>(static_cast<double>(xp) * least);
}

TEST(Progression, EachLevelBringsABuildingThatThePlayerCanPay) {
    Tables tables({"JSONFiles"});
    const std::vector<Building> buildings = Buildings(tables);
    int64_t money = Tables::Number(tables["GameStartResources"].at(0), "softCurrency");
    for (int64_t level = 1; level <= 20; ++level) {
        // A level without a new building keeps this value and fails, as no money reaches it.
        int64_t cheapest = INT64_MAX;
        for (const Building& building : buildings)
            if (building.level == level) cheapest = std::min(cheapest, building.cost);
        EXPECT_LE(cheapest, money) << "at level " << level;
        // Added after the check, so a level's building must be payable on arrival: for level 3
        // with the starting coins and those of the two ways before it.
        money += CoinsOnTheWay(tables, level);
    }
}

TEST(Progression, GoesOnToBringNewCards) {
    // After level 10, the next card may come at level 13 but not later. The last one must come at
    // exactly level 50.
    constexpr int64_t LAST = 50, LONGEST_PAUSE = 3;  // levels
    Tables tables({"JSONFiles"});
    std::set<int64_t> levels;
    std::set<std::string> shown;
    // Only cards listed here count as new; others in the park tables open no level.
    for (const Json& row : tables["CardProgression"]) shown.insert(Tables::Text(row, "identificationName"));
    for (const std::string& file : Tables::Files())
        if (file.starts_with("JSONFiles/Park"))
            for (const Json& row : tables[file.substr(10, file.size() - 15)])
                if (shown.contains(Tables::Text(row, "identificationName"))) levels.insert(Tables::Number(row, "levelUnlock"));
    int64_t before = 0;
    // The set is sorted and has no duplicates, so each difference is a real pause. As `before`
    // starts at 0, the first card has to come by level 3.
    for (const int64_t level : levels) {
        EXPECT_LE(level - before, LONGEST_PAUSE) << "up to level " << level;
        before = level;
    }
    EXPECT_EQ(before, LAST);
}

// What a level-up announces is what opens then.
TEST(Progression, AnnouncesFeaturesAtTheLevelThatOpensThem) {
    // The name goes into the id of the announcement; table and field say where the game keeps the
    // level that opens the feature. The field's name differs from table to table.
    static const struct {
        const char *name, *table, *field;
    } features[] = {{"Shop", "ShopLevelUnlock", "unlockLevel"},
                    {"Fences", "FenceLevelUnlock", "unlockLevel"},
                    {"FreePack", "FreePackLevelUnlock", "unlockLevel"},
                    {"Billboard", "TicketBillboard", "levelUnlock"},
                    {"Achievements", "AchievementLevelUnlock", "unlockLevel"},
                    {"CoasterCamera", "CoasterCamLevelUnlock", "unlockLevel"},
                    {"Train", "PeepTrainBoost", "levelUnlock"},
                    {"Marketing", "Marketing", "levelUnlock"},
                    {"Mall", "MallOtherVariables", "unlockLevel"},
                    {"Wheel", "Casino", "unlockLevel"},
                    {"WaterPark", "WaterparkLevelUnlock", "level"},
                    {"Experts", "ParkExpertLevelUnlock", "unlockLevel"},
                    {"Arcade", "ArcadePalace", "unlockLevel"},
                    {"Office", "Office", "levelUnlock"},
                    {"Scenarios", "ScenarioLevelUnlock", "level"},
                    {"Heliport", "Helicopter", "unlockLevel"},
                    {"Corporations", "CorpDetails", "corpCreationMinLevel"},
                    {"Trading", "TradingFairUnlock", "unlockLevel"}};
    Tables tables({"JSONFiles"});
    for (const auto& feature : features) {
        const std::string id = std::string("feature__") + feature.name + "__name";
        const auto announced = std::ranges::find_if(tables["FeatureProgression"],
                                                    [&](const Json& row) { return Tables::Text(row, "identificationName") == id; });
        // Guards the use of `announced` below. Comparing the two iterators needs both lookups to
        // give the same list.
        ASSERT_NE(announced, tables["FeatureProgression"].end()) << feature.name;
        EXPECT_EQ(Tables::Number(*announced, "unlockLevel"), Tables::Number(tables[feature.table].at(0), feature.field)) << feature.name;
    }
}

TEST(Progression, LevelsAndUpgradesAreThere) {
    Tables tables({"JSONFiles"});
    // Levels count up from 1 without a gap. The xp starts at -1 so that the first level may need
    // 0; from there on each needs more than the one before.
    int64_t expected = 1, xp = -1;
    for (const Json& row : tables["PlayerLevel"]) {
        EXPECT_EQ(Tables::Number(row, "playerLevel"), expected++);
        EXPECT_GT(Tables::Number(row, "xpNeeded"), xp);
        xp = Tables::Number(row, "xpNeeded");
    }
    // The row of a level says what the upgrade to it takes, so the first one is that of level 2.
    const char* parameters[] = {"CommonCardParameter", "EpicCardParameter", "LegendaryCardParameter", "RareCardParameter"};
    for (const Json& rarity : tables["CardPerRarity"])
        if (const int64_t number = Tables::Number(rarity, "rarity"); number <= 4) {
            // Nine rows of upgrades belong to ten levels. Rarities count from 1 in the order of
            // the names above, so 2 is EpicCardParameter; those above 4 are left out.
            EXPECT_EQ(static_cast<int64_t>(tables[parameters[number - 1]].size()) + 1, Tables::Number(rarity, "levelAmount")) << number;
        }
}

TEST(Progression, TheFirstMissionsAskForCardsThatThePlayerHas) {
    Tables tables({"JSONFiles"});
    std::set<std::string> owned;
    // Adds only the cards that a pack is sure to contain. A pack without forcedCardId adds
    // nothing, since what chance gives can't be relied on.
    const auto open = [&](const std::string& packId) {
        for (const Json& pack : tables["CardPackData"])
            if (const Json* const cards = engine::Find(pack, "forcedCardId"); cards && Tables::Text(pack, "identificationName") == packId)
                for (const Json& card : cards->get_array()) owned.insert(std::string(card.get_string()));
    };
    open("Pack_Tutorial_01");
    // Order matters: a mission's pack is opened only after its own wish was checked, so it can
    // help later missions but not this one. A mission without a wish passes.
    for (const Json& mission : tables["TutorialMission"]) {
        const std::string wanted = Tables::Text(mission, "setSpecific");
        EXPECT_TRUE(wanted.empty() || owned.contains(wanted)) << Tables::Text(mission, "missionId");
        open(Tables::Text(mission, "cardPackId"));
    }
}

TEST(Progression, EachCardIsWorthHavingAndUpgrading) {
    Tables tables({"JSONFiles"});
    const std::vector<Building> buildings = Buildings(tables);
    const char* parameters[] = {"CommonCardParameter", "EpicCardParameter", "LegendaryCardParameter", "RareCardParameter"};
    for (const Building& card : buildings) {
        EXPECT_GT(card.weight, 1) << card.id << " is in no pack";
        // Cost by coins a minute of a single building at card level 1: a cost of 6000 with
        // capacity 10 and price 5 takes 120 minutes, so 2 hours.
        const double hours = static_cast<double>(card.cost) / static_cast<double>(card.Earns(0)) / 60;
        EXPECT_LT(hours, 12) << card.id << " does not pay for itself";
        // Starts at the second card level, to compare each with the one below it.
        for (size_t level = 1; level < card.Levels(); ++level) {
            EXPECT_GT(card.AllEarn(level), card.AllEarn(level - 1)) << card.id << " at card level " << level + 1;
            EXPECT_GE(card.quality.at(level), card.quality.at(level - 1)) << card.id << " at card level " << level + 1;
            // Row 0 is the upgrade to card level 2, so index `level` uses the row before it.
            const Json& upgrade = tables[parameters[card.rarity - 1]].at(level - 1);
            // The time in which the added income of all allowed buildings pays for the upgrade: a
            // cost of 28800 for 10 more coins a minute takes 2880 minutes, which is 2 days of the
            // 4 allowed.
            const double minutes = static_cast<double>(Tables::Number(upgrade, "costToMerge")) /
                                   static_cast<double>(card.AllEarn(level) - card.AllEarn(level - 1));
            EXPECT_LT(minutes / 60 / 24, 4) << card.id << " is not worth card level " << level + 1;
        }
        // No other card for the same guests does all that it does, earlier, cheaper and better.
        for (const Building& other : buildings)
            EXPECT_FALSE(&other != &card && other.guests == card.guests && other.rarity == card.rarity && other.level <= card.level &&
                         other.cost <= card.cost && other.tiles <= card.tiles && other.Earns(0) >= card.Earns(0) &&
                         other.quality[0] >= card.quality[0] && std::ranges::includes(other.behaviours, card.behaviours))
                << other.id << " makes " << card.id << " useless";
    }
}

// Who changes what a tool writes changes what it is written from, or the next run undoes it.
TEST(Progression, WrittenTablesAreWhatTheirRulesSay) {
    for (const std::string tool : {"make.py", "screens.py"}) {
        // The option -B keeps Python from leaving bytecode files among the tools. With 2>&1 its
        // error messages come through the same pipe and so into the failure's text.
        const std::string command = "python3 -B '" + std::string(ORVO_ASSETS) + "/../tools/tables/" + tool + "' --check 2>&1";
        FILE* pipe = popen(command.c_str(), "r");
        ASSERT_TRUE(pipe);
        std::string output;
        // Read to the end before pclose, or a tool still writing would find its pipe closed. `c`
        // is an int so that EOF differs from each byte.
        for (int c; (c = std::fgetc(pipe)) != EOF;) output += static_cast<char>(c);
        // pclose waits for the tool and gives its exit status; everything but 0 fails, also a tool
        // that could not run.
        EXPECT_EQ(pclose(pipe), 0) << "tools/tables/" << tool << " would write these differently:\n" << output;
    }
}
