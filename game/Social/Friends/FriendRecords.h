#pragma once
// What the hosted backend tells of friendships. Field names are those of its JSON.
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Reply.h"
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// Why a request about friends was refused: the number that the backend's function gives back.
enum class FriendCodeErrors : int32_t {
    NoError,
    InvalidPlayfabId,  // nobody has this code
    AlreadyFriends,
    SentRequestAlreadyExists,
    AlreadyHasReceivedRequestFromUser,
    RequestNoLongerExists,
    NotFriendsWithPlayer,
    DeleteFriendRequestAlreadyAccepted,
    AcceptFriendRequestAlreadyCancelled,
    InvalidArguments,
    HasTooManyFriends,
    NonRecognizedError,  // the backend could not be asked, or did not say why
    HasTooManyRequests,  // the other player. The backend has one number for it and for HasTooManyFriends
};
using FriendReply = engine::Reply<void, FriendCodeErrors>;

struct FriendRequestInfoItem {
    REFLECTED;
    std::string playerId;
    std::string friendId;  // the other player, whoever has asked
    std::string friendNickname, timestamp;
};

struct FriendCodeUserData {
    REFLECTED;
    std::vector<FriendRequestInfoItem> sentRequests, receivedRequests;
    std::vector<std::string> friends;  // their player ids
};

// The row of the limits.
struct FriendCodeSystemData {
    REFLECTED;
    int32_t friendCountMax = 0;            // friends and sent requests together
    int32_t receivedRequestsCountMax = 0;  // that one player may have
    int32_t requestTimeOut = 0;            // in days
};

}  // namespace Kelvane::Orvo
