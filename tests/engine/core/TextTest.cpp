/*
 * Checks text held as UTF-8 against rules that partly count in UTF-16 units: lengths, cuts and
 * hashes. Broken input is not refused but read with replacement characters, and IsUtf8 tells
 * whether that would change anything. The rest covers letter case, trimming, splitting and
 * replacing beyond plain ASCII.
 */
#include "engine/core/Text.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(Text, WrongBytesReadAsUnreadable) {
    // A byte that can be no part of a character gives one sign of its own, so C0 AF gives two. A
    // proper beginning that is cut short gives one sign together, as E2 82 does.
    struct {
        std::string_view bytes;
        std::string_view read;
    } const cases[] = {
        {"a\xC3\xA9\xE2\x82\xAC\xF0\x9F\x8E\xA2", "aé€🎢"},
        {"\xC0\xAF", "��"},            // longer than needed
        {"\xE0\x80\xAFx", "���x"},     // likewise
        {"\xED\xA0\x80", "���"},       // half of a pair
        {"\xF4\x90\x80\x80", "����"},  // beyond the last character
        {"a\xE2\x82", "a�"},           // cut short
        {"\xE2\x82z", "�z"},
    };
    for (const auto& [bytes, read] : cases) {
        EXPECT_EQ(ToUtf8(ToUtf16(bytes)), read);
        EXPECT_EQ(IsUtf8(bytes), bytes == read);
    }
    // The replacement character itself is valid text; finding one does not prove the bytes wrong.
    EXPECT_TRUE(IsUtf8("�"));
    EXPECT_EQ(ToUtf8(u"\xD83C!"), "�!");
}

TEST(Text, CutsBetweenCharacters) {
    EXPECT_EQ(Length("aé🎢"), 4u);
    // The emoji takes units three and four. A cut after three would split it, so the text ends
    // before it, at two units.
    EXPECT_EQ(FirstUnits("aé🎢b", 3), "aé");
    EXPECT_EQ(FirstUnits("aé🎢b", 4), "aé🎢");
    EXPECT_EQ(FirstUnits("ab", 512), "ab");
}

TEST(Text, HashNamesViews) {
    const std::pair<const char*, int32_t> cases[] = {{"Fun", -1985798851},           {"AchievementsView", -1769750015},
                                                     {"GameDialogView", -424650521}, {"MainHUDView", 1231189807},
                                                     {"SplashView", 800809060},      {"TutorialView", -459004039}};
    for (const auto& [name, hash] : cases) EXPECT_EQ(TextHash(name), hash) << name;
    // The hash ends at a null character even where the view goes on.
    EXPECT_EQ(TextHash(std::string_view("Fun\0ny", 6)), TextHash("Fun"));
    // Characters beyond 16 bits count as their two units.
    const uint32_t first = 5381 * 33 ^ 0xD83C, second = 5381 * 33 ^ 0xDFA2;
    // The units go in turn into two sums that both start from 5381, so here each sum takes one
    // half of the pair. The arithmetic is unsigned because it has to wrap at 32 bits.
    EXPECT_EQ(TextHash("🎢"), static_cast<int32_t>(first + second * 1566083941u));
}

TEST(Text, CasesOfAllScripts) {
    // The pairs must hold both ways. That is why ß and ı stay as they are: ı would become I, which
    // turns back into i.
    const std::pair<const char*, const char*> cases[] = {
        {"straße é ÿ", "STRAßE É Ÿ"}, {"ωμέγα", "ΩΜΈΓΑ"}, {"жёлтый", "ЖЁЛТЫЙ"}, {"հայ", "ՀԱՅ"}, {"日本 ı", "日本 ı"}, {"𐐨", "𐐀"}};
    for (const auto& [lower, upper] : cases) {
        EXPECT_EQ(ToUpper(lower), upper);
        EXPECT_EQ(ToLower(upper), lower);
        EXPECT_TRUE(SameIgnoringCase(lower, upper));
    }
    EXPECT_LT(CompareIgnoringCase("abc", "ABD"), 0);
    EXPECT_GT(CompareIgnoringCase("abc", "AB"), 0);
    // The loop also visits the literal's closing null, which must not count as a letter.
    for (const char32_t letter : U"aÉжअ日ا") EXPECT_EQ(IsLetter(letter), letter != 0);
    for (const char32_t other : U"1_ €🎢") EXPECT_FALSE(IsLetter(other));
    EXPECT_TRUE(IsDigit(U'٣'));
}

TEST(Text, TrimsSplitsAndReplaces) {
    EXPECT_EQ(Trim(" \t\u3000 é x \u00A0\r\n"), "é x");
    EXPECT_EQ(Trim(" \u2003 "), "");
    EXPECT_EQ(Split("a,,b,", ","), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(Split("", ","), std::vector<std::string>{""});
    // Matches are taken from the left and do not overlap: the first two letters become x, the
    // third stays.
    EXPECT_EQ(Replace("aaa__b", "aa", "x"), "xa__b");
    EXPECT_EQ(Replace("abc", "", "x"), "abc");
}

}  // namespace
}  // namespace engine
