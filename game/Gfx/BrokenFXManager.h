#pragma once
#include <deque>
#include <vector>

#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"

namespace engine {
class ParticleSystem;
}

namespace Kelvane::Orvo {

// Lets broken rides smoke in turns, a few at a time. Each belongs to its ride, and drops out when it is destroyed.
class BrokenFXManager final : public engine::Object, public ManagerOnDemand<BrokenFXManager, Lifetime::Park> {
public:
    using Effect = std::vector<engine::Ref<engine::ParticleSystem>>;
    void AddBrokenEntity(Effect effect);

private:
    static constexpr int MAX_SIMULTANEOUS = 10;
    engine::Task<> TakeTurns();  // ends when no ride is broken any more

    std::deque<Effect> playing, waiting;
    engine::TaskHandle turns;
};

}  // namespace Kelvane::Orvo
