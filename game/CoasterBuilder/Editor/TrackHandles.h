#pragma once
#include <cstdint>
#include <optional>

#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

class SpecialtyPiece;
class TrackEditor;

// Shows the nodes and special pieces of a track that the player can take, and finds them under a finger. What is selected flashes, and so does
// an open end while nothing is.
class TrackHandles final : public engine::Object {
public:
    explicit TrackHandles(TrackEditor& editor);  // follows its changes from here on
    void Dispose();

    std::optional<int32_t> IsOverNodeIndex(engine::Vector2 position) const;          // the nearest to the camera
    const SpecialtyPiece* IsOverSpecialtyPieceNode(engine::Vector2 position) const;  // or none

private:
    void Refresh();

    engine::Ref<TrackEditor> editor;
    engine::Ref<engine::SceneObject> controlNodes;  // with an object for each
};

}  // namespace Kelvane::Orvo
