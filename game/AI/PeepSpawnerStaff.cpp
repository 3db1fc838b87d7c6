/*
 * Places a member of staff on the path in front of a building and hands it to the building's
 * StaffBrick, which is given null instead when the building is cut off. The type of staff decides
 * where the model comes from: peepVariations for a janitor, the entertainer collection, by the
 * type on the building's card, for an entertainer.
 */
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/AI/PeepModels.h"
#include "game/AI/PeepSpawner.h"
#include "game/AI/StaffPeepComponent.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/StaffBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

static StaffType GetStaffType(const ParkEntity& staffBuilding) {
    if (ParkEntityIdentityHelper::IsEntertainerBooth(&staffBuilding)) return StaffType::Entertainer;
    return staffBuilding.IsJanitor() ? StaffType::Janitor : StaffType::None;
}

static const WorldBlock* GetDoorstep(const ParkEntity& staffBuilding) {
    const WorldBlock* const entrance = staffBuilding.GetEntrance();
    if (!entrance) return nullptr;
    const WorldBlock* doorstep = entrance->IsWalkablePath() ? entrance : nullptr;
    // A neighbour that fits replaces the entrance tile itself, and when several fit, the last in
    // CARDINAL_DIRECTIONS wins. With neither, the result is null.
    for (const CompassDirection direction : CARDINAL_DIRECTIONS) {
        const WorldBlock* const block = entrance->GetWorldBlockAtConnection(direction);
        if (block && block->IsWalkablePath() && block->IsConnectedToEntrance() && (block->IsUserEditable() || block->IsParkEntranceTile()))
            doorstep = block;
    }
    return doorstep;
}

void PeepSpawner::SpawnStaff(ParkEntity& staffBuilding) {
    StaffBrick* const brick = staffBuilding.GetBrick<StaffBrick>();
    if (!brick || SystemManager::IsInCorpChallenge()) return;
    int32_t range = 0;
    const WorldBlock* const doorstep = staffBuilding.ConnectedToEntrance() ? GetDoorstep(staffBuilding) : nullptr;
    // A building without a doorstep or a coverage range ends up with no staff, while the error
    // exits below leave the brick's present assignment as it was.
    if (!doorstep || !staffBuilding.TryGetStatValue(StatEnum::CoverageRange, range)) return brick->AssignEntertainer(nullptr);
    const StaffType type = GetStaffType(staffBuilding);
    if (type == StaffType::None)
        return DebugTools::LogError("PeepSpawner::SpawnStaff - ATTEMPTING TO SPAWN A STAFF WITH STAFFTYPE == NONE");
    const auto model = GetStaffModel(staffBuilding, type);
    if (!model)
        return DebugTools::LogError("PeepSpawner::SpawnStaff - unable to find staff to spawn for type " +
                                    std::string(engine::NameOf(type)) + "; check your data and data models are consistent");
    auto& staff = model->Instantiate(doorstep->Get3DPosition(), staffContainer.Get()).Add<StaffPeepComponent>();
    // Set up before the brick gets it, so that the brick is not handed a half-made member of
    // staff.
    staff.SetupComponent(staffBuilding, type);
    brick->AssignEntertainer(&staff);
}

std::shared_ptr<engine::Template> PeepSpawner::GetStaffModel(const ParkEntity& staffBuilding, StaffType staffType) const {
    if (staffType == StaffType::Janitor)
        return peepVariations ? engine::Assets::Load<engine::Template>(peepVariations->peepJanitor) : nullptr;
    const auto collection = EntertainerPeepCollection::GetLoadedDataSet();
    // The cast gives null for a missing card as well as for one that is not an EntertainerData;
    // both end as no model.
    const auto* const card = dynamic_cast<const EntertainerData*>(staffBuilding.card.get());
    if (!collection || !card) return nullptr;
    // A type without a model throws; turning that into null lets SpawnStaff log it like a missing
    // template.
    try {
        return collection->GetEntertainerPrefab(card->entertainerType);
    } catch (const std::out_of_range&) {
        return nullptr;
    }
}

}  // namespace Kelvane::Orvo
