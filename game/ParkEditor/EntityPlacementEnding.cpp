// Out of the player's hand: an edit ends by a button of its HUD, by a tap on another building, or because something else begins.
#include <cstdlib>
#include <map>
#include <utility>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/UIFeedbackView.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/ParkEditor/EditMode.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/PathConnectionCheck.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// ---- It stays

bool EntityPlacement::OnParkEntityEditionConfirmed(bool isGoingBackToNormal) {
    // A refusal leaves the hand as it is, so the edit goes on and PutDown can still cancel it.
    if (!InConstructionMode() || !hand.isValidPlacement || !hand.isSafePlacement) return false;
    // An entity that was only moved or came out of the box passes through the same purchase at
    // price 0, so every confirmation takes one route.
    const uint64_t cost = hand.isNew && !hand.isFromBox ? hand.entity->GetPlacingCost(true) : 0;
    Hand placed;
    const bool isPaid =
        Wallet::Instance()->Buy({{Wallet::GetParkCurrency(), cost}}, [&] {  // the card has asked before, but much can be bought meanwhile
            // Settle takes no argument and has to come first: Release empties the hand. From there
            // on the edit is read from placed, since hand.isNew is back at its default of false.
            Settle();
            placed = Release();
            if (placed.isNew)
                PutIntoPark(placed);
            else
                ParkManager::Instance()->MoveParkEntity(*placed.entity);
        });
    // Past this point placed.entity is dereferenced, and it is null unless the purchase has run
    // its callback.
    if (!isPaid) return false;
    ParkEntity& entity = *placed.entity;
    if (placed.isNew) {
        // A moved entity does not touch this. BuildMoreParkEntity measures its row from here, so
        // it takes the distance before it confirms.
        lastNew = {entity.card, entity.PositionInGrid()};
        TellOfNew(placed, cost);
    }
    entity.ConfirmedEdition();
    if (entity.IsCoaster()) CoasterTrackManipulator::UpdateSupports(entity, placed.isPreviewingCoasterBlueprint);
    // In edit mode the entity is handed to that mode and the tutorial hears nothing of it.
    if (EditMode* const editMode = editor->GetEditMode())
        editMode->Include(entity);
    else
        ReportPlacement(entity);
    editor->Painter().UpdatePathAndCoverage(placed.coveredWalkablePaths);
    const bool isNewCoaster = placed.isNew && entity.card->cardType == CardTypeEnum::BYO && !entity.IsOpen();
    Finish(isGoingBackToNormal, isNewCoaster ? placed.entity : nullptr);
    return true;
}

void EntityPlacement::PutIntoPark(const Hand& placed) {
    // This precedes the adding, so that the list of entities with the same id holds only others
    // and not the one being placed.
    UpdateParkEntityPrice(*placed.entity);
    ParkManager::Instance()->AddParkEntity(placed.entity);
    ParkManager::SavePark();
    // The box lets go last: a break between these steps leaves the entity in both places rather
    // than in neither.
    if (placed.isFromBox) CardInventory::Instance()->RemoveParkEntityFromBox(*placed.entity);
}

void EntityPlacement::TellOfNew(const Hand& placed, uint64_t cost) {
    ParkEntity& entity = *placed.entity;
    if (cost > 0) UIFeedbackView::AddCoinsCollectedUIElement(entity.GetPositionForIconMarker(), cost, false);
    // Neither a card without a price nor an entity from the box counts here, so storing one and
    // placing it again brings no mission forward.
    if (!placed.isFromBox && entity.GetPlacingCost(false) > 0) entity.card->DispatchMissionEvent(ObjectiveEnum::Place, 1);
    if (ParkEditor::GetCurrentParkState() == ParkState::RegularMode) SoundManager::Play(&SoundBank::Opening);
    AnalyticsWrapper::SendEvent("placeItem", {{"placeItemId", entity.card->identificationName},
                                              {"isFromStorage", placed.isFromBox},
                                              {"placeItemParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    MainHUDView::RefreshEntityRedBadge();
}

void EntityPlacement::UpdateParkEntityPrice(ParkEntity& entity) {
    const Park& park = *Park::Instance();
    const std::string& id = entity.card->identificationName;
    auto* const cashRegister = entity.GetBrick<CollectableBrick>();
    const ParkEntityList others = park.GetParkEntitiesById(id);
    const auto& sharedPrices = park.CollectivePriceChangeEntitiesIds();
    if (!cashRegister || others.empty() || std::ranges::find(sharedPrices, id) == sharedPrices.end()) return;
    // The first of the others stands for them all, since an id on the shared list has one price:
    // where they take 5, the new one starts at 5 too.
    if (const auto* const other = others.front()->GetBrick<CollectableBrick>()) cashRegister->SetCurrentPrice(other->CurrentPrice());
}

// What lessons wait for.
void EntityPlacement::ReportPlacement(ParkEntity& entity) {
    static const std::map<CardTypeEnum, const char*> TRIGGERS{
        {CardTypeEnum::Prop, "ClosePlacement"}, {CardTypeEnum::FlatRide, "PlaceMerryGoRound"}, {CardTypeEnum::Resto, "PlaceResto"},
        {CardTypeEnum::Shop, "PlaceShop"},      {CardTypeEnum::BYO, "PlaceCoaster"},
    };
    const auto byCard = TRIGGERS.find(entity.card->cardType);
    // What the entity is goes before the type of its card: an info booth with a Shop card reports
    // PlaceInfoBooth, not PlaceShop. A type missing from the table gives null, and then only the
    // general report below goes out.
    const char* const trigger = entity.IsInfoBooth()       ? "PlaceInfoBooth"
                                : entity.IsMaintenance()   ? "PlaceMechaBooth"
                                : entity.IsBathroom()      ? "PlaceBathroom"
                                : byCard != TRIGGERS.end() ? byCard->second
                                                           : nullptr;
    if (trigger) EventSystem::Dispatch<TutorialEvent::Tutorial>(trigger);
    EventSystem::Dispatch<TutorialEvent::Tutorial>(
        TutorialReport{TutorialEvent::BuildingEntityPlacementConfirmed, engine::Shared(&entity)});
}

// ---- It goes back to where it was

void EntityPlacement::OnParkEntityEditionCanceled(bool isGoingBackToNormal) {
    if (!InConstructionMode()) return;
    // The park has kept the old tile and rotation in the bound placement. A new entity has none to
    // return to and is disposed of below.
    if (!hand.isNew) {
        if (hand.isPreviewingCoasterBlueprint) CoasterTrackManipulator::ResetCoasterTrackToPreviousVersion(*hand.entity);
        RotateBackToPreviousRotation();
        hand.entity->SetPositionInGrid(hand.entity->GetBoundPlacement().position);
        // It comes after rotation and tile are both restored, because it works from what the
        // entity holds by then.
        SnapParkEntityPosition();
        hand.entity->CancelledEditing();
    }
    MoveParkEntityToGround(false);
    const Hand returned = Release();
    if (returned.isNew) {
        returned.entity->Dispose();
    } else {
        if (EditMode* const editMode = editor->GetEditMode()) editMode->Include(*returned.entity);
        // The hand is already empty here, so a listener that asks InConstructionMode gets false.
        EventSystem::Dispatch<ParkEditorEvent::EntityPositionCancelled>(returned.entity);
    }
    Finish(isGoingBackToNormal);
}
void EntityPlacement::RotateBackToPreviousRotation() {
    hand.entity->SetRotation(hand.entity->GetBoundPlacement().rotation);
    TurnToRotation();
}

void EntityPlacement::PutDown() {
    // Covering a path would need the player's consent, so it is cancelled without trying. A
    // refused confirmation has left the entity in the hand, where the cancel finds it.
    if (IsOverWalkablePath() || !OnParkEntityEditionConfirmed(false)) OnParkEntityEditionCanceled(false);
}
void EntityPlacement::Abandon() {
    OnParkEntityEditionCanceled(false);
    // Finish leaves the HUD alone when nobody goes back to normal, because another entity usually
    // follows. Here none does, so the HUD is told directly.
    UpdateHUD();
}
void EntityPlacement::Dispose() {
    // The waiting task is stopped before the hand is emptied under it. Release is not used, as it
    // would send events and touch the selection while the park goes.
    waitForSnapping.Stop();
    const Hand dropped = std::exchange(hand, {});
    if (dropped.isNew) dropped.entity->Dispose();  // nobody else knows it
}

// ---- One more of the same card

// From the box, or bought. It goes on where the two before lead, as far apart as they are, and else beside the last one.
void EntityPlacement::BuildMoreParkEntity(const std::shared_ptr<BaseCardData>& card) {
    shouldReopenMiniGamePopup = false;
    if (!InConstructionMode()) return;
    constexpr int32_t WIDEST_GAP = 2;
    // Taken before the confirmation, which sets lastNew to this very tile and would make the way
    // zero.
    const Point at = hand.entity->PositionInGrid(), size = hand.entity->GetCurrentSizing(), way = at - lastNew.tile;
    const bool isRow = hand.isNew && lastNew.card == card && way != Point::ZERO && std::abs(way.x) <= size.x + WIDEST_GAP &&
                       std::abs(way.y) <= size.y + WIDEST_GAP;
    // With a size of 2 by 2, the last one at (4, 6) and this one at (7, 6), the way is (3, 0),
    // within 2 + 2, and the next goes to (10, 6). From (2, 6) the way would be 5, too far for a
    // row, and the next goes right beside, to (9, 6).
    const Point next = at + (isRow ? way : Point{size.x, 0});
    const RotationAngleMultiplier rotation = hand.entity->GetRotation();
    if (!OnParkEntityEditionConfirmed(false)) return;
    // Counted after the confirmation, which takes the entity just placed out of the box if it came
    // from there.
    const bool isInBox = CardInventory::Instance()->GetParkEntityAmountAvailableFromBox(card->identificationName) > 0;
    const uint64_t price = card->GetPlacingCost(true);
    // In edit mode only the box supplies more. The confirmation above did not go back to normal,
    // so this has to. Nothing is paid yet: the next confirmation takes the price.
    if (!isInBox && (editor->GetEditMode() || !Wallet::Instance()->HasEnough(Wallet::GetParkCurrency(), price, Wallet::IfShort::OfferMore)))
        return Finish(true);
    TakeNew(card, ParkUtils::CalculatePosition(next, size), {}, rotation);
}

// ---- It leaves the park

// Stored, it is in the box before it leaves the park: what is in both then leaves the box when the park opens. Sold, it leaves the park
// first, and its track's file once that is written.
bool EntityPlacement::OnParkEntityRemoved(ParkEntity& entity, bool isFastRemoval, bool sell) {
    const bool wasInHand = CurrentParkEntity() == &entity;
    if (wasInHand && hand.isNew) return OnParkEntityEditionCanceled(), false;  // it is nobody's yet
    if (entity.IsDisposed()) return false;
    // Keeps the entity alive until the return, even when the hand and the park have both let go of
    // it.
    const auto leaving = engine::Shared(&entity);
    entity.parkEntityConstruction->Give(sell ? Taking::Sold : Taking::Boxed);
    const uint64_t refund = entity.GetRefundAmount();
    const std::string card = entity.card->identificationName;
    if (!sell && !CardInventory::Instance()->AddParkEntityInBox(entity)) {
        DebugTools::LogError("ParkEditor - " + card + " does not go into the box");
        if (wasInHand) OnParkEntityEditionCanceled();
        return false;
    }
    // Built while the entity can still give its instance number. It stays null for a stored
    // coaster, whose track file is kept.
    const auto track =
        sell && entity.card->cardType == CardTypeEnum::BYO ? std::make_shared<CoasterSaveData>(card, entity.InstanceNumber()) : nullptr;
    if (wasInHand) Release();
    // Release has cleared the selection already if the entity was in the hand; this is for one
    // that was merely selected.
    if (editor->Selection().CurrentParkEntity() == &entity) editor->Selection().UnselectCurrentParkEntity();
    ParkManager::Instance()->RemoveParkEntity(entity, false, isFastRemoval);
    if (sell) {
        ParkManager::SavePark({{SystemManager::Instance(),
                                [track] {
                                    if (track) track->Delete();
                                }},
                               {}});
        Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), refund);
    }
    if (isFastRemoval) return true;  // one of all, who counts them in the end
    AnalyticsWrapper::SendEvent(
        "storeItem",
        {{"storeItemId", card}, {"storeItemSell", sell}, {"storeItemParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    MainHUDView::RefreshEntityRedBadge();
    // Finish starts the connection check itself, so it runs once on either branch.
    if (wasInHand)
        Finish(true);
    else
        editor->ConnectionCheck().StartCheckParkEntitiesConnections();  // the park counts as changed at its end
    return true;
}

// ---- What all ends share

EntityPlacement::Hand EntityPlacement::Release() {
    ShowTrackInRed(false);
    InfluenceSystem::Instance()->StoppedVisualizingParkEntity();
    editor->Selection().UnselectCurrentParkEntity();
    // Every field returns to its default in one step, and the event below goes out only after
    // that. lastNew and shouldReopenMiniGamePopup lie outside the hand and outlast it.
    const Hand released = std::exchange(hand, {});
    if (released.isMoving) EventSystem::Dispatch<ParkEditorEvent::MovingParkEntityEnded>();  // the camera is free again
    return released;
}

// A new coaster has no track yet: it stays selected, and the player is asked for one.
void EntityPlacement::Finish(bool isGoingBackToNormal, const std::shared_ptr<ParkEntity>& newCoaster) {
    if (isGoingBackToNormal) {
        const bool asksForTrack = newCoaster && ParkEditor::GetCurrentParkState() == ParkState::RegularMode;
        UpdateHUD();
        editor->ReturnToPark(asksForTrack);
        if (asksForTrack) {
            // Release has dropped the selection, so the coaster is selected anew for the view that
            // follows.
            editor->Selection().SetCurrentParkEntity(*newCoaster);
            ViewManager::Instance().AddView(View::CoasterCustomizeView, newCoaster);
        }
        // The flag is cleared before the view opens, so one request opens it once. An ending that
        // does not go back to normal leaves it set for a later one.
        if (std::exchange(shouldReopenMiniGamePopup, false)) OpenMiniGameSelectionView();
    }
    editor->ConnectionCheck().StartCheckParkEntitiesConnections();  // last, since it tells everybody what it finds
}

void EntityPlacement::OpenMiniGameSelectionView() { MiniGamesManager::OpenSelection(); }

}  // namespace Kelvane::Orvo
