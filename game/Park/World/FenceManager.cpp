/*
 * Keeps the pieces of fence that stand on the edges of squares in a map by edge. When squares
 * change, it works out what each of their four edges should carry, from the grid's bounds and the
 * lock callback, and replaces a piece only where the kind differs. Tinting and disposal walk the
 * same map.
 */
#include "game/Park/World/FenceManager.h"

#include <utility>

#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

static constexpr float TINT = 0.65f;

FenceManager::FenceManager(Point gridDimensions, std::function<bool(Point)> isLocked)
    : gridDimensions(gridDimensions), isLocked(std::move(isLocked)) {}

// The gate stands in the middle of the first row, half of it before each of two squares.
FenceManager::Kind FenceManager::WantedAt(Point square, Point neighbour) const {
    const bool isInside = neighbour.x >= 0 && neighbour.y >= 0 && neighbour.x < gridDimensions.x && neighbour.y < gridDimensions.y;
    // Two squares give the same answer for the edge they share, so it doesn't matter from which
    // side it is asked.
    if (isInside) return isLocked(square) != isLocked(neighbour) ? Kind::Stakes : Kind::None;
    const bool isByGate = neighbour.y < 0 && (square.x == gridDimensions.x / 2 || square.x == gridDimensions.x / 2 - 1);
    return isByGate ? Kind::BorderByGate : Kind::Border;
}

void FenceManager::AddOrRemoveFences(std::span<const Point> coordinates) {
    for (const Point square : coordinates)
        for (const Point way : {Point{-1, 0}, Point{1, 0}, Point{0, -1}, Point{0, 1}})
            Put(Convert(square) + way, WantedAt(square, square + way));
}

void FenceManager::Put(Point edge, Kind kind) {
    Piece& piece = piecesByEdge[edge];
    if (piece.kind == kind) return;
    if (piece.object) piece.object->Destroy();
    // The kind is kept even when the model fails to load, so an unchanged edge is neither rebuilt
    // nor loaded again.
    piece = {kind, {}};
    const char* const model = kind == Kind::Border         ? "Models/Land_Border"
                              : kind == Kind::BorderByGate ? "Models/Land_BorderByGate"
                              : kind == Kind::Stakes       ? "Models/Land_Rope"
                                                           : nullptr;
    const auto look = model ? engine::Assets::Load<engine::Template>(model) : nullptr;
    if (!look) return;
    constexpr float HALF = ParkConstants::PARK_TILE_HALF_SIZE;
    engine::SceneObject& object = look->Instantiate();
    object.SetPosition(World::Instance()->GetPositionFromBlockIndex(GetParkTileIndexesFromFenceGridCoordinate(edge)) -
                       engine::Vector3(HALF, 0, HALF));
    // With a grid 6 wide the gate's edges lie at x 5 and 7, and the one beyond 6 is turned half
    // around.
    const bool isEastOfGate = kind == Kind::BorderByGate && edge.x > gridDimensions.x;
    // An odd y marks an edge between neighbours in x, such as (2, 1) between squares (0, 0) and
    // (1, 0), which needs a quarter turn.
    object.SetEulerAngles({0, edge.y % 2 ? 90.f : isEastOfGate ? 180.f : 0.f, 0});
    piece.object = &object;
}

void FenceManager::TintFences(const engine::Color& colorToTint) {
    for (const auto& [edge, piece] : piecesByEdge)
        if (piece.object)
            for (auto* const renderer : piece.object->GetAllBelow<engine::MeshRenderer>())
                renderer->SetHighlight(colorToTint.WithAlpha(TINT));
}
void FenceManager::RemoveFencesTint() {
    for (const auto& [edge, piece] : piecesByEdge)
        if (piece.object)
            for (auto* const renderer : piece.object->GetAllBelow<engine::MeshRenderer>()) renderer->SetHighlight(engine::Color::CLEAR);
}
void FenceManager::Dispose() {
    // The map is emptied first, so a later call for the same edges finds None and builds them
    // anew.
    for (const auto& [edge, piece] : std::exchange(piecesByEdge, {}))
        if (piece.object) piece.object->Destroy();
}

}  // namespace Kelvane::Orvo
