// Ceremonies, and cards that are neither bought nor drawn from a pack.
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CardInventory::StartOpenPackCeremony(std::shared_ptr<CardPack>, const PackCeremonyOptions&) {
    NOT_BUILT_YET("the ceremony of an opened pack: its cards are there at once");
}
void CardInventory::StartTradeCardCeremony(std::shared_ptr<CardPack>) { NOT_BUILT_YET("the ceremony of a trade"); }
void CardInventory::StartUpgradeCardCeremony(std::shared_ptr<OwnedCard> card, engine::Callback<OwnedCard&> onClosed) {
    NOT_BUILT_YET("the ceremony of an upgrade: it is over at once");
    CardDatabase::SendCardUpgradeEvent(card);
    onClosed(*card);
}
bool CardInventory::CeremonyLock() { return false; }

bool CardInventory::GiveCard(const std::string& cardID, int32_t amount) {
    const auto card = CardDatabase::GetCardByIdentificationName(cardID);
    if (!card || !HasInstance()) return false;
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = cardID;
    pack->AddCard(card, amount);
    pack->OpenPack(false, *Instance());
    StartTradeCardCeremony(pack);
    return true;
}

}  // namespace Kelvane::Orvo
