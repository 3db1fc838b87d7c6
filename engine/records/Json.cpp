/*
 * Turns text into Boost.JSON values and back, and looks up members without throwing when the shape
 * is not the expected one. Writing is one recursive walk that appends to a single string, so
 * nested values need no strings of their own.
 */
#include "engine/records/Json.h"

#include <boost/json/parse.hpp>

#include "engine/core/Numbers.h"
#include "engine/records/JsonText.h"

namespace engine {

std::optional<Json> ParseJson(std::string_view text, std::string* error) {
    boost::json::parse_options options;
    // Lists and maps nested deeper than this are an error; the library's own limit is 32.
    options.max_depth = 100;
    boost::json::error_code code;
    Json value = boost::json::parse(text, code, {}, options);
    if (!code) return value;
    // On success `error` keeps what it held before.
    if (error) *error = code.message();
    return std::nullopt;
}

static void Append(std::string& json, const Json& value) {
    switch (value.kind()) {
        case boost::json::kind::null:
            json += "null";
            break;
        case boost::json::kind::bool_:
            json += value.get_bool() ? "true" : "false";
            break;
        // Both integer kinds are written without passing through a double, which could not hold
        // 9007199254740993.
        case boost::json::kind::int64:
            json += ToText(value.get_int64());
            break;
        case boost::json::kind::uint64:
            json += ToText(value.get_uint64());
            break;
        case boost::json::kind::double_:
            AppendJsonNumber(json, value.get_double());
            break;
        case boost::json::kind::string:
            AppendJsonText(json, value.get_string());
            break;
        case boost::json::kind::array: {
            json += '[';
            // Empty for the first item and a comma from then on: 1 and 2 give [1,2], and an empty
            // list gives [].
            const char* comma = "";
            for (const Json& item : value.get_array()) {
                json += std::exchange(comma, ",");
                Append(json, item);
            }
            json += ']';
            break;
        }
        case boost::json::kind::object: {
            json += '{';
            const char* comma = "";
            for (const auto& member : value.get_object()) {
                json += std::exchange(comma, ",");
                AppendJsonText(json, member.key());
                json += ':';
                Append(json, member.value());
            }
            json += '}';
        }
    }
}

std::string WriteJson(const Json& value) {
    std::string json;
    Append(json, value);
    return json;
}

const Json* Find(const Json& value, std::string_view key) {
    // Null for anything but a map. The pointer found leads into `value`, so it lasts only as long
    // as that member stays in place.
    const JsonMap* map = value.if_object();
    return map ? map->if_contains(key) : nullptr;
}

std::optional<std::string> FindText(const Json& value, std::string_view key) {
    const Json* member = Find(value, key);
    if (!member || !member->is_string()) return std::nullopt;
    return std::string(member->get_string());
}

}  // namespace engine
