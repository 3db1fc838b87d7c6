#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct LeaderboardResult;
enum class FilterEnum : int32_t;

// Answers to questions about leaderboards.
enum class SocialEvent : int32_t {
    LeaderboardLoadingFailed,
    OnLeaderboardRetrieved,
    OnLeaderboardCurrentPlayerDataRetrieved,
    OnLeaderboardTopPlayersDataRetrieved,
};
EVENT_DATA(SocialEvent::OnLeaderboardCurrentPlayerDataRetrieved, LeaderboardResult)
EVENT_DATA(SocialEvent::OnLeaderboardTopPlayersDataRetrieved, LeaderboardResult)

// The tabs of the social screen.
enum class SocialViewFilters : int32_t {
    FacebookFriends,
    GlobalLeaderboard,
    LocalLeaderboard,
    FriendCodeFriends,
    FriendRequests,
    Corporation
};

// What became of a request about friend codes.
enum class FriendCodeEvents : int32_t {
    AddFriendRequestSuccess,
    AddFriendRequestFail,
    AcceptFriendRequestSuccess,
    AcceptFriendRequestFail,
    GetFriendCodeSystemUserDataSuccess,
    RejectFriendRequestFail,
    RejectFriendRequestSuccess,
    DeleteFriendRequestFail,
    DeleteFriendRequestSuccess,
    RemoveFriendSuccess,
    RemoveFriendFail,
    AddedSelf
};

// How often a leaderboard starts anew.
enum class ResetFrequencyEnum : int32_t { Manually, Hourly, Daily, Weekly, Monthly };

// The mailbox was read or has new messages.
enum class MailboxEvent : int32_t {
    RefreshMessages,
};
EVENT_DATA(MailboxEvent::RefreshMessages, int32_t)  // how many are unread

// Something that a picture frame is given for.
enum class PictureFrameUnlockEvents : int32_t {
    Seasonal,
    SpecificCard,
    Peepstagram,
    PeepBubble,
    Champion,
    DoubleXP,
};
EVENT_DATA(PictureFrameUnlockEvents::Seasonal, FilterEnum)       // the season
EVENT_DATA(PictureFrameUnlockEvents::SpecificCard, std::string)  // the card's id

}  // namespace Kelvane::Orvo
