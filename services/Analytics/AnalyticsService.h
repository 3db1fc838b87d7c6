#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "services/Installed.h"

namespace services {

using AnalyticsValue = std::variant<std::string, bool, int32_t, int64_t, uint64_t, float, double>;

// Takes reports of what players do. The game waits for nothing here.
class AnalyticsService : public Installed<AnalyticsService> {
public:
    using Parameters = std::vector<std::pair<std::string, AnalyticsValue>>;  // in the order given

    virtual void Start(const std::string& userId) = 0;
    virtual void Record(const std::string& eventName, const Parameters& parameters) = 0;
    virtual void Flush() = 0;  // uploads what was recorded
};

// Keeps the reports in memory, the newest thousand.
class EmbeddedAnalytics final : public AnalyticsService {
public:
    struct Event {
        std::string name;
        Parameters parameters;
    };
    std::string userId;
    std::vector<Event> events;
    size_t flushes = 0;

    void Start(const std::string& user) override { userId = user; }
    void Record(const std::string& eventName, const Parameters& parameters) override {
        if (events.size() == MOST_KEPT) events.erase(events.begin());
        events.push_back({eventName, parameters});
    }
    void Flush() override { ++flushes; }

private:
    static constexpr size_t MOST_KEPT = 1000;
};

}  // namespace services
