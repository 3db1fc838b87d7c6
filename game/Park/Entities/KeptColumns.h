#pragma once

namespace Kelvane::Orvo {

// What a building keeps in the park and in the box. Both files have a column for each, under the same names: `use` gets it with the field
// of the ParkEntitySaveData that it holds, to write or to read.
template <class Columns, class Entity, class Use>
void ForEachKeptColumn(Columns& columns, Entity& entity, Use use) {
    use(columns.parkEntityInstanceNumbers, entity.parkEntityInstanceNumber);
    use(columns.mainColorCardIds, entity.mainColorCardId);
    use(columns.secondaryColorCardIds, entity.secondaryColorCardId);
    use(columns.detailColorCardIds, entity.detailColorCardId);
    use(columns.mainTrackColorCardIds, entity.mainTrackColorCardId);
    use(columns.secondaryTrackColorCardIds, entity.secondaryTrackColorCardId);
    use(columns.detailTrackColorCardIds, entity.detailTrackColorCardId);
    use(columns.mainTrainColorCardIds, entity.mainTrainColorCardId);
    use(columns.secondaryTrainColorCardIds, entity.secondaryTrainColorCardId);
    use(columns.detailTrainColorCardIds, entity.detailTrainColorCardId);
    use(columns.appliedSkinThemeNames, entity.appliedSkinTheme);
    use(columns.appliedSkinIds, entity.appliedSkinId);
    use(columns.brickRecords, entity.brickRecords);
}

}  // namespace Kelvane::Orvo
