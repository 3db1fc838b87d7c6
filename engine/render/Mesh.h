#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/resources/Asset.h"

namespace engine {

// An upright box in space.
struct Box {
    Vector3 min{0, 0, 0}, max{0, 0, 0};
    Vector3 Center() const { return (min + max) * 0.5f; }
    Vector3 Size() const { return max - min; }
    void Include(const Vector3& point);
    bool Contains(const Vector3& point) const;
    // The upright box around this one, moved to another space.
    Box Transformed(const Matrix4& matrix) const;
    // Where a line enters it, as so many lengths of `along`: negative from inside, none when it is missed or lies behind.
    std::optional<float> EnteredBy(const Vector3& from, const Vector3& along) const;
};

struct MeshVertex {
    Vector3 position{0, 0, 0}, normal{0, 1, 0};
    Vector2 uv{0, 0};
    uint32_t color = 0xFFFFFFFF;
    uint8_t paint = 0;  // of the object that shows it: 1 main, 2 second, 3 detail; 0: none
    uint8_t glow = 0;   // how much of it shines at night, up to 255
};

// Triangles in space, clockwise when seen from their front. "Meshes/Box", "Plane" (facing up), "Cylinder", "Sphere" and "Cone" are made by
// code: they fill a cube of side 1 around the origin.
class Mesh : public Asset {
public:
    Mesh() = default;
    Mesh(std::vector<MeshVertex> vertices, std::vector<uint32_t> indices);
    ~Mesh() override;

    const std::vector<MeshVertex>& Vertices() const { return vertices; }
    const std::vector<uint32_t>& Indices() const { return indices; }
    const Box& Bounds() const { return bounds; }
    bool IsClear() const { return clear; }  // a colour in it lets through what lies behind
    // Indices without a vertex are an error line, and the mesh is empty.
    void Set(std::vector<MeshVertex> vertices, std::vector<uint32_t> indices);
    uint32_t Version() const { return version; }  // another number after each Set
    // The first triangle on a line, from either side, as so many lengths of `along` from its beginning.
    std::optional<float> HitBy(const Vector3& from, const Vector3& along) const;

    // Binds its vertices on the current surface, as attributes 0 to 4.
    void Bind() const;

private:
    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;
    Box bounds;
    bool clear = false;
    uint32_t version = 0;
    mutable uint32_t surface = 0, layout = 0, buffers[2] = {0, 0}, uploaded = 0;
};

}  // namespace engine
