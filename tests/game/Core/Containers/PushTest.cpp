/*
 * Checks scopes that set a value and put the previous one back when they end, nested or ended
 * early.
 */
#include "game/Core/Containers/Push.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

struct Setting : engine::Object {
    char value = 'A';
};

TEST(Push, GivesBackWhatWasInForce) {
    Setting setting;
    auto scoper = Push<char>::CreateScoper({&setting, [&](char v) { setting.value = v; }}, [&] { return setting.value; });
    {
        auto outer = scoper.Push('B');
        {
            const auto inner = scoper.Push('C');
            EXPECT_EQ(setting.value, 'C');
        }
        EXPECT_EQ(setting.value, 'B');
        // Restores 'A' at once and uses up the scope. If its destructor restored again, the 'D'
        // set below would be lost.
        outer.Dispose();
        EXPECT_EQ(setting.value, 'A');
        setting.value = 'D';  // its scope's end changes nothing any more
    }
    EXPECT_EQ(setting.value, 'D');
    { const auto later = scoper.Push('E'); }
    // The value to return to is read at each Push, so this scope brings back 'D', not the first
    // 'A'.
    EXPECT_EQ(setting.value, 'D');
}

}  // namespace
}  // namespace Kelvane::Orvo
