// Ceremonies, and cards that are neither bought nor drawn from a pack.
#include <utility>

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {

void CardInventory::StartOpenPackCeremony(std::shared_ptr<CardPack> pack, const PackCeremonyOptions& options) {
    const auto request = engine::Make<CeremonyRequest>();
    request->pack = std::move(pack);
    request->options = options;
    CardCeremonies::Instance().RequestCeremony(request);
}
void CardInventory::StartUpgradeCardCeremony(std::shared_ptr<OwnedCard> card, engine::Callback<OwnedCard&> onClosed) {
    const auto request = engine::Make<CeremonyRequest>();
    request->kind = CeremonyRequest::Kind::Upgrade;
    request->card = std::move(card);
    request->onClosed = std::move(onClosed);
    CardCeremonies::Instance().RequestCeremony(request);
}
void CardInventory::StartTradeCardCeremony(std::shared_ptr<CardPack> pack) {
    const auto request = engine::Make<CeremonyRequest>();
    request->kind = CeremonyRequest::Kind::Trade;
    request->pack = std::move(pack);
    CardCeremonies::Instance().RequestCeremony(request);
}
bool CardInventory::CeremonyLock() { return CardCeremonies::Instance().IsShowing(); }

static void GiveInTrade(const std::string& packId, const std::shared_ptr<BaseCardData>& card, int32_t amount) {
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = packId;
    pack->AddCard(card, amount);
    pack->OpenPack(false, *CardInventory::Instance());
    CardInventory::StartTradeCardCeremony(pack);
}
bool CardInventory::GiveCard(const std::string& cardID, int32_t amount) {
    const auto card = CardDatabase::GetCardByIdentificationName(cardID);
    if (!card || !HasInstance()) {
        DebugTools::LogError("There is no card \"" + cardID + "\" to give");
        return false;
    }
    GiveInTrade(cardID, card, amount);
    return true;
}

std::shared_ptr<BaseCardData> CardInventory::DrawTradingFairCard(CardRarityEnum cardRarity) {
    return CardDatabase::GetWeightedRandomCardOfRarity(cardRarity, nullptr, nullptr,
                                                       {.shouldExclude = [](const BaseCardData& card) { return card.excludeFromLandmarks; }});
}
void CardInventory::GiveTradingFairCard(const std::shared_ptr<BaseCardData>& card, int32_t amount) {
    GiveInTrade("tradingFair", card, amount);
}

}  // namespace Kelvane::Orvo
