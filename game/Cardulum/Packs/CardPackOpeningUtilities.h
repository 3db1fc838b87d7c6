#pragma once
#include <memory>
#include <string>

#include "game/Cardulum/Packs/CardCeremonyTypes.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// Shows the ceremony in which the player opens a pack.
class CardPackOpeningUtilities {
public:
    static void OpenCardPackWithCeremony(const std::string& packId, const PackCeremonyOptions& options = {});
    // ---- Money, with a recap of what the player has received: as a reward, or as a gift
    static void OpenCurrencyPack(CurrencyTypeEnum currency, uint64_t amount, bool isRewardOpening);
    static void OpenTicketsPack(uint64_t ticketsCount, bool isRewardOpening) {
        OpenCurrencyPack(CurrencyTypeEnum::Ticket, ticketsCount, isRewardOpening);
    }
    static void OpenHeartsPack(uint64_t heartsCount, bool isRewardOpening) {
        OpenCurrencyPack(CurrencyTypeEnum::Heart, heartsCount, isRewardOpening);
    }
    static void OpenCoinsPack(uint64_t coinsCount, bool isRewardOpening) {
        OpenCurrencyPack(CurrencyTypeEnum::Coin, coinsCount, isRewardOpening);
    }
    static void OpenCorpCoinsPack(uint64_t corpCoinsCount, bool isRewardOpening) {
        OpenCurrencyPack(CurrencyTypeEnum::CorpCoin, corpCoinsCount, isRewardOpening);
    }
};

}  // namespace Kelvane::Orvo
