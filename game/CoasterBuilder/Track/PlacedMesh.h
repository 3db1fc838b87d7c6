#pragma once
#include <memory>

#include "engine/core/Vectors.h"

namespace engine {
class Mesh;
}

namespace Kelvane::Orvo {

// A part of what a track stands on, before all of them are made one.
struct PlacedMesh {
    std::shared_ptr<engine::Mesh> mesh;
    engine::Matrix4 place{1};  // in the world
};

}  // namespace Kelvane::Orvo
