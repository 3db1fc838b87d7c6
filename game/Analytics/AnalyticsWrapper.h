#pragma once
#include <string_view>

#include "game/Analytics/AnalyticsTypes.h"

namespace Kelvane::Orvo {

// What the game tells about itself: errors, and how calls to the backend went.
class AnalyticsWrapper {
public:
    static void SendGameError(GameErrorCode gameErrorCode, std::string_view errorDetails);
    static void SendOnlineResponse(OnlineCall onlineCall, bool isSuccess, std::string_view message);
    static void UploadPendingEvents();
};

}  // namespace Kelvane::Orvo
