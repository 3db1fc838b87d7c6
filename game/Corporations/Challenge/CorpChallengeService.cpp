#include "game/Corporations/Challenge/CorpChallengeService.h"

#include <algorithm>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/Timer.h"
#include "game/Corporations/Challenge/CorpChallengeEntityProgression.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/CorpRefusal.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 5, [](SystemManager&) { CorpChallengeService::Create(); });

using engine::DateTime;

static DateTime Now() { return TimeManager::Instance().GetDateTime(); }

// ---- Which challenge, and for which corporation

void CorpChallengeService::Initialize() {
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_Challenge)) return;
    challenges = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<CorpChallengeElement>();
    const auto record = CorpChallengeSaveData::LoadSaveData();
    if (record && !record->groupId.empty()) {
        challengeId = record->corpChallengeId;
        groupId = record->groupId;
    }
    CorpChallengeProgress::Instance()->Load(record.get());
    CorpChallengeMarketingCampaign::Instance()->Load(record.get());
    CorpChallengeMissionManager::Instance()->Load();
    EventSystem::Register<CorporationEvent>(this);
    Follow();
}

const CorpChallengeElement* CorpChallengeService::FindAt(DateTime now) const {
    const CorpChallengeElement* found = nullptr;
    for (const CorpChallengeElement& challenge : challenges)
        if (challenge.start <= now && now < challenge.hardEnd) found = &challenge;
    return found;
}

const CorpChallengeElement* CorpChallengeService::Current() const { return FindAt(Now()); }

bool CorpChallengeService::IsUsable() const { return !groupId.empty() && Current(); }

bool CorpChallengeService::IsEarning() const {
    const CorpChallengeElement* const current = Current();
    return current && !groupId.empty() && Now() < current->softEnd;
}

void CorpChallengeService::Follow() {
    const DateTime now = Now();
    const CorpChallengeElement* const current = FindAt(now);
    // Without a connection the manager still knows the last one: a lost connection ends nothing.
    const std::string newGroup = current ? CorporationManager::Instance()->playerGroupID : "";
    const std::string newChallenge = newGroup.empty() ? "" : current->challengeId;
    const bool isOther = newChallenge != challengeId || newGroup != groupId;
    challengeId = newChallenge;
    groupId = newGroup;
    ArmTimer(now);
    if (!isOther && IsEarning() == isEarning) return;

    isEarning = IsEarning();
    if (isOther) {
        CorpChallengeProgress::Instance()->Begin(challengeId, groupId);
        CorpChallengeMissionManager::Instance()->Begin(challengeId, groupId);
        Save();
        if (SystemManager::IsInCorpChallenge()) SendHome();
    }
    onChanged();
}

// At the next of all dates that lie ahead something may begin or end.
void CorpChallengeService::ArmTimer(DateTime now) {
    DateTime next = DateTime::MAX_VALUE;
    for (const CorpChallengeElement& challenge : challenges)
        for (const DateTime date : {challenge.start, challenge.softEnd, challenge.hardEnd})
            if (date > now) next = std::min(next, date);
    timer = next == DateTime::MAX_VALUE ? nullptr : Timer::CreateTimer(this, &CorpChallengeService::Follow, next - now);
    if (timer) timer->StartGameplayTimer();
}

void CorpChallengeService::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == CorporationEvent::CorporationJoinedByPlayer || gameEvent == CorporationEvent::PlayerHasCreatedCorp ||
        gameEvent == CorporationEvent::PlayerHasLeftCorp)
        Follow();
}

void CorpChallengeService::SendHome() {
    const auto leave = [](const engine::Data&, GameDialogView*) {
        if (ParkManager* const park = ParkManager::Instance()) park->GoToParkHubWithoutSaving();
    };
    EventSystem::Dispatch<GameStateEvent::IsAboutToLeavePark>();
    GameDialog::Notice("view__corp_challenge__return_to_park_hub_title", "view__corp_challenge__return_to_park_hub_message", {this, leave})
        ->Show();
}

bool CorpChallengeService::CheckUsable() {
    const CorpChallengeService* const service = Instance();
    if (service && service->IsUsable()) return true;
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_Challenge))
        FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    else if (!CorporationManager::Instance()->IsMember())
        CorpRefusals::Show(CorpRefusal::NotInCorporation);
    else
        GameDialog::Notice("no_active_corp_challenge_title", "no_active_corp_challenge_description")->Show();
    return false;
}

engine::Task<> CorpChallengeService::EnterPark() {
    if (!CheckUsable()) co_return;
    ViewManager::Instance().AddOrUpdateView(View::OverlayLoadingView, {});
    const auto isLoaded = std::make_shared<std::optional<bool>>();
    CorpChallengeProgress* const progress = CorpChallengeProgress::Instance();
    progress->AskParticipants({{progress, [isLoaded](const CorpChallengeProgress::Participants&) { *isLoaded = true; }},
                               {progress, [isLoaded](const std::string&) { *isLoaded = false; }}});
    co_await engine::Until([&isLoaded] { return isLoaded->has_value(); });
    ViewManager::Instance().RemoveView(View::OverlayLoadingView);
    if (!**isLoaded)
        GameDialog::Notice("corp_event_error_loading_title", "corp_event_error_loading_body")->Show();
    else if (CheckUsable())  // it may have ended meanwhile
        ParkManager::LoadPark(GameStatusEnum::CorpChallenge);
}

void CorpChallengeService::Dispose() { NOT_BUILT_YET(""); }
void CorpChallengeService::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
