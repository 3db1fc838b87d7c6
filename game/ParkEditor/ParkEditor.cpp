/*
 * Holds the editor's parts together and decides which of them has the park: selection, placement,
 * painter, touches, edit mode or coaster builder. It is created once the world is loaded, and
 * OnParkEntered then sets the regular mode and turns on the touches. Before another activity takes
 * over, the running ones are ended here, so that no entity stays in the hand or selected.
 * StopEditing winds up the player's work before the park closes, and Dispose cuts the events and
 * releases the parts.
 */
#include "game/ParkEditor/ParkEditor.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/ParkEditor/EditMode.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/ParkTouches.h"
#include "game/ParkEditor/PathConnectionCheck.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Initialising this constant is what registers the start-up step, so no other code has to call it.
static const bool registered =
    ParkStartUp::Add(ParkStage::WorldLoaded, 0, Parks::All, [](ParkManager&) { ParkEditor::Create()->Initialize(); });

// Placement and touches receive the editor while it is still being built, so their constructors
// must not rely on its other parts.
ParkEditor::ParkEditor()
    : selection(engine::Make<EntitySelection>()),
      placement(engine::Make<EntityPlacement>(*this)),
      painter(engine::Make<TerrainPainter>()),
      connectionCheck(engine::Make<PathConnectionCheck>()),
      touches(engine::Make<ParkTouches>(*this)) {}

void ParkEditor::Initialize() {
    // The end of a scenario is listened to only when one is being played.
    if (ScenarioManager* const scenarios = ScenarioManager::Instance(); scenarios && ScenarioManager::GetPlayedScenario())
        scenarios->onScenarioEnded.Add({this, &ParkEditor::OnScenarioEnded});
    // Registration comes before the dispatch, so the editor already listens when ParkEditorLoaded
    // goes out.
    EventSystem::Register<GameStateEvent, ParkEditorEvent, TerraformEditorEvent, UIEvent, ApplicationStateEvent>(this);
    EventSystem::Dispatch<GameStateEvent::ParkEditorLoaded>();
}

void ParkEditor::Dispose() {
    // Raised first, so whatever is asked during the steps below already gets the answer that the
    // park is going.
    isReloadingOrQuitting = true;
    EventSystem::UnregisterFromAll(this);
    touches->UnregisterInputEvents();
    connectionCheck->StopCheckParkEntitiesConnections();
    placement->Dispose();
    // The coaster editor exists only after a first visit to the builder.
    if (coasterEditor) coasterEditor->Dispose();
    editMode = nullptr;
    currentParkState = ParkState::None;
}

// ---- Its mode

ParkState ParkEditor::GetCurrentParkState() { return HasInstance() ? Instance()->currentParkState : ParkState::None; }
bool ParkEditor::IsReloadingOrQuitting() const { return isReloadingOrQuitting; }

void ParkEditor::SetCurrentParkState(ParkState newState) {
    currentParkState = newState;
    // A hold that began in the old mode must not leave its ring on the screen in the new one.
    touches->DeactivateOnHoldSymbol();
}

// No colour means that the tint is taken away. The land for expansion may be missing, the park
// itself may not.
void ParkEditor::Tint(std::optional<engine::Color> color) const {
    if (ParkExpansionManager* const land = ParkExpansionManager::Instance())
        color ? land->TintParkExpansions(*color) : land->RemoveParkExpansionsTint();
    Park& park = *Park::Instance();
    color ? park.TintParkSurroundings(*color) : park.RemoveParkSurroundingsTint();
}

// The look at the bigger park has no touches and no mode.
void ParkEditor::OnParkEntered() {
    if (SystemManager::IsIn(Parks::Preview)) return BigParkConverter::Instance()->NotifyPreviewParkWasEntered();
    if (BigParkConverter* const converter = BigParkConverter::IsFeatureActive() ? BigParkConverter::Instance() : nullptr;
        converter && converter->IsUpgradingParkDataToBiggerPark())
        converter->CommitBigParkUpgrade();
    SetCurrentParkState(ParkState::RegularMode);
    // In a friend's park the mode is set too, but the editor's touches stay off.
    if (!SystemManager::IsVisitingFriendPark()) touches->RegisterInputEvents();
}

void ParkEditor::ReturnToPark(bool isNewCoaster) const {
    // While the edit mode runs, only its own HUD comes back, and NormalGameState is not raised.
    if (editMode) return ModalPanelsManager::Instance()->RequestImmediateDisplay({View::EditModeHUDView});
    EventSystem::Dispatch<GameStateEvent::NormalGameState>(isNewCoaster);  // the main HUD comes back with it, and the markers
}

ParkEntity* ParkEditor::CurrentParkEntity() const {
    // During construction the entity in the hand goes before the selected one.
    return placement->InConstructionMode() ? placement->CurrentParkEntity() : selection->CurrentParkEntity();
}
void ParkEditor::UnselectCurrentParkEntity() { selection->UnselectCurrentParkEntity(); }
void ParkEditor::OpenParkEntranceInfoPanel() {
    if (!ViewManager::Instance().IsActiveView(View::ShopView)) InfoPanelView::OpenForParkEntrance();
}

// ---- The coaster builder

bool ParkEditor::IsBuildingCoaster() const { return coasterEditor && coasterEditor->IsOpen(); }

// The coaster editor raises CoasterBuildingState once it stands, or leaves all as it is.
void ParkEditor::EnterCoasterBuilderMode(ParkEntity& coaster) {
    // The hand and the selection are emptied before the coaster editor takes over, and a coaster
    // that can break is repaired first.
    placement->PutDown();
    UnselectCurrentParkEntity();
    if (auto* const breakable = coaster.GetBrick<BreakableBrick>()) breakable->Repair();
    if (!coasterEditor) coasterEditor = engine::Make<CoasterEditor>();
    coasterEditor->EnterCoasterBuilderMode(coaster);
}
void ParkEditor::LeaveCoasterBuilder() const {
    if (IsBuildingCoaster()) coasterEditor->ExitCoasterBuilderMode();
}

// ---- The park is about to close

void ParkEditor::StopEditing() {
    if (SimulationManager* const simulation = SimulationManager::Instance()) simulation->StopPresimBackgroundUpdate();
    // Placement, painter and builder end before the mode becomes None, so no mode they may set on
    // leaving outlasts this call. IsReloadingOrQuitting turns true only after that.
    placement->Abandon();
    painter->PutAway();
    LeaveCoasterBuilder();
    SetCurrentParkState(ParkState::None);
    isReloadingOrQuitting = true;
}

// Whatever the player does ends, and the scenario's rewards are shown.
void ParkEditor::OnScenarioEnded() {
    placement->Abandon();
    painter->PutAway();
    LeaveCoasterBuilder();
    if (editMode) engine::Shared(editMode.get())->Leave();
    // All views go before the main HUD and the rewards are asked for, or those would be removed as
    // well.
    ViewManager::Instance().RemoveAllViews();
    MainHUDView::OpenMainHUDView();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::ScenarioGoalRewardView});
}

// ---- Cards that change what stands

engine::Task<> ParkEditor::OnCardUpgraded(std::shared_ptr<OwnedCard> cardData) {
    // The card is taken by value, so it stays valid across the waits below.
    Park::Instance()->OnCardUpgrade();
    co_await engine::Seconds(1);
    co_await engine::Until([] {  // the player sees the park again
        const ViewManager& views = ViewManager::Instance();
        return !views.IsActiveView(View::CeremonyView) && !views.IsActiveView(View::ParkEntityInfoView) &&
               !views.IsActiveView(View::ParkEntitySelectionHUDView);
    });
    // The park may have closed during the waits, so it is looked up again before the effect.
    if (Park::Instance()) PlayUpgradeVFX(*cardData);
}
void ParkEditor::PlayUpgradeVFX(const OwnedCard& cardData) {
    const BaseCardData& upgraded = *cardData.entityData;
    const CoasterTypeEnum coasterType = upgraded.GetCoasterType();
    // The effect plays on each entity of the same card and on coasters of the same type. None is
    // excluded, or two cards without a coaster type would count as alike.
    for (const auto& entity : Park::Instance()->GetParkEntities())
        if (entity->card && (entity->card->identificationName == upgraded.identificationName ||
                             (coasterType != CoasterTypeEnum::None && entity->card->GetCoasterType() == coasterType)))
            entity->PlayUpgradeVFX();
}

// Another statue stands where the one before stood. It costs nothing, and no number of the player's changes.
void ParkEditor::StartSwapEntity(const SwapEntityData& cards) {
    if (!cards.oldCard || !cards.newCard) return;
    // Only decorations are searched, and the first one with the old card's name is swapped.
    // Without one nothing changes.
    const ParkEntityList props = Park::Instance()->GetAllDecorations();
    const auto found =
        std::ranges::find(props, cards.oldCard->identificationName, [](const auto& prop) { return prop->card->identificationName; });
    if (found == props.end()) return;
    ParkEntity& old = **found;
    // Placement and selection let go of the old statue before it leaves the park, so neither keeps
    // working with a removed entity.
    if (placement->CurrentParkEntity() == &old) placement->Abandon();
    if (selection->CurrentParkEntity() == &old) UnselectCurrentParkEntity();
    // Read before the removal, because the new statue takes over this position and rotation.
    const ParkEntity::Placement place = old.GetBoundPlacement();
    ParkManager& park = *ParkManager::Instance();
    const auto created = ParkManager::CreateParkEntity(cards.newCard, {});
    park.RemoveParkEntity(old, true);
    // The new statue is turned, positioned and put on its tiles before the park receives it, and
    // by then the old one has been removed.
    created->SetRotation(place.rotation);
    created->SetPositionInGrid(place.position);
    EntityPlacement::PutOnItsTiles(*created);
    park.AddParkEntity(created, true);
    created->ConfirmedEdition();
    // Raised last, when listeners find the new statue in the park and the old one gone.
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

}  // namespace Kelvane::Orvo
