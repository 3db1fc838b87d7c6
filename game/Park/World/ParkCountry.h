#pragma once

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class World;

// What lies beyond the fence: fields and woods, or a beach, the sea at the right, the town at the left, the main road before the gate with its
// cars, and the railway. The landmarks stand in it. No player ever comes to an end of the world.
namespace ParkCountry {

engine::SceneObject& Build(const World& world);

}  // namespace ParkCountry

}  // namespace Kelvane::Orvo
