/*
 * Builds the visible track and its supports as two meshes on child objects of the coaster.
 * Initialize loads the two part models for a coaster type and makes the renderers, so it must come
 * before the ghost, visibility and mesh calls, which use them unchecked. From then on the late
 * update compares the spline's version with the one last shown and rebuilds both meshes when they
 * differ.
 */
#include "game/CoasterBuilder/Track/TrackMeshCombiner.h"

#include "engine/core/Log.h"
#include "engine/models/Model.h"
#include "engine/models/Supports.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

REFLECT(TrackMeshCombiner)

namespace {

constexpr float RAIL_LENGTH = 5;  // of the model that is bent along the track

// How high above the ground supports may begin: guests walk below them, and they stand on what is built. None beyond the park.
std::optional<float> GroundOfSupports(const engine::Vector3& place) {
    constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
    const World* const world = World::Instance();
    const WorldBlock* const tile = world ? world->GetBlockAtPosition(place) : nullptr;
    // Without a world there is no ground either.
    if (!tile) return std::nullopt;
    if (tile->IsWalkablePath()) return TILE;
    const ParkEntity* const entity = tile->GetParkEntity();
    // Null when there is no card or the card is of another kind; then the coaster station is
    // tried.
    const auto* const building = entity ? dynamic_cast<const BaseParkEntityData*>(entity->card.get()) : nullptr;
    // Heights are counted in tiles, so a building of height 3 lifts the supports by three tiles.
    if (building) return static_cast<float>(building->height) * TILE;
    const auto* const coaster = entity ? entity->GetBrick<CoasterBrick>() : nullptr;
    const CoasterStationData* const station = coaster ? coaster->GetCoasterStationData() : nullptr;
    // Whatever else stands here does not lift the supports.
    return station ? static_cast<float>(station->height) * TILE : 0;
}

}  // namespace

void TrackMeshCombiner::Initialize(CoasterTypeEnum coasterType) {
    // The child and its renderer are made before the model is loaded and returned even if that
    // fails. So both renderers exist afterwards, while the missing piece stays null and stops the
    // mesh building that needs it.
    const auto show = [&](const char* part, std::shared_ptr<engine::Mesh>& piece) {
        const std::string path = "Models/" + engine::ToText(coasterType) + "_" + part;
        auto& renderer = engine::SceneObject::Create(part, &Host()).Add<engine::MeshRenderer>();
        const auto model = engine::Assets::Load<engine::Model>(path);
        if (!model) {
            engine::LogError("No model of a coaster's parts: " + path);
            return &renderer;
        }
        // The model needs at least one piece; only the first is used.
        piece = model->PieceMeshes().front().near;
        for (size_t slot = 0; slot < engine::MeshRenderer::PAINTS; ++slot) renderer.SetPaint(slot, model->Paint(slot));
        return &renderer;
    };
    trackMesh = show("Track", rail);
    supportMesh = show("Support", storey);
}

// A change of the ground leaves the spline's version as it was, so OnLateUpdate does not notice it
// and this has to be called.
void TrackMeshCombiner::MeshCombineSupports() {
    if (storey) supportMesh->SetMesh(engine::SupportsUnder(*Host().Get<engine::Spline>(), *storey, GroundOfSupports));
}

void TrackMeshCombiner::OnLateUpdate() {
    const auto& curve = *Host().Get<engine::Spline>();
    // shownVersion is empty at first and equals no version, so the first update with a rail always
    // builds. Without a rail the supports are not built here either.
    if (!rail || shownVersion == curve.Version()) return;
    shownVersion = curve.Version();
    trackMesh->SetMesh(curve.MeshAlong(*rail, RAIL_LENGTH));
    MeshCombineSupports();
}

const std::shared_ptr<engine::Mesh>& TrackMeshCombiner::GetTrackMesh() const { return trackMesh->GetMesh(); }

void TrackMeshCombiner::SetGhost(bool isGhost) {
    std::shared_ptr<engine::Material> ghost;
    if (isGhost) {
        // One material serves both renderers, so track and supports look alike: grey and half
        // transparent. Otherwise both get an empty pointer.
        ghost = engine::Make<engine::Material>();
        ghost->greyness = 1;
        ghost->color = {1, 1, 1, 0.5f};
    }
    for (const auto& mesh : {trackMesh, supportMesh}) mesh->SetMaterial(ghost);
}

void TrackMeshCombiner::SetShown(bool isShown) {
    for (const auto& mesh : {trackMesh, supportMesh}) mesh->SetEnabled(isShown);
}

}  // namespace Kelvane::Orvo
