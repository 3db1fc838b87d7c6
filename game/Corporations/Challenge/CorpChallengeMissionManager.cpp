/*
 * Draws the missions of the running challenge, keeps them counting while stars are earned, pays
 * for the done ones and saves them. Begin sets the challenge and the corporation, restores or
 * resets the lists and ends in Update, which decides whether a draw is due. Update runs again when
 * the park is entered and when its own timer ends. New lists go through Replace, which settles the
 * old missions first. Changes of a mission arrive by the callbacks set in Watch and go on through
 * OnChanged to the save and the listeners.
 */
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeMissionSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Missions/Mission.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/TaskNotice.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

using engine::DateTime;

static const bool made =
    StartUp::Add(LoadingStepId::InitializeCorporations, 8, [](SystemManager&) { CorpChallengeMissionManager::Create(); });

// Null also while a challenge still exists but no longer earns stars. Counting, drawing and
// claiming all depend on this answer.
static const CorpChallengeElement* Challenge() {  // in which stars are earned now, or none
    const CorpChallengeService& service = *CorpChallengeService::Instance();
    return service.IsEarning() ? service.Current() : nullptr;
}

// ---- Its life

void CorpChallengeMissionManager::Load() {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    dailyRows = tables.GetNonNullInstances<CorpChallengeMissionTable>("CorpChallengeDailyMissions");
    eventRows = tables.GetNonNullInstances<CorpChallengeMissionTable>("CorpChallengeEventMissions");
    EventSystem::Register<GameStateEvent>(this);
}

// Another challenge loads its missions from the record; the same challenge with another
// corporation keeps them and sets them back to the start. The same pair again just resumes
// counting.
void CorpChallengeMissionManager::Begin(const std::string& newChallenge, const std::string& newGroup) {
    StopCounting();
    if (newChallenge.empty()) return Update();  // the player may come back: all stays as it is
    if (newChallenge != challengeId) {
        // Set before the record is read, because Restore compares each saved mission with it.
        challengeId = newChallenge;
        const auto record = CorpChallengeMissionSaveData::LoadSaveData();
        dailyMissions = record ? Restore(record->dailyMissions, dailyRows) : Missions();
        eventMissions = record ? Restore(record->eventMissions, eventRows) : Missions();
    } else if (!groupId.empty() && newGroup != groupId) {
        for (const Missions* const list : {&dailyMissions, &eventMissions})
            for (const auto& mission : *list) mission->Reset();
    }
    // Kept when the player leaves, since the early return above skips it. Coming back to the same
    // corporation therefore resets nothing.
    groupId = newGroup;
    for (const Missions* const list : {&dailyMissions, &eventMissions})
        for (const auto& mission : *list) Watch(*mission);
    Update();
}

void CorpChallengeMissionManager::StopCounting() {
    for (const Missions* const list : {&dailyMissions, &eventMissions})
        for (const auto& mission : *list) mission->Dispose();
}

// The callbacks are in place before the mission starts, so a change reported during Start is not
// lost. When no stars are earned they are set all the same, but the mission does not count.
void CorpChallengeMissionManager::Watch(Mission& mission) {
    mission.onChanged = {this, [this](Mission&) { OnChanged(); }};
    mission.onResolved = {this, &CorpChallengeMissionManager::OnResolved};
    if (Challenge()) mission.Start();
}

void CorpChallengeMissionManager::OnResolved(Mission& mission) {
    OnChanged();
    const auto open = [] { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpChallengeMissionView}); };
    // The id is the one by which Claim takes the notice back.
    TaskNoticeBubble::Tell({.id = mission.Row().missionId,
                            .title = Localized("challenge__of_corporation"),
                            .text = mission.GetDisplayName(),
                            .picture = mission.GetPicture(),
                            .sound = &SoundBank::MissionNotif,
                            .onTapped = {this, open}});
}

// The common end of each change: asks for a save, then tells the manager's own listeners, then the
// rest of the interface.
void CorpChallengeMissionManager::OnChanged() {
    save.Request();
    onChanged();
    EventSystem::Dispatch<UIEvent::MissionsUpdated>();
}

void CorpChallengeMissionManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered) Update();
}

// ---- Drawing

// Looks which missions are over. After the soft end none counts any more.
void CorpChallengeMissionManager::Update() {
    const bool isEarning = Challenge() != nullptr;
    if (!isEarning) StopCounting();
    // The missions of one daily draw share their start, today at 0:00, so the first stands for
    // all. Drawn at 15:00 they still match at 23:59; a minute later the date differs and a draw is
    // due.
    isDailyDrawWaiting = isEarning && (dailyMissions.empty() || dailyMissions.front()->startDateTime != Now().Date());
    // Drawn once: as long as the list has a mission, no other draw is due.
    isEventDrawWaiting = isEarning && eventMissions.empty();
    if (SystemManager::IsPlayingMainPark() && Park::IsCurrentlyInPark()) {  // targets follow from what stands there
        // The flag is set only while a challenge earns, which the draw relies on when it reads
        // Challenge(). Where nothing could be drawn the flag stays, and the next Update tries
        // again.
        if (isDailyDrawWaiting) isDailyDrawWaiting = !DrawDailyMissions();
        if (isEventDrawWaiting) isEventDrawWaiting = !DrawEventMissions();
    }
    // Each run replaces the timer, so Update wakes itself from one draw to the next. Without a
    // challenge the old timer is dropped and none follows.
    timer = isEarning ? Timer::CreateTimer(this, &CorpChallengeMissionManager::Update, GetNextDailyDraw() - Now()) : nullptr;
    if (timer) timer->StartGameplayTimer();
    onChanged();
}

DateTime CorpChallengeMissionManager::GetNextDailyDraw() const {
    const DateTime midnight = Now().Date() + engine::TimeSpan::FromDays(1);
    const CorpChallengeElement* const challenge = Challenge();
    // With a soft end at 18:00 today the result is 18:00, not midnight, so counting stops on time.
    return challenge ? std::min(midnight, challenge->softEnd) : midnight;
}

// Draws without putting back: a row is removed once tried, whether or not a mission came of it.
// With a count of 3 and five open rows, one of which yields no mission, a fourth try can fill the
// gap; with two open rows the list has at most 2.
CorpChallengeMissionManager::Missions CorpChallengeMissionManager::Draw(const Rows& rows, int32_t count, DateTime start) const {
    std::vector<size_t> left;
    for (size_t i = 0; i < rows.size(); ++i)
        if (rows[i].IsOpenTo(Account::GetPlayerLevel())) left.push_back(i);
    Missions drawn;
    while (std::ssize(drawn) < count && !left.empty()) {
        const auto next = left.begin() + RandomNumberGenerator::Range(0, static_cast<int32_t>(left.size()));
        if (auto mission = Mission::Make(rows.Row(*next), start)) drawn.push_back(std::move(mission));
        left.erase(next);
    }
    return drawn;
}

bool CorpChallengeMissionManager::Replace(Missions& missions, Missions drawn) {
    // Tested before anything is touched, so a failed draw leaves the old missions counting and
    // unclaimed.
    if (drawn.empty()) return false;
    for (const auto& mission : missions) {
        // Must come before Dispose and before the list is replaced, as the mission is gone for the
        // player afterwards. Claim itself passes over those not done.
        Claim(*mission);  // who has forgotten it gets it all the same
        mission->Dispose();
    }
    missions = std::move(drawn);
    // Goes over a copy, which keeps the missions alive and the loop valid should a listener change
    // the list meanwhile.
    for (const auto& mission : Missions(missions)) {
        mission->Report(true);
        Watch(*mission);
    }
    OnChanged();
    return true;
}
bool CorpChallengeMissionManager::DrawDailyMissions() {
    // The start is the date without the time, because Update compares it with today's date. After
    // a paid refresh it is today's again, so no further draw is due before midnight.
    return Replace(dailyMissions, Draw(dailyRows, Challenge()->numGeneratedDailyMissions, Now().Date()));
}
bool CorpChallengeMissionManager::DrawEventMissions() {
    return Replace(eventMissions, Draw(eventRows, Challenge()->numGeneratedEventMissions, Challenge()->start));
}

bool CorpChallengeMissionManager::RefreshDailyMissions() {
    const CorpChallengeElement* const challenge = Challenge();
    // The same condition as for the draws in Update, since the targets depend on the park.
    if (!challenge || !SystemManager::IsPlayingMainPark() || !Park::IsCurrentlyInPark()) return false;
    const auto price = static_cast<uint64_t>(std::max(0, challenge->ticketsRequiredToRefresh));
    // The draw is the action of the purchase, and its result tells Buy whether there was something
    // to sell.
    return Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, price}}, [this] { return DrawDailyMissions(); });
}

// ---- Done, and claimed

int32_t CorpChallengeMissionManager::GetStars(const Mission& mission) {
    const int32_t stars = mission.RowAs<CorpChallengeMissionTable>().corpChallengeCurrencyAmount;
    // Worked out anew at each call, so a campaign that starts or ends changes what an unclaimed
    // mission pays. A row of 20 with a bonus amount of 10 gives 30.
    return stars + CorpChallengeMarketingCampaign::Instance()->GetStarBonusAmount(stars);
}

int32_t CorpChallengeMissionManager::GetClaimableCount(const Missions& missions) {
    return static_cast<int32_t>(std::ranges::count_if(missions, [](const auto& mission) { return mission->IsClaimable(); }));
}

void CorpChallengeMissionManager::Claim(Mission& mission) {
    const int32_t stars = GetStars(mission);
    // Once stars are no longer earned nothing is paid, even for a mission that is done. An amount
    // of 0 or less also leaves it open.
    if (!mission.IsClaimable() || !Challenge() || stars <= 0) return;
    // Closed before the stars are added, so whatever reacts to the new balance already finds the
    // mission Closed.
    mission.Close();
    mission.Report(false);
    TaskNoticeBubble::Forget(mission.Row().missionId);
    AnalyticsWrapper::SendEvent("corpChallengeMissionClaimed", {{"corpID", groupId}, {"corpChallengeMissionId", mission.Row().missionId}});
    save.Request();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, static_cast<uint64_t>(stars));
    OnChanged();
}

// ---- The record

// An update may have split a row into several, which differ by their stars.
static std::shared_ptr<const CorpChallengeMissionTable> FindRow(const TableRows<CorpChallengeMissionTable>& rows,
                                                                const CorpChallengeMissionItemSaveData& saved) {
    // Rows with the saved number of stars are tried first. If a row of 20 became one of 20 and one
    // of 30, a mission saved with 20 finds the first; only when none of them fits is the whole
    // table searched.
    std::vector<CorpChallengeMissionTable> equal;
    for (const CorpChallengeMissionTable& row : rows)
        if (row.corpChallengeCurrencyAmount == saved.corpChallengeCurrencyAmount) equal.push_back(row);
    const auto found = Mission::FindRow(TableRows(std::move(equal)), saved);
    return found ? found : Mission::FindRow(rows, saved);
}

CorpChallengeMissionManager::Missions CorpChallengeMissionManager::Restore(const SavedMissions& saved, const Rows& rows) const {
    Missions missions;
    for (const auto& item : saved) {
        // Empty entries and missions of an earlier challenge are dropped, and with none left
        // Update draws new ones.
        if (!item || item->corpChallengeId != challengeId) continue;
        const auto row = item->GetRow(FindRow(rows, *item));
        if (!row) continue;
        // The saved amount wins over the table: a mission drawn for 20 stars still has 20 after an
        // update lowered its row to 10.
        row->corpChallengeCurrencyAmount = item->corpChallengeCurrencyAmount;
        if (auto mission = Mission::Restore(row, *item)) missions.push_back(std::move(mission));
    }
    return missions;
}

void CorpChallengeMissionManager::WriteRecord() { CorpChallengeMissionSaveData::CreateSaveDataObject(*this)->Save(); }

CorpChallengeMissionSaveData& CorpChallengeMissionSaveData::CompileSaveData(CorpChallengeMissionManager& manager) {
    const auto write = [&](const CorpChallengeMissionManager::Missions& missions) {
        CorpChallengeMissionManager::SavedMissions saved;
        for (const auto& mission : missions) {
            CorpChallengeMissionItemSaveData& item = saved.emplace_back(CorpChallengeMissionItemSaveData{mission->ToSaveData()}).value();
            item.corpChallengeId = manager.challengeId;
            // The row's own amount, without the bonus of a campaign. Restore puts it back into the
            // row and GetStars adds the bonus on top, so a saved 30 for 20 plus 10 would have the
            // bonus counted twice.
            item.corpChallengeCurrencyAmount = mission->RowAs<CorpChallengeMissionTable>().corpChallengeCurrencyAmount;
        }
        return saved;
    };
    dailyMissions = write(manager.dailyMissions);
    eventMissions = write(manager.eventMissions);
    return *this;
}

}  // namespace Kelvane::Orvo
