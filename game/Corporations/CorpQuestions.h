#pragma once
// How the sources of CorpMembership ask the backend and tell how it went. Each of their tasks takes the manager first: it ends with the
// login that it belongs to.
#include <string>
#include <utility>

#include "engine/core/Task.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Corporations/CorpRefusal.h"
#include "game/Corporations/CorporationManager.h"

namespace Kelvane::Orvo {

// A question to the backend that a task waits for.
template <class Success = void>
using Question = Coroutine<Success, CorpRefusal>;

template <class Success>
CorpRefusal WhyFailed(const Question<Success>& question) {
    return question.HasThrown() ? CorpRefusal::NoAnswer : question.FailureResult();
}

// Asks once more when no answer came. If it was only the answer that was lost, the backend tells the same again: it does nothing twice.
template <class Success = void, class Start>
engine::Task<Question<Success>> AskTwice(Start start) {
    Question<Success> question(start);
    co_await question;
    if (question.HasSucceeded() || WhyFailed(question) != CorpRefusal::NoAnswer) co_return question;
    question = Question<Success>(start);
    co_await question;
    co_return question;
}

// None: it was done.
template <class Success>
MaybeRefused WhyNotDone(const Question<Success>& question) {
    return question.HasSucceeded() ? MaybeRefused() : WhyFailed(question);
}

// As those who read the analytics know it. Empty: nothing stood in the way.
std::string DescribeRefusal(MaybeRefused why);
void ReportDeed(OnlineCall deed, MaybeRefused why, const std::string& groupId);

inline CorporationManager& Corporations() { return *CorporationManager::Instance(); }
inline std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

}  // namespace Kelvane::Orvo
