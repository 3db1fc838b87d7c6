/*
 * Keeps the one park entity the player has picked and drives all that shows it: highlight, area of
 * influence, info panel, events and camera. Noting an entity and showing it are two steps, so
 * SetCurrentParkEntity comes first and ApplyParkEntitySelection after it, as both locator methods
 * do. Deselect undoes the showing, and a closing info panel leads back to it through OnViewClosed.
 * The locator keeps a sorted list of the entities of one card and steps through it in a ring.
 */
#include "game/ParkEditor/EntitySelection.h"

#include <algorithm>
#include <utility>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityTypes.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr float FOCUS_ENTITY_CAMERA_DISTANCE = 12;

bool IsInHand(const ParkEntity* entity) {
    const ParkEditor* const editor = ParkEditor::Instance();
    // A null entity is ruled out first, or it would match an empty hand.
    return entity && editor && editor->Placement().CurrentParkEntity() == entity;
}
std::optional<engine::Vector2> GroundPlace(const ParkEntity* entity) {
    const ParkEntityComponent* const looks = entity ? entity->GetComponent() : nullptr;
    if (!looks) return {};
    // The ground plane is x and z, so the world's z becomes the second coordinate and the height
    // is dropped.
    const engine::Vector3 place = looks->Host().Position();
    return engine::Vector2{place.x, place.z};
}

}  // namespace

EntitySelection::EntitySelection() { ViewManager::Instance().onViewClosed.Add({this, &EntitySelection::OnViewClosed}); }

ParkEntity* EntitySelection::CurrentParkEntity() const {
    ParkEntity* const entity = currentParkEntity.Get();
    // A disposed entity counts as no selection, though the field may still refer to it until the
    // next Deselect.
    return entity && !entity->IsDisposed() ? entity : nullptr;
}
void EntitySelection::SetCurrentParkEntity(ParkEntity& entity) {
    // Choosing the same entity again must not raise Unselected or stop its highlight.
    if (CurrentParkEntity() == &entity) return;
    Deselect();
    currentParkEntity = &entity;
}

// ---- How it is shown

void EntitySelection::ApplyParkEntitySelection(bool showLocatorArrows) {
    ParkEntity* const entity = CurrentParkEntity();
    if (!entity) return;
    entity->StartHighlightAnimation();
    InfluenceSystem::Instance()->ShowAreaOfInfluence(*entity);
    EventSystem::DispatchSourced<EntityEvent::Selected>(*entity);
    // The shop and the info panel are not shown together: with the shop in front the selection
    // still gets its highlight and event, but no panel.
    if (ViewManager::Instance().IsActiveView(View::ShopView))
        InfoPanelView::CloseIfOpen();
    else if (ViewManager::Instance().IsRegistered(View::InfoPanel))
        InfoPanelView::Open(*entity, showLocatorArrows);
}

void EntitySelection::Deselect() {
    // The field is emptied before anything is told, so a listener to Unselected already finds no
    // selection, and a second call returns at once.
    const auto entity = std::exchange(currentParkEntity, nullptr);
    if (!entity) return;
    entity->StopHighlightAnimation();
    // An entity that is being placed keeps its area of influence on show after it is no longer
    // selected.
    if (!IsInHand(entity.Get())) InfluenceSystem::Instance()->StoppedVisualizingParkEntity();
    EventSystem::DispatchSourced<EntityEvent::Unselected>(*entity);
}
void EntitySelection::UnselectCurrentParkEntity(bool keepsCoasterView) {
    // Deselecting goes before closing the panel, so OnViewClosed finds nothing left to deselect.
    Deselect();
    if (ParkEditor::GetCurrentParkState() == ParkState::RegularMode) CloseInfoPanelView(keepsCoasterView);
}

void EntitySelection::CloseInfoPanelView(bool keepsCoasterView) {
    InfoPanelView::CloseIfOpen();
    if (!keepsCoasterView) ViewManager::Instance().CloseIfOpen(View::CoasterCustomizeView);
}
void EntitySelection::OnViewClosed(int32_t viewId) {
    // A panel that is still the active view, or an entity in the hand, keeps the selection.
    if (viewId == View::InfoPanel && !ViewManager::Instance().IsActiveView(viewId) && !IsInHand(CurrentParkEntity())) Deselect();
}

void EntitySelection::FocusSelectedEntity() const {
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    const auto place = GroundPlace(CurrentParkEntity());
    if (!camera || !place) return;
    camera->SetDestinationPosition(*place);
    camera->SetZoomDistance(FOCUS_ENTITY_CAMERA_DISTANCE);
}
void EntitySelection::FocusSelectedEntityInColorMode() const {
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    const auto place = GroundPlace(CurrentParkEntity());
    if (camera && place) camera->FocusEntityInColorMode(*place);
}
void EntitySelection::HideCoverageAndInfluenceOfCurrentEntity() const {
    if (CurrentParkEntity()) InfluenceSystem::Instance()->StoppedVisualizingParkEntity();
}

// ---- From one to the next of its card

void EntitySelection::StartItemLocatorSelection(const std::string& identificationName, bool focusEntity) {
    ParkEntityList found = Park::Instance()->GetParkEntitiesById(identificationName);
    // The arrows follow the instance numbers: entities numbered 3, 1, 2 are visited as 1, 2, 3.
    std::ranges::stable_sort(found, {}, [](const auto& entity) { return entity->InstanceNumber(); });
    // The list is replaced even when nothing was found, so the arrows cannot lead to entities of
    // an earlier card.
    itemsToLocate.assign(found.begin(), found.end());
    canSendLocatorEvent = true;
    if (found.empty()) return;
    // A selected entity of this card stays selected, otherwise the lowest number is taken.
    if (const ParkEntity* const current = CurrentParkEntity(); !current || current->card->identificationName != identificationName)
        SetCurrentParkEntity(*found.front());
    ApplyParkEntitySelection(found.size() > 1);
    if (focusEntity) FocusSelectedEntity();
}

void EntitySelection::LoopThroughLocatedItems(bool isNext) {
    // Entities may have left the park since the list was made. With the empty entries gone, a
    // missing selection cannot match one of them in the search below either.
    std::erase_if(itemsToLocate, [](const auto& entity) { return !entity || entity->IsDisposed(); });
    if (itemsToLocate.empty() || ParkEditor::Instance()->Placement().InConstructionMode()) return;
    const auto count = static_cast<std::ptrdiff_t>(itemsToLocate.size());
    const auto current = std::ranges::find(itemsToLocate, CurrentParkEntity(), [](const auto& entity) { return entity.Get(); });
    // If the selection is not in the list, counting starts at the first entry, so next leads to
    // the second and previous to the last.
    const std::ptrdiff_t index = current == itemsToLocate.end() ? 0 : current - itemsToLocate.begin();
    // Going back adds count - 1 instead of subtracting 1, because a negative remainder would be no
    // valid index. With three entries, back from 0 gives (0 + 2) % 3 = 2, and next from 2 gives 3
    // % 3 = 0.
    SetCurrentParkEntity(*itemsToLocate[static_cast<size_t>((index + (isNext ? 1 : count - 1)) % count)]);
    ApplyParkEntitySelection(true);
    FocusSelectedEntity();
    // The flag falls with the first step, so further steps through the same list send nothing
    // until StartItemLocatorSelection raises it again.
    if (std::exchange(canSendLocatorEvent, false))
        AnalyticsWrapper::SendEvent("itemLocatorUsed", {{"itemLocatorPlayerLevel", Account::GetPlayerLevel()},
                                                        {"itemLocatorBuildingType", CurrentParkEntity()->card->cardType},
                                                        {"itemLocatorParkContext", SystemManager::Instance()->CurrentGameStatus()}});
}

}  // namespace Kelvane::Orvo
