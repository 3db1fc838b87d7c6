#pragma once
#include <array>

#include "engine/core/Vectors.h"
#include "engine/ui/Widget.h"

namespace engine {
class Image;
}

namespace Kelvane::Orvo {

// Lies over the whole screen, clear or dark, and catches all touches but those in its opening. It makes its parts itself.
class TutorialCurtain final : public engine::Widget {
public:
    REFLECTED;
    void Close(bool isDark);
    void CloseAround(const engine::Rect& opening, bool isDark, bool canTouchOpening);  // in pixels of the screen
    void Open();

    void Dress() override;

private:
    std::array<engine::Image*, 4> sides{};  // around the opening
    engine::Image* middle = nullptr;        // in it, never dark
};

}  // namespace Kelvane::Orvo
