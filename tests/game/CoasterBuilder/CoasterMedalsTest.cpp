// Whether coasters that players can build reach what the achievements ask of them.
#include <cmath>

#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/Player/Account.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

// Adds the two steps the medal test repeats for each coaster: Build lays the large circuit, Finish
// leaves the builder by way of the test run and takes a picture.
class CoasterMedalsTest : public CoasterTest {
protected:
    static inline const std::vector<engine::Vector3> LARGE{{0, 0, 130}, {-50, 0, 130}, {-50, 0, -60}, {0, 0, -60}, {0, 0, -2}};

    // The node that lies nearest to there, as seen from the station's first point.
    static int32_t NodeAt(engine::Vector2 place) {
        // Height plays no part: the y of the given place is compared with the world's z. The
        // search starts behind the station's fixed points, stops two short of the end and passes
        // over special pieces; -1 means that no node was found.
        const CoasterTrack& track = Track().Track();
        const engine::Vector3 station = track.Points().front().position;
        int32_t nearest = -1;
        float least = 1e9f;
        for (int32_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX + 1; i + 2 < track.PointCount(); ++i) {
            const engine::Vector3 way = track.Points()[static_cast<size_t>(i)].position - station;
            const float distance = std::hypot(way.x - place.x, way.z - place.y);
            // With a strict comparison the earlier of two equally near nodes stays.
            if (track.KindAt(i) == TrackPointKind::Node && distance < least) nearest = i, least = distance;
        }
        return nearest;
    }
    void Build(const char* card, Point tile) {
        LookAt(tile);
        OpenBuilder(card);
        LayTrack(LARGE);
        EXPECT_TRUE(Track().Track().IsClosed());
    }
    void Finish(const char* name) {
        Track().CancelNodeSelection();
        Builder().ExitCoasterEditModeToRunTestMode();
        Pass(2);
        Picture(name);
        Builder().ExitCoasterBuilderMode();
        Pass(2);
    }
};

TEST_F(CoasterMedalsTest, CanAllBeWonWithGoodParts) {
    Open();
    Account::Instance()->playerLevel = 50;
    for (const char* const part : {"Hyper_BasePiecesSet", "Inverted_BasePiecesSet", "Inverted_ZeroRoll"}) {
        const auto card = CardDatabase::GetCardByIdentificationName(part);
        card->EnsureCardOwnership();
        card->ownedCard->SetLevel(99);
    }
    // Comes after the loop, so that all three cards already have level 99 when the stats are
    // computed.
    BaseCoasterData::ComputeAllCoasterStats(CoasterTypeEnum::None);

    Build("Hyper_BYO", {36, 14});
    // Each raise adds to the height a node already has, and the nearest node is looked up anew.
    // Two places that lead to the same node therefore add up: 60 at 100 and 60 again ask for 120
    // in all.
    for (const float way : {70, 100, 125, 100, 125, 110, 130, 110, 130}) Raise(NodeAt({0, way}), way == 70 ? 40 : 60);
    Finish("MedalsHigh");

    Build("Inverted_BYO", {26, 14});
    // One place on the outward straight and two on the way back. NodeAt runs again for each, since
    // the piece inserted before may have changed the numbering.
    for (const engine::Vector2& place : {engine::Vector2(0, 90), engine::Vector2(-50, 80), engine::Vector2(-50, 0)}) {
        EXPECT_TRUE(Track().SelectNode(NodeAt(place)));
        EXPECT_TRUE(Track().AddSpecialInsert(
            std::dynamic_pointer_cast<CoasterSpecialInsertData>(CardDatabase::GetCardByIdentificationName("Inverted_ZeroRoll"))));
    }
    // Aims at the far cross stretch, which runs from x 0 to -50 near z 130.
    Raise(NodeAt({-20, 135}), 12);
    Finish("MedalsRolls");

    const AchievementManager& manager = *AchievementManager::Instance();
    // The goal of every coaster type is left out, because two coasters cannot meet it. EXPECT lets
    // the loop go on, so one run names all that are still in progress.
    for (const AchievementData& one : manager.Achievements())
        if (one.filter == AchievementFilterEnum::Coaster && one.achievementGoal != AchievementGoalEnum::EveryCoasterType) {
            EXPECT_NE(manager.GetProgress(one).state, AchievementState::InProgress) << one.assetName;
        }
}

}  // namespace
}  // namespace Kelvane::Orvo
