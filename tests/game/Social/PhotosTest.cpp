// The photo mode, by touches.
#include <filesystem>

#include "engine/render/Picture.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Account.h"
#include "game/Social/PhotoBooth/PictureFrameButton.h"
#include "game/Social/PhotoBooth/PictureFrameData.h"
#include "game/Social/PhotoBooth/PictureFrames.h"
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"
#include "game/Social/Views/FriendsHUDView.h"
#include "game/Social/Friends/VisitPark.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class PhotosTest : public SocialTest {
protected:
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
    Choose("Frame_Level");
    Picture("Photo4_Framed");
    TapElement(View::ScreenshotHUDView, "framesButton");
    TapElement(View::ScreenshotHUDView, "photoButton");
    Pass(1);
    Picture("Photo5_Taken");
    const std::filesystem::path folder = Host().PhotoFolder();
    ASSERT_TRUE(std::filesystem::exists(folder));
    const std::filesystem::path file = std::filesystem::directory_iterator(folder)->path();
    EXPECT_GT(std::filesystem::file_size(file), 10'000u);
    if (MakesPictures()) std::filesystem::copy_file(file, "build/pictures/Photo6_File.png", std::filesystem::copy_options::overwrite_existing);
    TapElement(View::ScreenshotHUDView, "back");
    TapElement(View::ScreenshotHUDView, "closeButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::ScreenshotHUDView));
    EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
    Picture("Photo7_Back");
}

TEST_F(PhotosTest, NobodysParkCanBeVisitedAndWhoAsksIsTold) {
    OpenParkOfLevel(12);
    VisitPark::VisitPlayerPark(Meet("Ada Sprocket", 23, 1'250'000));
    Pass(0.3);
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView));
    ViewManager::Instance().RemoveView(View::MainHUDView);
    Pass(3);
    ViewManager::Instance().AddView(View::FriendsHUDView, engine::Data(Meet("Ada Sprocket", 23, 1'250'000)));
    Pass(4);
    Picture("Visit1");
}

}  // namespace
}  // namespace Kelvane::Orvo
