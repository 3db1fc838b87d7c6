#pragma once
#include "engine/core/Vectors.h"

namespace engine {

class LayoutGroup;
class RectTransform;

// The layout step of the frame: only what changed is laid out again.
class Layout {
public:
    static void Update();
    // Lays out this element and all below it now.
    static void Now(RectTransform& rect);
    // The element wants another size, or shall arrange its children anew: the layouts it stands in follow in the next step.
    static void Changed(const RectTransform* rect);

    // What an element wants, from all its components that answer. Without an answer it wants to stay as it is.
    static Vector2 LeastSize(const RectTransform& rect);
    static Vector2 PreferredSize(const RectTransform& rect);
    static Vector2 FlexibleSize(const RectTransform& rect);
    // The size it has when no layout gives it one: that of what is in it, if it fits itself to that, or else the one set by hand.
    static Vector2 OwnSize(const RectTransform& rect);
    static Vector2 GivenSize(const RectTransform& rect);

private:
    friend class LayoutGroup;
    friend class LineLayout;
    static void Enter(LayoutGroup& group);
    static void Leave(LayoutGroup& group);
    static void Arrange(RectTransform& rect, int axis);
    static void ArrangeAgain();  // heights came out otherwise than the widths were computed for
    static Vector2 FittedSize(const RectTransform& rect);
    static RectTransform* Outermost(const RectTransform& rect);
    // Places an element by the distance of its left or upper edge from its parent's.
    static void Drive(RectTransform& rect, int axis, float edge, float size);
};

}  // namespace engine
