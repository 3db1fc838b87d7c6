// The photo mode, by touches.
#include <filesystem>

#include "game/Core/Events/EventSystem.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Social/PhotoBooth/PictureFrameButton.h"
#include "game/Social/PhotoBooth/PictureFrameData.h"
#include "game/Social/PhotoBooth/PictureFrames.h"
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"
#include "game/Social/SocialTypes.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class PhotosTest : public SocialTest {
protected:
    // Looks through the frame buttons below the screenshot view and returns as soon as one is
    // tapped, so FAIL is reached only when no button carries the name. A failure here ends this
    // helper alone, and the calling test runs on.
    void Choose(const std::string& frame) {
        for (PictureFrameButton* const button :
             ViewManager::Instance().GetActiveView<BaseView>(View::ScreenshotHUDView)->Host().GetAllBelow<PictureFrameButton>())
            if (button->GetFrame().identificationName == frame) return TapObject(button->Host());
        FAIL() << "there is no " << frame;
    }
};

TEST_F(PhotosTest, APhotoWithAFrameBecomesAFile) {
    OpenPark(true);
    OpenParkOfLevel(12);
    BuildAt("Utilities_PhotoBooth", {38, 20});
    TapTile({38, 20});
    Pass(1);
    Picture("Photo1_Booth");
    TapElement(View::InfoPanel, "photoBoothButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::ScreenshotHUDView));
    Picture("Photo2_Mode");
    TapElement(View::ScreenshotHUDView, "framesButton");
    Picture("Photo3_Frames");
    // Each press on the same frame turns it over: on, off, and on again with the third, so the
    // photo below is taken with the frame in place.
    Choose("Frame_Level");
    Choose("Frame_Level");
    EXPECT_FALSE(IsShown(View::ScreenshotHUDView, "frame")) << "a second press takes it off";
    Choose("Frame_Level");
    EXPECT_TRUE(IsShown(View::ScreenshotHUDView, "frame"));
    Picture("Photo4_Framed");
    TapElement(View::ScreenshotHUDView, "framesButton");
    TapElement(View::ScreenshotHUDView, "photoButton");
    Pass(1);
    Picture("Photo5_Taken");
    const std::filesystem::path folder = Host().PhotoFolder();
    ASSERT_TRUE(std::filesystem::exists(folder));
    // Takes the first entry that the iterator yields. The standard leaves the order of entries
    // open, so this is certain to be the new photo only while the folder holds nothing else.
    const std::filesystem::path file = std::filesystem::directory_iterator(folder)->path();
    // The size tells a real picture from an empty or broken file without decoding it.
    EXPECT_GT(std::filesystem::file_size(file), 10'000u);
    // Without overwrite_existing, copy_file would throw as soon as a picture from an earlier run
    // lay there.
    if (MakesPictures())
        std::filesystem::copy_file(file, "build/pictures/Photo6_File.png", std::filesystem::copy_options::overwrite_existing);
    TapElement(View::ScreenshotHUDView, "back");
    TapElement(View::ScreenshotHUDView, "closeButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::ScreenshotHUDView));
    EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
    Picture("Photo7_Back");
}

TEST_F(PhotosTest, TheBoothTellsOfANewFrameUntilThePlayerHasSeenIt) {
    Open();
    const Point gate = World::Instance()->EntranceBlock()->index;
    // Everything is placed relative to the gate. The booth at (-1, 2) touches the last of the
    // three path tiles, (0, 2).
    ParkBuilder::PaintPaths({gate, gate + Point{0, 1}, gate + Point{0, 2}});
    LookAt(gate + Point{0, 8});
    BuildAt("Utilities_PhotoBooth", gate + Point{-1, 2});
    const auto tells = [] {
        ParkEntity& booth = *EntityOf("Utilities_PhotoBooth");
        // Refreshing by hand makes the answer show the state of this moment and not a marker set
        // earlier.
        booth.RefreshMarker();  // as its surroundings make it do all the time
        return ParkEntitiesIconMarkerManager::Instance()->GetIconMarker(booth)->CurrentMarker() == ParkEntityMarker::NewFrame;
    };
    EXPECT_FALSE(tells());
    EventSystem::Dispatch<PictureFrameUnlockEvents::Champion>();
    // No time passes after the event, so the unlock must have been taken in during Dispatch
    // itself.
    EXPECT_TRUE(tells());
    PictureFrames::Instance()->OnNewFrameBubbleTapped();
    Pass(1);
    EXPECT_FALSE(tells());
}

}  // namespace
}  // namespace Kelvane::Orvo
