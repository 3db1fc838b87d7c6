#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

class CardPack;
struct ShopPack;

// What a pack brings this player now. Amounts that grow with the level or the water park's value are worked out, so what a screen promises
// is what Shop::GivePack gives.
struct PackContents {
    std::shared_ptr<const CardPack> cardPack;                  // the row that its cards are drawn from; none: no cards
    int32_t cards = 0;                                         // how many
    std::vector<std::pair<CurrencyTypeEnum, uint64_t>> money;  // without those it has none of
    int32_t xp = 0;

    static PackContents Of(const ShopPack& pack);
    uint64_t AmountOf(CurrencyTypeEnum currency) const;
    bool IsEmpty() const { return !cardPack && money.empty() && xp == 0; }

    // ---- As all screens that sell packs write it: "12 cards", "5,000 coins"
    struct Line {
        std::string picture, text;  // the picture's path
    };
    std::vector<Line> GetLines(bool namesEachCard = false) const;  // else one line for all cards
    std::string GetSummary() const;                                // in one line, for a button
    // How likely cards of each rarity are, a line for each, as the law asks for. Empty for packs without such numbers.
    std::string GetOdds() const;
};

}  // namespace Kelvane::Orvo
