/*
 * Serves reads, queries and changes of a JSON tree that is addressed by paths and kept in the
 * embedded backend's database. Each request goes through Serve, which waits for an outcome, checks
 * the path and the player's rights, and only then runs the request's own work. Rights depend on
 * the first name of the path and, for corporations, on membership. Failures reach the caller as a
 * status and a reason in the answer.
 */
#include "services/RealtimeDatabase/EmbeddedRealtimeDatabase.h"

#include <algorithm>

#include "engine/core/Text.h"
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
// Values of different kinds go by rank, those of one kind by value: 9 is before 10, but the text
// "10" is before "9". Two nulls, or two values with children, count as equal, and Find then
// decides by name.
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
    // "/a/b/" has become "a/b" by now, and "/" has become empty, which is refused like "a//b" or
    // "a.b".
    if (path.empty() || path.find("//") != std::string::npos || path.find_first_of(".#$[]") != std::string::npos) return {};
    return path;
}
constexpr const char *CHAT = "CorpChatHistory", *SEARCH = "CorpDB";

// Expects a cleaned path, so there is a first name. The chat's root is refused to everyone, and
// what lies below it is for members of the group in the second name. Other paths need only a
// player who is signed in.
bool MayRead(Database& data, const std::string& player, const std::string& path) {
    const auto names = engine::Split(path, "/");
    return !player.empty() && (names[0] != CHAT || (names.size() > 1 && IsMember(data, names[1], player)));
}
// Who has just left a corporation still takes himself out of its entry.
bool IsListed(Database& data, const std::string& player, const std::string& group) {
    const engine::Json entry = ReadTree(data, std::string(SEARCH) + "/" + group);
    const engine::Json* const members = engine::Find(entry, "Members");
    // An entry without a Members list names nobody.
    return members && members->is_array() &&
           std::ranges::any_of(members->get_array(), [&](const engine::Json& member) { return Text(member, "PlayfabID") == player; });
}
// A search entry may be changed by the group's members and by those it still lists, but the root
// above the entries by nobody. A chat line, such as "CorpChatHistory/g1/chatHistory/x", must carry
// the writer's own id as senderID. A null, which stands for removal, has no sender to compare.
bool MayWrite(Database& data, const std::string& player, const std::string& path, const engine::Json& value) {
    const auto names = engine::Split(path, "/");
    if (names[0] == SEARCH) return names.size() > 1 && (IsMember(data, names[1], player) || IsListed(data, player, names[1]));
    const bool isLine = names[0] == CHAT && names.size() > 3 && names[2] == "chatHistory";
    return MayRead(data, player, path) && (!isLine || value.is_null() || Text(value, "senderID") == player);
}

}  // namespace

void EmbeddedRealtimeDatabase::Serve(const std::string& path, Answered answered, May may, std::function<void(DataAnswer&)> work) {
    // The player is noted when the request is made, so a change of player before the answer
    // doesn't alter whose rights count.
    mood.Answer([=, session = session, player = session->player](Outcome outcome) {
        DataAnswer answer;
        // Replaces the whole answer, so children gathered before a failure don't reach the caller.
        const auto fail = [&](const char* reason, DataAnswer::Status status = DataAnswer::Status::Failed) {
            answer = {status, reason, {}};
        };
        // With Lost the work is done all the same and only its answer is replaced further down. A
        // caller who hears that the service is not available can't conclude that nothing was
        // written.
        if (outcome == Outcome::Answered || outcome == Outcome::Lost) {
            CatchUp(*session->backend);
            // Must come first: the checks and the work dereference CleanPath without testing it
            // again.
            if (!CleanPath(path))
                fail("Invalid path");
            else if (!may(session->backend->database, player, *CleanPath(path)))
                fail("Permission denied");
            else if (!session->backend->database.Together([&] { work(answer); }))
                fail("The data can't be reached");
        }
        if (outcome == Outcome::Offline) fail("There is no connection", DataAnswer::Status::Cancelled);
        if (outcome == Outcome::Failed || outcome == Outcome::Lost) fail("The service is not available");
        answered(answer);
    });
}

// Gives at most one child, named by the last part of the path. Where nothing is stored, the answer
// has no children but isn't a failure.
void EmbeddedRealtimeDatabase::Get(const std::string& path, Answered answered) {
    Serve(path, std::move(answered), MayRead, [path, session = session](DataAnswer& answer) {
        const std::string clean = *CleanPath(path);
        const engine::Json value = ReadTree(session->backend->database, clean);
        // Without a "/" rfind gives npos, and adding 1 wraps it to 0, so the whole path is the
        // name.
        if (!value.is_null()) answer.children.push_back({clean.substr(clean.rfind('/') + 1), engine::WriteJson(value)});
    });
}

void EmbeddedRealtimeDatabase::Find(const DataQuery& query, Answered answered) {
    Serve(query.path, std::move(answered), MayRead, [query, session = session](DataAnswer& answer) {
        struct Child {
            engine::Json order;
            std::string name;
            const engine::Json* value;
            bool operator<(const Child& o) const { return IsBefore(order, o.order) || (!IsBefore(o.order, order) && name < o.name); }
        };
        // The children below point into this tree, so it has to outlive them.
        const engine::Json tree = ReadTree(session->backend->database, *CleanPath(query.path));
        if (!tree.is_object()) return;
        std::vector<Child> children;
        for (const auto& [name, value] : tree.get_object()) {
            const engine::Json* const order = query.orderBy.empty() ? nullptr : engine::Find(value, query.orderBy);
            // Without orderBy the names themselves are the order. A child that lacks the field
            // gets null and so sorts ahead of the others.
            children.push_back({query.orderBy.empty() ? engine::Json(name) : order ? *order : engine::Json(), name, &value});
        }
        // Stays null when the query has no start, and nothing is before null, so nothing is
        // dropped. A start of 100 drops nulls, flags and smaller numbers but keeps texts, which
        // rank higher.
        engine::Json first;
        if (const auto* const number = std::get_if<double>(&query.startAt)) first = *number;
        if (const auto* const text = std::get_if<std::string>(&query.startAt)) first = *text;
        std::erase_if(children, [&](const Child& child) { return IsBefore(child.order, first); });
        std::ranges::sort(children, std::less<>());
        // A limit of 0 means none. Of 10 children, a limitToLast of 3 begins at 7. For one of 20
        // the min keeps the subtraction from wrapping below 0.
        const size_t count = children.size(),
                     begin = query.limitToLast ? count - std::min(count, static_cast<size_t>(query.limitToLast)) : 0;
        // Counts from begin, so both limits together give the first few of the last: 3 last and 2
        // first of 10 are those at 7 and 8.
        const size_t end = query.limitToFirst ? std::min(count, begin + static_cast<size_t>(query.limitToFirst)) : count;
        for (size_t i = begin; i < end; ++i) answer.children.push_back({children[i].name, engine::WriteJson(*children[i].value)});
    });
}

void EmbeddedRealtimeDatabase::Set(const std::string& path, const std::string& json, Answered answered) {
    // Text that can't be parsed is passed on as an empty optional, so its failure takes the same
    // route as other answers.
    Change(path, engine::ParseJson(json), std::move(answered));
}
void EmbeddedRealtimeDatabase::Remove(const std::string& path, Answered answered) { Change(path, engine::Json(), std::move(answered)); }

// An empty optional means unreadable JSON, a null inside it means removal, and anything else is
// written.
void EmbeddedRealtimeDatabase::Change(const std::string& path, const std::optional<engine::Json>& value, Answered answered) {
    const auto may = [value](Database& data, const std::string& player, const std::string& clean) {
        // Unreadable JSON is checked as if it were a removal, so a player without the right hears
        // of that first.
        return MayWrite(data, player, clean, value.value_or(nullptr));
    };
    Serve(path, std::move(answered), may, [path, value, session = session](DataAnswer& answer) {
        if (value)
            WriteTree(session->backend->database, *CleanPath(path), *value);
        else
            answer = {DataAnswer::Status::Failed, "The value is no JSON", {}};
    });
}

}  // namespace services
