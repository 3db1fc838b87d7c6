// What the player has built comes back while the park opens.
#include <map>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardInventorySaveData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/CoasterBuilder/Track/CoasterLoader.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Loading/LoadingBar.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityNamingManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "game/Simulation/SimulationData.h"
#include "game/ViewManager/GameDialog.h"

namespace Kelvane::Orvo {
namespace {

// A developer's version takes parks from elsewhere: they bring their cards along, each good enough for all that stand. Players get what
// they lack once they are in the park.
void GiveMissingCards(const std::vector<ParkEntitySaveData>& placed) {
    std::map<std::string, int32_t> counts;
    for (const ParkEntitySaveData& record : placed) ++counts[record.identificationName];
    for (const auto& [id, count] : counts) {
        const auto card = CardDatabase::GetCardByIdentificationName(id);
        if (!card || card->IsCardOwned()) continue;
        int32_t level = 1;
        while (level < card->GetLevelAmount() && OwnedCard::GetPlacingLimitations(level, card.get())[0] < count) ++level;
        card->EnsureCardOwnershipAndLevel(card->PlacingLimitation() ? 0 : count, level);
    }
    CardInventory::Instance()->SaveCardInventory();
}

// For a save of an older version, when the game data asks for it.
bool ShouldResetDefaultPrice() {
    const auto rows = SystemManager::Instance()->GameDataProvider().GetInstances<DefaultPriceResetData>();
    return !rows.empty() && rows[0].resetDefaultPrice && GameVersionUtils::IsSavedGameFromOlderVersion();
}

// Its place may have been taken while the tables lacked its card, and a row may have made it bigger.
bool HasRoom(const ParkEntity& building) {
    const auto isTaken = [](const WorldBlock& tile, const ParkEntity&) { return !tile.CanPlaceEntity(); };
    return World::Instance()->GetAvailableTiles(building, building.PositionInGrid(), 0, isTaken).isFree;
}

// False: it has no room in the player's park, and lies in the box now.
bool LoadBuilding(const ParkEntitySaveData& record, bool isOwn, bool resetsPrices) {
    const auto card = CardDatabase::GetCardByIdentificationName(record.identificationName);
    if (!card) {
        AnalyticsWrapper::SendGameError(GameErrorCode::ParkEntity, "ParkEditor - Could not load saved park entity " +
                                                                       record.identificationName +
                                                                       "; could not find the database information for it!");
        if (isOwn) Park::Instance()->KeepUnknown(record);
        return true;
    }
    const auto loaded = ParkManager::LoadDataFromSaveData(record, card, {});
    if (isOwn && !HasRoom(*loaded)) {
        loaded->Dispose();
        CardInventorySaveData::KeepInBox(*CardInventory::Instance(), record);
        return false;
    }
    if (auto* const cashRegister = loaded->GetBrick<CollectableBrick>(); cashRegister && resetsPrices) cashRegister->ResetPriceToDefault();
    ParkManager::Instance()->AddParkEntityFromSavedData(loaded);
    return true;
}

}  // namespace

// Each is in the park as soon as it is read; then all begin to work, and then all look for their way, so that none misses a neighbour. How
// many of a card may stand counts only while the player builds.
engine::Task<> ParkEditor::LoadParkEntities(std::vector<ParkEntitySaveData> records, bool isFriendly) {
    const bool isChallenge = SystemManager::IsInCorpChallenge(), resetsPrices = ShouldResetDefaultPrice();
    const bool isOwn = !ParkManager::Instance()->IsPreviewPark() && CardInventory::HasInstance();
    if (isOwn && SystemManager::IsDebugAllowedToGiveCard()) GiveMissingCards(records);
    bool hasStored = false;
    for (size_t i = 0; i < records.size(); ++i) {
        hasStored |= !LoadBuilding(records[i], isOwn, resetsPrices);
        LoadingBar::Progress(LoadingBarStep::EntityLoading, static_cast<float>(i) / static_cast<float>(records.size()));
        if (LoadingBar::IsFrameFull()) co_await engine::NextFrame();
    }
    if (hasStored) GameDialog::Notice("park__no_room__title", "park__no_room__message")->Show();
    Park& park = *Park::Instance();
    const ParkEntityList entities = park.GetParkEntities();
    ParkEntityNamingManager::InitializeFromCurrentParkEntities(park);  // a coaster's track is found by its number
    for (size_t i = 0; i < entities.size(); ++i) {
        entities[i]->Start();
        LoadingBar::Progress(LoadingBarStep::CoverageUpdateEntities, static_cast<float>(i + 1) / static_cast<float>(entities.size()));
        if (LoadingBar::IsFrameFull()) co_await engine::NextFrame();
    }
    for (size_t i = 0; i < entities.size(); ++i) {
        entities[i]->CheckConnectionToPath({.forceUpdate = true, .requestFromRegularGamePlay = false});
        LoadingBar::Progress(LoadingBarStep::CoverageUpdateWorld, static_cast<float>(i + 1) / static_cast<float>(entities.size()));
        if (LoadingBar::IsFrameFull()) co_await engine::NextFrame();
    }
    if (const ParkEntityList coasters = park.GetAllBYOCoasters(); !isChallenge && !coasters.empty()) {
        auto tracks = CoasterLoader::LoadCoasterTracks(coasters, isFriendly);
        co_await tracks;
    }
    LoadingBar::SetStepAsComplete(LoadingBarStep::CoasterLoading);
    EventSystem::Dispatch<ObjectiveEnum::ItemPlaced>(park.GetTotalParkEntitiesAmount());
    EventSystem::Dispatch<GameStateEvent::EntityLoadingFinished>();  // influence and simulation wake up
}

}  // namespace Kelvane::Orvo
