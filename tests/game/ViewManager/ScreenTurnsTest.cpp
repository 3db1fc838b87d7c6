#include "game/ViewManager/ScreenTurns.h"

#include <functional>

#include "engine/scene/SceneObject.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/MainHudBottomIcons.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class ScreenTurnsTest : public HUDTest {
protected:
    // Waits for its turn, and then has the screen for a while.
    static engine::Task<> Speak(Turn turn, std::string* said) {
        co_await ScreenTurns::Until(turn);
        *said += std::to_string(static_cast<int>(turn));
        const auto speaking = ScreenTurns::Claim(turn);
        co_await engine::Seconds(1);
    }
};

TEST_F(ScreenTurnsTest, WhoIsMoreUrgentComesFirstAndNobodyWaitsForWhoCannotCome) {
    Open();
    Pass(3);
    std::string said;
    std::shared_ptr<const Turn> first = ScreenTurns::Claim(Turn::Upgrade);
    for (const Turn turn : {Turn::Notice, Turn::PopUp, Turn::Lesson, Turn::Pack, Turn::Level}) engine::StartTask(Speak(turn, &said));
    Pass(2);
    EXPECT_EQ(said, "");
    first = nullptr;
    Pass(10);
    EXPECT_EQ(said, "12345");

    // A lesson may be about the menu that holds up a new level.
    Touch("buildMenuButton");
    said.clear();
    for (const Turn turn : {Turn::Level, Turn::Lesson, Turn::PopUp}) engine::StartTask(Speak(turn, &said));
    Pass(3);
    EXPECT_EQ(said, "3");
    Host().PressBack();
    PlayScript();
    Pass(5);
    EXPECT_EQ(said, "314");

    // Nothing that nobody asked for comes over what the player is at.
    const std::pair<const char*, std::function<void()>> deeds[] = {
        {"a building in the hand", [this] { Build("Flat_MerryGoRound"); }},
        {"an open panel", [] { InfoPanelView::OpenForParkEntrance(); }},
        {"the photo mode", [] { MainHUDView::Instance()->Host().GetBelow<MainHudBottomIcons>()->UI_OpenScreenshotMode(); }}};
    for (const auto& [what, begin] : deeds) {
        begin();
        Pass(2);
        EXPECT_FALSE(ScreenTurns::IsFree(Turn::PopUp)) << what;
        Host().PressBack();
        PlayScript();
        EXPECT_TRUE(PassUntil([] { return ScreenTurns::IsFree(Turn::PopUp); }, 5)) << what;
    }

    // Whoever is dropped waits no more.
    const engine::TaskHandle level = engine::StartTask(Speak(Turn::Level, &said));
    level.Stop();
    Pass(2);
    EXPECT_TRUE(ScreenTurns::IsFree(Turn::PopUp));
}

}  // namespace
}  // namespace Kelvane::Orvo
