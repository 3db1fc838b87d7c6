#include "game/Corporations/CorporationTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CorporationEvent, RefreshApplications, ChatMessagePressed, RefreshUnreadMessages, CorporationJoinedByPlayer,
             PlayerHasCreatedCorp, PlayerHasLeftCorp)
REFLECT_ENUM(Kelvane::Orvo::CorpChallengeEvent, ContributionCompleted, StarsCountChanged, PeepCountUpdated)
REFLECT_ENUM(Kelvane::Orvo::CorpChallengeMarketingState, None, Free, Paid, Premium)
REFLECT_ENUM(Kelvane::Orvo::CorpChallengeMarketingEvent, OnMarketingCampaignStateChanged, OnCloseMarketingCampaignFeedBack,
             OnTrainStationCampaignStopped, OnTrainStationCampaignStarted, OnBonusLerpingFinished, OnTrainShouldPause, OnTrainShouldResume)
REFLECT_ENUM(Kelvane::Orvo::ViewCorpViewCommand, CreateCardRequest, ShowChat, LoadPlayerCorp, LoadCorpAndMembers, UpdateMemberRole,
             RefreshCorpInfo, VisitCorp, RemoveMember, ShowCardDonation)
