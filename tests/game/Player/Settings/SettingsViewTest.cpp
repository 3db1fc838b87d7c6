#include "game/Player/Settings/SettingsView.h"

#include <map>

#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/DebugTools/Cheats.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Account.h"
#include "game/Player/Settings/SettingButton.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class SettingsViewTest : public EditorTest {
protected:
    void OpenSettings() {
        TapElement(View::MainHUDView, "settingsButton");
        Pass(1);
        ASSERT_TRUE(IsOpen(View::SettingsView));
    }
    static SettingsView& Screen() { return *ViewManager::Instance().GetActiveView<SettingsView>(View::SettingsView); }
    // Which buttons of all pages are lit, by where they stand.
    static std::map<std::string, bool> Marks() {
        std::map<std::string, bool> marks;
        size_t place = 0;
        for (SettingButton* const button : Screen().Host().GetAllBelow<SettingButton>(engine::Inactive::Include)) {
            bool& isMarked = marks[std::to_string(place++) + " " + button->Host().Name()];
            for (const engine::Image* const image : button->Host().GetAllBelow<engine::Image>(engine::Inactive::Include))
                isMarked |= image->Host().Name() == "mark" && image->Host().IsActive();
        }
        return marks;
    }
};

TEST_F(SettingsViewTest, EachSettingCountsAtOnceAndAfterARestart) {
    Open();
    Account::Instance()->playerLevel = 20;
    OpenSettings();
    const auto before = Marks();
    ASSERT_GT(before.size(), 12u);
    for (SettingButton* const button : Screen().Host().GetAllBelow<SettingButton>(engine::Inactive::Include))
        button->Host().Get<engine::Button>()->Click();
    const auto pressed = Marks();
    EXPECT_NE(pressed, before);
    Picture("SettingsPressed");
    Reopen();
    OpenSettings();
    EXPECT_EQ(Marks(), pressed);
}

// What only developers may use.
TEST_F(SettingsViewTest, PlayersFindNoToolsOfDevelopers) {
    Open();
    EXPECT_FALSE(Cheats::AreAllowed());
    OpenSettings();
    for (const engine::Button* const button : Screen().Host().GetAllBelow<engine::Button>())
        EXPECT_EQ(engine::ToLower(button->Host().Name()).find("debug"), std::string::npos) << button->Host().Name();
    ViewManager::Instance().AddView(View::DebugPanel);
    Pass(0.5);
    EXPECT_FALSE(IsOpen(View::DebugPanel));
}

}  // namespace
}  // namespace Kelvane::Orvo
