#include "game/DebugTools/DebugPanel.h"

#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(DebugPanel, buildInfo, frameTime, search, cheats)
REFLECT_BASE(DebugPanel, BaseView)
REFLECT_OPERATIONS(DebugPanel, UI_CloseView)

void DebugPanel::TransitionIn() { NOT_BUILT_YET(""); }
void DebugPanel::OnUpdate() { NOT_BUILT_YET(""); }
void DebugPanel::ShowCheats(std::string_view) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
