#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What one lap of a track is like. Lengths and heights are in world units, speeds in those a second, banking in degrees.
struct TrackLayoutParameters {
    bool completed = false;  // false: the track is open or too short, and all else is 0
    float length = 0, duration = 0;
    float minSpeed = 0, averageSpeed = 0;
    float minBanking = 0, averageBanking = 0;
    int32_t drops = 0, inversions = 0;
    float airTime = 0;  // a count of points
    float minHeight = 0, maxHeight = 0, averageHeight = 0;
    float maxSpeed = 0, maxBanking = 0;

    static float ToKilometresPerHour(float speed) { return speed * 3.6f; }  // a unit is a metre
};

}  // namespace Kelvane::Orvo
