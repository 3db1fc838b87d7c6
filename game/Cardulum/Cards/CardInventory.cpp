#include "game/Cardulum/Cards/CardInventory.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
bool CardInventory::AddCard(const std::shared_ptr<OwnedCard>& cardToAdd) {
    NOT_BUILT_YET("the player's cards: neither announced nor saved");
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

bool CardInventory::IsOwnedCardsOfPack(const std::string& packId) const {
    const auto row = CardPack::GetCardPackOfPackId(packId);
    if (!row) {
        DebugTools::LogError("Could not find card pack with id: \"" + packId + "\".");
        return true;
    }
    const auto pack = CardPack::CreateCardPack(row);
    return std::ranges::all_of(pack->GetCards(), [](const Card& card) { return card.entityData->IsCardOwned(); });
}
int32_t CardInventory::GetNumberOfColorCardsOwned() const {
    return static_cast<int32_t>(
        std::ranges::count_if(cards, [](const auto& card) { return card->entityData->cardType == CardTypeEnum::Color; }));
}

void CardInventory::SaveCardInventory() { NOT_BUILT_YET("the file of the player's cards"); }

}  // namespace Kelvane::Orvo
