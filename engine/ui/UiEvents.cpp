/*
 * Turns touches, the wheel and typed text into calls on the components of the interface. Update
 * first lets go of fingers that are missing from the touches, then takes each touch through Press,
 * or Move and Release. The shared state keeps a Pointer for each finger that is down, so later
 * events reach the handlers found at the press, wherever the finger has gone. Handlers may change
 * the interface while they run, which is why they are held as Ref and why events are copied before
 * the calls.
 */
#include "engine/ui/UiEvents.h"

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"

namespace engine {
namespace {

// A finger that is down, and who hears of it.
struct Pointer {
    PointerEvent event;
    Ref<SceneObject> target;  // what it was put on
    Ref<IPressHandler> press;
    Ref<IClickHandler> click;
    // Empty until BeginDrag finds a taker, which also empties click: a drag never ends in a click.
    Ref<IDragHandler> drag;
};

struct State {
    std::vector<Pointer> pointers;
    Ref<SceneObject> selected;
};
PerRun<State> state;

// From the object upwards, the nearest component that hears T and passes the test.
template <class T, class Test>
T* Nearest(SceneObject* object, Test test) {
    // A disabled component, or one that fails the test, doesn't stop the search; it goes on to the
    // next component and then to the parent.
    for (; object; object = object->Parent())
        for (const auto& component : object->Components())
            if (component->IsEnabled())
                if (T* handler = dynamic_cast<T*>(component.get()); handler && test(*handler)) return handler;
    return nullptr;
}
template <class T>
T* Nearest(SceneObject* object) {
    return Nearest<T>(object, [](const T&) { return true; });
}

template <class T, class Call>
void Tell(const Ref<T>& handler, Call call) {
    if (T* h = handler.Get()) Guarded("a touch on the interface", [&] { call(*h); });
}

SceneObject* TopmostAt(Vector2 point) {
    const auto hits = Canvas::HitsAt(point);
    return hits.empty() ? nullptr : &hits.front().rect->Host();
}

void Press(const Touch& touch) {
    SceneObject* target = TopmostAt(touch.position);
    auto* selectable = dynamic_cast<Component*>(Nearest<ISelectHandler>(target));
    // A press beside the selected element, also on empty ground, takes the selection away.
    // Selecting the new element is left to its own handlers.
    if (!selectable || state->selected != &selectable->Host()) UiEvents::Select(nullptr);

    Pointer pointer{{touch.id, touch.position, {0, 0}, touch.position}, target, {}, {}, {}};
    if (target && target->IsActiveInScene()) {  // losing the selection may have closed it
        pointer.press = Nearest<IPressHandler>(target);
        pointer.click = Nearest<IClickHandler>(target);
    }
    state->pointers.push_back(pointer);
    // Told at the touch already, before it is known whether a drag will follow; pointer.drag stays
    // empty.
    Tell(Ref(Nearest<IDragHandler>(target)), [](IDragHandler& h) { h.OnTouched(); });
    Tell(pointer.press, [&](IPressHandler& h) { h.OnPointerDown(pointer.event); });
}

// Once the finger has moved far enough, whoever wants the drag gets it, and the element below the finger is let go.
void BeginDrag(Pointer& pointer) {
    // Measured from where the finger was put down, so slow movements add up to a drag too.
    const Vector2 way = pointer.event.position - pointer.event.pressPosition;
    if (!pointer.target || glm::length(way) <= UiEvents::DragThreshold()) return;
    // A handler may refuse this direction, and the search goes on further up. If none takes it,
    // the click stays possible and the next movement asks again.
    pointer.drag = Nearest<IDragHandler>(pointer.target.Get(), [&](const IDragHandler& h) { return h.TakesDrag(way); });
    if (!pointer.drag) return;
    pointer.click = nullptr;
    const PointerEvent event = pointer.event;
    const auto drag = pointer.drag;
    // Pointers to different interfaces are compared by the component behind them. One that hears
    // both press and drag stays pressed until the release; another is let go here, and the
    // exchange keeps Release from telling it a second time.
    if (dynamic_cast<Component*>(pointer.press.Get()) != dynamic_cast<Component*>(drag.Get()))
        Tell(std::exchange(pointer.press, nullptr), [&](IPressHandler& h) { h.OnPointerUp(event); });
    Tell(drag, [&](IDragHandler& h) { h.OnBeginDrag(event); });
}

Pointer* Find(int finger) {
    for (Pointer& pointer : state->pointers)
        if (pointer.event.finger == finger) return &pointer;
    return nullptr;
}

void Move(const Touch& touch) {
    Pointer* pointer = Find(touch.id);
    if (!pointer) return;
    pointer->event.position = touch.position;
    pointer->event.movement = touch.movement;
    if (touch.movement == Vector2(0, 0)) return;
    if (!pointer->drag) BeginDrag(*pointer);
    // The movement that starts a drag is also told as its first OnDrag, right after OnBeginDrag.
    const PointerEvent event = pointer->event;
    Tell(Ref(pointer->drag), [&](IDragHandler& h) { h.OnDrag(event); });
}

// Without clicks, for cancelled and lost fingers, the press and the drag are still ended, so that
// no element stays pressed.
void Release(int finger, bool clicks) {
    Pointer* found = Find(finger);
    if (!found) return;
    // Copied and taken out of the list before anyone is told, so handlers find the finger already
    // gone.
    const Pointer pointer = *found;
    std::erase_if(state->pointers, [&](const Pointer& p) { return p.event.finger == finger; });
    Tell(pointer.press, [&](IPressHandler& h) { h.OnPointerUp(pointer.event); });
    // Something may have come to lie over it, or closed it, since it was pressed.
    if (clicks && pointer.click && pointer.click == Nearest<IClickHandler>(TopmostAt(pointer.event.position)))
        Tell(pointer.click, [&](IClickHandler& h) { h.OnPointerClick(pointer.event); });
    Tell(pointer.drag, [&](IDragHandler& h) { h.OnEndDrag(pointer.event); });
}

void ReleaseLostFingers(const std::vector<Touch>& touches) {
    // Collected first, because Release erases from the list that is walked here.
    std::vector<int> lost;
    for (const Pointer& pointer : state->pointers)
        if (std::none_of(touches.begin(), touches.end(), [&](const Touch& t) { return t.id == pointer.event.finger; }))
            lost.push_back(pointer.event.finger);
    for (const int finger : lost) Release(finger, false);
}

void TellSelectHandlers(const Ref<SceneObject>& object, void (ISelectHandler::*notice)()) {
    if (!object) return;
    // Collected first, as a notice may change the object's components. Disabled ones are told too,
    // unlike in Nearest.
    std::vector<Ref<ISelectHandler>> handlers;
    for (const auto& component : object->Components())
        if (auto* handler = dynamic_cast<ISelectHandler*>(component.get())) handlers.emplace_back(handler);
    for (const auto& handler : handlers) Tell(handler, [&](ISelectHandler& h) { (h.*notice)(); });
}

void TypeText(const std::string& typed) {
    if (auto* handler = Nearest<ISelectHandler>(UiEvents::Selected())) Tell(Ref(handler), [&](ISelectHandler& h) { h.OnTyped(typed); });
}

}  // namespace

void UiEvents::Update() {
    const auto touches = Input::Touches();  // what hears of them may change the multi-touch switch
    ReleaseLostFingers(touches);
    for (const Touch& touch : touches) {
        if (touch.phase == TouchPhase::Began) {
            Press(touch);
            continue;
        }
        // Also for a finger that ends now, so that Release tests the click at its last position.
        Move(touch);
        if (touch.phase == TouchPhase::Ended) Release(touch.id, true);
        if (touch.phase == TouchPhase::Canceled) Release(touch.id, false);
    }
    if (Input::Wheel() != 0)
        Tell(Ref(Nearest<IScrollHandler>(TopmostAt(Input::MousePosition()))), [](IScrollHandler& h) { h.OnScroll(Input::Wheel()); });
    for (const std::string& typed : std::vector(Input::Typed())) TypeText(typed);
}

std::vector<SceneObject*> UiEvents::RayCast(Vector2 point) {
    std::vector<SceneObject*> objects;
    for (const auto& hit : Canvas::HitsAt(point)) objects.push_back(&hit.rect->Host());
    return objects;
}

SceneObject* UiEvents::Selected() { return state->selected.Get(); }

void UiEvents::Select(SceneObject* object) {
    if (state->selected == object) return;
    const auto before = std::exchange(state->selected, object);
    TellSelectHandlers(before, &ISelectHandler::OnDeselected);
    // Selected() already gives the new object during OnDeselected. If a handler there selected
    // something else, that call has told its own object, and this one is skipped.
    if (state->selected == object) TellSelectHandlers(object, &ISelectHandler::OnSelected);
}

// 10 up to a screen height of 720, then growing with it: 20 at 1440.
float UiEvents::DragThreshold() { return 10 * std::max(Canvas::ScreenSize().y / 720, 1.f); }

}  // namespace engine
