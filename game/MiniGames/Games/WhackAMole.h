#pragma once
#include <vector>

#include "game/MiniGames/Games/MoleObject.h"
#include "game/MiniGames/MiniGame.h"

namespace Kelvane::Orvo {

// Whack-a-mole: good moles bring points, golden ones more, bad ones cost some. Each good hit makes them quicker.
class WhackAMole final : public MiniGame {
public:
    REFLECTED;

protected:
    void OnBegun() override;
    void OnUpdate() override;  // the next mole

private:
    void OnHit(int32_t points);
    MoleObject::MoleType TakeNext();

    std::vector<MoleObject*> moles;

    std::vector<MoleObject::MoleType> moleOrder;  // the next ones, shuffled; empty: drawn anew
    float currentSpawnDelay = 0, currentMoleDuration = 0, untilNext = 0;
};

}  // namespace Kelvane::Orvo
