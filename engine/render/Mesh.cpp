/*
 * Holds triangles in main memory and copies them to the graphics card when they are bound. Set
 * replaces them, works out bounds and clearness and raises the version; Bind uploads again only if
 * the version or the surface has changed since the last time. The boxes and HitBy tell where a
 * line meets them, without the graphics card.
 */
#include "engine/render/Mesh.h"

#include <epoxy/gl.h>

#include <limits>

#include "engine/core/Log.h"
#include "engine/host/GlSurface.h"

namespace engine {

void Box::Include(const Vector3& point) {
    min = glm::min(min, point);
    max = glm::max(max, point);
}

bool Box::Contains(const Vector3& p) const { return glm::all(glm::lessThanEqual(min, p)) && glm::all(glm::lessThanEqual(p, max)); }

// The middle moves with the matrix; each new half side adds up what the three old ones reach along
// that axis. A box of side 2, turned by 45 degrees about the up axis, reaches 0.707 + 0.707 =
// 1.414 along x.
Box Box::Transformed(const Matrix4& m) const {
    const Vector3 center(m * Vector4(Center(), 1)), half = Size() * 0.5f;
    const Vector3 reach = glm::abs(Vector3(m[0])) * half.x + glm::abs(Vector3(m[1])) * half.y + glm::abs(Vector3(m[2])) * half.z;
    return {center - reach, center + reach};
}

// Each axis gives a stretch of the line between two faces; the box is hit where all three overlap.
// From 0 along 2, faces at 1 and 3 give 0.5 to 1.5.
std::optional<float> Box::EnteredBy(const Vector3& from, const Vector3& along) const {
    float enters = -std::numeric_limits<float>::infinity(), leaves = std::numeric_limits<float>::infinity();
    for (int axis = 0; axis < 3; ++axis) {
        // A line that runs along the faces never crosses them, and dividing by 0 could give no
        // number at all.
        if (along[axis] == 0) {
            if (from[axis] < min[axis] || from[axis] > max[axis]) return {};
            continue;
        }
        const float a = (min[axis] - from[axis]) / along[axis], b = (max[axis] - from[axis]) / along[axis];
        enters = std::max(enters, std::min(a, b));
        leaves = std::min(leaves, std::max(a, b));
    }
    return leaves >= 0 && enters <= leaves ? std::optional(enters) : std::nullopt;
}

Mesh::Mesh(std::vector<MeshVertex> v, std::vector<uint32_t> i) { Set(std::move(v), std::move(i)); }

Mesh::~Mesh() {
    // A surface of 0 means that it was never bound, so there is nothing to delete.
    if (!surface || surface != GlSurface::CurrentNumber()) return;
    glDeleteVertexArrays(1, &layout);
    glDeleteBuffers(2, buffers);
}

void Mesh::Set(std::vector<MeshVertex> v, std::vector<uint32_t> i) {
    vertices = std::move(v);
    indices = std::move(i);
    // HitBy and the graphics card use the indices unchecked, so one bad index empties the whole
    // list. The vertices stay and still count for the bounds.
    if (std::any_of(indices.begin(), indices.end(), [&](uint32_t index) { return index >= vertices.size(); })) {
        LogError("a mesh names vertices that it does not have");
        indices.clear();
    }
    // Starts at a vertex: an empty Box would draw the origin into the bounds.
    bounds = vertices.empty() ? Box() : Box{vertices[0].position, vertices[0].position};
    clear = false;
    for (const MeshVertex& vertex : vertices) {
        bounds.Include(vertex.position);
        clear |= vertex.color >> 24 < 255;
    }
    ++version;
}

void Mesh::Bind() const {
    // Names from an earlier surface mean nothing on this one, so new ones are made, and an
    // uploaded version that cannot match forces the upload.
    if (surface != GlSurface::CurrentNumber()) {
        surface = GlSurface::CurrentNumber();
        glGenVertexArrays(1, &layout);
        glGenBuffers(2, buffers);
        uploaded = version - 1;
    }
    glBindVertexArray(layout);
    // The vertex array remembers the attributes and the index buffer, so binding it is enough.
    // This is also why it is bound before the buffers below.
    if (std::exchange(uploaded, version) == version) return;
    glBindBuffer(GL_ARRAY_BUFFER, buffers[0]);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size() * sizeof(MeshVertex)), vertices.data(), GL_STATIC_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[1]);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint32_t)), indices.data(), GL_STATIC_DRAW);
    const auto field = [](GLuint place, GLint parts, GLenum type, size_t offset) {
        glEnableVertexAttribArray(place);
        // Only colours are scaled to 0 to 1; paint and glow arrive as 0 to 255. Those two are read
        // as a pair, so glow has to follow paint directly.
        const bool isColor = type == GL_UNSIGNED_BYTE && parts == 4;
        glVertexAttribPointer(place, parts, type, isColor, sizeof(MeshVertex), reinterpret_cast<void*>(offset));
    };
    field(0, 3, GL_FLOAT, offsetof(MeshVertex, position));
    field(1, 3, GL_FLOAT, offsetof(MeshVertex, normal));
    field(2, 2, GL_FLOAT, offsetof(MeshVertex, uv));
    field(3, 4, GL_UNSIGNED_BYTE, offsetof(MeshVertex, color));
    field(4, 2, GL_UNSIGNED_BYTE, offsetof(MeshVertex, paint));
}

// Solves for the shares of two edges and the way along the line. For a corner at the origin, a =
// (1, 0, 0), b = (0, 0, 1), from (0.25, 2, 0.25) along (0, -1, 0), facing is -1, both shares are
// 0.25 and the way is 2.
std::optional<float> Mesh::HitBy(const Vector3& from, const Vector3& along) const {
    std::optional<float> first;
    for (size_t i = 0; i + 2 < indices.size(); i += 3) {
        const Vector3& corner = vertices[indices[i]].position;
        const Vector3 a = vertices[indices[i + 1]].position - corner, b = vertices[indices[i + 2]].position - corner;
        const Vector3 across = glm::cross(along, b), offset = from - corner;
        const float facing = glm::dot(a, across);
        // The line runs along the triangle's plane, or the triangle has no area. Either sign is a
        // hit, as both sides count.
        if (facing == 0) continue;
        const float shareOfA = glm::dot(offset, across) / facing;
        const Vector3 up = glm::cross(offset, a);
        const float shareOfB = glm::dot(along, up) / facing, way = glm::dot(b, up) / facing;
        if (shareOfA < 0 || shareOfB < 0 || shareOfA + shareOfB > 1 || way < 0) continue;
        if (!first || way < *first) first = way;
    }
    return first;
}

}  // namespace engine
