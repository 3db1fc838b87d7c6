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

void LevelUpRewardManager::GivePacks() {
    Account& account = *Account::Instance();
    const int32_t first = account.GetRecord().levelOfNextPack;
    if (first == 0 || !SystemManager::IsPlayingMainPark() || !CardInventory::HasInstance()) return;
    for (const CardPackPerLevelData& row : SystemManager::Instance()->StaticGameDataProvider().GetInstances<CardPackPerLevelData>()) {
        if (row.playerLevel < first || row.playerLevel > account.playerLevel) continue;
        const auto definition = CardPack::GetCardPackOfPackId(row.identificationName);
        if (!definition) continue;
        toShow.push_back(CardPack::CreateCardPack(definition));
        toShow.back()->OpenPack(true, *CardInventory::Instance());
    }
    account.Set(&AccountSaveData::levelOfNextPack, 0);
}

void LevelUpRewardManager::ShowPacks() {
    for (const auto& pack : std::exchange(toShow, {})) CardInventory::StartOpenPackCeremony(pack);
}

}  // namespace Kelvane::Orvo
