#include "game/ParkEditor/ParkEditor.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool ParkEditor::IsReloadingOrQuitting() const { return false; }
ParkState ParkEditor::GetParkState() {
    NOT_BUILT_YET("the park editor: none is open");
    return ParkState::None;
}

}  // namespace Kelvane::Orvo
