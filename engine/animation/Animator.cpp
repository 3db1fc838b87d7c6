/*
 * Moves the enabled animators through their states and puts the curves' values on their objects.
 * In each step, parameters may lead to another state; otherwise time goes on. Then due events are
 * called, ended states pass on to their next ones, and the tracks are shown. Listeners and events
 * may play, stop or disable the same animator in the middle of this, so each Begin raises `plays`,
 * by which CallEvents notices the change.
 */
#include "engine/animation/Animator.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"

namespace engine {

REFLECT(Animator, animations, startsAt)

namespace {
PerRun<std::vector<Ref<Animator>>> enabledAnimators;

// On the first component of the object that has an operation of this name without arguments. False when none has.
bool CallByName(const SceneObject& object, std::string_view name) {
    for (const auto& component : object.Components()) {
        const Type* type = FindType(typeid(*component));
        const Operation* operation = type ? type->FindOperation(name) : nullptr;
        // A component whose type is not found, or whose operation takes arguments, is passed over
        // and the search goes on.
        if (!operation || operation->count != 0) continue;
        // The cast gives the address of the whole object, of the type that typeid found, even if
        // Component is not at its start.
        operation->Call(dynamic_cast<void*>(component.get()));
        return true;
    }
    return false;
}

}  // namespace

void Animator::SetAnimations(std::shared_ptr<AnimationSet> set) {
    animations = std::move(set);
    // `state` points into the old set, which may be gone after the line above, so it has to be
    // dropped before anything reads it.
    Begin(nullptr);
    if (IsActiveAndEnabled()) OnEnabled();
}

bool Animator::HasParameter(std::string_view name) const {
    return animations && std::find(animations->parameters.begin(), animations->parameters.end(), name) != animations->parameters.end();
}

void Animator::OnEnabled() {
    // SetAnimations calls this for an animator that may be listed already, and a second entry
    // would step it twice a frame.
    if (std::find(enabledAnimators->begin(), enabledAnimators->end(), this) == enabledAnimators->end())
        enabledAnimators->emplace_back(this);
    // A state kept while only the component was disabled goes on. After a Play that failed,
    // `isOver` without a state keeps the first one from starting.
    if (!state && !isOver && animations && !animations->states.empty()) Begin(&animations->states.front(), startsAt);
}

void Animator::OnDisabled() {
    std::erase(*enabledAnimators, this);
    // With the object still active, only this component was switched off, and it keeps its place.
    // Otherwise it forgets the state, so that the next activation starts from the first.
    if (Host().IsActiveInScene()) return;
    Begin(nullptr);
    stopped = false;
}

// The events before that moment are passed over.
void Animator::Begin(const AnimationState* s, float from) {
    state = s;
    // Half of a state of 0.8 seconds is 0.4: an event at 0.2 is skipped, one at 0.4 is still
    // called.
    time = s ? from * s->length : 0;
    begun = Clock::FrameCount();
    nextEvent = 0;
    while (s && nextEvent < s->events.size() && s->events[nextEvent].time < time) ++nextEvent;
    isOver = hasEntered = false;
    ++plays;
}

void Animator::Play(std::string_view name, float from) {
    const AnimationState* const found = animations ? animations->Find(name) : nullptr;
    Begin(found, from);
    stopped = false;
    if (found) return;
    // Comes after Begin, which clears it.
    isOver = true;
    LogError("the animator of \"" + Host().Name() + "\" has no state \"" + std::string(name) + "\"");
}

void Animator::SetParameter(const std::string& name, int32_t value) {
    parameters[name] = value;
    // A value set here stays, even if the same parameter was triggered before.
    triggers.erase(name);
}

void Animator::Trigger(const std::string& name) {
    parameters[name] = 1;
    triggers.insert(name);
}

// None: no parameter asks for another state. One that plays already is begun anew only by a trigger.
const AnimationState* Animator::FindWay(const std::vector<AnimationWay>& ways) {
    for (const AnimationWay& way : ways) {
        const auto found = parameters.find(way.parameter);
        // A parameter that was never set counts as 0, so "when !Paused" holds from the start.
        const int32_t value = found == parameters.end() ? 0 : found->second;
        if ((value == way.value) == way.isTurnedRound) continue;
        const AnimationState* const next = animations->Find(way.state);
        // A trigger is used up here and may begin the playing state anew. A plain flag stays set,
        // so without the check below it would restart its own state in every step.
        if (triggers.erase(way.parameter))
            parameters.erase(way.parameter);
        else if (next == state)
            continue;
        return next;
    }
    return nullptr;
}

void Animator::StepAll() {
    // Walks a copy, because callbacks may enable or disable animators and so change the list. One
    // begun in this frame steps by 0 seconds, so that it shows its beginning first.
    for (const Ref<Animator>& animator : std::vector(*enabledAnimators))
        if (animator && animator->IsActiveAndEnabled())
            Guarded("an animator", [&] { animator->Step(animator->begun < Clock::FrameCount() ? Clock::DeltaTime() : 0); });
}

void Animator::Step(float seconds) {
    if (!state || stopped) return;
    const AnimationState* way = FindWay(state->ways);
    if (!way) way = FindWay(animations->ways);
    // A state at rest still looks for ways, but without one there is nothing left to move.
    if (!way && isOver) return;
    if (way)
        Begin(way);
    else
        time += seconds * speed;
    // States without length that follow each other in a ring take one turn a frame.
    for (size_t i = 0; i <= animations->states.size(); ++i) {
        // A callback has taken over. Whatever state it chose is shown, and the rest of this step's
        // time is dropped.
        if (!CallEvents()) {
            if (state && !stopped && IsActiveAndEnabled()) Show();
            return;
        }
        if (time < state->length) break;
        const AnimationState* const next = state->next.empty() ? nullptr : animations->Find(state->next);
        if (!next) {
            if (!state->next.empty()) LogError("the animation state \"" + state->name + "\" is followed by none called " + state->next);
            isOver = true;
            break;
        }
        // The time beyond the end goes to the next state: 0.85 seconds into a state of 0.8 start
        // the next one at 0.05.
        const float left = time - state->length;
        // Leaves the object at the end of this state, since the next one may not have the same
        // curves.
        Show();
        Begin(next);
        // Set after Begin rather than passed to it, as Begin would skip the events that lie within
        // this time.
        time = left;
    }
    Show();
}

// False when one of them, or who hears of the state, changed or stopped what is played.
bool Animator::CallEvents() {
    const uint32_t before = plays;
    const auto isOther = [&] { return plays != before || stopped || !IsActiveAndEnabled(); };
    if (!std::exchange(hasEntered, true) && !stateEntered.Empty()) {
        // Shown first, so that the listener finds the object as the new state has it. The name is
        // handed over as a copy, because the listener may replace the set that holds it.
        Show();
        stateEntered(std::string(state->name));
        if (isOther()) return false;
    }
    // An event later than the state's end is called at the end: one at 1.0 in a state of 0.8
    // seconds comes at 0.8.
    while (nextEvent < state->events.size() && std::min(state->events[nextEvent].time, state->length) <= time) {
        Show();
        // The index moves on before the call, so an event is not repeated if its operation throws
        // or stops the animator. The name is copied because the operation may replace the set.
        const std::string operation = state->events[nextEvent++].operation;
        if (!CallByName(Host(), operation))
            LogError("no component of \"" + Host().Name() + "\" has the operation " + operation + " of its animation");
        if (isOther()) return false;
    }
    return true;
}

void Animator::Show() {
    for (const AnimationTrack& track : state->tracks) Show(track);
}

void Animator::Show(const AnimationTrack& track) {
    SceneObject* const shown = track.child.empty() ? &Host() : Host().Child(track.child);
    if (!shown) return;  // this copy does without it
    SceneObject& object = *shown;
    Share& share = shares[track.child];
    if (!track.move.keys.empty()) {
        const Vector3 move = track.move.At(time);
        // With the object at 10, of which 2 came from the last step, a curve value of 3 gives 10 +
        // 3 - 2 = 11. What others added stays.
        object.SetLocalPosition(object.LocalPosition() + move - std::exchange(share.moved, move));
    }
    if (!track.turn.keys.empty()) {
        const Quaternion turn = FromEulerAngles(track.turn.At(time));
        // The conjugate undoes the last turn, as it is the inverse of a unit quaternion.
        object.SetLocalRotation(object.LocalRotation() * glm::conjugate(std::exchange(share.turned, turn)) * turn);
    }
    if (!track.scale.keys.empty()) {
        // The scale found first is kept and multiplied each time, so a scale that others set later
        // is overwritten, unlike a move.
        if (!share.ownScale) share.ownScale = object.LocalScale();
        object.SetLocalScale(*share.ownScale * track.scale.At(time));
    }
    if (!track.alpha.keys.empty()) {
        // An object without a group gets one on the first step that fades it. Alpha is a single
        // number, so only x is used.
        auto* group = object.Get<CanvasGroup>();
        (group ? *group : object.Add<CanvasGroup>()).SetAlpha(track.alpha.At(time).x);
    }
}

}  // namespace engine
