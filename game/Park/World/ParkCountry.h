#pragma once

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class World;

// The land beyond the fence: fields, woods on hills at the back, the sea at the right, and the road from the gate to the town. All of it is made
// from one height formula, and no player ever comes to an end of the world.
namespace ParkCountry {

engine::SceneObject& Build(const World& world);

}  // namespace ParkCountry

}  // namespace Kelvane::Orvo
