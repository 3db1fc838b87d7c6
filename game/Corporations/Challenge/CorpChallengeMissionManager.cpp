#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CorpChallengeMissionManager::Load() { NOT_BUILT_YET(""); }
void CorpChallengeMissionManager::Dispose() { NOT_BUILT_YET(""); }
void CorpChallengeMissionManager::Begin(const std::string&, const std::string&) { NOT_BUILT_YET(""); }
void CorpChallengeMissionManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
engine::DateTime CorpChallengeMissionManager::GetNextDailyDraw() const {
    NOT_BUILT_YET("");
    return {};
}
int32_t CorpChallengeMissionManager::GetStars(const Mission&) {
    NOT_BUILT_YET("");
    return 0;
}
int32_t CorpChallengeMissionManager::GetClaimableCount(const Missions&) {
    NOT_BUILT_YET("");
    return 0;
}
void CorpChallengeMissionManager::Claim(Mission&) { NOT_BUILT_YET(""); }
bool CorpChallengeMissionManager::RefreshDailyMissions() {
    NOT_BUILT_YET("");
    return false;
}
void CorpChallengeMissionManager::DrawDailyMissions() { NOT_BUILT_YET(""); }
void CorpChallengeMissionManager::DrawEventMissions() { NOT_BUILT_YET(""); }
CorpChallengeMissionManager::Missions CorpChallengeMissionManager::Draw(const Rows&, int32_t, engine::DateTime) {
    NOT_BUILT_YET("");
    return {};
}
CorpChallengeMissionManager::Missions CorpChallengeMissionManager::Restore(const SavedMissions&, const Rows&) {
    NOT_BUILT_YET("");
    return {};
}
void CorpChallengeMissionManager::ArmTimer() { NOT_BUILT_YET(""); }
void CorpChallengeMissionManager::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
