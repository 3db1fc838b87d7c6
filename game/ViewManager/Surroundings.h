#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

enum class HudLeft : int32_t;
enum class MarkersLeft : int32_t;

// What a screen does around it while it is open, as its row says: it is heard, takes its part of the main HUD and hides what floats above
// the park. All of it is found from the screens that are open just now, so that they may close in any order.
class Surroundings {
public:
    static void OnOpened(int32_t view);
    static void OnClosing(int32_t view);

    // The least that any of them leaves
    static HudLeft GetHudLeft();
    static MarkersLeft GetMarkersLeft();
};

}  // namespace Kelvane::Orvo
