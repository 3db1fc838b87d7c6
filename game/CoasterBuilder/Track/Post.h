#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/CoasterBuilder/Track/PlacedMesh.h"

namespace engine {
class Spline;
}

namespace Kelvane::Orvo {

// A post below a node. Where the track leans far enough it stands to one side; below a train that hangs it carries a beam.
class Post {
public:
    enum class PostType : int32_t { Left, Center, Right, None };

    Post(CoasterTypeEnum coasterType, int32_t pointIndex) : pointIndex(pointIndex), coasterType(coasterType) {}
    void AdjustPost(const engine::Spline& curve);  // to where its node is now
    void SetActive(bool active) { isActive = active; }
    void AddMeshes(std::vector<PlacedMesh>& meshes) const;  // none while it is not active

    int32_t pointIndex;

private:
    void UpdateTypeOfPost(float angle);  // the side that it had counts too
    void UpdateHeightAndScale(float newHeight);
    void UpdatePosition(const engine::Vector3& newPosition);

    CoasterTypeEnum coasterType;
    PostType type = PostType::None;
    engine::Vector3 position{0, 0, 0}, forward{0, 0, 1};
    float height = 0;
    bool isActive = true;
};

}  // namespace Kelvane::Orvo
