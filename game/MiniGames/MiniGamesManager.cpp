#include "game/MiniGames/MiniGamesManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void MiniGamesManager::Load() { NOT_BUILT_YET(""); }
void MiniGamesManager::Dispose() { NOT_BUILT_YET(""); }
std::shared_ptr<const BaseCardData> MiniGamesManager::GetRide(MiniGameTypeEnum) {
    NOT_BUILT_YET("");
    return {};
}
MiniGameTypeEnum MiniGamesManager::GetGame(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}
MiniGamesManager::RideState MiniGamesManager::GetRideState(MiniGameTypeEnum) {
    NOT_BUILT_YET("");
    return {};
}
void MiniGamesManager::OpenSelection(MiniGameTypeEnum) { NOT_BUILT_YET(""); }
MiniGamesManager::Money MiniGamesManager::GetPrice(MiniGameTypeEnum) const {
    NOT_BUILT_YET("");
    return {};
}
engine::DateTime MiniGamesManager::GetNextFreePlay() const {
    NOT_BUILT_YET("");
    return {};
}
bool MiniGamesManager::TryPlay(MiniGameTypeEnum) {
    NOT_BUILT_YET("");
    return false;
}
MiniGameScore MiniGamesManager::GetEmptyScore(MiniGameTypeEnum) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t MiniGamesManager::GetSeconds(MiniGameTypeEnum) {
    NOT_BUILT_YET("");
    return 0;
}
int32_t MiniGamesManager::GetBestScore(MiniGameTypeEnum) const {
    NOT_BUILT_YET("");
    return 0;
}

std::vector<MiniGamesManager::Money> MiniGamesManager::Result::GetSum() const {
    NOT_BUILT_YET("");
    return {};
}

MiniGamesManager::Result MiniGamesManager::Finish(MiniGameTypeEnum, const MiniGameScore&) {
    NOT_BUILT_YET("");
    return {};
}
void MiniGamesManager::GiveAgain(const Result&) { NOT_BUILT_YET(""); }
void MiniGamesManager::BeginDayIfOver() { NOT_BUILT_YET(""); }
void MiniGamesManager::Give(const Result&) { NOT_BUILT_YET(""); }
void MiniGamesManager::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
