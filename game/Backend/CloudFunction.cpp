#include "game/Backend/CloudFunction.h"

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
             if (result.Error)
                 answer.Fail(result.Error->Error + ": " + result.Error->Message);
             else
                 answer.Succeed(result.FunctionResult);
         }},
        {player, [answer](const services::PlayFabError& error) { answer.Fail(error.GenerateErrorReport()); }});
}

}  // namespace Kelvane::Orvo
