#pragma once
#include "game/Analytics/AnalyticsPayload.h"

namespace Kelvane::Orvo {

// Adds what every event tells of the player at the moment it is sent.
class IAnalyticsSuperParameterProvider {
public:
    virtual ~IAnalyticsSuperParameterProvider() = default;
    // In place of entries of the same names.
    virtual void AppendSuperParametersToPayload(AnalyticsPayload& payload) = 0;
};

}  // namespace Kelvane::Orvo
