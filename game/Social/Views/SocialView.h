#pragma once
#include <string>
#include <vector>

#include "game/Loading/QuestionView.h"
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
class SocialFriendData;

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
    void Refresh();                                       // the lists have changed
    void ShowPeople(std::vector<std::string> playerIds);  // by the value of their parks
    void ShowRequests();
    void ShowLeaderboard(SocialViewFilters tab);
    void OpenFriend(SocialFriendData& row);

    std::vector<CategoryButton*> categoryButtons;  // in the order of SocialViewFilters
    // ---- What a tab shows
    RowList* people = nullptr;    // of SocialFriendData: friends or members
    RowList* requests = nullptr;  // of FriendRequestCard
    LeaderboardList* leaderboard = nullptr;
    engine::SceneObject* noPeople = nullptr;  // an empty tab
    engine::Label* emptyText = nullptr;       // what the player can do about that

    // ---- Beside it
    engine::Label* playfabIDText = nullptr;  // the player's own code
    engine::Button *copyCodeButton = nullptr, *addFriendButton = nullptr;
    engine::Label *friendsLimit = nullptr, *giftingLimit = nullptr;
    engine::SceneObject* giftBoost = nullptr;  // in the season whose gifts hold more
    SignInPanel* networkPanel = nullptr;

    SocialViewFilters currentSelectedFilter = SocialViewFilters::FriendCodeFriends;
};

VIEW_ID(SocialView)

}  // namespace Kelvane::Orvo
