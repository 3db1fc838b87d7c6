#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

enum class TriggerConditionEnum : int32_t;

// How the game's number stands to the table's.
enum class EqualityOperatorsEnum : int32_t { None, Equal, Different, GreaterThan, GreaterOrEqualThan, LessThan, LessOrEqualThan };

// The pack that is offered at a moment of the game, and the pop-up that shows it.
struct IAPTriggerPopup {
    REFLECTED;
    std::string ID, TriggerConditionID, popupName, packID;
    std::vector<int32_t> conditionID;  // read from the text "3,7"

    void AfterRead();
};

// A number of the game that such an offer waits for.
struct TriggerCondition {
    REFLECTED;
    int32_t ID = 0;
    TriggerConditionEnum condition{};
    int32_t value = 0;
    EqualityOperatorsEnum equalityOperator{};
};

// Knows at which moments the shop may offer which pack.
class IAPTriggerManager {
public:
    static constexpr const char* MISSING_GOLD = "MISSING_GOLD_IAP";        // the player can't pay for something
    static constexpr const char* COASTER_EDITION = "COASTER_EDITION_IAP";  // a finished coaster is left
    static constexpr const char* MISSED_SEASON = "MISSED_SEASON";          // the build menu is closed

    // All of them, the pack is not offered already, and no lesson runs.
    static bool AreTriggerConditionsMet(const std::string& triggerID);
    // False when nothing can be shown now: whoever asks goes on without the offer.
    static bool DisplayPurchasePopup(const std::string& triggerID);
    static void CountMissingCoins();  // one more time in this run, for the offers that wait for it
};

}  // namespace Kelvane::Orvo
