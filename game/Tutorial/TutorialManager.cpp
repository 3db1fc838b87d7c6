// A lesson from its first step to what follows it. TutorialManagerChoice.cpp decides which one begins.
#include "game/Tutorial/TutorialManager.h"

#include <algorithm>
#include <limits>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/records/Enum.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/AccountSaveData.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialSaveData.h"
#include "game/Tutorial/TutorialStep.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/ScreenTurns.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

// Sequence numbers from the tables for which this code has rules of its own. A lesson that is
// renumbered there must be renumbered here.
constexpr int32_t FIRST_LESSON = 1001, LESSON_ON_SHOP = 8, LESSON_ON_COLORS = 28;

const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 12, [](SystemManager&) { TutorialManager::Create()->Load(); });
const bool left = StartUp::Add(StartUpMoment::Reload, 5, [](SystemManager&) {
    if (TutorialManager* const tutorial = TutorialManager::Instance()) tutorial->Dispose();
});

}  // namespace

TutorialManager::TutorialManager() { EventSystem::Register<TutorialEvent, GameStateEvent>(this); }

void TutorialManager::Load() {
    // The tables come first, because the record is read against them. The triggers below need
    // both, since they ask which lessons are completed.
    lessons.Load(SystemManager::Instance()->GameDataProvider());
    if (const auto record = TutorialSaveData::LoadSaveData()) {
        progress.Read(*record, lessons);
        save.Request();
    }
    isLoaded = true;
    // What follows a lesson is offered again until the player has learned it too.
    for (const int32_t sequence : lessons.Numbers())
        if (progress.IsCompleted(sequence))
            for (const Step& step : lessons.StepsOf(sequence)) OnTrigger(step->triggerOnEnd);
    // The lesson that was opened last gets its trigger again, so one that was cut short by the end
    // of the game can be offered anew.
    if (const Step first = lessons.Find(progress.lastOpened, 1)) OnTrigger(first->sequenceTrigger);
    watching = engine::StartTask(WatchTriggers());
}

void TutorialManager::Dispose() {
    // Stopping comes before the last save, so that a pending record is written with the lesson
    // already set back to its beginning.
    StopCurrentSequence();
    EventSystem::UnregisterFromAll(this);
    watching.Stop();
    save.Finish();
}

void TutorialManager::WriteRecord() {
    // Before Load has read the record, progress is still empty, and writing it would replace what
    // the player has achieved.
    if (isLoaded) TutorialSaveData::CreateSaveDataObject(progress)->Save();
}

void TutorialManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // Handled ahead of the test below, so the editor's HUD opens for a new building even where
    // nothing is taught.
    if (gameEvent == TutorialEvent::BuildingEntityCreated) {
        if (current && current->Row().isBuildEntitySequence) FinishStep(false);
        EventSystem::Dispatch<GameStateEvent::OpenParkEntityEditorHUDView>();
    }
    if (!isLoaded || !MayTeach()) return;
    // The same event carries either a text, which is a trigger, or a TutorialReport. Need yields
    // nothing for the kind that isn't there.
    if (const auto* const trigger = gameEvent.Need<TutorialEvent::Tutorial, std::string>(data)) OnTrigger(*trigger);
    if (const auto* const report = gameEvent.Need<TutorialEvent::Tutorial, TutorialReport>(data))
        if (report->kind == TutorialEvent::Coaster_ExitCoaster) StopCurrentSequence();
    if (gameEvent.Is<GameStateEvent>()) OnGameEvent(gameEvent);
}

void TutorialManager::OnGameEvent(const Event& gameEvent) {
    if (gameEvent == GameStateEvent::ParkExited || gameEvent == GameStateEvent::ParkHubExited) return StopCurrentSequence();
    if (gameEvent == GameStateEvent::ParkBeingEntered) OnTrigger("GameStart");
    if (gameEvent == GameStateEvent::ParkEntered) ReplaceFirstLesson();
    // The step that is about to begin arranges the HUD before the player sees it.
    for (const std::string& trigger : triggers)
        if (const Step next = Choose(trigger)) return progress.ChangeHUD(*next);
    // Reached only when no waiting trigger has a step to begin, because the loop above returns at
    // the first one that has.
    if (const Step next = ChooseWithoutTrigger(); next && next->triggerEvent == gameEvent.Name()) Begin(next);
}

// Where the tables have none, nobody else would give a new player the first cards.
void TutorialManager::ReplaceFirstLesson() const {
    // All of this must hold: no steps of the first lesson in the tables, the main park, an
    // account, and no date of a daily reward. Once that date is set, entering the park gives no
    // pack any more.
    const Account* const account = Account::Instance();
    if (lessons.StepsOf(FIRST_LESSON).empty() && SystemManager::IsPlayingMainPark() && account &&
        !account->GetDate(&AccountSaveData::lastDailyRewardDateTime))
        EventSystem::Dispatch<TutorialRewardEvent::FirstPack>();
}

void TutorialManager::ArrangeHUD() {
    if (!HasInstance() || !Instance()->isLoaded || !MayTeach()) return;
    TutorialManager& tutorial = *Instance();
    // Whatever became of the lessons since: what none of them will show any more is there.
    HUDElementFlag toCome = HUDElementFlag::None;
    // Gathers the flags of everything that the steps of open lessons will still show. Completed
    // lessons add nothing.
    for (const int32_t sequence : tutorial.lessons.Numbers())
        if (!tutorial.progress.IsCompleted(sequence))
            for (const Step& step : tutorial.lessons.StepsOf(sequence)) toCome = toCome | step->shows;
    // The shop button stays hidden until the first step of its lesson is finished, except while
    // that lesson runs. If the tables lack the lesson, IsStepFinished says yes and the button is
    // left alone.
    if (!IsStepFinished(LESSON_ON_SHOP, 1) && tutorial.currentSequence != LESSON_ON_SHOP)
        tutorial.progress.HideInHUD(HUDElementFlag::ShopButton);
    tutorial.progress.TellNewHUD(toCome);
}

// ---- The steps

void TutorialManager::Begin(Step next) {
    // Only one step can wait. A second call before the screen is free replaces the first one's
    // step.
    awaited = std::move(next);
    // What continues a lesson counts from now on only: a hill that was built long ago is not the one that this lesson asks for.
    std::erase_if(triggers, [&](const std::string& trigger) {
        // A trigger stays in the list if at least one lesson has it on step 1. One that merely
        // continues lessons is dropped.
        return std::ranges::none_of(lessons.StepsOn(trigger), [](const Step& s) { return s->step == 1; });
    });
    // A running task picks up the new step in its loop, so a second one is never started beside
    // it.
    if (!beginning.IsRunning()) beginning = engine::StartTask(BeginWhenFree());
}

// A new level and its pack wait for the lesson's screen to go, as the next step waits for them.
engine::Task<> TutorialManager::BeginWhenFree() {
    // Waits at least one frame for each step. The loop goes round again if Run has led to another
    // Begin, which finds this task still running and starts none.
    while (awaited) {
        co_await engine::NextFrame();
        if (!ScreenTurns::IsFree(Turn::Lesson)) CloseScreen();
        co_await ScreenTurns::Until(Turn::Lesson);
        if (const Step next = std::exchange(awaited, nullptr)) Run(next);
    }
}

void TutorialManager::CloseScreen() {
    // current is emptied before Dispose, so whoever asks for the current step meanwhile finds none
    // instead of one that is being taken down.
    if (const auto step = std::exchange(current, nullptr)) step->Dispose();
    ViewManager::Instance().CloseIfOpen(View::TutorialView);
}

// The HUD has no icons while the first lesson runs.
void TutorialManager::ArrangeIcons(int32_t sequence) {
    if (sequence == FIRST_LESSON) MainHUDView::UpdateMainHUDView(UpdateViewCommand::RevertToLastCommand);
}

void TutorialManager::Run(Step next) {
    // The old step is held until the new one has arranged the HUD and the top buttons, and is
    // disposed of only then. current already names the new one by that time.
    const auto before = std::exchange(current, engine::Make<TutorialStep>(next));
    currentSequence = progress.lastOpened = next->sequence;
    last = next;
    Report(*next, Status::Started);
    progress.ChangeHUD(*next);
    ArrangeIcons(currentSequence);
    if (next->disableTopHUDButtons) EventSystem::Dispatch<TutorialRequest::DisableTopUIBarUserInteraction>();
    if (next->enableTopHUDButtons) EventSystem::Dispatch<TutorialRequest::EnableTopUIBarUserInteraction>();
    if (before) before->Dispose();
    // The screen stays open for the whole lesson; it begins the step that it gets.
    if (ViewManager::Instance().IsActiveView(View::TutorialView)) return ViewManager::Instance().UpdateView(View::TutorialView, current);
    ViewManager::Instance().AddView(View::TutorialView, current);
    if (!ViewManager::Instance().IsActiveView(View::TutorialView)) StopCurrentSequence();  // nothing may wait for what nobody sees
}

void TutorialManager::FinishStep(bool skip) {
    // While the next step waits for the screen, the old one is still current. A second call in
    // that time must do nothing, or the step would be finished and reported twice.
    if (!current || awaited) return;
    current->LetGo();  // who waits for the screen comes before the next step
    // Keeps a hold of its own on the row, because what follows can change last while the row is
    // still in use.
    const Step finished = last;
    progress.Finish(*finished);
    if (skip) SkipRest(*finished);
    // Three outcomes: a next step begins; or there is none yet but the following row has a trigger
    // of its own, and the screen closes until it comes; or the lesson ends. If step 2 has no next
    // step and step 3 names a sequenceTrigger, it is the second case, and currentSequence stays
    // set. Skipping always ends the lesson.
    const Step next = skip ? nullptr : lessons.GetNextStep(*finished), following = lessons.Find(currentSequence, finished->step + 1);
    const bool waitsForTrigger = !skip && !next && following && !following->sequenceTrigger.empty();
    Report(*finished, skip ? Status::Skipped : Status::Completed);
    if (next || waitsForTrigger) {
        Raise(finished->triggerOnEnd);
        next ? Begin(next) : CloseScreen();
    } else {
        End(*finished, skip);
    }
    save.Request();  // behind what was given
}

// Who skips a lesson has nevertheless all that its steps give, and the HUD that it leaves.
void TutorialManager::SkipRest(const TutorialSequenceData& from) {
    AnalyticsWrapper::SendEvent("tutoSkip", {{"sequence", from.sequence}, {"step", from.step}});
    for (const Step& step : lessons.StepsOf(from.sequence)) {
        // FinishStep has dealt with the steps up to this one. After a skip at step 2 of 4, only 3
        // and 4 are made up for.
        if (step->step <= from.step) continue;
        progress.ChangeHUD(*step);
        progress.Finish(*step);
        Report(*step, Status::Skipped);
        // Only actions that give something are carried out. The others would set off things in a
        // lesson that is over.
        if (const TutorialAction action = TutorialActions::Find(step->triggerId); action.isGift) action.now(action.argument);
        Raise(step->triggerOnEnd);
    }
    for (const int32_t sequence : from.skipDependency) {
        // Complete says whether the lesson was still open, so one that was completed before raises
        // its Sequence trigger no second time. 0 names no lesson.
        if (sequence == 0 || !progress.Complete(sequence)) continue;
        for (const Step& step : lessons.StepsOf(sequence)) progress.ChangeHUD(*step);
        EventSystem::Dispatch<TutorialEvent::Tutorial>(engine::Format("Sequence{0}", sequence));
    }
}

void TutorialManager::End(const TutorialSequenceData& step, bool skip) {
    // The lesson is completed and currentSequence emptied before any event goes out, so those who
    // listen find it over and no lesson running.
    progress.Complete(step.sequence);
    CloseScreen();
    currentSequence = 0;
    endedAt = engine::Clock::UnscaledTime();
    EventSystem::Dispatch<TutorialRequest::EnableTopUIBarUserInteraction>();
    ParkEntitySelectionView::RefreshIfOpen();
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::RevertToLastCommand);  // some of its buttons come with the first lessons
    // Lesson 1001 raises "Sequence1001", by which a row can have another lesson follow it.
    EventSystem::Dispatch<TutorialEvent::Tutorial>(engine::Format("Sequence{0}", step.sequence));

    for (const Step& giving : lessons.StepsOf(step.sequence)) {
        // Starts with the step that ended the lesson. Skipped at step 2 of 4, the rewards of 2, 3
        // and 4 are given here; earlier steps are left out. A pack whose row names no reward event
        // is given only on a skip.
        if (giving->step < step.step) continue;
        if (const auto reward = engine::FindMember<TutorialRewardEvent>(giving->eventOnEnd))
            EventSystem::Dispatch(Event(*reward), engine::Data(giving->packReward));
        else if (skip && !giving->packReward.empty())
            EventSystem::Dispatch<TutorialRewardEvent::CardPack>(giving->packReward);
    }
    // The row can name another successor for a skipped lesson. Where it doesn't, both ways lead to
    // triggerOnEnd.
    Raise(skip && !step.skipTriggerOnEnd.empty() ? step.skipTriggerOnEnd : step.triggerOnEnd);
}

void TutorialManager::Raise(const std::string& triggerOrEvent) {
    if (triggerOrEvent.empty()) return;
    // The dot tells the two apart: "GameStart" goes out as a trigger, while a text of the form A.B
    // is looked up as an event. An unknown event is logged and nothing is raised.
    if (triggerOrEvent.find('.') == triggerOrEvent.npos) return EventSystem::Dispatch<TutorialEvent::Tutorial>(triggerOrEvent);
    if (const auto gameEvent = EventSystem::TryGetDispatchableEvent(triggerOrEvent)) return EventSystem::Dispatch(*gameEvent);
    DebugTools::LogError("A lesson raises the unknown event {0}", triggerOrEvent);
}

void TutorialManager::StopCurrentSequence() {
    // The waiting step and its task go first, so that nothing begins behind the stop. May be
    // called when no lesson runs: progress and endedAt then stay as they are.
    awaited = nullptr;
    beginning.Stop();
    if (currentSequence != 0) {
        progress.BeginAnew(currentSequence);
        endedAt = engine::Clock::UnscaledTime();
    }
    // currentSequence is already 0 when the icons are arranged, while ArrangeIcons still gets the
    // number of the lesson that has ended.
    ArrangeIcons(std::exchange(currentSequence, 0));
    CloseScreen();
}

void TutorialManager::PutAside() {
    // Must come before the stop, which sets currentSequence to 0.
    putAsideAt[currentSequence] = engine::Clock::UnscaledTime();
    StopCurrentSequence();
}

void TutorialManager::Refuse() {
    const int32_t offer = currentSequence;
    PutAside();
    // Replaces the time that PutAside has just noted. An infinite time is never past, so the
    // lesson stays put aside for as long as this manager lives; the map is not part of the record.
    putAsideAt[offer] = std::numeric_limits<double>::infinity();
    // The first refusal enters the lesson in the set. At the second the insertion fails because it
    // is there already, and the lesson counts as completed.
    if (!progress.refused.insert(offer).second) progress.Complete(offer);
    save.Request();
}

// Sends one event for every change of a step, and another one only where the row has a text for
// it. A skipped step counts as completed for that second event.
void TutorialManager::Report(const TutorialSequenceData& step, Status status) {
    const int32_t level = Account::GetPlayerLevel();
    AnalyticsWrapper::SendEvent("tutoStepUpdated", {{"sequence", step.sequence},
                                                    {"step", step.step},
                                                    {"tutoStepStatus", static_cast<int32_t>(status)},
                                                    {"tutoPlayerLevel", level},
                                                    {"tutoLogOnStart", step.logOnStart},
                                                    {"tutoLogOnComplete", step.logOnComplete}});
    if (status == Status::Started && !step.logOnStart.empty())
        AnalyticsWrapper::SendEvent("tutoSequenceStarted", {{"tutoLogOnStart", step.logOnStart}, {"tutoStartPlayerLevel", level}});
    if (status != Status::Started && !step.logOnComplete.empty())
        AnalyticsWrapper::SendEvent("tutoSequenceCompleted",
                                    {{"tutoLogOnComplete", step.logOnComplete}, {"tutoCompletePlayerLevel", level}});
}

void TutorialManager::StopAskingBeforeSkipping() {
    progress.asksBeforeSkipping = false;
    save.Request();
}

// ---- Questions

const TutorialSequenceData* TutorialManager::CurrentStep() {
    // Points into the running step, so it must not be kept beyond it. There is none either while a
    // lesson waits for the trigger of its next step.
    return HasInstance() && Instance()->current ? &Instance()->current->Row() : nullptr;
}
bool TutorialManager::IsSequenceCompleted(int32_t sequence) {
    return !HasInstance() || Instance()->progress.IsCompleted(sequence) || Instance()->lessons.StepsOf(sequence).empty();
}
bool TutorialManager::IsStepFinished(int32_t sequence, int32_t step) {
    // Without a manager the first question is already answered with yes, so Instance() behind the
    // || is reached only when there is one. IsSequence1Completed relies on the same order.
    return IsSequenceCompleted(sequence) || Instance()->progress.IsFinished(sequence, step);
}
bool TutorialManager::IsSequence1Completed() { return IsSequenceCompleted(FIRST_LESSON) || Instance()->currentSequence != FIRST_LESSON; }
bool TutorialManager::IsWaitingFor(std::string_view triggerId) { return CurrentStep() && CurrentStep()->triggerId == triggerId; }
void TutorialManager::FinishStepWaitingFor(std::string_view triggerId) {
    if (IsWaitingFor(triggerId)) Instance()->current->Finish();
}
bool TutorialManager::IsInColorTutorialSequence() { return CurrentStep() && CurrentStep()->sequence == LESSON_ON_COLORS; }

void TutorialManager::CompleteSequences(const std::vector<int32_t>& sequences) {
    if (!HasInstance()) return;
    bool isNew = false;
    // Complete stands on the right of |=, so it runs for every lesson, and one save is requested
    // for all of them together.
    for (const int32_t sequence : sequences) isNew |= Instance()->progress.Complete(sequence);
    if (isNew) Instance()->save.Request();
}
void TutorialManager::CompleteSequencesOf(std::initializer_list<std::string_view> begunBy) {
    if (!HasInstance()) return;
    std::vector<int32_t> sequences;
    // A trigger can also stand on a later step. Only lessons that have it on step 1 are begun by
    // it, and only those are completed.
    for (const std::string_view trigger : begunBy)
        for (const Step& step : Instance()->lessons.StepsOn(trigger))
            if (step->step == 1) sequences.push_back(step->sequence);
    CompleteSequences(sequences);
}
void TutorialManager::CompleteAllBut(int32_t sequence) {
    if (!HasInstance()) return;
    std::vector<int32_t> sequences = Instance()->lessons.Numbers();
    // A number that the tables don't have removes nothing, so all lessons are completed; this is
    // how the default of 0 works.
    std::erase(sequences, sequence);
    CompleteSequences(sequences);
}

}  // namespace Kelvane::Orvo
