#include "game/Social/Views/SocialView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/Social/SignIn/SignInPanel.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(SocialView, categoryButtons, people, requests, leaderboard, noPeople, emptyText, playfabIDText, copyCodeButton, addFriendButton,
        friendsLimit, giftingLimit, giftBoost, networkPanel)
REFLECT_BASE(SocialView, QuestionView)
REFLECT_OPERATIONS(SocialView, UI_OnFilterSelected, UI_CopyPlayfabIDToClipboardButtonTapped)

void SocialView::Show(SocialViewFilters) { NOT_BUILT_YET(""); }
void SocialView::TransitionIn() { NOT_BUILT_YET(""); }
void SocialView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void SocialView::ViewGainedFocus() { NOT_BUILT_YET(""); }
void SocialView::UI_OnFilterSelected(SocialViewFilters) { NOT_BUILT_YET(""); }
void SocialView::UI_CopyPlayfabIDToClipboardButtonTapped() { NOT_BUILT_YET(""); }
void SocialView::OnStarted() { NOT_BUILT_YET(""); }
std::string SocialView::WhyClosed(SocialViewFilters) {
    NOT_BUILT_YET("");
    return {};
}
void SocialView::Refresh() { NOT_BUILT_YET(""); }
void SocialView::ShowPeople(std::vector<std::string>) { NOT_BUILT_YET(""); }
void SocialView::ShowRequests() { NOT_BUILT_YET(""); }
void SocialView::ShowLeaderboard(SocialViewFilters) { NOT_BUILT_YET(""); }
void SocialView::OpenFriend(SocialFriendData&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
