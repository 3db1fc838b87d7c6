#pragma once
#include "game/AI/Action.h"
#include "game/AI/GridNode.h"
#include "game/AI/PeepThoughtEventArgs.h"

namespace Kelvane::Orvo {

class GuestActor;
class StaffActor;

// ---- Guests. What they walk takes from their needs.

class RandomWalkAction final : public Action {
public:
    explicit RandomWalkAction(GuestActor& guest, bool sendToNeighbour = false) : guest(guest), sendToNeighbour(sendToNeighbour) {}

private:
    engine::Task<> Run() override;
    GuestActor& guest;
    bool sendToNeighbour;  // only a step aside
};

class WalkToDestinationAction final : public Action {
public:
    WalkToDestinationAction(GuestActor& guest, const GridNode& destination, bool isWalkingToEntrance = false)
        : guest(guest), destination(&destination), isWalkingToEntrance(isWalkingToEntrance) {}

private:
    engine::Task<> Run() override;
    GuestActor& guest;
    engine::Ref<const GridNode> destination;
    bool isWalkingToEntrance;  // and out through it
};

// The guest is inside its destination, unseen. Its place there is taken from the choice on, and given back however the visit ends.
class UseRideAction final : public Action {
public:
    static constexpr float MIN_RIDE_DISTANCE_SHOW_BUBBLE = 35;

    explicit UseRideAction(GuestActor& guest);
    ~UseRideAction() override { FinishUsing(); }

private:
    engine::Task<> Run() override;
    void FinishUsing();
    // What it has done to the needs, and what the guest thinks now. Both are judged by where it heads next, as long as that is far enough.
    void End();
    PeepThoughtEventArgs ApplyEffects(ParkEntity& entity);

    GuestActor& guest;
    engine::Ref<ParkEntity> entity;  // until the place is given back
};

// ---- Staff

class StaffRandomWalkAction final : public Action {
public:
    explicit StaffRandomWalkAction(StaffActor& staff) : staff(staff) {}

private:
    engine::Task<> Run() override;
    StaffActor& staff;
};

class JanitorFindTrashAction final : public Action {
public:
    explicit JanitorFindTrashAction(StaffActor& staff) : staff(staff) {}

private:
    engine::Task<> Run() override;
    StaffActor& staff;
};

class JanitorCleanAction final : public Action {
public:
    explicit JanitorCleanAction(StaffActor& staff) : staff(staff) {}

private:
    engine::Task<> Run() override;
    StaffActor& staff;
};

class EntertainerWaveAction final : public Action {
public:
    explicit EntertainerWaveAction(StaffActor& staff) : staff(staff) {}

private:
    engine::Task<> Run() override;
    StaffActor& staff;
};

}  // namespace Kelvane::Orvo
