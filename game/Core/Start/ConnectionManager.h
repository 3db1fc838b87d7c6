#pragma once
#include <string>

#include "engine/core/Data.h"
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

class GameDialogView;

// Knows whether the device reaches the game's backend. A worker tries it every few minutes and whenever a check begins. A check that finds
// no connection shows a pop-up that only a new try can close.
class ConnectionManager {
public:
    static void Initialize();  // at the start and at each return from the background
    static void Shutdown();

    // What the last try found; `errorMessage` tells why there is none. True before the first try has ended.
    static bool GetLastInternetConnectionCheckResult(std::string& errorMessage);
    static bool HasResult();  // no try runs

    // Begins a check unless one runs or they are held back; answers whether it began. It is over once CheckingDone() holds again.
    // `messageId` is the key of the pop-up's text; empty: the usual one.
    static bool StartCheckForInternetConnection(const std::string& messageId);
    static bool CanStartChecking();
    static bool CheckingDone();

    // Holds checks back, as while a mini-game is played, until one that is resumed finds a connection.
    static void DelayCheckForInternetConnection();
    static void ResumeDelayedCheckForInternetConnection(const std::string& messageId);
    static bool NotificationIsDelayed();

    static engine::Task<> UntilCanStartChecking();
    // For the start: ends once a connection is known, or closes the game and never ends.
    static engine::Task<> ObtainInternetConnectionOrClose(std::string errorTitle);

    // The pop-up's button.
    static void UI_ReconnectButtonPressed(const engine::Data& data, GameDialogView* gameDialogView);

private:
    static void RestartPeriodicChecks();
    static engine::Task<> InternetCheckCoroutine();
    static void BeginCheck(const std::string& messageId);
    static engine::Task<> CheckForInternetConnection(std::string messageId);
    static void OnConnected();
    static void ShowRetryPopup();
};

}  // namespace Kelvane::Orvo
