#pragma once
#include <cstdint>
#include <optional>
#include <unordered_set>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// What a finger paints in the park.
enum class TerrainBrush : int32_t { None, Path, Grass, Fence, Look };  // the last one: the tools are out, and fingers move the camera

// Paints paths, grass and fences. The tiles change at once; guests, coverage and the buildings beside them learn of a whole stroke together,
// and of paths that were taken away only once the player is done.
class TerrainPainter final : public engine::Object {
public:
    static constexpr int32_t ENTRANCE_PATH_TILES = 6;  // they don't count against a scenario's limit

    void SetBrush(TerrainBrush newBrush, int32_t typeId = 0);  // the path's or fence's
    TerrainBrush Brush() const { return brush; }
    int32_t selectedPathTypeID = 1, selectedFenceTypeID = 1;  // the tools go on with them as long as the park is open

    // A touch. Nothing is painted before it moves or ends, and only the points that it tells of.
    bool StartPainting(engine::Vector2 position);  // false without a brush
    bool IsPainting() const { return isPainting; }
    void Paint(engine::Vector2 position);
    void StopPainting();

    bool CanAddMorePath() const;                                   // by the scenario's limit
    void SetForcedPath(std::optional<std::vector<Point>> blocks);  // the only tiles that may be painted, for a lesson; none: all

    // The painted tiles, and paths that a building now covers.
    void UpdatePathAndCoverage(const std::vector<Point>& coveredWalkablePaths = {});
    void PutAway();  // the player is done, or something else begins

private:
    void DrawPath(engine::Vector2 position);
    void DrawFence(engine::Vector2 position);
    void ReportUse();  // the tools that were used since the last report

    TerrainBrush brush = TerrainBrush::None;
    int32_t pathIDToPaint = 1, fenceIDToPaint = 0;
    bool isPainting = false;
    std::optional<engine::Vector2> previousPaintingPosition;  // not painted yet
    std::vector<Point> addedPaths, removedPaths;
    std::optional<std::unordered_set<Point>> forcedPathBlocks;
    bool hasDrawPath = false, hasDrawFence = false;
};

}  // namespace Kelvane::Orvo
