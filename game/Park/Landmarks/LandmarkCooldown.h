#pragma once
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"

namespace Kelvane::Orvo {

class Timer;

// How long a landmark rests after it has given something, in game time. What is saved is its start. A clock that was moved back makes it
// begin anew.
class LandmarkCooldown final : public engine::Object {
public:
    explicit LandmarkCooldown(engine::Callback<> onFinished) : onFinished(std::move(onFinished)) {}

    void Start(engine::TimeSpan duration);
    void Restore(const std::string& savedStart, engine::TimeSpan duration);  // empty, unreadable or over: it does not rest
    bool IsActive() const { return timer != nullptr; }
    engine::TimeSpan GetRemainingTime() const;
    std::string GetSavedStart() const;  // empty while it does not rest

private:
    engine::Callback<> onFinished;
    std::shared_ptr<Timer> timer;
    engine::DateTime start;
};

}  // namespace Kelvane::Orvo
