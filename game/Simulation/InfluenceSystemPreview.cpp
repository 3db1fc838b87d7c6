// What the player sees of an entity's influence while it is selected or in the hand.
#include <algorithm>
#include <typeinfo>

#include "engine/core/Numbers.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/PlacementIndicatorData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/PlainBricks.h"
#include "game/Park/Bricks/RealCoverageBrick.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Entities/InfluenceTooltipFactory.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityGuides.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/Park.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/Simulation/InfluenceSystemTypes.h"

namespace Kelvane::Orvo {

namespace {

// The first tints those that the shown entity helps, the second, with the level below, those that
// others of its kind help.
constexpr engine::Color INFLUENCED_RIDE_TINT_COLOR{0, 0.73f, 0.75f, 1}, INFLUENCED_TYPE_RIDE_TINT_COLOR{1, 1, 1, 1};
constexpr float INFLUENCED_TYPE_RIDE_LEVEL = 0.6f;

// A resto counts even without an influence brick. ShowInfluenceAndCoverage asks this both for the
// shown entity and for the others of its kind.
bool HasFrame(const ParkEntity& entity) {
    return entity.HasBrick(InfluenceBrick::TYPE) || entity.HasBrick(PlainBricks::RestoBrick) || entity.HasBrick(RealInfluenceBrick::TYPE);
}

// Of the entities that are influenced now, those that would earn more by the theme or the kind of the one in hand.
std::vector<std::shared_ptr<ParkEntity>> GetHighlightedEntitiesInRange(const ParkEntity& entity, const PlacementIndicatorData& indicator) {
    // Only InfluenceBrick is read here; without it nobody is highlighted. Those with a
    // RealInfluenceBrick get their list in UpdateHighlightedRides.
    const auto* const brick = entity.GetBrick<InfluenceBrick>();
    auto influenced = brick ? brick->GetListOfInfluencedEntities() : std::vector<std::shared_ptr<ParkEntity>>{};
    // With the flag set, only those stay whose CollectableBrick accepts the bonus from this
    // entity. Of three influenced ones, where one has no such brick and one isn't affected, one is
    // left. Without the flag the list stays whole.
    if (indicator.hasThemeOrSeasonBonus)
        std::erase_if(influenced, [&](const auto& other) {
            const auto* const cashRegister = other->template GetBrick<CollectableBrick>();
            return !cashRegister || !cashRegister->CanBeAffectedByThemedOrTypeBonus(entity);
        });
    return influenced;
}

void ShowTooltip(ParkEntity& entity, const std::string& icon, const std::string& text) {
    InfluenceTooltipFactory::CreateDisplayTooltip(entity, engine::Assets::Load<engine::Picture>(icon), text);
}

}  // namespace

// ---- For the editor

void InfluenceSystem::ShowAreaOfInfluence(ParkEntity& currentEntity) {
    // This has to come first, since it also empties shownEntity: called after the next line, it
    // would forget the new entity at once. HandleEvent passes the entity that is shown already,
    // which is then built up anew.
    StoppedVisualizingParkEntity();
    shownEntity = &currentEntity;
    DisplayRevenueToolTipIfNeeded(currentEntity);
    // Marks, frames and highlights are made here only if the entity hasn't taken over its display
    // itself.
    if (!currentEntity.StartDisplay()) ShowInfluenceAndCoverage(currentEntity);
}

void InfluenceSystem::CreatePathInfluenceArea(ParkEntity& parkEntity) {
    if (parkEntity.UpdateDisplay()) return;
    // Marks and frames belong to the old place, so they are removed and made anew. The highlighted
    // rides are kept, since HighlightRides compares them with the new list and changes only what
    // differs.
    HideInfluenceAndCoverage();
    ShowInfluenceAndCoverage(parkEntity);
}

void InfluenceSystem::StoppedVisualizingParkEntity() {
    // The reference is emptied before the entity is told to stop, so shownEntity is already null
    // during these calls. With nothing shown the block is skipped and the clearing below still
    // runs, so calling this twice in a row is fine.
    if (ParkEntity* const entity = std::exchange(shownEntity, nullptr).Get()) {
        entity->StopDisplay();
        InfluenceTooltipFactory::TryHideTooltip(*entity);
    }
    HideInfluenceAndCoverage();  // also when it has gone, since the marks are the park's
    StopAndClearHighlightedRides();
}

// ---- Marks and frames

void InfluenceSystem::ShowInfluenceAndCoverage(ParkEntity& entity) {
    const PlacementIndicatorTypeEnum type = GetIndicator(entity).placementIndicatorType;
    const bool isResto = entity.card && entity.card->cardType == CardTypeEnum::Resto;
    const bool marksPaths =
        type == PlacementIndicatorTypeEnum::PathCoverage || type == PlacementIndicatorTypeEnum::InfluenceOthersAndCoverage;
    if (marksPaths) PlacePathCoverageTiles(entity);
    // A resto frames the others of its kind whatever its indicator says. For the rest, None and
    // PathCoverage frame no others.
    if ((type != PlacementIndicatorTypeEnum::None && type != PlacementIndicatorTypeEnum::PathCoverage) || isResto) {
        for (const auto& other : GetInfluencersOfSameKind(entity))
            if (other.get() != &entity && HasFrame(*other)) frames.ShowOther(*other);
    }
    // The own frame comes after the others because their height grows with the number framed so
    // far: the first of them lies at step 0, the second at 0.001. One that only covers paths has
    // no brick for HasFrame and gets its frame through marksPaths.
    if (HasFrame(entity) || marksPaths) frames.ShowOwn(entity);
    UpdateHighlightedRides(entity);
}

// Green: a path that is served, red: one that is not, white: served ground without a path. What only this entity serves has its frame.
void InfluenceSystem::PlacePathCoverageTiles(const ParkEntity& entity) {
    const World* const world = World::Instance();
    if (!world || !entity.card) return;
    const auto mark = [&](const WorldBlock& block, TileColor color) {
        marks.Add(block.Get3DPosition() + engine::UP * MARKS_HEIGHT, color);
    };
    std::vector<WorldBlock*> covered = CoverageSystem::GetPathTilesCoveredByService(GetCoverageType(entity), &entity);
    // Sorted by address, only because the binary searches below need it.
    std::ranges::sort(covered);
    for (const WorldBlock* const block : covered) mark(*block, block->IsWalkablePath() ? TileColor::Green : TileColor::White);
    const int32_t range = entity.GetStatValue(StatEnum::CoverageRange);
    std::vector<WorldBlock*> served = world->GetWorldBlocks(entity.PositionInGrid(), entity.GetCurrentSizing(), range);
    std::ranges::sort(served);
    // Second pass, over the paths that the first one didn't mark: cyan if they lie in the range of
    // this entity, red if not. Of ten walkable paths with six covered and three more in range, six
    // are green, three cyan and one red.
    for (const auto& [index, block] : world->GetPathFindingBlocks()) {
        if (!block->IsWalkablePath() || std::ranges::binary_search(covered, block)) continue;
        const bool isServed = std::ranges::binary_search(served, block);
        mark(*block, isServed ? TileColor::Cyan : TileColor::Red);
        // One red path is enough, and later ones in range don't take it back.
        hasPathsOutOfReach |= !isServed;
    }
}

void InfluenceSystem::HideInfluenceAndCoverage() {
    marks.Clear();
    frames.Clear();
    // PlacePathCoverageTiles can only set this, so without the reset it would stay true after a
    // move to where all paths are reached.
    hasPathsOutOfReach = false;
}

// Finds the others to frame and whose rides to tint pale; the first rule that fits decides. The
// result can hold the entity itself, so both callers skip it.
std::vector<std::shared_ptr<ParkEntity>> InfluenceSystem::GetInfluencersOfSameKind(const ParkEntity& entity) {
    const Park* const park = Park::Instance();
    if (!park || !entity.card) return {};
    if (const auto* const brick = entity.GetBrick<RealInfluenceBrick>()) return GetInfluencingTypeEntities(brick->GetInfluencingStat());
    if (entity.IsInfoBooth()) return park->GetEntities(CoverageTypeEnum::Infobooth);
    if (entity.IsMaintenance()) return park->GetEntities(CoverageTypeEnum::Maintenance);
    using namespace ParkEntityIdentityHelper;
    const BaseCardData& card = *entity.card;
    // Only these kinds have companions by card; for anything else the list is empty.
    if (!IsCollectorBooth(entity) && !IsGiftTreeDecoration(entity) && !IsCanadaFirework(entity) && !IsGiantWheel(entity) &&
        !IsRevenueBooster(entity) && !IsDragonEntertainer(entity) && !IsResto(card))
        return {};
    return park->GetFilteredEntities([&card](const ParkEntity& other) {
        // The same cardType alone isn't enough: the class of the card record must match too.
        return other.card && other.card->cardType == card.cardType && typeid(*other.card) == typeid(card);
    });
}

// ---- Whom it helps

void InfluenceSystem::UpdateHighlightedRides(ParkEntity& entity) {
    // Works out whom the entity helps where it is now, with which icon and text, and leaves the
    // drawing to HighlightRides. A RealInfluenceBrick brings its own targets, icon and text;
    // without one the type of the indicator decides.
    const PlacementIndicatorData indicator = GetIndicator(entity);
    const int32_t coverage = GetCoverage(entity);
    const std::string ownText = GetPlacementIndicatorText(entity, indicator.toolTipTextType, coverage);
    std::vector<std::shared_ptr<ParkEntity>> influenced;
    std::string icon, text;
    bool hasTooltips = false;
    if (const auto* const brick = entity.GetBrick<RealInfluenceBrick>()) {
        for (ParkEntity* const other : brick->GetInfluencedEntities()) influenced.push_back(engine::Shared(other));
        const int32_t value = brick->GetModifierValue();
        // Durability is a time, so its value is written as minutes. Without Localization the bare
        // number is used, as for all other stats: 30 gives "30".
        const bool isTime = brick->GetStatToModify() == StatEnum::Durability && Localization::HasInstance();
        text = BaseCardData::GetStatModifierValueText(
            brick->GetModificationType(), isTime ? Localization::Instance()->StringFormatMinutes(value) : std::to_string(value));
        icon = brick->GetModifierSprite();
        hasTooltips = brick->ShouldDisplayStat();
        // One that also covers something shows its own indicator text on itself, apart from the
        // modifier text that goes to those it helps.
        if (entity.HasBrick(RealCoverageBrick::TYPE)) ShowTooltip(entity, indicator.icon, ownText);
    } else {
        DisplayRevenueToolTipIfNeeded(entity);
        switch (indicator.placementIndicatorType) {
            case PlacementIndicatorTypeEnum::PathCoverage:
                ShowTooltip(entity, indicator.icon, ownText);
                break;
            case PlacementIndicatorTypeEnum::InfluenceOthers:
            case PlacementIndicatorTypeEnum::InfluenceOthersAndCoverage:
                // Collectors tint those they help but put no text on them. The same goes for
                // OnSelf, which enters below and leaves hasTooltips false.
                hasTooltips = !entity.HasStat(StatEnum::IsCollector);
                [[fallthrough]];
            case PlacementIndicatorTypeEnum::OnSelf:
                influenced = GetHighlightedEntitiesInRange(entity, indicator);
                icon = indicator.icon;
                text = ownText;
                break;
            default:
                break;
        }
    }
    // Called with an empty list too, since that is what takes the tints off rides that are no
    // longer helped.
    HighlightRides(entity, influenced, hasTooltips, icon, text);
}

void InfluenceSystem::HighlightRides(const ParkEntity& entity, const std::vector<std::shared_ptr<ParkEntity>>& influenced, bool hasTooltips,
                                     const std::string& icon, const std::string& text) {
    // Drops the rides that are no longer influenced and the references whose entity has gone; the
    // rest keep their tint. Going from A and B to B and C, A loses tint and tooltip here, B stays,
    // and C is added in the next loop.
    std::erase_if(highlightedRides, [&](const engine::Ref<ParkEntity>& ride) {
        if (ride && std::ranges::find(influenced, ride.Get(), &std::shared_ptr<ParkEntity>::get) != influenced.end()) return false;
        if (ride) {
            ride->RemoveTint();
            InfluenceTooltipFactory::TryHideTooltip(*ride);
        }
        return true;
    });
    for (const auto& ride : influenced) {
        if (ride.get() == &entity) continue;
        if (std::ranges::find(highlightedRides, engine::Ref<ParkEntity>(ride)) == highlightedRides.end()) {
            ride->Tint(INFLUENCED_RIDE_TINT_COLOR, 0.35f);
            highlightedRides.push_back(ride);
        }
        // Also for rides that were highlighted before, so that a changed icon or text reaches
        // them.
        if (hasTooltips) ShowTooltip(*ride, icon, text);
    }

    // Paler, those that others of its kind help already.
    for (const auto& other : GetInfluencersOfSameKind(entity)) {
        if (other.get() == &entity) continue;
        std::vector<engine::Ref<ParkEntity>> helped;
        // RealInfluenceBrick goes first if both are there. The two bricks hand out different kinds
        // of pointers, so both lists are turned into references.
        if (const auto* const brick = other->GetBrick<RealInfluenceBrick>())
            for (ParkEntity* const ride : brick->GetInfluencedEntities()) helped.emplace_back(ride);
        else if (const auto* const plain = other->GetBrick<InfluenceBrick>())
            for (const auto& ride : plain->GetListOfInfluencedEntities()) helped.emplace_back(ride);
        for (const engine::Ref<ParkEntity>& ride : helped) {
            // The stronger tint wins, so this has to run after highlightedRides has been brought
            // up to date. A ride that has just lost the strong tint above can get the pale one
            // here in the same call.
            if (ride == &entity || std::ranges::find(highlightedRides, ride) != highlightedRides.end()) continue;
            ride->Tint(INFLUENCED_TYPE_RIDE_TINT_COLOR, INFLUENCED_TYPE_RIDE_LEVEL);
            // Tinted at each pass but listed once, so that StopAndClearHighlightedRides can find
            // it again.
            if (std::ranges::find(ridesCoveredByInfluenceType, ride) == ridesCoveredByInfluenceType.end())
                ridesCoveredByInfluenceType.push_back(ride);
        }
    }
}

// A ride can be in both lists, if it was pale first and the entity was then moved to where it
// helps it. Its tint is then removed twice.
void InfluenceSystem::StopAndClearHighlightedRides() {
    for (const engine::Ref<ParkEntity>& ride : highlightedRides) {
        if (!ride) continue;
        ride->RemoveTint();
        InfluenceTooltipFactory::TryHideTooltip(*ride);
    }
    // No tooltips to hide here: the pale ones were given none by HighlightRides.
    for (const engine::Ref<ParkEntity>& ride : ridesCoveredByInfluenceType)
        if (ride) ride->RemoveTint();
    highlightedRides.clear();
    ridesCoveredByInfluenceType.clear();
}

// ---- Numbers

void InfluenceSystem::DisplayRevenueToolTipIfNeeded(ParkEntity& parkEntityBeingEdited) {
    const auto* const cashRegister = parkEntityBeingEdited.GetBrick<CollectableBrick>();
    const Localization* const texts = Localization::Instance();
    // Without a CollectableBrick or without Localization this is 0, and then nothing is shown. The
    // test below therefore also makes sure that texts isn't null where it is used.
    const int32_t revenue = cashRegister && texts ? cashRegister->GetHourlyRevenue() : 0;
    if (revenue > 0)
        ShowTooltip(parkEntityBeingEdited, "SmallStatIcons/HourlyRevenue",
                    texts->StringFormatGameCurrency(static_cast<float>(revenue)) + " /h");
}

// Only Coverage uses coverageValue; the other kinds read the stats of the entity. With a
// Decoration of 10 and a DecorationBonus of 5 the text is "+15%".
std::string InfluenceSystem::GetPlacementIndicatorText(const ParkEntity& entity, ToolTipTextTypeEnum textType, int32_t coverageValue) {
    const auto stat = [&entity](StatEnum which) { return entity.GetStatValue(which); };
    switch (textType) {
        case ToolTipTextTypeEnum::Coverage:
            return engine::Format("{0}%", coverageValue);
        case ToolTipTextTypeEnum::Decoration:
            return engine::Format("+{0}%", stat(StatEnum::Decoration) + stat(StatEnum::DecorationBonus));
        case ToolTipTextTypeEnum::Excitement:
            return engine::Format("+{0}%", stat(StatEnum::ExcitementBonus));
        case ToolTipTextTypeEnum::Revenue:
            return engine::Format("+{0}%", stat(StatEnum::RevenueBonus));
        case ToolTipTextTypeEnum::Durability:
            // Without Localization the text is empty, with no plus sign left standing alone.
            return Localization::HasInstance() ? "+" + Localization::Instance()->StringFormatMinutes(stat(StatEnum::DurabilityBonus)) : "";
        case ToolTipTextTypeEnum::CorporationCoins:
            return engine::Format("+{0}", stat(StatEnum::CorpCoinGeneration));
        case ToolTipTextTypeEnum::NauseaReduction:
            // The minus is part of the format, so the sign of the stat is dropped first: both 5
            // and -5 give "-5".
            return engine::Format("-{0}", std::abs(stat(StatEnum::NauseaReduction)));
        case ToolTipTextTypeEnum::None:
            break;
    }
    // Reached for None and for a value that has no case above.
    return {};
}

}  // namespace Kelvane::Orvo
