#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Core/Time/DateUtils.h"

namespace Kelvane::Orvo {

// A pop-up shows until the pack is bought, or also afterwards.
struct DynamicPopupAlreadyBoughtConditionData {
    REFLECTED;
    int32_t alreadyBoughtConditionID = 0;
    bool showIfAlreadyBought = false;
    std::string packIdToBuy;
};

// A pop-up shows in these periods: "01/12/2023-31/12/2023,...". One that can't be read takes all others with it.
struct DynamicPopupDateConditionData {
    REFLECTED;
    int32_t dateConditionID = 0;
    std::string activityPeriods;
    std::vector<DateUtils::DateInterval> activeIntervals;

    void AfterRead();
};

}  // namespace Kelvane::Orvo
