/*
 * Leads each touch through press, drag and release, and turns it into calls on the track editor. A
 * press on a handle is only remembered in pressed, and the first drag selects it and starts the
 * edition; a press on a widget starts one at once. While nodeEditionType is set, drags change the
 * selection, and lifting the finger ends the edition. The editor's selection event comes back to
 * OnSelectionChanged, which opens or closes the widgets and moves the camera, so selecting and
 * editing must both go through the editor.
 */
#include "game/CoasterBuilder/Editor/TrackTouches.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Camera/ParkCamera.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Editor/TrackHandles.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/CoasterBuilder/Views/CoasterNodeWidgets.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

using engine::Vector2;
using engine::Vector3;

TrackTouches::TrackTouches(TrackEditor& editor, const TrackHandles& handles) : editor(&editor), handles(&handles) {}

// Drags and releases on the interface go to the same handlers as those on the park, since a pull
// may begin on a widget. UnregisterInputEvents must take back each handler added here.
void TrackTouches::RegisterInputEvents() {
    InputSystem::Gestures& touches = InputSystem::Events();
    touches.onTap.Add({this, &TrackTouches::OnTapHandler});
    touches.onScreenInput.Add({this, &TrackTouches::OnScreenInputHandler});
    touches.onScreenInputOnUI.Add({this, &TrackTouches::OnWidgetTouched});
    touches.onDrag.Add({this, &TrackTouches::OnDragHandler});
    touches.onUiDrag.Add({this, &TrackTouches::OnDragHandler});
    touches.onSingleTouchEnded.Add({this, &TrackTouches::OnSingleTouchEndedHandler});
    touches.onUiSingleTouchEnded.Add({this, &TrackTouches::OnSingleTouchEndedHandler});
    editor->onSelectionChanged.Add({this, &TrackTouches::OnSelectionChanged});
}
void TrackTouches::UnregisterInputEvents() {
    InputSystem::Gestures& touches = InputSystem::Events();
    touches.onTap.Remove({this, &TrackTouches::OnTapHandler});
    touches.onScreenInput.Remove({this, &TrackTouches::OnScreenInputHandler});
    touches.onScreenInputOnUI.Remove({this, &TrackTouches::OnWidgetTouched});
    touches.onDrag.Remove({this, &TrackTouches::OnDragHandler});
    touches.onUiDrag.Remove({this, &TrackTouches::OnDragHandler});
    touches.onSingleTouchEnded.Remove({this, &TrackTouches::OnSingleTouchEndedHandler});
    touches.onUiSingleTouchEnded.Remove({this, &TrackTouches::OnSingleTouchEndedHandler});
    editor->onSelectionChanged.Remove({this, &TrackTouches::OnSelectionChanged});
    camera.ReturnCameraToGamePosition();  // it may still be on its way to a node
}

void TrackTouches::ShowNode(int32_t index) {
    const Vector3 node = editor->Track().Points()[static_cast<size_t>(index)].position;
    // The zoom is saved before the flight to the node can change it.
    CameraUtils::GetParkCamera()->SaveCurrentZoom();
    CameraUtils::GetParkCamera()->SetCameraPositionToNode(node, {this, [this] { camera.ReturnCameraToGamePosition(); }});
}

float TrackTouches::HeightUnder(Vector2 screenPosition) const {
    const engine::Ray ray = CameraUtils::MainCamera()->RayThrough(screenPosition);
    const Vector3 toNode = *editor->SelectedPlace() - ray.origin, facing = engine::Normalized(Vector3(toNode.x, 0, toNode.z));
    const float towards = glm::dot(ray.direction, facing);
    // A ray along the plane never meets it, so the camera's own height is given instead of
    // dividing by zero.
    return engine::Approximately(towards, 0) ? ray.origin.y : ray.origin.y + ray.direction.y * glm::dot(toNode, facing) / towards;
}

// A node goes before a piece where both are under the finger. False means that no handle is there
// or that the editor did not select it; callers then start no edition. A piece is reported to
// analytics as node -1.
bool TrackTouches::SelectHandleAt(Vector2 position) {
    const std::optional<int32_t> node = handles->IsOverNodeIndex(position);
    const SpecialtyPiece* const piece = node ? nullptr : handles->IsOverSpecialtyPieceNode(position);
    if (!(node ? editor->SelectNode(*node) : piece && editor->SelectSpecialtyPiece(*piece))) return false;
    AnalyticsEvent::CoasterEditorNodeSelected(*ParkEditor::Instance()->GetCoasterEditor()->GetCoasterBrick(), node.value_or(-1));
    return true;
}

void TrackTouches::OnTapHandler(Vector2 tapPosition) {
    // Cleared before selecting, so that OnSelectionChanged finds no held handle and brings the
    // camera at once.
    pressed.reset();
    if (nodeEditionType == NodeEditionType::None && !SelectHandleAt(tapPosition)) editor->CancelNodeSelection();
}

void TrackTouches::OnSelectionChanged() {
    const auto tell = [](const char* trigger) { EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string(trigger)); };
    if (!editor->SelectedPlace()) {
        ViewManager::Instance().CloseIfOpen(View::CoasterNodeEditorView);
        camera.ReturnCameraToGamePosition();
        CoasterBuildingView::OpenSuggestedActionText();
        return tell("NodeUnselected");
    }
    CoasterBuildingView::CloseSuggestedActionText();
    CameraUtils::GetParkCamera()->LockTranslation(true);
    if (!pressed) camera.SetNodeEditionCameraPosition(*editor);  // else a finger holds it: it comes once that lets go
    ViewManager::Instance().AddOrUpdateView(
        View::CoasterNodeEditorView, CoasterNodeEditorView::CoasterNodeEditorData{CoasterNodeEditorUpdateType::AttachNodeWidgets, editor});
    if (const CoasterSuperNode* const node = editor->ControlSuperNode()) {
        // Both ends of the track send the same trigger. A selected piece has no node and sends
        // none.
        const bool isAtAnEnd = editor->IsTheFirstNode(node->MainNodeIndex()) || editor->IsTheLastNode(node->MainNodeIndex());
        tell(isAtAnEnd ? "LastNodeSelected" : "NodeSelected");
    }
}

// The widgets belong to the interface.
void TrackTouches::OnWidgetTouched(engine::SceneObject&, Vector2 position) {
    if (nodeEditionType != NodeEditionType::None) EndEdition();  // the system took the last finger away
    const CoasterNodeWidgets* const widgets = CoasterNodeEditorView::Widgets();
    // The first button that matches decides, so where buttons overlap, moving goes before height
    // and height before twisting.
    const NodeEditionType type = !widgets                                   ? NodeEditionType::None
                                 : widgets->IsMoveButtonPressed(position)   ? NodeEditionType::NodePosition
                                 : widgets->IsHeightButtonPressed(position) ? NodeEditionType::NodeHeight
                                 : widgets->IsTwistButtonPressed(position)  ? NodeEditionType::NodeAngle
                                                                            : NodeEditionType::None;
    if (type == NodeEditionType::None) return;
    // The camera is placed first, because StartEdition measures the grip through it.
    camera.PlaceCameraToEditMode(type, *editor);
    StartEdition(type, position);
}

void TrackTouches::OnScreenInputHandler(Vector2 position) {
    if (nodeEditionType != NodeEditionType::None) EndEdition();
    pressed.reset();
    if (!handles->IsOverNodeIndex(position) && !handles->IsOverSpecialtyPieceNode(position)) return;  // the finger moves the camera
    pressed = position;
    // Keeps the drag that may follow from sliding the park along with the handle.
    // OnSingleTouchEndedHandler unlocks it if nothing got selected.
    CameraUtils::GetParkCamera()->LockTranslation(true);
}

// Needs a selection, as both the grip and the shown value are read from the selected place.
void TrackTouches::StartEdition(NodeEditionType type, Vector2 position) {
    nodeEditionType = type;
    ahead = Vector3(0);
    CoasterNodeEditorView::TurnOffNodeWidgets();
    const Vector3 pixel = CameraUtils::MainCamera()->ToScreen(*editor->SelectedPlace());
    // Keeps the node from jumping under the finger. With the node at pixel (300, 200) and the
    // finger at (310, 190) the grip is (-10, 10); when the finger gets to (330, 190), the node is
    // wanted at (320, 200).
    grip = Vector2(pixel.x, pixel.y) - position;
    editor->StartEdition(nodeEditionType);
    ShowValue(false);
    EventSystem::Dispatch<ParkEditorEvent::BuildingCoasterStart>();
}

void TrackTouches::OnDragHandler(Vector2 prevDragPos, Vector2 curDragPos) {
    constexpr float TWIST_SPEED = 0.25f;  // degrees for a pixel
    // The press becomes a pull only now, so a tap does not start an edition. The grip is taken
    // from where the finger went down, not from where this drag has already brought it.
    if (nodeEditionType == NodeEditionType::None && pressed && SelectHandleAt(*pressed))
        StartEdition(NodeEditionType::NodePosition, *pressed);
    if (nodeEditionType == NodeEditionType::None || !editor->SelectedPlace()) return;
    const Vector3 before = *editor->SelectedPlace();
    const CoasterSuperNode* const node = editor->ControlSuperNode();
    const float aside = curDragPos.x - prevDragPos.x;
    bool maxReached = false;
    if (nodeEditionType == NodeEditionType::NodePosition) {
        // The grip is added before going to the ground, at the node's own height, so that a level
        // pull does not change its height.
        const Vector3 finger = CameraUtils::ScreenToGround(curDragPos + grip, before.y);
        // The open last node is drawn towards the finger's place itself, and the sound marks that
        // points were added or taken away. Other selections move by steps, through ahead.
        if (node && editor->IsTheLastNode(node->MainNodeIndex()) && !editor->Track().IsClosed()) {
            const int32_t pointsBefore = editor->Track().PointCount();
            editor->CoasterEditorDrag({finger.x, before.y, finger.z});
            if (editor->Track().PointCount() != pointsBefore) SoundManager::Play(&SoundBank::NodeDrag);
        } else {
            // What the track could not follow is kept and tried again with the next step: if 3 are
            // asked for and the selection moves by 1, 2 stay in ahead. Without this the node would
            // fall behind the finger for good.
            ahead += finger - CameraUtils::ScreenToGround(prevDragPos + grip, before.y);
            ahead = editor->MoveSelection(ahead) ? Vector3(0) : ahead - (*editor->SelectedPlace() - before);
        }
    } else if (nodeEditionType == NodeEditionType::NodeHeight) {
        ahead.y += HeightUnder(curDragPos) - HeightUnder(prevDragPos);
        const NodeHeightChangeResult limit = editor->ChangeTrackHeight(ahead.y);
        // Only an edit refused with a reason keeps its remainder: 4 asked for and 1 climbed leaves
        // 3. Otherwise it is dropped, even at a height limit, so a finger that turns back there
        // has nothing to make up first.
        ahead.y = editor->WhyNot() ? ahead.y - (editor->SelectedPlace()->y - before.y) : 0;
        maxReached = limit != NodeHeightChangeResult::NoError || editor->WhyNot();
        CoasterEditor::ShowHeightWarningMessage(limit);
    } else if (node) {  // a train that hangs leans the other way
        // A finger 40 pixels to the right asks for 10 degrees, or -10 on a hanging coaster. Any
        // result but 0 is shown as the largest angle reached.
        maxReached = editor->BankTrack((editor->Limits().hangs ? -aside : aside) * TWIST_SPEED) != 0;
        if (maxReached) CoasterEditor::ShowMaxAngleWarningMessage();
    } else {
        // A piece has no bank, so the twist widget turns it instead, by the sideways pixels
        // rounded to a whole number.
        editor->ChangeSpecialInsertRotation(engine::Round(aside));
    }
    if (const char* const why = editor->WhyNot()) CoasterEditor::ShowTrackWarningMessage(why);
    ShowValue(maxReached);
    // The node was fetched before the edit, so from here on it is only tested and no longer read.
    if (node && nodeEditionType == NodeEditionType::NodeHeight)
        CameraUtils::GetParkCamera()->SetCameraPositionToNodeHeight(*editor->SelectedPlace());
    else
        CameraUtils::GetParkCamera()->MoveCameraHalfSpeed(*editor->SelectedPlace() - before);
}

void TrackTouches::ShowValue(bool maxReached) const {
    using Command = CoasterBuildingViewCommand;
    const Vector3 place = *editor->SelectedPlace();
    const CoasterSuperNode* const node = editor->ControlSuperNode();
    if (nodeEditionType == NodeEditionType::NodePosition) {
        // A place outside the world's blocks is shown as the default tile. Tile (4, 7) reads 12
        // and 21.
        const Point tile = World::Instance()->TryGetBlockIndexFromPosition(place).value_or(Point{});
        CoasterBuildingView::UpdateInfoUIPositionText(tile.x * 3, tile.y * 3);
    } else if (nodeEditionType == NodeEditionType::NodeHeight) {
        CoasterBuildingView::SendCommand(
            {.command = Command::SHOW_HEIGHT_INFO, .value1 = engine::RoundToInteger<int32_t>(place.y), .maxReached = maxReached});
    } else {
        const int32_t angle = node ? engine::RoundToInteger<int32_t>(node->TwistAngle()) : editor->CurrentRotationDegrees();
        CoasterBuildingView::SendCommand({.command = Command::SHOW_ANGLE_INFO, .value1 = angle, .maxReached = maxReached});
    }
}

// An edition ends here. With a selection but no edition only the sound is played and the camera
// stays locked; without a selection, the lock that OnScreenInputHandler set for a held handle is
// undone.
void TrackTouches::OnSingleTouchEndedHandler(Vector2) {
    const bool hadHandle = std::exchange(pressed, {}).has_value();
    if (nodeEditionType != NodeEditionType::None) return EndEdition();
    if (editor->SelectedPlace()) return SoundManager::Play(&SoundBank::NodeSelect);
    if (hadHandle) CameraUtils::GetParkCamera()->LockTranslation(false);
}

void TrackTouches::EndEdition() {
    // The type is cleared before FinishEdition, so whatever that sets off already finds no edition
    // running.
    const NodeEditionType edited = std::exchange(nodeEditionType, NodeEditionType::None);
    editor->FinishEdition();
    SoundManager::Play(&SoundBank::CoasterSnap);
    CoasterBuildingView::CloseInfoView();
    if (const auto place = editor->SelectedPlace()) {                            // none when the track was closed
        if (edited == NodeEditionType::NodeAngle && editor->ControlSuperNode())  // the camera stays above a piece that is turned
            camera.ReCenterCameraPositionToNodeEditionModeFromAngle(*place);
        else
            camera.ReCenterCameraPositionToNodeEditionMode(*place);
        CoasterNodeEditorView::TurnOnNodeWidgets();
    }
    // Sent even when the selection is gone, so that each start from StartEdition gets its end.
    EventSystem::Dispatch<ParkEditorEvent::BuildingCoasterEnded>();
}

}  // namespace Kelvane::Orvo
