/*
 * Keeps the points of a curve twice: in the object's space, which is what gets reflected, and in
 * the world, which is what callers read and write. Points() makes the world copy from the local
 * one when the object's placement has changed. An edit runs the other way: into the world copy
 * first, then through Changed() back to the local one. Curve() builds on Points() and is kept
 * until placement, version or type differ.
 */
#include "engine/spline/Spline.h"

#include "engine/render/Mesh.h"
#include "engine/scene/SceneObject.h"
#include "engine/spline/SplineNode.h"

REFLECT_ENUM(engine::SplineType, Hermite, BSpline, Bezier, Linear)
REFLECT(engine::Spline, type, localPoints, isClosed)

namespace engine {

SplinePoint Spline::ToLocal(const SplinePoint& point) const {
    SplinePoint local = point;
    local.position = Host().PointToLocal(point.position);
    local.normal = Host().DirectionToLocal(point.normal);
    local.tangent = Host().PointToLocal(point.position + point.tangent) - local.position;
    local.tangent2 = Host().PointToLocal(point.position + point.tangent2) - local.position;
    return local;
}

SplinePoint Spline::ToWorld(const SplinePoint& point) const {
    SplinePoint world = point;
    world.position = Host().PointToWorld(point.position);
    world.normal = Host().DirectionToWorld(point.normal);
    // A tangent is an offset from its point: its tip is converted as a place, then the converted
    // point is taken off, so the object's own position cancels out. With the object at x = 10 and
    // scaled by 2, a point at 1 with tangent 1 lands at 12, its tip at 14, and the tangent becomes
    // 2.
    world.tangent = Host().PointToWorld(point.position + point.tangent) - world.position;
    world.tangent2 = Host().PointToWorld(point.position + point.tangent2) - world.position;
    return world;
}

const std::vector<SplinePoint>& Spline::Points() const {
    const uint32_t placement = Host().PlacementVersion();
    // Empty until the first conversion, so the first call never returns here.
    if (worldPlacement == placement) return worldPoints;
    worldPlacement = placement;
    worldPoints.clear();
    for (const SplinePoint& point : localPoints) worldPoints.push_back(ToWorld(point));
    return worldPoints;
}

// As they were given, they stay to the last digit until the object moves: a track that was only opened is saved as it was.
void Spline::SetPoints(std::vector<SplinePoint> points) {
    worldPoints = std::move(points);
    worldPlacement = Host().PlacementVersion();
    Changed();
}

void Spline::SetPoint(size_t index, const SplinePoint& point) {
    // Brings the world copy up to date first: Changed() derives all local points from it, and old
    // ones would put the curve back where the object stood before.
    Points();
    worldPoints.at(index) = point;
    // Changed() writes the first point over the last one, so what is set on the last must go to
    // the first or it would be lost.
    if (isClosed && index + 1 == worldPoints.size()) {
        worldPoints.front().position = point.position;
        worldPoints.front().normal = point.normal;
    }
    Changed();
}

void Spline::SetClosed(bool closed) {
    if (isClosed == closed) return;
    Points();
    isClosed = closed;
    Changed();
}

void Spline::Changed() {
    if (isClosed && worldPoints.size() > 1) {
        // Closing replaces the last point and adds none: A, B, C, D becomes A, B, C, A, where the
        // last keeps the color and node of D.
        SplinePoint& last = worldPoints.back();
        const SplinePoint own = std::exchange(last, worldPoints.front());
        last.color = own.color;
        last.connectedNode = own.connectedNode;
    }
    localPoints.clear();
    for (const SplinePoint& point : worldPoints) {
        localPoints.push_back(ToLocal(point));
        if (point.connectedNode) point.connectedNode->Host().SetPosition(point.position);
    }
    ++version;
}

const SplineCurve& Spline::Curve() const {
    // The type is a public field that can change without Changed(), so the version alone would not
    // tell.
    const Origin origin{Host().PlacementVersion(), version, type};
    if (curveOrigin == origin) return curve;
    curve = SplineCurve(type, Points(), isClosed);
    curveOrigin = origin;
    return curve;
}

// Vertices at the same height of the piece share their sample: a piece has many of them, but few heights.
std::shared_ptr<Mesh> Spline::MeshAlong(const Mesh& piece, float pieceLength) const {
    // Made from the local points, unlike Curve(), because the mesh is in the object's space.
    const SplineCurve way(type, localPoints, isClosed);
    // The small addition keeps a rounding error from costing a copy: 9.9995 pieces still give 10.
    // A length of 10.5 with pieces of 2 gives 5 copies of 2.1 each. A curve shorter than the piece
    // gives an empty mesh.
    const auto copies = static_cast<size_t>(pieceLength > 0 ? way.Length() / pieceLength + 0.001f : 0);
    const float stretched = copies ? way.Length() / static_cast<float>(copies) : 0;

    std::vector<float> heights;
    for (const MeshVertex& vertex : piece.Vertices()) heights.push_back(vertex.position.z);
    std::ranges::sort(heights);
    heights.erase(std::unique(heights.begin(), heights.end()), heights.end());
    std::vector<size_t> heightOf;
    for (const MeshVertex& vertex : piece.Vertices())
        heightOf.push_back(static_cast<size_t>(std::ranges::lower_bound(heights, vertex.position.z) - heights.begin()));

    struct Frame {
        Vector3 position, right, up, forward;
    };
    std::vector<Frame> frames(heights.size());
    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;
    vertices.reserve(copies * piece.Vertices().size());
    indices.reserve(copies * piece.Indices().size());
    for (size_t copy = 0; copy < copies; ++copy) {
        for (size_t i = 0; i < heights.size(); ++i) {
            // In copy 2, a height of 1 in a piece of 2, stretched to 2.1, lies at (2 + 0.5) * 2.1
            // = 5.25.
            const SplineSample at = way.At((static_cast<float>(copy) + heights[i] / pieceLength) * stretched);
            frames[i] = {at.position, glm::cross(at.normal, at.direction), at.normal, at.direction};
        }
        const size_t first = vertices.size(), firstIndex = indices.size();
        vertices.insert(vertices.end(), piece.Vertices().begin(), piece.Vertices().end());
        indices.insert(indices.end(), piece.Indices().begin(), piece.Indices().end());
        // The piece counts its vertices from 0, so each copy shifts its indices by the vertices
        // before it.
        for (size_t i = firstIndex; i < indices.size(); ++i) indices[i] += static_cast<uint32_t>(first);
        for (size_t i = 0; i < heightOf.size(); ++i) {
            MeshVertex& vertex = vertices[first + i];
            const Frame& frame = frames[heightOf[i]];
            // The height is left out here, as the sample was already taken that far along the
            // curve.
            vertex.position = frame.position + frame.right * vertex.position.x + frame.up * vertex.position.y;
            vertex.normal = frame.right * vertex.normal.x + frame.up * vertex.normal.y + frame.forward * vertex.normal.z;
        }
    }
    return Make<Mesh>(std::move(vertices), std::move(indices));
}

}  // namespace engine
