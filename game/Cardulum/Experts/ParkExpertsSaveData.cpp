/*
 * Writes the state of the experts into columns for the save file and brings records of seven slots
 * into the present layout. CompileSaveData appends to the columns of its own object, so it has to
 * start with empty ones; it mixes the manager's live slots and experts with the record the manager
 * holds. ConvertFromLegacySaveData rearranges a record in place and needs the manager's slots to
 * be there already. Entries of one slot or one expert share an index, so columns that belong
 * together must grow together.
 */
#include "game/Cardulum/Experts/ParkExpertsSaveData.h"

#include <algorithm>

#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Time/DateUtils.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ParkExpertsSaveData, SlotIsLocked, SlotExpertIds, SlotHiringDates, ExpertTerminationDates, ExpertIds,
        LastAdClaimTime)
REFLECT(Kelvane::Orvo::ParkExpertSlotData, UnlockingCostCurrency, UnlockingCostAmount, UnlockingCostSprite, SlotType, DisplayIndex)
REFLECT_ROW(Kelvane::Orvo::ParkExpertSlotData, "ExpertsSlots")
REFLECT(Kelvane::Orvo::ParkExpertConfiguration, WakeUpCostPerHourCurrency, WakeUpCostPerHourAmount)
REFLECT_ROW(Kelvane::Orvo::ParkExpertConfiguration, "ExpertsConfiguration")
REFLECT(Kelvane::Orvo::ParkExpertAd, cooldownInMinutes, rewardPackID)
REFLECT_ROW(Kelvane::Orvo::ParkExpertAd, "ParkExpertAd")

namespace Kelvane::Orvo {
namespace {
constexpr size_t OLD_SLOTS = 7;
}

ParkExpertsSaveData::ParkExpertsSaveData() : LastAdClaimTime(DateUtils::DateTimeToString(engine::DateTime())) {}
std::string ParkExpertsSaveData::SAVE_PATH() const { return FILENAME_PARK_EXPERTS; }

// What today's tables lack is written as it was read: slots, and experts with their contracts. They may be there again tomorrow.
ParkExpertsSaveData& ParkExpertsSaveData::CompileSaveData(ExpertsManager& manager) {
    const ParkExpertsSaveData before = manager.record ? *manager.record : ParkExpertsSaveData();
    const auto isUnknown = [&](ExpertIdEnum id) { return id != ExpertIdEnum::None && !manager.GetExpertFromId(id); };
    // Runs to the longer of the two lists: with 9 slots today and 12 in the record, entries 9 to
    // 11 come from the record. Where slot is null, i is therefore within before.SlotIsLocked.
    for (size_t i = 0; i < std::max(manager.Slots().size(), before.SlotIsLocked.size()); ++i) {
        const ParkExpertSlot* const slot = i < manager.Slots().size() ? &manager.Slots()[i] : nullptr;
        const ExpertIdEnum idBefore = EntryOf(before.SlotExpertIds, i);
        // An unknown expert keeps the place only while the slot is Available; in another state the
        // slot's own ID is written. The date below follows the same choice, so both tell of the
        // same expert.
        const bool waits = !slot || (slot->State == SlotState::Available && isUnknown(idBefore));
        const Expert* const expert = waits ? nullptr : manager.GetExpertFromId(slot->ExpertId);
        SlotIsLocked.push_back(slot ? slot->State == SlotState::Locked : before.SlotIsLocked[i]);
        SlotExpertIds.push_back(waits ? idBefore : slot->ExpertId);
        SlotHiringDates.push_back(waits    ? EntryOf(before.SlotHiringDates, i)
                                  : expert ? DateUtils::DateTimeToString(expert->HiringDate)
                                           : "");
    }
    for (const Expert& expert : manager.Experts()) {
        ExpertTerminationDates.push_back(DateUtils::DateTimeToString(expert.TerminationDate));
        ExpertIds.push_back(expert.ExpertCard->expertId);
    }
    // Known experts were written by the loop above, so only the unknown ones are added here, after
    // them.
    for (size_t i = 0; i < before.ExpertIds.size(); ++i) {
        if (!isUnknown(before.ExpertIds[i])) continue;
        ExpertTerminationDates.push_back(EntryOf(before.ExpertTerminationDates, i));
        ExpertIds.push_back(before.ExpertIds[i]);
    }
    LastAdClaimTime = DateUtils::DateTimeToString(manager.lastAdClaimTime);
    return *this;
}

// Their unlocked slots come first on the screen, in their order; the locked ones follow.
void ParkExpertsSaveData::ConvertFromLegacySaveData() {
    const ExpertsManager* const manager = ExpertsManager::Instance();
    // If the game has seven slots itself, the record already fits. A converted record no longer
    // has seven, so a second call changes nothing.
    if (!manager || SlotIsLocked.size() != OLD_SLOTS || manager->Slots().size() == OLD_SLOTS) return;
    const ParkExpertsSaveData old = *this;
    std::vector<size_t> places(manager->Slots().size());  // by place on the screen
    for (size_t i = 0; i < places.size(); ++i) {
        // DisplayIndex counts from 1: slot 0 with DisplayIndex 3 gives places[2] = 0. An index of
        // 0 wraps to a huge number and fails the test below.
        const auto index = static_cast<size_t>(manager->Slots()[i].DesignSlot.DisplayIndex - 1);
        if (index < places.size()) places[index] = i;
    }
    SlotIsLocked.assign(places.size(), true);
    SlotExpertIds.assign(places.size(), ExpertIdEnum::None);
    SlotHiringDates.assign(places.size(), "");
    size_t next = 0;
    for (size_t i = 0; i < OLD_SLOTS && next < places.size(); ++i) {
        if (old.SlotIsLocked[i]) continue;
        // Only unlocked slots move next on: if 0, 2 and 5 were unlocked, they go to places[0],
        // places[1] and places[2]. The other columns may be shorter, hence their own tests.
        const size_t place = places[next++];
        SlotIsLocked[place] = false;
        if (i < old.SlotExpertIds.size()) SlotExpertIds[place] = old.SlotExpertIds[i];
        if (i < old.SlotHiringDates.size()) SlotHiringDates[place] = old.SlotHiringDates[i];
    }
}

}  // namespace Kelvane::Orvo
