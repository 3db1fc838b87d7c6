/*
 * Names the enumerators of four enums to REFLECT_ENUM, in the header's order; a value added there
 * does not appear here by itself.
 */
#include "game/Social/SocialTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::SocialViewFilters, FriendCodeFriends, FriendRequests, GlobalLeaderboard, LocalLeaderboard, Corporation)
REFLECT_ENUM(Kelvane::Orvo::ResetFrequencyEnum, Manually, Hourly, Daily, Weekly, Monthly)
REFLECT_ENUM(Kelvane::Orvo::MailboxEvent, RefreshMessages)
REFLECT_ENUM(Kelvane::Orvo::PictureFrameUnlockEvents, Seasonal, SpecificCard, Peepstagram, PeepBubble, Champion, DoubleXP)
