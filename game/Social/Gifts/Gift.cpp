/*
 * Registers the fields of the gift records and ties the gifting rules to the table "Gifting".
 */
#include "game/Social/Gifts/Gift.h"

REFLECT(Kelvane::Orvo::CustomGiftItem, cardId, cardLevel, cardAmount)
REFLECT(Kelvane::Orvo::CustomGift, items)
REFLECT(Kelvane::Orvo::GiftingData, giftCostValue, giftCostType, giftTimer)
REFLECT_ROW(Kelvane::Orvo::GiftingData, .table = "Gifting")
