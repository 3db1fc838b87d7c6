// What a lap on a track is like, found out without a train.
#include <algorithm>
#include <cmath>
#include <limits>
#include <set>

#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Track/CoasterTools.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/CoasterTuningData.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {
namespace {

// A fall must exceed about 6.67 units from one point to the next before it begins a drop.
constexpr float LEAST_DROP = 20 / 3.f, AIR_TIME_HEIGHT = 10, AIR_TIME_DISTANCE = 8;

// The points between the station and the end, and what stands beside each. Points that find their place by themselves are passed over.
class LayoutPoints {
public:
    // A card's forceAirTime is an offset from its piece's first point, and a negative one means
    // none. A piece that starts at point 12 with an offset of 3 marks point 15.
    explicit LayoutPoints(const CoasterTrack& track) : track(track) {
        for (const SpecialtyPiece& piece : track.Pieces())
            if (piece.Card() && piece.Card()->forceAirTime >= 0) forcedAirTime.insert(piece.StartIndex() + piece.Card()->forceAirTime);
    }
    // The index of the last point, which loops and neighbour checks here treat as exclusive.
    int32_t End() const { return track.PointCount() - 1; }
    const engine::Vector3& At(int32_t point) const { return track.Points()[static_cast<size_t>(point)].position; }
    // Steps over at most one Vertebra: from 5 backwards, with 4 a Vertebra, it gives 3. The result
    // can lie outside the track, such as -1 from point 0, so callers check it before they look it
    // up.
    int32_t Beside(int32_t point, int32_t way) const {
        const int32_t next = point + way;
        return next > 0 && next < End() && track.KindAt(next) == TrackPointKind::Vertebra ? next + way : next;
    }
    // A rider is lifted off the seat where the track falls away to both sides.
    bool HasAirTime(int32_t point, float highest) const {
        // Comes before the forced points, so even those need a higher point earlier on the lap.
        // The summit of the first climb therefore never counts.
        if (At(point).y >= highest) return false;
        return forcedAirTime.contains(point) || (StandsOut(point, -1) && StandsOut(point, 1));
    }

private:
    // The near neighbour is more than 10 lower, or it is close by and no higher while the one
    // after it is more than 10 lower. A point at 30 with neighbours at 24 (7 units away) and 18
    // passes the second way: 30 > 28 and 7 <= 8.
    bool StandsOut(int32_t point, int32_t way) const {
        const engine::Vector3& place = At(point);
        const int32_t near = Beside(point, way), far = Beside(near, way);
        if (place.y > At(near).y + AIR_TIME_HEIGHT) return true;
        return far >= 0 && far < End() && place.y > At(far).y + AIR_TIME_HEIGHT && place.y >= At(near).y &&
               glm::distance(place, At(near)) <= AIR_TIME_DISTANCE;
    }
    const CoasterTrack& track;
    std::set<int32_t> forcedAirTime;
};

// Adds to the sums and counts in `layout`, so it needs a fresh one with zeros.
void MeasurePoints(const CoasterTrack& track, TrackLayoutParameters& layout) {
    const LayoutPoints points(track);
    const int32_t first = CoasterTrack::NON_EDITABLE_NODES_INDEX;
    // At least 1, because SweepCoasterOnce turns shorter tracks away; the averages divide by it.
    const auto count = static_cast<float>(points.End() - first);
    layout.minHeight = layout.maxHeight = points.At(first).y;
    layout.minBanking = 180;
    float highestSoFar = std::numeric_limits<float>::lowest();  // of all points that were not the lowest until then
    bool isInDrop = false;
    for (int32_t i = first; i < points.End(); ++i) {
        const float height = points.At(i).y;
        // Must run before minHeight takes this point in, as it compares with the lowest point
        // until now. With heights 10, 30, 5, 25 it stays at 30 from the second point on, so the 25
        // may have air time and the 30 may not.
        if (i > first && height >= layout.minHeight) highestSoFar = std::max(highestSoFar, height);
        layout.minHeight = std::min(layout.minHeight, height);
        layout.maxHeight = std::max(layout.maxHeight, height);
        layout.averageHeight += height / count;
        const engine::Vector3& normal = track.Points()[static_cast<size_t>(i)].normal;
        // Leaning left and leaning right count alike.
        const float banking =
            std::abs(CoasterTools::ComputeAngleOfPoint(normal, CoasterTools::ComputeTangentVectorInNode(track.Curve(), i)));
        layout.minBanking = std::min(layout.minBanking, banking);
        layout.maxBanking = std::max(layout.maxBanking, banking);
        layout.averageBanking += banking / count;
        if (i == first) continue;
        const float before = points.At(points.Beside(i, -1)).y;
        // Counts a drop once, where it begins.
        if (!isInDrop && before > height + LEAST_DROP) ++layout.drops;
        // Once in a drop, any further fall continues it, and level or rising track ends it.
        // Heights 30, 20, 18, 18, 10 make two drops: 30 to 20 begins one, 18 to 18 ends it, and 18
        // to 10 begins another.
        isInDrop = before > height + (isInDrop ? 0 : LEAST_DROP);
        if (points.HasAirTime(i, highestSoFar)) ++layout.airTime;
    }
}

// Height lost becomes speed, in steps of a tenth of a second.
void MeasureRide(const CoasterTrack& track, float slowest, TrackLayoutParameters& layout) {
    constexpr float STEP = 0.1f;
    // At 1 or more, each step covers at least 0.1 units, so the loop ends.
    slowest = std::max(slowest, 1.f);  // it would never arrive
    float falling = 0, before = track.Curve().At(0).position.y, now = before, sum = 0;
    int32_t steps = 0;
    // Only a starting value: the first step has no fall behind it and sets this to `slowest`.
    layout.minSpeed = slowest + 1000;
    for (float way = 0; way < layout.length; ++steps) {
        // Uses the two heights sampled before this step, so speed follows the track one step late.
        // Each unit of height lost adds 1 to the speed, and a climb takes it away again, but never
        // below 0.
        falling = std::max(0.f, falling - (now - before));
        before = std::exchange(now, track.Curve().At(std::floor(way)).position.y);
        const float speed = falling + slowest;
        layout.minSpeed = std::min(layout.minSpeed, speed);
        layout.maxSpeed = std::max(layout.maxSpeed, speed);
        sum += speed;
        way += speed * STEP;
    }
    // The first step stands at the start and takes no time. A length of 10 at a steady speed of 10
    // takes 10 steps, which gives 0.9 seconds.
    layout.duration = static_cast<float>(steps - 1) * STEP;
    // Steps last equally long, so this is an average over time, not over distance.
    layout.averageSpeed = sum / static_cast<float>(steps);
}

}  // namespace

TrackLayoutParameters Train::SweepCoasterOnce(const CoasterTrack& track, const CoasterLimitationData& limits) {
    TrackLayoutParameters layout;
    // Leaves at least one point to measure after the station's own.
    if (!track.IsClosed() || track.PointCount() < CoasterTrack::NON_EDITABLE_NODES_INDEX + 2) return layout;
    layout.completed = true;
    // MeasureRide reads the length, so it is set first.
    layout.length = track.Curve().Length();
    MeasurePoints(track, layout);
    MeasureRide(track, limits.minSpeedOutsideStation, layout);
    // Each drop adds a twentieth: 60 seconds with 4 drops become 72. The average speed stays as
    // measured.
    if (SystemManager::IsPlayingWaterPark()) layout.duration *= 1 + 0.05f * static_cast<float>(layout.drops);
    for (const SpecialtyPiece& piece : track.Pieces())
        if (piece.Card()) layout.inversions += piece.Card()->inversion;
    return layout;
}

}  // namespace Kelvane::Orvo
