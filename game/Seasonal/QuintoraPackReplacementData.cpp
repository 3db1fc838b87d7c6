/*
 * Reads the rows of replaced packs and turns their day list from text into numbers once a row is
 * read.
 */
#include "game/Seasonal/QuintoraPackReplacementData.h"

#include "engine/core/Numbers.h"
#include "engine/records/Enum.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/DateUtils.h"

REFLECT_ENUM(Kelvane::Orvo::QuintoraWeekEnum, None, QuintoraWeek1, QuintoraWeek2, QuintoraWeek3, QuintoraWeek4)

namespace Kelvane::Orvo {

REFLECT(QuintoraPackReplacementData, pack, week, activeDaysString)
REFLECT_ROW(QuintoraPackReplacementData, .table = "QuintoraPackReplacement", .zeroWhenMissing = true)

void QuintoraPackReplacementData::AfterRead() {
    activeDays.clear();
    // A list that fails is logged and the row stays; "1,2,5" gives 1, 2 and 5.
    if (!DateUtils::TryParseList(activeDaysString, activeDays, &engine::ParseNumber<uint32_t>))
        DebugTools::LogError("Failed to parse activeDays for week {0}", engine::ToText(week));
}

}  // namespace Kelvane::Orvo
