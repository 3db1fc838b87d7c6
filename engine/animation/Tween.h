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
enum class Ease { Linear, InFlash, OutSine, InOutSine, OutCubic, InBack, OutBack, InOutBack };
constexpr float DEFAULT_OVERSHOOT = 1.70158f;

class Tween : public Waitable {
public:
    // `apply` shows how far it is: 0 at the start, 1 at the goal. The tween belongs to `target`.
    Tween(Object& target, float seconds, std::function<void(float)> apply);

    Tween& SetEase(Ease e, float backOvershoot = DEFAULT_OVERSHOOT);
    // Heard once, when the goal was reached; not when the tween was killed.
    Tween& OnComplete(Callback<> callback);
    // Ends it where it is, also from inside its own callback.
    void Kill() { ended = true; }
    bool IsDone() const override { return ended || !target; }

private:
    friend void StepTweens();
    void Step();

    Ref<Object> target;
    double start;
    float seconds;
    std::function<void(float)> apply;
    Ease ease = Ease::Linear;
    float overshoot = DEFAULT_OVERSHOOT;
    Callback<> completed;
    bool ended = false;
};

using TweenPointer = std::shared_ptr<Tween>;
TweenPointer StartTween(Object& target, float seconds, std::function<void(float)> apply);

// ---- The kinds. Places and rotations are those beside the object's parent.
TweenPointer MoveTo(SceneObject& object, const Vector3& position, float seconds);
TweenPointer TurnTo(SceneObject& object, const Quaternion& rotation, float seconds);  // the shorter way round
TweenPointer TurnBy(SceneObject& object, const Vector3& degrees, float seconds);      // any number of turns
TweenPointer ScaleTo(SceneObject& object, const Vector3& scale, float seconds);
// Swings the scale by `size` and back, ever less; `elasticity` from 0 to 1 says how far it goes to the other side. Ends at the scale it
// began with.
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

// Makes room ahead. More still work; the room of those that ended is used again.
void ReserveTweens(size_t count);

// The engine's own side of it.
void StepTweens();

}  // namespace engine
