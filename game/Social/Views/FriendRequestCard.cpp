#include "game/Social/Views/FriendRequestCard.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(FriendRequestCard, bottomText, acceptButton, rejectButton, deleteButton)
REFLECT_BASE(FriendRequestCard, PlayerRow)
REFLECT_OPERATIONS(FriendRequestCard, UI_Accept, UI_Reject, UI_Delete)

void FriendRequestCard::Show(const FriendRequestInfoItem&, RequestType) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
