#pragma once
#include <map>
#include <tuple>

#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class World;
class WorldBlock;

// The furniture of the paths: benches, bins and lamps, which burn at night. It follows by itself how the paths lie, and stands nowhere
// where guests go.
class PathPropManager final : public engine::Object {
public:
    void PlaceProps(const World& world);  // what stands right already stays
    void RemovePathProp(Point tile);
    void RemoveAllPathProps();
    void SetPropsVisibility(bool isVisible);
    void Dispose() { RemoveAllPathProps(); }

private:
    enum class PathPropType { Bench, GarbageCan, Lamp, BannerLamp };
    using Place = std::tuple<int32_t, int32_t, int32_t>;  // a tile, and which of its sides: quarter turns from the West
    using Plan = std::map<Place, PathPropType>;
    struct PathProp {
        PathPropType type{};
        engine::Ref<engine::SceneObject> object;
    };
    static Plan MakePlan(const World& world);
    static void FurnishRun(const World& world, const WorldBlock& first, Plan& plan);
    static void FurnishTile(const WorldBlock& path, Plan& plan);
    engine::Ref<engine::SceneObject> Build(const World& world, const Place& place, PathPropType type);
    engine::SceneObject& Parent();

    engine::Ref<engine::SceneObject> pathPropsParent;
    std::map<Place, PathProp> props;
};

}  // namespace Kelvane::Orvo
