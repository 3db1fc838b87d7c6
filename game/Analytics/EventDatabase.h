#pragma once
#include <string>
#include <unordered_map>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// Whether an event is sent at all.
struct TrackingEventsData {
    std::string eventName;
    bool eventActive = false;
    REFLECTED;
};
// The share of the players whose events are sent, from 0 to 1.
struct TrackingSamplingData {
    float samplingPercentage = 0;
    REFLECTED;
};

// Which events the game data lets through, and of how many players.
class EventDatabase {
public:
    void Load(IGameDataProvider& dataProvider);
    bool IsActive(const std::string& eventName) const {
        const auto found = trackingEvents.find(eventName);
        return found != trackingEvents.end() && found->second;
    }
    float SamplingRate() const { return samplingRate; }

private:
    std::unordered_map<std::string, bool> trackingEvents;
    float samplingRate = 0;
};

}  // namespace Kelvane::Orvo
