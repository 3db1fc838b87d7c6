#pragma once
#include "engine/core/Vectors.h"

namespace engine {

class RectTransform;
class LayoutGroup;

// The layout step of the frame: only what changed is laid out again.
class Layout {
public:
    static void Update();
    // Lays out this element and all below it now.
    static void Now(RectTransform& rect);
    // The element wants another size, or its children changed: the rows and columns it stands in are laid out in the next step.
    static void Changed(const RectTransform* rect);

    // What an element wants, from all its components that answer.
    static Vector2 LeastSize(const RectTransform& rect);
    static Vector2 PreferredSize(const RectTransform& rect);
    static Vector2 FlexibleSize(const RectTransform& rect);

private:
    friend class LayoutGroup;
    static void Enter(LayoutGroup& group);
    static void Leave(LayoutGroup& group);
    static void Arrange(RectTransform& rect, int axis);
    // Sizes and places by a layout, which do not count as the element's own wish.
    static void Drive(RectTransform& rect, int axis, float position, float size);
};

}  // namespace engine
