#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/DateTime.h"
#include "game/Park/Bricks/Brick.h"
#include "game/Park/Bricks/Till.h"

namespace Kelvane::Orvo {

// The cash register of a building: its price, and what its guests have paid until the player collects it. It runs while guests can reach
// the building and it is not broken.
class CollectableBrick final : public Brick {
public:
    REFLECTED;
    static constexpr BrickType TYPE{30};
    enum class CollectStatus : int32_t { NotCollectable, Collectable, Full };

    CollectableBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card);

    // ---- Its price. 0: nobody pays and nobody earns.
    int32_t CurrentPrice() const;
    void SetCurrentPrice(int32_t price);
    int32_t GetDefaultPrice() const;
    void ResetPriceToDefault();
    int32_t GetPriceDifference() const { return GetPriceDifference(CurrentPrice()); }
    int32_t GetPriceDifference(int32_t price) const;  // to the default one
    int32_t GetHourlyRevenue() const;

    // ---- The cash
    double Cash() const override { return till.Cash(); }
    CollectStatus IsFilledToCollect() const;
    // Something that counts for its earnings has changed: what came in until now is credited as it was.
    void Settle();
    // Answers the amount, which is in the wallet when this returns. With `shouldDelayLerp` the HUD counts later, for all buildings at once.
    uint64_t CollectCash(bool playVFX, bool shouldDelayLerp = false);
    void FillCash();  // for a lesson or mission that wants some collected. Repairs it too.
    std::optional<engine::DateTime> LastCashCollectDateTime() const { return lastCashCollectDateTime; }  // none while it does not run
    std::optional<engine::DateTime> StorageFullAt() const { return till.FullAt(); }                      // or will be; none if never
    std::optional<engine::DateTime> LastStorageFullDateTime() const { return till.FullSince(); }         // none while there is room
    void ResetControlTimeMembers();                                                                      // it begins anew

    // ---- What those around it do for it
    bool IsInfluencedByInfoBooth() const;
    bool IsInfluencedByCollectorBooth() const;  // which also keeps it from breaking down
    float ThemeRevenueBoost() const;            // a ratio
    bool CanBeAffectedByThemedOrTypeBonus(const ParkEntity& influencingEntity) const;

    // It was connected or cut off, broke down or was repaired. Cash is collected before it is lost, but not from a broken building.
    void EntityAvailabilityStatusChanged();

    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
    void LoadDatafromSaveData(const ParkEntitySaveData& record) override;
    void WriteTo(ParkEntitySaveData& record) const override;
    void ParkEntered() override;  // what was earned meanwhile
    void ConnectionToEntranceChanged() override { EntityAvailabilityStatusChanged(); }
    void CardUpgraded() override;
    void TimePassed() override;  // much around it may have changed, and a ride that was full for too long breaks
    ParkEntityMarker GetSign() const override;
    bool Give(Taking how) override;
    void TakenFromBox() override { till = {}; }

private:
    Till::Flow GetFlow() const;
    void BeforeWrite() { Settle(); }

    Till till;
    int32_t currentPrice = 0;
    std::optional<engine::DateTime> lastCashCollectDateTime;
    std::optional<std::string> savedLastCashCollectDateTime;  // from the record, and saved as it is until the park is entered
    bool isRunningTutorial = false;                           // filled on purpose: nothing is added before it is collected
};

}  // namespace Kelvane::Orvo
