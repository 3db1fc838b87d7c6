#pragma once
#include <string>
#include <string_view>

#include "engine/core/Task.h"

namespace Kelvane::Orvo {

class TutorialStep;

// What a step does to the game, or waits for, besides showing its text. Rows name it as `triggerId`, with a text in parentheses where it takes
// one. Each enters itself from its own source (Steps/), under as many names as it has uses:
//
//     static const bool burger = TutorialActions::Add("DragBurger", {.run = DragCard, .argument = "Resto_BurgerStand", .needsPlayer = true});
//
//     engine::Task<> HoldProp(TutorialStep& step, std::string) {
//         step.AllowGestures({&Gestures::OnHoldEnable});
//         co_await engine::Until([&step] { return step.Done().Count(TutorialEvent::LastHoldEntity) > 0; });
//         step.Finish();
//     }
//
// It is stopped when its step ends, and what it changed by the step's operations is undone: it never cleans up itself.
struct TutorialAction {
    using Run = engine::Task<> (*)(TutorialStep& step, std::string argument);
    Run run = nullptr;             // none: the step just waits for the trigger of the next one
    std::string argument;          // where the row names none
    bool comesFirst = false;       // the page is shown once it has ended, since it opens the screen that the page is about
    bool needsPlayer = false;      // there is no "next": the player must do what the step is about
    bool endsWhenSkipped = false;  // a wish to skip only ends this step, by the action itself, which looks at IsSkipAsked()
};

class TutorialActions {
public:
    static bool Add(const char* name, TutorialAction action);  // a second one of a name ends the program as it starts
    static const TutorialAction* Find(std::string_view name);  // or none
};

}  // namespace Kelvane::Orvo
