#pragma once
// Texts are UTF-8. What counts or cuts "characters" of a text counts UTF-16 units, as the data and its limits do.
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

inline constexpr char32_t UNREADABLE = 0xFFFD;  // stands for bytes that are no UTF-8

// The character at `at`, which moves behind it. Each wrong sequence reads as one UNREADABLE.
constexpr char32_t NextCharacter(std::string_view text, size_t& at) {
    const auto first = static_cast<unsigned char>(text[at++]);
    if (first < 0x80) return first;
    if (first < 0xC2 || first > 0xF4) return UNREADABLE;
    const int more = first < 0xE0 ? 1 : first < 0xF0 ? 2 : 3;
    char32_t c = first & (0x3F >> more);
    for (int i = 0; i < more; ++i, ++at) {
        const auto next = at < text.size() ? static_cast<unsigned char>(text[at]) : 0u;
        // Longer forms than needed, halves of pairs and what lies beyond the last character show in the second byte.
        const bool wrong = (next & 0xC0) != 0x80 || (i == 0 && ((first == 0xE0 && next < 0xA0) || (first == 0xED && next > 0x9F) ||
                                                                (first == 0xF0 && next < 0x90) || (first == 0xF4 && next > 0x8F)));
        if (wrong) return UNREADABLE;
        c = c << 6 | (next & 0x3F);
    }
    return c;
}
constexpr size_t Utf16Units(char32_t c) { return c > 0xFFFF ? 2 : 1; }

void AppendCharacter(std::string& text, char32_t c);
bool IsUtf8(std::string_view text);
std::u16string ToUtf16(std::string_view text);
std::string ToUtf8(std::u16string_view text);

// Length in UTF-16 units.
size_t Length(std::string_view text);
// The first `units` of a text, one less where the cut would fall inside a character.
std::string_view FirstUnits(std::string_view text, size_t units);

// The fixed 32-bit hash that names views, table keys and notifications. It stops at a character of value 0.
constexpr int32_t TextHash(std::string_view text) {
    uint32_t hashes[2] = {5381, 5381};
    int turn = 0;
    const auto take = [&](uint32_t unit) {
        hashes[turn] = hashes[turn] * 33 ^ unit;
        turn = 1 - turn;
    };
    for (size_t at = 0; at < text.size();) {
        const char32_t c = NextCharacter(text, at);
        if (c == 0) break;
        if (c > 0xFFFF) take(0xD7C0 + (c >> 10));
        take(c > 0xFFFF ? 0xDC00 + (c & 0x3FF) : c);
    }
    return static_cast<int32_t>(hashes[0] + hashes[1] * 1566083941u);
}

// Letters and their cases in all scripts. Only mappings from one character to one are made; the two Turkish i's stay as they are,
// because what they turn into depends on the language.
bool IsLetter(char32_t c);
bool IsDigit(char32_t c);  // decimal digits of any script
bool IsBlank(char32_t c);  // spaces, tabs, line ends
char32_t ToUpper(char32_t c);
char32_t ToLower(char32_t c);
std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);

// Below, at or above 0 as a stands before, with or behind b, by their characters in upper case.
int CompareIgnoringCase(std::string_view a, std::string_view b);
inline bool SameIgnoringCase(std::string_view a, std::string_view b) { return CompareIgnoringCase(a, b) == 0; }

// Without the blanks at both ends.
std::string_view Trim(std::string_view text);
// The parts between the separators, empty ones too; a text without any is one part.
std::vector<std::string> Split(std::string_view text, std::string_view separator);
std::string Join(std::span<const std::string> parts, std::string_view separator);
// Every occurrence, from the left.
std::string Replace(std::string_view text, std::string_view from, std::string_view to);

}  // namespace engine
