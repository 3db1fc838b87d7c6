/*
 * Decides whether an offer may be made at a moment of the game, and makes it. A trigger's row
 * names a pack, a pop-up and the ids of its conditions, each of which compares a live number with
 * the table's. Testing and showing are separate: DisplayPurchasePopup does not look at the
 * conditions, so a caller has to ask AreTriggerConditionsMet before. Showing works back on later
 * answers, through the active offer and the count of times shown.
 */
#include "game/Shop/IAPTriggerManager.h"

#include <algorithm>
#include <map>
#include <optional>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/Manager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTypes.h"
#include "game/ViewManager/ViewManager.h"

REFLECT_ENUM(Kelvane::Orvo::EqualityOperatorsEnum, None, Equal, Different, GreaterThan, GreaterOrEqualThan, LessThan, LessOrEqualThan)
REFLECT(Kelvane::Orvo::IAPTriggerPopup, ID, TriggerConditionID, popupName, packID)
REFLECT_ROW(Kelvane::Orvo::IAPTriggerPopup, .table = "IAPTriggerPopup")
REFLECT(Kelvane::Orvo::TriggerCondition, ID, condition, value, equalityOperator)
REFLECT_ROW(Kelvane::Orvo::TriggerCondition, .table = "TriggerCondition")

namespace Kelvane::Orvo {

// What has happened to this player since the login.
struct OfferCounts final : engine::Object, ManagerOnDemand<OfferCounts, Lifetime::Login> {
    int32_t missingCoins = 0;
    std::map<std::string, int32_t> shown;  // by trigger
};
void IAPTriggerManager::CountMissingCoins() { ++OfferCounts::Instance().missingCoins; }

void IAPTriggerPopup::AfterRead() {
    // Cleared first, so that a row that is read again doesn't keep its old ids. The text "3,7"
    // gives 3 and 7.
    conditionID.clear();
    DateUtils::TryParseList(TriggerConditionID, conditionID, &engine::ParseNumber<int32_t>);
}

// None where nothing counts it now. Offers that wait for such a number are not made.
static std::optional<int32_t> GetLiveValue(TriggerConditionEnum condition, const std::string& triggerID) {
    switch (condition) {
        case TriggerConditionEnum::CoasterEditionAmount:
            // The count is taken only while the builder's screen is active. Elsewhere the
            // condition fails, whatever its operator.
            if (!ViewManager::Instance().IsActiveView(View::CoasterBuilderHUDView)) return std::nullopt;
            return CoasterBuildingView::CoasterEditionCount();
        case TriggerConditionEnum::MaxAccountAge:
            return Account::Instance()->GetAccountAgeDays();
        case TriggerConditionEnum::MaxPlayerLevel:
            return Account::GetPlayerLevel();
        case TriggerConditionEnum::ShowMissingCoinAmount:
            return OfferCounts::Instance().missingCoins;
        case TriggerConditionEnum::SeasonCardAmount:
            if (!CardInventory::HasInstance()) return std::nullopt;
            return CardInventory::Instance()->GetNumberOfLastSeasonCard();
        case TriggerConditionEnum::DisplayedPopupAmount:
            // A trigger that was not shown yet is entered here with 0, so a condition of LessThan
            // 2 holds at 0 and 1 and fails after the second showing.
            return OfferCounts::Instance().shown[triggerID];
        case TriggerConditionEnum::DistanceFromSummerInDays:
            return SeasonalManager::Instance()->Calendar().DistanceInDays(FilterEnum::Summer, TimeManager::Instance().GetDateTime());
        default:
            return std::nullopt;
    }
}

static bool IsMet(const TriggerCondition& condition, const std::string& triggerID) {
    const auto live = GetLiveValue(condition.condition, triggerID);
    // A number that isn't known is not taken for 0: it fails every comparison, Different too.
    if (!live) return false;
    switch (condition.equalityOperator) {
        case EqualityOperatorsEnum::Equal:
            return *live == condition.value;
        case EqualityOperatorsEnum::Different:
            return *live != condition.value;
        case EqualityOperatorsEnum::GreaterThan:
            return *live > condition.value;
        case EqualityOperatorsEnum::GreaterOrEqualThan:
            return *live >= condition.value;
        case EqualityOperatorsEnum::LessThan:
            return *live < condition.value;
        case EqualityOperatorsEnum::LessOrEqualThan:
            return *live <= condition.value;
        default:
            // None ends here, which is also what a condition holds when its operator was never
            // set. The offer is held back and the log names its trigger.
            DebugTools::LogError("The offer {0} compares by {1}, which is no comparison", triggerID,
                                 engine::ToText(condition.equalityOperator));
            return false;
    }
}

bool IAPTriggerManager::AreTriggerConditionsMet(const std::string& triggerID) {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    const auto triggers = tables.GetInstances<IAPTriggerPopup>();
    const auto trigger = std::ranges::find(triggers, triggerID, &IAPTriggerPopup::ID);
    // An unknown trigger counts as not met. That is tested first, because the end iterator has no
    // packID to read.
    if (trigger == triggers.end() || Account::Instance()->IsOfferActive(trigger->packID)) return false;
    // Goes over the whole table of conditions and lets those pass that the trigger doesn't list.
    // With the ids 3 and 7, conditions 3 and 7 must both hold and the rest don't matter. A trigger
    // without ids is held back by none.
    return std::ranges::all_of(tables.GetInstances<TriggerCondition>(), [&](const TriggerCondition& condition) {
        return std::ranges::find(trigger->conditionID, condition.ID) == trigger->conditionID.end() || IsMet(condition, triggerID);
    });
}

bool IAPTriggerManager::DisplayPurchasePopup(const std::string& triggerID) {
    const auto triggers = SystemManager::Instance()->StaticGameDataProvider().GetInstances<IAPTriggerPopup>();
    const auto trigger = std::ranges::find(triggers, triggerID, &IAPTriggerPopup::ID);
    DynamicPopupSystem* const popups = DynamicPopupSystem::Instance();
    // These checks come before anything is changed, so a false from here has begun no offer and
    // counted nothing.
    if (trigger == triggers.end() || !popups || !Shop::HasInstance() || !popups->GetPopupInfo(trigger->popupName)) return false;
    // A pack that the shop doesn't know begins no offer, yet its pop-up is still requested.
    if (Shop::GetShopPackOfId(trigger->packID)) {
        Shop::Instance()->Offers().Begin(trigger->packID);
        Account::Instance()->AddActiveOffer(trigger->packID);  // it is not triggered again
    }
    // Conditions of DisplayedPopupAmount read this number the next time.
    ++OfferCounts::Instance().shown[triggerID];
    return popups->RequestDynamicPopup({.popupName = trigger->popupName});
}

}  // namespace Kelvane::Orvo
