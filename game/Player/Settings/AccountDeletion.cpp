/*
 * Leads the player through deleting the account, as one coroutine. It asks in the confirmation
 * view, then either closes that view again or has SystemManager delete the account behind a
 * loading overlay. The same view then shows the outcome, and the game closes once that is read.
 */
#include "game/Player/Settings/AccountDeletion.h"

#include <array>
#include <optional>

#include "engine/core/Format.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Notifications/GameNotificationService.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Shows the outcome and waits for its button. Without a dialog it ends at once, so callers may
// pass null to skip the message.
static engine::Task<> WaitForButton(DeletionChecker* dialog, bool isDeleted) {
    if (!dialog) co_return;
    dialog->ShowSecondStageMessage(isDeleted);
    // Success and failure have a button callback each, and only the one that belongs to the
    // message shown is set.
    Coroutine<> read([&](auto pressed) { (isDeleted ? dialog->OnSuccessProceed : dialog->OnFailureProceed) = pressed; });
    co_await read;  // also when the dialog goes
}

engine::Task<> AccountDeletion::Start() {
    ViewManager& views = ViewManager::Instance();
    // A second call while the question is open does nothing.
    if (views.IsActiveView(View::ConfirmationView)) co_return;
    const std::string playerId = SocialPlatformsManager::GetPlayerPlayfabId();
    Coroutine<bool> choice([](auto answer) {
        ModalPanelsManager::Instance()->RequestImmediateDisplay(
            {.viewID = View::ConfirmationView, .viewParameters = engine::Callback<bool>(answer)});
    });
    co_await choice;
    // A question that ended without an answer counts as a no; the result is read only after
    // success.
    const bool isWanted = choice.HasSucceeded() && choice.SuccessResult();
    if (!isWanted || !SocialPlatformsManager::IsPlayfabConnected()) {
        // After a no the null dialog skips the wait. After a yes without a connection the failure
        // message is shown first, and the game goes on.
        auto read = WaitForButton(isWanted ? views.GetActiveView<DeletionChecker>(View::ConfirmationView) : nullptr, false);
        co_await read;
        ModalPanelsManager::Instance()->CloseDisplay(View::ConfirmationView);
        co_return;
    }

    std::optional<LoadingOverlay> overlay(std::in_place);
    auto deletion = SystemManager::Instance()->TryDeletePlayerAccount(playerId);
    const bool isDeleted = co_await deletion;
    // The overlay has to go before the message, which waits for a press.
    overlay.reset();
    if (isDeleted && GameNotificationService::HasInstance()) {  // else the game is being loaded again, and closes all the same
        const engine::DateTime soon = TimeManager::Instance().GetDateTime() + engine::TimeSpan::FromSeconds(10);
        NotificationData last = NotificationData::Of("pushnotes__playerdeletion_player_was_deleted", NotificationChannel::Event, soon);
        last.description = engine::Format(last.description, playerId);
        GameNotificationService::Instance()->EndWith(last);
    }
    // Looked up only now, since the view may have gone during the deletion; then the game closes
    // without waiting.
    auto read = WaitForButton(views.GetActiveView<DeletionChecker>(View::ConfirmationView), isDeleted);
    co_await read;
    SystemManager::Instance()->CloseGameImmediate();
}

}  // namespace Kelvane::Orvo
