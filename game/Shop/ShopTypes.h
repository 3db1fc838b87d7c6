#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// The shop's tabs.
enum class ShopCategoryEnum : int32_t {
    None,
    Coins,
    Tickets,
    CardsPack,
    Offers,
    Misc,
    VIP,
    Hearts,
    Fame,
    QuintoraTokens,
    CorpCoins,
    Skins,
    Stamps,
    ParkExperts,
    Coasters
};

// The parks that sell a pack. MainScenario is every park but the water park.
enum class ShopParkContextEnum : int32_t { None, MainPark, WaterPark, ScenarioPark, MainScenario, All };

enum class ShopEvent : int32_t {
    PackReceived,   // the player has a pack of the shop: bought, or as a reward
    OffersChanged,  // one has begun or ended
};
EVENT_DATA(ShopEvent::PackReceived, std::string)  // its id

// What an offer's trigger looks at.
enum class TriggerConditionEnum : int32_t {
    None,
    CoasterEditionAmount,
    MaxAccountAge,
    MaxPlayerLevel,
    ShowMissingCoinAmount,
    SeasonCardAmount,
    DisplayedPopupAmount,
    DistanceFromSummerInDays
};

// What a rewarded video is watched for.
enum class RewardVideoType : int32_t {
    None,
    FreePack,
    Marketing,
    Billboard,
    ScenarioResearch,
    FireworksShow,
    TapResearchOfferwall,
    TapjoyOfferwall,
    SeasonalPack,
    QuintoraTokens,
    Office,
    ParkExperts,
    DailyLogin,
    Minigames
};

// Who serves the offers that pay for tasks.
enum class OfferwallProviderEnum : int32_t { None, Ironsource, TapJoy, TapResearch };

// Where the law allows which way of paying.
enum class PaymentRuleRegionEnum : int32_t { None, EuropeanUnion, UnitedStates, Default };

}  // namespace Kelvane::Orvo
