/*
 * Pins down which item ids count as a gift of a friend, an admin, the VIP or the season pass kind,
 * or as a prize, with the empty id taken as an admin's.
 */
#include "game/Backend/PlayfabItemsTools.h"

#include <gtest/gtest.h>

using namespace Kelvane::Orvo;

TEST(PlayfabItemsTools, TellItemsByTheirIds) {
    EXPECT_TRUE(PlayfabItemsTools::IsFriendGift("gift_01"));
    EXPECT_FALSE(PlayfabItemsTools::IsFriendGift("Gift_02"));
    EXPECT_TRUE(PlayfabItemsTools::IsXmasFriendGift("XmasGift_01"));
    EXPECT_FALSE(PlayfabItemsTools::IsMiniGameEventPrize("vozivudchallenge_1"));
    EXPECT_TRUE(PlayfabItemsTools::IsAStampsAdminGift("Admin_50_STAMPS"));
    EXPECT_TRUE(PlayfabItemsTools::IsAnAdminGift(""));
    EXPECT_FALSE(PlayfabItemsTools::IsAnAdminGift("Gift of a friend"));
    EXPECT_TRUE(PlayfabItemsTools::IsVIPGift("Monthly_vip"));
    EXPECT_TRUE(PlayfabItemsTools::IsSeasonPassGift("SeasonPass_Summer"));
}
