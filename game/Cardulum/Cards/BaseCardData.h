#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Cardulum/Cards/ModifierEnums.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Simulation/SimulationTypes.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

class CardDatabase;
class CardPack;
class OwnedCard;
class ParkEntity;
class ParkEntityConstruction;
struct BrickData;
struct CardPerRarityData;
struct CardRarityParameterData;
struct ModifierStat;
struct StatDescriptionData;
struct StatDisplayParameters;
enum class ObjectiveEnum : int32_t;
enum class StatEnum : int32_t;

// Where a kind of card has the values of a stat from.
struct CardStat {
    const std::vector<int32_t>* perLevel = nullptr;  // the first one for level 1; above the last one, that one stays
    CardStatEnum modifiedBy = CardStatEnum::None;    // what a scenario changes it as
    std::optional<int32_t> otherwise = {};           // at each level without such a value
};

// What a card is: a row of the table of its kind. It is read anew at each park opening and lives as long as somebody holds it.
struct BaseCardData : engine::Object {
    REFLECTED;
    static constexpr int32_t DEFAULT_BRICK_ID = -1, STAT_VALUE_INFINITE = -1, STAT_VALUE_DEFAULT = 0;
    static constexpr const char* IDENTIFICATION_NAME_UNSET = "UNSET";
    static constexpr const char* CUSTOM_IDENTIFICATION = "_Custom";          // in the names of cards that players build
    static constexpr const char* PORTRAITS_PATH = "Portraits/";              // of the entities' models
    static constexpr const char* PREVENT_FROM_DROP_TAG = "DropIfOwnedOnly";  // packs only have more of it
    static constexpr const char* PREVENT_CORPORATION_CARD_FROM_DROP_TAG = "DropCorpCardIfOwnedOnly";  // so does the corporation's mall

    // ---- The row
    int32_t weight = 0;                                          // 0: never drops
    std::vector<int32_t> brickIds;                               // the behaviours of its entities; -1 for none
    bool isIn = false;                                           // the card is in the game
    std::string releaseDate;                                     // "dd/MM/yyyy", the day from which it is; empty: always
    bool showIfOwnedOnly = false;                                // in menus
    int32_t index = 0;                                           // the designers' own count
    std::string identification;                                  // the number of the entity's template; the name below follows from it
    std::string identificationName = IDENTIFICATION_NAME_UNSET;  // the card's id everywhere
    std::string customImage;                                     // in place of the picture named like the card
    std::string locNameId, locDescId, locInfoId;
    int32_t levelUnlock = 0;            // the player's level, outside scenarios
    int32_t dayUnlock = 0, dayMax = 0;  // days of a scenario: unlocked from the first on, drawn for sure from the second on
    std::string achievementUnlock;      // the achievement that gives the card; nothing else does
    CardRarityEnum cardRarity{};
    CategoryEnum category{};
    SubCategoryEnum subCategory{};
    FilterEnum filter{}, seasonal{}, theme{};
    std::string relatedShopPack;  // where the shop opens for this card
    bool miniGame = false, excludeFromPacks = false, excludeFromLandmarks = false, isColorCustomizable = false;
    CardTypeEnum cardType{};
    CardFamilyEnum cardFamily{};
    FeatureEnum feature{};  // must be on
    bool use3DcardRender = false;
    std::vector<std::string> tag;
    bool availableOnStart = false;
    std::string red, green, blue;  // the codes of the entity's main, secondary and detail colours
    bool removeFromCollectionCalculation = false;

    // ---- What joins it later
    engine::Ref<OwnedCard> ownedCard;  // the player's copy, while there is one
    std::vector<std::shared_ptr<BrickData>> bricks;

    // ---- What and whose it is
    void SetIdentificationName(const std::string& name);  // an empty one changes nothing
    bool IsUnlocked() const;
    bool IsCardOwned() const { return static_cast<bool>(ownedCard); }
    int32_t GetLevel() const;  // 1 for a card that is not owned
    virtual bool HasLevel() const;
    bool IsOutOfSeason() const;
    FilterEnum CardSeasonOrTheme() const { return seasonal != FilterEnum::None ? seasonal : theme; }
    bool HasTag(std::string_view text) const;
    bool HasPositiveWeight() const { return weight > 0; }
    int32_t GetWeight(const CardPack* pack) const;  // among all cards that the pack, or none, may bring
    virtual FoodTypeEnum GetFoodType() const { return FoodTypeEnum::None; }
    virtual CoasterTypeEnum GetCoasterType() const { return CoasterTypeEnum::None; }
    void DispatchMissionEvent(ObjectiveEnum objective, uint64_t amount) const;
    std::shared_ptr<OwnedCard> EnsureCardOwnership();
    std::shared_ptr<OwnedCard> EnsureCardOwnershipAndLevel(int32_t amount, int32_t level);

    virtual std::shared_ptr<engine::Picture> GetImage() const;     // or none
    static engine::Color GetColorFromCode(std::string_view code);  // with or without "#"; white for a bad one

    // ---- What its rarity says. A row of zeros stands in for a missing one.
    CardPerRarityData GetCardPerRarity() const;
    int32_t GetLevelAmount() const;
    int32_t GetGoldValue() const;
    int32_t GetMaxStored() const;
    CardRarityParameterData GetRarityParameter() const;  // of the upgrade from the card's own level
    CardRarityParameterData GetRarityParameter(int32_t level) const;
    int32_t GetAmountToMerge() const;
    int32_t GetAmountToMerge(int32_t level) const;
    uint64_t GetCostToMerge() const;
    uint64_t GetCostToMerge(int32_t level) const;
    int32_t GetStampsCostToMerge() const;
    int32_t GetStampsCostToMerge(int32_t level) const;
    int32_t GetXpGiven(int32_t level = -1) const;  // -1: the card's own level
    int32_t GetRemainingStoredSum() const;         // the copies that the player can still use

    // ---- Stats. The bricks answer first, then the card's kind. A stat without a value is not the same as one of 0.
    bool TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const;
    bool HasStatValue(StatEnum stat) const;
    bool ShouldDisplayStat(StatEnum stat) const;  // whether or not the card has it
    bool TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const;
    const std::vector<StatEnum>& StatsImplemented() const { return statsImplemented; }
    std::vector<int32_t> GetStatValuePerLevel(StatEnum stat) const;
    // What the card changes when it is installed in another entity.
    std::shared_ptr<const ModifierStat> GetStatModifier(StatEnum stat) const;

    // The text that shows a stat's value, by the format that its description names; empty for an unknown one. What a card changes in
    // another one is a sign and the whole value.
    static std::string GetStatValueText(float statValue, bool isStatModifier, ModificationTypeEnum modifierType,
                                        const StatDescriptionData& descriptions);
    static std::string GetStatModifierValueText(ModificationTypeEnum modifierType, const std::string& roundedStatValue);

    // ---- Revenue bonuses
    virtual bool TryGetSeasonalOrThemedRevenueStatName(std::string& key) const;  // the key of the description that names it
    virtual bool IsSeasonalBasedRevenueBonus() const { return false; }
    virtual bool HasTypeSpecificRevenueBonus() const { return false; }
    virtual CardTypeEnum GetSpecificBonusAffectedCardType() const { return CardTypeEnum::None; }

    // ---- Placing
    virtual uint64_t GetPlacingCost(bool /*includeDiscount*/) const { return 0; }
    virtual const std::vector<int32_t>* PlacingLimitation() const { return nullptr; }  // by level; none for what has no limit
    virtual CoverageTypeEnum GetMainCoverage() const { return CoverageTypeEnum::None; }
    virtual std::vector<CoverageTypeEnum> CoverageType() const;  // what its entities count for in the simulation

    // Gives a new entity its bricks: the basic one and those from tables first, then what the kind adds.
    virtual void AddBrick(ParkEntityConstruction& construction, ParkEntity& entity);
    void InstallBricks(ParkEntityConstruction& construction, ParkEntity& entity);
    void RemoveBricksOn(ParkEntityConstruction& construction) const;
    template <class T>
    bool TryGetBricks(std::vector<std::shared_ptr<T>>& found) const {
        found.clear();
        for (const std::shared_ptr<BrickData>& brick : bricks)
            if (auto b = std::dynamic_pointer_cast<T>(brick)) found.push_back(std::move(b));
        return !found.empty();
    }

    // ---- Called by the catalogue
    virtual void RegisterBricks(CardDatabase&) {}  // those that the kind itself brings, once after reading
    void InitializeBricks(const CardDatabase& cardDatabase);
    void Initialize(const CardDatabase& cardDatabase);  // once all cards and bricks are there

protected:
    // A stat that the kind has, or none. What needs more than numbers by level is in the second operation.
    virtual std::optional<CardStat> FindStat(StatEnum) const { return {}; }
    virtual std::optional<int32_t> GetOwnStatValue(StatEnum stat, int32_t level) const;
    virtual bool ShouldDisplayCoverageRange() const { return true; }
    static int32_t LastOf(const std::vector<int32_t>& perLevel) { return perLevel.empty() ? 0 : perLevel.back(); }

private:
    std::vector<StatEnum> statsImplemented;
    mutable std::map<StatEnum, std::shared_ptr<const ModifierStat>> statModifiers;  // those made by GetStatModifier
};

// The value for a card level: the first one for level 1 and below, the last one for all above. None for an empty list.
std::optional<int32_t> ValueAtLevel(const std::vector<int32_t>& perLevel, int32_t level);

}  // namespace Kelvane::Orvo
