/*
 * Measures and places the children of an element, in lines or in grid cells. The measuring methods
 * tell Layout what size the element wants; Arrange takes the size it has got and gives each child
 * an edge and a size on one axis through Drive. Line breaks and grid columns are not stored but
 * worked out anew from the current rectangle by both sides, so a wanted height is only right once
 * the width is settled. Setters place nothing themselves: they report to Layout, which arranges
 * later.
 */
#include "engine/ui/LayoutGroup.h"

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"

namespace engine {

REFLECT(Padding, left, right, top, bottom)
REFLECT(LayoutGroup, padding, spacing, childAlignment)
REFLECT_BASE(LayoutGroup, Widget)
REFLECT(LineLayout, stretches, expands, sizesChildren, wraps)
REFLECT_BASE(LineLayout, LayoutGroup)
REFLECT(RowLayout)
REFLECT_BASE(RowLayout, LineLayout)
REFLECT(ColumnLayout)
REFLECT_BASE(ColumnLayout, LineLayout)
REFLECT(GridLayout, cellSize, columns, rows)
REFLECT_BASE(GridLayout, LayoutGroup)
REFLECT(SizeFitter, fitsWidth, fitsHeight)
REFLECT_BASE(SizeFitter, Widget)

void LayoutGroup::OnEnabled() {
    Widget::OnEnabled();
    Layout::Enter(*this);
}

void LayoutGroup::OnDisabled() {
    Widget::OnDisabled();
    Layout::Leave(*this);
}

// Setters call this without comparing values, so setting the same value again also asks for a new
// layout.
void LayoutGroup::Changed() { Layout::Changed(Rect()); }

void LayoutGroup::SetPadding(const Padding& p) {
    padding = p;
    Changed();
}

void LayoutGroup::SetSpacing(Vector2 s) {
    spacing = s;
    Changed();
}

void LayoutGroup::SetChildAlignment(TextAnchor a) {
    childAlignment = a;
    Changed();
}

std::vector<RectTransform*> LayoutGroup::Members() const {
    std::vector<RectTransform*> members;
    // A child that is left out takes no spacing either: the others close up.
    for (const SceneObject* child : Host().Children())
        if (child->IsActive() && child->Rect() && !child->Rect()->GetParts().ignoresLayout) members.push_back(child->Rect());
    return members;
}

// Relies on TextAnchor counting row by row, three to a row: the value 5 gives 5 % 3 = 2 and 5 / 3
// = 1, so (1, 0.5), right and halfway down. The division must stay one of integers.
Vector2 LayoutGroup::AlignmentShare() const {
    const int place = static_cast<int>(childAlignment);
    return Vector2(place % 3, place / 3) * 0.5f;
}

// Layout::Drive is private and friendship is not inherited, so GridLayout reaches it only through
// here.
void LayoutGroup::Drive(RectTransform& child, int axis, float edge, float size) { Layout::Drive(child, axis, edge, size); }

// ---- Rows and columns

void LineLayout::SetStretches(bool on) {
    stretches = on;
    Changed();
}

void LineLayout::SetWraps(bool on) {
    wraps = on;
    Changed();
}

// Where children are only given places, every question gets the same answer, so they neither
// shrink nor grow.
Vector2 LineLayout::SizeOf(const RectTransform& member, Vector2 (*ask)(const RectTransform&)) const {
    return sizesChildren ? ask(member) : Layout::OwnSize(member);
}

// As many lines as the least sizes need at the length that the element has, about equally long.
std::vector<LineLayout::Line> LineLayout::Lines() const {
    // There is at least one line, even if it is empty; callers rely on that when they take the
    // first.
    std::vector<Line> lines{Members()};
    if (!wraps) return lines;
    // Each size below carries a spacing behind it, so the room gets one more as well: three
    // children of 100 with spacing 10 add up to 330 and just fit in 320 + 10.
    const float room = Rect()->GetRect().Size()[along] - PaddingSize()[along] + spacing[along];
    std::vector<float> sizes;
    float sum = 0;
    for (const RectTransform* member : lines[0]) {
        sizes.push_back(SizeOf(*member, &Layout::LeastSize)[along] + spacing[along]);
        sum += sizes.back();
    }
    // An element without a length yet keeps one line; the half unit absorbs rounding.
    if (room <= 0 || sum <= room + 0.5f) return lines;
    // Six children of 100 in a room of 400 need two lines, so each aims at 300 and they break 3
    // and 3 instead of 4 and 2.
    const float length = sum / std::ceil(sum / room);
    const Line members = std::exchange(lines[0], {});
    float used = 0;
    for (size_t i = 0; i < members.size(); ++i) {
        // A line ends when the next child does not fit, or when more than half of it would reach
        // beyond the length aimed at. A child larger than the room still gets a line, as nothing
        // breaks before the first.
        if (used > 0 && (used + sizes[i] > room || used + sizes[i] / 2 > length)) {
            lines.emplace_back();
            used = 0;
        }
        lines.back().push_back(members[i]);
        used += sizes[i];
    }
    return lines;
}

// Along the line all children added up as if they stood on one; across it the lines that there are.
Vector2 LineLayout::Sum(Vector2 (*ask)(const RectTransform&)) const {
    Vector2 sum = PaddingSize();
    const int across = 1 - along;
    size_t count = 0;
    const auto lines = Lines();
    for (const Line& line : lines) {
        float widest = 0;
        for (const RectTransform* member : line) {
            const Vector2 size = SizeOf(*member, ask);
            // The count runs on across lines, so the wanted length does not shrink once the
            // children have wrapped.
            sum[along] += size[along] + (count++ ? spacing[along] : 0);
            widest = std::max(widest, size[across]);
        }
        sum[across] += widest + (&line != &lines.front() ? spacing[across] : 0);
    }
    return sum;
}

Vector2 LineLayout::LeastSize() const { return Sum(&Layout::LeastSize); }
Vector2 LineLayout::PreferredSize() const { return Sum(&Layout::PreferredSize); }

// These are shares, not units, so padding and spacing have no part in them.
Vector2 LineLayout::FlexibleSize() const {
    Vector2 sum(0, 0);
    if (!sizesChildren) return sum;
    for (const RectTransform* member : Members()) {
        const Vector2 size = Layout::FlexibleSize(*member);
        sum[along] += size[along];
        sum[1 - along] = std::max(sum[1 - along], size[1 - along]);
    }
    return sum;
}

void LineLayout::Arrange(int axis) {
    const auto lines = Lines();
    const float room = Rect()->GetRect().Size()[axis] - PaddingSize()[axis];
    if (axis == along) {
        for (const Line& line : lines) ArrangeAlong(line, room);
        // A column learns its height only after its widths were given out.
        if (std::exchange(lineCount, lines.size()) != lines.size() && along == 1) Layout::ArrangeAgain();
        return;
    }
    // For a column this is the number of lines its widths are given out for; the pass along it
    // compares.
    lineCount = lines.size();
    float start = axis == 0 ? padding.left : padding.top;
    // A single line gets the whole room, so that stretching and alignment work against the element
    // itself.
    if (lines.size() == 1) return ArrangeAcross(lines[0], start, room);
    // Several lines are aligned as one block. Sum includes the padding, so it is added back to the
    // room: 200 + 20 against 120 leaves 100, and centred lines start 50 further in.
    start += std::max(room + PaddingSize()[axis] - Sum(&Layout::PreferredSize)[axis], 0.f) * AlignmentShare()[axis];
    for (const Line& line : lines) {
        float widest = 0;
        for (const RectTransform* member : line) widest = std::max(widest, SizeOf(*member, &Layout::PreferredSize)[axis]);
        ArrangeAcross(line, start, widest);
        start += widest + spacing[axis];
    }
}

void LineLayout::ArrangeAlong(const Line& members, float room) {
    // Without members the count less one would wrap around to a huge number of gaps.
    if (members.empty()) return;
    room -= spacing[along] * static_cast<float>(members.size() - 1);
    std::vector<float> least, sizes, flexible;
    float leastSum = 0, sum = 0, flexibleSum = 0;
    for (const RectTransform* member : members) {
        sizes.push_back(SizeOf(*member, &Layout::PreferredSize)[along]);
        least.push_back(SizeOf(*member, &Layout::LeastSize)[along]);
        flexible.push_back(!sizesChildren ? 0 : std::max(Layout::FlexibleSize(*member)[along], expands ? 1.f : 0.f));
        leastSum += least.back();
        sum += sizes.back();
        flexibleSum += flexible.back();
    }
    // The share of the way from preferred to least size that all must go. Preferred 100 and 200,
    // least 50 and 100, in a room of 240: 60 / 150 = 0.4, which gives 80 and 160. At 1 it stops,
    // and children run over the edge before they go below their least size.
    const float missing = sum > room && sum > leastSum ? std::min((sum - room) / (sum - leastSum), 1.f) : 0;
    const float spare = std::max(room - sum, 0.f);
    // Said once for each layout, and not while the element has no room at all.
    if (!wraps && leastSum > room + 1 && room > 0 && !std::exchange(saidTooLittle, true))
        LogWarning("the " + std::string(along == 0 ? "row" : "column") + " \"" + Host().Name() + "\" lacks " +
                   ToText(CeilToInteger(leastSum - room)) + " units of room for what is in it");
    float edge = along == 0 ? padding.left : padding.top;
    // Flexible children use up the spare room, which leaves nothing to align.
    if (flexibleSum == 0) edge += spare * AlignmentShare()[along];
    for (size_t i = 0; i < members.size(); ++i) {
        float size = sizes[i] - (sizes[i] - least[i]) * missing;
        if (flexibleSum > 0) size += spare * flexible[i] / flexibleSum;
        Drive(*members[i], along, edge, size);
        edge += size + spacing[along];
    }
}

void LineLayout::ArrangeAcross(const Line& members, float start, float room) {
    const int across = 1 - along;
    for (RectTransform* member : members) {
        float size = Layout::OwnSize(*member)[across];
        if (sizesChildren) {
            const bool fills = stretches || Layout::FlexibleSize(*member)[across] > 0;
            // The preferred size, cut to the room but not below the least: with 80 preferred and
            // 50 least, a room of 60 gives 60 and a room of 40 gives 50.
            size = fills ? room : std::min(Layout::PreferredSize(*member)[across], std::max(room, Layout::LeastSize(*member)[across]));
        }
        // A child larger than the room makes the difference negative; centred, it sticks out
        // equally on both sides.
        Drive(*member, across, start + (room - size) * AlignmentShare()[across], size);
    }
}

// ---- Grids

void GridLayout::SetCellSize(Vector2 size) {
    cellSize = size;
    Changed();
}

void GridLayout::SetColumns(int count) {
    columns = count;
    Changed();
}

// A fixed number of rows goes before a fixed number of columns, and only without both does the
// width count. The result is at least 1, so callers may divide by it.
int GridLayout::ColumnsAt(float width) const {
    if (rows > 0) return std::max((static_cast<int>(Members().size()) + rows - 1) / rows, 1);
    if (columns > 0) return columns;
    // The last column has no spacing behind it, so one is added: a width of 320 with cells of 100
    // and spacing 10 gives 330 / 110 = 3. The small extra keeps an exact fit from rounding down.
    const float fit = (width - PaddingSize().x + spacing.x + 0.01f) / std::max(cellSize.x + spacing.x, 1.f);
    return std::max(ToInteger(fit), 1);
}

Vector2 GridLayout::SizeOf(int acrossCount, int downCount) const {
    const Vector2 count(acrossCount, downCount);
    // An empty grid has no gaps, not minus one.
    return PaddingSize() + count * cellSize + glm::max(count - Vector2(1, 1), Vector2(0, 0)) * spacing;
}

int GridLayout::RowsAt(float width) const {
    const int perRow = ColumnsAt(width);
    return (static_cast<int>(Members().size()) + perRow - 1) / perRow;
}

// As narrow as one cell if it must be; the height follows from the width it was given.
Vector2 GridLayout::LeastSize() const { return SizeOf(rows > 0 ? ColumnsAt(0) : std::max(columns, 1), RowsAt(Rect()->Width())); }

// With nothing fixed it would like all cells in one row, yet its height is that for the width it
// has now.
Vector2 GridLayout::PreferredSize() const {
    return SizeOf(rows > 0 || columns > 0 ? ColumnsAt(0) : static_cast<int>(Members().size()), RowsAt(Rect()->Width()));
}

void GridLayout::Arrange(int axis) {
    const auto members = Members();
    const Vector2 size = Rect()->GetRect().Size();
    const int perRow = ColumnsAt(size.x), count = static_cast<int>(members.size());
    const Vector2 used = SizeOf(std::min(perRow, count), (count + perRow - 1) / perRow);
    const float start = (axis == 0 ? padding.left : padding.top) + std::max(size[axis] - used[axis], 0.f) * AlignmentShare()[axis];
    for (int i = 0; i < count; ++i) {
        const bool goesDown = rows > 0;
        const int inLine = i % (goesDown ? rows : perRow), lineOf = i / (goesDown ? rows : perRow);
        const int place = (axis == 0) != goesDown ? inLine : lineOf;
        Drive(*members[static_cast<size_t>(i)], axis, start + static_cast<float>(place) * (cellSize[axis] + spacing[axis]), cellSize[axis]);
    }
}

void SizeFitter::SetFits(bool width, bool height) {
    fitsWidth = width;
    fitsHeight = height;
    Layout::Changed(Rect());
}

}  // namespace engine
