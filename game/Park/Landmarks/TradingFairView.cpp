/*
 * Shows what each rarity of card costs to trade and what it yields, and leads on to the choice of
 * a card. Coming in, the view asks for a clean UI state and fills its labels from the landmark
 * database, and once started it gives the tutorial its cue. Choosing a card hides the rules and
 * opens the selection menu over the view, which itself stays open. Closing by button or back key
 * also restores the normal game state, while the fair's own quit event is sent in the transition
 * out.
 */
#include "game/Park/Landmarks/TradingFairView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/TradingFairCaptionPopupView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(TradingFairView, rules, rewardCardAmounts, heartCosts, cardCosts)
REFLECT_BASE(TradingFairView, BaseView)
REFLECT_OPERATIONS(TradingFairView, UI_ChooseCard, UI_CloseView, UI_QuestionMark)

void TradingFairView::TransitionIn() {
    BaseView::TransitionIn();
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    InitializeCardRules();
}
void TradingFairView::OnStarted() { EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenFair"); }
// The menu takes the place of the rules. Closed, it closes this one too.
void TradingFairView::UI_ChooseCard() {
    SetShown(rules, false);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ParkEntitySelectionHUDView});
}
void TradingFairView::UI_CloseView() {
    Close();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
}
void TradingFairView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Sent here and not in UI_CloseView, so that it also goes out when something other than the
    // player's button closes the view.
    EventSystem::Dispatch<GameStateEvent::QuitTradingFairLandmarkState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void TradingFairView::InitializeCardRules() {
    // RULES and REWARDS are read with the same index, each reward being one rarity above its cost:
    // at index 1 rare cards are given and epic ones come back. Keep both lists equally long and in
    // the order of the label lists.
    static constexpr std::pair<CardRarityEnum, const char*> RULES[] = {{CardRarityEnum::Common, "common"},
                                                                       {CardRarityEnum::Rare, "rare"},
                                                                       {CardRarityEnum::Epic, "epic"},
                                                                       {CardRarityEnum::Legendary, "legendary"}};
    static constexpr const char* REWARDS[] = {"rare", "epic", "legendary", "special"};
    const Localization& texts = *Localization::Instance();
    for (size_t i = 0; i < std::size(RULES); ++i) {
        const auto rule = LandmarkDatabase::GetTradingFairData(RULES[i].first);
        // A rarity without data leaves its labels untouched, and the index still moves on, so the
        // later ones keep their places.
        if (!rule) continue;
        const auto name = [&](const char* rarity) { return texts.GetLocalizedString(std::string("enum__card_rarity__") + rarity); };
        // Each label list is checked by itself, so a shorter one just shows fewer rarities.
        if (i < cardCosts.size())
            SetText(cardCosts[i], texts.GetFormatted("view__trading_landmark__trading__amount", rule->amountGiven, name(RULES[i].second)));
        if (i < heartCosts.size()) SetText(heartCosts[i], std::to_string(rule->heartCost));
        if (i < rewardCardAmounts.size())
            SetText(rewardCardAmounts[i],
                    texts.GetFormatted("view__trading_landmark__trading__rarity", rule->amountCreated, name(REWARDS[i])));
    }
}

void TradingFairView::UI_QuestionMark() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::TradingFairCaptionPopupView});
}

}  // namespace Kelvane::Orvo
