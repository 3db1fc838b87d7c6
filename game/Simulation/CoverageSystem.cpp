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
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

namespace {

constexpr float ERROR_ON_LEVEL_CHECK = -1;

bool IsServing(CoverageTypeEnum type, const ParkEntity& entity) {
    const bool needsNoWay =
        type == CoverageTypeEnum::GiftTreeProp || type == CoverageTypeEnum::CanadaFirework || type == CoverageTypeEnum::Pomwick;
    return !entity.IsDisposed() && entity.IsOpen() && (needsNoWay || entity.ConnectedToEntrance());
}

std::vector<std::shared_ptr<ParkEntity>> GetServing(CoverageTypeEnum type) {
    const Park* const park = Park::Instance();
    if (!park || type == CoverageTypeEnum::None) return {};
    std::vector<std::shared_ptr<ParkEntity>> entities = park->GetEntities(type);
    std::erase_if(entities, [type](const auto& entity) { return !IsServing(type, *entity); });
    return entities;
}

// The tiles that some entities reach.
class Reach {
public:
    explicit Reach(const World& world) : size(world.Size()), tiles(static_cast<size_t>(size.x * size.y)) {}
    void Add(const ParkEntity& entity) {
        const int32_t range = entity.GetStatValue(StatEnum::CoverageRange);
        const Point from = entity.PositionInGrid(), footprint = entity.GetCurrentSizing();
        if (from.x < 0 || from.y < 0 || from.x >= size.x || from.y >= size.y) return;
        for (int32_t x = std::max(0, from.x - range); x < std::min(size.x, from.x + footprint.x + range); ++x)
            for (int32_t y = std::max(0, from.y - range); y < std::min(size.y, from.y + footprint.y + range); ++y) tiles[At({x, y})] = true;
    }
    bool Has(Point tile) const { return tiles[At(tile)]; }
    int32_t Count() const { return static_cast<int32_t>(std::ranges::count(tiles, true)); }

private:
    size_t At(Point tile) const { return static_cast<size_t>(tile.x * size.y + tile.y); }
    Point size;
    std::vector<bool> tiles;
};

Reach GetReach(const World& world, std::initializer_list<CoverageTypeEnum> types) {
    Reach reach(world);
    for (const CoverageTypeEnum type : types)
        for (const auto& entity : GetServing(type)) reach.Add(*entity);
    return reach;
}

float GetShareOfPaths(const World& world, const Reach& reach) {
    int32_t covered = 0, all = 0;
    for (const auto& [index, block] : world.GetPathFindingBlocks()) {
        ++all;
        covered += reach.Has(index);
    }
    return all ? static_cast<float>(covered) / static_cast<float>(all) : 0;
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
        default:
            return 0;
    }
}

// The share of the entities that are helped, in a park without any the given one.
using Test = std::function<bool(const ParkEntity&)>;
float GetShareOf(
    const std::vector<std::shared_ptr<ParkEntity>>& entities, const Test& isHelped, float withoutAny,
    const Test& counts = [](const ParkEntity&) { return true; }) {
    if (entities.empty()) return withoutAny;
    int32_t helped = 0, all = 0;
    for (const auto& entity : entities) {
        if (!counts(*entity)) continue;
        ++all;
        helped += isHelped(*entity);
    }
    return all ? static_cast<float>(helped) / static_cast<float>(all) : withoutAny;
}

float IsAnyConnected(const std::vector<std::shared_ptr<ParkEntity>>& entities) {
    return std::ranges::any_of(entities, [](const auto& entity) { return entity->ConnectedToEntrance(); }) ? 1 : 0;
}

// `inHand`, or none, counts as if it stood where it is held.
float GetCoverage(CoverageTypeEnum type, const ParkEntity* inHand) {
    const Park* const park = Park::Instance();
    const World* const world = World::Instance();
    if (!park || !world) return 0;
    if (Account::GetPlayerLevel() < GetUnlockLevel(type)) return ERROR_ON_LEVEL_CHECK;
    const auto isNearHand = [inHand](const ParkEntity& entity) {
        return inHand && InfluenceBrick::IsWithinInfluenceRange(entity, *inHand);
    };
    switch (type) {
        case CoverageTypeEnum::Infobooth:
            return GetShareOf(
                park->GetAllCollectableEntities(),
                [&](const ParkEntity& entity) {
                    const auto* const cashRegister = entity.GetBrick<CollectableBrick>();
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
            return GetShareOf(
                park->GetAllRides(),
                [&](const ParkEntity& entity) {
                    const auto* const decorated = entity.GetBrick<DecoratedBrick>();
                    return decorated && (decorated->IsInfluencedByCanadaFireworkProp() || isNearHand(entity) ||
                                         (type == CoverageTypeEnum::GiftTreeProp && decorated->IsInfluencedByGiftTreeProp()));
                },
                1);
        case CoverageTypeEnum::Pomwick:  // his props help nobody yet
            return park->GetAllRidesCount() ? 0 : 1;
        case CoverageTypeEnum::AllFlatRidesAndCoasters:
            return GetShareOfPaths(*world, SystemManager::IsPlayingWaterPark()
                                               ? GetReach(*world, {CoverageTypeEnum::Coasters, CoverageTypeEnum::WaterParkRides})
                                               : GetReach(*world, {CoverageTypeEnum::Coasters, CoverageTypeEnum::FamilyRides,
                                                                   CoverageTypeEnum::JuniorRides, CoverageTypeEnum::ThrillRides}));
        default:
            Reach reach = GetReach(*world, {type});
            if (inHand) reach.Add(*inHand);
            return GetShareOfPaths(*world, reach);
    }
}

}  // namespace

ParkEntity* CoverageSystem::GetFirstParkEntityCoveringBlock(CoverageTypeEnum type, const WorldBlock& block) {
    for (const auto& entity : GetServing(type))
        if (entity->CanInfluence(block.index)) return entity.get();
    return nullptr;
}

std::vector<WorldBlock*> CoverageSystem::GetPathTilesCoveredByService(CoverageTypeEnum type, const ParkEntity* without) {
    const World* const world = World::Instance();
    if (!world) return {};
    Reach reach(*world);
    for (const auto& entity : GetServing(type))
        if (entity.get() != without) reach.Add(*entity);
    std::vector<WorldBlock*> covered;
    for (int32_t x = 0; x < world->WorldWidthSize(); ++x)
        for (int32_t y = 0; y < world->WorldHeightSize(); ++y)
            if (reach.Has({x, y})) covered.push_back(world->GetBlock({x, y}));
    return covered;
}

float CoverageSystem::GetCoverageForType(CoverageTypeEnum type) { return GetCoverage(type, nullptr); }
float CoverageSystem::GetCoverageForType(CoverageTypeEnum type, const ParkEntity& inHand) { return GetCoverage(type, &inHand); }

float CoverageSystem::GetPathCoverageForType(CoverageTypeEnum type) {
    const World* const world = World::Instance();
    return world ? GetShareOfPaths(*world, GetReach(*world, {type})) : 0;
}

float CoverageSystem::GetWorldCoverageForType(CoverageTypeEnum type) {
    const World* const world = World::Instance();
    if (!world) return 0;
    if (type != CoverageTypeEnum::Entertainer && Account::GetPlayerLevel() < GetUnlockLevel(type)) return ERROR_ON_LEVEL_CHECK;
    return static_cast<float>(GetReach(*world, {type}).Count()) / static_cast<float>(world->WorldWidthSize() * world->WorldHeightSize());
}

float CoverageSystem::GetThrillAndCoasterCoverage() {
    const World* const world = World::Instance();
    return world ? GetShareOfPaths(*world, GetReach(*world, {CoverageTypeEnum::Thrill, CoverageTypeEnum::Coasters})) : 0;
}

int32_t CoverageSystem::GetLoveBirdShopCount() {
    const Park* const park = Park::Instance();
    if (!park) return 0;
    return static_cast<int32_t>(park->GetFilteredEntities([](const ParkEntity& entity) {
                                        return ParkEntityIdentityHelper::IsLoveBirdShop(entity) && entity.ConnectedToEntrance();
                                    })
                                    .size());
}

}  // namespace Kelvane::Orvo
