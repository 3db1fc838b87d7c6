#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

enum class FilterEnum : int32_t;

// The tabs of the social screen.
enum class SocialViewFilters : int32_t {
    FriendCodeFriends,
    FriendRequests,
    GlobalLeaderboard,
    LocalLeaderboard,  // of the players of the same level
    Corporation,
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
