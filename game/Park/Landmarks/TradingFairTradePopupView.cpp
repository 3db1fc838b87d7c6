/*
 * Lets the player choose how many times to trade copies of one card for a drawn card, and carries
 * the trade out. UpdateView brings the card and finds the rule for its rarity; the arrows then
 * change batches, the number of times that the rule is applied. Costs and amounts are the rule's
 * figures times batches, and Refresh redraws them after each change. WhyNot is the one test of
 * whether a trade may happen, used for the look of the button and again when it is pressed.
 */
#include "game/Park/Landmarks/TradingFairTradePopupView.h"

#include "engine/core/Clock.h"
#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarkErrorUtils.h"
#include "game/Player/Wallet.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/UI/Widgets/ShowTextOnButtonClick.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(TradingFairTradePopupView, currentGivenPEData, cardAmountGameObject, cardAmountText, tradeButtonText, mysteryCardAmount, plusButton,
        minusButton, tradeButton, mysteryCard, mysteryCardLegendaryBackground, mysteryCardBackground, mysteryCardSprites)
REFLECT_BASE(TradingFairTradePopupView, BaseView)
REFLECT_OPERATIONS(TradingFairTradePopupView, UI_TradeCard, UI_CloseView)

static constexpr double SECONDS_BETWEEN_STEPS = 0.5;

void TradingFairTradePopupView::TransitionIn() {
    BaseView::TransitionIn();
    TutorialManager::FinishStepWaitingFor("DragAndDropMGRInFair");
}
void TradingFairTradePopupView::OnStarted() {
    // A click counts one step, unless OnUpdate has already counted during the same hold. Otherwise
    // letting go after a long press would add one step too many.
    for (engine::Button* const arrow : {plusButton, minusButton})
        InitButton(arrow, {this, [this, arrow] {
                               if (!hasCounted) UI_SetCardAmount(arrow == plusButton);
                           }});
    Refresh();
}

// While neither arrow is held, the next step keeps moving half a second ahead. An arrow pressed at
// 10.0 therefore steps at about 10.5, 11.0 and so on, and a shorter press is left to the click. If
// both are held, plus wins.
void TradingFairTradePopupView::OnUpdate() {
    const double now = engine::Clock::Time();
    const bool isPlusHeld = plusButton && plusButton->IsPressed();
    if (!isPlusHeld && !(minusButton && minusButton->IsPressed())) {
        nextStep = now + SECONDS_BETWEEN_STEPS;
        hasCounted = false;
    } else if (now >= nextStep) {
        nextStep = now + SECONDS_BETWEEN_STEPS;
        hasCounted = true;
        UI_SetCardAmount(isPlusHeld);
    }
}

// Data that is no card, or the card already shown, changes nothing, so the chosen number survives
// a repeated call.
void TradingFairTradePopupView::UpdateView(const engine::Data& data) {
    auto* const given = data.As<BaseCardData>();
    if (!given || given == card.get()) return;
    card = engine::Shared(given);
    tradingFairData = LandmarkDatabase::GetTradingFairData(card->cardRarity);
    // Counting up from 0 gives 1 if the player has enough copies, else 0. Card and rule must be
    // set before, as the upper limit is worked out from both.
    batches = 0;
    UI_SetCardAmount(true);
    if (currentGivenPEData) currentGivenPEData->Initialize(card);
}

// ---- How often

int32_t TradingFairTradePopupView::GetMostBatches() const {
    // A rule that takes no cards would mean a division by zero, and counts as no rule. With 17
    // copies and 5 for each batch the result is 3, and 2 copies stay over.
    const bool hasRule = tradingFairData && tradingFairData->amountGiven > 0;
    return hasRule && card && card->ownedCard ? card->ownedCard->amount / tradingFairData->amountGiven : 0;
}

void TradingFairTradePopupView::UI_SetCardAmount(bool increase) {
    if (!tradingFairData || tradingFairData->amountGiven <= 0) return;
    const int32_t most = GetMostBatches();
    // The lower limit is 1, or 0 when not even one batch is possible, which also keeps it from
    // exceeding the upper one. With a most of 3, plus at 3 stays at 3 and minus at 1 stays at 1.
    batches = std::clamp(batches + (increase ? 1 : -1), std::min(1, most), most);
    Refresh();
}

// Returns the text key of the first obstacle, or null if the trade can go ahead. The order
// matters: the later tests read the card and the rule that the first one has made sure of.
const char* TradingFairTradePopupView::WhyNot() const {
    if (!card || !tradingFairData) return "view__trading_landmark__error__empty_slot";
    if (batches < 1 || !card->ownedCard || !card->ownedCard->CanTradeCard(tradingFairData->amountGiven * batches))
        return "view__trading_landmark__error__no_card";
    if (!Wallet::Instance()->HasEnough(CurrencyTypeEnum::Heart, static_cast<uint64_t>(tradingFairData->heartCost * batches)))
        return "view__trading_landmark__error__no_heart";
    if (tradingFairData->rarityOutput == CardRarityEnum::Special && LandmarkErrorUtils::IsOwningAllSpecialCards())
        return "view__trading_landmark__error__no_special";
    return nullptr;
}

void TradingFairTradePopupView::Refresh() {
    const Localization& texts = *Localization::Instance();
    const int32_t given = tradingFairData ? tradingFairData->amountGiven * batches : 0;
    // Copies to be given against copies owned, such as "10 / 17" for two batches of 5.
    SetText(cardAmountText, std::to_string(given) + " / " + std::to_string(card && card->ownedCard ? card->ownedCard->amount : 0));
    SetText(tradeButtonText, std::to_string(tradingFairData ? tradingFairData->heartCost * batches : 0));
    SetText(mysteryCardAmount,
            "×" + std::to_string(batches) + " " +
                texts.GetLocalizedString(batches == 1 ? "view__trading_landmark__copy_info" : "view__trading_landmark__copies_info"));
    if (tradingFairData) {
        const bool isLegendary = tradingFairData->rarityOutput == CardRarityEnum::Legendary;
        // The pictures begin with the rarity of value 1, at index 0. A value of 0 wraps round to
        // the largest size_t, fails the size test and leaves the picture alone.
        const auto picture = static_cast<size_t>(tradingFairData->rarityOutput) - 1;
        if (mysteryCardBackground && picture < mysteryCardSprites.size()) mysteryCardBackground->SetPicture(mysteryCardSprites[picture]);
        SetShown(mysteryCardBackground, !isLegendary);
        SetShown(mysteryCardLegendaryBackground, isLegendary);
    }
    // Each arrow goes off at its end of the range that UI_SetCardAmount allows.
    if (minusButton) minusButton->SetInteractable(batches > 1);
    if (plusButton) plusButton->SetInteractable(batches < GetMostBatches());
    if (!tradeButton) return;
    const char* const reason = WhyNot();
    tradeButton->SwitchButtonEffect(!reason);
    // Set in both cases, so that an earlier reason does not linger once the trade has become
    // possible.
    tradeButton->SetMessage(reason ? reason : "");
}

// ---- The trade

// What the player gets is drawn before anything is taken.
void TradingFairTradePopupView::UI_TradeCard() {
    // Tested anew at the press, since hearts or copies may have changed after the last Refresh.
    if (WhyNot()) return;
    const std::shared_ptr<BaseCardData> received = CardInventory::DrawTradingFairCard(tradingFairData->rarityOutput);
    // With no card to draw, the popup stays open and the player keeps hearts and copies.
    if (!received)
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__trading_landmark__error__no_available",
                                                                       GameWarningMessageType::Error);
    Wallet& wallet = *Wallet::Instance();
    // Reported before the payment, so the heart balance is the one from before the trade.
    AnalyticsEvent::TradingFairUsed(*tradingFairData, *card, batches, wallet.GetHeartCurrency());
    // The callback holds references to locals of this method, so Buy has to run it before it
    // returns.
    wallet.Buy({{CurrencyTypeEnum::Heart, static_cast<uint64_t>(tradingFairData->heartCost * batches)}}, [&] {
        // One card is drawn for the whole trade. If the rule takes 5 and creates 1, two batches
        // take 10 copies and give 2 of that same card.
        card->ownedCard->TradeCard(tradingFairData->amountGiven * batches);
        CardInventory::GiveTradingFairCard(received, tradingFairData->amountCreated * batches);  // its ceremony comes when this has closed
    });
    EventSystem::Dispatch<ObjectiveEnum::TradingFair>();
    Close();
}

}  // namespace Kelvane::Orvo
