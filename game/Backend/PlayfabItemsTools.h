#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// What an item of the player's backend inventory is, by its id. One item may be several of these.
namespace PlayfabItemsTools {

bool IsAnAdminGift(std::string_view annotation);  // also when there is no annotation
bool IsMiniGameEventPrize(std::string_view itemId);
bool IsAStampsAdminGift(std::string_view itemId);
bool IsVIPGift(std::string_view itemId);
bool IsFriendGift(std::string_view itemId);
bool IsXmasFriendGift(std::string_view itemId);
bool IsSeasonPassGift(std::string_view itemId);
bool IsMarketingGift(std::string_view itemId);

}  // namespace PlayfabItemsTools

// How often a catalogue item can be used.
struct ConsumableData {
    REFLECTED;
    int32_t UsageCount = 1;
};

}  // namespace Kelvane::Orvo
