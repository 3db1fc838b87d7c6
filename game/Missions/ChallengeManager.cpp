#include "game/Missions/ChallengeManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void ChallengeManager::Load(IGameDataProvider&) { NOT_BUILT_YET(""); }
void ChallengeManager::Dispose() { NOT_BUILT_YET(""); }
bool ChallengeManager::IsChallengeTabVisible() {
    NOT_BUILT_YET("");
    return false;
}
int32_t ChallengeManager::GetLevelMin() const {
    NOT_BUILT_YET("");
    return 0;
}
bool ChallengeManager::IsLocked() const {
    NOT_BUILT_YET("");
    return false;
}
std::shared_ptr<const ChallengeTable> ChallengeManager::GetCurrentChallenge() const {
    NOT_BUILT_YET("");
    return {};
}
std::optional<engine::DateTime> ChallengeManager::GetEnd() const {
    NOT_BUILT_YET("");
    return {};
}
bool ChallengeManager::IsEndingSoon() const {
    NOT_BUILT_YET("");
    return false;
}
void ChallengeManager::SetInProgress() { NOT_BUILT_YET(""); }
CoasterBrick* ChallengeManager::GetCoaster() const {
    NOT_BUILT_YET("");
    return nullptr;
}
std::shared_ptr<const BYOCoasterData> ChallengeManager::GetCoasterData() const {
    NOT_BUILT_YET("");
    return {};
}
void ChallengeManager::TestCoaster() { NOT_BUILT_YET(""); }
bool ChallengeManager::ClaimRewards(const engine::Vector3&) {
    NOT_BUILT_YET("");
    return false;
}
void ChallengeManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void ChallengeManager::ReadRecord(const ChallengeSaveData&) { NOT_BUILT_YET(""); }
void ChallengeManager::WriteRecord() { NOT_BUILT_YET(""); }
void ChallengeManager::RefreshChallenge() { NOT_BUILT_YET(""); }
void ChallengeManager::GenerateChallenge() { NOT_BUILT_YET(""); }
std::shared_ptr<const ChallengeTable> ChallengeManager::GetNextChallenge(bool) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t ChallengeManager::GetWeekMax(bool) const {
    NOT_BUILT_YET("");
    return 0;
}
std::optional<engine::DateTime> ChallengeManager::GetNextChallengeEnding() const {
    NOT_BUILT_YET("");
    return {};
}
void ChallengeManager::SetState(ChallengeState) { NOT_BUILT_YET(""); }
void ChallengeManager::Announce() const { NOT_BUILT_YET(""); }
void ChallengeManager::SendPushNotes() const { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
