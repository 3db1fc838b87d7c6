/*
 * Runs the consent questions in two steps, an update and then the form, each a callback turned
 * into something to await. An empty answer means success, and any other text is the error to
 * report.
 */
#include "game/Player/Settings/AdvertisingConsent.h"

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Time/Coroutine.h"
#include "services/Consent/AdConsent.h"

namespace Kelvane::Orvo {

namespace {

using services::AdConsent;

bool IsActive() { return FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::GoogleAdsConsentForm); }

void Report(const std::string& error) {
    if (!error.empty()) AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "Failed to gather consent: " + error);
}

}  // namespace

engine::Task<> AdvertisingConsent::Ask() {
    if (!IsActive()) co_return;
    Coroutine<std::string> update([](auto answered) { AdConsent::Instance().Update(answered); });
    co_await update;
    Report(update.HasSucceeded() ? update.SuccessResult() : "no answer");
    // The form follows only a clean update: after "no answer" or an error text, the report is all
    // that happens.
    if (!update.HasSucceeded() || !update.SuccessResult().empty()) co_return;
    Coroutine<std::string> form([](auto answered) { AdConsent::Instance().ShowFormIfRequired(answered); });
    co_await form;
    Report(form.HasSucceeded() ? form.SuccessResult() : "no answer");
}

// With the feature off, ads are allowed without asking the consent platform.
bool AdvertisingConsent::AllowsAds() { return !IsActive() || AdConsent::Instance().CanRequestAds(); }

bool AdvertisingConsent::CanBeChanged() {
    return IsActive() && AdConsent::Instance().GetRequirement() != AdConsent::Requirement::NotRequired;
}

// Works with the feature off too.
void AdvertisingConsent::Forget() { AdConsent::Instance().Reset(); }

}  // namespace Kelvane::Orvo
