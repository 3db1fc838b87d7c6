/*
 * Gives the corporation screens their shared ways to ask for a confirmation, show a short message
 * and make a button look refused.
 */
#include "game/Corporations/Views/CorpView.h"

#include "engine/scene/SceneObject.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

REFLECT(CorpView)
REFLECT_BASE(CorpView, QuestionView)

void CorpView::Confirm(const std::string& title, std::string message, engine::Callback<> onAccepted) {
    const auto dialog = engine::Make<GameDialog>(std::move(message));
    dialog->title = Localized(title);
    dialog->acceptButtonString = Localized("generic__yes");
    // The action is copied into the callback, because the player answers after Confirm has
    // returned. Nothing is attached to a refusal, so onAccepted then isn't run.
    dialog->acceptButtonCallback = {this, [onAccepted](const engine::Data&, GameDialogView*) { onAccepted(); }};
    dialog->Show();
}

void CorpView::Tell(const std::string& key, const std::string& value) {
    GameWarningMessageView::ShowGameWarningMessage(Localization::Instance()->GetFormatted(key, value), GameWarningMessageType::Normal);
}

void CorpView::ShowRefused(const engine::Component* button, bool isRefused) {
    // A null button is passed over, so a screen without it can call this all the same.
    if (button) ButtonUtils::ShowOff(button->Host(), isRefused);
}

}  // namespace Kelvane::Orvo
