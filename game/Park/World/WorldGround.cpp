/*
 * Sets up the materials and the combined mesh of the park's ground, and changes its look with what
 * the player is doing. CreateParkGround must run to its end before anything shows: it makes the
 * mesh combiner and only then registers for events. Until then the combiner is null, and the other
 * methods pass over it quietly. Game events are turned into one of a few looks, which Show hands
 * to the combiner.
 */
#include "game/Park/World/WorldGround.h"

#include "engine/core/PerRun.h"
#include "engine/render/Picture.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Park/World/ParkTilesMeshCombiner.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

// Drawn once a run, by a worker.
static engine::PerRun<std::array<std::shared_ptr<engine::Picture>, static_cast<size_t>(GroundKind::Count)>> pictures;

engine::Task<> WorldGround::CreateParkGround(World& world) {
    const engine::Ref<World> ground = &world;
    for (size_t i = 0; i < materials.size(); ++i) {
        // Pictures outlast the park and are shared by later ones, while the materials below are
        // made anew for each ground. A second park therefore skips the drawing and doesn't wait
        // here.
        if (!(*pictures)[i]) {
            auto drawn = engine::InBackground([kind = static_cast<GroundKind>(i)] { return DrawGround(kind); });
            (*pictures)[i] = MakeGroundPicture(co_await drawn);
        }
        materials[i] = engine::Make<engine::Material>();
        materials[i]->picture = (*pictures)[i];
    }
    materials[static_cast<size_t>(GroundKind::Grid)]->shader = engine::MaterialShader::Unlit;
    materials[static_cast<size_t>(GroundKind::Pool)]->wobble = 0.02f;
    materials[static_cast<size_t>(GroundKind::Meadow)]->lightest = 1;  // snow turns green into white, and would turn sand violet
    parkTileMeshCombiner = &engine::SceneObject::Create("Ground").Add<ParkTilesMeshCombiner>();
    parkTileMeshCombiner->Configure(*ground, materials);
    // Registered last, so that the first event already finds a combiner to change.
    EventSystem::Register<GameStateEvent, UIEvent>(this);
}

void WorldGround::UpdateCombinedGroundMesh(Point tile) {
    if (parkTileMeshCombiner) parkTileMeshCombiner->UpdateCombinedMesh(tile);
}
void WorldGround::SetBlockUpdateCombiner(bool isBlocked) {
    if (parkTileMeshCombiner) parkTileMeshCombiner->blockUpdateCombiner = isBlocked;
}
void WorldGround::Dispose() {
    // Events are cut off first, so none arrives for a combiner whose host is being destroyed.
    EventSystem::UnregisterFromAll(this);
    if (parkTileMeshCombiner) parkTileMeshCombiner->Host().Destroy();
}

// ---- What the player is doing

// The edit mode stays until it is left, whatever is opened in it.
void WorldGround::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    using engine::Color;
    static constexpr Color BLUEPRINT_BLUE{0.153f, 0.349f, 0.62f, 1}, GRAY{0.5f, 0.5f, 0.5f, 1};
    static const Mode NORMAL{Color::CLEAR, Color::CLEAR}, BUILDING{Color::CLEAR, Color::WHITE.WithAlpha(0.35f)},
        COASTER{BLUEPRINT_BLUE.WithAlpha(0.86f), Color{0.62f, 0.80f, 1, 0.55f}},
        HEATMAP{GRAY.WithAlpha(0.86f), Color::WHITE.WithAlpha(0.2f)},
        EDITING{BLUEPRINT_BLUE.WithAlpha(0.5f), Color{0.62f, 0.80f, 1, 0.55f}};
    // Must be asked before the check of the flag below, or the edit mode could never be left.
    // Until this event comes, even NormalGameState changes nothing.
    if (gameEvent == GameStateEvent::QuitParkEditorModeState) {
        isInParkEditorMode = false;
        return Show(NORMAL);
    }
    if (isInParkEditorMode) return;
    // An event without data counts as true and shows the grid for building. One that carries false
    // falls through and is dropped by the next check.
    if (gameEvent == UIEvent::BuildButtonPressed && data.Or(true)) return Show(BUILDING);  // not where it only closes an info panel
    if (!gameEvent.Is<GameStateEvent>()) return;
    switch (gameEvent.As<GameStateEvent>()) {
        case GameStateEvent::ParkBeingEntered:
        case GameStateEvent::NormalGameState:
        case GameStateEvent::QuitCoasterBuildingState:
        case GameStateEvent::QuitHeatmapsState:
            return Show(NORMAL);
        case GameStateEvent::EntityBuildingState:
        case GameStateEvent::TerraformEditorState:
            return Show(BUILDING);
        case GameStateEvent::CoasterBuildingState:
            return Show(COASTER);
        case GameStateEvent::HeatmapsState:
            return Show(HEATMAP);
        case GameStateEvent::ParkEditorModeState:
            isInParkEditorMode = true;
            return Show(EDITING);
        // Other states keep the look that is already shown.
        default:
            return;
    }
}

void WorldGround::Show(const Mode& mode) const {
    if (parkTileMeshCombiner) parkTileMeshCombiner->SetLook(mode.cover, mode.grid);
}

}  // namespace Kelvane::Orvo
