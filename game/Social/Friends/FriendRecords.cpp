/*
 * Registers the records of friendships, their error numbers and the row of limits with the
 * reflection.
 */
#include "game/Social/Friends/FriendRecords.h"

#include "engine/records/Enum.h"

// HasTooManyRequests is not listed: the backend never sends it as a number of its own, and
// Friends::Ask sets it.
REFLECT_ENUM(Kelvane::Orvo::FriendCodeErrors, NoError, InvalidPlayfabId, AlreadyFriends, SentRequestAlreadyExists,
             AlreadyHasReceivedRequestFromUser, RequestNoLongerExists, NotFriendsWithPlayer, DeleteFriendRequestAlreadyAccepted,
             AcceptFriendRequestAlreadyCancelled, InvalidArguments, HasTooManyFriends, NonRecognizedError)
REFLECT(Kelvane::Orvo::FriendRequestInfoItem, playerId, friendId, friendNickname, timestamp)
REFLECT(Kelvane::Orvo::FriendCodeUserData, sentRequests, receivedRequests, friends)
REFLECT(Kelvane::Orvo::FriendCodeSystemData, friendCountMax, receivedRequestsCountMax, requestTimeOut)
REFLECT_ROW(Kelvane::Orvo::FriendCodeSystemData, .table = "FriendCode")
