#include "game/Shop/DoubleRewardWidget.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::DoubleRewardWidget, titleText, message, endsIn)

namespace Kelvane::Orvo {

void DoubleRewardWidget::OnEnabled() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
