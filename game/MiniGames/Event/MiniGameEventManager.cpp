#include "game/MiniGames/Event/MiniGameEventManager.h"

#include "engine/core/Numbers.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Tutorial/TutorialConditions.h"

namespace Kelvane::Orvo {

// The lesson on the event: there is time left to do what it teaches, and the player has not done so before.
static bool CanTeach(const std::string& minutes) {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    if (!event || !event->HasAnActiveEvent() || event->HasEarnedVozivud()) return false;
    const engine::TimeSpan left = event->GetEnd() - TimeManager::Instance().GetDateTime();
    return left >= engine::TimeSpan::FromMinutes(engine::ParseNumber<int32_t>(minutes).value_or(0));
}
static const bool canTeach = TutorialConditions::Add("HasMiniGameEventsPrerequisitesSatisfied", &CanTeach);

void MiniGameEventManager::Load() { NOT_BUILT_YET(""); }
void MiniGameEventManager::Dispose() { NOT_BUILT_YET(""); }
MiniGameTypeEnum MiniGameEventManager::GetFeaturedGame(engine::DateTime) {
    NOT_BUILT_YET("");
    return {};
}
bool MiniGameEventManager::IsUnlocked() const {
    NOT_BUILT_YET("");
    return false;
}
bool MiniGameEventManager::HasAnActiveEvent() const {
    NOT_BUILT_YET("");
    return false;
}
bool MiniGameEventManager::IsMiniGameSelected(MiniGameTypeEnum) const {
    NOT_BUILT_YET("");
    return false;
}
engine::DateTime MiniGameEventManager::GetEnd() const {
    NOT_BUILT_YET("");
    return {};
}
void MiniGameEventManager::AddScore(int32_t) { NOT_BUILT_YET(""); }
void MiniGameEventManager::AskTop(Week, Leaderboards::Answer) const { NOT_BUILT_YET(""); }
void MiniGameEventManager::AskAroundPlayer(Week, Leaderboards::Answer) const { NOT_BUILT_YET(""); }
engine::Task<std::optional<int32_t>> MiniGameEventManager::GetLastPosition() {
    NOT_BUILT_YET("");
    co_return std::optional<int32_t>{};
}
engine::Task<> MiniGameEventManager::Follow() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> MiniGameEventManager::CloseWeek(int32_t) {
    NOT_BUILT_YET("");
    co_return;
}
void MiniGameEventManager::Save() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
