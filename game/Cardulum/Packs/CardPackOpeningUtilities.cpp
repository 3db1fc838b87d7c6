#include "game/Cardulum/Packs/CardPackOpeningUtilities.h"

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Wallet.h"

namespace Kelvane::Orvo {

void CardPackOpeningUtilities::OpenCardPackWithCeremony(const std::string& packId, int32_t) {
    const auto row = CardPack::GetCardPackOfPackId(packId);
    if (!row || !CardInventory::HasInstance()) return;
    const auto pack = CardPack::CreateCardPack(row);
    pack->OpenPack(true, *CardInventory::Instance());
    RequestCeremony(pack);
}
void CardPackOpeningUtilities::OpenCurrencyPack(CurrencyTypeEnum currency, uint64_t amount, bool isRewardOpening) {
    Wallet* const wallet = Wallet::Instance();
    if (!wallet || amount == 0) return;
    wallet->AddCurrencyOfType(currency, amount);
    CardInventory::RecapCeremonyParameters received;
    if (currency == CurrencyTypeEnum::Coin) received.coins = amount;
    if (currency == CurrencyTypeEnum::Ticket) received.tickets = static_cast<int32_t>(amount);
    if (currency == CurrencyTypeEnum::Heart) received.hearts = static_cast<int32_t>(amount);
    if (isRewardOpening)
        EventSystem::Dispatch<UIEvent::RewardRecapStarted>(received);
    else
        EventSystem::Dispatch<UIEvent::GiftRecapStarted>(received);
}
void CardPackOpeningUtilities::RequestCeremony(const std::shared_ptr<CardPack>&) {
    NOT_BUILT_YET("the ceremony of an opened pack: its cards are there at once");
}

}  // namespace Kelvane::Orvo
