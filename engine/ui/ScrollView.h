#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/ui/UiEvents.h"
#include "engine/ui/Widget.h"

namespace engine {

class RectTransform;
class Scrollbar;

// A window onto something larger, moved by dragging. It goes on a little after the finger left, and springs back at the ends.
class ScrollView : public Widget, public IDragHandler, public IScrollHandler {
    REFLECTED;

public:
    // What moves. The window is the content's parent, or the view itself.
    RectTransform* Content() const { return content.Get(); }
    void SetContent(RectTransform* rect);
    RectTransform* Viewport() const;
    bool IsHorizontal() const { return horizontal; }
    void SetHorizontal(bool on) { horizontal = on; }
    bool IsVertical() const { return vertical; }
    void SetVertical(bool on) { vertical = on; }
    void SetScrollbars(Scrollbar* forHorizontal, Scrollbar* forVertical);

    // 0 is the left or the bottom, 1 the right or the top.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    float HorizontalNormalizedPosition() const { return NormalizedPosition().x; }
    void SetHorizontalNormalizedPosition(float x) { SetNormalizedPosition({x, NormalizedPosition().y}); }
    float VerticalNormalizedPosition() const { return NormalizedPosition().y; }
    void SetVerticalNormalizedPosition(float y) { SetNormalizedPosition({NormalizedPosition().x, y}); }
    void Reveal(const RectTransform& part);  // of the content: moves no further than until it is whole in the window
    void StopMovement() { velocity = {0, 0}; }
    // Heard with the normalized position, once a frame in which it changed, whoever moved it.
    CallbackList<Vector2>& OnValueChanged() { return valueChanged; }
    // Each drag has one begin and one end, also when the view is switched off under the finger. It may glide on after its end.
    CallbackList<>& OnDragBegan() { return dragBegan; }
    CallbackList<>& OnDragEnded() { return dragEnded; }

    bool TakesDrag(Vector2 movement) const override;
    void OnTouched() override { StopMovement(); }
    void OnBeginDrag(const PointerEvent&) override;
    void OnDrag(const PointerEvent&) override;
    void OnEndDrag(const PointerEvent&) override;
    void OnScroll(float wheelTurns) override;
    bool Listen(const Callback<const Argument&>& listener) override;
    void Dress() override;

protected:
    void OnCreated() override;
    void OnDisabled() override;
    void OnLateUpdate() override;

private:
    Vector2 Hidden() const;
    Vector2 Scrolled() const;
    Vector2 Overshoot() const;
    void MoveContent(Vector2 by);
    void EndDrag();
    void Glide(float seconds);
    void Report();
    void FollowHorizontalBar(float value);
    void FollowVerticalBar(float value);

    bool horizontal = false, vertical = true, inertia = true;
    Ref<RectTransform> content;
    Ref<Scrollbar> horizontalScrollbar, verticalScrollbar;
    CallbackList<Vector2> valueChanged;
    CallbackList<> dragBegan, dragEnded;

    int finger = -1;  // the one that drags
    Vector2 velocity{0, 0}, lastPosition{0, 1}, lastSeen{0, 0};
    bool moved = false, springs = false, reporting = false;
};

}  // namespace engine
