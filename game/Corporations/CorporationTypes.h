#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

class BaseChatMessageTemplate;

// The player's corporation and its news.
enum class CorporationEvent : int32_t {
    RefreshApplications,
    ChatMessagePressed,
    RefreshUnreadMessages,
    CorporationJoinedByPlayer,
    PlayerHasCreatedCorp,
    PlayerHasLeftCorp,
};
EVENT_DATA(CorporationEvent::RefreshApplications, int32_t)  // how many wait
EVENT_DATA(CorporationEvent::ChatMessagePressed, BaseChatMessageTemplate)
EVENT_DATA(CorporationEvent::RefreshUnreadMessages, int32_t)  // how many are unread

// News of the challenge between corporations.
enum class CorpChallengeEvent : int32_t {
    ContributionCompleted,
    StarsCountChanged,
    PeepCountUpdated,
};
EVENT_DATA(CorpChallengeEvent::PeepCountUpdated, int32_t)  // how many guests there are

// The campaign of a challenge's park, by what it costs.
enum class CorpChallengeMarketingState : int32_t { None, Free, Paid, Premium };

// What happens to the campaign of a challenge's park.
enum class CorpChallengeMarketingEvent : int32_t {
    OnMarketingCampaignStateChanged,
    OnCloseMarketingCampaignFeedBack,
    OnTrainStationCampaignStopped,
    OnTrainStationCampaignStarted,
    OnBonusLerpingFinished,
    OnTrainShouldPause,
    OnTrainShouldResume,
};
EVENT_DATA(CorpChallengeMarketingEvent::OnMarketingCampaignStateChanged, CorpChallengeMarketingState)

// What the corporation's screen is opened for: the first of the three values that it is given. Members from 100 on are told apart by name
// only.
enum class ViewCorpViewCommand : int32_t {
    CreateCardRequest = 7,
    ShowChat,
    LoadPlayerCorp = 100,
    LoadCorpAndMembers,
    UpdateMemberRole,
    RefreshCorpInfo,
    VisitCorp,
    RemoveMember,
    ShowCardDonation
};

// With this the corporation's screen opens to ask its members for a card.
struct CorpCardRequest {
    std::string cardId;
    int32_t amount = 0;
    bool operator==(const CorpCardRequest&) const = default;
};

}  // namespace Kelvane::Orvo
