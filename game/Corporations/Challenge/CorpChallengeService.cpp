#include "game/Corporations/Challenge/CorpChallengeService.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 5, [](SystemManager&) { CorpChallengeService::Create(); });

void CorpChallengeService::Initialize() { NOT_BUILT_YET(""); }
void CorpChallengeService::Dispose() { NOT_BUILT_YET(""); }
const CorpChallengeElement* CorpChallengeService::Current() const {
    NOT_BUILT_YET("");
    return nullptr;
}
bool CorpChallengeService::IsEarning() const {
    NOT_BUILT_YET("");
    return false;
}
bool CorpChallengeService::IsUsable() const {
    NOT_BUILT_YET("");
    return false;
}
bool CorpChallengeService::CheckUsable() {
    NOT_BUILT_YET("");
    return false;
}
engine::Task<> CorpChallengeService::EnterPark() {
    NOT_BUILT_YET("");
    co_return;
}
void CorpChallengeService::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void CorpChallengeService::Follow() { NOT_BUILT_YET(""); }
const CorpChallengeElement* CorpChallengeService::FindAt(engine::DateTime) const {
    NOT_BUILT_YET("");
    return nullptr;
}
void CorpChallengeService::ArmTimer(engine::DateTime) { NOT_BUILT_YET(""); }
void CorpChallengeService::SendHome() { NOT_BUILT_YET(""); }
void CorpChallengeService::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
