/*
 * Holds the rules for a card that the player owns: its level, what the next level costs, and how
 * many may stand in the park. CanUpgrade checks the level, copies and stamps, or fame in the water
 * park. TryUpgradeCard then pays through the wallet, changes the card, and only afterwards
 * refreshes placed entities, gives XP and sends the events. ExplainWhyCannotUpgrade follows the
 * same checks to pick a message or a shop page.
 */
#include "game/Cardulum/Cards/OwnedCard.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardTables.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/ShopTypes.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

void OwnedCard::SetLevel(int32_t value) {
    // The inner max keeps the upper bound from falling below the lower one, which std::clamp does
    // not allow, when a card reports no levels. With five levels, 9 becomes 5. Without card data
    // the value is taken as it is.
    level = entityData ? std::clamp(value, LEVEL_VALUE_INITIAL, std::max(LEVEL_VALUE_INITIAL, entityData->GetLevelAmount())) : value;
}
// Not a plain equality, because the constructor for saved cards can set a level above those the
// card has now.
bool OwnedCard::IsMaxLevel() const { return level >= entityData->GetLevelAmount(); }
bool OwnedCard::IsLevelAboveMaxLevel(int32_t cardLevel) const { return entityData->GetLevelAmount() < cardLevel; }

// ---- Upgrades

bool OwnedCard::HasEnoughCardsToUpgrade() const {
    // An amount of 0 or less means that copies can't buy this level, not that it is free.
    const int32_t toMerge = entityData->GetAmountToMerge(level);
    return toMerge > 0 && amount >= toMerge;
}
bool OwnedCard::HasEnoughStampsToUpgrade() const {
    const int32_t stamps = entityData->GetStampsCostToMerge(level);
    const CurrencyTypeEnum kind = Wallet::GetStampOfRarity(entityData->cardRarity);
    // Passes when the level costs no stamps or the rarity has no kind of stamp. Only a real cost
    // needs the wallet.
    return stamps < 1 || kind == CurrencyTypeEnum::None ||
           (Wallet::Instance() && Wallet::Instance()->HasEnough(kind, static_cast<uint64_t>(stamps)));
}

// Coins are not checked here, so outside the water park this can be true and TryUpgradeCard can
// still fail at the payment.
bool OwnedCard::IsUpgradable() const {
    if (!entityData->HasLevel() || IsMaxLevel()) return false;
    if (SystemManager::IsPlayingWaterPark())
        return Wallet::Instance() && Wallet::Instance()->HasEnough(CurrencyTypeEnum::Fame, entityData->GetCostToMerge(level));
    return HasEnoughCardsToUpgrade() && HasEnoughStampsToUpgrade();
}

bool OwnedCard::TryUpgradeCard() {
    if (!CanUpgrade()) return false;
    // A copy, taken while the level is still the old one. The XP below must come from this row
    // after the level has gone up.
    const CardRarityParameterData upgrade = entityData->GetRarityParameter(level);
    Wallet& wallet = *Wallet::Instance();
    std::vector<Price> prices{{Wallet::GetParkCurrency(), upgrade.costToMerge}};
    if (const CurrencyTypeEnum stamp = Wallet::GetStampOfRarity(entityData->cardRarity);
        upgrade.stampCost > 0 && stamp != CurrencyTypeEnum::None)
        prices.push_back({stamp, static_cast<uint64_t>(upgrade.stampCost)});
    const auto isShort = [&](const Price& price) { return !wallet.HasEnough(price.currency, price.amount); };
    // Nothing is offered over the track that is being built.
    if (ViewManager::Instance().IsActiveView(View::SpecialInsertSelectionView) && std::ranges::any_of(prices, isShort)) return false;
    // Copies and level change only inside this callback, and the inventory is saved there too, so
    // a refused payment leaves the card as it was.
    const bool isPaid = wallet.Buy(prices, [&] {
        // The min stops at zero: with 2 copies and 5 to merge, 2 are taken and none remain.
        amount -= std::min(amount, upgrade.amountToMerge);  // the water park does not ask for copies
        SetLevel(level + 1);
        CardInventory& inventory = *CardInventory::Instance();
        inventory.AddUpgradeValue(upgrade.costToMerge);
        inventory.SaveCardInventory();
    });
    if (!isPaid) return false;
    RefreshPlacedEntities();
    Account::Instance()->AddXP(upgrade.xpGiven);

    EventSystem::Dispatch<CardInventoryEvent::CardUpgraded>(entityData);
    entityData->DispatchMissionEvent(ObjectiveEnum::Upgrade, 1);
    EventSystem::Dispatch<ObjectiveEnum::UpgradeCardType>(ObjectiveCardTypeData{1, entityData->cardType});
    return true;
}

// The coasters of a type share their parts.
void OwnedCard::RefreshPlacedEntities() const {
    const bool isBasePart = BaseCoasterPartData::IsABaseCoasterPart(entityData.get());
    if (isBasePart) BaseCoasterData::ComputeAllCoasterStats(entityData->GetCoasterType());
    ParkEntity::RefreshPlaced(*entityData);
}

// Does nothing for a card that is upgradable, so a lack of coins is not explained here. Outside
// the water park, having enough copies leads to the message about stamps, and otherwise the shop
// opens for the card.
void OwnedCard::ExplainWhyCannotUpgrade(const OwnedCard& ownedCard) {
    if (ownedCard.IsMaxLevel()) {
        if (!ViewManager::Instance().IsActiveView(View::GameWarningMessageView))
            GameWarningMessageView::ShowGameWarningLocalizedMessage(CARD_UPGRADE_ERROR_NO_UPGRADE_AVAILABLE,
                                                                    GameWarningMessageType::Normal);
    } else if (!ownedCard.IsUpgradable()) {
        if (SystemManager::IsPlayingWaterPark())
            Wallet::GotoShop(ShopCategoryEnum::Fame, REDIRECT_DESCRIPTION_FAME, REDIRECT_TITLE_FAME);
        else if (ownedCard.HasEnoughCardsToUpgrade())
            Wallet::ShowNotEnoughStampsErrorPopup(ownedCard.entityData->cardRarity);
        else
            Wallet::GotoShopForCard(ownedCard.entityData, PARK_EXPANSION_ERROR_NOT_ENOUGH_CARD_UPGRADE,
                                    PARK_EXPANSION_ERROR_NOT_ENOUGH_CARD_UPGRADE_TITLE);
    }
}

// ---- How many may stand in the park

OwnedCard::Limits OwnedCard::GetPlacingLimitations(int32_t forLevel) const {
    return GetPlacingLimitations(forLevel < 1 ? level : forLevel, entityData.get());
}
// Returns the limit at the given level and the one at the last level. With limits {1, 2, 3, 5},
// three card levels and level 2, last is index 2 and the result is {2, 3}. Levels outside the
// range use the nearest end, and a card without limits gives {0, 0}.
OwnedCard::Limits OwnedCard::GetPlacingLimitations(int32_t cardLevel, const BaseCardData* card) {
    const std::vector<int32_t>* limits = GetPlacingLimitationArray(card);
    if (!limits || limits->empty()) return {0, 0};
    auto last = static_cast<int32_t>(limits->size()) - 1;
    // The array may be longer than the card has levels, and the entries beyond them must not count
    // as its last limit.
    if (const int32_t levels = card->GetLevelAmount(); levels >= 1) last = std::min(levels - 1, last);
    const int32_t index = std::clamp(cardLevel - 1, 0, last);
    return {(*limits)[static_cast<size_t>(index)], (*limits)[static_cast<size_t>(last)]};
}
const std::vector<int32_t>* OwnedCard::GetPlacingLimitationArray(const BaseCardData* card) {
    return card ? card->PlacingLimitation() : nullptr;
}
bool OwnedCard::IsAtPlacingLimit(int32_t inHand) const {
    const int32_t limit = GetPlacingLimitations()[0];
    // inHand counts entities not yet placed: with a limit of 3, two placed and one in hand are
    // already at the limit.
    return limit > 0 && inHand + GetPlacingNumber() >= limit;
}
int32_t OwnedCard::GetPlacingNumber() const { return ParkEntity::CountPlaced(*entityData); }

bool OwnedCard::IsCardPlaced() const { return GetPlacingNumber() > 0; }
bool OwnedCard::IsNewCard() const {
    // A card tied to an achievement can't count as new before the last tier of that achievement is
    // reached.
    if (!entityData->achievementUnlock.empty() && !AchievementManager::IsAtLastTier(entityData->achievementUnlock)) return false;
    if (entityData->cardType == CardTypeEnum::Color || entityData->cardType == CardTypeEnum::Skin) return false;
    const BaseCardData* card = entityData.get();
    // Blueprints and coaster parts are never new. The station is tested apart because it does not
    // derive from BaseCoasterPartData.
    if (dynamic_cast<const BlueprintCoasterData*>(card) || dynamic_cast<const BaseCoasterPartData*>(card) ||
        dynamic_cast<const CoasterStationData*>(card))
        return false;
    const auto* coaster = dynamic_cast<const BaseCoasterData*>(card);
    // An incomplete coaster is not new either. For other cards the cast gives null and only the
    // placement decides.
    return !(coaster && coaster->IsCoasterIncompleted()) && !IsCardPlaced();
}

}  // namespace Kelvane::Orvo
