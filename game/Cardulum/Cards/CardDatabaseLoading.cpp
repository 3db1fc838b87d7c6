// Reads the tables of cards and sorts the cards into the catalogue's lists.
#include <algorithm>
#include <array>

#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/SeasonPass.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/CoasterBuilder/Track/CoasterTuningData.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Park/Entities/ParkEntityNamingManager.h"
#include "game/Park/Entities/PrefabEntityData.h"
#include "game/Seasonal/SeasonalTypes.h"

namespace Kelvane::Orvo {
namespace {

// What was handed out stays as it is until the park closes: a new season's cards come into a copy. The last one counts.
engine::PerRun<std::vector<std::unique_ptr<CardCatalogue>>> catalogues;
// Makes an empty catalogue where there is none, so a reader before Initialize or after Dispose
// finds empty lists. Each catalogue sits behind a unique_ptr and keeps its address when the vector
// grows; references into older ones hold until the vector is cleared.
CardCatalogue& Latest() {
    if (catalogues->empty()) catalogues->push_back(std::make_unique<CardCatalogue>());
    return *catalogues->back();
}

// Goes up by one at Initialize, at Dispose and when a season brought cards. Whoever keeps
// something made from the catalogue can compare numbers to see whether it is out of date.
engine::PerRun<uint32_t> version{1u};

// The utilities of the main park by the numbers of their templates, in the order of its build menu.
constexpr std::array UTILITIES_IN_ORDER{"160",  "161",  "163",  "162",  "1333", "1334", "1336", "1335", "1339",
                                        "1338", "1314", "1315", "1337", "177",  "179",  "180",  "176"};

// A card that is in the game. One that only waits for its day is remembered.
bool IsCardReleased(const std::shared_ptr<BaseCardData>& card) {
    const bool isFeatureActive = FeatureStateManager::Instance().IsFeatureActive(card->feature);
    // A card refused here is not remembered, so HandleEvent cannot bring it later. It gets its
    // next chance when Initialize reads the tables again.
    if (!card->isIn || !isFeatureActive) return false;
    if (card->releaseDate.empty()) return true;
    const std::optional<engine::DateTime> date = DateUtils::StringToDate(card->releaseDate);
    // A date that cannot be read counts as one still to come: the card waits instead of appearing.
    if (date && TimeManager::Instance().GetDateTime() >= *date) return true;
    Latest().removedCardsBecauseOfReleaseDate.emplace(card, true);
    return false;
}

// Puts the card into the lists that its kind stands in. The kind is the exact class: what derives from it has lists of its own.
template <class Kind, class... T>
bool Categorize(const std::shared_ptr<BaseCardData>& card, CardList<T>&... lists) {
    // The exact match makes the static cast below valid. It also keeps a card of a derived class
    // out of the lists of its base class.
    if (typeid(*card) != typeid(Kind)) return false;
    (lists.push_back(std::static_pointer_cast<Kind>(card)), ...);
    return true;
}

// Each Categorize call names the lists of one class. As classes are matched exactly, at most one
// call fits a card, and the chain of || ends there. False means that none fitted, which
// SplitCardsToAppropriateList then deals with.
bool CategorizeByKind(const std::shared_ptr<BaseCardData>& card) {
    CardCatalogue& c = Latest();
    // These lambdas share one set of lists among several classes. No parameter tells them the
    // class, so it has to be given through operator() below. Props that come this way stay out of
    // propMenuDatabase, unlike plain PropData.
    const auto prop = [&]<class Kind>() { return Categorize<Kind>(card, c.propDatabase, c.placeableDatabase); };
    const auto ride = [&]<class Kind>() { return Categorize<Kind>(card, c.collectibleDatabase, c.placeableDatabase, c.rideDatabase); };
    const auto resto = [&]<class Kind>() { return Categorize<Kind>(card, c.collectibleDatabase, c.placeableDatabase, c.restoDatabase); };
    const auto shop = [&]<class Kind>() { return Categorize<Kind>(card, c.collectibleDatabase, c.placeableDatabase, c.shopDatabase); };
    // Entertainers count as utilities too, so they stand in both lists.
    const auto entertainer = [&]<class Kind>() {
        return Categorize<Kind>(card, c.entertainerDatabase, c.utilityDatabase, c.placeableDatabase);
    };
    return Categorize<CoasterStationModifierData>(card, c.coasterStationModifierDatabase) ||
           Categorize<CoasterSpecialInsertData>(card, c.coasterSpecialInsertDatabase) || Categorize<ParkExpert>(card, c.parkExperts) ||
           Categorize<SkinData>(card, c.propMenuDatabase) || Categorize<CollectiblePEData>(card, c.placeableDatabase) ||
           Categorize<CoasterTrainData>(card, c.coasterTrainDatabase) ||
           Categorize<CoasterTrainModifierData>(card, c.coasterTrainModifierDatabase) || prop.operator()<GiftTreePropData>() ||
           prop.operator()<QuintoraLegendaryData>() || prop.operator()<PropFireworkData>() || prop.operator()<HeartGeneratingPropData>() ||
           prop.operator()<RevenueBoostingPropData>() || Categorize<BYOCoasterData>(card, c.coasterDatabase, c.byoCoasterDatabase) ||
           Categorize<BlueprintCoasterData>(card, c.coasterDatabase, c.blueprintCoasterDatabase) ||
           Categorize<ColorData>(card, c.propMenuDatabase, c.colorDatabase) ||
           Categorize<PropData>(card, c.propMenuDatabase, c.propDatabase, c.placeableDatabase) || ride.operator()<GiantWheelData>() ||
           ride.operator()<RideData>() || ride.operator()<NauseaReductionData>() || ride.operator()<ParkEntityRevenueBoostData>() ||
           resto.operator()<RestoData>() || resto.operator()<RevenueBoostingRestoData>() || shop.operator()<ShopData>() ||
           shop.operator()<RevenueBoostingShopData>() ||
           Categorize<LoveBirdShopData>(card, c.collectibleDatabase, c.placeableDatabase, c.loveBirdShopDatabase) ||
           Categorize<CoasterStationData>(card, c.collectibleDatabase, c.placeableDatabase, c.coasterStationDatabase) ||
           entertainer.operator()<DragonEntertainerData>() || entertainer.operator()<EntertainerData>();
}

// `T` is what the list was read as: among released cards of all kinds a season pass is not expected.
template <class T>
void SplitCardsToAppropriateList(const CardList<T>& cards, const CardDatabase& database) {
    for (const std::shared_ptr<T>& card : cards) {
        // Done whether or not the card has a kind, since the draws and the dictionaries go through
        // this list. The order of loading becomes its order, and that decides which of two equal
        // names wins and which card a draw meets first.
        Latest().allCardDatabase.push_back(card);
        const bool hasKind = CategorizeByKind(card);
        // One rideIdName can have several skins, so each entry is a list, in the order of loading.
        if (const auto skin = std::dynamic_pointer_cast<SkinData>(std::shared_ptr<BaseCardData>(card)))
            Latest().skinsByEntityNameId[skin->rideIdName].push_back(skin);
        const std::type_info& kind = typeid(*card);
        // These classes have no list by kind. Without this exception each of their cards would be
        // logged as unhandled below.
        const bool hasNoList = std::is_same_v<T, CoasterChainAndBreakData> || std::is_same_v<T, SeasonPass> ||
                               kind == typeid(CoasterChainAndBreakData) || kind == typeid(CoasterBaseSetData);
        if (!hasKind && !hasNoList) {
            const auto entity = std::dynamic_pointer_cast<BaseParkEntityData>(std::shared_ptr<BaseCardData>(card));
            // A utility of a class that CategorizeByKind does not know can still be placed.
            // Whatever else is left over stays in allCardDatabase and is logged.
            if (card->cardType == CardTypeEnum::Utilities && entity)
                Latest().placeableDatabase.push_back(entity);
            else
                DebugTools::LogError("Unhandled Card Type {0} for card {1}", engine::ReadableName(typeid(T)), card->identificationName);
        }
        card->InitializeBricks(database);
    }
}

// Settles the card's final name before anything is keyed by it. The identification is looked up in
// the prefab table and serves as the name itself where the table does not have it.
void AddCardToDictionaries(const std::shared_ptr<BaseCardData>& card) {
    if (!card->identification.empty()) card->SetIdentificationName(CardDatabase::GetPrefabIdentificationName(card->identification));
    // The first card of a name wins. A later one stays in allCardDatabase but is left out of the
    // lists by category and rarity as well.
    if (!Latest().allCardDictionary.emplace(card->identificationName, card).second) return;
    // A single unset value keeps the card out of this tree. The list by rarity has no such
    // condition.
    if (card->category != CategoryEnum::None && card->subCategory != SubCategoryEnum::None && card->filter != FilterEnum::None)
        Latest().cardsByCat[card->category][card->subCategory][card->filter].push_back(card);
    Latest().cardsByRarity[card->cardRarity].push_back(card);
}

}  // namespace

const CardCatalogue& CardDatabase::Catalogue() { return Latest(); }
uint32_t CardDatabase::Version() { return *version; }

// Current identifications are searched before old ids, so a number used in both means the current
// entity. What neither index has comes back unchanged.
std::string CardDatabase::GetPrefabIdentificationName(const std::string& identification) {
    for (const auto* index : {&Latest().cardIdentificationsByIdentification, &Latest().cardIdentificationsByOldId})
        if (const auto found = index->find(identification); found != index->end()) return found->second->identificationName;
    return identification;
}
// The way back leads only to the current identification, never to an old id. An unknown name comes
// back unchanged.
std::string CardDatabase::GetPrefabIdentification(const std::string& identificationName) {
    const auto found = Latest().cardIdentificationsByIdentificationName.find(identificationName);
    return found == Latest().cardIdentificationsByIdentificationName.end() ? identificationName : found->second->identification;
}

// Made at the first request; cards that come later in the season are not in it.
const CardList<BaseCardData>& CardDatabase::GetCardsBySeason(FilterEnum season) {
    // Static because a reference to it is returned and must outlive the call.
    static const CardList<BaseCardData> NONE;
    // An empty catalogue is turned away before the cache is touched. Otherwise an empty list would
    // be kept for the season and returned even after loading.
    if (season == FilterEnum::None || Latest().allCardDatabase.empty()) return NONE;
    // One lookup both finds the entry and tells whether it is new. A season without cards keeps
    // its empty list and is not searched again.
    const auto [entry, isNew] = Latest().cachedSeasonCardsBySeason.try_emplace(season);
    if (isNew)
        std::ranges::copy_if(Latest().allCardDatabase, std::back_inserter(entry->second),
                             [&](const std::shared_ptr<BaseCardData>& card) { return card->seasonal == season; });
    return entry->second;
}

// One run through all tables at the opening of a park.
class CardDatabase::Loader {
public:
    // Cards are read from the second provider, all other tables of the loader from the first. The
    // results go straight into Latest(), so old catalogues must be cleared before a loader runs.
    Loader(CardDatabase& owner, IGameDataProvider& general, IGameDataProvider& parkOnly)
        : database(owner), dataProvider(general), cardProvider(parkOnly) {}

    // The order matters. The identifications come first because names are looked up in them; the
    // dictionaries follow when all cards are in; NameEntities comes last because it passes on the
    // names that the dictionaries step has settled.
    void LoadCards() {
        LoadIdentifications();
        LoadAttractions();
        LoadProps();
        LoadUtilities();
        LoadCoasterParts();
        Split(Read<ColorData>("ParkEntityColor"));
        Split(Read<SkinData>("Skin"));
        // The modifiers were read along with the coaster parts but are sorted only here, so they
        // follow the colors and skins in allCardDatabase.
        Split(trainModifiers);
        Split(stationModifiers);
        Split(Read<SeasonPass>("SeasonPass"));
        Split(Read<ParkExpert>("ParkExperts"));
        for (const std::shared_ptr<BaseCardData>& card : Latest().allCardDatabase) AddCardToDictionaries(card);
        FinalizeUtilitiesSorting();
        NameEntities();
    }
    void NameEntities() {
        std::vector<std::string> names;
        // Generic because the lists hold different card types. An entertainer stands in two of the
        // lists below, so its name is passed twice.
        const auto add = [&](const auto& cards) {
            for (const auto& card : cards) names.push_back(card->identificationName);
        };
        add(Latest().propDatabase);
        add(Latest().coasterDatabase);
        add(Latest().rideDatabase);
        add(Latest().restoDatabase);
        add(Latest().shopDatabase);
        add(Latest().loveBirdShopDatabase);
        add(Latest().entertainerDatabase);
        add(Latest().utilityDatabase);
        ParkEntityNamingManager::InitializeFromDatabase(names);
    }
    void LoadTablesBesideCards() {
        LoadUpgradeDatabase();
        Latest().coasterRecipeDatabase = dataProvider.GetNonNullInstances<CoasterRecipe>("CoasterRecipe");
        // Where a coaster type has several rows, the last one counts.
        for (const CoasterLimitationData& row : dataProvider.GetNonNullInstances<CoasterLimitationData>())
            Latest().maxCoasterLengths[row.coasterType] = engine::ToInteger(row.maxLength);
        Latest().buildMenuFilterDatabase = dataProvider.GetNonNullInstances<BuildMenuFilter>("BuildMenuFilter");
        Latest().buildMenuFilterToHideDatabase = dataProvider.GetNonNullInstances<BuildMenuFilterToHide>("BuildMenuFilterToHide");
        Latest().seasonalThemeIconsDatabase = dataProvider.GetNonNullInstances<SeasonalThemeIcons>("SeasonalThemeIcons");
    }
    void LoadStatDescriptions();

private:
    // The cards of a table that are in the game now. One without any name can't be told from others: it is left out.
    template <class T>
    CardList<T> Read(const char* table) {
        // Works on copies, so taking cards out leaves the provider's table whole.
        CardList<T> cards = cardProvider.GetInstances<T>(table).Copies();
        size_t row = 0;
        std::erase_if(cards, [&](const std::shared_ptr<T>& card) {
            // Counted before any test, so it is the number of the row in the table, from 1 on,
            // however many cards were taken out before it.
            ++row;
            // One of the two names is enough. A card that has only an identification gets its
            // other name later, in AddCardToDictionaries.
            if (card->identification.empty() &&
                (card->identificationName.empty() || card->identificationName == BaseCardData::IDENTIFICATION_NAME_UNSET)) {
                DebugTools::LogError("{0}.json, row {1}: the card has no name; it is left out", table, row);
                return true;
            }
            // Comes before the release test, so cards that wait for their day have their bricks
            // registered too. HandleEvent does not make up for it when it brings them in.
            card->RegisterBricks(database);
            return !IsCardReleased(card);
        });
        return cards;
    }
    template <class T>
    void Split(const CardList<T>& cards) {
        SplitCardsToAppropriateList(cards, database);
    }
    template <class T>
    void AddUtilities(const char* table) {
        // Kept aside instead of being split at once: LoadUtilities still has to choose and order
        // them, and FinalizeUtilitiesSorting goes through all of them again.
        for (const std::shared_ptr<T>& card : Read<T>(table)) utilityRows.push_back(card);
    }

    void LoadIdentifications() {
        const TableRows<PrefabEntityData> rows = dataProvider.GetInstances<PrefabEntityData>();
        for (size_t i = 0; i < rows.size(); ++i) {
            // Plain assignment, so a later row with the same key replaces the earlier one without
            // a report.
            Latest().cardIdentificationsByIdentification[rows[i].identification] = rows.Row(i);
            Latest().cardIdentificationsByIdentificationName[rows[i].identificationName] = rows.Row(i);
            // Rows without an old id all carry the same mark. Without this test they would
            // overwrite each other under it, and a search for the mark would find one of them.
            if (rows[i].oldId != PrefabEntityData::UNSET_OLD_ID) Latest().cardIdentificationsByOldId[rows[i].oldId] = rows.Row(i);
        }
    }

    void LoadAttractions() {
        Split(Read<BYOCoasterData>("ParkEntityCoasterBYO"));
        Split(Read<BlueprintCoasterData>("ParkEntityCoasterBlueprint"));
        Split(Read<RideData>("ParkEntityRides"));
        Split(Read<GiantWheelData>("ParkEntityGiantWheel"));
        // The table is a separate one, but its rows are plain RideData and go into the same lists
        // as the other rides.
        Split(Read<RideData>("ParkEntityButterflyGarden"));
        Split(Read<NauseaReductionData>("ParkEntitySkyDragonTemple"));
        if (isMainOrChallenge) Split(Read<ParkEntityRevenueBoostData>("ParkEntityRevenueBoostData"));
        Split(Read<RestoData>("ParkEntityResto"));
        Split(Read<RevenueBoostingRestoData>("ParkEntityRestoWithRevenueBoost"));
        Split(Read<ShopData>("ParkEntityShop"));
        Split(Read<LoveBirdShopData>("ParkEntityLovebirdsShop"));
        Split(Read<CoasterStationData>("ParkEntityCoasterBaseStation"));
        Split(Read<RevenueBoostingShopData>("ParkEntityShopWithRevenueBoost"));
    }

    void LoadProps() {
        Split(Read<PropData>("ParkEntityProp"));
        // Compounds are read as plain PropData, so they share the menu, prop and placeable lists
        // with the other props.
        Split(Read<PropData>("CompoundRecipe"));
        Split(Read<GiftTreePropData>("ParkEntityPropGiftTree"));
        Split(Read<QuintoraLegendaryData>("ParkEntityQuintoraLegendary"));
        for (const char* table :
             {"ParkEntityPropCanadaDayFirework", "ParkEntityPropWinterFirework", "ParkEntityPropUSAFirework", "ParkEntityPropCNYFirework"})
            Split(Read<PropFireworkData>(table));
        Split(Read<HeartGeneratingPropData>("ParkEntityHeartGeneratingProp"));
        Split(Read<RevenueBoostingPropData>("ParkEntityRevenueBoostProps"));
    }

    void LoadUtilities() {
        AddUtilities<BaseParkEntityData>("ParkEntityUtilities");
        // These four tables are read only in scenario and water parks.
        if (!isMainOrChallenge) {
            AddUtilities<BathroomData>("ParkEntityToilet");
            AddUtilities<MaintenanceData>("ParkEntityMaintenance");
            AddUtilities<InfoBoothData>("ParkEntityInfo");
            AddUtilities<JanitorBoothData>("ParkEntityJanitor");
        }
        AddUtilities<CollectorBoothData>("ParkEntityCollector");
        AddUtilities<SecurityGuardBoothData>("ParkEntitySecurityGuard");
        AddUtilities<JukeboxData>("ParkEntityJukebox");
        AddUtilities<PhotoBoothData>("ParkEntityPhotoBooth");

        CardList<BaseParkEntityData> utilities;
        // Rows of another card type get no further here. They stay in utilityRows and can reach
        // only the bathroom and janitor lists.
        std::ranges::copy_if(utilityRows, std::back_inserter(utilities),
                             [](const auto& card) { return card->cardType == CardTypeEnum::Utilities; });
        // In the main park this does more than sort: utilities without a place in the constant's
        // order are dropped from the lists filled below.
        if (SystemManager::IsPlayingMainPark()) utilities = InMenuOrder(utilities);
        // Entered by hand and not through Split, so their bricks are not initialized yet.
        // FinalizeUtilitiesSorting does that.
        for (const std::shared_ptr<BaseParkEntityData>& card : utilities) {
            Latest().utilityDatabase.push_back(card);
            Latest().allCardDatabase.push_back(card);
            Latest().placeableDatabase.push_back(card);
        }
        // Split after the utilities, so the entertainers follow them in utilityDatabase.
        Split(Read<EntertainerData>("ParkEntityEntertainer"));
        Split(Read<DragonEntertainerData>("ParkEntityDragonEntertainer"));
        Split(Read<CoasterTrainData>("ParkEntityCoasterBaseTrain"));
    }
    static CardList<BaseParkEntityData> InMenuOrder(const CardList<BaseParkEntityData>& utilities) {
        CardList<BaseParkEntityData> ordered;
        // Goes through the ids and not the cards, which gives the result the order of the
        // constant. An id without a card is skipped, and of several cards with one id the first is
        // taken.
        for (const std::string_view id : UTILITIES_IN_ORDER)
            if (const auto found = std::ranges::find(utilities, id, &BaseCardData::identification); found != utilities.end())
                ordered.push_back(*found);
        return ordered;
    }
    // Also those that the main park's menu does not have.
    void FinalizeUtilitiesSorting() {
        for (const std::shared_ptr<BaseParkEntityData>& card : utilityRows) {
            // Split does this for other cards, but utilities did not pass through it.
            card->InitializeBricks(database);
            std::vector<std::shared_ptr<CoverageBrickData>> coverages;
            card->TryGetBricks(coverages);
            // A card can have both kinds of coverage and then stands in both lists.
            for (const std::shared_ptr<CoverageBrickData>& coverage : coverages) {
                if (coverage->stat == StatEnum::BathroomCoverage) Latest().bathroomDatabase.push_back(card);
                if (coverage->stat == StatEnum::JanitorCoverage) Latest().janitorBoothDatabase.push_back(card);
            }
        }
    }

    void LoadCoasterParts() {
        // Base sets and the chain and brake cards get no list by kind; they are found through
        // allCardDatabase and the dictionaries.
        Split(Read<CoasterBaseSetData>("ParkEntityCoasterBaseSet"));
        Split(Read<CoasterChainAndBreakData>("ParkEntityCoasterChainAndBrake"));
        Split(Read<CoasterSpecialInsertData>("ParkEntityCoasterSpecialInsert"));
        trainModifiers = Read<CoasterTrainModifierData>("ParkEntityCoasterTrain");
        stationModifiers = Read<CoasterStationModifierData>("ParkEntityCoasterStation");
        // Donut trains are of the same class as the other train modifiers, so they join them and
        // go through one Split in LoadCards.
        for (const auto& card : Read<CoasterTrainModifierData>("ParkEntityDonutTrain")) trainModifiers.push_back(card);
    }

    void LoadUpgradeDatabase() {
        Latest().cardPerRarityDatabase = dataProvider.GetNonNullInstances<CardPerRarityData>("CardPerRarity");
        for (const CardRarityEnum rarity :
             {CardRarityEnum::Common, CardRarityEnum::Rare, CardRarityEnum::Epic, CardRarityEnum::Legendary}) {
            // Each of the four rarities has a table of its own, named by the rarity's text
            // followed by CardParameter.
            const std::string table = engine::ToText(rarity) + "CardParameter";
            const TableRows<CardRarityParameterData> rows = dataProvider.GetNonNullInstances<CardRarityParameterData>(table);
            // The first row for a level counts. A repeated one is reported with its level and
            // changes nothing.
            for (size_t i = 0; i < rows.size(); ++i)
                if (!Latest().cardParametersByLevel[rarity].emplace(rows[i].level, rows[i]).second)
                    TableFaults::ReportRepeated(table, i, engine::Format("level {0}", rows[i].level));
        }
    }

    CardDatabase& database;
    IGameDataProvider &dataProvider, &cardProvider;
    const bool isMainOrChallenge = !SystemManager::IsIn(Parks::Scenario | Parks::Water);  // the others are built of the main park's cards
    CardList<BaseParkEntityData> utilityRows;
    CardList<CoasterTrainModifierData> trainModifiers;
    CardList<CoasterStationModifierData> stationModifiers;
};

void CardDatabase::Loader::LoadStatDescriptions() {
    // Generic because the maps differ in keys and rows. The first row of a key stays, and a
    // repeated one is only reported. The text for the report is made in that case alone: string
    // keys are used as they are, others go through ToText.
    const auto add = [](auto& map, const auto& key, const auto& rows, size_t i, const std::string& table) {
        if (!map.emplace(key, rows[i]).second)
            TableFaults::ReportRepeated(table, i, [&] {
                if constexpr (std::is_convertible_v<decltype(key), std::string_view>)
                    return std::string(key);
                else
                    return engine::ToText(key);
            }());
    };
    const auto general = dataProvider.GetNonNullInstances<StatDescriptionData>();
    for (size_t i = 0; i < general.size(); ++i) add(Latest().statDescriptions, general[i].stat, general, i, "StatDescription");
    const auto old = dataProvider.GetNonNullInstances<StatDescriptionData>("OldStatDescriptions");
    for (size_t i = 0; i < old.size(); ++i) add(Latest().oldStatDescriptions, old[i].statKey, old, i, "OldStatDescriptions");
    const auto seasonal = dataProvider.GetNonNullInstances<SeasonalStatDescription>();
    // Keyed by stat and then by season, so a season may come again under another stat. Only a
    // repeated pair is reported. The value and name descriptions below work alike.
    for (size_t i = 0; i < seasonal.size(); ++i)
        add(Latest().seasonalStatDescriptions[seasonal[i].stat], seasonal[i].season, seasonal, i, "SeasonalStatDescription");
    const auto values = dataProvider.GetNonNullInstances<ValueStatDescription>();
    for (size_t i = 0; i < values.size(); ++i)
        add(Latest().valueStatDescriptions[values[i].stat], values[i].statValue, values, i, "ValueStatDescription");
    const auto names = dataProvider.GetNonNullInstances<NameStatDescription>();
    for (size_t i = 0; i < names.size(); ++i)
        add(Latest().nameStatDescriptions[names[i].stat], names[i].identificationName, names, i, "NameStatDescription");

    // Runs over the finished maps, so a repeated row that was turned down loads no picture. An
    // empty sprite leaves parsedSprite as it was.
    const auto loadPicture = [](StatDescriptionData& row) {
        if (!row.sprite.empty()) row.parsedSprite = engine::Assets::Load<engine::Picture>(row.sprite);
    };
    for (auto& [stat, row] : Latest().statDescriptions) loadPicture(row);
    for (auto& [key, row] : Latest().oldStatDescriptions) loadPicture(row);
}

// The steps depend on each other. The general bricks are registered before the cards register
// theirs, and nothing is initialized until all tables are in; then the bricks go first and the
// cards after them.
void CardDatabase::Initialize(IGameDataProvider& dataProvider, IGameDataProvider& dataProviderNoFallback) {
    if (EventSystem::Instance()) EventSystem::Register<SeasonalEvent>(this);
    // Ends every reference that Catalogue() has handed out, so nobody may hold one across this
    // call.
    catalogues->clear();
    InitializePlacementProviders(dataProvider);
    FetchAndRegisterAllBricks(dataProvider);
    Loader loader(*this, dataProvider, dataProviderNoFallback);
    loader.LoadCards();
    loader.LoadTablesBesideCards();
    loader.LoadStatDescriptions();
    for (const auto& [id, brick] : bricksById) brick->Initialize(*this);
    for (const std::shared_ptr<BaseCardData>& card : Latest().allCardDatabase) card->Initialize(*this);
    Latest().lastUpdated = TimeManager::Instance().GetDateTime();
    Latest().isLoaded = true;
    // Raised last, so whoever sees the new number finds a complete catalogue.
    ++*version;
}

void CardDatabase::Dispose() {
    catalogues->clear();
    // Tells holders of older lists that these are gone. The next request finds a new, empty
    // catalogue.
    ++*version;
}

// A new season brings the cards whose day has come meanwhile.
void CardDatabase::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    const auto* const season = gameEvent.Need<SeasonalEvent::SeasonUpdated>(data);
    // Before the first loading there is nothing to add to, and a season of None brings no cards.
    if (!season || *season == FilterEnum::None || !IsLoaded()) return;
    CardInventory* const inventory = CardInventory::Instance();
    if (inventory) inventory->RefreshSeasonPass();
    CardList<BaseCardData> added;
    // Copies the lists but not the cards, which both catalogues share. From here on Latest() is
    // the copy, so the changes below leave lists that were handed out earlier as they are.
    catalogues->push_back(std::make_unique<CardCatalogue>(Latest()));
    const auto waiting = Latest().removedCardsBecauseOfReleaseDate;  // a copy: the test may add to it
    for (const auto& [card, waits] : waiting) {
        // Cards that came in at an earlier season are not taken off the waiting list, so the first
        // test keeps them from being added twice. IsCardReleased asks for the feature again too,
        // so a card whose feature is now off stays out.
        if (std::ranges::count(Latest().allCardDatabase, card) > 0 || !IsCardReleased(card)) continue;
        added.push_back(card);
        // Names the card before it is sorted and announced, as its final name is settled only
        // here.
        AddCardToDictionaries(card);
    }
    // Nothing came, so the version stays and no event is sent.
    if (added.empty()) return;
    SplitCardsToAppropriateList(added, *this);
    // Waits until all new cards are in the lists, as at the first loading.
    for (const std::shared_ptr<BaseCardData>& card : added) card->Initialize(*this);
    // Raised before the inventory and the listeners are called, so that they do not go on with
    // what was kept under the old number.
    ++*version;
    if (inventory) inventory->AddBYOCardsToPlayerInventory();
    // Only BYO coasters need this. The cast gives null for cards of other kinds, which are passed
    // over.
    for (const std::shared_ptr<BaseCardData>& card : added)
        if (const auto* const coaster = dynamic_cast<const BYOCoasterData*>(card.get()))
            BaseCoasterData::ComputeAllCoasterStats(coaster->coasterType);
    // Comes last, so listeners find the catalogue, the inventory and the coaster stats already up
    // to date.
    EventSystem::Dispatch<CardDatabaseEvent::CardsAdded>(added);
}

}  // namespace Kelvane::Orvo
