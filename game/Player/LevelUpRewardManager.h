#pragma once
#include <memory>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class CardPack;

// Gives the player the card packs of new levels. Their cards are theirs at once; the ceremonies follow the level-up screen.
class LevelUpRewardManager final : public engine::Object, public ManagerOnDemand<LevelUpRewardManager, Lifetime::Login> {
public:
    // Of all levels since the last pack. On the map and in other parks, whose cards are others,
    // they stay owed until the main park is entered.
    void GivePacks();
    void ShowPacks();

private:
    std::vector<std::shared_ptr<CardPack>> toShow;
};

}  // namespace Kelvane::Orvo
