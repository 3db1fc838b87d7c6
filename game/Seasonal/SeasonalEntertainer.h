#pragma once
#include <memory>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "game/Park/EasterEggs/TappableEasterEgg.h"

namespace engine {
class Animator;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

// One of the season's entertainers who hide in the park. Now and then he waves; tapped, he vanishes in a shower of coins and is found. Who
// has hidden him hears it and counts.
class SeasonalEntertainer final : public TappableEasterEgg {
public:
    REFLECTED;
    engine::CallbackList<SeasonalEntertainer&> onFound;  // once

private:
    void OnStarted() override;
    void OnTap(engine::Vector2 screenPoint) override;
    engine::Task<> WaveNowAndThen();

    engine::Animator* entertainerAnimator = nullptr;  // with an animation "IdleWave"
    std::shared_ptr<engine::Template> foundEffect;
};

}  // namespace Kelvane::Orvo
