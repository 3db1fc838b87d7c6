/*
 * Drives the view manager through a fake view whose diary records each step of its life, and
 * checks that diary, the list of active IDs, the callbacks and what a tap in mid-screen hits. Each
 * test starts from the same registrations: three views sharing a layer, one that is kept after
 * closing, one on a dimmed layer, and two dialogs. A view here leaves at once unless a test sets
 * it to leave slowly; then the test ends the transition itself by calling the stored callback.
 */
#include "game/ViewManager/ViewManager.h"

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "game/Achievements/AchievementsView.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {

// Leaves when the test says so, and keeps a diary. Its one button fills it.
class TestView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    // The data arrives after this through UpdateView, so a view opened with "welcome" reads "in
    // welcome " and one opened without data just "in ".
    void TransitionIn() override {
        BaseView::TransitionIn();
        diary += "in ";
    }
    // A number other than zero is refused: 7 makes the opening fail, while a text such as "words"
    // goes on to the base class.
    bool TransitionIn(const engine::Data& data) override { return data.As<int>() ? Refuse() : BaseView::TransitionIn(data); }
    void UpdateView(const engine::Data& data) override { diary += data.Describe() + " "; }
    // The base class gets an empty callback, so the manager learns of the end from this method or
    // from the test. The callback is stored before it may run, which lets a test call it late, or
    // even twice.
    void TransitionOut(ViewTransitionComplete done) override {
        diary += "out ";
        BaseView::TransitionOut({});
        leave = done;
        if (!leavesSlowly) done();
    }
    std::string diary;
    bool leavesSlowly = false;
    engine::Callback<> leave;
    engine::Button* button = nullptr;
};
REFLECT(TestView, button)
REFLECT_BASE(TestView, BaseView)

namespace {

// Refuses paths that do not end in "View", which is how "LayerViews/Missing" comes to have no
// prefab. The button fills the view and shrinks along with it, so the view's anchors decide
// whether a tap in mid-screen hits it.
bool MakeTestView(std::string_view path, engine::SceneObject& object) {
    if (!path.ends_with("View")) return false;
    object.Add<engine::RectTransform>().Fill();
    auto& view = object.Add<TestView>();
    engine::SceneObject& child = engine::SceneObject::Create("button", &object);
    child.Add<engine::RectTransform>().Fill();
    view.button = &child.Add<engine::Button>();
    view.button->Dress();
    return true;
}

class ViewManagerTest : public ScreenTest {
protected:
    // Counting starts at 1, so HALL is 1, SHOP 2 and MAP 3 in the expected error texts and in the
    // log of opened and closed views.
    enum : int32_t { HALL = 1, SHOP, MAP, POPUP, WARNING, KEPT, OVERLAY };
    static constexpr int32_t LAYER = 100, OTHER_LAYER = 101, DIM_LAYER = 102;

    void SetUp() override {
        ScreenTest::SetUp();
        // SetUp runs before each test, but the static lets the maker be registered just once per
        // process.
        static const bool registered = (engine::Template::RegisterMaker("LayerViews/", MakeTestView), true);
        ASSERT_TRUE(registered);
        for (const int32_t id : {HALL, SHOP, MAP}) Views().RegisterView(id, LAYER, false, false, "LayerViews/View");
        // The fourth argument is true here alone: this view survives its closing. Its long path
        // must be cut down to the short form to work, since the maker would refuse an ending of
        // ".asset".
        Views().RegisterView(KEPT, OTHER_LAYER, false, true, "Assets/Resources/LayerViews/View.asset");
        Views().RegisterView(OVERLAY, DIM_LAYER, false, false, "LayerViews/View");
        Views().DeclareOverlays({DIM_LAYER});
        for (const int32_t id : {POPUP, WARNING}) Views().RegisterDialog(id, "LayerViews/View", false);
    }
    // Null when the view is refused, blocked or still waiting for its layer, so tests use the
    // result as a sign of success.
    static TestView* Open(int32_t id, const engine::Data& data = {}) { return dynamic_cast<TestView*>(Views().AddView(id, data)); }
    static std::vector<int32_t> Active() { return Views().GetActiveViews(); }
    using Ids = std::vector<int32_t>;
    // Who hears a tap in the middle of the screen.
    engine::SceneObject* Topmost() {
        const auto hits = engine::UiEvents::RayCast({640, 360});
        return hits.empty() ? nullptr : hits.front();
    }
    // The dimmer may hang under any of three parents, so it is looked up afresh on each call
    // instead of being remembered.
    engine::SceneObject* Dimmer() {
        for (const char* place : {"Views/GreyoutImage", "Dialogs/GreyoutImage", "GreyoutImage"})
            if (engine::SceneObject* found = canvas->Child(place)) return found;
        return nullptr;
    }
};

TEST_F(ViewManagerTest, AViewGetsItsDataOnceAndTheNextOneOnItsLayerTakesItsPlace) {
    TestView* hall = Open(HALL, "welcome");
    ASSERT_TRUE(hall);
    EXPECT_EQ(hall->diary, "in welcome ");
    ExpectError("1/1 is already active: ignoring passed initData");
    EXPECT_EQ(Open(HALL, "again"), hall);
    Views().AddOrUpdateView(HALL, "news");
    EXPECT_EQ(hall->diary, "in welcome news ");
    EXPECT_EQ(Views().GetViewIDOnLayer(LAYER), HALL);

    // The hall leaves without delay, so the shop gets the layer within this same call.
    EXPECT_TRUE(Open(SHOP));
    EXPECT_EQ(Active(), Ids{SHOP});
    Views().RemoveView(HALL);  // it is the shop's layer now
    EXPECT_EQ(Active(), Ids{SHOP});
    Views().RemoveView(SHOP);
    EXPECT_EQ(Active(), Ids{});
    EXPECT_EQ(Views().GetViewIDOnLayer(LAYER), -1);
}

TEST_F(ViewManagerTest, ThoseWhoWaitForASlowViewOpenInTheirTurnAndAllCallbacksRun) {
    std::string heard;
    Views().onViewOpened.Add({this, [&](int32_t id) { heard += "+" + std::to_string(id); }});
    Views().onViewClosed.Add({this, [&](int32_t id) { heard += "-" + std::to_string(id); }});
    TestView* hall = Open(HALL);
    hall->leavesSlowly = true;
    Views().RemoveView(HALL, {this, [&] { heard += "!"; }});
    EXPECT_FALSE(Open(SHOP));
    // Both now wait for the hall's layer, and the data has to wait along with the map.
    EXPECT_FALSE(Open(MAP, "treasure"));
    EXPECT_TRUE(Views().IsWaitingView(SHOP));
    EXPECT_FALSE(Views().IsActiveView(SHOP));
    EXPECT_FALSE(Views().IsActiveView(HALL));
    hall->leave();
    // Once the hall has left, the shop opens (+2), gives way at once to the map queued behind it
    // (-2), and the map stays (+3). The hall's own callback (!) comes after the general news of
    // its closing (-1).
    EXPECT_EQ(heard, "+1-1!+2-2+3");
    EXPECT_EQ(Active(), Ids{MAP});
    EXPECT_EQ(Views().GetActiveView<TestView>(MAP)->diary, "in treasure ");
    // A repeated end must not be taken for the end of the map, which holds the layer by now.
    hall->leave();  // a second time
    EXPECT_EQ(Active(), Ids{MAP});
}

TEST_F(ViewManagerTest, RemovingAllCancelsWhoWaitsAndLeavesDialogs) {
    Open(HALL)->leavesSlowly = true;
    Open(SHOP);
    Open(KEPT);
    Open(POPUP);
    // Fetched before everything is removed, because the test still has to end this slow exit
    // afterwards. The shop must not open then, although it was waiting for just that.
    TestView* hall = Views().GetActiveView<TestView>(HALL);
    Views().RemoveAllViews();
    hall->leave();
    EXPECT_EQ(Active(), Ids{POPUP});
    EXPECT_TRUE(Views().IsOverlayOpen()) << "a dialog has its shade";
    EXPECT_EQ(Views().GetCurrentDialogID(), POPUP);
}

TEST_F(ViewManagerTest, OneThatIsClosedWhileItWaitsNeverOpens) {
    Open(HALL)->leavesSlowly = true;
    Open(SHOP);
    bool isDone = false;
    Views().RemoveView(SHOP, {this, [&] { isDone = true; }});
    // The callback runs at once although the shop never opened, so whoever waits for the closing
    // is not left hanging.
    EXPECT_TRUE(isDone);
    // GetActiveView still finds the hall while it is on its way out to make room for the shop.
    Views().GetActiveView<TestView>(HALL)->leave();
    EXPECT_EQ(Active(), Ids{});
}

TEST_F(ViewManagerTest, OneThatCanDoNothingWithItsDataIsGoneAtOnce) {
    int32_t opened = 0;
    Views().onViewOpened.Add({this, [&](int32_t id) { opened = id; }});
    for (const int32_t id : {HALL, POPUP}) {
        EXPECT_FALSE(Open(id, 7));
        EXPECT_EQ(Active(), Ids{});
        EXPECT_FALSE(Views().IsOverlayOpen());
        // In the second round this still holds HALL from the successful opening in the first, so
        // it differs from POPUP unless the refused dialog was announced.
        EXPECT_NE(opened, id) << "nobody hears of its beginning after its end";
        EXPECT_TRUE(Open(id, "words"));
        Views().RemoveView(id);
    }
}

TEST_F(ViewManagerTest, ViewsOpenAndCloseEachOtherInsideCallbacks) {
    Open(HALL)->RegisterOnCloseComponent({this, [&] {
                                              Open(WARNING);
                                              Views().RemoveView(POPUP);
                                          }});
    Open(POPUP)->RegisterOnCloseComponent({this, [&] { Views().RemoveView(WARNING); }});
    // The calls nest: closing the hall opens the warning and closes the popup, whose own callback
    // closes the warning again. With the map opened by the last callback, the map alone remains.
    Views().RemoveView(HALL, {this, [&] { Open(MAP); }});
    EXPECT_EQ(Active(), Ids{MAP});
    // Gives anything put off to a later frame the chance to show itself.
    Frames(2);
    EXPECT_EQ(Active(), Ids{MAP});

    // One that opens itself again while it closes is a new one.
    TestView* map = Views().GetActiveView<TestView>(MAP);
    map->RegisterOnCloseComponent({this, [&] { Open(MAP, "new"); }});
    Views().RemoveView(MAP);
    EXPECT_EQ(Active(), Ids{MAP});
    // No "out " in the diary proves that this is a fresh object and not the one being closed.
    EXPECT_EQ(Views().GetActiveView<TestView>(MAP)->diary, "in new ");
}

TEST_F(ViewManagerTest, AKeptViewComesBackAsItWasUnlessItWasForcedOut) {
    TestView* kept = Open(KEPT);
    int closed = 0;
    kept->RegisterOnCloseComponent({this, [&] { ++closed; }});
    Views().RemoveView(KEPT);
    Frames(2);
    EXPECT_FALSE(kept->Host().IsActive());
    EXPECT_EQ(Views().GetStayAliveView<TestView>(KEPT), kept);
    EXPECT_EQ(Open(KEPT), kept);
    EXPECT_TRUE(kept->Host().IsActive());
    // The same object went in, out and in again. A new one would have read "in ".
    EXPECT_EQ(kept->diary, "in out in ");
    // The third argument forces the kept view out, so it is destroyed like others and the next
    // opening builds a new one.
    Views().RemoveView(KEPT, {}, true);
    EXPECT_EQ(closed, 1) << "who waited for its first end does not hear the second";
    Frames(1);
    EXPECT_FALSE(Views().GetStayAliveView<TestView>(KEPT));
    EXPECT_EQ(Open(KEPT)->diary, "in ");
}

TEST_F(ViewManagerTest, AClosedViewIsOffAtOnceAlthoughItGoesLater) {
    // The Ref turns false once its object is destroyed, which a plain pointer could not show.
    const engine::Ref<TestView> hall(Open(HALL));
    Views().RemoveView(HALL);
    EXPECT_TRUE(hall);
    EXPECT_FALSE(hall->Host().IsActiveInScene());
    EXPECT_FALSE(canvas->GetBelow<TestView>());
    Frames(1);
    EXPECT_FALSE(hall);
}

TEST_F(ViewManagerTest, TheDimmerLiesBelowTheTopmostDialogAndHoldsTouchesBack) {
    TestView* hall = Open(HALL);
    EXPECT_FALSE(Views().IsOverlayOpen());
    TestView* popup = Open(POPUP);
    // Shrinks the popup into a corner, so that a tap in mid-screen misses it and falls on whatever
    // lies beneath.
    popup->Rect()->SetAnchors({0, 0}, {0.1f, 0.1f});
    EXPECT_TRUE(Views().IsFading());
    // The dimmer holds touches back from the start of its fade, not just from its end.
    EXPECT_EQ(Topmost(), Dimmer());
    Pass(0.5);
    EXPECT_FALSE(Views().IsFading());

    // A second one lies above, and the first below the dimmer; so again after one of them has gone.
    TestView* warning = Open(WARNING);
    EXPECT_EQ(Topmost(), &warning->button->Host());
    popup->Rect()->Fill();
    warning->Rect()->SetAnchors({0, 0}, {0.1f, 0.1f});
    // The popup fills the screen again but is not hit: the dimmer has moved up between it and the
    // warning.
    EXPECT_EQ(Topmost(), Dimmer());
    Views().RemoveView(POPUP);
    Frames(2);
    popup = Open(POPUP);
    EXPECT_EQ(Topmost(), &popup->button->Host());
    popup->Rect()->SetAnchors({0, 0}, {0.1f, 0.1f});
    warning->Rect()->Fill();
    EXPECT_EQ(Topmost(), Dimmer());
    Views().RemoveView(POPUP);
    // With the upper dialog gone the dimmer must drop below the warning again, or the warning
    // could not be tapped.
    EXPECT_EQ(Topmost(), &warning->button->Host());
    EXPECT_TRUE(Views().IsOverlayOpen());

    Views().RemoveView(WARNING);
    Frames(1);
    // One frame after the last dialog has closed the dimmer still catches taps. It lets them
    // through 0.1 seconds later, yet counts as open until its fade is over.
    EXPECT_EQ(Topmost(), Dimmer());
    Pass(0.1);
    EXPECT_EQ(Topmost(), &hall->button->Host()) << "touches pass before it has quite gone";
    EXPECT_TRUE(Views().IsOverlayOpen());
    Pass(0.3);
    EXPECT_FALSE(Views().IsOverlayOpen());

    // This is a view and no dialog. It gets the dimmer because SetUp declared its layer an overlay
    // layer.
    TestView* overlay = Open(OVERLAY);
    EXPECT_TRUE(Views().IsOverlayOpen());
    EXPECT_EQ(Topmost(), &overlay->button->Host());
    overlay->Rect()->SetAnchors({0, 0}, {0.1f, 0.1f});
    EXPECT_EQ(Topmost(), Dimmer());
}

TEST_F(ViewManagerTest, WhatCannotOpenIsSaidAndTheGameGoesOn) {
    ExpectError("No View with ID 77/77 has been registered");
    EXPECT_FALSE(Views().AddView(77));
    // Registering a path without a prefab raises no complaint; the error comes when the view is
    // opened.
    Views().RegisterDialog(20, "LayerViews/Missing", false);
    ExpectError("Trying to instantiate null prefab at /LayerViews/Missing/");
    EXPECT_FALSE(Views().AddView(20));
    EXPECT_THROW(Views().RegisterDialog(20, "", false), std::logic_error);

    ViewRegistrar registrar;
    // The second "Lost" and the empty record must not replace the first, whose path and layer the
    // error below names. The text's hash serves as the view's ID.
    registrar.viewRecords = {{.viewID = "Lost", .layer = 77, .view = "LayerViews/View"}, {.viewID = "Lost"}, {}};
    Views().RegisterViews(registrar);
    ExpectError("LayerViews/View does not have a valid layer (77)");
    EXPECT_FALSE(Views().AddView(engine::TextHash("Lost")));

    // Maps a view to those that block it: the shop cannot open while the popup is active, and can
    // as soon as it has closed.
    Views().SetBlockingViewsCollection({{SHOP, {POPUP}}});
    Open(POPUP);
    ExpectError("<color=red>View 2/2 was blocked from being shown.</color>");
    EXPECT_FALSE(Open(SHOP));
    Views().RemoveView(POPUP);
    EXPECT_TRUE(Open(SHOP));
}

TEST_F(ViewManagerTest, SwitchingTouchesOffNests) {
    const engine::Button& button = *Open(HALL)->button;
    // Must not be counted as credit. Two switches off and one on leave one off, so the button
    // stays dead until the last call; a counted extra would have revived it one call too early.
    Views().ToggleCanvasInput(true);  // one too many does no harm
    Views().ToggleCanvasInput(false);
    Views().ToggleCanvasInput(false);
    Views().ToggleCanvasInput(true);
    EXPECT_FALSE(button.IsInteractable());
    Views().ToggleCanvasInput(true);
    EXPECT_TRUE(button.IsInteractable());
}

}  // namespace
}  // namespace Kelvane::Orvo
