/*
 * Takes corporations from founding and joining through promotion and firing to leaving, partly by
 * taps on the views and partly by direct calls to CorpMembership. The other players act through
 * their own logins, so the game has to load or refresh before it knows of their deeds. Results are
 * compared on two sides: what the game holds in Corporations(), and what roles, search entries and
 * storage say. Several tests disturb the connection or restart the game, and check that membership
 * and the ticket fee of 50 still agree.
 */
#include "game/Corporations/CorpMembership.h"

#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/Views/ChooseNewCEOView.h"
#include "game/Corporations/Views/CorpApplicationPendingView.h"
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"
#include "game/Corporations/Views/CorpLogoCreatorView.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/CorpSearchFilterView.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/CreateCorpView.h"
#include "game/Corporations/Views/EditCorpView.h"
#include "game/Corporations/Views/InviteToCorpView.h"
#include "game/Corporations/Views/ViewCorpInvitesView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "services/RealtimeDatabase/EmbeddedRealtimeDatabase.h"
#include "services/RealtimeDatabase/Tree.h"
#include "tests/game/Analytics/Reports.h"
#include "tests/game/Corporations/CorporationTest.h"
#include "tests/game/Park/DiskPhotograph.h"

namespace Kelvane::Orvo {
namespace {

class CorpMembershipTest : public CorporationTest {
protected:
    // Reads the record under CorpDB straight from the backend's database, past the game's own
    // copies. A missing record comes back as null, which is how the tests see that a corporation
    // has gone from the search.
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
    // The fields below are read from this entry, so the test stops here if founding has written
    // none.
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
    // The fee isn't given back when the corporation closes: who began with 200 tickets still has
    // 150.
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

    // Invite-only has been saved by now, so the same Join that took Ben in at once leaves Cleo an
    // applicant without a role until she is let in from the Invitations tab.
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
    // Dora accepted through her own login, so the members are loaded again before rows are looked
    // for among them.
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
    // The player, Cleo and Dora remain. The firing itself has to update the game's list, as
    // nothing here loads it again.
    EXPECT_EQ(Corporations().Own()->members.size(), 3u);
    // Firing may have closed the card already, and then there is no button left to tap.
    if (IsOpen(View::CorpMemberCardView)) Tap(View::CorpMemberCardView, "closeButton");

    // Cleo rises to the top, and the player steps down.
    for (int step = 0; step < 2; ++step) {
        TapRow(View::ViewCorpView, "members", "Cleo");
        Tap(View::CorpMemberCardView, "btnPromote");
        // The first step makes Cleo a vice president without a question. The second makes her CEO
        // and costs the player that rank, so there is a dialog to accept.
        if (step == 1) Accept();
        Tap(View::CorpMemberCardView, "closeButton");
    }
    EXPECT_EQ(cleo.Role(), "admins of Duck Patrol");
    EXPECT_EQ(Role(), "vp of Duck Patrol");
    // The player is a vice president now. The tap has to be refused outright, with no change of
    // role and no dialog that asks for confirmation.
    TapRow(View::ViewCorpView, "members", "Cleo");
    Tap(View::CorpMemberCardView, "btnFire");
    EXPECT_EQ(cleo.Role(), "admins of Duck Patrol") << "nobody fires the CEO";
    EXPECT_FALSE(IsOpen(View::GameDialogView));
}

// Looked for, looked at, joined by a touch.
TEST_F(CorpMembershipTest, ThePlayerFindsOneAndComesIn) {
    OpenForCorporations();
    const Other ben = LogIn("Ben"), cleo = LogIn("Cleo");
    // The flag makes Ducks Only take invited players, so its join button further down leaves an
    // application, while Night Owls takes the player in at once.
    const std::string owls = ben.Found("Night Owls"), ducks = cleo.Found("Ducks Only", true);
    Account::Instance()->playerLevel = 45;  // far above all of them
    OpenCorporation();
    Tap(View::CorpCreateOrJoinDialogView, "joinACorpButton");
    Picture("Search");
    TapRow(View::CorpSearchView, "corporations", "Night Owls", "buttonVisit");
    Picture("OtherCorporation");
    Tap(View::ViewCorpView, "closeButton");

    // Who only takes invited players is found by name, and has to be asked.
    Tap(View::CorpSearchView, "filterButton");
    Write(View::CorpSearchFilterView, "inputFieldCorpName", "Ducks Only");
    Picture("SearchFilter");
    Tap(View::CorpSearchFilterView, "applyButton");
    TapRow(View::CorpSearchView, "corporations", "Ducks Only", "buttonJoin");
    EXPECT_EQ(Role(), "");
    OpenCorporation();
    Picture("ApplicationPending");
    Tap(View::CorpApplicationPendingView, "cancelButton");
    // Cancelling has to reach the backend, so it is Cleo who asks for the applications and must
    // find none.
    EXPECT_TRUE(cleo.Run("GetGroupApplications", {{"groupID", ducks}}).as_array().empty());

    Tap(View::CorpCreateOrJoinDialogView, "joinACorpButton");
    TapRow(View::CorpSearchView, "corporations", "Night Owls", "buttonJoin");
    EXPECT_EQ(Role(), "members of Night Owls");
    EXPECT_EQ(services::Number(SearchEntry(owls), "MemberCount"), 2);
    OpenCorporation();
    EXPECT_FALSE(IsShown(View::ViewCorpView, "btnEditCorp"));
    Tap(View::ViewCorpView, "btnLeaveCorp");
    Accept();
    EXPECT_EQ(Role(), "");
    // Ben is still inside, so leaving lowers the count from 2 to 1 and the entry stays, unlike
    // when the last member goes.
    EXPECT_EQ(services::Number(SearchEntry(owls), "MemberCount"), 1);
    Tap(View::CorpCreateOrJoinDialogView, "closeButton");

    // Invited by both, the player refuses one and accepts the other.
    ben.Invite(owls, Player());
    cleo.Invite(ducks, Player());
    OpenCorporation();
    Picture("Invitations");
    TapRow(View::ViewCorpInvitesView, "corporations", "Night Owls", "buttonRefuse");
    TapRow(View::ViewCorpInvitesView, "corporations", "Ducks Only", "buttonJoin");
    EXPECT_EQ(Role(), "members of Ducks Only");
}

TEST_F(CorpMembershipTest, ASearchThatFailedCanBeRepeated) {
    AllowErrors();
    OpenForCorporations();
    LogIn("Ben").Found("Night Owls");
    services::ServiceMood& mood = static_cast<services::EmbeddedRealtimeDatabase&>(services::RealtimeDatabase::Instance()).mood;
    // One failure spoils the first search, which therefore shows no row to visit. Applying the
    // unchanged filter searches again, and that request succeeds.
    mood.failures = 1;
    OpenCorporation();
    Tap(View::CorpCreateOrJoinDialogView, "joinACorpButton");
    EXPECT_FALSE(IsShown(View::CorpSearchView, "buttonVisit"));
    Tap(View::CorpSearchView, "filterButton");
    Tap(View::CorpSearchFilterView, "applyButton");
    EXPECT_TRUE(IsShown(View::CorpSearchView, "buttonVisit"));
}

TEST_F(CorpMembershipTest, ACEOHandsOverBeforeLeaving) {
    OpenForCorporations();
    const Other ben = LogIn("Ben"), cleo = LogIn("Cleo");
    Found("Duck Patrol");
    Pass(2);
    ben.Join(Corporations().playerGroupID);
    cleo.Join(Corporations().playerGroupID);
    OpenCorporation();
    Tap(View::ViewCorpView, "btnLeaveCorp");
    // A CEO with others inside isn't let out at once: accepting leads to the choice of a
    // successor, and the second Accept completes both the handover and the leaving.
    Accept();
    Picture("ChooseSuccessor");
    TapRow(View::ChooseNewCEOView, "members", "Cleo");
    Accept();
    EXPECT_EQ(Role(), "");
    EXPECT_EQ(cleo.Role(), "admins of Duck Patrol");
    EXPECT_EQ(ben.Role(), "members of Duck Patrol");
}

// Whatever answer is lost, the player is where the backend has them, and has paid once.
TEST_F(CorpMembershipTest, ALostAnswerChangesNothing) {
    AllowErrors();
    OpenForCorporations();
    const Other ben = LogIn("Ben");
    const uint64_t tickets = Tickets();
    // Starts the action, lets PassUntil ask its condition until the count reaches lost, then has
    // one answer go missing. With lost = 10 the condition is false ten times and true at the
    // eleventh; with 0 it is true at once. The long wait gives the game time to settle the action,
    // and the mood is reset so that the next action starts on an undisturbed connection.
    const auto act = [&](int lost, const std::function<void()>& act) {
        auto& mood = Client().mood;
        // So many requests are answered before the one whose answer is lost.
        act();
        PassUntil([&, sent = 0]() mutable { return sent++ >= lost; }, 5);
        mood.lostAnswers = 1;
        Pass(8);
        mood = {};
        Pass(3);
    };
    // Six rounds, from 0 to 50 in steps of 10, move the loss through different moments of the same
    // actions. A round has to end as it began, with the player and Ben in no corporation and the
    // fee at hand.
    for (int frames = 0; frames < 60; frames += 10) {
        SCOPED_TRACE(testing::Message() << "lost after " << frames << " frames");
        const uint64_t before = Tickets();
        CorpData data{"Duck Patrol", "Quack"};
        data.MinPlayerLevel = 16;
        act(frames, [&] { CorpMembership::Found(data, {}); });
        EXPECT_EQ(Role(), "admins of Duck Patrol");
        EXPECT_TRUE(Corporations().IsMember());
        EXPECT_EQ(Tickets(), before - 50);
        ben.Join(Corporations().playerGroupID);
        // Ben joined from his own login. Without this load the game's list would lack him, and
        // member below would dereference a search that found nobody.
        CorpMembership::LoadOwn({});
        Pass(3);
        // A lambda, so that Ben's entry is looked up and copied afresh for each use. A copy kept
        // from before the promotion would carry the old role into Fire.
        const auto member = [&] { return *Corporations().Own()->Find(ben.id); };
        act(frames, [&] { CorpMembership::Promote(member(), {}); });
        EXPECT_EQ(ben.Role(), "vp of Duck Patrol");
        EXPECT_EQ(member().roleID, CorpRoles::VICE_PRESIDENT);
        act(frames, [&] { CorpMembership::Fire(member(), {}); });
        EXPECT_EQ(ben.Role(), "");
        EXPECT_EQ(Corporations().Own()->members.size(), 1u);
        act(frames, [&] { CorpMembership::Leave({}); });
        EXPECT_EQ(Role(), "");
        EXPECT_FALSE(Corporations().IsMember());

        const std::string owls = ben.Found("Night Owls");
        act(frames, [&] { CorpMembership::Join(owls, {}); });
        EXPECT_EQ(Role(), "members of Night Owls");
        EXPECT_EQ(Corporations().playerGroupID, owls);
        act(frames, [&] { CorpMembership::Leave({}); });
        EXPECT_EQ(Role(), "");
        // Ben has to be free again, since he joins the player's corporation and founds his own in
        // the next round.
        ben.Call("DeleteGroup", services::DeleteGroupRequest{{owls, "group"}});
        // Makes up for the round's single fee: six rounds cost 300 tickets and return 300, so the
        // last count equals the first.
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 50);
    }
    EXPECT_EQ(Tickets(), tickets);
}

// Whenever the game ends while a corporation is founded: it is whole, or there is none and it has cost nothing.
TEST_F(CorpMembershipTest, AFoundingThatIsCutOffLeavesNoHalfCorporation) {
    AllowErrors();
    OpenForCorporations();
    const uint64_t tickets = Tickets();
    // Cuts the founding off after 1, 8, 15 frames and so on up to 43. It stops at the first
    // attempt that leaves the player a member, because the next founding needs a player without a
    // corporation.
    for (int frames = 1; frames < 50 && !Corporations().IsMember(); frames += 7) {
        SCOPED_TRACE(testing::Message() << "after " << frames << " frames");
        Account::Instance()->playerLevel = 16;
        CorpMembership::Found({.CorpName = "Duck Patrol", .CorpDescription = "Quack"}, {});
        Frames(frames);
        Reopen();
        Pass(8);
        // Role() and the game's own state have to agree in both outcomes: either both know of a
        // corporation or neither does.
        EXPECT_EQ(Role().empty(), !Corporations().IsMember());
        if (Corporations().IsMember())
            EXPECT_EQ(Corporations().Own()->data.CorpName, "Duck Patrol");
        else
            EXPECT_EQ(Tickets(), tickets);
    }
}

// The backend has just made it, and the game has not heard so.
TEST_F(CorpMembershipTest, AFoundingWhoseEndNobodyHeardIsPaidLaterAndOnce) {
    OpenForCorporations();
    const uint64_t tickets = Tickets();
    CorpMembership::Found({.CorpName = "Duck Patrol", .CorpDescription = "Quack"}, {});
    // Counts rows in the backend's storage, so it turns true when the group's data is written,
    // whatever the game has heard. The count starts at 0, which means not yet.
    const auto stands = [] {
        int64_t count = 0;
        Client().Storage().Query("SELECT COUNT(*) FROM groupObjects", {}, [&](const auto& row) { count = row.Number(0); });
        return count > 0;
    };
    ASSERT_TRUE(PassUntil(stands, 10));
    // The order matters: the disk is recorded at this moment, End() closes the game and may still
    // write, and PutBack brings the recorded state back. The game that opens next finds the disk
    // as a sudden kill would have left it.
    const DiskPhotograph killed(Host());
    End();
    killed.PutBack();
    OpenPark();
    // Waits for the tickets instead of reading them once, because the restarted game first has to
    // find out that the founding succeeded.
    EXPECT_TRUE(PassUntil([&] { return Tickets() == tickets - 50; }, 20)) << "it is had for nothing";
    Pass(3);
    EXPECT_EQ(Role(), "admins of Duck Patrol");
    EXPECT_TRUE(SearchEntry(Corporations().playerGroupID).is_object()) << "nobody finds it";
    // A second restart shows that the settled founding isn't charged again: from 200 tickets the
    // count stays at 150 and doesn't fall to 100.
    Reopen();
    Pass(8);
    EXPECT_EQ(Tickets(), tickets - 50);
}

// An hour without a connection ends nothing, and nothing is paid for what did not come.
TEST_F(CorpMembershipTest, NoConnectionEndsNoMembership) {
    AllowErrors();
    OpenForCorporations();
    const Other ben = LogIn("Ben");
    const std::string owls = ben.Found("Night Owls");
    const uint64_t tickets = Tickets();
    Client().mood.offline = true;
    // Starts empty and is filled by the second callback, so the comparison below also fails if no
    // refusal is reported.
    MaybeRefused why;
    CorpMembership::Found({"Duck Patrol", "Quack"}, {{}, {this, [&](CorpRefusal reason) { why = reason; }}});
    Pass(5);
    EXPECT_EQ(why, CorpRefusal::NoAnswer);
    EXPECT_EQ(Tickets(), tickets);
    Client().mood = {};
    CorpMembership::Join(owls, {});
    Pass(3);
    Client().mood.offline = true;
    for (int minute = 0; minute < 60; ++minute) {
        Pass(6);
        // Asks for the group again and again while offline. A request without an answer must not
        // be taken for the answer that there is no group, or the player would lose the membership
        // here.
        Corporations().RefreshGroupId({}, true);
    }
    EXPECT_EQ(Corporations().playerGroupID, owls);
    Client().mood = {};
    Reopen();
    EXPECT_EQ(Corporations().playerGroupID, owls);
}

// The page becomes that of a stranger's corporation, and offers nothing that only members may do.
TEST_F(CorpMembershipTest, WhoIsSentAwaySeesItOnTheOpenPage) {
    OpenForCorporations();
    const Other ben = LogIn("Ben");
    const std::string owls = ben.Found("Night Owls");
    CorpMembership::Join(owls, {});
    Pass(3);
    OpenCorporation();
    EXPECT_TRUE(IsShown(View::ViewCorpView, "btnLeaveCorp"));
    ben.Call("RemoveMembers", services::RemoveMembersRequest{{owls, "group"}, {services::EntityOf(Player())}});
    // The removal went through Ben's login, so the open page still shows the old state. The
    // refresh tells the game, and the page has to follow without being opened again.
    Corporations().RefreshGroupId({}, true);
    Pass(3);
    EXPECT_FALSE(Corporations().IsMember());
    EXPECT_FALSE(IsShown(View::ViewCorpView, "btnLeaveCorp"));
    EXPECT_TRUE(IsShown(View::ViewCorpView, "btnJoin"));
    Picture("SentAway");
}

// What others have written is shown as it is, in the place that there is for it, or left out.
TEST_F(CorpMembershipTest, TextsOfOthersBreakNothing) {
    AllowErrors();  // each tells what it has left out
    OpenForCorporations();
    const Other ben = LogIn("Ben"), cleo = LogIn("Cleo");
    // The name carries markup, a format placeholder, a line break and quotes, followed by 90 wide
    // letters, so it tries both the handling of texts and the room there is for them.
    const std::string owls = ben.Found("<size=300>{0}\n\"Owls\"</size>" + std::string(90, 'W'));
    services::Database& data = Client().GetSession()->backend->database;
    // These lie beside Ben's valid entry in the same search: a number where a record belongs, a
    // record without a name whose CorpID looks like a path, and one whose Members is a text and
    // whose CorpData is a list.
    services::WriteTree(data, "CorpDB/Number", 7);
    services::WriteTree(data, "CorpDB/Broken", engine::JsonMap{{"AveragePlayerLevel", 30}, {"CorpID", "../Ducks"}, {"MemberCount", 3}});
    services::WriteTree(data, "CorpDB/Odd",
                        engine::JsonMap{{"AveragePlayerLevel", 30}, {"Members", "all"}, {"CorpData", engine::JsonList{1}}});
    OpenCorporation();
    Tap(View::CorpCreateOrJoinDialogView, "joinACorpButton");
    Picture("OddTexts");
    // No row is named here, so ending up in Ben's corporation shows that the button belongs to his
    // entry and not to a broken one.
    Tap(View::CorpSearchView, "buttonJoin");
    EXPECT_EQ(Corporations().playerGroupID, owls);
    OpenCorporation();
    Picture("OddPage");
    Tap(View::ViewCorpView, "btnLeaveCorp");
    Accept();
    EXPECT_EQ(Role(), "");
}

TEST_F(CorpMembershipTest, WhoFoundsNoneAfterAllHasTheChoiceAgain) {
    OpenForCorporations();
    const uint64_t tickets = Tickets();
    OpenCorporation();
    Tap(View::CorpCreateOrJoinDialogView, "createButton");
    Write(View::CreateCorpView, "inputFieldCorpName", "Duck Patrol");
    // A name has been typed, so closing asks first and the view stays open under the question.
    // Accepting leads back to the choice, costs nothing and is reported once.
    Tap(View::CreateCorpView, "closeButton");
    EXPECT_TRUE(IsOpen(View::CreateCorpView)) << "the answer may be no";
    Accept();
    EXPECT_FALSE(IsOpen(View::CreateCorpView));
    EXPECT_TRUE(IsOpen(View::CorpCreateOrJoinDialogView));
    EXPECT_EQ(Tickets(), tickets);
    EXPECT_EQ(CountReports("corpCreationCancel"), 1);
}

// A logo of three pictures, and a text that others would not like to read.
TEST_F(CorpMembershipTest, BadWordsHaveToBeReplaced) {
    OpenForCorporations();
    OpenCorporation();
    Tap(View::CorpCreateOrJoinDialogView, "createButton");
    Tap(View::CreateCorpView, "logoButton");
    // Topper and background move one picture to the right and the image is left alone, which is
    // why the saved data below has Wheel for the topper and default for the image.
    TapBelow(View::CorpLogoCreatorView, "imgSelectorTopper", "right");
    TapBelow(View::CorpLogoCreatorView, "imgSelectorBg", "right");
    Picture("LogoCreator");
    Tap(View::CorpLogoCreatorView, "saveButton");
    Picture("CreateEmpty");
    Write(View::CreateCorpView, "inputFieldCorpName", "Duck Patrol");
    Write(View::CreateCorpView, "inputFieldCorpDescription", "You wanker");
    Tap(View::CreateCorpView, "createButton");
    // The description is refused before anything is founded. Accept closes the message, and the
    // form is still there to be corrected.
    EXPECT_EQ(Role(), "");
    Accept();
    Write(View::CreateCorpView, "inputFieldCorpDescription", "Quack");
    Tap(View::CreateCorpView, "createButton");
    EXPECT_EQ(Role(), "admins of Duck Patrol");
    CorpMembership::LoadOwn({});
    Pass(3);
    CorpData data = Corporations().Own()->data;
    EXPECT_EQ(data.CorpLogoTopper, "Wheel");
    EXPECT_EQ(data.CorpLogoImage, "default");

    // From an older version, or another language's list.
    data.CorpDescription = "You wanker";
    // Edit is called directly, since the form refuses such a text, as seen above. The stored
    // corporation then holds words that the next start has to notice.
    CorpMembership::Edit(data, {});
    Pass(3);
    Reopen();
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::EditCorpView); }, 20));
    Accept();
    Picture("MustReplaceTexts");
    // Pressing back must leave the view open; saving an acceptable text is what closes it.
    Host().PressBack();
    Pass(1);
    EXPECT_TRUE(IsOpen(View::EditCorpView)) << "it can't be left";
    Write(View::EditCorpView, "inputFieldCorpDescription", "Quack again");
    Tap(View::EditCorpView, "saveButton");
    EXPECT_FALSE(IsOpen(View::EditCorpView));
    EXPECT_EQ(Corporations().Own()->data.CorpDescription, "Quack again");
}

// What the tables allow to each rank, and what the others are told.
TEST_F(CorpMembershipTest, EachRankMayDoWhatTheTablesAllow) {
    OpenForCorporations();
    using enum CorpRefusal;
    using Answers = std::array<MaybeRefused, 3>;  // about a CEO, a vice president and a manager
    // A row holds the player's rank and, for each deed, the answers about a CEO, a vice president
    // and a manager in this order. For a vice president, promote[1] is PromoteOtherVP and fire[2]
    // is empty: they can't raise another vice president but may fire a manager.
    struct Case {
        const char* role;
        Answers promote, demote, fire;
        bool mayInvite;
    };
    // An empty MaybeRefused means that nothing forbids the deed.
    const MaybeRefused yes;
    const Case cases[]{{CorpRoles::CEO, {NotAllowed, yes, yes}, {NotAllowed, yes, DemoteManager}, {FireCEO, yes, yes}, true},
                       {CorpRoles::VICE_PRESIDENT,
                        {PromoteCEO, PromoteOtherVP, yes},
                        {DemoteCEO, DemoteOtherVP, DemoteManager},
                        {FireCEO, FireOtherVP, yes},
                        true},
                       {CorpRoles::MANAGER,
                        {ManagerPromotes, ManagerPromotes, ManagerPromotes},
                        {ManagerDemotes, ManagerDemotes, ManagerDemotes},
                        {ManagerFires, ManagerFires, ManagerFires},
                        false}};
    // In the same order as the columns of Answers, because one index serves both.
    const char* const ranks[]{CorpRoles::CEO, CorpRoles::VICE_PRESIDENT, CorpRoles::MANAGER};
    Corporations().playerGroupID = "Ducks";
    for (const Case& one : cases) {
        SCOPED_TRACE(one.role);
        // Built by hand with the player as its one member, so the rank under test decides the
        // answer and not the number of vice presidents. Its id matches playerGroupID, as for a
        // corporation that is the player's own.
        const auto own = engine::Make<Corporation>();
        own->groupId = "Ducks";
        own->members = {{.roleID = one.role, .playfabID = Player()}};
        Corporations().SetOwn(own);
        for (size_t i = 0; i < 3; ++i) {
            const MemberData member{.roleID = ranks[i], .playfabID = "Ben"};
            EXPECT_EQ(CorpMembership::WhyNotPromote(member), one.promote[i]) << ranks[i];
            EXPECT_EQ(CorpMembership::WhyNotDemote(member), one.demote[i]) << ranks[i];
            EXPECT_EQ(CorpMembership::WhyNotFire(member), one.fire[i]) << ranks[i];
        }
        EXPECT_EQ(!CorpMembership::WhyNotInvite(), one.mayInvite);
    }
    const auto full = engine::Make<Corporation>();
    full->groupId = "Ducks";
    // Three vice presidents, the player among them. With just one, the table above lets a vice
    // president promote a manager; here the same question is answered with TooManyVPs.
    full->members = {{.roleID = CorpRoles::VICE_PRESIDENT, .playfabID = Player()}, {.roleID = "vp"}, {.roleID = "vp"}};
    Corporations().SetOwn(full);
    const MemberData manager{.roleID = CorpRoles::MANAGER};
    EXPECT_EQ(CorpMembership::WhyNotPromote(manager), TooManyVPs);
    // A vice president may otherwise fire a manager, so the time alone causes this refusal: 23
    // hours after a firing is still too soon.
    Corporations().lastFiringTime = TimeManager::Instance().GetDateTime() - engine::TimeSpan::FromHours(23);
    EXPECT_EQ(CorpMembership::WhyNotFire(manager), FiredLately);
    Corporations().Save();
    Reopen();
    // Going back 23 hours lands one hour later on the day before, so 13 fits a test clock in the
    // hour from 12 to 13. Save() had to come before Reopen() for the time to be there.
    EXPECT_EQ(Corporations().lastFiringTime.Hour(), 13) << "it is kept";
}

}  // namespace
}  // namespace Kelvane::Orvo
