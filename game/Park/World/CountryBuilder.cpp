/*
 * Puts meshes, models, boxes and lamps under one country object and remembers which places are
 * taken. Strips such as roads ask the land for their height and hand their triangles to Show.
 * Occupy and IsFree share one list of circles that grows while the country is built, so whatever
 * must keep its place has to occupy it before others ask.
 */
#include "game/Park/World/CountryBuilder.h"

#include <algorithm>
#include <utility>

#include "engine/models/Model.h"
#include "engine/models/Palette.h"
#include "engine/render/Lamp.h"
#include "engine/render/Painter.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

using engine::Vector2;
using engine::Vector3;

engine::SceneObject& CountryBuilder::Show(std::vector<engine::MeshVertex> vertices, std::vector<uint32_t> indices,
                                          std::shared_ptr<engine::Material> material) const {
    auto& renderer = engine::SceneObject::Create("Land", &country).Add<engine::MeshRenderer>();
    renderer.SetMesh(engine::Make<engine::Mesh>(std::move(vertices), std::move(indices)));
    renderer.SetMaterial(std::move(material));
    renderer.SetCastsShadow(false);
    return renderer.Host();
}

void CountryBuilder::Put(const std::string& name, const Vector3& place, float turn, float size, const char* main,
                         const char* second) const {
    const auto model = engine::Assets::Load<engine::Model>("Models/" + name);
    if (!model) return;
    auto& renderer = engine::SceneObject::Create(name, &country).Add<engine::MeshRenderer>();
    renderer.Host().SetLocalPosition(place);
    renderer.Host().SetLocalEulerAngles({0, turn, 0});
    renderer.Host().SetLocalScale(Vector3(size));
    // Only the first piece is shown, near and far.
    renderer.SetMesh(model->PieceMeshes().front().near);
    renderer.SetFarMesh(model->PieceMeshes().front().far);
    // The model's own paints come first, then the given ones replace slots 0 and 1. Null keeps the
    // model's paint; a name that the palette doesn't know gives white.
    for (size_t slot = 0; slot < engine::MeshRenderer::PAINTS; ++slot) renderer.SetPaint(slot, model->Paint(slot));
    const auto paint = [&](size_t slot, const char* color) {
        if (color) renderer.SetPaint(slot, engine::PaletteColor(color).value_or(engine::Color::WHITE));
    };
    paint(0, main);
    paint(1, second);
}
void CountryBuilder::PutBox(const Vector3& middle, const Vector3& size, const engine::Color& color) const {
    auto& renderer = engine::SceneObject::Create("Box", &country).Add<engine::MeshRenderer>();
    renderer.Host().SetLocalPosition(middle);
    renderer.Host().SetLocalScale(size);
    renderer.SetMesh(engine::Assets::Load<engine::Mesh>("Meshes/Box"));
    renderer.SetColor(color);
}
void CountryBuilder::PutLamp(const Vector3& place, float reach) const {
    auto& lamp = engine::SceneObject::Create("Lamp", &country).Add<engine::Lamp>();
    lamp.Host().SetLocalPosition(place);
    lamp.SetReach(reach);
}

void CountryBuilder::BuildStrip(const std::vector<Vector3>& way, float from, float to, const engine::Color& color, float lift) const {
    std::vector<engine::MeshVertex> vertices;
    std::vector<uint32_t> indices;
    for (size_t i = 0; i < way.size(); ++i) {
        // Runs from the point before to the point after, which shares a bend between both pieces;
        // the ends use their one neighbour. Heading along +z, right is +x.
        const Vector3 ahead = engine::Normalized(way[std::min(i + 1, way.size() - 1)] - way[i ? i - 1 : 0]), right(ahead.z, 0, -ahead.x);
        // The highest ground of three points across lifts both edges alike, to keep a slope from
        // rising through the strip. The y of the way isn't used.
        float height = -1e9f;
        for (const float aside : {-12.f, 0.f, 12.f})
            height = std::max(height, land.HeightAt(way[i].x + right.x * aside, way[i].z + right.z * aside));
        for (const float edge : {from, to})
            vertices.push_back({Vector3(way[i].x, height + lift, way[i].z) + right * edge, engine::UP, {0, 0}, engine::PackColor(color)});
        // Each point adds two corners, so the first piece has the triangles 0, 2, 3 and 0, 3, 1.
        const auto a = static_cast<uint32_t>(2 * i);
        if (i + 1 < way.size()) indices.insert(indices.end(), {a, a + 2, a + 3, a, a + 3, a + 1});
    }
    Show(std::move(vertices), std::move(indices));
}

void CountryBuilder::Occupy(const std::vector<Vector3>& way, float reach) {
    // Only the points get circles: 14 apart with a reach of 5, they leave 4 units open between
    // them, which the reach of the asker must close.
    for (const Vector3& place : way) Occupy(place, reach);
}
bool CountryBuilder::IsFree(float x, float z, float reach) const {
    // Height doesn't count. Asked with a reach of 8 beside a taken 16, a distance of 24 is free
    // and 23 is not.
    return std::ranges::none_of(
        taken, [&](const Taken& other) { return glm::length(Vector2(other.place.x - x, other.place.z - z)) < other.reach + reach; });
}

}  // namespace Kelvane::Orvo
