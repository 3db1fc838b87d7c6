/*
 * Runs the button screen of the edit mode. The filters and the fast tap live in the stay, so
 * handlers that need it fetch the EditMode anew from the park editor and allow for there being
 * none. TransitionIn copies the stay's filters into the toggles before it hooks up their actions,
 * and TransitionOut ends the fast tap. Building and terraforming close the screen while the stay
 * goes on; UI_QuitMode ends the stay itself.
 */
#include "game/ParkEditor/EditModeHUDView.h"

#include "engine/render/Camera.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Gfx/CameraCoveringPlaneFXController.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/EditMode.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/UI/Widgets/GenericCategoryToggle.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::EditModeHUDView, hudElements, tapTypeToggle, coastersFilterToggle, flatRidesFilterToggle, decorationsFilterToggle,
        utilitiesFilterToggle, shopsFilterToggle, restosFilterToggle, terraformingButton, buildButton, removeAllButton, exitButton,
        infoText, mainRedBadge)
REFLECT_BASE(Kelvane::Orvo::EditModeHUDView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {
namespace {

// Null without a park editor or without a running stay, so the result has to be tested.
EditMode* Stay() { return ParkEditor::HasInstance() ? ParkEditor::Instance()->GetEditMode() : nullptr; }

}  // namespace

// ---- Opening and closing

void EditModeHUDView::TransitionIn() {
    InitButton(removeAllButton, {this, &EditModeHUDView::UI_RemoveAllButton});
    InitButton(exitButton, {this, &EditModeHUDView::UI_QuitMode});
    InitButton(buildButton, {this, &EditModeHUDView::UI_BuildButton});
    InitButton(terraformingButton, {this, &EditModeHUDView::UI_TerraformButton});
    BaseView::TransitionIn();
    UpdateView({});
    EditMode* const stay = Stay();
    if (!stay) return;
    const std::pair<GenericCategoryToggle*, CardTypeEnum> filters[] = {
        {coastersFilterToggle, CardTypeEnum::BYO},     {flatRidesFilterToggle, CardTypeEnum::FlatRide},
        {decorationsFilterToggle, CardTypeEnum::Prop}, {utilitiesFilterToggle, CardTypeEnum::Utilities},
        {shopsFilterToggle, CardTypeEnum::Shop},       {restosFilterToggle, CardTypeEnum::Resto}};
    for (const auto& [toggle, kind] : filters) {
        if (!toggle) continue;
        // State first, action after, so that setting up a toggle is not taken for a tap. Even if
        // an action from an earlier opening answers, ParkEditorModeFilterChanged ignores it, as
        // the state is the same.
        toggle->SetIsOn(stay->IsFilterOn(kind));
        stay->IsFilterOn(kind) ? toggle->SetSelectedState() : toggle->SetUnselectedState();
        if (!stay->IsFilterOn(kind)) stay->ParkEditorModeFilterChangedTemporarily(kind, false);  // the build menu has shown it
        toggle->SetToggleAction({this, [this, kind = kind](bool isOn) { UI_FilterButton(kind, isOn); }});
    }
    if (tapTypeToggle) {
        // On stands for the ordinary tap and so for isFastTapOn being false, which TransitionOut
        // sees to when the screen closes.
        tapTypeToggle->SetIsOn(true);
        tapTypeToggle->SetSelectedState();
        tapTypeToggle->SetToggleAction({this, &EditModeHUDView::UI_TapTypeButton});
    }
    SetShown(infoText, false);
    // Only the look changes here; UI_TerraformButton makes its own check when pressed.
    if (terraformingButton) ButtonUtils::ApplyGrayscaleToChildImages(terraformingButton->Host(), !ScenarioManager::CanBuildPaths());
    // Read and set in one step. The flag lives in the stay, so reopening the screen during the
    // same stay does not bring the advisor back.
    if (std::exchange(stay->hasShownBrisellaPopup, true)) return;
    BrisellaMessagePopupView::Open({.showCloseButton = false,
                                    .titleId = "view__park_editor__enter_popup__title",
                                    .messageId = "view__park_editor__enter_popup__message"});
}

void EditModeHUDView::TransitionOut(ViewTransitionComplete onOutComplete) {
    UI_TapTypeButton(true);  // a tap means the same as ever elsewhere
    BaseView::TransitionOut(std::move(onOutComplete));
}

void EditModeHUDView::UpdateView(const engine::Data&) {
    if (mainRedBadge && CardInventory::HasInstance()) mainRedBadge->RefreshTextValue(CardInventory::Instance()->GetTotalBoxCount());
}

// ---- What a tap does, and what is seen

void EditModeHUDView::UI_TapTypeButton(bool isOn) {
    EditMode* const stay = Stay();
    // Toggle and flag are opposites: isOn false means fast tap. If the flag already agrees, no
    // event goes out, so started and ended events alternate, also when TransitionOut calls this
    // with no fast tap on.
    if (!stay || stay->isFastTapOn == !isOn) return;
    stay->isFastTapOn = !isOn;
    SetShown(infoText, !isOn);
    if (isOn)
        EventSystem::Dispatch<ParkEditorEvent::ParkEditorModeTapAndDragRemoveEnded>();
    else
        EventSystem::Dispatch<ParkEditorEvent::ParkEditorModeTapAndDragRemoveStarted>();
}
void EditModeHUDView::UI_FilterButton(CardTypeEnum kind, bool isOn) {
    if (EditMode* const stay = Stay()) stay->ParkEditorModeFilterChanged(kind, isOn);
}

// ---- Other screens of the stay

void EditModeHUDView::UI_BuildButton() {
    // Hidden kinds are shown for the build menu but stay in hiddenKinds. If shops are hidden, they
    // appear now, and TransitionIn hides them again when this screen comes back.
    if (const EditMode* const stay = Stay())
        for (const CardTypeEnum kind : {CardTypeEnum::BYO, CardTypeEnum::FlatRide, CardTypeEnum::Prop, CardTypeEnum::Utilities,
                                        CardTypeEnum::Shop, CardTypeEnum::Resto})
            if (!stay->IsFilterOn(kind)) stay->ParkEditorModeFilterChangedTemporarily(kind, true);
    Close();
    EventSystem::Dispatch<UIEvent::BuildButtonPressed>();
}
void EditModeHUDView::UI_TerraformButton() {
    // Asked before Close, so a refusal leaves the player on this screen.
    if (!ScenarioManager::ValidatePathBuilding()) return;
    Close();
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
}

// ---- Everything into the box

void EditModeHUDView::UI_RemoveAllButton() {
    // Nothing goes yet: the accept button calls RemoveAll, which fetches the stay again, as it may
    // have ended while the question was open.
    const auto dialog = engine::Make<GameDialog>(Localized("view__park_editor__remove_all__message"));
    dialog->title = Localized("view__park_editor__remove_all_popup__title");
    dialog->acceptButtonString = Localized("view__park_editor__remove_all__button");
    dialog->useRedButton = true;
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) { RemoveAll(); }};
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::GameDialogView, dialog});
}

// Behind a curtain, if there is one.
void EditModeHUDView::RemoveAll() {
    EditMode* const stay = Stay();
    if (!stay || stay->IsRemovingAll()) return;
    const auto curtain = engine::Assets::Load<engine::Template>("EditParkModeTransition/EditParkTransition");
    const engine::Camera* const camera = CameraUtils::MainCamera();
    // With no curtain to draw, the removal starts at once and the HUD stays visible.
    if (!curtain || !camera) return stay->ParkEditorModeRemoveAllParkEntities({});
    auto* const cover = curtain->Instantiate(&camera->Host()).Get<CameraCoveringPlaneFXController>();
    if (!cover) return stay->ParkEditorModeRemoveAllParkEntities({});
    SetShown(hudElements, false);
    // The removal begins once the camera is covered and takes uncover as its callback, so the
    // curtain opens when all is gone or when Leave cuts the removal short. The HUD returns at the
    // end of the animation.
    cover->OnCameraCoveredCallback = {stay, [stay](const CameraCoveringPlaneFXController::ContinueAction& uncover) {
                                          stay->ParkEditorModeRemoveAllParkEntities(uncover);
                                      }};
    cover->OnAnimationDoneCallback = {this, [this] { SetShown(hudElements, true); }};
}

// ---- The way out

void EditModeHUDView::OnBackButtonPressedCallBack() {
    if (!ViewManager::Instance().IsOverlayOpen()) UI_QuitMode();  // else it closes what lies above
}
void EditModeHUDView::UI_QuitMode() {
    EditMode* const stay = Stay();
    if (!stay || stay->IsRemovingAll()) return;
    // An empty box or a completed scenario needs no question. Leave closes this screen and ends
    // the stay, so nothing may follow it here.
    if (CardInventory::Instance()->IsBoxEmpty() || ScenarioManager::IsCurrentScenarioCompleted()) return stay->Leave();
    BrisellaMessagePopupView::Open({.OnOkPressedAction = {stay, [stay] { stay->Leave(); }},
                                    .titleId = "view__park_editor__leaving_popup__title",
                                    .messageId = "view__park_editor__leaving_popup__message",
                                    .okButtonId = "editor__done"});
}

}  // namespace Kelvane::Orvo
