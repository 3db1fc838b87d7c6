/*
 * Checks the ways between floating point, integers and text. Conversions to integers stop at the
 * ends of the target type and turn NaN into 0, while ParseNumber returns nothing for text that is
 * malformed or too large. ToText and ParseNumber belong together: what one writes, the other must
 * read back as the same value.
 */
#include "engine/core/Numbers.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

constexpr double HUGE = 1e300, INF = std::numeric_limits<double>::infinity(), NOT_A_NUMBER = std::numeric_limits<double>::quiet_NaN();

TEST(Numbers, FloatsStopAtTheEndsOfIntegers) {
    EXPECT_EQ(ToInteger(-1.9), -1);
    EXPECT_EQ(ToInteger(2147483647.9), 2147483647);
    EXPECT_EQ(ToInteger(-HUGE), std::numeric_limits<int32_t>::min());
    EXPECT_EQ(ToInteger(NOT_A_NUMBER), 0);
    EXPECT_EQ(ToInteger<uint32_t>(-5), 0u);
    // This literal rounds to 2^63 as a double, one above the largest int64_t, so a bare cast would
    // be undefined.
    EXPECT_EQ(ToInteger<int64_t>(9223372036854775807.0), std::numeric_limits<int64_t>::max());
    // 2^63 - 1024 is the largest double below 2^63 and must come through exactly, not be pulled to
    // the end.
    EXPECT_EQ(ToInteger<int64_t>(9223372036854774784.0), 9223372036854774784);
    EXPECT_EQ(ToInteger<uint64_t>(INF), std::numeric_limits<uint64_t>::max());
    EXPECT_EQ(ToInteger<uint64_t>(NOT_A_NUMBER), 0u);
}

TEST(Numbers, HalfGoesToTheEvenNeighbour) {
    const std::pair<double, int> cases[] = {{0.5, 0}, {1.5, 2}, {2.5, 2}, {-0.5, 0}, {-1.5, -2}, {2.51, 3}, {HUGE, 2147483647}};
    for (const auto& [value, rounded] : cases) EXPECT_EQ(RoundToInteger(value), rounded) << value;
}

TEST(Numbers, ReadsOnlyWholeNumbersThatFit) {
    EXPECT_EQ(ParseNumber<int32_t>(" +42\n"), 42);
    EXPECT_EQ(ParseNumber<int32_t>("-2147483648"), std::numeric_limits<int32_t>::min());
    EXPECT_EQ(ParseNumber<uint64_t>("18446744073709551615"), std::numeric_limits<uint64_t>::max());
    for (const auto* text : {"", "-", "+-1", "1.0", "1 2", "2147483648", "0x1F", "1,000"})
        EXPECT_EQ(ParseNumber<int32_t>(text), std::nullopt) << text;
    // A sign is no way round the range: strtoul would turn this into a huge number.
    EXPECT_EQ(ParseNumber<uint32_t>("-1"), std::nullopt);
    EXPECT_EQ(ParseNumber<float>("-1.5e2"), -150.f);
    // Too small for the type reads as zero, whereas too large, like 1e60 for a float below, reads
    // as nothing.
    EXPECT_EQ(ParseNumber<float>("1e-60"), 0.f);
    EXPECT_EQ(ParseNumber<double>("-1e-400"), 0.0);
    for (const auto* text : {"nan", "inf", "1,5", "1e60", "."}) EXPECT_EQ(ParseNumber<float>(text), std::nullopt) << text;
}

TEST(Numbers, WritesTheShortestTextThatReadsBack) {
    const std::pair<float, const char*> cases[] = {{0.1f, "0.1"}, {100000, "100000"},     {-2.5f, "-2.5"},
                                                   {0, "0"},      {16777216, "16777216"}, {1e20f, "1e+20"}};
    for (const auto& [value, text] : cases) EXPECT_EQ(ToText(value), text);
    // Among these are the smallest and the largest finite double above zero, and 0.1 + 0.2, which
    // needs 17 digits.
    for (const double value : {0.1 + 0.2, 1.0 / 3, 5e-324, 1.7976931348623157e308, 123456789012345.67, 1e-5, 9.999e-6})
        EXPECT_EQ(ParseNumber<double>(ToText(value)), value);
}

}  // namespace
}  // namespace engine
