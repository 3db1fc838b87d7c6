/*
 * Measures what is wrong with a whole track and tells whether an edit made it worse. Of walks
 * along the curve from the station's last point in steps of 1, counting samples on locked land,
 * inside the station's body and in sharp turns; length and climbs are checked apart. WorseThan
 * compares two such results and names the first count that grew.
 */
#include "game/CoasterBuilder/Editor/TrackFaults.h"

#include <algorithm>

#include "engine/spline/Spline.h"
#include "game/CoasterBuilder/Editor/TrackLimits.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

using engine::Vector3;

namespace {

constexpr float STEP = 1;
// Both are compared with the direction two samples earlier.
constexpr float SHARPEST = 75, SHARPEST_BEND = 50;  // degrees that it may turn within two steps, and to a side

// To a side, where the track doesn't run steeply up or down.
float BendBetween(const Vector3& a, const Vector3& b) {
    // The directions have length 1, so less than 0.7 along the ground means a slope of more than
    // about 45 degrees, where a turn to the side says little.
    constexpr float LEVEL = 0.7f;
    const Vector3 before(a.x, 0, a.z), behind(b.x, 0, b.z);
    return glm::length(before) < LEVEL || glm::length(behind) < LEVEL ? 0 : engine::AngleBetween(before, behind);
}

// What stands around the track in the station, from wall to wall and up to the roof.
class StationBody {
public:
    StationBody(const CoasterTrack& track, float height) : begin(track.Points()[0].position), height(height) {
        const Vector3 way = track.Points()[CoasterTrack::NON_EDITABLE_NODES_INDEX - 1].position - begin;
        length = glm::length(way);
        ahead = engine::Normalized(way);
    }
    bool Contains(const Vector3& place) const {
        // The first and last 4 units stay free, so that track can run in and out at the gates.
        constexpr float AT_ITS_GATES = 4, HALF_WIDTH = ParkConstants::PARK_TILE_SIZE - 0.5f;
        const Vector3 way = place - begin;
        const float along = glm::dot(way, ahead), aside = glm::dot(way, Vector3(ahead.z, 0, -ahead.x));
        return along > AT_ITS_GATES && along < length - AT_ITS_GATES && std::abs(aside) < HALF_WIDTH && place.y < height;
    }

private:
    Vector3 begin, ahead{0, 0, 1};
    float height, length = 0;
};

bool IsLocked(const Vector3& place) {
    const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(place);
    return !tile || tile->IsLocked();
}

}  // namespace

TrackFaults TrackFaults::Of(const CoasterTrack& track, const TrackLimits& limits) {
    const engine::Spline& curve = track.Curve();
    const StationBody station(track, limits.stationHeight);
    TrackFaults faults{.tooLong = std::max(0, track.Length() - limits.maxDrawingLength)};
    const engine::SplineSample begin = curve.AtPoint(CoasterTrack::NON_EDITABLE_NODES_INDEX - 1);
    Vector3 before = begin.direction, twoBefore = before;
    // The extra step makes the last sample fall on or behind the end, so no remainder is left out.
    for (float way = begin.distance + STEP; way < curve.Length() + STEP; way += STEP) {
        const engine::SplineSample here = curve.At(way);
        faults.onOthersLand += IsLocked(here.position);
        faults.inStation += station.Contains(here.position);
        const float bend = BendBetween(twoBefore, here.direction);
        faults.sharpestBend = std::max(faults.sharpestBend, bend);
        // Counts samples, not bends, so a longer sharp bend weighs more.
        faults.tooSharp += bend > SHARPEST_BEND || engine::AngleBetween(twoBefore, here.direction) > SHARPEST;
        twoBefore = std::exchange(before, here.direction);
    }
    if (limits.OnlyFalls())  // up to its first node it is pumped
        for (size_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX + 2; i < track.Points().size(); ++i)
            faults.uphill += track.Points()[i].position.y > track.Points()[i - 1].position.y + 0.01f;
    return faults;
}

// Equal counts pass, so a track that already has faults can still be edited as long as none of
// them grows. If several grew, the order here decides which is told; null means that none did.
const char* TrackFaults::WorseThan(const TrackFaults& before) const {
    if (onOthersLand > before.onOthersLand) return "coaster__others_land";
    if (inStation > before.inStation) return "coaster__in_station";
    if (tooLong > before.tooLong) return "view__coaster_builder__error__hard_cap";
    if (uphill > before.uphill) return "coaster_editor_view__aquatube_height_error";
    return tooSharp > before.tooSharp ? "coaster__too_sharp" : nullptr;
}
}  // namespace Kelvane::Orvo
