// Ceremonies, and cards that are neither bought nor drawn from a pack.
#include <utility>

#include "engine/app/Engine.h"
#include "engine/core/PerRun.h"
#include "engine/core/TimeZone.h"
#include "engine/files/Preferences.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Player/Account.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Social/Friends/Friends.h"

namespace Kelvane::Orvo {

// Limits `force` to one pack a run: once this is set, a forced call has to wait for the month like
// an unforced one.
static engine::PerRun<bool> isVIPPackGiven;

// The pack has to be open already, as the request only shows it. The kind keeps its default,
// unlike in the requests for upgrades and single cards.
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
// Purchases and gifts use the same kind of ceremony; only the origin tells them apart.
static void ShowSingleCard(std::shared_ptr<CardPack> pack, RewardOrigin origin) {
    const auto request = engine::Make<CeremonyRequest>();
    request->kind = CeremonyRequest::Kind::Trade;
    request->pack = std::move(pack);
    request->origin = origin;
    CardCeremonies::Instance().RequestCeremony(request);
}
void CardInventory::StartTradeCardCeremony(std::shared_ptr<CardPack> pack) { ShowSingleCard(std::move(pack), RewardOrigin::Purchase); }
bool CardInventory::CeremonyLock() { return CardCeremonies::Instance().IsShowing(); }

// The card goes in before the pack is opened, as opening is what hands the contents to the
// inventory. The inventory is dereferenced, so a park must be open; GiveCard checks this with
// HasInstance.
static std::shared_ptr<CardPack> OpenPackOf(const std::string& packId, const std::shared_ptr<BaseCardData>& card, int32_t amount) {
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = packId;
    pack->AddCard(card, amount);
    pack->OpenPack(false, *CardInventory::Instance());
    return pack;
}
bool CardInventory::GiveCard(const std::string& cardID, int32_t amount) {
    const auto card = CardDatabase::GetCardByIdentificationName(cardID);
    if (!card || !HasInstance()) {
        DebugTools::LogError("There is no card \"" + cardID + "\" to give");
        return false;
    }
    ShowSingleCard(OpenPackOf(cardID, card, amount), RewardOrigin::Gift);
    return true;
}

std::shared_ptr<BaseCardData> CardInventory::DrawTradingFairCard(CardRarityEnum cardRarity) {
    // Cards marked excludeFromLandmarks can't be drawn. Drawing changes nothing in the inventory:
    // the caller keeps the card and passes it to GiveTradingFairCard once it is paid for.
    return CardDatabase::GetWeightedRandomCardOfRarity(
        cardRarity, nullptr, nullptr, {.shouldExclude = [](const BaseCardData& card) { return card.excludeFromLandmarks; }});
}
void CardInventory::GiveTradingFairCard(const std::shared_ptr<BaseCardData>& card, int32_t amount) {
    StartTradeCardCeremony(OpenPackOf("tradingFair", card, amount));
}

// ---- For what the player has done elsewhere

bool CardInventory::IsPhotoBoothCardOwned() const { return Contains(CardDatabase::PARK_ENTITY_PHOTO_BOOTH_ID); }
bool CardInventory::ShouldGivePhotoBoothCard() const {
    // Friends may not exist yet, which counts as having none. One friend or a standing connection
    // is enough, and owning the card ends the offer.
    const bool hasFriend = Friends::HasInstance() && !Friends::Instance()->GetIds().empty();
    return (hasFriend || SaveManager::Instance()->FacebookControlIsConnected()) && !IsPhotoBoothCardOwned();
}
void CardInventory::GivePhotoBoothCard(bool showCeremony) {
    const auto card = CardDatabase::GetCardByIdentificationName(CardDatabase::PARK_ENTITY_PHOTO_BOOTH_ID);
    // The ownership test makes a repeated call harmless, so callers need not ask
    // ShouldGivePhotoBoothCard first.
    if (!card || IsPhotoBoothCardOwned()) return;
    // Without a ceremony there is no pack: the card is added directly and the save is requested
    // here. Otherwise opening the pack below hands it over.
    if (!showCeremony) {
        ReceiveNewCard(card, 1);
        return SaveCardInventory();
    }
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = "photo_booth";
    pack->locId = card->locNameId;
    pack->AddCard(card, 1);
    pack->OpenPack(true, *this);
    StartOpenPackCeremony(pack, {.waitsForFreeScreen = true});
}

// Cards that this park does not know wait for one that does.
void CardInventory::GiveSkinCards() {
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = "skin";
    pack->ceremonyPack = "03_Scientist_Box";
    // Ids are sorted three ways. For a list of A (not in the catalogue), B (owned) and C (new), A
    // is kept for later, B is dropped and C goes into the pack. The unknown ids are gathered apart
    // because the loop runs over the account's own list, which must not change meanwhile.
    std::vector<std::string> unknown;
    for (const std::string& id : Account::Instance()->GetRecord().scenarioCardsToGive) {
        const auto card = CardDatabase::GetCardByIdentificationName(id);
        if (!card) unknown.push_back(id);
        if (card && !card->IsCardOwned()) pack->AddCard(card, 1);
    }
    // If nothing new was found, there is no ceremony, but the list is still tidied below.
    if (pack->totalCards > 0) {
        pack->OpenPack(true, *this);
        StartOpenPackCeremony(pack, {.waitsForFreeScreen = true});
    }
    // Clearing comes first, as it would otherwise take away the unknown ids that are put back. It
    // also comes after the pack was opened, so an id leaves the list only once its card was handed
    // over.
    Account::Instance()->ClearScenarioCardsToGive();
    Account::Instance()->AddScenarioCardsToGive(unknown);
}

void CardInventory::GiveMonthlyVIPPack(bool delayed, bool force) {
    constexpr const char* PACK = "Pack_VIP_Collector";
    if (!HasInstance()) return;
    Account& account = *Account::Instance();
    // Local time is used both for the comparison and for the stored dates, so that the two can be
    // compared.
    const engine::DateTime now = engine::TimeZone::Local().ToLocal(TimeManager::Instance().GetDateTime());
    const auto last = account.GetDate(&AccountSaveData::VIPCard);
    // After a pack on 10 March at noon, an unforced call gives nothing up to and including 10
    // April at noon. A forced call on 20 March gives one, but a second in the same run is refused,
    // as the date is then recent. An account without a date gets its pack in either case.
    if ((!force || *isVIPPackGiven) && last && now <= last->AddMonths(1)) return;
    const auto row = CardPack::GetCardPackOfPackId(PACK);
    // The row is looked up before the dates are written, so a missing pack does not use up the
    // month.
    if (!row) return DebugTools::LogError(std::string("There is no card pack \"") + PACK + "\"");

    isVIPPackGiven = true;
    account.SetDate(&AccountSaveData::VIPPopup, now);
    account.SetDate(&AccountSaveData::VIPCard, now);
    engine::Engine::Get().GetPreferences().Delete("VIPPopup");
    const auto pack = CardPack::CreateCardPack(row);
    pack->OpenPack(true, *Instance());
    StartOpenPackCeremony(pack, {.waitsForFreeScreen = delayed});
}

}  // namespace Kelvane::Orvo
