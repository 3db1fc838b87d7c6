/*
 * Shows on the ground where an entity acts, in one of two ways chosen by its data. GridWithPaths
 * colours tiles by who covers them, comparing the entity's own range with the tiles CoverageSystem
 * reports for the same service; Grid draws frames around the entities that share the influence.
 * Every start or update clears the earlier marks and frames and builds them anew.
 */
#include "game/Park/Bricks/AreaOfEffectDisplayBrick.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/Simulation/InfluenceSystemTypes.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<AreaOfEffectDisplayBrick, AreaOfEffectDisplayBrickData>();

namespace {

// Translates the displayed stat into the service CoverageSystem is asked about; a stat that is no
// coverage gives None.
CoverageTypeEnum GetCoverageType(StatEnum stat) {
    switch (stat) {
        case StatEnum::BathroomCoverage:
            return CoverageTypeEnum::Bathroom;
        case StatEnum::InformationCoverage:
            return CoverageTypeEnum::Infobooth;
        case StatEnum::JanitorCoverage:
            return CoverageTypeEnum::Janitor;
        case StatEnum::MaintenanceCoverage:
            return CoverageTypeEnum::Maintenance;
        case StatEnum::EntertainerCoverage:
            return CoverageTypeEnum::Entertainer;
        default:
            return CoverageTypeEnum::None;
    }
}

}  // namespace

AreaOfEffectDisplayBrick::AreaOfEffectDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                                   std::shared_ptr<const AreaOfEffectDisplayBrickData> data)
    : DisplayBrick(entity, std::move(card)), data(std::move(data)) {}

void AreaOfEffectDisplayBrick::StartDisplay() {
    // Clearing first lets UpdateDisplay call this repeatedly without marks piling up. Types other
    // than the two handled below leave the display empty.
    StopDisplay();
    if (data->areaOfEffectType == AreaOfEffectTypeEnum::GridWithPaths) MarkPaths();
    if (data->areaOfEffectType != AreaOfEffectTypeEnum::Grid) return;
    // The entity itself is skipped here, since it gets its own kind of frame afterwards.
    for (const auto& other : InfluenceSystem::GetInfluencingTypeEntities(data->statToDisplay))
        if (other.get() != &Entity()) frames.ShowOther(*other);
    frames.ShowOwn(Entity());
}

void AreaOfEffectDisplayBrick::UpdateDisplay() { StartDisplay(); }

// Its own reach in cyan with the paths in it green; elsewhere green paths are served by others and red ones by nobody.
void AreaOfEffectDisplayBrick::MarkPaths() {
    const World* const world = World::Instance();
    if (!world) return;
    const int32_t range = Entity().GetStatValue(StatEnum::CoverageRange);
    std::vector<WorldBlock*> own = world->GetWorldBlocks(Entity().PositionInGrid(), Entity().GetCurrentSizing(), range);
    std::vector<WorldBlock*> others = CoverageSystem::GetPathTilesCoveredByService(GetCoverageType(data->statToDisplay), &Entity());
    // Both lists are sorted by pointer because the binary searches below need it; the order has no
    // meaning on the ground.
    std::ranges::sort(own);
    std::ranges::sort(others);
    const auto mark = [&](const WorldBlock& block, TileColor color) {
        marks.Add(block.Get3DPosition() + engine::UP * InfluenceSystem::MARKS_HEIGHT, color);
    };
    // Tiles with a park entity on them get no mark but stay in the list, so the later passes still
    // treat them as covered.
    for (const WorldBlock* const block : own)
        if (!block->HasParkEntity()) mark(*block, block->IsWalkablePath() ? TileColor::Green : TileColor::Cyan);
    // A tile in both lists was dealt with as the entity's own and is not marked twice. Tiles only
    // others cover turn white unless they are walkable paths.
    for (const WorldBlock* const block : others)
        if (!std::ranges::binary_search(own, block)) mark(*block, block->IsWalkablePath() ? TileColor::Green : TileColor::White);
    // What remains are walkable paths in neither list. This pass has to look at all path-finding
    // blocks, as uncovered tiles appear in no coverage result.
    for (const auto& [index, block] : world->GetPathFindingBlocks())
        if (block->IsWalkablePath() && !std::ranges::binary_search(own, block) && !std::ranges::binary_search(others, block))
            mark(*block, TileColor::Red);
}

void AreaOfEffectDisplayBrick::StopDisplay() {
    marks.Clear();
    frames.Clear();
}

}  // namespace Kelvane::Orvo
