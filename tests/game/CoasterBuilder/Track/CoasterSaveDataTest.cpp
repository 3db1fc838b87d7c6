/*
 * Checks how a coaster's track is named, written and read back. The file name depends on the
 * current game status, which the fixture sets to the main park before each test. A round trip goes
 * through the save manager's queue, and older files with full spline points are read from JSON
 * directly.
 */
#include "game/CoasterBuilder/Track/CoasterSaveData.h"

#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/SaveManager.h"
#include "services/EmbeddedServices.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

class CoasterSaveDataTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        services::InstallEmbeddedServices("", [this] { return Host().UtcNow(); });
        system = engine::Make<SystemManager>();
        system->SetCurrentGameStatus(GameStatusEnum::MainPark);
    }
    void TearDown() override {
        // Released while the engine of the base fixture still stands.
        system.reset();
        EngineTest::TearDown();
    }
    std::shared_ptr<SystemManager> system;
};

TEST_F(CoasterSaveDataTest, FilesAreNamedAfterCardAndNumberOrSlot) {
    EXPECT_EQ(CoasterSaveData("X", 3).SAVE_PATH(), "X3.gd");
    // Slots count from 0 but names from 1, and the first slot shows no number: slot 1 becomes
    // _Custom2.
    EXPECT_EQ(CoasterSaveData::GenerateSavePath("X", 0), "X_Custom.gd");
    // The path follows the status at the time of the call: the water park adds a folder, the main
    // park none.
    system->SetCurrentGameStatus(GameStatusEnum::WaterPark);
    EXPECT_EQ(CoasterSaveData("X", 3).SAVE_PATH(), "WaterPark/X3.gd");
    EXPECT_EQ(CoasterSaveData::GenerateSavePath("X", 1), "WaterPark/X_Custom2.gd");
}

TEST_F(CoasterSaveDataTest, ATrackComesBackFromItsFile) {
    SaveManager::Create(Host().Faults(), BackupManager::Create(Host().Faults(), "BackupFolder"), nullptr, engine::Callback<>{},
                        "SaveFolder", "FriendSaveFolder", "fb");
    SaveManager::Instance()->Initialize();
    SaveManager::Instance()->StartWithoutDownloading();

    CoasterSaveData coaster("X", 3);
    engine::SplinePoint point;
    // These values have at most two decimals and are exact as floats, so they come back equal
    // although SplinePointD cuts digits.
    point.position = {1.5f, 2.25f, -3};
    coaster.splinePointsD.push_back(SplinePointD::FromSplinePoint(point));
    coaster.lenght = 12.5f;
    coaster.ForceSave();
    // The queue has to be written before Load looks for the file.
    SaveManager::Instance()->WriteQueue();

    const auto read = CoasterSaveData::Load("X3");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->lenght, 12.5f);
    ASSERT_EQ(read->splinePoints.size(), 1u);
    EXPECT_EQ(read->splinePoints[0].position, point.position);
    // Loading converts the saved points to splinePoints and leaves the compact list empty.
    EXPECT_TRUE(read->splinePointsD.empty());
    EXPECT_FALSE(CoasterSaveData::Load("X4"));
}

TEST_F(CoasterSaveDataTest, PointsOfOlderFilesAreReadAndMoveTogether) {
    CoasterSaveData coaster;
    EXPECT_FALSE(coaster.HasSplinePoints());
    ASSERT_TRUE(coaster.FromJson(R"({"splinePoints":[{"_type":1,"position":{"x":1,"y":2,"z":3},"tangent":{"x":9,"y":9,"z":9}},
                                                     {"position":{"x":2,"y":2,"z":5}}]})"));
    EXPECT_EQ(coaster.splinePoints[0].type, engine::SplinePointType::Broken);
    // The first point lands on the target and the others keep their distance to it. Here the shift
    // is (9, -2, -3), which takes (2, 2, 5) to (11, 0, 2). Tangents are relative and stay as they
    // are.
    const auto moved = coaster.PropagateSplinePoints({10, 0, 0});
    ASSERT_EQ(moved.size(), 2u);
    EXPECT_EQ(moved[0].position, engine::Vector3(10, 0, 0));
    EXPECT_EQ(moved[0].tangent, engine::Vector3(9, 9, 9));
    EXPECT_EQ(moved[1].position, engine::Vector3(11, 0, 2));

    coaster.splinePointsD.resize(3);  // the newer ones count when there are both
    EXPECT_EQ(coaster.GetSplinePoints().size(), 3u);
}
