/*
 * Checks how anchors, pivot, offset and size become a rectangle in screen pixels, and back. Most
 * tests hang elements below the fixture's canvas of 1280 by 720 units and compare WorldRect with
 * numbers worked out by hand. Others change the screen size, move the object directly, copy it or
 * give it a new parent, then check which values stay and which follow.
 */
#include "engine/ui/RectTransform.h"

#include "tests/engine/ui/UiTest.h"

namespace engine {

// Lets GoogleTest show rectangles readably in failures. It finds this function by argument lookup,
// so it has to be in the namespace of Rect.
void PrintTo(const Rect& r, std::ostream* out) { *out << r.x << "," << r.y << " " << r.width << "x" << r.height; }

class RectTransformTest : public UiTest {};

TEST_F(RectTransformTest, AnchorsPivotAndOffsetsGiveTheRectangleOnTheScreen) {
    struct Case {
        Vector2 anchorMin, anchorMax, pivot, position, sizeDelta;
        Rect expected;
    };
    // The size is the span of the anchors plus sizeDelta, and the position is measured from the
    // anchors to the pivot. In the third case the anchors span the canvas, so the size is 1280 -
    // 30 by 720 - 40 with the lower left corner at (10, 20). In the fourth, the upper right corner
    // lies 10 inside the canvas, which puts the left edge at 1280 - 10 - 200 = 1070.
    const Case cases[] = {
        {{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0.5f}, {0, 0}, {100, 50}, {590, 335, 100, 50}},
        {{0, 0}, {1, 1}, {0.5f, 0.5f}, {0, 0}, {0, 0}, {0, 0, 1280, 720}},
        {{0, 0}, {1, 1}, {0, 0}, {10, 20}, {-30, -40}, {10, 20, 1250, 680}},
        {{1, 1}, {1, 1}, {1, 1}, {-10, -10}, {200, 100}, {1070, 610, 200, 100}},
        {{0, 0.5f}, {0.5f, 0.5f}, {0.5f, 0}, {0, 5}, {0, 10}, {0, 365, 640, 10}},
    };
    for (const Case& c : cases) {
        RectTransform& rect = *Element("e", &canvas->Host()).Rect();
        rect.SetPivot(c.pivot);
        rect.SetAnchors(c.anchorMin, c.anchorMax);
        rect.SetSizeDelta(c.sizeDelta);
        rect.SetAnchoredPosition(c.position);
        EXPECT_EQ(rect.WorldRect(), c.expected);

        const Vector2 lower = rect.OffsetMin(), upper = rect.OffsetMax();
        // Each offset moves its own corner and leaves the opposite one. The lower corner goes in
        // by (3, 4) and the upper one by (1, 2), so the width loses 4 and the height 6.
        rect.SetOffsetMin(lower + Vector2(3, 4));
        rect.SetOffsetMax(upper - Vector2(1, 2));
        EXPECT_EQ(rect.WorldRect(), Rect(c.expected.x + 3, c.expected.y + 4, c.expected.width - 4, c.expected.height - 6));
    }
}

TEST_F(RectTransformTest, ChildrenFollowTheScreensSize) {
    SceneObject& panel = Element("panel", &canvas->Host());
    panel.Rect()->Fill(10);
    RectTransform& corner = *Element("corner", &panel).Rect();
    corner.SetAnchors({1, 0}, {1, 0});
    // The panel ends 10 units inside the canvas, so its lower right corner is at (1270, 10), and
    // the element's centre sits on it.
    EXPECT_EQ(corner.WorldRect().Center(), Vector2(1270, 10));

    Canvas::SetScreenSize({2400, 1080});  // twice as wide as a canvas unit of 1.5 pixels makes it high
    // The factor comes from the height, 1080 / 720. The canvas is then 1600 units wide, and the
    // corner is at (1600 - 10) * 1.5 = 2385 pixels. The element's 100 units become 150.
    EXPECT_FLOAT_EQ(canvas->ScaleFactor(), 1.5f);
    EXPECT_EQ(canvas->PixelSize(), Vector2(2400, 1080));
    EXPECT_EQ(corner.WorldRect().Center(), Vector2(2385, 15));
    EXPECT_EQ(corner.WorldRect().Size(), Vector2(150, 150));
}

TEST_F(RectTransformTest, CodeMayMoveTheObjectItself) {
    SceneObject& element = Element("e", &canvas->Host());
    element.Rect()->SetAnchoredPosition({5, 0});
    element.SetLocalPosition(element.LocalPosition() + Vector3(0, 30, 0));
    // A move of the object itself arrives in the anchored position. The new size afterwards must
    // not bring back the old 5, 0.
    EXPECT_EQ(element.Rect()->AnchoredPosition(), Vector2(5, 30));
    element.Rect()->SetSize({40, 40});
    EXPECT_EQ(element.Rect()->AnchoredPosition(), Vector2(5, 30));
}

TEST_F(RectTransformTest, ACopyStandsWhereItsOriginalStands) {
    SceneObject& original = Element("e", Rect{100, 200, 300, 50});
    Element("child", &original).Rect()->Fill(5);
    original.SetLocalPosition(original.LocalPosition() + Vector3(10, 0, 0));
    SceneObject& copy = SceneObject::Copy(original, &canvas->Host());
    // The copy includes the 10 units by which the object was moved directly, and its child still
    // keeps 5 units of margin on each side.
    EXPECT_EQ(copy.Rect()->WorldRect(), Rect(110, 200, 300, 50));
    EXPECT_EQ(copy.Child("child")->Rect()->WorldRect(), Rect(115, 205, 290, 40));
}

TEST_F(RectTransformTest, AScreenPutBelowAnotherCanvasFillsIt) {
    Canvas::SetScreenSize({2560, 1440});
    SceneObject& screen = Element("screen", nullptr);
    screen.Add<Canvas>();
    EXPECT_EQ(screen.Rect()->WorldRect(), Rect(0, 0, 2560, 1440));
    screen.SetParent(&canvas->Host(), Keep::Local);
    EXPECT_EQ(screen.Rect()->WorldRect(), Rect(0, 0, 2560, 1440));
    // Twice the screen size means a factor of 2, so 1280 units inside the other canvas cover the
    // 2560 pixels.
    EXPECT_EQ(screen.Rect()->Width(), 1280);
}

TEST_F(RectTransformTest, ANewParentKeepsThePlaceOnTheScreenOrBesideTheAnchors) {
    SceneObject& left = Element("left", Rect{100, 100, 200, 200});
    SceneObject& right = Element("right", Rect{700, 300, 400, 400});
    SceneObject& element = Element("e", &left);
    element.Rect()->SetAnchoredPosition({20, 0});
    const Rect before = element.Rect()->WorldRect();

    // Keep::World holds the place on the screen, and the anchored position is worked out anew.
    // Going back to the first parent must therefore give 20 again.
    element.SetParent(&right, Keep::World);
    EXPECT_EQ(element.Rect()->WorldRect(), before);
    element.SetParent(&left, Keep::World);
    EXPECT_EQ(element.Rect()->AnchoredPosition(), Vector2(20, 0));
    element.SetParent(&right, Keep::Local);
    EXPECT_EQ(element.Rect()->AnchoredPosition(), Vector2(20, 0));
    // Keep::Local holds the anchored position, so the element jumps to 20 beside the new parent's
    // centre at (900, 500).
    EXPECT_EQ(element.Rect()->WorldRect().Center(), Vector2(920, 500));
}

}  // namespace engine
