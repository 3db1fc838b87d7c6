// The same alone: those who live at the backend come into the player's corporation, or have some themselves, and fill them with life.
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "services/RealtimeDatabase/Tree.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

class NeighbourCorporationsTest : public CorporationTest {
protected:
    void PrepareServices() override {}  // they are there

    // The player sees the others, and what they have said, within a quarter of an hour.
    void ExpectLife(size_t members, size_t lines) {
        Host().Sleep(15 * 60);
        Pass(5);
        CorpMembership::LoadOwn({});
        Pass(3);
        ASSERT_TRUE(Corporations().Own());
        EXPECT_GE(Corporations().Own()->members.size(), members);
        const std::string group = Corporations().playerGroupID;
        const engine::Json said = services::ReadTree(Client().GetSession()->backend->database, "CorpChatHistory/" + group + "/chatHistory");
        EXPECT_GE(said.is_object() ? said.get_object().size() : 0, lines);
        ViewCorpView::Show({group, CorpTab::Members});
        Pass(3);
        Picture("Neighbours-" + Corporations().Own()->data.CorpName);
        CloseAll();
    }
};

TEST_F(NeighbourCorporationsTest, ACorporationIsInhabitedAfterAQuarterOfAnHour) {
    OpenForCorporations();
    Found("Duck Patrol");
    ExpectLife(3, 2);
    CorpMembership::HandOverAndLeave(Corporations().Own()->members[1], {});
    Pass(8);
    ASSERT_EQ(Role(), "");
    OpenCorporation();
    Tap(View::CorpCreateOrJoinDialogView, "joinACorpButton");
    Picture("NeighboursSearch");
    TapRow(View::CorpSearchView, "corporations", "Cotton Candy Cloud", "buttonJoin");
    EXPECT_EQ(Role(), "members of Cotton Candy Cloud");
    ExpectLife(3, 1);

    // Who says something is answered.
    ChatSystem::Instance()->Say("Who took the good stapler?");
    Pass(2);
    Host().Sleep(180);
    Pass(3);
    const auto& talk = ChatSystem::Instance()->Messages();
    ASSERT_FALSE(talk.empty());
    EXPECT_NE(talk.back().senderID, Player());
    ViewCorpView::Show({Corporations().playerGroupID, CorpTab::Chat});
    Pass(2);
    Picture("NeighboursChat");
    ViewCorpView::Show({Corporations().playerGroupID, CorpTab::Donations});
    Pass(4);
    Picture("NeighboursCards");
}

// A door with a bell: the application is read by somebody who lives there.
TEST_F(NeighbourCorporationsTest, WhoKnocksIsLetIn) {
    OpenForCorporations();
    std::string group;
    Client().Storage().Query("SELECT id FROM groups WHERE name='The Quiet Bench'", {}, [&](const auto& row) { group = row.Text(0); });
    CorpMembership::Join(group, {});
    Pass(3);
    EXPECT_EQ(Role(), "");
    Host().Sleep(15 * 60);
    Pass(3);
    CorpMembership::LoadOwn({});
    Pass(3);
    EXPECT_EQ(Role(), "members of The Quiet Bench");
    EXPECT_EQ(Corporations().playerGroupID, group);
}

}  // namespace
}  // namespace Kelvane::Orvo
