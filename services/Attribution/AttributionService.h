/*
 * Gives the game an interface for reporting attribution events, and an implementation that only
 * remembers the last user id and the events sent, in the order of the calls.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "services/Installed.h"

namespace services {

// Tells the advertising partners which of their players reached what.
class AttributionService : public Installed<AttributionService> {
public:
    using Values = engine::OrderedMap<std::string, std::string>;

    virtual void Start(const std::string& developerKey, const std::string& appId, const std::string& customerUserId) = 0;
    virtual void SendEvent(const std::string& eventName, const Values& values) = 0;
};

class EmbeddedAttribution final : public AttributionService {
public:
    struct Event {
        std::string name;
        Values values;
    };
    std::string customerUserId;
    std::vector<Event> events;

    // The developer key and the app id are dropped; starting again replaces the user id but keeps
    // the events.
    void Start(const std::string&, const std::string&, const std::string& userId) override { customerUserId = userId; }
    void SendEvent(const std::string& eventName, const Values& values) override { events.push_back({eventName, values}); }
};

}  // namespace services
