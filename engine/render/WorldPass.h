#pragma once
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

class Camera;

// Draws in a way of its own into what each camera sees, after everything else there. It is asked for as long as it lives.
class WorldPass {
public:
    WorldPass();
    virtual ~WorldPass();
    WorldPass(const WorldPass&) = delete;
    static const std::vector<WorldPass*>& All();

    // Colours are blended and come multiplied with their alpha; depth is tested and not written. The pass may leave any other state.
    virtual void Draw(const Camera& camera, const Matrix4& toScreen) = 0;
};

}  // namespace engine
