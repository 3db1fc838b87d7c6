/*
 * Sends queued questions to the engagement service one by one. PollDecisionPointEngagement only
 * queues; the timer's tick sends the next when none is active. OnAnswered sorts the result into
 * failed or completed, and the derived class has to call ClearActiveEngagement in both cases, or
 * the queue stands still.
 */
#include "game/Engagement/DeltaDNAEngagementHandler.h"

#include "game/Core/Time/Timer.h"

namespace Kelvane::Orvo {

using services::EngagementService;

DeltaDNAEngagementHandler::DeltaDNAEngagementHandler() : refreshTimer(Timer::CreateUpdater(this, &DeltaDNAEngagementHandler::OnTimerTick)) {
    refreshTimer->StartGameplayTimer();
}

void DeltaDNAEngagementHandler::Dispose() {
    refreshTimer = nullptr;
    engagementQueue.clear();
    ClearActiveEngagement();
}

void DeltaDNAEngagementHandler::PollDecisionPointEngagement(std::string decisionPointName, Params parameters) {
    engagementQueue.emplace_back(std::move(decisionPointName), std::move(parameters));
}

void DeltaDNAEngagementHandler::OnTimerTick() {
    if (!activeEngagement && !engagementQueue.empty()) ExecuteQueuedEngagement();
}

void DeltaDNAEngagementHandler::ExecuteQueuedEngagement() {
    const auto engagement = std::make_shared<Engagement>(std::move(engagementQueue.front()));
    engagementQueue.pop_front();
    // Set before the request goes out, so that even an answer given at once finds its question
    // active.
    activeEngagement = engagement;
    const auto onAnswered = [=, this](const EngagementService::Answer& answer) {
        // An answer counts only while its question is the active one; after Dispose it is dropped.
        // The lambda's own pointer keeps the question alive when the derived class clears the
        // active one during the call.
        if (engagement == activeEngagement) OnAnswered(*engagement, answer);
    };
    EngagementService::Instance().Request(engine::WriteJson(engagement->AsDictionary()), {this, onAnswered});
}

void DeltaDNAEngagementHandler::OnAnswered(Engagement& engagement, const EngagementService::Answer& answer) {
    // Status 0 stands for a service that was not reached; every other code, even one for an error,
    // goes on as an answer.
    if (answer.statusCode == 0) return OnEngagementRequestFailed(answer.error, engagement.DecisionPoint());
    engagement.StatusCode = answer.statusCode;
    engagement.SetRaw(answer.raw);
    engagement.Error = answer.error;
    // A text that can't be read is an error, not an answer without parameters.
    if (answer.error.empty()) engine::ParseJson(answer.raw, &engagement.Error);
    OnEngagementRequestCompleted(engagement);
}

}  // namespace Kelvane::Orvo
