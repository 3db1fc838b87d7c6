#pragma once
#include <string>
#include <vector>

#include "engine/core/Reply.h"
#include "engine/core/Task.h"
#include "game/Social/Gifts/Gift.h"

namespace services {
struct ItemInstance;
}

namespace Kelvane::Orvo {

// Gifts between players, and from the game's makers. The backend brings them as items of the player's inventory.
class Gifts {
public:
    // Sends a friend a pack of cards. It is paid for once the backend has taken it, also when the screen has closed meanwhile. Who is short
    // of money is led to the shop, and hears a failure.
    static void Send(const std::string& playerId, engine::Reply<> reply);

    // Opens the screen of gifts for these items, if there is anything in them, and ends when it has closed. What the makers have given to
    // this one player is among them.
    static engine::Task<> ShowReceived(std::vector<services::ItemInstance> items);
    // All of it is the player's when the call returns, once for each gift even if answers are lost, and one recap shows it.
    static void Open(const std::vector<Gift>& gifts);

private:
    // Without those that bring nothing any more, which are used up. Of several from one sender the others wait for the next time.
    static engine::Task<std::vector<Gift>> Read(std::vector<services::ItemInstance> items);
    static engine::Task<Gift> ReadCustomGift();  // it stands in the player's data, not in the inventory
};

}  // namespace Kelvane::Orvo
