/*
 * Tries to reach the backend on workers, which leave each outcome in a locked control object that
 * the coroutines here poll. A periodic loop starts the tries. A check restarts that loop to get a
 * try at once, waits for its result, then either finishes or shows the retry pop-up and watches it
 * frame by frame. Two flags must be kept apart: threadCheckingDone speaks of one try, checkingDone
 * of a whole check with its pop-up and retries. Initialize has to come first, as the untouched
 * state reads as connected.
 */
#include "game/Core/Start/ConnectionManager.h"

#include <mutex>

#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/core/Workers.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"
#include "services/Web/WebRequests.h"

namespace Kelvane::Orvo {
namespace {

constexpr auto POPUP = View::InternetConnectionCheckView;

// Shared with the workers, of which several may run; the last one to end decides.
class InternetConnectionCheckThreadControl {
public:
    struct Result {
        std::string error;  // of the last try that failed
        bool hasInternetConnection = true;
        bool threadCheckingDone = true;
    };
    // Hands out a copy, so the three fields belong together even if a worker writes right after.
    Result Get() {
        const std::lock_guard guard(lock);
        return result;
    }
    void Reset() {
        const std::lock_guard guard(lock);
        result = {};
    }
    // Clears only the done flag: until the new try ends, readers still see the connection state
    // and error of the one before.
    void Begin() {
        const std::lock_guard guard(lock);
        result.threadCheckingDone = false;
    }
    void ConfirmInternetConnection() {
        const std::lock_guard guard(lock);
        result.hasInternetConnection = result.threadCheckingDone = true;
    }
    void HandleNoInternetError(const std::string& address) {
        const std::lock_guard guard(lock);
        result = {"Could not access URL \"" + address + "\".", false, true};
    }

private:
    std::mutex lock;
    Result result;
};

struct Watcher {
    bool checkingDone = true;  // no check runs
    // Workers hold a share of this too, so one that outlasts the periodic task still has a valid
    // object to write to.
    std::shared_ptr<InternetConnectionCheckThreadControl> threadControl = std::make_shared<InternetConnectionCheckThreadControl>();
    engine::TaskHandle internetCheckingCoroutine;  // the periodic one
    engine::TaskHandle connectionCheck;
    std::string dialogMessageId;
    bool wasCovered = false;  // by the waiting picture, when the check began
    bool retry = false;       // the running check is to try again
    // Set by DelayCheckForInternetConnection and cleared only in OnConnected; it holds back new
    // checks, not the periodic tries.
    bool delayNotification = false;
};
engine::PerRun<Watcher> watcher;

// Runs on a worker. Any answer counts as a connection, a refusal too.
void RunInternetConnectionCheck(InternetConnectionCheckThreadControl& control, services::WebRequests& web, const std::string& address) {
    engine::Log("[ConnectionManager] Testing Internet connection to URL \"" + address + "\"");
    // Starts as NoAnswer, so a request that ends without setting an outcome counts as no
    // connection.
    services::WebOutcome outcome = services::WebOutcome::NoAnswer;
    engine::Guarded("the connection check", [&] { outcome = web.Get(address); });
    if (outcome == services::WebOutcome::ErrorStatus)
        engine::LogWarning("[ConnectionManager] Testing Internet connection results => \"ProtocolError\".");
    if (outcome == services::WebOutcome::NoAnswer)
        control.HandleNoInternetError(address);
    else
        control.ConfirmInternetConnection();
}

// One that waits behind another pop-up is there too.
bool IsPopupOpen() {
    const ModalPanelsManager* const popups = ModalPanelsManager::Instance();
    return popups && popups->IsRequested(POPUP);
}

void ClosePopup() {
    ModalPanelsManager* const popups = ModalPanelsManager::Instance();
    if (popups) popups->CloseDisplay(POPUP);
}

// Until there is a connection, or the pop-up comes again.
engine::Task<> CoverRetry() {
    const LoadingOverlay overlay;
    co_await engine::Until([] { return watcher->checkingDone || IsPopupOpen(); });
}

}  // namespace

// ---- The watcher

void ConnectionManager::Initialize() {
    engine::Log("ConnectionManager - initializing internet connection check system");
    // Frees the way for a new check. An older one still watching its pop-up leaves its inner loop
    // and only waits for the pop-up to close.
    watcher->checkingDone = true;
    watcher->threadControl->Reset();
    RestartPeriodicChecks();
    engine::Log("ConnectionManager - internet connection check system initialized");
}

void ConnectionManager::Shutdown() {
    engine::Log("ConnectionManager - shutting down internet connection check system");
    // Ends the periodic loop only; a worker that is already running still writes its result.
    watcher->internetCheckingCoroutine.Stop();
}

// The loop tries before it first sleeps, so a restart means a try now and a full interval until
// the next.
void ConnectionManager::RestartPeriodicChecks() {
    watcher->internetCheckingCoroutine.Stop();
    watcher->internetCheckingCoroutine = engine::StartTask(InternetCheckCoroutine());
}

engine::Task<> ConnectionManager::InternetCheckCoroutine() {
    const float minutes = SimulationParameters::GetInternetConnectionCheckTimeInMinutes();
    while (true) {
        const auto control = watcher->threadControl;
        // Has to happen here and not on the worker: otherwise HasResult() could still answer true
        // for the previous try while the new one waits for a thread.
        control->Begin();
        engine::Workers::Run(
            [control, &web = services::WebRequests::Instance(), address = services::PlayFabClientAPI::Instance().Settings().BaseAddress] {
                RunInternetConnectionCheck(*control, web, address);
            });
        // An interval of 5 minutes gives 300 seconds; zero or a negative one falls back to 60
        // seconds, so the loop can't spin.
        co_await engine::Seconds(minutes > 0 ? minutes * 60 : 60);
    }
}

bool ConnectionManager::GetLastInternetConnectionCheckResult(std::string& errorMessage) {
    const auto result = watcher->threadControl->Get();
    // Filled on success too, and possibly with the text of an earlier failure, since a confirmed
    // connection leaves the error as it was. It means something only when the answer is false.
    errorMessage = result.error;
    return result.hasInternetConnection;
}

bool ConnectionManager::HasResult() { return watcher->threadControl->Get().threadCheckingDone; }

// ---- One check

bool ConnectionManager::CheckingDone() { return watcher->checkingDone; }
bool ConnectionManager::CanStartChecking() { return watcher->checkingDone && !watcher->delayNotification; }

bool ConnectionManager::StartCheckForInternetConnection(const std::string& messageId) {
    if (!CanStartChecking()) return false;
    BeginCheck(messageId);
    return true;
}

void ConnectionManager::DelayCheckForInternetConnection() { watcher->delayNotification = true; }
bool ConnectionManager::NotificationIsDelayed() { return watcher->delayNotification; }

// Goes past CanStartChecking(), which refuses while checks are held back. The hold stays on if
// this check fails, and nothing happens if none was set.
void ConnectionManager::ResumeDelayedCheckForInternetConnection(const std::string& messageId) {
    if (watcher->delayNotification && watcher->checkingDone) BeginCheck(messageId);
}

// One from before a stay in the background may still watch its pop-up: the new one takes that over.
void ConnectionManager::BeginCheck(const std::string& messageId) {
    watcher->connectionCheck.Stop();
    watcher->connectionCheck = engine::StartTask(CheckForInternetConnection(messageId));
}

// The key is taken by value because the coroutine outlives the caller's string, and because the
// retry button passes in dialogMessageId itself, which is assigned here.
engine::Task<> ConnectionManager::CheckForInternetConnection(std::string messageId) {
    watcher->dialogMessageId = messageId;
    watcher->wasCovered = ViewManager::Instance().IsActiveView(View::OverlayLoadingView);
    // Lets the first round in. After a failed try the button sets it again for another round;
    // otherwise the loop ends.
    watcher->retry = true;
    while (watcher->retry) {
        watcher->checkingDone = false;
        RestartPeriodicChecks();
        // Gives up at least one frame before looking at the result, then looks once a frame.
        do co_await engine::NextFrame();
        while (!HasResult());
        watcher->retry = false;
        if (watcher->threadControl->Get().hasInternetConnection)
            OnConnected();
        else
            ShowRetryPopup();
        // Closed by anything but its button, the pop-up ends the check without a connection.
        while (!watcher->checkingDone && !watcher->retry) {
            if (IsPopupOpen())
                co_await engine::NextFrame();
            else
                watcher->checkingDone = true;
        }
        // The old pop-up must be gone before another round, because ShowRetryPopup shows nothing
        // new while one is still requested.
        co_await engine::Until([] { return !IsPopupOpen(); });
    }
}

void ConnectionManager::OnConnected() {
    watcher->delayNotification = false;
    watcher->checkingDone = true;
    ClosePopup();
    // Goes by what was on screen when the check began, not by what is active now.
    if (watcher->wasCovered) LoadingOverlay::Return();
}

void ConnectionManager::ShowRetryPopup() {
    const std::string& messageId = watcher->dialogMessageId;
    const auto dialog =
        GameDialog::Notice("popup__retry_connection__title", messageId.empty() ? "popup__retry_connection__message" : messageId,
                           &ConnectionManager::UI_ReconnectButtonPressed, "generic__retry");
    // A pop-up left by an earlier check, shown or queued, is kept and watched by this one instead
    // of being doubled.
    if (!IsPopupOpen()) dialog->Show(POPUP);
}

void ConnectionManager::UI_ReconnectButtonPressed(const engine::Data&, GameDialogView*) {
    // Tells the waiting check that the button closed the pop-up; without it the closing would
    // count as giving up.
    watcher->retry = true;
    ClosePopup();
    // The pop-up had to wait for another one, and its check has ended since.
    if (!watcher->connectionCheck.IsRunning()) BeginCheck(watcher->dialogMessageId);
    // Comes last because the cover goes as soon as checkingDone holds, and a newly begun check has
    // to clear that first.
    engine::StartTask(CoverRetry());
}

// ---- The start of the game

engine::Task<> ConnectionManager::UntilCanStartChecking() { co_await engine::Until(&CanStartChecking); }

engine::Task<> ConnectionManager::ObtainInternetConnectionOrClose(std::string errorTitle) {
    auto ready = UntilCanStartChecking();
    co_await ready;
    // No check is begun here: the result comes from the periodic loop, whose first try may still
    // be running.
    co_await engine::Until([] { return CheckingDone() && HasResult(); });
    std::string error;
    if (GetLastInternetConnectionCheckResult(error)) co_return;
    if (SystemManager* const system = SystemManager::Instance()) system->CloseGame(errorTitle, error);
    // Keeps the caller from going on with the start while the game closes.
    co_await engine::Until([] { return false; });
}

}  // namespace Kelvane::Orvo
