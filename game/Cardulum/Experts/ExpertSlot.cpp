/*
 * Ties one place on the experts' screen to the manager's slot with the same index. The slot is
 * read from the manager at each use instead of being kept, so a changed contract is seen at once.
 * Initialize has to come first, since clicks and unlocking go through mainView.
 */
#include "game/Cardulum/Experts/ExpertSlot.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertsCardUI.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"

REFLECT(Kelvane::Orvo::ExpertSlot)
REFLECT_BASE(Kelvane::Orvo::ExpertSlot, Kelvane::Orvo::UnlockableCardSlot)

namespace Kelvane::Orvo {

void ExpertSlot::Initialize(ParkExpertsView& screen, int32_t index) {
    mainView = &screen;
    slotIndex = index;
}

void ExpertSlot::ShowActiveState() {
    const ExpertsManager& manager = *ExpertsManager::Instance();
    const auto card = manager.GetExpertCardFromId(manager.Slots()[static_cast<size_t>(slotIndex)].ExpertId);
    if (!card || !cardObject) return;
    if (auto* const shown = cardObject->GetBelow<BuildMenuCardUI>(engine::Inactive::Include)) {
        // The card that comes with the click is ignored: OnClickCallback reads the slot again and
        // so goes by who is in it at that moment.
        shown->SetClickCallback({this, [this](const std::shared_ptr<BaseCardData>&) { OnClickCallback(); }});
        shown->Initialize(card);
    }
    if (auto* const state = cardObject->GetBelow<ParkExpertsCardUI>(engine::Inactive::Include)) state->SetExpert(card->expertId);
}

void ExpertSlot::OnClickCallback() {
    const ParkExpertSlot& slot = ExpertsManager::Instance()->Slots()[static_cast<size_t>(slotIndex)];
    slot.HasActiveExpert() ? mainView->OpenParkExpertsInfoPanel(slot.ExpertId) : mainView->GoToMode(ParkExpertsViewMode::Collection);
}

void ExpertSlot::TryUnlockSlot() {
    ExpertsManager& manager = *ExpertsManager::Instance();
    // The screen is redrawn only when the manager has really unlocked the slot.
    if (manager.TryUnlockSlot(manager.Slots()[static_cast<size_t>(slotIndex)])) mainView->UpdateSlotsVisuals();
}

}  // namespace Kelvane::Orvo
