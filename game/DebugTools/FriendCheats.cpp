/*
 * Fetches the top of the global ranking for the player's level and sends friend requests down that
 * list until the room is used up. The answer arrives in AskToBeFriends, which ends with a notice
 * of how many were asked.
 */
#include "engine/core/Format.h"
#include "game/DebugTools/Cheats.h"
#include "game/Player/Account.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/ParkRanking.h"
#include "game/ViewManager/GameDialog.h"

namespace Kelvane::Orvo {

static void AskToBeFriends(const Leaderboard& players) {
    Friends& friends = *Friends::Instance();
    // Sent requests take up room as well: with 50 allowed and 47 friends and requests, 3 more can
    // be asked.
    const int32_t room = friends.GetMaximumFriendsAllowed() - friends.GetTotalOfFriendsAndSentRequests();
    int32_t asked = 0;
    for (const LeaderboardEntry& player : players.entries) {
        // A player who can't be added is passed over without using up room.
        if (asked >= room || friends.WhyNotAdd(player.playerId) != FriendCodeErrors::NoError) continue;
        friends.Add(player.playerId, {});
        ++asked;
    }
    GameDialog::Notice("Friends", engine::Format("{0} players were asked. There was room for {1}.", asked, room))->Show();
}

// The neighbours answer when they next look in.
static const bool friends = Cheats::Add([]() -> std::vector<Cheat> {
    // Without Friends the cheat is left out of the list.
    if (!Friends::HasInstance()) return {};
    return {{"Friends", "Ask the best players", [](const std::string&) {
                 const std::string statistic = ParkRanking::GetStatistic(ParkRanking::Board::Global, Account::GetPlayerLevel());
                 Leaderboards::GetTop({.statistic = statistic}, {{Friends::Instance(), &AskToBeFriends}, {}});
             }}};
});

}  // namespace Kelvane::Orvo
