#pragma once
#include <algorithm>
#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Object.h"

namespace Kelvane::Orvo {

struct BaseCardData;

class OwnedCard;

// The data of ParkEditorEvent::CardUpgraded.
struct CardUpgradedEventCommandStruct {
    std::shared_ptr<OwnedCard> CardData;
    uint64_t UpgradeCost = 0;
};

// The player's copy of a card: how many there are and how good they are. The card inventory holds it.
class OwnedCard final : public engine::Object {
public:
    static constexpr int32_t LEVEL_VALUE_INITIAL = 1;
    static constexpr const char* CARD_UPGRADE_ERROR_NO_UPGRADE_AVAILABLE = "card__upgrade__error__no_upgrade_available";
    static constexpr const char* PARK_EXPANSION_ERROR_NOT_ENOUGH_CARD_UPGRADE = "park_expansion__error__not_enough_card_upgrade";
    static constexpr const char* PARK_EXPANSION_ERROR_NOT_ENOUGH_CARD_UPGRADE_TITLE =
        "park_expansion__error__not_enough_card_upgrade_title";
    static constexpr const char* REDIRECT_DESCRIPTION_FAME = "m_You don't have enough Fame.\nWould you like to buy more?";
    static constexpr const char* REDIRECT_TITLE_FAME = "m_Oops";

    using CardUpgradedEventCommandStruct = Kelvane::Orvo::CardUpgradedEventCommandStruct;

    OwnedCard(std::shared_ptr<BaseCardData> card, int32_t copies) : entityData(std::move(card)), amount(copies) {}
    // As it was saved: a level that was reached stays, also while the card has fewer.
    OwnedCard(std::shared_ptr<BaseCardData> card, int32_t copies, int32_t reachedLevel) : OwnedCard(std::move(card), copies) {
        level = std::max(reachedLevel, LEVEL_VALUE_INITIAL);
    }

    const std::shared_ptr<BaseCardData> entityData;
    int32_t amount;  // copies not yet merged

    int32_t Level() const { return level; }
    void SetLevel(int32_t value);  // stays within the levels that the card has
    bool IsMaxLevel() const;
    bool IsLevelAboveMaxLevel(int32_t cardLevel) const;

    // ---- Upgrades. In the water park they cost fame and take whatever copies there are, elsewhere coins, copies and stamps.
    bool HasEnoughCardsToUpgrade() const;
    bool HasEnoughStampsToUpgrade() const;
    bool IsUpgradable() const;
    bool CanUpgrade() const { return !IsMaxLevel() && IsUpgradable(); }
    bool TryUpgradeCard();  // refused, it takes nothing
    static void ExplainWhyCannotUpgrade(const OwnedCard& ownedCard);

    // ---- How many may stand in the park: at a level and at the card's last one
    using Limits = std::array<int32_t, 2>;
    Limits GetPlacingLimitations(int32_t forLevel = 0) const;  // 0: the current level
    static Limits GetPlacingLimitations(int32_t cardLevel, const BaseCardData* card);
    static const std::vector<int32_t>* GetPlacingLimitationArray(const BaseCardData* card);  // or none
    bool IsAtPlacingLimit(int32_t inHand = 0) const;                                         // never where the limit is 0
    int32_t GetPlacingNumber() const;

    bool IsCardPlaced() const;
    bool IsNewCard() const;  // for the build menu

    bool CanTradeCard(int32_t amountToTrade) const { return amount >= amountToTrade; }
    void TradeCard(int32_t amountToTrade) { amount -= amountToTrade; }

private:
    void RefreshPlacedEntities() const;
    int32_t level = LEVEL_VALUE_INITIAL;
};

}  // namespace Kelvane::Orvo
