#include "game/Analytics/AnalyticsWrapper.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void AnalyticsWrapper::SendGameError(GameErrorCode, std::string_view) { NOT_BUILT_YET("reporting errors"); }
void AnalyticsWrapper::SendOnlineResponse(OnlineCall, bool, std::string_view) { NOT_BUILT_YET("reporting calls to the backend"); }
void AnalyticsWrapper::UploadPendingEvents() { NOT_BUILT_YET("sending what waits"); }

}  // namespace Kelvane::Orvo
