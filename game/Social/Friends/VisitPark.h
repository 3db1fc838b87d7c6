#pragma once
#include <cstdint>
#include <string>

namespace Kelvane::Orvo {

// Visits to the parks of others. Nobody can be visited: no other player's park is to be had. Screens hide their button for it; whoever asks
// all the same is told.
class VisitPark {
public:
    static bool CanVisitFriendPark() { return false; }
    static void VisitPlayerPark(const std::string& playerId);
    static const std::string& GetVisitedPlayerId();  // for the HUD of a visit; empty: none
    static void RequestEndFriendParkVisit();         // back to the player's own park
};

}  // namespace Kelvane::Orvo
