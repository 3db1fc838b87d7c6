#pragma once
#include "engine/core/Vectors.h"
#include "engine/scene/Component.h"

namespace engine {

// The rectangle of an interface element. Anchors are shares of the parent's rectangle; the pivot is the share of its own that its
// position names. On the main canvas world positions are screen pixels from the bottom-left corner, y up.
class RectTransform final : public Component {
public:
    Vector2 AnchorMin() const { return anchorMin; }
    Vector2 AnchorMax() const { return anchorMax; }
    void SetAnchors(Vector2 min, Vector2 max);
    Vector2 Pivot() const { return pivot; }
    void SetPivot(Vector2 p);
    Vector2 AnchoredPosition() const { return anchoredPosition; }  // of the pivot, from the anchors' reference point
    void SetAnchoredPosition(Vector2 p);
    Vector2 SizeDelta() const { return sizeDelta; }  // size beyond what the anchors span
    void SetSizeDelta(Vector2 d);
    Vector2 OffsetMin() const;  // lower-left corner from the lower-left anchor
    void SetOffsetMin(Vector2 o);
    Vector2 OffsetMax() const;  // upper-right corner from the upper-right anchor
    void SetOffsetMax(Vector2 o);
    // Keeps the anchors and gives the rectangle this size.
    void SetSize(Vector2 size);
    // Spans the whole parent.
    void Fill();

    // The resulting rectangle in the element's own space: the pivot is its origin.
    Rect GetRect() const;
    float Width() const { return GetRect().width; }
    float Height() const { return GetRect().height; }
    Rect WorldRect() const;  // the upright box of its corners in world space
    RectTransform* ParentRect() const;
    bool Contains(Vector2 worldPoint) const;

private:
    friend class Layout;
    void Changed();
    void Place() const;

    Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    Vector2 anchoredPosition{0, 0}, sizeDelta{100, 100};
};

}  // namespace engine
