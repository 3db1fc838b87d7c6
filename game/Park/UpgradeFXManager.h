#pragma once
#include <deque>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class ParkEntityEffects;

// Lets the celebrations of many upgraded buildings go through the park as a wave: ten at a time, the others wait.
class UpgradeFXManager final : public engine::Object, public ManagerOnDemand<UpgradeFXManager, Lifetime::Park> {
public:
    void AddUpgradedEntity(ParkEntityEffects& entity);  // once, however often it is asked while it waits

private:
    void PlayNext();

    std::vector<engine::Ref<ParkEntityEffects>> playing;
    std::deque<engine::Ref<ParkEntityEffects>> waiting;
};

}  // namespace Kelvane::Orvo
