/*
 * Turns a row of the shop's table into what the buyer gets: money, XP and cards. Of first finds
 * the main article of the pack's category and its scaled amount, then puts the row's amounts into
 * the money list, with the scaled one in place of the main article's own. The cards come last, as
 * their number depends on the card pack that was found. AmountOf reads from the finished list.
 */
#include "game/Shop/PackContents.h"

#include <algorithm>
#include <cmath>

#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Shop/ShopTables.h"

namespace Kelvane::Orvo {

// Of the pack's main article: by the level, or for fame by the water park's
// value. 0: the row's own amount counts.
static uint64_t GetScaledAmount(const ShopPack& pack) {
    IGameDataProvider& tables = SystemManager::Instance()->GameDataProvider();
    uint64_t amount = 0;
    if (pack.shopCategory == ShopCategoryEnum::Fame) {
        const uint64_t value = PlayerBasicInfo::Instance()->WaterParkValue;
        // Goes on to the last row, so a pack's rows must stand in rising order of minParkValue,
        // which counts millions. With rows of 1, 5 and 20, a value of 7,000,000 gets the amount of
        // row 5. The cast stands before the multiplication so that the product is made in 64 bits.
        for (const auto& row : tables.GetInstances<ShopPackArticleByParkValue>())
            if (row.identificationtName == pack.identificationName && static_cast<uint64_t>(row.minParkValue) * 1'000'000 <= value)
                amount = row.articleAmount;  // the last one that is reached
        return amount;
    }
    const int32_t level = Account::GetPlayerLevel();
    // Both bounds count: a row from 10 to 19 still holds at level 19. The first row that fits is
    // taken, so where two overlap the later one is not reached.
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
            // The coins of a pack in such a tab can thus be scaled too, if the level table has a
            // row with its name.
            return CurrencyTypeEnum::Coin;  // also of tabs that sell no money
    }
}

PackContents PackContents::Of(const ShopPack& pack) {
    PackContents contents;
    const CurrencyTypeEnum mainArticle = GetMainArticle(pack.shopCategory);
    const uint64_t scaled = GetScaledAmount(pack);
    const auto add = [&](CurrencyTypeEnum currency, auto amount) {
        // The row's own amount decides whether a currency is in the pack at all, even when a
        // scaled amount exists. A negative one must not get to the cast below, which would make it
        // huge.
        if (amount <= 0) return;
        // A pack of the ticket tab with 100 tickets and 50 coins in its row and a scaled amount of
        // 250 gives 250 tickets and 50 coins.
        contents.money.emplace_back(currency, currency == mainArticle && scaled > 0 ? scaled : static_cast<uint64_t>(amount));
    };
    add(CurrencyTypeEnum::Coin, pack.articleAmountCoins);
    add(CurrencyTypeEnum::Ticket, pack.articleAmountTickets);
    add(CurrencyTypeEnum::Heart, pack.articleAmountHearts);
    add(CurrencyTypeEnum::Fame, pack.articleAmountFame);
    add(CurrencyTypeEnum::QuintoraTokens, pack.articleAmountQuintoraTokens);
    // Stamps are no category's main article, so they keep the row's amounts.
    add(CurrencyTypeEnum::StampCommon, pack.articleAmountCommonStamps);
    add(CurrencyTypeEnum::StampRare, pack.articleAmountRareStamps);
    add(CurrencyTypeEnum::StampEpic, pack.articleAmountEpicStamps);
    add(CurrencyTypeEnum::CorpCoin, pack.articleAmountCorpCoins);
    contents.xp = pack.articleXP;
    if (!pack.HasCards()) return contents;
    contents.cardPack = CardPack::GetCardPackOfPackId(pack.articlePack);
    if (!contents.cardPack) {
        DebugTools::LogError("The shop's pack " + pack.identificationName + " has cards that nobody knows");
        // Stands in for the unknown pack, so that the buyer can still get cards. This may come
        // back null as well, hence the test below.
        contents.cardPack = CardPack::GetRandomCardPackOfPackType(PackTypeEnum::Reward);
    }
    // Rounded up, so that part of a card counts as a whole one: 5 cards times 1.5 are 7.5, which
    // gives 8.
    if (contents.cardPack)
        contents.cards = static_cast<int32_t>(std::ceil(PlayerLevel::GetCardAmountMultiplierForPlayerLevel(contents.cardPack.get(), -1) *
                                                        static_cast<float>(contents.cardPack->total)));
    return contents;
}

uint64_t PackContents::AmountOf(CurrencyTypeEnum currency) const {
    // Of adds a currency once at most, so the first entry found holds the whole amount.
    const auto found = std::ranges::find(money, currency, &std::pair<CurrencyTypeEnum, uint64_t>::first);
    return found == money.end() ? 0 : found->second;
}

std::vector<PackContents::Line> PackContents::GetLines(bool) const {
    NOT_BUILT_YET("");
    return {};
}
std::string PackContents::GetSummary() const {
    NOT_BUILT_YET("");
    return {};
}
std::string PackContents::GetOdds() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
