/*
 * Creates the markers of the park's landmarks, shows or hides them together and keeps them up to
 * date. They all hang under one parent object, which starts inactive, is attached to the markers'
 * view when that opens and is detached again when it closes. Events drive the rest: game states
 * switch the parent on and off, and changes of level, hearts, campaigns or landmarks refresh each
 * marker. Markers are held by references that are checked before use, as their objects can go
 * before the manager does.
 */
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"

#include <algorithm>
#include <optional>

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/UIFeedbackView.h"
#include "game/Park/Landmarks/LandmarkIconMarker.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/WalletTypes.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

// Ties the manager to the park's life: it is created and filled at the EntitiesLoaded stage and
// disposed of by the second callback. Initialize is separate from the constructor, which only sets
// up the parent and the events.
static const bool markers = ParkStartUp::Add(
    ParkStage::EntitiesLoaded, 15, Parks::All, [](ParkManager&) { LandmarksIconMarkerManager::Create()->Initialize(); },
    [] { LandmarksIconMarkerManager::Instance()->Dispose(); });

// Each path is a template that carries its own landmark type, so the order here decides only the
// order of creation.
static constexpr const char* MARKER_PATHS[] = {"Billboards/LandmarksIconMarkerUI",         "Billboards/LandmarksAdsIconMarkerUI",
                                               "Billboards/LandmarksHeliportIconMarkerUI", "Billboards/LandmarksTradingFairIconMarkerUI",
                                               "Billboards/LandmarksOfficeIconMarkerUI",   "Billboards/LandmarksTheMallIconMarkerUI",
                                               "Billboards/LandmarksCasinoIconMarkerUI",   "Billboards/LandmarksMinigamesIconMarkerUI",
                                               "Billboards/LandmarksCorpMallIconMarkerUI"};

// ---- Their life

LandmarksIconMarkerManager::LandmarksIconMarkerManager() : landmarkIconMarkersParent(&engine::SceneObject::Create("LandmarkIconMarkers")) {
    landmarkIconMarkersParent->Add<engine::RectTransform>();
    // Inactive until the view opens, as there is no canvas above it yet.
    landmarkIconMarkersParent->SetActive(false);
    EventSystem::Register<GameStateEvent, UIEvent, WalletEvents, CampaignBoostEvents, LandmarksEvents>(this);
}
void LandmarksIconMarkerManager::Initialize() {
    for (const char* const path : MARKER_PATHS) CreateMarker(path);
}
void LandmarksIconMarkerManager::Dispose() {
    // Unregistered first, so that no event reaches the manager while its objects are being
    // destroyed. The markers are children of the parent and need no loop of their own.
    EventSystem::UnregisterFromAll(this);
    if (landmarkIconMarkersParent) landmarkIconMarkersParent->Destroy();
}

void LandmarksIconMarkerManager::CreateMarker(const std::string& markerPath) {
    const auto model = engine::Assets::Load<engine::Template>(markerPath);
    // A template that fails to load is logged and skipped, and the other markers are still
    // created.
    if (!model || !landmarkIconMarkersParent) return DebugTools::LogError("Could not load icon marker \"" + markerPath + "\"");
    auto* const marker = model->Instantiate(landmarkIconMarkersParent.Get()).Get<LandmarkIconMarker>();
    if (!marker) return;
    // The type is known only from the instance, so the marker is created first and destroyed again
    // when this park does not have the landmark. It never enters the list, and lookups for it
    // answer null.
    if (!LandmarksManager::IsAvailable(marker->LandmarkType())) return marker->Host().Destroy();
    marker->Host().SetName(markerPath);
    landmarkIconMarkers.push_back(marker);
}

void LandmarksIconMarkerManager::OnLandmarksIconMarkersViewOpened(engine::SceneObject& view) {
    if (!landmarkIconMarkersParent) return;
    // Keeping the local transform lets the parent take its layout from the view instead of holding
    // on to its former place in the world.
    landmarkIconMarkersParent->SetParent(&view, engine::Keep::Local);
    landmarkIconMarkersParent->SetActive(true);
}
void LandmarksIconMarkerManager::OnLandmarksIconMarkersViewClosed() {
    // Done before the parent is hidden, so that the markers come back without an open bubble.
    CloseIconMarkerBubbles();
    if (!landmarkIconMarkersParent) return;
    // Detached as well as hidden: HandleEvent takes a missing parent to mean that the view is
    // closed, and the markers outlive the view and can be attached to the next one.
    landmarkIconMarkersParent->SetActive(false);
    landmarkIconMarkersParent->SetParent(nullptr, engine::Keep::Local);
}

// ---- All and single ones

LandmarkIconMarker* LandmarksIconMarkerManager::GetLandmarkIconMarker(LandmarkMarkerEnum landmark) const {
    for (const engine::Ref<LandmarkIconMarker>& marker : landmarkIconMarkers)
        if (marker && marker->LandmarkType() == landmark) return marker.Get();
    return nullptr;
}
void LandmarksIconMarkerManager::OpenIconMarkerBubbles(LandmarkMarkerEnum landmark) {
    // Ignored while the markers are hidden, since a press could open a landmark's screen from a
    // mode that has no place for it.
    if (!landmarkIconMarkersParent || !landmarkIconMarkersParent->IsActive()) return;
    if (LandmarkIconMarker* const marker = GetLandmarkIconMarker(landmark)) marker->UI_IconButtonPressed();
}
bool LandmarksIconMarkerManager::CloseIconMarkerBubbles() {
    bool wasOpen = false;
    // The operator |= evaluates its right side even when wasOpen is already true, so every marker
    // is closed. Writing it as wasOpen || ... would stop at the first open one.
    for (const engine::Ref<LandmarkIconMarker>& marker : landmarkIconMarkers) wasOpen |= marker && marker->CloseLandmarkBubble();
    return wasOpen;
}
void LandmarksIconMarkerManager::UpdateAllLandmarkIcons() {
    for (const engine::Ref<LandmarkIconMarker>& marker : landmarkIconMarkers)
        if (marker) marker->UpdateIconMarkerToUse();
}

// Who builds, paints or studies the park has no use for them.
static std::optional<bool> AreShownAfter(const Event& gameEvent) {
    // The answer has three values: false hides, true shows, and an empty one leaves the markers as
    // they are. The build button is a UI event, so it is tested before anything that is not a game
    // state is dismissed.
    if (gameEvent == UIEvent::BuildButtonPressed) return false;
    if (!gameEvent.Is<GameStateEvent>()) return {};
    switch (gameEvent.As<GameStateEvent>()) {
        case GameStateEvent::CleanUIGameState:
        case GameStateEvent::EntityBuildingState:
        case GameStateEvent::TerraformEditorState:
        case GameStateEvent::CoasterBuildingState:
        case GameStateEvent::HeatmapsState:
            return false;
        case GameStateEvent::NormalGameState:
        case GameStateEvent::QuitCoasterBuildingState:
        case GameStateEvent::QuitHeatmapsState:
        case GameStateEvent::QuitCoasterCameraState:
            return true;
        // Other game states say nothing about the markers and must not switch them on or off.
        default:
            return {};
    }
}

// Everything that changes one of them changes what it shows, and there are few.
void LandmarksIconMarkerManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto areShown = AreShownAfter(gameEvent); areShown && landmarkIconMarkersParent) {
        if (!*areShown) CloseIconMarkerBubbles();
        // A state that would show them has no effect while the view is closed. When the view opens
        // later, OnLandmarksIconMarkersViewOpened activates the parent itself.
        landmarkIconMarkersParent->SetActive(*areShown && landmarkIconMarkersParent->Parent());  // in their view alone
    }
    if (gameEvent == UIEvent::AddLevelEvent || gameEvent == WalletEvents::HeartCurrencyChanged || gameEvent.Is<CampaignBoostEvents>() ||
        gameEvent.Is<LandmarksEvents>())
        UpdateAllLandmarkIcons();
    // Gives the coins only for this one event and null for others, so the effect follows a
    // finished collection alone. The icons have been refreshed by then, as it is a landmark event
    // too.
    if (const uint64_t* const coins = gameEvent.Need<LandmarksEvents::OnOfficeCollectAllFinished>(data)) ShowCollectedCoins(*coins);
}

void LandmarksIconMarkerManager::ShowCollectedCoins(uint64_t coins) const {
    const LandmarkIconMarker* const marker = GetLandmarkIconMarker(LandmarkMarkerEnum::Office);
    // The effect needs the office's marker for its place, and an empty collection is not
    // celebrated.
    if (!marker || coins == 0) return;
    const auto effect = engine::Assets::Load<engine::Template>("Effects/SoftCollectVFX");
    // The particles are optional: if their template is missing, the amount and the sound still
    // come.
    if (effect) effect->Instantiate(marker->IconMarkerPosition());
    UIFeedbackView::AddCoinsCollectedUIElement(marker->IconMarkerPosition(), coins, true);
    SoundManager::Play(&SoundBank::CoinsCollect);
}

}  // namespace Kelvane::Orvo
