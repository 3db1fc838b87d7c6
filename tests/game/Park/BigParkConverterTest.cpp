/*
 * Takes a small park through its move to the bigger one and checks the world, the player's flag
 * and the converter's state on the way. The tests lay one path tile as a marker and leave for the
 * hub, because the move and the preview start from there. Progress is then read from
 * ConversionState, and the marker's place tells which park is loaded. The managers are singletons,
 * so each step builds on the state that the one before it has left.
 */
#include "game/Park/BigParkConverter.h"

#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Park/BigParkPreviewView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkHub/BiggerParkExpansionSuccessView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/SaveManager/SaveManager.h"
#include "game/ViewManager/GameDialog.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

// The marker in the small park's coordinates. The bigger park has it 16 tiles further along x, so
// {20, 12} becomes {36, 12}.
constexpr Point PATH{20, 12};

class BigParkConverterTest : public EditorTest {
protected:
    static BigParkConverter& Converter() { return *BigParkConverter::Instance(); }
    static bool IsPath(Point tile) { return World::Instance()->GetBlock(tile)->IsWalkablePath(); }
    void OpenParkWithAPath() {
        OpenPark();
        World::Instance()->SetBlockTileType(World::Instance()->GetPositionFromBlockIndex(PATH), TileTextureType::Path, 1, true);
        for (int i = 0; i < 2; ++i) ParkBuilder::Place("Prop_OakTree", PATH + Point{3, 3});  // one has no room
        GoToHub();
    }
    void MoveToTheBiggerPark() {
        Converter().BeginSaveDataConversionToBigPark();
        ASSERT_TRUE(PassUntil([] { return Park::IsCurrentlyInPark(); }));
        // Being in the park comes first and Completed may come later, hence two waits. A failed
        // ASSERT leaves this helper but not the test that called it.
        ASSERT_TRUE(PassUntil([] { return BigParkConverter::Instance()->ConversionState() == ConversionStep::Completed; }))
            << static_cast<int>(Converter().ConversionState());
    }
};

TEST_F(BigParkConverterTest, TakesAllThatWasBuiltToTheBiggerPark) {
    OpenParkWithAPath();
    MoveToTheBiggerPark();
    EXPECT_TRUE(ParkManager::Instance()->IsBigPark());
    EXPECT_TRUE(IsPath(PATH + Point{16, 0}));  // the small park lies in the middle of the bigger one
    EXPECT_TRUE(PlayerBasicInfo::Instance()->isPlayingBigPark);
    // Opened anew, the park must still be the bigger one, with the marker still moved.
    Reopen();
    EXPECT_TRUE(ParkManager::Instance()->IsBigPark());
    EXPECT_TRUE(IsPath(PATH + Point{16, 0}));
}

TEST_F(BigParkConverterTest, AFailedMoveLeadsBackToTheSmallPark) {
    OpenParkWithAPath();
    MoveToTheBiggerPark();
    // Completed is overwritten by hand. The way back then begins with the hub, and NotStarted
    // marks its end.
    Converter().SetConversionState(ConversionStep::Failed);
    GoToHub();
    ASSERT_TRUE(PassUntil([] { return BigParkConverter::Instance()->ConversionState() == ConversionStep::NotStarted; }));
    EXPECT_FALSE(PlayerBasicInfo::Instance()->isPlayingBigPark);
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }));
    OpenFromHub();
    EXPECT_FALSE(ParkManager::Instance()->IsBigPark());
    // Without the shift by 16: the old small park is loaded, not a part of the bigger one.
    EXPECT_TRUE(IsPath(PATH));
}

TEST_F(BigParkConverterTest, AWalkThroughItLeadsToTheMove) {
    OpenParkWithAPath();
    Pass(30);  // the backend has the park, which is the one to be looked at
    ParkHubManager::Instance()->OpenBigParkPreview();
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::BigParkPreviewView); }));
    // Saving stays frozen for as long as the preview lasts, and must be possible again once the
    // hub is back.
    EXPECT_TRUE(SaveManager::Instance()->IsFrozen());
    EXPECT_TRUE(IsPath(PATH + Point{16, 0}));
    EXPECT_EQ(CardInventory::Instance()->GetTotalBoxCount(), 0) << "nothing of it is the player's";
    ASSERT_TRUE(PassUntil([] { return BigParkConverter::Instance()->ConversionState() == ConversionStep::PreviewCompleted; }));
    Host().PressBack();
    ASSERT_TRUE(PassUntil(&IsInHub));
    EXPECT_FALSE(SaveManager::Instance()->IsFrozen());
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::BiggerParkExpansionSuccess); }));
    Pass(1);
    TapElement(View::BiggerParkExpansionSuccess, "move");
    EXPECT_TRUE(PassUntil([] { return BigParkConverter::Instance()->ConversionState() == ConversionStep::Completed; }));
}

}  // namespace
}  // namespace Kelvane::Orvo
