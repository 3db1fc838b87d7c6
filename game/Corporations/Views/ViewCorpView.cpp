/*
 * Shows one corporation's page, the player's own or another's, with its tabs and the buttons that
 * the player's role allows. UpdateView stores what to open, blanks the page and gets the
 * corporation, OnLoaded takes it in, and Refresh redraws everything from the shared state: the
 * corporation, the tab and the pending application. Later changes of the player's own corporation
 * arrive through FollowOwn and counts for the badges through HandleEvent. Joining and leaving end
 * in requests whose results go to CorpUIManager.
 */
#include "game/Corporations/Views/ViewCorpView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/Chat/CorpChat.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/CorpCardDonations.h"
#include "game/Corporations/Views/ChooseNewCEOView.h"
#include "game/Corporations/Views/CorpInvitationsPanel.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/CorpPlayerRow.h"
#include "game/Corporations/Views/EditCorpView.h"
#include "game/Corporations/Views/InviteToCorpView.h"
#include "game/Corporations/Views/ViewCorpInfo.h"
#include "game/L10N/Localization.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(ViewCorpView, tabButtons, information, members, chat, donations, invitations, btnEditCorp, btnInviteMembers, btnLeaveCorp, btnJoin)
REFLECT_BASE(ViewCorpView, CorpView)
REFLECT_OPERATIONS(ViewCorpView, UI_SelectTab, UI_EditCorp, UI_InvitePlayer, UI_JoinCorp, UI_Leave)

static CorporationManager& Corporations() { return *CorporationManager::Instance(); }
static std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

// ---- Opening

void ViewCorpView::Show(const Opening& opening) {
    // A page that is already active is given the new opening instead of being requested a second
    // time.
    if (ViewManager::Instance().IsActiveView(View::ViewCorpView)) return ViewManager::Instance().UpdateView(View::ViewCorpView, opening);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ViewCorpView, .viewParameters = opening});
}
void ViewCorpView::AddOnTop(const std::string& groupId) { ViewManager::Instance().AddOrUpdateView(View::ViewCorpView, Opening{groupId}); }

void ViewCorpView::TransitionIn() {
    CorpView::TransitionIn();
    for (size_t i = 0; i < tabButtons.size(); ++i)
        if (tabButtons[i]) tabButtons[i]->SetOnSelectCategory({this, [this, i] { UI_SelectTab(static_cast<CorpTab>(i)); }});
    Corporations().onOwnChanged.Add({this, &ViewCorpView::FollowOwn});
    EventSystem::Register<CorporationEvent>(this);
}

void ViewCorpView::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const int32_t* const count = gameEvent.Need<CorporationEvent::RefreshApplications>(data)) ShowCount(CorpTab::Invitations, *count);
    if (const int32_t* const count = gameEvent.Need<CorporationEvent::RefreshUnreadMessages>(data)) ShowCount(CorpTab::Chat, *count);
}
void ViewCorpView::ShowCount(CorpTab which, int32_t count) {
    const auto index = static_cast<size_t>(which);
    // A tab without a button is passed over, so a count may come for one that the scene lacks.
    if (index < tabButtons.size() && tabButtons[index]) tabButtons[index]->UpdateRedBadgeUI(count);
}

void ViewCorpView::UpdateView(const engine::Data& data) {
    opening = data.Or(Opening());
    tab = opening.tab;
    // Cleared before the refresh, which hides the panels while there is no corporation, so the
    // previous one isn't seen during loading. The pending application is forgotten with it.
    corporation = nullptr;
    hasPendingApplication = false;
    Refresh();
    const CorporationPointer& own = Corporations().Own();
    // The player's own corporation is at hand and is shown at once, without loading.
    if (own && own->groupId == opening.groupId) return OnLoaded(own);
    CorpMembership::Load(opening.groupId, Ask<const CorporationPointer&>({this, &ViewCorpView::OnLoaded}));
}

void ViewCorpView::OnLoaded(const CorporationPointer& loaded) {
    // If A was asked for and then B, a late answer for A fails this test and leaves the page of B
    // alone.
    if (!loaded || loaded->groupId != opening.groupId) return;  // the page shows another one by now
    corporation = loaded;
    Refresh();
    TellLessons();
    if (IsShown(CorpTab::Invitations)) CorpMembership::GetApplicants({});  // tells how many there are
    if (const ChatSystem* const talk = ChatSystem::Instance()) ShowCount(CorpTab::Chat, IsOwn() ? talk->UnreadCount() : 0);
    // The request is taken out as it is passed on, so another load of the same page can't send it
    // twice.
    if (!opening.request.cardId.empty() && IsOwn() && donations) donations->Request(std::exchange(opening.request, {}));
    // Own applications matter only to somebody who could still join.
    if (Corporations().IsMember()) return;
    const auto known = [this](const std::vector<GroupApplicationData>& applications) {
        // An application to any corporation counts, not just one to the corporation shown here.
        hasPendingApplication = !applications.empty();
        Refresh();
    };
    CorpMembership::GetOwnApplications(Ask<const std::vector<GroupApplicationData>&>({this, known}));
}

// Whoever has changed it. One that the player is no longer in becomes a stranger's.
void ViewCorpView::FollowOwn() {
    if (const CorporationPointer& own = Corporations().Own(); own && own->groupId == opening.groupId) corporation = own;
    if (corporation && corporation->groupId != Corporations().playerGroupID && corporation->Find(Player())) {
        // The copy loses the player and the record itself stays as it was for whoever else holds
        // it. A page with 5 members, the player among them, goes on with 4.
        const auto others = engine::Make<Corporation>(*corporation);
        std::erase_if(others->members, [](const MemberData& member) { return member.playfabID == Player(); });
        corporation = others;
    }
    Refresh();
}

// ---- What is shown

bool ViewCorpView::IsOwn() const {
    // Both must hold: the group is the player's and the player is in its list. It is false while
    // nothing is loaded, which the callers rely on before they use the corporation.
    return corporation && corporation->groupId == Corporations().playerGroupID && corporation->Find(Player());
}

bool ViewCorpView::IsShown(CorpTab which) const {
    if (which == CorpTab::Information || which == CorpTab::Members) return true;
    if (which == CorpTab::Chat && !CorporationManager::IsChatActive()) return false;
    // IsOwn comes first because the role can be read only from a loaded corporation. Invitations
    // also need the right to invite.
    return IsOwn() && (which != CorpTab::Invitations || CorpRoles::May(corporation->RoleOf(Player()), CorpRoles::Right::Invite));
}

void ViewCorpView::Refresh() {
    // Only once a corporation is there: before that IsOwn is false, and a page opened on the
    // donations would lose its tab while it loads.
    if (corporation && !IsShown(tab)) tab = CorpTab::Information;
    for (size_t i = 0; i < tabButtons.size(); ++i) {
        const auto which = static_cast<CorpTab>(i);
        SetShown(tabButtons[i], IsShown(which));
        if (tabButtons[i]) tabButtons[i]->ForceResetIsEmptyAndRefresh(which == tab, false);
    }
    // Needs a corporation as well as the right tab, so all panels are hidden during loading.
    const auto showPanel = [this](const engine::Component* panel, CorpTab which) { SetShown(panel, corporation && which == tab); };
    if (corporation && information) information->Show(*corporation);
    if (corporation) ShowMembers();
    ShowButtons();
    showPanel(information, CorpTab::Information);
    showPanel(members, CorpTab::Members);
    showPanel(chat, CorpTab::Chat);
    showPanel(donations, CorpTab::Donations);
    showPanel(invitations, CorpTab::Invitations);
}

void ViewCorpView::ShowButtons() {
    if (!corporation) return;
    // The role is looked up only in the player's own corporation; for any other page an empty one
    // is passed.
    const std::string role = IsOwn() ? corporation->RoleOf(Player()) : std::string();
    SetShown(btnEditCorp, CorpRoles::May(role, CorpRoles::Right::EditCorpInfo));
    SetShown(btnInviteMembers, CorpRoles::May(role, CorpRoles::Right::Invite));
    SetShown(btnLeaveCorp, IsOwn());
    SetShown(btnJoin, !Corporations().IsMember());
    // These two change only the look. The press runs the same tests and tells the reason.
    ShowRefused(btnInviteMembers, CorpMembership::WhyNotInvite().has_value());
    ShowRefused(btnJoin, WhyNotJoin().has_value());
}

void ViewCorpView::ShowMembers() {
    if (!members) return;
    const auto rows = members->Resize<CorpPlayerRow>(corporation->members.size());
    // Goes by the rows that came back, each taking the member with the same number.
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->ShowMember(corporation->members[i]);
        rows[i]->onPressed = {this, &ViewCorpView::OpenMemberCard};
    }
}

void ViewCorpView::OpenMemberCard(CorpPlayerRow& row) {
    if (row.PlayerId() == Player()) return Tell("view__clan__error__consult_own_profile");
    CorpMemberCardView::Show(row.PlayerId());
}

void ViewCorpView::UI_SelectTab(CorpTab selected) {
    tab = selected;
    // Refresh may turn a tab that isn't shown back into the information, so it runs before
    // TellLessons, which reads the tab that was really opened.
    Refresh();
    TellLessons();
}

void ViewCorpView::TellLessons() const {
    static constexpr const char* LESSONS[]{"CorpDetailsViewVisible", "CorpMembersListViewVisible", "CorpChatViewVisible",
                                           "CorpDonationsViewVisible"};
    // The lessons stand in the order of CorpTab. With four of them, a tab whose value is 4 or more
    // tells nothing.
    if (const auto index = static_cast<size_t>(tab); index < std::size(LESSONS))
        EventSystem::Dispatch<TutorialEvent::Tutorial>(LESSONS[index]);
}

// ---- Coming

MaybeRefused ViewCorpView::WhyNotJoin() const {
    // Reasons that hold for any corporation come first, then the pending application, and last
    // those that depend on this one's data and size. That last test needs a loaded corporation.
    if (const MaybeRefused why = CorpMembership::WhyNotJoin()) return why;
    if (hasPendingApplication) return CorpRefusal::ApplicationPending;
    return CorpMembership::WhyNotJoin(corporation->data, static_cast<int32_t>(corporation->members.size()));
}

void ViewCorpView::UI_JoinCorp() {
    if (const MaybeRefused why = WhyNotJoin()) return CorpRefusals::Show(*why);
    CorpMembership::Join(corporation->groupId, Ask<CorpMembership::Joined>({this, &CorpUIManager::OnJoined}));
}

void ViewCorpView::UI_EditCorp() { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::EditCorpView}); }

void ViewCorpView::UI_InvitePlayer() {
    // The button only looks refused, so the test is made again before the screen opens.
    if (const MaybeRefused why = CorpMembership::WhyNotInvite()) return CorpRefusals::Show(*why);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::InviteToCorpView});
}

// ---- Leaving

static void ChooseSuccessor() { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ChooseNewCEOView}); }

void ViewCorpView::UI_Leave() {
    const bool isLast = corporation->members.size() < 2;
    // A successor is needed when the only CEO leaves others behind. One CEO among 5 members must
    // choose; with two CEOs either can simply go, and a player alone is told of being the last
    // instead.
    const bool needsSuccessor = !isLast && corporation->RoleOf(Player()) == CorpRoles::CEO && corporation->CountOf(CorpRoles::CEO) < 2;
    const char* const question = isLast           ? "view__clan__desc__last_member_leave"
                                 : needsSuccessor ? "view__clan__desc__leader_leave_beta_1"
                                                  : "view__clan__desc__normal_member_leave";
    Confirm("view__clan__title__leave_corp", Localization::Instance()->GetFormatted(question, corporation->data.CorpName),
            {this, [this, needsSuccessor] { needsSuccessor ? ChooseSuccessor() : Leave(); }});
}

void ViewCorpView::Leave() {
    // The name is copied now, because the corporation on the page may have been replaced before
    // the answer comes.
    const auto left = [name = corporation->data.CorpName] { CorpUIManager::OnLeft(name); };
    const auto refused = [](CorpRefusal why) {
        // The members were counted before the question was asked, so the need for a successor can
        // still turn up here. Other refusals need no further step, as Ask already tells the player
        // why.
        if (why == CorpRefusal::SuccessorNeeded) ChooseSuccessor();  // somebody has joined meanwhile
    };
    CorpMembership::Leave(Ask({this, left}, {this, refused}));
}

}  // namespace Kelvane::Orvo
