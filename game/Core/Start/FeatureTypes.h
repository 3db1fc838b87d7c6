#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What can be switched off from afar. Count is the number of the last one.
enum class FeatureEnum : int32_t {
    None,
    Billboard,
    Casino,
    Entrance_FireworksShow,
    Helipad,
    VipPurchase,
    Mall,
    Office,
    TrainStation,
    CorpMall,
    TradingFair,
    SeasonPassPurchaseButton,
    DailyLogin_Logic,
    DailyLogin_UI,
    MissionSystem_Logic,
    MissionSystem_UI,
    ParkExperts,
    VidorraRedirectionPopup,
    MiniGameEvent,
    MiniGameEvent_Rewards,
    MiniGameEvent_RewardsUnhandledByBackend,
    ProfanityFilter,
    GoogleAdsConsentForm,
    Corporation_Chat,
    Corporation_System,
    Coaster_Camera,
    WebStore,
    ContextualOffers,
    Corporation_Challenge,
    Corporation_Challenge_Missions,
    Corporation_Challenge_Rewards,
    Count = 30
};

// What needs a good enough device or player.
enum class GameFeatureEnum : int32_t { None, BigPark, MegaParkExpansions };

// What a table's condition looks at.
enum class GameplayVariableEnum : int32_t { None, PlayerLevel, ColorCardCount, PurchasedPack };

}  // namespace Kelvane::Orvo
