#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// How the game ran in one kind of place.
struct PlacePerformance {
    bool isRecorded = false;
    std::string scenario;                                                      // which one, if it was one
    int32_t averageFrameRate = 0, lowestFrameRate = 30, highestFrameRate = 0;  // averages of 30 frames each
    int32_t highestMemory = 0;                                                 // in megabytes
    float playedMinutes = 0, loadingSeconds = 0;
};

// Measures how the game runs on this device: on the map, in the main park, the water park and scenarios. The figures of a run stay on the
// device, and once a day the map's opening sends those that were kept before, as "performanceReporting". It never slows a frame:
// a few additions each.
class PerformanceReporting final : public engine::Object, public Manager<PerformanceReporting>, public IEventObserver {
public:
    PerformanceReporting();
    // GameStateEvent: places load, open and close. ApplicationStateEvent: the figures so far are kept.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void Begin(GameStatusEnum place);
    engine::Task<> CountFrames(GameStatusEnum place);
    void Keep();
    void SendWhatWasKept();  // unless the last time is less than a day ago

    std::map<GameStatusEnum, PlacePerformance> places;
    engine::TaskHandle counting;
    double loadingStart = 0, placeStart = 0;  // by the engine's clock
    bool isSent = false;                      // in this run
};

}  // namespace Kelvane::Orvo
