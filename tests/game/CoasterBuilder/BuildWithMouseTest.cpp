// A coaster built by the mouse alone, from the station to its first coins.
#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/AI/BusyParkTest.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector2;
using engine::Vector3;

struct Paths : BusyParkTest {
    using BusyParkTest::PaintPaths;
};

class BuildWithMouseTest : public CoasterTest {
protected:
    static Vector2 PixelOf(const Vector3& place) {
        const Vector3 pixel = CameraUtils::MainCamera()->ToScreen(place);
        return {pixel.x, pixel.y};
    }
    static bool IsAbove(const Vector3& a, const Vector3& b, float tolerance = 6) { return std::hypot(a.x - b.x, a.z - b.z) < tolerance; }

    // Takes a widget of the selected node and goes on until `isThere`, or the screen ends: then once more.
    void Pull(const char* widget, const std::function<Vector2()>& target, const std::function<bool()>& isThere) {
        for (int pulls = 0; pulls < 10 && !isThere(); ++pulls) {
            const engine::SceneObject* const element = FindElement(View::CoasterNodeEditorView, widget);
            ASSERT_TRUE(element && element->IsActiveInScene()) << widget;
            Vector2 mouse = element->Rect()->WorldRect().Center();
            const Vector2 grip = mouse - PixelOf(*Track().SelectedPlace());
            Host().Press(mouse);
            Frames(20);  // the camera finds its place
            for (int i = 0; i < 60 && !isThere(); ++i) {
                const Vector2 way = target() + grip - mouse;
                mouse += way * std::min(1.f, 14 / std::max(1.f, glm::length(way)));
                mouse = glm::clamp(mouse, Vector2(8), screen - Vector2(8));
                Host().Move(mouse);
                Frames(1);
                if (!ViewManager::Instance().IsActiveView(View::CoasterNodeEditorView)) break;
            }
            Host().Release(mouse);
            PlayScript();
            Pass(1);
            if (!Track().SelectedPlace()) return;  // the track is closed
        }
        EXPECT_TRUE(isThere()) << widget;
    }
    void PullTo(const Vector3& place) {
        Pull("moveWidget", [&] { return PixelOf({place.x, Track().SelectedPlace()->y, place.z}); },
             [&] { return !Track().SelectedPlace() || IsAbove(*Track().SelectedPlace(), place); });
    }
    void PullUpTo(float height) {
        Pull("heightWidget", [&] { return PixelOf({Track().SelectedPlace()->x, height, Track().SelectedPlace()->z}); },
             [&] { return std::abs(Track().SelectedPlace()->y - height) < 1.5f; });
    }
    // Taps the node nearest to that place, which must be on the screen.
    void TakeNodeAt(const Vector3& place) {
        const std::vector<engine::SplinePoint>& points = Track().Track().Points();
        const auto nearest = std::ranges::min_element(points, {}, [&](const engine::SplinePoint& point) {
            return KindOf(point) == TrackPointKind::Node ? std::hypot(point.position.x - place.x, point.position.z - place.z) : 1e9f;
        });
        Host().Tap(PixelOf(nearest->position));
        PlayScript();
        Pass(1);
        ASSERT_TRUE(Track().ControlSuperNode());
        EXPECT_TRUE(IsAbove(*Track().SelectedPlace(), nearest->position, 1));
    }
    void DragCard(size_t place) {
        TapElement(View::CoasterBuilderHUDView, "addSpecialButton");
        Pass(1);
        const auto cards = ViewManager::Instance().GetActiveView<BaseView>(View::SpecialInsertSelectionView)->Host().GetAllBelow<BuildMenuCardUI>();
        ASSERT_GT(cards.size(), place);
        Picture("Mouse5_Cards");
        const Vector2 card = cards[place]->Host().Rect()->WorldRect().Center();
        Host().Drag(card, card + Vector2(100, 380));
        PlayScript();
        Pass(1.5);
    }
};

TEST_F(BuildWithMouseTest, FromTheStationOverALiftADropAndTwoPiecesToTheFirstCoins) {
    Open();
    for (const char* const card : {"Metallic_Loop", "Metallic_Corkscrew"})
        CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(CardDatabase::GetCardByIdentificationName(card), 0, 1));
    LookAt({36, 14});
    OpenBuilder("Metallic_BYO");
    Picture("Mouse1_Station");
    const Vector3 station = Track().Track().Points().front().position;

    PullTo(station + Vector3(0, 0, 60));
    Picture("Mouse2_FirstTrack");
    PullUpTo(35);
    Picture("Mouse3_Lift");
    PullTo(station + Vector3(-40, 0, 60));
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
    ASSERT_TRUE(ViewManager::Instance().IsActiveView(View::GameDialogView));
    TapElement(View::GameDialogView, "closeButton");
    Pass(1);
    ASSERT_TRUE(Builder().IsOpen());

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
    EXPECT_EQ(Track().Track().Pieces().size(), 2u);
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);

    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(6);
    EXPECT_TRUE(Builder().InCoasterRunTestMode());
    Picture("Mouse10_TestRun");
    Pass(20);
    Picture("Mouse11_Ratings");
    TapElement(View::CoasterBuilderHUDView, "hideShowPanelsButton");
    Pass(3);
    Picture("Mouse12_Train");
    TapElement(View::CoasterBuilderHUDView, "titleAreaValidateButton");
    Pass(2);
    EXPECT_FALSE(Builder().IsOpen());
    ParkEntity& coaster = Coaster().Entity();
    ASSERT_TRUE(coaster.IsOpen());
    Picture("Mouse13_Open");

    // From the gate along the side where guests get in.
    std::vector<Point> way;
    const Point begin = coaster.PositionInGrid();
    const int32_t side = begin.x + coaster.GetHorizontalSize();
    for (int32_t y = 0; y < begin.y + coaster.GetVerticalSize(); ++y) way.push_back({side, y});
    for (int32_t x = std::min(side, 32); x <= std::max(side, 32); ++x) way.push_back({x, 0});
    Paths::PaintPaths(way);
    EventSystem::Dispatch<GameStateEvent::CheckParkEntitiesConnections>();
    LookAt({begin.x, begin.y});
    EXPECT_TRUE(PassUntil([&] { return coaster.GetBrick<BasicBrick>()->PeepsInEntity() > 0; }, 600)) << "nobody rides it";
    Picture("Mouse14_Guests");
    EXPECT_TRUE(PassUntil([&] { return coaster.GetBrick<CollectableBrick>()->Cash() >= 1; }, 600)) << "it earns nothing";
    Pass(30);
    Picture("Mouse15_Coins");
}

}  // namespace
}  // namespace Kelvane::Orvo
