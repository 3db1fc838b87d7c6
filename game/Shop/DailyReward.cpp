#include "game/Shop/DailyReward.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::DailyReward, freePack, vipFreePack, counter)
REFLECT_OPERATIONS(Kelvane::Orvo::DailyReward, UI_DailyRewardButton)

namespace Kelvane::Orvo {

bool DailyReward::IsFreeCardPackUnlocked() {
    NOT_BUILT_YET("");
    return false;
}
engine::TimeSpan DailyReward::GetNextRewardTimeSpan() {
    NOT_BUILT_YET("");
    return {};
}
void DailyReward::UI_DailyRewardButton() { NOT_BUILT_YET(""); }
void DailyReward::OnEnabled() { NOT_BUILT_YET(""); }
void DailyReward::Show() { NOT_BUILT_YET(""); }
void DailyReward::GivePack() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
