#include "game/Loading/LoadingBar.h"

#include <array>
#include <chrono>
#include <numeric>
#include <optional>

#include "engine/app/Engine.h"
#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {

constexpr std::array<const char*, 10> SHORT_NAMES{"", "Sys-", "Scn-", "Pre0-", "Pre1-", "Prk-", "Ent-", "Cov0-", "Cov1-", "Coa-"};

double Now() { return engine::Engine::Get().GetHost().SteadySeconds(); }

struct State {
    float totalProgress = 0;
    std::array<float, SHORT_NAMES.size()> progressMap{};
    engine::CallbackList<float> listeners;
    std::optional<double> started;  // of the whole loading
    std::optional<double> ended;
    std::optional<std::chrono::steady_clock::time_point> frameTracker;  // the start of this frame's work
};
engine::PerRun<State> state;

}  // namespace

void LoadingBar::SetTotalProgress(float value) {
    state->totalProgress = value;
    state->listeners(value);
}
engine::CallbackList<float>& LoadingBar::OnProgressUpdated() { return state->listeners; }

void LoadingBar::StartProgress() {
    state->progressMap.fill(0);
    SetTotalProgress(0);
    state->started = Now();
    state->ended.reset();
}

void LoadingBar::Progress(Step step, float percent) {
    auto& map = state->progressMap;
    map.at(static_cast<size_t>(step)) = percent;
    SetTotalProgress(std::accumulate(map.begin(), map.end(), 0.f) / static_cast<float>(map.size()));
}

void LoadingBar::CompleteProgress() {
    SetTotalProgress(1);
    if (state->started && !state->ended) state->ended = Now();
}

std::string LoadingBar::ToString() {
    const int64_t seconds = state->started ? static_cast<int64_t>(state->ended.value_or(Now()) - *state->started) : 0;
    std::string text = engine::Format("Loading progress: dur {0}m {1}s\n", seconds / 60, seconds % 60);
    for (size_t i = 0; i < SHORT_NAMES.size(); ++i)
        text += (i ? " " : "") + std::string(SHORT_NAMES[i]) + std::to_string(engine::ToInteger<int32_t>(state->progressMap[i] * 100));
    return text;
}

// ---- The budget of a frame

// How long the machine works: within a frame the host's clock may stand still.
void LoadingBar::StartLoadingTracking() { state->frameTracker = std::chrono::steady_clock::now(); }
bool LoadingBar::DoesTrackingAllowContinue(int64_t maxElapsedTime) {
    return !state->frameTracker || std::chrono::steady_clock::now() - *state->frameTracker < std::chrono::milliseconds(maxElapsedTime);
}

}  // namespace Kelvane::Orvo
