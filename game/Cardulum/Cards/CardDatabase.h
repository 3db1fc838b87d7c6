#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/OrderedMap.h"
#include "game/Cardulum/Cards/CardDatabaseTypes.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Cardulum/Cards/CardTables.h"
#include "game/Cardulum/Cards/PlacementIndicatorData.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"

namespace Kelvane::Orvo {

class CardPack;
class IGameDataProvider;
class OwnedCard;
class ParkEntity;
struct BaseCardData;
struct BaseCoasterData;
struct BaseParkEntityData;
struct BlueprintCoasterData;
struct BrickData;
struct BYOCoasterData;
struct ContentPerLevel;
struct CoasterSpecialInsertData;
struct CoasterStationData;
struct CoasterStationModifierData;
struct CoasterTrainData;
struct CoasterTrainModifierData;
struct CollectiblePEData;
struct ColorData;
struct EntertainerData;
struct LoveBirdShopData;
struct ModifierStat;
struct ParkExpert;
struct PrefabEntityData;
struct PropData;
struct RestoData;
struct RideData;
struct ShopData;
struct SkinData;

template <class T>
using CardList = std::vector<std::shared_ptr<T>>;

// All cards that the open park may use, sorted by what they are, and the tables beside them. They are read when a park opens and go when it
// is cleaned; before and after that all lists are empty. A list stays as it is until then: who keeps cards for longer keeps the cards.
struct CardCatalogue {
    bool isLoaded = false;
    CardList<BaseCardData> allCardDatabase;
    std::unordered_map<std::string, std::shared_ptr<BaseCardData>> allCardDictionary;  // of two cards with one name the first
    std::map<CategoryEnum, std::map<SubCategoryEnum, std::map<FilterEnum, CardList<BaseCardData>>>> cardsByCat;
    std::map<CardRarityEnum, CardList<BaseCardData>> cardsByRarity;
    CardList<BaseParkEntityData> placeableDatabase, utilityDatabase, bathroomDatabase, janitorBoothDatabase;
    CardList<CollectiblePEData> collectibleDatabase;
    CardList<RideData> rideDatabase;
    CardList<RestoData> restoDatabase;
    CardList<ShopData> shopDatabase;
    CardList<LoveBirdShopData> loveBirdShopDatabase;
    CardList<CoasterStationData> coasterStationDatabase;
    CardList<PropData> propDatabase;
    CardList<BaseCardData> propMenuDatabase;
    CardList<EntertainerData> entertainerDatabase;
    CardList<BaseCoasterData> coasterDatabase;
    CardList<BYOCoasterData> byoCoasterDatabase;
    CardList<BlueprintCoasterData> blueprintCoasterDatabase;
    CardList<CoasterTrainData> coasterTrainDatabase;
    CardList<CoasterTrainModifierData> coasterTrainModifierDatabase;
    CardList<CoasterStationModifierData> coasterStationModifierDatabase;
    CardList<CoasterSpecialInsertData> coasterSpecialInsertDatabase;
    CardList<ColorData> colorDatabase;
    std::unordered_map<std::string, CardList<SkinData>> skinsByEntityNameId;
    CardList<ParkExpert> parkExperts;

    std::unordered_map<std::string, std::shared_ptr<const PrefabEntityData>> cardIdentificationsByIdentification,
        cardIdentificationsByIdentificationName, cardIdentificationsByOldId;
    engine::OrderedMap<std::shared_ptr<BaseCardData>, bool> removedCardsBecauseOfReleaseDate;  // they wait for their day
    std::map<FilterEnum, CardList<BaseCardData>> cachedSeasonCardsBySeason;
    engine::DateTime lastUpdated;

    std::map<StatEnum, StatDescriptionData> statDescriptions;
    std::map<std::string, StatDescriptionData, std::less<>> oldStatDescriptions;  // by their text key
    std::map<StatEnum, std::map<FilterEnum, SeasonalStatDescription>> seasonalStatDescriptions;
    std::map<StatEnum, std::map<int32_t, ValueStatDescription>> valueStatDescriptions;
    std::map<StatEnum, std::map<std::string, NameStatDescription, std::less<>>> nameStatDescriptions;

    TableRows<CardPerRarityData> cardPerRarityDatabase;
    std::map<CardRarityEnum, std::map<int32_t, CardRarityParameterData>> cardParametersByLevel;  // of two rows for a level the first
    TableRows<CoasterRecipe> coasterRecipeDatabase;
    std::map<CoasterTypeEnum, int32_t> maxCoasterLengths;
    TableRows<BuildMenuFilter> buildMenuFilterDatabase;
    TableRows<BuildMenuFilterToHide> buildMenuFilterToHideDatabase;
    TableRows<SeasonalThemeIcons> seasonalThemeIconsDatabase;
};

// What a draw by rarity asks of the cards beside the rarity.
struct CardRarityDraw {
    using CardTest = std::function<bool(const BaseCardData&)>;
    const std::vector<FilterEnum>* seasonalFilters = nullptr;  // of these seasons and themes
    bool upgradableFilter = false;                             // can be upgraded at all
    bool forceOwned = false;
    bool prioritizeUpgradableCards = false;
    CardTest shouldExclude = {};
};

// The catalogue of cards, and what is asked of it. The one object, made at the start of the run, also knows the bricks, modifiers and
// placement indicators that cards name by id, and adds the cards whose day has come when a season begins.
class CardDatabase final : public engine::Object, public Manager<CardDatabase>, public IEventObserver {
public:
    static constexpr const char* PARK_ENTITY_PHOTO_BOOTH_ID = "Utilities_PhotoBooth";
    static constexpr const char* PACK_SHOP_LEVELUP = "Pack_Shop_Levelup";
    static constexpr const char* PACK_COLORS = "Pack_Colors";
    static constexpr const char* PACK_COLORS_50_OFF = "Pack_Colors_50Off";
    static constexpr const char* FLAG = "Flag";
    static constexpr const char* SEASONAL_THEME_ICONS_PATH = "SeasonalThemeIcons/";
    static constexpr const char* INVALID_CARD_IDENTIFICATION_NAME = "Invalid_ParkEntity_Card";

    static std::shared_ptr<CardDatabase> CreateCardDatabase() { return Create(); }
    // The cards come from the park's own tables alone, all else from those with the general tables behind them.
    void Initialize(IGameDataProvider& dataProvider, IGameDataProvider& dataProviderNoFallback);
    static void Dispose();    // the catalogue
    void NonStaticDispose();  // the registries
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    static const CardCatalogue& Catalogue();
    static bool IsLoaded() { return Catalogue().isLoaded; }
    static bool IsInitialized() { return IsLoaded(); }
    static uint32_t Version();  // another one after each change of the catalogue

    // ---- Registries. A look-up without an answer leaves none.
    bool TryGetModifier(int32_t modifierId, std::shared_ptr<const ModifierStat>& modifier) const;
    int32_t RegisterModifierData(const std::shared_ptr<ModifierStat>& modifier);  // answers its new id
    bool TryGetBrickData(int32_t brickId, std::shared_ptr<BrickData>& brick) const;
    void RegisterBrickData(const std::shared_ptr<BrickData>& brick);                 // in place of one with the same id
    int32_t RegisterBrickDataWithUniqueId(const std::shared_ptr<BrickData>& brick);  // answers its new id
    bool TryGetPlacementIndicator(int32_t indicatorId, std::shared_ptr<const PlacementIndicatorData>& indicator) const;
    bool TryGetPlacementIndicator(const std::string& indicatorName, std::shared_ptr<const PlacementIndicatorData>& indicator) const;

    // ---- Numbers of templates and names of cards. What is not found is answered as it is.
    static std::string GetPrefabIdentificationName(const std::string& identification);
    static std::string GetPrefabIdentification(const std::string& identificationName);

    // ---- Cards by name and place in the build menu
    static std::shared_ptr<BaseCardData> GetCardByIdentificationName(const std::string& identificationName);  // or none
    static std::shared_ptr<CoasterSpecialInsertData> GetSpecialtyPieceData(const std::string& identificationName);
    static std::string BestGuessSpecialtyPieceId(const std::string& file, CoasterTypeEnum coasterType);  // empty when there is none
    static const CardList<BaseCardData>& GetCardsByCat(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter);
    static bool IsShowable(const BaseCardData& card);
    static bool IsCategoryEmpty(CategoryEnum category);
    static bool IsSubCategoryEmpty(CategoryEnum category, SubCategoryEnum subCategory);
    static bool IsFilterEmpty(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter);
    static bool IsFilterToHide(const BaseCardData& card);
    static bool IsFilterToHide(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter);
    static std::string GetSeasonalThemeIconPath(FilterEnum theme, FilterEnum seasonal);  // empty when there is none

    // The skins of an entity's card: those that the player has, those above the player's level, and those within reach.
    static bool TryGetSkinCardsByStateForEntity(const ParkEntity& entity, CardList<SkinData>& ownedSkins, CardList<SkinData>& unlockedSkins,
                                                CardList<SkinData>& lockedSkins);

    // ---- By rarity and season. No list for what is no rarity or season.
    static const CardList<BaseCardData>* GetCardsByRarity(CardRarityEnum rarity);
    static const CardList<BaseCardData>& GetCardsBySeason(FilterEnum season);
    static int32_t GetTotalSeasonalCardUpgradeCount(FilterEnum season);

    // ---- Counts
    static bool IsExcludedFromCounting(const BaseCardData& card);
    static int32_t GetRideCountByType(FilterEnum filter);
    static int32_t GetCoasterCount();  // types of which the player can build one
    static int32_t GetPremadeBlueprintCount();
    static int32_t GetRegularPlaceableItemsCount();
    // The parts that are of no season, of this one, or owned.
    template <class T>
    static int32_t GetValidOwnedCoasterPartsCount(CoasterTypeEnum coasterType, const CardList<T>& elementsToCompare,
                                                  FilterEnum seasonToMatch) {
        return static_cast<int32_t>(std::ranges::count_if(elementsToCompare, [&](const std::shared_ptr<T>& part) {
            return part->coasterType == coasterType &&
                   (part->seasonal == FilterEnum::None || part->seasonal == seasonToMatch || part->IsCardOwned());
        }));
    }

    static ContentPerLevel InitializeContentPerLevel(IGameDataProvider& dataProvider);  // for the map of levels (CardDatabaseLevels.cpp)
    static void SendCardUpgradeEvent(const std::shared_ptr<OwnedCard>& card);

    // ---- Draws by weight (CardDatabaseDraws.cpp). Both packs may be none: the row that says what may come, and the pack being filled,
    // whose cards don't come again. The answer is none when no card may come.
    using CardTest = CardRarityDraw::CardTest;
    static bool IsInclude(const std::shared_ptr<BaseCardData>& card, const CardPack* cardPackData);
    static bool IsDayMax(int64_t weight, const BaseCardData& card, const CardPack* cardPack);
    static std::shared_ptr<BaseCardData> GetWeightedRandomCardOfRarity(CardRarityEnum rarity, const CardPack* cardPackData,
                                                                       const CardPack* cardPack, const CardRarityDraw& draw = {});
    static std::shared_ptr<BaseCardData> GetWeightedRandomFiller(const CardPack* cardPackData, const CardPack* cardPack);
    static std::shared_ptr<BaseCardData> GetWeightedRandomCardNotOwn(const CardPack* cardPackData, const CardPack* cardPack,
                                                                     const CardTest& shouldExclude = {});
    static std::shared_ptr<BaseCardData> GetWeightedRandomCardOfType(const CardList<BaseCardData>& list, const CardPack* cardPackData,
                                                                     const CardPack* cardPack);

private:
    // CardDatabaseLoading.cpp
    class Loader;

    void InitializePlacementProviders(IGameDataProvider& dataProvider);
    void FetchAndRegisterAllBricks(IGameDataProvider& dataProvider);

    std::unordered_map<int32_t, std::shared_ptr<ModifierStat>> statModifiersById;
    engine::OrderedMap<int32_t, std::shared_ptr<BrickData>> bricksById;
    std::unordered_map<int32_t, std::shared_ptr<const PlacementIndicatorData>> placementIndicatorsById;
    std::unordered_map<std::string, std::shared_ptr<const PlacementIndicatorData>> placementIndicatorsByIdentificationName;
};

}  // namespace Kelvane::Orvo
