/*
 * Shows one of three groups for the heliport's state: rules, flight or claim. InitializeHeliport
 * fills the screen from Heliport and LandmarkDatabase, on opening and again on each
 * OnHeliportStateChanged, so the buttons change only the Heliport and leave the switch of groups
 * to the event. During a flight a task rewrites the remaining time each second. Registration and
 * task both end in TransitionOut.
 */
#include "game/Park/Landmarks/HeliportView.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(HeliportView, rulesBackgroundTransform, commonCardAmount, commonCost, rareCardAmount, rareCost, epicCardAmount, epicCost,
        ruleDetails, inProgressCardGroup, speedUpButton, titleText, timeLeftText, timerText, detailText, speedCostText, speedLabelText,
        cardButton, claimCardGroup, titleClaimText, claimButtonText, cardClaimData, closeButton)
REFLECT_BASE(HeliportView, BaseView)
REFLECT_OPERATIONS(HeliportView, UI_ChooseCard, UI_SpeedUp, UI_ClaimCard, UI_CloseButton)

static Heliport& GetHeliport() { return LandmarksManager::Instance()->GetHeliport(); }

// ---- It opens and closes

void HeliportView::TransitionIn() {
    BaseView::TransitionIn();
    // Registered before the screen is filled, so a change of state from here on reaches
    // HandleEvent.
    EventSystem::Register<LandmarksEvents>(this);
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    InitializeHeliport();
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenHelico");
}
// The menu takes the place of the rules. Closed, it closes this one too.
void HeliportView::UI_ChooseCard() {
    SetShown(rulesBackgroundTransform, false);
    SetShown(closeButton, false);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ParkEntitySelectionHUDView});
}
void HeliportView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    // Ends the countdown, which would otherwise go on writing to the label of a closed screen for
    // as long as the flight lasts.
    timer.Stop();
    EventSystem::Dispatch<GameStateEvent::QuitHeliportLandmarkState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}
void HeliportView::UI_CloseButton() {
    Close();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
}

// ---- What it shows

void HeliportView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != LandmarksEvents::OnHeliportStateChanged) return;
    ModalPanelsManager::Instance()->CloseDisplay(View::ParkEntitySelectionHUDView);  // the card is chosen
    InitializeHeliport();
}

// Can be called again at any time while the screen is open: it sets the visibility of all three
// groups and brings back the close button that UI_ChooseCard has hidden.
void HeliportView::InitializeHeliport() {
    const Heliport& heliport = GetHeliport();
    const HeliportViewState state = heliport.CurrentState();
    const Localization& texts = *Localization::Instance();
    const HeliportData& data = LandmarkDatabase::GetHeliportData();
    SetShown(rulesBackgroundTransform, state == HeliportViewState::ReadyToUse);
    SetShown(inProgressCardGroup, state == HeliportViewState::InProgress);
    SetShown(claimCardGroup, state == HeliportViewState::ReadyToClaim);
    SetShown(closeButton, true);

    const auto showPrice = [](CardRarityEnum rarity, engine::Label* amount, engine::Label* cost) {
        SetText(amount, "×" + std::to_string(LandmarkDatabase::GetHeliportCardCount(rarity)));
        SetText(cost, std::to_string(LandmarkDatabase::GetHeliportCardHeartCost(rarity)));
    };
    // The prices are filled in for every state, though the rules are shown only when an order can
    // be made.
    showPrice(CardRarityEnum::Common, commonCardAmount, commonCost);
    showPrice(CardRarityEnum::Rare, rareCardAmount, rareCost);
    showPrice(CardRarityEnum::Epic, epicCardAmount, epicCost);
    SetText(ruleDetails, texts.GetFormatted("view__helicopter_landmark__select_card_rules__text_4",
                                            texts.StringFormatMinutes(LandmarkDatabase::GetHeliportCardFetchTime(), false, true)));

    // Everything below describes an order, and there is none in this state.
    if (state == HeliportViewState::ReadyToUse) return;
    const auto card = heliport.GetOrderedCard();  // none when the game knows it no more
    const int32_t count = heliport.CardsBeingFetchedCount();
    // A single copy has its own texts: a count of 1 turns a key ending in "title" into one ending
    // in "title_single_card", while 2 or more leave the key as it is.
    const auto ofCount = [count](std::string key) { return count < 2 ? key + "_single_card" : key; };
    const std::string skipped = texts.StringFormatMinutes(data.timeSkipped, false, true);
    SetText(titleText, texts.GetLocalizedString(ofCount("view__helicopter_landmark__ordered__title")));
    SetText(timeLeftText, texts.GetFormatted(ofCount("view__helicopter_landmark__ordered__text_1"), count));
    SetText(detailText, texts.GetFormatted("view__helicopter_landmark__ordered__text_2", data.costToSkip, skipped));
    SetText(speedCostText, std::to_string(data.costToSkip));
    SetText(speedLabelText, texts.GetFormatted("view__helicopter_landmark__ordered__button", skipped));
    // For a card that can't be found the title says so; claiming then returns hearts, and both
    // card displays below are hidden.
    SetText(titleClaimText, texts.GetLocalizedString(card ? ofCount("view__helicopter_landmark__arrival__title")
                                                          : "view__helicopter_landmark__arrival__sold_out"));
    SetText(claimButtonText, texts.GetLocalizedString(ofCount("view__helicopter_landmark__arrival__button")));
    for (BuildMenuCardUI* const shown : {cardButton, cardClaimData}) {
        SetShown(shown, card != nullptr);
        if (shown && card) shown->Initialize(card);
    }
    // The check for a running task prevents a second countdown when the screen is filled again
    // during the same flight.
    if (state == HeliportViewState::InProgress && !timer.IsRunning()) timer = StartTask(ShowTimeLeft());
}

engine::Task<> HeliportView::ShowTimeLeft() {
    // Asks the Heliport anew each second instead of counting down itself, so a speed-up shows at
    // the next step. After the landing there is no time left to get, and the task ends by itself.
    while (const auto left = GetHeliport().GetHelicopterEndsIn()) {
        SetText(timerText, Localization::Instance()->StringFormatSeconds(left->TotalSeconds()));
        co_await engine::Seconds(1);
    }
}

// ---- Its buttons

void HeliportView::UI_SpeedUp() {
    // The time left and the tickets are read before the purchase because it changes both, and the
    // analytics event reports what the player had before.
    const auto before = GetHeliport().GetHelicopterEndsIn();
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    // False without a flight or when the purchase fails; then nothing is played or reported.
    if (!GetHeliport().SpeedUpTime()) return;
    SoundManager::Play(&SoundBank::FlippedCardRare);
    // A speed-up never clears the order, so the card can still be looked up even if the helicopter
    // has just landed.
    const auto card = GetHeliport().GetOrderedCard();
    AnalyticsWrapper::SendEvent(
        "helicopterLandmarkTimeSkipped",
        {{"helicopterSkipPlayerLevel", Account::GetPlayerLevel()},
         {"helicopterSkipTimeLeft", before ? Localization::Instance()->StringFormatSeconds(before->TotalSeconds()) : std::string()},
         {"helicopterSkipCardRarity", card ? card->cardRarity : CardRarityEnum::None},
         {"helicopterSkipCardType", card ? card->cardType : CardTypeEnum::None},
         {"helicopterSkipTicketsWallet", static_cast<int64_t>(tickets)}});
    const auto left = GetHeliport().GetHelicopterEndsIn();
    // No time left means that the helicopter has landed, and the state event brings up the claim
    // group. A flight that was only shortened raises no event, so its new time is written here
    // without waiting for the countdown's next second.
    if (!left || !timerText) return;
    SetText(timerText, Localization::Instance()->StringFormatSeconds(left->TotalSeconds()));
    engine::PunchScale(timerText->Host(), engine::Vector3(0.25f), 0.5f, 3);
}

// The build menu is there for the next order.
void HeliportView::UI_ClaimCard() {
    // The claim raises the state event, which fills this screen with the rules again, before the
    // screen closes.
    GetHeliport().ClaimCard();
    UI_CloseButton();
}

}  // namespace Kelvane::Orvo
