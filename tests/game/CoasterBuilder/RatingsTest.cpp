// What the builder says of a coaster after its test run.
#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

// Every rating comes from one pass through Rate, which builds a track, lets the builder test it
// and reads the result. Calls within one session share a single coaster, so their order matters
// only for who places it.
class RatingsTest : public CoasterTest {
protected:
    struct Rated {
        CoasterRatings ratings;
        TrackLayoutParameters layout;
        bool isOpen = false;
    };
    // A coaster with hills of these heights, on every second node behind the station.
    Rated Rate(const std::string& name, const std::vector<float>& hills, const char* piece = nullptr, float width = 40) {
        // The first call of a session places the coaster. Later ones enter the builder on that
        // same coaster and delete its track, so each layout starts from the bare station.
        if (Park::Instance()->GetAllBYOCoasters().empty()) {
            LookAt({36, 14});
            OpenBuilder("Metallic_BYO");
        } else {
            EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&Coaster().Entity()));
            EventSystem::Dispatch<CoasterBuildingEvent::DeleteTrack>();
        }
        // The circuit goes out by width, runs 90 along z and comes back to stop 2 short of the
        // origin, where it has to close by itself.
        LayTrack({{0, 0, 60}, {-width, 0, 60}, {-width, 0, -30}, {0, 0, -30}, {0, 0, -2}});
        EXPECT_TRUE(Track().Track().IsClosed());
        std::vector<int32_t> nodes;
        for (int32_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX + 1; i + 2 < Track().Track().PointCount(); ++i)
            if (Track().Track().KindAt(i) == TrackPointKind::Node) nodes.push_back(i);
        // Hill i goes to node 2i, so {45, -5, 20} changes nodes 0, 2 and 4. Heights beyond the
        // last editable node are dropped silently.
        for (size_t i = 0; i < hills.size(); ++i)
            if (const size_t node = i * 2; node < nodes.size()) Raise(nodes[node], hills[i]);
        if (piece) {
            // The insert goes in at the selected node, so the last editable one is selected first.
            Track().SelectNode(nodes.back());
            const auto card = std::dynamic_pointer_cast<CoasterSpecialInsertData>(CardDatabase::GetCardByIdentificationName(piece));
            EXPECT_TRUE(Track().AddSpecialInsert(card));
        }
        Track().CancelNodeSelection();
        Builder().ExitCoasterEditModeToRunTestMode();
        Pass(1);
        Picture("Rated" + name);
        CoasterBrick& coaster = Coaster();
        // Copied before the builder is left, so the result shows what the test run gave, whatever
        // leaving does to the coaster.
        const Rated rated{coaster.GetRatings(), coaster.GetLayout(), coaster.Entity().IsOpen()};
        Builder().ExitCoasterBuilderMode();
        Pass(1);
        return rated;
    }
    // One line of text lets a single comparison cover marks and layout and shows which figure
    // differs. isOpen is not part of it.
    static std::string TextOf(const Rated& r) {
        const auto text = [](auto value) { return engine::ToText(value) + " "; };
        return text(r.ratings.excitement) + text(r.ratings.intensity) + text(r.ratings.nausea) + "length " + text(r.layout.length) +
               "duration " + text(r.layout.duration) + "speed " + text(r.layout.averageSpeed) + "most " + text(r.layout.maxSpeed) +
               "bank " + text(r.layout.averageBanking) + "height " + text(r.layout.averageHeight) + "drops " + text(r.layout.drops) +
               "air " + text(r.layout.airTime) + "inversions " + text(r.layout.inversions);
    }
};

TEST_F(RatingsTest, AreTheSameAtEachFrameRateAndLikeTheRide) {
    Open();
    const Rated gentle = Rate("Gentle", {});
    End();
    // Set between two sessions, so that the second runs at 12 frames a second from its start.
    secondsAFrame = 1.0 / 12;
    Open();
    EXPECT_EQ(TextOf(Rate("Gentle", {})), TextOf(gentle));
    const Rated wild = Rate("Wild", {45, -5, 20, -5, 15}, "Metallic_Loop");
    // From first to last corner this plan measures 110 + 90 + 110 + 28 = 338, against 198 at the
    // usual width of 40.
    const Rated broken = Rate("Broken", {70, -5, 70, -5, 70, -5, 70}, nullptr, 110);  // longer than anybody may ride
    SCOPED_TRACE("gentle " + TextOf(gentle) + "\nwild " + TextOf(wild) + "\nbroken " + TextOf(broken));
    EXPECT_TRUE(gentle.isOpen && wild.isOpen);
    EXPECT_LT(gentle.ratings.nausea, 25);
    EXPECT_GT(wild.ratings.excitement, gentle.ratings.excitement + 20);
    EXPECT_GT(wild.ratings.intensity, gentle.ratings.intensity + 20);
    EXPECT_GT(wild.ratings.nausea, gentle.ratings.nausea + 10);
    EXPECT_FALSE(broken.isOpen);
    EXPECT_EQ(broken.ratings.excitement, 0);
}

// What a player pulls up first is seen in the marks.
TEST_F(RatingsTest, AHillPaysAndASecondOnePaysMore) {
    Open();
    // The third ride differs from the second twice: node 2 gets 30 instead of 12, and node 4 gets
    // 15.
    const CoasterRatings flat = Rate("Flat", {}).ratings, hill = Rate("Hill", {0, 12}).ratings, hills = Rate("Hills", {0, 30, 15}).ratings;
    EXPECT_GT(hill.excitement, flat.excitement + 5);
    EXPECT_GT(hills.excitement, hill.excitement + 5);
    EXPECT_GT(hills.intensity, hill.intensity);
}

}  // namespace
}  // namespace Kelvane::Orvo
