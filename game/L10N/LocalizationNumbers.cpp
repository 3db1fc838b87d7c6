// Numbers, money and durations as every screen writes them.
#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {
namespace {

// Ordered by magnitude: the entry at index n is the word after n + 1 divisions by the group size,
// which is 10,000 in Japanese and 1,000 elsewhere.
constexpr const char* FORMAT_NUMERIC_CHAR[] = {"generic__thousands", "generic__millions", "generic__billions"};
constexpr const char* FORMAT_CURRENCY_MARKER = " $";

// Fills up with zeros on the left, so 5 with two digits gives "05". A number that is already
// longer stays whole; the comparison keeps the unsigned subtraction from wrapping.
std::string Padded(uint64_t number, size_t digits) {
    const std::string text = std::to_string(number);
    return std::string(digits > text.size() ? digits - text.size() : 0, '0') + text;
}

}  // namespace

// A number with at most three digits and the word for its magnitude: "1.23 million".
std::string Localization::StringFormatParkValue(int64_t parkValue, bool) const {
    const auto split = static_cast<int64_t>(GroupSize());
    // Negative values leave here too, as plain numbers, so at least one division follows for the
    // rest.
    if (parkValue < split) return std::to_string(parkValue);
    int64_t leading = parkValue, rest = 0;
    size_t divisions = 0;
    // Stops after the last word even if much is left: 1,000,000,000,000 ends with leading 1,000
    // and the third word. For 1,234,567 it ends with leading 1, rest 234 and two divisions.
    while (divisions < std::size(FORMAT_NUMERIC_CHAR) && leading >= split) {
        rest = leading % split;
        leading /= split;
        ++divisions;
    }
    const bool isJapanese = currentLanguage == Language::Japanese;
    std::string text;
    if (leading >= 100 && !isJapanese) {
        text = StringFormatGameCurrency(static_cast<uint64_t>(leading));
    } else {
        text = std::to_string(leading);
        // Decimals are cut, not rounded: rest 234 after a leading 1 gives 23, thus "1.23", while
        // 12,345 gives "12.3". Padding keeps 1,050 as "1.05", and decimals of zero are left out.
        const int64_t decimals = isJapanese || leading >= 100 ? 0 : rest / (leading < 10 ? 10 : 100);
        if (decimals > 0)
            text += (currentThousandSeparatorChar == "," ? "." : ",") + Padded(static_cast<uint64_t>(decimals), leading < 10 ? 2 : 1);
    }
    return text + GetLocalizedString(FORMAT_NUMERIC_CHAR[divisions - 1]);
}

// Rounded down: half of the last shown digit is taken off before the pattern rounds to the nearest.
std::string Localization::StringFormatFloorParkValue(uint64_t parkValue) const {
    struct Form {
        uint64_t below;
        const char* pattern;
        uint64_t offset;
    };
    // Each comma right before the decimal point of a pattern, or at its end, divides by 1,000. The
    // offset is half the last digit shown: 1,239 less 5 is 1,234 and shows 1.23K, where 1,239
    // itself would round up to 1.24K.
    static constexpr Form FORMS[] = {{10'000, "{0:#,.##}K", 5},           {100'000, "{0:#,.#}K", 50},
                                     {1'000'000, "{0:#,.}K", 500},        {10'000'000, "{0:#,,.##}M", 5'000},
                                     {100'000'000, "{0:#,,.#}M", 50'000}, {UINT64_MAX, "{0:##,###,###,###,###,,.}M", 500'000}};
    // Small values must leave before the offset is taken off, or the unsigned subtraction could
    // wrap. From 1,000 on, every form's offset is below the smallest value that reaches it.
    if (parkValue <= 999) return std::to_string(parkValue);
    const Form* form = FORMS;
    while (parkValue >= form->below && form->below != UINT64_MAX) ++form;
    const bool hasDecimalPoint = currentThousandSeparatorChar == ",";
    std::string text;
    // Both signs are swapped in one pass, since two replacements in a row would mix up the commas
    // of groups and decimals. With "." between groups, "1.23K" becomes "1,23K".
    for (const char sign : engine::Format(form->pattern, parkValue - form->offset))
        if (sign == ',')
            text += currentThousandSeparatorChar;
        else
            text += sign == '.' && !hasDecimalPoint ? ',' : sign;
    return text;
}

std::string Localization::StringFormatGameCurrency(uint64_t currencyValue, bool addLeadingZeros) const {
    const uint64_t split = GroupSize();
    const bool isJapanese = currentLanguage == Language::Japanese;
    if (currencyValue < split && !addLeadingZeros) return std::to_string(currencyValue);
    std::string text;
    // Builds the text from the lowest group upwards: 1,234,567 gives "567", then "234,567", then
    // "1,234,567". Japanese has groups of four digits and puts the magnitude's word between them
    // instead of a separator; beyond the last word nothing is put there.
    for (size_t group = 1;; ++group) {
        if (!text.empty()) {
            const bool hasWord = group - 2 < std::size(FORMAT_NUMERIC_CHAR);
            text = (!isJapanese ? currentThousandSeparatorChar : hasWord ? GetLocalizedString(FORMAT_NUMERIC_CHAR[group - 2]) : "") + text;
        }
        // Only the highest group goes unpadded, and with leading zeros not even that one.
        const bool isPadded = currencyValue >= split || addLeadingZeros;
        text = Padded(currencyValue % split, isPadded ? (isJapanese ? 4 : 3) : 1) + text;
        // Leading zeros fill at least three groups, so 42 becomes "000,000,042" with a comma as
        // separator.
        if (currencyValue < split && !(addLeadingZeros && group < 3)) return text;
        currencyValue /= split;
    }
}

// The sign is written apart because the grouping works on unsigned numbers. Zero counts as not
// negative and so gets the plus when one is asked for.
std::string Localization::Money(float currencyValue, bool addLeadingPlus) const {
    const char* sign = currencyValue < 0 ? "-" : addLeadingPlus ? "+" : "";
    return sign + StringFormatGameCurrency(engine::ToInteger<uint64_t>(std::abs(currencyValue)));
}
std::string Localization::StringFormatGameCurrency(float currencyValue) const { return Money(currencyValue, false); }
std::string Localization::StringFormatGameCurrencyWithLeadingPlus(float currencyValue) const { return Money(currencyValue, true); }
std::string Localization::StringFormatGameCurrencyWithSign(float currencyValue) const {
    return Money(currencyValue, false) + FORMAT_CURRENCY_MARKER;
}

std::string Localization::StringFormatMetric(float metricValue) const {
    return engine::Format("{0} {1}", metricValue, GetLocalizedString("generic__meter"));
}
// The value is already in percent. Rounding goes down for negative values as well: 12.9 gives
// "12%", -0.5 gives "-1%".
std::string Localization::StringFormatPercentage(float value) const {
    return std::to_string(engine::ToInteger<int32_t>(std::floor(value))) + "%";
}
std::string Localization::StringFormatFloatPercentage(float value) const {
    // At most two decimals, without trailing zeros. The pattern has no group separators, so each
    // point replaced below is a decimal one.
    std::string text = engine::Format("{0:0.##}%", value);
    if (currentThousandSeparatorChar != ",") std::ranges::replace(text, '.', ',');
    return text;
}
std::string Localization::StringFormatIntPercentage(int32_t value) const { return std::to_string(value) + "%"; }

// ---- Durations: the two largest units that are not zero, or only the largest

std::string Localization::PrepareTimeString(int32_t days, int32_t hours, int32_t minutes, int32_t seconds, bool isDurability,
                                            bool onlyOneValue) const {
    const std::pair<int32_t, const char*> units[] = {
        {days, "generic__day"}, {hours, "generic__hour"}, {minutes, "generic__minute"}, {isDurability ? 0 : seconds, "generic__second"}};
    std::string text;
    int written = 0;
    for (const auto& [number, word] : units) {
        // A zero unit is skipped without ending the search: 1 day, 0 hours, 5 minutes and 30
        // seconds shows the day and the minutes. If no unit reaches 1, the text stays empty, so
        // callers must expect that.
        if (number < 1 || written == (onlyOneValue ? 1 : 2)) continue;
        text += (written ? " " : "") + std::to_string(number) + GetLocalizedString(word);
        ++written;
    }
    return text;
}

std::string Localization::StringFormatSeconds(double totalTimeInSeconds, bool onlyOneValue) const {
    const auto span = engine::TimeSpan::FromSeconds(totalTimeInSeconds);
    return PrepareTimeString(span.Days(), span.Hours(), span.Minutes(), span.Seconds(), false, onlyOneValue);
}
std::string Localization::StringFormatTimer(engine::TimeSpan span) const {
    return PrepareTimeString(span.Days(), span.Hours(), span.Minutes(), span.Seconds(), false, false);
}
std::string Localization::StringFormatMinutes(double totalTimeInMinutes, bool isDurability, bool onlyOneValue) const {
    const auto span = engine::TimeSpan::FromMinutes(totalTimeInMinutes);
    // Seconds are passed as zero, so a part of a minute is dropped and anything under one minute
    // gives an empty text. 90 minutes shows as one hour and 30 minutes.
    return PrepareTimeString(span.Days(), span.Hours(), span.Minutes(), 0, isDurability, onlyOneValue);
}

}  // namespace Kelvane::Orvo
