/*
 * Keeps the player's cards in memory, in one shared inventory that is made when it is first asked
 * for. Adding a card also links the card's data back to it, and lookups go by the name in that
 * data.
 */
#include "game/Cardulum/CardInventory.h"

#include "engine/core/PerRun.h"
#include "game/Cardulum/BaseCardData.h"
#include "game/Cardulum/OwnedCard.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
namespace {

engine::PerRun<std::shared_ptr<CardInventory>> instance;

}  // namespace

CardInventory& CardInventory::Instance() {
    if (!*instance) instance = engine::Make<CardInventory>();
    return **instance;
}
// Asks without creating the inventory, unlike Instance.
bool CardInventory::IsInstantiated() { return *instance != nullptr; }

bool CardInventory::AddCard(const std::shared_ptr<OwnedCard>& cardToAdd) {
    NOT_BUILT_YET("the player's cards: neither announced nor saved");
    // Null and a card whose data already counts as owned are refused, so nothing is added twice.
    if (!cardToAdd || cardToAdd->entityData->IsCardOwned()) return false;
    cards.push_back(cardToAdd);
    cardToAdd->entityData->ownedCard = cardToAdd;
    return true;
}

std::shared_ptr<OwnedCard> CardInventory::GetOwnedCardById(const std::string& identificationName) const {
    for (const std::shared_ptr<OwnedCard>& card : cards)
        if (card->entityData->identificationName == identificationName) return card;
    return nullptr;
}

void CardInventory::SaveCardInventory() { NOT_BUILT_YET("the file of the player's cards"); }
// The next call of Instance makes a new inventory.
void CardInventory::Dispose() { instance = nullptr; }

}  // namespace Kelvane::Orvo
