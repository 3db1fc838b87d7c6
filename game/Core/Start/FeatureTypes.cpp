/*
 * Registers the names of the feature enums for reflection; the lists repeat the header's
 * enumerators, so a change there is needed here too.
 */
#include "game/Core/Start/FeatureTypes.h"

#include "engine/records/Enum.h"

// Corporation_Challenge_Rewards and Count are both 30, so the number alone can't tell the two
// names apart.
REFLECT_ENUM(Kelvane::Orvo::FeatureEnum, None, Billboard, Casino, Entrance_FireworksShow, Helipad, VipPurchase, Mall, Office, TrainStation,
             CorpMall, TradingFair, SeasonPassPurchaseButton, DailyLogin_Logic, DailyLogin_UI, MissionSystem_Logic, MissionSystem_UI,
             ParkExperts, VidorraRedirectionPopup, MiniGameEvent, MiniGameEvent_Rewards, MiniGameEvent_RewardsUnhandledByBackend,
             ProfanityFilter, GoogleAdsConsentForm, Corporation_Chat, Corporation_System, Coaster_Camera, WebStore, ContextualOffers,
             Corporation_Challenge, Corporation_Challenge_Missions, Corporation_Challenge_Rewards, Count)
REFLECT_ENUM(Kelvane::Orvo::GameFeatureEnum, None, BigPark, MegaParkExpansions)
REFLECT_ENUM(Kelvane::Orvo::GameplayVariableEnum, None, PlayerLevel, ColorCardCount, PurchasedPack)
