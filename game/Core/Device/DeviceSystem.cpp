/*
 * Finds the store country at start-up and then lets the start-up go on. Initialize wraps both
 * outcomes in a reply and GetCountryCode answers it, at once or later. Both paths set countryCode
 * before they call nextAction, so the next step can already read it.
 */
#include "game/Core/Device/DeviceSystem.h"

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "services/Store/PlatformStore.h"

namespace Kelvane::Orvo {

void DeviceSystem::Initialize(const engine::Callback<>& nextAction) {
    const CountryReply reply({this,
                              [this, nextAction](const std::string& code) {
                                  countryCode = code;
                                  nextAction();
                              }},
                             {this, [this, nextAction](const std::string& reason) {
                                  DebugTools::LogError(reason);
                                  AnalyticsWrapper::SendGameError(GameErrorCode::Debug, reason);
                                  countryCode = DEFAULT_COUNTRY_CODE;
                                  nextAction();
                              }});
    try {
        GetCountryCode(reply);
    } catch (const std::exception& failure) {
        // An answer can come inside GetCountryCode, as it does without a store, and then
        // nextAction runs within this try. Failing the reply for an exception from there would
        // answer a second time, so it is passed on. An exception before any answer becomes a
        // failure, and the default country is used.
        if (reply.IsAnswered()) throw;  // it came out of the start-up itself
        reply.Fail(std::string("Exception: ") + failure.what());
    }
}

void AndroidSystem::GetCountryCode(const CountryReply& reply) {
    auto& store = services::PlatformStore::Instance();
    if (!store.IsInstalled()) return reply.Fail("No Google Play Store detected, therefore we cannot retrieve properly the CountryCode.");
    store.GetCountry({this, [reply](const std::string& code) { reply.Succeed(code); }},
                     {this, [reply](const std::string& reason) { reply.Fail(reason); }});
}

}  // namespace Kelvane::Orvo
