#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

struct CorpMallSaveData;

// What the corporation's mall offers its members: a card for each slot, none twice, drawn each day and whenever somebody pays for it. It lives as
// long as the open main park, where corporations are switched on.
class CorpMall final : public engine::Object, public Manager<CorpMall, Lifetime::Park> {
public:
    struct CorpMallCard {
        std::string cardID;
        int32_t amountLeft = 0;
    };

    CorpMall();                                                                                    // reads its record
    const std::vector<CorpMallCard>& GetGeneratedCorpMallCards() const { return generatedCards; }  // may be fewer than there are slots

    engine::DateTime GetCardGenerationTime() const { return cardGenerationTime; }
    int32_t RerollCount() const { return rerollCount; }

    bool HasBeenDailyReset();  // draws when a new day has begun. Asked before the cards are shown
    engine::TimeSpan GetTimeLeftBeforeDailyReset() const;
    void GenerateNewCards();
    int32_t GetRerollCost() const;
    CurrencyTypeEnum GetRerollCostCurrencyType() const;

    int32_t RefillCard(const std::string& cardID);               // answers how many there are now
    void RemoveCard(const std::string& cardID, int32_t amount);  // so many were bought: raises ObjectiveEnum::PurchaseCorpStationCard

private:
    friend CorpMallSaveData;
    void SaveCorpMallData();

    std::vector<CorpMallCard> generatedCards;
    engine::DateTime cardGenerationTime;
    int32_t rerollCount = 0;  // since the day began
};

}  // namespace Kelvane::Orvo
