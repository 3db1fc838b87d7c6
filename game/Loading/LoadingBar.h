#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "game/Loading/LoadingBarTypes.h"

namespace Kelvane::Orvo {

// How far the loading is: the mean of its steps, told to the loading screen. Long loops ask it as well whether this frame has time left:
//
//     LoadingBar::StartLoadingTracking();
//     for (...) if (!LoadingBar::DoesTrackingAllowContinue(100)) { co_await engine::NextFrame(); LoadingBar::StartLoadingTracking(); }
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

    static void StartLoadingTracking();
    static bool DoesTrackingAllowContinue(int64_t maxElapsedTime);  // milliseconds
};

}  // namespace Kelvane::Orvo
