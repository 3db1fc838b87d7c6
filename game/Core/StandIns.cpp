// What other parts of the park already call and nobody has written yet: the least honest answer for each. Delete an entry with its real body.
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Gfx/CameraCoveringPlaneFXController.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Landmarks/LandmarkCooldown.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/UpgradeFXManager.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Player/LevelInfoView.h"
#include "game/Player/LevelUpRewardManager.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/PlayerNotificationPopupManager.h"
#include "game/Scenario/Scenario.h"
#include "game/UI/Widgets/OpeningCeremonyParent.h"

namespace Kelvane::Orvo {

// Nobody's park grows to the bigger grid yet.
ConversionStep BigParkConverter::ConversionState() { return ConversionStep::NotStarted; }
std::shared_ptr<CoasterSaveData> BigParkConverter::GetCoasterSaveData(const std::string&) const { return nullptr; }
void BigParkConverter::NotifyPreviewParkWasEntered() {}
void BigParkConverter::CommitBigParkUpgrade() {}

// No land is for sale yet.
void ParkExpansionManager::SetupExpansionManager(World&) {}
void ParkExpansionManager::CheckParkExpansionsOwnership() {}
int32_t ParkExpansionManager::CountUnlockedParkExpansions() const { return 0; }
uint64_t ParkExpansionManager::GetParkExpansionsValue() const { return 0; }
void ParkExpansionManager::TintParkExpansions(const engine::Color&) {}
void ParkExpansionManager::RemoveParkExpansionsTint() {}
void ParkExpansionIconMarkerManager::OpenIconMarkerBubbles(const ParkExpansion&) {}
void ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker() {}
void ParkExpansionIconMarkerManager::OnParkExpansionIconMarkerViewOpened(engine::SceneObject&) {}
void ParkExpansionIconMarkerManager::OnParkExpansionIconMarkerViewClosed() {}

// There are no landmarks yet.
engine::TimeSpan LandmarkCooldown::GetRemainingTime() const { return {}; }
void LandmarksIconMarkerManager::CloseIconMarkerBubbles() {}

// These screens don't open yet.
void BrisellaMessagePopupView::Open(MessageConfig) {}
void LevelInfoView::AddAppropriateViewBasedOnPlayerLevel() {}
void LevelUpView::AddAppropriateViewBasedOnPlayerLevel() {}
void LevelUpRewardManager::RewardPlayerWithCardPack(int32_t) {}
void ParkEntityInfoView::Show(const ParkEntityDataInitializeInfo&) {}
void ParkExpertsView::Open(const OpeningParameters&) {}

bool CameraCoveringPlaneFXController::IsCovering() { return false; }
void OpeningCeremonyParent::SetWebstorePurchaseMarkerActive(bool) {}
bool PlayerNotificationPopupManager::CanStartTuto() { return true; }
int32_t Scenario::LimitedPathAmount() const { return 0; }
void UpgradeFXManager::AddUpgradedEntity(ParkEntityEffects&) {}

}  // namespace Kelvane::Orvo
