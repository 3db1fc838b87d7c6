/*
 * Leads a scenario's run from its start to its payment and keeps the account, the save files and
 * the park in step. Load brings the account's records into both forms and GoOn takes up the latest
 * known run; StartScenario makes a new one where there is none. In the park a timer and a
 * measuring task change the run, save it and raise onChanged. TakeHome counts the coins and leaves
 * for the hub, where ClaimScenario pays. End, which CancelScenario uses too, removes the run and
 * takes up another that is left.
 */
#include "game/Scenario/ScenarioManager.h"

#include <algorithm>
#include <limits>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/Engagement/ParkArrival.h"
#include "game/L10N/Localization.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Landmarks/LandmarksManagerTypes.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/TaskNotice.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/RewardDatabase.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalView.h"
#include "game/Scenario/ScenarioResearchManager.h"
#include "game/Scenario/ScenarioSaveData.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

std::shared_ptr<Scenario> ScenarioManager::GetPlayedScenario() {
    // Null outside a scenario's park, even where a run exists. What has to work on the map as well
    // uses currentScenario itself.
    return SystemManager::IsPlayingScenario() && Instance() ? Instance()->currentScenario : nullptr;
}

namespace {

constexpr std::string_view GATHER_COINS = "GatherCoins";

}  // namespace

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 5, [](SystemManager&) { ScenarioManager::Instance()->Load(); });

// Ends the timer and the measuring before the game loads again, so that nothing goes on working on
// the run from before.
static const bool left = StartUp::Add(StartUpMoment::Reload, 4, [](SystemManager&) { ScenarioManager::Instance()->Dispose(); });

// Older versions know scenarios by their places, and one run at most. The table's order had been the same ever since, but for what stands
// behind the known ones.
static std::string NameOfPlace(int32_t place) {
    // The enum's name goes first, and the table is asked only where the enum has none. An empty
    // result means that neither knows the place; WritePlaces ends its loop on it.
    const std::string_view known = engine::NameOf(static_cast<ScenarioType>(place));
    const auto row = ScenariosDatabase::GetScenarioDataByID(place);
    return !known.empty() || !row ? std::string(known) : row->identificationName;
}
static void WritePlaces(Account& account) {
    // Rewrites both old fields from the names, so it has to run after each change of the medals or
    // runs. The results get one entry per place, with -1 where nothing is recorded: 3 medals at
    // place 0 and 1 at place 2 of three give 3, -1, 1. Of several runs only the last in the list
    // becomes the active one.
    const AccountSaveData& record = account.GetRecord();
    std::vector<int32_t> results;
    ScenarioType active = ScenarioType::None;
    for (int32_t place = 0; !NameOfPlace(place).empty(); ++place) {
        const auto won = record.scenarioMedals.find(NameOfPlace(place));
        results.push_back(won == record.scenarioMedals.end() ? -1 : won->second);
        if (!record.scenarioRuns.empty() && record.scenarioRuns.back() == NameOfPlace(place)) active = static_cast<ScenarioType>(place);
    }
    account.Set(&AccountSaveData::scenarioResults, std::move(results));
    account.Set(&AccountSaveData::activeScenario, active);
}
// They leave out what they don't know. So either the names are there, which tell more, or all that has come since is in the places.
static void ReadPlaces(Account& account) {
    const AccountSaveData& record = account.GetRecord();
    if (!record.scenarioMedals.empty() || !record.scenarioRuns.empty()) return;
    KeptRows<int32_t> medals;
    // A place with -1 gets no entry, but one with 0 does: that scenario was finished without a
    // medal, and GetResult tells the two apart.
    for (size_t place = 0; place < record.scenarioResults.size(); ++place)
        if (record.scenarioResults[place] >= 0) medals.emplace(NameOfPlace(static_cast<int32_t>(place)), record.scenarioResults[place]);
    account.Set(&AccountSaveData::scenarioMedals, medals);
    if (record.activeScenario != ScenarioType::None)
        account.Set(&AccountSaveData::scenarioRuns, {NameOfPlace(static_cast<int32_t>(record.activeScenario))});
}

void ScenarioManager::Load() {
    // The order matters. ReadPlaces must take the names from an old save before WritePlaces writes
    // the places anew, or the old results would turn into -1. The two calls after them look medals
    // up by name, so they need the names as well.
    ReadPlaces(*Account::Instance());
    WritePlaces(*Account::Instance());
    PayFameOfOldRuns();
    GoOn();
}

void ScenarioManager::GoOn() {
    const std::vector<std::string>& runs = Account::Instance()->GetRecord().scenarioRuns;
    const auto isKnown = [](const std::string& name) { return ScenariosDatabase::Find(name) != ScenarioType::None; };
    // Searched from the back, so the run that was started last goes on. A name that the tables
    // don't know is passed over but stays in the account, and DeleteParkFiles spares its files for
    // as long as it is listed.
    const auto run = std::ranges::find_if(runs.rbegin(), runs.rend(), isKnown);
    if (run == runs.rend()) return;
    const ScenarioType id = ScenariosDatabase::Find(*run);
    currentScenario = engine::Make<Scenario>(id, ScenariosDatabase::GetScenarioDataByID(static_cast<int32_t>(id)), GetResult(id));
    ReadRecord();
    WatchTime();
}

ScenarioType ScenarioManager::GetCurrentId() {
    // Tells of a run on the map too, unlike GetPlayedScenario.
    return Instance() && Instance()->currentScenario ? Instance()->currentScenario->id : ScenarioType::None;
}

void ScenarioManager::Dispose() {
    // The timer and the task go before the run, since both work on currentScenario and don't check
    // it for null. Without coinsToCollect, IsReadyToClaim is false for a run that is taken up
    // next.
    timer = nullptr;
    measuring.Stop();
    coinsToCollect.reset();
    currentScenario = nullptr;
}

void ScenarioManager::ReadRecord() {
    Scenario& run = *currentScenario;
    run.status = ScenarioStatus::InProgress;
    if (const auto record = ScenarioSaveData::LoadSaveData(false, run.IdentificationName)) {
        run.startTime = JsonUtilityX::String2DateTime(record->startTime);
        run.isEarlyClaimed = record->isEarlyClaimed;
        // A run counts as over only if its start could be read. An early claim is enough for that,
        // whatever status was saved with it.
        if (run.startTime && (run.isEarlyClaimed || record->status == static_cast<int32_t>(ScenarioStatus::Completed)))
            run.status = ScenarioStatus::Completed;
    }
    if (!run.startTime) run.startTime = Now();  // it begins anew, so that it ends some day

    if (const auto record = ScenarioGoalSaveData::LoadSaveData(false, run.IdentificationName))
        for (size_t i = 0; i < std::min(run.goals.size(), record->listOfScenarioGoal.size()); ++i) {
            // Goals are matched by their place, up to the shorter of both lists; those beyond the
            // save stay as the run was made. The same goes for the criteria where the save has
            // none, while status and rewards are taken over in any case.
            const ScenarioGoal& saved = record->listOfScenarioGoal[i];
            run.goals[i].goalStatus = saved.goalStatus;
            run.goals[i].rewards = saved.rewards;
            if (!saved.listOfGoalCriteria.empty()) run.goals[i].listOfGoalCriteria = saved.listOfGoalCriteria;
        }
    for (ScenarioGoal& goal : run.goals)
        for (GoalCriteria& criterion : goal.listOfGoalCriteria) {
            // Saved hashes are brought to the current form first, as the comparison below and the
            // lookup of the texts go by them.
            criterion.criteriaHash = ScenariosDatabase::ValidateLegacyHashCode(criterion.criteriaHash);
            // The coins gathered so far are taken back from the progress of the goals. Several
            // goals may ask for them, and the highest value counts: 800 and 1200 give 1200.
            // Otherwise counting would begin at a lower number after a restart.
            if (criterion.criteriaHash == engine::TextHash(GATHER_COINS))
                run.coinsGathered = std::max(run.coinsGathered, criterion.goalProgress);
        }
}

void ScenarioManager::Save() {
    // The run and its goals are two records, and ReadRecord can do without either. Whoever changes
    // one of them calls this, so both are written from the same state.
    ScenarioSaveData::CreateSaveDataObject(*currentScenario)->Save();
    ScenarioGoalSaveData::CreateSaveDataObject(*currentScenario)->Save();
}

// ---- A run begins

static void Report(const Scenario& run, bool isNew) {
    const Wallet& wallet = *Wallet::Instance();
    // Both units are rounded up: 90 seconds left are reported as 2 minutes and 1 hour. 0 means
    // that the run is over or has no end.
    const double hours = run.EndTime() ? std::max(0.0, (*run.EndTime() - Now()).TotalHours()) : 0;
    // A goal that the scenario doesn't have is reported as not done, so the event has the same
    // three fields for any scenario.
    const auto isDone = [&](size_t goal) {
        return goal < run.goals.size() && run.goals[goal].goalStatus != ScenarioGoalStatus::InProgress;
    };
    AnalyticsWrapper::SendEvent("scenarioParkLaunch", {{"scenarioLaunchIsNew", isNew},
                                                       {"scenarioLaunchCoins", wallet.GetSoftCurrency()},
                                                       {"scenarioLaunchTickets", wallet.GetHardCurrency()},
                                                       {"scenarioLaunchHearts", wallet.GetHeartCurrency()},
                                                       {"scenarioLaunchPlayerLevel", Account::GetPlayerLevel()},
                                                       {"scenarioLaunchScenarioID", run.id},
                                                       {"scenarioLaunchIsReplayed", ScenarioManager::GetResult(run.id) >= 0},
                                                       {"scenarioLaunchTimeLeftMinute", engine::ToInteger<int32_t>(std::ceil(hours * 60))},
                                                       {"scenarioLaunchTimeLeftHour", engine::ToInteger<int32_t>(std::ceil(hours))},
                                                       {"scenarioLaunchGoal1Done", isDone(0)},
                                                       {"scenarioLaunchGoal2Done", isDone(1)},
                                                       {"scenarioLaunchGoal3Done", isDone(2)}});
}

void ScenarioManager::StartScenario(ScenarioType scenario) {
    // Where a run is at hand that one goes on, whatever scenario was asked for. The argument
    // counts only when there is none.
    const bool isNew = !currentScenario;
    if (isNew) {
        const auto row = ScenariosDatabase::GetScenarioDataByID(static_cast<int32_t>(scenario));
        if (!row) return AnalyticsWrapper::SendGameError(GameErrorCode::Scenario, "An unknown scenario was to be started.");
        DeleteParkFiles();  // of a run whose end was interrupted: its park must not come back
        currentScenario = engine::Make<Scenario>(scenario, row, GetResult(scenario));
        currentScenario->startTime = Now();
        currentScenario->status = ScenarioStatus::InProgress;
        currentScenario->isNew = true;
        // Saved before the name is added to the account. GoOn goes by the names, so if the game
        // stops in between, it finds no run, and the files left behind are deleted at the next
        // start. The other way round, a listed run could have no record.
        Save();
        std::vector<std::string> runs = Account::Instance()->GetRecord().scenarioRuns;
        runs.push_back(currentScenario->IdentificationName);
        Account::Instance()->Set(&AccountSaveData::scenarioRuns, std::move(runs));
        WritePlaces(*Account::Instance());
        WatchTime();
        onChanged();
    }
    // Resumed runs are reported too and told apart by isNew. From here on both take the same way
    // into the park.
    Report(*currentScenario, isNew);
    EventSystem::Dispatch<ParkSwitchingEvents::StartingScenario>(currentScenario->id);
}

// A timer that is overdue runs out in the next frame.
void ScenarioManager::WatchTime() {
    const Scenario& run = *currentScenario;
    if (run.status != ScenarioStatus::InProgress) return;
    // The length is that of the whole run, and the timer starts from startTime instead of from
    // now: a run of 7 days that is taken up after 5 has 2 left. startTime must therefore be set
    // before, as StartScenario and ReadRecord do.
    timer = Timer::CreateTimer(this, &ScenarioManager::Complete, *run.EndTime() - *run.startTime);
    timer->StartTimer(*run.startTime);
}

void ScenarioManager::Complete() {
    // Measuring stops before the status changes, so no goal can be reached after the time is over.
    // The state is saved before the listeners hear of it. Coins are not counted here; TakeHome
    // does that when the player leaves.
    timer = nullptr;
    measuring.Stop();
    currentScenario->status = ScenarioStatus::Completed;
    Save();
    onScenarioEnded();
    onChanged();
}

template <int32_t DAYS>
static std::optional<engine::DateTime> DaysBeforeEnd() {
    // Empty without a run and for one that is over, so neither has a time to be reminded of. The
    // days are a template argument because Reminders::Add takes a plain function: each number
    // makes one of its own.
    const auto& run = ScenarioManager::Instance()->currentScenario;
    const auto end = run && run->status == ScenarioStatus::InProgress ? run->EndTime() : std::nullopt;
    return end ? std::optional(*end - engine::TimeSpan::FromDays(DAYS)) : std::nullopt;
}
static const bool reminders = Reminders::Add("pushnotes__scenario__1_day_remaining", NotificationChannel::Scenario, &DaysBeforeEnd<1>) &&
                              Reminders::Add("pushnotes__scenario__7_days_remaining", NotificationChannel::Scenario, &DaysBeforeEnd<7>);

// ---- In its park

static const bool watched = ParkStartUp::Add(
    ParkStage::EntitiesLoaded, 20, Parks::Scenario, [](ParkManager&) { ScenarioManager::Instance()->WatchGoals(true); },
    [] { ScenarioManager::Instance()->WatchGoals(false); });

void ScenarioManager::WatchGoals(bool isParkOpen) {
    // Stopped in any case, so opening the park again never leaves two tasks measuring the same
    // run. A completed run isn't measured any more, and its goals stay as they were at the end.
    measuring.Stop();
    if (isParkOpen && GetPlayedScenario() && !IsCurrentScenarioCompleted()) measuring = engine::StartTask(MeasureGoals());
}

static void TellOfGoal(const Scenario& run, size_t goal) {
    // The place counts from 0: 0 is bronze, 1 silver, and 2 or more gold. The goal's rewards must
    // be stored before this is called, as the notice shows them.
    constexpr const char* MEDALS[] = {"MedalBronze", "MedalSilver", "MedalGold"};
    TaskNoticeBubble::Tell(
        {.id = std::string(engine::NameOf(run.id)) + std::to_string(goal),
         .title = Localized("scenario__goal_reached"),
         .text = Localized(run.data->locNameID),
         .picture = engine::Assets::Load<engine::Picture>(std::string("UI/Pictures/") + MEDALS[std::min<size_t>(goal, 2)]),
         .reward = run.goals[goal].GetReward(run.data->GetGoalRewards(goal)),
         .sound = &SoundBank::AchievementNotif,
         .onTapped = {ScenarioManager::Instance(),
                      [] { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ScenarioGoalView}); }}});
}

static void ReportGoal(const Scenario& run, size_t goal) {
    // Whole days, rounded down: 2.9 days are reported as 2. The tier counts from 1, unlike the
    // place of the goal.
    const double daysPast = std::floor(run.DaysSinceStart().value_or(0));
    AnalyticsWrapper::SendEvent("scenarioGoalComplete", {{"scenarioGoalCompletePlayerLevel", Account::GetPlayerLevel()},
                                                         {"scenarioGoalCompleteScenarioID", run.id},
                                                         {"scenarioGoalCompleteTier", static_cast<int32_t>(goal + 1)},
                                                         {"scenarioGoalCompleteDaysPast", engine::ToInteger<int32_t>(daysPast)},
                                                         {"scenarioGoalCompleteIsVIP", Account::Instance()->IsVIP()}});
}

engine::Task<> ScenarioManager::MeasureGoals() {
    while (true) {
        // The wait is at the head of the loop, so that each continue below comes back to it.
        // Without that a round with nothing to do would spin without end.
        co_await engine::Seconds(1);
        // Nothing is measured while the player builds, so what stands only for a moment in the
        // editor reaches no goal.
        if (ParkEditor::HasInstance() && ParkEditor::GetCurrentParkState() == ParkState::EditorMode) continue;
        // Taken anew in each round. There is no co_await between here and its last use, so the run
        // can't be replaced underneath the reference.
        Scenario& run = *currentScenario;
        // A copy, since measuring changes the goals in place and the loop below finds the newly
        // reached ones by comparing. Saving and onChanged follow even if no status has changed.
        const std::vector<ScenarioGoal> before = run.goals;
        if (!run.MeasureGoals()) continue;
        for (size_t i = 0; i < before.size(); ++i) {
            if (before[i].goalStatus == run.goals[i].goalStatus) continue;
            // Fixed now, before the notice and the save, so that both hold the same promise.
            // GetReward keeps to these rows even if the tables change before the run is claimed.
            run.goals[i].rewards = RewardDatabase::GetRows(run.data->GetGoalRewards(i));
            ReportGoal(run, i);
            TellOfGoal(run, i);
        }
        Save();
        onChanged();
    }
}

void ScenarioManager::SetGatherCoinsAmountGoal(uint64_t collected) {
    const auto scenario = GetPlayedScenario();
    if (!scenario) return;
    // The new amount is cut before it is added, so the sum of the two can't overflow. The total
    // then stops at the highest int32_t: 2,147,483,000 gathered and 1,000 more give 2,147,483,647.
    constexpr uint64_t MOST = std::numeric_limits<int32_t>::max();
    scenario->coinsGathered =
        static_cast<int32_t>(std::min(MOST, static_cast<uint64_t>(scenario->coinsGathered) + std::min(MOST, collected)));
}

bool ScenarioManager::ValidatePathBuilding() {
    // The message appears only where building is forbidden, so callers need no message of their
    // own. To ask without one, use CanBuildPaths.
    if (!CanBuildPaths()) GameWarningMessageView::ShowGameWarningLocalizedMessage("error_path_locked", GameWarningMessageType::Error);
    return CanBuildPaths();
}

uint64_t ScenarioManager::CountCoinsInPark() {
    const Park* const park = Park::Instance();
    if (!park) return 0;
    // Counting isn't without effect: AddCash is called on the entrance before its cash is read.
    park->GetParkEntrance().AddCash();
    // Fractions are dropped for each place and not for the sum: 10.6 here and 5.7 in a building
    // give 15, not 16.
    uint64_t sum = engine::ToInteger<uint64_t>(std::floor(park->GetParkEntrance().Cash()));
    for (const auto& entity : park->GetParkEntities())
        sum += entity->GetRefundAmount() + engine::ToInteger<uint64_t>(std::floor(entity->parkEntityConstruction->Cash()));
    // Cards in the box count for half of their placing cost. The half is taken of the total and
    // rounded down, so 101 gives 50.
    return sum + CardInventory::Instance()->TotalPlacingCostInTheBox() / 2;
}

void ScenarioManager::TakeHome() {
    if (!GetPlayedScenario()) return;
    // A run whose time is up was already saved by Complete and skips this. Neither onScenarioEnded
    // nor onChanged is raised on this way.
    if (currentScenario->status == ScenarioStatus::InProgress) {  // the player has enough of it. Nobody in the park has to hear that
        timer = nullptr;
        measuring.Stop();
        currentScenario->isEarlyClaimed = true;
        currentScenario->status = ScenarioStatus::Completed;
        Save();
    }
    // Has to be counted while the park is still open, since without one the sum is 0. Save doesn't
    // write it, so after a restart the run isn't ready to claim until it has been taken home
    // again.
    coinsToCollect = CountCoinsInPark();
    ParkManager::Instance()->GoToParkHub(true);
}

// ---- On the map: its end

bool ScenarioManager::IsReadyToClaim() const { return currentScenario && coinsToCollect.has_value(); }

Reward ScenarioManager::GetReward() const {
    if (!currentScenario) return {};  // its screen has waited, and the run was paid or dropped meanwhile
    const Scenario& run = *currentScenario;
    Reward reward = RewardDatabase::GetReward(run.data->completionReward);
    // Only goals that count as won are looked at, and only new ones pay. With a count of 2, where
    // the first goal is Claimed and the second Completed, the completion reward is joined by that
    // of the second alone.
    for (size_t i = 0; i < static_cast<size_t>(run.CountWonGoals()); ++i)
        if (run.goals[i].goalStatus == ScenarioGoalStatus::Completed)  // the others were paid by an earlier run
            reward += run.goals[i].GetReward(run.data->GetGoalRewards(i));
    // Before TakeHome has counted, the coins are taken as 0.
    reward.Add(CurrencyTypeEnum::Coin, engine::ToInteger<int64_t>(static_cast<double>(coinsToCollect.value_or(0))));
    return reward;
}

static int32_t GetResearchCount(const Scenario& run) {
    // A run in which nothing was researched may have no record, which counts as 0.
    const auto research = ScenarioResearchSaveData::LoadSaveData(false, run.IdentificationName);
    return research ? research->researchCount : 0;
}

// First the reward and then its reason goes to the disk, all of it before the park's files go.
void ScenarioManager::ClaimScenario(const engine::Vector3& from) {
    // Also stops a second tap: End clears coinsToCollect, so the reward can't be given twice.
    if (!IsReadyToClaim()) return;
    const Scenario& run = *currentScenario;
    // The report is put together first, as it needs the run that End drops.
    AnalyticsPayload report{{"scenarioEndPlayerLevel", Account::GetPlayerLevel()}, {"scenarioEndScenarioID", run.id}};
    for (size_t i = 0; i < run.goals.size(); ++i)
        report["scenarioEndGoal" + engine::ToText(static_cast<int32_t>(i + 1)) + "State"] = run.goals[i].goalStatus;
    report["scenarioEndNumberResearch"] = GetResearchCount(run);
    AnalyticsWrapper::SendEvent("scenarioEnd", report);

    GetReward().Give(RewardOrigin::Reward, from);
    Account& account = *Account::Instance();
    KeptRows<int32_t> medals = account.GetRecord().scenarioMedals;
    int32_t& won = medals[run.IdentificationName];
    // The best result stays: 3 medals from before are not lowered by a run that won 1. A first run
    // without a medal is entered as well, with 0, so the scenario counts as played from then on.
    won = std::max(won, run.CountWonGoals());
    account.Set(&AccountSaveData::scenarioMedals, std::move(medals));
    // Lets go of the run that the reference above stands for, so nothing below may use it.
    End();

    PlayerBasicInfo& player = *PlayerBasicInfo::Instance();
    // Computed after the reward has been given. The display is told next, and then the player's
    // info is saved.
    SimulationManager::ComputeCompanyValueAndUpdatePlayerInfo(player);
    EventSystem::Dispatch<UIEvent::UpdateCompanyValue>();
    player.Save(false);
}

void ScenarioManager::CancelScenario() {
    if (!currentScenario) return;
    const auto end = currentScenario->EndTime();
    // Nothing is paid and no medal is entered for a cancelled run. The days left are rounded up,
    // so 0.2 days are reported as 1, and they are read here because End drops the run.
    const double daysLeft = end ? std::max(0.0, (*end - Now()).TotalDays()) : 0;
    AnalyticsWrapper::SendEvent("scenarioCancel", {{"scenarioCancelPlayerLevel", Account::GetPlayerLevel()},
                                                   {"scenarioCancelScenarioID", currentScenario->id},
                                                   {"scenarioCancelTimeLeftDays", engine::ToInteger<int32_t>(std::ceil(daysLeft))},
                                                   {"scenarioCancelNumberResearch", GetResearchCount(*currentScenario)}});
    End();
}

void ScenarioManager::End() {
    Account& account = *Account::Instance();
    // Cleared with the run, or GetProgress could take the old time for finished research of the
    // next one.
    account.SetDate(&AccountSaveData::scenarioResearchTimeDone, {});
    std::vector<std::string> cardsSeen = account.GetRecord().cardsSeen;
    std::erase_if(cardsSeen, [](const std::string& card) { return card.find('/') != card.npos; });  // those of this scenario
    account.Set(&AccountSaveData::cardsSeen, std::move(cardsSeen));
    std::vector<std::string> runs = account.GetRecord().scenarioRuns;
    // The name must leave the list before DeleteParkFiles is called, which spares the files of all
    // runs that are listed.
    std::erase(runs, currentScenario->IdentificationName);
    account.Set(&AccountSaveData::scenarioRuns, std::move(runs));
    WritePlaces(account);
    // The account is written without the run before the files go. If the game stops in between,
    // only files without a run remain, and the next start of a scenario removes them. In the
    // opposite order the account could still list a run whose park is gone.
    SaveManager::Instance()->WriteQueue();
    DeleteParkFiles();
    SaveManager::Instance()->UploadSaves();
    // GoOn sets currentScenario only where it finds another run, so the old one must be dropped
    // first. The listeners are told last and see what came of it.
    Dispose();
    GoOn();
    onChanged();
}

void ScenarioManager::DeleteParkFiles() {
    SaveManager& saves = *SaveManager::Instance();
    std::vector<std::string> files = saves.GetScenarioSaveFiles(false);
    const std::vector<std::string>& runs = Account::Instance()->GetRecord().scenarioRuns;
    // The part of a file's name before the first slash is the run it belongs to: Meadow/park stays
    // as long as Meadow is listed. A name without a slash is compared as a whole.
    std::erase_if(files, [&](const std::string& file) { return std::ranges::count(runs, file.substr(0, file.find('/'))) > 0; });
    if (files.empty()) return;
    saves.DeleteScenarioSaveFiles(files, false);
    // Removed from the server as well as from the device, or a later download could bring the park
    // back.
    saves.DeleteFilesFromServer(files, {});
}

// ---- All scenarios

int32_t ScenarioManager::GetResult(ScenarioType scenario) {
    const auto row = ScenariosDatabase::GetScenarioDataByID(static_cast<int32_t>(scenario));
    const KeptRows<int32_t>& medals = Account::Instance()->GetRecord().scenarioMedals;
    const auto won = row ? medals.find(row->identificationName) : medals.end();
    // -1 stands for a scenario that was never finished or isn't in the table, and 0 for one
    // finished without a medal. A saved number is kept between 0 and 3, so 5 gives 3 and callers
    // can use the result as a count of goals.
    return won == medals.end() ? -1 : std::clamp(won->second, 0, 3);
}

int32_t ScenarioManager::GetCompletedScenarioCount() {
    // Counts the entries and not the medals, so runs that were finished without one are included.
    return static_cast<int32_t>(Account::Instance()->GetRecord().scenarioMedals.size());
}

ScenarioProgress ScenarioManager::GetProgress(ScenarioType scenario) const {
    // The order decides. Where the scenario is the current one, its run tells more than earlier
    // results do, and a completed run goes before research that is done.
    if (!ScenariosDatabase::GetScenarioDataByID(static_cast<int32_t>(scenario))) return ScenarioProgress::ComingSoon;
    if (!currentScenario || currentScenario->id != scenario)
        return GetResult(scenario) < 0 ? ScenarioProgress::New : ScenarioProgress::Played;
    if (currentScenario->status == ScenarioStatus::Completed) return ScenarioProgress::Completed;
    const auto research = Account::Instance()->GetDate(&AccountSaveData::scenarioResearchTimeDone);
    return research && *research <= Now() ? ScenarioProgress::ResearchDone : ScenarioProgress::OnGoing;
}

void ScenarioManager::OpenScenarioSummaryPopup() {
    const ScenarioManager* const manager = Instance();
    // Works on the map too, as it asks for the current run and not for the played one. A scenario
    // without the longer text opens nothing.
    if (!manager || !manager->currentScenario || manager->currentScenario->data->locExtendedDescID.empty()) return;
    const auto dialog = engine::Make<GameDialog>(Localized(manager->currentScenario->data->locExtendedDescID));
    dialog->title = Localized(manager->currentScenario->data->locNameID);
    dialog->acceptButtonString = Localized("generic__gotit");
    dialog->Show(View::ScenarioSummaryPopupView);
}

static const bool summary = ParkArrival::Add(ArrivalTurn::ScenarioSummary, Parks::Scenario, [] {
    const auto scenario = ScenarioManager::GetPlayedScenario();
    // The mark is cleared as it is read, so the summary comes up once, on the first arrival.
    // StartScenario sets it and ReadRecord doesn't, so a run that is taken up again goes without.
    if (!scenario || !std::exchange(scenario->isNew, false)) return false;
    ScenarioManager::OpenScenarioSummaryPopup();
    return true;
});

// What goals that were won long ago would pay today.
static std::vector<std::string> RewardsOfWonGoals() {
    std::vector<std::string> ids;
    // A result of 2 adds the ids of goals 0 and 1. The place is cast to a signed number because
    // the result can be -1: compared as unsigned, that would be huge and the loop wouldn't end
    // there. Ids that occur more than once are all kept.
    for (size_t id = 0; id < ScenariosDatabase::Scenarios().size(); ++id)
        for (size_t goal = 0; static_cast<int32_t>(goal) < ScenarioManager::GetResult(static_cast<ScenarioType>(id)); ++goal) {
            const std::vector<std::string>& rewards = ScenariosDatabase::Scenarios()[id]->GetGoalRewards(goal);
            ids.insert(ids.end(), rewards.begin(), rewards.end());
        }
    return ids;
}

void ScenarioManager::PayFameOfOldRuns() {
    Account& account = *Account::Instance();
    // Paid once per account. The mark below is set even where nothing was due, because goals won
    // from then on are paid by ClaimScenario and would otherwise be paid here again at the next
    // start.
    if (account.GetRecord().hasReceivedRetroactiveScenarioRewardAquaCoins) return;
    if (const uint64_t fame = RewardDatabase::GetReward(RewardsOfWonGoals()).AmountOf(CurrencyTypeEnum::Fame); fame > 0)
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Fame, fame);
    account.Set(&AccountSaveData::hasReceivedRetroactiveScenarioRewardAquaCoins, true);
}

// Cards that were won and are missing, as from before a season brought them. ParkArrival hands them over.
static const bool missingSkins = ParkStartUp::Add(ParkStage::Entered, 30, Parks::Main, [](ParkManager&) {
    // Needs no mark of its own: it looks again on entering the main park and leaves out cards that
    // are owned by then. Names that the card database doesn't know are skipped.
    std::vector<std::string> missing;
    for (const std::string& name : RewardDatabase::GetReward(RewardsOfWonGoals()).skins)
        if (const auto card = CardDatabase::GetCardByIdentificationName(name); card && !card->IsCardOwned()) missing.push_back(name);
    if (!missing.empty()) Account::Instance()->AddScenarioCardsToGive(missing);
});

bool ScenarioManager::IsCurrentScenarioCompleted() {
    const auto scenario = GetPlayedScenario();
    return scenario && scenario->status == ScenarioStatus::Completed;
}
bool ScenarioManager::AreRidesUnbreakable() {
    const auto scenario = GetPlayedScenario();
    // Without a played scenario the ordinary rules hold. So what a scenario forces on the player
    // is false there, while what it may forbid, such as building paths, is true.
    return scenario && scenario->rules.unbreakableRides;
}
bool ScenarioManager::CanBuildPaths() {
    const auto scenario = GetPlayedScenario();
    return !scenario || scenario->rules.canBuildPaths;
}
bool ScenarioManager::CanChangeEntitiesPrice() {
    const auto scenario = GetPlayedScenario();
    return !scenario || scenario->rules.canChangeEntitiesPrice;
}
bool ScenarioManager::ForceFreeRides() {
    const auto scenario = GetPlayedScenario();
    return scenario && scenario->rules.forceFreeRides;
}
bool ScenarioManager::IsLandmarkAvailable(LandmarkMarkerEnum landmark) {
    // The water park is asked first, since GetPlayedScenario knows nothing of its one landmark and
    // could let all of them through.
    if (SystemManager::IsPlayingWaterPark()) return landmark == LandmarkMarkerEnum::TrainStation;
    const auto scenario = GetPlayedScenario();
    return !scenario || scenario->IsLandmarkAvailable(landmark);
}
std::string ScenarioManager::GetCurrentScenarioIdentificationName() {
    // Goes by the current run, so the name is known before its park is open.
    // ScenarioSpecificDataProvider builds its paths from it, so the run has to be set before that
    // provider is asked for tables.
    return Instance() && Instance()->currentScenario ? Instance()->currentScenario->IdentificationName : std::string();
}

}  // namespace Kelvane::Orvo
