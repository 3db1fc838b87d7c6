/*
 * Builds a page of widgets, taps one of its buttons and saves a picture, once for each of three
 * screens. Open starts a host of the given size, fills the canvas through AddPage and then dresses
 * the widgets. The members build and clicks carry the button and its count from the building of
 * the page to the checks.
 */
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Toggle.h"
#include "tests/EngineTest.h"

using namespace engine;

// A page with all widgets as the theme dresses them, to look at.
class WidgetsPageTest : public EngineTest {
protected:
    // Left empty so that the host starts in Open, where the size of the screen is known.
    void SetUp() override {}

    void Open(Vector2 screen) {
        TestHost::Options options;
        options.draws = true;
        options.screen = screen;
        Start(options);
        SceneObject::Build("canvas", nullptr, [&](SceneObject& canvas) {
            canvas.Add<RectTransform>();
            canvas.Add<Canvas>();
            AddPage(canvas);
            // Dressing follows AddPage because it walks the finished tree: a widget added later
            // would stay undressed. Inactive ones are included, so hidden parts get the theme too.
            for (Widget* widget : canvas.GetAllBelow<Widget>(Inactive::Include)) widget->Dress();
        });
    }

    template <class T>
    T& Add(SceneObject& parent, const char* name) {
        SceneObject& object = SceneObject::Create(name, &parent);
        object.Add<RectTransform>();
        return object.Add<T>();
    }
    // T must be a layout with a spacing. What comes back is the object and not the layout, so that
    // the caller can hang children under it.
    template <class T>
    SceneObject& AddLine(SceneObject& parent) {
        T& line = Add<T>(parent, "line");
        line.SetSpacing(Theme::Current().spacing);
        return line.Host();
    }

    void AddPage(SceneObject& canvas) {
        SceneObject& panel = AddLine<RowLayout>(canvas);
        panel.Rect()->Fill(40);
        panel.Get<RowLayout>()->SetPadding({24, 24, 24, 24});
        Theme::Current().MakePanel(panel);

        SceneObject& left = AddLine<ColumnLayout>(panel);
        Add<RichText>(left, "txtTitle").SetText("Build Your Park");
        Add<RichText>(left, "message")
            .SetText("Guests love <b>rides</b>. Place one <color=#2F8BD9>beside a path</color> and they will come, queue and pay.");
        // Set anew by each Open, so it names the button of the latest page.
        build = &Add<Button>(left, "buildButton");
        build->OnClick().Add({this, [this] { ++clicks; }});
        Add<Button>(left, "closeButton");
        // Some widgets are here for their state: this button can't be pressed, and of the two
        // toggles below one is on and one is left as it starts.
        Add<Button>(left, "upgradeRideButton").SetInteractable(false);
        Add<Toggle>(left, "musicToggle").SetIsOn(true);
        Add<Toggle>(left, "soundEffectsToggle");

        SceneObject& middle = AddLine<ColumnLayout>(panel);
        Add<Slider>(middle, "volume").SetValue(0.4f);
        Add<InputField>(middle, "parkName").SetText("Sunny Bay");
        Add<Image>(middle, "picture");
        // Progress and waiting are plain images that show only a part of themselves, 0.6 and 0.7,
        // the second one radially.
        Image& progress = Add<Image>(middle, "progress");
        progress.SetPicture(Theme::Current().TrackPicture());
        progress.SetColor(Theme::Current().accentColor);
        progress.SetFillAmount(0.6f);
        progress.Rect()->SetSize({300, 16});
        Image& waiting = Add<Image>(middle, "waiting");
        waiting.SetPicture(Theme::Current().KnobPicture());
        waiting.SetColor(Theme::Current().panelHeaderColor);
        waiting.SetFillMethod(FillMethod::Radial);
        waiting.SetFillAmount(0.7f);

        ScrollView& list = Add<ScrollView>(panel, "rides");
        for (const char* name : {"carousel", "bigWheel", "logFlume", "ghostTrain", "swingShip", "dropTower", "bumperCars", "teaCups"})
            Add<Button>(list.Host(), name);
        // The bar is a child of the panel and not of the list, so it isn't among the buttons that
        // scroll. The first of the two bars is left out.
        list.SetScrollbars(nullptr, &Add<Scrollbar>(panel, "scrollbar"));
    }

    Button* build = nullptr;
    int clicks = 0;
};

TEST_F(WidgetsPageTest, LooksAndWorksOnScreensOfAllShapes) {
    const std::pair<const char*, Vector2> screens[] = {
        {"Widgets", {1280, 720}}, {"WidgetsOnAPhone", {2340, 1080}}, {"WidgetsOnATablet", {1024, 768}}};
    for (const auto& [name, size] : screens) {
        Open(size);
        // The frames let layout run for this screen before the tap asks where the button is.
        Frames(2);
        // The count outlives a round; without this the second screen would end at 2.
        clicks = 0;
        Host().Tap(build->Rect()->WorldRect().Center());
        Frames(10);
        // An EXPECT and not an ASSERT, so that the picture is saved even when the tap missed.
        EXPECT_EQ(clicks, 1) << name;
        SavePicture(name);
    }
}
