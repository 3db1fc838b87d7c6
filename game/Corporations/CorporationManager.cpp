#include "game/Corporations/CorporationManager.h"

#include "engine/core/Clock.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/CardDonations.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 4, [](SystemManager&) { CorporationManager::Create(); });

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

void CorporationManager::RefreshGroupId(engine::Callback<const std::string&> onKnown, bool isUrgent) {
    if (onKnown) waiting.push_back(std::move(onKnown));
    if (isAsking) return;
    if (!isUrgent && engine::Clock::UnscaledTime() - lastAnswer < REFRESH_PAUSE) return AnswerWaiting();
    engine::StartTask(AskGroupId());
}

engine::Task<> CorporationManager::AskGroupId() {
    isAsking = true;
    const uint32_t before = changes;
    Coroutine<std::string, CorpRefusal> question([](auto done, auto failed) {
        CorpGroups::FindGroupOf(SocialPlatformsManager::GetPlayerPlayfabId(), {done, failed});
    });
    co_await question;
    isAsking = false;
    if (question.HasSucceeded()) {
        lastAnswer = engine::Clock::UnscaledTime();
        if (changes == before) ChangeGroupId(question.SuccessResult(), false);
    }
    AnswerWaiting();
}

void CorporationManager::AnswerWaiting() {
    const std::string groupId = playerGroupID;
    for (const auto& onKnown : std::exchange(waiting, {})) engine::Guarded("who asked for the corporation", [&] { onKnown(groupId); });
}

void CorporationManager::SetGroupId(const std::string& groupId, bool hasFounded) {
    ++changes;
    ChangeGroupId(groupId, hasFounded);
}

void CorporationManager::ChangeGroupId(const std::string& groupId, bool hasFounded) {
    if (groupId == playerGroupID) return;
    const bool hasLeft = IsMember();
    playerGroupID = groupId;
    own = nullptr;
    Save();
    if (hasLeft) EventSystem::Dispatch<CorporationEvent::PlayerHasLeftCorp>();
    if (hasFounded) {
        EventSystem::Dispatch<CorporationEvent::PlayerHasCreatedCorp>();
    } else if (IsMember()) {
        CorpSearchIndex::AddMember(groupId, CorpSearchIndex::GetPlayer());
        EventSystem::Dispatch<CorporationEvent::CorporationJoinedByPlayer>();
    }
    onOwnChanged();
}

void CorporationManager::SetOwn(CorporationPointer) { NOT_BUILT_YET(""); }
std::string CorporationManager::OwnRole() const {
    NOT_BUILT_YET("");
    return {};
}
void CorporationManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
engine::Task<> CorporationManager::RefreshEveryFiveMinutes() {
    NOT_BUILT_YET("");
    co_return;
}
void CorporationManager::ReadBetaPlayers() { NOT_BUILT_YET(""); }
void CorporationManager::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
