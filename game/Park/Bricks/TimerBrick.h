#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/DateTime.h"
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

class Timer;
enum class CurrencyTypeEnum : int32_t;

// Makes a batch of a currency in each period, also while the game is closed. The next period begins when the player has collected. Where it
// needs a path it stands still without one.
class TimerBrick : public Brick {
public:
    static constexpr BrickType TYPE{270};
    using Brick::Brick;

    bool CanBeCollected() const { return canBeCollected; }

    struct TimeInfo {
        static constexpr int32_t DEFAULT_GENERATION_TIME = -1;               // never started
        engine::DateTime LastCollectTime;                                    // or when it stood still
        int32_t GenerationRemainingTimeInSeconds = DEFAULT_GENERATION_TIME;  // at that time
    };

    void LoadDatafromSaveData(const ParkEntitySaveData& record) override;
    void WriteTo(ParkEntitySaveData& record) const override;
    void Start() override;
    void ParkEntered() override;
    void ConnectionToEntranceChanged() override;
    ParkEntityMarker GetSign() const override;
    bool Give(Taking how) override;
    void Dispose() override;

protected:
    virtual int32_t GetGenerationTimeInSeconds() const = 0;
    virtual int32_t GetGeneratedCurrencyValue() const = 0;
    virtual CurrencyTypeEnum GetGeneratedCurrencyType() const = 0;  // also says which icon calls the player
    virtual bool RequiresConnectionToPath() const { return true; }

private:
    void StartCollectionTimer();
    void StopTimer();
    void OnTimerCompleted();
    void SetAsCollectable();

    std::shared_ptr<Timer> nextCollectionTimer;  // none while it stands still
    TimeInfo timeInfo;
    bool hasBegun = false, canBeCollected = false;
};

}  // namespace Kelvane::Orvo
