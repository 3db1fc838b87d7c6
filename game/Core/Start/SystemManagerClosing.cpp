// The dialogs after which the game can only close or load again.
#include "engine/app/Engine.h"
#include "game/Analytics/AnalyticsSuperParameterProvider.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/Configuration.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr int LEAST_MEMORY_IN_MEGABYTES = 512;

// An empty part brings no blank line with it: "A" and "" give "A", while "A" and "B" are set apart
// by one. Two empty parts give an empty text.
std::string WithBlankLine(const std::string& above, const std::string& below) {
    return above.empty() ? below : below.empty() ? above : above + "\n\n" + below;
}

}  // namespace

// The lambda drops the dialog's two arguments and holds its own copy of onAccepted, which is still
// there when the player answers after this call has returned.
void SystemManager::ShowBlockingDialog(const std::string& title, const std::string& message, engine::Callback<> onAccepted) {
    GameDialog::Notice(title, message, {this, [onAccepted](const engine::Data&, GameDialogView*) { onAccepted(); }})->Show();
}

void SystemManager::CloseGame(const std::string& message, const std::string& info, const std::string& title,
                              const std::string& errorMessage) {
    const std::string reason = Localized(message);
    // The log and the report come before the test for a canvas, so they are written also when the
    // game quits without a dialog.
    DebugTools::LogError("The game has to close: " + reason + " (" + info + ")");
    AnalyticsWrapper::SendGameError(GameErrorCode::Unknown, "CloseGame() was called:\n" + reason + " " + info);
    if (!ViewManager::Instance().HasCanvas()) return engine::Engine::Get().Quit();  // nothing can be shown yet
    // With the reason "A", the error message "B" and no text for the info, the dialog says "A", a
    // blank line and "B". The info is localized here, while the log has it as it was passed.
    ShowBlockingDialog(title, WithBlankLine(WithBlankLine(reason, Localized(errorMessage)), Localized(info)),
                       {this, [] { engine::Engine::Get().Quit(); }});
}

// The message takes the place of CloseGame's general error text, not of its reason.
void SystemManager::CloseGameWithTitleMessage(const std::string& title, const std::string& message) { CloseGame({}, {}, title, message); }

void SystemManager::CloseGameImmediate(const std::string& errorMessage) {
    AnalyticsWrapper::SendGameError(GameErrorCode::Unknown,
                                    "CloseGameImmediate() was called (error = \"" + (errorMessage.empty() ? "empty" : errorMessage) + "\"");
    engine::Engine::Get().Quit();
}

void SystemManager::ShowRestartDialog() {
    // The button leads to ReloadGame and not to Quit. The constructor hands this method to the
    // SaveManager as a callback.
    ShowBlockingDialog("error_saving_title", "error_saving_desc", {this, &SystemManager::ReloadGame});
}

bool SystemManager::HasSufficientMemoryQuitIfNot() {
    // The result runs against the name: 512 megabytes give false, 511 give true. With true the
    // dialog may still be open, so the caller must not go on starting the game.
    if (engine::Engine::Get().GetHost().GetDevice().memoryMegabytes >= LEAST_MEMORY_IN_MEGABYTES) return false;
    AnalyticsSuperParameterProvider::StartAnalytics("NOT-ENOUGH-MEMORY");  // nobody will log in
    AnalyticsWrapper::ForceSendEvent("lowMemoryPopup");
    const auto openStore = [](const engine::Data&, GameDialogView*) {
        engine::Engine::Get().GetHost().OpenAddress(Configuration::SIBLING_STORE_PAGE);
        engine::Engine::Get().Quit();
    };
    const auto dialog = GameDialog::Notice("popup__low_end_device__title", "popup__low_end_device__message", {this, openStore});
    // The close button quits as well, so neither button leads back into the game.
    dialog->closeButtonEnabled = true;
    dialog->closeButtonCallback = {this, [](const engine::Data&) { engine::Engine::Get().Quit(); }};
    dialog->Show(View::InternetConnectionCheckView);
    return true;
}

}  // namespace Kelvane::Orvo
