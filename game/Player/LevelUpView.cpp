/*
 * Runs the level-up screen from its request to the end of the celebration. TransitionIn starts the
 * effects and fills in the player's level; TransitionOut stops the effects, shows the card packs,
 * lets the stamps fly and reports the end to CelebrationManager. The clean-up sits in
 * TransitionOut rather than in the close button, so that it does not depend on how the screen was
 * closed.
 */
#include "game/Player/LevelUpView.h"

#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/LevelContent.h"
#include "game/Player/LevelUpRewardManager.h"
#include "game/Player/PlayerLevel.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(LevelUpView, levelCenterLabel, centerContent)
REFLECT_BASE(LevelUpView, BaseView)
REFLECT_OPERATIONS(LevelUpView, UI_CloseButton)

void LevelUpView::AddAppropriateViewBasedOnPlayerLevel() {
    const bool isPrestige = Account::GetPlayerLevel() >= PlayerLevel::GetFirstLevelAboveMax();
    // The request waits for its turn among the level panels instead of asking for immediate
    // display. The level is read now to choose the view, and again in TransitionIn for the number
    // shown.
    ModalPanelsManager::Instance()->RequestDisplay(
        {.viewID = isPrestige ? View::LevelUpViewPrestige : View::LevelUpView, .turn = Turn::Level});
}

void LevelUpView::TransitionIn() {
    if (CelebrationFXManager* const effects = CelebrationFXManager::Instance()) {
        effects->PlayConfetti();
        effects->PlayFireworks();
    }
    EventSystem::Dispatch<UIEvent::LevelUpCeremonyShown>();
    SetText(levelCenterLabel, std::to_string(Account::GetPlayerLevel()));
    if (centerContent) centerContent->Show(Account::GetPlayerLevel());
    BaseView::TransitionIn();
}

void LevelUpView::UI_CloseButton() {
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
    Close();
}

// However it closes, the pack is shown and the next one's turn comes.
void LevelUpView::TransitionOut(ViewTransitionComplete onOutComplete) {
    LevelUpRewardManager::Instance().ShowPacks();
    if (CelebrationFXManager* const effects = CelebrationFXManager::Instance()) {
        effects->StopConfetti();
        effects->StopFireworks();
    }
    EventSystem::Dispatch<GameStateEvent::EnableTappingOnParkEntitesState>();
    if (centerContent) centerContent->LetStampsFly();
    BaseView::TransitionOut(std::move(onOutComplete));
    // The celebration is ended last, after the packs have been handed over and the closing
    // transition has begun.
    CelebrationManager::Instance().EndLevelUpCelebration();
}

}  // namespace Kelvane::Orvo
