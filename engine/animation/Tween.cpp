/*
 * Keeps a list of running tweens and moves each on once a frame. A tween turns the time since its
 * start into rounds passed, those into an eased share, and hands that to its `apply` function,
 * which sets the object's value. StepTweens walks the list and is also where ended tweens leave
 * it; killing or completing one only marks it. The functions below StartSwing differ just in the
 * value they read and write. Settings such as ease, delay and loops are meant to be chained on the
 * returned tween before its first step.
 */
#include "engine/animation/Tween.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"

REFLECT_ENUM(engine::Ease, Linear, InFlash, OutBounce, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic,
             InOutCubic, InCirc, OutCirc, InOutCirc, InBack, OutBack, InOutBack)

namespace engine {
namespace {

PerRun<std::vector<TweenPointer>> tweens;

// How each family begins; its other ends are the same curve turned round.
using Curve = float (*)(float share, float overshoot);
// In the order of the families in Ease, because Eased finds the curve by division. A new family
// needs its entry at the same place here.
constexpr Curve CURVES[] = {
    [](float share, float) { return 1 - std::cos(share * std::numbers::pi_v<float> / 2); },
    [](float share, float) { return share * share; },
    [](float share, float) { return share * share * share; },
    [](float share, float) { return 1 - std::sqrt(1 - share * share); },
    // Goes back a little before it goes on.
    [](float share, float overshoot) { return share * share * ((overshoot + 1) * share - overshoot); },
};

// Falls to the goal and springs off it again, three times and ever lower.
float Bounce(float share) {
    struct Arc {
        float middle, end;
    };
    // Four parabolas of the same steepness, each reaching the goal at its `end` and furthest from
    // it at its `middle`. At share 0.5, `at` is 1.375, which falls in the second arc: 1 - 0.25 +
    // 0.0156 gives about 0.766.
    constexpr Arc ARCS[] = {{0, 1}, {1.5f, 2}, {2.25f, 2.5f}, {2.625f, 2.75f}};
    const float at = share * std::end(ARCS)[-1].end;
    for (const auto& [middle, end] : ARCS)
        if (at < end) return 1 - (end - middle) * (end - middle) + (at - middle) * (at - middle);
    // At share 1 `at` equals the last end, so no arc takes it and the goal comes out exactly.
    return 1;
}

float Eased(Ease ease, float share, float overshoot) {
    if (ease == Ease::Linear) return share;
    if (ease == Ease::InFlash) return share * share;
    if (ease == Ease::OutBounce) return Bounce(share);
    // InOutQuad is the sixth value from InSine on, so its number is 5: 5 / 3 picks the second
    // curve and 5 % 3 = 2 the form with two halves.
    const int number = static_cast<int>(ease) - static_cast<int>(Ease::InSine);
    const Curve curve = CURVES[number / 3];
    if (number % 3 == 0) return curve(share, overshoot);
    if (number % 3 == 1) return 1 - curve(1 - share, overshoot);
    // Each half has half the way, so it swings further out to be seen as much.
    return share < 0.5f ? curve(2 * share, overshoot * 1.525f) / 2 : 1 - curve(2 - 2 * share, overshoot * 1.525f) / 2;
}

}  // namespace

Tween::Tween(Object& t, float s, std::function<void(float)> a)
    : target(&t), start(Clock::TimeAsDouble()), seconds(s), apply(std::move(a)) {}

Tween& Tween::SetEase(Ease e, float backOvershoot) {
    ease = e;
    overshoot = backOvershoot;
    return *this;
}
// Moves the start itself, so several delays add up.
Tween& Tween::SetDelay(float secondsBefore) {
    start += secondsBefore;
    return *this;
}
Tween& Tween::SetLoops(Loop kind, int count) {
    loop = kind;
    rounds = count;
    return *this;
}
Tween& Tween::OnComplete(Callback<> callback) {
    completed = std::move(callback);
    return *this;
}

// With BackAndForth, 1.25 rounds are a quarter of the way back, so the curve gets 0.75. With
// AddingUp, 2.25 rounds on a linear ease give 2.25.
float Tween::ShareAfter(double roundsPassed) const {
    const double round = std::floor(roundsPassed);
    const auto share = static_cast<float>(roundsPassed - round);
    const bool isWayBack = loop == Loop::BackAndForth && std::fmod(round, 2) != 0;
    return Eased(ease, isWayBack ? 1 - share : share, overshoot) + (loop == Loop::AddingUp ? static_cast<float>(round) : 0);
}
// Worked out apart from ShareAfter, which takes a whole number of rounds for the start of the next
// one: after one Forward round it would give 0, not 1. An even number of rounds there and back
// ends at the start.
float Tween::Goal() const {
    if (rounds == ENDLESS || (loop == Loop::BackAndForth && rounds % 2 == 0)) return 0;
    return loop == Loop::AddingUp ? static_cast<float>(rounds) : 1;
}

// The same sums as those of a task that waits: whoever waits as long as a tween lasts finds it at its goal.
void Tween::Step() {
    const double now = Clock::TimeAsDouble();
    if (IsDone() || now < start) return;
    const bool atGoal = rounds != ENDLESS && now >= start + static_cast<double>(seconds) * rounds;
    // The lower bound keeps an endless tween of no length from dividing by zero. One with a count
    // and no length is at its goal on its first step.
    const double passed = atGoal ? rounds : (now - start) / std::max(seconds, 0.001f);
    // After 1.5 rounds this is 0.75 for a tween of two rounds and 0.5 for an endless one.
    elapsed = atGoal ? 1 : static_cast<float>(rounds == ENDLESS ? passed - std::floor(passed) : passed / rounds);
    if (!Guarded("a tween", [&] { apply(atGoal ? Goal() : ShareAfter(passed)); })) Kill();
    // `apply` may itself have killed or completed the tween; without the second check its
    // completion could be heard twice.
    if (!atGoal || ended) return;
    ended = true;
    Guarded("the end of a tween", [&] { completed(); });
}

void Tween::Complete() {
    if (IsDone()) return;
    // Set before the callbacks run, so that a Complete from inside them returns at once instead of
    // calling itself without end.
    ended = true;
    elapsed = 1;
    Guarded("a tween", [&] { apply(Goal()); });
    Guarded("the end of a tween", [&] { completed(); });
}

// The list shares ownership, so a caller may drop the returned pointer and the tween still runs.
TweenPointer StartTween(Object& target, float seconds, std::function<void(float)> apply) {
    return tweens->emplace_back(Make<Tween>(target, seconds, std::move(apply)));
}

TweenPointer Tween::StartSwing(Object& target, float seconds, std::function<void(float)> apply) {
    // Walks a copy, since Complete runs callbacks that may start tweens and so move the list's
    // storage. Shake and PunchScale carry the same mark, so either one also completes the other on
    // the same object.
    for (const TweenPointer& tween : std::vector(*tweens))
        if (tween->isSwing && tween->target == &target) tween->Complete();
    const TweenPointer swing = StartTween(target, seconds, std::move(apply));
    swing->isSwing = true;
    return swing;
}

TweenPointer MoveTo(SceneObject& object, const Vector3& position, float seconds) {
    return StartTween(object, seconds, [&object, position, from = std::optional<Vector3>()](float share) mutable {
        // Read at the first call and kept in the lambda, so a move that waits behind a delay
        // begins from where the object is by then.
        if (!from) from = object.LocalPosition();
        // The exact goal is set at share 1, free of rounding. Other shares may lie outside 0 to 1,
        // with a Back ease or AddingUp, and then carry on along the same line.
        object.SetLocalPosition(share == 1 ? position : *from + (position - *from) * share);
    });
}

TweenPointer MoveInWorld(SceneObject& object, const Vector3& position, float seconds) {
    return StartTween(object, seconds, [&object, position, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.Position();
        object.SetPosition(share == 1 ? position : *from + (position - *from) * share);
    });
}

TweenPointer TurnTo(SceneObject& object, const Quaternion& rotation, float seconds) {
    return StartTween(object, seconds, [&object, rotation, from = std::optional<Quaternion>()](float share) mutable {
        if (!from) from = object.LocalRotation();
        object.SetLocalRotation(share == 1 ? rotation : glm::slerp(*from, rotation, share));
    });
}

TweenPointer TurnBy(SceneObject& object, const Vector3& degrees, float seconds) {
    return StartTween(object, seconds, [&object, degrees, from = std::optional<Quaternion>()](float share) mutable {
        if (!from) from = object.LocalRotation();
        // Scales the angles rather than blending two rotations, so 720 degrees make two full
        // turns; at share 0.25 that is 180. Multiplied on the right, the turn goes round the
        // object's own axes.
        object.SetLocalRotation(*from * FromEulerAngles(degrees * share));
    });
}

TweenPointer ScaleTo(SceneObject& object, const Vector3& scale, float seconds) {
    return StartTween(object, seconds, [&object, scale, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.LocalScale();
        object.SetLocalScale(share == 1 ? scale : *from + (scale - *from) * share);
    });
}

TweenPointer Shake(SceneObject& object, const Vector3& way, float seconds, int swings) {
    return Tween::StartSwing(object, seconds, [=, &object, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.LocalPosition();
        // A full wave for each swing, fading evenly to nothing. With 5 swings the first peak comes
        // at share 0.05 and reaches 0.95 of `way`.
        const float swing = std::sin(share * static_cast<float>(swings) * 2 * std::numbers::pi_v<float>) * (1 - share);
        object.SetLocalPosition(share == 1 ? *from : *from + way * swing);
    });
}

TweenPointer PunchScale(SceneObject& object, const Vector3& size, float seconds, int swings, float elasticity) {
    return Tween::StartSwing(object, seconds, [=, &object, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.LocalScale();
        // Half a wave for each swing here, so every second one goes to the other side and is
        // scaled by `elasticity`: with 10 swings, share 0.15 gives -0.85, and an elasticity of 0.5
        // makes it -0.425.
        const float swing = std::sin(share * static_cast<float>(std::max(swings, 1)) * std::numbers::pi_v<float>) * (1 - share);
        object.SetLocalScale(share == 1 ? *from : *from + size * (swing < 0 ? swing * elasticity : swing));
    });
}

void KillTweens(const Object& target) {
    // Kill only sets a flag, so the list can be walked directly; the next StepTweens takes them
    // out.
    for (const TweenPointer& tween : *tweens)
        if (tween->target == &target) tween->Kill();
}

void ReserveTweens(size_t count) { tweens->reserve(count); }

void StepTweens() {
    // Those started by a callback begin with the next frame; the list may grow meanwhile.
    const size_t count = tweens->size();
    for (size_t i = 0; i < count; ++i) {
        // A copy of the pointer, reached by index: a callback that starts a tween may move the
        // list's storage during the step.
        const TweenPointer tween = (*tweens)[i];
        tween->Step();
    }
    std::erase_if(*tweens, [](const TweenPointer& tween) { return tween->IsDone(); });
}

}  // namespace engine
