/*
 * Checks that a countdown can be given a new target from within its own end callback, and then
 * goes on counting, updates its label and reports the second end once.
 */
#include "game/UI/Widgets/Countdown.h"

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class CountdownTest : public ScreenTest {};

// As the gift of the day does at midnight.
TEST_F(CountdownTest, GoesOnToTheMomentThatItIsGivenAtItsEnd) {
    const auto tables = std::make_shared<EmbeddedProvider>();
    Localization::Create(tables, tables, nullptr, nullptr)->Initialize();
    const auto screen = engine::Template::Read("Screen", "time row + Countdown free\n  text name text=x\n");
    auto& countdown = *static_cast<const engine::Template&>(*screen).Instantiate(canvas.Get()).GetBelow<Countdown>();
    const auto countFor = [&](double seconds) {
        countdown.CountTo(TimeManager::Instance().GetDateTime() + engine::TimeSpan::FromSeconds(seconds));
    };
    int ends = 0;
    countdown.onOver.Add({this, [&] {
                              // Only the first end starts another count, so the number of ends
                              // stays finite and can be checked exactly.
                              if (++ends == 1) countFor(60);
                          }});
    countFor(2);
    // The 2 second count is over and the 60 second one is running, so exactly one end is due.
    Pass(10);
    EXPECT_EQ(ends, 1);
    const std::string text = countdown.Host().GetBelow<engine::Label>()->GetText();
    Pass(5);
    EXPECT_NE(countdown.Host().GetBelow<engine::Label>()->GetText(), text) << "it stands still";
    // By now 75 seconds have passed, more than the 2 + 60 that both counts need.
    Pass(60);
    EXPECT_EQ(ends, 2);
}

}  // namespace
}  // namespace Kelvane::Orvo
