/*
 * Offers a player the two ways into a corporation, and tests at the press whether the chosen one
 * is open. OnStarted fills in the price, the balance and the level lock once. UI_Create and
 * UI_Join both pass the reason against them through IsRefused, which tells the player and says
 * whether to stop. Founding closes this screen before the next opens, while joining leaves it open
 * beneath the search.
 */
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/CreateCorpView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpCreateOrJoinDialogView, createButton, joinACorpButton, corpCreationCost, txtTickets, corpCreationLock)
REFLECT_BASE(CorpCreateOrJoinDialogView, CorpView)
REFLECT_OPERATIONS(CorpCreateOrJoinDialogView, UI_Create, UI_Join)

void CorpCreateOrJoinDialogView::OnStarted() {
    const CorpDetailsData& details = CorporationManager::Instance()->Rules().details;
    const Localization& texts = *Localization::Instance();
    SetShown(corpCreationLock, Account::GetPlayerLevel() < details.corpCreationMinLevel);
    // A negative cost counts as 0 before the cast, since -1 would turn into a huge unsigned
    // number. UI_Create does the same, so the price shown and the price tested agree.
    SetText(corpCreationCost, texts.StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, details.costToCreate))));
    SetText(txtTickets, texts.StringFormatGameCurrency(Wallet::Instance()->GetHardCurrency()));
}

// Also for one who has come into a corporation while this was open.
bool CorpCreateOrJoinDialogView::IsRefused(MaybeRefused why) {
    if (!why) return false;
    CorpRefusals::Show(*why);
    // Both ways are closed to a member, so the screen goes too; after other refusals it stays for
    // another try.
    if (why == CorpRefusal::InCorporation) UI_CloseView();
    return true;
}

void CorpCreateOrJoinDialogView::UI_Create() {
    if (IsRefused(CorpMembership::WhyNotFound())) return;
    const CorpDetailsData& details = CorporationManager::Instance()->Rules().details;
    // This comes before the screen is closed, so a player who is short still has it open.
    if (!Wallet::Instance()->HasEnough(details.currencyToCreate, static_cast<uint64_t>(std::max(0, details.costToCreate)),
                                       Wallet::IfShort::OfferMore))
        return;
    UI_CloseView();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CreateCorpView});
}

void CorpCreateOrJoinDialogView::UI_Join() {
    if (IsRefused(CorpMembership::WhyNotJoin())) return;
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpSearchView});
}

}  // namespace Kelvane::Orvo
