#include "services/RealtimeDatabase/EmbeddedRealtimeDatabase.h"

#include <algorithm>

#include "services/PlayFab/Groups.h"
#include "services/PlayFab/Neighbours.h"
#include "services/RealtimeDatabase/Tree.h"

namespace services {
namespace {

// None, flags, numbers, texts, and then all that has children.
int KindOf(const engine::Json& value) {
    if (value.is_bool()) return 1;
    if (value.is_number()) return 2;
    if (value.is_string()) return 3;
    return value.is_null() ? 0 : 4;
}
// Holds every 64-bit integer exactly.
long double NumberOf(const engine::Json& value) {
    if (value.is_int64()) return static_cast<long double>(value.get_int64());
    return value.is_uint64() ? static_cast<long double>(value.get_uint64()) : value.get_double();
}
bool IsBefore(const engine::Json& a, const engine::Json& b) {
    if (KindOf(a) != KindOf(b)) return KindOf(a) < KindOf(b);
    if (a.is_bool()) return !a.get_bool() && b.get_bool();
    if (a.is_number()) return NumberOf(a) < NumberOf(b);
    return a.is_string() && std::string_view(a.get_string()) < std::string_view(b.get_string());
}

// Paths are written with and without "/" at their ends. None for one with an empty name or one that no tree may have.
std::optional<std::string> CleanPath(std::string path) {
    while (path.ends_with('/')) path.pop_back();
    while (path.starts_with('/')) path.erase(0, 1);
    if (path.empty() || path.find("//") != std::string::npos || path.find_first_of(".#$[]") != std::string::npos) return {};
    return path;
}
bool MayUse(Database& data, const std::string& player, const std::string& path) {
    static const std::string CHAT = "CorpChatHistory";
    if (player.empty()) return false;
    if (!(path + "/").starts_with(CHAT + "/")) return true;
    const std::string group =
        path.size() > CHAT.size() ? path.substr(CHAT.size() + 1, path.find('/', CHAT.size() + 1) - CHAT.size() - 1) : "";
    return IsMember(data, group, player);
}

}  // namespace

void EmbeddedRealtimeDatabase::Serve(const std::string& path, Answered answered, std::function<void(DataAnswer&)> work) {
    mood.Answer([=, session = session, player = session->player](Outcome outcome) {
        DataAnswer answer;
        const auto fail = [&](const char* reason, DataAnswer::Status status = DataAnswer::Status::Failed) {
            answer = {status, reason, {}};
        };
        if (outcome == Outcome::Answered || outcome == Outcome::Lost) {
            CatchUp(*session->backend);
            if (!CleanPath(path))
                fail("Invalid path");
            else if (!MayUse(session->backend->database, player, *CleanPath(path)))
                fail("Permission denied");
            else if (!session->backend->database.Together([&] { work(answer); }))
                fail("The data can't be reached");
        }
        if (outcome == Outcome::Offline) fail("There is no connection", DataAnswer::Status::Cancelled);
        if (outcome == Outcome::Failed || outcome == Outcome::Lost) fail("The service is not available");
        answered(answer);
    });
}

void EmbeddedRealtimeDatabase::Get(const std::string& path, Answered answered) {
    Serve(path, std::move(answered), [path, session = session](DataAnswer& answer) {
        const std::string clean = *CleanPath(path);
        const engine::Json value = ReadTree(session->backend->database, clean);
        if (!value.is_null()) answer.children.push_back({clean.substr(clean.rfind('/') + 1), engine::WriteJson(value)});
    });
}

void EmbeddedRealtimeDatabase::Find(const DataQuery& query, Answered answered) {
    Serve(query.path, std::move(answered), [query, session = session](DataAnswer& answer) {
        struct Child {
            engine::Json order;
            std::string name;
            const engine::Json* value;
            bool operator<(const Child& o) const { return IsBefore(order, o.order) || (!IsBefore(o.order, order) && name < o.name); }
        };
        const engine::Json tree = ReadTree(session->backend->database, *CleanPath(query.path));
        if (!tree.is_object()) return;
        std::vector<Child> children;
        for (const auto& [name, value] : tree.get_object()) {
            const engine::Json* const order = query.orderBy.empty() ? nullptr : engine::Find(value, query.orderBy);
            children.push_back({query.orderBy.empty() ? engine::Json(name) : order ? *order : engine::Json(), name, &value});
        }
        engine::Json first;
        if (const auto* const number = std::get_if<double>(&query.startAt)) first = *number;
        if (const auto* const text = std::get_if<std::string>(&query.startAt)) first = *text;
        std::erase_if(children, [&](const Child& child) { return IsBefore(child.order, first); });
        std::ranges::sort(children, std::less<>());
        const size_t count = children.size(),
                     begin = query.limitToLast ? count - std::min(count, static_cast<size_t>(query.limitToLast)) : 0;
        const size_t end = query.limitToFirst ? std::min(count, begin + static_cast<size_t>(query.limitToFirst)) : count;
        for (size_t i = begin; i < end; ++i) answer.children.push_back({children[i].name, engine::WriteJson(*children[i].value)});
    });
}

void EmbeddedRealtimeDatabase::Set(const std::string& path, const std::string& json, Answered answered) {
    Change(path, engine::ParseJson(json), std::move(answered));
}
void EmbeddedRealtimeDatabase::Remove(const std::string& path, Answered answered) { Change(path, engine::Json(), std::move(answered)); }

void EmbeddedRealtimeDatabase::Change(const std::string& path, const std::optional<engine::Json>& value, Answered answered) {
    Serve(path, std::move(answered), [path, value, session = session](DataAnswer& answer) {
        if (value)
            WriteTree(session->backend->database, *CleanPath(path), *value);
        else
            answer = {DataAnswer::Status::Failed, "The value is no JSON", {}};
    });
}

}  // namespace services
