/*
 * Runs the weekly coaster challenge: it picks one, checks whether a coaster in the park meets its
 * goals, and gives the reward once. RefreshChallenge replaces a challenge that has ended and sets
 * a timer for the next end. Events of the park and the editors lead to TestCoaster, which renews
 * the result and moves the state between New, InProgress and Resolved; ClaimRewards takes it from
 * Resolved to Claimed. Without a challenge the state is None. SetState asks for the save and tells
 * the UI, so changes to the challenge's fields are made before it is called.
 */
#include "game/Missions/ChallengeManager.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/TimeZone.h"
#include "engine/files/Preferences.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/Engagement/Announcements.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Missions/ChallengeSaveData.h"
#include "game/Missions/MissionView.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/TaskNotice.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Social/SocialTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

using engine::DateTime;
using engine::TimeSpan;

static const bool registered = ParkStartUp::Add(
    ParkStage::Systems, 84, Parks::Main,
    [](ParkManager&) { ChallengeManager::Create()->Load(SystemManager::Instance()->GameDataProvider()); },
    [] { ChallengeManager::Instance()->Dispose(); });

// Each challenge once.
static const bool isNews = Announcements::Add("CC", 50, [](bool) -> std::string {
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    if (!challenges || challenges->State() != ChallengeState::New) return "";
    engine::Preferences& settings = engine::Engine::Get().GetPreferences();
    // The end identifies the challenge. It is noted in the preferences when announced, and the
    // next challenge has a later one, which makes it news again.
    const std::string end = JsonUtilityX::DateTime2String(challenges->GetEnd());
    if (settings.GetText("ChallengePopup") == end) return "";
    settings.SetText("ChallengePopup", end);
    return "Announcements/CoasterChallenge";
});

// The table has to be filled before the record is read, because ReadRecord may look up the current
// challenge in it. Events are registered last, when there is a state for them to work on.
void ChallengeManager::Load(IGameDataProvider& provider) {
    challenges = provider.GetNonNullInstances<ChallengeTable>();
    if (const auto row = provider.GetInstance<ChallengeParameters>()) parameters = *row;
    if (const auto record = ChallengeSaveData::LoadSaveData()) ReadRecord(*record);
    EventSystem::Register<GameStateEvent, CoasterBuildingEvent, ParkEditorEvent, LocalizationEvent>(this);
}

void ChallengeManager::Dispose() {
    // First, so that no event asks for another save after the pending one has been finished.
    EventSystem::UnregisterFromAll(this);
    save.Finish();
}

void ChallengeManager::ReadRecord(const ChallengeSaveData& record) {
    currentChallengeId = record.currentChallengeId;
    previousChallengeId = record.previousChallengeId;
    previousTutoChallengeId = record.previousTutoChallengeId;
    previousRegularChallengeId = record.previousRegularChallengeId;
    failedRegularChallenge = record.failedRegularChallenge;
    currentChallengeEnding = JsonUtilityX::String2DateTime(record.currentChallengeEnding);
    // Keeps the cast within the enum whatever the file holds: a number above Claimed becomes
    // Claimed, a negative one becomes 0.
    currentChallengeState =
        static_cast<ChallengeState>(std::clamp(record.currentChallengeState, 0, static_cast<int32_t>(ChallengeState::Claimed)));
    const auto today = std::ranges::find(challenges, currentChallengeId, &ChallengeTable::assetName);
    // The saved copy goes before the table, so that a changed table doesn't alter a challenge that
    // is under way. A record without a copy falls back on the row with its id; without either
    // there is no challenge.
    if (record.challenge)
        currentChallenge = std::make_shared<ChallengeTable>(*record.challenge);
    else if (today != challenges.end())
        currentChallenge = challenges.Row(static_cast<size_t>(today - challenges.begin()));
    else
        currentChallengeState = ChallengeState::None;
}

void ChallengeManager::WriteRecord() { ChallengeSaveData::CreateSaveDataObject(*this)->Save(); }

// For lessons: a coaster of the wanted type is tested or built on.
void ChallengeManager::Teach(const Event& gameEvent) const {
    const bool isTest = gameEvent == CoasterBuildingEvent::SwitchCoasterBuilderModeEditToRunTestMode;
    const bool isEdit =
        gameEvent == GameStateEvent::CoasterBuildingState || gameEvent == CoasterBuildingEvent::SwitchCoasterBuilderModeRunTestToEditMode;
    const auto challenge = GetCurrentChallenge();
    if ((!isTest && !isEdit) || !challenge || !ParkEditor::HasInstance()) return;
    const CoasterEditor* const editor = ParkEditor::Instance()->GetCoasterEditor();
    // The lesson depends on the coaster in the open editor, not on the best one in the park.
    if (editor && editor->IsOpen() && ChallengeResult::Of(*challenge, editor->GetCoasterBrick()).isOfType)
        EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string(isTest ? "TestCoasterChallenge" : "EditCoasterChallenge"));
}

void ChallengeManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    Teach(gameEvent);
    // Comes before the tests below, so that they judge the new challenge if the old one has ended.
    if (gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::LevelUp) RefreshChallenge();
    // Nothing was built or removed by these events, so a challenge that was met stays met.
    if (gameEvent == GameStateEvent::ParkEntered || gameEvent == LocalizationEvent::LanguageChanged ||
        gameEvent == GameStateEvent::CoasterBuildingState)
        return TestCoaster(false);
    // Here a coaster may have become better or worse, so even a challenge that was met is judged
    // again.
    if (gameEvent == GameStateEvent::QuitCoasterBuildingState ||
        gameEvent == CoasterBuildingEvent::SwitchCoasterBuilderModeEditToRunTestMode || gameEvent == ParkEditorEvent::CoasterTrackDeleted ||
        gameEvent.Need<ParkEditorEvent::ParkChanged, ParkEntity>(data))
        return TestCoaster(true);
    const auto* entity = gameEvent.Need<ParkEditorEvent::EntityAdded>(data);
    if (!entity) entity = gameEvent.Need<ParkEditorEvent::EntityRemoved>(data);
    if (entity && entity->IsCoaster() && Park::IsCurrentlyInPark()) TestCoaster(true);
}

// The lowest level that a row asks for; rows with 0 or less are passed over. Minimums of 0, 12 and
// 8 give 8. Without a positive one it stays at 100, and IsLocked holds for players below that.
int32_t ChallengeManager::GetLevelMin() const {
    int32_t level = 100;
    for (const ChallengeTable& row : challenges)
        if (row.pLevelMin > 0) level = std::min(level, row.pLevelMin);
    return level;
}

// The tab has its own level, apart from the one in IsLocked, so it can be seen while the
// challenges are still locked. It is hidden when there is no manager.
bool ChallengeManager::IsChallengeTabVisible() {
    const ChallengeManager* const manager = Instance();
    return manager && manager->parameters.isActive && Account::GetPlayerLevel() >= manager->parameters.displayLevel;
}

bool ChallengeManager::IsLocked() const { return Account::GetPlayerLevel() < GetLevelMin(); }

// It is kept as the device's clock showed it. Who travels has the new place's clock.
std::optional<DateTime> ChallengeManager::GetEnd() const {
    if (!currentChallengeEnding) return std::nullopt;
    // A stored 10:00 is 08:00 universal time at two hours ahead of it, and 15:00 once the device
    // is five hours behind.
    return engine::TimeZone::Local().ToUniversal(*currentChallengeEnding);
}

bool ChallengeManager::IsEndingSoon() const {
    const auto end = GetEnd();
    // Stays true after the end has passed, as the difference is negative then.
    return end && *end - Now() < TimeSpan::FromHours(parameters.redWarning);
}

void ChallengeManager::RefreshChallenge() {
    const auto end = GetEnd();
    // A locked player gets no challenge here; LevelUp leads to another call.
    if (IsLocked()) return;
    // Switched-off challenges go this way too, since GenerateChallenge then clears the current
    // one. The other branch repairs the end: a new one is at most seven days ahead, so more than
    // eight days can't be left of a normal week.
    if (!parameters.isActive || !GetCurrentChallenge() || !end || *end <= Now())
        GenerateChallenge();
    else if (*end - Now() > TimeSpan::FromDays(8))  // the clock was set back
        currentChallengeEnding = GetNextChallengeEnding();
    timer = nullptr;
    // Asked again because either branch above may have moved the end. The timer calls this same
    // method, which brings the next challenge while the park stays open.
    if (const auto next = GetEnd(); next && *next > Now()) {
        timer = Timer::CreateTimer(this, &ChallengeManager::RefreshChallenge, *next - Now());
        timer->StartGameplayTimer();
    }
}

// Who has failed three weeks in a row gets one for beginners.
void ChallengeManager::GenerateChallenge() {
    // Held until the end of the method: the members are overwritten below, while the analytics
    // still ask about the old challenge.
    const auto last = GetCurrentChallenge();
    const bool wasDone = currentChallengeState == ChallengeState::Resolved || currentChallengeState == ChallengeState::Claimed;
    if (last && wasDone) failedRegularChallenge = 0;
    if (last && !last->tuto && (currentChallengeState == ChallengeState::New || currentChallengeState == ChallengeState::InProgress))
        ++failedRegularChallenge;
    // The very first one is for beginners. After that, missed regular ones count 1, 2, 3, and the
    // third brings one for beginners. Those go on until one is done, which sets the count back to
    // 0 and leads to a regular one again.
    const bool needTuto = !last || (!wasDone && (last->tuto || failedRegularChallenge > 2));
    const auto next = parameters.isActive ? GetNextChallenge(needTuto) : nullptr;
    currentChallenge = next;
    currentChallengeEnding = next ? GetNextChallengeEnding() : std::nullopt;
    // There is an end exactly when there is a next challenge, so next can be used freely after
    // this line.
    if (!currentChallengeEnding) return SetState(ChallengeState::None);

    (next->tuto ? previousTutoChallengeId : previousRegularChallengeId) = next->assetName;
    // Must come after GetNextChallenge, which compares with the old id to avoid giving the same
    // challenge twice in a row.
    previousChallengeId = std::exchange(currentChallengeId, next->assetName);
    SetState(ChallengeState::New);
    AnalyticsWrapper::SendEvent("coasterChallengeStarted", {{"coasterChallengeStartedID", currentChallengeId},
                                                            {"coasterChallengeStartedPlayerLevel", Account::GetPlayerLevel()},
                                                            {"coasterChallengeStartedWeeksFailed", failedRegularChallenge},
                                                            {"coasterChallengeStartedPreviousIsBeginner", last && last->tuto}});
    EventSystem::Dispatch<UIEvent::StartNewChallenge>();
    // Needs the state and the end from above, as TestCoaster does nothing with None or after the
    // end.
    TestCoaster(false);  // a coaster for it may stand already
}

// The highest week among the rows of this kind that fit the player's level, where a pLevelMax of 0
// means no upper limit. It is at least 1, so GetNextChallenge can divide by it.
int32_t ChallengeManager::GetWeekMax(bool needTuto) const {
    const int32_t level = Account::GetPlayerLevel();
    int32_t weeks = 1;
    for (const ChallengeTable& row : challenges)
        if (row.tuto == needTuto && row.pLevelMin <= level && (row.pLevelMax == 0 || level <= row.pLevelMax))
            weeks = std::max(weeks, row.week);
    return weeks;
}

// The week after the last one of its kind. Where no row of that week fits the player's level, those after it and then lower levels are
// asked.
std::shared_ptr<const ChallengeTable> ChallengeManager::GetNextChallenge(bool needTuto) const {
    const int32_t weeks = GetWeekMax(needTuto);
    const std::string& lastId = needTuto ? previousTutoChallengeId : previousRegularChallengeId;
    const auto last = std::ranges::find(challenges, lastId, &ChallengeTable::assetName);
    // With four weeks, 2 is followed by 3 and 4 by 1. An id that isn't in the table starts at 1,
    // and a negative week counts as 0, which gives 1 too.
    int32_t week = last == challenges.end() ? 1 : std::max(0, last->week) % weeks + 1;
    // Each level goes once round the weeks: from 3 of 4 the order is 3, 4, 1, 2, and the next
    // lower level begins at 3 again. The current challenge is passed over even if it is the only
    // one that fits. When no level has a row the result is null, and GenerateChallenge sets None.
    for (int32_t level = Account::GetPlayerLevel(); level > 0; --level)
        for (int32_t i = 0; i < weeks; ++i, week = week % weeks + 1)
            for (size_t row = 0; row < challenges.size(); ++row)
                if (const ChallengeTable& c = challenges[row]; c.tuto == needTuto && c.week == week && c.pLevelMin <= level &&
                                                               (c.pLevelMax == 0 || level <= c.pLevelMax) &&
                                                               c.assetName != currentChallengeId)
                    return challenges.Row(row);
    return nullptr;
}

// The next starting day and hour by the local clock. With hour 10 and day 1, a call on day 3 at
// 14:25 goes to 15:00, then 19 hours on to 10:00 of day 4, then (1 - 4 + 7) % 7 = 4 days on to day
// 1. Rounding up to the next full hour puts the result after now: at exactly 10:00 on day 1 it is
// a full week ahead.
std::optional<DateTime> ChallengeManager::GetNextChallengeEnding() const {
    const DateTime now = engine::TimeZone::Local().ToLocal(Now());
    DateTime end = now.Date() + TimeSpan::FromHours(now.Hour() + 1);
    end = end + TimeSpan::FromHours((parameters.startingHour - end.Hour() + 24) % 24);
    return end + TimeSpan::FromDays((parameters.startingDay - static_cast<int32_t>(end.GetDayOfWeek()) + 7) % 7);
}

// No reminder once the goals are met, whether or not the reward was claimed, and none without an
// end.
std::optional<DateTime> ChallengeManager::GetReminderOfEnd() const {
    const bool isDone = currentChallengeState == ChallengeState::Resolved || currentChallengeState == ChallengeState::Claimed;
    const auto end = GetEnd();
    return end && !isDone ? std::optional(*end - TimeSpan::FromHours(parameters.pushNote)) : std::nullopt;
}
// The end of one challenge is the start of the next, so the second reminder uses GetEnd as it is.
static const bool reminders = Reminders::AddOfMainPark("pushnotes__challenge_ending", NotificationChannel::Event,
                                                       [] { return ChallengeManager::Instance()->GetReminderOfEnd(); }) &&
                              Reminders::AddOfMainPark("pushnotes__challenge_started", NotificationChannel::Event,
                                                       [] { return ChallengeManager::Instance()->GetEnd(); });

// Saves and tells the UI even if the state is the same as before. TestCoaster relies on that to
// bring a new result to the screen.
void ChallengeManager::SetState(ChallengeState state) {
    currentChallengeState = state;
    save.Request();
    EventSystem::Dispatch<UIEvent::MissionsUpdated>();
}

void ChallengeManager::SetInProgress() {
    // From New alone, so that a challenge already met or claimed doesn't fall back.
    if (currentChallengeState == ChallengeState::New) SetState(ChallengeState::InProgress);
}

// ---- The coaster

// The one on which the player works, whatever its type. Otherwise the one that comes nearest to the goals: a second attempt may stand
// behind the first.
CoasterBrick* ChallengeManager::GetCoaster() const {
    const auto challenge = GetCurrentChallenge();
    const CoasterEditor* const editor = ParkEditor::HasInstance() ? ParkEditor::Instance()->GetCoasterEditor() : nullptr;
    // Null also comes back when no coaster in the park is of the wanted type.
    if (!challenge || !Park::Instance()) return nullptr;
    return editor && editor->IsOpen() ? editor->GetCoasterBrick() : FindBestCoaster(*challenge);
}

CoasterBrick* ChallengeManager::FindBestCoaster(const ChallengeTable& challenge) {
    CoasterBrick* best = nullptr;
    // Below zero, so that a coaster of the right type is found even when it meets none of the
    // goals. Of several that meet equally many, the first one stays.
    int32_t mostMet = -1;
    for (const auto& entity : Park::Instance()->GetAllBYOCoasters()) {
        auto* const coaster = entity->GetBrick<CoasterBrick>();
        const ChallengeResult reached = ChallengeResult::Of(challenge, coaster);
        if (reached.isOfType && reached.CountMet() > mostMet) best = coaster, mostMet = reached.CountMet();
    }
    return best;
}

std::shared_ptr<const BYOCoasterData> ChallengeManager::GetCoasterData() const {
    const auto challenge = GetCurrentChallenge();
    const auto& cards = CardDatabase::Catalogue().byoCoasterDatabase;
    // Without a challenge no card matches, and the result is null.
    const auto found =
        std::ranges::find_if(cards, [&](const auto& card) { return challenge && card->coasterType == challenge->coasterType; });
    return found == cards.end() ? nullptr : *found;
}

// Renews the shown result but not the state: goals met while building don't resolve the challenge
// until TestCoaster runs.
void ChallengeManager::ShowCoasterUnderConstruction() {
    const auto challenge = GetCurrentChallenge();
    if (!challenge) return;
    result = ChallengeResult::Of(*challenge, GetCoaster());
    EventSystem::Dispatch<UIEvent::MissionsUpdated>();
}

// After the end it stays as it was: the week that was done counts as done.
void ChallengeManager::TestCoaster(bool hasChanged) {
    const auto challenge = GetCurrentChallenge();
    const auto end = GetEnd();
    if (!challenge || currentChallengeState == ChallengeState::None || !end || *end <= Now()) return;
    result = ChallengeResult::Of(*challenge, GetCoaster());
    // Shows the new result and leaves the state alone, so a claimed challenge can't be announced
    // or paid again.
    if (currentChallengeState == ChallengeState::Claimed) return SetState(ChallengeState::Claimed);
    const bool wasMet = currentChallengeState == ChallengeState::Resolved;
    // The result may be that of the coaster in the editor, so the best one in the park is asked as
    // well: a half-built second attempt doesn't undo what the first has reached.
    const bool isMet = (wasMet && !hasChanged) || result.IsMet() || ChallengeResult::Of(*challenge, FindBestCoaster(*challenge)).IsMet();
    // A challenge that was met and no longer is goes back to InProgress. One that wasn't met keeps
    // its state, so New stays New until SetInProgress.
    SetState(isMet ? ChallengeState::Resolved : wasMet ? ChallengeState::InProgress : currentChallengeState);
    // At the change alone, since tests run again and again while the goals stay met.
    if (isMet && !wasMet) Announce();
}

// Needs a current challenge, which TestCoaster has checked. The id is the one by which
// ClaimRewards takes the notice away.
void ChallengeManager::Announce() const {
    TaskNoticeBubble::Tell({.id = currentChallengeId,
                            .title = Localized("view__coaster_challenge__name"),
                            .text = Localized(GetCurrentChallenge()->locId),
                            .picture = engine::Assets::Load<engine::Picture>(GetCurrentChallenge()->imageId),
                            .reward = GetCurrentChallenge()->GetReward(),
                            .sound = &SoundBank::MissionNotif,
                            .onTapped = {this, [] { MissionView::Open(MissionView::Tab::CoasterChallenge); }}});
}

bool ChallengeManager::ClaimRewards(const engine::Vector3& from) {
    // Brings the state up to date first, without taking back a challenge that was met. After the
    // end it does nothing, so one that was met can still be claimed until the next replaces it.
    TestCoaster(false);
    const auto challenge = GetCurrentChallenge();
    if (!challenge || currentChallengeState != ChallengeState::Resolved) return false;
    // Before the reward is given: a second call finds Claimed and returns false, so it is paid
    // once.
    SetState(ChallengeState::Claimed);
    TaskNoticeBubble::Forget(currentChallengeId);
    SoundManager::Play(&SoundBank::ClaimReward);
    challenge->GetReward().Give(RewardOrigin::Reward, from);
    AnalyticsWrapper::SendEvent("coasterChallenge",
                                {{"coasterChallengeID", currentChallengeId}, {"coasterChallengePlayerLevel", Account::GetPlayerLevel()}});
    AnalyticsWrapper::SendAppsFlyerEvent("coasterChallenge", {{"coasterChallengeID", currentChallengeId}});
    EventSystem::Dispatch<UIEvent::ChallengeRewardClaimed>();
    EventSystem::Dispatch<PictureFrameUnlockEvents::Champion>();
    return true;
}

}  // namespace Kelvane::Orvo
