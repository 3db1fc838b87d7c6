#pragma once
#include <memory>

namespace engine {

class Mesh;
class Spline;

// What carries a track: storeys from the ground up, upright and each a little wider than the one above it. One mesh in the curve's space.
// `storey` is one of them, 8 high. Where the track hangs over or almost touches the ground, there are none.
std::shared_ptr<Mesh> SupportsUnder(const Spline& track, const Mesh& storey, float groundHeight = 0);

}  // namespace engine
