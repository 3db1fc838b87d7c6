/*
 * Decides which photo frames the player has and which are offered. The constructor loads the
 * usable rows once; after that, events and UnlockWhatIsEarned lead to Unlock, which writes to the
 * account and raises the flag for the marker. The lock state isn't kept here but read from the
 * account on each call. GetOffered combines it with the current season and the double reward to
 * make the list for the photo mode.
 */
#include "game/Social/PhotoBooth/PictureFrames.h"

#include <algorithm>

#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/DoubleReward.h"
#include "game/Social/PhotoBooth/PictureFrameData.h"
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"
#include "game/Social/SocialTypes.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Registers the creation and the disposal of this manager at static initialization, for friends'
// parks too.
static const bool made = ParkStartUp::Add(
    ParkStage::Systems, 97, Parks::All, [](ParkManager&) { PictureFrames::Create(); }, [] { PictureFrames::Instance()->Dispose(); });

PictureFrames::PictureFrames() {
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<PictureFrameData>();
    for (size_t i = 0; i < rows.size(); ++i)
        if (rows[i].isIn) frames.push_back(rows.Row(i));
    // In a friend's park the frames are loaded, but no event unlocks any.
    if (!SystemManager::IsVisitingFriendPark()) EventSystem::Register<GameStateEvent, PictureFrameUnlockEvents>(this);
}

void PictureFrames::Dispose() { EventSystem::UnregisterFromAll(this); }

ParkEntity* PictureFrames::FindPhotoBooth() {
    if (!Park::Instance()) return nullptr;  // its scene is still being loaded
    const auto booths = Park::Instance()->GetParkEntitiesById(CardDatabase::PARK_ENTITY_PHOTO_BOOTH_ID);
    return booths.empty() ? nullptr : &*booths.front();
}

void PictureFrames::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (!FindPhotoBooth()) return;
    // Can catch up on cards and buildings gained while there was no booth and events were dropped
    // above.
    if (gameEvent == GameStateEvent::ParkEntered) UnlockWhatIsEarned();
    const auto unlockFirst = [&](auto fits) {
        const auto frame = std::ranges::find_if(frames, [&](const Row& row) { return fits(*row); });
        if (frame != frames.end()) Unlock((*frame)->identificationName);
    };
    // Season events take the first row of that season with no filter; a row with both is judged by
    // its filter instead, here and in UnlockWhatIsEarned.
    if (const auto* const season = gameEvent.Need<PictureFrameUnlockEvents::Seasonal>(data))
        unlockFirst([&](const PictureFrameData& row) { return row.seasonal == *season && row.filter.empty(); });
    if (const auto* const card = gameEvent.Need<PictureFrameUnlockEvents::SpecificCard>(data))
        unlockFirst([&](const PictureFrameData& row) { return row.filter == *card; });
    if (gameEvent == PictureFrameUnlockEvents::PeepBubble) Unlock("Frame_PeepBubble");
    if (gameEvent == PictureFrameUnlockEvents::Champion) Unlock("Frame_Champion");
    if (gameEvent == PictureFrameUnlockEvents::DoubleXP) Unlock("Frame_DoubleXP");
    // Needed after an unlock, as Unlock only sets the account flag and doesn't touch the booth.
    FindPhotoBooth()->RefreshMarker();
}

void PictureFrames::UnlockWhatIsEarned() {
    for (const Row& row : frames) {
        const bool isOfSeason = row->seasonal != FilterEnum::None && row->filter.empty();
        if ((isOfSeason && CardInventory::Instance()->IsOwningSeasonalItems(row->seasonal)) ||
            (!row->filter.empty() && Park::Instance()->HasPlacedItem(row->filter)))
            Unlock(row->identificationName);
    }
}

void PictureFrames::Unlock(const std::string& frameId) {
    // The flag goes up only when AddUnlockedFrame returns true, so going through the earned frames
    // again need not bring the marker back.
    if (Account::Instance()->AddUnlockedFrame(frameId)) Account::Instance()->Set(&AccountSaveData::newFrameAvailable, true);
}

bool PictureFrames::IsNewFrameAvailable() { return Account::Instance()->GetRecord().newFrameAvailable; }

void PictureFrames::HideNewFrameMarker() {
    Account::Instance()->Set(&AccountSaveData::newFrameAvailable, false);
    if (ParkEntity* const booth = FindPhotoBooth()) booth->RefreshMarker();
}

void PictureFrames::OnNewFrameBubbleTapped() {
    ViewManager::Instance().AddOrUpdateView(View::ScreenshotHUDView, engine::Data(GetLastFrameUnlocked()));
}

bool PictureFrames::IsFrameLocked(const PictureFrameData& frame) const {
    // A frame with neither filter nor season is open to everyone without an entry in the account.
    const bool isFree = frame.filter.empty() && frame.seasonal == FilterEnum::None;
    return !isFree && !Account::Instance()->IsFrameUnlocked(frame.identificationName);
}

std::vector<PictureFrames::Row> PictureFrames::GetOffered() const {
    const FilterEnum season = SeasonalManager::HasInstance() ? SeasonalManager::Instance()->CurrentSeason() : FilterEnum::None;
    const bool isDouble = DoubleReward::HasInstance() && DoubleReward::Instance()->IsDoubleReward(TimeManager::Instance().GetDateTime());
    std::vector<Row> offered;
    std::ranges::copy_if(frames, std::back_inserter(offered), [&](const Row& row) {
        if (!IsFrameLocked(*row)) return true;
        // The DoubleXP filter is tested first, so such a locked frame depends on the running
        // reward and not on its season. With no SeasonalManager, season is None, which leaves out
        // the other locked seasonal frames.
        return row->filter == "DoubleXP" ? isDouble : row->seasonal == FilterEnum::None || row->seasonal == season;
    });
    // Stable, so both halves keep their order: A locked, B open, C locked, D open becomes B, D, A,
    // C.
    std::ranges::stable_partition(offered, [&](const Row& row) { return !IsFrameLocked(*row); });
    return offered;
}

std::string PictureFrames::GetLastFrameUnlocked() const {
    const auto& unlocked = Account::Instance()->GetRecord().allUnlockedFramesID;
    return unlocked.empty() ? std::string() : unlocked.back();
}

}  // namespace Kelvane::Orvo
