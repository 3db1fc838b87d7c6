#include "game/Park/World/PathPropManager.h"

#include <array>
#include <bit>

#include "engine/core/Log.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

namespace {

constexpr float TO_THE_EDGE = 3.9f, PATH_HEIGHT = 0.25f;

struct Side {
    CompassDirection direction;
    engine::Vector3 way;
    float inwards;  // degrees
};
constexpr std::array<Side, 4> SIDES{{{CompassDirection::North, {0, 0, 1}, 0},
                                     {CompassDirection::East, {1, 0, 0}, 90},
                                     {CompassDirection::South, {0, 0, -1}, 180},
                                     {CompassDirection::West, {-1, 0, 0}, 270}}};

// Guests need the way into a building, so nothing stands there.
bool IsFree(const WorldBlock& path, CompassDirection direction) {
    const WorldBlock* const beside = path.GetWorldBlockAtConnection(direction);
    return beside && !beside->IsWalkablePath() && !beside->HasParkEntity();
}

// By how a path lies: pairs of benches and of lamps take turns along it, a lamp stands at its end, a bin where two meet.
std::string ModelFor(const WorldBlock& path, uint32_t freeSides, int32_t side) {
    const int32_t turn = (path.index.x + path.index.y) % 4;
    const bool isStraight = freeSides == 0b0101 || freeSides == 0b1010;
    if (isStraight) return turn == 0 ? "Path_Bench" : turn == 2 ? "Path_Lamp" : "";
    if (std::popcount(freeSides) == 3) return freeSides & (1u << ((side + 2) % 4)) ? "" : "Path_Lamp";
    if (std::popcount(freeSides) == 1) return turn == 0 ? "Path_Lamp" : turn == 1 ? "Path_Bin" : turn == 2 ? "Path_Bench" : "";
    return "";
}

}  // namespace

engine::SceneObject& PathPropManager::Parent() {
    if (!pathPropsParent) pathPropsParent = &engine::SceneObject::Create("PathProps");
    return *pathPropsParent;
}

void PathPropManager::PlaceProps(const World& world) {
    std::map<Place, PathProp> placed;
    for (const auto& [index, path] : world.GetPathFindingBlocks()) {
        if (path->IsParkEntranceTile()) continue;
        uint32_t freeSides = 0;
        for (size_t side = 0; side < SIDES.size(); ++side) freeSides |= IsFree(*path, SIDES[side].direction) ? 1u << side : 0;
        for (int32_t side = 0; side < 4; ++side) {
            const std::string model = freeSides & (1u << side) ? ModelFor(*path, freeSides, side) : "";
            if (model.empty()) continue;
            const Place place{index.x, index.y, side};
            const auto before = props.find(place);
            if (before != props.end() && before->second.model == model) {
                placed.insert(props.extract(before));
                continue;
            }
            const auto look = engine::Assets::Load<engine::Template>("Models/" + model);
            if (!look) {
                engine::LogError("PathPropManager - error loading path prop " + model);
                continue;
            }
            engine::SceneObject& object = look->Instantiate(&Parent());
            const Side& at = SIDES[static_cast<size_t>(side)];
            object.SetPosition(world.GetPositionFromBlockIndex(index) + at.way * TO_THE_EDGE + engine::UP * PATH_HEIGHT);
            object.SetEulerAngles({0, at.inwards, 0});
            placed[place] = {model, &object};
        }
    }
    RemoveAllPathProps();
    props = std::move(placed);
}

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
void PathPropManager::SetPropsVisibility(bool isVisible) { Parent().SetActive(isVisible); }

}  // namespace Kelvane::Orvo
