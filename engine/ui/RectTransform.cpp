/*
 * Works out an element's rectangle and local position from its anchors, pivot, anchored position
 * and size delta. Place is the centre of it: setters change these fields and end there, and a
 * changed rectangle goes on to the children. GetRect places on first demand, which is why const
 * methods write mutable fields. Since other code may move the object directly, such moves are
 * first taken over into the anchored position. Changes that matter to layouts are reported to
 * Layout.
 */
#include "engine/ui/RectTransform.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"

namespace engine {

// The last four are for copies: how far code has moved the original since, and what a layout has made of its size.
REFLECT(RectTransform, anchorMin, anchorMax, pivot, anchoredPosition, sizeDelta, placed, isPlaced, driven, ownSize)

void RectTransform::OnCreated() { Place(); }

void RectTransform::OnEnabled() { PartsChanged(); }

RectTransform* RectTransform::ParentRect() const {
    const SceneObject* parent = Host().Parent();
    return parent ? parent->Rect() : nullptr;
}

void RectTransform::AfterRead() {
    // Must come first, since nothing is taken over once isPlaced is false.
    TakeOverMove();
    isPlaced = false;
}

// Where the anchors' reference point lies in the parent's own space.
Vector2 RectTransform::AnchorPoint() const {
    const RectTransform* parent = ParentRect();
    if (!parent) return {0, 0};
    const engine::Rect around = parent->GetRect();
    // In a parent that reaches from -100 to 100, anchors at 0.25 and 0.75 with a pivot of 0 give
    // -100 + 200 * 0.25 = -50.
    return around.Min() + around.Size() * (anchorMin + (anchorMax - anchorMin) * pivot);
}

// Code may move the object itself, as animations do: then the anchored position follows.
void RectTransform::TakeOverMove() const {
    // Before the first placing there is no computed position to compare with.
    if (!isPlaced) return;
    const Vector2 now(Host().LocalPosition());
    if (now == placed) return;
    anchoredPosition += now - placed;
    placed = now;
}

void RectTransform::Place() const {
    // Comes before placed is overwritten, or the move would be lost.
    TakeOverMove();
    // Set before the children are placed: they ask for this rectangle, and an unplaced one would
    // start over without end.
    isPlaced = true;
    const RectTransform* parent = ParentRect();
    // Anchors from 0 to 1 in a parent of 400 with a delta of -20 give 380; where both anchors are
    // equal, the delta is the size.
    const Vector2 size = (parent ? parent->GetRect().Size() : Vector2(0, 0)) * (anchorMax - anchorMin) + sizeDelta;
    placed = AnchorPoint() + anchoredPosition;
    const Vector3 place(placed, Host().LocalPosition().z);
    if (place != Host().LocalPosition()) Host().SetLocalPosition(place);

    const engine::Rect before = std::exchange(rect, {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y});
    // The rectangle is relative to the pivot, so a mere move leaves it equal and the children need
    // nothing.
    if (rect == before) return;
    for (const SceneObject* child : Host().Children())
        if (child->Rect()) child->Rect()->Place();
    if (GetParts().layout) Layout::Changed(this);
}

// A size set by hand is the element's own again, and the rows it stands in may have to make room.
void RectTransform::Resized() {
    driven[0] = driven[1] = false;
    const Vector2 before = rect.Size();
    Place();
    if (rect.Size() != before) Layout::Changed(this);
}

void RectTransform::SetAnchors(Vector2 min, Vector2 max) {
    TakeOverMove();
    anchorMin = min;
    anchorMax = max;
    Resized();
}

void RectTransform::SetPivot(Vector2 p) {
    TakeOverMove();
    pivot = p;
    Place();
}

Vector2 RectTransform::AnchoredPosition() const {
    TakeOverMove();
    return anchoredPosition;
}

void RectTransform::SetAnchoredPosition(Vector2 p) {
    // Otherwise Place would add a move made by other code to the new position.
    TakeOverMove();
    anchoredPosition = p;
    Place();
}

void RectTransform::SetSizeDelta(Vector2 d) {
    sizeDelta = d;
    Resized();
}

Vector2 RectTransform::OffsetMin() const { return AnchoredPosition() - sizeDelta * pivot; }
Vector2 RectTransform::OffsetMax() const { return AnchoredPosition() + sizeDelta * (Vector2(1, 1) - pivot); }

void RectTransform::SetOffsetMin(Vector2 o) {
    const Vector2 moved = o - OffsetMin();
    // The pivot moves by just so much that the opposite corner stays. With offsets -50 and 50 and
    // a pivot of 0.5, a new minimum of -30 moves it by 10 and cuts the delta to 80, and the
    // maximum is still 50.
    anchoredPosition += moved * (Vector2(1, 1) - pivot);
    SetSizeDelta(sizeDelta - moved);
}

void RectTransform::SetOffsetMax(Vector2 o) {
    const Vector2 moved = o - OffsetMax();
    anchoredPosition += moved * pivot;
    SetSizeDelta(sizeDelta + moved);
}

// Only the difference goes into the delta, so what the anchors span need not be known: 280 wide
// with a delta of -20, asked for 200, gets -100.
void RectTransform::SetSize(Vector2 size) { SetSizeDelta(sizeDelta + size - GetRect().Size()); }

void RectTransform::Fill(float margin) {
    SetAnchors({0, 0}, {1, 1});
    SetOffsetMin({margin, margin});
    SetOffsetMax({-margin, -margin});
}

engine::Rect RectTransform::GetRect() const {
    if (!isPlaced) Place();
    return rect;
}

engine::Rect RectTransform::WorldRect() const {
    const engine::Rect own = GetRect();
    // The element may be turned, so any corner can be the outermost.
    Vector2 min(Host().PointToWorld({own.Min(), 0})), max = min;
    for (const Vector2& corner : {Vector2(own.x, own.Max().y), own.Max(), Vector2(own.Max().x, own.y)}) {
        const Vector2 p(Host().PointToWorld({corner, 0}));
        min = glm::min(min, p);
        max = glm::max(max, p);
    }
    return engine::Rect::FromCorners(min, max);
}

Vector2 RectTransform::PointToLocal(Vector2 worldPoint) const { return Vector2(Host().PointToLocal({worldPoint, Host().Position().z})); }

bool RectTransform::Contains(Vector2 worldPoint) const {
    const Vector3 scale = Host().WorldScale();
    // With a scale of zero there is no way back from world to local space, so this is asked first.
    return scale.x != 0 && scale.y != 0 && GetRect().Contains(PointToLocal(worldPoint));
}

void RectTransform::ParentChanged(bool keepsWorldPlace) {
    // The object's local position is taken as it stands and the anchored one derived from it;
    // otherwise the anchored position stays and Place computes the local one.
    if (keepsWorldPlace) {
        placed = Vector2(Host().LocalPosition());
        anchoredPosition = placed - AnchorPoint();
        isPlaced = true;
    }
    Place();
    Layout::Changed(this);
}

const RectTransform::Parts& RectTransform::GetParts() const {
    const auto& components = Host().Components();
    // A changed count or last component shows that the list is another. PartsChanged clears
    // knownLast, which never matches, as this component itself keeps the list from being empty.
    if (knownCount == components.size() && knownLast == components.back().get()) return parts;
    knownCount = components.size();
    knownLast = components.back().get();
    parts = {};
    for (const auto& component : components) {
        auto* widget = dynamic_cast<Widget*>(component.get());
        if (auto* canvas = dynamic_cast<Canvas*>(widget)) parts.canvas = canvas;
        if (!widget || !widget->IsEnabled()) continue;
        if (auto* graphic = dynamic_cast<Graphic*>(widget)) parts.graphics.push_back(graphic);
        // Of several enabled components of one kind the last counts; only graphics are all kept.
        if (auto* group = dynamic_cast<CanvasGroup*>(widget)) parts.group = group;
        if (auto* mask = dynamic_cast<RectMask*>(widget)) parts.mask = mask;
        if (auto* layout = dynamic_cast<LayoutGroup*>(widget)) parts.layout = layout;
        if (auto* fitter = dynamic_cast<SizeFitter*>(widget)) parts.fitter = fitter;
        if (auto* element = dynamic_cast<LayoutElement*>(widget)) parts.ignoresLayout |= element->IgnoresLayout();
    }
    return parts;
}

}  // namespace engine
