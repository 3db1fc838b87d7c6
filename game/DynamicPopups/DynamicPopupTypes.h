#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// A screen that pop-ups wait for was closed.
enum class DynamicPopupEvent : int32_t {
    OnViewClosed,
};
EVENT_DATA(DynamicPopupEvent::OnViewClosed, bool)  // false: the player goes on elsewhere, so the next pop-up waits

// Where the button of a pop-up leads. Those without a comment have no way of their own: the pop-up only closes.
enum class ButtonLinkEnum : int32_t {
    None,
    MainMenu,
    ShopMenuOffers,  // the shop, on that tab
    ShopMenuCoins,
    ShopMenuTickets,
    ShopMenuHearts,
    ShopMenuCards,
    ShopMenuSpecial,
    ShopMenuVIP,
    ShopMenuParkExperts,
    SocialMenu,  // all three open the same screen
    SocialMenuFriends,
    SocialMenuFriendRequests,
    MissionsMenu,
    MissionsMenuCoasterChallenge,
    ShowSeasonalEventInfo,
    URL,  // the row's web page
    QuintoraEvent,
    ClaimAllUnclaimedRewardsFromLastSeason,
    ParkExpertsOfficeView,
    ParkExpertsOfficeViewHelp,
    ShopMenuCoasters,
    CorpStationView,
    Corporation,  // the player's own, or the way to one
};

// In which parks a pop-up comes by itself. None: in all.
enum class PointCutLocationEnum : int32_t { None, MainPark };

// How the player's number has to stand to the table's. None is never met.
enum class OperatorTypeEnum : int32_t { None, Equal, GreaterThan, GreaterThanOrEqual, LessThan, LessThanOrEqual };

}  // namespace Kelvane::Orvo
