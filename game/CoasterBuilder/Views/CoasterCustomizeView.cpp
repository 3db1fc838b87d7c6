/*
 * Offers the actions for one coaster on a sheet over the lower part of the screen. UpdateView
 * takes the coaster, shows its name and moves the park camera if the sheet would hide it. The
 * button handlers then work on that stored coaster, so it has to be set before one is pressed.
 * Editing and blueprints leave for another screen, while deleting asks first and acts only on a
 * yes.
 */
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"

#include "engine/render/Camera.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Camera/ParkCamera.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::CoasterCustomizeView, parkEntityNameText, blueprintButton, editTrackButton, deleteTrackButton)
REFLECT_BASE(Kelvane::Orvo::CoasterCustomizeView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {

static constexpr float BUTTON_COOLDOWN = 0.5f;

void CoasterCustomizeView::TransitionIn() {
    SetMultiActionCooldownDuration(BUTTON_COOLDOWN);
    // Hidden in a scenario, and also where the blueprint view isn't registered and the button
    // would lead nowhere.
    SetShown(blueprintButton, !SystemManager::IsPlayingScenario() && ViewManager::Instance().IsRegistered(View::BlueprintsSelectionView));
    InitButton(blueprintButton, {this, &CoasterCustomizeView::UI_GoToBlueprintView});
    InitButton(editTrackButton, {this, &CoasterCustomizeView::UI_CoasterBuilderButton});
    InitButton(deleteTrackButton, {this, &CoasterCustomizeView::UI_DeleteCoasterTracksButton});
    BaseView::TransitionIn();
}

// The sheet lies over the lower half of the screen.
static void BringAboveSheet(const ParkEntity& coaster) {
    constexpr float COVERED = 0.5f, SEEN_AT = 0.7f;  // shares of the screen's height
    const engine::Camera* const view = CameraUtils::MainCamera();
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    // Without both cameras there is nothing to measure or move, and the sheet opens all the same.
    if (!view || !camera) return;
    const engine::Vector3 place = coaster.GetPositionForIconMarker(), pixel = view->ToScreen(place), middle = CameraUtils::ScreenCenter();
    // Pixels count from the bottom, and twice the middle is the full height. On a screen 1000
    // high, a coaster at 620 is clear of the sheet and the camera stays; one at 300 is moved.
    if (pixel.y > 2 * middle.y * COVERED) return;
    // Shifts the camera's ground point by the way from the ground seen at 70% of the height to the
    // coaster. In the example, what was seen at 700 gives its place to the coaster, in the same
    // column of pixels.
    const engine::Vector3 to =
        CameraUtils::ScreenToGround({middle.x, middle.y}) + place - CameraUtils::ScreenToGround({pixel.x, 2 * middle.y * SEEN_AT});
    camera->SetDestinationPosition({to.x, to.z});
}

void CoasterCustomizeView::UpdateView(const engine::Data& data) {
    auto* const coaster = data.As<ParkEntity>();
    // Other data leaves the coaster and the name as they were.
    if (!coaster) return;
    coasterEntity = coaster;
    SetText(parkEntityNameText, coaster->GetParkEntityName());
    BringAboveSheet(*coaster);
}

void CoasterCustomizeView::OnBackButtonPressedCallBack() { Close(); }

void CoasterCustomizeView::UI_CoasterBuilderButton() {
    // Held here before the screen is cleared, so the event doesn't depend on this view still
    // having its reference.
    const auto coaster = engine::Shared(coasterEntity.Get());
    MainHUDView::ClearScreen();
    EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(coaster);
}

void CoasterCustomizeView::UI_DeleteCoasterTracksButton() {
    // Captures the coaster itself, so a yes deletes the tracks the question was about even if the
    // view has been given another since. It may be disposed of while the dialog is open, hence the
    // check.
    const GameDialog::AcceptCallback remove{coasterEntity.Get(), [coaster = coasterEntity.Get()](const engine::Data&, GameDialogView*) {
                                                if (coaster->IsDisposed()) return;
                                                CoasterTrackManipulator::DeleteCoasterTracks(*coaster, true);
                                                // Sent after the deletion, so listeners find the
                                                // work done.
                                                EventSystem::Dispatch<ParkEditorEvent::CoasterTrackDeleted>(engine::Shared(coaster));
                                            }};
    const auto dialog =
        GameDialog::Notice("view__delete_track__popup__title", "view__delete_track__popup__message", remove, "generic__yes");
    // The only answer is yes, so closing is how the player backs out.
    dialog->closeButtonEnabled = true;
    dialog->Show();
}

void CoasterCustomizeView::UI_GoToBlueprintView() {
    // Taken before Close for the same reason as above, then passed on as the parameter of the next
    // view.
    const auto coaster = engine::Shared(coasterEntity.Get());
    Close();
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::BlueprintsSelectionView, .viewParameters = engine::Data(coaster)});
}

}  // namespace Kelvane::Orvo
