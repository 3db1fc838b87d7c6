/*
 * Shows the mall's offers, the countdown to the next ones and the player's money, or a panel for
 * players who cannot buy. OnStarted settles which of the two it is, and the offers are touched
 * only if the mall exists and the player is a member. From there ShowOffers redraws slots, reroll
 * price and countdown after a daily draw or a reroll, while wallet events redraw just the money.
 */
#include "game/Corporations/Mall/CorpMallView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Mall/CorpMall.h"
#include "game/Corporations/Mall/CorpMallCardContainer.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpMallView, cards, resetTimer, refreshButton, refreshCost, corpCoins, tickets, parkValue, noCorporationPanel)
REFLECT_BASE(CorpMallView, CorpView)
REFLECT_OPERATIONS(CorpMallView, UI_Refresh, UI_GoToCorp)

void CorpMallView::OnStarted() {
    const bool mayBuy = CorpMall::HasInstance() && CorporationManager::Instance()->IsMember();
    SetShown(noCorporationPanel, !mayBuy);
    SetShown(resetTimer, mayBuy);
    SetShown(refreshButton, mayBuy);
    ShowMoney();
    if (!mayBuy) return;
    EventSystem::Register<WalletEvents>(this);
    if (resetTimer) resetTimer->onOver.Add({this, &CorpMallView::StartDay});
    // Draws first if a new day has begun, so that ShowOffers finds the current cards. They appear
    // without turning, as nothing older was on show.
    CorpMall::Instance()->HasBeenDailyReset();
    ShowOffers(false);
}
void CorpMallView::OnDisabled() { EventSystem::UnregisterFromAll(this); }

// The draw happens before ShowOffers runs, as its argument. If the countdown ends but no draw was
// due, the cards stay unturned and the countdown is set again from the time left.
void CorpMallView::StartDay() { ShowOffers(CorpMall::Instance()->HasBeenDailyReset()); }

void CorpMallView::ShowOffers(bool turnsCards) {
    const CorpMall& mall = *CorpMall::Instance();
    if (cards) {
        const auto places = cards->Resize<CorpMallCardContainer>(mall.Slots().size());
        for (size_t slot = 0; slot < places.size(); ++slot) places[slot]->Show(slot, turnsCards);
    }
    const int32_t cost = mall.GetRerollCost();
    // Without a price above 0 there is no reroll button.
    SetShown(refreshButton, cost > 0);
    SetText(refreshCost, Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, cost))));
    // The countdown wants a point in time, so the time left is added to the present one.
    if (resetTimer) resetTimer->CountTo(TimeManager::Instance().GetDateTime() + mall.GetTimeLeftBeforeDailyReset());
}

void CorpMallView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // The park value is written along with the money, but no event here follows it alone.
    if (gameEvent == WalletEvents::HardCurrencyChanged || gameEvent == WalletEvents::CorpCoinsChanged) ShowMoney();
}
void CorpMallView::ShowMoney() {
    const Wallet& wallet = *Wallet::Instance();
    const Localization& texts = *Localization::Instance();
    SetText(corpCoins, texts.StringFormatGameCurrency(wallet.GetCorpCoins()));
    SetText(tickets, texts.StringFormatGameCurrency(wallet.GetHardCurrency()));
    SetText(parkValue, texts.StringFormatFloorParkValue(CorpSearchIndex::GetPlayer().ParkValue));
}

void CorpMallView::UI_Refresh() {
    const auto reroll = [this](const engine::Data&, GameDialogView*) {
        // Reroll works out the price and charges it when the player says yes; the cost below is
        // only the question's text. If the wallet does not pay, the old cards stay as they are.
        if (CorpMall::Instance()->Reroll()) ShowOffers(true);
    };
    const auto question = GameDialog::Notice("view__mall_landmark__confirm_reroll_title", "view__clan__mall_reroll", {this, reroll},
                                             "view__mall_landmark__refresh__button");
    question->closeButtonEnabled = question->ticketIconEnabled = true;
    question->cost = std::to_string(CorpMall::Instance()->GetRerollCost());
    question->Show();
}

void CorpMallView::UI_GoToCorp() {
    UI_CloseView();
    CorpUIManager::OpenCorp();
}

}  // namespace Kelvane::Orvo
