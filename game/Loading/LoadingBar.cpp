/*
 * Keeps one value from 0 to 1 for each loading step and tells listeners their mean.
 * StartProgress() clears the steps and starts the clock, Progress() sets a step, and
 * CompleteProgress() reports 1 and stops the clock. All of them work on one shared state, which
 * ToString() turns into a report. Apart from that, IsFrameFull() measures how long the current
 * frame has worked.
 */
#include "game/Loading/LoadingBar.h"

#include <array>
#include <chrono>
#include <numeric>
#include <optional>
#include <utility>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {

// In the order of LoadingBarStep, whose values are the indices. The length also sizes progressMap,
// so a new step needs a name here, else at() throws for it.
constexpr std::array<const char*, 10> SHORT_NAMES{"", "Sys-", "Scn-", "Pre0-", "Pre1-", "Prk-", "Ent-", "Cov0-", "Cov1-", "Coa-"};

double Now() { return engine::Engine::Get().GetHost().SteadySeconds(); }

struct State {
    float totalProgress = 0;
    std::array<float, SHORT_NAMES.size()> progressMap{};
    engine::CallbackList<float> listeners;
    std::optional<double> started;  // of the whole loading
    std::optional<double> ended;
    int64_t frame = -1;  // the last one that worked, and since when
    std::chrono::steady_clock::time_point frameBegin;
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
    // A step after the end belongs to a new load, so the old values and times go first.
    if (state->ended) StartProgress();  // of the next park
    auto& map = state->progressMap;
    map.at(static_cast<size_t>(step)) = percent;
    // With three steps at 1, one at 0.5 and six at 0, this tells 3.5 / 10 = 0.35.
    SetTotalProgress(std::accumulate(map.begin(), map.end(), 0.f) / static_cast<float>(map.size()));
}

void LoadingBar::CompleteProgress() {
    SetTotalProgress(1);
    // A second call leaves the first end time as it is.
    if (state->started && !state->ended) state->ended = Now();
}

std::string LoadingBar::ToString() {
    const int64_t seconds = state->started ? static_cast<int64_t>(state->ended.value_or(Now()) - *state->started) : 0;
    std::string text = engine::Format("Loading progress: dur {0}m {1}s\n", seconds / 60, seconds % 60);
    for (size_t i = 0; i < SHORT_NAMES.size(); ++i)
        text += (i ? " " : "") + std::string(SHORT_NAMES[i]) + std::to_string(engine::ToInteger<int32_t>(state->progressMap[i] * 100));
    return text;
}

// Counts from a frame's first question on, by the machine's time: within a frame the host's clock may stand still.
bool LoadingBar::IsFrameFull() {
    constexpr std::chrono::milliseconds SHARE{40};
    const auto now = std::chrono::steady_clock::now();
    // The first question in a frame sets the begin and so gets false. Loops that ask in the same
    // frame share its 40 milliseconds.
    if (std::exchange(state->frame, engine::Clock::FrameCount()) != engine::Clock::FrameCount()) state->frameBegin = now;
    return now - state->frameBegin >= SHARE;
}

}  // namespace Kelvane::Orvo
