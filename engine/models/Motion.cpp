/*
 * Works out where a moving piece stands from the time alone, so moments can be asked for in any
 * order. At turns the seconds into a share of one round; OnTrack gives the base from it, Beat or a
 * smooth wave gives the rise and swing, while spin runs on the seconds themselves.
 */
#include "engine/models/Motion.h"

#include "engine/models/SculptorParts.h"

namespace engine {

Motion::Place Motion::At(double seconds) const {
    const double turns = seconds / every + static_cast<double>(phase);
    const auto share = static_cast<float>(turns - std::floor(turns));
    const float up = beat.empty() && !jumps ? 0.5f - 0.5f * std::cos(share * FULL_TURN) : Beat(share);
    const float aside = beat.empty() && !jumps ? std::sin(share * FULL_TURN) : Beat(share);
    Place place = track.empty() ? Place() : OnTrack(share);
    // Comes before spin and swing, so that the rise follows the axes of the track alone.
    place.position += place.rotation * (rise * up);
    // Whole turns are left out first: a ride that has run for days has millions of degrees behind it.
    const auto turned = [&](float speed) { return static_cast<float>(std::fmod(speed * seconds, 360)); };
    place.rotation = place.rotation * FromEulerAngles(Vector3(turned(spin.x), turned(spin.y), turned(spin.z)) + swing * aside);
    return place;
}

// Without a beat it goes evenly from one end to the other.
float Motion::Beat(float share) const {
    if (beat.empty()) return share;
    const size_t count = beat.size();
    // With beat {0, 1, 0.5} and share 0.5 it is at step 1.5, which gives 0.75. With jumps there is
    // no step from the last back to the first, so it is at step 1, which gives 1.
    const float at = share * static_cast<float>(jumps ? count - 1 : count);
    const size_t i = static_cast<size_t>(at) % count;
    return Lerp(beat[i], beat[(i + 1) % count], at - std::floor(at));
}

Motion::Place Motion::OnTrack(float share) const {
    const auto count = static_cast<int>(track.size());
    // way(0) asks for corner -1: a closed track takes its last point there, a jumping one stays at
    // its first.
    const auto point = [&](int i) { return track[static_cast<size_t>(jumps ? std::clamp(i, 0, count - 1) : (i + count) % count)]; };
    const float at = share * static_cast<float>(jumps ? count - 1 : count), part = at - std::floor(at);
    const auto i = static_cast<int>(at);
    const auto way = [&](int corner) { return Normalized(point(corner + 1) - point(corner - 1)); };
    return {Lerp(point(i), point(i + 1), part), LookRotation(Lerp(way(i), way(i + 1), part))};
}

Motion Motion::Mirrored() const {
    Motion other = *this;
    // A mirror across x keeps turns about x and reverses those about y and z.
    for (Vector3* turn : {&other.spin, &other.swing}) *turn = {turn->x, -turn->y, -turn->z};
    other.rise.x = -rise.x;
    for (Vector3& point : other.track) point.x = -point.x;
    return other;
}

}  // namespace engine
