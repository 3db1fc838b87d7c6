#include "game/Park/Bricks/AreaOfEffectDisplayBrick.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityGuides.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/Simulation/InfluenceTilePool.h"
#include "game/Simulation/Tile.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<AreaOfEffectDisplayBrick, AreaOfEffectDisplayBrickData>();

namespace {

constexpr engine::Color OWN_COLOR{0.42f, 0.87f, 1, 1}, OTHERS_COLOR{1, 1, 1, 1};
constexpr float TILE_ALTITUDE = 0.4f, FRAME_ALTITUDE_STEP = 0.001f;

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

ParkEntityGuides* GetGuides(const ParkEntity& entity) {
    ParkEntityComponent* const component = entity.GetComponent();
    return component ? &component->Guides() : nullptr;
}

}  // namespace

AreaOfEffectDisplayBrick::AreaOfEffectDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                                   std::shared_ptr<const AreaOfEffectDisplayBrickData> data)
    : DisplayBrick(entity, std::move(card)), data(std::move(data)) {}

void AreaOfEffectDisplayBrick::StartDisplay() {
    StopDisplay();
    if (data->areaOfEffectType == AreaOfEffectTypeEnum::GridWithPaths) MarkPaths();
    if (data->areaOfEffectType != AreaOfEffectTypeEnum::Grid) return;
    float altitude = 0;
    for (const auto& other : InfluenceSystem::GetInfluencingTypeEntities(data->statToDisplay)) {
        ParkEntityGuides* const guides = GetGuides(*other);
        if (!guides || other.get() == &Entity() || !(other->ConnectedToPath() || other->IsDecoration())) continue;
        guides->ShowAreaOfInfluence(false, OTHERS_COLOR, altitude);
        altitude += FRAME_ALTITUDE_STEP;
        entitiesDisplayingInfluence.push_back(other);
    }
    if (ParkEntityGuides* const guides = GetGuides(Entity())) guides->ShowAreaOfInfluence(true, OWN_COLOR);
    entitiesDisplayingInfluence.emplace_back(&Entity());
}

void AreaOfEffectDisplayBrick::UpdateDisplay() { StartDisplay(); }

// Its own reach in cyan with the paths in it green; elsewhere green paths are served by others and red ones by nobody.
void AreaOfEffectDisplayBrick::MarkPaths() {
    const World* const world = World::Instance();
    ParkManager* const park = ParkManager::Instance();
    if (!world || !park) return;
    const int32_t range = Entity().GetStatValue(StatEnum::CoverageRange);
    std::vector<WorldBlock*> own = world->GetWorldBlocks(Entity().PositionInGrid(), Entity().GetCurrentSizing(), range);
    std::vector<WorldBlock*> others = CoverageSystem::GetPathTilesCoveredByService(GetCoverageType(data->statToDisplay), &Entity());
    std::ranges::sort(own);
    std::ranges::sort(others);
    const auto mark = [&](const WorldBlock& block, TileColor color) {
        Tile& tile = park->TilePool().Get(block.Get3DPosition() + engine::UP * TILE_ALTITUDE);
        tile.SetTileColor(color);
        tile.SetIsVisible(true);
        tiles.emplace_back(&tile);
    };
    for (const WorldBlock* const block : own)
        if (!block->HasParkEntity()) mark(*block, block->IsWalkablePath() ? TileColor::Green : TileColor::Cyan);
    for (const WorldBlock* const block : others)
        if (!std::ranges::binary_search(own, block)) mark(*block, block->IsWalkablePath() ? TileColor::Green : TileColor::White);
    for (const auto& [index, block] : world->GetPathFindingBlocks())
        if (block->IsWalkablePath() && !std::ranges::binary_search(own, block) && !std::ranges::binary_search(others, block))
            mark(*block, TileColor::Red);
}

void AreaOfEffectDisplayBrick::StopDisplay() {
    if (ParkManager* const park = ParkManager::Instance())
        for (const engine::Ref<Tile>& tile : tiles) {
            if (!tile) continue;
            tile->SetIsVisible(false);
            park->TilePool().Return(*tile);
        }
    tiles.clear();
    for (const engine::Ref<ParkEntity>& entity : entitiesDisplayingInfluence)
        if (ParkEntityGuides* const guides = entity ? GetGuides(*entity) : nullptr) guides->HideInfluence();
    entitiesDisplayingInfluence.clear();
}

}  // namespace Kelvane::Orvo
