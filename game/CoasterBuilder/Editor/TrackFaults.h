#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

class CoasterTrack;
struct TrackLimits;

// Whether a track may lie as it does: on the player's own land, past its station, no longer than can be built, without turning back on
// itself, and downhill for water. What is wrong is counted, since a track of older times may lie badly:
// such a one may be mended step by step, but never get worse.
struct TrackFaults {
    int32_t onOthersLand = 0, inStation = 0, tooSharp = 0;  // places along it
    int32_t tooLong = 0;                                    // in units
    int32_t uphill = 0;                                     // points where water would have to climb
    float sharpestBend = 0;                                 // in degrees, seen from above; no fault by itself

    static TrackFaults Of(const CoasterTrack& track, const TrackLimits& limits);
    const char* WorseThan(const TrackFaults& before) const;  // the text that tells the player why, or none
};

}  // namespace Kelvane::Orvo
