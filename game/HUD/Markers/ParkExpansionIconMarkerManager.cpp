/*
 * Makes, finds and removes the signs on the land for sale and sees to it that one bubble at most
 * is open. The signs hang under one parent, so the whole set is shown, hidden or moved into the
 * layer of the entity icons in a single step. Events drive the rest: states of the game hide or
 * show the parent, and a new level lets each sign choose again what it says. Dispose ends the
 * event registration and destroys the parent.
 */
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"

#include <algorithm>
#include <utility>

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"
#include "game/HUD/Markers/ParkExpansionIconMarker.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// The parent starts switched off and appears once a view takes it in. If that view is already
// open, no opening will follow to do so, hence the direct call.
ParkExpansionIconMarkerManager::ParkExpansionIconMarkerManager()
    : parkExpansionIconMarkersParent(&engine::SceneObject::Create("ParkExpansionIconMarkersParent")) {
    parkExpansionIconMarkersParent->Add<engine::RectTransform>();
    parkExpansionIconMarkersParent->SetActive(false);
    EventSystem::Register<GameStateEvent, UIEvent>(this);
    if (const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(View::ParkEntitiesIconMarkersView))
        OnParkExpansionIconMarkerViewOpened(view->Host());  // the land is laid anew in an open park
}
// Destroying the parent takes the signs below it along, so the list only has to be emptied.
void ParkExpansionIconMarkerManager::Dispose() {
    EventSystem::UnregisterFromAll(this);
    parkExpansionIconMarkers.clear();
    if (parkExpansionIconMarkersParent) parkExpansionIconMarkersParent->Destroy();
}

// ---- Its icons

ParkExpansionIconMarker* ParkExpansionIconMarkerManager::Find(const ParkExpansion& expansion) const {
    const auto found =
        std::ranges::find_if(parkExpansionIconMarkers, [&](const auto& marker) { return marker && marker->Expansion() == &expansion; });
    return found == parkExpansionIconMarkers.end() ? nullptr : found->Get();
}
void ParkExpansionIconMarkerManager::AddParkExpansionIconMarker(ParkExpansion& expansion) {
    const auto original = engine::Assets::Load<engine::Template>(PARK_EXPANSION_MARKER_PATH);
    // A second call for the same land ends here, which keeps it to one sign for each piece of
    // land. Without the template or the parent nothing is added.
    if (!original || !parkExpansionIconMarkersParent || Find(expansion)) return;
    auto* const marker = original->Instantiate(parkExpansionIconMarkersParent.Get()).Get<ParkExpansionIconMarker>();
    // Gives the sign its land before it joins the list, as Find recognises signs by their land.
    marker->Initialize(expansion);
    parkExpansionIconMarkers.emplace_back(marker);
}
void ParkExpansionIconMarkerManager::RemoveParkExpansionIconMarker(const ParkExpansion& expansion) {
    ParkExpansionIconMarker* const marker = Find(expansion);
    if (!marker) return;
    // Taken off the list before it is destroyed, so that no later pass over the list meets it.
    std::erase_if(parkExpansionIconMarkers, [marker](const auto& other) { return other == marker; });
    marker->Host().Destroy();
}
void ParkExpansionIconMarkerManager::UpdateAllParkExpansionIconMarkerBubbles() {
    for (const auto& marker : parkExpansionIconMarkers)
        if (marker) marker->UpdateIconMakerToUse();
}
void ParkExpansionIconMarkerManager::HideAllMarkers() {
    // Closing comes first: it takes off the touch handlers and puts the icon back, so no open
    // bubble returns when the parent is shown again.
    CloseCurrentlyOpenedIconMarker();
    SetShown(parkExpansionIconMarkersParent.Get(), false);
}

// ---- One bubble at a time

void ParkExpansionIconMarkerManager::OpenIconMarkerBubbles(const ParkExpansion& expansion) {
    // Runs even when the same land is asked for again, whose bubble then closes and opens anew.
    // For land without a sign, Find gives none and all bubbles stay closed.
    CloseCurrentlyOpenedIconMarker();
    currentlyOpenedIconMarker = Find(expansion);
    if (currentlyOpenedIconMarker) currentlyOpenedIconMarker->ShowBuyLandBubble();
}
bool ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker() {
    ParkExpansionIconMarkerManager* const signs = Instance();
    // The reference is emptied before the bubble closes, so a further call in the meantime finds
    // nothing to close. Without a manager the answer is simply no.
    const auto open = signs ? std::exchange(signs->currentlyOpenedIconMarker, nullptr) : nullptr;
    if (open) open->CloseBuyLandBubble();
    return static_cast<bool>(open);
}

// ---- For the screens

void ParkExpansionIconMarkerManager::OnParkExpansionIconMarkerViewOpened(engine::SceneObject& view) {
    if (!parkExpansionIconMarkersParent) return;
    parkExpansionIconMarkersParent->SetParent(&view, engine::Keep::Local);
    // Has to follow SetParent, since it fills whatever parent it has at that moment.
    parkExpansionIconMarkersParent->Rect()->Fill();
    parkExpansionIconMarkersParent->SetActive(true);
}
void ParkExpansionIconMarkerManager::OnParkExpansionIconMarkerViewClosed() {
    if (!parkExpansionIconMarkersParent) return;
    parkExpansionIconMarkersParent->SetActive(false);
    parkExpansionIconMarkersParent->SetParent(nullptr, engine::Keep::Local);  // the view may go without it
}

// Entering a building, terraform, coaster or heat map state hides the signs, and the normal state
// or leaving the heat maps brings them back with their bubbles closed. Other states leave them as
// they are.
void ParkExpansionIconMarkerManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == UIEvent::BuildButtonPressed) return HideAllMarkers();
    if (gameEvent == UIEvent::AddLevelEvent) return UpdateAllParkExpansionIconMarkerBubbles();
    if (!gameEvent.Is<GameStateEvent>()) return;
    switch (gameEvent.As<GameStateEvent>()) {
        case GameStateEvent::CleanUIGameState:
        case GameStateEvent::EntityBuildingState:
        case GameStateEvent::TerraformEditorState:
        case GameStateEvent::CoasterBuildingState:
        case GameStateEvent::HeatmapsState:
            return HideAllMarkers();
        case GameStateEvent::NormalGameState:
        case GameStateEvent::QuitHeatmapsState:
            return SetShown(parkExpansionIconMarkersParent.Get(), true);
        default:
            return;
    }
}

}  // namespace Kelvane::Orvo
