#include "game/Cardulum/Cards/ServiceData.h"

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardStatModifiers.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Park/Bricks/CollectorBoothBrick.h"
#include "game/Park/Bricks/DragonEntertainerBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/JukeboxBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/PlainBricks.h"
#include "game/Park/Bricks/SecurityGuardBrick.h"
#include "game/Park/Bricks/StaffBrick.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/SimulationManager.h"

REFLECT_CARD(ServiceData, InfluenceablePEData)
REFLECT_CARD(BathroomData, ServiceData, maxCapacity, hygiene)
REFLECT_CARD(JanitorBoothData, ServiceData)
REFLECT_CARD(MaintenanceData, ServiceData, durabilityBonus)
REFLECT_CARD(InfoBoothData, ServiceData)
REFLECT_CARD(CollectorBoothData, ServiceData)
REFLECT_CARD(SecurityGuardBoothData, ServiceData, heartGeneration, productionTime)
REFLECT_CARD(JukeboxData, ServiceData, corpCoinGeneration, productionTime)
REFLECT_CARD(EntertainerData, ServiceData, entertainerType)
REFLECT_CARD(DragonEntertainerData, EntertainerData, trophyDecoBoost)

namespace Kelvane::Orvo {
namespace {

// ---- The bricks that four kinds bring themselves. Their modifiers' conditions and their indicators are rows of tables.

constexpr int32_t BATHROOM_INDICATOR = 354, JANITOR_INDICATOR = 355, INFO_INDICATOR = 356, MAINTENANCE_INDICATOR = 357;
constexpr const char *RANGE_ICON = "SmallStatIcons/img_UI_iconRange", *DURABILITY_ICON = "SmallStatIcons/img_UI_iconDurability",
                     *REVENUE_ICON = "SmallStatIcons/img_UI_revenuBonus";

int32_t RegisterCoverage(CardDatabase& cardDatabase, StatEnum stat, CoverageTypeEnum type, int32_t placementIndicatorId) {
    const auto brick = std::make_shared<CoverageBrickData>();
    brick->requiresConnectionToEntrance = true;
    brick->stat = stat;
    brick->type = type;
    brick->statSprite = RANGE_ICON;
    brick->shouldBeDisplayed = true;
    brick->placementIndicatorId = placementIndicatorId;
    return cardDatabase.RegisterBrickDataWithUniqueId(brick);
}

int32_t RegisterModifier(CardDatabase& cardDatabase, const char* name, StatEnum affectedStat, std::vector<int32_t> level,
                         std::vector<int32_t> orConditionIds) {
    const auto modifier = std::make_shared<ModifierStat>();
    modifier->name = name;
    modifier->sprite = DURABILITY_ICON;
    modifier->description = "park_experts__ability_durability_boost_desc";
    modifier->modificationType = ModificationTypeEnum::Addition;
    modifier->inputValue = InputValueEnum::ModifiedStatValue;
    modifier->affectedStat = affectedStat;
    modifier->level = std::move(level);
    modifier->orConditionIds = std::move(orConditionIds);
    return cardDatabase.RegisterModifierData(modifier);
}

int32_t RegisterInfluence(CardDatabase& cardDatabase, int32_t modifierId, StatEnum influencingStat, const char* icon, bool isDisplayed,
                          int32_t placementIndicatorId) {
    const auto brick = std::make_shared<InfluenceBrickData>();
    brick->modifierId = modifierId;
    brick->shouldBeDisplayed = isDisplayed;
    brick->requiresConnectionToEntrance = true;
    brick->effectDisplayPriority = 1;
    brick->effectDisplayColor = "#FFFF00";
    brick->influencingStat = influencingStat;
    brick->influencingStatSprite = icon;
    brick->placementIndicatorId = placementIndicatorId;
    brick->rangeStat = StatEnum::CoverageRange;
    return cardDatabase.RegisterBrickDataWithUniqueId(brick);
}

}  // namespace

std::vector<CoverageTypeEnum> ServiceData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = InfluenceablePEData::CoverageType();
    types.push_back(GetMainCoverage());
    return types;
}

void ServiceData::AddBrickWithoutInfluence(ParkEntityConstruction& construction, ParkEntity& entity, BrickType own) {
    InfluenceablePEData::AddBrick(construction, entity);
    construction.AddBrick(own, engine::Shared(this), identificationName);
    construction.RemoveBricks(InfluenceBrick::TYPE);
}

// ---- Toilets, janitors, mechanics, information

void BathroomData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    AddBrickWithoutInfluence(construction, entity, PlainBricks::BathroomBrick);
}
void BathroomData::RegisterBricks(CardDatabase& cardDatabase) {
    brickIds.push_back(RegisterCoverage(cardDatabase, StatEnum::BathroomCoverage, CoverageTypeEnum::Bathroom, BATHROOM_INDICATOR));
}
std::optional<CardStat> BathroomData::FindStat(StatEnum stat) const {
    switch (stat) {
        case StatEnum::MaxCapacity:
            return CardStat{&maxCapacity, CardStatEnum::Capacity};
        case StatEnum::Hygiene:
            return CardStat{&hygiene, CardStatEnum::Hygiene};
        case StatEnum::PeepLoad:
            return CardStat{};
        default:
            return ServiceData::FindStat(stat);
    }
}

void JanitorBoothData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    AddBrickWithoutInfluence(construction, entity, StaffBrick::TYPE);
}
void JanitorBoothData::RegisterBricks(CardDatabase& cardDatabase) {
    brickIds.push_back(RegisterCoverage(cardDatabase, StatEnum::JanitorCoverage, CoverageTypeEnum::Janitor, JANITOR_INDICATOR));
}

void MaintenanceData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    AddBrickWithoutInfluence(construction, entity, PlainBricks::MaintenanceBrick);
}
void MaintenanceData::RegisterBricks(CardDatabase& cardDatabase) {
    const int32_t modifier =
        RegisterModifier(cardDatabase, "Hard_Coded_Maintenance_Modifier", StatEnum::Durability, durabilityBonus, {8, 10, 29});
    brickIds.push_back(RegisterCoverage(cardDatabase, StatEnum::MaintenanceCoverage, CoverageTypeEnum::Maintenance, -1));
    brickIds.push_back(RegisterInfluence(cardDatabase, modifier, StatEnum::DurabilityBonus, DURABILITY_ICON, true, MAINTENANCE_INDICATOR));
}
std::optional<CardStat> MaintenanceData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::DurabilityBonus) return CardStat{&durabilityBonus, CardStatEnum::DurabilityBonus};
    return ServiceData::FindStat(stat);
}

void InfoBoothData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    AddBrickWithoutInfluence(construction, entity, PlainBricks::InfoBoothBrick);
}
void InfoBoothData::RegisterBricks(CardDatabase& cardDatabase) {
    const int32_t modifier = RegisterModifier(cardDatabase, "Hard_Coded_InfoBooth_Modifier", StatEnum::InfoBoothInfluenceCount,
                                              std::vector<int32_t>(13, 1), {7, 8, 9, 10, 29});
    brickIds.push_back(RegisterCoverage(cardDatabase, StatEnum::InformationCoverage, CoverageTypeEnum::Infobooth, -1));
    brickIds.push_back(RegisterInfluence(cardDatabase, modifier, StatEnum::InfoBoothInfluenceCount, REVENUE_ICON, false, INFO_INDICATOR));
}

// ---- Collectors, guards, jukeboxes, entertainers

void CollectorBoothData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    ServiceData::AddBrick(construction, entity);
    construction.AddBrick(CollectorBoothBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> CollectorBoothData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::IsCollector) return CardStat{.otherwise = 0};
    return ServiceData::FindStat(stat);
}

int32_t SecurityGuardBoothData::ProductionTime(int32_t level) const {
    return CardStatModifierUtils::GetStatModifiedByScenarioTwists(cardType, CardStatEnum::ProductionTime,
                                                                  ValueAtLevel(productionTime, level).value_or(0));
}
void SecurityGuardBoothData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    ServiceData::AddBrick(construction, entity);
    construction.AddBrick(SecurityGuardBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> SecurityGuardBoothData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::HeartGeneration) return CardStat{&heartGeneration, CardStatEnum::HeartGeneration, 0};
    return ServiceData::FindStat(stat);
}
std::optional<int32_t> SecurityGuardBoothData::GetOwnStatValue(StatEnum stat, int32_t level) const {
    const std::optional<int32_t> value = ServiceData::GetOwnStatValue(stat, level);
    if (stat != StatEnum::HeartGeneration) return value;
    const float share = static_cast<float>(SimulationManager::GetPeepsSatisfaction()) / 100 *
                        CoverageSystem::GetCoverageForType(CoverageTypeEnum::SecurityGuard);
    return std::max(engine::RoundToInteger(static_cast<float>(*value) * share), 1);
}

void JukeboxData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    AddBrickWithoutInfluence(construction, entity, JukeboxBrick::TYPE);
}
std::optional<CardStat> JukeboxData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::CorpCoinGeneration) return CardStat{&corpCoinGeneration};
    return ServiceData::FindStat(stat);
}
std::optional<int32_t> JukeboxData::GetOwnStatValue(StatEnum stat, int32_t level) const {
    if (stat == StatEnum::CorpCoinGeneration) return std::max(CalculateCorpCoinGeneration(level), 1);
    return ServiceData::GetOwnStatValue(stat, level);
}

void EntertainerData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    ServiceData::AddBrick(construction, entity);
    construction.AddBrick(StaffBrick::TYPE, engine::Shared(this), identificationName);
}

void DragonEntertainerData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    EntertainerData::AddBrick(construction, entity);
    construction.AddBrick(DragonEntertainerBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> DragonEntertainerData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::TrophyDecorationBonus) return CardStat{.perLevel = &trophyDecoBoost, .otherwise = 0};
    return EntertainerData::FindStat(stat);
}

}  // namespace Kelvane::Orvo
