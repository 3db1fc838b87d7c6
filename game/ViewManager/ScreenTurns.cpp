#include "game/ViewManager/ScreenTurns.h"

#include <algorithm>
#include <vector>

#include "engine/core/PerRun.h"
#include "engine/core/Task.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/HUD/PlayerLevelRing.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/CelebrationManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {
namespace {

engine::PerRun<std::vector<std::weak_ptr<const Turn>>> claims;

bool IsClaimed(Turn turn) {
    return std::ranges::any_of(*claims, [turn](const auto& each) {
        const auto claim = each.lock();
        return claim && *claim == turn;
    });
}

bool IsOpen(int32_t view) { return ViewManager::Instance().IsActiveView(view); }

// A ceremony is followed by others and by what it has set off, which a moment is left for.
bool IsCelebrating(Turn before) {
    if (CelebrationManager::LevelUpViewIsActive()) return true;
    if (!CardCeremonies::HasInstance()) return false;
    const CardCeremonies& ceremonies = CardCeremonies::Instance();
    return before == Turn::Upgrade || before == Turn::Pack ? ceremonies.IsShowing() : ceremonies.IsCeremonyActive();
}

// Whether the player's screens and what is shown leave room for it.
bool HasRoom(Turn turn) {
    if (IsCelebrating(turn)) return false;
    if (turn == Turn::Upgrade) return Park::IsCurrentlyInPark();
    if (turn == Turn::Lesson) return true;  // also about an open screen, and on the map
    if (InputSystem::IsHeld() || IsOpen(View::InterstitialLoadingView)) return false;
    const bool isInParkAlone = ViewRegistrar::IsNothingOpenBut(&ViewRecord::ofPark);
    // It closes the page of the card whose upgrade has brought it. In the build menu the player goes on with others.
    const bool isCardAlone = IsOpen(View::ParkEntityInfoView) && !IsOpen(View::ParkEntitySelectionHUDView);
    const ModalPanelsManager* const panels = ModalPanelsManager::Instance();
    const bool isScreenOpen =
        panels && panels->IsPanelDisplayed() && !panels->IsDisplayingOnly(View::CeremonyView);  // one that is about to close
    switch (turn) {
        case Turn::Level:
            return Park::IsCurrentlyInPark() && !ViewRegistrar::IsAnyOpen(&ViewRecord::building) &&
                   (isCardAlone || (!isScreenOpen && !ViewManager::Instance().IsOverlayOpen()));
        case Turn::Pack:
            return Park::IsCurrentlyInPark() && !ViewRegistrar::IsAnyOpen(&ViewRecord::building) && !isScreenOpen;
        case Turn::PopUp:
            return isInParkAlone && !PlayerLevelRing::IsFillingUp() && !InputSystem::HasOngoingOnScreenInput();
        default:
            return isInParkAlone;
    }
}

}  // namespace

std::shared_ptr<const Turn> ScreenTurns::Claim(Turn turn) {
    std::erase_if(*claims, [](const auto& claim) { return claim.expired(); });
    const auto claim = std::make_shared<const Turn>(turn);
    claims->push_back(claim);
    return claim;
}

bool ScreenTurns::IsFree(Turn turn) {
    for (Turn before = Turn::Upgrade; before < turn; before = static_cast<Turn>(static_cast<int32_t>(before) + 1))
        if (IsClaimed(before) && HasRoom(before)) return false;
    return HasRoom(turn);
}

// The claim is part of the wait, so a task that is dropped waits no more.
void ScreenTurns::Until::await_suspend(std::coroutine_handle<> task) const {
    engine::Until wait([] { return false; });
    wait.test = [claim = Claim(turn)] { return IsFree(*claim); };
    wait.await_suspend(task);
}

}  // namespace Kelvane::Orvo
