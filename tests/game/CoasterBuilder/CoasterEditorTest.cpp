#include "game/CoasterBuilder/Editor/CoasterEditor.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/Shop/Wallet.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class CoasterEditorTest : public EditorTest {
protected:
    void OpenBuilder() {
        Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 1'000'000);
        EventSystem::Dispatch<GameStateEvent::EntityBuildingState>();
        EventSystem::Dispatch<ParkEditorEvent::BuildingNewParkEntity>(
            BuildingNewParkEntityCommandStruct{CardDatabase::GetCardByIdentificationName("Wooden_BYO")});
        Pass(0.5);
        TapElement(View::ParkEditorHUDView, "confirmButton");
        Pass(1);
        Picture("CoasterCustomize");
        TapElement(View::CoasterCustomizeView, "editTrackButton");
        Pass(1.5);
    }
    static CoasterEditor& Builder() { return *ParkEditor::Instance()->GetCoasterEditor(); }
    static TrackEditor& Track() { return *Builder().GetTrackEditor(); }
    void Picture(const char* name) {
        if (getenv("PICTURES")) SavePicture(name);
    }
    // Takes the widget of that name and pulls it so that the node goes there.
    void PullTo(const engine::Vector3& place) {
        Track().StartEdition(NodeEditionType::NodePosition);
        const engine::Vector3 begin = *Track().SelectedPlace();
        for (int i = 1; i <= 40; ++i) Track().CoasterEditorDrag(engine::Lerp(begin, place, static_cast<float>(i) / 40));
        Track().FinishEdition();
    }
};

TEST_F(CoasterEditorTest, APlayerLaysATrackTestsAndOpensIt) {
    OpenPark(getenv("PICTURES"));
    LookAt({32, 20});
    OpenBuilder();
    ASSERT_TRUE(Builder().IsOpen());
    ASSERT_TRUE(Track().ControlSuperNode());
    Picture("BuilderBegin");

    const engine::Vector3 station = Track().Track().Points().front().position;
    for (const engine::Vector3& corner : {engine::Vector3(0, 0, 70), {-50, 0, 70}, {-50, 0, -40}, {0, 0, -40}, {0, 0, -2}}) {
        PullTo(station + corner);
        Pass(0.3);
    }
    EXPECT_TRUE(Track().Track().IsClosed());
    Picture("BuilderClosed");
    ASSERT_TRUE(Track().SelectNode(9));
    Pass(1);
    Picture("BuilderNode");
    Track().StartEdition(NodeEditionType::NodeHeight);
    for (int i = 0; i < 25; ++i) Track().ChangeTrackHeight(1);
    Track().FinishEdition();
    EXPECT_NEAR(Track().SelectedPlace()->y, station.y + 25, 0.1f);
    Pass(1);
    Picture("BuilderHill");
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(3);
    EXPECT_TRUE(Builder().InCoasterRunTestMode());
    Picture("BuilderTest");
    Pass(2.3);
    Picture("BuilderReveal");
    Pass(10);
    Picture("BuilderResults");
    TapElement(View::CoasterBuilderHUDView, "hideShowPanelsButton");
    Pass(1);
    Picture("BuilderPanelsAway");
    TapElement(View::CoasterBuilderHUDView, "hideShowPanelsButton");
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "open");
    Pass(2);
    EXPECT_FALSE(Builder().IsOpen());
    const auto coaster = Park::Instance()->GetParkEntities().front();
    EXPECT_TRUE(coaster->IsOpen());
    Picture("BuilderDone");
}

}  // namespace
}  // namespace Kelvane::Orvo
