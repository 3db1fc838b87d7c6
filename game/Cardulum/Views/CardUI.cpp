/*
 * Holds the card that a widget shows, the player's copy of it and the number in the box, and works
 * out what placing it costs.
 */
#include "game/Cardulum/Views/CardUI.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Views/CardCostUI.h"

REFLECT(Kelvane::Orvo::CardUI, inBuildMenu, isDraggable)

namespace Kelvane::Orvo {

void CardUI::Initialize(std::shared_ptr<BaseCardData> card, const CardShowing& how) {
    entity = std::move(card);
    ownedCard = entity ? entity->ownedCard : nullptr;
    const CardInventory* const inventory = CardInventory::Instance();
    amountInBox = entity && inventory ? inventory->GetParkEntityAmountAvailableFromBox(entity->identificationName) : 0;
    // Comes last, because the cost widget is handed this card and can read the fields set above.
    if (auto* const cost = Host().Get<CardCostUI>()) cost->Initialize(*this, how.isOpeningCard);
}

uint64_t CardUI::GetPlacingCost(bool isOpeningCard) const {
    // With two in the box an owned card of cost 500 is free, but just drawn from a pack it still
    // costs 500.
    if (!entity || (ownedCard && amountInBox > 0 && !isOpeningCard)) return 0;
    return entity->GetPlacingCost(true);
}
OwnedCard::Limits CardUI::GetPlacingLimitations(int32_t level) const {
    return ownedCard ? ownedCard->GetPlacingLimitations(level) : OwnedCard::Limits{0, 0};
}
int32_t CardUI::GetPlacingNumber() const { return ownedCard ? ownedCard->GetPlacingNumber() : 0; }

}  // namespace Kelvane::Orvo
