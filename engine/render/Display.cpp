#include "engine/render/Display.h"

#include <epoxy/gl.h>

#include "engine/host/GlSurface.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"

namespace engine {

void Display::Draw() {
    const GlSurface* surface = GlSurface::Current();
    const Vector2 pixels = surface ? surface->Size() : Canvas::ScreenSize();
    if (surface) glViewport(0, 0, static_cast<GLsizei>(pixels.x), static_cast<GLsizei>(pixels.y));
    lastFrame = {};
    if (const Camera* camera = Camera::Main()) {
        const auto counts = world.Draw(*camera, pixels);
        lastFrame.objects = counts.objects;
        lastFrame.worldCalls = counts.calls;
    } else if (surface) {
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    Canvas::PaintAll(screen);
    lastFrame.screenCalls = screen.Draw(Canvas::ScreenSize());
}

}  // namespace engine
