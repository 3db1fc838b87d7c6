#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Answers to questions about leaderboards.
enum class SocialEvent : int32_t {
    LeaderboardLoadingFailed,
    OnLeaderboardRetrieved,
    OnLeaderboardCurrentPlayerDataRetrieved,  // data: LeaderboardResult
    OnLeaderboardTopPlayersDataRetrieved,     // data: LeaderboardResult
};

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
    RefreshMessages,  // data: int32_t (how many are unread)
};

// Something that a picture frame is given for.
enum class PictureFrameUnlockEvents : int32_t {
    Seasonal,      // data: FilterEnum (the season)
    SpecificCard,  // data: std::string (the card's id)
    Peepstagram,
    PeepBubble,
    Champion,
    DoubleXP,
};

}  // namespace Kelvane::Orvo
