#pragma once
#include <array>
#include <cstdint>
#include <unordered_map>

#include "engine/core/Task.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Maths/Point.h"
#include "game/Park/ParkConstantsTypes.h"

namespace Kelvane::Orvo {

enum class PathPropType : int32_t { None, Bench, GarbageCan, Lamp, BannerLamp };

// The furniture of the paths: benches, bins and lamps, which burn at night. The world walks its paths and says what stands where.
class PathPropManager final : public engine::Object, public IEventObserver {
public:
    PathPropManager();
    void InitializePathProps();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    void Dispose();

    // ---- Each clears the tile first. What stood there before is shown again instead of made anew.
    struct PathTile {
        Point index, positionInWorld;
        RotationAngleMultiplier rotation{};  // of the path
    };
    void AddPathPropToTileForTileType(const PathTile& tile, TileTypeForPathProp tileType);
    // Straight paths are furnished in pairs of tiles.
    void AddPathPropsToFirstStraightTile(const PathTile& tile);
    void AddPathPropsToSecondStraightTile(const PathTile& tile);
    void AddPathPropsToFirstStraightFullTile(const PathTile& tile);
    void AddPathPropsToSecondStraightFullTile(const PathTile& tile);

    void RemovePathProp(Point tile);
    void RemoveAllPathProps();
    void SetPropsVisibility(bool isVisible);

private:
    struct PathProp {
        PathPropType type{};
        engine::Ref<engine::SceneObject> prop;
        Point position;
        RotationAngleMultiplier rotation{};
    };
    void AddPathProp(const PathTile& tile, PathPropType type, RotationAngleMultiplier rotation);
    engine::Task<> UpdatePropLights();  // some each frame

    engine::Ref<engine::SceneObject> pathPropsParent;
    std::unordered_map<Point, std::array<PathProp, 2>> props;  // by tile
    engine::TaskHandle lighting;
};

}  // namespace Kelvane::Orvo
