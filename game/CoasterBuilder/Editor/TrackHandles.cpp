/*
 * Keeps a sphere in the scene for each node and special piece that can be taken, and tells which
 * of them lies under a finger. Refresh runs at the start and whenever the editor reports a change;
 * it numbers the handles from zero, nodes first and pieces after, and Show fills the sphere of
 * each number. The searches measure from the camera's ray to the places on the track, not to the
 * spheres.
 */
#include "game/CoasterBuilder/Editor/TrackHandles.h"

#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/Core/Maths/CameraUtils.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

constexpr float NODE_SIZE = 5, HITBOX = 4;
constexpr float SELECTED_SIZE = 3.4f;  // within its widgets
constexpr engine::Color NODE_COLOR{1, 0.80f, 0.24f, 1}, PIECE_COLOR{0.6f, 0.37f, 0.71f, 1}, FLASH{1, 1, 1, 1};

// At rest both colours are the same and the speed is 0, so nothing is seen to change; a flashing
// one has white as its second colour.
std::shared_ptr<engine::Material> MaterialOf(const engine::Color& color, bool isFlashing) {
    const auto material = engine::Make<engine::Material>();
    if (isFlashing) material->shader = engine::MaterialShader::Unlit;
    material->color = color;
    material->secondColor = isFlashing ? FLASH : color;
    material->speed = isFlashing ? 3 : 0;
    return material;
}

// From the camera to a place, and how far from the finger's line that is.
struct Sight {
    // The smaller doubt wins: 1 aside at a depth of 100 gives 3, while 2 aside at a depth of 25
    // gives 2.5 and is taken.
    float depth = 0, aside = 0;
    // Mostly the nearest to the finger is meant. What lies one behind the other is told apart by the camera.
    float Doubt() const { return aside + depth / 50; }
};
// As the direction has length 1, the length of the cross product is the distance from the place to
// the ray's line.
Sight SightOf(const Vector3& place, engine::Vector2 finger) {
    const engine::Camera& camera = *CameraUtils::MainCamera();
    const engine::Ray ray = camera.RayThrough(finger);
    const Vector3 to = place - ray.origin;
    return {glm::length(to), glm::length(glm::cross(engine::Normalized(ray.direction), to))};
}

}  // namespace

// Show picks the materials by number, so their order must stay: node, flashing node, piece,
// flashing piece.
TrackHandles::TrackHandles(TrackEditor& editor)
    : editor(&editor),
      controlNodes(&engine::SceneObject::Create("Track nodes")),
      materials{MaterialOf(NODE_COLOR, false), MaterialOf(NODE_COLOR, true), MaterialOf(PIECE_COLOR, false),
                MaterialOf(PIECE_COLOR, true)} {
    editor.onChanged.Add({this, &TrackHandles::Refresh});
    Refresh();
}

void TrackHandles::Dispose() {
    if (editor) editor->onChanged.Remove({this, &TrackHandles::Refresh});
    if (controlNodes) controlNodes->Destroy();
}

// A finger changes the track each frame, so what is there is used again.
void TrackHandles::Show(size_t place, const Vector3& position, Kind kind, bool isFlashing) {
    const std::vector<engine::SceneObject*>& shown = controlNodes->Children();
    engine::SceneObject& handle = place < shown.size() ? *shown[place] : engine::SceneObject::Create("Node", controlNodes.Get());
    auto* const known = handle.Get<engine::MeshRenderer>();
    engine::MeshRenderer& renderer = known ? *known : handle.Add<engine::MeshRenderer>();
    if (!known) {
        renderer.SetMesh(engine::Assets::Load<engine::Mesh>("Meshes/Sphere"));
        renderer.SetCastsShadow(false);
    }
    handle.SetActive(true);
    handle.SetPosition(position);
    // A handle shrinks only when it is selected; an open end that flashes while nothing is
    // selected keeps the full 5.
    handle.SetLocalScale(Vector3(isFlashing && editor->SelectedPlace() ? SELECTED_SIZE : NODE_SIZE));
    renderer.SetMaterial(materials[(kind == Kind::Piece ? 2 : 0) + (isFlashing ? 1 : 0)]);
}

void TrackHandles::Refresh() {
    const CoasterTrack& track = editor->Track();
    const CoasterSuperNode* const selected = editor->ControlSuperNode();
    const bool isAnythingSelected = editor->SelectedPlace().has_value();
    // The last point of a closed track gets no handle: with 20 points the loop stops before number
    // 19.
    const int32_t end = track.PointCount() - (track.IsClosed() ? 1 : 0);
    size_t count = 0;
    for (int32_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX; i < end; ++i) {
        if (track.KindAt(i) != TrackPointKind::Node) continue;
        const bool isOpenEnd = !track.IsClosed() && i + 1 == end;
        // With a piece selected there is no selected node, but isAnythingSelected holds, so no
        // node flashes.
        const bool isFlashing = selected ? selected->MainNodeIndex() == i : !isAnythingSelected && isOpenEnd;
        Show(count++, track.Points()[static_cast<size_t>(i)].position, Kind::Node, isFlashing);
    }
    for (const SpecialtyPiece& piece : track.Pieces())
        Show(count++, piece.GetPositionOfPointSelectedAsHandle(track.Curve()), Kind::Piece, editor->SpecialtyPieceUnderEdition() == &piece);
    // Handles left over from a longer track are hidden, not destroyed, and Show wakes them when
    // they are needed again.
    for (size_t i = count; i < controlNodes->Children().size(); ++i) controlNodes->Children()[i]->SetActive(false);
}

std::optional<int32_t> TrackHandles::IsOverNodeIndex(engine::Vector2 position) const {
    const CoasterTrack& track = editor->Track();
    std::optional<int32_t> found;
    float least = 0;
    for (int32_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX; i < track.PointCount() - (track.IsClosed() ? 1 : 0); ++i) {
        if (track.KindAt(i) != TrackPointKind::Node) continue;
        const Sight sight = SightOf(track.Points()[static_cast<size_t>(i)].position, position);
        // Outside the hitbox a node is out whatever its doubt; on a tie the earlier one stays.
        if (sight.aside >= HITBOX || (found && sight.Doubt() >= least)) continue;
        found = i;
        least = sight.Doubt();
    }
    return found;
}

// Takes the first piece in the track's order that is near enough, not the nearest as with nodes.
const SpecialtyPiece* TrackHandles::IsOverSpecialtyPieceNode(engine::Vector2 position) const {
    for (const SpecialtyPiece& piece : editor->Track().Pieces())
        if (SightOf(piece.GetPositionOfPointSelectedAsHandle(editor->Track().Curve()), position).aside < HITBOX) return &piece;
    return nullptr;
}

}  // namespace Kelvane::Orvo
