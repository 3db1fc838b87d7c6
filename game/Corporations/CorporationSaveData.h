#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Corporations/Donations/CardGift.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CorporationManager;

// The player's corporation, and what was given to its members: the counters of CardDonations.
struct CorporationSaveData final : SaveData<Whose::Player, CorporationManager, CorporationSaveData> {
    REFLECTED;
    std::string playerGroupID, unpaidGroupID, lastRequestTime, firstDonationTime;
    int32_t numCardsDonated = 0;
    std::string lastFiringTime;
    std::vector<std::string> donatedPlayers;  // with the next two side by side
    std::vector<int32_t> numCardsDonatedByPlayer;
    std::vector<std::string> firstDonationTimeForPlayers;
    std::vector<CardGift> gifts;

    std::string SAVE_PATH() const override;
    CorporationSaveData& CompileSaveData(CorporationManager& manager);
    void GiveTo(CorporationManager& manager) const;

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
