#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "game/Gfx/CeremonyLock.h"
#include "game/Park/Landmarks/LandmarkCooldown.h"

namespace Kelvane::Orvo {

class Deposit;
class Park;

// Repairs all rides and collects the cash of the whole park at once, for hearts or for a video, after which the videos rest.
class Office final : public engine::Object {
public:
    void Load(const std::string& adCooldownStart);
    std::string GetSavedAdCooldownStart() const { return adCooldown.GetSavedStart(); }

    bool HasAnythingToDo() const;  // a coin waits, or a ride is broken
    // Behind a curtain, where there is one. LandmarksEvents tell of its start and end. It is paid for when all is collected.
    void StartOfficeCollect(const std::shared_ptr<Deposit>& payment = nullptr);
    void OnOfficeVideoCompleted();  // the same, and the videos rest
    bool IsOfficeAdCoolingDown() const { return adCooldown.IsActive(); }
    engine::TimeSpan GetOfficeAdRemainingCooldownTime() const { return adCooldown.GetRemainingTime(); }

private:
    static constexpr const char* CURTAIN_PATH = "EditParkModeTransition/EditParkTransition";

    void RepairAndCollect(const std::shared_ptr<Deposit>& payment);
    static void RepairAllEntitiesWithoutChangingPark(const Park& park);
    static uint64_t CollectAllParkEntities(const Park& park);  // answers the coins, which are the player's already
    void ShowHudButtons();
    void StopOfficeAdCooldown();

    std::optional<CeremonyLock> counters;  // stand still until all is to be seen again
    uint64_t totalCollectedCash = 0;
    LandmarkCooldown adCooldown{{this, &Office::StopOfficeAdCooldown}};
};

}  // namespace Kelvane::Orvo
