/*
 * Fills patterns such as "{0,8:#,##0.00}" from a list of values. Fill copies the plain characters,
 * takes each place apart with ParsePlace and has the FormatValue append itself. A number is then
 * written in its general form, as "D" with a width, or through a digit pattern, for which it
 * becomes a Decimal that is rounded and laid out by Filled along a Form. A false from any step
 * travels up to TryFormat, which then gives back the bare pattern.
 */
#include "engine/core/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"

namespace engine {
namespace {

constexpr int WIDEST = 999;  // patterns come from data: none may ask for a text without end

// A number as its decimal digits, so that rounding sees what people see: 0.digits times ten to the `point`. Zero has no digits.
struct Decimal {
    bool negative = false;
    std::string digits;
    int point = 0;

    // 123.45 has the digits "12345" and point 3: place 0 is the 3, place -1 the 4. Places beyond
    // the digits read as 0.
    int DigitAt(int place) const {  // place 0 stands before the point, 1 before that, -1 behind the point
        const int at = point - 1 - place;
        return at >= 0 && at < static_cast<int>(digits.size()) ? digits[at] - '0' : 0;
    }

    // Half away from zero.
    void RoundTo(int decimals) {
        // How many digits stay. 0.995 to two decimals keeps "99" and rounds up: both nines fall
        // away, and "1" with the point moved by one makes 1. A negative count means that even the
        // first digit lies below the rounding place, so the result is zero.
        const int kept = point + decimals;
        if (kept >= static_cast<int>(digits.size())) return;
        const bool up = kept >= 0 && digits[kept] >= '5';
        digits.resize(std::max(kept, 0));
        if (up) {
            while (!digits.empty() && digits.back() == '9') digits.pop_back();
            if (digits.empty()) {
                digits = "1";
                ++point;
            } else {
                ++digits.back();
            }
        }
        DropZeros();
    }

    void DropZeros() {
        // With nothing but zeros the search gives npos, and adding 1 wraps to 0, which empties the
        // digits. Zero then loses its sign too, so that "-0" is never written.
        digits.resize(digits.find_last_not_of('0') + 1);
        if (!digits.empty()) return;
        point = 0;
        negative = false;
    }
};

Decimal ToDecimal(std::integral auto value) {
    Decimal number{.negative = value < 0, .digits = ToText(value)};
    // The sign is cut from the text rather than the value negated, which would overflow for the
    // smallest integer.
    if (number.negative) number.digits.erase(0, 1);
    number.point = static_cast<int>(number.digits.size());
    number.DropZeros();
    return number;
}

Decimal ToDecimal(std::floating_point auto value) {
    // As many significant digits as the type holds reliably, so that 0.1f becomes 0.1 without its
    // binary tail. The value must be finite, which both callers check: "inf" has no exponent to
    // find.
    constexpr int DIGITS = sizeof(value) == sizeof(float) ? 7 : 15;
    char buffer[32];
    const char* end = std::to_chars(buffer, std::end(buffer), std::abs(value), std::chars_format::scientific, DIGITS - 1).ptr;
    const std::string_view text(buffer, end - buffer);  // "1.234560e+02"
    const size_t exponent = text.find('e');
    Decimal number{.negative = value < 0, .digits = std::string(text.substr(0, exponent))};
    number.digits.erase(1, 1);
    // The exponent counts from behind the first digit, `point` from before it: 1.23456e+02 has
    // point 3.
    number.point = *ParseNumber<int32_t>(text.substr(exponent + 1)) + 1;
    number.DropZeros();
    return number;
}

std::string General(std::floating_point auto value) {
    constexpr int DIGITS = sizeof(value) == sizeof(float) ? 7 : 15;
    if (!std::isfinite(value)) return ToText(value);
    const Decimal number = ToDecimal(value);
    std::string text = number.negative ? "-" : "";
    const int size = static_cast<int>(number.digits.size());
    if (number.digits.empty()) return "0";
    // Exponents begin above 7 or 15 digits before the point and below 0.0001: 0.00001 is written
    // as "1E-05".
    if (number.point > DIGITS || number.point < -3) {
        const int exponent = number.point - 1;
        text += number.digits[0];
        if (size > 1) text += "." + number.digits.substr(1);
        text += exponent < 0 ? "E-" : "E+";
        return text + (std::abs(exponent) < 10 ? "0" : "") + ToText(std::abs(exponent));
    }
    // Runs at least from place 0 and at least down to it, so 0.5 gets its leading zero and 1200,
    // kept as "12", its trailing ones.
    for (int place = std::max(number.point, 1) - 1; place >= std::min(number.point - size, 0); --place) {
        if (place == -1) text += '.';
        text += static_cast<char>('0' + number.DigitAt(place));
    }
    return text;
}

// One of the forms that ";" parts, with its digit places counted.
struct Form {
    std::string_view text;
    int before = 0, after = 0;            // places on either side of the point
    int zerosBefore = 0, zerosAfter = 0;  // how many of them always stand
    int thousands = 0;                    // commas right before the point
    bool groups = false;

    explicit Form(std::string_view form) : text(form) {
        bool behindPoint = false;
        for (const char c : form) {
            if (c == '.') behindPoint = true;
            // What a comma means shows only later. A digit place after it makes it a grouping
            // mark, as in "#,##0"; commas still pending at the point or the end each divide by a
            // thousand, as in "0,,".
            if (c == ',' && !behindPoint && before > 0) ++thousands;
            if (c != '0' && c != '#') continue;
            if (behindPoint) {
                ++after;
                // All places up to the last '0' always stand, also a '#' between them.
                if (c == '0') zerosAfter = after;
            } else {
                groups |= thousands > 0;
                thousands = 0;
                ++before;
                // Before the point it is the other way round: from the first '0' on, each place
                // counts, so "0#" always has two digits.
                if (c == '0' || zerosBefore > 0) ++zerosBefore;
            }
        }
    }
};

std::string Filled(const Form& form, const Decimal& number) {
    // 1234.5 through "#,##0.00": `place` starts at 4, the first '#' writes "1,", the next three
    // places "234", the point follows, and the decimals are 5 and a filling 0. Through a single
    // "0", 12345 is written whole at that place.
    std::string text;
    // The first place also takes all digits that have no place of their own.
    int place = std::max(form.before, number.point);  // of the digit written last, counted as in DigitAt
    int placesLeft = form.before;
    const auto writeDownTo = [&](int end) {
        while (place > end) {
            --place;
            // Places above the number's first digit are skipped with their commas unless a '0'
            // holds them: 7 is "7" in "#0" and "07" in "00".
            if (place >= std::max(number.point, form.zerosBefore)) continue;
            text += static_cast<char>('0' + number.DigitAt(place));
            if (form.groups && place > 0 && place % 3 == 0) text += ',';
        }
    };
    // Decimals that only '#' asks for end with the number's own digits: "0.##" writes 1.5 as "1.5"
    // and 2 as "2", without a point.
    const int decimals = std::max(form.zerosAfter, static_cast<int>(number.digits.size()) - number.point);
    bool behindPoint = false;
    for (const char c : form.text) {
        if (c == '0' || c == '#') {
            if (!behindPoint)
                writeDownTo(--placesLeft);
            else if (-(--place) <= decimals)
                text += static_cast<char>('0' + number.DigitAt(place));
        } else if (c == '.' && !behindPoint) {
            // Writes the whole part even when no place stands before the point: ".00" makes 12.50
            // of 12.5.
            writeDownTo(0);
            if (decimals > 0) text += '.';
            behindPoint = true;
        } else if (c != ',') {
            text += c;
        }
    }
    return text;
}

bool AppendPattern(std::string& text, Decimal number, std::string_view pattern) {
    // These have a meaning in such patterns that nothing here uses.
    if (pattern.find_first_of("%'\"\\") != pattern.npos) return false;
    const std::vector<std::string> forms = Split(pattern, ";");
    const auto formFor = [&](const Decimal& n) -> size_t {
        // The forms are for positive, negative and zero, in this order. One that is absent or
        // empty falls back to the first.
        const size_t wanted = n.digits.empty() ? 2 : n.negative ? 1 : 0;
        return wanted < forms.size() && !forms[wanted].empty() ? wanted : 0;
    };
    size_t chosen = formFor(number);
    const Form first(forms[chosen]);
    // 1234567 through "0," moves its point from 7 to 4 and rounds to 1235. Zero must keep point 0.
    if (!number.digits.empty()) number.point -= 3 * first.thousands;
    number.RoundTo(first.after);
    if (number.digits.empty()) chosen = formFor(number);  // what rounds to zero is written as zero
    // A form of its own for negative numbers brings its own sign: "0;(0)" writes -5 as "(5)".
    if (number.negative && chosen == 0) text += '-';
    text += Filled(Form(forms[chosen]), number);
    return true;
}

// "D3" and the like; none for a pattern.
std::optional<int> StandardWidth(std::string_view format) {
    const auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
    // Only a letter has two cases, so a format that begins with '0' or '#' goes on as a pattern.
    // The format must not be empty; AppendNumber deals with that first.
    if (ToUpper(static_cast<unsigned char>(format[0])) == ToLower(static_cast<unsigned char>(format[0]))) return std::nullopt;
    if (!std::all_of(format.begin() + 1, format.end(), isDigit)) return std::nullopt;
    // A width too large to read becomes one over the limit, so that the caller refuses it.
    return format.size() == 1 ? 0 : ParseNumber<int32_t>(format.substr(1)).value_or(WIDEST + 1);
}

template <class T>
bool AppendNumber(std::string& text, T value, std::string_view format) {
    if constexpr (std::is_floating_point_v<T>) {
        if (format.empty() || !std::isfinite(value)) {
            text += General(value);
            return true;
        }
    } else if (format.empty()) {
        text += ToText(value);
        return true;
    }
    const auto width = StandardWidth(format);
    if (!width) return AppendPattern(text, ToDecimal(value), format);
    if (std::is_floating_point_v<T> || (format[0] != 'D' && format[0] != 'd') || *width > WIDEST) return false;
    std::string digits = ToText(value);
    // The sign is set aside so that the zeros come behind it: -5 in "D3" is "-005".
    if (digits[0] == '-') {
        text += '-';
        digits.erase(0, 1);
    }
    text.append(std::max(*width - static_cast<int>(digits.size()), 0), '0');
    text += digits;
    return true;
}

}  // namespace

bool FormatValue::Append(std::string& text, std::string_view format) const {
    return std::visit(
        [&]<class T>(const T& v) {
            if constexpr (std::is_same_v<T, std::string_view>) {
                text += v;
                return true;
            } else if constexpr (std::is_same_v<T, DateTime>) {
                text += ToText(v, format.empty() ? DATE_AND_TIME : format);
                return true;
            } else {
                return AppendNumber(text, v, format);
            }
        },
        value);
}

namespace {

// What stands between the braces, taken apart.
struct Place {
    int index = 0, width = 0;
    std::string_view format;
};

std::optional<Place> ParsePlace(std::string_view inside) {
    Place place;
    // The colon is looked for first, so that commas in the format aren't taken for the one before
    // the width.
    const size_t colon = inside.find(':');
    if (colon != inside.npos) place.format = inside.substr(colon + 1);
    std::string_view head = inside.substr(0, colon);
    const size_t comma = head.find(',');
    if (comma != head.npos) {
        const auto width = ParseNumber<int32_t>(head.substr(comma + 1));
        if (!width || *width > WIDEST || *width < -WIDEST) return std::nullopt;
        place.width = *width;
        head = head.substr(0, comma);
    }
    const auto index = ParseNumber<int32_t>(head);
    if (!index || *index < 0) return std::nullopt;
    place.index = *index;
    return place;
}

bool Fill(std::string& text, std::string_view pattern, std::span<const FormatValue> values) {
    for (size_t at = 0; at < pattern.size(); ++at) {
        const char c = pattern[at];
        if (c != '{' && c != '}') {
            text += c;
            continue;
        }
        // A doubled brace stands for a single one.
        if (at + 1 < pattern.size() && pattern[at + 1] == c) {
            text += c;
            ++at;
            continue;
        }
        const size_t end = pattern.find('}', at);
        if (c == '}' || end == pattern.npos) return false;
        const auto place = ParsePlace(pattern.substr(at + 1, end - at - 1));
        if (!place || static_cast<size_t>(place->index) >= values.size()) return false;
        const size_t start = text.size();
        if (!values[place->index].Append(text, place->format)) return false;
        // Only what this place has added is measured. A positive width puts the spaces before it,
        // a negative one behind: 42 in "{0,5}" gets three in front.
        const int missing = std::abs(place->width) - static_cast<int>(Length(std::string_view(text).substr(start)));
        if (missing > 0) text.insert(place->width > 0 ? start : text.size(), missing, ' ');
        at = end;
    }
    return true;
}

}  // namespace

bool TryFormat(std::string& text, std::string_view pattern, std::span<const FormatValue> values) {
    // Filled apart from `text`, which is overwritten last, so the pattern and the values may be
    // views into it.
    std::string filled;
    filled.reserve(pattern.size() + 16);
    const bool good = Fill(filled, pattern, values);
    text = good ? std::move(filled) : std::string(pattern);
    return good;
}

}  // namespace engine
