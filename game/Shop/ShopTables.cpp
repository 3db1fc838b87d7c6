#include "game/Shop/ShopTables.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::ShopPack, displayedImage, cardBackgroundImage, badge, badgeBackgroundColor, badgeIconAsset, displayName, infoLocId,
        infoLocId2, parentPack, sticker, stickerColor, articlePack, showCountdown, identificationName, infoDetails, activityPeriods,
        targetStateWithinDates, popularBadge, isActive, oneTime, duration, levelUnlock, articleAmountHearts, articleAmountQuintoraTokens,
        articleAmountCorpCoins, articleAmountTickets, articleXP, articleAmountCommonStamps, articleAmountRareStamps,
        articleAmountEpicStamps, articleAmountFame, articleAmountCoins, pastPrice, price, devicePlatform, shopCategory, parkContext,
        seasonal, priceType, feature)
REFLECT_ROW(Kelvane::Orvo::ShopPack, .table = "ShopPack", .mainKey = "identificationName")
REFLECT(Kelvane::Orvo::ShopPackArticleByLevel, minLevel, maxLevel, articleAmount, identificationtName, seasonal)
REFLECT_ROW(Kelvane::Orvo::ShopPackArticleByLevel, .table = "ShopPackArticleByLevel")
REFLECT(Kelvane::Orvo::ShopPackArticleByParkValue, articleAmount, minParkValue, identificationtName)
REFLECT_ROW(Kelvane::Orvo::ShopPackArticleByParkValue, .table = "ShopPackArticleByParkValue")
REFLECT(Kelvane::Orvo::ShopCategory, shopCategory, isActive, displayName, iconPath, feature)
REFLECT_ROW(Kelvane::Orvo::ShopCategory, .table = "ShopCategory")
REFLECT(Kelvane::Orvo::ShopBannerData, identificationtName, relatedShopItem, titleLocId, titleColorCode, titleOutlineColorCode,
        smallTitleLocId, backgroundAsset, backgroundSquareAsset, backgroundColorCode, backgroundVFX, badgeLocId, badgeAsset,
        badgeTextColorCode, badgeColorCode, timer, entities, canShowOnShopButton, isBouncingShopButton)
REFLECT_ROW(Kelvane::Orvo::ShopBannerData, .table = "ShopBanner")
REFLECT(Kelvane::Orvo::ShopButtonData, buttonImage, buttonLocLine, isBouncing)
REFLECT_ROW(Kelvane::Orvo::ShopButtonData, .table = "ShopButton")
REFLECT(Kelvane::Orvo::DayZeroOfferConditionData, level)
REFLECT_ROW(Kelvane::Orvo::DayZeroOfferConditionData, .table = "DayZeroOfferMinimumLevel")

namespace Kelvane::Orvo {

void ShopPack::AfterRead() { NOT_BUILT_YET(""); }
std::optional<DateUtils::DateInterval> ShopPack::GetPeriod(engine::DateTime) const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
