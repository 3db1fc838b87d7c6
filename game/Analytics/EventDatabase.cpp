/*
 * Load rebuilds the allow-list and the sampling rate from two game data tables. Clearing first
 * drops events that the new data no longer has; of rows with the same name the last one counts,
 * and without a sampling row the rate is 0.
 */
#include "game/Analytics/EventDatabase.h"

#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

REFLECT(TrackingEventsData, eventName, eventActive)
REFLECT_ROW(TrackingEventsData, .table = "trackingEvents")
REFLECT(TrackingSamplingData, samplingPercentage)
REFLECT_ROW(TrackingSamplingData, .table = "trackingSampling")

void EventDatabase::Load(IGameDataProvider& dataProvider) {
    trackingEvents.clear();
    for (const TrackingEventsData& row : dataProvider.GetNonNullInstances<TrackingEventsData>())
        trackingEvents[row.eventName] = row.eventActive;
    const auto sampling = dataProvider.GetInstance<TrackingSamplingData>();
    samplingRate = sampling ? sampling->samplingPercentage : 0;
}

}  // namespace Kelvane::Orvo
