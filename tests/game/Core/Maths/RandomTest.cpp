/*
 * Checks weighted drawing from a list and the ranges of the number generator. Both draw from the
 * shared engine::Random, which tests seed where they need a repeatable sequence.
 */
#include "game/Core/Maths/Random.h"

#include <gtest/gtest.h>

#include <cmath>
#include <string>
#include <vector>

#include "game/Core/Maths/RandomNumberGenerator.h"

namespace Kelvane::Orvo {
namespace {

TEST(WeightedRandom, DrawsByShare) {
    engine::Random::Shared().Seed(3);
    constexpr int DRAWS = 30000;
    // The two weights of 2'000'000'000 add up to more than an int32_t holds, so the total needs a
    // wider type.
    const std::vector<std::vector<int32_t>> cases{{1, 1, 1}, {0, 5, 5}, {1, 0, 8}, {2'000'000'000, 0, 2'000'000'000}, {7}};
    for (const auto& weights : cases) {
        std::vector<int> drawn(weights.size());
        for (int i = 0; i < DRAWS; ++i)
            ++drawn[static_cast<size_t>(Random::GetRandomWeightedElement(weights, std::identity()) - weights.data())];
        const auto total = static_cast<double>(Random::GetTotalWeightOfElements(weights, std::identity()));
        // An even chance over 30000 draws has a standard deviation of about 87, so 450 is roughly
        // five of them. A weight of 0 gets no tolerance: it must never be drawn.
        for (size_t i = 0; i < weights.size(); ++i) EXPECT_NEAR(drawn[i], DRAWS * (weights[i] / total), weights[i] ? 450 : 0) << i;
    }
}

TEST(WeightedRandom, WithoutWeightsTakesTheFirstAndWithoutElementsNone) {
    std::string heard;
    // Lines that are not errors leave a "?", so the comparison checks the level as well as the
    // text.
    engine::SetLogSink([&](engine::LogLevel level, std::string_view text) { heard += level == engine::LogLevel::Error ? text : "?"; });
    const std::vector<int32_t> weightless{0, 0}, none;
    // Weights that are all 0 are no error and log nothing, while an empty list gives null and an
    // error.
    EXPECT_EQ(Random::GetRandomWeightedElement(weightless, std::identity()), &weightless[0]);
    EXPECT_EQ(heard, "");
    EXPECT_EQ(Random::GetRandomWeightedElement(none, std::identity()), nullptr);
    engine::SetLogSink({});
    EXPECT_EQ(heard, "[Random] - Something went wrong in Weighted Random function");
}

TEST(RandomNumberGenerator, NeverReachesTheEndOfARange) {
    engine::Random::Shared().Seed(3);
    // The next float above 1, so the range from 1 up to it holds no other value than 1.
    const float next = std::nextafter(1.f, 2.f);
    for (int i = 0; i < 100; ++i) {
        EXPECT_EQ(RandomNumberGenerator::Range(0, 1), 0);
        EXPECT_EQ(RandomNumberGenerator::Range(1.f, next), 1.f);  // half of what lies between rounds to the end
        const double value = RandomNumberGenerator::Range(-2.0, 6.0);
        EXPECT_TRUE(value >= -2 && value < 6) << value;
    }
}

TEST(RandomNumberGenerator, AnEmptyRangeGivesItsStartWithoutADraw) {
    engine::Random::Shared().Seed(3);
    const double first = RandomNumberGenerator::Value();
    // The same seed starts the sequence again. Had one of the three ranges taken a draw, the last
    // Value() would be the second number and not the first.
    engine::Random::Shared().Seed(3);
    EXPECT_EQ(RandomNumberGenerator::Range(7, 3), 7);
    EXPECT_EQ(RandomNumberGenerator::Range(2.5f, 2.5f), 2.5f);
    EXPECT_EQ(RandomNumberGenerator::Range(2.5, 1.0), 2.5);
    EXPECT_EQ(RandomNumberGenerator::Value(), first);
}

}  // namespace
}  // namespace Kelvane::Orvo
