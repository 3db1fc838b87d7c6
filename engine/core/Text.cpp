/*
 * Converts, measures, cuts and changes UTF-8 text. What looks at characters walks the text with
 * NextCharacter, which moves an index and gives UNREADABLE for wrong bytes; AppendCharacter is the
 * way back to bytes. Split, Join and Replace compare and copy bytes without decoding them.
 * FirstUnits and Trim answer views into the caller's text, which must outlive them.
 */
#include "engine/core/Text.h"

#include <algorithm>

#include "engine/core/TextTables.h"

namespace engine {

void AppendCharacter(std::string& text, char32_t c) {
    // Halves of pairs and values past the last character have no UTF-8 form; replacing them here
    // keeps the output valid.
    if (c > 0x10FFFF || (c >= 0xD800 && c < 0xE000)) c = UNREADABLE;
    if (c < 0x80) {
        text += static_cast<char>(c);
        return;
    }
    // For U+20AC more is 2: the first byte is 0xE0 | 2 = 0xE2, and six bits each then give 0x82
    // and 0xAC.
    const int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
    constexpr unsigned FIRST[] = {0, 0xC0, 0xE0, 0xF0};
    text += static_cast<char>(FIRST[more] | c >> 6 * more);
    for (int i = more - 1; i >= 0; --i) text += static_cast<char>(0x80 | (c >> 6 * i & 0x3F));
}

bool IsUtf8(std::string_view text) {
    for (size_t at = 0; at < text.size();) {
        const size_t start = at;
        // A real U+FFFD in the text reads as UNREADABLE too; its own three bytes tell it from a
        // wrong sequence.
        if (NextCharacter(text, at) == UNREADABLE && text.substr(start, at - start) != "\xEF\xBF\xBD") return false;
    }
    return true;
}

std::u16string ToUtf16(std::string_view text) {
    std::u16string units;
    units.reserve(text.size());
    for (size_t at = 0; at < text.size();) {
        const char32_t c = NextCharacter(text, at);
        // 0xD7C0 is 0xD800 less 0x10000 >> 10, so the offset of 0x10000 goes in the same sum:
        // U+1F600 gives 0xD83D and 0xDE00.
        if (c > 0xFFFF) units += static_cast<char16_t>(0xD7C0 + (c >> 10));
        units += static_cast<char16_t>(c > 0xFFFF ? 0xDC00 + (c & 0x3FF) : c);
    }
    return units;
}

std::string ToUtf8(std::u16string_view units) {
    std::string text;
    text.reserve(units.size());
    for (size_t i = 0; i < units.size(); ++i) {
        char32_t c = units[i];
        // A half without its partner is passed on as it is, and AppendCharacter turns it into
        // UNREADABLE.
        const bool pair = c >= 0xD800 && c < 0xDC00 && i + 1 < units.size() && units[i + 1] >= 0xDC00 && units[i + 1] < 0xE000;
        if (pair) c = 0x10000 + ((c & 0x3FF) << 10 | (units[++i] & 0x3FF));
        AppendCharacter(text, c);
    }
    return text;
}

size_t Length(std::string_view text) {
    size_t units = 0;
    for (size_t at = 0; at < text.size();) units += Utf16Units(NextCharacter(text, at));
    return units;
}

std::string_view FirstUnits(std::string_view text, size_t units) {
    for (size_t at = 0; at < text.size();) {
        const size_t start = at;
        const size_t width = Utf16Units(NextCharacter(text, at));
        if (width > units) return text.substr(0, start);
        units -= width;
    }
    return text;
}

namespace {

// The range that holds c, or none.
template <class Range, size_t N>
const Range* Find(const Range (&ranges)[N], char32_t c) {
    // The ranges must be sorted and must not overlap. This finds the first one that ends at or
    // after c; c may still lie in the gap before it, hence the test of `first`.
    const Range* found = std::lower_bound(ranges, ranges + N, c, [](const Range& range, char32_t value) { return range.last < value; });
    return found != ranges + N && found->first <= c ? found : nullptr;
}

template <size_t N>
char32_t Mapped(const CaseRange (&ranges)[N], char32_t c) {
    const CaseRange* range = Find(ranges, c);
    // With a step of 2 only every other character from `first` on is mapped, as where upper and
    // lower case alternate; the ones between stay as they are.
    return range && (c - range->first) % range->step == 0 ? c + range->distance : c;
}

template <class Change>
std::string Changed(std::string_view text, Change change) {
    std::string changed;
    changed.reserve(text.size());
    for (size_t at = 0; at < text.size();) AppendCharacter(changed, change(NextCharacter(text, at)));
    return changed;
}

}  // namespace

bool IsLetter(char32_t c) { return Find(LETTERS, c); }
bool IsDigit(char32_t c) { return Find(DIGITS, c); }
bool IsBlank(char32_t c) {
    return c == ' ' || (c >= '\t' && c <= '\r') || c == 0x85 || c == 0xA0 || c == 0x1680 || (c >= 0x2000 && c <= 0x200A) || c == 0x2028 ||
           c == 0x2029 || c == 0x202F || c == 0x205F || c == 0x3000;
}

char32_t ToUpper(char32_t c) {
    if (c < 0x80) return c >= 'a' && c <= 'z' ? c - 32 : c;
    return Mapped(TO_UPPER, c);
}
char32_t ToLower(char32_t c) {
    if (c < 0x80) return c >= 'A' && c <= 'Z' ? c + 32 : c;
    return Mapped(TO_LOWER, c);
}
std::string ToUpper(std::string_view text) {
    return Changed(text, [](char32_t c) { return ToUpper(c); });
}
std::string ToLower(std::string_view text) {
    return Changed(text, [](char32_t c) { return ToLower(c); });
}

int CompareIgnoringCase(std::string_view a, std::string_view b) {
    size_t atA = 0, atB = 0;
    while (atA < a.size() && atB < b.size()) {
        const char32_t x = ToUpper(NextCharacter(a, atA)), y = ToUpper(NextCharacter(b, atB));
        if (x != y) return x < y ? -1 : 1;
    }
    // At least one text is used up here. The one with characters left stands behind: "ab" against
    // "ABC" gives 0 - 1 = -1.
    return (atA < a.size()) - (atB < b.size());
}

std::string_view Trim(std::string_view text) {
    size_t next = 0;
    while (next < text.size() && IsBlank(NextCharacter(text, next))) {
        // The view now starts behind the blank, so the index has to start from 0 again.
        text.remove_prefix(next);
        next = 0;
    }
    while (!text.empty()) {
        size_t last = text.size() - 1;
        while (last > 0 && (text[last] & 0xC0) == 0x80) --last;  // back to the character's first byte
        next = last;
        if (!IsBlank(NextCharacter(text, next))) break;
        text = text.substr(0, last);
    }
    return text;
}

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string> parts;
    size_t start = 0;
    // An empty separator would be found at `start` again and again without moving on, so the text
    // stays one part.
    if (!separator.empty())
        for (size_t at; (at = text.find(separator, start)) != text.npos; start = at + separator.size())
            parts.emplace_back(text.substr(start, at - start));
    parts.emplace_back(text.substr(start));
    return parts;
}

std::string Join(std::span<const std::string> parts, std::string_view separator) {
    std::string joined;
    for (size_t i = 0; i < parts.size(); ++i) {
        if (i > 0) joined += separator;
        joined += parts[i];
    }
    return joined;
}

// An empty `from` changes nothing, since Split then gives one part. Inserted text is not searched
// again: "aaa" with "aa" replaced by "b" becomes "ba".
std::string Replace(std::string_view text, std::string_view from, std::string_view to) { return Join(Split(text, from), to); }

}  // namespace engine
