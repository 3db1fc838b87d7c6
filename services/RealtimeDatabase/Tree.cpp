#include "services/RealtimeDatabase/Tree.h"

#include "services/PlayFab/Backend.h"

namespace services {
namespace {

// A value is kept as a whole at the place that it was written to, so no row lies above or below another one.
const Tables tables("RealtimeDatabase", {"CREATE TABLE tree(path TEXT PRIMARY KEY, value TEXT NOT NULL)"});

std::string TakeName(std::string& path) {
    const size_t end = path.find('/');
    std::string name = path.substr(0, end);
    path = end == std::string::npos ? "" : path.substr(end + 1);
    return name;
}

void Put(engine::Json& tree, std::string path, const engine::Json& value) {
    if (!tree.is_object()) tree = engine::JsonMap();
    const std::string name = TakeName(path);
    engine::JsonMap& children = tree.get_object();
    if (path.empty())
        children[name] = value;
    else
        Put(children[name], path, value);
    // A place without children is none.
    const engine::Json& child = children[name];
    if (child.is_null() || (child.is_object() && child.get_object().empty())) children.erase(name);
}

// The row that holds the place: at it or above it. `rest` is the way on from there.
struct Row {
    std::string path, rest;
    engine::Json value;
};
std::optional<Row> FindRow(Database& data, const std::string& path) {
    for (size_t end = path.size(); end != std::string::npos && end > 0; end = path.rfind('/', end - 1)) {
        std::optional<Row> found;
        data.Query("SELECT value FROM tree WHERE path=?", {path.substr(0, end)}, [&](const Database::Row& row) {
            found = {path.substr(0, end), end < path.size() ? path.substr(end + 1) : "", engine::ParseJson(row.Text(0)).value_or(nullptr)};
        });
        if (found) return found;
    }
    return {};
}
// All rows below a place: "0" comes after "/".
constexpr const char* BELOW = " FROM tree WHERE path>?||'/' AND path<?||'0'";

}  // namespace

engine::Json ReadTree(Database& data, const std::string& path) {
    if (auto row = FindRow(data, path)) {
        const engine::Json* value = &row->value;
        while (value && !row->rest.empty()) value = engine::Find(*value, TakeName(row->rest));
        return value ? *value : nullptr;
    }
    engine::Json tree;
    data.Query((std::string("SELECT path, value") + BELOW).c_str(), {path, path}, [&](const Database::Row& row) {
        Put(tree, row.Text(0).substr(path.size() + 1), engine::ParseJson(row.Text(1)).value_or(nullptr));
    });
    return tree;
}

void WriteTree(Database& data, const std::string& path, const engine::Json& value) {
    std::string place = path;
    engine::Json whole = value;
    if (auto row = FindRow(data, path); row && !row->rest.empty()) {
        Put(row->value, row->rest, value);
        place = row->path;
        whole = std::move(row->value);
    }
    data.Run((std::string("DELETE") + BELOW).c_str(), {place, place});
    if (whole.is_null() || (whole.is_object() && whole.get_object().empty()))
        data.Run("DELETE FROM tree WHERE path=?", {place});
    else
        data.Run("INSERT OR REPLACE INTO tree VALUES(?, ?)", {place, engine::WriteJson(whole)});
}

}  // namespace services
