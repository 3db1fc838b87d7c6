#include "game/Social/Views/AddFriendCodeDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/Backend/UserDataCache.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/Social/Views/FriendRequestCard.h"
#include "game/Social/Views/SocialView.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

REFLECT(AddFriendCodeDialogView, inputText, sendButton)
REFLECT_BASE(AddFriendCodeDialogView, QuestionView)
REFLECT_OPERATIONS(AddFriendCodeDialogView, UI_SendFriendRequestButtonTapped)

void AddFriendCodeDialogView::UI_SendFriendRequestButtonTapped() {
    const auto sent = [this] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__social__friends_code__confirmation", GameWarningMessageType::Normal);
        UI_CloseView();
    };
    Friends::Instance()->Add(PlayfabIDTools::GetCleanPlayfabID(inputText->GetText()),
                             Ask<void, FriendCodeErrors>({this, sent}, &FriendRefusals::Show));
}

void AddFriendCodeDialogView::OnStarted() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
