#include "game/Missions/MissionManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void MissionManager::Load(IGameDataProvider&) { NOT_BUILT_YET(""); }
void MissionManager::Dispose() { NOT_BUILT_YET(""); }
std::shared_ptr<Mission> MissionManager::GetMission(int32_t) const {
    NOT_BUILT_YET("");
    return {};
}
std::optional<engine::DateTime> MissionManager::GetEnd(const Mission&) const {
    NOT_BUILT_YET("");
    return {};
}
TaskReward MissionManager::GetReward(const Mission&) const {
    NOT_BUILT_YET("");
    return {};
}
TaskReward MissionManager::GetPlainReward(const Mission&) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t MissionManager::GetNewCount() const {
    NOT_BUILT_YET("");
    return 0;
}
int32_t MissionManager::GetClaimableCount() const {
    NOT_BUILT_YET("");
    return 0;
}
void MissionManager::MarkAsSeen() { NOT_BUILT_YET(""); }
bool MissionManager::Claim(std::shared_ptr<Mission>, const engine::Vector3&) {
    NOT_BUILT_YET("");
    return false;
}
void MissionManager::AskToComplete(std::shared_ptr<Mission>) { NOT_BUILT_YET(""); }
bool MissionManager::IsTutoMissionPresent() const {
    NOT_BUILT_YET("");
    return false;
}
bool MissionManager::IsTutoMissionPresentAndCompleted() const {
    NOT_BUILT_YET("");
    return false;
}
void MissionManager::RegenerateMissions() { NOT_BUILT_YET(""); }
void MissionManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void MissionManager::ReadRecord(const MissionSaveData&) { NOT_BUILT_YET(""); }
void MissionManager::WriteRecord() { NOT_BUILT_YET(""); }
void MissionManager::UpdateMissions() { NOT_BUILT_YET(""); }
void MissionManager::AddSlots() { NOT_BUILT_YET(""); }
void MissionManager::ArmTimer() { NOT_BUILT_YET(""); }
TaskReward MissionManager::GetReward(const Mission&, bool) const {
    NOT_BUILT_YET("");
    return {};
}
bool MissionManager::GenerateMission(size_t) {
    NOT_BUILT_YET("");
    return false;
}
std::shared_ptr<const MissionTable> MissionManager::GetNextTutorialRow(const Mission*) {
    NOT_BUILT_YET("");
    return {};
}
bool MissionManager::IsValid(const MissionTable&, const Mission*) const {
    NOT_BUILT_YET("");
    return false;
}
void MissionManager::Put(size_t, std::shared_ptr<Mission>) { NOT_BUILT_YET(""); }
void MissionManager::Watch(Mission&) { NOT_BUILT_YET(""); }
void MissionManager::OnResolved(Mission&) { NOT_BUILT_YET(""); }
void MissionManager::OnChanged() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
