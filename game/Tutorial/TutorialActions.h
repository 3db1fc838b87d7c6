#pragma once
#include <string>

#include "engine/core/Task.h"

namespace Kelvane::Orvo {

class TutorialStep;

// What a step does to the game, or waits for, besides showing its text. Rows name it as `triggerId`, with a text in parentheses where it
// takes one. Each enters itself from its own source (Steps/), under as many names as it has uses:
//
//     static const bool train = TutorialActions::Add("FocusTrain", {.now = Focus, .argument = "TrainStation"});
//     static const bool hold = TutorialActions::Add("HoldProp", {.run = HoldProp, .needsPlayer = true});
//
//     engine::Task<> HoldProp(TutorialStep& step, std::string) {
//         co_await engine::Until([&step] { return step.Done().Count(TutorialEvent::LastHoldEntity) > 0; });
//         step.Finish();
//     }
//
// It is stopped when its step ends, and what it changed by the step's operations is undone: it never cleans up itself.
struct TutorialAction {
    void (*now)(const std::string& argument) = nullptr;                         // what is done at once
    engine::Task<> (*run)(TutorialStep& step, std::string argument) = nullptr;  // what takes time, or holds until the step ends
    std::string argument;                                                       // where the row names none
    bool comesFirst = false;       // the page is shown once it has ended, since it opens the screen that the page is about
    bool isGift = false;           // who skips the step has it too
    bool needsPlayer = false;      // there is no "next": the player must do what the step is about, or what the next step waits for
    bool endsWhenSkipped = false;  // a wish to skip only ends this step, by the action itself, which looks at IsSkipAsked()
};

class TutorialActions {
public:
    static bool Add(const char* name, TutorialAction action);  // a second one of a name ends the program as it starts
    // What a row calls, "Focus(Casino)", with its argument. An unknown one does nothing.
    static TutorialAction Find(const std::string& triggerId);
};

}  // namespace Kelvane::Orvo
