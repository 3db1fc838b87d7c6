#include "services/EmbeddedServices.h"

#include "services/Analytics/AnalyticsService.h"
#include "services/Attribution/AttributionService.h"
#include "services/CrashReports/CrashReports.h"
#include "services/Engagement/EngagementService.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "services/Store/PlatformStore.h"
#include "services/Web/WebRequests.h"

void services::InstallEmbeddedServices(const std::string& backendFile, std::function<engine::DateTime()> now) {
    PlayFabClientAPI::Install(std::make_unique<EmbeddedPlayFab>(backendFile, std::move(now)));
    WebRequests::Install(std::make_unique<EmbeddedWeb>());
    PlatformStore::Install(std::make_unique<EmbeddedStore>());
    AnalyticsService::Install(std::make_unique<EmbeddedAnalytics>());
    AttributionService::Install(std::make_unique<EmbeddedAttribution>());
    CrashReports::Install(std::make_unique<EmbeddedCrashReports>());
    EngagementService::Install(std::make_unique<EmbeddedEngagement>());
}
