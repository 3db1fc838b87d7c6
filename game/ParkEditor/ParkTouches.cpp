/*
 * Turns the gestures of the input system into actions on the park. A finger that goes down first
 * ends what the last one did, then starts a move or a brush stroke, and drags carry on whichever
 * of the two is running. Taps and holds look up the building under the finger, then select it,
 * collect from it or hand it to the placement. The handlers test the park state, the covers and
 * the open views themselves, since gestures keep coming for as long as they are registered.
 */
#include "game/ParkEditor/ParkTouches.h"

#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/Park/Bricks/Brick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/EasterEggs/TappableEasterEgg.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/EditMode.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/InputFeedbackTimer.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

Point TileAt(engine::Vector2 screen) { return ParkUtils::CalculateGridPoint(CameraUtils::ScreenToGround(screen)); }
// The building that is seen there, also high above other tiles, else the one that stands on the tile.
ParkEntity* EntityAt(engine::Vector2 screen) {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    // The ray goes first because a tall building can be drawn over tiles that belong to others.
    // Without a main camera or a hit, the tile decides, and the result may still be null.
    ParkEntity* const seen = camera ? Park::Instance()->GetFirstHitBy(camera->RayThrough(screen)) : nullptr;
    return seen ? seen : World::Instance()->CheckTile(TileAt(screen));
}

}  // namespace

ParkTouches::ParkTouches(ParkEditor& editor) : editor(&editor) {}
ParkTouches::~ParkTouches() {
    // The timer was created here on the first hold that needed it, so its scene object has to go
    // along with this one.
    if (inputFeedbackTimer) inputFeedbackTimer->Host().Destroy();
}

void ParkTouches::RegisterInputEvents() {
    // The exchange hands back the old value: the first call finds false and goes on, a second one
    // finds true and leaves, so no handler is added twice.
    if (std::exchange(eventsRegistered, true)) return;
    InputSystem::Gestures& gestures = InputSystem::Events();
    gestures.onScreenInput.Add({this, &ParkTouches::OnScreenInputHandler});
    gestures.onSingleTouchEnded.Add({this, &ParkTouches::OnSingleTouchEndedHandler});
    gestures.onTap.Add({this, &ParkTouches::OnTapHandler});
    // A firm press shares the handler of a resting hold, so it picks up a building without the
    // symbol of OnHoldStarted.
    gestures.on3DTap.Add({this, &ParkTouches::OnHoldHandler});
    gestures.onHoldStarted.Add({this, &ParkTouches::OnHoldStarted});
    gestures.onHoldEnded.Add({this, &ParkTouches::OnHoldEnded});
    gestures.onHold.Add({this, &ParkTouches::OnHoldHandler});
    gestures.onDrag.Add({this, &ParkTouches::OnDragHandler});
    gestures.onMultiTouchEnded.Add({this, &ParkTouches::OnMultiTouchEnded});
}
void ParkTouches::UnregisterInputEvents() {
    if (!std::exchange(eventsRegistered, false)) return;
    // Once the handlers are gone, the end of the touch is no longer heard here, and a move or a
    // stroke would stay open.
    LetGo();
    InputSystem::Gestures& gestures = InputSystem::Events();
    gestures.onScreenInput.Remove({this, &ParkTouches::OnScreenInputHandler});
    gestures.onSingleTouchEnded.Remove({this, &ParkTouches::OnSingleTouchEndedHandler});
    gestures.onTap.Remove({this, &ParkTouches::OnTapHandler});
    gestures.on3DTap.Remove({this, &ParkTouches::OnHoldHandler});
    gestures.onHoldStarted.Remove({this, &ParkTouches::OnHoldStarted});
    gestures.onHoldEnded.Remove({this, &ParkTouches::OnHoldEnded});
    gestures.onHold.Remove({this, &ParkTouches::OnHoldHandler});
    gestures.onDrag.Remove({this, &ParkTouches::OnDragHandler});
    gestures.onMultiTouchEnded.Remove({this, &ParkTouches::OnMultiTouchEnded});
}
void ParkTouches::SetCovered(Cover by, bool on) {
    // Covers can overlap, hence a set and not a flag: with ScreenShot and Tutorial both on, taking
    // away one still leaves the park covered.
    if (on)
        covers.insert(by);
    else
        covers.erase(by);
}

// ---- A finger goes down, then a tap or a hold may be told of, and then that it has left again.

void ParkTouches::OnScreenInputHandler(Point2 inputPosition) {
    LetGo();
    // A building under construction has the first claim on the finger. StartPainting tells by its
    // result whether it took the touch, and only a touch that neither wants closes the open
    // bubbles.
    if (editor->Placement().InConstructionMode()) {
        editor->Placement().StartMoving(inputPosition);
    } else if (!editor->Painter().StartPainting(inputPosition) && !editor->IsBuildingCoaster()) {
        if (ParkExpansionIconMarkerManager::HasInstance()) ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker();
        if (const auto landmarks = LandmarksIconMarkerManager::Instance()) landmarks->CloseIconMarkerBubbles();
    }
}
void ParkTouches::OnSingleTouchEndedHandler(Point2) { LetGo(); }
void ParkTouches::OnMultiTouchEnded() { LetGo(); }
void ParkTouches::LetGo() {
    DeactivateOnHoldSymbol();
    editor->Placement().StopMoving();
    editor->Painter().StopPainting();
}

void ParkTouches::OnDragHandler(Point2, Point2 curDragPos) {
    // A finger that moves is no longer resting, so the hold symbol goes before anything else is
    // decided.
    DeactivateOnHoldSymbol();
    if (editor->Placement().IsMovingParkEntity())
        editor->Placement().Move(curDragPos);
    else if (editor->Painter().IsPainting())
        editor->Painter().Paint(curDragPos);
    else if (const EditMode* const editMode = editor->GetEditMode(); editMode && editMode->isFastTapOn)
        StartParkEntityEdition(curDragPos);
}

// ---- Taps

void ParkTouches::OnTapHandler(Point2 tapPosition) {
    // HasJustMoved keeps the touch that has just moved a building from counting as a tap on the
    // park as well.
    if (!covers.empty() || editor->Placement().IsMovingParkEntity() || editor->Placement().HasJustMoved() ||
        editor->Painter().Brush() != TerrainBrush::None || SystemManager::IsVisitingFriendPark() ||
        ViewManager::Instance().IsActiveView(View::ParkEntitySelectionHUDView))
        return;
    const ParkState state = ParkEditor::GetCurrentParkState();
    // With a building under construction, a tap in the regular mode means the same as in the edit
    // mode; otherwise it selects or collects. Other park states ignore it.
    if (state == ParkState::EditorMode || (state == ParkState::RegularMode && editor->Placement().InConstructionMode()))
        StartParkEntityEdition(tapPosition);
    else if (state == ParkState::RegularMode)
        TapOnPark(tapPosition);
}

void ParkTouches::TapOnPark(Point2 tapPosition) {
    const engine::Collider* const hit = CameraUtils::RaycastFromInput(tapPosition);  // what stands beside the tiles
    if (hit && hit->Host().Get<TappableEasterEgg>()) return;                         // it hears the tap by itself
    ParkEntity* const tapped = EntityAt(tapPosition);
    // Buildings hide the signs behind them. After a sign the method still goes on, so the current
    // selection is dropped below.
    if (!tapped && hit) OpenSignOf(hit->Host());
    if (!tapped && TapOnEntrance(tapPosition)) return;
    if (tapped) EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{TutorialEvent::LastTapEntity, engine::Shared(tapped)});
    // The tutorial has been told by now, so it also hears of taps that only collect. If the
    // building gave something, the tap is used up and no panel opens.
    if (!tapped || tapped->parkEntityConstruction->Give(Taking::ByTouch)) return editor->UnselectCurrentParkEntity();
    editor->Selection().SetCurrentParkEntity(*tapped);
    editor->Selection().StartItemLocatorSelection(tapped->card->identificationName, false);  // and its panel opens
}

// Land for sale.
void ParkTouches::OpenSignOf(const engine::SceneObject& object) {
    if (const auto signs = ParkExpansionIconMarkerManager::Instance())
        if (const auto* const land = object.Get<ParkExpansion>()) signs->OpenIconMarkerBubbles(*land);
}

// The place before the gate, outside the grid.
bool ParkTouches::TapOnEntrance(Point2 tapPosition) const {
    const Point tile = TileAt(tapPosition);
    // The strip is five rows deep, from -5 to -1, and reaches four tiles to either side of the
    // offset: with an offset of 10, x may run from 6 to 14. Row 0 is already outside it.
    if (tile.y < -5 || tile.y > -1 || std::abs(tile.x - ParkUtils::WorldToLocalOffset().x) > 4 ||
        ViewManager::Instance().IsActiveView(View::ParkExpertsView))
        return false;
    if (ParkEntrance& entrance = Park::Instance()->GetParkEntrance(); entrance.IsFilledToCollect()) {
        entrance.CollectCash(true);
        editor->UnselectCurrentParkEntity();
    } else {
        editor->Selection().Deselect();
        ParkEditor::OpenParkEntranceInfoPanel();
    }
    // True in both cases, so that TapOnPark stops and does not treat the tap as one on empty
    // ground.
    return true;
}

// ---- Holds

void ParkTouches::OnHoldStarted(Point2 holdPosition) {
    // The flag is set before the conditions are tested, so a hold refused here is not tried again
    // until DeactivateOnHoldSymbol clears it.
    if (std::exchange(holdAlreadyStarted, true)) return;
    const ParkState state = ParkEditor::GetCurrentParkState();
    const ViewManager& views = ViewManager::Instance();
    if (editor->Placement().InConstructionMode() || editor->Painter().Brush() != TerrainBrush::None || !covers.empty() ||
        (state != ParkState::RegularMode && state != ParkState::EditorMode) || SystemManager::IsVisitingFriendPark() ||
        views.IsActiveView(View::ParkEntityInfoView) || views.IsActiveView(View::ParkEntitySelectionHUDView))
        return;
    const ParkEntity* const held = EntityAt(holdPosition);
    if (!held) return;
    // Made once and kept for later holds. If none can be made, the hold goes on without a symbol.
    if (!inputFeedbackTimer) inputFeedbackTimer = InputFeedbackTimer::Create();
    if (!inputFeedbackTimer) return;
    inputFeedbackTimer->SetupPosition(*held);
    InputSystem::SetInputFeedbackTimer(inputFeedbackTimer.Get());
}
void ParkTouches::OnHoldEnded(Point2) { DeactivateOnHoldSymbol(); }
void ParkTouches::DeactivateOnHoldSymbol() {
    // The exchange stands on the left so that the flag is cleared even when no timer exists. The
    // input system is told only if a hold had started.
    if (std::exchange(holdAlreadyStarted, false) && inputFeedbackTimer) InputSystem::SetInputFeedbackTimer(nullptr);
}

// It comes again each frame for as long as the finger rests.
void ParkTouches::OnHoldHandler(Point2 holdPosition) {
    const ViewManager& views = ViewManager::Instance();
    const ParkState state = ParkEditor::GetCurrentParkState();
    // This also ends the repetition: as soon as the construction mode is on, the next frames of
    // the same hold return here and pick up nothing more.
    if (editor->Placement().InConstructionMode() || editor->Painter().Brush() != TerrainBrush::None || !covers.empty() ||
        (state != ParkState::RegularMode && state != ParkState::EditorMode) || views.IsActiveView(View::ParkEntityInfoView) ||
        views.IsActiveView(View::ParkEntitySelectionHUDView))
        return;
    DeactivateOnHoldSymbol();
    // Tested before the unselecting, so a hold on empty ground leaves the selection as it is.
    if (views.IsActiveView(View::ShopView) || !EntityAt(holdPosition)) return;
    editor->UnselectCurrentParkEntity();
    StartParkEntityEdition(holdPosition);
    // StartParkEntityEdition may have refused without saying so, so the placement is asked what is
    // really in the hand. Holds in the edit mode are not reported.
    if (ParkEntity* const held = editor->Placement().CurrentParkEntity(); held && !editor->GetEditMode())
        EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{TutorialEvent::LastHoldEntity, engine::Shared(held)});
}

// On another building it ends the edit of the one in the hand, and the next one begins.
void ParkTouches::StartParkEntityEdition(Point2 tapPosition) {
    if (editor->Placement().IsMovingParkEntity() || editor->IsBuildingCoaster() || SystemManager::IsVisitingFriendPark()) return;
    ParkEntity* const tapped = EntityAt(tapPosition);
    const EditMode* const editMode = editor->GetEditMode();
    // The filter counts only in the edit mode, where building types that are switched off stay
    // untouched.
    if (!tapped || (editMode && !editMode->IsFilterOn(tapped->card->cardType))) return;
    // Fast tap takes the building away at once instead of lifting it. As OnDragHandler comes here
    // too, one stroke can clear several buildings.
    if (editMode && editMode->isFastTapOn) {
        editor->Placement().OnParkEntityRemoved(*tapped);
    } else {
        editor->Placement().StartConstructionMode(*tapped, tapPosition);
    }
}

}  // namespace Kelvane::Orvo
