/*
 * Answers questions about the player's cards and the buildings in the park, and points the camera
 * at a place. It keeps no state: each call asks the managers anew, so an answer holds for that
 * moment. A missing park or inventory leads to false, an empty list or nullptr instead of an
 * error. HasConnected and FindBuilding search the list that Placed returns, and FindMispricedRide
 * applies IsMispriced to one ride after the other.
 */
#include "game/Tutorial/TutorialPark.h"

#include <algorithm>

#include "engine/ui/RectTransform.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

static ParkEntityList Placed(const std::string& card) {
    // The empty list spares the callers a check: any_of then gives false, and FindBuilding returns
    // nullptr.
    return Park::Instance() ? Park::Instance()->GetParkEntitiesById(card) : ParkEntityList();
}

bool TutorialPark::Owns(const std::string& card) { return CardInventory::HasInstance() && CardInventory::Instance()->Contains(card); }
bool TutorialPark::CanPlace(const std::string& card) {
    const auto owned = CardInventory::HasInstance() ? CardInventory::Instance()->GetOwnedCardById(card) : nullptr;
    // Stays null for a card that is no coaster, which then skips the question about missing parts.
    const auto* const coaster = owned ? dynamic_cast<const BaseCoasterData*>(owned->entityData.get()) : nullptr;
    // owned has to be checked first, since the price is read through it. The search for room comes
    // last, when parts and coins are settled.
    if (!owned || (coaster && coaster->IsCoasterIncompleted()) ||
        !Wallet::Instance()->HasEnough(CurrencyTypeEnum::Coin, owned->entityData->GetPlacingCost(false)))
        return false;
    // For a coaster, the size that needs room is that of its station.
    const auto* const building = coaster ? static_cast<const BaseParkEntityData*>(coaster->station.get())
                                         : dynamic_cast<const BaseParkEntityData*>(owned->entityData.get());
    // A card that is no building needs no room. Without a world, room can't be judged, and the
    // answer rests on the card, its parts and the coins.
    return !building || !World::Instance() || World::Instance()->CanFindAvailableSpaceForEntity(building->GetSize());
}
bool TutorialPark::HasPlaced(const std::string& card) { return Park::Instance() && Park::Instance()->HasPlacedItem(card); }
bool TutorialPark::HasConnected(const std::string& card) {
    // One connected building suffices: with two of a card and a way to just the second, this is
    // true.
    return std::ranges::any_of(Placed(card), [](const auto& entity) { return entity->ConnectedToEntrance(); });
}
std::shared_ptr<ParkEntity> TutorialPark::FindBuilding(const std::string& card) {
    const ParkEntityList found = Placed(card);
    return found.empty() ? nullptr : found.front();
}

bool TutorialPark::IsMispriced(const ParkEntity& ride) {
    const auto* const brick = ride.GetBrick<CollectableBrick>();
    const auto band = brick ? SimulationParameters::GetRidePriceBonus(static_cast<float>(brick->GetPriceDifference())) : std::nullopt;
    // A ride without the brick, or with a price difference that has no band, isn't mispriced. With
    // a band, every status but GoodValue counts.
    return band && band->status != EntrancePriceBonusTypeEnum::GoodValue;
}
std::shared_ptr<ParkEntity> TutorialPark::FindMispricedRide() {
    if (!Park::Instance()) return nullptr;
    // Held in a local because found points into it. The result is a shared pointer of its own and
    // outlasts the list.
    const auto rides = Park::Instance()->GetAllFlatRides();
    const auto found = std::ranges::find_if(rides, [](const auto& ride) { return IsMispriced(*ride); });
    return found == rides.end() ? nullptr : *found;
}

engine::RectTransform* TutorialPark::FindIcon(const ParkEntity& entity) {
    const auto icons = ParkEntitiesIconMarkerManager::Instance();
    const ParkEntityIconMarker* const icon = icons ? icons->GetIconMarker(entity) : nullptr;
    // An icon outside the view counts as none, so that nothing points to a spot the player can't
    // see.
    return icon && icon->IsVisibleOnScreen() ? icon->Rect() : nullptr;
}

void TutorialPark::LookAt(const engine::Vector3& place, float distance) {
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    if (!camera) return;
    // The camera's destination lies on the ground plane: (5, 2, 9) becomes (5, 9), and the height
    // is dropped.
    camera->SetDestinationPosition({place.x, place.z});
    camera->SetZoomDistance(distance);
    camera->SetRotation(0);
}
void TutorialPark::LookAt(const ParkEntity& entity, float distance) { LookAt(entity.GetPositionForIconMarker(), distance); }

}  // namespace Kelvane::Orvo
