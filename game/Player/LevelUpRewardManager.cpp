#include "game/Player/LevelUpRewardManager.h"

#include <utility>

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardTables.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 21, [](SystemManager&) { LevelUpRewardManager::Create(); });

void LevelUpRewardManager::OwePacks(int32_t firstLevel) {
    Account& account = *Account::Instance();
    std::vector<std::string> owed = account.GetRecord().packsOfLevels;
    for (const CardPackPerLevelData& row : SystemManager::Instance()->StaticGameDataProvider().GetInstances<CardPackPerLevelData>())
        if (row.playerLevel >= firstLevel && row.playerLevel <= account.playerLevel) owed.push_back(row.identificationName);
    account.Set(&AccountSaveData::packsOfLevels, std::move(owed));
}

void LevelUpRewardManager::GivePacks() {
    Account& account = *Account::Instance();
    if (!SystemManager::IsPlayingMainPark() || !CardInventory::HasInstance()) return;
    if (const int32_t first = account.GetRecord().levelOfNextPack; first > 0) {
        OwePacks(first);
        account.Set(&AccountSaveData::levelOfNextPack, 0);
    }
    std::vector<std::string> unknown;
    for (const std::string& name : account.GetRecord().packsOfLevels) {
        const auto definition = CardPack::GetCardPackOfPackId(name);
        if (!definition) {
            unknown.push_back(name);
            continue;
        }
        toShow.push_back(CardPack::CreateCardPack(definition));
        toShow.back()->OpenPack(true, *CardInventory::Instance());
    }
    account.Set(&AccountSaveData::packsOfLevels, std::move(unknown));
}

void LevelUpRewardManager::ShowPacks() {
    for (const auto& pack : std::exchange(toShow, {})) CardInventory::StartOpenPackCeremony(pack);
}

}  // namespace Kelvane::Orvo
