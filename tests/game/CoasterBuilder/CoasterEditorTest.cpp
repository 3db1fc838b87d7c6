#include "game/CoasterBuilder/Editor/CoasterEditor.h"

#include <filesystem>
#include <functional>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/CoasterBuilder/Views/UnlockableBlueprintSlot.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/Shop/Wallet.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

class CoasterEditorTest : public CoasterTest {
protected:
    template <class Widget>
    void TapFirst(int32_t view) {
        const auto widgets = ViewManager::Instance().GetActiveView<BaseView>(view)->Host().GetAllBelow<Widget>();
        ASSERT_FALSE(widgets.empty());
        Host().Tap(widgets.front()->Host().Rect()->WorldRect().Center());
        PlayScript();
    }
};

// By touches alone, as a player does it.
TEST_F(CoasterEditorTest, AFingerPullsTheTrackOutOfTheStationRaisesAndBanksIt) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    const auto drag = [&](const char* widget, engine::Vector2 way) {
        const engine::SceneObject* const element = FindElement(View::CoasterNodeEditorView, widget);
        ASSERT_TRUE(element && element->IsActiveInScene()) << widget;
        const engine::Vector2 from = element->Rect()->WorldRect().Center();
        Host().Drag(from, from + way);
        PlayScript();
        Pass(1);
    };
    const int32_t length = Track().Track().Length();
    drag("moveWidget", {0, 300});
    Picture("FingerMoved");
    EXPECT_GT(Track().Track().Length(), length + 20);
    const float height = Track().SelectedPlace()->y;
    drag("heightWidget", {0, 120});
    Picture("FingerRaised");
    EXPECT_GT(Track().SelectedPlace()->y, height + 5);
    drag("twistWidget", {100, 0});
    Picture("FingerBanked");
    EXPECT_NEAR(Track().ControlSuperNode()->TwistAngle(), 25, 1);  // a quarter of a degree for each pixel
    for (int i = 0; i < 3; ++i) {
        TapElement(View::CoasterBuilderHUDView, "undoButton");
        Pass(1);
    }
    EXPECT_EQ(Track().Track().Length(), length);
}

TEST_F(CoasterEditorTest, ASpecialPieceIsDraggedOntoTheTrackMirroredAndTakenBack) {
    Open();
    CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(CardDatabase::GetCardByIdentificationName("Wooden_HellixDown"), 0, 1));
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    ASSERT_TRUE(Track().SelectNode(9));
    Pass(1);
    const std::vector<engine::SplinePoint> before = Track().Track().Points();
    TapElement(View::CoasterBuilderHUDView, "addSpecialButton");
    Pass(1);
    Picture("SpecialCards");
    const auto cards =
        ViewManager::Instance().GetActiveView<BaseView>(View::SpecialInsertSelectionView)->Host().GetAllBelow<BuildMenuCardUI>();
    ASSERT_FALSE(cards.empty());
    Host().Drag(cards.front()->Host().Rect()->WorldRect().Center(), {300, 520});
    PlayScript();
    Pass(1);
    Picture("SpecialPiece");
    ASSERT_EQ(Track().Track().Pieces().size(), 1u);
    TapElement(View::CoasterBuilderHUDView, "mirrorSpecialPieceButton");
    Pass(1);
    Picture("SpecialMirrored");
    EXPECT_TRUE(Track().Track().Pieces().front().data.isMirrored);
    for (int i = 0; i < 2; ++i) {
        TapElement(View::CoasterBuilderHUDView, "undoButton");
        Pass(1);
    }
    Picture("SpecialUndone");
    EXPECT_TRUE(Track().Track().Pieces().empty());
    ASSERT_EQ(Track().Track().Points().size(), before.size());
    for (size_t i = 0; i < before.size(); ++i) EXPECT_TRUE(engine::Same(Track().Track().Points()[i].position, before[i].position)) << i;
}

TEST_F(CoasterEditorTest, ABlueprintIsKeptAndBuiltOnAnotherCoaster) {
    Open();
    LookAt({32, 20});
    OpenBuilder();
    LayTrack();
    ASSERT_TRUE(Track().IsFinished()) << Track().Track().Length();
    Pass(0.5);
    Picture("BlueprintTrack");
    const int32_t length = Track().Track().Length();
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(1);
    Host().Tap({640, 360});  // has seen enough
    PlayScript();
    Pass(1);
    TapElement(View::CoasterBuilderHUDView, "saveBlueprintButton");
    Pass(1);
    Picture("BlueprintSlots");
    ASSERT_TRUE(ViewManager::Instance().IsActiveView(View::BlueprintSlotSelectionView));
    TapFirst<UnlockableBlueprintSlot>(View::BlueprintSlotSelectionView);
    Pass(1);
    Picture("BlueprintSaved");
    EXPECT_TRUE(CoasterSaveData::DoesCoasterBlueprintExist("Wooden_BYO"));

    LookAt({24, 20});
    PlaceCoaster();
    TapElement(View::CoasterCustomizeView, "blueprintButton");
    Pass(1);
    Picture("BlueprintsPremade");
    TapElement(View::BlueprintsSelectionView, "customCategoryButton");
    Pass(1);
    Picture("BlueprintsOwn");
    const auto cards =
        ViewManager::Instance().GetActiveView<BaseView>(View::BlueprintsSelectionView)->Host().GetAllBelow<BuildMenuCardUI>();
    ASSERT_FALSE(cards.empty());
    Host().Drag(cards.front()->Host().Rect()->WorldRect().Center(), {640, 520});
    PlayScript();
    Pass(1);
    Picture("BlueprintTried");
    TapElement(View::BlueprintsSelectionView, "acceptButton");
    Pass(1);
    Picture("BlueprintInHand");
    TapElement(View::ParkEditorHUDView, "confirmButton");
    Pass(1);
    Picture("BlueprintBuilt");
    const auto coaster = Park::Instance()->GetParkEntities().back();
    EXPECT_TRUE(coaster->IsOpen());
    EXPECT_EQ(coaster->GetBrick<CoasterBrick>()->track->Length(), length);
}

// In the middle of a drag, on an open track.
TEST_F(CoasterEditorTest, ATrackBeingBuiltSurvivesTheBackgroundAReloadAndTheClosedWindow) {
    const std::function<void()> waysOut[]{
        [this] { Reopen(); },
        [this] {
            ParkManager::Instance()->ReloadPark();
            ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark(); }));
            ASSERT_TRUE(PassUntilInPark());
        },
        [this] {  // the system ends the game in the background: only what was written by then is there
            namespace fs = std::filesystem;
            Host().Minimise();
            Frames(2);
            const std::string folder = Host().DataFolder(), kept = folder + "-kept";
            fs::copy(folder, kept, fs::copy_options::recursive);
            End();
            fs::remove_all(folder);
            fs::rename(kept, folder);
            OpenPark();
        },
    };
    OpenPark();
    LookAt({32, 20});
    OpenBuilder();
    for (const auto& leave : waysOut) {
        if (!ParkEditor::Instance()->IsBuildingCoaster()) {
            EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&Coaster().Entity()));
            Pass(1);
        }
        Track().SelectLastSuperNode();
        Track().StartEdition(NodeEditionType::NodePosition);
        Track().CoasterEditorDrag(*Track().SelectedPlace() + engine::Vector3(-4, 0, 24));
        const int32_t length = Coaster().track->Length(), points = Coaster().track->PointCount();
        leave();
        EXPECT_EQ(Coaster().track->Length(), length);
        EXPECT_EQ(Coaster().track->PointCount(), points);
        EXPECT_FALSE(Coaster().Entity().IsOpen());
        EXPECT_FALSE(ParkEditor::Instance()->IsBuildingCoaster());
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
