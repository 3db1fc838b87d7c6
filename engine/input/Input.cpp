#include "engine/input/Input.h"

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"

namespace engine {
namespace {

// What a finger did beyond one phase a frame. A touch that could not begin in time never does: nobody expects it any more.
struct WaitingContact : InputEvents::Contact {
    double since = 0;
    bool IsTooLate() const { return phase == TouchPhase::Began && Clock::UnscaledTime() - since > LONGEST_WAIT; }
    static constexpr double LONGEST_WAIT = 0.5;
};

struct State {
    std::vector<Touch> touches;
    std::vector<WaitingContact> waiting;
    std::vector<std::string> typed;
    float wheel = 0;
    Vector2 mouse{0, 0};
    bool cancelHeld = false, multiTouch = true;
};
PerRun<State> state;

bool HasEnded(const Touch& t) { return t.phase == TouchPhase::Ended || t.phase == TouchPhase::Canceled; }

// Answers false when it has to wait for the next frame: each finger shows one phase a frame, so that none is lost.
bool Apply(const InputEvents::Contact& contact) {
    auto& touches = state->touches;
    const auto touch = std::find_if(touches.begin(), touches.end(), [&](const Touch& t) { return t.id == contact.id; });
    if (contact.phase == TouchPhase::Began) {
        if (touch != touches.end()) {
            if (touch->phase != TouchPhase::Began && !HasEnded(*touch)) touch->phase = TouchPhase::Canceled;  // its end got lost
            return false;
        }
        if (!state->multiTouch && !touches.empty()) return !HasEnded(touches.front());  // a second finger is not seen at all
        touches.push_back({contact.id, contact.position, {0, 0}, TouchPhase::Began, contact.pressure});
        return true;
    }
    if (touch == touches.end()) return true;
    const bool moves = contact.phase == TouchPhase::Moved || contact.phase == TouchPhase::Stationary;
    if (touch->phase != TouchPhase::Stationary && !(moves && touch->phase == TouchPhase::Moved)) return false;
    touch->movement += contact.position - touch->position;
    touch->position = contact.position;
    touch->pressure = contact.pressure;
    if (!moves)
        touch->phase = contact.phase;
    else if (touch->movement != Vector2(0, 0))
        touch->phase = TouchPhase::Moved;
    return true;
}

}  // namespace

const std::vector<Touch>& Input::Touches() { return state->touches; }
bool Input::IsCancelHeld() { return state->cancelHeld; }
const std::vector<std::string>& Input::Typed() { return state->typed; }
float Input::Wheel() { return state->wheel; }
Vector2 Input::MousePosition() { return state->mouse; }

void Input::SetMultiTouch(bool on) {
    state->multiTouch = on;
    if (!on && state->touches.size() > 1) state->touches.resize(1);
}

void Input::Take(const InputEvents& events) {
    std::erase_if(state->touches, HasEnded);
    for (Touch& t : state->touches) {
        t.phase = TouchPhase::Stationary;
        t.movement = {0, 0};
    }
    auto contacts = std::exchange(state->waiting, {});
    std::erase_if(contacts, [](const WaitingContact& contact) { return contact.IsTooLate(); });
    for (const auto& contact : events.contacts) contacts.push_back({contact, Clock::UnscaledTime()});
    auto& waiting = state->waiting;
    for (const auto& contact : contacts) {
        const bool mustFollow = std::any_of(waiting.begin(), waiting.end(), [&](const auto& w) {
            return w.id == contact.id || !state->multiTouch;  // with one touch at a time, everything keeps its order
        });
        if (mustFollow || !Apply(contact)) waiting.push_back(contact);
    }
    state->typed = events.typed;
    state->wheel = events.wheel;
    state->mouse = events.mouse;
    state->cancelHeld = events.cancelHeld;
}

}  // namespace engine
