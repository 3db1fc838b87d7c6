#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

class Canvas;
class CanvasGroup;
class Graphic;
class LayoutGroup;
class RectMask;
class SizeFitter;

// The rectangle of an interface element. Anchors are shares of the parent's rectangle; the pivot is the share of its own that its
// position names. On the main canvas world positions are screen pixels from the bottom-left corner, y up.
class RectTransform final : public Component {
    REFLECTED;

public:
    Vector2 AnchorMin() const { return anchorMin; }
    Vector2 AnchorMax() const { return anchorMax; }
    void SetAnchors(Vector2 min, Vector2 max);
    Vector2 Pivot() const { return pivot; }
    void SetPivot(Vector2 p);
    Vector2 AnchoredPosition() const;  // of the pivot, from the anchors' reference point
    void SetAnchoredPosition(Vector2 p);
    Vector2 SizeDelta() const { return sizeDelta; }  // size beyond what the anchors span
    void SetSizeDelta(Vector2 d);
    Vector2 OffsetMin() const;  // lower-left corner from the lower-left anchor
    void SetOffsetMin(Vector2 o);
    Vector2 OffsetMax() const;  // upper-right corner from the upper-right anchor
    void SetOffsetMax(Vector2 o);
    // Keeps the anchors and gives the rectangle this size.
    void SetSize(Vector2 size);
    void SetWidth(float width) { SetSize({width, Height()}); }
    void SetHeight(float height) { SetSize({Width(), height}); }
    // Spans the whole parent, less a margin on each side.
    void Fill(float margin = 0);

    // The resulting rectangle in the element's own space: the pivot is its origin.
    engine::Rect GetRect() const;
    float Width() const { return GetRect().width; }
    float Height() const { return GetRect().height; }
    engine::Rect WorldRect() const;  // the upright box of its corners in world space
    RectTransform* ParentRect() const;
    bool Contains(Vector2 worldPoint) const;
    // A screen point in the element's own space.
    Vector2 PointToLocal(Vector2 worldPoint) const;
    RectTransform* AsRect() override { return this; }

    // Computes the place anew under another parent; the scene calls it.
    void ParentChanged(bool keepsWorldPlace) override;

    // The enabled components that the toolkit asks each frame, collected once.
    struct Parts {
        std::vector<Graphic*> graphics;  // in the order they lie on each other
        Canvas* canvas = nullptr;        // also a disabled one, which hides what is below it
        CanvasGroup* group = nullptr;
        RectMask* mask = nullptr;
        LayoutGroup* layout = nullptr;
        SizeFitter* fitter = nullptr;
        bool ignoresLayout = false;
    };
    const Parts& GetParts() const;
    void PartsChanged() { knownLast = nullptr; }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    friend class Layout;
    void AfterRead();
    void Resized();
    void Place() const;
    void TakeOverMove() const;
    Vector2 AnchorPoint() const;

    Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    mutable Vector2 anchoredPosition{0, 0};
    Vector2 sizeDelta{100, 100};

    mutable engine::Rect rect;     // as it results
    mutable Vector2 placed{0, 0};  // the object's local position as computed; another one means that code moved the object itself
    mutable bool isPlaced = false;
    bool driven[2] = {false, false};  // a layout gave it its size on this axis...
    Vector2 ownSize{0, 0};            // ...and this is the one it had before

    mutable bool awaitsLayout = false;

    mutable Parts parts;
    mutable const Component* knownLast = nullptr;  // of the components that the parts were collected from
    mutable size_t knownCount = 0;
};

}  // namespace engine
