/*
 * Rewrites a text on each update with the formatted time left until the end date, as long as both
 * the text and the localization are there.
 */
#include "game/Core/Time/CountDownDateTime.h"

#include "game/Core/Time/DateUtils.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {

REFLECT(CountDownDateTime, textCountDown, localizationKey)

void CountDownDateTime::OnUpdate() {
    const Localization* localization = Localization::Instance();
    if (!textCountDown || !localization) return;
    // The time left turns negative after the date, so 5 seconds past it still shows as 0.
    const double secondsLeft = std::max(0.0, DateUtils::GetTimeLeftTillDate(dateTimeEnd).TotalSeconds());
    textCountDown->SetText(localization->GetFormatted(localizationKey, localization->StringFormatSeconds(secondsLeft)));
}

}  // namespace Kelvane::Orvo
