#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What missions ask for. Each is also the event that reports a step towards it.
enum class ObjectiveEnum : int32_t {
None,
CollectBuilding,  // data: card payload, or none at the entrance
Tap,
GatherCoins,  // data: uint64_t (the amount)
AcquireCard,  // data: card payload
SpendCoins,  // data: uint64_t (the amount)
OpenPack,
FixRide,  // data: card payload
Send,
Expand,
ParkValue,  // data: uint64_t
PeepCount,  // data: int32_t
PeepSatisfaction,  // data: int32_t (in percent)
PlayerLevel,  // data: int32_t
ItemPlaced,  // data: int32_t (how many entities there are)
DecorationValue,
BuildingSatisfaction,
BuildingPeepLoad,
Place,  // data: card payload
Upgrade,  // data: card payload
ConnectPath,  // data: card payload
PlaceShop,
UpgradeCommon,
PlaceProp,
Marketing,
Color,  // data: std::string (the entity's id)
TradingFair,
Mall,
PeepTrain,
Picture,
Casino,
Office,
GatherHearts,  // data: int32_t (the amount)
SpendHearts,  // data: int32_t (the amount)
Helicopter,
FenceCount,
Billboard,
UtilityCoverage,
FlyingObjects,
TrainChange,
StationChange,
InsertAdd,
InsertCount,
VisitFriend,
ChangeBlueprint,
DecorationType,
RideType,
PlayMiniGame,
SkinChange,
MissionCompleted,
CardUpgraded,
HireParkExpert,  // data: card payload (how many slots are filled)
UpgradeCardType,  // data: type payload
AcquireCardType,  // data: type payload
CompleteMiniGame,  // data: int32_t (1)
RequestACard,  // data: uint64_t (the amount)
DonateACard,  // data: uint64_t (the amount)
PurchaseCorpStationCard,  // data: uint64_t (the amount)
PlaceCorpBuilding,
UpgradeACorpCard,
PlaceFlatRide,
};

// Resolved is done, Closed is claimed.
enum class MissionState : int32_t {
Created, InProgress, Resolved, Closed
};

// The cards that a mission counts. Compared by name.
enum class MissionParametersEnum : int32_t {
Any, Common, Rare, Epic, Prop, Shop, FlatRide, Resto
};

// What an update tells the missions' screen.
enum class MissionViewCommand : int32_t {
Initialize, ClaimMission, SkipMission, RefreshView, GainFocus, LoseFocus
};

// Where the weekly coaster challenge stands.
enum class ChallengeState : int32_t {
None, New, InProgress, Resolved, Claimed
};

}  // namespace Kelvane::Orvo
