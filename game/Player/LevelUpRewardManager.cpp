/*
 * Gives out the card packs that new levels owe and keeps a saved list of levels whose pack could
 * not be found. GivePacks gathers the owed levels and has GivePack open each pack into the
 * inventory, while toShow collects them until ShowPacks starts their ceremonies.
 */
#include "game/Player/LevelUpRewardManager.h"

#include <algorithm>
#include <utility>

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardTables.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 21, [](SystemManager&) { LevelUpRewardManager::Create()->Load(); });
REFLECT(LevelPacksSaveData, levels)

void LevelUpRewardManager::Load() {
    if (const auto record = LevelPacksSaveData::LoadSaveData()) levelsOfUnknownPacks = record->levels;
}
LevelPacksSaveData& LevelPacksSaveData::CompileSaveData(LevelUpRewardManager& manager) {
    levels = manager.levelsOfUnknownPacks;
    return *this;
}

void LevelUpRewardManager::GivePacks() {
    if (!SystemManager::IsPlayingMainPark() || !CardInventory::HasInstance()) return;
    Account& account = *Account::Instance();
    // Old debts are tried again along with the new levels. With 4 on the list, a next pack at
    // level 7 and the player at 9, the levels are 4, 7, 8 and 9; if 4 and 8 are still unknown,
    // those two are saved.
    std::vector<int32_t> levels = levelsOfUnknownPacks;
    if (const int32_t first = account.GetRecord().levelOfNextPack; first > 0)
        for (int32_t level = first; level <= account.playerLevel; ++level) levels.push_back(level);
    if (levels.empty()) return;
    std::erase_if(levels, [this](int32_t level) { return GivePack(level); });
    // 0 means that no new level is waiting. Without this the same levels would be paid again at
    // the next call.
    account.Set(&AccountSaveData::levelOfNextPack, 0);
    if (levels == levelsOfUnknownPacks) return;
    levelsOfUnknownPacks = std::move(levels);
    LevelPacksSaveData::CreateSaveDataObject(*this)->Save();
}

bool LevelUpRewardManager::GivePack(int32_t level) {
    const auto& rows = SystemManager::Instance()->StaticGameDataProvider().GetInstances<CardPackPerLevelData>();
    const auto row = std::ranges::find(rows, level, &CardPackPerLevelData::playerLevel);
    const auto definition = row == rows.end() ? nullptr : CardPack::GetCardPackOfPackId(row->identificationName);
    if (!definition) return false;
    toShow.push_back(CardPack::CreateCardPack(definition));
    toShow.back()->OpenPack(true, *CardInventory::Instance());
    return true;
}

void LevelUpRewardManager::ShowPacks() {
    // The list is emptied before the first ceremony starts, so no pack is shown twice.
    for (const auto& pack : std::exchange(toShow, {})) CardInventory::StartOpenPackCeremony(pack);
}

}  // namespace Kelvane::Orvo
