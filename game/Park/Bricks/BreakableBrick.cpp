/*
 * Breaks an entity once its cash storage has been full for longer than its durability, and lets it
 * run again after a repair. CheckIfBroken goes through IsWornOut to BreakRide, while Give leads to
 * Repair. Both ways meet in SetBrokenStatus, which sets the flag and then tells the cash register,
 * the look, the marker and, if asked, the park. StatChanged instead collects the cash when a
 * change of durability finds the entity worn out.
 */
#include "game/Park/Bricks/BreakableBrick.h"

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/ParkEntityIconMarkerTypes.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<BreakableBrick>();

bool BreakableBrick::IsWornOut() const {
    const auto* const cashRegister = Entity().GetBrick<CollectableBrick>();
    // An entity that is already broken does not count as worn out, so a repeated check has no
    // effect.
    if (isBroken || !Entity().IsOpen() || !cashRegister || SystemManager::IsInCorpChallenge()) return false;
    const std::optional<engine::DateTime> full = cashRegister->LastStorageFullDateTime();
    if (!full) return false;
    int32_t durability = 0;
    GetDurabilityWithBonus(durability);
    // The infinite value is sorted out first, as it is a marker and not a time. A durability of 60
    // minutes with a storage full since 10:00 is over at about 11:00.
    return durability != BaseCardData::STAT_VALUE_INFINITE && TimeManager::Instance().IsTimeOver(durability, *full);
}
void BreakableBrick::CheckIfBroken(bool isInPlay) {
    if (IsWornOut()) BreakRide(isInPlay);
}

void BreakableBrick::StatChanged(StatEnum stat) {
    if (stat != StatEnum::Durability || !Park::IsCurrentlyInPark() || !IsWornOut()) return;
    auto* const cashRegister = Entity().GetBrick<CollectableBrick>();
    // The cash register is not null here, because IsWornOut is true only with one.
    if (!cashRegister->IsInfluencedByCollectorBooth()) cashRegister->CollectCash(true);
}

void BreakableBrick::BreakRide(bool isInPlay) {
    const auto* const cashRegister = Entity().GetBrick<CollectableBrick>();
    if (isInPlay && cashRegister && cashRegister->IsInfluencedByCollectorBooth()) return;
    SetBrokenStatus(true, isInPlay);
    if (TutorialManager::IsSequenceCompleted(1008)) EventSystem::Dispatch<TutorialEvent::Tutorial>("BrokenRide");
}

void BreakableBrick::Repair(bool shouldSendParkChangedEvent) {
    // Keeps a second call from playing the sound or counting for the mission again.
    if (!isBroken) return;
    SoundManager::Play(&SoundBank::Repair);
    AnalyticsWrapper::SendEvent("buildingRepair", {{"repairedBuildingId", Entity().card->identificationName},
                                                   {"repairedBuildingParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    SetBrokenStatus(false, shouldSendParkChangedEvent);
    Park::Instance()->RequestSave();
    Entity().card->DispatchMissionEvent(ObjectiveEnum::FixRide, 1);
}

ParkEntityMarker BreakableBrick::GetSign() const { return isBroken ? ParkEntityMarker::Broken : ParkEntityMarker::None; }
bool BreakableBrick::Give(Taking how) {
    // Something sold or boxed is left broken.
    if (!isBroken || how == Taking::Sold || how == Taking::Boxed) return false;
    Repair();
    return true;
}

void BreakableBrick::SetBrokenStatus(bool broken, bool shouldSendEvent) {
    if (SystemManager::IsVisitingFriendPark()) return;
    // Set before the calls below, since the sign above the entity comes from GetSign, which reads
    // it.
    isBroken = broken;
    if (auto* const cashRegister = Entity().GetBrick<CollectableBrick>()) cashRegister->EntityAvailabilityStatusChanged();
    Entity().ApplyVisualState();
    Entity().RefreshMarker();
    if (!shouldSendEvent) return;
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

bool BreakableBrick::GetDurabilityWithBonus(int32_t& durability) const {
    return Entity().TryGetStatValue(StatEnum::Durability, durability);
}
bool BreakableBrick::IsInfluencedByMechanicalBooth() const {
    return Entity().IsInfluencedBy(StatEnum::Durability, &ParkEntity::IsMaintenance);
}

}  // namespace Kelvane::Orvo
