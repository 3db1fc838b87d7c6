/*
 * Turns the live state of CorporationManager and CardDonations into a flat record and back.
 * CompileSaveData copies out and GiveTo copies in, so a field added to one needs its counterpart
 * in the other and a place in REFLECT. Dates travel as text, and the map of what each player was
 * given as three lists side by side.
 */
#include "game/Corporations/CorporationSaveData.h"

#include "game/Core/Time/DateUtils.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::CorporationSaveData, playerGroupID, unpaidGroupID, gifts, lastRequestTime, firstDonationTime, numCardsDonated,
        lastFiringTime, donatedPlayers, numCardsDonatedByPlayer, firstDonationTimeForPlayers)

namespace Kelvane::Orvo {

// What never happened is an empty text in the record, and the smallest date in the game.
static std::string Write(engine::DateTime date) { return date == engine::DateTime() ? "" : DateUtils::DateTimeToString(date); }
// Text that cannot be read as a date also counts as never.
static engine::DateTime Read(const std::string& date) { return JsonUtilityX::String2DateTime(date).value_or(engine::DateTime()); }

std::string CorporationSaveData::SAVE_PATH() const { return FILENAME_CORPORATIONS; }

// GiveTo walks all three lists with an index bounded by the first, which relies on equal lengths.
bool CorporationSaveData::AfterRead() { return AreEquallyLong(donatedPlayers, numCardsDonatedByPlayer, firstDonationTimeForPlayers); }

CorporationSaveData& CorporationSaveData::CompileSaveData(CorporationManager& manager) {
    const CardDonations& donations = CardDonations::Instance();
    playerGroupID = manager.playerGroupID;
    unpaidGroupID = manager.unpaidGroupID;
    lastFiringTime = Write(manager.lastFiringTime);
    lastRequestTime = Write(donations.lastRequestTime);
    firstDonationTime = Write(donations.firstDonationTime);
    numCardsDonated = donations.numCardsDonated;
    // The lists are appended to, so this expects a fresh object; a second call on the same one
    // would enter each player twice.
    for (const auto& [player, today] : donations.donatedByPlayer) {
        donatedPlayers.push_back(player);
        numCardsDonatedByPlayer.push_back(today.points);
        firstDonationTimeForPlayers.push_back(Write(today.first));
    }
    gifts = donations.gifts;
    return *this;
}

void CorporationSaveData::GiveTo(CorporationManager& manager) const {
    CardDonations& donations = CardDonations::Instance();
    // Set directly, not through SetGroupId: restoring what was known raises no event of joining.
    manager.playerGroupID = playerGroupID;
    manager.unpaidGroupID = unpaidGroupID;
    manager.lastFiringTime = Read(lastFiringTime);
    donations.lastRequestTime = Read(lastRequestTime);
    donations.firstDonationTime = Read(firstDonationTime);
    donations.numCardsDonated = numCardsDonated;
    for (size_t i = 0; i < donatedPlayers.size(); ++i)
        donations.donatedByPlayer[donatedPlayers[i]] = {numCardsDonatedByPlayer[i], Read(firstDonationTimeForPlayers[i])};
    donations.gifts = gifts;
}

}  // namespace Kelvane::Orvo
