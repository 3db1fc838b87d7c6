/*
 * Checks that Guarded catches what its function throws, logs it once with the given name, leaves
 * braces in the message alone, and tells by its result whether the function ended normally.
 */
#include "engine/core/Log.h"

#include <gtest/gtest.h>

#include <stdexcept>
#include <string>

TEST(Log, GuardedEndsWhatThrowsWithOneErrorLine) {
    std::string heard;
    engine::SetLogSink([&](engine::LogLevel, std::string_view text) { heard += std::string(text) + "\n"; });
    EXPECT_FALSE(engine::Guarded("a notice", [] { throw std::runtime_error("no {brace} hurts"); }));
    EXPECT_TRUE(engine::Guarded("a notice", [] {}));
    engine::SetLogSink({});
    EXPECT_EQ(heard, "a notice failed: no {brace} hurts\n");
}
