#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <optional>

#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"

namespace engine {
class Material;
}

namespace Kelvane::Orvo {

class SpecialtyPiece;
class TrackEditor;

// Shows the nodes and special pieces of a track that the player can take, and finds them under a finger. What is selected flashes, and so
// does an open end while nothing is.
class TrackHandles final : public engine::Object {
public:
    explicit TrackHandles(TrackEditor& editor);  // follows its changes from here on
    void Dispose();

    std::optional<int32_t> IsOverNodeIndex(engine::Vector2 position) const;          // the nearest to it
    const SpecialtyPiece* IsOverSpecialtyPieceNode(engine::Vector2 position) const;  // or none

private:
    enum class Kind { Node, Piece };
    void Refresh();
    void Show(size_t place, const engine::Vector3& position, Kind kind, bool isFlashing);

    engine::Ref<TrackEditor> editor;
    engine::Ref<engine::SceneObject> controlNodes;               // with an object for each
    std::array<std::shared_ptr<engine::Material>, 4> materials;  // of nodes and pieces, at rest and flashing
};

}  // namespace Kelvane::Orvo
