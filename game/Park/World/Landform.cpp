/*
 * Computes the height, slope and colour of the land at a place from formulas, with no stored map,
 * so equal places give equal answers. Two things steer it: the distance from the park with its
 * forecourt, and the line of the coast. Hills grow with the first and fade towards the second, and
 * the colours follow height and both of these.
 */
#include "game/Park/World/Landform.h"

#include <algorithm>
#include <cmath>

namespace Kelvane::Orvo {

using engine::Color;
using engine::Lerp;
using engine::Vector2;
using engine::Vector3;

namespace {

constexpr float LEAST_HALF_WIDTH = 320, FORECOURT_HALF_WIDTH = 600;  // also before a small park

// Without a pattern that the eye could follow.
float Waves(float x, float z) {
    // The weights add up to 0.54 around 0.5, so this runs from about -0.04 to 1.04.
    return 0.5f + 0.26f * std::sin(x * 0.0095f + 0.9f * std::sin(z * 0.007f)) + 0.2f * std::sin(z * 0.0125f + x * 0.004f + 1.7f) +
           0.08f * std::sin(x * 0.031f + 2.3f) * std::sin(z * 0.027f);
}

}  // namespace

float SmoothStep(float from, float to, float at) {
    const float t = std::clamp((at - from) / (to - from), 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

Landform::Landform(Vector2 half, bool isBeach) : half(half), isBeach(isBeach) {}

float Landform::Outside(float x, float z) const {
    return glm::length(Vector2(std::max(std::abs(x) - half.x, 0.f), std::max(std::abs(z) - half.y, 0.f)));
}
float Landform::OutsideFlatLand(float x, float z) const {
    // The forecourt reaches from 150 before the gate to 30 behind it, and at least 600 to each
    // side. The result is the distance to it or to the park, whichever is nearer.
    const float before = std::max(Gate() - FORECOURT - z, 0.f),
                beside = std::max(std::abs(x) - std::max(half.x, FORECOURT_HALF_WIDTH), 0.f);
    return std::min(Outside(x, z), glm::length(Vector2(beside, z < Gate() + 30 ? before : z - Gate() - 30)));
}

bool Landform::IsTown(float x, float z) const {
    return x < -half.x - 60 && x > -half.x - 400 && z > Gate() - 240 && z < Gate() + 240 && HeightAt(x, z) < 22;
}

float Landform::CoastAt(float z) const {
    const float away = isBeach ? 70.f : 110.f, bay = isBeach ? 14.f : 26.f;
    const float headland = (isBeach ? 120.f : 80.f) * (1 - SmoothStep(Gate() - 20, Gate() + 90, z));  // the railway needs room
    return std::max(half.x, LEAST_HALF_WIDTH) + away + headland + bay * std::sin(z * 0.013f) + 12 * std::sin(z * 0.041f + 1) -
           std::min(z, 600.f) * 0.06f;
}

float Landform::Hills(float x, float z) const {
    // The negated x turns the step around, so it rises to the left, away from the sea.
    const float back = SmoothStep(half.y - 380, half.y + 100, z), left = SmoothStep(half.x - 220, half.x + 180, -x);
    const float highest = isBeach ? 8 + 70 * back + 22 * left : 12 + 105 * back + 16 * left;
    return Waves(x, z) * SmoothStep(30, 330, OutsideFlatLand(x, z)) * highest;
}
float Landform::HeightAt(float x, float z) const {
    const float coast = CoastAt(z), inland = 1 - SmoothStep(coast - 150, coast - 10, x);
    const float below = 1.2f * SmoothStep(2, 14, std::min(half.x - std::abs(x), half.y - std::abs(z)));  // the park's own ground
    // The hills are gone 10 units before the coast, so at the coast the sum is -0.25 - 2.75 = -3,
    // just SEA_LEVEL. Change one of these numbers alone and the waterline no longer lies at
    // CoastAt.
    return -0.25f - below + Hills(x, z) * inland - 2.75f * SmoothStep(coast - 16, coast, x) - 14 * SmoothStep(coast, coast + 70, x);
}
Vector3 Landform::NormalAt(float x, float z) const {
    // Differences across 8 units in x and z, with that 8 as the upward part: flat ground gives
    // straight up.
    return engine::Normalized(Vector3(HeightAt(x - 4, z) - HeightAt(x + 4, z), 8, HeightAt(x, z - 4) - HeightAt(x, z + 4)));
}

// Meadows, woods on the heights, sand at the shore.
Color Landform::ColorAt(float x, float z) const {
    static constexpr Color MEADOW{0.49f, 0.74f, 0.34f, 1}, WOODS{0.27f, 0.56f, 0.36f, 1}, SAND{0.95f, 0.87f, 0.66f, 1};
    static constexpr Color PASTURE{0.58f, 0.78f, 0.38f, 1};
    const float height = HeightAt(x, z);
    Color color = Lerp(MEADOW, PASTURE, SmoothStep(30, 90, OutsideFlatLand(x, z)) * Waves(z * 2, x * 2));
    color = Lerp(color, WOODS, SmoothStep(34, 62, height + 10 * Waves(z * 3, x * 3)));
    const float coast = CoastAt(z);
    if (isBeach) color = Lerp(SAND, color, SmoothStep(20, 130, OutsideFlatLand(x, z) + 30 * Waves(z * 2, x * 2) - 15));
    // Comes last, so that the shore is sand whatever meadow or woods were mixed before.
    return Lerp(color, SAND, SmoothStep(coast - 26, coast - 17, x));
}

}  // namespace Kelvane::Orvo
