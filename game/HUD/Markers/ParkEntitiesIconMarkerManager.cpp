/*
 * Keeps one marker per entity, found by the entity's unique id, and a separate one for the
 * entrance, all under two parents that outlast the view. Opening the view hangs the parents into
 * it and starts the update of each frame; closing takes them out again and stops it. Events of the
 * game choose which parent is shown, while those of the camera only flag markers or make a sorting
 * due. The update then places the flagged markers and, when the time has come, sorts them by
 * depth. Filters and the entrance's own flag decide separately what may be seen.
 */
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "game/Camera/CameraTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/PreloadRequest.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Runner.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/HUD/Markers/ParkEntityTextMarker.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

// The order given to Runner within LateUpdate, so that markers are placed by where the camera
// stands in this frame, not in the last.
constexpr int32_t AFTER_CAMERA = 30;
// Gathers the changes of several frames into one sorting.
constexpr double SECONDS_BETWEEN_SORTINGS = 0.25;

// Made inactive, so that markers can be created under it before a view is open without being seen;
// SetMode turns it on.
engine::SceneObject* MakeParent(const char* name) {
    engine::SceneObject& object = engine::SceneObject::Create(name);
    object.Add<engine::RectTransform>();
    object.SetActive(false);
    return &object;
}

IconMarkerTypeFilter FilterOf(ParkEntityMarker marker) {
    switch (marker) {
        case ParkEntityMarker::Broken:
            return IconMarkerTypeFilter::ShowBroken;
        case ParkEntityMarker::Disconnected:
            return IconMarkerTypeFilter::ShowDisconnected;
        case ParkEntityMarker::Collect:
        case ParkEntityMarker::CollectFull:
            return IconMarkerTypeFilter::ShowCollect;
        case ParkEntityMarker::NotOpen:
            return IconMarkerTypeFilter::ShowNotOpen;
        case ParkEntityMarker::Gift:
            return IconMarkerTypeFilter::ShowGift;
        case ParkEntityMarker::NewFrame:
            return IconMarkerTypeFilter::ShowNewFrame;
        case ParkEntityMarker::CollectAll:
            return IconMarkerTypeFilter::ShowCollectAll;
        case ParkEntityMarker::FireworksShow:
            return IconMarkerTypeFilter::ShowFireworksShow;
        case ParkEntityMarker::Hearts:
            return IconMarkerTypeFilter::ShowHearts;
        case ParkEntityMarker::CorpCoins:
            return IconMarkerTypeFilter::ShowCorpCoins;
        case ParkEntityMarker::None:
            break;
    }
    return IconMarkerTypeFilter::ShowMiniGame;  // no icon is of this kind
}

}  // namespace

ParkEntitiesIconMarkerManager::ParkEntitiesIconMarkerManager()
    : iconMarkersParent(MakeParent("IconMarkersParent")), textMarkersParent(MakeParent("TextMarkersParent")) {
    EventSystem::Register<GameStateEvent, CameraEvent>(this);
}

// The order matters: first no more events, then the parents leave the view and the update stops,
// and only then are they destroyed. Closing does nothing if the view is not open.
void ParkEntitiesIconMarkerManager::Dispose() {
    EventSystem::UnregisterFromAll(this);
    OnParkEntitiesIconMarkersViewClosed();
    for (const auto& parent : {iconMarkersParent, textMarkersParent})
        if (parent) parent->Destroy();
    parkEntitiesIconMarkers.clear();
}

// Entities come in the order of their ids and the entrance last; markers that are gone are
// skipped. The operation must not remove an entity's marker, as that would erase the map entry the
// loop stands on.
template <class Operation>
void ParkEntitiesIconMarkerManager::ForEach(Operation operation) const {
    for (const auto& [id, marker] : parkEntitiesIconMarkers)
        if (marker) operation(*marker);
    if (entranceIconMarker) operation(*entranceIconMarker);
}

// ---- Of the entities

ParkEntityIconMarker* ParkEntitiesIconMarkerManager::CreateMarker() {
    // Both templates and both parents are needed before anything is instantiated, so a failed load
    // leaves no half-made marker behind.
    const auto original = PreloadRequest(PARK_ENTITY_MARKER_PATH).LoadNow(), text = PreloadRequest(PARK_ENTITY_MARKER_TEXT_PATH).LoadNow();
    if (!original || !text || !iconMarkersParent || !textMarkersParent) return nullptr;
    auto* const marker = original->Instantiate(iconMarkersParent.Get()).Get<ParkEntityIconMarker>();
    // The text hangs under the other parent, so that values can be shown and hidden apart from the
    // icons.
    if (marker) marker->heatmapModeText = text->Instantiate(textMarkersParent.Get()).Get<ParkEntityTextMarker>();
    return marker;
}

void ParkEntitiesIconMarkerManager::AddParkEntityIconMarker(ParkEntity& entity) {
    // An id of 0 gets no marker, because the map could not tell such entities apart. A second call
    // for the same entity changes nothing while its marker lives.
    if (entity.UniqueId() == 0 || GetIconMarker(entity)) return;
    ParkEntityIconMarker* const marker = CreateMarker();
    if (!marker) return;
    marker->Initialize(entity);
    parkEntitiesIconMarkers[entity.UniqueId()] = marker;
}

void ParkEntitiesIconMarkerManager::RemoveParkEntityIconMarker(const ParkEntity& entity) {
    if (ParkEntityIconMarker* const marker = GetIconMarker(entity)) {
        // Not a child of the marker, so it would stay behind if only the marker were destroyed.
        if (marker->heatmapModeText) marker->heatmapModeText->Host().Destroy();
        marker->Host().Destroy();
    }
    // Outside the condition, so that an entry whose marker has already gone is dropped too. An
    // unknown id does no harm.
    parkEntitiesIconMarkers.erase(entity.UniqueId());
}

// Gives null both for an entity without an entry and for one whose marker has been destroyed
// since.
ParkEntityIconMarker* ParkEntitiesIconMarkerManager::GetIconMarker(const ParkEntity& entity) const {
    const auto found = parkEntitiesIconMarkers.find(entity.UniqueId());
    return found == parkEntitiesIconMarkers.end() ? nullptr : found->second.Get();
}

// The entity's own RefreshMarker calls it when there is something to do.
void ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(const ParkEntity& entity, ParkEntityMarker kind) {
    ParkEntitiesIconMarkerManager* const markers = Instance();
    ParkEntityIconMarker* const marker = markers ? markers->GetIconMarker(entity) : nullptr;
    if (!marker) return;
    marker->SetEntityPosition();
    marker->SetMarker(kind);
}
void ParkEntitiesIconMarkerManager::HideParkEntityIconMarker(const ParkEntity& entity, bool hideHeatmapMarker) {
    ParkEntitiesIconMarkerManager* const markers = Instance();
    ParkEntityIconMarker* const marker = markers ? markers->GetIconMarker(entity) : nullptr;
    if (!marker) return;
    // Without hideHeatmapMarker the heatmap mode is not ended here; the marker is only told to
    // hide.
    if (hideHeatmapMarker) marker->SetRegularMode();
    marker->HideMarker();
}
void ParkEntitiesIconMarkerManager::SetParkEntityIconMarkerToHeatmapMode(const ParkEntity& entity, std::string_view text) {
    if (ParkEntityIconMarker* const marker = GetIconMarker(entity)) marker->SetHeatmapMode(text);
}
void ParkEntitiesIconMarkerManager::SetParkEntityIconMarkerToRegularMode(const ParkEntity& entity) {
    if (ParkEntityIconMarker* const marker = GetIconMarker(entity)) marker->SetRegularMode();
}
void ParkEntitiesIconMarkerManager::UpdateParkEntitiesIconMarkerPosition() {
    // Only flags the markers; Update does the placing. However many camera events come in one
    // frame, each marker is placed at most once in it.
    ForEach([](ParkEntityIconMarker& marker) { marker.needsUpdate = true; });
}

// ---- Of the entrance

void ParkEntitiesIconMarkerManager::AddParkEntranceIconMarker() {
    RemoveParkEntranceIconMarker();
    entranceIconMarker = CreateMarker();
    // The world has to exist by now, as it is used without a test.
    if (entranceIconMarker) entranceIconMarker->InitializeAsEntranceIconMarker(*World::Instance());
    // Must follow the removal above, which clears the flag.
    entranceIconMarkerEnabled = true;
}
void ParkEntitiesIconMarkerManager::RemoveParkEntranceIconMarker() {
    if (entranceIconMarker) entranceIconMarker->Host().Destroy();
    entranceIconMarker = nullptr;
    entranceIconMarkerEnabled = false;
}
void ParkEntitiesIconMarkerManager::UpdateAndShowEntranceIconMarker(ParkEntityMarker marker) {
    if (!entranceIconMarker) return;
    entranceIconMarker->SetMarker(marker);
    // Comes after SetMarker, so that a disabled entrance ends up hidden whatever the new kind has
    // done.
    if (!entranceIconMarkerEnabled) entranceIconMarker->HideMarker();
}
void ParkEntitiesIconMarkerManager::ShowEntranceIconMarker() {
    entranceIconMarkerEnabled = true;
    if (entranceIconMarker) entranceIconMarker->ShowMarker();
}
void ParkEntitiesIconMarkerManager::HideEntranceIconMarker() {
    entranceIconMarkerEnabled = false;
    if (entranceIconMarker) entranceIconMarker->HideMarker();
}
void ParkEntitiesIconMarkerManager::SetParkEntranceIconMarkerToHeatmapMode(std::string_view text) {
    // From here on, new kinds and new filters leave the entrance's icon hidden. Going back to
    // regular mode does not set the flag again; ShowEntranceIconMarker or a newly added entrance
    // marker does.
    entranceIconMarkerEnabled = false;
    if (entranceIconMarker) entranceIconMarker->SetHeatmapMode(text);
}
void ParkEntitiesIconMarkerManager::SetParkEntranceIconMarkerToRegularMode() {
    if (entranceIconMarker) entranceIconMarker->SetRegularMode();
}

// ---- For the screens

void ParkEntitiesIconMarkerManager::OpenView() {
    // The test for the active view keeps a second call from adding the view twice.
    if (HasInstance() && !SystemManager::IsInCorpChallenge() && !ViewManager::Instance().IsActiveView(View::ParkEntitiesIconMarkersView))
        ViewManager::Instance().AddView(View::ParkEntitiesIconMarkersView);
}

void ParkEntitiesIconMarkerManager::OnParkEntitiesIconMarkersViewOpened(engine::SceneObject& view) {
    if (!iconMarkersParent || !textMarkersParent) return;
    for (const auto& parent : {iconMarkersParent, textMarkersParent}) {
        parent->SetParent(&view, engine::Keep::Local);
        parent->Rect()->Fill();
    }
    // Has to be set before SetMode, which leaves the parents alone while no view is open.
    isViewOpen = true;
    SetMode(ParkEditor::GetCurrentParkState() != ParkState::EditorMode, false);
    Runner::Run({this, &ParkEntitiesIconMarkerManager::Update}, AFTER_CAMERA, Runner::ExecutionTime::LateUpdate);
}
void ParkEntitiesIconMarkerManager::OnParkEntitiesIconMarkersViewClosed() {
    // Clears the flag and returns its old value in one step, so a second close, or Dispose after a
    // close, stops here.
    if (!std::exchange(isViewOpen, false)) return;
    for (const auto& parent : {iconMarkersParent, textMarkersParent}) {
        if (!parent) continue;
        parent->SetActive(false);
        parent->SetParent(nullptr, engine::Keep::Local);  // the view may go without them
    }
    Runner::Stop({this, &ParkEntitiesIconMarkerManager::Update}, Runner::ExecutionTime::LateUpdate);
}

void ParkEntitiesIconMarkerManager::SetMode(bool showsIcons, bool showsValues) {
    if (isViewOpen) {
        SetShown(iconMarkersParent.Get(), showsIcons);
        SetShown(textMarkersParent.Get(), showsValues);
    }
    // While the icons' parent is inactive Update places nothing, so markers may stand where an
    // older camera position put them. All are flagged again, and time 0 makes a sorting due at the
    // next update.
    UpdateParkEntitiesIconMarkerPosition();
    nextSorting = 0;
}

void ParkEntitiesIconMarkerManager::UpdateShowIconFilters(std::vector<IconMarkerTypeFilter> filters) {
    iconMarkerFilters = std::move(filters);
    ForEach([](ParkEntityIconMarker& marker) { marker.OnShowIconFiltersUpdated(); });
    // The marker's own reaction to the filters does not go by the entrance's flag here, so a
    // disabled entrance is hidden again afterwards.
    if (entranceIconMarker && !entranceIconMarkerEnabled) entranceIconMarker->HideMarker();
}
bool ParkEntitiesIconMarkerManager::ShouldShowIconMarkerType(ParkEntityMarker marker) const {
    // An empty list lets even None pass, so this test must come first.
    if (iconMarkerFilters.empty()) return true;
    // In a friend's park the list's content no longer counts: with only ShowCollect in it, Gift
    // still passes and Collect does not.
    if (SystemManager::IsVisitingFriendPark()) return marker == ParkEntityMarker::Gift;
    // With ShowCollect in the list, CollectFull passes too, as both kinds share that filter. None
    // is ruled out by itself, since FilterOf gives it ShowMiniGame, which a list may contain.
    return std::ranges::find(iconMarkerFilters, FilterOf(marker)) != iconMarkerFilters.end() && marker != ParkEntityMarker::None;
}

void ParkEntitiesIconMarkerManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == CameraEvent::Camera_Update) UpdateParkEntitiesIconMarkerPosition();
    // Turning changes which marker is nearer, so the order needs renewing, not just the positions.
    if (gameEvent == CameraEvent::Camera_Rotate) SortSoon();
    if (!gameEvent.Is<GameStateEvent>()) return;
    switch (gameEvent.As<GameStateEvent>()) {
        case GameStateEvent::CleanUIGameState:
        case GameStateEvent::EntityBuildingState:
        case GameStateEvent::CoasterBuildingState:
        case GameStateEvent::ParkEditorModeState:
        case GameStateEvent::OpenParkEntityEditorHUDView:
            return SetMode(false, false);
        case GameStateEvent::NormalGameState:
        case GameStateEvent::QuitCoasterBuildingState:
        case GameStateEvent::QuitHeatmapsState:
            // Leaving one of these states may lead back into the park editor, where icons stay
            // hidden.
            return SetMode(ParkEditor::GetCurrentParkState() != ParkState::EditorMode, false);
        case GameStateEvent::HeatmapsState:
            return SetMode(true, true);
        default:
            return;
    }
}

// ---- Each frame

void ParkEntitiesIconMarkerManager::Update() {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    // The flags stay set while the icons are hidden, so nothing is lost by leaving early.
    if (!camera || !iconMarkersParent || !iconMarkersParent->IsActiveInScene()) return;
    const engine::Vector2 screen = engine::Canvas::ScreenSize();
    ForEach([&](ParkEntityIconMarker& marker) {
        if (!marker.needsUpdate) return;
        const bool wasSeen = marker.Host().IsActive();
        marker.Update(*camera, screen);
        // A marker that has just become active was left out of the last sorting, so its place
        // among the others is not settled yet.
        if (!wasSeen && marker.Host().IsActive()) SortSoon();
    });
    // After the placing, so that the sorting sees this frame's markers.
    if (engine::Clock::UnscaledTime() >= nextSorting) SortIcons();
}

void ParkEntitiesIconMarkerManager::SortSoon() {
    // Never puts off a sorting that is already due sooner. With one due at 10.25, a call at 10.1
    // keeps 10.25 instead of 10.35, so a camera that turns without pause cannot hold it back
    // forever.
    nextSorting = std::min(nextSorting, engine::Clock::UnscaledTime() + SECONDS_BETWEEN_SORTINGS);
}

// The farthest first, so that the nearest lies on top.
void ParkEntitiesIconMarkerManager::SortIcons() {
    nextSorting = NOT_DUE;
    std::vector<ParkEntityIconMarker*> seen;
    ForEach([&](ParkEntityIconMarker& marker) {
        if (marker.Host().IsActive()) seen.push_back(&marker);
    });
    // Depths of 12, 40 and 25 become 40, 25, 12; each is then moved to the end of its parent, and
    // 12 lies on top. Being stable, the sort keeps markers of equal depth in the order of ForEach,
    // so they do not swap places from one sorting to the next.
    std::ranges::stable_sort(seen, std::ranges::greater(), &ParkEntityIconMarker::depth);
    for (ParkEntityIconMarker* const marker : seen) {
        marker->Host().SetAsLastSibling();
        if (marker->heatmapModeText) marker->heatmapModeText->Host().SetAsLastSibling();
    }
}

}  // namespace Kelvane::Orvo
