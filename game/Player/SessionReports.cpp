/*
 * Sends what is known about a session to PlayFab and to the analytics. The version event goes to
 * PlayFab, and one of two callbacks then tells the analytics how that went. Entering a park sends
 * up to three groups in a fixed order: the events due before a first load is noted, a snapshot of
 * account, wallet and park, and the save files found damaged.
 */
#include "game/Player/SessionReports.h"

#include "engine/app/Engine.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Social/SignIn/SignInNetworks.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

void SessionReports::SendGameVersionEvent() {
    const std::string& version = engine::Engine::Get().GetHost().GetDevice().applicationVersion;
    // Returns without waiting for the answer: exactly one outcome is meant for each callback,
    // success as an online response and failure with PlayFab's own message added.
    services::PlayFabClientAPI::Instance().WritePlayerEvent(
        {"player_loaded_game", {{"GameVersion", version}}}, {[](const services::WriteEventResponse&) {
            AnalyticsWrapper::SendOnlineResponse(OnlineCall::SendGameVersion, true, "Sent Game Version Successful");
        }},
        {[](const services::PlayFabError& error) {
            AnalyticsEvent::PlayfabCallFailure(OnlineCall::SendGameVersion, &error,
                                               "Event about game version not sent, error: " + error.ErrorMessage);
        }});
}

// ---- A park is entered

// Only who was a VIP has ever had the VIPs' monthly pack.
const char* SessionReports::GetVIPStatus() {
    // The account must exist by now. SendParkLaunch calls this only after SendParkEnteredAnalytics
    // has checked for it.
    const Account& account = *Account::Instance();
    // Being a VIP now comes first, whatever VIPCard holds. For the others, an empty VIPCard gives
    // "Not VIP" and anything in it "Previous VIP".
    return account.IsVIP() ? "VIP" : account.GetRecord().VIPCard.empty() ? "Not VIP" : "Previous VIP";
}

static void SendParkLaunch(const Account& account, const Wallet& wallet, const Park& park) {
    AnalyticsWrapper::SendEvent("parkLaunch", {{"softCurrency", wallet.GetSoftCurrency()},
                                               {"hardCurrency", wallet.GetHardCurrency()},
                                               {"heartCurrency", static_cast<int32_t>(wallet.GetHeartCurrency())},
                                               {"peepCount", ParkManager::GetCurrentPeepCount()},
                                               {"parkItemCount", static_cast<int32_t>(park.GetParkEntities().size())},
                                               {"emptySpace", World::Instance()->EmptyTilesAmount()},
                                               {"parkLaunchPlayerLevel", account.playerLevel},
                                               {"parkLaunchVIPStatus", SessionReports::GetVIPStatus()},
                                               {"fameCurrency", wallet.GetFameCurrency()},
                                               {"parkLaunchParkContext", SystemManager::Instance()->CurrentGameStatus()}});
}

// Damaged files are found before anything can be sent.
static void SendCorruptSaveFileEvents() {
    // A copy, because the list is emptied before the sending starts. What gets registered while
    // the loop runs stays for the next call.
    const auto found = AnalyticsWrapper::CorruptedSaveEvents();
    AnalyticsWrapper::ClearRegisteredCorruptedSaveEvents();
    for (const auto& [file, kind] : found) AnalyticsWrapper::SendCorruptedSaveEvent(file, kind);
}

void SessionReports::SendParkEnteredAnalytics() {
    // The flag is only read here, so both reports go out on each call until it is set elsewhere.
    if (!SocialPlatformsManager::Instance()->hasLoadedAtLeastOnce) {
        AnalyticsWrapper::SendEvent("parkGeneration");
        SignInNetworks::Instance().ReportConnections();
    }
    const Account* const account = Account::Instance();
    const Wallet* const wallet = Wallet::Instance();
    const Park* const park = Park::Instance();
    // Without one of the three there is no launch event, but damaged files are still reported.
    if (account && wallet && park) SendParkLaunch(*account, *wallet, *park);
    SendCorruptSaveFileEvents();
}

}  // namespace Kelvane::Orvo
