#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Vectors.h"

struct SDL_Window;

namespace engine {

class Picture;

// A window, or a surface in memory that needs no display, with the OpenGL 3.3 context that draws on it. One at a time.
class GlSurface {
public:
    // None, with an error line, where the machine can't make one.
    static std::unique_ptr<GlSurface> OpenWindow(const std::string& title, Vector2 size);
    static std::unique_ptr<GlSurface> InMemory(Vector2 size);
    ~GlSurface();
    GlSurface(const GlSurface&) = delete;

    // The surface that is drawn on now, or none. What lies on the graphics card belongs to one surface: it is made anew when the number
    // of the current one, never 0, is another.
    static GlSurface* Current();
    static uint32_t CurrentNumber();

    Vector2 Size() const;  // in pixels
    bool HasFocus() const;
    bool IsFullScreen() const;
    void ToggleFullScreen();
    void Present();                         // shows what was drawn
    void Finish() const;                    // waits until all is drawn
    std::shared_ptr<Picture> Read() const;  // what was drawn since the last Present
    SDL_Window* Window() const { return window; }
    std::string CardName() const;  // of the graphics card, or of what draws in its place
    static bool IsCard(std::string_view name);

private:
    GlSurface() = default;
    static std::unique_ptr<GlSurface> Open(const char* title, Vector2 size, uint32_t flags, int samples);

    SDL_Window* window = nullptr;
    void* context = nullptr;
    uint32_t number = 0;
};

}  // namespace engine
