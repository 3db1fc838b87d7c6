// The backend's own functions as the game calls them. Each stands with the feature that it belongs to.
#include "services/PlayFab/Groups.h"

namespace services {
namespace {

template <class Request>
ExecuteCloudScriptResult Execute(Caller& caller, const Request& r) {
    ExecuteCloudScriptResult result;
    result.FunctionName = r.FunctionName;
    try {
        const auto replaced = caller.backend.replacedFunctions.find(r.FunctionName);
        if (replaced != caller.backend.replacedFunctions.end()) {
            result.FunctionResult = replaced->second(r.FunctionParameter);
            return result;
        }
        engine::Json arguments = engine::JsonMap();
        if (!r.FunctionParameter.empty()) {
            auto read = engine::ParseJson(r.FunctionParameter);
            if (!read) RefuseFunction("The parameter is no JSON");
            arguments = std::move(*read);
        }
        result.FunctionResult = engine::WriteJson(Run(caller, r.FunctionName, arguments));
    } catch (const ScriptExecutionError& error) {
        result.Error = std::make_shared<ScriptExecutionError>(error);
    } catch (const std::exception& error) {
        result.Error = std::make_shared<ScriptExecutionError>(ScriptExecutionError{"JavascriptException", error.what(), ""});
    }
    return result;
}

engine::Json GetDateTime(Caller& caller, const engine::Json&) {
    return engine::JsonMap{{"messageValue", std::to_string(caller.now.UnixMilliseconds())}};
}

// Whatever the caller passes, only his own account can go.
engine::Json DeletePlayerMasterAccount(Caller& caller, const engine::Json&) {
    LeaveGroup(caller, caller.player);
    const bool hasSucceeded = caller.data.Run("DELETE FROM players WHERE id=?", {caller.player});
    if (hasSucceeded) caller.player.clear();
    return engine::JsonMap{{"hasSucceeded", hasSucceeded}, {"response", ""}};
}

const Calls calls({
    {"ExecuteCloudScript", Execute<ExecuteCloudScriptRequest>},
    {"ExecuteEntityCloudScript", Execute<ExecuteEntityCloudScriptRequest>},
});
const Functions functions({{"GetDateTime", GetDateTime}, {"DeletePlayerMasterAccount", DeletePlayerMasterAccount}});

}  // namespace
}  // namespace services
