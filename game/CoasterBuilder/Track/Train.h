#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/CoasterBuilder/Track/TrackLayoutParameters.h"

namespace Kelvane::Orvo {

class CoasterTrack;
class Timer;
struct CoasterLimitationData;

// One train of a coaster. It gains speed as it falls, never stands still on the way, waits in the station, and sounds accordingly. It sits on
// the root of the train's template; destroying its object ends it.
class Train final : public engine::Component {
public:
    REFLECTED;
    // Rides a lap in thought, which needs no train. In the water park each drop's splash takes its time.
    static TrackLayoutParameters SweepCoasterOnce(const CoasterTrack& track, const CoasterLimitationData& limits);

    // Both before its first frame. It starts paused and out of sight.
    void SetComputer(const CoasterTrack& track);
    void SetTrainParameters(const CoasterLimitationData& limits);

    // Either way it begins again in the station. A paused train is out of sight unless `forceEnableTrain`.
    void SetPaused(bool isPaused, bool forceEnableTrain = false);
    void Restart();
    void SetTrainSpeedMultiplier(float multiplier) { speedMultiplier = multiplier; }
    void ResetTrainSpeedMultiplier() { speedMultiplier = 1; }
    void SetTrainVisual(bool isEnabled);      // it runs all the same
    engine::SceneObject* FrontWagon() const;  // whoever rides along sits here

private:
    // A unit of the track, in the train's own space.
    struct TrackPoint {
        engine::Vector3 position{0, 0, 0}, orientation{0, 0, 1}, normal{0, 1, 0};
    };
    struct SpeedVariables {
        float currentHeight = 0, previousHeight = 0, currentSpeed = 0, previousSpeed = 0;
    };
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override;

    std::vector<engine::Ref<engine::SceneObject>> wagons;  // the last one leads
    int32_t spacing = 4;                                   // between two of them, in units of track
    std::vector<engine::Ref<engine::SceneObject>> splashVFX;

    std::vector<TrackPoint> trackPoints;
    SpeedVariables speedVariables;
    std::shared_ptr<Timer> trainCooldownAtStationTimer;
    float speedMultiplier = 1, wagonPos = 0;
    bool paused = true, mustStopAtStation = false;
};

}  // namespace Kelvane::Orvo
