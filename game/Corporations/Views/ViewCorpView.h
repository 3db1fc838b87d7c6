#pragma once
#include <string>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class CategoryButton;
class CorpCardDonations;
class CorpChat;
class CorpInvitationsPanel;
class CorpPlayerRow;
class RowList;
class ViewCorpInfo;

// A corporation's page. It loads what it shows by itself. The player's own has all tabs, and follows each change; of others there are the
// first two and the button to join.
class ViewCorpView final : public CorpView, public IEventObserver {
public:
    REFLECTED;
    struct Opening {
        std::string groupId;
        CorpTab tab = CorpTab::Information;
        CorpCardRequest request;  // with a card: it is asked for at once
        bool operator==(const Opening&) const = default;
    };
    static void Show(const Opening& opening);
    static void AddOnTop(const std::string& groupId);  // of a list that stays open

    using CorpView::TransitionIn;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;                           // an Opening
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // how much waits behind a tab

    void UI_SelectTab(CorpTab tab);
    void UI_EditCorp();
    void UI_InvitePlayer();
    void UI_JoinCorp();
    void UI_Leave();

private:
    void OnLoaded(const CorporationPointer& loaded);
    void FollowOwn();  // the manager's has changed
    void Refresh();
    void ShowMembers();
    void ShowButtons();
    void ShowCount(CorpTab which, int32_t count);
    void TellLessons() const;  // which tab the player sees
    void OpenMemberCard(CorpPlayerRow& row);
    void Leave();
    MaybeRefused WhyNotJoin() const;
    bool IsOwn() const;
    bool IsShown(CorpTab which) const;

    // The tabs and their panels, in the order of CorpTab
    std::vector<CategoryButton*> tabButtons;
    ViewCorpInfo* information = nullptr;
    RowList* members = nullptr;
    CorpChat* chat = nullptr;
    CorpCardDonations* donations = nullptr;
    CorpInvitationsPanel* invitations = nullptr;
    // Each is shown to whom it may concern
    engine::Button *btnEditCorp = nullptr, *btnInviteMembers = nullptr, *btnLeaveCorp = nullptr, *btnJoin = nullptr;

    Opening opening;
    CorporationPointer corporation;  // none until it is loaded
    CorpTab tab = CorpTab::Information;
    bool hasPendingApplication = false;
};

VIEW_ID(ViewCorpView)

}  // namespace Kelvane::Orvo
