/*
 * Builds the main road with its traffic, the footpath, the avenue to the gate, the railway and the
 * boats. A way is a list of points, mostly with y at 0, since BuildStrip takes the height from the
 * land; the same points serve to occupy the ground and to guide what drives. Strips that overlap
 * are told apart only by their lift, from 0.36 for the footpath's rim to 0.64 for the crossing, so
 * a new one needs a lift that fits in between.
 */
#include "game/Park/World/CountryRoads.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/models/BuiltModel.h"
#include "engine/models/Palette.h"
#include "engine/models/Sculptor.h"
#include "engine/physics/Collider.h"
#include "engine/render/Painter.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/Park/EasterEggs/CarHornEasterEgg.h"
#include "game/Park/EasterEggs/RoadMotion.h"
#include "game/Park/World/CountryBuilder.h"
#include "game/Park/World/GroundPictures.h"

namespace Kelvane::Orvo {

using engine::Color;
using engine::Vector3;
using Way = std::vector<Vector3>;

namespace {

constexpr float TO_MAIN_ROAD = 126;  // from the gate
constexpr float AVENUE_HALF_WIDTH = 17;
// Park::LoadParkSurroundingsObjectsAndRenderers collects the cars by this tag to hide them while
// the player is away, so they must be built before it runs.
constexpr const char* TAG_CAR_EASTER_EGG = "CarEasterEgg";

Color Paint(const char* name) { return engine::PaletteColor(name).value_or(Color::WHITE); }

Way FindMainRoad(const Landform& land) {
    const float z = land.Gate() - TO_MAIN_ROAD, left = -land.Half().x;
    const auto alongShore = [&](float before) { return Vector3(land.CoastAt(z - before) - 62, 0, z - before); };
    // Comes from behind on the left, passes the gate along x, where the points share one z, and
    // then follows the coast 62 units inland. Everything is measured from the land, so the road
    // moves with the size of the park.
    return engine::SmoothCurve({{left - 1000, 0, z + 420},
                                {left - 720, 0, z + 230},
                                {left - 460, 0, z + 50},
                                {left - 300, 0, z},
                                {-300, 0, z},
                                {-120, 0, z},
                                {120, 0, z},
                                {land.CoastAt(z) - 150, 0, z},
                                alongShore(70),
                                alongShore(260),
                                alongShore(460),
                                alongShore(680)},
                               false, 12);
}

// Lamps on both sides in turns, but none in the avenue.
void BuildLamps(const CountryBuilder& builder, const Way& way, float aside, float distance) {
    // Starts full, so the first point that is allowed gets a lamp at once.
    float since = distance;
    for (size_t i = 1, side = 0; i < way.size(); ++i) {
        since += glm::length(way[i] - way[i - 1]);
        // The distance goes on counting through the avenue, so a lamp may stand at the first point
        // beyond it. The side changes only when a lamp is really put.
        if (since < distance || std::abs(way[i].x) < AVENUE_HALF_WIDTH + 4) continue;
        since = 0;
        const Vector3 ahead = engine::Normalized(way[i] - way[i - 1]), right(ahead.z, 0, -ahead.x);
        const Vector3 foot = way[i] + right * (++side % 2 ? aside : -aside), place(foot.x, builder.Land().HeightAt(foot.x, foot.z), foot.z);
        builder.Put("Path_Lamp", place, 0, 1.3f);
        builder.PutLamp(place + engine::UP * 12.f, 30);
    }
}

// In pieces that follow the way; every second one is left out.
void BuildDashes(const CountryBuilder& builder, const Way& way) {
    for (size_t i = 0; i + 1 < way.size(); i += 2) {
        const Vector3 ahead = way[i + 1] - way[i];
        // The dashes reach over two pieces, the second of which the loop leaves out. A piece of 21
        // units gives 3 dashes, starting at 0, 14 and 28 and each 7 long, so gaps and dashes are
        // equal. Short pieces still get one.
        const int dashes = std::max(1, static_cast<int>(glm::length(ahead) * 2 / 14));
        for (int dash = 0; dash < dashes; ++dash) {
            const float at = 2 * static_cast<float>(dash) / static_cast<float>(dashes);
            builder.BuildStrip({way[i] + ahead * at, way[i] + ahead * (at + 1.f / static_cast<float>(dashes))}, -0.4f, 0.4f, Paint("white"),
                               0.62f);
        }
    }
}

// Each keeps to the right.
void AddCars(const CountryBuilder& builder, const Way& way) {
    static constexpr const char* PAINTS[] = {"red", "sky", "sun", "mint", "plum", "coral"};
    constexpr int CARS = 9;
    Way there, back;
    // The ends are left out, as the direction needs a neighbour on both sides.
    for (size_t i = 1; i + 1 < way.size(); ++i) {
        const Vector3 ahead = engine::Normalized(way[i + 1] - way[i - 1]), right(ahead.z, 0, -ahead.x);
        const auto onGround = [&](const Vector3& at) { return Vector3(at.x, builder.Land().HeightAt(at.x, at.z) + 0.6f, at.z); };
        there.push_back(onGround(way[i] + right * 5.f));
        back.push_back(onGround(way[i] - right * 5.f));
    }
    // Turned round, so that the left lane is driven the other way and its cars keep to their own
    // right.
    std::ranges::reverse(back);
    for (int i = 0; i < CARS; ++i) {
        // Numbers 3 and 7 are buses. Both are odd and so drive in the same direction.
        const bool isBus = i % 4 == 3;
        const auto model = engine::Assets::Load<engine::Model>(isBus ? "Models/Country_Bus" : "Models/Country_Car");
        if (!model) return;
        engine::SceneObject& car = engine::SceneObject::Create("Car", &builder.Country());
        car.SetTag(TAG_CAR_EASTER_EGG);
        model->BuildInto(car);
        if (!isBus) car.Get<engine::BuiltModel>()->SetPaint(0, Paint(PAINTS[static_cast<size_t>(i) % std::size(PAINTS)]));
        auto& body = car.Add<engine::BoxCollider>();
        body.center = {0, 4, 0};
        body.size = {8, 9, isBus ? 18.f : 12.f};
        car.Add<CarHornEasterEgg>();
        // The last value gives each its own ninth of 0 to 1, for example 4/9 to 5/9 for number 4,
        // so that they are spread out.
        car.Add<RoadMotion>().Drive(i % 2 ? there : back, (isBus ? 21.f : 28.f) + 4 * Chance(i, 0, 51),
                                    (static_cast<float>(i) + Chance(i, 1, 51)) / CARS);
    }
}

void BuildMainRoad(CountryBuilder& builder) {
    const Way way = FindMainRoad(builder.Land());
    builder.Occupy(way, 15);
    // The stone below is 2 units wider on each side and shows as a kerb; the lamps at 14 stand
    // just outside it.
    builder.BuildStrip(way, -12.5f, 12.5f, Paint("stone"), 0.4f);
    builder.BuildStrip(way, -10.5f, 10.5f, engine::Lerp(Paint("slate"), Paint("steel"), 0.35f), 0.5f);
    BuildDashes(builder, way);
    BuildLamps(builder, way, 14, 62);
    AddCars(builder, way);
}

// Behind the landmarks, from one to the next and to the gate.
void BuildFootpath(CountryBuilder& builder) {
    constexpr float BEFORE_GATE = 38, LEFT = -560, RIGHT = 400;
    Way way;
    for (float x = LEFT; x <= RIGHT; x += 14) way.emplace_back(x, 0, builder.Land().Gate() - BEFORE_GATE);
    builder.Occupy(way, 5);
    // Both lifts stay below the avenue's 0.42, so on level ground the avenue covers the path where
    // they cross.
    builder.BuildStrip(way, -3.4f, 3.4f, Paint("stone"), 0.36f);
    builder.BuildStrip(way, -2.7f, 2.7f, Paint("sand"), 0.4f);
}

// From the gate straight to the main road, below trees.
void BuildAvenue(CountryBuilder& builder) {
    const float gate = builder.Land().Gate();
    Way way;
    // The last point is at 114, 12 before the middle of the main road. That road reaches 12.5 to
    // each side, so no gap is left between them.
    for (float before = 0; before <= TO_MAIN_ROAD - 12; before += 19) way.emplace_back(0, 0, gate - before);
    builder.Occupy(way, 26);
    const bool isBeach = builder.Land().IsBeach();  // with a boardwalk
    builder.BuildStrip(way, -AVENUE_HALF_WIDTH, AVENUE_HALF_WIDTH, Paint(isBeach ? "wood" : "stone"), 0.42f);
    builder.BuildStrip(way, -15, 15, Paint(isBeach ? "bun" : "sand"), 0.52f);
    for (float before = 6; isBeach && before < TO_MAIN_ROAD - 12; before += 6)
        builder.BuildStrip({{0, 0, gate - before}, {0, 0, gate - before - 0.5f}}, -15, 15, Paint("wood"), 0.56f);
    // Lamps come at 34, 66 and 98 and trees 16 further on, so they take turns. Their height is
    // fixed and not asked from the land, which counts on level ground before the gate.
    for (const float side : {-1.f, 1.f})
        for (float before = 34; before < TO_MAIN_ROAD - 16; before += 32) {
            const Vector3 lamp(side * 19, -0.25f, gate - before), tree(side * 23, -0.25f, gate - before - 16);
            builder.Put("Path_Lamp", lamp, 0, 1.2f);
            builder.PutLamp(lamp + engine::UP * 11.f, 36);
            if (before + 20 < TO_MAIN_ROAD) builder.Put(isBeach ? "Country_Palm" : "Tree_Poplar", tree, before * 7, 1.1f);
        }
    // Flowers beside the gate's towers, and a hedge along the fence.
    for (const float side : {-1.f, 1.f}) {
        for (const float x : {45.f, 55.f}) builder.Put("Prop_FlowerBed", {side * x, -0.25f, gate - 13}, x * 9, 1.1f);
        for (float x = 50; !isBeach && x < 200; x += 20) builder.Put("Country_Hedge", {side * x, -0.25f, gate - 4.5f}, 0, 0.9f);
    }
    // Guests cross here.
    for (float x = -13; x <= 13; x += 5.2f)
        builder.BuildStrip({{x, 0, gate - TO_MAIN_ROAD + 9}, {x, 0, gate - TO_MAIN_ROAD - 9}}, -1.2f, 1.2f, Paint("white"), 0.64f);
}

}  // namespace

// Along x before the platform, out of one hill and into the next.
void CountryRoads::BuildRailway(CountryBuilder& builder, const Vector3& station) {
    constexpr float BEFORE_STATION = 19, TO_TUNNEL = 66, RAIL_TOP = 1.2f, SLEEPER = 5.5f, HILL = 62;
    // All parts are placed from the station, including their height; the land isn't asked.
    const Vector3 track = station - engine::FORWARD * BEFORE_STATION;
    const auto put = [&](const Vector3& from, const Vector3& size, const char* color) { builder.PutBox(track + from, size, Paint(color)); };
    put({0, 0.1f, 0}, {2 * TO_TUNNEL, 1, 11}, "stone");
    // The rails' lower side is at 0.8 and the sleepers' top at 0.825, while the sleepers dip into
    // the bed, whose top is at 0.6. The small overlaps avoid gaps.
    for (const float side : {-2.8f, 2.8f}) put({0, RAIL_TOP - 0.2f, side}, {2 * TO_TUNNEL, 0.4f, 0.5f}, "steel");
    for (float x = 2 - TO_TUNNEL; x < TO_TUNNEL; x += SLEEPER) put({x, 0.65f, 0}, {2, 0.35f, 8.6f}, "bark");
    builder.Put("Country_Tunnel", track - engine::RIGHT * TO_TUNNEL, 0, 1);
    builder.Put("Country_Tunnel", track + engine::RIGHT * TO_TUNNEL, 180, 1);
    // Goes 62 units beyond each tunnel mouth, so that nothing is strewn into the hills either.
    for (float x = -TO_TUNNEL - HILL; x < TO_TUNNEL + HILL; x += 14) builder.Occupy(track + engine::RIGHT * x, 16);
}

// Up and down the coast, each at its own distance.
void CountryRoads::AddBoats(const CountryBuilder& builder) {
    const Landform& land = builder.Land();
    const auto model = engine::Assets::Load<engine::Model>("Models/Country_Boat");
    for (int i = 0; model && i < 4; ++i) {
        Way way;
        // The lanes are 34, 60, 86 and 112 units off the coast, so boats don't meet although every
        // second one goes the other way. Without the model the loop doesn't start.
        const float away = 34 + 26 * static_cast<float>(i);
        for (float z = land.Gate() - 500; z < land.Half().y + 700; z += 24)
            way.emplace_back(land.CoastAt(z) + away, Landform::SEA_LEVEL, z);
        if (i % 2) std::ranges::reverse(way);
        engine::SceneObject& boat = model->Build(&builder.Country());
        boat.Get<engine::BuiltModel>()->SetPaint(0, Paint(std::array{"red", "teal", "sun", "plum"}[static_cast<size_t>(i)]));
        boat.Add<RoadMotion>().Drive(way, 5 + Chance(i, 2, 51) * 2, (0.5f + static_cast<float>(i)) / 4);
    }
}

// These three only occupy ground and never ask whether it is free, so what is strewn by IsFree,
// such as the fields, has to come after them.
void CountryRoads::Build(CountryBuilder& builder) {
    BuildMainRoad(builder);
    BuildFootpath(builder);
    BuildAvenue(builder);
}

}  // namespace Kelvane::Orvo
