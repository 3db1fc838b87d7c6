#pragma once
#include <algorithm>
#include <concepts>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "game/Player/RewardTypes.h"
#include "game/Player/WalletTypes.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// What the player gets: for a task or a milestone, in a gift, or for money. Every table row that pays something says it as `GetReward()`,
// so that what screens promise is what comes. Whoever pays gives it in one way:
//
//     mission.Row().GetReward().Give(RewardOrigin::Reward, button.ScreenPosition());
//
// What is reached but not taken yet stands as a Reward in its record, so it comes as it was promised, whatever the tables say by then.
struct Reward {
    REFLECTED;
    // A card that was chosen, not drawn.
    struct ChosenCard {
        REFLECTED;
        std::string name;
        int32_t copies = 1, level = 0;  // it gets this level; 0: it keeps its own
        bool operator==(const ChosenCard&) const = default;
    };

    std::map<CurrencyTypeEnum, uint64_t> money;
    int32_t xp = 0;
    int32_t level = 0;                   // the player rises to it; 0: this brings no levels
    std::vector<std::string> cardPacks;  // one for each that is opened
    std::vector<ChosenCard> cards;
    std::vector<std::string> skins;      // cards by their names. They come with the next visit to the main park
    std::vector<std::string> shopPacks;  // whose contents these are: the shop counts them, and special ones bring what no row can say

    // ---- Putting it together
    // Of the rows that name a kind: a pack is one of cards, but for money it is one of the shop, which knows the amount. Boosts and single
    // cards are no such rewards: their owners see to them.
    static Reward Of(RewardEnum kind, int64_t amount, const std::string& pack);
    static CurrencyTypeEnum CurrencyOf(RewardEnum kind);              // None for cards and boosts
    void Add(CurrencyTypeEnum currency, std::integral auto amount) {  // what is not above 0 adds nothing
        if (amount > 0) money[currency] += static_cast<uint64_t>(amount);
    }
    void AddCardPacks(const std::string& pack, int32_t count = 1) {
        if (!pack.empty()) cardPacks.insert(cardPacks.end(), static_cast<size_t>(std::max(0, count)), pack);
    }
    Reward& operator+=(const Reward& other);
    void DrawPacks();  // now: all their cards come in one, for who gets many at once

    // ---- What is in it
    uint64_t AmountOf(CurrencyTypeEnum currency) const;
    bool HasCards() const { return !cardPacks.empty() || !cards.empty(); }
    bool IsEmpty() const { return *this == Reward(); }
    bool operator==(const Reward&) const = default;
    int32_t CountDrawnCards() const;  // in its packs, at the player's level
    bool IsDrawn() const;             // luck decides which cards they are
    // As all screens that promise something write it: "12 cards", "5,000 coins"
    struct Line {
        std::shared_ptr<engine::Picture> picture;  // or none
        std::string text;
    };
    std::vector<Line> GetLines(bool namesEachCard = false) const;  // else one line for all cards
    std::string GetSummary() const;                                // in one line, for a button
    // How many cards of each rarity come, a line for each. They depend on the player's level and cards, so the packs are drawn some hundred
    // times to see, over some frames.
    static engine::Task<std::vector<Line>> MeasureOdds(std::vector<std::string> cardPacks);

    // ---- Giving it
    bool CanBeGiven() const;  // cards come in parks alone, and a second campaign waits for the end of the first
    // All of it is the player's when this returns, whatever closes after that. Then it is shown: as money that flies from this place on the
    // screen to its counters, or else in a recap. Packs are opened after it.
    void Give(RewardOrigin origin, std::optional<engine::Vector3> from = {}) const;
};

}  // namespace Kelvane::Orvo
