#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Player/RewardTypes.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

class CardPack;
class SpinWheelData;
struct BaseCardData;
struct Price;
struct SpinWheelSaveData;
struct SpinWheelSlotData;

// One prize. A card or pack is named, a currency is counted.
struct SpinWheelSlot {
    bool isUsed = false;  // it was won
    float value = 0;
    std::string identificationName;
    RewardEnum rewardType{};
};

// A wheel of prizes, each of which can be won once. When all are won, and at the end of the day, there is a new wheel.
class SpinWheel : public engine::Object {
public:
    void Load(const SpinWheelSaveData& record);  // one that does not fit the tables any more is forgotten
    SpinWheelSaveData GetRecord() const;

    // ---- The wheel
    const SpinWheelData& WheelData() const { return *wheelData; }
    const std::vector<SpinWheelSlot>& Slots() const { return slots; }
    int32_t NumberSlotsUsed() const;
    bool IsWheelCompleted() const { return NumberSlotsUsed() == static_cast<int32_t>(slots.size()); }  // also without one
    bool ShouldGenerateDailyWheel() const;
    void GenerateWheel();
    void UpdateNextWheelRefreshTime();           // to the coming midnight
    engine::TimeSpan GetWheelRefreshIn() const;  // until then
    const std::string& SpecialPackIdentificationName() const {
        return specialPackIdentificationName;
    }  // of the wheel's special pack, or empty

    // ---- A spin, in this order. The prize is the player's with the second step.
    virtual bool CanSpin() const = 0;  // tells the player why not
    virtual int32_t SpinCost() const = 0;
    std::optional<size_t> GetRandomReward();  // pays, draws a prize and gives it. Whoever shows it holds the counters until then
    // Lets the prize fly from its place on the wheel to its counter, or waits while its cards are shown.
    engine::Task<> GiveRandomReward(engine::Vector3 from);

    virtual Price GetPrice() const = 0;

protected:
    explicit SpinWheel(std::shared_ptr<const SpinWheelData> data) : wheelData(std::move(data)) {}
    virtual void Save() = 0;

private:
    struct Prize {
        CurrencyTypeEnum currency{};  // None: cards
        uint64_t amountBefore = 0;
        std::shared_ptr<CardPack> packToOpen;  // it is open already
    };
    SpinWheelSlot CreateSlot(const SpinWheelSlotData& row, std::vector<std::string>& cardsAlreadyPicked);
    SpinWheelSlot WithPrize(SpinWheelSlot slot) const;  // tickets in place of a card or pack that the game doesn't know
    std::shared_ptr<BaseCardData> GetRandomCard(CardRarityEnum rarity, const std::vector<std::string>& cardsAlreadyPicked) const;
    CardRarityEnum GetRandomRarity() const;
    std::string GetRandomSpecialPackName() const;
    float GetAquaCoinsAmount() const;
    std::shared_ptr<CardPack> GenerateCardPark(const SpinWheelSlot& slot) const;  // none for one that the game knows no more
    size_t DrawSlot() const;
    void GivePrize(const SpinWheelSlot& slot);
    void BalanceRewardsWeight(size_t index);  // it is won: the others become likelier

    std::shared_ptr<const SpinWheelData> wheelData;
    std::vector<SpinWheelSlot> slots;
    std::vector<float> slotWeights;
    std::string specialPackIdentificationName;
    engine::DateTime dayEndsInTime;
    std::optional<Prize> lastPrize;
};

}  // namespace Kelvane::Orvo
