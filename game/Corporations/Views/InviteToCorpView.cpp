#include "game/Corporations/Views/InviteToCorpView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(InviteToCorpView, inputFieldFriendCode, inviteButton, friendsPanel, friends)
REFLECT_BASE(InviteToCorpView, CorpView)
REFLECT_OPERATIONS(InviteToCorpView, UI_InviteToCorp)

void InviteToCorpView::UI_InviteToCorp() { NOT_BUILT_YET(""); }
void InviteToCorpView::OnStarted() { NOT_BUILT_YET(""); }
void InviteToCorpView::ShowFriends() { NOT_BUILT_YET(""); }
void InviteToCorpView::Invite(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
