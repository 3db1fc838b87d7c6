#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct ObjectiveCardData;
struct ObjectiveCardTypeData;
enum class CardTypeEnum : int32_t;

// What missions ask for. Each is also the event that reports a step towards it.
enum class ObjectiveEnum : int32_t {
    None,
    CollectBuilding,
    Tap,
    GatherCoins,
    AcquireCard,
    SpendCoins,
    OpenPack,
    FixRide,
    Send,
    Expand,
    ParkValue,
    PeepCount,
    PeepSatisfaction,
    PlayerLevel,
    ItemPlaced,
    DecorationValue,
    BuildingSatisfaction,
    BuildingPeepLoad,
    Place,
    Upgrade,
    ConnectPath,
    PlaceShop,
    UpgradeCommon,
    PlaceProp,
    Marketing,
    Color,
    TradingFair,
    Mall,
    PeepTrain,
    Picture,
    Casino,
    Office,
    GatherHearts,
    SpendHearts,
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
    HireParkExpert,
    UpgradeCardType,
    AcquireCardType,
    CompleteMiniGame,
    RequestACard,
    DonateACard,
    PurchaseCorpStationCard,
    PlaceCorpBuilding,
    UpgradeACorpCard,
    PlaceFlatRide,
};
EVENT_DATA(ObjectiveEnum::CollectBuilding, ObjectiveCardData, void)
EVENT_DATA(ObjectiveEnum::GatherCoins, uint64_t)  // the amount
EVENT_DATA(ObjectiveEnum::AcquireCard, ObjectiveCardData)
EVENT_DATA(ObjectiveEnum::SpendCoins, uint64_t)  // the amount
EVENT_DATA(ObjectiveEnum::FixRide, ObjectiveCardData)
EVENT_DATA(ObjectiveEnum::ParkValue, uint64_t)
EVENT_DATA(ObjectiveEnum::PeepCount, int32_t)
EVENT_DATA(ObjectiveEnum::PeepSatisfaction, int32_t)  // in percent
EVENT_DATA(ObjectiveEnum::PlayerLevel, int32_t)
EVENT_DATA(ObjectiveEnum::ItemPlaced, int32_t)  // how many entities there are
EVENT_DATA(ObjectiveEnum::Place, ObjectiveCardData)
EVENT_DATA(ObjectiveEnum::Upgrade, ObjectiveCardData)
EVENT_DATA(ObjectiveEnum::ConnectPath, ObjectiveCardData)
EVENT_DATA(ObjectiveEnum::Color, std::string)                 // the entity's id
EVENT_DATA(ObjectiveEnum::GatherHearts, int32_t)              // the amount
EVENT_DATA(ObjectiveEnum::SpendHearts, int32_t)               // the amount
EVENT_DATA(ObjectiveEnum::HireParkExpert, ObjectiveCardData)  // how many slots are filled
EVENT_DATA(ObjectiveEnum::UpgradeCardType, ObjectiveCardTypeData)
EVENT_DATA(ObjectiveEnum::AcquireCardType, ObjectiveCardTypeData)
EVENT_DATA(ObjectiveEnum::CompleteMiniGame, int32_t)          // 1
EVENT_DATA(ObjectiveEnum::RequestACard, uint64_t)             // the amount
EVENT_DATA(ObjectiveEnum::DonateACard, uint64_t)              // the amount
EVENT_DATA(ObjectiveEnum::PurchaseCorpStationCard, uint64_t)  // the amount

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

// Resolved is done, Closed is claimed.
enum class MissionState : int32_t { Created, InProgress, Resolved, Closed };

// The cards that a mission counts. Compared by name.
enum class MissionParametersEnum : int32_t { Any, Common, Rare, Epic, Prop, Shop, FlatRide, Resto };

// Where the weekly coaster challenge stands.
enum class ChallengeState : int32_t { None, New, InProgress, Resolved, Claimed };

}  // namespace Kelvane::Orvo
