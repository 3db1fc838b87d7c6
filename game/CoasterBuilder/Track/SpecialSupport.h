#pragma once
#include <cstdint>
#include <vector>

#include "game/CoasterBuilder/Track/PlacedMesh.h"

namespace Kelvane::Orvo {

// One scaffold: equal units piled up from the ground to the track.
class SpecialSupport {
public:
    enum class CanPlaceTest : int32_t { NoPark = -2, OnEntity = -1, OnPath = 0, Free = 1 };

    SpecialSupport(const engine::Vector3& top, const engine::Vector3& forward) : top(top), forward(forward) {}
    static CanPlaceTest CanPlacePost(const engine::Vector3& position);
    // Paths stay free below them, and they stand on what is built.
    void AddMeshes(const std::shared_ptr<engine::Mesh>& unit, std::vector<PlacedMesh>& meshes) const;

private:
    engine::Vector3 top, forward;
};

}  // namespace Kelvane::Orvo
