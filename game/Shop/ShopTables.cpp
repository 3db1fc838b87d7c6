/*
 * Names the fields of the shop's tables for reflection and works out what a pack means for this
 * player. AfterRead turns the text of a pack's periods into intervals, which GetPeriod then
 * searches. GetReward gathers the amounts of the row into one Reward; for the main article, which
 * GetMainArticle derives from the tab, an amount from the scaling tables takes the place of the
 * row's own.
 */
#include "game/Shop/ShopTables.h"

#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"

// activeIntervals is not named here: it is no column, but is worked out from activityPeriods in
// AfterRead.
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

// Starts from an empty list, so that reading a row again doesn't double its periods. After a
// failure the list is emptied once more, as whatever the parser left in it must not count;
// GetPeriod then finds nothing for this pack at any time.
void ShopPack::AfterRead() {
    activeIntervals.clear();
    if (DateUtils::TryParseDateIntervalList(activityPeriods, activeIntervals)) return;
    activeIntervals.clear();
    DebugTools::LogError("Errors occurred, cleared ALL activityPeriods for ShopPack {0}", identificationName);
}
std::optional<DateUtils::DateInterval> ShopPack::GetPeriod(engine::DateTime time) const {
    return DateUtils::TryGetIntervalContainingDate(time, activeIntervals);
}

// ---- What a pack holds

// Of the pack's main article: by the level, or for fame by the water park's value. 0: the row's own amount counts.
static uint64_t GetScaledAmount(const ShopPack& pack) {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    uint64_t amount = 0;
    if (pack.shopCategory == ShopCategoryEnum::Fame) {
        const uint64_t value = PlayerBasicInfo::Instance()->WaterParkValue;
        // All rows of the pack are looked at and a later match replaces an earlier one, so they
        // must stand in rising order of minParkValue. With rows at 1, 5 and 10 and a park worth
        // 7,500,000, the one at 5 wins. The cast comes before the product because 3,000 millions
        // would overflow 32 bits.
        for (const auto& row : tables.GetInstances<ShopPackArticleByParkValue>())
            if (row.identificationtName == pack.identificationName && static_cast<uint64_t>(row.minParkValue) * 1'000'000 <= value)
                amount = row.articleAmount;  // the last one that is reached
        return amount;
    }
    const int32_t level = Account::GetPlayerLevel();
    // Here the first match wins, and both ends belong to the range: a row from 10 to 19 holds at
    // level 10 and at level 19. Where rows overlap, the earlier one decides.
    for (const auto& row : tables.GetInstances<ShopPackArticleByLevel>())
        if (row.identificationtName == pack.identificationName && row.minLevel <= level && level <= row.maxLevel) return row.articleAmount;
    return 0;
}

static CurrencyTypeEnum GetMainArticle(ShopCategoryEnum category) {
    switch (category) {
        case ShopCategoryEnum::Tickets:
            return CurrencyTypeEnum::Ticket;
        case ShopCategoryEnum::Hearts:
            return CurrencyTypeEnum::Heart;
        case ShopCategoryEnum::Fame:
            return CurrencyTypeEnum::Fame;
        case ShopCategoryEnum::QuintoraTokens:
            return CurrencyTypeEnum::QuintoraTokens;
        case ShopCategoryEnum::CorpCoins:
            return CurrencyTypeEnum::CorpCoin;
        default:
            return CurrencyTypeEnum::Coin;  // also of tabs that sell no money
    }
}

Reward ShopPack::GetReward() const {
    // The reward names the pack itself too, not just its contents.
    Reward reward{.xp = articleXP, .shopPacks = {identificationName}};
    const CurrencyTypeEnum mainArticle = GetMainArticle(shopCategory);
    const uint64_t scaled = GetScaledAmount(*this);
    // Only an amount above 0 can be replaced. With 500 coins in the row and 800 from the scaling
    // table, a pack of the Coins tab gives 800. In the Tickets tab the 500 coins stay, and the
    // scaled number goes to the tickets, if the row has any.
    const auto add = [&](CurrencyTypeEnum currency, auto amount) {
        if (amount > 0 && currency == mainArticle && scaled > 0)
            reward.Add(currency, scaled);
        else
            reward.Add(currency, amount);
    };
    add(CurrencyTypeEnum::Coin, articleAmountCoins);
    add(CurrencyTypeEnum::Ticket, articleAmountTickets);
    add(CurrencyTypeEnum::Heart, articleAmountHearts);
    add(CurrencyTypeEnum::Fame, articleAmountFame);
    add(CurrencyTypeEnum::QuintoraTokens, articleAmountQuintoraTokens);
    add(CurrencyTypeEnum::StampCommon, articleAmountCommonStamps);
    add(CurrencyTypeEnum::StampRare, articleAmountRareStamps);
    add(CurrencyTypeEnum::StampEpic, articleAmountEpicStamps);
    add(CurrencyTypeEnum::CorpCoin, articleAmountCorpCoins);
    reward.AddCardPacks(articlePack);
    return reward;
}

}  // namespace Kelvane::Orvo
