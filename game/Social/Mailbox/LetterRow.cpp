#include "game/Social/Mailbox/LetterRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Social/Mailbox/Letter.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(LetterRow, title, unreadMark, selectedMark, timeLeft)
REFLECT_OPERATIONS(LetterRow, UI_ViewMessage)

void LetterRow::Show(std::shared_ptr<const Letter>) { NOT_BUILT_YET(""); }
void LetterRow::SetSelected(bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
