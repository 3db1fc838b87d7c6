/*
 * Checks the asset tables against the records that read them, against each other, and against the
 * names written in the game's code. The record tests walk the files on disk and pair each with a
 * type, while the others load rows through a Tables of their own. For references, Group turns a
 * name into one or more tables, Values gathers a field from them as a set of texts, and the test
 * looks for one set's members in the other. The asset folders are set for the whole process, so a
 * test that reads by path sets the root itself first.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/OnlineResponseEvent.h"
#include "game/GameDatabase/GameDatabaseList.h"
#include "game/GameDatabase/NatgenFixer.h"
#include "game/Park/Bricks/BrickData.h"
#include "tests/content/Tables.h"

using engine::Json;

// The row types of the tables that their readers ask for by name, each followed by its tables.
static const char READ_BY_NAME[] = R"(
BYOCoasterData: ParkEntityCoasterBYO
BlueprintCoasterData: ParkEntityCoasterBlueprint
RideData: ParkEntityRides ParkEntityButterflyGarden
GiantWheelData: ParkEntityGiantWheel
ParkEntityRevenueBoostData: ParkEntityRevenueBoostData
RevenueBoostingShopData: ParkEntityShopWithRevenueBoost
RestoData: ParkEntityResto
ShopData: ParkEntityShop
LoveBirdShopData: ParkEntityLovebirdsShop
CoasterStationData: ParkEntityCoasterBaseStation
PropData: ParkEntityProp CompoundRecipe
GiftTreePropData: ParkEntityPropGiftTree
QuintoraLegendaryData: ParkEntityQuintoraLegendary
PropFireworkData: ParkEntityPropCanadaDayFirework ParkEntityPropWinterFirework ParkEntityPropUSAFirework ParkEntityPropCNYFirework
HeartGeneratingPropData: ParkEntityHeartGeneratingProp
PhotoBoothData: ParkEntityPhotoBooth
CollectorBoothData: ParkEntityCollector
SecurityGuardBoothData: ParkEntitySecurityGuard
JukeboxData: ParkEntityJukebox
EntertainerData: ParkEntityEntertainer
DragonEntertainerData: ParkEntityDragonEntertainer
BaseParkEntityData: ParkEntityUtilities
BathroomData: ParkEntityToilet
MaintenanceData: ParkEntityMaintenance
InfoBoothData: ParkEntityInfo
JanitorBoothData: ParkEntityJanitor
CoasterBaseSetData: ParkEntityCoasterBaseSet
CoasterTrainData: ParkEntityCoasterBaseTrain
CoasterChainAndBreakData: ParkEntityCoasterChainAndBrake
CoasterSpecialInsertData: ParkEntityCoasterSpecialInsert
CoasterTrainModifierData: ParkEntityCoasterTrain ParkEntityDonutTrain
CoasterStationModifierData: ParkEntityCoasterStation
ColorData: ParkEntityColor
SkinData: Skin
SeasonPass: SeasonPass
ParkExpert: ParkExperts
StatDescriptionData: OldStatDescriptions
CardPerRarityData: CardPerRarity
CardRarityParameterData: CommonCardParameter RareCardParameter EpicCardParameter LegendaryCardParameter
CoasterRecipe: CoasterRecipe
BuildMenuFilter: BuildMenuFilter
BuildMenuFilterToHide: BuildMenuFilterToHide
SeasonalThemeIcons: SeasonalThemeIcons
CardPackPerLevelData: CardPackPerLevel
WeightBoost: WeightBoost
SpinWheelGeneralData: Casino QuintoraWheel
SpinWheelSlotData: CasinoSlot QuintoraWheelSlot QuintoraWheelSlotUnderLvl15
SpinWheelSlotAquaCoins: CasinoSlotAquaCoins
SpinWheelCardPackData: CasinoCardPack QuintoraCardPack
SpinWheelCardDropRateData: CasinoCardDrop QuintoraWheelCardDrop
SpinWheelVideoAdData: QuintoraVideoAd
CompoundCompositionData: CompoundComposition3Lenght CompoundComposition4Lenght CompoundComposition5Lenght CompoundComposition6Lenght
CompoundCompositionData: CompoundComposition7Lenght
RewardData: ScenarioRewardTable
ScenarioVIPRewardBonusData: ScenarioVIPRewardBonus
DefaultTipListConfig: DefaultTipListConfig
TipListData: DefaultTipList WPTipList ScenarioTipList BPTipList
TipListLevelData: DefaultTipListLevel WPTipListLevel ScenarioTipListLevel BPTipListLevel
AdjustmentValues: AdjustmentValues
AdjustmentBonusValues: BonusValues
InitialCoverageValue: InitialValue
LocalizationData: L10N_en L10N_fr L10N_ptBR L10N_de L10N_es L10N_nl L10N_ru L10N_it L10N_sv L10N_ko L10N_ja
MusicData: Music
OfferwallData: OfferwallPerPlatform
PlayerRequirementPerFeatureData: PlayerRequirementPerFeature
MissionTable: MissionTable TutorialMission TutorialMission-001
MissionParamTable: MissionParamTable
ChallengeTable: ChallengeTable
AchievementData: Achievement
AchievementFilter: AchievementFilter
ShopPackArticleByLevel: ShopPackArticleByLevel
ShopPackArticleByParkValue: ShopPackArticleByParkValue
ShopCategory: ShopCategory
ShopBannerData: ShopBanner
ScenarioResearchTable: ScenarioResearch
VisibilityButtonConfiguration: VisibilityButtonConfiguration
PeepBubbleColor: PeepBubbleColor
ParkExpertPeepThoughtString: PeepBubble_Expert
)";

// The type of a table's rows; none while the game has no record for them yet.
static const engine::Type* RowsOf(const std::string& table) {
    // Built once, on the first call. The map is keyed by table, so a type may take several lines,
    // as CompoundCompositionData does, but a table listed twice would keep the later type.
    static const std::map<std::string, std::string> names = [] {
        std::map<std::string, std::string> found;
        std::istringstream lines(READ_BY_NAME);
        for (std::string line; std::getline(lines, line);) {
            std::istringstream words(line);
            std::string type, name;
            // The text before the colon is the type and each word after it a table: "RideData:
            // ParkEntityRides ParkEntityButterflyGarden" makes two entries. The empty line that
            // opens the list has no words and adds nothing.
            for (std::getline(words, type, ':'); words >> name;) found[name] = type;
        }
        return found;
    }();
    const auto known = names.find(table);
    // The list is asked before the prefix below, or PeepBubble_Expert would get the type of the
    // plain PeepBubble_ tables instead of its own.
    if (known != names.end()) return engine::FindType(known->second);
    if (table.starts_with("PeepBubble_")) return engine::FindType("PeepThoughtString");
    // A type may give its table with a folder in front, while the name asked for here is bare. The
    // slash in the comparison keeps a table from matching one whose name merely ends in the same
    // letters.
    for (const engine::Type* type : Kelvane::Orvo::GameDatabaseList::Types())
        if (type->row.table == table || type->row.table.ends_with("/" + table)) return type;
    return nullptr;
}

TEST(Content, TablesFitTheirRecords) {
    int described = 0;
    std::string others;
    for (const std::string& file : Tables::Files()) {
        // The listed paths already start with the top folder, such as JSONFiles, so the asset root
        // must be the one folder to read from.
        engine::Assets::SetFolders({ORVO_ASSETS});
        const std::string text = engine::Assets::ReadFile(file).value_or("");
        std::string error;
        EXPECT_TRUE(engine::ParseJson(text, &error)) << file << ": " << error;
        // Takes what stands between the last slash and the last dot. In "JSONFiles/Skin.json"
        // these are at 9 and 14, so four characters from 10 on give "Skin".
        const std::string table = file.substr(file.rfind('/') + 1, file.rfind('.') - file.rfind('/') - 1);
        const engine::Type* type = RowsOf(table);
        // A table without a type or a reader has still had to parse above. It is no failure here,
        // but its name goes into the test's properties, so that the gaps can be seen in the
        // report.
        if (!type || !type->row.read) {
            others += table + " ";
            continue;
        }
        engine::ReadReport report;
        // A successful read is not enough: the report's lists of problems and of unknown names
        // must be empty as well. The checks do not stop the loop, so one run shows the trouble of
        // all files.
        EXPECT_TRUE(type->row.read(text, &report)) << file << ": " << report.error;
        EXPECT_EQ(report.problems, std::vector<std::string>()) << file;
        EXPECT_EQ(report.unknown, std::vector<std::string>()) << file;
        ++described;
    }
    RecordProperty("TablesWithoutRecords", others);
    // Without a lower bound the test would also pass if the types were no longer found and each
    // table went the way of those without records.
    EXPECT_GT(described, 100);
}

// A slip in the name of a record's table would lead to none, and nobody would notice.
TEST(Content, EachRecordHasItsTable) {
    std::set<std::string> tables;
    for (const std::string& file : Tables::Files()) {
        const size_t folder = file.find('/') + 1;
        const std::string path = file.substr(folder, file.rfind('.') - folder);
        // A record may name its table with or without the folder, so both forms go in:
        // "JSONFilesScenario/Scenario/X.json" gives "Scenario/X" and "X". The top folder is cut
        // off in either case.
        tables.insert({path, path.substr(path.rfind('/') + 1)});
    }
    tables.insert("Parts");  // of these tests
    for (const engine::Type* type : Kelvane::Orvo::GameDatabaseList::Types())
        EXPECT_TRUE(tables.contains(std::string(type->row.table))) << type->name << ": " << type->row.table;
    EXPECT_TRUE(Kelvane::Orvo::NatgenFixer::AreGameDatabaseListTypesFixed());
}

// ---- What names something else must find it

struct Reference {
    const char *from, *field;  // the tables that name, all cards for "card"
    const char *to, *key;      // where it must stand
};
// A value must be found by each line that names its field: a card's coasterType has three lines
// and must stand in all three tables. The field names have to match the JSON letter by letter,
// since a "from" field that no row has yields no values and its line then passes without checking
// anything.
static const Reference REFERENCES[] = {
    {"CoasterRecipe", "coaster", "card", "identificationName"},
    {"CoasterRecipe", "card", "card", "identificationName"},
    {"CoasterRecipe", "coasterTrain", "card", "identificationName"},
    {"CardProgression", "identificationName", "card", "identificationName"},
    {"PrefabEntity", "identificationName", "card", "identificationName"},
    {"CardPackData", "forcedCardId", "card", "identificationName"},
    {"CardPackPerLevel", "identificationName", "CardPackData", "identificationName"},
    {"MissionTable", "cardPackId", "CardPackData", "identificationName"},
    {"TutorialMission", "cardPackId", "CardPackData", "identificationName"},
    {"TutorialMission", "setSpecific", "card", "identificationName"},
    {"TutorialMission", "nextMissionTrigger", "TutorialMission", "missionId"},
    {"Achievement", "packID", "CardPackData", "identificationName"},
    {"ChallengeTable", "cardPack", "CardPackData", "identificationName"},
    {"ChallengeTable", "coasterType", "CoasterRecipe", "coasterType"},
    {"ShopPack", "articlePack", "CardPackData", "identificationName"},
    {"ShopPackArticleByLevel", "identificationtName", "ShopPack", "identificationName"},
    {"ScenarioResearch", "cardPackId", "CardPackData", "identificationName"},
    {"CasinoCardPack", "identificationName", "CardPackData", "identificationName"},
    {"QuintoraCardPack", "identificationName", "CardPackData", "identificationName"},
    {"VideoAdReward", "reward", "CardPackData", "identificationName"},
    {"ParkExpertAd", "rewardPackID", "CardPackData", "identificationName"},
    {"ScenarioTable", "completionReward", "ScenarioRewardTable", "rewardID"},
    {"ScenarioTable", "rewardGoal1", "ScenarioRewardTable", "rewardID"},
    {"ScenarioTable", "rewardGoal2", "ScenarioRewardTable", "rewardID"},
    {"ScenarioTable", "rewardGoal3", "ScenarioRewardTable", "rewardID"},
    {"ScenarioTable", "goal1Criteria", "ScenarioObjectiveLoc", "criteria"},
    {"ScenarioTable", "goal2Criteria", "ScenarioObjectiveLoc", "criteria"},
    {"ScenarioTable", "goal3Criteria", "ScenarioObjectiveLoc", "criteria"},
    {"ScenarioRewardTable", "card", "card", "identificationName"},
    {"RewardData", "card", "card", "identificationName"},
    {"PlacementIndicatorData", "identificationName", "card", "identificationName"},
    {"card", "identification", "PrefabEntity", "identification"},
    {"card", "rideIdName", "card", "identificationName"},
    {"card", "achievementUnlock", "Achievement", "assetName"},
    {"card", "relatedShopPack", "ShopPack", "identificationName"},
    {"StatProviderBrickData", "modifierId", "StatModifier", "modifierId"},
    {"InfluenceBrickData", "modifierId", "StatModifier", "modifierId"},
    {"InfluenceBrickData", "placementIndicatorId", "PlacementIndicatorData", "id"},
    {"CoverageBrickData", "placementIndicatorId", "PlacementIndicatorData", "id"},
    {"StatModifier", "orConditionIds", "condition", "uniqueId"},
    {"StatModifier", "andConditionIds", "condition", "uniqueId"},
    {"card", "statModifierIds", "StatModifier", "modifierId"},
    {"card", "brickIds", "brick", "uniqueId"},
    {"card", "coasterType", "CoasterLimitation", "coasterType"},
    {"card", "coasterType", "CoasterCameraConfiguration", "coasterType"},
    {"card", "coasterType", "CoasterTypeToLocKey", "coasterType"},
    {"card", "cardType", "CardTypeToLocKey", "cardType"},
    {"card", "cardRarity", "CardPerRarity", "rarity"},
    {"card", "filter", "BuildMenuFilter", "filter"},
    {"card", "theme", "ThemeToLocKey", "theme"},
    {"DefaultTipListLevel", "listToCheck", "DefaultTipList", "listId"},
};

static bool IsBrick(const engine::Type* type) {
    // Climbs from a type to its base until it meets BrickData or runs out of bases. BrickData
    // itself counts as a brick, and null does not.
    return type && (type == &engine::TypeOf<Kelvane::Orvo::BrickData>() || IsBrick(type->base));
}

// Tables that share their ids are asked as one.
static std::vector<std::string> Group(const std::string& name) {
    // These four tables number their conditions together, so an id in a StatModifier row may stand
    // in whichever of them. A further condition table has to be added here, or references to its
    // rows will fail.
    if (name == "condition") return {"CardIdCondition", "CardFamilyCondition", "CardTypeCondition", "FilterCondition"};
    if (name == "brick") {
        std::vector<std::string> tables;
        // Taken from the registered types, so a new record derived from BrickData joins the group
        // without a change here.
        for (const engine::Type* const type : Kelvane::Orvo::GameDatabaseList::Types())
            if (IsBrick(type)) tables.emplace_back(type->row.table);
        return tables;
    }
    if (name != "card") return {name};
    static const std::vector<std::string> cards = [] {
        // These three hold cards too but lack the ParkEntity prefix by which the others are found
        // below.
        std::set<std::string> found = {"ParkExperts", "Skin", "SeasonPass"};
        // The files of all parks are gathered, and the set drops names that occur in several. A
        // table that the asked folders lack gives no rows, so one list serves each park.
        for (const std::string& file : Tables::Files())
            if (const std::string table = file.substr(file.rfind('/') + 1); table.starts_with("ParkEntity"))
                found.insert(table.substr(0, table.size() - 5));
        return std::vector<std::string>(found.begin(), found.end());
    }();
    return cards;
}

// Each value of a field as a text; none and 0, -1 and "" name nothing.
static std::set<std::string> Values(Tables& tables, const std::string& group, const char* field) {
    std::set<std::string> values;
    // Numbers become text so that both sides of a reference compare alike, whether a table writes
    // 12 or "12". Values of other kinds, such as true or null, are passed over.
    const auto add = [&](const Json& value) {
        if (value.is_string() && !value.get_string().empty()) values.insert(std::string(value.get_string()));
        if (value.is_int64() && value.get_int64() > 0) values.insert(std::to_string(value.get_int64()));
    };
    for (const std::string& table : Group(group))
        for (const Json& row : tables[table])
            if (const Json* value = engine::Find(row, field)) {
                // A field may hold one name or a list of them, and both end up in the same set:
                // [3, 0, 5] adds "3" and "5", a plain 3 adds "3".
                if (value->is_array())
                    for (const Json& one : value->get_array()) add(one);
                else
                    add(*value);
            }
    return values;
}

static void ExpectAllFound(std::vector<std::string> folders) {
    // Copied before the next line moves the folders away, as the messages below still need the
    // name.
    const std::string where = folders.front();
    Tables tables(std::move(folders));
    for (const Reference& reference : REFERENCES) {
        // The set is built anew for each reference, but the rows behind it are read from disk only
        // the first time, because one Tables serves the whole loop.
        const std::set<std::string> known = Values(tables, reference.to, reference.key);
        for (const std::string& value : Values(tables, reference.from, reference.field))
            EXPECT_TRUE(known.contains(value)) << where << ": " << reference.from << "." << reference.field << " names " << value
                                               << ", which " << reference.to << " does not have";
    }
}

TEST(Content, NamesInTheMainParkLeadSomewhere) { ExpectAllFound({"JSONFiles"}); }

// Cards of other parks stand in their own folders alone; all else may come from the main park's.
TEST(Content, CardsOfOtherParksLeadSomewhere) {
    // Each list is one park's folders in the order they are asked. For the scenarios, a table in
    // ScenarioSmallBuildings hides one of the same name in Scenario, as the rows of two folders
    // are never joined.
    for (const std::vector<std::string>& own :
         {std::vector<std::string>{"JSONFilesWP"}, {"JSONFilesScenario/ScenarioSmallBuildings", "JSONFilesScenario/Scenario"}}) {
        // Two views of the same park: this one sees its own folders alone, the other falls back to
        // the main park for tables that the park lacks. Loading cards through the second would let
        // a main park card satisfy a reference that the park itself cannot.
        Tables cards(own);
        std::vector<std::string> folders = own;
        folders.push_back("JSONFiles");
        Tables all(folders);
        for (const Reference& reference : REFERENCES) {
            // Only what the park's cards and recipes name is checked. The fields are C strings,
            // and making one side a std::string compares the letters instead of the addresses.
            if (reference.from != std::string("card") && reference.from != std::string("CoasterRecipe")) continue;
            // So a card's rideIdName must be a card of the same park, while its filter may stand
            // in the main park's BuildMenuFilter.
            const std::set<std::string> known = Values(reference.to == std::string("card") ? cards : all, reference.to, reference.key);
            for (const std::string& value : Values(cards, reference.from, reference.field))
                EXPECT_TRUE(known.contains(value)) << own.front() << ": " << reference.from << "." << reference.field << " names " << value;
        }
    }
}

TEST(Content, IdsAreUnique) {
    Tables tables({"JSONFiles"});
    // The map holds one key for each group; a second entry for the same group would be dropped
    // without notice.
    for (const auto& [group, key] : std::map<std::string, const char*>{{"card", "identificationName"},
                                                                       {"brick", "uniqueId"},
                                                                       {"condition", "uniqueId"},
                                                                       {"StatModifier", "modifierId"},
                                                                       {"PlacementIndicatorData", "id"},
                                                                       {"CardPackData", "identificationName"},
                                                                       {"PlayerLevel", "playerLevel"},
                                                                       {"CardPackPerLevel", "playerLevel"},
                                                                       {"L10N_en", "strId"},
                                                                       {"ShopPack", "identificationName"},
                                                                       {"StatDescription", "stat"},
                                                                       {"OldStatDescriptions", "statKey"},
                                                                       {"MissionTable", "missionId"},
                                                                       {"Achievement", "assetName"}}) {
        // Kept across the tables of a group, so the same id in two different brick tables is a
        // repeat as well.
        std::set<std::string> seen;
        for (const std::string& table : Group(group))
            for (const Json& row : tables[table])
                if (const Json* value = engine::Find(row, key)) {
                    // The value is compared as written JSON, which keeps 7 and "7" apart. Unlike
                    // in Values, 0 and "" count here, so two rows that both carry one of them
                    // fail; rows without the field are skipped.
                    EXPECT_TRUE(seen.insert(engine::WriteJson(*value)).second) << table << " repeats " << engine::WriteJson(*value);
                }
    }
}

TEST(Content, EachAchievementBringsAPackOrAStatue) {
    Tables tables({"JSONFiles"});
    // Props that name an achievement as their unlock are its statues. Values leaves out empty
    // names, so a prop without an achievement adds nothing to the set.
    const std::set<std::string> statues = Values(tables, "ParkEntityProp", "achievementUnlock");
    for (const Json& row : tables["Achievement"]) {
        const std::string name = Tables::Text(row, "assetName");
        // A missing packID reads as an empty text, so it counts the same as an empty one and needs
        // a statue.
        EXPECT_TRUE(!Tables::Text(row, "packID").empty() || statues.contains(name)) << name;
    }
}

// With a guest in every seat, and none of its card's upgrades. Who has the later ones comes back day by day, and can wait.
TEST(Content, EachBuildingEarnsItsPriceWithinAnEveningAndLaterWithinADay) {
    constexpr int64_t LAST_LEVEL_OF_FIRST_EVENING = 18, EVENING = 75, DAY = 12 * 60;  // minutes
    Tables tables({"JSONFiles"});
    int buildings = 0;
    for (const std::string& table : Group("card"))
        for (const Json& row : tables[table]) {
            const auto guests = Tables::Numbers(row, "maxCapacity"), prices = Tables::Numbers(row, "defaultPrice");
            // Rows that take no guests, have no price or cannot be bought are no earning
            // buildings. The check for empty lists must come before front(), which is undefined on
            // an empty vector.
            if (guests.empty() || prices.empty() || guests.front() == 0 || !engine::Find(row, "placingCost")) continue;
            ++buildings;
            // A row without levelUnlock reads as level 0 and so gets the stricter limit of an
            // evening.
            const int64_t minutes = Tables::Number(row, "levelUnlock") <= LAST_LEVEL_OF_FIRST_EVENING ? EVENING : DAY;
            // Seats times price is taken as the income of one minute. With 20 seats at a price of
            // 5, the cost may be up to 75 * 20 * 5 = 7500 through level 18, and 720 * 20 * 5 =
            // 72000 from level 19 on.
            EXPECT_LE(Tables::Number(row, "placingCost"), minutes * guests.front() * prices.front())
                << Tables::Text(row, "identificationName");
        }
    // Guards against a renamed field, which would make the loop skip each row and pass.
    EXPECT_GT(buildings, 40);
}

// Code names these rows by their numbers.
TEST(Content, HasTheRowsThatCodeCounts) {
    Tables tables({"JSONFiles"});
    const std::set<std::string> conditions = Values(tables, "condition", "uniqueId");
    // Values returns numbers as text, hence the quotes around the ids.
    for (const char* id : {"7", "8", "9", "10", "29"}) EXPECT_TRUE(conditions.contains(id)) << "condition " << id;
    const std::set<std::string> indicators = Values(tables, "PlacementIndicatorData", "id");
    for (const char* id : {"354", "355", "356", "357"}) EXPECT_TRUE(indicators.contains(id)) << "placement indicator " << id;
    // The counts are exact, so an added row fails just as a lost one does, and a missing table
    // counts as 0 rows.
    const std::map<std::string, size_t> rows = {{"SimulationEINValues", 3}, {"AdjustmentValues", 4},   {"BonusValues", 7},
                                                {"InitialValue", 2},        {"EntrancePriceBonus", 6}, {"PriceRatioBonus", 6},
                                                {"RideEINChart", 5},        {"NeedGauge", 5}};
    for (const auto& [table, count] : rows) EXPECT_EQ(tables[table].size(), count) << table;
}

// An event that the table does not name is dropped without a word.
TEST(Content, LetsTheReportsOfBackendCallsThrough) {
    using namespace Kelvane::Orvo;
    Tables tables({"JSONFiles"});
    const std::set<std::string> allowed = Values(tables, "trackingEvents", "eventName");
    OnlineResponseEvent calls;
    // The cast needs the OnlineCall values to run from 0 up to CALL_COUNT without a gap. Each call
    // is asked for its event after a success and after a failure, and both must be allowed.
    for (size_t call = 0; call < OnlineResponseEvent::CALL_COUNT; ++call)
        for (const bool isSuccess : {true, false}) {
            const std::string event(calls.TakeEvent(static_cast<OnlineCall>(call), isSuccess));
            EXPECT_TRUE(allowed.contains(event)) << event;
        }
}

// An event that the table lacks is never sent, and nobody would notice.
TEST(Content, AllowsTheEventsThatTheCodeSends) {
    Tables tables({"JSONFiles"});
    const std::set<std::string> allowed = Values(tables, "trackingEvents", "eventName");
    size_t found = 0;
    // The game's sources are expected in a folder named game beside the assets, so this test needs
    // the source tree and not just the built program.
    for (const auto& file : std::filesystem::recursive_directory_iterator(std::filesystem::path(ORVO_ASSETS) / "../game")) {
        if (!file.is_regular_file()) continue;
        std::ifstream source(file.path());
        // Read as one text instead of line by line, because the event's name may stand on the line
        // after the opening bracket.
        const std::string code((std::istreambuf_iterator<char>(source)), {});
        // A new function that sends events must be added here, or the names given to it go
        // unchecked.
        for (const std::string call : {"SendEvent(", "SendSeasonEvent(", "SendCorporationEvent("})
            for (size_t at = code.find(call); at != code.npos; at = code.find(call, at + 1)) {
                const size_t name = code.find_first_not_of(" \n", at + call.size());
                // Skips declarations and calls that pass a variable: only a name written as a
                // literal right behind the bracket can be read from the source.
                if (name == code.npos || code[name] != '"') continue;
                const std::string event = code.substr(name + 1, code.find('"', name + 1) - name - 1);
                EXPECT_TRUE(allowed.contains(event)) << event;
                ++found;
            }
    }
    // If the functions were renamed, no call would be found and the loop above would pass on
    // nothing.
    EXPECT_GT(found, 0u);
}

// ---- Texts

static void FindTextKeys(const Json& value, std::set<std::string>& keys) {
    // Two underscores anywhere make a string a key. Lists and objects are searched to any depth,
    // but the names of an object's members are not looked at, only their values.
    if (value.is_string() && value.get_string().find("__") != std::string_view::npos) keys.insert(std::string(value.get_string()));
    if (value.is_array())
        for (const Json& item : value.get_array()) FindTextKeys(item, keys);
    if (value.is_object())
        for (const auto& member : value.get_object()) FindTextKeys(member.value(), keys);
}

// Text literals that look like a key: "view__shop__title", "m_Oops". "view__shop__" is only the beginning of some.
static std::set<std::string> TextKeysInCode() {
    std::set<std::string> keys;
    for (const auto& file : std::filesystem::recursive_directory_iterator(std::filesystem::path(ORVO_ASSETS) / "../game")) {
        std::ifstream source(file.path());
        for (std::string line; std::getline(source, line);) {
            const std::vector<std::string> parts = engine::Split(line, "\"");
            // Splitting at the quotes puts the literals at the odd places: Show("a__b", "c") gives
            // a__b at 1 and c at 3, with code at 0, 2 and 4.
            for (size_t i = 1; i < parts.size(); i += 2) {
                const std::string& text = parts[i];
                // Something must stand before and after the "__": in "a__b" it is found at 1,
                // below 4 - 2, while "a__" fails with 1 against 1. For texts shorter than two the
                // subtraction wraps around, but the search then gives npos, which is not below the
                // result. The last condition drops "view__shop__", whose first "__" would pass.
                const bool isKey = text.find("__", 1) < text.size() - 2 && text.find(' ') == text.npos && !text.ends_with("_");
                // A line break in a key is still a backslash and an n in the source, but a real
                // break in the parsed table, so it is turned into one before they are compared.
                if (isKey || text.starts_with("m_")) keys.insert(engine::Replace(text, "\\n", "\n"));
            }
        }
    }
    return keys;
}

TEST(Content, HasTheEnglishTextsThatTablesAndCodeName) {
    Tables tables({"JSONFiles"});
    std::map<std::string, std::string> texts;
    for (const Json& row : tables["L10N_en"]) texts[Tables::Text(row, "strId")] = Tables::Text(row, "strValue");
    std::set<std::string> keys;
    engine::Assets::SetFolders({ORVO_ASSETS});
    // The language tables are left out because they hold the keys themselves. The files of all
    // parks are searched, though the texts come from the main park's L10N_en, so that table must
    // cover the others too.
    for (const std::string& file : Tables::Files())
        if (file.find("/L10N_") == std::string::npos) FindTextKeys(*engine::ParseJson(engine::Assets::ReadFile(file).value()), keys);
    for (const std::string& key : keys) EXPECT_TRUE(texts.contains(key)) << key;
    for (const std::string& key : TextKeysInCode()) EXPECT_TRUE(texts.contains(key)) << key << " is named in the code";
    for (const auto& [key, text] : texts) {
        EXPECT_FALSE(text.empty()) << key;
        // The limit counts bytes, so an accented letter in UTF-8 uses up more than one of the 24.
        EXPECT_FALSE(key.starts_with("card_name__") && text.size() > 24) << text << " is too long for a button";
    }
}
