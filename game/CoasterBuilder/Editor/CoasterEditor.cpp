/*
 * Runs a building session on one coaster, from entering the builder through editing and test runs
 * to the return to the park. The coaster, trackEditor and surroundings last for the whole session,
 * while handles and touches exist only between StartBuilding and StopBuilding. Buttons and cards
 * arrive as events in HandleEvent, which passes them to trackEditor or to a method here. Finished
 * edits come back through Report, which refreshes the challenge, requests a late save and tells
 * tutorial and analytics. Close takes the session apart in an order that its steps depend on.
 */
#include "game/CoasterBuilder/Editor/CoasterEditor.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Editor/CoasterEditorCamera.h"
#include "game/CoasterBuilder/Editor/CoasterSurroundings.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Editor/TrackHandles.h"
#include "game/CoasterBuilder/Editor/TrackTouches.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/CoasterBuilder/Track/CoasterLoader.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/CoasterBuilder/Track/TrackMeshCombiner.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityEffects.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

// Null outside a session. Most methods dereference the result unchecked, because
// EnterCoasterBuilderMode refuses a coaster without this brick and they run only before Close.
CoasterBrick* CoasterEditor::GetCoasterBrick() const {
    return coasterUnderConstruction ? coasterUnderConstruction->GetBrick<CoasterBrick>() : nullptr;
}

// ---- Into the builder

static bool CanBeBuiltOn(CoasterTrack& track) {
    // Works on a copy and writes the mended state back before judging it. Only a fault that
    // mending leaves behind keeps the coaster out of the builder.
    CoasterTrack::State state = track.GetState();
    state.Mend();
    track.SetState(state);
    const std::string fault = state.FindFault();
    if (!fault.empty()) engine::LogWarning("A coaster's track can't be shown: " + fault);
    return fault.empty();
}

// The customize view has closed all screens and emptied the HUD, so the way back leads through the park editor.
bool CoasterEditor::EnterCoasterBuilderMode(ParkEntity& coaster) {
    constexpr float COVERED_BY_BUTTONS = 0.25f;
    if (IsOpen()) return true;
    CoasterBrick* const brick = coaster.GetBrick<CoasterBrick>();
    if (brick && !brick->track) CoasterLoader::LoadCoasterTrackFromBox(coaster);  // it begins at the station, and that needs its model
    // The order of the tests matters: the track is touched only when brick and track exist. A
    // failure leaves the session's fields as they were, so there is nothing to take down before
    // returning to the park.
    if (!brick || !brick->track || !CanBeBuiltOn(*brick->track)) {
        GameDialog::Notice("view__error__corrupted_spline__title", "view__error__corrupted_spline__message")->Show();
        ParkEditor::Instance()->ReturnToPark();
        return false;
    }
    CoasterTrack& track = *brick->track;
    coasterUnderConstruction = &coaster;
    coaster.StopHighlightAnimation();
    trackEditor = engine::Make<TrackEditor>(track, TrackLimits::Of(coaster));
    trackEditor->onEdited.Add({this, &CoasterEditor::Report});
    surroundings = engine::Make<CoasterSurroundings>(coaster);
    // Needs the coaster, trackEditor and surroundings set above. Events and save hooks are
    // registered only after it, so none of them meets a half-built session.
    StartBuilding();

    EventSystem::Register<CoasterBuildingEvent>(this);
    SaveManager::Instance()->onWriteQueue.Add({this, &CoasterEditor::SaveTrack});  // also in the middle of an edit
    lateSave = engine::Make<LateSave>(engine::Callback<>(this, &CoasterEditor::SaveTrack));
    // Remembered before anything is edited. Close doesn't reset it, so ExitCoasterBuilderMode can
    // still tell whether this session opened the ride.
    wasOpen = coaster.IsOpen();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CoasterBuilderHUDView, .viewParameters = engine::Data(this)});
    // Holds when the track has nothing beyond its fixed points. Selecting the last one lets the
    // player build on from there; a longer track is shown whole instead.
    if (track.PointCount() == CoasterTrack::NON_EDITABLE_NODES_INDEX + 1)
        trackEditor->SelectLastSuperNode();  // nothing is built yet
    else
        CoasterEditorCamera::ShowWhole(coaster, COVERED_BY_BUTTONS);
    AnalyticsEvent::CoasterEditorStartEdit(*brick);
    EventSystem::Dispatch<GameStateEvent::CoasterBuildingState>();
    EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("EditTrack"));
    if (track.IsClosed()) EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("EditCoaster"));
    return true;
}

void CoasterEditor::StartBuilding() {
    // Also reached on the way back from a test run, where the camera may still be following a
    // train that is deleted next.
    StopFollowingTrain();
    CoasterBrick& brick = *GetCoasterBrick();
    brick.DeleteCoasterTrains();
    brick.track->blueprintOnTrial = nullptr;  // worked on, it is the player's own
    brick.track->Meshes().SetGhost(false);
    brick.track->Meshes().SetShown(true);
    // The touches work on these handles, so the handles are made first and, in StopBuilding,
    // released last.
    handles = engine::Make<TrackHandles>(*trackEditor);
    touches = engine::Make<TrackTouches>(*trackEditor, *handles);
    touches->RegisterInputEvents();
    surroundings->SetStationClear(true);
}

void CoasterEditor::StopBuilding() {
    // No touches means that building has already stopped, as during a test run. Close can
    // therefore call this in either mode.
    if (!touches) return;
    // Finishing may complete an edit and so call Report. The coaster and lateSave must still exist
    // at this point.
    trackEditor->FinishEdition();  // a finger may still be down
    trackEditor->CancelNodeSelection();
    touches->UnregisterInputEvents();
    surroundings->SetStationClear(false);
    handles->Dispose();
    touches = nullptr;
    handles = nullptr;
}

// ---- What its buttons, the cards and the tutorial ask for

void CoasterEditor::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // Events that come while no coaster is being built are dropped, so the cases below can rely on
    // the session's objects.
    if (!gameEvent.Is<CoasterBuildingEvent>() || !CoasterUnderConstruction()) return;
    ParkEntity& coaster = *coasterUnderConstruction;
    switch (gameEvent.As<CoasterBuildingEvent>()) {
        // ---- Cards. The one that was chosen closes their view.
        case CoasterBuildingEvent::OpenSpecialInsertSelectionView:
            AnalyticsEvent::CoasterEditorAddSpecialButtonClicked(*GetCoasterBrick());
            SpecialInsertSelectionView::OpenView(coaster, ViewCardType::SPECIAL_INSERTS);
            EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{TutorialEvent::Coaster_InsertMenu});
            return;
        case CoasterBuildingEvent::OpenTrainModifierSelectionSelectionView:
            return SpecialInsertSelectionView::OpenView(coaster, ViewCardType::TRAIN_MODIFIERS);
        case CoasterBuildingEvent::OpenStationModifierSelectionView:
            return SpecialInsertSelectionView::OpenView(coaster, ViewCardType::STATION_MODIFIERS);
        case CoasterBuildingEvent::AddSpecialInsert:
            // The event carries the chosen card as its data; without a fitting one nothing is
            // inserted.
            if (auto* const card = gameEvent.Need<CoasterBuildingEvent::AddSpecialInsert>(data))
                trackEditor->AddSpecialInsert(engine::Shared(card));
            return;
        case CoasterBuildingEvent::ChangeTrainModifier:
            if (auto* const card = gameEvent.Need<CoasterBuildingEvent::ChangeTrainModifier>(data))
                ChangeTrainModifier(engine::Shared(card));
            return;
        case CoasterBuildingEvent::ChangeStationModifier:
            if (auto* const card = gameEvent.Need<CoasterBuildingEvent::ChangeStationModifier>(data))
                ChangeStationModifier(engine::Shared(card));
            return;

        // ---- The track
        case CoasterBuildingEvent::DeselectSuperNode:
        case CoasterBuildingEvent::UnselectNode:
            return trackEditor->CancelNodeSelection();
        case CoasterBuildingEvent::SelectLastSuperNode:
            return trackEditor->SelectLastSuperNode();
        case CoasterBuildingEvent::RemoveNode:
        case CoasterBuildingEvent::RemoveSpecialInsert:
            return trackEditor->RemoveNode();
        case CoasterBuildingEvent::ToggleInfluenceType:
            return trackEditor->ToggleInfluenceType();
        case CoasterBuildingEvent::MirrorSpecialPiece:
            return trackEditor->MirrorSpecialPiece();
        case CoasterBuildingEvent::FlattenTrack:
            return trackEditor->FlattenTrack();
        case CoasterBuildingEvent::MirrorTrackX:
            return (void)trackEditor->MirrorTrack();
        case CoasterBuildingEvent::UndoLastAction:
            // The touches are missing during a test run, so the undone node is shown only while
            // building. The undo itself happens either way.
            if (const auto node = trackEditor->UndoLastAction(); node && touches) touches->ShowNode(*node);
            ShowForChallenge();
            return lateSave->Request();
        case CoasterBuildingEvent::ClearHistory:
            return trackEditor->ClearHistory();
        case CoasterBuildingEvent::DeleteTrack:
            return DeleteTrack();

        // ---- What is around it
        case CoasterBuildingEvent::ToggleBlockMeshes:
            return surroundings->ToggleBlockMeshes();
        case CoasterBuildingEvent::ToggleTrackMeshes:
            return surroundings->ToggleTrackMeshes();

        // ---- Its modes
        case CoasterBuildingEvent::SwitchCoasterBuilderModeEditToRunTestMode:
            return ExitCoasterEditModeToRunTestMode();
        case CoasterBuildingEvent::SwitchCoasterBuilderModeRunTestToEditMode:
            return ExitRunTestModeToCoasterEditMode();
        case CoasterBuildingEvent::ExitCoasterBuilder:
        case CoasterBuildingEvent::ExitCoasterBuilderFromRunTestMode:
            return ExitCoasterBuilderMode();
        case CoasterBuildingEvent::CameraToggleOn:
        case CoasterBuildingEvent::CoasterBuildingToggleOn:
        case CoasterBuildingEvent::MirrorTrackZ:
            return;  // nobody raises these
    }
}

void CoasterEditor::ChangeTrainModifier(const std::shared_ptr<BaseCardData>& card) {
    CoasterBrick& brick = *GetCoasterBrick();
    // Read before the change, since analytics wants the train that was replaced. If the brick
    // turns the card down, nothing is reported or marked.
    const std::string previous = brick.GetCurrentTrainID();
    if (!brick.ChangeTrainModifier(card)) return;
    AnalyticsEvent::CoasterEditorChangeTrainConfirmed(brick, previous);
    trackEditor->ModifyCoaster();
    ShowForChallenge();
}

void CoasterEditor::ChangeStationModifier(const std::shared_ptr<BaseCardData>& card) {
    CoasterBrick& brick = *GetCoasterBrick();
    const std::string previous = brick.GetCurrentStationID();
    if (!brick.ChangeStationModifier(card)) return;
    AnalyticsEvent::CoasterEditorChangeStationConfirmed(brick, previous);
    // StartBuilding cleared the station before this change, so it is done again for the one that
    // has just been put in.
    surroundings->SetStationClear(true);
    trackEditor->ModifyCoaster();
    ShowForChallenge();
}

void CoasterEditor::DeleteTrack() {
    const CoasterBrick& brick = *GetCoasterBrick();
    // Sent first, because the node count is gone once the track is deleted.
    AnalyticsEvent::CoasterEditorDeleteTracks(brick, brick.GetNodesCount());
    // Drops selection, handles and touches before the points they work on disappear. StartBuilding
    // makes new ones for the emptied track, while trackEditor itself stays.
    StopBuilding();
    CoasterTrackManipulator::DeleteCoasterTracks(*coasterUnderConstruction, true);
    // The undo steps describe the track that was just deleted, so they go with it.
    trackEditor->ClearHistory();
    trackEditor->ModifyCoaster();
    StartBuilding();
}

// Who builds for the week's challenge reads what is missing without a test ride. For its guests the coaster stays as it was tested.
void CoasterEditor::ShowForChallenge() const {
    ChallengeManager* const challenges = ChallengeManager::Instance();
    if (!challenges) return;
    CoasterBrick& brick = *GetCoasterBrick();
    // The brick's layout is swapped for a moment: the tested one is kept, one sweep of the present
    // track replaces it while the challenge reads the brick, and then it is put back. Without the
    // last step, untested ratings would stay on the coaster. An early return between the two
    // computations would do the same.
    const TrackLayoutParameters tested = brick.GetLayout();
    const CoasterLimitationData& limits = CoasterDatabase::Instance()->GetLimits(brick.baseCoasterData->GetCoasterType());
    brick.ComputeLayoutDependantStats(Train::SweepCoasterOnce(*brick.track, limits));
    challenges->ShowCoasterUnderConstruction();
    brick.ComputeLayoutDependantStats(tested);
}

void CoasterEditor::Report(const CoasterEditorUndoAction& edit) const {
    const CoasterBrick& brick = *GetCoasterBrick();
    ShowForChallenge();
    lateSave->Request();
    // Counted in the state before the edit, so removing the last of 12 points reports 12 and not
    // 11.
    const auto nodesBefore = static_cast<int32_t>(edit.trackBefore.points.size());
    // The tutorial is told twice, once by a named trigger and once by a report of the kind of
    // edit.
    const auto tell = [](const char* trigger, TutorialEvent kind) {
        EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string(trigger));
        EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{kind});
    };
    switch (edit.manipulationType) {
        // Closing the track adds its own effect and trigger and then counts as a placed node too,
        // hence the fall through.
        case CoasterManipulations::ClosingTrack:
            ParkEntityEffects::PlayTrackCloseVFX(brick.track->Points().front().position);
            EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("TrackClosed"));
            [[fallthrough]];
        case CoasterManipulations::Position:
            return tell("NodeAdded", TutorialEvent::Node_ChangePosition);
        case CoasterManipulations::Elevation:
            return tell("HeightChanged", TutorialEvent::Node_ChangeHeight);
        case CoasterManipulations::Banking:
            return tell("BankingChanged", TutorialEvent::Node_ChangeAngle);
        case CoasterManipulations::Removing:
            SoundManager::Play(&SoundBank::NodeRemove);
            return AnalyticsEvent::CoasterEditorRemoveNode(brick, edit.nodeIndex);
        case CoasterManipulations::RemoveLast:
        case CoasterManipulations::OpeningTrack:
            SoundManager::Play(&SoundBank::NodeRemove);
            return AnalyticsEvent::CoasterEditorRemoveLastNode(brick, nodesBefore, "Regular Node");
        case CoasterManipulations::AddingSpecial:
            if (const SpecialtyPiece* const piece = trackEditor->SpecialtyPieceUnderEdition())
                AnalyticsEvent::CoasterEditorAddSpecialConfirmed(brick, *piece);
            return TutorialManager::FinishStepWaitingFor("DragSpecialInsert");
        case CoasterManipulations::RemovingSpecial:
            SoundManager::Play(&SoundBank::NodeRemove);
            // The piece is already gone from the track, so it is looked up among the pieces from
            // before the edit, where the node index still fits.
            if (const SpecialtyPiece* const piece = CoasterTools::GetSpecialtyPieceContainingIndex(edit.nodeIndex, edit.trackBefore.pieces))
                AnalyticsEvent::CoasterEditorRemoveSpecial(brick, *piece, nodesBefore);
            return;
        // Other edits need no message of their own; the challenge and the late save were already
        // served above.
        default:
            return;
    }
}

// ---- Warnings

static void Warn(const char* text) { GameWarningMessageView::ShowGameWarningLocalizedMessage(text, GameWarningMessageType::Error); }

void CoasterEditor::ShowHeightWarningMessage(NodeHeightChangeResult limitReached) {
    // NoError shows nothing, so a caller can pass on the result of a height change without testing
    // it first.
    switch (limitReached) {
        case NodeHeightChangeResult::NoError:
            return;
        case NodeHeightChangeResult::MinCoasterHeightReached:
            return Warn("coaster_editor_view__min_height_reached");
        case NodeHeightChangeResult::MaxCoasterHeightReached:
            return Warn("coaster_editor_view__max_height_reached");
        case NodeHeightChangeResult::MinAquatubeNodeHeightReached:
            return Warn("coaster_editor_view__aquatube_height_error_low");
        case NodeHeightChangeResult::MaxAquatubeNodeHeightReached:
            return Warn("coaster_editor_view__aquatube_height_error");
    }
}
void CoasterEditor::ShowMaxLengthWarningMessage() { Warn("coaster_editor_view__max_length_reached"); }
void CoasterEditor::ShowMaxAngleWarningMessage() { Warn("coaster_edtior_view__max_angle_reached"); }
void CoasterEditor::ShowTrackWarningMessage(const char* why) { Warn(why); }
void CoasterEditor::ShowNoRoomWarningMessage() { Warn("view__coaster_builder__error__insert_outside"); }

// ---- Test run, and out of the builder

void CoasterEditor::ExitCoasterEditModeToRunTestMode() {
    // An unfinished track can't be tested, and a second request during a test run does nothing.
    if (inCoasterRunTestMode || !trackEditor->IsFinished()) return;
    // Ends an edit that is still under way, so the ratings computed below belong to the final
    // track.
    StopBuilding();
    inCoasterRunTestMode = true;
    const engine::Ref<ParkEntity> coaster = coasterUnderConstruction;
    const TrackLayoutParameters coasterStats = CoasterLoader::FinalizeCoasterLoading(*coaster);
    GetCoasterBrick()->SetTrainPaused(false);                       // also without a path to the station
    coaster->GetComponent()->SetExtrasInRideEnabled(false, false);  // nobody sits in it yet
    // There may be no main train. FollowTrain then ends at its first check, and the ratings are
    // still shown.
    if (Train* const train = GetCoasterBrick()->GetMainTrain()) train->Depart();
    engine::StartTask(FollowTrain());
    CoasterBuildingView::UpdateCoasterStatsInRunTestView(coasterStats);
    coaster->LogOpeningMetric();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>(engine::Shared(coaster.Get()));
}

engine::Task<> CoasterEditor::FollowTrain() {
    isFollowingTrain = true;
    InputSystem::Events().onDrag.Add({this, &CoasterEditor::OnDragInTestRun});
    while (isFollowingTrain) {
        // Fetched anew each frame, because trains or the whole session may have gone while this
        // waited. Without a coaster or a train the loop ends.
        const Train* const train = GetCoasterBrick() ? GetCoasterBrick()->GetMainTrain() : nullptr;
        if (!train) break;
        // The camera looks at the ground, and the train may be high above it.
        const engine::Vector3 view = CameraUtils::MainCamera()->Host().Forward(), wagon = train->FrontWagon()->Position();
        // Goes from the wagon along the view until the ground is reached. With a wagon 10 high and
        // a view of (0, -0.5, 0.87) the factor is 20, so the target lies about 17 further along z
        // at height 0. The 0.1 keeps a nearly level view from dividing by almost nothing and
        // limits the factor to ten times the height.
        const engine::Vector3 place = wagon + view * (wagon.y / std::max(0.1f, -view.y));
        CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
        co_await engine::NextFrame();
    }
}
void CoasterEditor::StopFollowingTrain() {
    // The exchange makes repeated calls harmless: the drag callback is removed only once, and the
    // loop ends when it next looks at the flag.
    if (std::exchange(isFollowingTrain, false)) InputSystem::Events().onDrag.Remove({this, &CoasterEditor::OnDragInTestRun});
}
void CoasterEditor::OnDragInTestRun(engine::Vector2, engine::Vector2) { StopFollowingTrain(); }

void CoasterEditor::ExitRunTestModeToCoasterEditMode() {
    // Does nothing outside a test run. Otherwise the flag is cleared before building starts again,
    // so that a later test is let through.
    if (!std::exchange(inCoasterRunTestMode, false)) return;
    StartBuilding();
    EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("EditCoaster"));
}

void CoasterEditor::ExitCoasterBuilderMode() {
    if (!IsOpen()) return;
    // Close clears the field, so this reference keeps the coaster at hand for the steps after it.
    const engine::Ref<ParkEntity> coaster = coasterUnderConstruction;
    // The screen was given a pointer to this editor and is told to close before the session's
    // objects go.
    ModalPanelsManager::Instance()->CloseDisplay(View::CoasterBuilderHUDView);
    Close();

    // All is in its place before anyone hears of it. The park writes the track, whatever it has become.
    if (coaster && !coaster->IsDisposed()) {
        // Comes after Close, which has finished the last edit and restored the station, so it
        // works on the track as it will stay.
        CoasterLoader::FinalizeCoasterLoading(*coaster);
        coaster->LogOpeningMetric();
        EventSystem::Dispatch<ParkEditorEvent::ParkChanged>(engine::Shared(coaster.Get()));
    }
    EventSystem::Dispatch<ParkEditorEvent::BuildingCoasterEnded>();
    EventSystem::Dispatch<GameStateEvent::QuitCoasterBuildingState>();
    ParkEditor::Instance()->ReturnToPark();
    EventSystem::Dispatch<GameStateEvent::CheckParkEntitiesConnections>();
    // Only a ride that was closed on entering and is open now is celebrated; editing one that was
    // already open ends quietly.
    if (!wasOpen && coaster && coaster->IsOpen()) CelebrateOpening(*coaster);
}

// The first one has the whole screen.
void CoasterEditor::CelebrateOpening(const ParkEntity& coaster) {
    CoasterEditorCamera::ShowWhole(coaster);
    ParkEntityEffects::PlayTrackCloseVFX(coaster.GetComponent()->Host().Position());
    SoundManager::Play(&SoundBank::LevelUp);
    const auto coasters = Park::Instance()->GetAllBYOCoasters();
    // This coaster is open by now and counts itself, so a count of 1 means it is the first. Later
    // ones get just the camera, the effect and the sound.
    if (std::ranges::count_if(coasters, [](const auto& other) { return other->IsOpen(); }) > 1) return;
    CelebrationFXManager::Instance()->PlayConfetti();
    GameWarningMessageView::ShowGameWarningLocalizedMessage("coaster__first_opened", GameWarningMessageType::Normal);
}

void CoasterEditor::Close() {
    EventSystem::Unregister<CoasterBuildingEvent>(this);
    // Removed while trackEditor still exists, because SaveTrack asks it whether anything was
    // modified.
    SaveManager::Instance()->onWriteQueue.Remove({this, &CoasterEditor::SaveTrack});
    // Must precede the lines below: it uses surroundings and trackEditor, and an edit that it
    // finishes can make Report use lateSave and the coaster.
    StopBuilding();
    lateSave = nullptr;
    StopFollowingTrain();
    surroundings->Dispose();
    surroundings = nullptr;
    trackEditor = nullptr;
    coasterUnderConstruction = nullptr;
    inCoasterRunTestMode = false;
}

void CoasterEditor::Dispose() {
    if (!IsOpen()) return;
    // Close may still finish an edit. With the callbacks cleared first, that edit no longer
    // reaches Report and sends no tutorial or analytics events. Unlike ExitCoasterBuilderMode,
    // this neither finalizes the coaster nor returns to the park.
    trackEditor->onEdited.Clear();
    trackEditor->onSelectionChanged.Clear();
    trackEditor->onChanged.Clear();
    Close();
}

// The track is kept as it stands, under its last ratings.
void CoasterEditor::SaveTrack() {
    // Called both by the save queue and by lateSave, so an unmodified track is skipped instead of
    // being written again.
    if (coasterUnderConstruction && trackEditor->CoasterHasBeenModified())
        CoasterSaveData::CreateSaveDataObject(*coasterUnderConstruction)->Save();
}

}  // namespace Kelvane::Orvo
