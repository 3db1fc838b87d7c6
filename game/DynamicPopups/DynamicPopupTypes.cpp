/*
 * Gives the engine's reflection the names of the enumerators that pop-up rows and events use. The
 * lists repeat by hand what DynamicPopupTypes.h declares, so a value added, renamed or removed
 * there has to be changed here as well.
 */
#include "game/DynamicPopups/DynamicPopupTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::DynamicPopupEvent, OnViewClosed)
REFLECT_ENUM(Kelvane::Orvo::ButtonLinkEnum, None, MainMenu, ShopMenuOffers, ShopMenuCoins, ShopMenuTickets, ShopMenuHearts, ShopMenuCards,
             ShopMenuSpecial, ShopMenuVIP, ShopMenuParkExperts, SocialMenu, SocialMenuFriends, SocialMenuFriendRequests, MissionsMenu,
             MissionsMenuCoasterChallenge, ShowSeasonalEventInfo, URL, QuintoraEvent, ClaimAllUnclaimedRewardsFromLastSeason,
             ParkExpertsOfficeView, ParkExpertsOfficeViewHelp, ShopMenuCoasters, CorpStationView, Corporation)
REFLECT_ENUM(Kelvane::Orvo::PointCutLocationEnum, None, MainPark)
REFLECT_ENUM(Kelvane::Orvo::OperatorTypeEnum, None, Equal, GreaterThan, GreaterThanOrEqual, LessThan, LessThanOrEqual)
