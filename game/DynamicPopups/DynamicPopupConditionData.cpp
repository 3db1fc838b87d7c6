#include "game/DynamicPopups/DynamicPopupConditionData.h"

#include "game/Core/DebugTools.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(DynamicPopupConditionData, popupID, andConditionID)
REFLECT_ROW(DynamicPopupConditionData, .table = "JSONFileDynamicPopups/Conditions/PopUpConditions")
REFLECT(DynamicPopupAndConditionData, andConditionID, playerLevelConditionID, playerCoinsConditionID, playerTicketsConditionID,
        cardLevelConditionID, vipConditionID, playerMoneySpentConditionID, scenarioAccessConditionID, dateConditionID, seasonConditionID,
        seasonPassConditionID, alreadyBoughtConditionID, dayCountConditionID, madeInAppPurchaseConditionID, watchAnAdConditionID,
        popupShownConditionID, isFeatureActiveConditionID, playerCountriesConditionID, contextualOffersSeenConditionID)
REFLECT_ROW(DynamicPopupAndConditionData, .table = "JSONFileDynamicPopups/Conditions/PopUpAndConditions")

REFLECT(DynamicPopupPlayerLevelConditionData, playerLevelConditionID, operatorType, level)
REFLECT_ROW(DynamicPopupPlayerLevelConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerLevelCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupPlayerCoinsConditionData, playerCoinsConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupPlayerCoinsConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerCoinsCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupPlayerTicketsConditionData, playerTicketsConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupPlayerTicketsConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerTicketsCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupCardLevelConditionData, cardLevelConditionID, cardName, operatorType, level)
REFLECT_ROW(DynamicPopupCardLevelConditionData, .table = "JSONFileDynamicPopups/Conditions/CardLevelCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupVIPConditionData, vipConditionID, vipStatus)
REFLECT_ROW(DynamicPopupVIPConditionData, .table = "JSONFileDynamicPopups/Conditions/VIPCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupPlayerMoneySpentConditionData, playerMoneySpentConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupPlayerMoneySpentConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerMoneySpentCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupScenarioAccessConditionData, scenarioAccessConditionID, scenarioName)
REFLECT_ROW(DynamicPopupScenarioAccessConditionData, .table = "JSONFileDynamicPopups/Conditions/ScenarioAccessCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupDateConditionData, dateConditionID, activityPeriods)
REFLECT_ROW(DynamicPopupDateConditionData, .table = "JSONFileDynamicPopups/Conditions/DateCondition")
REFLECT(DynamicPopupSeasonConditionData, seasonConditionID, season)
REFLECT_ROW(DynamicPopupSeasonConditionData, .table = "JSONFileDynamicPopups/Conditions/SeasonCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupSeasonPassConditionData, seasonPassConditionID, seasonPassStatus)
REFLECT_ROW(DynamicPopupSeasonPassConditionData, .table = "JSONFileDynamicPopups/Conditions/SeasonPassCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupAlreadyBoughtConditionData, alreadyBoughtConditionID, showIfAlreadyBought, packIdToBuy)
REFLECT_ROW(DynamicPopupAlreadyBoughtConditionData, .table = "JSONFileDynamicPopups/Conditions/AlreadyBoughtCondition")
REFLECT(DynamicPopupPlayedDaysMinimumCount, dayCountConditionID, minimumDayCount)
REFLECT_ROW(DynamicPopupPlayedDaysMinimumCount, .table = "JSONFileDynamicPopups/Conditions/DayCountCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupHasMadeInAppPurchaseCondition, madeInAppPurchaseConditionID, hasMadeInAppPurchase)
REFLECT_ROW(DynamicPopupHasMadeInAppPurchaseCondition, .table = "JSONFileDynamicPopups/Conditions/MadeInAppPurchaseCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupHasWatchedAdCondition, watchAnAdConditionID, hasWatchedAd)
REFLECT_ROW(DynamicPopupHasWatchedAdCondition, .table = "JSONFileDynamicPopups/Conditions/WatchAnAdCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupHasPopupShownCondition, popupShownConditionID, wasPopupShown, popupName)
REFLECT_ROW(DynamicPopupHasPopupShownCondition, .table = "JSONFileDynamicPopups/Conditions/PopupShownCondition", .zeroWhenMissing = true)
REFLECT(FeatureStatesCondition, isFeatureActiveConditionID, feature)
REFLECT_ROW(FeatureStatesCondition, .table = "JSONFileDynamicPopups/Conditions/FeatureStatesPopupCondition")
REFLECT(DynamicPopupPlayerCountryCondition, playerCountriesConditionID, countryCodes)
REFLECT_ROW(DynamicPopupPlayerCountryCondition, .table = "JSONFileDynamicPopups/Conditions/PlayerCountryCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupContextualOffersSeenData, contextualOffersSeenConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupContextualOffersSeenData, .table = "JSONFileDynamicPopups/Conditions/ContextualOffersSeenCondition",
            .zeroWhenMissing = true)

void DynamicPopupDateConditionData::AfterRead() {
    activeIntervals.clear();
    if (DateUtils::TryParseDateIntervalList(activityPeriods, activeIntervals)) return;
    DebugTools::LogError("Errors occurred, cleared ALL activityPeriods for condition ID {0}", dateConditionID);
    activeIntervals.clear();
}

bool DynamicPopupPlayerLevelConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupPlayerCoinsConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupPlayerTicketsConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupCardLevelConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupVIPConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupPlayerMoneySpentConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupScenarioAccessConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupDateConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupSeasonConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupSeasonPassConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupAlreadyBoughtConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupPlayedDaysMinimumCount::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupHasMadeInAppPurchaseCondition::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupHasWatchedAdCondition::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupHasPopupShownCondition::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool FeatureStatesCondition::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupPlayerCountryCondition::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool DynamicPopupContextualOffersSeenData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

bool ArePopupConditionsMet(const std::string&, IGameDataProvider&) {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
