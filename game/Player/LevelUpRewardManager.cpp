#include "game/Player/LevelUpRewardManager.h"

#include <algorithm>

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardTables.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 21, [](SystemManager&) { LevelUpRewardManager::Create(); });

// A second level before its screen comes takes the place of the first: its cards are the player's already.
void LevelUpRewardManager::RewardPlayerWithCardPack(int32_t levelReached) {
    if (!CardInventory::HasInstance()) return;
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetInstances<CardPackPerLevelData>();
    const auto row = std::ranges::find(rows, levelReached, &CardPackPerLevelData::playerLevel);
    const auto packRow = row == rows.end() ? nullptr : CardPack::GetCardPackOfPackId(row->identificationName);
    if (!packRow) return;
    queuedPackToGive = CardPack::CreateCardPack(packRow);
    queuedPackToGive->OpenPack(true, *CardInventory::Instance());
}

}  // namespace Kelvane::Orvo
