#include "engine/ui/ScrollView.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(ScrollView, horizontal, vertical, inertia, content, horizontalScrollbar, verticalScrollbar)
REFLECT_BASE(ScrollView, Widget)
namespace {

constexpr float SLOWING = 0.135f;    // the share of its speed that is left after a second
constexpr float LEAST_SPEED = 8;     // units a second; slower than this it stands
constexpr float SPRING = 12;         // how quickly it comes back from beyond an end
constexpr float STRETCHING = 0.35f;  // how far it follows the finger beyond an end
constexpr float UNITS_A_TURN = 80;   // of the mouse wheel

}  // namespace

void ScrollView::OnCreated() {
    Widget::OnCreated();
    SetScrollbars(horizontalScrollbar.Get(), verticalScrollbar.Get());
}

void ScrollView::OnDisabled() {
    Widget::OnDisabled();
    velocity = {0, 0};
    EndDrag();
}

void ScrollView::SetContent(RectTransform* rect) { content = rect; }

void ScrollView::SetScrollbars(Scrollbar* forHorizontal, Scrollbar* forVertical) {
    const auto exchange = [](Ref<Scrollbar>& held, Scrollbar* bar, const Callback<float>& follow) {
        if (held) held->OnValueChanged().Remove(follow);
        held = bar;
        if (held) held->OnValueChanged().Add(follow);
    };
    exchange(horizontalScrollbar, forHorizontal, {this, &ScrollView::FollowHorizontalBar});
    exchange(verticalScrollbar, forVertical, {this, &ScrollView::FollowVerticalBar});
}

void ScrollView::FollowHorizontalBar(float value) {
    if (!reporting) SetHorizontalNormalizedPosition(value);
}

void ScrollView::FollowVerticalBar(float value) {
    if (!reporting) SetVerticalNormalizedPosition(value);
}

RectTransform* ScrollView::Viewport() const {
    RectTransform* around = content ? content->ParentRect() : nullptr;
    return around ? around : Rect();
}

// How much larger the content is than the window; negative when it is smaller.
Vector2 ScrollView::Hidden() const { return content ? content->GetRect().Size() - Viewport()->GetRect().Size() : Vector2(0, 0); }

// How far the content's lower left corner lies left of and below the window's.
Vector2 ScrollView::Scrolled() const {
    if (!content) return {0, 0};
    return Viewport()->GetRect().Min() - Vector2(content->Host().LocalPosition()) - content->GetRect().Min();
}

// How far the content has left its ends. One smaller than the window stays at the left and at the top.
Vector2 ScrollView::Overshoot() const {
    const Vector2 hidden = Hidden(), scrolled = Scrolled();
    return {scrolled.x - std::clamp(scrolled.x, 0.f, std::max(hidden.x, 0.f)),
            scrolled.y - std::clamp(scrolled.y, std::min(hidden.y, 0.f), hidden.y)};
}

void ScrollView::MoveContent(Vector2 by) {
    if (!horizontal) by.x = 0;
    if (!vertical) by.y = 0;
    if (content && by != Vector2(0, 0)) content->SetAnchoredPosition(content->AnchoredPosition() + by);
}

Vector2 ScrollView::NormalizedPosition() const {
    const Vector2 hidden = Hidden(), scrolled = Scrolled();
    return {hidden.x > 0 ? scrolled.x / hidden.x : 0, hidden.y > 0 ? scrolled.y / hidden.y : 1};
}

void ScrollView::SetNormalizedPosition(Vector2 position) {
    Layout::Update();  // what was just added to the list counts
    velocity = {0, 0};
    const Vector2 hidden = Hidden();
    MoveContent(Scrolled() - Vector2(std::max(hidden.x, 0.f) * position.x, hidden.y > 0 ? hidden.y * position.y : hidden.y));
}

void ScrollView::Reveal(const RectTransform& part) {
    Layout::Update();
    velocity = {0, 0};
    const engine::Rect window = Viewport()->WorldRect(), box = part.WorldRect();
    const Vector2 before = glm::max(window.Min() - box.Min(), Vector2(0, 0)), beyond = glm::max(box.Max() - window.Max(), Vector2(0, 0));
    MoveContent((before - beyond) * Viewport()->GetRect().Size() / glm::max(window.Size(), Vector2(1, 1)));
}

// A list that shows all it has leaves the drag to the elements on it.
bool ScrollView::TakesDrag(Vector2 movement) const {
    const Vector2 hidden = Hidden();
    const bool isSideways = std::abs(movement.x) > std::abs(movement.y);
    return isSideways ? horizontal && hidden.x > 0.5f : vertical && hidden.y > 0.5f;
}

void ScrollView::OnBeginDrag(const PointerEvent& event) {
    if (finger >= 0) return;  // a second finger does not pull it away from the first
    finger = event.finger;
    velocity = {0, 0};
    springs = true;
    dragBegan();
}

void ScrollView::OnDrag(const PointerEvent& event) {
    if (event.finger != finger) return;
    const RectTransform* view = Viewport();
    Vector2 by = view->PointToLocal(event.position) - view->PointToLocal(event.position - event.movement);
    const Vector2 beyond = Overshoot();
    for (int axis = 0; axis < 2; ++axis)
        if (beyond[axis] * by[axis] < 0) by[axis] *= STRETCHING;
    MoveContent(by);
    const float seconds = Clock::UnscaledDeltaTime();
    if (seconds > 0) velocity = Lerp(velocity, by / seconds, 0.6f);
    moved = true;
}

void ScrollView::OnEndDrag(const PointerEvent& event) {
    if (event.finger != finger) return;
    if (!inertia) velocity = {0, 0};
    EndDrag();
}

void ScrollView::EndDrag() {
    if (std::exchange(finger, -1) >= 0) dragEnded();
}

void ScrollView::OnScroll(float wheelTurns) {
    velocity = {0, 0};
    const float by = wheelTurns * UNITS_A_TURN;
    MoveContent(vertical ? Vector2(0, -by) : Vector2(by, 0));
    MoveContent(Overshoot());
}

void ScrollView::OnLateUpdate() {
    if (!content) return;
    const float seconds = Clock::UnscaledDeltaTime();
    if (finger >= 0) {
        if (!std::exchange(moved, false)) velocity *= 0.5f;  // a finger that rests takes the speed away
    } else {
        Glide(seconds);
    }
    Report();
}

void ScrollView::Glide(float seconds) {
    const Vector2 beyond = Overshoot();
    Vector2 by = velocity * seconds;
    for (int axis = 0; axis < 2; ++axis) {
        if (beyond[axis] != 0) {
            velocity[axis] = 0;
            // Only what a finger pulled too far comes back slowly; after a change of sizes the content just stands right.
            by[axis] = springs && std::abs(beyond[axis]) > 0.5f ? beyond[axis] * (1 - std::exp(-SPRING * seconds)) : beyond[axis];
        }
        velocity[axis] *= std::pow(SLOWING, seconds);
        if (std::abs(velocity[axis]) < LEAST_SPEED) velocity[axis] = 0;
    }
    MoveContent(by);
    if (velocity == Vector2(0, 0) && Overshoot() == Vector2(0, 0)) springs = false;
}

void ScrollView::Report() {
    const Vector2 position = NormalizedPosition(), hidden = glm::max(Hidden(), Vector2(0, 0));
    const Vector2 seen = Viewport()->GetRect().Size() / glm::max(Viewport()->GetRect().Size() + hidden, Vector2(1, 1));
    if (Same(position, lastPosition) && seen == lastSeen) return;
    lastSeen = seen;
    const bool changed = !Same(position, lastPosition);
    lastPosition = position;
    reporting = true;  // the bars follow, and shall not move the content in turn
    const auto show = [](const Ref<Scrollbar>& bar, float value, float size) {
        if (!bar) return;
        bar->SetSize(size);
        bar->SetValue(value);
    };
    show(horizontalScrollbar, position.x, seen.x);
    show(verticalScrollbar, position.y, seen.y);
    reporting = false;
    if (changed) valueChanged(position);
}

bool ScrollView::Listen(const Callback<const Argument&>& listener) {
    valueChanged.Add({this, [=, this](Vector2 position) { listener({.number = vertical ? position.y : position.x}); }});
    return true;
}

void ScrollView::Dress() { Theme::Current().DressScrollView(*this); }

}  // namespace engine
