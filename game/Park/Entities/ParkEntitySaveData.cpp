/*
 * Copies a live entity into a flat record. CompileSaveData adds the id and the place and lets each
 * brick write its own fields, then calls Keep for what also applies in the box: name, number,
 * colours, skin and the bricks' records.
 */
#include "game/Park/Entities/ParkEntitySaveData.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Park/Bricks/Brick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"

namespace Kelvane::Orvo {

// For the park's file and for the box, whose records keep their id. The place is the one where its tiles are, wherever the player's finger
// holds it.
ParkEntitySaveData& ParkEntitySaveData::CompileSaveData(const ParkEntity& entity) {
    // A record already marked as boxed keeps that id; any other takes the id of the entity.
    if (parkEntityId != Park::PARK_ENTITY_ID_BOXED) parkEntityId = entity.UniqueId();
    positionInGrid = entity.GetBoundPlacement().position;
    rotation = entity.GetBoundPlacement().rotation;
    for (const ParkEntityConstruction::Installed& installed : entity.parkEntityConstruction->Bricks())
        if (installed.brick) installed.brick->WriteTo(*this);
    // Runs after the bricks, so for a field that both write, the entity's value stands.
    Keep(entity);
    return *this;
}

void ParkEntitySaveData::Keep(const ParkEntity& entity) {
    identificationName = entity.card->identificationName;
    parkEntityName = entity.GetParkEntityName();
    parkEntityInstanceNumber = entity.InstanceNumber();
    hasPathTextureBase = entity.hasPathTextureBase;
    isOpen = entity.IsOpen();
    // The order is main, secondary, detail at every call. All are strings, so the compiler would
    // not notice two swapped arguments.
    const auto keep = [](const AppliedColors& colors, std::string& main, std::string& secondary, std::string& detail) {
        main = colors.mainColorCardId;
        secondary = colors.secondaryColorCardId;
        detail = colors.detailColorCardId;
    };
    keep(entity.colors, mainColorCardId, secondaryColorCardId, detailColorCardId);
    keep(entity.trackColors, mainTrackColorCardId, secondaryTrackColorCardId, detailTrackColorCardId);
    keep(entity.trainColors, mainTrainColorCardId, secondaryTrainColorCardId, detailTrainColorCardId);
    appliedSkinId = entity.GetAppliedSkin().id;
    appliedSkinTheme = entity.GetAppliedSkin().theme;
    appliedSkinSeason = entity.GetAppliedSkin().season;
    brickRecords = entity.parkEntityConstruction->WriteRecords();
}

}  // namespace Kelvane::Orvo
