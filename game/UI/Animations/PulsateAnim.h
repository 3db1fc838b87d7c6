#pragma once
#include <memory>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class Timer;

// Lets its element pulse again and again.
class PulsateAnim final : public engine::Component {
public:
    REFLECTED;
    // Sets the flag once the pulsing shall end.
    using EndCondition = engine::Callback<bool&>;

    void PlayAnim() { PlayAnimUntil({}, {}); }
    void PlayAnimUntil(EndCondition endCondition, engine::Callback<> onAnimEnd);  // does nothing while it pulses
    void StopAnim();

private:
    void OnEnabled() override;
    void OnDisabled() override { StopAnim(); }
    void Step();

    bool autoPlay = true;
    float punch = 0.2f, duration = 0.5f;
    int32_t vibrato = 5;
    float elasticity = 1, delayBetweenPulses = 1;

    EndCondition endAnimCondition;
    engine::Callback<> onAnimEnd;
    std::shared_ptr<Timer> animTimer;
    bool isPlayingAnim = false;
    float lastAnimLoopTime = 0;
};

}  // namespace Kelvane::Orvo
