#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/Core/Time/DateUtils.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"

// What has to be true of the player for a pop-up to come. Each kind of test has a table of its own, and its row says whether it is met now.
namespace Kelvane::Orvo {

class IGameDataProvider;

// The tests of a pop-up. All of its group must be met; a pop-up without a row never comes by itself.
struct DynamicPopupConditionData {
    REFLECTED;
    std::string popupID;  // its name
    int32_t andConditionID = 0;
};

// A group of tests: the row of each kind, or -1.
struct DynamicPopupAndConditionData {
    REFLECTED;
    int32_t andConditionID = 0;
    int32_t playerLevelConditionID = -1, playerCoinsConditionID = -1, playerTicketsConditionID = -1, cardLevelConditionID = -1;
    int32_t vipConditionID = -1, playerMoneySpentConditionID = -1, scenarioAccessConditionID = -1, dateConditionID = -1;
    int32_t seasonConditionID = -1, seasonPassConditionID = -1, alreadyBoughtConditionID = -1, dayCountConditionID = -1;
    int32_t madeInAppPurchaseConditionID = -1, watchAnAdConditionID = -1, popupShownConditionID = -1, isFeatureActiveConditionID = -1;
    int32_t playerCountriesConditionID = -1, contextualOffersSeenConditionID = -1;
};

struct DynamicPopupPlayerLevelConditionData {
    REFLECTED;
    int32_t playerLevelConditionID = 0;
    OperatorTypeEnum operatorType{};
    int32_t level = 0;
    bool IsMet() const;
};

struct DynamicPopupPlayerCoinsConditionData {
    REFLECTED;
    int32_t playerCoinsConditionID = 0;
    OperatorTypeEnum operatorType{};
    int32_t amount = 0;
    bool IsMet() const;
};

struct DynamicPopupPlayerTicketsConditionData {
    REFLECTED;
    int32_t playerTicketsConditionID = 0;
    OperatorTypeEnum operatorType{};
    int32_t amount = 0;
    bool IsMet() const;
};

struct DynamicPopupCardLevelConditionData {
    REFLECTED;
    int32_t cardLevelConditionID = 0;
    std::string cardName;
    OperatorTypeEnum operatorType{};
    int32_t level = 0;  // of a card that the player owns
    bool IsMet() const;
};

struct DynamicPopupVIPConditionData {
    REFLECTED;
    int32_t vipConditionID = 0;
    bool vipStatus = false;
    bool IsMet() const;
};

struct DynamicPopupPlayerMoneySpentConditionData {
    REFLECTED;
    int32_t playerMoneySpentConditionID = 0;
    OperatorTypeEnum operatorType{};
    int32_t amount = 0;  // in whole dollars, rounded up
    bool IsMet() const;
};

struct DynamicPopupScenarioAccessConditionData {
    REFLECTED;
    int32_t scenarioAccessConditionID = 0;
    std::string scenarioName;  // always met: nobody asks which scenario
    bool IsMet() const;
};

// In these periods: "01/12/2023-31/12/2023,...". One that can't be read takes all others with it.
struct DynamicPopupDateConditionData {
    REFLECTED;
    int32_t dateConditionID = 0;
    std::string activityPeriods;
    std::vector<DateUtils::DateInterval> activeIntervals;

    void AfterRead();
    bool IsMet() const;
};

struct DynamicPopupSeasonConditionData {
    REFLECTED;
    int32_t seasonConditionID = 0;
    FilterEnum season{};
    bool IsMet() const;
};

struct DynamicPopupSeasonPassConditionData {
    REFLECTED;
    int32_t seasonPassConditionID = 0;
    bool seasonPassStatus = false;
    bool IsMet() const;
};

// Until the pack is bought, or also afterwards.
struct DynamicPopupAlreadyBoughtConditionData {
    REFLECTED;
    int32_t alreadyBoughtConditionID = 0;
    bool showIfAlreadyBought = false;
    std::string packIdToBuy;
    bool IsMet() const;
};

struct DynamicPopupPlayedDaysMinimumCount {
    REFLECTED;
    int32_t dayCountConditionID = 0;
    int32_t minimumDayCount = 0;
    bool IsMet() const;
};

struct DynamicPopupHasMadeInAppPurchaseCondition {
    REFLECTED;
    int32_t madeInAppPurchaseConditionID = 0;
    bool hasMadeInAppPurchase = false;
    bool IsMet() const;
};

struct DynamicPopupHasWatchedAdCondition {
    REFLECTED;
    int32_t watchAnAdConditionID = 0;
    bool hasWatchedAd = false;
    bool IsMet() const;
};

struct DynamicPopupHasPopupShownCondition {
    REFLECTED;
    int32_t popupShownConditionID = 0;
    bool wasPopupShown = false;
    std::string popupName;  // ever
    bool IsMet() const;
};

struct FeatureStatesCondition {
    REFLECTED;
    int32_t isFeatureActiveConditionID = 0;
    FeatureEnum feature{};
    bool IsMet() const;
};

struct DynamicPopupPlayerCountryCondition {
    REFLECTED;
    int32_t playerCountriesConditionID = 0;
    std::string countryCodes;  // "CA, US"
    bool IsMet() const;
};

struct DynamicPopupContextualOffersSeenData {
    REFLECTED;
    int32_t contextualOffersSeenConditionID = 0;
    OperatorTypeEnum operatorType{};
    int32_t amount = 0;  // in this run
    bool IsMet() const;
};

// Whether the player is one for whom the pop-up was made. An id that no row has fails, with an error line.
bool ArePopupConditionsMet(const std::string& popupName, IGameDataProvider& tables);

}  // namespace Kelvane::Orvo
