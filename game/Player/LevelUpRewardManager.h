#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class CardPack;

// Gives the player the card packs of new levels. Their cards are theirs at once; the ceremonies follow the level-up screen.
class LevelUpRewardManager final : public engine::Object, public ManagerOnDemand<LevelUpRewardManager, Lifetime::Login> {
public:
    // From this level up to the player's, as the table names them now.
    static void OwePacks(int32_t firstLevel);
    // All that are owed. On the map and in other parks, whose cards are others, they stay so until the main park is entered, and one that
    // the game doesn't know today until it does.
    void GivePacks();
    void ShowPacks();

private:
    std::vector<std::shared_ptr<CardPack>> toShow;
};

}  // namespace Kelvane::Orvo
