/*
 * Makes a window, or a hidden surface in memory, and the OpenGL context on it, through SDL. Both
 * ways lead to Open, which starts the video system, sets the attributes, creates first the window
 * and then the context, and notes the new surface as the current one under the next number. That
 * note is a plain pointer: whoever holds the returned surface owns it, and the destructor takes
 * the note back.
 */
#include "engine/host/GlSurface.h"

#include <SDL.h>
#include <epoxy/gl.h>

#include "engine/core/Log.h"
#include "engine/render/Picture.h"

namespace engine {
namespace {
GlSurface* current = nullptr;

constexpr int SMALLEST_WIDTH = 480, SMALLEST_HEIGHT = 320;  // where texts can still be read

}  // namespace

std::string GlSurface::CardName() const {
    const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    return name ? name : "";
}

// An empty name, which CardName gives when the driver tells none, counts as a card.
bool GlSurface::IsCard(std::string_view name) { return name.find("llvmpipe") == name.npos && name.find("softpipe") == name.npos; }

std::unique_ptr<GlSurface> GlSurface::OpenWindow(const std::string& title, Vector2 size) {
    // Smooth edges would halve the speed without a graphics card. Which one there is shows only in a context.
    auto trial = Open("", {16, 16}, SDL_WINDOW_HIDDEN, 0);
    if (!trial) return nullptr;
    const int samples = IsCard(trial->CardName()) ? 4 : 0;
    // The trial goes before the real one opens, as there is one surface at a time.
    trial.reset();
    auto surface = Open(title.c_str(), size, SDL_WINDOW_RESIZABLE, samples);
    if (!surface && samples > 0) surface = Open(title.c_str(), size, SDL_WINDOW_RESIZABLE, 0);
    if (surface) SDL_SetWindowMinimumSize(surface->window, SMALLEST_WIDTH, SMALLEST_HEIGHT);
    return surface;
}

std::unique_ptr<GlSurface> GlSurface::InMemory(Vector2 size) {
    // Stronger than what the caller's environment says: a test draws nothing on a desktop.
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    auto surface = Open("", size, SDL_WINDOW_HIDDEN, 0);
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    return surface;
}

std::unique_ptr<GlSurface> GlSurface::Open(const char* title, Vector2 size, uint32_t flags, int samples) {
    std::unique_ptr<GlSurface> surface(new GlSurface);
    // The reason is read before anything is cleaned up. Returning null then destroys the half-made
    // surface, whose destructor frees what it has.
    const auto fail = [&] {
        const std::string line = "no surface to draw on: " + std::string(SDL_GetError());
        samples > 0 ? LogWarning(line) : LogError(line);  // it may still go without
        return nullptr;
    };
    // In memory a signal ends the program at once: as an event it would wait for somebody who closes windows.
    const char* const driver = SDL_GetHint(SDL_HINT_VIDEODRIVER);
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, driver && driver == std::string_view("offscreen") ? "1" : "0");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return fail();
    // Once more than it is given back: graphics drivers do not bear being unloaded and loaded again.
    static const bool kept = SDL_GL_LoadLibrary(nullptr) == 0;
    if (!kept) return fail();
    // All of this must be set before the window is created, since its pixel format is chosen then.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    SDL_GL_SetAttribute(SDL_GL_DOUBLEBUFFER, 1);
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLEBUFFERS, samples > 0);
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLESAMPLES, samples);
    surface->window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, static_cast<int>(size.x),
                                       static_cast<int>(size.y), flags | SDL_WINDOW_OPENGL);
    if (!surface->window) return fail();
    surface->context = SDL_GL_CreateContext(surface->window);
    if (!surface->context) return fail();
    static uint32_t made = 0;
    // Counts from 1, which leaves 0 for no surface. The trial in OpenWindow takes a number too: in
    // a fresh program it is 1 and the window 2.
    surface->number = ++made;
    current = surface.get();
    return surface;
}

GlSurface::~GlSurface() {
    // A surface opened after this one stays the current one.
    if (current == this) current = nullptr;
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
}

GlSurface* GlSurface::Current() { return current; }
uint32_t GlSurface::CurrentNumber() { return current ? current->number : 0; }

Vector2 GlSurface::Size() const {
    int width = 0, height = 0;
    // On a dense display this can be more than the size the window was made with, which SDL counts
    // in units of the desktop.
    SDL_GL_GetDrawableSize(window, &width, &height);
    return {width, height};
}

bool GlSurface::HasFocus() const { return SDL_GetWindowFlags(window) & SDL_WINDOW_INPUT_FOCUS; }

bool GlSurface::IsFullScreen() const {
    // This flag has two bits, one of them SDL_WINDOW_FULLSCREEN. A test for not zero would also
    // accept the other full-screen mode.
    return (SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN_DESKTOP) == SDL_WINDOW_FULLSCREEN_DESKTOP;
}
void GlSurface::ToggleFullScreen() { SDL_SetWindowFullscreen(window, IsFullScreen() ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP); }

void GlSurface::Present() { SDL_GL_SwapWindow(window); }

void GlSurface::Finish() const { glFinish(); }

std::shared_ptr<Picture> GlSurface::Read() const {
    const Vector2 size = Size();
    const int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
    std::vector<uint32_t> pixels(static_cast<size_t>(width) * static_cast<size_t>(height));
    glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
    // A pixel has 4 bytes, so rows follow each other without gaps and fill the vector exactly.
    glPixelStorei(GL_PACK_ALIGNMENT, 4);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    // Makes each pixel opaque. On a little-endian machine the top byte is alpha: 0x40332211
    // becomes 0xFF332211.
    for (uint32_t& pixel : pixels) pixel |= 0xFF000000;
    return Make<Picture>(width, height, std::move(pixels));
}

}  // namespace engine
