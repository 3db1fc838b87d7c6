/*
 * Works on the corners of rectangles, so that joining and cutting come down to the smaller or
 * larger of two edges. Contains rests on Merge, and the split functions need no earlier call of
 * DoesSplitX or DoesSplitY.
 */
#include "game/Core/Maths/RectExtensions.h"

#include <algorithm>

namespace Kelvane::Orvo::RectExtensions {

Rect Merge(const Rect& rect, const Rect& other) {
    return Rect::FromCorners(glm::min(rect.Min(), other.Min()), glm::max(rect.Max(), other.Max()));
}

// When joining the other one adds nothing, it lay inside already.
bool Contains(const Rect& rect, const Rect& other) { return Merge(rect, other) == rect; }

bool CanExtend(const Rect& rect, const Rect& other) {
    const engine::Vector2 min = rect.Min(), max = rect.Max(), otherMin = other.Min(), otherMax = other.Max();
    const auto isSame = [&](int axis) { return min[axis] == otherMin[axis] && max[axis] == otherMax[axis]; };
    // Sharing an edge is enough: 0 to 4 and 4 to 7 in x touch, and with the same extent in y they
    // join to 0 to 7.
    const auto touches = [&](int axis) { return min[axis] <= otherMax[axis] && otherMin[axis] <= max[axis]; };
    return (isSame(0) && touches(1)) || (isSame(1) && touches(0));
}

// A split exactly on an edge does not count, since it would leave one part without width.
bool DoesSplitX(const Rect& rect, float split) { return rect.x < split && split < rect.Max().x; }
bool DoesSplitY(const Rect& rect, float split) { return rect.y < split && split < rect.Max().y; }

// For x from 2 to 8, a split at 5 gives 2 to 5 and 5 to 8. A split at 10 gives the whole rectangle
// below and an empty one above, which lies at 10 and not at the rectangle's edge.
Rect SplitX(const Rect& rect, float split, bool getBelow) {
    const float from = rect.x, to = rect.Max().x;
    return getBelow ? Rect::FromCorners({std::min(from, split), rect.y}, {std::min(to, split), rect.Max().y})
                    : Rect::FromCorners({std::max(from, split), rect.y}, {std::max(to, split), rect.Max().y});
}

Rect SplitY(const Rect& rect, float split, bool getBelow) {
    const float from = rect.y, to = rect.Max().y;
    return getBelow ? Rect::FromCorners({rect.x, std::min(from, split)}, {rect.Max().x, std::min(to, split)})
                    : Rect::FromCorners({rect.x, std::max(from, split)}, {rect.Max().x, std::max(to, split)});
}

}  // namespace Kelvane::Orvo::RectExtensions
