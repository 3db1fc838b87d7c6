/*
 * Keeps the park's mission slots filled, saves them and pays for what is done. Load restores the
 * slots from the record, and UpdateMissions then replaces whatever is empty, closed or out of
 * time; it runs on game events, on its own timer and after a claim. Each mission put into a slot
 * is watched, so that progress leads to a save and completion to a notice. A claim closes the
 * mission, pays, and goes back to UpdateMissions, which may fill the slot within the same call.
 */
#include "game/Missions/MissionManager.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionSaveData.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/TaskNotice.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Shop/DoubleReward.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Social/SocialTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/GameDialog.h"

namespace Kelvane::Orvo {

using engine::DateTime;
using engine::TimeSpan;

// ---- The park's missions

static const bool registered = ParkStartUp::Add(
    ParkStage::Systems, 86, Parks::Main,
    [](ParkManager&) {
        // With the feature off no manager is created, so users have to reckon with there being no
        // instance.
        if (FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::MissionSystem_Logic))
            MissionManager::Create()->Load(SystemManager::Instance()->GameDataProvider());
    },
    [] {
        if (MissionManager::HasInstance()) MissionManager::Instance()->Dispose();
    });

// The order counts: ReadRecord needs both tables and allowTutorials, and AddSlots only adds to
// what the record has brought.
void MissionManager::Load(IGameDataProvider& provider) {
    rows = provider.GetNonNullInstances<MissionTable>();
    tutorialRows = provider.GetNonNullInstances<MissionTable>("TutorialMission");
    if (const auto row = provider.GetInstance<MissionConfiguration>()) {
        configuration = *row;
        // The limit itself is already too high: with 10, level 9 still gets tutorial missions and
        // level 10 does not.
        allowTutorials = Account::GetPlayerLevel() < configuration.disableTutorialMissionsAbovePlayerLevel;
    }
    if (const auto record = MissionSaveData::LoadSaveData()) ReadRecord(*record);
    AddSlots();
    EventSystem::Register<GameStateEvent, GameplayEvent>(this);
}

void MissionManager::Dispose() {
    // The save is finished while the missions still stand in their slots, since WriteRecord builds
    // the record from this manager.
    save.Finish();
    EventSystem::UnregisterFromAll(this);
    for (const auto& mission : std::exchange(missions, {}))
        if (mission) mission->Dispose();
}

void MissionManager::ReadRecord(const MissionSaveData& record) {
    isFirstMission = record.missions.empty();
    nextTutorialMission = record.nextTutorialMission;
    for (const auto& saved : record.missions) {
        std::shared_ptr<const MissionTable> row = saved ? Mission::FindRow(rows, *saved) : nullptr;
        if (saved && !row) row = Mission::FindRow(tutorialRows, *saved);
        if (saved) row = saved->GetRow(row);
        // A resolved mission stays claimable even when its feature is off or tutorials are over,
        // as long as its row is found.
        const bool isAllowed =
            row && (saved->state == MissionState::Resolved ||  // what is done can be claimed
                    ((!row->isTutorial || allowTutorials) && FeatureStateManager::Instance().IsFeatureActive(row->feature)));
        // A mission that can't come back leaves an empty slot instead of none, so the others keep
        // their positions and UpdateMissions fills the gap.
        missions.push_back(isAllowed ? Mission::Restore(row, *saved) : nullptr);
        if (missions.back()) Watch(*missions.back());
    }
}

void MissionManager::WriteRecord() {
    engine::Callback<> onWritten;
    // The flag is taken down as it is read, so a completion uploads with the next write only, and
    // after that write.
    if (std::exchange(uploadsNextSave, false)) onWritten = {SaveManager::Instance(), [] { SaveManager::Instance()->UploadSaves(); }};
    MissionSaveData::CreateSaveDataObject(*this)->Save(onWritten);
}

void MissionManager::AddSlots() {
    const bool hasAll = TutorialManager::IsSequenceCompleted(configuration.increaseActiveMissionCountStartingAtTutoSequence) ||
                        Account::GetPlayerLevel() >= configuration.increaseActiveMissionCountStartingAtPlayerLevel;
    // Either the tutorial sequence or the level is enough for the larger count. A negative setting
    // is raised to 0 before the cast, where it would turn into a huge size. Slots are only added:
    // with 3 there and a count of 2, all 3 stay.
    const auto count = static_cast<size_t>(std::max(0, hasAll ? configuration.activeMissionCountMax : configuration.activeMissionCountMin));
    if (missions.size() < count) missions.resize(count);
}

void MissionManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::LevelUp || gameEvent == GameplayEvent::TenMinutesPassed)
        UpdateMissions();
    // Comes after UpdateMissions, so that it speaks of the slots as they are now.
    if (gameEvent == GameStateEvent::ParkEntered) RemindOfTasks();
}

// Of what waits to be claimed. Of what runs only when the button has no other news.
void MissionManager::RemindOfTasks() const {
    // The first claimable mission ends the whole reminder. The two reminders further down don't
    // exclude each other and may both be told.
    for (const auto& mission : missions)
        if (mission && mission->IsClaimable()) return Announce(*mission);
    if (GetNewCount() > 0) return;
    const auto remind = [this](const char* id, const std::string& title, const std::string& text, const std::string& picture,
                               MissionView::Tab tab) {
        TaskNoticeBubble::Tell({.id = id,
                                .title = title,
                                .text = text,
                                .picture = engine::Assets::Load<engine::Picture>(picture),
                                .onTapped = {this, [tab] { MissionView::Open(tab); }},
                                .isReminder = true});
    };
    if (DoubleReward::Instance()->IsDoubleReward(Now()))
        remind("DoubleReward", Localized("announcement__double"), Localized("announcement__double_text"), "UI/Pictures/DoubleReward",
               MissionView::Tab::Missions);
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    if (const auto challenge = challenges ? challenges->GetCurrentChallenge() : nullptr;
        challenge && challenges->State() == ChallengeState::InProgress)
        remind("CoasterChallenge", Localized("view__coaster_challenge__name"), Localized(challenge->locId), challenge->imageId,
               MissionView::Tab::CoasterChallenge);
}

std::optional<DateTime> MissionManager::GetEnd(const Mission& mission) const {
    // A resolved mission has no end, so it waits for its claim however long that takes. An open
    // one started at 10:00 with a timer of 90 ends at 11:30.
    if (!mission.IsOpen() || mission.Row().isTutorial || !mission.startDateTime) return std::nullopt;
    return *mission.startDateTime + TimeSpan::FromMinutes(mission.Row().timer);
}

void MissionManager::UpdateMissions() {
    if (!Park::IsCurrentlyInPark()) return;  // targets follow from what stands there
    AddSlots();
    // The last known state is kept, so that the start or end of double rewards counts as a change
    // and reaches the screens even if no mission is replaced.
    const bool paidDouble = std::exchange(paysDouble, DoubleReward::Instance()->IsDoubleReward(Now()));
    bool hasChanged = paysDouble != paidDouble;
    for (size_t i = 0; i < missions.size(); ++i) {
        const std::shared_ptr<Mission> mission = missions[i];
        // A start in the future would make the mission last longer than its timer. A mission
        // without a start time is left alone, as an empty optional is never greater than a time.
        if (mission && mission->startDateTime > Now()) mission->startDateTime = Now();  // the clock was set back
        const auto end = mission ? GetEnd(*mission) : std::nullopt;
        // If no row fits, the old mission stays in its slot and the next update tries again.
        if (!mission || mission->State() == MissionState::Closed || (end && *end <= Now())) hasChanged |= GenerateMission(i);
    }
    // Set after the slots are filled, so that the ends of the new missions are taken into account.
    ArmTimer();
    if (hasChanged) OnChanged();
}

void MissionManager::ArmTimer() {
    std::optional<DateTime> next;
    const auto add = [&](const std::optional<DateTime>& moment) {
        // Moments that have passed are left out. An expired mission that could not be replaced
        // would otherwise set off the timer again at once.
        if (moment && *moment > Now() && (!next || *moment < *next)) next = moment;
    };
    for (const auto& mission : missions)
        if (mission) add(GetEnd(*mission));
    // Asks for the next switch to the opposite of the current state: the end while rewards are
    // double, the start while they are not.
    if (const auto change = DoubleReward::Instance()->TryGetDoubleRewardDateTime(Now(), !paysDouble))
        add(*change + TimeSpan::FromSeconds(1));  // the last moment still counts double
    timer = next ? Timer::CreateTimer(this, &MissionManager::UpdateMissions, *next - Now()) : nullptr;
    if (timer) timer->StartGameplayTimer();
}

void MissionManager::OnChanged() {
    save.Request();
    EventSystem::Dispatch<UIEvent::MissionsUpdated>();
}

std::shared_ptr<Mission> MissionManager::GetMission(int32_t position) const {
    // An empty slot and a position out of range both give null.
    return position >= 0 && position < std::ssize(missions) ? missions[static_cast<size_t>(position)] : nullptr;
}

int32_t MissionManager::GetNewCount() const {
    return static_cast<int32_t>(std::ranges::count_if(missions, [](const auto& mission) { return mission && mission->hasNewBadge; }));
}

int32_t MissionManager::GetClaimableCount() const {
    return static_cast<int32_t>(std::ranges::count_if(missions, [](const auto& mission) { return mission && mission->IsClaimable(); }));
}

void MissionManager::MarkAsSeen() {
    for (const auto& mission : missions)
        if (mission) mission->hasNewBadge = false;
    OnChanged();
}

void MissionManager::RegenerateMissions() {
    // Resolved missions are closed too, without their reward. Outside the park UpdateMissions
    // returns at once, and the closed ones stay until it next runs there.
    for (const auto& mission : missions)
        if (mission) mission->Close();
    UpdateMissions();
}

// ---- Choosing

// The rows that have not come since the deck was shuffled. It goes on in the next park.
static engine::PerRun<std::vector<std::string>> deck;

// A tutorial mission that is due goes first. Otherwise rows are drawn at random from what is left
// in the deck, and only when none of those fits is the deck filled with all rows for a second
// pass. False leaves the slot as it was.
bool MissionManager::GenerateMission(size_t position) {
    const std::shared_ptr<Mission> previous = missions[position];
    if (const auto next = GetNextTutorialRow(previous.get()))
        if (const auto mission = Mission::Make(next, Now())) {
            Put(position, mission);
            return true;
        }
    for (const bool isNewDeck : {false, true}) {
        if (isNewDeck) {
            deck->clear();
            for (const MissionTable& row : rows) deck->push_back(row.missionId);
        }
        // Drawn from a copy, so a row that doesn't fit now stays in the deck for another time.
        // With A, B and C left, A refused and B placed, the deck keeps A and C.
        std::vector<std::string> left = *deck;
        while (!left.empty()) {
            const auto drawn = left.begin() + RandomNumberGenerator::Range(0, static_cast<int32_t>(left.size()));
            const std::string id = *drawn;
            left.erase(drawn);
            const auto row = std::ranges::find(rows, id, &MissionTable::missionId);
            // The deck outlives the park, so an id in it may be missing from the rows loaded now.
            if (row == rows.end() || !IsValid(*row, previous.get())) continue;
            const auto mission = Mission::Make(rows.Row(static_cast<size_t>(row - rows.begin())), Now());
            // Different kinds may come to the same: one names a shop, another has drawn one.
            const auto isTwin = [&](const auto& other) { return other && other->GetDisplayName() == mission->GetDisplayName(); };
            // The null check has to come first, as isTwin reads the new mission's name.
            if (!mission || std::ranges::any_of(missions, isTwin)) continue;
            std::erase(*deck, id);
            Put(position, mission);
            return true;
        }
    }
    return false;
}

// The first mission of all begins the chain, and each one names the next, while others come and go beside it. One that the tables lack
// today comes in the first slot that is free when they have it again.
std::shared_ptr<const MissionTable> MissionManager::GetNextTutorialRow(const Mission* previous) {
    // More than a query: it uses up the first mission's turn and clears the id that it hands out,
    // so two free slots don't get the same lesson. Call it only to fill a slot.
    if (!allowTutorials || tutorialRows.empty()) return nullptr;
    if (!previous && std::exchange(isFirstMission, false)) return tutorialRows.Row(0);
    // The previous mission's follower replaces an id that was still waiting.
    if (previous && !previous->Row().nextMissionTrigger.empty()) nextTutorialMission = previous->Row().nextMissionTrigger;
    const auto next = std::ranges::find(tutorialRows, nextTutorialMission, &MissionTable::missionId);
    if (nextTutorialMission.empty() || next == tutorialRows.end()) return nullptr;
    nextTutorialMission.clear();
    return tutorialRows.Row(static_cast<size_t>(next - tutorialRows.begin()));
}

bool MissionManager::IsValid(const MissionTable& row, const Mission* previous) const {
    // Looks at the slots as they stand, closed missions included. During RegenerateMissions the
    // objectives of slots not yet refilled are therefore ruled out as well.
    const auto asksForIt = [&](const auto& mission) { return mission && mission->Row().objective == row.objective; };
    return row.IsOpenTo(Account::GetPlayerLevel()) && (!previous || previous->Row().objective != row.objective) &&
           std::ranges::none_of(missions, asksForIt);
}

void MissionManager::Put(size_t position, std::shared_ptr<Mission> mission) {
    // Others may still hold the old mission, such as the dialog of AskToComplete, and without this
    // it would go on counting outside its slot.
    if (missions[position]) missions[position]->Dispose();
    missions[position] = mission;
    mission->Report(true);
    // Comes last, because Start may resolve the mission at once: by then it has to be in its slot
    // to be saved, and its creation reported before its completion.
    Watch(*mission);
}

void MissionManager::Watch(Mission& mission) {
    // Both callbacks are set before Start, or a mission resolved within that call would go
    // unheard.
    mission.onChanged = {this, [this](Mission&) { OnChanged(); }};
    mission.onResolved = {this, &MissionManager::OnResolved};
    mission.Start();
}

// ---- Done, and claimed

void MissionManager::OnResolved(Mission& mission) {
    // Set before OnChanged, so that the save requested there is the one that uploads.
    uploadsNextSave = true;
    OnChanged();
    Announce(mission);
}

void MissionManager::Announce(const Mission& mission) const {
    // The row's id names the notice, and Claim uses the same id to take it back.
    TaskNoticeBubble::Tell({.id = mission.Row().missionId,
                            .text = mission.GetDisplayName(),
                            .picture = mission.GetPicture(),
                            .progressText = mission.GetProgressText(),
                            .reward = GetReward(mission),
                            .plainReward = GetPlainReward(mission),
                            .sound = &SoundBank::MissionNotif,
                            .onTapped = {this, [] { MissionView::Open(); }}});
}

Reward MissionManager::GetReward(const Mission& mission, bool isDoubled) const {
    Reward reward = mission.Row().GetReward();
    if (mission.Row().isTutorial) return reward;
    // Experience is cut to a whole number before it is doubled: 25 with a bonus of 1.5 gives 37,
    // and doubled 74 instead of 75. Tutorial missions get neither bonus nor doubling.
    reward.xp = static_cast<int32_t>(static_cast<float>(reward.xp) * SimulationParameters::GetVIPMissionXPBonus());
    if (isDoubled) reward += reward;
    return reward;
}

Reward MissionManager::GetReward(const Mission& mission) const {
    return GetReward(mission, DoubleReward::Instance()->IsDoubleReward(Now()));
}

Reward MissionManager::GetPlainReward(const Mission& mission) const { return GetReward(mission, false); }

// The mission is taken by value, so it lives on when UpdateMissions replaces it in its slot.
bool MissionManager::Claim(std::shared_ptr<Mission> mission, const engine::Vector3& from) {
    const auto slot = std::ranges::find(missions, mission);
    // The null check matters although the search succeeded: null would be found in an empty slot.
    if (!mission || slot == missions.end() || !mission->IsClaimable()) return false;
    // Whether it pays double depends on the moment of the claim, not on when the mission was done.
    const Reward reward = GetReward(*mission);
    // Closed before the reward is given, so a second claim of the same mission is refused.
    mission->Close();
    mission->Report(false);
    OnChanged();
    TaskNoticeBubble::Forget(mission->Row().missionId);
    SoundManager::Play(&SoundBank::ClaimReward);
    reward.Give(RewardOrigin::Reward, from);
    if (DoubleReward::Instance()->IsDoubleReward(Now())) EventSystem::Dispatch<PictureFrameUnlockEvents::DoubleXP>();
    UpdateMissions();  // with the level that it may have brought
    return true;
}

// Behind the question the mission may be done, or its time be over.
void MissionManager::AskToComplete(std::shared_ptr<Mission> mission) {
    if (!mission || !mission->IsOpen() || mission->Row().completeCost <= 0) return;
    const auto dialog = engine::Make<GameDialog>();
    dialog->cost = Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(mission->Row().completeCost));
    dialog->message = Localized("mission_manager__complete_mission_cost_message");
    dialog->title = Localized("mission_manager__complete_mission__title");
    dialog->acceptButtonString = Localized("mission_manager__complete_mission__button");
    dialog->ticketIconEnabled = true;
    // Holds the mission and not its position. If the slot has been refilled by the time of the
    // answer, Complete no longer finds the mission and returns before buying.
    dialog->acceptButtonCallback = {this, [this, mission](const engine::Data&, GameDialogView*) { Complete(mission); }};
    dialog->Show();
}

bool MissionManager::Complete(std::shared_ptr<Mission> mission) {
    if (!mission || std::ranges::find(missions, mission) == missions.end() || !mission->IsOpen() || mission->Row().completeCost <= 0)
        return false;
    return Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, static_cast<uint64_t>(mission->Row().completeCost)}}, [&] {
        // Must stand before Claim, which reports it. Resolve announces the mission as usual, and
        // Claim then takes the notice back and pays the reward without waiting for the player.
        mission->wasSkipped = true;
        mission->Resolve();
        Claim(mission, CameraUtils::ScreenCenter());
    });
}

}  // namespace Kelvane::Orvo
