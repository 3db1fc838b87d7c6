/*
 * Drives the HUD of the coaster builder: it draws the state of the track, turns button presses
 * into events and stages the results of a test run. TransitionIn keeps the CoasterEditor it is
 * handed and hooks Refresh to the track editor's onChanged, so changes there redraw the HUD until
 * TransitionOut unhooks it. Other code talks to it through static senders, whose commands travel
 * through the ViewManager to UpdateView. The stats remembered on opening, and again on going back
 * from the results to editing, are what the next test run is compared with.
 */
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"

#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Views/BaseCardUI.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/CoasterEditButtonsPanel.h"
#include "game/CoasterBuilder/Views/CoasterEditEINResultsView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/CoasterBuilder/Views/CoasterTrackCompletionStatusUI.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DebugTools/Cheats.h"
#include "game/L10N/Localization.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityGuides.h"
#include "game/Park/Park.h"
#include "game/Shop/IAPTriggerManager.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/Tutorial/TutorialView.h"
#include "game/UI/Animations/FlashingAnimationUIText.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

// Holds the pointers to scene parts, not the state that the view keeps while it runs, such as
// editor, hasHint or the previous stats. A part that isn't set stays null, which is why many uses
// test for it first.
REFLECT(Kelvane::Orvo::CoasterBuildingView, coasterEditHUD, blockMeshImage, trackMeshImage, infoUIPanel, heightUIPanel, angleUIPanel,
        positionUIPanel, heightVisualHelpers, twistRotateVisualHelpers, positionVisualHelpers, saveConfirmationMarker, challengeWidget,
        coasterEditorButtonsPanel, headerBackground, headerText, coasterLengthText, coasterLengthSeparatorText, maxCoasterLengthText,
        coasterLengthUnitsText, suggestedActionText, heightLabelText, heightInfoText, unitsInfoText, angleInfoText, degreesLabelText,
        positionXCoordText, positionYCoordText, coasterTrackCompletionStatusUI, trackToggleButton, blockToggleButton, saveBlueprintButton,
        debugStatsToggle, debugStatsWindow, coasterEditEINResultsView)
REFLECT_BASE(Kelvane::Orvo::CoasterBuildingView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::CoasterBuildingView, UI_EINResultsValidateButton, UI_EINResultsEditButton, UI_SaveButtonPressed,
                   UI_ToggleBlockMeshes)

namespace Kelvane::Orvo {

namespace {

using Command = CoasterBuildingViewCommand;
constexpr engine::Color TOO_MUCH{1, 0, 0, 1};
// Goes up only in UI_ExitMode, when a finished track is left. Leaving through the results screen
// or past the warning dialog doesn't count.
engine::PerRun<int32_t> finishedEditions;

// The value is 1 for something that has happened. UpdateCoasterLengthStatus also sends 0, to say
// that the track is no longer too long.
void Report(TutorialEvent kind, float value = 1) { EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{kind, value}); }
// Sets white as well as red, so a value that comes back from its limit loses the warning at the
// next command.
void Color(std::initializer_list<engine::Label*> labels, bool isTooMuch) {
    for (engine::Label* const label : labels)
        if (label) label->SetColor(isTooMuch ? TOO_MUCH : engine::Color::WHITE);
}

}  // namespace

// ---- Its life

CoasterBuildingView* CoasterBuildingView::Shown() {
    return ViewManager::Instance().GetActiveView<CoasterBuildingView>(View::CoasterBuilderHUDView);
}

int32_t CoasterBuildingView::CoasterEditionCount() { return *finishedEditions; }

// The data must be a CoasterEditor that is already open. Refusing comes before the first event and
// the subscription, so a refused opening has paused no train and leaves no callback behind.
bool CoasterBuildingView::TransitionIn(const engine::Data& data) {
    editor = data.As<CoasterEditor>();
    if (!editor || !editor->IsOpen()) return Refuse();
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainShouldPause>();
    const ParkEntity& coaster = *editor->CoasterUnderConstruction();
    // The stats as they are on opening. UpdateAndShowRunTestModeView hands them to the results as
    // the previous values.
    previousExcitementValue = coaster.GetStatValue(StatEnum::Excitement);
    previousIntensityValue = coaster.GetStatValue(StatEnum::Intensity);
    previousNauseaValue = coaster.GetStatValue(StatEnum::Nausea);
    if (auto* const ground = headerBackground ? headerBackground->Get<engine::Image>() : nullptr)
        ground->SetColor(BaseCardUI::GetRarityColor(coaster.card->cardRarity));
    SetText(maxCoasterLengthText, engine::ToText(editor->GetCoasterBrick()->MaxLength()));
    if (coasterEditorButtonsPanel) coasterEditorButtonsPanel->InitAllButtons(*this);
    InitButton(trackToggleButton, {this, &CoasterBuildingView::UI_ToggleTrackMeshes});
    InitButton(blockToggleButton, {this, &CoasterBuildingView::UI_ToggleBlockMeshes});
    // A toggle is offered only if there is something for it to act on. One coaster in the park
    // hides this button, two show it. The next one compares counts: 5 entities of which 5 are
    // coasters hide it, a sixth entity of another kind shows it.
    SetShown(trackToggleButton, Park::Instance()->GetAllBYOCoasters().size() > 1);
    SetShown(blockToggleButton, Park::Instance()->GetParkEntities().size() > Park::Instance()->GetAllBYOCoasters().size());
    SetShown(debugStatsToggle, Cheats::AreAllowed());
    if (debugStatsToggle) debugStatsToggle->OnValueChanged().Add({this, &CoasterBuildingView::UI_ShowDebugStatsWindow});
    SetShown(coasterEditEINResultsView, false);
    // This command is none of the three that show a value, so it hides all value panels and brings
    // up the buttons and the challenge widget.
    ChangeActivePanel(Command::CLOSE_INFO_UI);
    // The callback only fires on later changes, so the first filling of the HUD needs the direct
    // call to Refresh below.
    editor->GetTrackEditor()->onChanged.Add({this, &CoasterBuildingView::Refresh});
    Refresh();
    EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("SetCoaster"));
    return BaseView::TransitionIn(data);
}

void CoasterBuildingView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // UpdateCoasterLengthStatus may have left the track highlighted in red. That highlight belongs
    // to the coaster's guides and not to this view, so it has to be stopped here or it would
    // outlast the HUD.
    if (editor && editor->CoasterUnderConstruction()) {
        ParkEntityComponent* const coaster = editor->CoasterUnderConstruction()->GetComponent();
        if (coaster) coaster->Guides().StopRedCoasterTrackHighlightAnimation();
    }
    // Undoes the Add in TransitionIn. Left in place, it would keep calling Refresh on a closed
    // HUD, and the next opening would add it again.
    if (editor && editor->GetTrackEditor()) editor->GetTrackEditor()->onChanged.Remove({this, &CoasterBuildingView::Refresh});
    // The counterpart of OnTrainShouldPause in TransitionIn. It doesn't depend on the editor, so
    // the train is released even if the editor is gone.
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainShouldResume>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

// Takes one step back for each press, and the first step that applies wins: close the results,
// unselect the node, start the test, leave. With a node selected, the first press only unselects
// it, and the next press asks the panel again.
void CoasterBuildingView::OnBackButtonPressedCallBack() {
    if (coasterEditEINResultsView && coasterEditEINResultsView->Host().IsActive()) return UI_EINResultsEditButton();
    if (!coasterEditorButtonsPanel) return;
    if (coasterEditorButtonsPanel->CanUnselectNode()) return UI_UnselectNode();
    if (coasterEditorButtonsPanel->CanRunTestMode()) return UI_RunTest();
    if (coasterEditorButtonsPanel->CanExitMode()) return UI_ExitMode();
    hasSeenRide = true;  // nothing else is left to be pressed during the test ride
}

// ---- What it shows of the track

// One adviser at a time.
void CoasterBuildingView::OnUpdate() {
    // hasHint says that there is a hint to give, and this decides in each update whether it may be
    // seen. The hint therefore returns by itself once the tutorial page or the warning is gone.
    const bool isAnotherSpeaking = TutorialView::IsShowingPage() || ViewManager::Instance().IsActiveView(View::GameWarningMessageView);
    SetShown(suggestedActionText, hasHint && !isAnotherSpeaking);
}

// Reads everything anew from the editor and keeps no copy of the track, so it doesn't matter what
// has changed or how often it is called. Without a track editor it leaves the HUD as it was.
void CoasterBuildingView::Refresh() {
    const TrackEditor* const track = editor ? editor->GetTrackEditor() : nullptr;
    if (!track) return;
    const SpecialtyPiece* const piece = track->SpecialtyPieceUnderEdition();
    // A special piece under edition goes before a selected node, and that before the coaster's
    // name. A piece without a card leaves the header blank.
    SetText(headerText, piece                    ? piece->Card() ? Localized(piece->Card()->locNameId) : ""
                        : track->SelectedPlace() ? Localized("view__coaster_builder__title__node_selected")
                                                 : editor->CoasterUnderConstruction()->GetParkEntityName());
    UpdateCoasterLengthStatus();
    if (coasterTrackCompletionStatusUI) coasterTrackCompletionStatusUI->UpdateStatus(track->Track().IsClosed());
    if (coasterEditorButtonsPanel) coasterEditorButtonsPanel->Refresh(*track);
    ShowDebugStats();
    // The points up to and including that index are there without the player's doing. If the index
    // were 2, three points would still be an empty track, and the fourth would make it a built
    // one.
    const bool isAnythingBuilt = track->Track().PointCount() > CoasterTrack::NON_EDITABLE_NODES_INDEX + 1;
    // An empty track gets its hint even with a node selected. On a built one, a selected node
    // silences the hint.
    hasHint = !isAnythingBuilt || !track->SelectedPlace();
    if (!hasHint) return;
    // This may switch hasHint off again, for a finished track that hasn't been modified.
    if (isAnythingBuilt) return TryToOpenSuggestedActionText();
    SetText(suggestedActionText, Localized("coaster__hint"));
}

void CoasterBuildingView::UpdateCoasterLengthStatus() {
    const TrackEditor& track = *editor->GetTrackEditor();
    const int32_t length = track.Track().Length();
    // The limit itself is still allowed: with a limit of 100, a length of 100 is fine and 101 is
    // too long.
    const bool isTooLong = length > track.Limits().maxLength;
    SetText(coasterLengthText, engine::ToText(length));
    // The exchange stores the new state and yields the old one, so the animation is touched only
    // when the state flips. With a limit of 100 and lengths of 98, 101, 103 and 99 in turn, it
    // starts at 101, runs on undisturbed at 103 and stops at 99.
    if (std::exchange(isLengthFlashing, isTooLong) != isTooLong)
        for (engine::Label* const text : {coasterLengthText, coasterLengthSeparatorText, maxCoasterLengthText, coasterLengthUnitsText})
            if (auto* const flash = text ? text->Host().Get<FlashingAnimationUIText>() : nullptr)
                isTooLong ? flash->StartHighlightAnimation() : flash->StopHighlightAnimation();
    ParkEntityGuides& guides = editor->CoasterUnderConstruction()->GetComponent()->Guides();
    // Unlike the labels, the guides and the tutorial are told at each refresh, whether the state
    // has flipped or not.
    isTooLong ? guides.StartRedCoasterTrackHighlightAnimation() : guides.StopRedCoasterTrackHighlightAnimation();
    Report(TutorialEvent::Coaster_CoasterTooLong, isTooLong ? 1 : 0);
}

void CoasterBuildingView::UI_ShowDebugStatsWindow(bool isShown) {
    // The window must be shown before it is filled, because ShowDebugStats does nothing while it
    // is inactive. For the same reason its text isn't kept up to date while it is hidden.
    SetShown(debugStatsWindow, isShown);
    ShowDebugStats();
}

// What the track is made of now, and what the last test run has measured.
void CoasterBuildingView::ShowDebugStats() {
    if (!debugStatsWindow || !debugStatsWindow->Host().IsActive()) return;
    const CoasterTrack& track = editor->GetTrackEditor()->Track();
    const std::string fault = track.GetState().FindFault();
    const TrackLayoutParameters& layout = editor->GetCoasterBrick()->GetLayout();
    SetText(debugStatsWindow,
            engine::Format("{0} points, {1} pieces, {2}\nlength {3}, {4} s, drops {5}, inversions {6}, air time {7}\n"
                           "speed {8} to {9}, height {10} to {11}, banking {12} to {13}",
                           track.PointCount(), track.Pieces().size(), fault.empty() ? "sound" : fault,
                           engine::RoundToInteger(layout.length), engine::RoundToInteger(layout.duration), layout.drops, layout.inversions,
                           layout.airTime, engine::RoundToInteger(layout.minSpeed), engine::RoundToInteger(layout.maxSpeed),
                           engine::RoundToInteger(layout.minHeight), engine::RoundToInteger(layout.maxHeight),
                           engine::RoundToInteger(layout.minBanking), engine::RoundToInteger(layout.maxBanking)));
}

// What is wrong with the track, as long as it is, or that it can be tested.
void CoasterBuildingView::TryToOpenSuggestedActionText() {
    // Tested again here, though Refresh has done so, because the command
    // OPEN_SUGGESTED_ACTION_TEXT leads here directly.
    const TrackEditor* const track = editor ? editor->GetTrackEditor() : nullptr;
    if (!track || track->SelectedPlace()) return;
    // The first reason that applies is shown. A track that is both open and too long is called
    // incomplete; its length is named only once it is closed, as what then still keeps it from
    // being finished.
    SetText(suggestedActionText, Localized(track->IsEndAboveStation()   ? "coaster__end_too_high"
                                           : !track->Track().IsClosed() ? "view__coaster_builder__text__incomplete_track"
                                           : track->IsFinished()        ? "view__coaster_builder__text__complete_track"
                                                                        : "coaster_editor_view__max_length_reached"));
    // An unfinished track always keeps its hint. A finished one is praised only after a
    // modification, so opening a finished coaster and changing nothing shows no hint, though the
    // text has been set.
    hasHint = !track->IsFinished() || track->CoasterHasBeenModified();
}

// ---- What others tell it

void CoasterBuildingView::SendCommand(const CoasterBuildingViewCommandStruct& command) {
    // The struct is wrapped as data by the ViewManager call and unpacked in UpdateView. Fields
    // that a sender leaves out keep their defaults: numbers 0 and maxReached false.
    if (Shown()) ViewManager::Instance().UpdateView(View::CoasterBuilderHUDView, command);
}
void CoasterBuildingView::OpenButtonsPanel() { SendCommand({.command = Command::OPEN_BUTTONS_PANEL}); }
void CoasterBuildingView::OpenSuggestedActionText() { SendCommand({.command = Command::OPEN_SUGGESTED_ACTION_TEXT}); }
void CoasterBuildingView::CloseSuggestedActionText() { SendCommand({.command = Command::CLOSE_SUGGESTED_ACTION_TEXT}); }
void CoasterBuildingView::CloseInfoView() { SendCommand({.command = Command::CLOSE_INFO_UI}); }
void CoasterBuildingView::UpdateInfoUIPositionText(int32_t x, int32_t y) {
    SendCommand({.command = Command::SHOW_POSITION_INFO, .value1 = x, .value2 = y});
}
void CoasterBuildingView::UpdateCoasterStatsInRunTestView(const TrackLayoutParameters& coasterStats) {
    SendCommand({.command = Command::UPDATE_RUN_TEST_STATS, .coasterStats = coasterStats});
}

void CoasterBuildingView::UpdateView(const engine::Data& data) {
    // Data of another type is ignored, without even a refresh.
    const auto* const told = data.As<CoasterBuildingViewCommandStruct>();
    if (!told) return;
    switch (told->command) {
        case Command::SHOW_HEIGHT_INFO:
            // Text and color are set before the panel is shown, so it doesn't appear with the
            // value of an earlier drag.
            SetText(heightInfoText, engine::ToText(told->value1));
            Color({heightInfoText, heightLabelText, unitsInfoText}, told->maxReached);
            return ChangeActivePanel(told->command);
        case Command::SHOW_ANGLE_INFO:
            SetText(angleInfoText, engine::ToText(told->value1));
            Color({angleInfoText, degreesLabelText}, told->maxReached);
            return ChangeActivePanel(told->command);
        case Command::SHOW_POSITION_INFO:
            SetText(positionXCoordText, engine::ToText(told->value1));
            SetText(positionYCoordText, engine::ToText(told->value2));
            return ChangeActivePanel(told->command);
        case Command::CLOSE_INFO_UI:
            return ChangeActivePanel(told->command);
        case Command::OPEN_BUTTONS_PANEL:
            // Takes back what MakeRoomForCards did to the focus and the buttons. The hint isn't
            // restored here; it returns with the next Refresh or OPEN_SUGGESTED_ACTION_TEXT.
            ViewGainedFocus();
            if (coasterEditorButtonsPanel) coasterEditorButtonsPanel->ShowButtonsPanel();
            return;
        case Command::OPEN_SUGGESTED_ACTION_TEXT:
            return TryToOpenSuggestedActionText();
        case Command::CLOSE_SUGGESTED_ACTION_TEXT:
            // Holds only until the next Refresh, which decides about the hint anew.
            hasHint = false;
            return;
        case Command::UPDATE_RUN_TEST_STATS:
            return UpdateAndShowRunTestModeView(told->coasterStats);
        case Command::RETURN_FROM_SAVE_POPUP:
            // The marker was hidden when the test results came in, so it stands for a save made
            // since then.
            return SetShown(saveConfirmationMarker, true);
        default:
            // Commands without a case of their own carry nothing that is needed here; they only
            // cause the track to be read again.
            return Refresh();
    }
}

// Shows at most one value panel with its helpers, and treats any command other than the three as
// closing them all. SHOW_ANGLE_INFO, for example, shows the angle panel and the twist helpers,
// hides those for height and position, and puts away the buttons and the challenge widget.
void CoasterBuildingView::ChangeActivePanel(CoasterBuildingViewCommand command) {
    const bool isHeight = command == Command::SHOW_HEIGHT_INFO, isAngle = command == Command::SHOW_ANGLE_INFO;
    const bool isPosition = command == Command::SHOW_POSITION_INFO, isAny = isHeight || isAngle || isPosition;
    for (engine::SceneObject* const part : {heightUIPanel, heightVisualHelpers}) SetShown(part, isHeight);
    for (engine::SceneObject* const part : {angleUIPanel, twistRotateVisualHelpers}) SetShown(part, isAngle);
    for (engine::SceneObject* const part : {positionUIPanel, positionVisualHelpers}) SetShown(part, isPosition);
    SetShown(infoUIPanel, isAny);
    SetShown(challengeWidget, !isAny);  // it may lie over where the finger goes
    if (coasterEditorButtonsPanel) isAny ? coasterEditorButtonsPanel->HideButtonsPanel() : coasterEditorButtonsPanel->ShowButtonsPanel();
}

// ---- Buttons

void CoasterBuildingView::UI_RunTest() {
    // Only asks for the switch of mode. The results screen isn't opened here but when
    // UPDATE_RUN_TEST_STATS arrives with the measured layout.
    EventSystem::Dispatch<CoasterBuildingEvent::SwitchCoasterBuilderModeEditToRunTestMode>();
    Report(TutorialEvent::Coaster_TestCoaster);
}

// Warns of a track that nobody can ride.
void CoasterBuildingView::UI_ExitMode() {
    const TrackEditor& track = *editor->GetTrackEditor();
    if (track.IsFinished()) {
        // Counted before the conditions are tested, so an offer that waits for a number of
        // editions takes this one into account.
        ++*finishedEditions;
        if (IAPTriggerManager::AreTriggerConditionsMet(IAPTriggerManager::COASTER_EDITION))
            IAPTriggerManager::DisplayPurchasePopup(IAPTriggerManager::COASTER_EDITION);
        return ExitBuilderModeButtonPressed();
    }
    // An unfinished track that is closed is taken to be too long, which selects the texts of the
    // dialog. The confirmation button is the same for both.
    const bool isClosed = track.Track().IsClosed();
    const GameDialog::AcceptCallback leave{this, [this](const engine::Data&, GameDialogView*) { ExitBuilderModeButtonPressed(); }};
    const auto dialog = GameDialog::Notice(
        isClosed ? "view__coaster_builder__dialog__header__long_track__title"
                 : "view__coaster_builder__dialog__header__incomplete_track__title",
        isClosed ? "view__coaster_builder__dialog__long_track__body" : "view__coaster_builder__dialog__incomplete_track__body", leave,
        "view__coaster_builder__dialog__incomplete_track__button_confirmation");
    // The close button is the way to stay: only accepting runs the callback that leaves the
    // builder.
    dialog->closeButtonEnabled = true;
    dialog->Show();
}
// Both ways out of UI_ExitMode end here. Leaving from the results screen takes another event,
// ExitCoasterBuilderFromRunTestMode.
void CoasterBuildingView::ExitBuilderModeButtonPressed() {
    EventSystem::Dispatch<CoasterBuildingEvent::ExitCoasterBuilder>();
    Report(TutorialEvent::Coaster_ExitCoaster);
}

// These handlers change nothing in the HUD themselves. What the events do to the track comes back
// through onChanged and Refresh.
void CoasterBuildingView::UI_RemoveNode() { EventSystem::Dispatch<CoasterBuildingEvent::RemoveNode>(); }
void CoasterBuildingView::UI_RemoveSpecialInsert() { EventSystem::Dispatch<CoasterBuildingEvent::RemoveSpecialInsert>(); }
void CoasterBuildingView::UI_SpecialMirror() { EventSystem::Dispatch<CoasterBuildingEvent::MirrorSpecialPiece>(); }
void CoasterBuildingView::UI_UndoLastAction() { EventSystem::Dispatch<CoasterBuildingEvent::UndoLastAction>(); }
void CoasterBuildingView::UI_ToggleEffectSize() { EventSystem::Dispatch<CoasterBuildingEvent::ToggleInfluenceType>(); }
void CoasterBuildingView::UI_UnselectNode() { EventSystem::Dispatch<CoasterBuildingEvent::UnselectNode>(); }
void CoasterBuildingView::UI_FlattenTrack() { EventSystem::Dispatch<CoasterBuildingEvent::FlattenTrack>(); }

void CoasterBuildingView::UI_DeleteCoasterTracks() {
    // The track is deleted only from this callback, so closing the dialog leaves it as it is.
    const GameDialog::AcceptCallback remove{
        this, [](const engine::Data&, GameDialogView*) { EventSystem::Dispatch<CoasterBuildingEvent::DeleteTrack>(); }};
    const auto dialog =
        GameDialog::Notice("view__delete_track__popup__title", "view__delete_track__popup__message", remove, "generic__yes");
    dialog->closeButtonEnabled = true;
    dialog->Show();
}

// The cards take the place of the buttons.
void CoasterBuildingView::MakeRoomForCards() {
    ViewLostFocus();
    // Without this, OnUpdate would go on showing the hint over the cards.
    hasHint = false;
    if (coasterEditorButtonsPanel) coasterEditorButtonsPanel->HideButtonsPanel();
    CoasterNodeEditorView::TurnOffNodeWidgets();
}
void CoasterBuildingView::UI_SpecialInsert() {
    // The HUD is cleared before the event, so the selection opens onto a free screen. The train
    // and station buttons keep the same order.
    MakeRoomForCards();
    EventSystem::Dispatch<CoasterBuildingEvent::OpenSpecialInsertSelectionView>();
}
void CoasterBuildingView::UI_TrainModifier() {
    AnalyticsEvent::CoasterEditorChangeTrainButtonClicked(*editor->GetCoasterBrick());
    MakeRoomForCards();
    EventSystem::Dispatch<CoasterBuildingEvent::OpenTrainModifierSelectionSelectionView>();
}
void CoasterBuildingView::UI_StationModifier() {
    AnalyticsEvent::CoasterEditorChangeStationButtonClicked(*editor->GetCoasterBrick());
    MakeRoomForCards();
    EventSystem::Dispatch<CoasterBuildingEvent::OpenStationModifierSelectionView>();
}

void CoasterBuildingView::UI_ToggleBlockMeshes() {
    EventSystem::Dispatch<CoasterBuildingEvent::ToggleBlockMeshes>();
    // The image flips with each press and isn't read back from what the park shows. Another sender
    // of the same event would leave the two out of step. This holds for the track image below as
    // well.
    if (blockMeshImage) blockMeshImage->SetActive(!blockMeshImage->IsActive());
}
void CoasterBuildingView::UI_ToggleTrackMeshes() {
    EventSystem::Dispatch<CoasterBuildingEvent::ToggleTrackMeshes>();
    if (trackMeshImage) trackMeshImage->SetActive(!trackMeshImage->IsActive());
}

// ---- After a test run

void CoasterBuildingView::UpdateAndShowRunTestModeView(const TrackLayoutParameters& coasterStats) {
    if (!coasterEditEINResultsView) return;
    CoasterEditEINResultsInfo results(*editor->CoasterUnderConstruction(), coasterStats);
    // The comparison is with the stats this view has remembered, so whatever the constructor put
    // into the previous values is replaced.
    results.excitement.previous = previousExcitementValue;
    results.intensity.previous = previousIntensityValue;
    results.nausea.previous = previousNauseaValue;
    SetShown(coasterEditHUD, false);
    SetShown(saveConfirmationMarker, false);
    SetShown(saveBlueprintButton, !SystemManager::IsPlayingScenario());
    // The results are moved into the task, which owns them from then on. The local ends with this
    // function, while the task runs on over many frames.
    engine::StartTask(ShowResultsAfterRide(std::move(results)));  // not its own task: those end while a card ceremony hides the screen
}

// The train has the screen first, for a whole lap. A tap or the back button is enough for who has seen it; a drag only looks around.
engine::Task<> CoasterBuildingView::ShowResultsAfterRide(CoasterEditEINResultsInfo results) {
    // Held as a reference that the loop tests in each round, so the wait also ends if the train
    // goes away during the ride.
    const engine::Ref<Train> train = editor->GetCoasterBrick()->GetMainTrain();
    const engine::Callback<engine::Vector2> tap{this, [this](engine::Vector2) { hasSeenRide = true; }};
    InputSystem::Events().onTap.Add(tap);
    // A tap or a back press from an earlier ride may have left this set, which would skip the new
    // ride at once.
    hasSeenRide = false;
    // Waits at least one frame before it looks at the train. After that the wait ends when the
    // train is back waiting for guests, when it is gone, or when hasSeenRide is set by a tap or by
    // OnBackButtonPressedCallBack.
    do co_await engine::NextFrame();
    while (train && !train->IsWaitingForGuests() && !hasSeenRide);
    // Removed as soon as the ride is over, so that taps on the results or on whatever hides the
    // screen no longer reach this task.
    InputSystem::Events().onTap.Remove(tap);
    while (!Host().IsActiveInScene()) co_await engine::NextFrame();
    // The screen is active again by now, so the results and their sound don't play behind
    // something that covers it.
    coasterEditEINResultsView->ShowResults(results);
    SoundManager::Play(&SoundBank::CoasterResult);
}

void CoasterBuildingView::UI_EINResultsEditButton() {
    coasterEditEINResultsView->CloseResultsScreen();
    const ParkEntity& coaster = *editor->CoasterUnderConstruction();
    // Moves the base of comparison forward. If excitement was 40 on opening and is 55 now, the
    // next test run is compared with 55 and no longer with 40.
    previousExcitementValue = coaster.GetStatValue(StatEnum::Excitement);
    previousIntensityValue = coaster.GetStatValue(StatEnum::Intensity);
    previousNauseaValue = coaster.GetStatValue(StatEnum::Nausea);
    SetShown(coasterEditHUD, true);
    EventSystem::Dispatch<CoasterBuildingEvent::SwitchCoasterBuilderModeRunTestToEditMode>();
    // Comes after the switch of mode, so the buttons and texts are drawn from the state that the
    // switch has left.
    Refresh();
}

void CoasterBuildingView::ValidateButtonPressed(bool isClaiming) {
    coasterEditEINResultsView->CloseResultsScreen();
    Report(TutorialEvent::Coaster_ValidateCoaster);
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    // Tells the tutorial that the player goes on without claiming although the challenge is
    // resolved. There may be no challenge manager, and then this is skipped.
    if (!isClaiming && challenges && challenges->State() == ChallengeState::Resolved)
        EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("ValidateClaimableChallenge"));
    EventSystem::Dispatch<CoasterBuildingEvent::ExitCoasterBuilderFromRunTestMode>();
}

// The builder stays below it: who keeps a track may want to improve it.
void CoasterBuildingView::UI_SaveButtonPressed() {
    coasterEditEINResultsView->UI_CloseEINResultsMoreInfoButton();
    const auto coaster = engine::Shared(editor->CoasterUnderConstruction());
    // The choice of a slot needs both the main park and a registered view. If either is lacking,
    // SaveBlueprintPopupView handles the save.
    if (ViewManager::Instance().IsRegistered(View::BlueprintSlotSelectionView) && SystemManager::IsPlayingMainPark())
        return ModalPanelsManager::Instance()->RequestImmediateDisplay(
            {.viewID = View::BlueprintSlotSelectionView, .viewParameters = engine::Data(coaster)});
    SaveBlueprintPopupView::SaveOrAsk({.coasterEntity = coaster});
}

}  // namespace Kelvane::Orvo
