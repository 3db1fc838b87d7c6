/*
 * Events pass a gate and then a queue: Send asks MaySend, lets the provider add its parameters,
 * and ForceSendRawEvent puts the result into pendingEvents, which SendPendingEvents empties into
 * the analytics service. The senders are static, so all of them work on the one per-run state
 * below. Initialize sets up the service, the allow-list and the attribution, opens the gate, and
 * then sends what was kept: the raw queue first, the online responses after it. Corrupted-save
 * reports made earlier stay in a map of their own until a caller reads and clears them.
 */
#include "game/Analytics/AnalyticsWrapper.h"

#include <deque>
#include <optional>

#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "game/Analytics/ConversionValuesHandler.h"
#include "game/Analytics/EventDatabase.h"
#include "game/Analytics/IAnalyticsSuperParameterProvider.h"
#include "game/Analytics/OnlineResponseEvent.h"
#include "game/Analytics/QuelmAnalyticsService.h"
#include "game/Analytics/TelemetrySampling.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Player/Account.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "services/Attribution/AttributionService.h"

namespace Kelvane::Orvo {
namespace {

constexpr int SAMPLING_PRECISION_IN_BITS = 8;
// MaySend compares this with the player's own rate, so 0.01 lets a failure report through only for
// players at 0.01 or below.
constexpr float SERVICE_ERROR_SAMPLING_RATE = 0.01f;

// The arguments of a SendOnlineResponse call that came before Initialize, kept to repeat the call.
struct OnlineResponse {
    OnlineCall onlineCall;
    bool isSuccess;
    AnalyticsPayload payload;
};

struct State {
    // The constructor sets the first flag and Initialize the second. Between the two, raw events
    // and online responses are kept, while SendEvent and its kin drop theirs.
    bool wasCreated = false, canSendEvents = false;
    bool isReportingFailure = false;
    std::shared_ptr<IGameDataProvider> gameDataProvider;
    std::shared_ptr<IAnalyticsSuperParameterProvider> superParameterProvider;
    // Empty until Initialize, and afterwards too if starting it threw, so canSendEvents doesn't
    // imply a service and each use checks for itself.
    std::optional<QuelmAnalyticsService> analyticsService;
    EventDatabase eventDatabase;
    OnlineResponseEvent onlineResponseEvents;
    std::deque<std::pair<std::string, AnalyticsPayload>> pendingEvents;
    std::vector<OnlineResponse> prematureEvents;
    engine::OrderedMap<std::string, std::string> corruptedSaveEvents;
    engine::CallbackList<> eventQueued;
};
engine::PerRun<State> state;

enum class AllowList { Ask, Skip };

// Decides for one event: the gate must be open, the allow-list must have the name unless it is
// skipped, and the player's rate must not exceed samplingRate. With a samplingRate of 0.25, a
// player at 0.2 passes and one at 0.3 doesn't.
bool MaySend(const std::string& eventName, AllowList allowList, float samplingRate) {
    if (!state->canSendEvents) return false;
    if (allowList == AllowList::Ask && !state->eventDatabase.IsActive(eventName)) return false;
    const PlayerBasicInfo* const info = PlayerBasicInfo::Instance();
    const float player = TelemetrySampling::GetPlayerSpecificTestRate(info ? info->PlayfabId() : "", SAMPLING_PRECISION_IN_BITS);
    // This needs its own case: -1 is below every valid sampling rate, so the comparison below
    // would let all such players through.
    if (player == -1) return allowList == AllowList::Skip;  // what must be told is told also of who can't log in
    return player <= samplingRate;
}

// The report of a failure goes through the same service, so a failure of that report is only logged.
void ReportServiceFailure(const std::string& eventName, const char* reason) {
    DebugTools::LogError("Exception thrown while trying to send event \"" + eventName + "\". Will send a game error event.");
    // The exchange returns the old value, so only the outermost failure goes on to send a
    // gameError. That report drains the same queue, and whatever fails meanwhile comes back here,
    // finds true and stops, which ends the recursion.
    if (std::exchange(state->isReportingFailure, true)) return;
    AnalyticsWrapper::SendGameErrorWithSamplingRate(GameErrorCode::Events, reason, SERVICE_ERROR_SAMPLING_RATE);
    state->isReportingFailure = false;
}

// What is sent meanwhile joins the queue. Before the service has been started, it waits there.
void SendPendingEvents() {
    // The queue is looked at anew in each round, since a failure report sent from inside the loop
    // may already have emptied it.
    while (state->analyticsService && !state->pendingEvents.empty()) {
        // The event is moved out and popped before it is sent. Recording may fail and re-enter
        // this function through ReportServiceFailure; an event still at the front would then be
        // sent again. It also means that a failed event isn't retried.
        const auto [eventName, payload] = std::move(state->pendingEvents.front());
        state->pendingEvents.pop_front();
        try {
            state->analyticsService->RecordEventAndRun(eventName, payload);
        } catch (const std::exception& e) {
            ReportServiceFailure(eventName, e.what());
        }
    }
}

void Send(const std::string& eventName, AnalyticsPayload payload, AllowList allowList, float samplingRate) {
    if (!MaySend(eventName, allowList, samplingRate)) return;
    // Asked only after the gate, so dropped events cost no look at the player. If the provider
    // throws, the event still leaves, with whatever was added up to then.
    if (state->superParameterProvider)
        engine::Guarded("describing the player", [&] { state->superParameterProvider->AppendSuperParametersToPayload(payload); });
    AnalyticsWrapper::ForceSendRawEvent(eventName, std::move(payload));
}

// One line without tabs.
std::string CleanTelemetryString(std::string_view message) {
    // Carriage returns vanish and a line feed becomes a visible backslash and n between spaces, so
    // a Windows line end leaves one mark, not two.
    const std::string oneLine = engine::Replace(engine::Replace(message, "\r", ""), "\n", " \\n ");
    // The cut comes last because the replacements lengthen the text: a line feed grows from one
    // character to four.
    return std::string(engine::FirstUnits(engine::Replace(oneLine, "\t", "  "), AnalyticsWrapper::STRING_PARAMETER_MAXIMUM_SIZE));
}

}  // namespace

// ---- Its life

AnalyticsWrapper::AnalyticsWrapper(std::shared_ptr<IGameDataProvider> gameDataProvider) {
    state->gameDataProvider = std::move(gameDataProvider);
    state->wasCreated = true;
}

void AnalyticsWrapper::Initialize(const std::string& userId, const std::string& appsFlyerKey, const std::string& appId,
                                  std::shared_ptr<IAnalyticsSuperParameterProvider> parameterProvider) {
    // canSendEvents also serves as the mark that this has run.
    if (state->canSendEvents) return;
    state->superParameterProvider = std::move(parameterProvider);
    engine::Guarded("starting the analytics service", [&] { state->analyticsService.emplace(userId); });
    // Has to come before the kept responses are sent, because they are checked against the
    // allow-list.
    ReloadEventDatabase();
    engine::Guarded("starting the attribution service",
                    [&] { services::AttributionService::Instance().Start(appsFlyerKey, appId, userId); });
    ConversionValuesHandler::Create()->Initialize();
    // Must be set before the loop below; otherwise SendOnlineResponse would put each response
    // straight back into prematureEvents.
    state->canSendEvents = true;
    SendPendingEvents();
    for (OnlineResponse& response : std::exchange(state->prematureEvents, {}))
        SendOnlineResponse(response.onlineCall, response.isSuccess, std::move(response.payload));
}

bool AnalyticsWrapper::WasInitialized() const { return state->canSendEvents; }
void AnalyticsWrapper::ReloadEventDatabase() {
    // Without a provider the table stays as it was, which at the start means no active events and
    // a rate of 0.
    if (state->gameDataProvider) state->eventDatabase.Load(*state->gameDataProvider);
}

// ---- Events

float AnalyticsWrapper::EventSamplingRate() { return state->eventDatabase.SamplingRate(); }
engine::CallbackList<>& AnalyticsWrapper::EventQueued() { return state->eventQueued; }

void AnalyticsWrapper::SendEvent(const std::string& eventName, AnalyticsPayload payload) {
    Send(eventName, std::move(payload), AllowList::Ask, EventSamplingRate());
}
void AnalyticsWrapper::SendEventWithSamplingRate(const std::string& eventName, AnalyticsPayload payload, float samplingRate) {
    Send(eventName, std::move(payload), AllowList::Ask, samplingRate);
}
// Skips the allow-list but not the gate or the sampling: before Initialize such an event is
// dropped, where a raw one would wait.
void AnalyticsWrapper::ForceSendEvent(const std::string& eventName) { Send(eventName, {}, AllowList::Skip, EventSamplingRate()); }
void AnalyticsWrapper::ForceSendRawEvent(const std::string& eventName, AnalyticsPayload payload) {
    if (!state->wasCreated) return;
    state->pendingEvents.emplace_back(eventName, std::move(payload));
    // Listeners run with the event already in the queue, so an event that a listener sends itself
    // lands behind this one.
    state->eventQueued();
    SendPendingEvents();
}
void AnalyticsWrapper::UploadPendingEvents() {
    if (state->analyticsService) engine::Guarded("uploading the analytics events", [] { state->analyticsService->UploadPendingEvents(); });
}

void AnalyticsWrapper::SendOnlineResponse(OnlineCall onlineCall, bool isSuccess, std::string_view message) {
    SendOnlineResponse(onlineCall, isSuccess, {{"onlineCallResponseMessage", CleanTelemetryString(message)}});
}
void AnalyticsWrapper::SendOnlineResponse(OnlineCall onlineCall, bool isSuccess, AnalyticsPayload payload) {
    if (!state->wasCreated) return;
    // Kept before TakeEvent is asked, so a kind's one report isn't used up while nothing can be
    // sent.
    if (!state->canSendEvents) {
        state->prematureEvents.push_back({onlineCall, isSuccess, std::move(payload)});
        return;
    }
    const std::string_view eventName = state->onlineResponseEvents.TakeEvent(onlineCall, isSuccess);
    // An empty name means that there is nothing to report for this outcome.
    if (!eventName.empty()) SendEvent(std::string(eventName), std::move(payload));
}

void AnalyticsWrapper::SendGameError(GameErrorCode gameErrorCode, std::string_view errorDetails) {
    // A rate of 1 is the full sample, yet the allow-list must still have "gameError" and
    // Initialize must have run.
    SendGameErrorWithSamplingRate(gameErrorCode, errorDetails, 1);
}
void AnalyticsWrapper::SendGameErrorWithSamplingRate(GameErrorCode gameErrorCode, std::string_view errorDetails, float samplingRate) {
    // The code leaves as a number, Events as 12 for example, so reordering GameErrorCode would
    // change what the reported numbers mean.
    SendEventWithSamplingRate("gameError",
                              {{"game_error_code", static_cast<int32_t>(gameErrorCode)},
                               {"game_error_details", engine::FirstUnits(errorDetails, STRING_PARAMETER_MAXIMUM_SIZE)}},
                              samplingRate);
}

void AnalyticsWrapper::SendTransactionEvent(const std::string& productId, double price, const std::string& currency,
                                            const std::string& receipt, const std::string& signature, const std::string& transactionId,
                                            StoreType storeType) {
    // One check covers both receivers below. The transaction goes directly to the service, past
    // the queue and the provider's parameters.
    if (!MaySend("purchase", AllowList::Ask, EventSamplingRate())) return;
    const TransactionData transaction{engine::ToText(storeType), productId, currency, receipt, signature, transactionId, price};
    if (state->analyticsService)
        engine::Guarded("reporting a purchase", [&] { state->analyticsService->RecordTransactionEvent(transaction); });
    SendAppsFlyerEvent("af_purchase", {{"af_revenue", engine::ToText(price)}, {"af_content_id", productId}, {"af_currency", currency}});
}
// Neither the allow-list nor the sampling applies here; it is enough that a wrapper was made.
void AnalyticsWrapper::SendAppsFlyerEvent(const std::string& eventName, const engine::OrderedMap<std::string, std::string>& payload) {
    if (!state->wasCreated) return;
    engine::Guarded("telling the attribution service", [&] { services::AttributionService::Instance().SendEvent(eventName, payload); });
}

void AnalyticsWrapper::SendCorruptedSaveEvent(const std::string& fileId, const std::string& corruptedCase) {
    if (!state->wasCreated) return;
    if (!state->canSendEvents) {
        // emplace leaves an existing entry alone, so the first case reported for a file is the one
        // kept.
        state->corruptedSaveEvents.emplace(fileId, corruptedCase);
        return;
    }
    SendEvent("corruptedSave",
              {{"corruptedFileName", fileId}, {"corruptedPlayerLevel", Account::GetPlayerLevel()}, {"corruptedCase", corruptedCase}});
}
const engine::OrderedMap<std::string, std::string>& AnalyticsWrapper::CorruptedSaveEvents() { return state->corruptedSaveEvents; }
void AnalyticsWrapper::ClearRegisteredCorruptedSaveEvents() { state->corruptedSaveEvents.clear(); }

}  // namespace Kelvane::Orvo
