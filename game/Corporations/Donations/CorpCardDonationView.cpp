/*
 * Shows how many copies a request brings for each rarity, while the player picks a card in the
 * park's selection, which it opens along with itself. Opening and closing are told to the rest of
 * the game as state events; the close button and the back button both end in UI_CloseButton, which
 * also returns the game to its normal state.
 */
#include "game/Corporations/Donations/CorpCardDonationView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/CorporationManager.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpCardDonationView, closeButton, commonAmount, rareAmount, epicAmount)
REFLECT_BASE(CorpCardDonationView, BaseView)
REFLECT_OPERATIONS(CorpCardDonationView, UI_CloseButton)

void CorpCardDonationView::TransitionIn() {
    BaseView::TransitionIn();
    EventSystem::Dispatch<GameStateEvent::CorpCardTradeState>();
    const CorpCardDonationInfoData& rules = CorporationManager::Instance()->Rules().donations;
    // The amounts are read from the rules at each opening; an amount of 10 reads "×10".
    for (const auto& [label, rarity] : {std::pair(commonAmount, CardRarityEnum::Common), std::pair(rareAmount, CardRarityEnum::Rare),
                                        std::pair(epicAmount, CardRarityEnum::Epic)})
        SetText(label, "×" + std::to_string(rules.GetCardRequestAmount(rarity)));
    // The cards to choose from. Closed, they close this one too.
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ParkEntitySelectionHUDView});
}

void CorpCardDonationView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::Dispatch<GameStateEvent::QuitCorpCardTradeState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void CorpCardDonationView::UI_CloseButton() {
    // TransitionIn asked for the selection as a display of its own, so it is closed by its own ID,
    // ahead of this view.
    ModalPanelsManager::Instance()->CloseDisplay(View::ParkEntitySelectionHUDView);
    Close();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
}

}  // namespace Kelvane::Orvo
