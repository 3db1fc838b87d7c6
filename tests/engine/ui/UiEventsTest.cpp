/*
 * Plays touches, keys and wheel turns frame by frame and checks which widget reacts. The tests
 * place widgets at known pixels, send input through Press, Move, Release, Tap, Drag or Frame, and
 * read the widgets' values or what their events reported. A shared counter takes the clicks of the
 * buttons made by AddButton, and AddList gives a scroll view with such a button inside. Much of
 * this is about who owns a touch: the element pressed first, the list around it, or nobody.
 */
#include "engine/ui/UiEvents.h"

#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "tests/engine/ui/UiTest.h"

namespace engine {

class UiEventsTest : public UiTest {
protected:
    Button& AddButton(const Rect& place, SceneObject* parent = nullptr) {
        Button& button = MakeWidget<Button>("button", place, parent);
        // All buttons made here count into the same number, so a test with several of them needs
        // to know which can be hit.
        button.OnClick().Add({this, [this] { ++clicks; }});
        return button;
    }
    // A window of 200 x 300 at 100,100 onto a content of 1000, whose first element is a button of 200 x 100.
    ScrollView& AddList() {
        ScrollView& view = MakeWidget<ScrollView>("list", {100, 100, 200, 300});
        // The content's upper edge is at -600 + 1000 = 400, the same as the window's, so the list
        // starts at its top with 700 units hidden below.
        SceneObject& content = Element("content", Rect{100, -600, 200, 1000}, &view.Host());
        view.SetContent(content.Rect());
        AddButton({100, 300, 200, 100}, &content);
        Frame();
        return view;
    }
    int clicks = 0;
};

TEST_F(UiEventsTest, AClickIsAPressAndItsReleaseOnTheSameElement) {
    Button& button = AddButton({100, 100, 200, 100});
    Press({150, 150});
    EXPECT_TRUE(button.IsPressed());
    EXPECT_EQ(clicks, 0);
    // The finger may move on between press and release, as long as it ends on the same button,
    // which reaches from 100 to 300.
    Release({250, 150});
    EXPECT_EQ(clicks, 1);
    EXPECT_FALSE(button.IsPressed());
    Tap({350, 150});
    Drag({150, 150}, {350, 150});  // left it
    Drag({350, 150}, {150, 150});  // came from elsewhere
    Press({150, 150});
    // A cancelled touch ends the press without a click, although the finger is still on the
    // button.
    Frame({{0, TouchPhase::Canceled, {150, 150}}});
    EXPECT_EQ(clicks, 1);
}

TEST_F(UiEventsTest, WhatIsCoveredSwitchedOffOrLetThroughIsNotClicked) {
    Button& button = AddButton({100, 100, 200, 100});
    SceneObject& cover = Element("cover", Rect{0, 0, 1280, 720});
    cover.Add<Image>().SetAlpha(0);  // unseen, it still catches touches
    Tap({150, 150});
    EXPECT_EQ(clicks, 0);
    // The ray cast lists everything below the finger from front to back, but a tap goes to the
    // first only.
    EXPECT_EQ(UiEvents::RayCast({150, 150}), (std::vector<SceneObject*>{&cover, &button.Host()}));

    CanvasGroup& group = cover.Add<CanvasGroup>();
    // Either the group or the image itself can let touches through, and both ways the tap reaches
    // the button behind.
    group.SetCatchesTouches(false);
    Tap({150, 150});
    EXPECT_EQ(clicks, 1);
    group.SetCatchesTouches(true);
    cover.Get<Image>()->SetCatchesTouches(false);
    Tap({150, 150});
    EXPECT_EQ(clicks, 2);

    button.SetInteractable(false);
    Tap({150, 150});
    button.SetInteractable(true);
    // Switching off a group on the canvas does the same to the button below it, even though its
    // own setting is on again.
    canvas->Host().Add<CanvasGroup>().SetInteractable(false);
    Tap({150, 150});
    EXPECT_EQ(clicks, 2);
}

TEST_F(UiEventsTest, APopupMayCloseItselfInsideItsClickAndCoverWhatWasPressed) {
    AddButton({100, 100, 200, 100});
    SceneObject& popup = Element("popup", Rect{0, 0, 1280, 720});
    popup.Add<Image>();
    popup.SetActive(false);
    // A Ref rather than a plain reference, as the button is destroyed during the test and must
    // then read as empty.
    Ref<Button> close = &MakeWidget<Button>("close", {100, 100, 200, 100}, &popup);
    close->OnClick().Add({this, [&] {
                              // The popup goes away while its own button is still handling the
                              // click, so the event code must not rely on the element after
                              // calling its listeners.
                              popup.SetActive(false);
                              popup.Destroy();
                          }});

    Press({150, 150});
    popup.SetActive(true);  // opens between press and release
    Release({150, 150});
    // The press belongs to the button below and the release to the one in the popup, so neither is
    // clicked.
    EXPECT_EQ(clicks, 0);
    Tap({150, 150});
    EXPECT_FALSE(close);
    // The tap that closed the popup is used up and does not go on to the button it uncovers.
    EXPECT_EQ(clicks, 0);
    Tap({150, 150});
    EXPECT_EQ(clicks, 1);
}

TEST_F(UiEventsTest, ADragThatBeginsOnAButtonMovesTheListAround) {
    ScrollView& list = AddList();
    std::vector<Vector2> positions;
    list.OnValueChanged().Add({this, [&](Vector2 p) { positions.push_back(p); }});
    EXPECT_EQ(list.VerticalNormalizedPosition(), 1);

    Press({200, 350});
    // Six pixels are too few for a drag, so this remains a click and the list does not move.
    Move({200, 356});  // a finger is never quite still
    Release({200, 356});
    EXPECT_EQ(clicks, 1);
    EXPECT_TRUE(positions.empty());

    Press({200, 320});
    Move({200, 340});
    Move({200, 390});
    // Frames with the finger at rest take away its speed, so that the list does not glide on after
    // the release.
    Frame();
    Frame();
    Frame();
    Release({200, 390});
    // The finger is still over the button, but the list has taken the touch over.
    EXPECT_EQ(clicks, 1);
    // The finger went up by 70 of the 700 hidden units, which takes the position from 1 to 0.9.
    EXPECT_NEAR(list.VerticalNormalizedPosition(), 1 - 70.f / 700, 0.01f);
    ASSERT_FALSE(positions.empty());
    EXPECT_EQ(positions.back(), list.NormalizedPosition());
}

TEST_F(UiEventsTest, EachDragOfAListHasOneBeginAndOneEnd) {
    ScrollView& list = AddList();
    std::string heard;
    list.OnDragBegan().Add({this, [&] { heard += "begin "; }});
    list.OnDragEnded().Add({this, [&] { heard += "end "; }});
    Press({200, 150});
    Release({200, 150});
    EXPECT_EQ(heard, "");
    Press({200, 150});
    Move({200, 200});
    Move({200, 250});
    // The second move belongs to the same drag and begins no new one.
    EXPECT_EQ(heard, "begin ");
    Release({200, 250});
    EXPECT_EQ(heard, "begin end ");
    for (int i = 0; i < 10; ++i) Frame();  // it glides on
    Press({200, 150});
    Move({200, 250});
    // Switching the list off in the middle of a drag ends it at once. The release that comes later
    // must not report a second end.
    list.Host().SetActive(false);
    EXPECT_EQ(heard, "begin end begin end ");
    Release({200, 250});
    EXPECT_EQ(heard, "begin end begin end ");
}

TEST_F(UiEventsTest, AListGlidesOnAndSpringsBackAtItsEnds) {
    ScrollView& list = AddList();
    Drag({200, 150}, {200, 250});
    Press({200, 150});  // a finger stops it
    float left = list.VerticalNormalizedPosition();
    // After the press the list has no speed left, so a frame leaves it exactly where it was.
    Frame();
    EXPECT_EQ(list.VerticalNormalizedPosition(), left);
    Release({200, 150});

    Drag({200, 150}, {200, 250});
    left = list.VerticalNormalizedPosition();
    for (int i = 0; i < 200; ++i) Frame();
    // At least 35 of the 700 units further without a finger, and never beyond the lower end.
    EXPECT_LT(list.VerticalNormalizedPosition(), left - 0.05f);
    EXPECT_GE(list.VerticalNormalizedPosition(), 0);

    list.SetVerticalNormalizedPosition(1);
    Press({200, 350});
    Move({200, 250});
    // Pulled down from its top, the list goes past its end while the finger holds it. Let go, it
    // comes back to exactly 1.
    EXPECT_GT(list.VerticalNormalizedPosition(), 1);
    Release({200, 250});
    for (int i = 0; i < 60; ++i) Frame();
    EXPECT_EQ(list.VerticalNormalizedPosition(), 1);

    InputEvents wheel;
    wheel.wheel = -1;
    // The wheel acts on what lies below the mouse, so the mouse has to be over the list.
    wheel.mouse = {200, 200};
    Frame(wheel);
    EXPECT_LT(list.VerticalNormalizedPosition(), 1);
    for (int i = 0; i < 50; ++i) Frame(wheel);
    // Turned on and on, the wheel stops at the end of the list.
    EXPECT_NEAR(list.VerticalNormalizedPosition(), 0, 1e-5);
}

TEST_F(UiEventsTest, AListAndItsScrollbarFollowEachOther) {
    ScrollView& list = AddList();
    Scrollbar& bar = MakeWidget<Scrollbar>("bar", {310, 100, 20, 300});
    SceneObject& handle = Element("handle", &bar.Host());
    handle.Rect()->Fill();
    bar.SetHandle(handle.Rect());
    list.SetScrollbars(nullptr, &bar);
    list.SetVerticalNormalizedPosition(0.5f);
    Frame();
    EXPECT_FLOAT_EQ(bar.Value(), 0.5f);
    // The window shows 300 of the 1000 units, so the handle is 90 of the bar's 300 long. Halfway
    // along the remaining 210 its lower edge is at 100 + 105.
    EXPECT_FLOAT_EQ(bar.Size(), 0.3f);
    EXPECT_FLOAT_EQ(handle.Rect()->WorldRect().y, 205);

    // The finger takes hold of the handle between 205 and 295 and pulls it far past the end. The
    // list follows the bar to its top.
    Drag({320, 250}, {320, 650});
    EXPECT_EQ(bar.Value(), 1);
    EXPECT_FLOAT_EQ(list.VerticalNormalizedPosition(), 1);
}

TEST_F(UiEventsTest, ASliderFollowsTheFingerAlongItsWayOnly) {
    ScrollView& list = AddList();
    Slider& slider = MakeWidget<Slider>("slider", {100, 200, 200, 50}, &list.Content()->Host());
    slider.SetRange(0, 10);
    slider.SetWholeNumbers(true);
    std::vector<float> heard;
    slider.OnValueChanged().Add({this, [&](float v) { heard.push_back(v); }});

    // 82 of 200 pixels in a range of 10 is 4.1, rounded to 4. Each whole number on the way is
    // reported once, however many moves it takes.
    Drag({100, 225}, {182, 225}, 40);
    EXPECT_EQ(heard, (std::vector<float>{1, 2, 3, 4}));
    // The slider runs sideways, so it leaves an upward drag to the list it lies in and keeps its
    // value.
    Drag({200, 225}, {200, 325});  // meant for the list
    EXPECT_EQ(slider.Value(), 4);
    EXPECT_LT(list.VerticalNormalizedPosition(), 1);
    // 99 is held at the upper end of the range and reported as 10. Setting 10 after that changes
    // nothing, so nothing more is heard.
    slider.SetValue(99);
    slider.SetValue(10);
    EXPECT_EQ(heard, (std::vector<float>{1, 2, 3, 4, 10}));
}

TEST_F(UiEventsTest, OfTheTogglesInAGroupAtMostOneIsOn) {
    ToggleGroup& group = canvas->Host().Add<ToggleGroup>();
    std::string heard;
    std::vector<Toggle*> toggles;
    for (int i = 0; i < 3; ++i) {
        Toggle& toggle = MakeWidget<Toggle>("toggle", {100.f * static_cast<float>(i), 0, 100, 100});
        toggle.SetGroup(&group);
        // The number is captured by value, as the loop's variable is gone when the event comes.
        toggle.OnValueChanged().Add({this, [&heard, i](bool on) { heard += std::to_string(i) + (on ? "+ " : "- "); }});
        toggles.push_back(&toggle);
    }
    Tap({50, 50});
    Tap({250, 50});
    Tap({250, 50});  // one stays on
    // The toggle that was on goes off before the new one reports itself. The third tap changes
    // nothing, as the group does not yet allow that none is on.
    EXPECT_EQ(heard, "0+ 0- 2+ ");
    toggles[1]->SetIsOn(true);
    toggles[1]->SetIsOn(true);
    EXPECT_EQ(heard, "0+ 0- 2+ 2- 1+ ");
    EXPECT_EQ(group.ActiveToggle(), toggles[1]);
    group.SetAllowsNone(true);
    Tap({150, 50});
    EXPECT_EQ(group.ActiveToggle(), nullptr);
}

TEST_F(UiEventsTest, ATouchElsewhereDeselectsAndAnInputFieldTypesWhileSelected) {
    InputField& field = MakeWidget<InputField>("field", {100, 100, 200, 50});
    Text& shown = Element("text", &field.Host()).Add<Text>();
    shown.SetCatchesTouches(false);
    std::vector<std::string> heard;
    field.OnValueChanged().Add({this, [&](const std::string& t) { heard.push_back(t); }});
    InputEvents typing;
    // The second text is one character of two bytes. A backspace has to remove it whole, or half a
    // character would be left.
    typing.typed = {"h", "\xC3\xA9", "x", "\b", "\b", "i"};
    // Nothing is selected yet, so these keys go nowhere.
    Frame(typing);
    EXPECT_EQ(field.GetText(), "");
    Tap({150, 120});
    EXPECT_EQ(UiEvents::Selected(), &field.Host());
    Frame(typing);
    // Each key is reported with the whole text so far, even when all of them arrive in one frame.
    EXPECT_EQ(heard, (std::vector<std::string>{"h", "h\xC3\xA9", "h\xC3\xA9x", "h\xC3\xA9", "h", "hi"}));
    EXPECT_EQ(shown.GetText(), "hi|");
    Tap({900, 600});
    EXPECT_EQ(UiEvents::Selected(), nullptr);
    // The cursor is only in the shown text while the field is selected, and never in GetText.
    EXPECT_EQ(shown.GetText(), "hi");
}

TEST_F(UiEventsTest, AnInputFieldTakesOnlyWhatFits) {
    InputField& field = MakeWidget<InputField>("field", {100, 100, 200, 50});
    field.SetCharacterLimit(4);
    // Returning 0 drops the character, and anything else takes its place.
    field.SetFilter([](char32_t c) -> char32_t { return c == U'!' ? 0 : engine::ToUpper(c); });
    int entered = 0, left = 0;
    field.OnEntered().Add({this, [&] { ++entered; }});
    field.OnLeft().Add({this, [&] { ++left; }});
    Tap({150, 120});
    InputEvents typing;
    // "a!b" and "c" leave ABC. The next one counts as two and would make five, so it is refused
    // whole, but "d" still fits as the fourth. "e" is too much, and the line break enters the text
    // and leaves the field.
    typing.typed = {"a!b", "c", "\xF0\x9F\x98\x80", "d", "e", "\n"};  // in the middle one that counts as two
    Frame(typing);
    EXPECT_EQ(field.GetText(), "ABCD");
    EXPECT_EQ(entered, 1);
    EXPECT_EQ(left, 1);
}

TEST_F(UiEventsTest, TheClickEventCanBeTakenOutAndPutBack) {
    Button& button = AddButton({0, 0, 100, 100});
    const auto original = button.GetClickEvent();
    auto warning = std::make_shared<ClickEvent>();
    int warnings = 0;
    warning->Add({this, [&] { ++warnings; }});
    button.SetClickEvent(warning);
    Tap({50, 50});
    EXPECT_EQ(clicks, 0);
    EXPECT_EQ(warnings, 1);
    // The first event still has the counter that AddButton put into it, so clicks count again, and
    // the warning no longer hears them.
    button.SetClickEvent(original);
    Tap({50, 50});
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(warnings, 1);
}

}  // namespace engine
