// A coaster built by the mouse alone, as the lessons ask, from the gift to the test ride.
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Tutorial/TutorialManager.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector3;

class FirstCoasterTest : public LessonsTest {};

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
