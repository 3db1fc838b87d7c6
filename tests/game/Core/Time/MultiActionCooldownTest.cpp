/*
 * Checks that several buttons share one cooldown, so that pressing one also holds back the others.
 * Each action adds a letter, and the story shows which presses got through.
 */
#include "game/Core/Time/MultiActionCooldown.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class MultiActionCooldownTest : public EngineTest {};

TEST_F(MultiActionCooldownTest, OneOfSeveralButtonsActsWithinTheTime) {
    const engine::Object buy, close;
    std::string story;
    const auto press = [&](MultiActionCooldown& cooldown, const engine::Object& button, double after) {
        Pass(after);
        cooldown.ExecuteIfAllowed(button);
    };
    MultiActionCooldown cooldown, once(MultiActionCooldown::INFINITE_COOLDOWN_DURATION);
    for (auto* c : {&cooldown, &once}) {
        c->AddAction(buy, {this, [&] { story += 'b'; }});
        c->AddAction(close, {this, [&] { story += 'c'; }});
    }
    // The first press acts. The one 0.1 seconds later is dropped, and 0.3 seconds after that the
    // time is over.
    press(cooldown, buy, 0.05);
    press(cooldown, close, 0.1);
    press(cooldown, close, 0.3);
    EXPECT_EQ(story, "bc");
    press(once, buy, 1);
    // With the infinite duration the first press is the last, even after 1000 seconds.
    press(once, close, 1000);
    EXPECT_EQ(story, "bcb");
}

}  // namespace
}  // namespace Kelvane::Orvo
