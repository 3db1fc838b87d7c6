#pragma once
// Values that move to a goal over time, in scaled frame time:
//
//     engine::ScaleTo(Host(), Vector3(0), 0.25f)->SetEase(engine::Ease::InFlash).OnComplete({this, &ShrinkAnim::Finish});
//
// A tween begins from the value it finds at its first step, and ends by itself when its object goes. A task can wait for it.
#include <functional>
#include <memory>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"

namespace engine {

class SceneObject;

// "In" shapes the start of the way, "out" its end. "Back" swings out beyond that end by a tenth of the way.
// clang-format off
enum class Ease {
    Linear, InFlash, OutBounce,
    // Three of each family, in this order.
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack
};
// clang-format on
constexpr float DEFAULT_OVERSHOOT = 1.70158f;

// What comes after a round: the same way again, the way back, or a further way of the same length.
enum class Loop { Forward, BackAndForth, AddingUp };
constexpr int ENDLESS = 0;

class Tween : public Waitable {
public:
    // `apply` shows how far it is: 0 at the start, 1 at the goal. The tween belongs to `target`.
    Tween(Object& target, float seconds, std::function<void(float)> apply);
    // One that ends where it began. If another began in its middle, the object would never come back to its rest.
    static std::shared_ptr<Tween> StartSwing(Object& target, float seconds, std::function<void(float)> apply);

    Tween& SetEase(Ease e, float backOvershoot = DEFAULT_OVERSHOOT);
    // Its first step comes so much later, and only then it finds the value that it begins from.
    Tween& SetDelay(float secondsBefore);
    // Each round takes its whole time; there and back are two.
    Tween& SetLoops(Loop kind, int count = ENDLESS);
    // Heard once, when the goal was reached; not when the tween was killed.
    Tween& OnComplete(Callback<> callback);

    // Both end it, also from inside its own callbacks: where it is, or at its goal. One without end goes back to where it began.
    void Kill() { ended = true; }
    void Complete();
    bool IsDone() const override { return ended || !target; }
    float Elapsed() const { return elapsed; }  // share of its time, all rounds together; without end, of the present one

private:
    friend void StepTweens();
    friend void KillTweens(const Object& target);
    void Step();
    float ShareAfter(double roundsPassed) const;
    float Goal() const;

    Ref<Object> target;
    double start;
    float seconds;
    std::function<void(float)> apply;
    Ease ease = Ease::Linear;
    float overshoot = DEFAULT_OVERSHOOT, elapsed = 0;
    Loop loop = Loop::Forward;
    int rounds = 1;
    Callback<> completed;
    bool ended = false, isSwing = false;
};

using TweenPointer = std::shared_ptr<Tween>;
TweenPointer StartTween(Object& target, float seconds, std::function<void(float)> apply);

// ---- The kinds. Places and rotations are those beside the object's parent, but where it says "world".
TweenPointer MoveTo(SceneObject& object, const Vector3& position, float seconds);
TweenPointer MoveInWorld(SceneObject& object, const Vector3& position, float seconds);
TweenPointer TurnTo(SceneObject& object, const Quaternion& rotation, float seconds);  // the shorter way round
TweenPointer TurnBy(SceneObject& object, const Vector3& degrees, float seconds);      // any number of turns
TweenPointer ScaleTo(SceneObject& object, const Vector3& scale, float seconds);
// Both swing out and back, ever less, and end where they began. Another one puts that which is still swinging to its rest first.
// Of a punch, `elasticity` from 0 to 1 says how far the scale goes to the other side.
TweenPointer Shake(SceneObject& object, const Vector3& way, float seconds, int swings = 5);
TweenPointer PunchScale(SceneObject& object, const Vector3& size, float seconds, int swings = 10, float elasticity = 1);
// Fades an image, a text or a group of elements.
template <class Widget>
TweenPointer FadeTo(Widget& widget, float alpha, float seconds) {
    return StartTween(widget, seconds, [&widget, alpha, from = std::optional<float>()](float share) mutable {
        if constexpr (requires { widget.Alpha(); })
            from = from.value_or(widget.Alpha());
        else
            from = from.value_or(widget.GetColor().a);
        widget.SetAlpha(*from + (alpha - *from) * share);
    });
}

// All that belong to this object or component.
void KillTweens(const Object& target);

// Makes room ahead. More still work; the room of those that ended is used again.
void ReserveTweens(size_t count);

// The engine's own side of it.
void StepTweens();

}  // namespace engine
