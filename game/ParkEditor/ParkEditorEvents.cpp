// The park's screens only say what they begin and end. Here is what that means for the player's touches, and who must stop for it.
#include <utility>

#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EditMode.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/ParkTouches.h"
#include "game/ParkEditor/PathConnectionCheck.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

// Takes the events that reach the editor, sorts them by their type into four handlers, and turns
// them into calls on the placement, the painter, the selection and the touches. The handlers share
// the park's current state, and a change of mode runs through Enter or SetCurrentParkState. Modes
// that open over an edit first abandon what is being placed, then drop the selection, then set the
// new state, and some also tint the land or take touch input away. ReturnToRegularMode undoes
// these together, so a mode that changes more of the park must have that taken back there too.
static constexpr engine::Color COASTER_BUILDER_COLOR{0.15f, 0.33f, 0.59f, 1};

// A build that starts from a button has no finger position, so the middle of the screen stands in
// for it. The depth of the camera's point is dropped, as StartBuildParkEntity takes a flat
// position.
static engine::Vector2 ScreenCenter() {
    const engine::Vector3 center = CameraUtils::ScreenCenter();
    return {center.x, center.y};
}

void ParkEditor::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (isReloadingOrQuitting) return;
    if (gameEvent.Is<GameStateEvent>()) {
        OnGameState(gameEvent, data);
    } else if (gameEvent.Is<ParkEditorEvent>()) {
        OnRequest(gameEvent, data);
    } else if (gameEvent.Is<TerraformEditorEvent>()) {
        OnTerraforming(gameEvent, data);
    } else if (gameEvent.Is<UIEvent>()) {
        OnHUDButton(gameEvent, data);
    } else if (gameEvent == ApplicationStateEvent::ApplicationMinimized) {
        touches->LetGo();  // the system takes the finger away without a word
    } else if (gameEvent == ApplicationStateEvent::ApplicationQuit) {
        // The builder is left while events still count. With the flag set first, whatever leaving
        // it sent back to this editor would be dropped at the top of HandleEvent.
        LeaveCoasterBuilder();
        isReloadingOrQuitting = true;
    }
}

// What lies over the park, whose touches don't count meanwhile.
static constexpr struct {
    // A row pairs the event that lays a cover over the park with the one that lifts it. A new
    // cover needs just a row, unless one of its events has a case of its own in OnGameState: that
    // case must break and not return, or the loop over the rows is not reached.
    GameStateEvent begin, end;
    ParkTouches::Cover cover;
} COVERS[]{
    {GameStateEvent::ColorVariationState, GameStateEvent::QuitColorVariationState, ParkTouches::Cover::ColorVariation},
    {GameStateEvent::BlueprintSelectionState, GameStateEvent::QuitBlueprintSelectionState, ParkTouches::Cover::BlueprintSelection},
    {GameStateEvent::ScreenShotState, GameStateEvent::QuitScreenShotState, ParkTouches::Cover::ScreenShot},
    {GameStateEvent::DisableTappingOnParkEntitesState, GameStateEvent::EnableTappingOnParkEntitesState, ParkTouches::Cover::Tutorial}};

void ParkEditor::OnGameState(const Event& gameEvent, const engine::Data& data) {
    const auto state = gameEvent.As<GameStateEvent>();
    switch (state) {
        case GameStateEvent::ParkEntered:
            return OnParkEntered();
        case GameStateEvent::NormalGameState:  // whoever raises it, no edit goes on behind it, and nothing is bought by it
            // This state may be raised while the builder's view is requested, and the coaster
            // being worked on must outlast that. Without the check the builder would be left from
            // under its own screen.
            if (!ModalPanelsManager::Instance()->IsRequested(View::CoasterBuilderHUDView)) LeaveCoasterBuilder();
            placement->Abandon();
            painter->PutAway();
            // The flag comes with the event and counts as false when the event brings none.
            selection->UnselectCurrentParkEntity(data.Or(false));
            return;
        case GameStateEvent::EntityBuildingState:
            return painter->PutAway();
        case GameStateEvent::OpenParkEntityEditorHUDView:
            return placement->OpenParkEntityEditorHUDView();
        case GameStateEvent::DismissSelectionState:
            // Dismissing tries to keep the edit first. Cancelling follows when the confirmation
            // returns false, so an edit that can't be confirmed does not stay open.
            if (!placement->OnParkEntityEditionConfirmed()) placement->OnParkEntityEditionCanceled();
            return;
        case GameStateEvent::CheckParkEntitiesConnections:
            return connectionCheck->StartCheckParkEntitiesConnections(data.Or(false));

        // ---- The park's modes
        case GameStateEvent::TerraformEditorState:
            return OpenPathTools();
        case GameStateEvent::CoasterBuildingState:
            // Set directly and not through Enter, which would drop the selection.
            SetCurrentParkState(ParkState::CoasterEditorMode);
            return Tint(COASTER_BUILDER_COLOR);
        case GameStateEvent::HeatmapsState:
            placement->Abandon();
            Enter(ParkState::HeatmapMode);
            // Touches are taken off entirely here, not just covered. ReturnToRegularMode registers
            // them again on QuitHeatmapsState.
            touches->UnregisterInputEvents();
            return Tint(HeatmapsView::GRAY);
        case GameStateEvent::ParkEditorModeState:
            return StartEditMode();
        case GameStateEvent::QuitCoasterBuildingState:
        case GameStateEvent::QuitHeatmapsState:
        case GameStateEvent::QuitParkEditorModeState:
            return ReturnToRegularMode();
        case GameStateEvent::TradingFairLandmarkState:
            return Enter(ParkState::FairLandmarkMode);
        case GameStateEvent::HeliportLandmarkState:
            return Enter(ParkState::HeliportLandmarkMode);
        case GameStateEvent::CasinoLandmarkState:
            return Enter(ParkState::CasinoLandmarkMode);
        case GameStateEvent::CorpCardTradeState:
            // Unlike the three landmark modes above, this one leaves the selection as it is.
            return SetCurrentParkState(ParkState::CorpCardTradingMode);
        case GameStateEvent::QuitTradingFairLandmarkState:
        case GameStateEvent::QuitHeliportLandmarkState:
        case GameStateEvent::QuitCasinoLandmarkState:
        case GameStateEvent::QuitCorpCardTradeState:
            // The state is enough here: entering these modes changed neither the tint, the touch
            // input nor the edit mode, so ReturnToRegularMode has nothing to take back.
            return SetCurrentParkState(ParkState::RegularMode);

        case GameStateEvent::ColorVariationState:
            selection->FocusSelectedEntityInColorMode();
            selection->HideCoverageAndInfluenceOfCurrentEntity();
            break;
        case GameStateEvent::BlueprintSelectionState:
            // The event may bring no coaster. Then the selection stays as it is, but the break
            // below still leads to the cover, so touches stop counting either way.
            if (ParkEntity* const coaster = gameEvent.Need<GameStateEvent::BlueprintSelectionState>(data)) {
                selection->SetCurrentParkEntity(*coaster);
                selection->FocusSelectedEntity();
            }
            break;
        case GameStateEvent::MiniGameState:
            return touches->UnregisterInputEvents();
        case GameStateEvent::QuitMiniGameState:
            return touches->RegisterInputEvents();
        case GameStateEvent::ScenarioEndScreenshotState:
            touches->UnregisterInputEvents();
            EntitySelection::CloseInfoPanelView();
            return ParkMarkers::Hide();
        default:
            break;
    }
    // Reached by the cases that break and by the states without a case. ColorVariationState equals
    // a row's begin, so its cover is set to true; QuitColorVariationState falls to the default,
    // equals that row's end, and sets the same cover to false.
    for (const auto& [begin, end, cover] : COVERS)
        if (state == begin || state == end) touches->SetCovered(cover, state == begin);
}

void ParkEditor::Enter(ParkState mode) {
    // Unselecting comes before the change of state, so whatever it asks about the current mode is
    // still answered with the one being left.
    UnselectCurrentParkEntity();
    SetCurrentParkState(mode);
}
void ParkEditor::OpenPathTools() {
    placement->Abandon();
    UnselectCurrentParkEntity();
    // Other modes leave the props as they are when the path tools open.
    if (currentParkState == ParkState::RegularMode) World::Instance()->SetPropsVisibility(false);  // until the paths are furnished anew
    // Opening the tools takes up the path type the painter last had selected, whereas
    // PaintPathToggleOn without a type starts from the first one.
    painter->SetBrush(TerrainBrush::Path, painter->selectedPathTypeID);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::TerraformToolSelectionHUDView});
}
void ParkEditor::StartEditMode() {
    placement->Abandon();
    Enter(ParkState::EditorMode);
    Tint(EditModeHUDView::BLUE);
    // Made before the view is asked for, so that GetEditMode already has an answer when the view
    // opens.
    editMode = engine::Make<EditMode>();
    // The clean-up goes out before the mode's own view is requested; the other way round it could
    // reach that view as well.
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::EditModeHUDView});
    AnalyticsWrapper::SendEvent("parkEditModeEntered", {{"parkEditModeParkContext", SystemManager::Instance()->CurrentGameStatus()}});
}
void ParkEditor::ReturnToRegularMode() {
    Enter(ParkState::RegularMode);
    Tint(std::nullopt);
    touches->RegisterInputEvents();  // once, however often it is asked
    // Empties the member and tests what it held. After heatmaps or the coaster builder it held
    // nothing, and the work ends here. After the edit mode the props and connections below follow,
    // once: a second quit event finds it empty.
    if (!std::exchange(editMode, nullptr)) return;
    World::Instance()->PlacePathProps();
    connectionCheck->StartCheckParkEntitiesConnections();
}

void ParkEditor::OnRequest(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const dragged = gameEvent.Need<ParkEditorEvent::DragBuildingNewParkEntity>(data)) {
        // The placement keeps this flag between requests. Left over as true from an earlier build,
        // it would bring the mini game's popup back after a dragged one.
        placement->shouldReopenMiniGamePopup = false;
        placement->StartBuildParkEntity(dragged->parkEntityData, dragged->pos, true);
    } else if (const auto* const built = gameEvent.Need<ParkEditorEvent::BuildingNewParkEntity>(data)) {
        placement->shouldReopenMiniGamePopup = built->shouldReopenMiniGamePopup;
        placement->StartBuildParkEntity(built->parkEntityData, ScreenCenter(), false);
    } else if (const auto* const begun = gameEvent.Need<ParkEditorEvent::BeginConstructionOnParkEntity>(data)) {
        if (begun->parkEntityUnderConstruction)
            placement->StartConstructionMode(*begun->parkEntityUnderConstruction, {}, begun->isPreviewingCoasterBlueprint);
    } else if (BaseCardData* const more = gameEvent.Need<ParkEditorEvent::BuildMoreButtonPressed>(data)) {
        placement->BuildMoreParkEntity(engine::Shared(more));
    } else if (BaseCardData* const bought = gameEvent.Need<ParkEditorEvent::BuyMoreButtonPressed>(data)) {
        placement->BuildMoreParkEntity(engine::Shared(bought));
    } else if (ParkEntity* const coaster = gameEvent.Need<ParkEditorEvent::CoasterBuilderEnter>(data)) {
        EnterCoasterBuilderMode(*coaster);
    } else if (ParkEntity* const chosen = gameEvent.Need<ParkEditorEvent::ParkEntitySelected>(data)) {
        // The old selection is let go before the new one is set, so the chosen entity does not
        // take over in the middle of another's edit.
        UnselectCurrentParkEntity();
        selection->SetCurrentParkEntity(*chosen);
        selection->StartItemLocatorSelection(chosen->card->identificationName, false);
        PeepsThoughtsDisplayManager::OnThoughtBubblesViewTapped();
    } else if (const auto* const upgraded = gameEvent.Need<ParkEditorEvent::CardUpgraded>(data)) {
        // Nothing waits for this task, so it may outlast the event's data. It takes the card as a
        // shared pointer by value, which keeps the card alive until the task ends.
        engine::StartTask(OnCardUpgraded(upgraded->CardData));
    } else if (const auto* const swapped = gameEvent.Need<ParkEditorEvent::SwapEntity>(data)) {
        StartSwapEntity(*swapped);
    } else if (const auto* const forced = gameEvent.Need<ParkEditorEvent::ForcedPathStarted>(data)) {
        painter->SetForcedPath(*forced);
    } else if (gameEvent == ParkEditorEvent::ForcedPathEnded) {
        painter->SetForcedPath(std::nullopt);
    } else if (gameEvent == ParkEditorEvent::ConfirmButtonPressed) {
        // The result is not looked at: a refused confirmation leaves the edit open, while
        // DismissSelectionState turns it into a cancel.
        placement->OnParkEntityEditionConfirmed();
    } else if (gameEvent == ParkEditorEvent::CancelButtonPressed) {
        placement->OnParkEntityEditionCanceled();
    } else if (gameEvent == ParkEditorEvent::RotateButtonPressed) {
        placement->RotateCurrentParkEntity();
    } else if (gameEvent == ParkEditorEvent::DeleteButtonPressed || gameEvent == ParkEditorEvent::SellButtonPressed) {
        // Deleting and selling share this way and differ in the last argument, which is true for a
        // sale. With no current entity nothing happens.
        if (ParkEntity* const entity = placement->CurrentParkEntity())
            placement->OnParkEntityRemoved(*entity, false, gameEvent == ParkEditorEvent::SellButtonPressed);
    }
}

void ParkEditor::OnTerraforming(const Event& gameEvent, const engine::Data& data) {
    switch (gameEvent.As<TerraformEditorEvent>()) {
        case TerraformEditorEvent::PaintPathToggleOn:
            return painter->SetBrush(TerrainBrush::Path, data.Or(WorldBlock::FIRST_PATH_TYPE));
        case TerraformEditorEvent::PaintGrassToggleOn:
            return painter->SetBrush(TerrainBrush::Grass);
        case TerraformEditorEvent::FenceToggleOn:
            return painter->SetBrush(TerrainBrush::Fence, data.Or(Fence::NO_FENCE));
        case TerraformEditorEvent::CameraToggleOn:
            return painter->SetBrush(TerrainBrush::Look);
        case TerraformEditorEvent::CancelButtonPressed:
            // The brush is put away before the park's buttons come back, so the first touch after
            // that no longer paints.
            painter->PutAway();
            return ReturnToPark();
        default:
            return;
    }
}

void ParkEditor::OnHUDButton(const Event& gameEvent, const engine::Data& data) {
    // Only buttons. News that come by themselves leave a finger on a building alone.
    if (gameEvent == UIEvent::BuildButtonPressed || gameEvent == UIEvent::MainHUDUIButtonPressed ||
        gameEvent == UIEvent::FinanceButtonPressed || gameEvent == UIEvent::ShopButtonPressed ||
        gameEvent == UIEvent::ItemsLocatorPressed || gameEvent == UIEvent::ItemsLocatorArrowPressed)
        InputSystem::ClearPendingHoldInput();
    if (gameEvent == UIEvent::BuildButtonPressed) {
        placement->Abandon();
        UnselectCurrentParkEntity();
        // An event that carries false still clears the hand and the selection, but opens no list.
        // Without data the list opens.
        if (data.Or(true)) ModalPanelsManager::Instance()->RequestImmediateDisplay({View::ParkEntitySelectionHUDView});
    } else if (gameEvent == UIEvent::MainHUDUIButtonPressed) {
        UnselectCurrentParkEntity();
    } else if (gameEvent == UIEvent::FinanceButtonPressed) {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({View::HeatmapsView});
    } else if (const auto* const card = gameEvent.Need<UIEvent::ItemsLocatorPressed>(data)) {
        selection->StartItemLocatorSelection(*card, true);
    } else if (const bool* const isNext = gameEvent.Need<UIEvent::ItemsLocatorArrowPressed>(data)) {
        selection->LoopThroughLocatedItems(*isNext);
    } else if (gameEvent == UIEvent::SeasonVisualsSettingsChanged) {
        // The setup comes first, because the ownership check runs on the manager that stands
        // afterwards. There may be none, hence the test on the next line.
        ParkExpansionManager::SetupExpansionManager(*World::Instance());
        if (ParkExpansionManager* const land = ParkExpansionManager::Instance()) land->CheckParkExpansionsOwnership();
        if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) markers->AddParkEntranceIconMarker();
    }
}

}  // namespace Kelvane::Orvo
