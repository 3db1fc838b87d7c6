#include "game/Park/World/ParkCountry.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <vector>

#include "engine/models/Model.h"
#include "engine/models/Palette.h"
#include "engine/models/Sculptor.h"
#include "engine/render/Painter.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/GroundPictures.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

using engine::Color;
using engine::Lerp;
using engine::MeshVertex;
using engine::Vector2;
using engine::Vector3;

namespace {

constexpr float SEA_LEVEL = -3, FAR_AWAY = 9000;
constexpr const char* TAG_PARK_SURROUNDINGS = "ParkSurroundings";

float Step(float from, float to, float at) {
    const float t = std::clamp((at - from) / (to - from), 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

// Hills without a pattern that the eye could follow.
float Hills(float x, float z) {
    return 0.5f + 0.26f * std::sin(x * 0.0095f + 0.9f * std::sin(z * 0.007f)) + 0.2f * std::sin(z * 0.0125f + x * 0.004f + 1.7f) +
           0.08f * std::sin(x * 0.031f + 2.3f) * std::sin(z * 0.027f);
}

Color Paint(const char* name) { return engine::PaletteColor(name).value_or(Color::WHITE); }

// Places count from the middle of the park.
class Country {
public:
    Country(const World& world, engine::SceneObject& parent) : parent(parent) {
        constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
        half = Vector2(static_cast<float>(world.WorldWidthSize()), static_cast<float>(world.WorldHeightSize())) * (TILE / 2);
        const float gate = -half.y;
        way = engine::SmoothCurve({{0, 0, gate},
                                   {0, 0, gate - 40},
                                   {-20, 0, gate - 70},
                                   {-90, 0, gate - 82},
                                   {-200, 0, gate - 92},
                                   {-half.x - 60, 0, gate - 60},
                                   {-half.x - 260, 0, gate + 60}},
                                  false, 14);
    }
    void Build() const {
        BuildLandAndSea();
        BuildHorizon();
        BuildRoad(21, Paint("stone"), 0.45f);
        BuildRoad(17.5f, Paint("sand"), 0.55f);
        BuildWoodsAndTown();
    }

private:
    void Show(std::vector<MeshVertex> vertices, std::vector<uint32_t> indices) const {
        auto& renderer = engine::SceneObject::Create("Land", &parent).Add<engine::MeshRenderer>();
        renderer.Host().SetLocalPosition({0, 0, 0});
        renderer.SetMesh(engine::Make<engine::Mesh>(std::move(vertices), std::move(indices)));
        renderer.SetCastsShadow(false);
    }

    float Outside(float x, float z) const {
        return glm::length(Vector2(std::max(std::abs(x) - half.x, 0.f), std::max(std::abs(z) - half.y, 0.f)));
    }
    // Flat at the park, hills behind it, the sea to its right.
    float HeightAt(float x, float z) const {
        const float coast = half.x + 95 + 26 * std::sin(z * 0.013f) + 12 * std::sin(z * 0.041f + 1) - z * 0.06f;
        const float back = Step(-60, 420, z), inland = 1 - Step(coast - 120, coast, x);
        const float hills = Hills(x, z) * Step(30, 330, Outside(x, z)) * (12 + 105 * back + 16 * Step(100, 500, -x)) * inland;
        return -0.25f + hills - 16 * Step(coast - 22, coast + 60, x);
    }
    // Fields, woods on the heights, sand at the shore.
    Color ColorAt(float x, float z, float height) const {
        static constexpr Color FIELDS[] = {{0.49f, 0.74f, 0.34f, 1}, {0.56f, 0.78f, 0.38f, 1}, {0.64f, 0.78f, 0.38f, 1},
                                           {0.86f, 0.79f, 0.42f, 1}, {0.43f, 0.68f, 0.33f, 1}};
        const float turned = x * 0.92f + z * 0.39f, across = z * 0.92f - x * 0.39f;
        const int i = static_cast<int>(std::floor(turned / 74));
        const int j = static_cast<int>(std::floor(across / 52 + 0.5f * static_cast<float>(i % 2)));
        Color color = Lerp(FIELDS[0], FIELDS[static_cast<size_t>(Chance(i, j, 11) * 5)], Step(30, 90, Outside(x, z)));
        color = Lerp(color, {0.27f, 0.56f, 0.36f, 1}, Step(34, 62, height + 10 * Hills(z * 3, x * 3)));
        return Lerp(color, {0.95f, 0.87f, 0.66f, 1}, 1 - Step(-1.6f, -0.7f, height));
    }

    void BuildLandAndSea() const {
        constexpr int CELLS = 130;
        constexpr float SIZE = 18;
        std::vector<MeshVertex> land, sea;
        std::vector<uint32_t> landIndices, seaIndices;
        for (int j = 0; j <= CELLS; ++j)
            for (int i = 0; i <= CELLS; ++i) {
                const float x = static_cast<float>(i - CELLS / 2) * SIZE, z = (static_cast<float>(j) - CELLS * 0.35f) * SIZE;
                const float height = Outside(x, z) <= 0 ? -0.6f : HeightAt(x, z);  // below the park's own ground
                const Vector3 normal = engine::Normalized(
                    Vector3(HeightAt(x - 4, z) - HeightAt(x + 4, z), 8, HeightAt(x, z - 4) - HeightAt(x, z + 4)));
                land.push_back({{x, height, z}, normal, {0, 0}, engine::PackColor(ColorAt(x, z, HeightAt(x, z)))});
                const float depth = Step(SEA_LEVEL, SEA_LEVEL - 13, height);
                const Color water = Lerp(Color{0.55f, 0.88f, 0.86f, 1}, Color{0.20f, 0.60f, 0.86f, 1}, depth);
                sea.push_back({{x, SEA_LEVEL, z}, engine::UP, {0, 0}, engine::PackColor(water)});
                if (i == CELLS || j == CELLS) continue;
                const auto a = static_cast<uint32_t>(j * (CELLS + 1) + i), b = a + CELLS + 1;
                for (auto* const indices : {&landIndices, height < -1 ? &seaIndices : nullptr})
                    if (indices) indices->insert(indices->end(), {a, b, b + 1, a, b + 1, a + 1});
            }
        Show(std::move(land), std::move(landIndices));
        Show(std::move(sea), std::move(seaIndices));
    }

    // Far out it all ends in haze: the sea on one side, land on the other.
    void BuildHorizon() const {
        for (const float side : {-1.f, 1.f}) {
            const uint32_t color = engine::PackColor(side > 0 ? Color{0.20f, 0.60f, 0.86f, 1} : Color{0.49f, 0.74f, 0.34f, 1});
            std::vector<MeshVertex> corners;
            for (const Vector2& c : {Vector2(0, -1), Vector2(0, 1), Vector2(1, 1), Vector2(1, -1)})
                corners.push_back({{c.x * side * FAR_AWAY, SEA_LEVEL - 0.6f, c.y * FAR_AWAY}, engine::UP, {0, 0}, color});
            Show(std::move(corners), side > 0 ? std::vector<uint32_t>{0, 1, 2, 0, 2, 3} : std::vector<uint32_t>{0, 2, 1, 0, 3, 2});
        }
    }

    // A strip that follows the hills.
    void BuildRoad(float width, const Color& color, float lift) const {
        std::vector<MeshVertex> vertices;
        std::vector<uint32_t> indices;
        for (size_t i = 0; i < way.size(); ++i) {
            const Vector3 ahead = engine::Normalized(way[std::min(i + 1, way.size() - 1)] - way[i ? i - 1 : 0]), side(ahead.z, 0, -ahead.x);
            float height = HeightAt(way[i].x, way[i].z);
            for (const float edge : {-8.f, 8.f}) height = std::max(height, HeightAt(way[i].x + side.x * edge, way[i].z + side.z * edge));
            for (const float edge : {-1.f, 1.f})
                vertices.push_back({Vector3(way[i].x, height + lift, way[i].z) + side * (edge * width / 2), engine::UP, {0, 0}, engine::PackColor(color)});
            const auto a = static_cast<uint32_t>(2 * i);
            if (i + 1 < way.size()) indices.insert(indices.end(), {a, a + 2, a + 3, a, a + 3, a + 1});
        }
        Show(std::move(vertices), std::move(indices));
    }

    void Put(const std::string& name, const Vector3& place, float turn, float size, const char* main = nullptr, const char* second = nullptr) const {
        const auto model = engine::Assets::Load<engine::Model>("Models/" + name);
        if (!model) return;
        auto& renderer = engine::SceneObject::Create(name, &parent).Add<engine::MeshRenderer>();
        renderer.Host().SetLocalPosition(place);
        renderer.Host().SetLocalEulerAngles({0, turn, 0});
        renderer.Host().SetLocalScale(Vector3(size));
        renderer.SetMesh(model->PieceMeshes().front().near);
        renderer.SetFarMesh(model->PieceMeshes().front().far);
        for (size_t slot = 0; slot < engine::MeshRenderer::PAINTS; ++slot) renderer.SetPaint(slot, model->Paint(slot));
        if (main) renderer.SetPaint(0, Paint(main));
        if (second) renderer.SetPaint(1, Paint(second));
    }

    // Thicker on the heights; the town lies before the gate, on the side away from the sea.
    void BuildWoodsAndTown() const {
        static constexpr const char *ROOFS[] = {"coral", "red", "slate", "bun", "teal"}, *WALLS[] = {"cream", "white", "sand", "ice"};
        constexpr float DISTANCE = 20;
        for (int i = -40; i < 40; ++i)
            for (int j = -26; j < 38; ++j) {
                const float x = (static_cast<float>(i) + Chance(i, j, 21)) * DISTANCE, z = (static_cast<float>(j) + Chance(i, j, 22)) * DISTANCE;
                const float height = HeightAt(x, z);
                const auto isNear = [&](const Vector3& p) { return glm::length(Vector2(p.x - x, p.z - z)) < 19; };
                if (Outside(x, z) < 16 || height < -0.9f || std::any_of(way.begin(), way.end(), isNear)) continue;
                const bool isTown = x < -half.x + 130 && x > -half.x - 240 && z > -half.y - 200 && z < -half.y + 40 && height < 22;
                if (isTown && Chance(i, j, 23) < 0.5f)
                    Put("House", {x, height - 0.4f, z}, std::floor(Chance(i, j, 24) * 4) * 90 + 8, 0.9f + 0.35f * Chance(i, j, 25),
                        WALLS[static_cast<size_t>(Chance(i, j, 26) * 4)], ROOFS[static_cast<size_t>(Chance(i, j, 27) * 5)]);
                else if (Chance(i, j, 28) < (height > 30 ? 0.7f : 0.22f))
                    Put(height > 34 ? "Tree_Pine" : Chance(i, j, 29) < 0.3f ? "Tree_Poplar" : "Prop_OakTree", {x, height - 0.4f, z},
                        Chance(j, i, 0) * 360, 0.9f + Chance(j, i, 31) * 0.7f);
            }
    }

    engine::SceneObject& parent;
    Vector2 half{0, 0};  // of the park's size
    std::vector<Vector3> way;  // of the road
};

}  // namespace

engine::SceneObject& ParkCountry::Build(const World& world) {
    engine::SceneObject& country = engine::SceneObject::Create("Country");
    country.SetTag(TAG_PARK_SURROUNDINGS);
    const Vector3 first = world.GetPositionFromBlockIndex({0, 0});
    const Vector3 last = world.GetPositionFromBlockIndex({world.WorldWidthSize() - 1, world.WorldHeightSize() - 1});
    country.SetPosition((first + last) * 0.5f);
    Country(world, country).Build();
    return country;
}

}  // namespace Kelvane::Orvo
