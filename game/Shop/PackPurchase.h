#pragma once
#include <string>

#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// Sells a pack, for all screens that do:
//
//     auto purchase = PackPurchase::Ask(packId);
//     if (co_await purchase) Close();
class PackPurchase {
public:
    // Asks the player, takes the price in money or in the game's currencies, and gives the pack. True once all of it is theirs; false when
    // they don't want it, can't pay, or it is not for sale now: they have read why. One at a time, a second one answers false at once.
    // Whoever asks may go meanwhile: what was paid for arrives all the same.
    static engine::Task<bool> Ask(std::string packId);
    static bool IsGoingOn();
};

}  // namespace Kelvane::Orvo
