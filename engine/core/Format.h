#pragma once
// Texts with numbered places, for the player and for the log: Format("{0} of {1}", 3, name).
#include <concepts>
#include <span>
#include <string>
#include <string_view>
#include <variant>

#include "engine/core/DateTime.h"

namespace engine {

// What fills a place. It only looks at a text, so it lives no longer than the call.
class FormatValue {
public:
    FormatValue(std::string_view text) : value(text) {}
    FormatValue(const std::string& text) : value(std::string_view(text)) {}
    FormatValue(const char* text) : value(std::string_view(text ? text : "")) {}
    FormatValue(bool flag) : value(std::string_view(flag ? "True" : "False")) {}
    FormatValue(char) = delete;         // a text or a number? Say which
    FormatValue(const void*) = delete;  // would pass as a flag
    FormatValue(std::signed_integral auto number) : value(int64_t{number}) {}
    FormatValue(std::unsigned_integral auto number) : value(uint64_t{number}) {}
    FormatValue(float number) : value(number) {}
    FormatValue(double number) : value(number) {}
    FormatValue(DateTime date) : value(date) {}

    // Without a format: texts as they are, floats with up to 7 (double: 15) significant digits, dates with day and time.
    // Numbers know "D3" (an integer with at least three digits) and patterns such as "0.##", "#,.#" and "+#;-#;0": "0" is a digit that
    // always stands, "#" one that stands when needed, "," between digits groups them by threes, "," before the point divides by
    // 1000, ";" parts the forms for positive, negative and zero. Half is rounded away from zero. False for a format it does not know.
    bool Append(std::string& text, std::string_view format) const;

private:
    std::variant<std::string_view, int64_t, uint64_t, float, double, DateTime> value;
};

// Fills "{0}", "{0,5}" (at least five wide, to the right; -5: to the left) and "{0:format}"; "{{" and "}}" stand for braces.
// A pattern that cannot be filled answers false and gives `text` the pattern as it is.
bool TryFormat(std::string& text, std::string_view pattern, std::span<const FormatValue> values);

// The filled text, or the pattern as it is when it cannot be filled.
template <class... Values>
std::string Format(std::string_view pattern, const Values&... values) {
    std::string text;
    const std::initializer_list<FormatValue> list{FormatValue(values)...};
    TryFormat(text, pattern, {list.begin(), list.size()});
    return text;
}

}  // namespace engine
