#include "game/DailyLogin/DailyLoginButton.h"

#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

REFLECT(DailyLoginButton, redBadge)

void DailyLoginButton::RefreshRedBadge() { NOT_BUILT_YET(""); }
void DailyLoginButton::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void DailyLoginButton::OnEnabled() { NOT_BUILT_YET(""); }
void DailyLoginButton::OnDisabled() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
