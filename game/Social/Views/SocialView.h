#pragma once
#include <map>
#include <string>
#include <vector>

#include "game/Loading/QuestionView.h"
#include "game/Social/Friends/FriendRecords.h"
#include "game/Social/Friends/ParkRanking.h"
#include "game/Social/SocialTypes.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class CategoryButton;
class FriendRequestCard;
class LeaderboardList;
class RowList;
class SignInPanel;

// The players around this one: friends, requests, the best parks, and the members of the corporation. A tab that has nothing for the player
// now looks grey, and its press says why.
class SocialView final : public QuestionView {
public:
    REFLECTED;
    static void Show(SocialViewFilters tab = SocialViewFilters::FriendCodeFriends);
    using QuestionView::TransitionIn;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;  // the tab
    void ViewGainedFocus() override;                     // a gift may have been sent meanwhile

    void UI_OnFilterSelected(SocialViewFilters tab);
    void UI_CopyPlayfabIDToClipboardButtonTapped();

private:
    void OnStarted() override;
    static std::string WhyClosed(SocialViewFilters tab);  // a text key; empty: it is open
    static bool IsRanking(SocialViewFilters tab) {
        return tab == SocialViewFilters::GlobalLeaderboard || tab == SocialViewFilters::LocalLeaderboard;
    }
    void Select(SocialViewFilters tab);
    void Refresh();  // the lists have changed
    void ShowTabs();
    void ShowOwnNumbers();
    void ShowPeople(std::vector<std::string> playerIds, const char* textForNone);  // by the value of their parks
    void ShowRequests();
    void ShowLeaderboard(SocialViewFilters tab);
    FriendReply Answer(const char* message, const FriendRequestCard& card);  // to a request, and tells that it is done

    std::vector<CategoryButton*> categoryButtons;  // in the order of SocialViewFilters
    // ---- What a tab shows
    RowList* people = nullptr;    // of SocialFriendData: friends or members
    RowList* requests = nullptr;  // of FriendRequestCard
    LeaderboardList* leaderboard = nullptr;
    engine::SceneObject* aboutLevel = nullptr;  // that it tells of earlier days
    engine::SceneObject* noPeople = nullptr;    // an empty tab
    engine::Label* emptyText = nullptr;         // what the player can do about that

    // ---- Beside it
    engine::Label* playfabIDText = nullptr;  // the player's own code
    engine::Button *copyCodeButton = nullptr, *addFriendButton = nullptr;
    engine::Label *friendsLimit = nullptr, *giftingLimit = nullptr;
    std::vector<engine::SceneObject*> christmas;  // its lights and tree, and that gifts hold more
    SignInPanel* networkPanel = nullptr;

    SocialViewFilters currentSelectedFilter = SocialViewFilters::FriendCodeFriends;
    std::map<SocialViewFilters, ParkRanking::Standing> standings;  // as they were asked for
};

VIEW_ID(SocialView)

}  // namespace Kelvane::Orvo
