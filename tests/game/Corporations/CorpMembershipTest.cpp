#include "game/Corporations/CorpMembership.h"

#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/Views/ChooseNewCEOView.h"
#include "game/Corporations/Views/CorpApplicationPendingView.h"
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/CorpSearchFilterView.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/CreateCorpView.h"
#include "game/Corporations/Views/EditCorpView.h"
#include "game/Corporations/Views/InviteToCorpView.h"
#include "game/Corporations/Views/ViewCorpInvitesView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "services/RealtimeDatabase/Tree.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

class CorpMembershipTest : public CorporationTest {
protected:
    static engine::Json SearchEntry(const std::string& group) {
        return services::ReadTree(Client().GetSession()->backend->database, "CorpDB/" + group);
    }
};

TEST_F(CorpMembershipTest, ACorporationIsFoundedAndItsLastMemberClosesIt) {
    OpenForCorporations();
    const uint64_t tickets = Tickets();
    Found("Duck Patrol");
    EXPECT_EQ(Role(), "admins of Duck Patrol");
    EXPECT_EQ(Tickets(), tickets - 50);
    const std::string group = Corporations().playerGroupID;
    const engine::Json entry = SearchEntry(group);
    ASSERT_TRUE(entry.is_object());
    EXPECT_EQ(services::Text(entry, "CorpName"), "Duck Patrol");
    EXPECT_EQ(services::Number(entry, "MemberCount"), 1);

    Pass(2);
    OpenCorporation();
    Picture("OwnCorporation");
    Tap(View::ViewCorpView, "btnLeaveCorp");
    Picture("LeaveCorporation");
    Accept();
    EXPECT_EQ(Role(), "");
    EXPECT_FALSE(Corporations().IsMember());
    EXPECT_TRUE(SearchEntry(group).is_null());
    EXPECT_TRUE(IsOpen(View::CorpCreateOrJoinDialogView));
    Picture("CreateOrJoin");
    EXPECT_EQ(Tickets(), tickets - 50);
}

// The player leads one. Each rank may do what the tables allow, and sees why not.
TEST_F(CorpMembershipTest, OthersComeRiseAndGo) {
    OpenForCorporations();
    const Other ben = LogIn("Ben"), cleo = LogIn("Cleo"), dora = LogIn("Dora");
    Found("Duck Patrol");
    Pass(2);
    const std::string group = Corporations().playerGroupID;
    ben.Join(group);

    OpenCorporation();
    Tap(View::ViewCorpView, "btnEditCorp");
    Tap(View::EditCorpView, "inviteOnly");
    Picture("EditCorporation");
    Tap(View::EditCorpView, "saveButton");
    EXPECT_TRUE(Corporations().Own()->data.IsInviteOnly);

    cleo.Join(group);
    EXPECT_EQ(cleo.Role(), "") << "she only applies";
    ViewCorpView::Show({group, CorpTab::Invitations});
    Pass(3);
    Picture("AtTheDoor");
    TapRow(View::ViewCorpView, "applicants", "Cleo", "button");
    EXPECT_EQ(cleo.Role(), "members of Duck Patrol");

    ViewCorpView::Show({group});
    Tap(View::ViewCorpView, "btnInviteMembers");
    Write(View::InviteToCorpView, "inputFieldFriendCode", dora.id);
    Picture("InvitePlayer");
    Tap(View::InviteToCorpView, "inviteButton");
    dora.Call("AcceptGroupInvitation", services::AcceptGroupInvitationRequest{{group, "group"}});
    EXPECT_EQ(dora.Role(), "members of Duck Patrol");
    Tap(View::InviteToCorpView, "closeButton");

    ViewCorpView::Show({group, CorpTab::Members});
    CorpMembership::LoadOwn({});
    Pass(3);
    Picture("Members");
    TapRow(View::ViewCorpView, "members", "Ben");
    Picture("MemberCard");
    Tap(View::CorpMemberCardView, "btnDemote");  // a manager already
    EXPECT_EQ(ben.Role(), "members of Duck Patrol");
    Tap(View::CorpMemberCardView, "btnPromote");
    EXPECT_EQ(ben.Role(), "vp of Duck Patrol");
    Tap(View::CorpMemberCardView, "btnDemote");
    Accept();
    EXPECT_EQ(ben.Role(), "members of Duck Patrol");
    Tap(View::CorpMemberCardView, "btnFire");
    Accept();
    EXPECT_EQ(ben.Role(), "");
    EXPECT_EQ(Corporations().Own()->members.size(), 3u);
    if (IsOpen(View::CorpMemberCardView)) Tap(View::CorpMemberCardView, "closeButton");

    // Cleo rises to the top, and the player steps down.
    for (int step = 0; step < 2; ++step) {
        TapRow(View::ViewCorpView, "members", "Cleo");
        Tap(View::CorpMemberCardView, "btnPromote");
        if (step == 1) Accept();
        Tap(View::CorpMemberCardView, "closeButton");
    }
    EXPECT_EQ(cleo.Role(), "admins of Duck Patrol");
    EXPECT_EQ(Role(), "vp of Duck Patrol");
    TapRow(View::ViewCorpView, "members", "Cleo");
    Tap(View::CorpMemberCardView, "btnFire");
    EXPECT_EQ(cleo.Role(), "admins of Duck Patrol") << "nobody fires the CEO";
    EXPECT_FALSE(IsOpen(View::GameDialogView));
}

}  // namespace
}  // namespace Kelvane::Orvo
