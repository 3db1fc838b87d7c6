#pragma once
#include "engine/core/Vectors.h"

namespace Kelvane::Orvo {

// The shape and colours of the country around a park, all from one formula: flat at the park and before its gate, hills behind it, the sea
// to its right. Places count from the middle of the park.
class Landform {
public:
    static constexpr float SEA_LEVEL = -3, FORECOURT = 150;  // units before the gate where landmarks and the main road find room

    // `half` of the park's size. A beach has sand instead of fields, and the sea close by.
    Landform(engine::Vector2 half, bool isBeach);

    bool IsBeach() const { return isBeach; }
    engine::Vector2 Half() const { return half; }
    float Gate() const { return -half.y; }          // the edge on which it stands
    float Outside(float x, float z) const;          // how far from the park
    bool IsTown(float x, float z) const;            // before the gate, on the side away from the sea
    float CoastAt(float z) const;                   // where land and water meet
    float HeightAt(float x, float z) const;         // below SEA_LEVEL there is water
    float OutsideFlatLand(float x, float z) const;  // how far from the park and its forecourt
    engine::Vector3 NormalAt(float x, float z) const;
    engine::Color ColorAt(float x, float z) const;

private:
    float Hills(float x, float z) const;

    engine::Vector2 half;
    bool isBeach;
};

// From 0 to 1 between two places, softly at both ends.
float SmoothStep(float from, float to, float at);

}  // namespace Kelvane::Orvo
