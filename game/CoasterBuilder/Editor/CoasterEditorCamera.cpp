/*
 * Moves the park camera while a node of the track is picked, dragged and let go, and frames a
 * whole coaster. The places are worked out here from the track and the selected node, while
 * ParkCamera carries out the movement. Picking a node stores a distance and beginning a drag
 * stores the view direction. The return by angle combines the two, so it relies on both having
 * been set before. ShowWhole uses none of this state.
 */
#include "game/CoasterBuilder/Editor/CoasterEditorCamera.h"

#include <cmath>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkConstants.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

constexpr float NEAR = 50, FAR_FROM_OPEN_END = 100;
constexpr float BEHIND_BANKED_NODE = 45, ABOVE_BANKED_NODE = 35, BANKING_PITCH = 40;

// False as well when nothing is selected, because ControlSuperNode is null then.
bool IsAtOpenEnd(const TrackEditor& editor) {
    const CoasterSuperNode* const node = editor.ControlSuperNode();
    return node && !editor.Track().IsClosed() && editor.IsTheLastNode(node->MainNodeIndex());
}

// Which way the track leads at a node, seen from above and uphill. Where it runs straight up or down, the nodes around tell.
Vector3 LevelDirection(const CoasterTrack& track, int32_t node) {
    // A tangent whose level part is shorter than this counts as vertical. The loop then takes the
    // line between nodes ever further apart: for node 4 first from 3 to 5, then from 2 to 6,
    // stopping at the ends of the track.
    constexpr float LEAST = 0.05f;
    const std::vector<engine::SplinePoint>& points = track.Points();
    Vector3 way = CoasterTools::ComputeTangentVectorInNode(track.Curve(), node);
    for (size_t i = 1; std::hypot(way.x, way.z) < LEAST && i < points.size(); ++i) {
        const auto index = static_cast<size_t>(node);
        way = engine::Normalized(points[std::min(index + i, points.size() - 1)].position - points[index - std::min(i, index)].position);
    }
    // Turned before the height is dropped, so on a descent the result points back up the track.
    if (way.y < 0) way = -way;
    const Vector3 level = engine::Normalized(Vector3(way.x, 0, way.z));
    // If even the widest line has no level part, any fixed direction will do.
    return engine::Same(level, Vector3(0)) ? engine::FORWARD : level;
}

}  // namespace

void CoasterEditorCamera::SetNodeEditionCameraPosition(const TrackEditor& editor) {
    // Remembered for the return after a drag: 100 at an open end, otherwise 50.
    currentDistanceFromNode = IsAtOpenEnd(editor) ? FAR_FROM_OPEN_END : NEAR;
    ParkCamera& camera = *CameraUtils::GetParkCamera();
    camera.SaveCurrentZoom();
    camera.SetCameraPositionToNode(*editor.SelectedPlace());
}

void CoasterEditorCamera::SaveCurrentCameraPositionAndOrientation() {
    CameraUtils::GetParkCamera()->SaveCurrentZoom();
    preNodeMoveCameraOrientation = CameraUtils::MainCamera()->Host().Forward();
}

void CoasterEditorCamera::PlaceCameraToEditMode(NodeEditionType nodeEditionType, const TrackEditor& editor) {
    if (!editor.ControlSuperNode() || nodeEditionType == NodeEditionType::NodeHeight) return;
    // Stored even where the camera then stays put, as the return by angle reads it after the drag.
    SaveCurrentCameraPositionAndOrientation();
    ParkCamera& camera = *CameraUtils::GetParkCamera();
    const Vector3 node = *editor.SelectedPlace();
    if (nodeEditionType == NodeEditionType::NodePosition) {
        if (!IsAtOpenEnd(editor)) return;
        const Vector3 away = CameraUtils::MainCamera()->Host().Position() - node;
        // The height is replaced by the level distance, which gives a view from 45 degrees above:
        // an offset of (30, 80, 40) becomes (30, 50, 40) before it is normalized. The camera so
        // keeps to its side of the node.
        const Vector3 view = engine::Normalized(Vector3(away.x, glm::length(Vector3(away.x, 0, away.z)), away.z));
        return camera.SetCameraPositionAndAlignToVector(node + view * FAR_FROM_OPEN_END, -view);
    }
    const Vector3 ahead = LevelDirection(editor.Track(), editor.ControlSuperNode()->MainNodeIndex());
    Vector3 angles = engine::ToEulerAngles(engine::LookRotation(ahead));
    angles.x += BANKING_PITCH;
    // On a slope this is the lower side of the node, because ahead points uphill.
    camera.SetCameraPositionAndRotation(node - ahead * BEHIND_BANKED_NODE + engine::UP * ABOVE_BANKED_NODE, angles);
}

void CoasterEditorCamera::ReCenterCameraPositionToNodeEditionMode(const Vector3& node) {
    CameraUtils::GetParkCamera()->SetCameraPositionToNode(node);
}
void CoasterEditorCamera::ReCenterCameraPositionToNodeEditionModeFromAngle(const Vector3& node) {
    // Stepping back against the view direction keeps the node in the middle of the picture.
    CameraUtils::GetParkCamera()->SetCameraPositionAndAlignToVector(node - preNodeMoveCameraOrientation * currentDistanceFromNode,
                                                                    preNodeMoveCameraOrientation);
}

void CoasterEditorCamera::ReturnCameraToGamePosition() {
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    if (!camera) return;
    camera->ReturnCameraToNormalPosition();
    camera->LockTranslation(false);
}

void CoasterEditorCamera::ShowWhole(const ParkEntity& coaster, float coveredShare) {
    constexpr float TILE = ParkConstants::PARK_TILE_SIZE, TILES_AROUND = 8, HIGHEST_AIM = 30;
    const std::vector<engine::SplinePoint>& points = coaster.GetBrick<CoasterBrick>()->track->Points();
    // The box around all points grows from the first one, so the track needs at least one point.
    Vector3 low = points.front().position, high = low;
    for (const engine::SplinePoint& point : points) {
        low = glm::min(low, point.position);
        high = glm::max(high, point.position);
    }
    ParkCamera& camera = *CameraUtils::GetParkCamera();
    // Enlarged until the coaster fits into the uncovered part: a diagonal of 120 with a quarter
    // covered gives 160, and the aim moves by 160 * 0.25 / 2 = 20 towards lower z. The share has
    // to stay below 1.
    const float size = glm::distance(low, high) / (1 - coveredShare);
    if (coveredShare > 0) camera.SetRotation(0);  // so that it can move away from there
    // The highest point moves the aim by half its height, but by 15 at most.
    camera.SetDestinationPosition(
        {(low.x + high.x) / 2, (low.z + high.z) / 2 + std::min(high.y, HIGHEST_AIM) / 2 - size * coveredShare / 2});
    camera.SetZoomDistance(size / TILE + TILES_AROUND);
}

}  // namespace Kelvane::Orvo
