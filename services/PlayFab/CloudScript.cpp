// The backend's own functions as the game calls them. Each stands with the feature that it belongs to.
#include "services/PlayFab/Groups.h"
#include "services/RealtimeDatabase/Tree.h"

namespace services {
namespace {

// One template serves both kinds of request, since it reads only FunctionName and
// FunctionParameter. Failures of a function don't leave as exceptions but as the result's Error.
template <class Request>
ExecuteCloudScriptResult Execute(Caller& caller, const Request& r) {
    ExecuteCloudScriptResult result;
    result.FunctionName = r.FunctionName;
    try {
        const auto replaced = caller.backend.replacedFunctions.find(r.FunctionName);
        if (replaced != caller.backend.replacedFunctions.end()) {
            // A replacement gets the raw parameter text and its answer is taken as it is. It
            // bypasses Run, so no savepoint surrounds it.
            result.FunctionResult = replaced->second(r.FunctionParameter);
            return result;
        }
        // Without a parameter the function gets an empty object, so its lookups simply find
        // nothing.
        engine::Json arguments = engine::JsonMap();
        if (!r.FunctionParameter.empty()) {
            auto read = engine::ParseJson(r.FunctionParameter);
            if (!read) RefuseFunction("The parameter is no JSON");
            arguments = std::move(*read);
        }
        result.FunctionResult = engine::WriteJson(Run(caller, r.FunctionName, arguments));
    } catch (const ScriptExecutionError& error) {
        // Keeps the error name that RefuseFunction was given, while the clause below uses one
        // general name. Run has already rolled back when either is reached.
        result.Error = std::make_shared<ScriptExecutionError>(error);
    } catch (const std::exception& error) {
        result.Error = std::make_shared<ScriptExecutionError>(ScriptExecutionError{"JavascriptException", error.what(), ""});
    }
    return result;
}

engine::Json GetDateTime(Caller& caller, const engine::Json&) {
    return engine::JsonMap{{"messageValue", std::to_string(caller.now.UnixMilliseconds())}};
}

// What others could still find of a member who is gone: in the search for corporations, and in their chat.
void ForgetMember(Caller& caller, const std::string& group) {
    const std::string entry = "CorpDB/" + group, chat = "CorpChatHistory/" + group, lines = chat + "/chatHistory";
    // Stays true when the group's row is gone, and then its search entry and its chat are cleared
    // whole.
    bool isLeft = true;
    caller.data.Query("SELECT 1 FROM groups WHERE id=?", {group}, [&](const Database::Row&) { isLeft = false; });
    if (isLeft)
        for (const std::string& path : {entry, chat}) WriteTree(caller.data, path, nullptr);
    const auto isOwn = [&](const engine::Json& value, const char* key) { return value.is_object() && Text(value, key) == caller.player; };
    if (const engine::Json members = ReadTree(caller.data, entry + "/Members"); members.is_array()) {
        engine::JsonList others;
        for (const engine::Json& member : members.get_array())
            if (!isOwn(member, "PlayfabID")) others.push_back(member);
        // The count comes from the filtered list, so both agree: three members with the caller
        // among them leave a count of 2 and two entries.
        WriteTree(caller.data, entry + "/MemberCount", static_cast<int64_t>(others.size()));
        WriteTree(caller.data, entry + "/Members", others);
    }
    // The loop walks its own copy of the lines, so writing to the tree doesn't disturb it.
    if (const engine::Json known = ReadTree(caller.data, lines); known.is_object())
        for (const auto& [id, line] : known.get_object())
            if (isOwn(line, "senderID")) WriteTree(caller.data, lines + "/" + std::string(id), nullptr);
    caller.data.Run("DELETE FROM chat WHERE sender=?", {caller.player});
}

// Whatever the caller passes, only his own account can go.
engine::Json DeletePlayerMasterAccount(Caller& caller, const engine::Json&) {
    // The order matters: the group is looked up while he is still in it, ForgetMember runs after
    // he has left to see whether the group remains, and it needs caller.player, which is cleared
    // last.
    const std::string group = GroupOf(caller.data, caller.player);
    LeaveGroup(caller, caller.player);
    if (!group.empty()) ForgetMember(caller, group);
    const bool hasSucceeded = caller.data.Run("DELETE FROM players WHERE id=?", {caller.player});
    if (hasSucceeded) caller.player.clear();
    return engine::JsonMap{{"hasSucceeded", hasSucceeded}, {"response", ""}};
}

const Calls calls({
    {"ExecuteCloudScript", Execute<ExecuteCloudScriptRequest>},
    {"ExecuteEntityCloudScript", Execute<ExecuteEntityCloudScriptRequest>},
});
// Run finds the functions of all features in one registry, so Execute reaches those entered
// elsewhere too.
const Functions functions({{"GetDateTime", GetDateTime}, {"DeletePlayerMasterAccount", DeletePlayerMasterAccount}});

}  // namespace
}  // namespace services
