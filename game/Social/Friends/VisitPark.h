#pragma once
#include <string>

namespace Kelvane::Orvo {

// Visits to the parks of others. Nobody can be visited: no other player's park is to be had. Screens hide their button for it; whoever asks
// all the same is told.
class VisitPark {
public:
    static bool CanVisitFriendPark() { return false; }
    static void VisitPlayerPark(const std::string& playerId);
    static void RequestEndFriendParkVisit();  // back to the player's own park
};

}  // namespace Kelvane::Orvo
