// What comes to stand in the open park, moves and goes.
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/Challenge/CorpChallengeEntityProgression.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityNamingManager.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEditor.h"

namespace Kelvane::Orvo {

std::shared_ptr<ParkEntity> ParkManager::CreateParkEntity(std::shared_ptr<BaseCardData> card, CreationDone onParkEntityCreationDone) {
    const auto entity = ParkEntity::Create(std::move(card), *World::Instance());
    entity->LoadModel(true, std::move(onParkEntityCreationDone));
    return entity;
}

// Older records have the number only in the name: "Merry-go-round 12".
std::shared_ptr<ParkEntity> ParkManager::LoadDataFromSaveData(const ParkEntitySaveData& record, std::shared_ptr<BaseCardData> card,
                                                              CreationDone onParkEntityCreationDone) {
    const auto entity = ParkEntity::Create(std::move(card), *World::Instance(), record);
    // In that name the last space is at 14, so the text from 15 on, "12", is parsed. Without a
    // space, rfind gives npos, which wraps to 0 when 1 is added, and the whole name is tried. If
    // that is no number, the entity stays without one.
    if (entity->InstanceNumber() == ParkEntityNamingManager::PARK_ENTITY_INSTANCE_NUMBER_NOT_ASSIGNED)
        if (const auto number = engine::ParseNumber<int32_t>(record.parkEntityName.substr(record.parkEntityName.rfind(' ') + 1)))
            entity->SetInstanceNumber(*number);
    if (const auto sites = CorpChallengeEntityProgression::Instance()) sites->Prepare(*entity);
    entity->LoadModel(false, std::move(onParkEntityCreationDone));
    return entity;
}

// First all that it changes, then those who hear of it. Its number comes first: its track's file is named by it.
void ParkManager::AddParkEntity(std::shared_ptr<ParkEntity> parkEntity, bool fromSwap) {
    ParkEntityNamingManager::SetParkEntityInstanceNumber(*parkEntity);
    worldObject->AddTilesUnderneathEntity(*parkEntity);
    Park::Instance()->AddEntity(parkEntity, true, fromSwap);
    parkEntity->Start();
    parkEntity->CheckConnectionToPath();
    FurnishPaths();  // not where its guests come in
    // Counted after AddEntity, so the total includes the new entity.
    EventSystem::Dispatch<ObjectiveEnum::ItemPlaced>(Park::Instance()->GetTotalParkEntitiesAmount());
    EventSystem::Dispatch<ParkEditorEvent::EntityAdded>(parkEntity);
}

// Leaves out the numbering, the start, the path check and the props that AddParkEntity sees to.
// The props come once for the whole park, in InitializeParkManager, when all entities have been
// loaded.
void ParkManager::AddParkEntityFromSavedData(std::shared_ptr<ParkEntity> parkEntity) {
    worldObject->AddTilesUnderneathEntity(*parkEntity);
    Park::Instance()->AddEntityFromSavedData(std::move(parkEntity));
}

void ParkManager::MoveParkEntity(ParkEntity& parkEntity) {
    // Free first, then claim. A building moved by one tile overlaps its old ground, and in the
    // other order the tiles it has just claimed would be freed again.
    worldObject->RemoveTilesUnderneathEntity(parkEntity);
    worldObject->AddTilesUnderneathEntity(parkEntity);
    parkEntity.CheckConnectionToPath();
    FurnishPaths();
    // Asked for before the event, so the save is already requested when observers react to the
    // move.
    Park::Instance()->RequestSave();
    EventSystem::Dispatch<ParkEditorEvent::EntityPositionChanged>(engine::Shared(&parkEntity));
}

void ParkManager::RemoveParkEntity(ParkEntity& parkEntity, bool fromSwap, bool isFastRemoval) {
    // The park may hold the last other pointer. This one keeps the entity, and the reference to
    // it, valid until Dispose is through.
    const auto leaving = engine::Shared(&parkEntity);
    worldObject->RemoveTilesUnderneathEntity(parkEntity);
    Park::Instance()->RemoveEntity(parkEntity, fromSwap, isFastRemoval);
    // Has to come before Dispose, while the entity still has its place and model.
    if (!fromSwap && !isFastRemoval) leaving->TryPlayRemovedVFX();
    leaving->Dispose();  // tells that it was removed
    // In a swap, adding the replacement furnishes the paths anyway.
    if (!fromSwap && !isFastRemoval) FurnishPaths();
    EventSystem::Dispatch<ObjectiveEnum::ItemPlaced>(Park::Instance()->GetTotalParkEntitiesAmount());
}

// The edit mode does it once, at its end.
void ParkManager::FurnishPaths() {
    if (ParkEditor::GetCurrentParkState() != ParkState::EditorMode) worldObject->PlacePathProps();
}

}  // namespace Kelvane::Orvo
