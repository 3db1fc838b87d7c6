/*
 * Checks how values are put into the numbered places of a pattern, with widths, digit counts, date
 * patterns and number patterns. Format returns the text directly, while TryFormat also tells
 * whether the pattern could be used. A pattern that cannot be used comes back unchanged, from both
 * of them.
 */
#include "engine/core/Format.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(Format, FillsPlaces) {
    EXPECT_EQ(Format("{1} {0}{0}", "a", std::string("é")), "é aa");
    // A negative width pads on the right, a positive one on the left. The emoji counts as two, so
    // a width of 2 adds nothing.
    EXPECT_EQ(Format("x{0,-2}|{0,3}|{1,2}", 7, "🎢"), "x7 |  7|🎢");
    EXPECT_EQ(Format("{{{0}}}", true), "{True}");
    // D counts digits without the sign, and longer numbers are not cut: -7 gives -07, 123 stays
    // 123.
    EXPECT_EQ(Format("{0:D3} {1:D02} {2:D2}", 5, 123u, -7), "005 123 -07");
    EXPECT_EQ(Format("{0} {0:yyyy-MM-dd}", DateTime(2024, 3, 5, 9, 7, 2)), "05/03/2024 09:07:02 2024-03-05");
}

TEST(Format, WritesPlainFloats) {
    const std::pair<double, const char*> doubles[] = {{0.1 + 0.2, "0.3"}, {-1234.5, "-1234.5"}, {1e15, "1E+15"},   {0.00001, "1E-05"},
                                                      {0, "0"},           {100, "100"},         {0.0001, "0.0001"}};
    for (const auto& [value, text] : doubles) EXPECT_EQ(Format("{0}", value), text);
    EXPECT_EQ(Format("{0} {1}", 1234567.9f, 2.f / 3), "1234568 0.6666667");
}

TEST(Format, NumberPatterns) {
    // A comma just before the point divides by 1000: 1235 becomes 1.235, then 1.24. Halves go away
    // from zero as written in decimal, so 2.675 gives 2.68. A value that rounds to zero loses its
    // sign or takes the third section, as 0.2 does.
    struct {
        const char* pattern;
        double value;
        const char* text;
    } const cases[] = {
        {"0.##", 12.5, "12.5"},
        {"0.##", 0.126, "0.13"},
        {"0.##", 2.675, "2.68"},
        {"0.##", -0.125, "-0.13"},
        {"0.##", -0.001, "0"},
        {"0.##", 999.996, "1000"},
        {"0.00", 1234.5, "1234.50"},
        {"0.00", 0, "0.00"},
        {"0.0", 16.66, "16.7"},
        {"0.", 59.6, "60"},
        {"+#;-#;0", 12, "+12"},
        {"+#;-#;0", -12, "-12"},
        {"+#;-#;0", 0.2, "0"},
        {"#", 0, ""},
        {"#,.##", 995, "1"},
        {"#,.##", 1235, "1.24"},
        {"#,.#", 99949, "99.9"},
        {"#,,.##", 1994999, "1.99"},
        {"#,##0", 1234567, "1,234,567"},
        {"000", 7, "007"},
        {"#,##0", 0, "0"},
        {"#,##0", 12, "12"},
        {"00,000", 12, "00,012"},
        {".#", 12.34, "12.3"},
    };
    for (const auto& [pattern, value, text] : cases)
        EXPECT_EQ(Format("{0:" + std::string(pattern) + "}", value), text) << pattern << " " << value;
    // Integers keep all their digits.
    EXPECT_EQ(Format("{0:##,###,###,###,###,,.}M", uint64_t{1'000'000'000 - 500'000}), "1,000M");
    EXPECT_EQ(Format("{0:#,#}", std::numeric_limits<uint64_t>::max()), "18,446,744,073,709,551,615");
}

TEST(Format, WrongPatternsComeBackAsTheyAre) {
    for (const std::string pattern : {"{", "a {0", "}", "{1}", "{}", "{x}", "{-1}", "{0,x}", "{0,1000000000}", "{0:D1000000000}", "{0:Q2}",
                                      "{0:0%}", "ok {0} {9999999999}"}) {
        // The old content must be replaced, and a place already filled must not show: "ok {0} ..."
        // comes back with its {0}.
        std::string text = "before";
        const FormatValue values[] = {5};
        EXPECT_FALSE(TryFormat(text, pattern, values)) << pattern;
        EXPECT_EQ(text, pattern);
    }
    EXPECT_EQ(Format("{0:D2}", 1.5), "{0:D2}");
}

}  // namespace
}  // namespace engine
