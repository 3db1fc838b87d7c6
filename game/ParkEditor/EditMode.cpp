/*
 * Carries one stay in the edit mode from the constructor, which changes the park's look and marks
 * the mode in the account, to Leave, which undoes both and saves the park. In between it keeps the
 * set of hidden kinds and switches the visuals of their entities to match. Removing everything
 * runs as a task across frames; meanwhile touches are unregistered and a second request is
 * ignored. Leave must come before destruction, because the destructor stops that task and restores
 * nothing.
 */
#include "game/ParkEditor/EditMode.h"

#include "game/AI/PeepSpawner.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldGround.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkTouches.h"
#include "game/ParkEditor/PathConnectionCheck.h"
#include "game/Player/Account.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr size_t ENTITIES_A_FRAME = 25;

bool HasFilter(CardTypeEnum kind) {
    return kind == CardTypeEnum::BYO || kind == CardTypeEnum::FlatRide || kind == CardTypeEnum::Prop || kind == CardTypeEnum::Utilities ||
           kind == CardTypeEnum::Shop || kind == CardTypeEnum::Resto;
}
void ShowKind(CardTypeEnum kind, bool isOn, bool visualizingMode) {
    // Switches the parent of the visuals, not the entity, so what is hidden stays in the park's
    // list and can be shown again. Hiding leaves the visualizing mode as it was.
    for (const auto& entity : Park::Instance()->GetParkEntitiesByType(kind)) {
        if (const ParkEntityComponent* const looks = entity->GetComponent()) looks->GetVisualComponentsParent().SetActive(isOn);
        if (isOn) entity->SetVisualizingMode(visualizingMode);
    }
}

}  // namespace

// ---- Its stay

EditMode::EditMode() {
    SetParkLook(true);
    const ParkEntityList entities = Park::Instance()->GetParkEntities();
    for (const auto& entity : entities) entity->SetVisualizingMode(true);
    pathTextureBaseHelper.ShowUnderPathOnAllEntities({entities.begin(), entities.end()});
    Account::Instance()->Set(&AccountSaveData::isParkStateParkEditorMode, true);
}
EditMode::~EditMode() { removal.Stop(); }

// No guests, shadows and props, and a train that waits.
void EditMode::SetParkLook(bool isEditing) {
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->EnableShadows(!isEditing);
    if (PeepSpawner* const guests = Park::Instance()->FindPeepSpawner()) guests->ActivatePeeps(!isEditing);
    World::Instance()->SetPropsVisibility(!isEditing);
    ParkEntitiesIconMarkerManager* const markers = ParkEntitiesIconMarkerManager::Instance();
    if (isEditing) {
        ParkMarkers::Hide();
        if (markers) markers->HideEntranceIconMarker();
        EventSystem::Dispatch<CampaignBoostEvents::OnTrainShouldPause>();
    } else {
        if (markers) markers->ShowEntranceIconMarker();
        EventSystem::Dispatch<CampaignBoostEvents::OnTrainShouldResume>();
    }
}

// Goes on when the park has gone.
static engine::Task<> SaveAfterEdit() {
    const LoadingOverlay overlay;
    const Coroutine<> saved([](auto done, auto failed) { ParkManager::SavePark({done, failed}); });
    co_await saved;
    if (!saved.HasSucceeded()) AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "The park could not be saved after its edit.");
}

void EditMode::Leave() {
    // Stopping the task skips its last lines, so the callback is called here in its place.
    // Otherwise whoever waits for it, such as the curtain over the camera, would go on waiting.
    if (IsRemovingAll()) {  // the scenario has ended meanwhile: what still stands stays
        removal.Stop();
        onAllRemoved();
    }
    ParkEditor::Instance()->Placement().Abandon();
    Account::Instance()->Set(&AccountSaveData::isParkStateParkEditorMode, false);
    // Cleared together with the test, so the end of the fast tap is reported once, and just when
    // it was on.
    if (std::exchange(isFastTapOn, false)) EventSystem::Dispatch<ParkEditorEvent::ParkEditorModeTapAndDragRemoveEnded>();
    pathTextureBaseHelper.ApplyGoodUnderPathValueToAllEntities();
    // The set is emptied before the kinds are shown, so IsFilterOn already answers true for them.
    for (const CardTypeEnum kind : std::exchange(hiddenKinds, {})) ShowKind(kind, true, false);
    for (const auto& entity : Park::Instance()->GetParkEntities()) entity->SetVisualizingMode(false);
    SetParkLook(false);
    ModalPanelsManager::Instance()->CloseDisplay(View::EditModeHUDView);

    engine::StartTask(SaveAfterEdit());
    // Touch no member from here on: the park editor may drop this object while it handles the
    // event. The save runs in a free function and does not need it.
    EventSystem::Dispatch<GameStateEvent::QuitParkEditorModeState>();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
}

// ---- What is shown

void EditMode::ParkEditorModeFilterChanged(CardTypeEnum kind, bool isOn, bool visualizingMode) {
    // A kind that already has the wanted state is left alone, unless visualizingMode is false:
    // then the call still goes through, since it changes how the entities look.
    if (!HasFilter(kind) || (IsFilterOn(kind) == isOn && visualizingMode)) return;
    if (isOn)
        hiddenKinds.erase(kind);
    else
        hiddenKinds.insert(kind);
    ShowKind(kind, isOn, visualizingMode);
}
// Leaves hiddenKinds as it is, so the player's choice can be applied again when the edit screen
// returns.
void EditMode::ParkEditorModeFilterChangedTemporarily(CardTypeEnum kind, bool isOn) const { ShowKind(kind, isOn, true); }

void EditMode::Include(ParkEntity& entity) {
    // Returns early if the kind is already shown, which is why the new entity gets its visualizing
    // mode separately.
    ParkEditorModeFilterChanged(entity.card->cardType, true);
    entity.SetVisualizingMode(true);
}

// ---- Everything goes into the box

void EditMode::ParkEditorModeRemoveAllParkEntities(engine::Callback<> callback) {
    if (IsRemovingAll()) return;
    ParkEditor::Instance()->Placement().Abandon();
    ParkEditor::Instance()->Touches().UnregisterInputEvents();
    onAllRemoved = std::move(callback);
    removal = engine::StartTask(RemoveAllParkEntitiesAsync());
}

engine::Task<> EditMode::RemoveAllParkEntitiesAsync() {
    // A list of its own, since each removal changes the park while the loop counts on fixed
    // indices.
    const ParkEntityList entities = Park::Instance()->GetParkEntities();
    EntityPlacement& placement = ParkEditor::Instance()->Placement();
    for (size_t i = 0; i < entities.size(); ++i) {
        placement.OnParkEntityRemoved(*entities[i], true);
        // The pause comes after indices 0, 25, 50 and so on: 60 entities go in portions of 1, 25,
        // 25 and 9.
        if (i % ENTITIES_A_FRAME == 0) co_await engine::NextFrame();
    }
    AnalyticsWrapper::SendEvent(
        "storeItem",
        {{"storeItemId", "All"}, {"storeItemSell", false}, {"storeItemParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    World& world = *World::Instance();
    world.GetGround()->SetBlockUpdateCombiner(true);
    world.ResetAllWorldTiles();
    world.GetGround()->SetBlockUpdateCombiner(false);
    ParkManager::SavePark();
    ParkEditor::Instance()->Touches().RegisterInputEvents();
    ParkEditor::Instance()->ConnectionCheck().StartCheckParkEntitiesConnections();
    onAllRemoved();
}

}  // namespace Kelvane::Orvo
