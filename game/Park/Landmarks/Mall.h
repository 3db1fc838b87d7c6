#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

class CardPack;
struct BaseCardData;
struct LandmarksSaveData;

// Sells single cards: four that change each day, and one for the weekends of double rewards. Each copy makes the next one dearer.
class Mall final : public engine::Object {
public:
    static constexpr int32_t SLOT_COUNT = 5, WEEK_CARD_INDEX = 4;
    static void OpenMall();

    bool LoadMall(const LandmarksSaveData& record);  // true when it has drawn new cards, which are to be saved
    void WriteTo(LandmarksSaveData& record) const;

    bool Refresh();  // draws what is due. Called before the cards are shown; true when some are new
    std::shared_ptr<BaseCardData> GetCard(int32_t slot) const;  // none: nothing on offer
    int32_t GetCost(int32_t slot) const;                        // -1: it cannot be bought
    CurrencyTypeEnum GetCostType(int32_t slot) const;
    // Tells the player why not. The card is in the inventory when this returns true.
    bool Purchase(int32_t slot);

    // Four new cards for tickets, once the player has agreed. `onAnswer` hears whether they came.
    int32_t GetRerollCost() const;  // -1: not today
    void RerollConfirmation(engine::Callback<bool> onAnswer);
    engine::TimeSpan GetRerollEndsIn() const;  // to midnight, when new ones come by themselves

private:
    struct Offer {
        std::string cardId;
        int32_t purchases = 0;  // since it was drawn
    };
    // The rarities that a slot may bring, in season or not, and how likely each is.
    class WeightedRandomSlot;
    static WeightedRandomSlot DetermineSlotProbability(int32_t slot);
    void Generate(int32_t slot, CardPack& others);
    void GenerateDay();
    void GenerateWeek();
    void ReportRefresh(int32_t cost) const;
    void GiveCard(const std::shared_ptr<BaseCardData>& card);

    std::array<Offer, SLOT_COUNT> offers;
    int32_t rerolls = -1;  // today; -1 before the first day
    engine::DateTime dayEndsInTime, doubleRewardEventInTime;
};

}  // namespace Kelvane::Orvo
