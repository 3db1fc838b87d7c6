#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "engine/render/Shader.h"

namespace engine {

// The pools of light of all lamps, seen from above. Each surface reads it by its place, so that a thousand lamps cost as much as one, and
// guests are lit as they pass. Belongs to the current surface.
class LampMap {
public:
    LampMap();
    ~LampMap();
    LampMap(const LampMap&) = delete;
    void Update();                             // draws it anew after a lamp has changed
    void Bind() const;                         // as the current texture
    const Rect& Area() const { return area; }  // of the ground, x and z

private:
    static constexpr int SIZE = 512;
    Shader shader;
    uint32_t texture = 0, target = 0, layout = 0, buffer = 0, surface;
    uint32_t version;  // of the lamps in it
    Rect area{0, 0, 1, 1};
};

}  // namespace engine
