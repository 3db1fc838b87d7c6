#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "engine/core/Object.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;
struct ParkEntitySaveData;
struct PlacementIndicatorData;
enum class ParkEntityMarker : int32_t;
enum class StatEnum : int32_t;

// A kind of bricks, by its place in the order in which an entity's bricks are told what happens. What a later one says of a stat counts.
enum class BrickType : int32_t;

// How the player comes to what an entity holds: by a tap on the sign above it or on the entity itself, or because it leaves its place.
enum class Taking : int32_t { BySign, ByTouch, IntoHand, Sold, Boxed };

// One behaviour of an entity. The entity's construction makes it, owns it, and tells it what happens to the entity. Kinds without a class
// of their own, such as FlatBrick, only say what the entity is: ask for them with HasBrick.
//
// A class of bricks names its kind as TYPE, by which GetBrick finds it, and enters itself among the BrickKinds. Where it says REFLECTED,
// its .cpp lists the fields that are saved with the entity, in the park and in the box: REFLECT(PhotoSpotBrick, pictures).
class Brick : public engine::Object {
public:
    Brick(ParkEntity& entity, std::shared_ptr<BaseCardData> card);

    virtual void LoadDatafromSaveData(const ParkEntitySaveData&) {}  // first of all, and only what stood in the player's own park
    virtual void WriteTo(ParkEntitySaveData&) const {}
    virtual void Start() {}  // the entity stands in the park; until then it was in the hand
    virtual void ParkEntered() {}
    virtual void ConnectionToEntranceChanged() {}
    virtual void Moved() {}                // or turned, in the hand too
    virtual void StatChanged(StatEnum) {}  // through a modifier
    virtual void CardUpgraded() {}
    virtual void TimePassed() {}    // each few seconds while guests reach it
    virtual void TakenFromBox() {}  // with what it keeps, but no time has passed for it
    virtual void Dispose() {}       // once, also when only the brick is taken away

    // What the brick alone knows of the entity. A stat that no brick knows has the card's value.
    virtual std::optional<int32_t> FindStat(StatEnum, int32_t /*level*/) const { return {}; }
    virtual CoverageTypeEnum GetCoverage() const { return CoverageTypeEnum::None; }
    virtual std::shared_ptr<const PlacementIndicatorData> GetPlacementIndicator() const { return nullptr; }  // or none

    // What waits in it for the player. Its sign is looked at after each taking and as time passes; at other times call RefreshMarker.
    virtual ParkEntityMarker GetSign() const { return {}; }  // calls the player; none while there is nothing to take
    virtual bool Give(Taking) { return false; }              // true: a touch was meant for that, and no panel opens
    virtual double Cash() const { return 0; }                // the coins in it, which count for what the park is worth

    ParkEntity& Entity() const { return *entity; }

protected:
    const std::shared_ptr<BaseCardData> card;  // the one that brought it, such as a coaster's station

private:
    const engine::Ref<ParkEntity> entity;
};

}  // namespace Kelvane::Orvo
