#pragma once
#include <deque>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Object.h"
#include "game/GameDatabase/Engagement.h"
#include "services/Engagement/EngagementService.h"

namespace Kelvane::Orvo {

class Timer;

// Asks the engagement service at the game's decision points: one question at a time, the others wait in their order. What an answer does
// is up to the derived class.
class DeltaDNAEngagementHandler : public engine::Object {
public:
    DeltaDNAEngagementHandler();
    virtual void Dispose();  // forgets all questions; an answer still on its way is not heard

    void PollDecisionPointEngagement(std::string decisionPointName, Params parameters = {});

    virtual void OnGameParametersReceived(const engine::JsonMap& parameters) = 0;
    // The service has answered, maybe with an error. This and the next call end the question, so that the next one can be asked.
    virtual void OnEngagementRequestCompleted(const Engagement& engagement) = 0;
    // The service was not reached.
    virtual void OnEngagementRequestFailed(std::string_view error, std::string_view decisionPointName) = 0;

protected:
    void ClearActiveEngagement() { activeEngagement = nullptr; }

private:
    void OnTimerTick();
    void ExecuteQueuedEngagement();
    void OnAnswered(Engagement& engagement, const services::EngagementService::Answer& answer);

    std::deque<Engagement> engagementQueue;
    std::shared_ptr<Engagement> activeEngagement;  // the one being asked, or none
    std::shared_ptr<Timer> refreshTimer;
};

}  // namespace Kelvane::Orvo
