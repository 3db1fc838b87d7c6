/*
 * Sends named functions to PlayFab's cloud script and brings both ways of failing to the same
 * reply. CallAndReport wraps the caller's answer in two callbacks that report to analytics first,
 * then goes through Call.
 */
#include "game/Backend/CloudFunction.h"

#include "engine/records/Enum.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

void CloudFunction::Call(const std::string& name, const std::string& arguments, Answer answer, int32_t revision) {
    services::ExecuteCloudScriptRequest request;
    request.FunctionName = name;
    request.FunctionParameter = arguments;
    request.SpecificRevision = revision;
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();  // lives for the run
    services::PlayFabClientAPI::Instance().ExecuteCloudScript(
        request,
        {player,
         [answer](const services::ExecuteCloudScriptResult& result) {
             // The request can succeed while the script itself fails, so an error inside the
             // result is turned into a failure here; the second callback handles a request that
             // failed.
             if (result.Error)
                 answer.Fail(result.Error->Error + ": " + result.Error->Message);
             else
                 answer.Succeed(result.FunctionResult);
         }},
        {player, [answer](const services::PlayFabError& error) { answer.Fail(error.GenerateErrorReport()); }});
}

void CloudFunction::CallAndReport(OnlineCall kind, const std::string& name, const engine::JsonMap& arguments, Answer answer,
                                  int32_t revision) {
    // Captured by value, because the reply can come after this method has returned and its
    // parameters are gone.
    const auto succeeded = [=](const std::string& json) {
        AnalyticsWrapper::SendOnlineResponse(kind, true, engine::ToText(kind) + " succeeded");
        answer.Succeed(json);
    };
    const auto failed = [=](const std::string& reason) {
        AnalyticsEvent::PlayfabCallFailure(kind, nullptr, engine::ToText(kind) + " failed\n\t" + reason);
        answer.Fail(reason);
    };
    // The manager owns the callbacks in place of the asker, so the report doesn't depend on the
    // asker's life.
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();
    Call(name, engine::WriteJson(arguments), {{player, succeeded}, {player, failed}}, revision);
}

}  // namespace Kelvane::Orvo
