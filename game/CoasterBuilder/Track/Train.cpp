/*
 * Runs a train along its track's spline, frame by frame. Speed has two parts: currentSpeed, which
 * comes from height lost, and a push that depends on the place along the lap. OnUpdate first
 * exchanges height for speed and updates the sounds, then brakes near the end of the lap, moves,
 * handles the station and places the wagons. The station stop rests on two flags:
 * mustStopAtStation asks for a halt, and isWaitingForGuests holds the train until the timer clears
 * it. Create sets everything up in an order that Restart relies on.
 */
#include "game/CoasterBuilder/Track/Train.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/sound/AudioSource.h"
#include "engine/spline/Spline.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/CoasterTuningData.h"
#include "game/Core/PreloadRequest.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Timer.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(Train)

namespace {

// STEEP is an angle from straight up, where 90 is level, so 130 means a nose 40 degrees below
// level.
constexpr float WAGON_LENGTH = 10, HALT = 9, STATION_END = 18, STEEP = 130, LOUDEST_SPEED = 30, SOUND_DISTANCE = 100;
constexpr float SHOWN_AT = 50;  // in front of its station, for who paints it

// Starts and ends gently: 0.25 gives about 0.16, 0.5 gives 0.5, and anything outside 0 to 1 is
// held at the ends.
float SmoothStep(float t) {
    t = std::clamp(t, 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

}  // namespace

// ---- Its making

Train* Train::Create(CoasterTrack& track, const std::string& trainId, const CoasterLimitationData& limits) {
    // Rear to front, so that the last entry leads and wagon i stands i wagon lengths ahead of
    // wagonPos.
    std::vector<std::shared_ptr<engine::Template>> models;
    for (const char* const wagon : {"_Last", "_Middle", "_First"})
        models.push_back(ParkEntityComponent::CreatePreloadRequest(trainId + wagon).LoadNow());
    // Checked before any object is made, so a failure leaves nothing behind.
    if (std::ranges::find(models, nullptr) != models.end()) return nullptr;

    auto& train = engine::SceneObject::Create("Train", &track.Host()).Add<Train>();
    train.track = &track;
    for (const auto& model : models) train.wagons.emplace_back(&model->Instantiate(&train.Host()));
    train.minSpeedOutsideStation = limits.minSpeedOutsideStation;
    train.minSpeedInsideStation = limits.minSpeedInsideStation;
    // Percent become shares of the lap: 10 gives 0.1.
    train.whereFast = std::clamp(limits.percentOnTrackToReachMinSpeed / 100, 0.f, 1.f);
    train.whereBraking = std::clamp(limits.percentOnTrackToRemoveMinSpeed / 100, 0.f, 1.f);
    train.waterFriction = limits.waterFriction;
    // The callback keeps a plain reference to the train, which is why OnDestroyed interrupts the
    // timer.
    train.trainCooldownAtStationTimer = Timer::CreateTimer(
        &train, [&train] { train.isWaitingForGuests = false; }, engine::TimeSpan::FromSeconds(limits.timeToWaitInStationInSeconds));
    // Needs the wagons, as the sounds hang on the front one.
    train.AddSounds(limits.coasterType);
    // Uses both the timer and the wagons, so it follows them.
    train.Restart();
    train.paused = true;
    train.SetTrainVisual(false);
    return &train;
}

void Train::AddSounds(CoasterTypeEnum type) {
    SoundManager* const sound = SoundManager::Instance();
    // railSound and screamSound then stay empty, and their users check for that.
    if (!sound) return;
    const auto add = [&](const SoundManager::Clip& clip, bool loops) {
        engine::AudioSource& source = sound->AddSfxObject(true);
        source.Host().SetParent(FrontWagon(), engine::Keep::Local);
        source.clip = clip;
        source.loops = loops;
        source.farDistance = SOUND_DISTANCE;
        return &source;
    };
    const SoundBank& bank = sound->SoundBank();
    SoundManager::Clip scream = bank.Scream;
    frictionSoundClip = bank.MetallicFriction;
    chainSoundClip = bank.ChainLift;
    if (type == CoasterTypeEnum::Wooden) frictionSoundClip = bank.WoodenFriction;
    if (type == CoasterTypeEnum::Aquatube || type == CoasterTypeEnum::LogFlume) {
        const bool isTube = type == CoasterTypeEnum::Aquatube;
        frictionSoundClip = isTube ? bank.AquatubeFriction : bank.LogflumeFriction;
        scream = isTube ? bank.AquatubeScream : bank.LogflumeScream;
        // An Aquatube has no chain sound, so its lifts are silent.
        chainSoundClip = isTube ? nullptr : bank.WaterChainLift;
        splashSoundClip = bank.WaterCoasterSplash;
    }
    // Begins without a clip; HearRails picks one on the way.
    railSound = add(nullptr, true);
    screamSound = add(scream, false);
}

void Train::OnDestroyed() {
    if (trainCooldownAtStationTimer) trainCooldownAtStationTimer->Interrupt();
}

engine::SceneObject* Train::FrontWagon() const { return wagons.empty() ? nullptr : wagons.back().Get(); }

void Train::SetTrainVisual(bool isEnabled) {
    for (auto* const renderer : Host().GetAllBelow<engine::Renderer>(engine::Inactive::Include)) renderer->SetEnabled(isEnabled);
}

// ---- Stopping and starting

void Train::Restart() {
    trainCooldownAtStationTimer->Interrupt();
    // The wagons are placed at SHOWN_AT, but the ride goes on from HALT. They move there with the
    // first update that runs.
    wagonPos = SHOWN_AT;
    PutWagons();
    wagonPos = HALT;
    // Matches the new position, or the first Gain would take the jump for a climb or a fall.
    currentHeight = track->Curve().At(HALT).position.y;
    currentSpeed = entrySpeed = 0;
    isDropping = needsToSlowDown = isWaitingForGuests = false;
    mustStopAtStation = true;  // guests get in first
}

void Train::SetPaused(bool isPaused, bool forceEnableTrain) {
    if (isPaused != paused) Restart();
    paused = isPaused;
    SetTrainVisual(!isPaused || forceEnableTrain);
    if (!isPaused || !railSound) return;
    railSound->Stop();
    // Without a clip, the next run has to choose its rail sound anew.
    railSound->clip = nullptr;
}

// ---- On the way

void Train::PutWagons() {
    const engine::Spline& curve = track->Curve();
    // Keeps fmod from dividing by zero on an empty track.
    const float length = std::max(curve.Length(), 1.f);
    for (size_t i = 0; i < wagons.size(); ++i) {
        // Wagons beyond the end wrap to the start: on a length of 200 with wagonPos 185, they
        // stand at 185, 195 and 5.
        const engine::SplineSample place = curve.At(std::fmod(wagonPos + static_cast<float>(i) * WAGON_LENGTH, length));
        wagons[i]->SetPosition(place.position);
        wagons[i]->SetRotation(engine::LookRotation(place.direction, place.normal));
    }
}

void Train::Gain(float seconds) {
    const float height = track->Curve().At(wagonPos).position.y, climbed = height - std::exchange(currentHeight, height);
    // A fall of 3 turns a speed of 12 into 15, and a climb of 20 turns it into 0. While the train
    // slows down in water, friction alone counts and height is ignored.
    currentSpeed = std::max(0.f, needsToSlowDown ? currentSpeed - seconds * waterFriction : currentSpeed - climbed);
    if (currentSpeed == 0) needsToSlowDown = false;
    UpdateSounds(climbed);
}

// Rises from the station's speed to the outside one up to whereFast, and falls back after
// whereBraking. With 2 inside, 10 outside and whereFast 0.1, place 0.05 gives 6. Shares of 0 and 1
// divide by nothing, since neither branch is then entered.
float Train::PushOnTheWay(float place) const {
    const float inside = minSpeedInsideStation, outside = minSpeedOutsideStation;
    if (place < whereFast) return engine::Lerp(inside, outside, SmoothStep(place / whereFast));
    if (place > whereBraking) return engine::Lerp(outside, inside, SmoothStep((place - whereBraking) / (1 - whereBraking)));
    return outside;
}

// Runs each frame in the station, where only the push moves the train.
void Train::RunThroughStation() {
    currentSpeed = entrySpeed = 0;
    currentHeight = track->Curve().At(wagonPos).position.y;
    // The order matters: before HALT the flag must stay set, and past it the exchange clears it,
    // so the train stops once and can then leave.
    if (wagonPos < HALT || !std::exchange(mustStopAtStation, false)) return;
    isWaitingForGuests = true;
    trainCooldownAtStationTimer->StartGameplayTimer();
}

void Train::OnUpdate() {
    const float length = track ? track->Curve().Length() : 0;
    if (paused || isWaitingForGuests || length < 1) return;
    const float seconds = engine::Clock::DeltaTime();
    Gain(seconds);
    const float place = wagonPos / length;
    if (place > whereBraking) {
        // Zero means not yet noted. The speed is kept because the braking below is a share of it,
        // not of the speed already reduced.
        if (entrySpeed == 0) entrySpeed = currentSpeed;
        // Set each frame while braking, so a Depart during that time does not last.
        mustStopAtStation = true;
        // With an entry speed of 20 and whereBraking 0.9, place 0.95 leaves 10.
        currentSpeed = entrySpeed * (1 - SmoothStep((place - whereBraking) / (1 - whereBraking)));
    }
    // The multiplier changes the distance covered, not currentSpeed, so the exchange of height for
    // speed stays the same.
    wagonPos = std::fmod(wagonPos + speedMultiplier * seconds * (currentSpeed + PushOnTheWay(place)), length);
    if (wagonPos <= STATION_END) RunThroughStation();
    PutWagons();
}

// ---- Its sounds

void Train::UpdateSounds(float climbed) {
    // Besides playing sounds, this function keeps isDropping and needsToSlowDown; Gain reads the
    // latter in the next frame.
    if (!railSound || !screamSound) return;
    // Judged by the rearmost wagon, so a drop begins and ends when the tail gets there.
    const float fromUpright = engine::AngleBetween(engine::UP, wagons.front()->Forward());
    if (fromUpright > STEEP) {
        isDropping = true;
        needsToSlowDown = false;
        if (!screamSound->IsPlaying()) screamSound->Play();
    } else if (isDropping && fromUpright <= 90) {
        isDropping = false;
        if (SystemManager::IsPlayingWaterPark()) {
            needsToSlowDown = true;
            screamSound->PlayOnce(splashSoundClip);
            if (const auto splash = engine::Assets::Load<engine::Template>("Effects/WaterSplash"))
                splash->Instantiate(FrontWagon()->Position()).SetRotation(FrontWagon()->Rotation());
        }
    }
    // Any speed from falling means rolling; without it a climb means the chain pulls.
    HearRails(currentSpeed > 0 ? frictionSoundClip : climbed > 0 ? chainSoundClip : nullptr);
}

// At the foot of a lift the train rolls and is pulled by turns: only what lasts is heard.
void Train::HearRails(const std::shared_ptr<engine::SoundClip>& wanted) {
    constexpr float LASTING = 0.5f;  // seconds
    const bool isHeard = wanted == railSound->clip && (!wanted || railSound->IsPlaying());
    // Any frame in which the wanted sound is already heard starts the count again.
    secondsOfOtherRails = isHeard ? 0 : secondsOfOtherRails + engine::Clock::DeltaTime();
    const bool changes = secondsOfOtherRails > LASTING;
    if (changes) railSound->clip = wanted;
    // Rolling grows louder with speed: 15 gives half volume, 30 and more gives full. The chain is
    // at full volume.
    railSound->volume = railSound->clip == frictionSoundClip ? std::min(1.f, currentSpeed / LOUDEST_SPEED) : 1;
    if (changes) railSound->Play();
}

}  // namespace Kelvane::Orvo
