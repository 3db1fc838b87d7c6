#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The player's corporation and its news.
enum class CorporationEvent : int32_t {
    RefreshApplications,    // data: int32_t (how many wait)
    ChatMessagePressed,     // data: the message's template
    RefreshUnreadMessages,  // data: int32_t (how many are unread)
    CorporationJoinedByPlayer,
    PlayerHasCreatedCorp,
    PlayerHasLeftCorp,
};

// News of the challenge between corporations.
enum class CorpChallengeEvent : int32_t {
    ContributionCompleted,
    StarsCountChanged,
    PeepCountUpdated,  // data: int32_t (how many guests there are)
};

// The campaign of a challenge's park, by what it costs.
enum class CorpChallengeMarketingState : int32_t { None, Free, Paid, Premium };

// What happens to the campaign of a challenge's park.
enum class CorpChallengeMarketingEvent : int32_t {
    OnMarketingCampaignStateChanged,  // data: CorpChallengeMarketingState
    OnCloseMarketingCampaignFeedBack,
    OnTrainStationCampaignStopped,
    OnTrainStationCampaignStarted,
    OnBonusLerpingFinished,
    OnTrainShouldPause,
    OnTrainShouldResume,
};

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

}  // namespace Kelvane::Orvo
