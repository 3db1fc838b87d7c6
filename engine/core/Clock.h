#pragma once
#include <cstdint>

namespace engine {

// The frame's clocks: fixed for the whole frame, so that everything in it agrees on the time. Seconds throughout.
class Clock {
public:
    static float DeltaTime();          // of this frame, scaled
    static float UnscaledDeltaTime();  // of this frame
    static float SmoothDeltaTime();    // scaled, evened out over the last frames
    static float Time();               // since the start, scaled
    static double TimeAsDouble();
    static double UnscaledTime();  // since the start
    static int64_t FrameCount();

    // At 0, scaled waits and tweens stand still and real ones go on. Counts from the next frame on.
    static float TimeScale();
    static void SetTimeScale(float scale);

    // Called by the engine at the start of a frame.
    static void Advance(double seconds);
};

}  // namespace engine
