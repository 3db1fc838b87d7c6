#pragma once

namespace engine {

// What pictures that repeat, as those of the ground, may cost on this device.
struct PictureQuality {
    int halvings = 0;            // each halves their size on the graphics card
    bool isSharpAslant = false;  // also where they are seen from the side, as far away

    static PictureQuality& Current();
};

}  // namespace engine
