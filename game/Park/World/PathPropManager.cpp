/*
 * Decides from the shapes of the paths which furniture belongs on which side of a tile, and brings
 * the scene in line with that. MakePlan works out the whole plan anew, with FurnishRun for
 * straight stretches and FurnishTile for the rest. PlaceProps then compares it with `props`, keeps
 * what matches, has Build make what is lacking and destroys what is left over.
 */
#include "game/Park/World/PathPropManager.h"

#include <array>

#include "engine/core/Log.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

namespace {

// The height is that of the paths in ParkTilesMeshCombiner; if they differ, the props float or
// sink.
constexpr float TO_THE_EDGE = 3.9f, PATH_HEIGHT = 0.25f;
constexpr std::array<engine::Vector3, 4> SIDES{{{-1, 0, 0}, {0, 0, 1}, {1, 0, 0}, {0, 0, -1}}};  // in quarter turns from the West

// Guests come in between the pillars of the gate.
PathShape ShapeOf(const WorldBlock* path) {
    // Anything else has the shape None, which gets no furniture and ends a run.
    return path && path->IsWalkablePath() && !path->IsParkEntranceTile() ? path->GetPathShape() : PathShape{};
}
bool IsStraight(PathShape shape) { return shape.type == TileTypeForPathProp::Straight || shape.type == TileTypeForPathProp::StraightFull; }
// Unturned, a straight path runs North and South. A half turn leaves it on the same axis, so just
// odd turns go along x.
Point StepAlong(PathShape shape) { return static_cast<int32_t>(shape.orientation) % 2 ? Point{1, 0} : Point{0, 1}; }

}  // namespace

// ---- What belongs where

// Along a path two benches and two lamps take turns. At the edge of a wide one every second lamp has a banner.
void PathPropManager::FurnishRun(const World& world, const WorldBlock& first, Plan& plan) {
    const PathShape shape = ShapeOf(&first);
    const Point step = StepAlong(shape);
    const auto goesOnAt = [&](Point index) {
        const PathShape there = ShapeOf(world.GetBlock(index));
        return there.type == shape.type && StepAlong(there) == step;
    };
    // MakePlan calls this for each straight tile. Only the one with no like tile before it goes
    // on, so a run is planned once.
    if (goesOnAt(first.index - step)) return;
    // Goes by pairs of tiles. On a narrow run of 5, benches stand at tiles 0 and 2, lamps at 1 and
    // 3, and the last tile, having no partner, stays bare.
    for (Point at = first.index, next = at + step; goesOnAt(at); at = next + step, next = at + step) {
        const bool hasNext = goesOnAt(next);
        const auto put = [&](Point tile, PathPropType type, int32_t across) {
            // Asked of each tile, since tiles of one run may be turned by half and then have their
            // free side opposite.
            const int32_t side = (static_cast<int32_t>(ShapeOf(world.GetBlock(tile)).orientation) + across) % 4;
            plan[{tile.x, tile.y, side}] = type;
        };
        if (shape.type == TileTypeForPathProp::StraightFull) {
            put(at, PathPropType::BannerLamp, 0);
            if (hasNext) put(next, PathPropType::Lamp, 0);
        } else if (hasNext) {
            for (const int32_t across : {0, 2}) {
                put(at, PathPropType::Bench, across);
                put(next, PathPropType::Lamp, across);
            }
        }
    }
}

void PathPropManager::FurnishTile(const WorldBlock& path, Plan& plan) {
    const PathShape shape = ShapeOf(&path);
    const auto turn = static_cast<int32_t>(shape.orientation);
    // Turn 3 plus 2 is 5, which wraps to side 1.
    const auto put = [&](PathPropType type, int32_t side) { plan[{path.index.x, path.index.y, side % 4}] = type; };
    switch (shape.type) {
        case TileTypeForPathProp::StraightEnd:
            // An unturned end joins South, so side 1, the North, is the closed one.
            return put(PathPropType::BannerLamp, turn + 1);
        case TileTypeForPathProp::TShapeIntersection:
            return put(PathPropType::Bench, turn);
        case TileTypeForPathProp::TShapeFull01R:
            return put(PathPropType::GarbageCan, turn);
        case TileTypeForPathProp::TShapeFull01L:
            return put(PathPropType::GarbageCan, turn + 2);
        // One corner of four is enough.
        case TileTypeForPathProp::Corner:
            // With three turns the corner joins East and South, which leaves side 0, the West,
            // free.
            return turn == 3 ? put(PathPropType::BannerLamp, 0) : void();
        case TileTypeForPathProp::CornerFull:
            // With three turns this one joins North and East, so side 3, the South, is free.
            return turn == 3 ? put(PathPropType::BannerLamp, 3) : void();
        default:
            return;
    }
}

PathPropManager::Plan PathPropManager::MakePlan(const World& world) {
    Plan plan;
    for (const auto& [index, path] : world.GetPathFindingBlocks())
        IsStraight(ShapeOf(path)) ? FurnishRun(world, *path, plan) : FurnishTile(*path, plan);
    return plan;
}

// ---- What stands

engine::SceneObject& PathPropManager::Parent() {
    if (!pathPropsParent) pathPropsParent = &engine::SceneObject::Create("PathProps");
    return *pathPropsParent;
}

engine::Ref<engine::SceneObject> PathPropManager::Build(const World& world, const Place& place, PathPropType type) {
    // In the order of PathPropType, which is the index.
    static constexpr const char* MODELS[] = {"Path_Bench", "Path_Bin", "Path_Lamp", "Path_LampBanner"};
    const std::string model = std::string(MODELS[static_cast<size_t>(type)]) + (SystemManager::IsPlayingWaterPark() ? "WP" : "");
    const auto look = engine::Assets::Load<engine::Template>("Models/" + model);
    if (!look) {
        engine::LogError("PathPropManager - error loading path prop " + model);
        return nullptr;
    }
    const auto& [x, y, side] = place;
    engine::SceneObject& object = look->Instantiate(&Parent());
    object.SetPosition(world.GetPositionFromBlockIndex({x, y}) + SIDES[static_cast<size_t>(side)] * TO_THE_EDGE + engine::UP * PATH_HEIGHT);
    // The West side gives 270 degrees, the North 0.
    object.SetEulerAngles({0, static_cast<float>(90 * (side + 3) % 360), 0});  // it looks onto the path
    return &object;
}

void PathPropManager::PlaceProps(const World& world) {
    std::map<Place, PathProp> placed;
    for (const auto& [place, type] : MakePlan(world)) {
        const auto before = props.find(place);
        // A prop whose model failed to load has no object, so it is tried again each time.
        if (before != props.end() && before->second.type == type && before->second.object)
            placed.insert(props.extract(before));
        else
            placed[place] = {type, Build(world, place, type)};
    }
    RemoveAllPathProps();
    props = std::move(placed);
}

// The plan knows nothing of this: the next PlaceProps puts the props back if the path still calls
// for them.
void PathPropManager::RemovePathProp(Point tile) {
    for (int32_t side = 0; side < 4; ++side) {
        const auto prop = props.find({tile.x, tile.y, side});
        if (prop == props.end()) continue;
        if (prop->second.object) prop->second.object->Destroy();
        props.erase(prop);
    }
}
void PathPropManager::RemoveAllPathProps() {
    for (const auto& [place, prop] : props)
        if (prop.object) prop.object->Destroy();
    props.clear();
}
// Props are built below this parent, so it also covers those placed later.
void PathPropManager::SetPropsVisibility(bool isVisible) { Parent().SetActive(isVisible); }

}  // namespace Kelvane::Orvo
