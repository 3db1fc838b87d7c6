/*
 * Runs a game of timing in which a needle swings over a gauge and a tap scores by its distance
 * from the middle. The state behind it is the way the needle has gone in all: from it come its
 * angle, the zone below it and the number of the sweep, which is remembered so that a sweep counts
 * once. Points feed back into the needle's speed and raise the hammer. At the end the hammer is
 * brought back to rest and an animation shows a hit or a miss.
 */
#include "game/MiniGames/Games/Hammer.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/SoundClip.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(Hammer, arrow, hammer, tapButton, gaugeLeft, gaugeRight, scoreParent, scoreTitleText, scoreText, zoneAudio, ending)
REFLECT_BASE(Hammer, MiniGame)

constexpr float SWEEP = 180, MIDDLE = SWEEP / 2;
constexpr float HIGHEST_HAMMER = 44;                                                       // degrees, with the points of the last reward
constexpr float SECONDS_TO_BELL = 1.15f, SECONDS_AFTER_BELL = 1.25f, SECONDS_OF_MISS = 2;  // of the animations

static const HammerGameplayData& Rules() { return MiniGamesDatabase::GetHammerGameplayData(); }

void Hammer::OnBegun() {
    float percent = 0;
    for (size_t zone = 0; zone < Rules().zone.size(); ++zone) {
        // The shares add up from the middle outwards: zones of 10, 20 and 70 fill 0.025, 0.075 and
        // 0.25 of the disc. The images are listed widest first, so the index runs backwards.
        percent += Rules().zone[zone];
        for (const auto* const side : {&gaugeLeft, &gaugeRight})
            if (zone < side->size())
                (*side)[side->size() - 1 - zone]->SetFillAmount(std::min(percent, 100.f) / 400);  // a quarter of the disc on each side
    }
}

void Hammer::OnUpdate() {
    if (!IsRunning()) return;
    needleWay += GetNeedleSpeed() * engine::Clock::DeltaTime();
    // Turns the angle into a rotation from 90 on the left to -90 on the right, with 0 upright.
    if (arrow) arrow->SetLocalEulerAngles({0, 0, MIDDLE - GetNeedleAngle()});
    // The button goes away after a tap and is back when the next sweep begins.
    SetShown(tapButton, static_cast<int>(needleWay / SWEEP) != lastTappedSweep);
}

float Hammer::GetNeedleAngle() const {
    // There and back make 360 degrees, and the second half is mirrored: a way of 200 is an angle
    // of 160, and 350 is one of 10.
    const float angle = std::fmod(needleWay, 2 * SWEEP);
    return angle < SWEEP ? angle : 2 * SWEEP - angle;
}
float Hammer::GetNeedleSpeed() const {
    // Whole steps: 250 points with a delta of 100 are 2 increases. A delta of 0 keeps the lowest
    // speed.
    const int32_t steps = Rules().speedScoreDelta > 0 ? GetScore().GetPoints() / Rules().speedScoreDelta : 0;
    return std::min(Rules().maxSpeed, Rules().minSpeed + Rules().speedIncrease * static_cast<float>(steps));
}
size_t Hammer::GetZone() const {
    // In percent of the half gauge: an angle of 81 is 9 off the middle, so 10, which a first zone
    // of 10 still covers.
    const float deviation = std::abs(GetNeedleAngle() - MIDDLE) * 100 / MIDDLE;
    float percent = 0;
    for (size_t zone = 0; zone + 1 < Rules().zone.size(); ++zone)
        if ((percent += Rules().zone[zone]) >= deviation) return zone;
    // The outermost zone takes whatever is left, so the shares needn't add up to exactly 100.
    return Rules().zone.empty() ? 0 : Rules().zone.size() - 1;
}

void Hammer::OnPointerDown(const engine::PointerEvent&) {
    const auto sweep = static_cast<int>(needleWay / SWEEP);
    if (!IsRunning() || sweep == lastTappedSweep) return;
    // Set before the zone is looked up, so a tap in a zone without a score uses up the sweep too.
    lastTappedSweep = sweep;
    const size_t zone = GetZone();
    if (zone >= Rules().scoreZone.size()) return;
    const int32_t points = Rules().scoreZone[zone];
    AddPoints(points);
    ShowHit(zone, points);
    const float rewards = GetScore().GetFill(GetScore().GetPoints()) * MiniGameScore::MARKS;  // and the part of the next one
    // Grows in proportion to the rewards: half of them raise it to 22 degrees, and more than all
    // leave it at 44.
    RaiseHammer(HIGHEST_HAMMER * std::min(1.f, rewards / MiniGameScore::REWARDS), 0.25f);
}

void Hammer::RaiseHammer(float angle, float seconds) {
    if (!hammer) return;
    // Remembers the new target, from which the next raise starts.
    const float from = std::exchange(hammerAngle, angle);
    const auto turn = [this, from, angle](float share) { hammer->SetLocalEulerAngles({0, 0, -engine::Lerp(from, angle, share)}); };
    // Otherwise two quick hits would leave two tweens setting the same angle.
    engine::KillTweens(*hammer);
    engine::StartTween(*hammer, seconds, turn)->SetEase(engine::Ease::OutBack);
}

void Hammer::ShowHit(size_t zone, int32_t points) {
    if (zone < zoneAudio.size()) SoundManager::Instance()->PlaySoundFX(zoneAudio[zone]);
    SetText(scoreTitleText, zone < Rules().loc.size() ? Localized(Rules().loc[zone]) : std::string());
    SetText(scoreText, "+" + std::to_string(points));
    // The title takes the color of the zone that was hit, again counted from the end of the list.
    if (scoreTitleText && zone < gaugeLeft.size()) scoreTitleText->SetColor(gaugeLeft[gaugeLeft.size() - 1 - zone]->GetColor());
    for (engine::Label* const text : {scoreTitleText, scoreText})
        if (text) {
            // The fade of an earlier hit would otherwise go on and hide the new text too soon.
            engine::KillTweens(*text);
            text->SetAlpha(1);
            engine::FadeTo(*text, 0, 0.4f)->SetDelay(0.6f);
        }
    if (!scoreParent) return;
    scoreParent->SetActive(true);
    engine::PunchScale(*scoreParent, engine::Vector3(0.3f), 0.5f, 3);
}

engine::Task<> Hammer::ShowEnd() {
    SetShown(tapButton, false);
    if (!ending) co_return;
    const bool isHit = GetScore().GetPoints() > 0;
    // Takes back the angle that the hits have set, so that it doesn't add to the animation's own.
    RaiseHammer(0, 0.35f);  // as long as the animation lifts it
    ending->Play(isHit ? "Bell" : "Miss");
    // The bell's sound is timed to the animation: a hit takes 1.15 and 1.25, so 2.4 seconds in
    // all, and a miss ends after 2 without a sound.
    co_await engine::Seconds(isHit ? SECONDS_TO_BELL : SECONDS_OF_MISS);
    if (!isHit) co_return;
    SoundManager::Play(&SoundBank::HammerHammerBell);
    co_await engine::Seconds(SECONDS_AFTER_BELL);
}

}  // namespace Kelvane::Orvo
