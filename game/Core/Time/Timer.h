#pragma once
#include <memory>
#include <source_location>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"

namespace Kelvane::Orvo {

// Calls its owner when a duration of game time has run out, or on every update of the game clock. Whoever makes it keeps it: dropped, it
// stops. It is made stopped and may be started again and again.
//
//   timer = Timer::CreateTimer(this, &Shop::OnOfferOver, TimeSpan::FromMinutes(5));
//   timer->StartGameplayTimer();
class Timer final : public engine::Object {
public:
    static constexpr engine::TimeSpan INFINITE_DURATION = engine::TimeSpan::MAX_VALUE;

    struct TimerParameters {
        engine::Ref<const engine::Object> Owner;
        engine::Callback<> Callback;  // one of the two is set
        engine::Callback<engine::DateTime> CallbackWithTime;
        engine::TimeSpan Duration;
        bool OnlyCallOnDeplete = true;  // false: an updater
        bool InfiniteDuration = false;
        std::string CallerFilePath;  // for error lines
    };

    // `operation` is one of the owner's or a lambda, without arguments or with the current time.
    template <class T, class Operation>
    static std::shared_ptr<Timer> CreateTimer(T* owner, Operation operation, engine::TimeSpan duration,
                                              const std::source_location& caller = std::source_location::current()) {
        TimerParameters data{.Owner = owner, .Duration = duration, .CallerFilePath = caller.file_name()};
        if constexpr (std::is_constructible_v<engine::Callback<>, T*, Operation>)
            data.Callback = {owner, std::move(operation)};
        else
            data.CallbackWithTime = {owner, std::move(operation)};
        return engine::Make<Timer>(std::move(data));
    }
    template <class T, class Operation>
    static std::shared_ptr<Timer> CreateUpdater(T* owner, Operation operation,
                                                const std::source_location& caller = std::source_location::current()) {
        return engine::Make<Timer>(TimerParameters{.Owner = owner,
                                                   .Callback = {owner, std::move(operation)},
                                                   .Duration = INFINITE_DURATION,
                                                   .OnlyCallOnDeplete = false,
                                                   .CallerFilePath = caller.file_name()});
    }
    explicit Timer(TimerParameters data);

    void StartGameplayTimer();  // from now, in game time
    void StartTimer(engine::DateTime from);
    void Interrupt();

    bool IsActive() const;
    bool IsDepleted(engine::DateTime currentTime) const { return GetRemainingTime(currentTime) <= engine::TimeSpan::ZERO; }
    engine::TimeSpan GetRemainingTime(engine::DateTime currentTime) const;  // below zero once overdue
    // A running timer goes on with it. Overdue then, it fires at the next update.
    void SetNewDuration(engine::TimeSpan duration);
    bool OnlyCallOnDeplete() const { return timerData.OnlyCallOnDeplete; }
    const std::string& GetCallerFilePath() const { return timerData.CallerFilePath; }
    const TimerParameters& Parameters() const { return timerData; }

    // The timer manager's side of it. Answers false when the owner is gone.
    bool TryCallCallback(engine::DateTime currentTime);

private:
    engine::DateTime startTime;
    TimerParameters timerData;
    bool isOwnerInScene;
};

}  // namespace Kelvane::Orvo
