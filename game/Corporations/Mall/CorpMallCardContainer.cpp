/*
 * Shows one slot of the mall and handles the press on its button. Show picks the slot and decides
 * on card, which stays null for a locked or empty slot and steers the rest: Refresh hides the
 * button without it and a press does nothing. A press leads to a purchase, a refill question or a
 * hint towards donations, depending on copies left and coins. Stock and payment lie with CorpMall,
 * so Refresh reads the offer again after each change.
 */
#include "game/Corporations/Mall/CorpMallCardContainer.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/MallCardUI.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Mall/CorpMall.h"
#include "game/Corporations/Mall/CorpMallView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Sound/CardSounds.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpMallCardContainer, mallCard, cardsLeft, purchaseButton, costGroup, refillGroup, cost, refillCost, lockedGroup,
        parkValueRequirement)
REFLECT_OPERATIONS(CorpMallCardContainer, UI_PurchaseCard)

static const CorpMall::CorpMallCard& Offer(size_t slot) { return CorpMall::Instance()->GetGeneratedCorpMallCards().at(slot); }

void CorpMallCardContainer::Show(size_t shown, bool turnsCard) {
    constexpr uint64_t MILLION = 1'000'000;
    slot = shown;
    // The table gives the park value in millions: 3 asks for 3,000,000. A negative entry counts as
    // 0 and locks nobody out.
    const uint64_t needed = static_cast<uint64_t>(std::max(0, CorpMall::Instance()->Slots()[slot].parkValueRequirement)) * MILLION;
    const bool isLocked = CorpSearchIndex::GetPlayer().ParkValue < needed;
    card = isLocked ? nullptr : CardDatabase::GetCardByIdentificationName(Offer(slot).cardID);
    SetShown(lockedGroup, isLocked);
    SetText(parkValueRequirement, Localization::Instance()->StringFormatFloorParkValue(needed));
    SetShown(mallCard, card != nullptr);
    // For a turning card, ShowCard is handed to the task as its callback; without a turn or a card
    // it is called directly. Refresh comes after card and slot are set, because it reads both.
    if (turnsCard && card && mallCard)
        StartTask(mallCard->InitializeMallCard({this, &CorpMallCardContainer::ShowCard}));
    else
        ShowCard();
    Refresh();
}

void CorpMallCardContainer::ShowCard() {
    // card is read when this runs and not when the turn began, so it fits the latest Show. It may
    // have become null by then.
    if (mallCard && card) mallCard->Initialize(card);
}

void CorpMallCardContainer::Refresh() {
    const int32_t left = Offer(slot).amountLeft;
    SetShown(purchaseButton, card != nullptr);
    // The label's parent is hidden, so that what surrounds the number goes with it.
    SetShown(cardsLeft ? cardsLeft->Host().Parent() : nullptr, card != nullptr);
    SetText(cardsLeft, "×" + std::to_string(left));
    // Exactly one of the two groups is shown: the price while copies are left, the refill at 0.
    SetShown(costGroup, left > 0);
    SetShown(refillGroup, left < 1);
    SetText(cost, std::to_string(CorpMall::Instance()->Slots()[slot].costQuantity));
    SetText(refillCost, std::to_string(CorporationManager::Instance()->Rules().mall.refillCost));
    // The button's colour tells a sold-out slot from one with copies; a theme without the named
    // colour gives white.
    if (auto* const ground = purchaseButton ? purchaseButton->Host().Get<engine::Image>() : nullptr)
        ground->SetColor(engine::Theme::Current().FindColor(left > 0 ? "grass" : "sea").value_or(engine::Color::WHITE));
}

void CorpMallCardContainer::UI_PurchaseCard() {
    if (!card) return;
    const auto price = static_cast<uint64_t>(std::max(0, CorpMall::Instance()->Slots()[slot].costQuantity));
    // Being sold out is checked before the coins, since a refill is paid in tickets: a player
    // without corporation coins can still be offered one.
    if (Offer(slot).amountLeft < 1) return OfferRefill();
    Wallet::Instance()->HasEnough(CurrencyTypeEnum::CorpCoin, price) ? Purchase() : OfferDonations();
}

// Needs card to be set, which UI_PurchaseCard has checked. CorpMall::Purchase takes the payment
// and may still refuse; then there is no sound, turn or message.
void CorpMallCardContainer::Purchase() {
    if (!CorpMall::Instance()->Purchase(slot)) return;
    PlayCardSound(card->cardRarity);
    if (mallCard) StartTask(mallCard->InitializeMallCard({this, &CorpMallCardContainer::ShowCard}));
    Refresh();
    const Localization& texts = *Localization::Instance();
    GameWarningMessageView::ShowGameWarningMessage(
        texts.GetFormatted("view__mall_landmark__confirm_purchase__white_error", texts.GetLocalizedString(card->locNameId)),
        GameWarningMessageType::Normal, 0);
}

void CorpMallCardContainer::OfferRefill() {
    // Runs on the player's yes. If a new day has stocked the slot while the question was open,
    // CorpMall::Refill refuses before any payment.
    const auto refill = [this](const engine::Data&, GameDialogView*) {
        if (CorpMall::Instance()->Refill(slot)) Refresh();
    };
    const auto question = GameDialog::Notice("view__clan__mall_refill", "view__clan__mall_refill_why", {this, refill}, "generic__yes");
    question->closeButtonEnabled = question->ticketIconEnabled = true;
    // This is just the text in the question; Refill reads the price itself when it charges.
    question->cost = std::to_string(CorporationManager::Instance()->Rules().mall.refillCost);
    question->Show();
}

// Coins come from cards given away.
void CorpMallCardContainer::OfferDonations() {
    // Closes the mall's view before opening the donations, and uses nothing of this container.
    const auto lead = [](const engine::Data&, GameDialogView*) {
        ModalPanelsManager::Instance()->CloseDisplay(View::CorpMallView);
        CorpUIManager::OpenCorp(CorpTab::Donations);
    };
    const auto question =
        GameDialog::Notice("card__upgrade__error__not_enough_money", "view__clan__mall_coins_short", {this, lead}, "generic__yes");
    question->closeButtonEnabled = true;
    question->Show();
}

}  // namespace Kelvane::Orvo
