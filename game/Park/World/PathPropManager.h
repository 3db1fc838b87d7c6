#pragma once
#include <map>
#include <string>
#include <tuple>

#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class World;

// The furniture of the paths: benches, bins and lamps, which burn at night. It stands where a path borders on the lawn, and follows by itself
// how the paths lie.
class PathPropManager final : public engine::Object {
public:
    void PlaceProps(const World& world);  // what stands right already stays
    void RemovePathProp(Point tile);
    void RemoveAllPathProps();
    void SetPropsVisibility(bool isVisible);
    void Dispose() { RemoveAllPathProps(); }

private:
    using Place = std::tuple<int32_t, int32_t, int32_t>;  // a tile, and which of its sides
    struct PathProp {
        std::string model;
        engine::Ref<engine::SceneObject> object;
    };
    engine::SceneObject& Parent();

    engine::Ref<engine::SceneObject> pathPropsParent;
    std::map<Place, PathProp> props;
};

}  // namespace Kelvane::Orvo
