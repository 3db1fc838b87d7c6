/*
 * Checks that a seed fixes the sequence and that ranges keep their bounds.
 */
#include "engine/core/Random.h"

#include <gtest/gtest.h>

#include <limits>
#include <vector>

namespace engine {
namespace {

TEST(Random, SameSeedSameNumbers) {
    // The published first output of xoshiro256** after SplitMix64 from 0.
    EXPECT_EQ(Random(0).Next(), 0x99EC5F36CB75F2B4u);
    Random a(7), b(7);
    // Moves b off its start, so that Seed has to restore the whole state.
    b.Value();
    b.Seed(7);
    EXPECT_EQ(a.Range(0, 1'000'000), b.Range(0, 1'000'000));
}

TEST(Random, RangesKeepTheirEnds) {
    Random random(1);
    EXPECT_EQ(random.Range(5, 5), 5);
    // The upper end is left out; an empty or reversed range gives the lower end.
    EXPECT_EQ(random.Range(5, 2), 5);
    std::vector<int> hits(6);
    for (int i = 0; i < 60'000; ++i) ++hits[random.Range(-3, 3) + 3];
    // 60,000 draws over the six values -3 to 2 make about 10,000 each. The spread is near 91, so
    // 500 is generous.
    for (const int count : hits) EXPECT_NEAR(count, 10'000, 500);
    bool negative = false, positive = false;
    for (int i = 0; i < 100; ++i) {
        const int32_t any = random.Range(std::numeric_limits<int32_t>::min(), std::numeric_limits<int32_t>::max());
        (any < 0 ? negative : positive) = true;
        const double value = random.Value();
        EXPECT_TRUE(value >= 0 && value < 1);
    }
    EXPECT_TRUE(negative && positive);
}

}  // namespace
}  // namespace engine
