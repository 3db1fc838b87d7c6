#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "game/Loading/LoadingBarTypes.h"

namespace Kelvane::Orvo {

// How far the loading is: the mean of its steps, told to the loading screen. Long loops ask it as well whether this frame has worked long
// enough. What drawing takes doesn't count, else slow pictures would leave time for a single turn of the loop each:
//
//     for (...) if (LoadingBar::IsFrameFull()) co_await engine::NextFrame();
class LoadingBar {
public:
    using Step = LoadingBarStep;

    static void StartProgress();
    static void Progress(Step step, float percent);  // 0 to 1
    static void StartStepProgress(Step step) { Progress(step, 0); }
    static void SetStepAsComplete(Step step) { Progress(step, 1); }
    static void CompleteProgress();
    static void SetTotalProgress(float value);
    static engine::CallbackList<float>& OnProgressUpdated();
    static std::string ToString();  // for reports: the time it has taken, and each step

    static bool IsFrameFull();
};

}  // namespace Kelvane::Orvo
