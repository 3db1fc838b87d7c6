/*
 * Lets the player fill in a form and founds a corporation from it. Each change of the form
 * refreshes the look of the button, but the press checks the form again before anything is sent.
 * There are two ways out: OnFounded closes at once, while the player's own closing goes through a
 * confirmation and back to the dialog for creating or joining.
 */
#include "game/Corporations/Views/CreateCorpView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpForm.h"
#include "game/L10N/Localization.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CreateCorpView, corpForm, createButton, corpCreationCost)
REFLECT_BASE(CreateCorpView, CorpView)
REFLECT_OPERATIONS(CreateCorpView, UI_CreateCorp)

void CreateCorpView::OnStarted() {
    corpForm->ShowNew();
    corpForm->onChanged.Add({this, &CreateCorpView::RefreshButton});
    const int32_t cost = CorporationManager::Instance()->Rules().details.costToCreate;
    // A negative cost is raised to 0 before the cast, which would otherwise make a huge amount of
    // it.
    SetText(corpCreationCost, Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, cost))));
    RefreshButton();
}

void CreateCorpView::RefreshButton() { ShowRefused(createButton, corpForm->WhyNotSend().has_value()); }

void CreateCorpView::UI_CreateCorp() {
    // The button can be pressed even when it looks refused, so this is what keeps a bad form from
    // being sent.
    if (const MaybeRefused why = corpForm->Check()) return CorpRefusals::Show(*why);
    CorpMembership::Found(corpForm->GetData(), Ask({this, &CreateCorpView::OnFounded}));
}

void CreateCorpView::OnFounded() {
    Tell("view__clan__message__corp_created", corpForm->GetData().CorpName);
    // The base's version is named on purpose: this class's own would ask whether to cancel what
    // has just been founded.
    CorpView::UI_CloseView();
    EventSystem::Dispatch<TutorialEvent::Tutorial>("PlayerJoinedACorp");
}

void CreateCorpView::UI_CloseView() {
    const auto cancel = [this] {
        AnalyticsWrapper::SendEvent("corpCreationCancel");
        // Calling this class's own version here would only ask the same question again.
        CorpView::UI_CloseView();
        CorpUIManager::CreateOrJoinCorp();
    };
    Confirm("view__clan__title__cancel_creation", Localized("view__clan__desc__cancel_creation"), {this, cancel});
}

}  // namespace Kelvane::Orvo
