#include "game/Cardulum/Cards/PropData.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/CardStatModifiers.h"
#include "game/Cardulum/Cards/ReflectCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/FireworkBrick.h"
#include "game/Park/Bricks/HeartGeneratingPropBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/PropBrick.h"
#include "game/Park/Bricks/RevenueBoostBrick.h"

REFLECT_CARD(PropData, InfluenceablePEData, decoration)
REFLECT_CARD(GiftTreePropData, PropData, revenueBonus, hasThemeOrSeasonBonus)
REFLECT_CARD(HeartGeneratingPropData, PropData, heartGeneration, productionTime)
REFLECT_CARD_OF_TABLE(PropFireworkData, PropData, "PropFireworkData", emitStep, totalSteps, isParticlesColorCustomizable, saveStep,
                      saveColors, id, excitementBonus)
REFLECT_CARD_OF_TABLE(RevenueBoostingPropData, PropData, "ParkEntityRevenueBoostProps", revenueBonus, hasThemeOrSeasonBonus)
REFLECT_CARD(QuintoraLegendaryData, PropData, revenueBonus)
REFLECT_CARD(ColorData, BaseCardData, colorCode)
REFLECT_CARD(SkinData, BaseCardData, rideIdName, lockLocId)

namespace Kelvane::Orvo {

std::shared_ptr<engine::Picture> ColorData::GetImage() const {
    if (!customImage.empty()) return BaseCardData::GetImage();
    const auto white = splash ? nullptr : engine::Assets::Load<engine::Picture>("UI/Pictures/Splat");
    if (white) splash = white->Tinted(GetCardColor());
    return splash;
}

// A plain decoration counts for nothing in the simulation, others for what their kind does.
std::vector<CoverageTypeEnum> PropData::CoverageType() const {
    std::vector<CoverageTypeEnum> types = InfluenceablePEData::CoverageType();
    types.push_back(GetMainCoverage());
    return types;
}
void PropData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    InfluenceablePEData::AddBrick(construction, entity);
    construction.AddBrick(PropBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> PropData::FindStat(StatEnum stat) const {
    switch (stat) {
        case StatEnum::Decoration:
            return CardStat{&decoration, CardStatEnum::Decoration};
        case StatEnum::DecorationBonus:
            return CardStat{.otherwise = decorationBonus};
        case StatEnum::Theme:
            return theme != FilterEnum::None ? std::optional(CardStat{}) : std::nullopt;
        case StatEnum::Season:
            return seasonal != FilterEnum::None ? std::optional(CardStat{}) : std::nullopt;
        default:
            return InfluenceablePEData::FindStat(stat);
    }
}

std::optional<CardStat> GiftTreePropData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::RevenueBonus) return CardStat{&revenueBonus};
    return PropData::FindStat(stat);
}

int32_t HeartGeneratingPropData::ProductionTime(int32_t level) const {
    return CardStatModifierUtils::GetStatModifiedByScenarioTwists(cardType, CardStatEnum::ProductionTime,
                                                                  ValueAtLevel(productionTime, level).value_or(0));
}
void HeartGeneratingPropData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    PropData::AddBrick(construction, entity);
    construction.AddBrick(HeartGeneratingPropBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> HeartGeneratingPropData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::HeartGeneration) return CardStat{&heartGeneration};
    return PropData::FindStat(stat);
}

void PropFireworkData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    PropData::AddBrick(construction, entity);
    construction.AddBrick(FireworkBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> PropFireworkData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::ExcitementBonus) return CardStat{&excitementBonus};
    return PropData::FindStat(stat);
}

void RevenueBoostingPropData::AddBrick(ParkEntityConstruction& construction, ParkEntity& entity) {
    PropData::AddBrick(construction, entity);
    construction.AddBrick(RevenueBoostBrick::TYPE, engine::Shared(this), identificationName);
}
std::optional<CardStat> RevenueBoostingPropData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::RevenueBonus) return CardStat{.perLevel = &revenueBonus, .otherwise = 0};
    return PropData::FindStat(stat);
}

bool QuintoraLegendaryData::TryGetSeasonalOrThemedRevenueStatName(std::string& key) const {
    key = "RevenueBonusQuintoraLogo";
    return true;
}
std::optional<CardStat> QuintoraLegendaryData::FindStat(StatEnum stat) const {
    if (stat == StatEnum::RevenueBonus) return CardStat{&revenueBonus};
    return PropData::FindStat(stat);
}

}  // namespace Kelvane::Orvo
