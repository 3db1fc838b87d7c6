#pragma once
#include <cstdint>
#include <optional>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// The weekends and days on which rewards count double, as its table has them. The mall's fifth card is for sale then.
class DoubleReward final : public engine::Object, public Manager<DoubleReward> {
public:
    bool IsDoubleReward(engine::DateTime time) const;
    bool IsWeekend(engine::DateTime time) const;  // the period that runs then comes each week, so texts call it a weekend
    // The beginning or the end of the period that runs then, or else of the next one. None when the table has none.
    std::optional<engine::DateTime> TryGetDoubleRewardDateTime(engine::DateTime time, bool isStartingDateDesired) const;
    int32_t RedWarningHours() const;  // so many before its end countdowns turn red
};

}  // namespace Kelvane::Orvo
