#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/CoasterBuilder/Track/TrackLayoutParameters.h"

namespace engine {
class AudioSource;
class SoundClip;
}  // namespace engine

namespace Kelvane::Orvo {

class CoasterTrack;
class Timer;
struct CoasterLimitationData;

// One train of a coaster. It gains speed as it falls, never stands still on the way, waits in the station, and sounds accordingly.
class Train final : public engine::Component {
public:
    REFLECTED;
    // Rides a lap in thought, which needs no train. In the water park each drop's splash takes its time.
    static TrackLayoutParameters SweepCoasterOnce(const CoasterTrack& track, const CoasterLimitationData& limits);

    // A train on this track, with the wagons that its card names. It starts paused and out of sight. None without models.
    static Train* Create(CoasterTrack& track, const std::string& trainId, const CoasterLimitationData& limits);

    // A change begins again in the station; one that waits there for its guests goes on waiting. A paused train is out of sight unless
    // `forceEnableTrain`.
    void SetPaused(bool isPaused, bool forceEnableTrain = false);
    void Depart() { mustStopAtStation = false; }                    // without waiting for guests
    bool IsWaitingForGuests() const { return isWaitingForGuests; }  // in the station, at the end of a lap too
    void SetTrainSpeedMultiplier(float multiplier) { speedMultiplier = multiplier; }
    void ResetTrainSpeedMultiplier() { speedMultiplier = 1; }
    void SetTrainVisual(bool isEnabled);      // it runs all the same
    engine::SceneObject* FrontWagon() const;  // whoever rides along sits here

private:
    void OnUpdate() override;
    void OnDestroyed() override;

    void Restart();
    void PutWagons();
    float PushOnTheWay(float place) const;  // the speed that the track gives at least
    void RunThroughStation();
    void Gain(float seconds);
    void AddSounds(CoasterTypeEnum type);
    void UpdateSounds(float climbed);
    void HearRails(const std::shared_ptr<engine::SoundClip>& wanted);

    engine::Ref<CoasterTrack> track;
    std::vector<engine::Ref<engine::SceneObject>> wagons;  // the last one leads
    std::shared_ptr<Timer> trainCooldownAtStationTimer;
    engine::Ref<engine::AudioSource> railSound, screamSound;
    std::shared_ptr<engine::SoundClip> frictionSoundClip, chainSoundClip, splashSoundClip;

    float minSpeedOutsideStation = 10, minSpeedInsideStation = 2, whereFast = 0.1f, whereBraking = 0.9f, waterFriction = 0;
    float speedMultiplier = 1, secondsOfOtherRails = 0;
    float wagonPos = 0;                                         // of the rearmost wagon, along the track
    float currentHeight = 0, currentSpeed = 0, entrySpeed = 0;  // `entrySpeed`: when it began to brake
    bool paused = true;                                         // by its owner
    bool isWaitingForGuests = false, mustStopAtStation = false, isDropping = false, needsToSlowDown = false;
};

}  // namespace Kelvane::Orvo
