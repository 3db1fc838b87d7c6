#pragma once
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo::RectTransformExtensions {

// The rectangle stays where it is; it grows and turns about another point from now on.
inline void SetPivot(engine::RectTransform& rect, engine::Vector2 pivot) {
    const engine::Vector2 position = rect.AnchoredPosition() + rect.SizeDelta() * (pivot - rect.Pivot());
    rect.SetPivot(pivot);
    rect.SetAnchoredPosition(position);
}

}  // namespace Kelvane::Orvo::RectTransformExtensions
