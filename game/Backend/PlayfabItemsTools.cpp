/*
 * Tells what an inventory item is from plain text tests on its id, or on its annotation for gifts
 * of an admin. The tests know nothing of each other, so a caller that wants a single answer must
 * choose the order in which it asks.
 */
#include "game/Backend/PlayfabItemsTools.h"

#include "engine/core/Text.h"

REFLECT(Kelvane::Orvo::ConsumableData, UsageCount)

namespace Kelvane::Orvo::PlayfabItemsTools {
namespace {

// Whatever the case of its letters; `part` is in small ones.
bool Contains(std::string_view text, std::string_view part) { return engine::ToLower(text).find(part) != std::string::npos; }
// Only `text` is lowered, so `other` must be given in small letters or it never matches.
bool Equals(std::string_view text, std::string_view other) { return engine::ToLower(text) == other; }

}  // namespace

bool IsAnAdminGift(std::string_view annotation) { return annotation.empty() || annotation == "Granted via Game Manager"; }
// Unlike the tests through Contains and Equals, this one minds the case.
bool IsMiniGameEventPrize(std::string_view itemId) { return itemId.starts_with("VozivudChallenge_"); }
bool IsAStampsAdminGift(std::string_view itemId) { return Contains(itemId, "admin") && Contains(itemId, "stamps"); }
bool IsVIPGift(std::string_view itemId) { return Contains(itemId, "vip"); }
bool IsFriendGift(std::string_view itemId) { return Equals(itemId, "gift_01"); }
bool IsXmasFriendGift(std::string_view itemId) { return Equals(itemId, "xmasgift_01"); }
bool IsSeasonPassGift(std::string_view itemId) { return Contains(itemId, "seasonpass"); }
bool IsMarketingGift(std::string_view itemId) { return Contains(itemId, "marketing_campaign"); }

}  // namespace Kelvane::Orvo::PlayfabItemsTools
