#pragma once
#include <optional>

#include "game/Analytics/AnalyticsWrapper.h"

namespace Kelvane::Orvo {

// Reports one kind of error a limited number of times a run, or for a share of the players. Kept as an engine::PerRun.
class GameErrorSender {
public:
    explicit GameErrorSender(std::optional<int> maxErrorCount, std::optional<float> errorSampleRate = {})
        : maxSendCount(maxErrorCount), sampleRate(errorSampleRate) {}

    void Send(GameErrorCode gameErrorCode, std::string_view errorDetails) {
        if (maxSendCount && sendCount++ >= *maxSendCount) return;
        AnalyticsWrapper::SendGameErrorWithSamplingRate(gameErrorCode, errorDetails, sampleRate.value_or(1));
    }

private:
    std::optional<int> maxSendCount;
    std::optional<float> sampleRate;
    int sendCount = 0;
};

}  // namespace Kelvane::Orvo
