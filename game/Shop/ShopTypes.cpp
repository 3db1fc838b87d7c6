/*
 * Registers the shop's enums and the names of their values with the engine's reflection; it holds
 * no logic of its own.
 */
#include "game/Shop/ShopTypes.h"

#include "engine/records/Enum.h"

// The lists repeat the enums of the header, name for name and in the same order. A value that is
// added, renamed or removed there has to be changed here as well.
REFLECT_ENUM(Kelvane::Orvo::ShopCategoryEnum, None, Coins, Tickets, CardsPack, Offers, Misc, VIP, Hearts, Fame, QuintoraTokens, CorpCoins,
             Skins, Stamps, ParkExperts, Coasters)
REFLECT_ENUM(Kelvane::Orvo::ShopParkContextEnum, None, MainPark, WaterPark, ScenarioPark, MainScenario, All)
REFLECT_ENUM(Kelvane::Orvo::ShopEvent, PackReceived, OffersChanged)
REFLECT_ENUM(Kelvane::Orvo::TriggerConditionEnum, None, CoasterEditionAmount, MaxAccountAge, MaxPlayerLevel, ShowMissingCoinAmount,
             SeasonCardAmount, DisplayedPopupAmount, DistanceFromSummerInDays)
REFLECT_ENUM(Kelvane::Orvo::RewardVideoType, None, FreePack, Marketing, Billboard, ScenarioResearch, FireworksShow, TapResearchOfferwall,
             TapjoyOfferwall, SeasonalPack, QuintoraTokens, Office, ParkExperts, DailyLogin, Minigames)
REFLECT_ENUM(Kelvane::Orvo::OfferwallProviderEnum, None, Ironsource, TapJoy, TapResearch)
REFLECT_ENUM(Kelvane::Orvo::PaymentRuleRegionEnum, None, EuropeanUnion, UnitedStates, Default)
