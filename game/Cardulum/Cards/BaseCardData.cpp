/*
 * Answers what a card is to its player, what its rarity grants and what it puts on a park entity,
 * from one table row plus two things that join it at run time: the owned copy and the bricks.
 * Initialize turns the brick ids into bricks first and then lists the stats that the card has. The
 * upgrade getters go through GetRarityParameter, which looks its row up in the catalogue on each
 * call. For a new entity, AddBrick puts in the basic brick and InstallBricks the card's own;
 * RemoveBricksOn takes the card's own out again under the same name.
 */
#include "game/Cardulum/Cards/BaseCardData.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/GameErrorSender.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/Stats.h"
#include "game/Cardulum/Packs/CardWeightCalculator.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Account.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"

// Only the columns of the row are listed. The owned copy, the bricks, the stat list and the kept
// modifiers are filled at run time and stay out.
REFLECT(Kelvane::Orvo::BaseCardData, weight, brickIds, isIn, releaseDate, showIfOwnedOnly, index, identification, identificationName,
        customImage, locNameId, locDescId, locInfoId, levelUnlock, dayUnlock, dayMax, achievementUnlock, cardRarity, category, subCategory,
        filter, seasonal, theme, relatedShopPack, miniGame, excludeFromPacks, excludeFromLandmarks, isColorCustomizable, cardType,
        cardFamily, feature, use3DcardRender, tag, availableOnStart, red, green, blue, removeFromCollectionCalculation)
REFLECT_ROW(Kelvane::Orvo::BaseCardData)

namespace Kelvane::Orvo {
namespace {

// One missing row would otherwise be reported for each card.
engine::PerRun<GameErrorSender> rarityErrorSender{GameErrorSender(1)};

}  // namespace

// ---- What and whose it is

void BaseCardData::SetIdentificationName(const std::string& name) {
    if (!name.empty()) identificationName = name;
}

// Outside a scenario only the player's level counts, inside one only its days; the other limit is
// ignored.
bool BaseCardData::IsUnlocked() const {
    if (!SystemManager::IsPlayingScenario()) return Account::GetPlayerLevel() >= levelUnlock;
    // A card for day 0 or 1 is there from the start, so this holds even when no day count can be
    // had.
    if (dayUnlock < 2) return true;
    const std::shared_ptr<Scenario> scenario = ScenarioManager::GetPlayedScenario();
    const std::optional<double> days = scenario ? scenario->DaysSinceStart() : std::nullopt;
    // Days are counted from 1 but the elapsed time from 0: dayUnlock 3 needs 2 elapsed days.
    // Without a scenario or a known start the card stays locked.
    return days && *days >= dayUnlock - 1;
}

int32_t BaseCardData::GetLevel() const { return ownedCard ? ownedCard->Level() : OwnedCard::LEVEL_VALUE_INITIAL; }
bool BaseCardData::HasLevel() const { return cardRarity != CardRarityEnum::Special && achievementUnlock.empty(); }

// A card without a season is never out of season. One with a season is, as long as there is no
// manager to tell the current one.
bool BaseCardData::IsOutOfSeason() const {
    const SeasonalManager* seasons = SeasonalManager::Instance();
    return seasonal != FilterEnum::None && (!seasons || seasons->CurrentSeason() != seasonal);
}

bool BaseCardData::HasTag(std::string_view text) const { return std::ranges::find(tag, text) != tag.end(); }
int32_t BaseCardData::GetWeight(const CardPack* pack) const { return CardWeightCalculator::GetCardWeight(*this, pack); }

void BaseCardData::DispatchMissionEvent(ObjectiveEnum objective, uint64_t amount) const {
    EventSystem::Dispatch(Event(objective), ObjectiveCardData{amount, identificationName});
}

std::shared_ptr<OwnedCard> BaseCardData::EnsureCardOwnership() {
    if (!ownedCard && CardInventory::HasInstance()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(engine::Shared(this), 1));
    return engine::Shared(&*ownedCard);
}

// Sets the amount, it does not add to it. A player who already has enough copies keeps both amount
// and level: with 5 copies, a call for 3 at level 4 changes nothing.
std::shared_ptr<OwnedCard> BaseCardData::EnsureCardOwnershipAndLevel(int32_t amount, int32_t level) {
    if (ownedCard && ownedCard->amount >= amount) return engine::Shared(&*ownedCard);
    const std::shared_ptr<OwnedCard> owned = EnsureCardOwnership();
    owned->amount = amount;
    owned->SetLevel(level);
    return owned;
}

// ---- Pictures

// That of its model. What has none names another model or a picture of the interface.
std::shared_ptr<engine::Picture> BaseCardData::GetImage() const {
    std::string name = customImage.empty() ? identificationName : customImage;
    // The min is needed because find gives npos for a name without the marker, and erase throws
    // for a position beyond the end; at size() it removes nothing. "Tower_Custom12" becomes
    // "Tower". The cut also applies to a name from customImage.
    name.erase(std::min(name.find(CUSTOM_IDENTIFICATION), name.size()));  // one that the player built looks like all of its type
    auto portrait = engine::Assets::Load<engine::Picture>(PORTRAITS_PATH + name);
    return portrait ? portrait : engine::Assets::Load<engine::Picture>("UI/Pictures/" + name);
}

engine::Color BaseCardData::GetColorFromCode(std::string_view code) {
    return engine::ParseColor(code.starts_with('#') ? std::string(code) : "#" + std::string(code)).value_or(engine::Color::WHITE);
}

// ---- What its rarity says

CardPerRarityData BaseCardData::GetCardPerRarity() const {
    // The first row of the rarity wins, and the caller gets a copy of it.
    for (const CardPerRarityData& row : CardDatabase::Catalogue().cardPerRarityDatabase)
        if (row.rarity == cardRarity) return row;
    // With these zeros GetRemainingStoredSum ends at 0 as well: there is nothing to store and its
    // loop has no level to run through.
    return {};
}
int32_t BaseCardData::GetLevelAmount() const { return GetCardPerRarity().levelAmount; }
int32_t BaseCardData::GetGoldValue() const { return GetCardPerRarity().goldValue; }
int32_t BaseCardData::GetMaxStored() const { return GetCardPerRarity().maxStored; }

CardRarityParameterData BaseCardData::GetRarityParameter() const { return GetRarityParameter(GetLevel()); }
// The table is keyed by the level that an upgrade leads to, so the upgrade from level 1 is in the
// row for 2. A card at its last level has no next row unless the table holds one more; asking for
// it sends the error and gives zeros.
CardRarityParameterData BaseCardData::GetRarityParameter(int32_t level) const {
    const auto& parameters = CardDatabase::Catalogue().cardParametersByLevel;
    if (const auto ofRarity = parameters.find(cardRarity); ofRarity != parameters.end())
        if (const auto found = ofRarity->second.find(level + 1); found != ofRarity->second.end()) return found->second;
    rarityErrorSender->Send(GameErrorCode::Debug,
                            engine::Format("Could not find rarity parameters for:\ncard : {0}, level {1}\nrarity \"{2}\".",
                                           identificationName, level, engine::ToText(cardRarity)));
    return {};
}
int32_t BaseCardData::GetAmountToMerge() const { return GetRarityParameter().amountToMerge; }
int32_t BaseCardData::GetAmountToMerge(int32_t level) const { return GetRarityParameter(level).amountToMerge; }
uint64_t BaseCardData::GetCostToMerge() const { return GetRarityParameter().costToMerge; }
uint64_t BaseCardData::GetCostToMerge(int32_t level) const { return GetRarityParameter(level).costToMerge; }
int32_t BaseCardData::GetStampsCostToMerge() const { return GetRarityParameter().stampCost; }
int32_t BaseCardData::GetStampsCostToMerge(int32_t level) const { return GetRarityParameter(level).stampCost; }
int32_t BaseCardData::GetXpGiven(int32_t level) const { return GetRarityParameter(level == -1 ? GetLevel() : level).xpGiven; }

// Adds the free storage to the copies that the upgrades still ahead will use up. With room for 10,
// 4 copies owned, level 3 of 5 and upgrades that take 20 and 30, this is 10 - 4 + 20 + 30 = 56.
int32_t BaseCardData::GetRemainingStoredSum() const {
    int32_t sum = GetMaxStored() - (ownedCard ? ownedCard->amount : 0);
    // Stops before the last level, since no upgrade starts there and GetRarityParameter would be
    // asked for a row beyond it.
    for (int32_t level = GetLevel(), levels = GetLevelAmount(); level < levels; ++level) sum += GetAmountToMerge(level);
    // More copies than the card can use would make the sum negative.
    return std::max(sum, 0);
}

// ---- Revenue bonuses

bool BaseCardData::TryGetSeasonalOrThemedRevenueStatName(std::string& key) const {
    // The season goes before the theme here: a card with a season outside these four gets no key,
    // even if its theme is one of them.
    switch (CardSeasonOrTheme()) {
        case FilterEnum::Adventure:
        case FilterEnum::Classic:
        case FilterEnum::SciFi:
        case FilterEnum::Western:
            key = engine::ToText(CardSeasonOrTheme()) + "RevenueBoost";
            return true;
        default:
            // Cleared so that a key from an earlier call cannot pass for this card's.
            key.clear();
            return false;
    }
}

// ---- Placing

std::vector<CoverageTypeEnum> BaseCardData::CoverageType() const {
    // A type that several bricks have is in the list once for each of them, in the order of the
    // bricks.
    std::vector<CoverageTypeEnum> types;
    for (const std::shared_ptr<BrickData>& brick : bricks)
        for (const CoverageTypeEnum type : brick->GetCoverageTypes()) types.push_back(type);
    return types;
}

void BaseCardData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    // The basic brick goes in before the others, under the card's name like them.
    construction.AddBrick(BasicBrick::TYPE, engine::Shared(this), identificationName);
    InstallBricks(construction, entity);
}

void BaseCardData::InstallBricks(ParkEntityConstruction& construction, ParkEntity& entity) {
    // The lambda below holds this pointer, so the card lives at least as long as the lambda does.
    const std::shared_ptr<BaseCardData> self = engine::Shared(this);
    for (const std::shared_ptr<BrickData>& brick : bricks) {
        // Declared inside the loop so that each brick starts with none. The result of the call is
        // not checked, because a brick without a modifier is installed too, with a null one.
        std::shared_ptr<StatModifier> modifier;
        brick->TryGetStatModifier(
            &entity, [self] { return self->GetLevel(); }, modifier);
        construction.AddBrick(brick, std::move(modifier), self, identificationName);
    }
}

// Finds the bricks by the name they were installed under, so identificationName must not change in
// between. The basic brick from AddBrick is not taken out.
void BaseCardData::RemoveBricksOn(ParkEntityConstruction& construction) const {
    for (const std::shared_ptr<BrickData>& brick : bricks) construction.RemoveBrick(*brick, identificationName);
}

// ---- Called by the catalogue

void BaseCardData::InitializeBricks(const CardDatabase& cardDatabase) {
    // Keeps a second call from adding the same bricks twice.
    if (!bricks.empty()) return;
    for (const int32_t id : brickIds) {
        std::shared_ptr<BrickData> brick;
        // Ids that the catalogue does not know are passed over like -1, so there can be fewer
        // bricks than ids, and their positions need not match.
        if (id != DEFAULT_BRICK_ID && cardDatabase.TryGetBrickData(id, brick)) bricks.push_back(std::move(brick));
    }
}

void BaseCardData::Initialize(const CardDatabase& cardDatabase) {
    // Must come first, because HasStatValue asks the bricks.
    InitializeBricks(cardDatabase);
    // Without this, another call would list each stat twice.
    statsImplemented.clear();
    std::ranges::copy_if(Stats::All(), std::back_inserter(statsImplemented), [this](StatEnum stat) { return HasStatValue(stat); });
}

}  // namespace Kelvane::Orvo
