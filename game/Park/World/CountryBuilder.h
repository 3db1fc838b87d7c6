#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/render/Mesh.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/Landform.h"

namespace engine {
class Material;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

// Puts ground and things into the country. Places count from the middle of the park.
class CountryBuilder {
public:
    static constexpr float PICTURE = 2 * ParkConstants::PARK_TILE_SIZE;  // of the ground: it repeats after so many units

    // Rows of corners, which become the triangles between them.
    struct Sheet {
        std::vector<engine::MeshVertex> vertices;
        std::vector<uint32_t> indices;

        void Connect(uint32_t columns) {
            const auto rows = static_cast<uint32_t>(vertices.size()) / columns;
            for (uint32_t row = 0; row + 1 < rows; ++row)
                for (uint32_t column = 0; column + 1 < columns; ++column) {
                    const uint32_t a = row * columns + column, b = a + columns;
                    indices.insert(indices.end(), {a, b, b + 1, a, b + 1, a + 1});
                }
        }
    };

    CountryBuilder(const Landform& land, engine::SceneObject& country) : land(land), country(country) {}
    const Landform& Land() const { return land; }
    engine::SceneObject& Country() const { return country; }

    engine::SceneObject& Show(std::vector<engine::MeshVertex> vertices, std::vector<uint32_t> indices,
                              std::shared_ptr<engine::Material> material = nullptr) const;

    // What stands still. Its first two paints may be colours of the palette; it is lit and shaded like all else but has no moving pieces.
    void Put(const std::string& model, const engine::Vector3& place, float turn, float size, const char* main = nullptr,
             const char* second = nullptr) const;
    void PutBox(const engine::Vector3& middle, const engine::Vector3& size, const engine::Color& color) const;
    void PutLamp(const engine::Vector3& place, float reach) const;

    // A strip along a way that follows the hills; `from` and `to` count to its right.
    void BuildStrip(const std::vector<engine::Vector3>& way, float from, float to, const engine::Color& color, float lift) const;

    // Nothing else is strewn here.
    void Occupy(const engine::Vector3& place, float reach) { taken.push_back({place, reach}); }
    void Occupy(const std::vector<engine::Vector3>& way, float reach);
    bool IsFree(float x, float z, float reach) const;

private:
    struct Taken {
        engine::Vector3 place;
        float reach;
    };
    const Landform& land;
    engine::SceneObject& country;
    std::vector<Taken> taken;
};

}  // namespace Kelvane::Orvo
