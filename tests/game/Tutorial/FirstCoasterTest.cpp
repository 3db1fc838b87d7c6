// A coaster built by the mouse alone, as the lessons ask, from the gift to the test ride.
#include <algorithm>
#include <functional>

#include "engine/render/Camera.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector2;
using engine::Vector3;

class FirstCoasterTest : public LessonsTest {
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
        Pull(
            "moveWidget",
            [&] {
                return PixelOf({place.x, Track().SelectedPlace()->y, place.z});
            },
            [&] { return !Track().SelectedPlace() || IsAbove(*Track().SelectedPlace(), place); });
    }
    void PullUpTo(float height) {
        Pull(
            "heightWidget",
            [&] {
                return PixelOf({Track().SelectedPlace()->x, height, Track().SelectedPlace()->z});
            },
            [&] { return std::abs(Track().SelectedPlace()->y - height) < 1.5f; });
    }
};

TEST_F(FirstCoasterTest, IsPulledByItsPlayer) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Skip();
    Pass(1);
    GoOn();
    Account::Instance()->playerLevel = 4;
    ASSERT_TRUE(Says("lesson__coaster_gift"));
    Read();
    Pass(1);
    GoOn();
    ASSERT_TRUE(Says("lesson__coaster_drag"));
    DragCard("Wooden_BYO", screen * 0.5f);
    ASSERT_TRUE(Says("lesson__coaster_place"));
    const Point dropped = ParkEditor::Instance()->Placement().CurrentParkEntity()->PositionInGrid();
    PlaceAt({dropped.x, dropped.y + 4});
    ASSERT_TRUE(Says("lesson__coaster_edit"));
    TapElement(View::CoasterCustomizeView, "editTrackButton");
    Pass(1.5);
    ASSERT_TRUE(Builder().IsOpen());
    ASSERT_TRUE(Says("lesson__track_pull"));
    const Vector3 station = Track().Track().Points().front().position;
    const Vector3 end = *Track().SelectedPlace();
    PullTo(end + Vector3(0, 0, 45));
    ASSERT_TRUE(Says("lesson__track_up"));
    PullUpTo(25);
    ASSERT_TRUE(Says("lesson__track_close"));
    PullTo(end + Vector3(-40, 0, 45));
    PullUpTo(station.y);
    PullTo({station.x - 60, station.y, station.z - 20});
    PullTo(station + Vector3(0, 0, -20));
    PullTo(station);
    ASSERT_TRUE(Track().Track().IsClosed());
    ASSERT_TRUE(Says("tutorial__coaster__runTestButton"));
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    ASSERT_TRUE(Says("lesson__track_open"));
    Read();
    Pass(2);
    EXPECT_TRUE(TutorialManager::IsSequenceCompleted(8003));
}

}  // namespace
}  // namespace Kelvane::Orvo
