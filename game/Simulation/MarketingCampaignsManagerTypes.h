#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// The running campaign, by what it costs.
enum class MarketingCampaignState : int32_t { None, Free, Paid, Premium };

// What happens to the campaigns of the office and the train station.
enum class CampaignBoostEvents : int32_t {
    OnMarketingCampaignStateChanged,
    OnCloseMarketingCampaignFeedBack,
    OnTrainStationCampaignStopped,
    OnTrainStationCampaignStarted,
    OnBonusLerpingFinished,
    OnTrainShouldPause,
    OnTrainShouldResume,
};
EVENT_DATA(CampaignBoostEvents::OnMarketingCampaignStateChanged, MarketingCampaignState)

}  // namespace Kelvane::Orvo
