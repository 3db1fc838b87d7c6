/*
 * Works the settings screen by touch and checks that each choice takes effect at once and is still
 * there after a restart, and that players don't meet the tools of developers. The fixture turns
 * the pages by their tabs and reads back lit marks, labels and the width of a card in the build
 * menu. The screen is looked up anew at each use, so the helpers that read it need it open, while
 * the cards are measured with it closed.
 */
#include "game/Player/Settings/SettingsView.h"

#include <gmock/gmock.h>

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/DebugTools/Cheats.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/DebugTools/LogWindow.h"
#include "game/HUD/MainHUDView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Settings/SettingButton.h"
#include "game/UI/Widgets/CategoryButton.h"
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
    static std::vector<CategoryButton*> Tabs() { return Screen().Host().GetAllBelow<CategoryButton>(); }
    static std::string TextOf(const engine::Component& part) { return part.Host().GetBelow<engine::Label>()->GetText(); }
    // Taps the middle of the part's present place on the screen, so its page has to be the one
    // shown. The tap is played to its end, and a little time passes for the view to react.
    void Touch(const engine::Component& part) {
        Host().Tap(part.Rect()->WorldRect().Center());
        PlayScript();
        Pass(0.2);
    }
    // The named card only serves to find a category with something in it. What is measured is the
    // first card that the opened menu holds, and the menu is closed again so that the next tap
    // reaches the HUD.
    float WidthOfCards() {
        const auto card = CardDatabase::GetCardByIdentificationName("Flat_MerryGoRound");
        ParkEntitySelectionView::OpenAt(card->category, card->subCategory);
        Pass(1);
        Picture("SettingsCards");
        const auto* const menu = ViewManager::Instance().GetActiveView<BaseView>(View::ParkEntitySelectionHUDView);
        const float width = menu->Host().GetBelow<BuildMenuCardUI>()->Rect()->WorldRect().width;
        TapElement(View::ParkEntitySelectionHUDView, "closeButton");
        Pass(1);
        return width;
    }
    static std::string Sensitivity() { return FindElement(View::SettingsView, "cameraSensitivityText")->Get<engine::Label>()->GetText(); }
    // Turns all pages. Which choices of each are lit there, in their order.
    std::vector<std::string> Chosen() {
        std::vector<std::string> chosen;
        for (const CategoryButton* const tab : Tabs()) {
            Touch(*tab);
            // A choice counts as lit when an image named "mark" is found below its button. The
            // search is repeated for each tab, and the expected lists name each choice once, so
            // only the page that is shown may contribute.
            for (const SettingButton* const button : Screen().Host().GetAllBelow<SettingButton>())
                for (const engine::Image* const image : button->Host().GetAllBelow<engine::Image>())
                    if (image->Host().Name() == "mark") chosen.push_back(button->Host().Name());
        }
        return chosen;
    }
};

TEST_F(SettingsViewTest, EachSettingCountsAtOnceAndAfterARestart) {
    Open();
    Account::Instance()->playerLevel = 20;
    // Measured before anything is touched. The later checks only ask for less than this, not for
    // exact numbers.
    const float detail = engine::Camera::Detail(), cardWidth = WidthOfCards();
    OpenSettings();
    // What is lit before the player has changed anything.
    EXPECT_THAT(Chosen(), testing::ElementsAre("sfx", "music", "seasonalLook", "medium", "normalCards", "parkNotes", "eventNotes",
                                               "socialNotes", "scenarioNotes", "never"));
    for (const CategoryButton* const tab : Tabs()) {
        Touch(*tab);
        auto buttons = Screen().Host().GetAllBelow<SettingButton>();
        std::ranges::reverse(buttons);  // the first choice of a row is the last one touched, and counts
        // A switch is touched once and so turns over, while of a row of choices the last one
        // touched wins. Thus sfx, music, seasonalLook and the four kinds of notes go out, sideways
        // and upwards light up, and low, smallCards and soon take the place of medium, normalCards
        // and never.
        for (const SettingButton* const button : buttons) Touch(*button);
        // The element can be found while its page is hidden, and a tap at its place would then hit
        // something else. It comes after the buttons of its page.
        if (const engine::SceneObject* const german = FindElement(View::SettingsView, "german"); german->IsActiveInScene())
            Touch(*german->Rect());
    }
    EXPECT_EQ(Sensitivity(), "100%");
    // No tab is touched between the loop and this tap, so the slider has to be on the page that
    // the loop opened last.
    const engine::Rect speed = FindElement(View::SettingsView, "cameraSensitivity")->Rect()->WorldRect();
    // A single tap without a drag has to move the slider. A quarter of the way along, the 100%
    // from before become 60%.
    Host().Tap({speed.x + speed.width / 4, speed.Center().y});
    PlayScript();
    Picture("SettingsCamera");
    const std::vector<std::string> chosen{"low", "smallCards", "soon", "sideways", "upwards"};
    // Needs the settings open and leaves them closed, since the detail and the cards are looked at
    // in the game behind them. Whoever calls it again has to open them first, as is done after the
    // restart.
    const auto expectChosen = [&](const char* when) {
        EXPECT_EQ(Chosen(), chosen) << when;
        // The label of the first tab stands for the language: it is German only if that choice was
        // taken over.
        EXPECT_EQ(TextOf(*Tabs()[0]), "Allgemein") << when;
        EXPECT_EQ(Sensitivity(), "60%") << when;
        TapElement(View::SettingsView, "closeButton");
        Pass(1);
        EXPECT_LT(engine::Camera::Detail(), detail) << when;
        EXPECT_LT(WidthOfCards(), cardWidth) << when;
    };
    expectChosen("at once");
    Reopen();
    OpenSettings();
    expectChosen("after a restart");
}

// What only developers may use.
TEST_F(SettingsViewTest, PlayersFindNoToolsOfDevelopers) {
    Open();
    EXPECT_FALSE(Cheats::AreAllowed());
    OpenSettings();
    // Names are compared in lower case, so that "debugPanelButton" and "DebugPanel" are both
    // found.
    for (const engine::Button* const button : Screen().Host().GetAllBelow<engine::Button>())
        EXPECT_EQ(engine::ToLower(button->Host().Name()).find("debug"), std::string::npos) << button->Host().Name();
    // Asks for the views directly, without a button. Hiding the buttons is thus not enough: the
    // views themselves must not open.
    for (const int32_t tool : {View::DebugPanel, View::LogWindow}) {
        ViewManager::Instance().AddView(tool);
        Pass(0.5);
        EXPECT_FALSE(IsOpen(tool));
    }
    // From here on the same panel has to open. The settings are closed and opened once more, so
    // that the button is looked for on a screen built after the permission.
    Cheats::Allow();
    TapElement(View::SettingsView, "closeButton");
    Pass(1);
    OpenSettings();
    TapElement(View::SettingsView, "debugPanelButton");
    Pass(1);
    EXPECT_TRUE(IsOpen(View::DebugPanel));
}

}  // namespace
}  // namespace Kelvane::Orvo
