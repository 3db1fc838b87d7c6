/*
 * Runs a shooting round in which a held finger steers the ship and fires, and waves of aliens
 * cross the playground from right to left. Each frame counts down the timers, may fire a missile
 * or start a wave, then moves everything, and last of all looks for hits. Aliens and missiles come
 * from fixed pools, where an inactive object is a free one. Waves and stuns are tasks that run on
 * beside the frames and share the ship's state, the spawner lists and the shuffled stock of waves
 * with them. The pace comes from the score's bracket, so it changes during a round.
 */
#include "game/MiniGames/Games/Arcade.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Containers/ListExtensions.h"
#include "game/MiniGames/Games/DriftingLayer.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(Arcade, playground, ship, aliens, missiles, communSpawners, rareSpawners, epicSpawners, legendarySpawners, background, overlay,
        stunColor, recoverColor)
REFLECT_BASE(Arcade, MiniGame)

constexpr float GAP = 150;      // between two aliens of a wave
// Used above and below the playground. A spawner further out than this would lose its aliens on
// their first step, as MoveAll puts them away there.
constexpr float OUTSIDE = 420;  // so far beside the playground they come and go

static const ArcadeGameplayData& Rules() { return MiniGamesDatabase::GetArcadeGameplayData(); }
// Looked up anew at each use, because the bracket rises with the score.
static const ArcadeScoreData& PaceOf(const MiniGameScore& score) { return MiniGamesDatabase::GetArcadeScoreData(score.GetBracket()); }

// ---- The ship

void Arcade::OnPointerDown(const engine::PointerEvent& touch) {
    isTouching = true;
    Steer(touch.position);
}
void Arcade::OnPointerUp(const engine::PointerEvent&) { isTouching = false; }
void Arcade::OnDrag(const engine::PointerEvent& touch) { Steer(touch.position); }

void Arcade::Steer(engine::Vector2 touch) {
    // Kept even before the round runs, so that OnBegun can steer to a finger that is already down.
    lastTouch = touch;
    if (!IsRunning()) return;
    // Half of what the ship leaves free: a playground 800 high and a ship of 100 give -350 to 350
    // around the middle. The ship must not be taller than the playground, or the bounds of the
    // clamp would be reversed.
    const float reach = (playground->Height() - ship->Height()) / 2;
    ship->SetAnchoredPosition({ship->AnchoredPosition().x, std::clamp(playground->PointToLocal(touch).y, -reach, reach)});
}

void Arcade::Shoot() {
    const auto free = std::ranges::find_if(missiles, [](const engine::RectTransform* missile) { return !missile->Host().IsActive(); });
    // With all missiles in flight the cooldown isn't started, so the next frame tries again.
    if (free == missiles.end()) return;
    untilShot = Rules().shotCooldown;
    engine::RectTransform& missile = **free;
    // Anchored in the middle, the missile has the same origin as the bounds that MoveAll measures
    // from.
    missile.SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    missile.SetPivot({0.5f, 0.5f});
    missile.SetAnchoredPosition(playground->PointToLocal(ship->WorldRect().Center()) + engine::Vector2(ship->Width() / 2, 0));
    missile.Host().SetActive(true);
    SoundManager::Play(&SoundBank::ArcadeShoot, 0.4f);
}

// The two waits split the hit into a phase without shooting and one with it. HitWhatMeets wants
// Ready, so the ship can't be hit again until both are over. Steering works throughout.
engine::Task<> Arcade::Stun() {
    state = Ship::Stunned;
    if (overlay) overlay->SetColor(stunColor);
    SetShown(overlay, true);
    SoundManager::Play(&SoundBank::ArcadeStun);
    co_await engine::Seconds(Rules().stunTime);
    state = Ship::Recovering;
    if (overlay) overlay->SetColor(recoverColor);
    co_await engine::Seconds(Rules().recoverTime);
    state = Ship::Ready;
    SetShown(overlay, false);
}

// ---- The round

void Arcade::OnBegun() {
    for (const engine::RectTransform* const missile : missiles) SetShown(missile, false);
    if (isTouching) Steer(lastTouch);  // a finger waited for the start
    // Sets the background's speed for the first bracket, as no change of bracket has done so yet.
    OnBracketChanged();
}

void Arcade::OnBracketChanged() {
    const ArcadeAIData& layers = MiniGamesDatabase::GetArcadeAIData();
    // Divisors in the order of the background's layers. At an alien speed of 300, a layer with 4
    // drifts at -75, to the left. One with 0 is skipped and keeps its speed.
    const float slower[]{layers.stars, layers.buildingBack, layers.buildingMiddle, layers.buildingFront};
    for (size_t i = 0; i < std::min(background.size(), std::size(slower)); ++i)
        if (slower[i] > 0) background[i]->SetSpeed(-PaceOf(GetScore()).aiMovementSpeed / slower[i]);
}

void Arcade::OnUpdate() {
    if (!IsRunning()) return;
    const float seconds = engine::Clock::DeltaTime();
    // Runs on without a touch too, so a finger that comes down after a pause fires at once.
    untilShot -= seconds;
    untilWave -= seconds;
    if (isTouching && untilShot <= 0 && state != Ship::Stunned) Shoot();
    if (untilWave <= 0) {
        const ArcadeScoreData& pace = PaceOf(GetScore());
        // A draw of 0.5 between 2 and 4 gives 3 seconds. The timer doesn't wait for the last wave
        // to end, so waves may overlap.
        untilWave = engine::Lerp(pace.waveTimerMin, pace.waveTimerMax, engine::Random::Shared().FloatValue());
        StartTask(LaunchWave());
    }
    // Moving comes before hitting, so that hits are judged by the places of this frame.
    MoveAll(seconds);
    HitWhatMeets();
}

void Arcade::MoveAll(float seconds) {
    const engine::Vector2 edge = engine::Vector2(playground->Width(), playground->Height()) * 0.5f;
    for (ArcadeAlien* const alien : aliens) {
        if (!alien->IsFlying()) continue;
        alien->Step(PaceOf(GetScore()).aiMovementSpeed * seconds);
        const engine::Vector2 place = alien->Rect()->AnchoredPosition();
        // An alien leaves on the left once it is its own width past the edge: with a playground
        // 1000 wide and an alien of 80, below -580. Above and below it gets more room, since some
        // start there.
        if (place.x < -edge.x - alien->Rect()->Width() || std::abs(place.y) > edge.y + OUTSIDE) alien->PutAway();
    }
    for (engine::RectTransform* const missile : missiles) {
        if (!missile->Host().IsActive()) continue;
        missile->SetAnchoredPosition(missile->AnchoredPosition() + engine::Vector2(Rules().rocketSpeed * seconds, 0));
        if (missile->AnchoredPosition().x > edge.x + missile->Width()) missile->Host().SetActive(false);
    }
}

engine::Task<> Arcade::LaunchWave() {
    // A copy, so that the number of aliens stays as it was at the start of the wave, even if the
    // bracket changes during the waits.
    const ArcadeScoreData pace = PaceOf(GetScore());
    if (waves.empty()) {
        const float amounts[]{pace.commonSpawn, pace.rareSpawn, pace.epicSpawn, pace.legendarySpawn};
        // Rounded up, so 2.3 puts three waves of a kind in the stock and 0.2 still puts one; 0
        // puts none. The order of the amounts must follow AlienType.
        for (size_t kind = 0; kind < std::size(amounts); ++kind)
            waves.insert(waves.end(), static_cast<size_t>(std::ceil(amounts[kind])), static_cast<ArcadeAlien::AlienType>(kind));
        ListExtensions::Shuffle(waves);
    }
    if (waves.empty()) co_return;
    const ArcadeAlien::AlienType kind = waves.back();
    waves.pop_back();

    const auto type = static_cast<size_t>(kind);
    // The lists stand in the order of AlienType, as do the scores below.
    std::vector<engine::SceneObject*>& places = *std::array{&communSpawners, &rareSpawners, &epicSpawners, &legendarySpawners}[type];
    // The wave has already left the stock, so it is dropped rather than put off.
    if (places.empty()) co_return;  // all are in use
    const auto chosen = places.begin() + engine::Random::Shared().Range(0, static_cast<int32_t>(places.size()));
    // Taken out before the erase, which makes the iterator invalid. While the place is missing
    // from its list, no other wave can draw it.
    engine::SceneObject* const place = *chosen;
    places.erase(chosen);
    const ArcadeAIData& scores = MiniGamesDatabase::GetArcadeAIData();
    const int32_t points = std::array{scores.commonScore, scores.rareScore, scores.epicScore, scores.legendaryScore}[type];
    const engine::Vector3 start = playground->Host().PointToLocal(place->Position());
    for (int32_t i = 0; i < pace.aiCount && IsRunning(); ++i) {
        const auto free = std::ranges::find_if(aliens, &ArcadeAlien::IsFree);
        // If the pool is used up, this alien is left out, but its gap in the wave stays.
        if (free != aliens.end()) (*free)->Launch(kind, start, points);
        // The time in which an alien flies the gap: 150 at a speed of 300 takes half a second. The
        // speed is read again, so that the distance also holds after a change of bracket.
        co_await engine::Seconds(GAP / PaceOf(GetScore()).aiMovementSpeed);
    }
    // Reached when the round ends early as well, so the place is there for the next one.
    places.push_back(place);
}

static engine::Rect Core(const engine::RectTransform& shown) {  // pictures don't fill their corners
    // Takes 15% off each side: a picture of 100 by 60 counts as 70 by 42.
    const engine::Rect all = shown.WorldRect();
    return {all.x + all.width * 0.15f, all.y + all.height * 0.15f, all.width * 0.7f, all.height * 0.7f};
}

void Arcade::HitWhatMeets() {
    for (ArcadeAlien* const alien : aliens) {
        if (!alien->IsFlying()) continue;
        const engine::Rect target = Core(*alien->Rect());
        const auto hit = std::ranges::find_if(missiles, [&](const engine::RectTransform* missile) {
            return missile->Host().IsActive() && target.Contains(missile->WorldRect().Center());
        });
        // Missiles are tested before the ship, so an alien that meets both in one frame gives
        // points and doesn't stun. Switching the missile off keeps it from hitting a second alien
        // in the same pass.
        if (hit != missiles.end()) {
            (*hit)->Host().SetActive(false);
            SoundManager::Play(&SoundBank::ArcadeDestroy, 0.8f);
            alien->Explode();
            AddPoints(alien->GetPoints());
        } else if (state == Ship::Ready && Core(*ship).Overlaps(target)) {
            // An alien that rams the ship vanishes without an explosion or points.
            alien->PutAway();
            StartTask(Stun());
        }
    }
}

}  // namespace Kelvane::Orvo
