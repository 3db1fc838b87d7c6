/*
 * Turns moments of the game into questions to the engagement service, and the answers into changes
 * in the game. HandleEvent asks; the base class sends and calls back with completion or failure.
 * OnGameParametersReceived takes an answer apart: three named requests go to the systems set from
 * outside, everything else to the A/B tests. Those systems have to be set before answers come, as
 * a request without its system is logged and dropped.
 */
#include "game/Engagement/EngagementHandler.h"

#include "engine/core/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Engagement/EngagementPopupSystem.h"
#include "game/Engagement/EngagementRewardSystem.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {
namespace {

constexpr std::string_view PARAMETERS_KEY = "parameters", OVERRIDE_PARAMETER_REQUEST_KEY = "parameterOverrideRequest",
                           REWARD_REQUEST_KEY = "rewardRequest", POPUP_REQUEST_KEY = "popupRequest";

// Null for a moment that has no decision point; HandleEvent then asks nothing.
const char* GetDecisionPoint(GameEngagement moment) {
    switch (moment) {
        case GameEngagement::ParkLoaded:
            return "parkLaunch";
        case GameEngagement::GameLaunched:
            return "gameLaunched";
    }
    return nullptr;
}

// A text is taken as it is and other JSON is written out, so a request may come as an object or as
// a string that holds one. Written out, a string would keep its quotes, and ReadFlag would not
// recognize "true".
std::string TextOf(const engine::Json& value) { return value.is_string() ? std::string(value.get_string()) : engine::WriteJson(value); }

// A campaign may write a flag as true, "True" or 1. None, with an error line, for what is no flag.
std::optional<bool> ReadFlag(std::string_view name, const engine::Json& value) {
    if (value.is_bool()) return value.get_bool();
    // Every number but 0 is true, 2 as well as 1. As a text, "1" is no flag and ends at the error
    // line.
    if (value.is_number()) return value.to_number<double>() != 0;
    const std::string text = TextOf(value);
    if (engine::SameIgnoringCase(engine::Trim(text), "true")) return true;
    if (engine::SameIgnoringCase(engine::Trim(text), "false")) return false;
    DebugTools::LogError("The engagement parameter {0} is no flag: {1}", name, text);
    return {};
}

void LogMissingSystem(const char* system, const char* setter) {
    DebugTools::LogError("{0}.{1} - Engagement " + std::string(system) + " System was not initialized! Please use the {2} function.",
                         "EngagementHandler", "HandleEngagementParameters", setter);
}

void ReportBadRequest(const std::string& request, const std::string& json) {
    AnalyticsEvent::DeltaDNAEngagementFailed("Failed to deserialize " + request + " request. Json string: " + json);
}

}  // namespace

EngagementHandler::EngagementHandler() { EventSystem::Register<GameEngagement>(this); }

// Undoes the registration of the constructor as well, so that later GameEngagement events queue no
// more questions.
void EngagementHandler::Dispose() {
    DeltaDNAEngagementHandler::Dispose();
    EventSystem::Unregister<GameEngagement>(this);
}

void EngagementHandler::SetParameterOverrideSystem(engine::Ref<EngagementParameterOverrideSystem> parameterOverrideSystem) {
    engagementParameterOverrideSystem = std::move(parameterOverrideSystem);
}
void EngagementHandler::SetRewardSystem(engine::Ref<EngagementRewardSystem> rewardSystem) {
    engagementRewardSystem = std::move(rewardSystem);
}
void EngagementHandler::SetPopupSystem(engine::Ref<EngagementPopupSystem> popupSystem) { engagementPopupSystem = std::move(popupSystem); }

// Needs both the flag of the A/B test and the level. The level is read at each call, so the result
// can change as the player rises.
bool EngagementHandler::IsAdActive() const { return isAdButtonActive && Account::GetPlayerLevel() >= MINIMAL_LEVEL_TO_SHOW_EXTRA_PACK; }

// ---- Asking

void EngagementHandler::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (!gameEvent.Is<GameEngagement>()) return;
    if (const char* decisionPoint = GetDecisionPoint(gameEvent.As<GameEngagement>()))
        PollDecisionPointEngagement(decisionPoint, data.Or<Params>({}));
}

// ---- Answers

void EngagementHandler::OnEngagementRequestCompleted(const Engagement& engagement) {
    if (engagement.Error.empty()) {
        // Success means only that the answer could be read. Its parameters may still be missing or
        // turned down further on.
        AnalyticsEvent::DeltaDNAEngagementSucceeded(engagement.DecisionPoint());
        OnGameParametersReceived(engagement.JSON);
    } else {
        const std::string message =
            "Error requesting engagement from decision point: " + engagement.DecisionPoint() + ". Error: " + engagement.Error;
        DebugTools::LogError("EngagementHandler.OnEngagementRequestCompleted(Engagement) - " + message);
        AnalyticsEvent::DeltaDNAEngagementFailed(message);
    }
    // Needed after success and error alike: until the question is cleared, OnTimerTick sends no
    // other.
    ClearActiveEngagement();
}

void EngagementHandler::OnEngagementRequestFailed(std::string_view error, std::string_view decisionPointName) {
    DebugTools::LogError("{0}.OnEngagementRequestFailed - Engagement Failed with decision point ({1}). Error: {2}", "EngagementHandler",
                         decisionPointName, error);
    AnalyticsEvent::DeltaDNAEngagementFailed(error);
    ClearActiveEngagement();
}

void EngagementHandler::OnGameParametersReceived(const engine::JsonMap& answer) {
    const engine::Json* const parameters = answer.if_contains(PARAMETERS_KEY);
    // An answer without an object of parameters changes nothing and logs nothing.
    if (!parameters || !parameters->is_object()) return;
    for (const auto& [name, value] : parameters->get_object()) HandleEngagementParameter(name, value);
}

void EngagementHandler::HandleEngagementParameter(std::string_view name, const engine::Json& value) {
    if (name == OVERRIDE_PARAMETER_REQUEST_KEY)
        HandleParameterOverrideRequests(TextOf(value));
    else if (name == REWARD_REQUEST_KEY)
        HandleRewardRequests(TextOf(value));
    else if (name == POPUP_REQUEST_KEY)
        HandlePopupRequest(TextOf(value));
    else
        HandleABTest(name, value);
}

// Sets the flags of the tests by name and passes over other names. A value that is no flag leaves
// the fields as they were.
void EngagementHandler::HandleABTest(std::string_view name, const engine::Json& value) {
    if (name == "abTestGet2ndPackByWatchingAd") {
        // Turned round: true in the test takes the ad button away, false brings it.
        if (const auto flag = ReadFlag(name, value)) isAdButtonActive = !*flag;
    } else if (name == "abTestDay0Offer") {
        if (const auto flag = ReadFlag(name, value)) {
            // One flag picks between two offers, so a readable value leaves exactly one of them
            // set. Announcements::Show shows nothing while either is.
            IsDayZeroTripleBundleActive = *flag;
            IsDayZeroAllInOneBundleActive = !*flag;
        }
    } else if (name == "abTestCanadaDayPackPrice") {
        if (const auto flag = ReadFlag(name, value)) IsCanadaDayPriceAActive = !*flag;
    }
}

// The three request handlers share their steps: without the system an error line, for unreadable
// JSON a report to analytics, otherwise the requests are handed on. In the first two cases nothing
// is kept for a later try.
void EngagementHandler::HandleParameterOverrideRequests(const std::string& json) {
    if (!engagementParameterOverrideSystem) return LogMissingSystem("Parameter Override", "SetParameterOverrideSystem");
    const auto requests = EngagementParameterOverrideSystem::TryGetOverrideRequestFromJson(json);
    if (!requests) return ReportBadRequest("an parameterOverrideRequest", json);
    engagementParameterOverrideSystem->AddOverrideRequests(*requests);
}

void EngagementHandler::HandleRewardRequests(const std::string& json) {
    if (!engagementRewardSystem) return LogMissingSystem("Reward", "SetRewardSystem");
    const auto requests = EngagementRewardSystem::TryGetRewardRequestListFromJson(json);
    if (!requests) return ReportBadRequest("a rewardRequest", json);
    engagementRewardSystem->AddRewardRequests(*requests);
}

void EngagementHandler::HandlePopupRequest(const std::string& json) {
    if (!engagementPopupSystem) return LogMissingSystem("Popup", "SetPopupSystem");
    // Not const, unlike the lists above, because the request is moved on to the system.
    auto request = PopupRequestUtils::TryGetPopupRequestFromJson(json);
    if (!request) return ReportBadRequest("a popupRequest", json);
    engagementPopupSystem->AddPopupRequest(std::move(*request));
}

}  // namespace Kelvane::Orvo
