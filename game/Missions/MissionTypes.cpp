/*
 * Lists the enumerators of the mission enums for reflection, under the same names and in the same
 * order as the header declares them.
 */
#include "game/Missions/MissionTypes.h"

#include "engine/records/Enum.h"

// Has to be kept in step with the header: a new objective needs its entry in both places, at the
// same position, here from None to PlaceFlatRide. The same goes for the three shorter lists below,
// of which the states run from Created to Closed.
REFLECT_ENUM(Kelvane::Orvo::ObjectiveEnum, None, CollectBuilding, Tap, GatherCoins, AcquireCard, SpendCoins, OpenPack, FixRide, Send,
             Expand, ParkValue, PeepCount, PeepSatisfaction, PlayerLevel, ItemPlaced, DecorationValue, BuildingSatisfaction,
             BuildingPeepLoad, Place, Upgrade, ConnectPath, PlaceShop, UpgradeCommon, PlaceProp, Marketing, Color, TradingFair, Mall,
             PeepTrain, Picture, Casino, Office, GatherHearts, SpendHearts, Helicopter, FenceCount, Billboard, UtilityCoverage,
             FlyingObjects, TrainChange, StationChange, InsertAdd, InsertCount, VisitFriend, ChangeBlueprint, DecorationType, RideType,
             PlayMiniGame, SkinChange, MissionCompleted, CardUpgraded, HireParkExpert, UpgradeCardType, AcquireCardType, CompleteMiniGame,
             RequestACard, DonateACard, PurchaseCorpStationCard, PlaceCorpBuilding, UpgradeACorpCard, PlaceFlatRide)
REFLECT_ENUM(Kelvane::Orvo::MissionState, Created, InProgress, Resolved, Closed)
REFLECT_ENUM(Kelvane::Orvo::MissionParametersEnum, Any, Common, Rare, Epic, Prop, Shop, FlatRide, Resto)
REFLECT_ENUM(Kelvane::Orvo::ChallengeState, None, New, InProgress, Resolved, Claimed)
