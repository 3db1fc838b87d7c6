#pragma once
// JSON values of any shape, for texts that no record describes. A value is none (null), a flag, a number, a text, a list or a map;
// maps are walked in the order of the text (take a key out with stable_erase), and 64-bit numbers are exact. Headers of records never
// include this one.
#include <boost/json/value.hpp>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

using Json = boost::json::value;
using JsonMap = boost::json::object;
using JsonList = boost::json::array;

// None for a bad text; then `error` says why. Of two equal keys the last counts.
std::optional<Json> ParseJson(std::string_view text, std::string* error = nullptr);
// Compact, numbers in their shortest form.
std::string WriteJson(const Json& value);

// The member of a map; none when there is none or `value` is no map.
const Json* Find(const Json& value, std::string_view key);
// The text of a member; none when it is missing or no text.
std::optional<std::string> FindText(const Json& value, std::string_view key);

}  // namespace engine
