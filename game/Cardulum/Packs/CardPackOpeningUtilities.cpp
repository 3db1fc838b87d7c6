/*
 * Gives the player a card pack or an amount of currency and starts the display that goes with it.
 * For cards the order is fixed: find the row, draw the pack, open it into the inventory, then
 * start the ceremony with the same pack. Currency goes to the wallet first and is then announced
 * by a recap event.
 */
#include "game/Cardulum/Packs/CardPackOpeningUtilities.h"

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

// Who gives three packs calls it three times. All cards are the player's before the first ceremony.
void CardPackOpeningUtilities::OpenCardPackWithCeremony(const std::string& packId, const PackCeremonyOptions& options) {
    const auto row = CardPack::GetCardPackOfPackId(packId);
    if (!row) return DebugTools::LogError("There is no card pack \"" + packId + "\"");
    // Tested before drawing, as the opened cards need an inventory to go to.
    if (!CardInventory::HasInstance()) return;
    const auto pack = CardPack::CreateCardPack(row);
    pack->OpenPack(true, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack, options);
}

void CardPackOpeningUtilities::OpenCurrencyPack(CurrencyTypeEnum currency, uint64_t amount, bool isRewardOpening) {
    Wallet* const wallet = Wallet::Instance();
    if (!wallet || amount == 0) return;
    wallet->AddCurrencyOfType(currency, amount);
    RecapCeremonyParameters received;
    // Other currencies are paid as well, but leave these recap fields untouched.
    if (currency == CurrencyTypeEnum::Coin) received.coins = amount;
    if (currency == CurrencyTypeEnum::Ticket) received.tickets = static_cast<int32_t>(amount);
    if (currency == CurrencyTypeEnum::Heart) received.hearts = static_cast<int32_t>(amount);
    if (currency == CurrencyTypeEnum::CorpCoin) received.corpCoins = amount;
    if (isRewardOpening)
        EventSystem::Dispatch<UIEvent::RewardRecapStarted>(received);
    else
        EventSystem::Dispatch<UIEvent::GiftRecapStarted>(received);
}

}  // namespace Kelvane::Orvo
