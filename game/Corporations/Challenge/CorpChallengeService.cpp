/*
 * Works out which challenge runs now and for which corporation the player takes part, and steers
 * progress, missions, campaign and leftovers by it. Initialize reads the table and the record,
 * hands the record on and calls Follow, which afterwards runs again at the next date and when the
 * player joins, creates or leaves a corporation. Follow compares the present with challengeId and
 * groupId, and begins anew, saves and sends the player home where these differ. The remaining
 * functions guard the way into the challenge's park and load its files.
 */
#include "game/Corporations/Challenge/CorpChallengeService.h"

#include <algorithm>
#include <optional>

#include "engine/records/Enum.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/Corporations/Challenge/CorpChallengeLeftovers.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/CorpRefusal.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/SaveManager/SaveManager.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/GameDialog.h"

namespace Kelvane::Orvo {

// The object is made in the corporations' loading step, but reads its tables and record when all
// steps are done. Until then the list of challenges is empty, so Current finds none.
static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 5, [](SystemManager&) { CorpChallengeService::Create(); });
static const bool begun =
    StartUp::Add(StartUpMoment::AllStepsDone, 8, [](SystemManager&) { CorpChallengeService::Instance()->Initialize(); });

using engine::DateTime;

// ---- Which challenge, and for which corporation

void CorpChallengeService::Initialize() {
    // With the feature off nothing is loaded and no event is observed. The empty list alone then
    // makes IsUsable and IsEarning answer no.
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_Challenge)) return;
    challenges = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<CorpChallengeElement>();
    const auto record = CorpChallengeSaveData::LoadSaveData();
    // Without a group the player took part in nothing, and the ids stay empty. The others still
    // get the record below, since it may hold ended challenges that owe gifts; without a record
    // they get null.
    if (record && !record->groupId.empty()) {
        challengeId = record->corpChallengeId;
        groupId = record->groupId;
        hardEnd = JsonUtilityX::String2DateTime(record->challengeEnd);
    }
    CorpChallengeLeftovers::Instance()->Load(record.get());
    CorpChallengeProgress::Instance()->Load(record.get());
    CorpChallengeMarketingCampaign::Instance()->Load(record.get());
    CorpChallengeMissionManager::Instance()->Load();
    // Follow begins the missions just when an id has changed. After a restart in the same
    // challenge none has, so the stored ids must be passed on here.
    CorpChallengeMissionManager::Instance()->Begin(challengeId, groupId);
    EventSystem::Register<CorporationEvent>(this);
    // Comes last because it may at once move the loaded progress into the leftovers, for instance
    // when the challenge ended while the game was closed.
    Follow();
}

void CorpChallengeService::WriteRecord() { CorpChallengeSaveData::CreateSaveDataObject(*this)->Save(); }

const CorpChallengeElement* CorpChallengeService::FindAt(DateTime now) const {
    const CorpChallengeElement* found = nullptr;
    // The loop runs on after a hit, and so a later row wins an overlap. The hard end itself no
    // longer counts. A row with an unreadable day has start equal to hardEnd, so no moment fits
    // it.
    for (const CorpChallengeElement& challenge : challenges)
        if (challenge.start <= now && now < challenge.hardEnd) found = &challenge;
    return found;
}

const CorpChallengeElement* CorpChallengeService::Current() const { return FindAt(Now()); }

const CorpChallengeElement* CorpChallengeService::Find(const std::string& id) const {
    const auto* const found = std::ranges::find(challenges, id, &CorpChallengeElement::challengeId);
    return found == challenges.end() ? nullptr : found;
}
std::optional<uint64_t> CorpChallengeService::GetLeastContribution(const std::string& id) const {
    const CorpChallengeElement* const challenge = Find(id);
    if (!challenge) return {};
    // A negative value in the table becomes 0 before the cast; -5 would otherwise turn into a huge
    // number of stars that nobody reaches.
    return static_cast<uint64_t>(std::max(0, challenge->minimalContributionForRewards));
}

bool CorpChallengeService::IsUsable() const { return !groupId.empty() && Current(); }

bool CorpChallengeService::IsEarning() const {
    const CorpChallengeElement* const current = Current();
    return current && !groupId.empty() && Now() < current->softEnd;
}

void CorpChallengeService::Follow() {
    const DateTime now = Now();
    const CorpChallengeElement *const current = FindAt(now), *const last = Find(challengeId);
    // The table has precedence over the end read from the record, so a date that was moved takes
    // effect here.
    if (last) hardEnd = last->hardEnd;
    // Without a connection the manager still knows the last one: a lost connection ends nothing.
    const std::string& group = CorporationManager::Instance()->playerGroupID;
    // isMember asks whether the player is still in the corporation they took part for, not whether
    // they are in one at all. A hard end that is not known counts as over.
    const bool isMember = !groupId.empty() && group == groupId, isOver = !hardEnd || *hardEnd <= now;
    const bool isWaiting = !current && !last && isMember && !isOver;  // its row has gone too early, and may come back
    const std::string newGroup = current || isWaiting ? group : "";
    // Both ids are filled or both empty. The last branch may use current: newGroup is filled only
    // with a current challenge or while waiting, and waiting has been dealt with before.
    const std::string newChallenge = newGroup.empty() ? "" : isWaiting ? challengeId : current->challengeId;
    const bool isOther = newChallenge != challengeId || newGroup != groupId;
    // Gifts are kept if the player stayed or the challenge had ended. With a hard end on the 20th,
    // someone who leaves on the 10th keeps nothing, while one whose change is noticed on the 21st
    // does. This has to happen before Begin hands the new ids to the progress.
    if (isOther && !groupId.empty() && (isMember || isOver))
        CorpChallengeLeftovers::Instance()->Keep(CorpChallengeProgress::Instance()->End());
    challengeId = newChallenge;
    groupId = newGroup;
    // While waiting for a lost row there is no current challenge, and the old end stays, so that
    // the timer can still wake at it.
    if (current) hardEnd = current->hardEnd;
    // Armed before the early return: the timer that led here is spent, and without a new one the
    // next date would pass unnoticed.
    ArmTimer(now);
    if (!isOther && IsEarning() == isEarning) return;

    // Set before the listeners run, so that a call of Follow from one of them finds nothing new
    // and returns. At the soft end the ids stay the same: then onChanged is all that happens, and
    // progress and missions go on.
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
    // With a start on the 1st, a soft end on the 15th and a hard end on the 20th, the 10th gives
    // the 15th, and the 15th gives the 20th. A date equal to now is left out, as Follow has just
    // dealt with it and would otherwise be called again at once.
    for (const CorpChallengeElement& challenge : challenges)
        for (const DateTime date : {challenge.start, challenge.softEnd, challenge.hardEnd})
            if (date > now) next = std::min(next, date);
    // The row of the player's own challenge may be missing from the table, so its known end is
    // looked at separately.
    if (hardEnd && *hardEnd > now) next = std::min(next, *hardEnd);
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
        AnalyticsWrapper::SendEvent("goToHubPressed", {{"goToHubSource", engine::ToText(SystemManager::Instance()->CurrentGameStatus())}});
        // This runs from the dialog, some time after it was shown, and the park may be gone by
        // then.
        if (ParkManager* const park = ParkManager::Instance()) park->GoToParkHubWithoutSaving();
    };
    EventSystem::Dispatch<GameStateEvent::IsAboutToLeavePark>();
    GameDialog::Notice("view__corp_challenge__return_to_park_hub_title", "view__corp_challenge__return_to_park_hub_message", {this, leave})
        ->Show();
}

bool CorpChallengeService::CheckUsable() {
    const CorpChallengeService* const service = Instance();
    if (service && service->IsUsable()) return true;
    // The reasons go from the broadest to the narrowest, so a player without a corporation isn't
    // told to find one while the feature is off. What remains is that no challenge is running for
    // them.
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_Challenge))
        FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    else if (!CorporationManager::Instance()->IsMember())
        CorpRefusals::Show(CorpRefusal::NotInCorporation);
    else
        GameDialog::Notice("no_active_corp_challenge_title", "no_active_corp_challenge_description")->Show();
    return false;
}

void CorpChallengeService::ShowHelp(int32_t viewID) {
    HelpPanel::ShowHelpPanel(HelpPanel::InitHelpPanel<CorpChallengeHelpPanelInfo>(SystemManager::Instance()->StaticGameDataProvider(),
                                                                                  &FeatureStateManager::Instance(), viewID));
}

// ---- Its park

engine::Task<> CorpChallengeService::EnterPark() {
    if (!CheckUsable()) co_return;
    std::optional<LoadingOverlay> overlay(std::in_place);
    // Turns the two callbacks of AskParticipants into something that can be awaited; HasSucceeded
    // tells afterwards which of them came.
    Coroutine<CorpChallengeProgress::Participants, std::string> question([](auto done, auto failed) {
        CorpChallengeProgress::Instance()->AskParticipants({done, failed});
    });
    co_await question;
    // The overlay goes before either outcome, so that it doesn't lie over the notice or the
    // loading of the park.
    overlay.reset();
    if (!question.HasSucceeded())
        GameDialog::Notice("corp_event_error_loading_title", "corp_event_error_loading_body")->Show();
    else if (ParkHubManager::HasInstance() && CheckUsable())  // it may have ended meanwhile
        ParkHubManager::Instance()->LoadPark(GameStatusEnum::CorpChallenge);
}

// Several challenges share a park: it is named by the first part of their ids.
std::optional<std::string> CorpChallengeService::LoadParkFile(const std::string& name) {
    const CorpChallengeElement* const current = HasInstance() ? Instance()->Current() : nullptr;
    if (!current) return std::nullopt;
    // An id such as "alps_2" gives "alps". Without an underscore find returns npos, and substr
    // then takes the whole id.
    const std::string park = current->challengeId.substr(0, current->challengeId.find('_'));
    auto text = SaveManager::Instance()->LoadCorpPark(CORP_CHALLENGE_PARK_SAVE_FOLDER_PATH + park + "/" + name);
    if (!text) DebugTools::LogError("The park of the challenge {0} has no {1}", current->challengeId, name);
    return text;
}

}  // namespace Kelvane::Orvo
