/*
 * Moves one target through a showing, which ends in GoAway whether it was hit or not. Show takes a
 * place and starts Swim or Leap; KnockDown breaks that off and starts Sink. The place stays taken
 * until GoAway clears it, so nothing else appears where a hit target is still sinking.
 */
#include "game/MiniGames/Games/SwimmingObject.h"

#include <cmath>

#include "engine/animation/Tween.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"

REFLECT_ENUM(Kelvane::Orvo::SwimmingObject::SwimmingObjectType, Duck1, Duck2, Fish)
REFLECT(Kelvane::Orvo::SwimmingObject, type, image, hidePosY, showPosY, leapPosY)

namespace Kelvane::Orvo {

constexpr engine::Color WET{0.6f, 0.85f, 1, 1};
constexpr float LEAP_ANGLE = 75;  // from the top of the arc to either end

void SwimmingObject::Show(engine::SceneObject& newPlace, float seconds) {
    place = &newPlace;
    Host().SetParent(&newPlace, engine::Keep::Local);
    Rect()->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    Rect()->SetPivot({0.5f, 0.5f});
    Rect()->SetSize(newPlace.Rect()->GetRect().Size());
    Rect()->SetAnchoredPosition({0, hidePosY});
    const bool looksBack = engine::Random::Shared().Range(0, 2) == 0;
    // The sign of this scale also gives Leap its direction.
    Host().SetLocalScale({looksBack ? -1.f : 1.f, 1, 1});
    Host().SetLocalEulerAngles({0, 0, 0});
    // An earlier showing may have left the wet tint of Sink, just as a leap leaves its tilt.
    if (image) image->SetColor(engine::Color::WHITE);
    Host().SetActive(true);
    isTappable = true;
    // For a fish the seconds are the whole leap; a duck stays up that long between its rise and
    // its dive.
    showing = StartTask(type == SwimmingObjectType::Fish ? Leap(seconds) : Swim(seconds));
}

engine::Task<> SwimmingObject::Swim(float seconds) {
    const auto rise = [this](float share) { Rect()->SetAnchoredPosition({0, hidePosY + (showPosY - hidePosY) * share}); };
    co_await engine::WaitFor(engine::StartTween(*this, 0.2f, rise));
    co_await engine::Seconds(seconds);
    co_await engine::WaitFor(engine::StartTween(*this, 0.3f, [rise](float share) { rise(1 - share); }));
    GoAway();
}

// Out of the water and into it again, the way that it looks: in its picture to the left.
engine::Task<> SwimmingObject::Leap(float seconds) {
    // The height is the arc's radius: 85 - (-160) = 245 with the defaults. For a side of 1 the
    // angle runs from 75 over 0 to -75, so x goes from about 237 to -237 and y peaks at 85.
    const float side = Host().LocalScale().x, height = showPosY - leapPosY;
    co_await engine::WaitFor(engine::StartTween(*this, seconds, [=, this](float share) {
        const float angle = (1 - share * 2) * LEAP_ANGLE * side, radians = angle * 3.14159265f / 180;
        Rect()->SetAnchoredPosition({std::sin(radians) * height, leapPosY + std::cos(radians) * height});
        Host().SetLocalEulerAngles({0, 0, -angle});
    }));
    GoAway();
}

void SwimmingObject::KnockDown() {
    isTappable = false;
    showing.Stop();
    engine::KillTweens(*this);
    showing = StartTask(Sink());
}

engine::Task<> SwimmingObject::Sink() {
    if (image) image->SetColor(WET);
    const engine::Vector2 from = Rect()->AnchoredPosition(), to{from.x, hidePosY};
    // The squared share makes it fall faster and faster: after half the time it has gone a quarter
    // of the way.
    co_await engine::WaitFor(
        engine::StartTween(*this, 0.3f, [=, this](float share) { Rect()->SetAnchoredPosition(engine::Lerp(from, to, share * share)); }));
    GoAway();
}

void SwimmingObject::GoAway() {
    isTappable = false;
    place = nullptr;
    Host().SetActive(false);
}

}  // namespace Kelvane::Orvo
