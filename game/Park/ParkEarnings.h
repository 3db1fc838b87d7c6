#pragma once
#include <cstdint>
#include <functional>

namespace Kelvane::Orvo {

class ParkEntity;
enum class CurrencyTypeEnum : int32_t;

// How the park earns. What waits for the player in buildings, at the gate and with those who make hearts is all collected here, so whatever
// follows from earning has its line in Collect.
class ParkEarnings {
public:
    struct Register {
        ParkEntity* building = nullptr;  // none: the gate
        CurrencyTypeEnum currency{};     // none: the park's own, coins or fame
        bool sparks = true;
        bool isCountedLater = false;  // in the HUD, by the caller: one count for many registers
    };
    // Empties the register by `empty`, which answers what was in it. That is in the wallet when this returns, and saved with the park in one
    // step.
    static uint64_t Collect(Register from, const std::function<uint64_t()>& empty);
};

}  // namespace Kelvane::Orvo
