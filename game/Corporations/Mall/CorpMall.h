#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/CorpTables.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Player/WalletTypes.h"
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

struct CorpMallSaveData;

// What the corporation's mall offers its members: a card for each slot, none twice, drawn each day and whenever somebody pays for it. It
// lives as long as the open main park, where corporations are switched on.
class CorpMall final : public engine::Object, public Manager<CorpMall, Lifetime::Park> {
public:
    struct CorpMallCard {
        std::string cardID;  // empty: the slot found none
        int32_t amountLeft = 0;
        bool operator==(const CorpMallCard&) const = default;
    };

    CorpMall();  // reads its record
    void Dispose();
    const TableRows<CorpMallCardSlots>& Slots() const { return slots; }
    const std::vector<CorpMallCard>& GetGeneratedCorpMallCards() const { return generatedCards; }  // by slot

    bool HasBeenDailyReset();  // draws when a new day has begun. Asked before the cards are shown
    engine::TimeSpan GetTimeLeftBeforeDailyReset() const;

    // ---- What members pay for. False, with nothing changed, for who is short of money: the wallet offers more
    bool Reroll();
    int32_t GetRerollCost() const;
    CurrencyTypeEnum GetRerollCostCurrencyType() const;
    bool Refill(size_t slot);
    bool Purchase(size_t slot);  // one copy. Raises ObjectiveEnum::PurchaseCorpStationCard

private:
    friend CorpMallSaveData;
    void GenerateNewCards();
    void WriteRecord();

    TableRows<CorpMallCardSlots> slots;
    TableRows<CorpMallCardDropRate> dropRates;
    std::vector<CorpMallCard> generatedCards;
    engine::DateTime cardGenerationTime;
    int32_t rerollCount = 0;  // since the day began
    LateSave save{{this, &CorpMall::WriteRecord}};
};

}  // namespace Kelvane::Orvo
