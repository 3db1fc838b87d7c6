#pragma once

namespace Kelvane::Orvo {

// The place between the parks, where the player chooses one of them.
class ParkHub {
public:
    static void Open();  // its scene stands: the loading screen can go
};

}  // namespace Kelvane::Orvo
