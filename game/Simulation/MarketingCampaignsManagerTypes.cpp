/*
 * Registers the values of both enums by name with the reflection, in the order in which they are
 * declared.
 */
#include "game/Simulation/MarketingCampaignsManagerTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::MarketingCampaignState, None, Free, Paid, Premium)
REFLECT_ENUM(Kelvane::Orvo::CampaignBoostEvents, OnMarketingCampaignStateChanged, OnCloseMarketingCampaignFeedBack,
             OnTrainStationCampaignStopped, OnTrainStationCampaignStarted, OnBonusLerpingFinished, OnTrainShouldPause, OnTrainShouldResume)
