/*
 * Edits the data of the player's own corporation in a form and closes once the change is accepted.
 * If the form reports on opening that its texts must be replaced, the close button and the back
 * button are both out of use until a save succeeds. Losing the corporation closes the screen in
 * any case.
 */
#include "game/Corporations/Views/EditCorpView.h"

#include "engine/ui/Button.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpForm.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(EditCorpView, corpForm, saveButton)
REFLECT_BASE(EditCorpView, CorpView)
REFLECT_OPERATIONS(EditCorpView, UI_EditCorp)

void EditCorpView::OnStarted() {
    CorporationManager& corporations = *CorporationManager::Instance();
    corporations.onOwnChanged.Add({this, &EditCorpView::CloseIfGone});
    corpForm->onChanged.Add({this, &EditCorpView::RefreshButton});
    // Own is tested first, since there may be no corporation left to read the data from.
    mustReplaceTexts = corporations.Own() && corpForm->ShowExisting(corporations.Own()->data);
    SetShown(closeButton, !mustReplaceTexts);
    RefreshButton();
    // The subscription tells of later changes only, so a corporation that was gone before the
    // screen opened is noticed here.
    CloseIfGone();
}

// The player was sent away meanwhile.
void EditCorpView::CloseIfGone() {
    if (!CorporationManager::Instance()->Own()) Close();
}

void EditCorpView::OnBackButtonPressedCallBack() {
    if (!mustReplaceTexts) UI_CloseView();
}

void EditCorpView::RefreshButton() { ShowRefused(saveButton, corpForm->WhyNotSend().has_value()); }

void EditCorpView::UI_EditCorp() {
    if (const MaybeRefused why = corpForm->Check()) return CorpRefusals::Show(*why);
    // Success closes the screen directly, even where mustReplaceTexts holds back the back button.
    CorpMembership::Edit(corpForm->GetData(), Ask({this, &EditCorpView::UI_CloseView}));
}

}  // namespace Kelvane::Orvo
