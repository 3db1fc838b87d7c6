/*
 * Fills the Installed holders with implementations that run in this process, so it has to run
 * before anything asks one of these services for its Instance, which throws until then. The
 * PlayFab client, the chat, the realtime database and the web shop receive one shared Session, and
 * so the same backend and the same player. The store gets the backend's file path and the clock
 * instead, and the others are made without arguments.
 */
#include "services/EmbeddedServices.h"

#include "services/Ads/Offerwall.h"
#include "services/Ads/RewardedVideos.h"
#include "services/Analytics/AnalyticsService.h"
#include "services/Attribution/AttributionService.h"
#include "services/Chat/EmbeddedChat.h"
#include "services/Consent/AdConsent.h"
#include "services/CrashReports/CrashReports.h"
#include "services/Engagement/EngagementService.h"
#include "services/Notifications/LocalNotifications.h"
#include "services/Notifications/PushMessages.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "services/RealtimeDatabase/EmbeddedRealtimeDatabase.h"
#include "services/SignIn/SignInNetwork.h"
#include "services/Store/PlatformStore.h"
#include "services/Support/CustomerSupport.h"
#include "services/Web/WebRequests.h"
#include "services/WebShop/EmbeddedWebShop.h"

void services::InstallEmbeddedServices(const std::string& backendFile, std::function<engine::DateTime()> now, bool hasNeighbours) {
    // The clock is copied here because the store still needs it below. The player starts empty,
    // and a chat connection made in that state ends as Disconnected.
    const auto session = std::make_shared<Session>(Session{std::make_shared<Backend>(backendFile, now), ""});
    session->backend->hasNeighbours = hasNeighbours;
    PlayFabClientAPI::Install(std::make_unique<EmbeddedPlayFab>(session));
    ChatService::Install(std::make_unique<EmbeddedChat>(session));
    RealtimeDatabase::Install(std::make_unique<EmbeddedRealtimeDatabase>(session));
    WebShop::Install(std::make_unique<EmbeddedWebShop>(session));
    // The last use of the clock, so it can be moved; a use added below would find it moved from.
    PlatformStore::Install(std::make_unique<EmbeddedStore>(backendFile, std::move(now)));
    WebRequests::Install(std::make_unique<EmbeddedWeb>());
    RewardedVideos::Install(std::make_unique<EmbeddedVideos>());
    Offerwall::Install(std::make_unique<EmbeddedOfferwall>());
    AdConsent::Install(std::make_unique<EmbeddedConsent>());
    GamingNetwork::Install(std::make_unique<EmbeddedNetwork<GamingNetwork>>());
    SocialNetwork::Install(std::make_unique<EmbeddedNetwork<SocialNetwork>>());
    AppleNetwork::Install(std::make_unique<EmbeddedNetwork<AppleNetwork>>());
    LocalNotifications::Install(std::make_unique<EmbeddedNotifications>());
    // The class itself, as it has no abstract calls, only two callback lists.
    PushMessages::Install(std::make_unique<PushMessages>());
    CustomerSupport::Install(std::make_unique<EmbeddedSupport>());
    AnalyticsService::Install(std::make_unique<EmbeddedAnalytics>());
    AttributionService::Install(std::make_unique<EmbeddedAttribution>());
    CrashReports::Install(std::make_unique<EmbeddedCrashReports>());
    EngagementService::Install(std::make_unique<EmbeddedEngagement>());
}
