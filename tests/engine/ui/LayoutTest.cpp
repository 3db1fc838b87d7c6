/*
 * Arranges small trees of elements with rows, columns and grids and compares where the children
 * end up. Each test builds a group and its children, runs a frame so that the layout step takes
 * place, and reads positions as short texts through Place. Changes made after that take effect
 * with the next Frame, or at once with Layout::Now. The later tests cover nested layouts, copies
 * of arranged elements, and which groups are left alone when nothing in them changed.
 */
#include "engine/ui/Layout.h"

#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Text.h"
#include "tests/engine/ui/UiTest.h"

namespace engine {

class LayoutTest : public UiTest {
protected:
    template <class T>
    T& Group(Vector2 size) {
        return Element("group", Rect{0, 0, size.x, size.y}).Add<T>();
    }
    RectTransform& Child(LayoutGroup& group, float width, float height) {
        RectTransform& rect = *Element("child", &group.Host()).Rect();
        rect.SetSize({width, height});
        return rect;
    }
    // Left edge, distance from the top, size: "10,5 20x30".
    static std::string Place(const RectTransform& rect) {
        // World y grows upwards, so the distance from the top is the difference of the upper
        // edges.
        const Rect r = rect.WorldRect(), around = rect.ParentRect()->WorldRect();
        // Rounded to whole units, so thirds can be compared as text: 151.33 reads "151".
        const auto text = [](float v) { return std::to_string(static_cast<int>(std::lround(v))); };
        return text(r.x - around.x) + "," + text(around.Max().y - r.Max().y) + " " + text(r.width) + "x" + text(r.height);
    }
};

TEST_F(LayoutTest, ARowPlacesItsChildrenAndSharesWhatIsLeftOver) {
    auto& row = Group<RowLayout>({500, 100});
    row.SetPadding({10, 20, 5, 5});
    row.SetSpacing(8);
    RectTransform &a = Child(row, 50, 40), &b = Child(row, 60, 30), &c = Child(row, 70, 200);
    Frame();
    // Each child starts after the one before plus the spacing: 10, then 10 + 50 + 8 = 68, then 68
    // + 60 + 8 = 136.
    EXPECT_EQ(Place(a), "10,5 50x40");
    EXPECT_EQ(Place(b), "68,5 60x30");
    EXPECT_EQ(Place(c), "136,5 70x200");  // says nothing of being smaller

    b.Host().Add<LayoutElement>().SetFlexibleWidth(1);
    c.Host().Add<LayoutElement>().SetFlexibleWidth(2);
    row.SetStretches(true);
    Frame();
    // Padding and two gaps leave 454 of the 500 units, and the children want 180 of them. The
    // other 274 are shared 1 to 2, so b gets 60 + 91.3 and c gets 70 + 182.7. Stretching gives
    // each the full inner height of 100 - 5 - 5.
    EXPECT_EQ(Place(a), "10,5 50x90");
    EXPECT_EQ(Place(b), "68,5 151x90");  // 274 are left over
    EXPECT_EQ(Place(c), "227,5 253x90");
}

TEST_F(LayoutTest, WithTooLittleRoomChildrenShrinkTowardsTheirLeastSize) {
    auto& row = Group<RowLayout>({200, 50});
    RectTransform &a = Child(row, 1, 10), &b = Child(row, 1, 10);
    auto& wide = a.Host().Add<LayoutElement>();
    wide.SetMinWidth(50);
    wide.SetPreferredWidth(250);
    auto& firm = b.Host().Add<LayoutElement>();
    firm.SetMinWidth(100);
    Frame();
    // Together they would like 350 but have only 200. The firm child is already at its least size
    // of 100, so the wide one gives up all of the missing 150 and goes from 250 to 100.
    EXPECT_EQ(Place(a), "0,0 100x10");
    EXPECT_EQ(Place(b), "100,0 100x10");
}

TEST_F(LayoutTest, WhatDoesNotFitOnOneLineGoesOnInTheNext) {
    auto& column = Group<ColumnLayout>({10, 10});
    column.SetSpacing(10);
    auto& fitter = column.Host().Add<SizeFitter>();
    fitter.SetFits(true, true);
    std::vector<RectTransform*> cells;
    for (int i = 0; i < 5; ++i) cells.push_back(&Child(column, 100, 90));
    Frame();
    // Five heights of 90 and four gaps of 10. The group's own size of 10 by 10 no longer counts
    // once the fitter fits both ways.
    EXPECT_EQ(column.Rect()->GetRect().Size(), Vector2(100, 490));
    for (int i = 0; i < 5; ++i) cells.push_back(&Child(column, 100, 90));
    Frame();
    // Ten children in one column would need 990, more than the screen's 720. Two columns of 100
    // and a gap make 210. They are filled evenly with five each, although seven would fit, as the
    // places of cells 4 and 5 show.
    EXPECT_EQ(column.Rect()->Width(), 210);
    EXPECT_LE(column.Rect()->Height(), 720);  // stays on the screen
    EXPECT_EQ(Place(*cells[4]), "0,400 100x90");
    EXPECT_EQ(Place(*cells[5]), "110,0 100x90");
}

TEST_F(LayoutTest, ChildrenStandWhereTheAlignmentPutsThem) {
    auto& column = Group<ColumnLayout>({200, 300});
    column.SetSpacing(10);
    RectTransform &a = Child(column, 100, 40), &b = Child(column, 50, 50);
    // The children and their gap take 100 of the 300 units in height. In the middle the first one
    // therefore begins at 100, while each child is centred by its own width: 50 for the wide one,
    // 75 for the narrow one.
    const std::tuple<TextAnchor, const char*, const char*> cases[] = {
        {TextAnchor::UpperLeft, "0,0 100x40", "0,50 50x50"},
        {TextAnchor::MiddleCenter, "50,100 100x40", "75,150 50x50"},
        {TextAnchor::LowerRight, "100,200 100x40", "150,250 50x50"},
    };
    for (const auto& [anchor, first, second] : cases) {
        // Setting the alignment alone must be enough to have the group laid out again in the next
        // frame.
        column.SetChildAlignment(anchor);
        Frame();
        EXPECT_EQ(Place(a), first);
        EXPECT_EQ(Place(b), second);
    }
}

TEST_F(LayoutTest, AGridFillsRowsFromTheTopLeftAndItsFitterFollows) {
    auto& grid = Group<GridLayout>({340, 10});
    grid.Host().Add<SizeFitter>();
    grid.SetCellSize({100, 50});
    grid.SetSpacing(10);
    std::vector<RectTransform*> cells;
    for (int i = 0; i < 5; ++i) cells.push_back(&Child(grid, 1, 1));
    Frame();
    // Three cells and two gaps need 320 of the 340 units, so the fourth cell starts a new row.
    // Each cell gets the grid's cell size, whatever its own size of 1 by 1 says.
    EXPECT_EQ(Place(*cells[2]), "220,0 100x50");
    EXPECT_EQ(Place(*cells[4]), "110,60 100x50");
    // Two rows of 50 and a gap of 10. The fitter, left at its defaults, changes the height only.
    // With one column it becomes five rows and four gaps, 290.
    EXPECT_EQ(grid.Rect()->Height(), 110);

    grid.SetColumns(1);
    Frame();
    EXPECT_EQ(Place(*cells[4]), "0,240 100x50");
    EXPECT_EQ(grid.Rect()->Height(), 290);
}

TEST_F(LayoutTest, ALongerTextMakesRoomForItselfThroughAllLayoutsAround) {
    auto& outer = Group<ColumnLayout>({300, 10});
    outer.Host().Add<SizeFitter>();
    auto& inner = Element("inner", &outer.Host()).Add<ColumnLayout>();
    inner.SetPadding({10, 10, 10, 10});
    auto& text = Element("text", &inner.Host()).Add<Text>();
    text.SetText("One line");
    RectTransform& below = Child(outer, 100, 30);
    Frame();
    const float line = text.Rect()->Height();
    EXPECT_GT(line, 0);
    // The line, the inner padding of 10 above and 10 below, and the 30 of the last child.
    EXPECT_EQ(outer.Rect()->Height(), line + 50);

    text.SetText("So many words that they no longer stand side by side on one line of this box");
    Frame();
    EXPECT_GT(text.Rect()->Height(), 2 * line);
    // The outer width of 300 less the padding on both sides. This is where the text has to break.
    EXPECT_LE(text.Rect()->Width(), 280);
    EXPECT_EQ(outer.Rect()->Height(), text.Rect()->Height() + 50);
    // The lower edges meet only if the child was pushed down by as much as the text grew.
    EXPECT_EQ(below.WorldRect().y, outer.Rect()->WorldRect().y);
}

TEST_F(LayoutTest, WhoComesGoesOrIgnoresLayoutsIsNoticed) {
    auto& row = Group<RowLayout>({500, 100});
    RectTransform &a = Child(row, 50, 10), &b = Child(row, 60, 10), &c = Child(row, 70, 10);
    Frame();
    EXPECT_EQ(Place(c), "110,0 70x10");
    a.Host().SetActive(false);
    Frame();
    // An inactive child takes no room, so only b's 60 is left before c.
    EXPECT_EQ(Place(c), "60,0 70x10");
    c.Host().SetAsFirstSibling();
    Frame();
    EXPECT_EQ(Place(b), "70,0 60x10");
    c.Host().Add<LayoutElement>().SetIgnoresLayout(true);
    Frame();
    // With a inactive and c ignoring layouts, b is the only one still arranged.
    EXPECT_EQ(Place(b), "0,0 60x10");
    b.SetSize({30, 10});
    a.Host().SetActive(true);
    Layout::Now(*row.Rect());  // without waiting for the frame's step
    EXPECT_EQ(Place(b), "50,0 30x10");
}

// Stretching has made the picture 100 by 400. Its copies must go by the 30 by 50 it was given at
// first, or the arranged size would count as a wish of its own.
TEST_F(LayoutTest, ACopyOfWhatWasArrangedWantsNoMoreRoomThanItsOriginal) {
    auto& column = Group<ColumnLayout>({100, 400});
    column.SetStretches(true);
    RectTransform& picture = Child(column, 30, 50);
    picture.Host().Add<LayoutElement>().SetFlexibleHeight(1);
    Frame();
    EXPECT_EQ(Place(picture), "0,0 100x400");

    SceneObject& copy = SceneObject::Copy(column.Host(), &canvas->Host());
    copy.Rect()->SetHeight(80);
    auto& row = Group<RowLayout>({500, 100});
    SceneObject& alone = SceneObject::Copy(picture.Host(), &row.Host());
    Frame();
    // The copied column has only 80 units of height, and the picture fits itself to that.
    EXPECT_EQ(Place(*copy.Children()[0]->Rect()), "0,0 100x80");
    // In a row the copy has its first width of 30 again, and fills the height because of its
    // flexible height.
    EXPECT_EQ(Place(*alone.Rect()), "0,0 30x100");
}

// Counts how often it is asked.
class Asked : public LayoutElement {
public:
    // Mutable, as the layout asks through a const method.
    mutable int times = 0;
    Vector2 PreferredSize() const override {
        ++times;
        return {10, 10};
    }
};

TEST_F(LayoutTest, OnlyWhatChangedIsLaidOutAgain) {
    auto& still = Group<RowLayout>({500, 100});
    auto& asked = Element("asked", &still.Host()).Add<Asked>();
    auto& other = Group<RowLayout>({500, 100});
    RectTransform& child = Child(other, 10, 10);
    Frame();
    const int before = asked.times;
    EXPECT_GT(before, 0);
    // Only the other row is touched, so the first one must not even be asked for its sizes again.
    child.SetSize({20, 20});
    Frame();
    EXPECT_EQ(asked.times, before);
}

}  // namespace engine
