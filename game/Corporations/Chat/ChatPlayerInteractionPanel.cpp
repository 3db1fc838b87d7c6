#include "game/Corporations/Chat/ChatPlayerInteractionPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(ChatPlayerInteractionPanel, interactionPanel, viewProfileButton, visitButton)
REFLECT_OPERATIONS(ChatPlayerInteractionPanel, UI_ViewProfile, UI_VisitFriend)

void ChatPlayerInteractionPanel::Toggle(const std::string&, const engine::Vector3&) { NOT_BUILT_YET(""); }
void ChatPlayerInteractionPanel::Hide() { NOT_BUILT_YET(""); }
void ChatPlayerInteractionPanel::UI_ViewProfile() { NOT_BUILT_YET(""); }
void ChatPlayerInteractionPanel::UI_VisitFriend() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
