#pragma once
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

// How a piece of a model moves by itself, about or along its own axes.
struct Motion {
    Vector3 spin{0, 0, 0};       // degrees a second
    Vector3 swing{0, 0, 0};      // degrees to either side
    Vector3 rise{0, 0, 0};       // units from where it stands and back
    std::vector<Vector3> track;  // a curve that it follows, +z ahead
    float every = 4, phase = 0;  // seconds, and the share of them that has passed at the start
    std::vector<float> beat;     // where a swing or rise is at even steps of its time; empty: a smooth wave
    bool jumps = false;          // at its end it begins anew, without a way back

    struct Place {
        Vector3 position{0, 0, 0};
        Quaternion rotation{1, 0, 0, 0};
    };
    // How far it has gone from where it stands.
    Place At(double seconds) const;
    // The same seen in a mirror, left for right.
    Motion Mirrored() const;

private:
    float Beat(float share) const;
    Place OnTrack(float share) const;
};

}  // namespace engine
