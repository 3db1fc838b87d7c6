#include "game/Corporations/CorporationSaveData.h"

#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorporationSaveData, playerGroupID, lastRequestTime, firstDonationTime, numCardsDonated, lastFiringTime,
        donatedPlayers, numCardsDonatedByPlayer, firstDonationTimeForPlayers)

namespace Kelvane::Orvo {

std::string CorporationSaveData::SAVE_PATH() const { return FILENAME_CORPORATIONS; }

bool CorporationSaveData::AfterRead() { return AreEquallyLong(donatedPlayers, numCardsDonatedByPlayer, firstDonationTimeForPlayers); }

}  // namespace Kelvane::Orvo
