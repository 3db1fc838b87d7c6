#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/render/Font.h"
#include "engine/ui/LayoutElement.h"

namespace engine {

class RectTransform;

// Room left free inside an element.
struct Padding {
    REFLECTED;
    float left = 0, right = 0, top = 0, bottom = 0;
    bool operator==(const Padding&) const = default;
};

// The base of what places its children: those that are active and do not ignore layouts, in their order.
class LayoutGroup : public Widget, public ILayoutElement {
    REFLECTED;

public:
    const Padding& GetPadding() const { return padding; }
    void SetPadding(const Padding& p);
    void SetSpacing(Vector2 s);
    void SetSpacing(float s) { SetSpacing(Vector2(s, s)); }
    // Where the children stand, together, when there is room to spare.
    void SetChildAlignment(TextAnchor a);

    // Sizes and places the children on one axis, 0: horizontal, 1: vertical. The layout step calls it.
    virtual void Arrange(int axis) = 0;

protected:
    friend class Layout;
    void OnEnabled() override;
    void OnDisabled() override;
    void Changed();
    static void Drive(RectTransform& child, int axis, float edge, float size);
    std::vector<RectTransform*> Members() const;
    Vector2 PaddingSize() const { return {padding.left + padding.right, padding.top + padding.bottom}; }
    Vector2 AlignmentShare() const;  // 0,0: left and top

    Padding padding;
    Vector2 spacing{0, 0};
    TextAnchor childAlignment = TextAnchor::UpperLeft;

private:
    std::vector<RectTransform*> lastMembers;  // compared only, never followed
};

// Children side by side or below each other. They get their preferred size, less when there is too little room, and share what is
// left over by their flexible sizes. When not even their least sizes fit, they go on in further lines, where that is allowed.
class LineLayout : public LayoutGroup {
    REFLECTED;

public:
    // Across the line, each child is made as large as the line.
    void SetStretches(bool on);
    bool Wraps() const { return wraps; }
    void SetWraps(bool on);

    Vector2 LeastSize() const override;
    Vector2 PreferredSize() const override;
    Vector2 FlexibleSize() const override;
    void Arrange(int axis) override;

protected:
    explicit LineLayout(int along) : along(along) {}

private:
    using Line = std::vector<RectTransform*>;
    std::vector<Line> Lines() const;
    Vector2 SizeOf(const RectTransform& member, Vector2 (*ask)(const RectTransform&)) const;
    Vector2 Sum(Vector2 (*ask)(const RectTransform&)) const;
    void ArrangeAlong(const Line& members, float room);
    void ArrangeAcross(const Line& members, float start, float room);
    const int along;
    size_t lineCount = 1;
    bool saidTooLittle = false;
    bool stretches = false, wraps = true;
    bool expands = false;       // along the line, children without a flexible size share the room that is left over too
    bool sizesChildren = true;  // else they are only given places
};

class RowLayout : public LineLayout {
    REFLECTED;

public:
    RowLayout() : LineLayout(0) {}
};
class ColumnLayout : public LineLayout {
    REFLECTED;

public:
    ColumnLayout() : LineLayout(1) {}
};

// Cells of one size, row by row from the top left; with a fixed number of rows column by column, for lists that go on to the right.
class GridLayout : public LayoutGroup {
    REFLECTED;

public:
    void SetCellSize(Vector2 size);
    // 0: as many as fit.
    void SetColumns(int count);
    int Rows() const { return rows; }

    Vector2 LeastSize() const override;
    Vector2 PreferredSize() const override;
    void Arrange(int axis) override;

private:
    int ColumnsAt(float width) const;
    int RowsAt(float width) const;
    Vector2 SizeOf(int acrossCount, int downCount) const;
    Vector2 cellSize{100, 100};
    int columns = 0, rows = 0;
};

// Gives its own element the preferred size of what is in it, on the chosen axes.
class SizeFitter : public Widget {
    REFLECTED;

public:
    bool FitsWidth() const { return fitsWidth; }
    bool FitsHeight() const { return fitsHeight; }
    void SetFits(bool width, bool height);

private:
    bool fitsWidth = false, fitsHeight = true;
};

}  // namespace engine
