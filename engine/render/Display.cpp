/*
 * Draws one frame in a fixed order and notes what it took. Cameras with a target go first, so that
 * their pictures are up to date when the main camera or the interface shows them; their counts are
 * not kept.
 */
#include "engine/render/Display.h"

#include <epoxy/gl.h>

#include "engine/host/GlSurface.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/WorldCover.h"

namespace engine {

void Display::Draw() {
    for (const Camera* camera : Camera::All())
        if (camera->target) world.Draw(*camera);
    // Leaves the world's counts at 0 when no main camera draws.
    lastFrame = {};
    if (const Camera* camera = WorldCover::IsWorldHidden() ? nullptr : Camera::Main()) {
        const auto counts = world.Draw(*camera);
        lastFrame.objects = counts.objects;
        lastFrame.worldCalls = counts.calls;
    } else if (const GlSurface* surface = GlSurface::Current()) {
        // No camera clears the screen in this case, so it is made black before the interface is
        // painted.
        const Vector2 size = surface->Size();
        glViewport(0, 0, static_cast<GLsizei>(size.x), static_cast<GLsizei>(size.y));
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    Canvas::PaintAll(screen);
    lastFrame.screenCalls = screen.Draw(Canvas::ScreenSize());
}

}  // namespace engine
