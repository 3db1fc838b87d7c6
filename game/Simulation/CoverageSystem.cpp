/*
 * Works out which share of the park each service reaches. Some services are measured by path tiles
 * that the ReachMap calls served, others by the entities they help, such as cash registers near an
 * info booth. GetCoverage picks the measure for each type and can count an entity in the player's
 * hand as already placed; the public overloads differ just in passing one. Two small helpers,
 * GetShareOfPaths and GetShareOf, do the counting and decide what an empty park gives. The public
 * queries by block use the ReachMap directly.
 */
#include "game/Simulation/CoverageSystem.h"

#include <algorithm>
#include <functional>
#include <initializer_list>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Simulation/ReachMap.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

namespace {

// Lies outside the range from 0 to 1, so that a caller can tell a locked service from one that
// reaches nothing.
constexpr float ERROR_ON_LEVEL_CHECK = -1;

using Test = std::function<bool(const ParkEntity&)>;
using TileTest = std::function<bool(Point)>;

float GetShareOfPaths(const TileTest& isServed) {
    const World* const world = World::Instance();
    // Also protects the callers' tests: they capture ReachMap::Instance() before this check, and
    // use it without asking whether it is null. Without the check they would go through a null
    // pointer.
    if (!world || !ReachMap::HasInstance()) return 0;
    int32_t served = 0, all = 0;
    for (const auto& [tile, block] : world->GetPathFindingBlocks()) {
        ++all;
        served += isServed(tile);
    }
    // 50 served tiles of 200 give 0.25. A world without paths gives 0 and no division by zero.
    return all ? static_cast<float>(served) / static_cast<float>(all) : 0;
}
// Of the paths that one of these services reaches.
float GetShareOfPaths(std::initializer_list<CoverageTypeEnum> types) {
    // The captured list is just a view of the caller's braces, so this test must not be kept
    // beyond the call. A tile that several of the types reach counts once.
    return GetShareOfPaths([types, map = ReachMap::Instance()](Point tile) {
        return std::ranges::any_of(types, [&](CoverageTypeEnum type) { return map->IsServed(type, tile); });
    });
}

int32_t GetUnlockLevel(CoverageTypeEnum type) {
    const auto levels = SimulationParameters::Row<CoverageLevelUnlockData>();
    switch (type) {
        case CoverageTypeEnum::Infobooth:
            return levels->infoboothLevelUnlock;
        case CoverageTypeEnum::Janitor:
            return levels->janitorLevelUnlock;
        case CoverageTypeEnum::Maintenance:
            return levels->maintenanceLevelUnlock;
        case CoverageTypeEnum::Entertainer:
            return levels->entertainerLevelUnlock;
        // Types without a level of their own count as unlocked from 0 on.
        default:
            return 0;
    }
}

// The share of the entities that are helped, in a park without any the given one.
float GetShareOf(
    const std::vector<std::shared_ptr<ParkEntity>>& entities, const Test& isHelped, float withoutAny,
    const Test& counts = [](const ParkEntity&) { return true; }) {
    // With nothing to help there is no share to work out, so the caller decides whether that means
    // full or no coverage.
    if (entities.empty()) return withoutAny;
    int32_t helped = 0, all = 0;
    for (const auto& entity : entities) {
        // What doesn't count is left out of both numbers. Of 8 rides where 6 count and 3 of these
        // are helped, the share is 0.5, not 0.375.
        if (!counts(*entity)) continue;
        ++all;
        helped += isHelped(*entity);
    }
    // Entities may be there and yet none of them count, which is treated like an empty list.
    return all ? static_cast<float>(helped) / static_cast<float>(all) : withoutAny;
}

// Used as the value for a park with nothing to help: full coverage if at least one such booth is
// connected to the entrance, else none.
float IsAnyConnected(const std::vector<std::shared_ptr<ParkEntity>>& entities) {
    return std::ranges::any_of(entities, [](const auto& entity) { return entity->ConnectedToEntrance(); }) ? 1 : 0;
}

// `inHand`, or none, counts as if it stood where it is held.
float GetCoverage(CoverageTypeEnum type, const ParkEntity* inHand) {
    const Park* const park = Park::Instance();
    if (!park) return 0;
    // Comes after the check for a park, so outside a park the result is 0 even for a locked
    // service.
    if (Account::GetPlayerLevel() < GetUnlockLevel(type)) return ERROR_ON_LEVEL_CHECK;
    // False for each entity when nothing is held, so the cases below need no separate path for
    // that.
    const auto isNearHand = [inHand](const ParkEntity& entity) {
        return inHand && InfluenceBrick::IsWithinInfluenceRange(entity, *inHand);
    };
    switch (type) {
        case CoverageTypeEnum::Infobooth:
            return GetShareOf(
                park->GetAllCollectableEntities(),
                [&](const ParkEntity& entity) {
                    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
                    // An entity without this brick still counts as one that is not helped.
                    return cashRegister && (cashRegister->IsInfluencedByInfoBooth() || isNearHand(entity));
                },
                IsAnyConnected(park->GetEntities(type)));
        case CoverageTypeEnum::Collector:
            return GetShareOf(
                park->GetAllCollectableEntities(),
                [&](const ParkEntity& entity) {
                    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
                    return cashRegister && (cashRegister->IsInfluencedByCollectorBooth() || isNearHand(entity));
                },
                IsAnyConnected(park->GetFilteredEntities(&ParkEntityIdentityHelper::IsCollectorBooth)));
        // The last argument drops rides without a BreakableBrick. GetShareOf asks it first, which
        // is why the test can use the brick without checking for null.
        case CoverageTypeEnum::Maintenance:
            return GetShareOf(
                park->GetAllRides(),
                [&](const ParkEntity& entity) {
                    return entity.GetBrick<BreakableBrick>()->IsInfluencedByMechanicalBooth() || isNearHand(entity);
                },
                IsAnyConnected(park->GetEntities(type)),
                [](const ParkEntity& entity) { return entity.GetBrick<BreakableBrick>() != nullptr; });
        case CoverageTypeEnum::GiftTreeProp:
        case CoverageTypeEnum::CanadaFirework:
            // A firework prop also counts for the gift tree, but a gift tree does not count for
            // the firework. Without rides the coverage is full.
            return GetShareOf(
                park->GetAllRides(),
                [&](const ParkEntity& entity) {
                    const auto* const decorated = entity.GetBrick<DecoratedBrick>();
                    return decorated && (decorated->IsInfluencedByCanadaFireworkProp() || isNearHand(entity) ||
                                         (type == CoverageTypeEnum::GiftTreeProp && decorated->IsInfluencedByGiftTreeProp()));
                },
                1);
        case CoverageTypeEnum::Pomwick:  // his props help nobody
            return park->GetAllRidesCount() ? 0 : 1;
        case CoverageTypeEnum::AllFlatRidesAndCoasters:
            // The water park has its own set of rides, so the types that add up to this one depend
            // on the park being played.
            return SystemManager::IsPlayingWaterPark() ? GetShareOfPaths({CoverageTypeEnum::Coasters, CoverageTypeEnum::WaterParkRides})
                                                       : GetShareOfPaths({CoverageTypeEnum::Coasters, CoverageTypeEnum::FamilyRides,
                                                                          CoverageTypeEnum::JuniorRides, CoverageTypeEnum::ThrillRides});
        default:
            return GetShareOfPaths([&, map = ReachMap::Instance()](Point tile) {
                // The map leaves out the held entity, whose reach there belongs to its old place,
                // and CanInfluence then adds the tiles that it reaches from the hand. Without the
                // first step a moved entity would count in both places.
                return map->IsServed(type, tile, inHand) || (inHand && inHand->CanInfluence(tile));
            });
    }
}

}  // namespace

bool CoverageSystem::IsWorldBlockCoveredForType(CoverageTypeEnum type, const WorldBlock& block) {
    const ReachMap* const map = ReachMap::Instance();
    return map && map->IsServed(type, block.index);
}

ParkEntity* CoverageSystem::GetFirstParkEntityCoveringBlock(CoverageTypeEnum type, const WorldBlock& block) {
    // Asks the map first, so entities are searched just for a served tile.
    if (!IsWorldBlockCoveredForType(type, block)) return nullptr;
    // The first match in the park's order is returned, which need not be the nearest. The result
    // can be none even for a served tile, if no entity passes these tests.
    for (const auto& entity : Park::Instance()->GetEntities(type))
        if (entity->ConnectedToEntrance() && entity->IsOpen() && entity->CanInfluence(block.index)) return entity.get();
    return nullptr;
}

std::vector<WorldBlock*> CoverageSystem::GetPathTilesCoveredByService(CoverageTypeEnum type, const ParkEntity* without) {
    std::vector<WorldBlock*> covered;
    const World* const world = World::Instance();
    const ReachMap* const map = ReachMap::Instance();
    if (!world || !map) return covered;
    // Goes over the whole grid, not just the paths, which GetWorldCoverageForType relies on when
    // it divides by the area.
    for (int32_t x = 0; x < world->WorldWidthSize(); ++x)
        for (int32_t y = 0; y < world->WorldHeightSize(); ++y)
            if (map->IsServed(type, {x, y}, without)) covered.push_back(world->GetBlock({x, y}));
    return covered;
}

float CoverageSystem::GetCoverageForType(CoverageTypeEnum type) { return GetCoverage(type, nullptr); }
float CoverageSystem::GetCoverageForType(CoverageTypeEnum type, const ParkEntity& inHand) { return GetCoverage(type, &inHand); }

// Unlike GetCoverageForType it has no level check, so it never gives -1, and it measures booths by
// tiles too.
float CoverageSystem::GetPathCoverageForType(CoverageTypeEnum type) { return GetShareOfPaths({type}); }

float CoverageSystem::GetWorldCoverageForType(CoverageTypeEnum type) {
    const World* const world = World::Instance();
    if (!world) return 0;
    // Entertainers are exempt from the level check here, though GetCoverage applies it to them.
    if (type != CoverageTypeEnum::Entertainer && Account::GetPlayerLevel() < GetUnlockLevel(type)) return ERROR_ON_LEVEL_CHECK;
    // 40 covered tiles in a world of 20 by 20 give 0.1.
    return static_cast<float>(GetPathTilesCoveredByService(type).size()) /
           static_cast<float>(world->WorldWidthSize() * world->WorldHeightSize());
}

// A path tile in reach of both types counts once, so the two shares are not added up.
float CoverageSystem::GetThrillAndCoasterCoverage() { return GetShareOfPaths({CoverageTypeEnum::Thrill, CoverageTypeEnum::Coasters}); }

}  // namespace Kelvane::Orvo
