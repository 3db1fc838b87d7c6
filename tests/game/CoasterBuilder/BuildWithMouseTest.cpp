// A coaster built by the mouse alone, from the station to its first coins.
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector2;
using engine::Vector3;

// The helpers act on the screen through the host: a gesture is queued there, PlayScript plays it
// out, and Pass then gives the game time to answer. They return void because an ASSERT leaves only
// the function it stands in, so after a failed helper the test itself goes on.
class BuildWithMouseTest : public CoasterTest {
protected:
    // From the HUD through the tabs to the card, which is dragged onto the ground.
    void BuildFromMenu(const std::string& card, std::initializer_list<const char*> tabs) {
        TapElement(View::MainHUDView, "buildMenuButton");
        Pass(1);
        const engine::SceneObject& menu = ViewManager::Instance().GetActiveView<BaseView>(View::ParkEntitySelectionHUDView)->Host();
        for (const char* const tab : tabs) {
            // The labels are gathered again for each tab, because the tap on the tab before may
            // have changed what the menu holds.
            const auto labels = menu.GetAllBelow<engine::Label>();
            // Compares the text as the player reads it, so the tab is given by its localisation
            // key and found in whichever language is set.
            const auto label = std::ranges::find(labels, Localized(tab), &engine::Label::GetText);
            ASSERT_NE(label, labels.end()) << tab;
            Host().Tap((*label)->Host().Rect()->WorldRect().Center());
            PlayScript();
            Pass(1);
        }
        Picture("Mouse1_Menu");
        const auto cards = menu.GetAllBelow<BuildMenuCardUI>();
        // A card view may have no entity, so that is asked before its name is compared.
        const auto found = std::ranges::find_if(
            cards, [&](const BuildMenuCardUI* shown) { return shown->Entity() && shown->Entity()->identificationName == card; });
        ASSERT_NE(found, cards.end()) << card;
        // The way goes by a point 220 pixels above the card and only then to the middle of the
        // screen, so the card leaves the menu before it is carried over the ground.
        const Vector2 from = (*found)->Host().Rect()->WorldRect().Center(), above = from + Vector2(0, 220), middle = screen * 0.5f;
        Host().Press(from);
        // The count starts at 1 because the press is already at the card. Each step is 1/15 of
        // 220, a little under 15 pixels, and the last one ends exactly at the upper point.
        for (int i = 1; i <= 15; ++i) Host().Move(engine::Lerp(from, above, static_cast<float>(i) / 15));  // out of the menu, which closes
        for (int i = 1; i <= 30; ++i) Host().Move(engine::Lerp(above, middle, static_cast<float>(i) / 30));
        Host().Release(middle);
        PlayScript();
        Picture("Mouse1_InHand");
        Press("confirmButton");
        Pass(1);
    }
    // With the path tool, as far in one go as the screen shows.
    void PaintPath(const std::vector<Point>& corners) {
        // The longest drag in tiles, along either axis. From x = 10 to a corner at x = 23 the path
        // is drawn in three drags, to 16, to 22 and to 23.
        constexpr int32_t REACH = 6;
        TapElement(View::MainHUDView, "terraformButton");
        Pass(1);
        // The first corner is only the beginning, for which the loop below has nothing to draw.
        // The list must not be empty.
        Point from = corners.front();
        for (const Point corner : corners)
            while (from != corner) {
                // Both axes are clamped on their own, so a corner that differs in x and in y is
                // approached slantwise. Corners that share a row or a column give straight legs.
                const Point to{from.x + std::clamp(corner.x - from.x, -REACH, REACH),
                               from.y + std::clamp(corner.y - from.y, -REACH, REACH)};
                // The camera follows before each drag, since both ends of it must be on the screen
                // to be touched.
                LookAt(from);
                DragOver(from, to);
                from = to;
            }
        Picture("Mouse13_Path");
        TapElement(View::TerraformToolSelectionHUDView, "closeButton");
        Pass(1);
    }

    // Taps the node nearest to that place, which must be on the screen.
    void TakeNodeAt(const Vector3& place) {
        const std::vector<engine::SplinePoint>& points = Track().Track().Points();
        // Only the distance over the ground counts, not the height. Points of another kind are
        // given 1e9, so that any node on the track comes before them.
        const auto nearest = std::ranges::min_element(points, {}, [&](const engine::SplinePoint& point) {
            return KindOf(point) == TrackPointKind::Node ? std::hypot(point.position.x - place.x, point.position.z - place.z) : 1e9f;
        });
        Host().Tap(PixelOf(nearest->position));
        PlayScript();
        Pass(1);
        ASSERT_TRUE(Track().ControlSuperNode());
        // The iterator still points into the track's own list here, which holds as long as the tap
        // selects a node and does not change the points.
        EXPECT_TRUE(IsAbove(*Track().SelectedPlace(), nearest->position, 1));
    }
    // The place counts from 0 in the list of special cards. The piece goes to the node that is
    // selected, so one has to be selected before the call.
    void DragCard(size_t place) {
        TapElement(View::CoasterBuilderHUDView, "addSpecialButton");
        Pass(1);
        const auto cards =
            ViewManager::Instance().GetActiveView<BaseView>(View::SpecialInsertSelectionView)->Host().GetAllBelow<BuildMenuCardUI>();
        ASSERT_GT(cards.size(), place);
        Picture("Mouse5_Cards");
        const Vector2 card = cards[place]->Host().Rect()->WorldRect().Center();
        // The card is let go at a fixed distance from where it lay, so another place in the list
        // also means another place of release.
        Host().Drag(card, card + Vector2(380, 300));
        PlayScript();
        Pass(1.5);
    }
};

// With the mouse on the nodes themselves. A click on the end takes the end, also where the next node is near.
TEST_F(BuildWithMouseTest, ATrackIsPulledByItsEndUntilItIsClosed) {
    Open();
    LookAt({36, 14});
    OpenBuilder();
    // A copy, as the points change with every pull. All corners below are measured from it, and
    // the one without an offset leads back to the station and closes the track.
    const Vector3 station = Track().Track().Points().front().position;
    PullTo(station + Vector3(0, 0, 65), ITSELF);
    Picture("Pulled1_FirstTrack");
    PullTo(station + Vector3(-40, 0, 65), ITSELF);
    // Nothing may be selected before the tap on the end, or the check after it would pass without
    // the tap.
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);
    Host().Tap(PixelOf(Track().Track().Points().back().position));
    PlayScript();
    Pass(1);
    ASSERT_TRUE(Track().ControlSuperNode());
    EXPECT_TRUE(Track().IsTheLastNode(Track().ControlSuperNode()->MainNodeIndex()));
    Picture("Pulled2_End");
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);
    for (const Vector3& corner : {Vector3(-50, 0, 0), Vector3(-40, 0, -30), Vector3(0, 0, -30), Vector3(0, 0, 0)})
        PullTo(station + corner, ITSELF);
    ASSERT_TRUE(Track().Track().IsClosed());
    Picture("Pulled3_Closed");
    // The side between the corners (-40, 65) and (-50, 0) is at about x = -44.6 where z is 35, so
    // this place lies along it.
    TakeNodeAt(station + Vector3(-45, 0, 35));
    PullUpTo(30);
    Picture("Pulled4_Hill");
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(4);
    Picture("Pulled5_TestRun");
    // A drag turns the view and must not count as a tap: the button for the panels stays hidden
    // after it, and only the tap that follows brings it out.
    Host().Drag({640, 360}, {500, 300}, 6);  // a look around
    PlayScript();
    EXPECT_FALSE(IsShown(View::CoasterBuilderHUDView, "hideShowPanelsButton")) << "the ratings cover the ride";
    Host().Tap({640, 360});
    PlayScript();
    EXPECT_TRUE(IsShown(View::CoasterBuilderHUDView, "hideShowPanelsButton"));
    Pass(14);
    Picture("Pulled6_Ratings");
    TapElement(View::CoasterBuilderHUDView, "open");
    Pass(1);
    Picture("Pulled7_Open");
    EXPECT_TRUE(Coaster().Entity().IsOpen());
}

TEST_F(BuildWithMouseTest, FromTheStationOverALiftADropAndTwoPiecesToTheFirstCoins) {
    Open();
    Account::Instance()->playerLevel = 12;
    for (const char* const card : {"Metallic_BasicStation", "Metallic_BasePiecesSet", "Metallic_BasicTrain", "Metallic_ChainAndBrake",
                                   "Metallic_Loop", "Metallic_Corkscrew"})
        Own(card);
    LookAt({36, 14});
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 1'000'000);
    BuildFromMenu("Metallic_BYO", {"build_menu__Attraction", "build_menu__Coaster", "build_menu__Metallic"});
    TapElement(View::CoasterCustomizeView, "editTrackButton");
    Pass(1.5);
    ASSERT_TRUE(Builder().IsOpen());
    Picture("Mouse1_Station");
    // Copied before the first pull, to measure all corners from and to come back to at the end.
    const Vector3 station = Track().Track().Points().front().position;

    PullTo(station + Vector3(0, 0, 60));
    Picture("Mouse2_FirstTrack");
    PullUpTo(35);
    Picture("Mouse3_Lift");
    PullTo(station + Vector3(-40, 0, 60));
    // The argument is a height and not a difference, so the station's own height brings the end
    // down again from the 35 of the lift.
    PullUpTo(station.y);
    Picture("Mouse4_Drop");
    DragCard(0);
    Picture("Mouse6_Loop");
    EXPECT_EQ(Track().Track().Pieces().size(), 1u);

    // An open track is told, not tested.
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "exitModeButton_Red");
    Pass(1);
    Picture("Mouse7_NotFinished");
    ASSERT_TRUE(IsOpen(View::GameDialogView));
    TapElement(View::GameDialogView, "closeButton");
    Pass(1);
    ASSERT_TRUE(Builder().IsOpen());

    // The node was unselected before leaving was tried, and a pull needs a selected one to act on.
    Track().SelectLastSuperNode();
    Pass(1);
    PullTo(station + Vector3(-60, 0, -20));
    PullTo(station + Vector3(0, 0, -20));
    PullTo(station);
    ASSERT_TRUE(Track().Track().IsClosed());
    Picture("Mouse8_Closed");
    TakeNodeAt(station + Vector3(-60, 0, 20));
    DragCard(1);
    Picture("Mouse9_Corkscrew");
    // The loop must still be there after the track was closed and the second piece laid.
    EXPECT_EQ(Track().Track().Pieces().size(), 2u);
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);

    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(6);
    EXPECT_TRUE(Builder().InCoasterRunTestMode());
    Picture("Mouse10_TestRun");
    EXPECT_TRUE(PassUntil([] { return IsShown(View::CoasterBuilderHUDView, "hideShowPanelsButton"); }, 90));
    // The ratings may come only when the train is back in the station, so by the time their button
    // shows it must be waiting for guests.
    EXPECT_TRUE(Coaster().GetMainTrain()->IsWaitingForGuests()) << "the ratings cover the ride";
    Pass(14);
    Picture("Mouse11_Ratings");
    TapElement(View::CoasterBuilderHUDView, "hideShowPanelsButton");
    Pass(3);
    Picture("Mouse12_Train");
    TapElement(View::CoasterBuilderHUDView, "titleAreaValidateButton");
    Pass(2);
    EXPECT_FALSE(Builder().IsOpen());
    ParkEntity& coaster = Coaster().Entity();
    // Asserted, because the waits for guests and coins below would be in vain at a closed coaster.
    ASSERT_TRUE(coaster.IsOpen());
    Picture("Mouse13_Open");

    // From the gate along the side where guests get in.
    const Point begin = coaster.PositionInGrid(), gate = World::Instance()->EntranceBlock()->index;
    // The first column beside the coaster: if it begins at x = 30 and is 4 wide, it covers 30 to
    // 33 and the path goes up at 34.
    const int32_t side = begin.x + coaster.GetHorizontalSize();
    // Along row 1 from the gate to that column, then up to the last row the coaster covers. With
    // begin.y = 12 and a height of 6 that is row 17.
    PaintPath({{gate.x, 1}, {side, 1}, {side, begin.y + coaster.GetVerticalSize() - 1}});
    LookAt({begin.x, begin.y});
    EXPECT_TRUE(PassUntil([&] { return coaster.GetBrick<BasicBrick>()->PeepsInEntity() > 0; }, 600)) << "nobody rides it";
    Picture("Mouse14_Guests");
    // Guests inside are not yet income, so the coins are waited for separately, with a limit of
    // their own.
    EXPECT_TRUE(PassUntil([&] { return coaster.GetBrick<CollectableBrick>()->Cash() >= 1; }, 600)) << "it earns nothing";
    Pass(30);
    Picture("Mouse15_Coins");
}

}  // namespace
}  // namespace Kelvane::Orvo
