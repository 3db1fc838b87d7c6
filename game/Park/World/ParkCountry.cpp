/*
 * Builds the country around a park below one scene object whose origin is the park's middle. Build
 * sets up the landform and a CountryBuilder, which the steps share: they read the land from it,
 * show meshes and models through it and mark ground as occupied. Land, sea and horizon come first,
 * then landmarks, roads and fields, and after them the woods and houses, which take ground that is
 * still free. Land, sea and foam take their lines from CoastAt, so they bend together.
 */
#include "game/Park/World/ParkCountry.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/models/Palette.h"
#include "engine/physics/Collider.h"
#include "engine/render/Material.h"
#include "engine/render/Painter.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneWorld.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/CountryBuilder.h"
#include "game/Park/World/CountryFields.h"
#include "game/Park/World/CountryRoads.h"
#include "game/Park/World/GroundPictures.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

using engine::Color;
using engine::Lerp;
using engine::MeshVertex;
using engine::Vector2;
using engine::Vector3;

namespace {

constexpr float FAR_AWAY = 9000;
constexpr const char *TAG_PARK_SURROUNDINGS = "ParkSurroundings", *LANDMARKS = "LandmarkDatas", *TRAIN_STATION = "Landmark_TrainStation";

// The columns follow the coast, and lie closer together where land and water meet.
void BuildLand(const CountryBuilder& builder, std::shared_ptr<engine::Material> meadow) {
    constexpr float STEP = 18, BEHIND = 1500;
    const Landform& land = builder.Land();
    std::vector<float> fromCoast;
    // These are distances from the coast, not places: each row adds its own CoastAt. The even
    // steps must end before -36, where the close ones begin, or columns would cross.
    for (float x = -2 * land.Half().x - 1500; x < -44; x += STEP) fromCoast.push_back(x);
    fromCoast.insert(fromCoast.end(), {-36, -26, -17, -12, -7, -3, 0, 5, 12, 24, 48, 90});
    CountryBuilder::Sheet sheet;
    for (float z = land.Gate() - 700; z < land.Half().y + BEHIND; z += STEP) {
        const float coast = land.CoastAt(z);
        for (const float away : fromCoast) {
            const float x = coast + away;
            sheet.vertices.push_back({{x, land.HeightAt(x, z), z},
                                      land.NormalAt(x, z),
                                      Vector2(x, z) / CountryBuilder::PICTURE,
                                      engine::PackColor(land.ColorAt(x, z))});
        }
    }
    // The rows are of equal length, as Connect needs one length for the sheet, because they share
    // one list of distances.
    sheet.Connect(static_cast<uint32_t>(fromCoast.size()));
    builder.Show(std::move(sheet.vertices), std::move(sheet.indices), std::move(meadow));
}

// Shallow water is light, and foam lies along the shore.
void BuildSea(const CountryBuilder& builder) {
    // Distances from the coast with their colours. The first lies 6 inland, where the ground is
    // above the water, so no gap shows at the shore. The last two share a colour, which keeps the
    // open sea even from 120 out to 9000.
    static constexpr std::pair<float, Color> WATERS[] = {{-6, {0.72f, 0.93f, 0.88f, 1}},  {4, {0.62f, 0.91f, 0.87f, 1}},
                                                         {16, {0.46f, 0.84f, 0.87f, 1}},  {45, {0.30f, 0.72f, 0.88f, 1}},
                                                         {120, {0.20f, 0.60f, 0.86f, 1}}, {FAR_AWAY, {0.20f, 0.60f, 0.86f, 1}}};
    const Landform& land = builder.Land();
    const float level = Landform::SEA_LEVEL;
    CountryBuilder::Sheet sea, foam;
    // Rows stand 12 apart up to 900 beyond the park and 200 apart farther out, which saves
    // vertices where bends are seen from afar.
    for (float z = land.Gate() - 4000; z < land.Half().y + 4000; z += std::abs(z) < land.Half().y + 900 ? 12.f : 200.f) {
        const float coast = land.CoastAt(z);
        for (const auto& [away, color] : WATERS)
            sea.vertices.push_back({{coast + away, level, z}, engine::UP, {0, 0}, engine::PackColor(color)});
        const float wave = 1.6f * std::sin(z * 0.11f) + 1.1f * std::sin(z * 0.27f + 2);
        // Four points a row: the first two bound the line at the shore, the others the outer one.
        // They lie 0.08 above the water, or the two flat surfaces would flicker through each
        // other.
        for (const float away : {-1.6f, 1.2f + wave * 0.5f, 7 + wave, 8.6f + wave * 1.4f})
            foam.vertices.push_back({{coast + away, level + 0.08f, z}, engine::UP, {0, 0}, 0xFFFFFFFF});
    }
    sea.Connect(std::size(WATERS));
    builder.Show(std::move(sea.vertices), std::move(sea.indices));

    // Two lines of foam, with water between them.
    for (uint32_t i = 0; i + 4 < foam.vertices.size(); i += 4)
        for (const uint32_t a : {i, i + 2}) foam.indices.insert(foam.indices.end(), {a, a + 4, a + 5, a, a + 5, a + 1});
    const auto white = engine::Make<engine::Material>();
    white->color = {1, 1, 1, 0.85f};
    white->secondColor = {1, 1, 1, 0.35f};
    white->speed = 0.4f;
    builder.Show(std::move(foam.vertices), std::move(foam.indices), white);
}

// Far out the land ends in haze.
void BuildHorizon(const CountryBuilder& builder) {
    const uint32_t color = engine::PackColor(builder.Land().ColorAt(-5000, 0));
    std::vector<MeshVertex> corners;
    // The right edge ends at 0.08 * 9000 = 720, and the sheet lies 0.6 below the sea's surface, so
    // the water covers it where both lie.
    constexpr float BELOW_THE_SEA = 0.08f;
    for (const Vector2& c : {Vector2(-1, -1), Vector2(-1, 1), Vector2(BELOW_THE_SEA, 1), Vector2(BELOW_THE_SEA, -1)})
        corners.push_back({{c.x * FAR_AWAY, Landform::SEA_LEVEL - 0.6f, c.y * FAR_AWAY}, engine::UP, {0, 0}, color});
    builder.Show(std::move(corners), {0, 1, 2, 0, 2, 3});
}

// Thicker on the heights.
void BuildWoodsAndTown(CountryBuilder& builder) {
    static constexpr const char *ROOFS[] = {"coral", "red", "slate", "bun", "teal"}, *WALLS[] = {"cream", "white", "sand", "ice"};
    constexpr float DISTANCE = 20;
    const Landform& land = builder.Land();
    const Vector2 half = land.Half();
    const float gate = land.Gate();
    const float clockX = -half.x - 120, clockZ = gate + 90;
    builder.Put("Town_Clock", {clockX, land.HeightAt(clockX, clockZ) - 0.4f, clockZ}, 8, 1.1f);
    // Claimed before the houses are strewn, so that none stands on the clock.
    builder.Occupy({clockX, 0, clockZ}, 9);
    const auto cells = [](float way) { return static_cast<int>(way / DISTANCE); };
    for (int i = cells(-half.x - 480); i < cells(half.x + 200); ++i)
        for (int j = cells(gate - 240); j < cells(half.y + 420); ++j) {
            // One spot for each cell of 20 by 20, moved by chance within it: cell 3 gives an x
            // from 60 to just under 80. Chance repeats its numbers, so a park of the same size and
            // kind keeps its trees and houses.
            const float x = (static_cast<float>(i) + Chance(i, j, 21)) * DISTANCE,
                        z = (static_cast<float>(j) + Chance(i, j, 22)) * DISTANCE;
            if (land.Outside(x, z) < 16 || x > land.CoastAt(z) - 14 || !builder.IsFree(x, z, 9)) continue;
            // Sunk by 0.4, so that on a gentle slope the lower side doesn't hang in the air.
            const Vector3 place(x, land.HeightAt(x, z) - 0.4f, z);
            const float turn = Chance(j, i, 0) * 360, size = 0.9f + Chance(j, i, 31) * 0.7f;
            // A town cell that misses this draw goes on to the trees below, which use draws with
            // other salts.
            if (land.IsTown(x, z) && Chance(i, j, 23) < 0.75f) {
                // Houses claim their ground here and trees don't, so trees may stand close
                // together but keep off the houses placed before them.
                builder.Occupy(place, 9);
                // Quarter turns plus 8 degrees: 8, 98, 188 or 278.
                builder.Put(Chance(i, j, 32) < 0.3f ? "House_Tall" : "House", place, std::floor(Chance(i, j, 24) * 4) * 90 + 8,
                            0.9f + 0.35f * Chance(i, j, 25), land.IsBeach() ? "white" : WALLS[static_cast<size_t>(Chance(i, j, 26) * 4)],
                            land.IsBeach() ? (Chance(i, j, 27) < 0.5f ? "sky" : "sea") : ROOFS[static_cast<size_t>(Chance(i, j, 27) * 5)]);
                if (Chance(i, j, 30) < 0.4f) builder.PutLamp(place + Vector3(0, 5, -8), 15);
            } else if (land.IsBeach() && place.y < 12) {
                if (Chance(i, j, 28) < 0.2f) builder.Put(Chance(i, j, 29) < 0.8f ? "Country_Palm" : "Bush", place, turn, size);
            } else if (Chance(i, j, 28) < (place.y > 30 ? 0.7f : 0.22f)) {
                // Pines begin above 34 but the denser wood above 30, so in between it is still of
                // oaks and poplars.
                builder.Put(place.y > 34 ? "Tree_Pine" : Chance(i, j, 29) < 0.3f ? "Tree_Poplar" : "Prop_OakTree", place, turn, size);
            }
        }
}

// Birds over the park, a balloon behind it, and a plane that advertises before the gate.
void BuildSky(const CountryBuilder& builder) {
    const Vector2 half = builder.Land().Half();
    const std::pair<const char*, engine::Vector3> flyers[] = {{"Environment/Birds", {-half.x - 60, 38, -half.y * 0.7f}},
                                                              {"Environment/Balloon", {half.x - 20, 16, half.y + 75}},
                                                              {"Environment/Plane", {-half.x - 80, 34, -half.y - 28}}};
    // Places count from the park's middle, as Country's origin lies there. A flyer whose template
    // can't be loaded is left out.
    for (const auto& [name, place] : flyers)
        if (const auto flyer = engine::Assets::Load<engine::Template>(name)) flyer->Instantiate(&builder.Country()).SetLocalPosition(place);
}

// They go with the gate, however large the park is.
void PlaceLandmarks(CountryBuilder& builder) {
    engine::SceneObject* const landmarks = engine::SceneWorld::Get().ActiveScene().Root(LANDMARKS);
    if (!landmarks) return;
    landmarks->SetTag(TAG_PARK_SURROUNDINGS);
    // Must come before the loop, which reads where the buildings now stand and takes off Country's
    // own position to count from the park's middle.
    landmarks->SetPosition(builder.Country().Position() + Vector3(0, 0, builder.Land().Gate()));
    for (const auto* const building : landmarks->GetAllBelow<engine::BoxCollider>()) {
        const Vector3 place = building->Host().Position() - builder.Country().Position();
        if (building->Host().Name() == TRAIN_STATION) CountryRoads::BuildRailway(builder, place);
        // Claims a row of spots 14 apart along the width: a building 40 wide gets them at -20, -6
        // and 8.
        for (float aside = -building->size.x / 2; aside <= building->size.x / 2; aside += 14)
            builder.Occupy(place + Vector3(aside, 0, 0), building->size.z / 2);
    }
}

}  // namespace

engine::SceneObject& ParkCountry::Build(const World& world, std::shared_ptr<engine::Material> meadow) {
    constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
    engine::SceneObject& country = engine::SceneObject::Create("Country");
    country.SetTag(TAG_PARK_SURROUNDINGS);
    const Vector3 first = world.GetPositionFromBlockIndex({0, 0});
    const Vector3 last = world.GetPositionFromBlockIndex({world.WorldWidthSize() - 1, world.WorldHeightSize() - 1});
    country.SetPosition((first + last) * 0.5f);
    const Landform land(Vector2(world.Size()) * (TILE / 2), SystemManager::IsPlayingWaterPark());
    CountryBuilder builder(land, country);
    // Gets a copy of the pointer, as the fields may need the same material later; only that last
    // use moves it.
    BuildLand(builder, meadow);
    BuildSea(builder);
    BuildHorizon(builder);
    // Before the woods, which must find the landmarks' ground taken.
    PlaceLandmarks(builder);
    CountryRoads::Build(builder);
    if (!land.IsBeach()) CountryFields::Build(builder, std::move(meadow));
    BuildWoodsAndTown(builder);
    BuildSky(builder);
    CountryRoads::AddBoats(builder);
    return country;
}

}  // namespace Kelvane::Orvo
