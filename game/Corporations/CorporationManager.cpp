#include "game/Corporations/CorporationManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Corporations/Donations/CardDonations.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 4, [](SystemManager&) {
    CardDonations::LetGo();  // the former player's
    CorporationManager::Create();
});

bool CorporationManager::RequestCard(const CorpCardRequest&) {
    NOT_BUILT_YET("the corporation's screen, which sends the request: nobody is asked");
    return false;
}

CorporationManager::CorporationManager() = default;
void CorporationManager::Initialize() { NOT_BUILT_YET(""); }
void CorporationManager::Dispose() { NOT_BUILT_YET(""); }
bool CorporationManager::IsCorpFeatureActive() {
    NOT_BUILT_YET("");
    return false;
}
bool CorporationManager::IsChatActive() {
    NOT_BUILT_YET("");
    return false;
}
bool CorporationManager::IsMallActive() {
    NOT_BUILT_YET("");
    return false;
}
bool CorporationManager::AreCorporationsUnlocked() {
    NOT_BUILT_YET("");
    return false;
}
bool CorporationManager::ShouldShowElement() {
    NOT_BUILT_YET("");
    return false;
}
bool CorporationManager::IsGroupBetaAvailableForPlayer() {
    NOT_BUILT_YET("");
    return false;
}
bool CorporationManager::IsCorpMallCard(const std::string&) {
    NOT_BUILT_YET("");
    return false;
}
bool CorporationManager::IsCardRarityAvailableToDonate(CardRarityEnum) {
    NOT_BUILT_YET("");
    return false;
}
engine::DateTime CorporationManager::GetResetTime(engine::DateTime) {
    NOT_BUILT_YET("");
    return {};
}
void CorporationManager::RefreshGroupId(engine::Callback<const std::string&>, bool) { NOT_BUILT_YET(""); }
void CorporationManager::SetGroupId(const std::string&, bool) { NOT_BUILT_YET(""); }
void CorporationManager::SetOwn(CorporationPointer) { NOT_BUILT_YET(""); }
std::string CorporationManager::OwnRole() const {
    NOT_BUILT_YET("");
    return {};
}
void CorporationManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
engine::Task<> CorporationManager::AskGroupId() {
    NOT_BUILT_YET("");
    co_return;
}
void CorporationManager::AnswerWaiting() { NOT_BUILT_YET(""); }
void CorporationManager::ChangeGroupId(const std::string&, bool) { NOT_BUILT_YET(""); }
engine::Task<> CorporationManager::RefreshEveryFiveMinutes() {
    NOT_BUILT_YET("");
    co_return;
}
void CorporationManager::ReadBetaPlayers() { NOT_BUILT_YET(""); }
void CorporationManager::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
