#include "game/CoasterBuilder/Editor/CoasterSurroundings.h"

#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "game/AI/PeepSpawner.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/TrackMeshCombiner.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/PathTextureBaseSwitchHelper.h"

namespace Kelvane::Orvo {

namespace {

constexpr engine::Color BLOCK_COLOR{0.62f, 0.66f, 0.76f, 1}, RAIL_COLOR{0.42f, 0.46f, 0.58f, 1};

// The mesh sits on a new child of the parent, so hiding or destroying that parent takes care of it
// as well.
engine::MeshRenderer& AddPlainMesh(engine::SceneObject& parent, const std::shared_ptr<engine::Mesh>& mesh, const engine::Color& color) {
    auto& renderer = engine::SceneObject::Create("Plain", &parent).Add<engine::MeshRenderer>();
    renderer.SetMesh(mesh);
    renderer.SetColor(color);
    renderer.SetCastsShadow(false);
    return renderer;
}

std::shared_ptr<engine::Material> MakeClear(float alpha) {
    const auto clear = engine::Make<engine::Material>();
    clear->color = {1, 1, 1, alpha};
    return clear;
}

}  // namespace

CoasterSurroundings::CoasterSurroundings(ParkEntity& entity)
    : coaster(&entity), pathTextureBaseHelper(std::make_shared<PathTextureBaseSwitchHelper>()) {
    Park& park = *Park::Instance();
    const auto entities = park.GetParkEntities();
    pathTextureBaseHelper->ShowUnderPathOnAllEntities({entities.begin(), entities.end()});
    // This has to come before the next line: an inactive parent hides its children, and the
    // coaster would vanish with the others.
    entity.GetComponent()->Host().SetParent(nullptr);
    park.GetEntitiesParent().SetActive(false);
    park.GetPeepSpawner().ActivatePeeps(false);
    World::Instance()->SetPropsVisibility(false);
    CreateBlockMeshes();
    ShowSimplifiedTracks();
}

void CoasterSurroundings::Dispose() {
    Park& park = *Park::Instance();
    // The coaster may be gone by now; the rest of the park is restored all the same.
    if (coaster && coaster->GetComponent()) coaster->GetComponent()->Host().SetParent(&park.GetEntitiesParent());
    buildingGuizmos->Destroy();
    simplifiedTrackParent->Destroy();
    park.GetEntitiesParent().SetActive(true);
    park.GetPeepSpawner().ActivatePeeps(true);
    World::Instance()->SetPropsVisibility(true);
    pathTextureBaseHelper->ApplyGoodUnderPathValueToAllEntities();
}

// One clear material is shared by all the meshes, and false hands them a null one instead. The
// track's own meshes and those named "Shade" are passed over. Inactive meshes are included, so
// that a part shown later looks like the rest.
void CoasterSurroundings::SetStationClear(bool isClear) {
    if (!coaster || !coaster->GetComponent()) return;
    const auto clear = isClear ? MakeClear(0.22f) : nullptr;
    const CoasterTrack* const track = coaster->GetBrick<CoasterBrick>()->track.Get();
    for (auto* const mesh :
         coaster->GetComponent()->GetVisualComponentsParent().GetAllBelow<engine::MeshRenderer>(engine::Inactive::Include))
        if ((!track || !mesh->Host().IsChildOf(track->Host())) && mesh->Host().Name() != "Shade") mesh->SetMaterial(clear);
}

// Both roots exist from the constructor until Dispose, so the toggles may be called only between
// the two.
void CoasterSurroundings::ToggleBlockMeshes() { buildingGuizmos->SetActive(!buildingGuizmos->IsActive()); }
void CoasterSurroundings::ToggleTrackMeshes() { simplifiedTrackParent->SetActive(!simplifiedTrackParent->IsActive()); }

void CoasterSurroundings::CreateBlockMeshes() {
    constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
    buildingGuizmos = &engine::SceneObject::Create("Blocks");
    const auto box = engine::Assets::Load<engine::Mesh>("Meshes/Box");
    const auto clear = MakeClear(0.3f);
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        if (entity.get() == coaster.Get() || !entity->GetComponent()) continue;
        const auto* const building = dynamic_cast<const BaseParkEntityData*>(entity->card.get());
        const auto* const ride = entity->GetBrick<CoasterBrick>();
        const CoasterStationData* const station = ride ? ride->GetCoasterStationData() : nullptr;
        // In tiles: a building's height comes from its card, a coaster's from its station, and
        // anything else counts as one tile high.
        const float height = static_cast<float>(building ? building->height : station ? station->height : 1) * TILE;
        engine::MeshRenderer& renderer = AddPlainMesh(*buildingGuizmos, box, BLOCK_COLOR);
        renderer.SetMaterial(clear);  // a track behind a building, or in it, is still seen
        engine::SceneObject& block = renderer.Host();
        const engine::Vector3 place = entity->GetComponent()->Host().Position();
        // Raised by half its height, the box stands on the ground: one of two tiles has its middle
        // one tile up.
        block.SetPosition({place.x, height / 2, place.z});
        // One unit less than its tiles each way leaves a narrow gap between neighbours.
        block.SetLocalScale(
            {static_cast<float>(entity->GetHorizontalSize()) * TILE - 1, height, static_cast<float>(entity->GetVerticalSize()) * TILE - 1});
    }
}

void CoasterSurroundings::ShowSimplifiedTracks() {
    simplifiedTrackParent = &engine::SceneObject::Create("Plain tracks");
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        const auto* const other = entity->GetBrick<CoasterBrick>();
        // Skipped are the edited coaster, entities that are no coaster, and coasters without a
        // track.
        if (entity.get() == coaster.Get() || !other || !other->track) continue;
        engine::SceneObject& rails = AddPlainMesh(*simplifiedTrackParent, other->track->Meshes().GetTrackMesh(), RAIL_COLOR).Host();
        rails.SetPosition(other->track->Host().Position());
        rails.SetRotation(other->track->Host().Rotation());
    }
}

}  // namespace Kelvane::Orvo
