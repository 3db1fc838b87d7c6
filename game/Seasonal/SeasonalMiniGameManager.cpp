#include "game/Seasonal/SeasonalMiniGameManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool SeasonalMiniGameManager::IsRewardWaiting() {
    NOT_BUILT_YET("");
    return false;
}
std::string SeasonalMiniGameManager::GetPeepThoughtIcon() {
    NOT_BUILT_YET("");
    return {};
}
void SeasonalMiniGameManager::Load() { NOT_BUILT_YET(""); }
void SeasonalMiniGameManager::Dispose() { NOT_BUILT_YET(""); }
void SeasonalMiniGameManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
SeasonalMiniGameManager::State SeasonalMiniGameManager::GetState() const {
    NOT_BUILT_YET("");
    return {};
}
int32_t SeasonalMiniGameManager::GetTarget() const {
    NOT_BUILT_YET("");
    return 0;
}
void SeasonalMiniGameManager::ClaimReward() { NOT_BUILT_YET(""); }
void SeasonalMiniGameManager::Begin() { NOT_BUILT_YET(""); }
std::vector<SpawnPosition> SeasonalMiniGameManager::ChoosePlaces(int32_t, const std::vector<SpawnPosition>&) const {
    NOT_BUILT_YET("");
    return {};
}
void SeasonalMiniGameManager::Hide(const std::vector<SpawnPosition>&) { NOT_BUILT_YET(""); }
void SeasonalMiniGameManager::OnFound(SeasonalEntertainer&) { NOT_BUILT_YET(""); }
void SeasonalMiniGameManager::SetSeen(bool) { NOT_BUILT_YET(""); }
void SeasonalMiniGameManager::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
