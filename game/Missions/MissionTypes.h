#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace Kelvane::Orvo {

class Mission;
enum class CardTypeEnum : int32_t;

// What missions ask for. Each is also the event that reports a step towards it.
enum class ObjectiveEnum : int32_t {
    None,
    CollectBuilding,  // data: ObjectiveCardData, or none at the entrance
    Tap,
    GatherCoins,  // data: uint64_t (the amount)
    AcquireCard,  // data: ObjectiveCardData
    SpendCoins,   // data: uint64_t (the amount)
    OpenPack,
    FixRide,  // data: ObjectiveCardData
    Send,
    Expand,
    ParkValue,         // data: uint64_t
    PeepCount,         // data: int32_t
    PeepSatisfaction,  // data: int32_t (in percent)
    PlayerLevel,       // data: int32_t
    ItemPlaced,        // data: int32_t (how many entities there are)
    DecorationValue,
    BuildingSatisfaction,
    BuildingPeepLoad,
    Place,        // data: ObjectiveCardData
    Upgrade,      // data: ObjectiveCardData
    ConnectPath,  // data: ObjectiveCardData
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
    SpendHearts,   // data: int32_t (the amount)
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
    HireParkExpert,           // data: ObjectiveCardData (how many slots are filled)
    UpgradeCardType,          // data: ObjectiveCardTypeData
    AcquireCardType,          // data: ObjectiveCardTypeData
    CompleteMiniGame,         // data: int32_t (1)
    RequestACard,             // data: uint64_t (the amount)
    DonateACard,              // data: uint64_t (the amount)
    PurchaseCorpStationCard,  // data: uint64_t (the amount)
    PlaceCorpBuilding,
    UpgradeACorpCard,
    PlaceFlatRide,
};

// The data of steps made with a card.
struct ObjectiveCardData {
    uint64_t amount = 1;
    std::string identificationName;
};

// The data of steps that count for a type of cards.
struct ObjectiveCardTypeData {
    uint64_t amount = 1;
    CardTypeEnum cardType{};
};

// Says which mission was completed, and in which slot of the list.
struct MissionCompletedData {
    int32_t position = 0;
    std::shared_ptr<Mission> mission;
};

// Resolved is done, Closed is claimed.
enum class MissionState : int32_t { Created, InProgress, Resolved, Closed };

// The cards that a mission counts. Compared by name.
enum class MissionParametersEnum : int32_t { Any, Common, Rare, Epic, Prop, Shop, FlatRide, Resto };

// What an update tells the missions' screen.
enum class MissionViewCommand : int32_t { Initialize, ClaimMission, SkipMission, RefreshView, GainFocus, LoseFocus };

// Where the weekly coaster challenge stands.
enum class ChallengeState : int32_t { None, New, InProgress, Resolved, Claimed };

}  // namespace Kelvane::Orvo
