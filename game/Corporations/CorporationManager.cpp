/*
 * Keeps the player's group id in step with the backend and tells the rest of the game when it
 * changes. Initialize reads the rules and the saved record first and then asks the backend, so a
 * remembered membership stands until an answer comes. Two ways lead to ChangeGroupId: SetGroupId
 * for what the player has just done, and AskGroupId for what the backend says; `changes` lets the
 * former void an answer to an older question. The loaded corporation is held apart from the id and
 * dropped when the id changes.
 */
#include "game/Corporations/CorporationManager.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimeUtils.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorporationNameCheck.h"
#include "game/Corporations/CorporationSaveData.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Player/Account.h"
#include "game/Tutorial/TutorialManager.h"

namespace Kelvane::Orvo {

using engine::DateTime;

// ---- Its life

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 4, [](SystemManager&) { CorporationManager::Create(); });
// Creation and start are apart: the instance is made in its loading step, but Initialize runs when
// all steps are done.
static const bool begun =
    StartUp::Add(StartUpMoment::AllStepsDone, 6, [](SystemManager&) { CorporationManager::Instance()->Initialize(); });

CorporationManager::CorporationManager() = default;

void CorporationManager::Initialize() {
    using TableFaults::FirstRow;
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    rules = {FirstRow<CorpDetailsData>(tables), FirstRow<CorpCardDonationInfoData>(tables), FirstRow<CorpCardDonationLimitData>(tables),
             FirstRow<CorpChatParams>(tables), FirstRow<CorpMallDetails>(tables)};
    mallCards = tables.GetInstances<CorpMallCardDropRate>();
    limitedDonations = tables.GetInstances<LimitedCardDonationEventData>();
    // With the feature off, the rules are there, but the record is not read, no events are heard
    // and nothing is asked.
    if (!IsCorpFeatureActive()) return;
    if (const auto record = CorporationSaveData::LoadSaveData()) record->GiveTo(*this);
    EventSystem::Register<GameStateEvent>(this);
    AskBetaPlayers();
    RefreshGroupId();
}

void CorporationManager::WriteRecord() { CorporationSaveData::CreateSaveDataObject(*this)->Save(); }

void CorporationManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered && !refreshing.IsRunning()) refreshing = engine::StartTask(RefreshEveryFiveMinutes());
    if (gameEvent == GameStateEvent::ParkExited) refreshing.Stop();
}

engine::Task<> CorporationManager::RefreshEveryFiveMinutes() {
    for (;;) {
        CorpMembership::LoadOwn({{this,
                                  [this](const CorporationPointer& loaded) {
                                      if (loaded) LookAfterOwn();
                                  }},
                                 {}});
        // The wait begins with the asking, not with the answer, as LoadOwn is not awaited.
        co_await engine::RealSeconds(300);
    }
}

void CorporationManager::LookAfterOwn() {
    if (CorpRoles::May(OwnRole(), CorpRoles::Right::AcceptApplications)) CorpMembership::GetApplicants({});
    if (!SystemManager::IsPlayingMainPark()) return;
    TutorialManager::CompleteSequencesOf({"PlayerJoinedACorp", "CorpButtonVisible"});
    CheckCorporationName();
}

// ---- What is open to the player

static bool IsOn(FeatureEnum feature) {
    const FeatureStateManager& features = FeatureStateManager::Instance();
    // Corporation_System governs the others: with it off, chat and mall are off too, whatever
    // their own flags say.
    return CorporationManager::HasInstance() && features.IsFeatureActive(FeatureEnum::Corporation_System) &&
           features.IsFeatureActive(feature);
}
bool CorporationManager::IsCorpFeatureActive() { return IsOn(FeatureEnum::Corporation_System); }
bool CorporationManager::IsChatActive() { return IsOn(FeatureEnum::Corporation_Chat); }
bool CorporationManager::IsMallActive() { return IsOn(FeatureEnum::CorpMall); }

bool CorporationManager::AreCorporationsUnlocked() {
    return HasInstance() && Account::GetPlayerLevel() >= Instance()->rules.details.playerLevel;
}
bool CorporationManager::ShouldShowElement() {
    return IsCorpFeatureActive() && SystemManager::IsPlayingMainPark() && AreCorporationsUnlocked();
}
bool CorporationManager::IsGroupBetaAvailableForPlayer() { return HasInstance() && Instance()->isBetaPlayer; }

bool CorporationManager::IsCorpMallCard(const std::string& identificationName) {
    return HasInstance() && std::ranges::any_of(Instance()->mallCards, [&](const auto& row) { return row.cardID == identificationName; });
}

bool CorporationManager::IsCardRarityAvailableToDonate(CardRarityEnum rarity) {
    if (!HasInstance()) return false;
    const auto& rows = Instance()->limitedDonations;
    const auto* const row = std::ranges::find(rows, rarity, &LimitedCardDonationEventData::cardRarity);
    const int32_t hour = Instance()->rules.donations.dailyTimerStartTime;
    // A rarity without a row has no limit in time. Otherwise both ends of the span lie at the
    // reset hour of their day, not at midnight.
    return row == rows.end() ||
           TimeUtils::IsWithinTime(TimeManager::Instance().GetDateTime(), hour, row->startingDay, hour, row->endingDay);
}

DateTime CorporationManager::GetResetTime(DateTime reference) {
    const int32_t start = HasInstance() ? Instance()->rules.donations.dailyTimerStartTime : 0;
    // Hours from the reference to the next reset. With a start at 6, a reference at 8:20 gives (6
    // - 8 + 24) % 24 = 22, and 8 + 22 = 30 hours after midnight is 6:00 the next day. At 6:10 the
    // result is 0 and counts as 24, or the day would end before the reference.
    const int32_t hours = (start - reference.Hour() + 24) % 24;
    return reference.Date() + engine::TimeSpan::FromHours(reference.Hour() + (hours == 0 ? 24 : hours));
}

// "AllowedPlayersForCorpBeta" is a record with a list, "IsGroupBetaAvailable" a flag.
void CorporationManager::AskBetaPlayers() {
    static constexpr const char *PLAYERS = "AllowedPlayersForCorpBeta", *IS_AVAILABLE = "IsGroupBetaAvailable";
    const auto read = [this](const DataEntries& entries) {
        const auto textOf = [&](const char* key) {
            const auto entry = entries.find(key);
            return entry == entries.end() ? std::string() : entry->second;
        };
        const auto record = engine::ParseJson(textOf(PLAYERS));
        const engine::Json* const allowed = record ? engine::Find(*record, "allowedPlayers") : nullptr;
        const engine::Json player(SocialPlatformsManager::GetPlayerPlayfabId());
        // Both must hold: the flag is true and the list names the player. A missing entry, or one
        // without such a list, leaves them out; a failed question leaves isBetaPlayer as it was.
        isBetaPlayer = engine::SameIgnoringCase(textOf(IS_AVAILABLE), "true") && allowed && allowed->is_array() &&
                       std::ranges::find(allowed->get_array(), player) != allowed->get_array().end();
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::CorpInitialization, true, "The corporations' testers are known");
    };
    const auto failed = [](const services::PlayFabError&) {
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::CorpInitialization, false, "The corporations' testers are not known");
    };
    GameServiceFacade::GetCloudDataset({PLAYERS, IS_AVAILABLE}, {this, read}, {this, failed});
}

// ---- Which corporation the player is in

void CorporationManager::RefreshGroupId(engine::Callback<const std::string&> onKnown, bool isUrgent) {
    if (onKnown) waiting.push_back(std::move(onKnown));
    if (isAsking) {
        mustAskAgain |= isUrgent;  // the question under way may be older than what is asked about
        return;
    }
    // lastAnswer starts at -90, so the pause does not hold back the first question: at time 0 the
    // difference is 90, which is not below it.
    if (!isUrgent && engine::Clock::UnscaledTime() - lastAnswer < REFRESH_PAUSE) return AnswerWaiting();
    engine::StartTask(AskGroupId());
}

engine::Task<> CorporationManager::AskGroupId() {
    isAsking = true;
    do {
        mustAskAgain = false;
        // Remembered to see whether SetGroupId was called during the wait. If so, the answer may
        // tell of the time before it and is dropped.
        const uint32_t before = changes;
        Coroutine<std::string, CorpRefusal> question([](auto done, auto failed) {
            CorpGroups::FindGroupOf(SocialPlatformsManager::GetPlayerPlayfabId(), {done, failed});
        });
        co_await question;
        // In a do-while loop, continue goes to the condition, so a failed question is repeated
        // only if somebody urgent came meanwhile. lastAnswer stays as it was, so a failure starts
        // no pause.
        if (!question.HasSucceeded()) continue;
        lastAnswer = engine::Clock::UnscaledTime();
        if (changes == before) ChangeGroupId(question.SuccessResult(), false);
    } while (mustAskAgain);
    // Cleared before the callbacks run, so that one of them can start a new question.
    isAsking = false;
    AnswerWaiting();
}

void CorporationManager::AnswerWaiting() {
    // The id is copied and the list emptied first: a callback may change the group or call
    // RefreshGroupId, which adds to `waiting` and would otherwise disturb the loop.
    const std::string groupId = playerGroupID;
    for (const auto& onKnown : std::exchange(waiting, {})) engine::Guarded("who asked for the corporation", [&] { onKnown(groupId); });
}

void CorporationManager::SetGroupId(const std::string& groupId, bool hasFounded) {
    ++changes;
    ChangeGroupId(groupId, hasFounded);
}

void CorporationManager::ChangeGroupId(const std::string& groupId, bool hasFounded) {
    if (groupId == playerGroupID) return;
    // Must be asked before the id is replaced. A direct move from one corporation to another
    // raises the event for leaving first, then the one for joining.
    const bool hasLeft = IsMember();
    playerGroupID = groupId;
    // The old corporation's data must not be seen under the new id; until SetOwn brings the new
    // one, OwnRole is empty.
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

void CorporationManager::SetOwn(CorporationPointer corporation) {
    if (!corporation || corporation->groupId != playerGroupID) return;
    // Compared by content, not by pointer: a reload that finds nothing new tells the listeners
    // nothing.
    const bool hasChanged = !own || *own != *corporation;
    own = std::move(corporation);
    if (hasChanged) onOwnChanged();
}

std::string CorporationManager::OwnRole() const { return own ? own->RoleOf(SocialPlatformsManager::GetPlayerPlayfabId()) : std::string(); }

bool CorporationManager::RequestCard(const CorpCardRequest& request) {
    if (!IsMember()) return false;
    ViewCorpView::Show({playerGroupID, CorpTab::Donations, request});
    return true;
}

}  // namespace Kelvane::Orvo
