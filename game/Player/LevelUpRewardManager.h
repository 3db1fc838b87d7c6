#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class CardPack;

// Gives the player the card pack of a new level, when it has one. Its cards are theirs at once; the level-up screen takes the pack to show
// it.
class LevelUpRewardManager final : public engine::Object, public ManagerOnDemand<LevelUpRewardManager, Lifetime::Login> {
public:
    // On the map between the parks, where no card can be drawn, nothing happens: the celebration of that level asks again.
    void RewardPlayerWithCardPack(int32_t levelReached);
    std::shared_ptr<CardPack> PopPackEarned() { return std::move(queuedPackToGive); }  // or none

private:
    std::shared_ptr<CardPack> queuedPackToGive;
};

}  // namespace Kelvane::Orvo
