#pragma once
#include "engine/render/ScreenPainter.h"
#include "engine/render/WorldPainter.h"

namespace engine {

// Draws each frame: the cameras with a picture of their own, the main camera, then the interface.
// Without a surface it counts what it would draw.
class Display {
public:
    struct Counts {
        int objects = 0;      // meshes that the camera sees
        int worldCalls = 0;   // for them
        int screenCalls = 0;  // for the interface
    };

    void Draw();
    const Counts& LastFrame() const { return lastFrame; }

private:
    WorldPainter world;
    ScreenPainter screen;
    Counts lastFrame;
};

}  // namespace engine
