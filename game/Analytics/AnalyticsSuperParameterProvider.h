#pragma once
#include <string>

#include "game/Analytics/IAnalyticsSuperParameterProvider.h"

namespace Kelvane::Orvo {

class DiagnosticHandler;

// What every event tells of the player at the moment it is sent: level, place, park, money, rank in the corporation, experts at work. The
// crash reports tell the same.
class AnalyticsSuperParameterProvider final : public IAnalyticsSuperParameterProvider {
public:
    void AppendSuperParametersToPayload(AnalyticsPayload& payload) override;  // without what nobody knows now, such as a park on the map
    static void AddTo(DiagnosticHandler& crashReports);
    static void StartAnalytics(const std::string& userId);  // whose events tell all this. Once it has begun, later calls do nothing
};

}  // namespace Kelvane::Orvo
