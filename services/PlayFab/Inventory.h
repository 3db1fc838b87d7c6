#pragma once
#include <string>

#include "services/PlayFab/Backend.h"

namespace services {

// Puts an item into a player's inventory. `annotation` is the player id of who sent it, or empty.
void Grant(Caller& caller, const std::string& player, const std::string& itemId, const std::string& annotation = {});

}  // namespace services
