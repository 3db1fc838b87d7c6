/*
 * Shows the terms of the subscription in one of two roles, depending on whether the question about
 * buying it is open. If so, the purchase button answers that question through UI_Accept, and the
 * waiting purchase goes on from there. If not, a subscriber gets a button that leads to the page
 * for subscriptions.
 */
#include "game/Shop/Views/VIPMonthlySubscription.h"

#include "engine/app/Engine.h"
#include "engine/host/Host.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Start/Configuration.h"
#include "game/Player/Account.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::VIPMonthlySubscription, purchaseButton, unsubscribeButton, cost)
REFLECT_BASE(Kelvane::Orvo::VIPMonthlySubscription, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::VIPMonthlySubscription, ConfirmPurchase, SeeFullTermsOfUse, Unsubscribe, UI_Close)

namespace Kelvane::Orvo {

static ShopDialogView* GetQuestion() { return ViewManager::Instance().GetActiveView<ShopDialogView>(View::ShopDialogVIPView); }

void VIPMonthlySubscription::TransitionIn() {
    // Null without a question or without such a pack. Both buttons depend on it, so they are never
    // shown together.
    const auto pack = GetQuestion() ? Shop::GetShopPackOfId(Shop::SUBSCRIPTION_VIP) : nullptr;
    SetShown(purchaseButton, pack != nullptr);
    const Account* const account = Account::Instance();
    SetShown(unsubscribeButton, !pack && account && account->IsVIP());
    if (cost && pack) cost->Show(*pack);
    BaseView::TransitionIn();
}

void VIPMonthlySubscription::ConfirmPurchase() {
    // Looked up again because the question may have closed since TransitionIn; then the press only
    // closes this screen.
    if (ShopDialogView* const question = GetQuestion()) question->UI_Accept();
    Close();
}

void VIPMonthlySubscription::SeeFullTermsOfUse() { engine::Engine::Get().GetHost().OpenAddress(Configuration::SUBSCRIPTION_TERMS_PAGE); }

void VIPMonthlySubscription::Unsubscribe() {
    // Reports the wish and opens the page; the account is not changed here.
    AnalyticsWrapper::SendEvent("unsubscribeToVIP", {{"unsubscribePlayerLevel", Account::GetPlayerLevel()}});
    engine::Engine::Get().GetHost().OpenAddress(Configuration::SUBSCRIPTIONS_PAGE);
}

}  // namespace Kelvane::Orvo
