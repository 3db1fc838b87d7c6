/*
 * Finds a pack by its id, opens it into the player's inventory and then passes it on to the
 * ceremony.
 */
#include "game/Cardulum/CardPackOpeningUtilities.h"

#include "game/Cardulum/CardInventory.h"
#include "game/Cardulum/CardPack.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CardPackOpeningUtilities::OpenCardPackWithCeremony(const std::string& packId, int32_t) {
    const auto row = CardPack::GetCardPackOfPackId(packId);
    // An unknown id ends here, before anything is created or opened.
    if (!row) return;
    const auto pack = CardPack::CreateCardPack(row);
    pack->OpenPack(true, CardInventory::Instance());
    RequestCeremony(pack);
}
void CardPackOpeningUtilities::RequestCeremony(const std::shared_ptr<CardPack>&) {
    NOT_BUILT_YET("the ceremony of an opened pack: its cards are there at once");
}

}  // namespace Kelvane::Orvo
