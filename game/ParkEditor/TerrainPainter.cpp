/*
 * Turns touches into changed tiles and fences, using the brush that is set. A stroke runs through
 * StartPainting, Paint and StopPainting; the World changes at each point, while the indices of
 * counted tiles gather in addedPaths and removedPaths. UpdatePathAndCoverage hands both lists to
 * path finding and empties them, after a stroke if paths were added and otherwise in PutAway.
 * Until then the World's block count lacks these tiles, so whoever checks the limit must include
 * them.
 */
#include "game/ParkEditor/TerrainPainter.h"

#include <utility>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

// The camera stands still while a brush is out. Who ends a mode takes it away, also when there was none.
void TerrainPainter::SetBrush(TerrainBrush newBrush, int32_t typeId) {
    const TerrainBrush before = std::exchange(brush, newBrush);
    // A change of brush drops a running stroke: a first point still held back is forgotten, not
    // painted.
    isPainting = false;
    previousPaintingPosition = {};
    if (newBrush == TerrainBrush::Path) pathIDToPaint = typeId;
    if (newBrush == TerrainBrush::Fence) fenceIDToPaint = typeId;
    if (before == TerrainBrush::None && newBrush == TerrainBrush::None) return;
    if (newBrush == TerrainBrush::Path || newBrush == TerrainBrush::Grass) {
        // The end of the other mode is announced before this one starts. Grass counts as path
        // painting here.
        EventSystem::Dispatch<ParkEditorEvent::PaintingFenceEnded>();
        return EventSystem::Dispatch<ParkEditorEvent::PaintingPathStart>();
    }
    // Reached by Fence, None and Look. The last two end both modes.
    EventSystem::Dispatch<ParkEditorEvent::PaintingPathEnded>();
    if (newBrush == TerrainBrush::Fence)
        EventSystem::Dispatch<ParkEditorEvent::PaintingFenceStarted>();
    else
        EventSystem::Dispatch<ParkEditorEvent::PaintingFenceEnded>();
}

void TerrainPainter::PutAway() {
    SetBrush(TerrainBrush::None);
    UpdatePathAndCoverage();
    ReportUse();
}

// ---- A stroke

bool TerrainPainter::StartPainting(engine::Vector2 position) {
    if (brush == TerrainBrush::None || brush == TerrainBrush::Look) return false;
    isPainting = true;
    previousPaintingPosition = position;
    return true;
}
void TerrainPainter::Paint(engine::Vector2 position) {
    EventSystem::Dispatch<TerraformEditorEvent::PaintingPathStart>();  // the tools make room
    const auto draw = [this](engine::Vector2 at) { brush == TerrainBrush::Fence ? DrawFence(at) : DrawPath(at); };
    // The point from StartPainting is drawn with the first move and then emptied. A start at A
    // with moves to B and C draws A, B and C, with A only once.
    if (const auto first = std::exchange(previousPaintingPosition, {})) draw(*first);
    draw(position);
}
void TerrainPainter::StopPainting() {
    if (!std::exchange(isPainting, false)) return;
    const bool isFence = brush == TerrainBrush::Fence;
    // Still held only if no move came, so a plain tap paints its one point here.
    if (const auto only = std::exchange(previousPaintingPosition, {})) isFence ? DrawFence(*only) : DrawPath(*only);
    if (isFence) return EventSystem::Dispatch<TerraformEditorEvent::PaintingPathEnded>();
    // The sizes must be read before the update below empties the lists. They include removals
    // still waiting from earlier strokes.
    EventSystem::Dispatch<TerraformEditorEvent::PaintingPathEnded>(
        PaintedPaths{static_cast<int32_t>(addedPaths.size()), static_cast<int32_t>(removedPaths.size())});
    if (!addedPaths.empty()) UpdatePathAndCoverage();  // what was taken may be laid again: until then nobody is cut off
}

void TerrainPainter::DrawPath(engine::Vector2 position) {
    const engine::Vector3 place = CameraUtils::ScreenToGround(position);
    const WorldBlock* const block = World::Instance()->GetBlockAtPosition(place);
    if (!block || (forcedPathBlocks && !forcedPathBlocks->contains(block->index))) return;
    // Only a tile that is still grass can use up the limit. At the limit, a path tile can
    // therefore still take another path type.
    const bool toPath = brush == TerrainBrush::Path, isFull = block->IsUsingGrassTexture() && !CanAddMorePath();
    const TileTextureType texture = toPath ? TileTextureType::Path : TileTextureType::Grass;
    const bool isCounted = World::Instance()->SetBlockTileType(place, texture, pathIDToPaint, !isFull);
    Park::Instance()->RequestSave();  // also for what nobody else hears of: another kind of path, a fence that goes
    if (isCounted) {
        (toPath ? addedPaths : removedPaths).push_back(block->index);
        hasDrawPath = true;
    } else if (toPath && isFull) {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("error_path_max", GameWarningMessageType::Error);
    }
}
void TerrainPainter::DrawFence(engine::Vector2 position) {
    const engine::Vector3 place = CameraUtils::ScreenToGround(position);
    // Neither the forced tiles of a lesson nor the path limit applies to fences.
    if (!World::Instance()->GetBlockAtPosition(place)) return;
    World::Instance()->SetFenceType(place, fenceIDToPaint);
    Park::Instance()->RequestSave();
    hasDrawFence = true;
}

// ---- Its rules

bool TerrainPainter::CanAddMorePath() const {
    const auto scenario = ScenarioManager::GetPlayedScenario();
    const int32_t limit = scenario ? scenario->LimitedPathAmount() : 0;
    const int32_t changed = static_cast<int32_t>(addedPaths.size()) - static_cast<int32_t>(removedPaths.size());
    // A limit of 0 or less means none. With a limit of 20, 25 blocks and nothing waiting, 25 - 6 =
    // 19 leaves room for one more; once that tile waits in addedPaths the sum is 20, and no more
    // fit.
    return limit <= 0 || World::Instance()->GetPathFindingBlocksCount() + changed - ENTRANCE_PATH_TILES < limit;
}
void TerrainPainter::SetForcedPath(std::optional<std::vector<Point>> blocks) {
    // An empty list differs from none: it leaves no tile that may be painted.
    forcedPathBlocks.reset();
    if (blocks) forcedPathBlocks.emplace(blocks->begin(), blocks->end());
}

// ---- Guests and coverage learn of it

// First the whole ground, then those who look at it.
void TerrainPainter::UpdatePathAndCoverage(const std::vector<Point>& coveredWalkablePaths) {
    removedPaths.insert(removedPaths.end(), coveredWalkablePaths.begin(), coveredWalkablePaths.end());
    if (addedPaths.empty() && removedPaths.empty()) return;
    // Both lists are emptied as they are handed over. If they stayed, their tiles would count
    // twice, in the World's blocks and as waiting.
    World::Instance()->UpdatePathFindingBlocks(std::exchange(addedPaths, {}), std::exchange(removedPaths, {}));
    World::Instance()->RecalculatePathConnections();
    EventSystem::Dispatch<TerraformEditorEvent::WorldChanged>();
    EventSystem::Dispatch<GameStateEvent::CheckParkEntitiesConnections>();
}

void TerrainPainter::ReportUse() {
    // Reading clears the flags, so each use is reported once. Grass that took paths away sets
    // hasDrawPath too and is reported as Path.
    const bool path = std::exchange(hasDrawPath, false), fence = std::exchange(hasDrawFence, false);
    if (path || fence)
        AnalyticsWrapper::SendEvent("terraformingMenuUsed", {{"terraformingTool", path && fence ? "Path + Fence"
                                                                                  : path        ? "Path"
                                                                                                : "Fence"},
                                                             {"terraformingParkContext", SystemManager::Instance()->CurrentGameStatus()}});
}

}  // namespace Kelvane::Orvo
