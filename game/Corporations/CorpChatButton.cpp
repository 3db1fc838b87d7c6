#include "game/Corporations/CorpChatButton.h"

#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

REFLECT(CorpChatButton, badgeComponent)
REFLECT_OPERATIONS(CorpChatButton, UI_OpenCorpSideView)

void CorpChatButton::UI_OpenCorpSideView() { NOT_BUILT_YET(""); }
void CorpChatButton::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void CorpChatButton::OnCreated() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
