#include "game/Corporations/CorporationSaveData.h"

#include "game/Core/NotBuiltYet.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorporationSaveData, playerGroupID, lastRequestTime, firstDonationTime, numCardsDonated, lastFiringTime,
        donatedPlayers, numCardsDonatedByPlayer, firstDonationTimeForPlayers)

namespace Kelvane::Orvo {

std::string CorporationSaveData::SAVE_PATH() const { return FILENAME_CORPORATIONS; }

bool CorporationSaveData::AfterRead() { return AreEquallyLong(donatedPlayers, numCardsDonatedByPlayer, firstDonationTimeForPlayers); }

CorporationSaveData& CorporationSaveData::CompileSaveData(CorporationManager&) {
    NOT_BUILT_YET("");
    static CorporationSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
