/*
 * Checks reading a theme from text and dressing bare widgets with it. The first tests cover
 * captions made from names, values that replace defaults, and the reports for unreadable lines.
 * The others dress widgets through Dressed or by hand, then use touches and frames to see that the
 * parts made by Dress really work together.
 */
#include "engine/ui/Theme.h"

#include "engine/core/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "tests/engine/ui/UiTest.h"

namespace engine {

class ThemeTest : public UiTest {
protected:
    // An element that is dressed while it sleeps, as in a template. In the middle of the screen.
    template <class T>
    T& Dressed(std::string_view name) {
        T* widget = nullptr;
        // The function runs while the object is still being built, so the widget is added and
        // dressed before it wakes. The pointer is set inside and is valid once Build returns.
        SceneObject::Build(name, &canvas->Host(), [&](SceneObject& object) {
            object.Add<RectTransform>();
            widget = &object.Add<T>();
            widget->Dress();
            widget->Dress();  // what stands is not made twice
        });
        return *widget;
    }
};

TEST_F(ThemeTest, CaptionsReadLikeWords) {
    // Words for the kind of element are dropped at either end, such as "txt", "UI_" and "Button".
    // A name that is nothing but such a word is kept, so "button" still has a caption. Capitals in
    // a row are not split.
    const std::pair<const char*, const char*> cases[] = {
        {"buildButton", "Build"}, {"txtPlayerName", "Player Name"}, {"button", "Button"}, {"UI_openVIPShop", "Open VIPShop"}, {"", ""},
    };
    for (const auto& [name, caption] : cases) EXPECT_EQ(Theme::Caption(name), caption);
}

TEST_F(ThemeTest, AFileChangesWhatItNames) {
    const Theme theme = Theme::Read("panelColor = #ff0000\n\nbuttonSize = 100,50\nfallbackFonts = A,B\n");
    EXPECT_EQ(theme.panelColor, Color(1, 0, 0, 1));
    EXPECT_EQ(theme.buttonSize, Vector2(100, 50));
    EXPECT_EQ(theme.fallbackFonts, (std::vector<std::string>{"A", "B"}));
    // What the text does not name keeps its default.
    EXPECT_EQ(theme.textSize, Theme().textSize);
}

TEST_F(ThemeTest, EachLineThatCannotBeReadIsReported) {
    std::vector<std::string> errors;
    // The sink writes into a local vector, so it has to be taken away again before the test ends.
    SetLogSink([&](LogLevel, std::string_view text) { errors.emplace_back(text); });
    // The first three lines fail in different ways: a value that is no number, an unknown name,
    // and no value at all. The last one is good and must still be read after them.
    const Theme theme = Theme::Read("textSize = large\npanelColour = #ff0000\nspacing\ntitleSize = 50");
    SetLogSink({});
    ASSERT_EQ(errors.size(), 3u);
    EXPECT_NE(errors[1].find("line 2"), std::string::npos);
    EXPECT_EQ(theme.textSize, Theme().textSize);
    EXPECT_EQ(theme.titleSize, 50);
}

TEST_F(ThemeTest, EachWidgetBuildsWhatItNeedsToWork) {
    const Vector2 middle(640, 360);
    Button& button = Dressed<Button>("buildButton");
    int clicks = 0;
    button.OnClick().Add({this, [&] { ++clicks; }});
    ASSERT_EQ(button.Host().ChildCount(), 1u);
    EXPECT_EQ(button.Host().Child(size_t{0})->Get<Label>()->GetText(), "Build");
    Tap(middle);
    EXPECT_EQ(clicks, 1);

    // Each new widget lies over the ones before in the middle of the screen and takes the touches.
    // The button must therefore still have its single click at the end.
    Toggle& toggle = Dressed<Toggle>("musicToggle");
    ASSERT_TRUE(toggle.CheckMark());
    // The mark exists while the toggle is off, but is drawn with no alpha.
    EXPECT_EQ(toggle.CheckMark()->DrawnColor().a, 0);
    Tap(middle);
    EXPECT_TRUE(toggle.IsOn());

    Slider& slider = Dressed<Slider>("volumeSlider");
    Tap(middle);
    EXPECT_FLOAT_EQ(slider.Value(), 0.5f);

    InputField& field = Dressed<InputField>("nameInput");
    Tap(middle);
    InputEvents typing;
    typing.typed = {"A"};
    Frame(typing);
    // The stroke is the cursor of the selected field.
    EXPECT_EQ(field.TextComponent()->GetText(), "A|");

    Scrollbar& bar = Dressed<Scrollbar>("bar");
    Drag(middle, middle + Vector2(0, 300));
    // The drag goes far past the end of the bar, and the value stops at 1.
    EXPECT_EQ(bar.Value(), 1);
    EXPECT_EQ(clicks, 1);
}

TEST_F(ThemeTest, WhatIsOffLooksAlikeWhateverItsColour) {
    Button& button = Dressed<Button>("buildButton");
    const Color off = Theme::Current().offColor;
    for (const char* const color : {"button", "warningButton", "panel", "text"}) {
        button.TargetGraphic()->SetColor(*Theme::Current().FindColor(color));
        button.SetInteractable(false);
        // The colour changes over time, so it needs some frames to arrive. What counts is the
        // drawn colour, as the colour that was set stays different in each round.
        for (int i = 0; i < 20; ++i) Frame();
        const Color difference = button.TargetGraphic()->DrawnColor() - off;
        EXPECT_LT(glm::length(Vector3(difference.r, difference.g, difference.b)), 0.01f) << color;
        button.SetInteractable(true);
    }
}

TEST_F(ThemeTest, WhatStandsInAScrollViewBecomesItsList) {
    ScrollView* view = nullptr;
    std::vector<SceneObject*> items;
    SceneObject::Build("list", &canvas->Host(), [&](SceneObject& object) {
        object.Add<RectTransform>().SetSize({400, 200});
        view = &object.Add<ScrollView>();
        // The items are put directly into the view before it is dressed, since Dress moves the
        // children it finds into the content.
        for (int i = 0; i < 5; ++i) {
            items.push_back(&Element("item", &object));
            items.back()->Add<Button>().Dress();
        }
        view->Dress();
    });
    Frame();
    const Theme& theme = Theme::Current();
    // Five buttons, with four gaps between them and one at each end.
    EXPECT_EQ(view->Content()->Height(), 5 * theme.buttonSize.y + 6 * theme.spacing);
    EXPECT_EQ(items[1]->Rect()->WorldRect().Max().y, items[0]->Rect()->WorldRect().y - theme.spacing);
    Drag({640, 300}, {640, 400});
    // 1 is the top of the list. Dragging upwards brings up what is further down, so the value
    // falls.
    EXPECT_LT(view->VerticalNormalizedPosition(), 1);
}

}  // namespace engine
