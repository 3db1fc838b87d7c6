/*
 * Adds cheats that give coins, tickets and XP, renew the missions, build the small park and reset
 * a cooldown of the visitors' thoughts. Making the list touches none of these systems; each is
 * looked up when its cheat is pressed.
 */
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/DebugTools/Cheats.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Missions/MissionManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

static const bool money = Cheats::Add([]() -> std::vector<Cheat> {
    return {
        {"Money", "A million coins", [](const std::string&) { Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 1'000'000); }},
        {"Money", "1000 tickets", [](const std::string&) { Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 1000); }},
        {"Player", "1000 XP", [](const std::string&) { Account::Instance()->AddXP(1000); }},
        {"Missions", "New ones",
         [](const std::string&) {
             // The cheat is listed even while there is no MissionManager; pressed then, it does
             // nothing.
             if (MissionManager::HasInstance()) MissionManager::Instance()->RegenerateMissions();
         }},
        {"Park", "A small park", [](const std::string&) { ParkBuilder::BuildSmallPark(); }},
        {"Park", "Experts are news again", [](const std::string&) { PeepsThoughtsDisplayManager::DebugResetSeasonalAndExpertCooldown(); }}};
});

}  // namespace Kelvane::Orvo
