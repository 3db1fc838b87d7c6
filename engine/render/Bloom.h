#pragma once
#include <cstdint>

#include "engine/render/Shader.h"

namespace engine {

// The last touch to the world's picture: what is bright shines a little into what surrounds it, and the corners are
// darker. For the current surface.
class Bloom {
public:
    Bloom();
    ~Bloom();
    Bloom(const Bloom&) = delete;
    void Draw();  // onto all that was drawn on the screen so far
    static bool& IsWanted();

private:
    uint32_t surface, picture = 0, lights = 0, target = 0, noLayout = 0;
    Vector2 size{0, 0};
    Shader bright, shader;
};

}  // namespace engine
