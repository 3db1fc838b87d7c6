#pragma once
#include <optional>

#include "engine/core/DateTime.h"

namespace engine {

// The rules that turn universal time into the clock on the wall and back.
class TimeZone {
public:
    // When the clocks change: the last (week 5) or first to fourth given weekday of a month, at an hour of the clock before the change.
    struct Change {
        int month, week;
        DayOfWeek day;
        int hour;
    };

    TimeZone() = default;  // universal time
    // `ahead` is how far the clocks are ahead of universal time.
    explicit TimeZone(TimeSpan ahead) : ahead(ahead) {}
    // With clocks one hour further ahead from `summer` to `winter`. On the southern half of the world `summer` is later in the year.
    TimeZone(TimeSpan ahead, Change summer, Change winter) : ahead(ahead), summer(summer), winter(winter) {}

    TimeSpan AheadAt(DateTime universal) const;
    DateTime ToLocal(DateTime universal) const { return universal + AheadAt(universal); }
    // An hour that the clocks show twice is taken as the first one (summer time); one that they leave out counts on from before the change.
    DateTime ToUniversal(DateTime local) const;

    // The device's own, unless a test has set another for this run.
    static const TimeZone& Local();
    static void SetLocal(const TimeZone& zone);

private:
    static TimeZone OfDevice();

    TimeSpan ahead;
    std::optional<Change> summer, winter;
    bool device = false;
};

}  // namespace engine
