#include "game/Corporations/Views/CorpView.h"

#include "engine/scene/SceneObject.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Social/Mailbox/MailboxView.h"
#include "game/Social/Views/SocialView.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpView)
REFLECT_BASE(CorpView, QuestionView)

void CorpView::TransitionIn() {
    QuestionView::TransitionIn();
    SoundManager::Play(&SoundBank::MenuOpen);
}

REFLECT(CorpSheet)
REFLECT_BASE(CorpSheet, CorpView)

void CorpSheet::TransitionIn() {
    CorpView::TransitionIn();
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToEmptyView);
}

void CorpSheet::TransitionOut(ViewTransitionComplete onOutComplete) {
    CorpView::TransitionOut(std::move(onOutComplete));
    const ViewManager& views = ViewManager::Instance();
    for (const int32_t sheet : {View::ViewCorpView, View::CorpSearchView, View::MailboxView, View::SocialView})
        if (sheet != viewID() && views.IsActiveView(sheet)) return;  // one lay over the other
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
}

void CorpView::Confirm(const std::string& title, std::string message, engine::Callback<> onAccepted) {
    const auto dialog = engine::Make<GameDialog>(std::move(message));
    dialog->title = Localized(title);
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->acceptButtonCallback = {this, [onAccepted](const engine::Data&, GameDialogView*) { onAccepted(); }};
    dialog->Show();
}

void CorpView::Tell(const std::string& key, const std::string& value) {
    GameWarningMessageView::ShowGameWarningMessage(Localization::Instance()->GetFormatted(key, value), GameWarningMessageType::Normal);
}

void CorpView::ShowRefused(const engine::Component* button, bool isRefused) {
    if (button) ButtonUtils::ApplyGrayscaleToChildImages(button->Host(), isRefused);
}

}  // namespace Kelvane::Orvo
