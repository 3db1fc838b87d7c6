// What is seen of an entity: its scene object does the work, and where there is none nothing happens.
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/ColorCustomizableComponent.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/Park/Bricks/AreaOfEffectDisplayBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CompositeDisplayBrick.h"
#include "game/Park/Bricks/DisplayTogglingBrick.h"
#include "game/Park/Bricks/InfluenceHighlightDisplayBrick.h"
#include "game/Park/Bricks/InfluenceTooltipDisplayBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/SelfTooltipDisplayBrick.h"
#include "game/Park/Bricks/StaffBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityEffects.h"
#include "game/Park/Entities/ParkEntityGuides.h"
#include "game/Park/Entities/ParkEntityNamingManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Simulation/InfluenceSystemTypes.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// ---- Coming and going

void ParkEntity::LoadModel(bool isNewEntity, engine::Callback<ParkEntity&> onParkEntityCreationDone) {
    ParkEntityComponent::LoadAndGetParkEntityObjectFromTemplate(*this, isNewEntity, std::move(onParkEntityCreationDone));
}
bool ParkEntity::VisualsLoaded() const { return component && component->IsModelLoaded(); }

void ParkEntity::RemoveLooks() {
    // The marker is looked up by entity, so it goes while the entity is still whole. Clearing the
    // pointer after Destroy turns later calls for effects, tints and states into no-ops.
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) markers->RemoveParkEntityIconMarker(*this);
    if (component) component->Host().Destroy();
    component = nullptr;
}

void ParkEntity::ParkEntered() {
    // The bricks hear of it first, because the marker and the visual state are both worked out
    // from what the bricks then say.
    parkEntityConstruction->Tell(&Brick::ParkEntered);
    RefreshMarker();
    ApplyVisualState();
}

// ---- The icon above it

void ParkEntity::UpdateIconMarkerPosition() {
    const auto markers = ParkEntitiesIconMarkerManager::Instance();
    // Only moves a marker that exists already; creating or changing one is up to RefreshMarker.
    if (ParkEntityIconMarker* const marker = markers ? markers->GetIconMarker(*this) : nullptr) marker->SetEntityPosition();
}
// Worked out from the grid and the current size instead of the scene object, so it needs no loaded
// model.
engine::Vector3 ParkEntity::GetPositionForIconMarker() const { return ParkUtils::CalculatePosition(positionInGrid, GetCurrentSizing()); }

static ParkEntityMarker ChooseMarker(const ParkEntity& entity) {
    // The order of the checks is the priority: broken, then closed, then cut off from the
    // entrance, then whatever sign the bricks give. A closed ride without a path therefore shows
    // NotOpen, not Disconnected. Props need no path and skip that check.
    const ParkEntityMarker sign = entity.parkEntityConstruction->GetSign();
    if (sign == ParkEntityMarker::Broken) return sign;  // whatever else keeps guests away
    if (!entity.IsOpen()) return ParkEntityMarker::NotOpen;
    return entity.card->cardType == CardTypeEnum::Prop || entity.ConnectedToEntrance() ? sign : ParkEntityMarker::Disconnected;
}
void ParkEntity::RefreshMarker() {
    // Nothing is updated in a friend's park, or while the entity is being edited or visualized.
    // Whoever clears isEditingOrVisualizing has to call this again, as SetVisualizingMode does.
    if (SystemManager::IsVisitingFriendPark() || isEditingOrVisualizing || !component) return;
    ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(*this, ChooseMarker(*this));
}

// ---- Broken, running or at rest

bool ParkEntity::ShouldBeAnimated() const {
    // A prop moves whether or not it is open or connected. Everything else needs the entrance, has
    // to be open and must not be broken; an entity without a BreakableBrick counts as intact.
    if (card->cardType == CardTypeEnum::Prop) return true;
    const auto* const breakable = GetBrick<BreakableBrick>();
    return connectedToEntrance && IsOpen() && !(breakable && breakable->IsBroken());
}

void ParkEntity::ApplyVisualState() {
    // Derives the whole look afresh from the current flags and keeps nothing between calls, so it
    // can be repeated at will. Whoever changes one of the flags it reads has to call it
    // afterwards, or the model keeps its former state.
    if (!component) return;
    const bool isVisiting = SystemManager::IsVisitingFriendPark();
    const auto* const breakable = GetBrick<BreakableBrick>();
    const bool isBroken =
        breakable && breakable->IsBroken() && !isEditingOrVisualizing && !isVisiting && !SystemManager::IsInCorpChallenge();
    // In a friend's park everything runs, even what is closed or cut off, and isBroken is false
    // there too. Editing outranks both and brings the model to rest.
    const bool isAnimated = !isEditingOrVisualizing && (isVisiting || ShouldBeAnimated());
    component->Effects().SetBrokenVFX(isBroken);
    component->SetExtrasInRideEnabled(isAnimated, isEditingOrVisualizing);
    component->SetAnimationEnabled(isAnimated);
    component->Colors().SetMaterialAnimations(isAnimated);
    if (!isEditingOrVisualizing) component->Effects().SetNightLightsState();
    auto* const coaster = GetBrick<CoasterBrick>();
    if (!coaster) return;
    ViewManager& views = ViewManager::Instance();
    const bool isBeingPainted = views.IsActiveView(View::ColorVariationSelectionHUDView);
    // The train also stops while its colours are being chosen, even on a coaster that would
    // otherwise run. The second argument tells the brick that painting is the reason.
    coaster->SetTrainPaused(!isAnimated || isBeingPainted, isBeingPainted);
    if (isBeingPainted)
        views.UpdateView(View::ColorVariationSelectionHUDView,
                         ColorSelectionViewCommandObject{ColorSelectionViewCommand::UpdateViewUI, this});
}

// ---- Effects and highlights

void ParkEntity::PlayPlacedVFX() {
    if (component) component->Effects().PlayPlacedSoundAndVFX();
}
void ParkEntity::TryPlayRemovedVFX() {
    if (component) component->Effects().PlayRemovedSoundAndVFX();
}
void ParkEntity::PlayCollectVFX(CurrencyTypeEnum currency) {
    if (component) component->Effects().PlayCollectVFX(currency);
}
void ParkEntity::PlayUpgradeVFX() {
    if (component) component->Effects().PlayUpgradeVFX();
}
void ParkEntity::StartHighlightAnimation() {
    if (component) component->Guides().StartHighlightAnimation();
}
void ParkEntity::StopHighlightAnimation() {
    if (component) component->Guides().StopHighlightAnimation();
}
void ParkEntity::Tint(const engine::Color& color, float level) {
    if (component) component->Guides().Tint(color, level);
}
void ParkEntity::RemoveTint() {
    if (component) component->Guides().RemoveTint();
}

// ---- What its bricks show of its influence

static std::vector<DisplayBrick*> FindDisplays(const ParkEntity& entity) {
    // Searched anew on each call, so bricks installed or removed in between are taken into
    // account. The cast gives null for an empty slot as well as for a brick of another kind, and
    // both are left out.
    std::vector<DisplayBrick*> displays;
    for (const ParkEntityConstruction::Installed& installed : entity.parkEntityConstruction->Bricks())
        if (auto* const display = dynamic_cast<DisplayBrick*>(installed.brick.get())) displays.push_back(display);
    return displays;
}
bool ParkEntity::StartDisplay() {
    const auto displays = FindDisplays(*this);
    for (DisplayBrick* const display : displays) display->StartDisplay();
    // Says whether there is a brick that can display at all, not whether anything became visible.
    return !displays.empty();
}
bool ParkEntity::UpdateDisplay() {
    const auto displays = FindDisplays(*this);
    for (DisplayBrick* const display : displays) display->UpdateDisplay();
    return !displays.empty();
}
void ParkEntity::StopDisplay() {
    for (DisplayBrick* const display : FindDisplays(*this)) display->StopDisplay();
}

// ---- In the player's hand

namespace {

// PLACING and REFUSED differ in their first colour alone: green turns to yellow once the entity
// cannot stand where it is held.
constexpr TileStateColors PLACING{TileColor::Green, TileColor::Red, TileColor::Yellow},
    REFUSED{TileColor::Yellow, TileColor::Red, TileColor::Yellow}, PAINTING{TileColor::White, TileColor::None, TileColor::None};
constexpr engine::Color NO_ROOM{1, 0.16f, 0.14f, 1};

PlacementGrid TilesOf(const ParkEntity& entity) {
    return entity.GetWorld()->GetAvailableTiles(entity, entity.PositionInGrid(), 0,
                                                [](const WorldBlock&, const ParkEntity&) { return false; });
}

}  // namespace

void ParkEntity::StartedEditing() {
    // Set before the component is checked, so that an entity without a model is marked as well,
    // and before ApplyVisualState, which reads it to stop the animations.
    isEditingOrVisualizing = true;
    parkEntityConstruction->Tell(&Brick::Moved);                                              // it influences those around the hand
    if (auto* const employer = GetBrick<StaffBrick>()) employer->AssignEntertainer(nullptr);  // comes back with the connection
    if (!component) return;
    component->Guides().CreateMovingArrows();
    ApplyVisualState();
}
void ParkEntity::ParkEntityMoved(const PlacementGrid& availableTiles, const PlacementGrid& coasterSafeTiles) {
    if (!component) return;
    // Both grids have to be free. One blocked grid is enough to switch the tiles to REFUSED and to
    // tint the model.
    const bool canStand = availableTiles.isFree && coasterSafeTiles.isFree;
    component->Guides().PlaceOrUpdateTiles(availableTiles, coasterSafeTiles, canStand ? PLACING : REFUSED);
    canStand ? RemoveTint() : Tint(NO_ROOM, 0.25f);  // where a building hides the tiles
}

void ParkEntity::EndEditing() {
    // Confirming and cancelling both end here. The connection is worked out again before the
    // bricks are told of it, so that they react to the place where the entity now stands.
    CheckConnectionToPath({.forceUpdate = true});
    parkEntityConstruction->Tell(&Brick::ConnectionToEntranceChanged);  // in the hand it also helped without a way
    if (component) {
        component->Guides().DestroyMovingArrows();
        component->Guides().ReleaseMovingTiles();
        RemoveTint();
    }
    UpdateIconMarkerPosition();
    // Comes last because it decides whether editing is really over. While the editor is open the
    // flag stays true, so the model remains at rest and no marker is refreshed; otherwise the
    // entity starts to run and gets its marker.
    SetVisualizingMode(ParkEditor::GetCurrentParkState() == ParkState::EditorMode);
}
void ParkEntity::ConfirmedEdition() {
    // The number is settled only on confirmation, so a cancelled placement does not use one up. An
    // entity that was merely moved keeps the number it has.
    ParkEntityNamingManager::SetParkEntityInstanceNumber(*this);
    EndEditing();
}
void ParkEntity::CancelledEditing() { EndEditing(); }

void ParkEntity::SetVisualizingMode(bool visualizingMode) {
    // The flag has to change first: ApplyVisualState and RefreshMarker both read it, and
    // RefreshMarker would return at once if it were still set.
    isEditingOrVisualizing = visualizingMode;
    ApplyVisualState();
    if (!visualizingMode) RefreshMarker();
}

void ParkEntity::StartColorVariationMode() {
    if (!component) return;
    component->Guides().CreateColorMovingArrows();
    component->Guides().PlaceOrUpdateTiles(TilesOf(*this), {}, PAINTING);
}
void ParkEntity::ExitColorVariationMode() {
    if (!component) return;
    component->Guides().DestroyColorMovingArrows();
    component->Guides().ReleaseMovingTiles();
}

// ---- Skins

void ParkEntity::ApplySkin(Skin newSkin) {
    // The skin is remembered even when there is no component to wear it, since saving and the
    // stats read it from here.
    skin = std::move(newSkin);
    if (component) component->ApplySkin(skin.id);
}
void ParkEntity::ApplySkinWithDefaultColors(Skin newSkin) {
    // The colours are cleared before the skin is applied, so they are already the default ones
    // when the component changes its look.
    colors = {};
    ApplySkin(std::move(newSkin));
}
// An empty id means the card's own look, with the card's theme and season in place of a skin's.
void ParkEntity::RemoveSkin() { ApplySkinWithDefaultColors({{}, card->theme, card->seasonal}); }

// Its theme or its season says which look it has; a skin that is not the player's any more falls back to the card's own.
void ParkEntity::CheckSkinValidity() {
    // Without a skin, the theme and season are copied from the card again, even in a corp
    // challenge. With one, it is removed if its card is no longer in the database, or if the
    // player does not own it. In a friend's park ownership does not count, because the skin
    // belongs to the friend.
    const auto worn = skin.id.empty() ? nullptr : CardDatabase::GetCardByIdentificationName(skin.id);
    if (skin.id.empty()) {
        skin.theme = card->theme;
        skin.season = card->seasonal;
        return;
    }
    if (SystemManager::IsInCorpChallenge()) return;  // there it is a building site
    if (!worn || (!worn->IsCardOwned() && !SystemManager::IsVisitingFriendPark())) RemoveSkin();
}

}  // namespace Kelvane::Orvo
