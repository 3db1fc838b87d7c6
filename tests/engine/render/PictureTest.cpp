/*
 * Saves pictures into the host's data folder and loads them again through Assets, to check that
 * pixels survive the way there and back and that damaged files give no picture.
 */
#include "engine/render/Picture.h"

#include <fstream>

#include "engine/resources/Assets.h"
#include "tests/EngineTest.h"

using namespace engine;

using PictureTest = EngineTest;

TEST_F(PictureTest, SavedPicturesReadBackTheRightWayUp) {
    auto picture = Make<Picture>(3, 2);
    picture->SetPixel(0, 0, {1, 0, 0, 1});
    picture->SetPixel(2, 1, {0, 0, 1, 0.2f});
    picture->SetPixel(3, 1, Color::WHITE);  // outside
    ASSERT_TRUE(picture->Save(Host().DataFolder() + "/flag.png"));
    Assets::SetFolders({Host().DataFolder()});
    const auto read = Assets::Load<Picture>("flag");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->Width(), 3);
    EXPECT_EQ(read->Height(), 2);
    // Compares all pixels at once, so swapped rows or a lost alpha of 0.2 would both fail.
    EXPECT_EQ(read->Pixels(), picture->Pixels());
}

TEST_F(PictureTest, BrokenFilesAreNoPictures) {
    auto picture = Make<Picture>(40, 40);
    ASSERT_TRUE(picture->Save(Host().DataFolder() + "/cut.png"));
    std::filesystem::resize_file(Host().DataFolder() + "/cut.png", 60);
    std::ofstream(Host().DataFolder() + "/text.png") << "no picture";
    Assets::SetFolders({Host().DataFolder()});
    // The errors are announced before the loads that raise them.
    ExpectError("cut");
    ExpectError("text");
    EXPECT_FALSE(Assets::Load<Picture>("cut"));
    EXPECT_FALSE(Assets::Load<Picture>("text"));
}
