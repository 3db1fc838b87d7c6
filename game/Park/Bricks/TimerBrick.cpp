/*
 * Runs the cycle of a currency: a timer counts down, the batch becomes collectable, and Give
 * collects it and begins the next period. While no timer runs, timeInfo holds the seconds left at
 * a certain date. ParkEntered takes the time passed since then off the rest and either offers the
 * batch or starts the timer. A brick that needs a path is stopped and resumed by
 * ConnectionToEntranceChanged.
 */
#include "game/Park/Bricks/TimerBrick.h"

#include <algorithm>
#include <utility>

#include "engine/core/Numbers.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/HUD/ParkEntityIconMarkerTypes.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/ParkEarnings.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<TimerBrick>();

ParkEntityMarker TimerBrick::GetSign() const {
    if (!canBeCollected) return ParkEntityMarker::None;
    return GetGeneratedCurrencyType() == CurrencyTypeEnum::CorpCoin ? ParkEntityMarker::CorpCoins : ParkEntityMarker::Hearts;
}
bool TimerBrick::Give(Taking) {
    if (!canBeCollected) return false;
    ParkEarnings::Collect({.building = &Entity(), .currency = GetGeneratedCurrencyType()}, [this] {
        canBeCollected = false;
        timeInfo = {Now(), GetGenerationTimeInSeconds()};
        // A negative amount would become a huge one when made unsigned.
        return static_cast<uint64_t>(std::max(0, GetGeneratedCurrencyValue()));
    });
    // Without its way no timer starts, but timeInfo already holds the full new period for
    // ParkEntered to take up later.
    if (Entity().ConnectedToEntrance() || !RequiresConnectionToPath()) StartCollectionTimer();
    return false;
}

// ---- Its period

// What needs no way begins to work where it stands; all else with the player's visit.
void TimerBrick::Start() {
    if (!RequiresConnectionToPath()) ParkEntered();
}

void TimerBrick::ParkEntered() {
    hasBegun = true;
    if (timeInfo.GenerationRemainingTimeInSeconds == TimeInfo::DEFAULT_GENERATION_TIME) timeInfo = {Now(), GetGenerationTimeInSeconds()};
    // This can be reached repeatedly, and a running timer or a waiting batch must not be started
    // over.
    if (nextCollectionTimer || canBeCollected || (RequiresConnectionToPath() && !Entity().ConnectedToEntrance())) return;
    const auto passed = engine::ToInteger<int32_t>(std::max(0., (Now() - timeInfo.LastCollectTime).TotalSeconds()));
    // With 600 seconds left and 250 passed, 350 remain. However long the absence, it ends at 0 and
    // yields a single batch.
    timeInfo = {Now(), std::max(0, timeInfo.GenerationRemainingTimeInSeconds - passed)};
    timeInfo.GenerationRemainingTimeInSeconds < 1 ? SetAsCollectable() : StartCollectionTimer();
}

// While the park opens this comes first, and the time since the record counts. Later it stood still without its way.
void TimerBrick::ConnectionToEntranceChanged() {
    if (!RequiresConnectionToPath()) return;
    if (!Entity().ConnectedToEntrance()) return StopTimer();
    // With the date moved to now, ParkEntered finds no time passed and goes on with what StopTimer
    // noted.
    if (hasBegun) timeInfo.LastCollectTime = Now();
    ParkEntered();
}

void TimerBrick::StartCollectionTimer() {
    nextCollectionTimer =
        Timer::CreateTimer(this, &TimerBrick::OnTimerCompleted, engine::TimeSpan::FromSeconds(timeInfo.GenerationRemainingTimeInSeconds));
    nextCollectionTimer->StartGameplayTimer();
}
void TimerBrick::StopTimer() {
    // The member is emptied before the interruption, since a set timer counts as running
    // elsewhere.
    const std::shared_ptr<Timer> timer = std::exchange(nextCollectionTimer, nullptr);
    if (!timer) return;
    timeInfo = {Now(), std::max(0, engine::ToInteger<int32_t>(timer->GetRemainingTime(Now()).TotalSeconds()))};
    timer->Interrupt();
}
void TimerBrick::OnTimerCompleted() {
    nextCollectionTimer = nullptr;
    // With 0 seconds left, a batch that is saved and loaded again is collectable at once in
    // ParkEntered.
    timeInfo = {Now(), 0};
    SetAsCollectable();
}
void TimerBrick::SetAsCollectable() {
    canBeCollected = true;
    Entity().RefreshMarker();
}
void TimerBrick::Dispose() { StopTimer(); }

// ---- Its record

void TimerBrick::LoadDatafromSaveData(const ParkEntitySaveData& record) {
    const std::string& collected = GetGeneratedCurrencyType() == CurrencyTypeEnum::CorpCoin ? record.lastCorpCoinCollectDateTimeString
                                                                                            : record.lastHeartCollectDateTimeString;
    const std::optional<engine::DateTime> date = engine::ParseDate(collected);
    // Without a usable date the time left counts from the moment of loading.
    timeInfo = {date && *date != engine::DateTime::MIN_VALUE ? *date : Now(), record.currencyCollectTimeLeftInSeconds};
}
void TimerBrick::WriteTo(ParkEntitySaveData& record) const {
    const engine::DateTime now = Now();
    // While the timer runs, timeInfo still describes its start, so the record takes the present
    // and the timer's own remaining time.
    const bool isRunning = nextCollectionTimer != nullptr;
    record.lastHeartCollectDateTimeString = record.lastCorpCoinCollectDateTimeString =
        engine::ToText(isRunning ? now : timeInfo.LastCollectTime);
    record.currencyCollectTimeLeftInSeconds =
        isRunning ? std::max(0, engine::ToInteger<int32_t>(nextCollectionTimer->GetRemainingTime(now).TotalSeconds()))
                  : timeInfo.GenerationRemainingTimeInSeconds;
}

}  // namespace Kelvane::Orvo
