/*
 * Checks what canvases paint and in which order, by letting a recording painter stand in for the
 * screen. The fixture gives each image a number as its red value, paints all canvases and reads
 * the numbers back from the recorded calls. The tests then change sorting, masks, groups, fades or
 * fills, and compare the calls and the results of ray casts. The last test counts how often a
 * shape is built, to show which changes cost a new computation.
 */
#include "engine/ui/Canvas.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Mask.h"
#include "tests/engine/ui/UiTest.h"

namespace engine {

class CanvasTest : public UiTest {
protected:
    // Each image is told by its red value.
    Image& AddImage(int number, const Rect& place, SceneObject* parent = nullptr) {
        Image& image = Element("image", place, parent).Add<Image>();
        image.SetColor({static_cast<float>(number) / 255, 0, 0, 1});
        return image;
    }
    static std::vector<RecordingPainter::Call> Paint() {
        RecordingPainter painter;
        Canvas::PaintAll(painter);
        return painter.calls;
    }
    static std::string Order() {
        std::string order;
        // The lowest byte of a packed colour is red, so an image made with number 3 comes out as
        // "3". The highest byte is alpha, which the tests below get with a shift by 24.
        for (const auto& call : Paint()) order += std::to_string(call.color & 255);
        return order;
    }
};

TEST_F(CanvasTest, PaintsInHierarchyOrderAndNestedCanvasesByTheirOwn) {
    Image& first = AddImage(1, {0, 0, 100, 100});
    AddImage(2, {0, 0, 50, 50}, &first.Host());
    Image& last = AddImage(3, {0, 0, 100, 100});
    EXPECT_EQ(Order(), "123");

    Canvas& nested = first.Host().Add<Canvas>();
    EXPECT_EQ(Order(), "123");
    nested.SetOverridesSorting(true);
    nested.SetSortingOrder(5);
    // With its own order of 5 the nested canvas comes after everything in the outer one, and takes
    // its child along.
    EXPECT_EQ(Order(), "312");
    // The front element comes first. Image 2 is missing, as it ends at 50.
    EXPECT_EQ(UiEvents::RayCast({70, 70}), (std::vector<SceneObject*>{&first.Host(), &last.Host()}));
    nested.SetCatchesTouches(false);
    EXPECT_EQ(UiEvents::RayCast({70, 70}), (std::vector<SceneObject*>{&last.Host()}));
    nested.SetEnabled(false);
    // A nested canvas that is off hides its elements. They do not go back to the outer canvas.
    EXPECT_EQ(Order(), "3");
    canvas->SetEnabled(false);
    EXPECT_EQ(Order(), "");
    EXPECT_TRUE(UiEvents::RayCast({70, 70}).empty());
}

TEST_F(CanvasTest, MasksClipWhatIsBelowThemAndGroupsFadeIt) {
    SceneObject& window = Element("window", Rect{100, 100, 200, 200});
    window.Add<RectMask>();
    SceneObject& inner = Element("inner", Rect{200, 0, 400, 150}, &window);
    inner.Add<RectMask>();
    Image& seen = AddImage(1, {50, 50, 500, 500}, &inner);
    AddImage(2, {310, 100, 50, 50}, &window);  // outside
    auto calls = Paint();
    ASSERT_EQ(calls.size(), 1u);
    // The window spans 100 to 300 both ways, and the inner mask 200 to 600 by 0 to 150. What they
    // share is 200 to 300 by 100 to 150.
    EXPECT_EQ(calls[0].clip, Rect(200, 100, 100, 50));
    EXPECT_TRUE(UiEvents::RayCast({150, 120}).empty());
    EXPECT_EQ(UiEvents::RayCast({250, 120}).size(), 1u);

    window.Add<CanvasGroup>().SetAlpha(0.5f);
    inner.Add<CanvasGroup>().SetAlpha(0.5f);
    // Groups multiply: 0.5 * 0.5 * 255 is 63.75, rounded to 64. Without its parents the inner one
    // gives 128.
    EXPECT_EQ(Paint()[0].color >> 24, 64u);
    inner.Get<CanvasGroup>()->SetIgnoresParents(true);
    EXPECT_EQ(Paint()[0].color >> 24, 128u);

    seen.FadeAlpha(0, 1);
    Clock::Advance(0.5);
    // Half of the fade is over, which halves the 128. The fade is kept apart from the colour that
    // was set, so GetColor still says 1.
    EXPECT_EQ(Paint()[0].color >> 24, 64u);
    EXPECT_EQ(seen.GetColor().a, 1);
    Clock::Advance(0.6);
    EXPECT_TRUE(Paint().empty());
}

TEST_F(CanvasTest, AFilledImageShowsItsShare) {
    Image& image = AddImage(1, {100, 100, 200, 100});
    image.SetFillAmount(0.25f);
    EXPECT_EQ(Paint()[0].box, Rect(100, 100, 50, 100));
    image.SetFillReversed(true);
    // Reversed, the quarter of 50 units lies at the right end, 300 - 50. In the vertical case
    // below it starts at the bottom, since y grows upwards.
    EXPECT_EQ(Paint()[0].box, Rect(250, 100, 50, 100));
    image.SetFillReversed(false);
    image.SetFillMethod(FillMethod::Vertical);
    EXPECT_EQ(Paint()[0].box, Rect(100, 100, 200, 25));
    image.SetFillMethod(FillMethod::Radial);  // clockwise from the top
    EXPECT_EQ(Paint()[0].box, Rect(200, 150, 100, 50));
    image.SetFillAmount(0);
    EXPECT_TRUE(Paint().empty());
}

// Counts how often its shape is computed.
class Counted : public Graphic {
public:
    mutable int times = 0;
    void Change() { ShapeChanged(); }

protected:
    // Const in the base class, which is why the counter is mutable.
    void BuildShape(std::vector<Part>&, float) const override { ++times; }
};

TEST_F(CanvasTest, WhatStandsStillIsNotComputedAgain) {
    SceneObject& element = Element("e", Rect{0, 0, 100, 100});
    auto& counted = element.Add<Counted>();
    for (int i = 0; i < 3; ++i) Paint();
    element.SetPosition({50, 50, 0});
    counted.SetColor({1, 0, 0, 0.5f});
    Paint();
    // Three paints, a move and a new colour share the one shape built at first. A new size and
    // ShapeChanged each add one more.
    EXPECT_EQ(counted.times, 1);
    element.Rect()->SetSize({50, 50});
    Paint();
    counted.Change();
    Paint();
    EXPECT_EQ(counted.times, 3);
}

}  // namespace engine
