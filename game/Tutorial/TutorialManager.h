#pragma once
#include <cstdint>
#include <initializer_list>
#include <limits>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/LateSave.h"
#include "game/Tutorial/TutorialProgress.h"
#include "game/Tutorial/TutorialSequences.h"

namespace Kelvane::Orvo {

class TutorialStep;

// Decides which lesson the player gets and leads through its steps. Whoever lets something happen that a lesson may be about raises its
// trigger, TutorialEvent::Tutorial with a text, and needs to know nothing more: a trigger waits until its step can begin, or until no step
// needs it any more. Nothing is taught in a friend's park or a preview. It lives until the game is loaded anew.
class TutorialManager final : public engine::Object, public Manager<TutorialManager, Lifetime::Login>, public IEventObserver {
public:
    TutorialManager();
    void Load();     // the tables and the account stand
    void Dispose();  // writes what is pending

    // ---- Questions, also without a manager. A lesson that the tables don't have counts as completed.
    static const TutorialSequenceData* CurrentStep();  // or none
    static bool IsSequenceCompleted(int32_t sequence);
    static bool IsStepFinished(int32_t sequence, int32_t step);
    static bool IsSequence1Completed();                    // the first lesson is over, or not the one that runs
    static bool IsWaitingFor(std::string_view triggerId);  // the current step has that action
    static bool IsInColorTutorialSequence();

    // ---- For those who see that the player has learned it
    static void FinishStepWaitingFor(std::string_view triggerId);  // ends the current step if this is its action
    static void CompleteSequence(int32_t sequence) { CompleteSequences({sequence}); }
    static void CompleteSequences(const std::vector<int32_t>& sequences);
    static void CompleteSequencesOf(std::initializer_list<std::string_view> triggers);  // the lessons that these begin
    static void CompleteAllBut(int32_t sequence = 0);                                   // for who knows the game

    static void ArrangeHUD();  // the HUD shows all that the player's level brings: what lessons are still to show is hidden

    // ---- For the step and its screen
    void FinishStep(bool skip);  // the next one begins in the next frame; with `skip` the whole lesson is over
    void StopCurrentSequence();  // without an end: it begins anew another time
    void PutAside();             // the same, by the player, who is not asked again at once
    void Refuse();               // what was only offered: it comes once more, after another start
    bool AsksBeforeSkipping() const { return progress.asksBeforeSkipping; }
    void StopAskingBeforeSkipping();
    bool IsLastStep(const TutorialSequenceData& step) const { return !lessons.GetNextStep(step); }
    std::shared_ptr<const TutorialSequenceData> GetStepBefore(const TutorialSequenceData& step) const {
        return lessons.Find(step.sequence, step.step - 1);
    }

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    using Step = TutorialSequences::Step;
    void OnTrigger(const std::string& trigger);
    void OnGameEvent(const Event& gameEvent);
    void ReplaceFirstLesson() const;

    // ---- Choosing (TutorialManagerChoice.cpp)
    static bool MayTeach();
    engine::Task<> WatchTriggers();  // at the end of a frame the first that can begin its step does
    void Follow(Step next);
    Step Choose(std::string_view trigger) const;  // the step that it would begin now, or none
    Step ChooseWithoutTrigger() const;            // the first open lesson's next step, if its condition alone begins it
    bool CanStart(const TutorialSequenceData& first) const;
    bool CanBuild(int32_t sequence) const;
    bool IsNeeded(std::string_view trigger) const;  // a step that is still to come waits for it
    bool IsBuiltAlready(int32_t sequence) const;    // the lesson is about a building that stands

    // ---- The steps
    void Begin(Step next);  // in place of the one before, once the screen is free
    engine::Task<> BeginWhenFree();
    void Run(Step next);
    static void ArrangeIcons(int32_t sequence);  // that has begun or ended
    void CloseScreen();
    void SkipRest(const TutorialSequenceData& from);
    void End(const TutorialSequenceData& last, bool skip);  // of the lesson: what it gives and what follows it
    static void Raise(const std::string& triggerOrEvent);
    enum class Status : int32_t { Started, Completed, Skipped };
    static void Report(const TutorialSequenceData& step, Status status);  // to the analytics
    void WriteRecord();

    TutorialSequences lessons;
    TutorialProgress progress;
    std::vector<std::string> triggers;  // that wait, in the order in which they came
    int32_t currentSequence = 0;        // 0: none runs
    std::shared_ptr<TutorialStep> current;
    Step last;     // that has run; the next one follows it
    Step awaited;  // begins once the screen is free
    engine::TaskHandle watching, beginning;
    double endedAt = -std::numeric_limits<double>::infinity();  // the last lesson, since the start of the program
    std::map<int32_t, double> putAsideAt;                       // by lesson
    double looksAt = 0;                                         // the triggers again
    bool isLoaded = false;
    LateSave save{{this, &TutorialManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
