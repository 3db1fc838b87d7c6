#include "game/Achievements/AchievementManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool AchievementManager::IsAtLastTier(const std::string&) {
    NOT_BUILT_YET("achievements: each counts as reached");
    return true;
}
bool AchievementManager::IsVisible(const std::string&) { return true; }
bool AchievementManager::AddFlyingObjectNames(const std::string&) { return false; }
void AchievementManager::UpdateBlueprintAchievementsLists(const std::string&, CoasterTypeEnum) {}

void AchievementManager::Load(IGameDataProvider&) { NOT_BUILT_YET(""); }
void AchievementManager::Dispose() { NOT_BUILT_YET(""); }
void AchievementManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
const AchievementData* AchievementManager::GetAchievementData(std::string_view) const {
    NOT_BUILT_YET("");
    return nullptr;
}
AchievementProgress AchievementManager::GetProgress(const AchievementData&) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t AchievementManager::GetAmount(const AchievementData&) const {
    NOT_BUILT_YET("");
    return 0;
}
TaskReward AchievementManager::GetReward(const AchievementData&) const {
    NOT_BUILT_YET("");
    return {};
}
std::shared_ptr<BaseCardData> AchievementManager::GetStatue(const AchievementData&) const {
    NOT_BUILT_YET("");
    return {};
}
std::vector<const AchievementData*> AchievementManager::GetShown(AchievementFilterEnum) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t AchievementManager::GetClaimableCount(AchievementFilterEnum) const {
    NOT_BUILT_YET("");
    return 0;
}
bool AchievementManager::HasClaimable() const {
    NOT_BUILT_YET("");
    return false;
}
bool AchievementManager::Claim(const std::string&, const engine::Vector3&) {
    NOT_BUILT_YET("");
    return false;
}
void AchievementManager::ReadRecord(const AchievementSaveData&) { NOT_BUILT_YET(""); }
void AchievementManager::WriteRecord() { NOT_BUILT_YET(""); }
void AchievementManager::MeasurePark() { NOT_BUILT_YET(""); }
void AchievementManager::Count(AchievementGoalEnum, uint64_t) { NOT_BUILT_YET(""); }
void AchievementManager::SetValue(const AchievementData&, uint64_t) { NOT_BUILT_YET(""); }
std::vector<const AchievementData*> AchievementManager::GetTiers(const AchievementData&) const {
    NOT_BUILT_YET("");
    return {};
}
void AchievementManager::GiveStatue(const std::shared_ptr<BaseCardData>&, bool) { NOT_BUILT_YET(""); }
void AchievementManager::GiveMissingStatues() { NOT_BUILT_YET(""); }
void AchievementManager::TellOfClaimable() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
