#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Device/PlatformTypes.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Player/WalletTypes.h"
#include "game/Shop/ShopTypes.h"

// What designers write of the shop. Texts are localization keys, pictures are paths, colours "#F1CC52" or the same without the sign.
namespace Kelvane::Orvo {

struct Reward;

// Something to buy, or to get as a reward. Rows never change: what begins and ends while the game runs is known to ShopOffers.
struct ShopPack {
    REFLECTED;
    std::string identificationName;  // also the id of its product in both stores
    std::string displayName, displayedImage, cardBackgroundImage;
    std::string badge, badgeBackgroundColor, badgeIconAsset, sticker, stickerColor;
    bool popularBadge = false, showCountdown = false;
    std::string infoLocId, infoLocId2;
    std::vector<std::string> infoDetails;

    // ---- What it holds. `GetReward` works out how much that is for this player.
    std::string articlePack;  // of cards; empty: none
    uint64_t articleAmountCoins = 0, articleAmountFame = 0;
    int32_t articleAmountTickets = 0, articleAmountHearts = 0, articleAmountQuintoraTokens = 0, articleAmountCorpCoins = 0;
    int32_t articleAmountCommonStamps = 0, articleAmountRareStamps = 0, articleAmountEpicStamps = 0;
    int32_t articleXP = 0;

    // ---- What it costs
    CurrencyTypeEnum priceType{};
    float price = 0, pastPrice = 0;  // past: crossed out beside it, 0 for none. The stores know their own prices
    std::string parentPack;          // that this one sells for less: its price is the past one, and it steps back meanwhile

    // ---- Where and when it is sold
    ShopCategoryEnum shopCategory{};
    ShopParkContextEnum parkContext{};
    DevicePlatformEnum devicePlatform{};
    FeatureEnum feature{};
    FilterEnum seasonal{};  // only while this season is on
    int32_t levelUnlock = 0;
    bool isActive = false;                                 // outside of its periods
    std::string activityPeriods;                           // "01/12/2023-31/12/2023,...". One that can't be read takes all others with it
    bool targetStateWithinDates = false;                   // within them
    std::vector<DateUtils::DateInterval> activeIntervals;  // read from the text
    int32_t duration = 0;                                  // in minutes: sold only while an offer runs. 0: always
    bool oneTime = false;                                  // once a season or period; without either once and for all

    void AfterRead();
    // By its periods alone. None: it has none, or now is in none of them.
    std::optional<DateUtils::DateInterval> GetPeriod(engine::DateTime time) const;
    bool HasCards() const { return !articlePack.empty(); }
    Reward GetReward()
        const;  // what it holds for this player now: amounts that grow with the level or the water park's value are worked out
};

// How much of its main article a pack holds at these levels.
struct ShopPackArticleByLevel {
    REFLECTED;
    int32_t minLevel = 0, maxLevel = 0;
    uint64_t articleAmount = 0;
    std::string identificationtName;  // the pack
    std::string seasonal;             // nobody reads it
};

// The same for fame, from this value of the water park on.
struct ShopPackArticleByParkValue {
    REFLECTED;
    uint64_t articleAmount = 0;
    int32_t minParkValue = 0;         // in millions
    std::string identificationtName;  // the pack
};

// A tab. It is there as long as it has something to sell.
struct ShopCategory {
    REFLECTED;
    ShopCategoryEnum shopCategory{};
    bool isActive = false;
    std::string displayName, iconPath;
    FeatureEnum feature{};
};

// A banner for a pack.
struct ShopBannerData {
    REFLECTED;
    std::string identificationtName;
    std::string relatedShopItem;  // the pack
    std::string titleLocId, titleColorCode, titleOutlineColorCode, smallTitleLocId;
    std::string backgroundAsset, backgroundSquareAsset, backgroundColorCode, backgroundVFX;
    std::string badgeLocId, badgeAsset, badgeTextColorCode, badgeColorCode;
    bool timer = false;                 // shows how long the offer still runs
    std::vector<std::string> entities;  // the cards that it shows
    bool canShowOnShopButton = false;   // on the main HUD too
    bool isBouncingShopButton = false;
};

// The banner that leads into the shop where no pack has one.
struct ShopButtonData {
    REFLECTED;
    std::string buttonImage, buttonLocLine;
    bool isBouncing = false;
};

// The level at which the offer of the first day begins.
struct DayZeroOfferConditionData {
    REFLECTED;
    int32_t level = 0;
};

}  // namespace Kelvane::Orvo
