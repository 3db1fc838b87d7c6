/*
 * Keeps one set of frame times: Advance moves it on once per frame and the getters read it, so
 * their answers stay the same until the next call. Times are added up as doubles and narrowed to
 * float only on the way out.
 */
#include "engine/core/Clock.h"

#include <algorithm>

#include "engine/core/PerRun.h"

namespace engine {
namespace {

struct Times {
    double delta = 0, scaledDelta = 0, smoothDelta = 0;
    double unscaled = 0, scaled = 0;
    float scale = 1;
    int64_t frames = 0;
};
PerRun<Times> now;

}  // namespace

float Clock::DeltaTime() { return static_cast<float>(now->scaledDelta); }
float Clock::UnscaledDeltaTime() { return static_cast<float>(now->delta); }
float Clock::SmoothDeltaTime() { return static_cast<float>(now->smoothDelta); }
float Clock::Time() { return static_cast<float>(now->scaled); }
double Clock::TimeAsDouble() { return now->scaled; }
double Clock::UnscaledTime() { return now->unscaled; }
int64_t Clock::FrameCount() { return now->frames; }
float Clock::TimeScale() { return now->scale; }
void Clock::SetTimeScale(float scale) { now->scale = std::max(0.0f, scale); }

void Clock::Advance(double seconds) {
    now->delta = seconds;
    now->scaledDelta = seconds * now->scale;
    // The first frame has nothing to blend with; after that 0.010 before and 0.020 now give 0.012.
    now->smoothDelta = now->frames ? now->smoothDelta * 0.8 + now->scaledDelta * 0.2 : now->scaledDelta;
    now->unscaled += seconds;
    now->scaled += now->scaledDelta;
    ++now->frames;
}

}  // namespace engine
