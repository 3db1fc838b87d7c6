/*
 * Runs one hole through two tasks that take turns in a single handle. ComeAndGo raises the mole,
 * waits and lowers it; a tap in that time replaces it with ShowHit, which reports nothing more but
 * plays out the hit. The hole counts as busy while either runs, so a caller asks IsHoleBusy before
 * Show.
 */
#include "game/MiniGames/Games/MoleObject.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT_ENUM(Kelvane::Orvo::MoleObject::MoleType, Good, Bad, Gold)
REFLECT(Kelvane::Orvo::MoleObject, mole, moleImages, goodFX, badFX, scoreFX)

namespace Kelvane::Orvo {

constexpr float RISE_SECONDS = 0.15f, FALL_SECONDS = 0.2f;
constexpr engine::Color GOOD_COLOR{0.968f, 0.576f, 0.117f, 1}, BAD_COLOR{0.9f, 0.1f, 0.1f, 1};

void MoleObject::OnCreated() {
    // The place laid out in the scene is the raised one, so it is read before Raise(0) moves the
    // mole away from it.
    if (mole) up = mole->Rect()->AnchoredPosition();
    Raise(0);
}

void MoleObject::Raise(float share) {
    // At a height of 200, a share of 0.25 leaves the mole 150 below its raised place.
    if (mole) mole->Rect()->SetAnchoredPosition(up - engine::Vector2(0, (1 - share) * mole->Rect()->Height()));
}

void MoleObject::Show(MoleType newType, int32_t newPoints, float seconds) {
    type = newType;
    points = newPoints;
    for (size_t i = 0; i < moleImages.size(); ++i) SetShown(moleImages[i], i == static_cast<size_t>(type));
    showing = StartTask(ComeAndGo(seconds));
}

engine::Task<> MoleObject::ComeAndGo(float seconds) {
    isTappable = true;
    constexpr SoundManager::Clip SoundBank::*SOUNDS[]{&SoundBank::WhackAMoleShowGood, &SoundBank::WhackAMoleShowBad,
                                                      &SoundBank::WhackAMoleShowGold};
    SoundManager::Play(SOUNDS[static_cast<size_t>(type)], 0.6f);
    co_await engine::WaitFor(engine::StartTween(*this, RISE_SECONDS, [this](float share) { Raise(share); }));
    co_await engine::Seconds(seconds);
    co_await engine::WaitFor(engine::StartTween(*this, FALL_SECONDS, [this](float share) { Raise(1 - share); }));
    isTappable = false;
}

void MoleObject::OnPointerDown(const engine::PointerEvent&) {
    if (!isTappable) return;
    // Closed before onHit runs, so one showing pays its points once at most.
    isTappable = false;
    constexpr SoundManager::Clip SoundBank::*SOUNDS[]{&SoundBank::WhackAMoleHitGood, &SoundBank::WhackAMoleHitBad,
                                                      &SoundBank::WhackAMoleHitGold};
    SoundManager::Play(SOUNDS[static_cast<size_t>(type)]);
    onHit(points);
    showing.Stop();
    // The tweens end too, or a rise still under way would work against the fall that ShowHit
    // starts.
    engine::KillTweens(*this);
    showing = StartTask(ShowHit());
}

engine::Task<> MoleObject::ShowHit() {
    engine::SceneObject* const effect = type == MoleType::Bad ? badFX : goodFX;
    SetShown(effect, true);
    if (scoreFX) {
        // A negative number brings its own sign: 5 becomes "+5", -5 stays "-5".
        scoreFX->SetText((points > 0 ? "+" : "") + std::to_string(points));
        scoreFX->SetColor(points > 0 ? GOOD_COLOR : BAD_COLOR);
        SetShown(scoreFX, true);
        engine::PunchScale(scoreFX->Host(), engine::Vector3(0.4f), 0.4f, 3);
    }
    co_await engine::WaitFor(engine::StartTween(*this, FALL_SECONDS, [this](float share) { Raise(1 - share); }));
    co_await engine::Seconds(0.3f);
    SetShown(effect, false);
    SetShown(scoreFX, false);
}

}  // namespace Kelvane::Orvo
