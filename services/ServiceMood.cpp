/*
 * Settles a request's outcome at the moment it is made, and then hands it over through the
 * engine's queue, after the set delay if there is one.
 */
#include "services/ServiceMood.h"

#include "engine/core/Lateness.h"
#include "engine/core/Later.h"
#include "engine/core/Task.h"

namespace services {
namespace {

engine::Task<> AnswerAfter(float seconds, int frames, std::function<void()> answer) {
    if (seconds > 0) co_await engine::RealSeconds(seconds);
    while (frames-- > 0) co_await engine::NextFrame();
    engine::Later(std::move(answer));
}

}  // namespace

void ServiceMood::Answer(std::function<void(Outcome)> answer) {
    Outcome outcome = offline ? Outcome::Offline : Outcome::Answered;
    // Offline uses up neither counter, and failures go before lost answers: with one of each, the
    // first request fails and the second is lost.
    if (!offline && failures > 0) {
        --failures;
        outcome = Outcome::Failed;
    } else if (!offline && lostAnswers > 0) {
        --lostAnswers;
        outcome = Outcome::Lost;
    }
    auto call = [answer = std::move(answer), outcome] { answer(outcome); };
    const int frames = engine::Lateness::Frames();
    if (seconds > 0 || frames > 0)
        engine::StartTask(AnswerAfter(seconds, frames, std::move(call)));
    else
        engine::Later(std::move(call));
}

}  // namespace services
