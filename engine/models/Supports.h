#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "engine/core/Vectors.h"

namespace engine {

class Mesh;
class Spline;

// What carries a track: storeys from the ground up, upright and each a little wider than the one above it. One mesh in the curve's space.
// `storey` is one of them, 8 high. Where the track hangs over or almost touches the ground, there are none. `ground` tells for a place of
// the track how high it is there, or that nothing may stand there.
using GroundHeight = std::function<std::optional<float>(const Vector3& place)>;
std::shared_ptr<Mesh> SupportsUnder(const Spline& track, const Mesh& storey, const GroundHeight& ground = {});

}  // namespace engine
