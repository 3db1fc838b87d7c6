#pragma once
#include <memory>

namespace engine {
class Material;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

class World;

// What lies beyond the fence: fields and woods, or a beach, the sea at the right, the town at the left, the main road before the gate with
// its cars, and the railway. The landmarks stand in it. No player ever comes to an end of the world.
namespace ParkCountry {

// Its land takes this material, multiplied with its own colours.
engine::SceneObject& Build(const World& world, std::shared_ptr<engine::Material> meadow);

}  // namespace ParkCountry

}  // namespace Kelvane::Orvo
