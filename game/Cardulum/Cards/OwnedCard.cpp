#include "game/Cardulum/Cards/OwnedCard.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/CardTables.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/DebugTools.h"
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
namespace {

CurrencyTypeEnum UpgradeCurrency() { return SystemManager::IsPlayingWaterPark() ? CurrencyTypeEnum::Fame : CurrencyTypeEnum::Coin; }

}  // namespace

void OwnedCard::SetLevel(int32_t value) {
    level = entityData ? std::clamp(value, LEVEL_VALUE_INITIAL, std::max(LEVEL_VALUE_INITIAL, entityData->GetLevelAmount())) : value;
}
bool OwnedCard::IsMaxLevel() const { return level >= entityData->GetLevelAmount(); }
bool OwnedCard::IsLevelAboveMaxLevel(int32_t cardLevel) const { return entityData->GetLevelAmount() < cardLevel; }

// ---- Upgrades

bool OwnedCard::HasEnoughCardsToUpgrade() const {
    const int32_t toMerge = entityData->GetAmountToMerge(level);
    return toMerge > 0 && amount >= toMerge;
}
bool OwnedCard::HasEnoughStampsToUpgrade() const { return HasEnoughStampsToUpgrade(entityData->GetStampsCostToMerge(level), false); }
bool OwnedCard::HasEnoughStampsToUpgrade(int32_t stampsCost, bool openErrorPopupIfNotEnoughCurrency) const {
    return stampsCost < 1 || (Wallet::Instance() && Wallet::Instance()->HasEnoughStampsCurrency(stampsCost, entityData->cardRarity,
                                                                                                openErrorPopupIfNotEnoughCurrency));
}
bool OwnedCard::HasEnoughCurrencyBasedOnParkTypeToUpgrade(uint64_t price, bool openErrorPopupIfNotEnoughCurrency) {
    const Wallet* wallet = Wallet::Instance();
    if (!wallet) return false;
    return SystemManager::IsPlayingWaterPark()
               ? wallet->HasEnoughFameCurrency(CurrencyTypeEnum::Fame, price, openErrorPopupIfNotEnoughCurrency)
               : wallet->HasEnoughSoftCurrency(CurrencyTypeEnum::Coin, price, openErrorPopupIfNotEnoughCurrency);
}

bool OwnedCard::IsUpgradable() const {
    if (!entityData->HasLevel() || IsMaxLevel()) return false;
    if (SystemManager::IsPlayingWaterPark())
        return Wallet::Instance() && Wallet::Instance()->HasEnoughCurrency(CurrencyTypeEnum::Fame, entityData->GetCostToMerge(level));
    return HasEnoughCardsToUpgrade() && HasEnoughStampsToUpgrade();
}

bool OwnedCard::TryUpgradeCard() {
    if (!CanUpgrade()) return false;
    const CardRarityParameterData upgrade = entityData->GetRarityParameter(level);
    const bool mayOpenPopup = !ViewManager::Instance().IsActiveView(View::SpecialInsertSelectionView);
    if (!HasEnoughCurrencyBasedOnParkTypeToUpgrade(upgrade.costToMerge, mayOpenPopup) ||
        !HasEnoughStampsToUpgrade(upgrade.stampCost, mayOpenPopup))
        return false;

    // First the card and its record, then the price: a game that ends between the two files has taken no money for nothing.
    amount -= std::min(amount, upgrade.amountToMerge);  // the water park does not ask for copies
    SetLevel(level + 1);
    if (CardInventory* const inventory = CardInventory::Instance()) {
        inventory->AddUpgradeValue(upgrade.costToMerge);
        inventory->SaveCardInventory();
    }
    ConsumeCurrencyBasedOnParkType(upgrade.costToMerge);
    if (upgrade.stampCost > 0) ConsumeStampsOfAdequateRarity(upgrade.stampCost);
    RefreshPlacedEntities();
    if (Account::Instance()) Account::Instance()->AddXP(upgrade.xpGiven);

    EventSystem::Dispatch<CardInventoryEvent::CardUpgraded>(entityData);
    entityData->DispatchMissionEvent(ObjectiveEnum::Upgrade, 1);
    EventSystem::Dispatch<ObjectiveEnum::UpgradeCardType>(ObjectiveCardTypeData{1, entityData->cardType});
    return true;
}

void OwnedCard::ConsumeCurrencyBasedOnParkType(uint64_t price) {
    if (Wallet::Instance()) Wallet::Instance()->ConsumeCurrencyOfType(UpgradeCurrency(), price);
}
void OwnedCard::ConsumeStampsOfAdequateRarity(int32_t stampsCost) const {
    const CurrencyTypeEnum stamp = Wallet::GetStampOfRarity(entityData->cardRarity);
    if (stamp == CurrencyTypeEnum::None)
        DebugTools::LogError("[OwnedCard] - No CurrencyTypeEnum for card of rarity " + engine::ToText(entityData->cardRarity));
    else if (Wallet::Instance())
        Wallet::Instance()->ConsumeCurrencyOfType(stamp, static_cast<uint64_t>(std::max(stampsCost, 0)));
}

// The coasters of a type share their parts.
void OwnedCard::RefreshPlacedEntities() const {
    const bool isBasePart = BaseCoasterPartData::IsABaseCoasterPart(entityData.get());
    if (isBasePart) BaseCoasterData::ComputeAllCoasterStats(entityData->GetCoasterType());
    ParkEntity::RefreshPlaced(*entityData);
}

void OwnedCard::ExplainWhyCannotUpgrade(const OwnedCard& ownedCard) {
    if (ownedCard.IsMaxLevel()) {
        if (!ViewManager::Instance().IsActiveView(View::GameWarningMessageView))
            GameWarningMessageView::ShowGameWarningLocalizedMessage(CARD_UPGRADE_ERROR_NO_UPGRADE_AVAILABLE,
                                                                    GameWarningMessageType::Normal);
    } else if (!ownedCard.IsUpgradable()) {
        if (SystemManager::IsPlayingWaterPark())
            Wallet::GotoShop(ShopCategoryEnum::Fame, REDIRECT_DESCRIPTION_FAME, REDIRECT_TITLE_FAME);
        else
            Wallet::GotoShopForCard(ownedCard.entityData, PARK_EXPANSION_ERROR_NOT_ENOUGH_CARD_UPGRADE,
                                    PARK_EXPANSION_ERROR_NOT_ENOUGH_CARD_UPGRADE_TITLE);
    }
}

// ---- How many may stand in the park

OwnedCard::Limits OwnedCard::GetPlacingLimitations(int32_t forLevel) const {
    return GetPlacingLimitations(forLevel < 1 ? level : forLevel, entityData.get());
}
OwnedCard::Limits OwnedCard::GetPlacingLimitations(int32_t cardLevel, const BaseCardData* card) {
    const std::vector<int32_t>* limits = GetPlacingLimitationArray(card);
    if (!limits || limits->empty()) return {0, 0};
    auto last = static_cast<int32_t>(limits->size()) - 1;
    if (const int32_t levels = card->GetLevelAmount(); levels >= 1) last = std::min(levels - 1, last);
    const int32_t index = std::clamp(cardLevel - 1, 0, last);
    return {(*limits)[static_cast<size_t>(index)], (*limits)[static_cast<size_t>(last)]};
}
int32_t OwnedCard::GetNumberOfPlacementLimitationsLevel(const BaseCardData* card) {
    const std::vector<int32_t>* limits = GetPlacingLimitationArray(card);
    return limits ? static_cast<int32_t>(limits->size()) : 0;
}
const std::vector<int32_t>* OwnedCard::GetPlacingLimitationArray(const BaseCardData* card) {
    return card ? card->PlacingLimitation() : nullptr;
}
int32_t OwnedCard::GetPlacingNumber() const { return ParkEntity::CountPlaced(*entityData); }

bool OwnedCard::IsCardPlaced() const { return GetPlacingNumber() > 0; }
bool OwnedCard::IsJustReceived() const {
    if (IsCardPlaced()) return false;
    const engine::Ref<OwnedCard>& own = entityData->ownedCard;
    return !own || (own->amount == amount && own->level == LEVEL_VALUE_INITIAL);
}
bool OwnedCard::IsNewCard() const {
    if (!entityData->achievementUnlock.empty() && !AchievementManager::IsAtLastTier(entityData->achievementUnlock)) return false;
    if (entityData->cardType == CardTypeEnum::Color || entityData->cardType == CardTypeEnum::Skin) return false;
    const BaseCardData* card = entityData.get();
    if (dynamic_cast<const BlueprintCoasterData*>(card) || dynamic_cast<const BaseCoasterPartData*>(card) ||
        dynamic_cast<const CoasterStationData*>(card))
        return false;
    const auto* coaster = dynamic_cast<const BaseCoasterData*>(card);
    return !(coaster && coaster->IsCoasterIncompleted()) && !IsCardPlaced();
}

}  // namespace Kelvane::Orvo
