#include "game/Social/SocialTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::SocialEvent, LeaderboardLoadingFailed, OnLeaderboardRetrieved, OnLeaderboardCurrentPlayerDataRetrieved,
             OnLeaderboardTopPlayersDataRetrieved)
REFLECT_ENUM(Kelvane::Orvo::SocialViewFilters, FacebookFriends, GlobalLeaderboard, LocalLeaderboard, FriendCodeFriends, FriendRequests,
             Corporation)
REFLECT_ENUM(Kelvane::Orvo::FriendCodeEvents, AddFriendRequestSuccess, AddFriendRequestFail, AcceptFriendRequestSuccess,
             AcceptFriendRequestFail, GetFriendCodeSystemUserDataSuccess, RejectFriendRequestFail, RejectFriendRequestSuccess,
             DeleteFriendRequestFail, DeleteFriendRequestSuccess, RemoveFriendSuccess, RemoveFriendFail, AddedSelf)
REFLECT_ENUM(Kelvane::Orvo::ResetFrequencyEnum, Manually, Hourly, Daily, Weekly, Monthly)
REFLECT_ENUM(Kelvane::Orvo::MailboxEvent, RefreshMessages)
REFLECT_ENUM(Kelvane::Orvo::PictureFrameUnlockEvents, Seasonal, SpecificCard, Peepstagram, PeepBubble, Champion, DoubleXP)
