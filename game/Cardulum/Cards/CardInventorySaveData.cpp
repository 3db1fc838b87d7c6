#include "game/Cardulum/Cards/CardInventorySaveData.h"

#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CardInventorySaveData, parkIDs, amounts, levels, parkEntityNames, parkEntityInstanceNumbers, identificationName,
        currentPrice, hasPathTextureBase, isOpen, mainColorCardIds, secondaryColorCardIds, detailColorCardIds, mainTrackColorCardIds,
        secondaryTrackColorCardIds, detailTrackColorCardIds, mainTrainColorCardIds, secondaryTrainColorCardIds, detailTrainColorCardIds,
        appliedSkinThemeNames, appliedSkinIds, upgradedCardsTotalValue, upgradedCardsTotalValueUL)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_CARD_INVENTORY);

std::string CardInventorySaveData::SAVE_PATH() const { return FILENAME_CARD_INVENTORY; }

uint64_t CardInventorySaveData::GetUpgradedCardsTotalValue() const {
    return NewOrLegacy(upgradedCardsTotalValueUL, upgradedCardsTotalValue);
}

// The box's columns may be short: what is missing there has its default.
bool CardInventorySaveData::AfterRead() { return AreEquallyLong(parkIDs, amounts, levels); }

}  // namespace Kelvane::Orvo
