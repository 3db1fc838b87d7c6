#pragma once
#include <vector>

#include "engine/render/Mesh.h"

namespace engine {

// The triangles of a piece before they become a mesh.
struct Surface {
    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;

    size_t Triangles() const { return indices.size() / 3; }
};

}  // namespace engine
