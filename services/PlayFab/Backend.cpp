/*
 * Gathers what the features enter about themselves and serves requests from it. Building a Tables,
 * Calls or Functions object fills one of three registries, and a Backend built later hands the
 * gathered schema to its database. Serve looks up a call by name and passes the request on as
 * text; Run does the same for functions with parsed JSON, inside a savepoint. Both report failure
 * by throwing.
 */
#include "services/PlayFab/Backend.h"

#include <charconv>
#include <random>

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/resources/Assets.h"

namespace services {
namespace {

// Filled before main begins, from the features' sources in any order.
Database::Schema& Schema() {
    // A static inside a function is built at its first use, so an entry made from another source's
    // static object finds it ready, whichever source is initialised first.
    static Database::Schema schema;
    return schema;
}
auto& Answers() {
    static std::map<std::string, std::function<std::string(Caller&, std::string_view)>> answers;
    return answers;
}
auto& AllFunctions() {
    static std::map<std::string, Functions::Function> functions;
    return functions;
}

}  // namespace

Tables::Tables(const char* feature, std::vector<const char*> steps) { Schema()[feature] = std::move(steps); }
Calls::Calls(std::vector<Answer> answers) {
    // A name entered twice keeps whichever answer came last, and the order of the sources isn't
    // fixed, so names must be unique across all features.
    for (Answer& answer : answers) Answers()[answer.name] = std::move(answer.serve);
}
Functions::Functions(std::vector<std::pair<const char*, Function>> functions) {
    for (const auto& [name, function] : functions) AllFunctions()[name] = function;
}

Backend::Backend(const std::string& file, std::function<engine::DateTime()> clock) : database(file), now(std::move(clock)) {
    database.SetSchema(Schema());
    // A table that can't be read is null, and firstTitleData then stays empty. Text is taken as it
    // is and anything else as JSON: "x" is kept as x without quotes, 5 as the text 5.
    const engine::Json titleData = ReadTable("TitleData");
    if (titleData.is_object())
        for (const auto& [key, value] : titleData.get_object())
            firstTitleData[key] = value.is_string() ? std::string(value.get_string()) : engine::WriteJson(value);
}

// Opens no savepoint of its own, unlike Run.
std::string Serve(Caller& caller, const std::string& call, std::string_view request) {
    const auto answer = Answers().find(call);
    if (answer == Answers().end()) Refuse(InvalidParams, "There is no such call");
    return answer->second(caller, request);
}

engine::Json Run(Caller& caller, const std::string& function, const engine::Json& arguments) {
    const auto found = AllFunctions().find(function);
    if (found == AllFunctions().end()) RefuseFunction(("No function named " + function + " was found").c_str());
    // One that fails keeps nothing, although the call to it is answered with success.
    caller.data.Run("SAVEPOINT function");
    try {
        engine::Json answer = found->second(caller, arguments);
        caller.data.Run("RELEASE function");
        return answer;
    } catch (...) {
        // ROLLBACK TO undoes the changes but leaves the savepoint open, so it has to be released
        // as well, or each failure would leave one behind.
        caller.data.Run("ROLLBACK TO function");
        caller.data.Run("RELEASE function");
        throw;
    }
}

void Refuse(int code, const char* message, int httpCode) {
    PlayFabError error;
    error.Error = code;
    error.HttpCode = httpCode;
    error.ErrorMessage = message;
    throw error;
}
// Execute catches this type and puts it into the result's Error.
void RefuseFunction(const char* message, const char* error) { throw ScriptExecutionError{error, message, ""}; }

std::string Text(const engine::Json& arguments, const char* key) { return engine::FindText(arguments, key).value_or(""); }
int64_t Number(const engine::Json& arguments, const char* key) {
    const engine::Json* const value = engine::Find(arguments, key);
    if (!value) return 0;
    if (value->is_int64()) return value->get_int64();
    if (value->is_uint64()) return std::numeric_limits<int64_t>::max();  // beyond all that is counted here
    int64_t number = 0;
    // Reads the leading digits: "12 cards" gives 12. Text without a number in front, or with one
    // too large for 64 bits, leaves 0.
    if (value->is_string()) std::from_chars(value->get_string().data(), value->get_string().data() + value->get_string().size(), number);
    return number;
}
std::vector<std::string> Texts(const engine::Json& arguments, const char* key) {
    std::vector<std::string> texts;
    const engine::Json* const list = engine::Find(arguments, key);
    if (list && list->is_array())
        for (const engine::Json& item : list->get_array())
            if (item.is_string()) texts.emplace_back(item.get_string());
    return texts;
}

// Sixteen independent digits make 2^64 possible ids. Nothing here looks up whether one is taken.
std::string MakeId() {
    std::random_device source;
    std::string id;
    while (id.size() < 16) id += "0123456789ABCDEF"[source() % 16];
    return id;
}
// Empty for an unknown player too; PlayerExists tells that apart from an empty name.
std::string NameOf(Caller& caller, const std::string& player) {
    std::string name;
    caller.data.Query("SELECT name FROM players WHERE id=?", {player}, [&](const Database::Row& row) { name = row.Text(0); });
    return name;
}
bool PlayerExists(Caller& caller, const std::string& player) {
    bool exists = false;
    caller.data.Query("SELECT 1 FROM players WHERE id=?", {player}, [&](const Database::Row&) { exists = true; });
    return exists;
}

constexpr std::string_view TITLE_ENTITY = "-title";
EntityKey EntityOf(const std::string& player) { return {player + std::string(TITLE_ENTITY), "title_player_account"}; }
// "AB12-title" gives "AB12", and an id without the ending comes back unchanged, so it may be
// applied to either kind.
std::string PlayerOf(const std::string& id) { return id.ends_with(TITLE_ENTITY) ? id.substr(0, id.size() - TITLE_ENTITY.size()) : id; }

const engine::Json& ReadTable(const std::string& name) {
    static engine::PerRun<std::map<std::string, engine::Json>> tables;
    // The entry is made before the file is read, so a missing or broken table stays null and isn't
    // read or logged again while the entry stands. Entries of a std::map don't move, so references
    // handed out earlier survive later insertions.
    const auto [place, isNew] = tables->try_emplace(name);
    const auto text = isNew ? engine::Assets::ReadFile("Backend/" + name + ".json") : std::nullopt;
    if (text) {
        std::string error;
        place->second = engine::ParseJson(*text, &error).value_or(nullptr);
        if (!error.empty()) engine::LogError("The backend's table " + name + " can't be read: " + error);
    }
    return place->second;
}

}  // namespace services
