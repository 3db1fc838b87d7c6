/*
 * Turns each press in the playing area into a shot, and keeps targets coming from a fixed set of
 * objects. OnUpdate counts down one timer for each kind and shows a free object at a free place.
 * OnPointerDown finds the target, changes the points and derives the pace from them anew, then
 * sends the gun and an effect to the spot. Delays, screen times and timers share one index, the
 * target's type, so their order has to follow that enum.
 */
#include "game/MiniGames/Games/WaterGun.h"

#include <algorithm>

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/MiniGames/Games/SwimmingObject.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SwimmingFx, gunFX, splashFX, scoreFX, hitScoreColor, missScoreColor)
REFLECT(WaterGun, playingArea, gun, swimmingObjects, swimmingPoints, swimmingFxs)
REFLECT_BASE(WaterGun, MiniGame)

constexpr float GUN_SPEED = 7000;

static const WaterGunGameplayData& Rules() { return MiniGamesDatabase::GetWaterGunGameplayData(); }

engine::Task<> SwimmingFx::Show(engine::Vector2 gunPoint, engine::Vector2 hitPoint, int32_t points) {
    if (gunFX) gunFX->SetPosition({gunPoint, 0});
    if (splashFX) splashFX->SetPosition({hitPoint, 0});
    SetShown(gunFX, true);
    SetShown(splashFX, true);
    for (engine::SceneObject* const splash : {gunFX, splashFX})
        if (splash) engine::PunchScale(*splash, engine::Vector3(0.4f), 0.3f, 2);
    if (scoreFX) {
        scoreFX->SetText((points > 0 ? "+" : "") + std::to_string(points));
        scoreFX->SetColor(points > 0 ? hitScoreColor : missScoreColor);
        // The label is put at the hit first, since the climb's goal is reckoned from its local
        // position.
        scoreFX->Host().SetPosition({hitPoint, 0});
        engine::MoveTo(scoreFX->Host(), scoreFX->Host().LocalPosition() + engine::Vector3(0, 130, 0), 0.6f)
            ->SetEase(engine::Ease::OutCubic);
    }
    co_await engine::Seconds(0.25f);
    SetShown(gunFX, false);
    SetShown(splashFX, false);
    // Together 0.7 seconds, so the score can finish its climb of 0.6 before all is hidden.
    co_await engine::Seconds(0.45f);
    Host().SetActive(false);
}

void WaterGun::OnBegun() {
    // The delays must be set before the timers copy them.
    SetPace();
    untilNext = delay;
    untilNext[0] = 0;  // a duck at once
}

void WaterGun::OnUpdate() {
    const engine::Vector2 place = gun->AnchoredPosition();
    // The gun goes on to its last goal even when the round is over. In a frame of 0.02 seconds it
    // covers 140 units at most.
    gun->SetAnchoredPosition({engine::MoveTowards(place.x, gunPlace, GUN_SPEED * engine::Clock::DeltaTime()), place.y});
    if (!IsRunning()) return;
    for (size_t kind = 0; kind < KINDS; ++kind) {
        untilNext[kind] -= engine::Clock::DeltaTime();
        // A kind that finds no free object or place keeps its run-out timer, and so tries again in
        // the next frame.
        if (untilNext[kind] > 0) continue;
        const auto next = std::ranges::find_if(
            swimmingObjects, [kind](const SwimmingObject* one) { return !one->Place() && static_cast<size_t>(one->Type()) == kind; });
        // Gathered anew for each kind, because a target shown earlier in this loop has just taken
        // a place.
        std::vector<engine::SceneObject*> free;
        std::ranges::copy_if(swimmingPoints, std::back_inserter(free), [this](const engine::SceneObject* point) {
            return std::ranges::none_of(swimmingObjects, [point](const SwimmingObject* one) { return one->Place() == point; });
        });
        if (next == swimmingObjects.end() || free.empty()) continue;
        (*next)->Show(*free[static_cast<size_t>(engine::Random::Shared().Range(0, static_cast<int32_t>(free.size())))], screenTime[kind]);
        untilNext[kind] = delay[kind];
    }
}

void WaterGun::SetPace() {
    const WaterGunGameplayData& r = Rules();
    // Whole steps only: 250 points at a delta of 100 make 2. A delta of 0 keeps the starting pace.
    const auto steps = static_cast<float>(r.speedScoreDelta > 0 ? GetScore().GetPoints() / r.speedScoreDelta : 0);
    // From 2 down to 0.5 by 0.4 a step, 2 steps give 1.2, while 5 steps would give 0 and are held
    // at 0.5.
    const auto less = [steps](float start, float end, float step) { return std::max(end, start - step * steps); };
    delay = {less(r.duck1StartDelay, r.duck1EndDelay, r.duck1DelayDecrease), less(r.duck2StartDelay, r.duck2EndDelay, r.duck2DelayDecrease),
             less(r.fishStartDelay, r.fishEndDelay, r.fishDelayDecrease)};
    screenTime = {less(r.duck1StartScreenTime, r.duck1EndScreenTime, r.duck1ScreenTimeDecrease),
                  less(r.duck2StartScreenTime, r.duck2EndScreenTime, r.duck2ScreenTimeDecrease),
                  less(r.fishStartScreenTime, r.fishEndScreenTime, r.fishScreenTimeDecrease)};
}

// The nearest one, where pictures lie on each other.
SwimmingObject* WaterGun::FindAt(engine::Vector2 point) const {
    const auto distance = [point](const SwimmingObject* one) { return glm::distance(one->Rect()->WorldRect().Center(), point); };
    SwimmingObject* nearest = nullptr;
    // At equal distances the earlier one in the list is kept. Those already hit are passed over,
    // though they are still seen sinking.
    for (SwimmingObject* const one : swimmingObjects)
        if (one->IsTappable() && one->Rect()->WorldRect().Contains(point) && (!nearest || distance(one) < distance(nearest))) nearest = one;
    return nearest;
}

void WaterGun::OnPointerDown(const engine::PointerEvent& touch) {
    // A press outside the area is no shot and costs nothing.
    if (!IsRunning() || !playingArea->Contains(touch.position)) return;
    SwimmingObject* const target = FindAt(touch.position);
    const int32_t scores[]{Rules().duck1Score, Rules().duck2Score, Rules().fishScore};  // by SwimmingObjectType
    const int32_t points = target ? scores[static_cast<size_t>(target->Type())] : -Rules().scoreDown;
    SoundManager::Play(target ? &SoundBank::WaterGun_Hit : &SoundBank::WaterGun_Squirt);
    AddPoints(points);
    // Must follow AddPoints, as it reads the new score. Timers already running keep their old
    // delay; the new one counts from the next target on.
    SetPace();
    if (target) target->KnockDown();

    // Keeps the whole gun inside the area: with widths of 1000 and 200 its middle may go 400 to
    // either side.
    const float reach = (playingArea->Width() - gun->Width()) / 2;
    gunPlace = std::clamp(playingArea->PointToLocal(touch.position).x, -reach, reach);
    if (swimmingFxs.empty()) return;
    SwimmingFx& effect = *swimmingFxs[nextFx++ % swimmingFxs.size()];
    effect.Host().SetActive(false);  // ends what it still shows
    effect.Host().SetActive(true);
    const engine::Rect barrel = gun->WorldRect();
    // The task belongs to the effect, not to the game, so that switching the effect off can end
    // it. The water starts at the finger's x, since the gun may still be on its way there.
    effect.StartTask(effect.Show({touch.position.x, barrel.y + barrel.height * 0.9f}, touch.position, points));
}

}  // namespace Kelvane::Orvo
