/*
 * Builds and removes the guides that an entity shows: marks on tiles, two sets of arrows, a frame
 * of four boxes, and pulses or tints on its colours. Each kind has its own member, so marks,
 * arrows and frame come and go independently. Showing marks or the frame again replaces the old
 * ones, while arrows that already exist are left alone. What concerns the model goes through the
 * ParkEntityComponent on the same scene object.
 */
#include "game/Park/Entities/ParkEntityGuides.h"

#include <algorithm>

#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Gfx/ColorCustomizableComponent.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityParticleColorizer.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Simulation/InfluenceSystemTypes.h"

REFLECT(Kelvane::Orvo::ParkEntityGuides)

namespace Kelvane::Orvo {
namespace {

constexpr float TILE = ParkConstants::PARK_TILE_SIZE, MARK_HEIGHT = 0.5f, PULSE = 0.5f;
constexpr const char* ARROW = "Models/MovingArrow";

// The component must sit on the same scene object, and the arrows and the frame also need it to
// know its entity.
ParkEntityComponent& LooksOf(const engine::SceneObject& host) { return *host.Get<ParkEntityComponent>(); }

}  // namespace

// ---- Marks on the ground. They come from the park's pool and stay where their tiles are.

void ParkEntityGuides::Mark(const PlacementGrid& grid, const TileStateColors& colors) {
    const World* const world = World::Instance();
    if (!world) return;
    for (const PlacementGrid::Tile& tile : grid.tiles) {
        // A state other than Free and Blocked takes the safe colour.
        const TileColor color = tile.state == TileState::Free      ? colors.free
                                : tile.state == TileState::Blocked ? colors.blocked
                                                                   : colors.safe;
        // A grid may reach over the park's edge; such tiles are skipped before their position is
        // asked for.
        if (color == TileColor::None || !world->IsWithinWorld(tile.index)) continue;
        engine::Vector3 place = world->GetPositionFromBlockIndex(tile.index);
        place.y = MARK_HEIGHT;
        marks.Add(place, color);
    }
}
void ParkEntityGuides::PlaceOrUpdateTiles(const PlacementGrid& available, const PlacementGrid& coasterSafe, const TileStateColors& colors) {
    // Cleared once for both grids, since Mark only adds. Without a world the old marks still go
    // and no new ones come.
    marks.Clear();
    Mark(available, colors);
    // The coaster's grid ignores the caller's colours: blocked tiles are red, the others yellow.
    Mark(coasterSafe, {TileColor::Yellow, TileColor::Red, TileColor::Yellow});
}
void ParkEntityGuides::ReleaseMovingTiles() { marks.Clear(); }

// ---- Four arrows around it

void ParkEntityGuides::CreateArrows(Arrows& arrows, bool turnWithIt, const engine::Color& color) {
    // The first arrow stands for the whole set: if it exists, nothing is made or moved.
    const auto original = arrows[0] ? nullptr : engine::Assets::Load<engine::Template>(ARROW);
    if (!original) return;
    const ParkEntityComponent& looks = LooksOf(Host());
    // Arrows that turn with the entity hang below the turning parent, so they need the unturned
    // size; with the turned one, the rotation would count twice. The others hang on the host and
    // need the size as it lies now.
    const Point size =
        looks.GetParkEntity()->GetSizingForRotation(turnWithIt ? RotationAngleMultiplier::Rotated_0 : looks.GetParkEntity()->GetRotation());
    // Half the size plus half a tile, measured from the middle. For 4 by 2 tiles that is 2.5 tiles
    // along x and 1.5 along z, half a tile outside the edge.
    const float x = static_cast<float>(size.x + 1) * TILE / 2, z = static_cast<float>(size.y + 1) * TILE / 2;
    const engine::Vector3 places[] = {{0, 2, z}, {x, 2, 0}, {0, 2, -z}, {-x, 2, 0}};
    for (size_t i = 0; i < arrows.size(); ++i) {
        engine::SceneObject& arrow = original->Instantiate(turnWithIt ? &looks.GetVisualComponentsParent() : &Host());
        arrow.SetLocalPosition(places[i]);
        // The order of places must fit these turns: the arrow at +z gets 0 degrees, +x 90, -z 180
        // and -x 270.
        arrow.SetLocalEulerAngles({0, static_cast<float>(i) * 90, 0});
        for (auto* const renderer : arrow.GetAllBelow<engine::MeshRenderer>()) {
            renderer->SetPaint(0, color);
            renderer->SetCastsShadow(false);
        }
        arrows[i] = &arrow;
    }
}
void ParkEntityGuides::DestroyArrows(Arrows& arrows) {
    // Emptying each entry is what lets CreateArrows build the set again.
    for (auto& arrow : arrows)
        if (const auto gone = std::exchange(arrow, nullptr)) gone->Destroy();
}
void ParkEntityGuides::CreateMovingArrows() { CreateArrows(movingArrows, true, {1, 0.80f, 0.24f, 1}); }
void ParkEntityGuides::DestroyMovingArrows() { DestroyArrows(movingArrows); }
// Unlike the moving arrows, these don't turn with the model; they keep the places they got from
// the rotation at their creation.
void ParkEntityGuides::CreateColorMovingArrows() { CreateArrows(colorMovingArrows, false, {1, 0.64f, 0.74f, 1}); }
void ParkEntityGuides::DestroyColorMovingArrows() { DestroyArrows(colorMovingArrows); }

// ---- The frame around its range

void ParkEntityGuides::ShowAreaOfInfluence(bool isSelectedEntity, const engine::Color& color, float altitudeOffset) {
    // Before the tests below, so an entity that has lost its range also loses its old frame.
    HideInfluence();
    const ParkEntity& entity = *LooksOf(Host()).GetParkEntity();
    const World* const world = entity.GetWorld();
    if (!world || entity.GetStatValue(StatEnum::CoverageRange) <= 0) return;
    const engine::Rect tiles = entity.GetRectForInfluence();
    // The position of a tile is its middle, so half a tile is taken off to reach the outer corner.
    // With tiles 10 to 14, the edge lies half a tile before the middle of 10, and adding half of 5
    // tiles ends in the middle of 12.
    const engine::Vector3 corner = world->GetPositionFromBlockIndex({static_cast<int32_t>(tiles.x), static_cast<int32_t>(tiles.y)});
    const engine::Vector3 size{tiles.width * TILE, 0, tiles.height * TILE},
        middle = corner - engine::Vector3{TILE / 2, 0, TILE / 2} + size * 0.5f;
    engine::SceneObject& frame = engine::SceneObject::Create("AreaOfInfluence", &Host());
    const float width = isSelectedEntity ? 1.2f : 0.6f, height = 0.3f + altitudeOffset;
    // Each side is longer by one width, half at either end, so that the corners are filled. With a
    // width of 1.2, a side of 10 becomes 11.2.
    const std::pair<engine::Vector3, engine::Vector3> sides[] = {{{0, height, size.z / 2}, {size.x + width, 0.2f, width}},
                                                                 {{0, height, -size.z / 2}, {size.x + width, 0.2f, width}},
                                                                 {{size.x / 2, height, 0}, {width, 0.2f, size.z + width}},
                                                                 {{-size.x / 2, height, 0}, {width, 0.2f, size.z + width}}};
    for (const auto& [place, extent] : sides) {
        engine::SceneObject& side = engine::SceneObject::Create("Side", &frame);
        // In the world's coordinates although the frame is a child of the host: a range cut off at
        // the park's edge isn't centred on the entity.
        side.SetPosition(middle + place);
        side.SetLocalScale(extent);
        auto& renderer = side.Add<engine::MeshRenderer>();
        renderer.SetMesh(engine::Assets::Load<engine::Mesh>("Meshes/Box"));
        renderer.SetMaterial(engine::Assets::Load<engine::Material>("Materials/Flat"));
        renderer.SetColor(color);
        renderer.SetCastsShadow(false);
    }
    areaOfEffect = &frame;
}
void ParkEntityGuides::HideInfluence() {
    if (const auto frame = std::exchange(areaOfEffect, nullptr)) frame->Destroy();
}

// ---- On the model

// Stopped, they go back to how it looks at rest.
void ParkEntityGuides::StartHighlightAnimation() {
    // Ends a running pulse first, so that two don't write the same level. The new one swings
    // between 1 and 0.5.
    StopHighlightAnimation();
    const auto show = [this](float share) { LooksOf(Host()).Colors().SetHighlightLevel(1 - 0.5f * share); };
    highlightAnimation = engine::StartTween(*this, PULSE, show);
    highlightAnimation->SetLoops(engine::Loop::BackAndForth);
}
void ParkEntityGuides::StopHighlightAnimation() {
    if (highlightAnimation) highlightAnimation->Complete();
}
void ParkEntityGuides::StartRedCoasterTrackHighlightAnimation() {
    // A running pulse goes on undisturbed here, where the highlight would start afresh. The red
    // swings between full and none.
    if (redTrackAnimation && !redTrackAnimation->IsDone()) return;
    const auto show = [this](float share) { LooksOf(Host()).Colors().TintCoasterTrackOnly({1, 0, 0, 1}, 1 - share); };
    redTrackAnimation = engine::StartTween(*this, PULSE, show);
    redTrackAnimation->SetLoops(engine::Loop::BackAndForth);
}
void ParkEntityGuides::StopRedCoasterTrackHighlightAnimation() {
    if (redTrackAnimation) redTrackAnimation->Complete();
}

static void ColorizeParticles(const engine::SceneObject& host, const engine::Color& color) {
    if (auto* const particles = host.GetBelow<ParkEntityParticleColorizer>()) particles->Colorize(color);
}
void ParkEntityGuides::Tint(const engine::Color& color, float level) {
    ColorCustomizableComponent& colors = LooksOf(Host()).Colors();
    // Only the colour is compared: the same colour with another level changes nothing until the
    // tint is removed.
    if (colors.IsTinted(color)) return;
    colors.SetHighlightTintColor(color, true);
    if (level != 0) colors.SetHighlightLevel(level);
    // With a level of its own the tint stays off the particles, which become white. Tint(red)
    // reddens them, Tint(red, 0.5f) doesn't.
    ColorizeParticles(Host(), level != 0 ? engine::Color::WHITE : color);
}
void ParkEntityGuides::RemoveTint() {
    LooksOf(Host()).Colors().SetHighlightTintColor(engine::Color::WHITE, false);
    ColorizeParticles(Host(), engine::Color::WHITE);
}

// The marks are not children of the entity's scene object, as the arrows and the frame are, so
// they must be given back by hand.
void ParkEntityGuides::OnDestroyed() { marks.Clear(); }

}  // namespace Kelvane::Orvo
