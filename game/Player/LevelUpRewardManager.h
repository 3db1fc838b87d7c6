#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CardPack;
class LevelUpRewardManager;

// Levels whose packs the player has not got, since the game didn't know them when they were due.
struct LevelPacksSaveData final : SaveData<Whose::Player, LevelUpRewardManager, LevelPacksSaveData> {
    REFLECTED;
    std::vector<int32_t> levels;

    std::string SAVE_PATH() const override { return "LevelPacks.gd"; }
    LevelPacksSaveData& CompileSaveData(LevelUpRewardManager& manager);
};

// Gives the player the card packs of new levels. Their cards are theirs at once; the ceremonies follow the level-up screen.
class LevelUpRewardManager final : public engine::Object, public ManagerOnDemand<LevelUpRewardManager, Lifetime::Login> {
public:
    void Load();
    // Of all levels since the last pack. On the map and in other parks, whose cards are others,
    // they stay owed until the main park is entered, and one that the game doesn't know until it does.
    void GivePacks();
    void ShowPacks();

private:
    friend LevelPacksSaveData;
    bool GivePack(int32_t level);  // false: the game doesn't know it

    std::vector<std::shared_ptr<CardPack>> toShow;
    std::vector<int32_t> levelsOfUnknownPacks;
};

}  // namespace Kelvane::Orvo
