#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/records/Json.h"
#include "services/PlayFab/PlayFabClientAPI.h"
#include "services/Storage/Database.h"

namespace services {

// The servers' side of the game's backend, in this process: one file and one clock for all players. Each feature has a source of its own,
// which enters its tables, the calls that it answers, and its functions.
struct Backend {
    // An empty path keeps everything in memory. `now` tells the servers' time, in UTC.
    Backend(const std::string& file, std::function<engine::DateTime()> now);

    Database database;
    const std::function<engine::DateTime()> now;
    std::map<std::string, std::string> firstTitleData;  // that of the asset
    // Functions that a test puts in the place of the real ones: JSON text for the arguments' JSON text.
    std::map<std::string, std::function<std::string(const std::string&)>> replacedFunctions;
    // Whether the pretend players live here, and up to when it is known what they did.
    bool hasNeighbours = false;
    int64_t neighboursKnownUntil = 0;
};

// Who has logged in. All services of one player's game share it; several players may play in one process.
struct Session {
    std::shared_ptr<Backend> backend;
    std::string player;  // empty: nobody
};

// Whose request is served. What the request itself says of its sender counts for nothing.
struct Caller {
    Backend& backend;
    std::string player;
    engine::DateTime now;
    Database& data = backend.database;
};

// ---- What a feature enters, and how it refuses

// Both throw. A refused call keeps nothing of what it has done.
[[noreturn]] void Refuse(int code, const char* message, int httpCode = 400);
[[noreturn]] void RefuseFunction(const char* message, const char* error = "JavascriptException");

struct Tables {
    Tables(const char* feature, std::vector<const char*> steps);
};
struct Calls {
    struct Answer {
        template <class Request, class Result>
        Answer(const char* name, Result (*serve)(Caller&, const Request&))
            : name(name), serve([serve](Caller& caller, std::string_view text) {
                  const std::optional<Request> request = Unpack<Request>(text);
                  if (!request) Refuse(InvalidParams, "The request can't be read");
                  return Pack(serve(caller, *request));
              }) {}
        const char* name;
        std::function<std::string(Caller&, std::string_view request)> serve;
    };
    Calls(std::vector<Answer> answers);
};
struct Functions {
    using Function = engine::Json (*)(Caller&, const engine::Json& arguments);
    Functions(std::vector<std::pair<const char*, Function>> functions);
};

// ---- How a request is served, also those of the neighbours

std::string Serve(Caller& caller, const std::string& call, std::string_view request);
template <class Result, class Request>
Result Ask(Caller& caller, const std::string& call, const Request& request) {
    return Unpack<Result>(Serve(caller, call, Pack(request))).value();
}
template <class Request>
void Order(Caller& caller, const std::string& call, const Request& request) {
    Serve(caller, call, Pack(request));
}
engine::Json Run(Caller& caller, const std::string& function, const engine::Json& arguments);

// ---- Small helps

std::string Text(const engine::Json& arguments, const char* key);  // empty when it is missing
int64_t Number(const engine::Json& arguments, const char* key);    // also of a text; 0 when it is missing or none
std::vector<std::string> Texts(const engine::Json& arguments, const char* key);
std::string MakeId();  // 16 hexadecimal digits
std::string NameOf(Caller& caller, const std::string& player);
bool PlayerExists(Caller& caller, const std::string& player);
EntityKey EntityOf(const std::string& player);              // the title entity of a player
std::string PlayerOf(const std::string& entityOrPlayerId);  // both kinds of id lead to the player
const engine::Json& ReadTable(const std::string& name);     // of the assets' folder "Backend"; null when it can't be read

}  // namespace services
