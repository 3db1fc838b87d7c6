/*
 * Puts a template with plants and a waiting family at the park's entrance while the player's level
 * is low, and takes it away piece by piece as the park grows. Events drive it: after a change in
 * the park, MakeRoom destroys the plants that no longer have free grass or stand too near a track,
 * and LetFamilyIn replaces the family by real guests once a flat ride is connected to the
 * entrance. While coasters are built or heat maps shown, the whole object is hidden.
 */
#include "game/Tutorial/FirstLawn.h"

#include <algorithm>
#include <cmath>

#include "engine/models/BuiltModel.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/spline/Spline.h"
#include "game/AI/PeepSpawner.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

REFLECT(FirstLawn, family)

namespace {

constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
constexpr int32_t LAST_LEVEL = 9;  // later the park is full of what the player has planted

// It stands before the camera flies in. The template counts from the middle of the gate, which is six tiles wide.
const bool planted = ParkStartUp::Add(ParkStage::EntitiesLoaded, 94, Parks::Main, [](ParkManager&) {
    // Level 9 still gets the lawn, level 10 doesn't.
    if (Account::GetPlayerLevel() > LAST_LEVEL) return;
    const auto lawn = engine::Assets::Load<engine::Template>("Scenes/FirstLawn");
    if (lawn) lawn->Instantiate(World::Instance()->EntranceBlock()->GetEntrancePosition() - engine::Vector3(TILE / 2, 0, 0));
});

// No tile at all counts as no lawn, so a plant reaching over the edge of the world is removed.
bool IsLawn(const WorldBlock* tile) { return tile && tile->IsUsingGrassTexture() && !tile->HasParkEntity() && !tile->HasFence(); }
// No track runs through it.
bool IsFreeOfTracks(const engine::BuiltModel& plant) {
    // Tiles() has the height in z, while in the world y points up. So `middle` is raised by half
    // of size.z, to the centre of the plant's body.
    const engine::Vector3 size = plant.GetModel()->Tiles() * TILE, middle = plant.Host().Position() + engine::Vector3(0, size.z / 2, 0);
    return std::ranges::none_of(Park::Instance()->GetAllBYOCoasters(), [&](const auto& coaster) {
        const auto* const brick = coaster->template GetBrick<CoasterBrick>();
        // With fewer than two points there is no curve to measure against, so such a coaster
        // blocks nothing.
        if (!brick || !brick->track || brick->track->PointCount() < 2) return false;
        const engine::Vector3 way = brick->track->Curve().Nearest(middle).position - middle;
        // Both distances must be small for a clash: a track that passes high above the plant
        // leaves it standing. Sideways the limit is the full width, so a plant two tiles wide
        // needs two tiles from its middle to the track.
        return std::hypot(way.x, way.z) < size.x && std::abs(way.y) < size.z;
    });
}
bool StandsOnLawn(const engine::BuiltModel& plant) {
    // Looks at the centre of each tile below the plant. With a width of 2, x takes 0.5 and 1.5,
    // which is half a tile to either side of the middle. One tile that isn't lawn is enough to
    // fail.
    const engine::Vector3 size = plant.GetModel()->Tiles(), middle = plant.Host().Position();
    for (float x = 0.5f; x < size.x; ++x)
        for (float z = 0.5f; z < size.y; ++z)
            if (!IsLawn(World::Instance()->GetBlockAtPosition(middle + engine::Vector3(x - size.x / 2, 0, z - size.y / 2) * TILE)))
                return false;
    return true;
}

}  // namespace

void FirstLawn::OnCreated() {
    EventSystem::Register<ParkEditorEvent, GameStateEvent>(this);
    // The park's buildings are loaded by now, so plants in their way go at once, without waiting
    // for an event.
    MakeRoom();
}
void FirstLawn::OnDestroyed() { EventSystem::UnregisterFromAll(this); }

void FirstLawn::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // It would be in a track's way, and on a heat map its green would mean that all is well there.
    if (gameEvent == GameStateEvent::CoasterBuildingState || gameEvent == GameStateEvent::HeatmapsState) Host().SetActive(false);
    // Being hidden doesn't end the registration, which lasts until OnDestroyed, so this event
    // still arrives.
    if (gameEvent == GameStateEvent::QuitCoasterBuildingState || gameEvent == GameStateEvent::QuitHeatmapsState) Host().SetActive(true);
    const bool mayHaveRide =
        gameEvent == GameStateEvent::ParkEntered || gameEvent == ParkEditorEvent::EntityAdded || gameEvent == ParkEditorEvent::ParkChanged;
    // Checked first because both calls below use Park::Instance().
    if (!Park::IsCurrentlyInPark() || !mayHaveRide) return;
    MakeRoom();
    LetFamilyIn();
}

void FirstLawn::MakeRoom() {
    // Hidden plants are included, as the park may change while the lawn is switched off. Models
    // that belong to the family are spared, whatever they stand on.
    for (const auto* const plant : Host().GetAllBelow<engine::BuiltModel>(engine::Inactive::Include))
        if (!(family && plant->Host().IsChildOf(*family)) && !(StandsOnLawn(*plant) && IsFreeOfTracks(*plant))) plant->Host().Destroy();
}

void FirstLawn::LetFamilyIn() {
    constexpr int MEMBERS = 5;
    const bool hasRide =
        std::ranges::any_of(Park::Instance()->GetAllFlatRides(), [](const auto& ride) { return ride->ConnectedToEntrance(); });
    if (!family || !hasRide) return;
    // The pointer is cleared along with the family, so later events return above and the five
    // guests come once. Without a spawner the family just disappears.
    std::exchange(family, nullptr)->Destroy();
    if (PeepSpawner* const guests = Park::Instance()->FindPeepSpawner())
        for (int i = 0; i < MEMBERS; ++i) guests->SpawnPeep(false);
}

}  // namespace Kelvane::Orvo
