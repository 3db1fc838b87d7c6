// Opens each screen of the corporations and taps all its buttons, as a member and as a player without one.
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/Mall/CorpMallView.h"
#include "game/Corporations/Views/ChooseNewCEOView.h"
#include "game/Corporations/Views/CorpApplicationPendingView.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/EditCorpView.h"
#include "game/Corporations/Views/InviteToCorpView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

// Opens the corporations' views and taps their buttons one after another. A test fills in ben and
// group first, because DataFor reads them for the views that have to know whom or what to show.
// Single taps have no expected result of their own; what counts is that the views open and the
// game goes on.
class CorpViewsTest : public CorporationTest {
protected:
    // Gives a view the kind of data it is opened with, or none. The string_view points into
    // ben.id, which belongs to the fixture and so stays valid while the view is open.
    engine::Data DataFor(int32_t view) {
        if (view == View::ViewCorpView) return ViewCorpView::Opening{group};
        if (view == View::CorpMemberCardView) return std::string_view(ben.id);
        if (view == View::CorpApplicationPendingView) return GroupApplicationData{group, "1780400000000"};
        return {};
    }
    void OpenEach() {
        ViewManager& views = ViewManager::Instance();
        const auto registrar = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
        for (const ViewRecord& record : registrar->viewRecords) {
            const int32_t id = engine::TextHash(record.viewID);
            // Choosing by name takes in a new corporation view as soon as it is registered.
            // ChooseNewCEOView has no "Corp" in its name and is let in by its id.
            if (record.viewID.find("Corp") == std::string::npos && id != View::ChooseNewCEOView) continue;
            if (record.viewID.starts_with("CorpChallenge")) continue;  // CorpChallengeTest opens them
            // The number of buttons is known once the view is open, so count starts at 1 and is
            // corrected inside. A view with three buttons is opened three times and gets taps on
            // 0, 1 and 2; one without buttons is opened once and not tapped.
            for (size_t button = 0, count = 1; button < count; ++button) {
                views.AddView(id, DataFor(id));
                const auto* const view = views.GetActiveView<BaseView>(id);
                ASSERT_TRUE(view) << record.viewID;
                Pass(2);
                if (!views.IsActiveView(id)) break;  // it has nothing to show, and closed
                const auto buttons = view->Host().GetAllBelow<engine::Button>();
                // Counted anew at each opening, since earlier taps may have changed what is
                // offered. Checking button against count below keeps the index in range.
                count = buttons.size();
                SCOPED_TRACE(record.viewID + ", " + (button < count ? buttons[button]->Host().Name() : "no button"));
                if (button < count) Host().Tap(buttons[button]->Rect()->WorldRect().Center());
                PlayScript();
                CloseAll();
                // A tap may have led to other views. Removing them and this one lets the next
                // round start from a new opening.
                views.RemoveAllViews();
                views.RemoveView(id, {}, true);
                Frames(2);
            }
        }
    }
    Other ben;
    std::string group;
};

TEST_F(CorpViewsTest, OpenAndBearATapOnEachButton) {
    OpenForCorporations();
    ben = LogIn("Ben");
    group = ben.Found("Night Owls");
    OpenEach();
    // A tap in the first pass may already have brought the player into a corporation. Otherwise
    // Join acts past the game, which hears of it through the refresh.
    if (Role().empty()) Other{Player()}.Join(group);
    Corporations().RefreshGroupId({}, true);
    Pass(2);
    OpenEach();
}

// Whether the game has heard of it or not: each button still does something sensible, and the player ends outside.
TEST_F(CorpViewsTest, BearThatThePlayerIsSentAwayWhileTheyAreOpen) {
    OpenForCorporations();
    ben = LogIn("Ben");
    group = ben.Found("Night Owls");
    ben.Run("CreateTradeRequest", {{"sharedGroupId", group}, {"itemID", "Flat_Teacups"}, {"amount", 10}});
    ViewManager& views = ViewManager::Instance();
    // The tab matters for ViewCorpView alone; the other rows leave it at its default.
    const std::pair<int32_t, CorpTab> screens[]{{View::ViewCorpView, CorpTab::Information},
                                                {View::ViewCorpView, CorpTab::Members},
                                                {View::ViewCorpView, CorpTab::Chat},
                                                {View::ViewCorpView, CorpTab::Donations},
                                                {View::ViewCorpView, CorpTab::Invitations},
                                                {View::EditCorpView, {}},
                                                {View::InviteToCorpView, {}},
                                                {View::ChooseNewCEOView, {}},
                                                {View::CorpMemberCardView, {}},
                                                {View::CorpMallView, {}}};
    // Flips after each screen: the Information tab is tried while the game knows nothing, Members
    // after it has been told, and so on in turn down to the mall, where it has been told.
    bool hasHeard = false;
    for (const auto& [id, tab] : screens) {
        SCOPED_TRACE(ViewName(id) + " " + std::to_string(static_cast<int>(tab)) + (hasHeard ? ", heard" : ", not heard"));
        Other{Player()}.Join(group);
        // A plain member has no edit button and may not invite or fire, so the higher rank brings
        // more of the buttons into play.
        ben.Call("ChangeMemberRole", services::ChangeMemberRoleRequest{{group, "group"}, {services::EntityOf(Player())}, "members", "vp"});
        CorpMembership::LoadOwn({});
        Pass(2);
        ASSERT_TRUE(Corporations().Own());
        views.AddView(id, id == View::ViewCorpView ? engine::Data(ViewCorpView::Opening{group, tab}) : DataFor(id));
        Pass(2);
        ben.Call("RemoveMembers", services::RemoveMembersRequest{{group, "group"}, {services::EntityOf(Player())}});
        if (hasHeard) Corporations().RefreshGroupId({}, true);
        Pass(1);
        const auto* const view = views.GetActiveView<BaseView>(id);
        const size_t count = view ? view->Host().GetAllBelow<engine::Button>().size() : 0;
        // A tap may rebuild or close the view. It is therefore fetched again at each step, the
        // loop ends when it has gone, and the index is checked against the new list.
        for (size_t i = 0; i < count && views.IsActiveView(id); ++i) {
            const auto buttons = views.GetActiveView<BaseView>(id)->Host().GetAllBelow<engine::Button>();
            if (i < buttons.size()) Host().Tap(buttons[i]->Rect()->WorldRect().Center());
            PlayScript();
            // Accepts a question that the tap has raised, so that the deed behind it is really
            // tried.
            if (views.IsActiveView(View::GameDialogView)) TapElement(View::GameDialogView, "acceptButton");
            Pass(0.5);
        }
        // In a round without the refresh, the game can have learnt of the removal only through
        // what these taps set off.
        if (id == View::ViewCorpView) {
            EXPECT_FALSE(Corporations().IsMember()) << "a refusal has told it";
        }
        Corporations().RefreshGroupId({}, true);
        Pass(2);
        // After the refresh the game must not still name this group while the player has no role.
        // Being a member again is allowed, since a tap can lead back in.
        EXPECT_FALSE(Corporations().playerGroupID == group && Role().empty());
        CloseAll();
        views.RemoveAllViews();
        views.RemoveView(id, {}, true);
        if (!Role().empty()) {  // the touches have led into one again
            // The next round starts with a Join, so the player has to be outside by then.
            CorpMembership::Leave({});
            Pass(5);
        }
        hasHeard = !hasHeard;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
