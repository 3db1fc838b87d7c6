// Steps that fly to something, or let the player move the camera.
#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/HeliportView.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialPark.h"
#include "game/Tutorial/TutorialStep.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {
namespace {

// A landmark by its kind, or a building by its card.
void Focus(const std::string& name) {
    // Any screen that is open is cleared before the flight, and stays cleared also when the name
    // leads to no place.
    MainHUDView::ClearScreen();
    const auto landmark = engine::FindMember<LandmarkMarkerEnum>(name);
    // A name that is no member of the enum, a missing manager or a null transform all leave this
    // null, and the name is then tried as the card of a building.
    const auto* const place = landmark && LandmarksManager::HasInstance() ? LandmarksManager::Instance()->GetTransform(*landmark) : nullptr;
    // If neither search finds a place, the camera stays where it is and the step goes on without
    // an error.
    if (place)
        TutorialPark::LookAt(place->Position(), TutorialPark::FAR);
    else if (const auto entity = TutorialPark::FindBuilding(name))
        TutorialPark::LookAt(*entity);
}

void FocusBrokenRide(const std::string&) {
    MainHUDView::ClearScreen();
    // Rides without a BreakableBrick are passed over. The return inside the loop makes the camera
    // fly once, to the first broken ride in the order of the list. With none broken it does not
    // move.
    for (const auto& ride : Park::Instance()->GetAllFlatRides())
        if (const auto* const brick = ride->GetBrick<BreakableBrick>(); brick && brick->IsBroken()) return TutorialPark::LookAt(*ride);
}

// The first land that can be bought, or else the last.
void FocusParkExpansion(const std::string&) {
    MainHUDView::ClearScreen();
    const ParkExpansion* shown = nullptr;
    // The candidate is stored before it is tested, which gives the fallback: with lands A, B and C
    // where only B can be bought, the loop stops at B. Where none can, it runs out and C remains.
    // Null entries are skipped before either step.
    for (const auto& land : ParkExpansionManager::Instance()->GetParkExpansions()) {
        if (!land) continue;
        shown = land.Get();
        if (land->IsPurchasable()) break;
    }
    // An empty list leaves no candidate, and the camera stays put.
    if (shown) TutorialPark::LookAt(shown->GetMiddlePosition(), TutorialPark::NEAR);
}

// The landmark's own screen follows once the player has read about it.
engine::Task<> FocusAndOpen(TutorialStep& step, std::string name) {
    Focus(name);
    // This takes the name of a landmark and not the card of a building, which Focus would also
    // accept, because the kind chooses the screen below.
    const auto landmark = *engine::FindMember<LandmarkMarkerEnum>(name);
    // The task returns right after this, while the callback runs only as the step ends, so the
    // kind is copied into it: the task's own locals are gone by then. A step that ended without
    // being done opens nothing.
    step.AtEnd({ModalPanelsManager::Instance(), [landmark, &step] {
                    if (!step.IsDone()) return;
                    if (landmark == LandmarkMarkerEnum::Mall) return Mall::OpenMall();
                    // Zero means that the landmark has no view to request here. "Casino" and
                    // "Heliport" get one, and the Mall has left already, while "TrainStation"
                    // keeps 0 and so reaches the icon bubbles at the end.
                    const int32_t view = landmark == LandmarkMarkerEnum::Casino     ? View::CasinoView
                                         : landmark == LandmarkMarkerEnum::Heliport ? View::HeliportView
                                                                                    : 0;
                    if (view != 0) return ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view});
                    if (LandmarksIconMarkerManager::HasInstance()) LandmarksIconMarkerManager::Instance()->OpenIconMarkerBubbles(landmark);
                }});
    co_return;
}

void ResetCamera(const std::string&) {
    if (ParkCamera* const camera = CameraUtils::GetParkCamera()) camera->ResetCamera();
}

// The player has moved, zoomed or turned the camera, as long as it pleased. A tap that was meant as a drag opens nothing meanwhile.
template <TutorialEvent... KINDS>
engine::Task<> WaitForCamera(TutorialStep& step, std::string gesture) {
    // The same gestures are allowed for each variant, so a player who is asked to zoom may drag as
    // well. What counts as success is decided by KINDS alone.
    step.AllowGestures({Gesture::ScreenInput, Gesture::ScreenInputOnUI, Gesture::Drag, Gesture::Pinch, Gesture::Twist});
    step.KeepPathMenuOpen();
    // The text only picks the gesture that is shown, and whatever is neither "Zoom" nor "Rotate"
    // shows Move.
    step.Screen().ShowGesture(gesture == "Zoom"     ? TutorialView::Gesture::Zoom
                              : gesture == "Rotate" ? TutorialView::Gesture::Rotate
                                                    : TutorialView::Gesture::Move);
    constexpr float REST = 0.8f;  // seconds
    // Adds up the events of the listed kinds: two moves and one zoom make 3 for WaitForAnyCamera,
    // but 2 for the variant that counts moves alone. At least one kind must be given, since a sum
    // over an empty pack does not compile.
    const auto count = [&step] { return (step.Done().Count(KINDS) + ...); };
    // Goes on while nothing has happened yet, while the count grew during the last wait, or while
    // a finger is still down. Say the count turns 1: it is stored and 0.8 seconds pass. If it is 3
    // by then, another wait follows; if it is still 1 and no finger is down, the step is finished.
    for (auto before = count(); before == 0 || before != count() || InputSystem::HasOngoingOnScreenInput();) {
        before = count();
        // Until the first event no delay is asked for, so the rest begins soon after the player
        // starts to move.
        co_await engine::Seconds(before == 0 ? 0 : REST);
    }
    step.Finish();
}
constexpr auto WaitForAnyCamera = WaitForCamera<TutorialEvent::Camera_Move, TutorialEvent::Camera_Zoom, TutorialEvent::Camera_Rotate>;

constexpr const char* MERRY_GO_ROUND = "Flat_MerryGoRound";

// The array exists so that its initialisers run and enter the actions. An argument given here
// serves rows that name none. The two merry-go-round entries with the same argument differ only in
// comesFirst, which holds the page back until the action has ended.
const bool added[] = {
    TutorialActions::Add("Focus", {.now = Focus}),
    TutorialActions::Add("FocusBrokenRide", {.now = FocusBrokenRide}),
    TutorialActions::Add("FocusMerryGoRound", {.now = Focus, .argument = MERRY_GO_ROUND, .comesFirst = true}),
    TutorialActions::Add("FocusMerryGoRoundInner", {.now = Focus, .argument = MERRY_GO_ROUND}),
    TutorialActions::Add("FocusOffice", {.now = Focus, .argument = "Office"}),
    TutorialActions::Add("FocusParkExpansion", {.now = FocusParkExpansion}),
    TutorialActions::Add("FocusOpenBillboard", {.run = FocusAndOpen, .argument = "Billboard"}),
    TutorialActions::Add("FocusOpenCasinoCoroutine", {.run = FocusAndOpen, .argument = "Casino"}),
    TutorialActions::Add("FocusOpenHelicoCoroutine", {.run = FocusAndOpen, .argument = "Heliport"}),
    TutorialActions::Add("FocusOpenMallCoroutine", {.run = FocusAndOpen, .argument = "Mall"}),
    TutorialActions::Add("FocusOpenOffice", {.run = FocusAndOpen, .argument = "Office"}),
    TutorialActions::Add("FocusOpenCorpMall", {.run = FocusAndOpen, .argument = "CorpMall"}),
    TutorialActions::Add("FocusOpenTrain", {.run = FocusAndOpen, .argument = "TrainStation"}),
    TutorialActions::Add("ResetCamera", {.now = ResetCamera}),
    TutorialActions::Add("MoveCamera", {.run = WaitForCamera<TutorialEvent::Camera_Move>, .argument = "Move", .needsPlayer = true}),
    TutorialActions::Add("ZoomCamera", {.run = WaitForCamera<TutorialEvent::Camera_Zoom>, .argument = "Zoom", .needsPlayer = true}),
    TutorialActions::Add("RotateCamera", {.run = WaitForCamera<TutorialEvent::Camera_Rotate>, .argument = "Rotate", .needsPlayer = true}),
    TutorialActions::Add("TerraformingDragCamera", {.run = WaitForAnyCamera, .argument = "Move", .needsPlayer = true}),
    TutorialActions::Add("Wait1Manip", {.run = WaitForAnyCamera, .argument = "Move", .needsPlayer = true}),
};

}  // namespace
}  // namespace Kelvane::Orvo
