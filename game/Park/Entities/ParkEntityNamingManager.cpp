/*
 * Gives out running numbers per card name from one shared map that holds the next free number of
 * each. InitializeFromDatabase resets the map and has to run before
 * InitializeFromCurrentParkEntities, which raises the counters past the numbers in use. After
 * that, SetParkEntityInstanceNumber serves new entities.
 */
#include "game/Park/Entities/ParkEntityNamingManager.h"

#include <algorithm>
#include <map>

#include "engine/core/PerRun.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/Park.h"

namespace Kelvane::Orvo {

static engine::PerRun<std::map<std::string, int32_t>> nextNumbers;

void ParkEntityNamingManager::InitializeFromDatabase(const std::vector<std::string>& cardNames) {
    nextNumbers->clear();
    for (const std::string& name : cardNames) (*nextNumbers)[name] = 1;
}

static void Take(const std::string& name, int32_t number) {
    int32_t& next = nextNumbers->try_emplace(name, 1).first->second;
    // The counter only rises: at 3, a taken 7 moves it to 8, while a taken 2 leaves it at 3. An
    // unassigned 0 yields 1 and so changes nothing.
    next = std::max(next, number + 1);
}
void ParkEntityNamingManager::UpdateParkEntityNumberMap(const ParkEntity& parkEntity) {
    Take(parkEntity.card->identificationName, parkEntity.InstanceNumber());
}

void ParkEntityNamingManager::InitializeFromCurrentParkEntities(const Park& park) {
    const ParkEntityList entities = park.GetParkEntities();
    // All taken numbers are recorded before the first new one is given. In a single pass, an
    // entity without a number could get one that a later or boxed entity already has.
    for (const auto& entity : entities) UpdateParkEntityNumberMap(*entity);
    if (const CardInventory* const inventory = CardInventory::Instance())
        for (const auto& boxed : inventory->GetAllBoxedParkEntities()) Take(boxed->identificationName, boxed->parkEntityInstanceNumber);
    for (const auto& entity : entities) SetParkEntityInstanceNumber(*entity);
}

void ParkEntityNamingManager::SetParkEntityInstanceNumber(ParkEntity& parkEntity) {
    if (parkEntity.InstanceNumber() != PARK_ENTITY_INSTANCE_NUMBER_NOT_ASSIGNED) return UpdateParkEntityNumberMap(parkEntity);
    parkEntity.SetInstanceNumber(GetParkEntityInstanceNextNumber(parkEntity.card->identificationName));
}
int32_t ParkEntityNamingManager::GetParkEntityInstanceNextNumber(const std::string& identificationName) {
    // Returns the counter and then raises it: an unknown name gets 1 and leaves 2 behind.
    return nextNumbers->try_emplace(identificationName, 1).first->second++;
}

}  // namespace Kelvane::Orvo
