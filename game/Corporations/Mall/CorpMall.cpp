/*
 * Draws the mall's offers from weighted table rows, sells them against the wallet and keeps them
 * in a record. The constructor loads tables and record; HasBeenDailyReset has to be called before
 * the offers are read, since it replaces those of a past day. GenerateNewCards serves both the
 * daily draw and the paid one. Paid actions make their changes in the callback given to
 * Wallet::Buy, so that they go with the payment.
 */
#include "game/Corporations/Mall/CorpMall.h"

#include <algorithm>

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Mall/CorpMallSaveData.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

// The bool is there to make Add run during static initialisation. The closing step asks for an
// instance because none is created while the mall is inactive.
static const bool opened = ParkStartUp::Add(
    ParkStage::Systems, 72, Parks::Main,
    [](ParkManager&) {
        if (CorporationManager::IsMallActive()) CorpMall::Create();
    },
    [] {
        if (CorpMall::HasInstance()) CorpMall::Instance()->Dispose();
    });

static const CorpMallDetails& Rules() { return CorporationManager::Instance()->Rules().mall; }
// A negative price counts as 0; cast as it is, -1 would become a huge amount.
static uint64_t Cost(int32_t amount) { return static_cast<uint64_t>(std::max(0, amount)); }

CorpMall::CorpMall() {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    slots = tables.GetInstances<CorpMallCardSlots>();
    dropRates = tables.GetInstances<CorpMallCardDropRate>();
    // GiveTo appends to the still empty list, which is then brought to one entry for each slot, as
    // Purchase uses one index for both. A record of 4 offers with 6 slots gets two empty ones;
    // surplus offers are cut.
    if (const auto record = CorpMallSaveData::LoadSaveData()) record->GiveTo(*this);
    generatedCards.resize(slots.size());  // there may be more by now
}
void CorpMall::Dispose() { save.Finish(); }
void CorpMall::WriteRecord() { CorpMallSaveData::CreateSaveDataObject(*this)->Save(); }

// ---- The day's cards

bool CorpMall::HasBeenDailyReset() {
    if (GetTimeLeftBeforeDailyReset() > engine::TimeSpan()) return false;
    GenerateNewCards();
    // Cleared here and not in GenerateNewCards, because Reroll uses that too and must keep its
    // count. This comes after save.Request(), so the record has to be written later than that
    // call.
    rerollCount = 0;
    return true;
}

engine::TimeSpan CorpMall::GetTimeLeftBeforeDailyReset() const {
    // Without a generation time nothing is left, so HasBeenDailyReset draws at once. The result is
    // negative once the reset time has passed.
    return cardGenerationTime == engine::DateTime() ? engine::TimeSpan() : CorporationManager::GetResetTime(cardGenerationTime) - Now();
}

void CorpMall::GenerateNewCards() {
    std::vector<const CorpMallCardDropRate*> rows;
    for (const CorpMallCardDropRate& row : dropRates) {
        const auto card = CardDatabase::GetCardByIdentificationName(row.cardID);
        // A card with the tag can be drawn only if the player owns it already.
        if (card && card->isIn && (card->IsCardOwned() || !card->HasTag(BaseCardData::PREVENT_CORPORATION_CARD_FROM_DROP_TAG)))
            rows.push_back(&row);
    }
    for (size_t slot = 0; slot < generatedCards.size(); ++slot) {
        // A missing column or a negative weight counts as 0, which keeps the row from being drawn
        // for this slot.
        const auto weight = [slot](const CorpMallCardDropRate* row) {
            return slot < row->cardSlot.size() ? std::max(0, row->cardSlot[slot]) : 0;
        };
        int32_t total = 0;
        for (const auto* const row : rows) total += weight(row);
        // Each row takes its weight off the drawn number, and the one that brings it below 0 wins:
        // with weights 5, 0 and 3, draws 0 to 4 give the first row and 5 to 7 the third. If all
        // weights are 0, the number stays 0, no row is found and the slot is left empty.
        int32_t drawn = RandomNumberGenerator::Range(0, std::max(1, total));
        const auto found = std::ranges::find_if(rows, [&](const auto* row) { return (drawn -= weight(row)) < 0; });
        generatedCards[slot] = found == rows.end() ? CorpMallCard() : CorpMallCard{(*found)->cardID, (*found)->amountAvailable};
        if (found != rows.end()) rows.erase(found);  // none comes twice
    }
    cardGenerationTime = Now();
    save.Request();
}

// ---- What members pay for

int32_t CorpMall::GetRerollCost() const {
    // With a cost of 10, an increment of 5 and a maximum of 30, the first reroll costs 10, the
    // third 20, and the fifth and later ones 30.
    return std::min(Rules().rerollMaxCost, Rules().rerollCost + rerollCount * Rules().rerollCostIncrement);
}
CurrencyTypeEnum CorpMall::GetRerollCostCurrencyType() const { return Rules().currencyType; }

bool CorpMall::Reroll() {
    // The price is worked out before the callback raises the count, so the rise applies from the
    // next reroll on.
    return Wallet::Instance()->Buy({{GetRerollCostCurrencyType(), Cost(GetRerollCost())}}, [this] {
        GenerateNewCards();
        ++rerollCount;
    });
}

bool CorpMall::Refill(size_t slot) {
    CorpMallCard& offer = generatedCards.at(slot);
    const auto* const row = std::ranges::find(dropRates, offer.cardID, &CorpMallCardDropRate::cardID);
    // Refuses an offer whose card has no row in the table, and one that still has copies: a slot
    // must be sold out to be refilled.
    if (row == dropRates.end() || offer.amountLeft > 0) return false;
    const bool isBought = Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, Cost(Rules().refillCost)}}, [&] {
        offer.amountLeft = row->amountAvailable;
        save.Request();
    });
    if (isBought) AnalyticsEvent::SendCorporationEvent("corpMallRefill", {{"corpMallSlot", static_cast<int32_t>(slot) + 1}});
    return isBought;
}

bool CorpMall::Purchase(size_t slot) {
    CorpMallCard& offer = generatedCards.at(slot);
    // Checked before Buy, so that no coins are taken when there is no copy or no known card to
    // give.
    if (offer.amountLeft < 1 || !CardDatabase::GetCardByIdentificationName(offer.cardID)) return false;
    const uint64_t cost = Cost(slots[slot].costQuantity);
    const bool isBought = Wallet::Instance()->Buy({{CurrencyTypeEnum::CorpCoin, cost}}, [&] {
        --offer.amountLeft;
        save.Request();
        Reward{.cards = {{.name = offer.cardID}}}.Give(RewardOrigin::OwnScreen);
    });
    if (!isBought) return false;
    EventSystem::Dispatch<ObjectiveEnum::PurchaseCorpStationCard>(uint64_t{1});
    AnalyticsEvent::SendCorporationEvent(
        "corpMallPurchase", {{"corpMallSlot", static_cast<int32_t>(slot) + 1}, {"corpCoinCurrencyUsed", cost}, {"cardID", offer.cardID}});
    return true;
}

}  // namespace Kelvane::Orvo
