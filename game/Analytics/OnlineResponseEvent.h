#pragma once
#include <bitset>
#include <string_view>

#include "game/Analytics/AnalyticsTypes.h"

namespace Kelvane::Orvo {

// Which events tell how the calls to the backend went. Each kind of call tells of one success and one failure a run.
class OnlineResponseEvent {
public:
    static constexpr size_t CALL_COUNT = static_cast<size_t>(OnlineCall::VisitPark) + 1;

    // The event to send for this outcome; empty when the run has had it.
    std::string_view TakeEvent(OnlineCall call, bool isSuccess);

private:
    std::bitset<CALL_COUNT> successResponseSent, failureResponseSent;
};

}  // namespace Kelvane::Orvo
