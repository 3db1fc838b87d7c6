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
constexpr engine::Color NODE_COLOR{1, 0.80f, 0.24f, 1}, PIECE_COLOR{0.6f, 0.37f, 0.71f, 1}, FLASH{1, 1, 1, 1};

std::shared_ptr<engine::Material> MaterialOf(const engine::Color& color, bool isFlashing) {
    const auto material = engine::Make<engine::Material>();
    material->shader = engine::MaterialShader::Unlit;
    material->color = color;
    material->secondColor = isFlashing ? FLASH : color;
    material->speed = isFlashing ? 3 : 0;
    return material;
}

engine::SceneObject& AddHandle(engine::SceneObject& parent, const Vector3& place, const engine::Color& color, bool isFlashing) {
    engine::SceneObject& handle = engine::SceneObject::Create("Node", &parent);
    handle.SetPosition(place);
    handle.SetLocalScale(Vector3(isFlashing ? NODE_SIZE * 1.25f : NODE_SIZE));
    auto& renderer = handle.Add<engine::MeshRenderer>();
    renderer.SetMesh(engine::Assets::Load<engine::Mesh>("Meshes/Sphere"));
    renderer.SetMaterial(MaterialOf(color, isFlashing));
    renderer.SetCastsShadow(false);
    return handle;
}

// From the camera to a place, and how far from the finger's line that is.
struct Sight {
    float depth = 0, aside = 0;
};
Sight SightOf(const Vector3& place, engine::Vector2 finger) {
    const engine::Camera& camera = *CameraUtils::MainCamera();
    const engine::Ray ray = camera.RayThrough(finger);
    const Vector3 to = place - ray.origin;
    return {glm::length(to), glm::length(glm::cross(engine::Normalized(ray.direction), to))};
}

}  // namespace

TrackHandles::TrackHandles(TrackEditor& editor) : editor(&editor), controlNodes(&engine::SceneObject::Create("Track nodes")) {
    editor.onChanged.Add({this, &TrackHandles::Refresh});
    Refresh();
}

void TrackHandles::Dispose() {
    if (editor) editor->onChanged.Remove({this, &TrackHandles::Refresh});
    if (controlNodes) controlNodes->Destroy();
}

// They are few, and the track has changed anyway.
void TrackHandles::Refresh() {
    engine::SceneObject& former = *controlNodes;
    controlNodes = &engine::SceneObject::Create("Track nodes");
    former.SetActive(false);
    former.Destroy();
    const CoasterTrack& track = editor->Track();
    const CoasterSuperNode* const selected = editor->ControlSuperNode();
    const bool isAnythingSelected = editor->SelectedPlace().has_value();
    const int32_t end = track.PointCount() - (track.IsClosed() ? 1 : 0);
    for (int32_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX; i < end; ++i) {
        if (track.KindAt(i) != TrackPointKind::Node) continue;
        const bool isOpenEnd = !track.IsClosed() && i + 1 == end;
        const bool isFlashing = selected ? selected->MainNodeIndex() == i : !isAnythingSelected && isOpenEnd;
        AddHandle(*controlNodes, track.Points()[static_cast<size_t>(i)].position, NODE_COLOR, isFlashing);
    }
    for (const SpecialtyPiece& piece : track.Pieces())
        AddHandle(*controlNodes, piece.GetPositionOfPointSelectedAsHandle(track.Curve()), PIECE_COLOR, editor->SpecialtyPieceUnderEdition() == &piece);
}

std::optional<int32_t> TrackHandles::IsOverNodeIndex(engine::Vector2 position) const {
    const CoasterTrack& track = editor->Track();
    std::optional<int32_t> found;
    float nearest = 0;
    for (int32_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX; i < track.PointCount() - (track.IsClosed() ? 1 : 0); ++i) {
        if (track.KindAt(i) != TrackPointKind::Node) continue;
        const Sight sight = SightOf(track.Points()[static_cast<size_t>(i)].position, position);
        if (sight.aside >= HITBOX || (found && sight.depth >= nearest)) continue;
        found = i;
        nearest = sight.depth;
    }
    return found;
}

const SpecialtyPiece* TrackHandles::IsOverSpecialtyPieceNode(engine::Vector2 position) const {
    for (const SpecialtyPiece& piece : editor->Track().Pieces())
        if (SightOf(piece.GetPositionOfPointSelectedAsHandle(editor->Track().Curve()), position).aside < HITBOX) return &piece;
    return nullptr;
}

}  // namespace Kelvane::Orvo
