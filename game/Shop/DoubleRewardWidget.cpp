/*
 * Fills in the title and the countdown of the double-reward period when its object is enabled, and
 * switches the object off when rewards aren't double or the countdown ends.
 */
#include "game/Shop/DoubleRewardWidget.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Shop/DoubleReward.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::DoubleRewardWidget, titleText, endsIn)

namespace Kelvane::Orvo {

void DoubleRewardWidget::OnEnabled() {
    // One time for all the questions below, so that they speak of the same period.
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const DoubleReward* const rewards = DoubleReward::Instance();
    if (!rewards || !rewards->IsDoubleReward(now)) return Host().SetActive(false);
    const bool isWeekend = rewards->IsWeekend(now);
    SetText(titleText, Localized(isWeekend ? "double_reward__weekend" : "double_reward__day"));
    // IsDoubleReward held, so this is the end of the running period.
    const auto end = rewards->TryGetDoubleRewardDateTime(now, false);
    SetShown(endsIn, end.has_value());
    if (!endsIn || !end) return;
    endsIn->onOver.Add({this, [this] { Host().SetActive(false); }});
    endsIn->CountTo(*end);
}

}  // namespace Kelvane::Orvo
