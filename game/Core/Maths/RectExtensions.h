#pragma once
#include "engine/core/Vectors.h"

// Joins, compares and cuts upright rectangles. All edges belong to their rectangle here.
namespace Kelvane::Orvo::RectExtensions {

using engine::Rect;

Rect Merge(const Rect& rect, const Rect& other);  // the smallest that holds both
bool Contains(const Rect& rect, const Rect& other);
// Whether the two together are a rectangle again.
bool CanExtend(const Rect& rect, const Rect& other);

bool DoesSplitX(const Rect& rect, float split);
bool DoesSplitY(const Rect& rect, float split);
// The part left of (below) the split, or the rest. It has no size when the rectangle lies on the other side.
Rect SplitX(const Rect& rect, float split, bool getBelow);
Rect SplitY(const Rect& rect, float split, bool getBelow);

}  // namespace Kelvane::Orvo::RectExtensions
