#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"

namespace engine {

class Camera;

// How far away from the sun the nearest surface lies, for each point of a square that it shines through. Belongs to the current surface.
class ShadowMap {
public:
    static constexpr int SIZE = 2048;  // pixels

    ShadowMap();
    ~ShadowMap();
    ShadowMap(const ShadowMap&) = delete;
    void Begin() const;  // the next calls draw into it, from its far end on
    void Bind() const;   // as the current texture

    // Brings the world into the map, so that it holds all whose shadows this camera sees up to a distance.
    static Matrix4 SpaceFor(const Camera& camera, const Quaternion& sun, float distance);

private:
    uint32_t texture = 0, target = 0, surface;
};

}  // namespace engine
