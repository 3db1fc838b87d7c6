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
    identificationName = entity.card->identificationName;
    parkEntityName = entity.GetParkEntityName();
    if (parkEntityId != Park::PARK_ENTITY_ID_BOXED) parkEntityId = entity.UniqueId();
    parkEntityInstanceNumber = entity.InstanceNumber();
    positionInGrid = entity.GetBoundPlacement().position;
    rotation = entity.GetBoundPlacement().rotation;
    hasPathTextureBase = entity.hasPathTextureBase;
    isOpen = entity.IsOpen();
    mainColorCardId = entity.colors.mainColorCardId;
    secondaryColorCardId = entity.colors.secondaryColorCardId;
    detailColorCardId = entity.colors.detailColorCardId;
    mainTrackColorCardId = entity.trackColors.mainColorCardId;
    secondaryTrackColorCardId = entity.trackColors.secondaryColorCardId;
    detailTrackColorCardId = entity.trackColors.detailColorCardId;
    mainTrainColorCardId = entity.trainColors.mainColorCardId;
    secondaryTrainColorCardId = entity.trainColors.secondaryColorCardId;
    detailTrainColorCardId = entity.trainColors.detailColorCardId;
    appliedSkinId = entity.GetAppliedSkin().id;
    appliedSkinTheme = entity.GetAppliedSkin().theme;
    appliedSkinSeason = entity.GetAppliedSkin().season;
    for (const ParkEntityConstruction::Installed& installed : entity.parkEntityConstruction->Bricks())
        if (installed.brick) installed.brick->WriteTo(*this);
    brickRecords = entity.parkEntityConstruction->WriteRecords();
    return *this;
}

}  // namespace Kelvane::Orvo
