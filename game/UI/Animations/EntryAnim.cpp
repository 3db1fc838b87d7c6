/*
 * Slides its targets from beyond the screen's edges to their places. PlayEntryAnimation notes
 * where each target rests and which way it comes, then a coroutine moves them all, each released a
 * little after the one before. Stop is the common end, whether the last slide has arrived or a
 * touch cuts it short: it sets the exact places, stops listening and reports that the animation is
 * over.
 */
#include "game/UI/Animations/EntryAnim.h"

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"

namespace Kelvane::Orvo {

REFLECT(EntryAnim, targets)
namespace {

constexpr float SPEED = 1.96f;        // progress in a second
constexpr float DELAY = 0.04f;        // between two targets
constexpr float DISPLACEMENT = 1000;  // beyond the edge
constexpr float FAST_FORWARD = 0.3f;  // this share of the way is left out
constexpr float ELASTIC = 1;          // how far they go beyond their places
constexpr float THRESHOLD = 5;        // pixels by which a side edge must be nearer

engine::PerRun<engine::Ref<EntryAnim>> currentAnim;

// Gives 0 at 0 and 1 at 1, but reaches 1 already at 0.5 and peaks at about 1.037 near 0.67. Over
// 1000 units that is some 37 beyond the place.
float EaseOutBack(float value) {
    const float u = value - 1;
    return u * u * ((ELASTIC + 1) * u + ELASTIC) + 1;
}

}  // namespace

EntryAnim* EntryAnim::CurrentAnim() { return currentAnim->Get(); }

void EntryAnim::PlayEntryAnimation() {
    if (isPlaying) return;
    isPlaying = true;
    *currentAnim = this;
    ListenToTouches(true);
    slides.clear();
    // Must come before the positions are read, or outdated ones would be kept as places of rest.
    engine::Layout::Update();  // what has just been shown or hidden moves the others
    for (const auto& target : targets)
        if (target) slides.push_back({target, target->AnchoredPosition(), WayInto(*target)});
    playing = CoroutineRunner::RunCoroutine(Play());
}

// The result points into the screen, so a target at the left edge gets a positive x. A centre 50
// from the left and 52 from the bottom still comes from below, since 52 is less than 50 + 5.
engine::Vector2 EntryAnim::WayInto(const engine::RectTransform& target) {
    const engine::Vector2 at = target.WorldRect().Center();
    const engine::Vector2 screen = engine::Canvas::ScreenSize();
    const float left = std::abs(at.x), right = std::abs(screen.x - at.x), bottom = std::abs(at.y), top = std::abs(screen.y - at.y);
    const float side = std::min(left, right) + THRESHOLD;
    if (bottom < top && bottom < side) return {0, DISPLACEMENT};
    if (top <= bottom && top < side) return {0, -DISPLACEMENT};
    return {left < right ? DISPLACEMENT : -DISPLACEMENT, 0};
}

// Places first and advances afterwards, so Step(0) puts a target at its start. The final position
// is left to Stop.
void EntryAnim::Slide::Step(float seconds) {
    if (target) target->SetAnchoredPosition(rest - way * (1 - EaseOutBack(progress)));
    progress = std::min(progress + seconds * SPEED, 1.f);
}

// A target waits beyond its edge until those before it have begun.
engine::Task<> EntryAnim::Play() {
    for (Slide& slide : slides) slide.Step(0);
    size_t released = 1;
    float sinceLast = 0;
    // The last target is released last, so its progress tells when all are done.
    while (!slides.empty() && slides.back().progress < 1) {
        const float seconds = engine::Clock::DeltaTime();
        for (size_t i = 0; i < std::min(released, slides.size()); ++i) slides[i].Step(seconds);
        // At 0.016 seconds a pass, another target is released on every fourth pass. The count may
        // outgrow the list, hence the minimum above.
        if (sinceLast > DELAY) {
            ++released;
            sinceLast = 0;
        } else {
            sinceLast += seconds;
        }
        // Until the first slide has made 0.3 of its progress, passes follow each other within one
        // frame: ten of them at 0.016 seconds. If no time has passed, progress would stand still
        // and the loop would not end, so it waits for a frame.
        if (slides.front().progress >= FAST_FORWARD || seconds <= 0) co_await engine::NextFrame();
    }
    Stop();
}

void EntryAnim::Stop() {
    if (!isPlaying) return;
    isPlaying = false;
    playing.Stop();
    for (const Slide& slide : std::exchange(slides, {})) {
        if (!slide.target) continue;
        slide.target->SetAnchoredPosition(slide.rest);
        engine::Layout::Changed(slide.target->ParentRect());  // a row may have got another place for it meanwhile
    }
    ListenToTouches(false);
    if (CurrentAnim() == this) *currentAnim = nullptr;
    // Raised after a skip as well, so listeners need not tell the two apart.
    if (!SystemManager::IsVisitingFriendPark()) EventSystem::Dispatch<UIEvent::OnMainHudAnimationFinished>();
}

// The callbacks point to this object and must not outlast it. Places and event are left alone
// here.
void EntryAnim::OnDestroyed() {
    if (isPlaying) ListenToTouches(false);
}

void EntryAnim::ListenToTouches(bool on) {
    InputSystem::Gestures& events = InputSystem::Events();
    const engine::Callback<engine::Vector2> touch{this, &EntryAnim::SkipByTouch};
    for (auto* event :
         {&events.onScreenInput, &events.onSingleTouchEnded, &events.onUiSingleTouchEnded, &events.onTap, &events.onHoldEnded})
        on ? event->Add(touch) : event->Remove(touch);
    const engine::Callback<engine::Vector2, engine::Vector2> drag{this, &EntryAnim::SkipByDrag};
    for (auto* event : {&events.onDrag, &events.onUiDrag}) on ? event->Add(drag) : event->Remove(drag);
}

}  // namespace Kelvane::Orvo
