/*
 * Lets guests loose in a park and checks how they walk, ride, think and leave. Each test opens a
 * park, paints or builds it, lets time pass and then looks at the guests' places and minds. The
 * two long ones hand the list of guests to GuestWatch after each second; it compares them with the
 * second before and keeps the worst it has seen until ExpectAllIsWell judges it.
 */
#include <algorithm>
#include <cstdlib>
#include <map>

#include "engine/scene/SceneWorld.h"
#include "engine/ui/Image.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/Pathfinder.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class GuestsTest : public BusyParkTest {};

TEST_F(GuestsTest, WalkOnThePathsOfAnEmptyPark) {
    OpenPark(true);
    PaintPaths(Streets());
    for (int i = 0; i < 60; ++i) Spawner().SpawnPeep(true);
    for (int i = 0; i < 10; ++i) Spawner().SpawnPeep(false);
    EXPECT_EQ(Spawner().GetCurrentAmountOfVisualPeeps(), 70);
    Pass(4);
    SavePicture("Guests");
}

TEST_F(GuestsTest, TakeTurnsInLookingForAWayOnAWeakDevice) {
    OpenPark(true);
    PaintPaths(Streets());
    ASSERT_TRUE(QualitySettings::Instance()->TryChangeSettings(QualityLevel::Low));  // 80 guests, a quarter of them at a time
    for (int i = 0; i < 60; ++i) Spawner().SpawnPeep(true);
    std::map<const GuestPeepComponent*, engine::Vector3> places;
    for (const GuestPeepComponent* const guest : Guests()) places[guest] = guest->GroundPosition();
    // Uses up the searches that are left at this moment, counting each one granted. A quarter of
    // 80 guests is 20, the most that may be had; the bound of 100 ends the loop if there is no
    // limit.
    int32_t searches = 0;
    while (searches < 100 && World::Instance()->GetPathfinder().MaySearch()) ++searches;
    EXPECT_LE(searches, 20);
    Pass(2);
    // Guests who came after the places were noted are passed over, since there is nothing to
    // compare them with.
    const auto stands = [&](const GuestPeepComponent* guest) { return places.contains(guest) && guest->GroundPosition() == places[guest]; };
    EXPECT_EQ(std::ranges::count_if(Guests(), stands), 0) << "everybody's turn comes";
}

// Looks at every guest once a second.
class GuestWatch {
public:
    // Has to be called once a second, because the seconds below are counts of calls. The new
    // states are built from this list alone, so a guest who has left is forgotten.
    void Look(const std::vector<GuestPeepComponent*>& guests) {
        std::map<const GuestPeepComponent*, State> now;
        std::map<const ParkEntity*, int32_t> inside;
        for (GuestPeepComponent* const guest : guests) {
            const GuestActor& mind = guest->GetGuestActor();
            const engine::Vector3 place = guest->GroundPosition();
            const bool isInside = mind.usingRide;
            State& state = now[guest] = {place, isInside, 1};
            const auto before = states.find(guest);
            const bool wasInside = before != states.end() && before->second.isInside;
            // The count goes on while a guest stays in a ride, or stands outside on exactly the
            // same place; going in, coming out or a step starts it again at 1. Three looks at a
            // guest who doesn't move give 1, 2, 3. Inside, the place isn't compared, only that the
            // guest is still in.
            if (before != states.end() && wasInside == isInside && (isInside || before->second.place == place))
                state.seconds = before->second.seconds + 1;
            (isInside ? longestInside : longestStanding) = std::max(isInside ? longestInside : longestStanding, state.seconds);
            if (isInside) {
                // Relies on a riding guest's destination still being the ride it is in.
                ++inside[mind.destinationEntity.Get()];
                // Counts seconds spent inside by all guests, not rides: one guest seen inside at
                // ten looks adds ten.
                ++visits;
            } else if (!wasInside && IsWithinBuilding(place)) {
                // Somebody who was inside a second ago may still be coming out, so only those who
                // were outside then are counted.
                ++throughBuildings;
            }
        }
        // An entity without guests gets a 0 from the map, so a building that believes it has
        // somebody in it is found too.
        for (const auto& entity : Park::Instance()->GetParkEntities())
            if (entity->GetBrick<BasicBrick>()->PeepsInEntity() != inside[entity.get()]) ++wrongCounts;
        states = std::move(now);
    }
    int Visits() const { return visits; }
    // The last check keeps the others honest: in a park where nobody rides, the limits would be
    // met without proving much.
    void ExpectAllIsWell() const {
        EXPECT_LE(longestInside, 15);
        EXPECT_LE(longestStanding, 5);
        EXPECT_EQ(throughBuildings, 0);
        EXPECT_EQ(wrongCounts, 0);
        EXPECT_GT(visits, 100);
    }

private:
    // Not at its door, which is on its edge.
    static bool IsWithinBuilding(const engine::Vector3& place) {
        // The entity has to cover the place itself and the points 2 units away on all four sides,
        // so a guest nearer than that to an edge isn't within it. A point without a tile counts as
        // no entity.
        const auto entityAt = [&](float x, float z) -> const ParkEntity* {
            const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(place + engine::Vector3(x, 0, z));
            return tile ? tile->GetParkEntity() : nullptr;
        };
        const ParkEntity* const entity = entityAt(0, 0);
        return entity && entity == entityAt(2, 0) && entity == entityAt(-2, 0) && entity == entityAt(0, 2) && entity == entityAt(0, -2);
    }

    int longestInside = 0, longestStanding = 0, throughBuildings = 0, wrongCounts = 0, visits = 0;
    struct State {
        engine::Vector3 place;
        bool isInside = false;
        int seconds = 0;
    };
    std::map<const GuestPeepComponent*, State> states;
};

// SECONDS_WATCHED makes it an hour or a day.
TEST_F(GuestsTest, ComeForWhatIsBuilt) {
    OpenPark(true);
    BuildPark();
    Pass(10);
    EXPECT_GT(SimulationManager::Instance()->GetPeepsInThePark(), 20);
    GuestWatch watch;
    const char* const seconds = getenv("SECONDS_WATCHED");
    // Without the variable there are 120 looks, and 3600 make an hour. A text that isn't a number
    // becomes 0, and then the check of the visits fails because nothing was watched.
    for (int i = seconds ? atoi(seconds) : 120; i > 0; --i) {
        Pass(1);
        watch.Look(Guests());
    }
    watch.ExpectAllIsWell();
    SavePicture("GuestsAndRides");
}

TEST_F(GuestsTest, BearWhatThePlayerDoesAroundThem) {
    // One watch runs through the whole test, so its limits also hold for the moments in which
    // rides vanish, move or break and paths are taken away.
    OpenPark();
    BuildPark();
    Pass(10);
    while (Spawner().GetCurrentAmountOfVisualPeeps() < 100) Spawner().SpawnPeep(true);
    GuestWatch watch;
    const auto pass = [&](int seconds) {
        for (; seconds > 0; --seconds) {
            Pass(1);
            watch.Look(Guests());
        }
    };
    pass(20);
    ParkEntityList rides = Park::Instance()->GetAllFlatRides();
    const auto isRidden = [](const auto& ride) { return ride->template GetBrick<BasicBrick>()->PeepsInEntity() > 0; };
    ASSERT_GE(std::ranges::count_if(rides, isRidden), 3);
    // Brings the rides with guests to the front. With the three asserted above, the first three
    // all have somebody on them when they are removed, moved and broken.
    std::ranges::partition(rides, isRidden);
    ParkManager::Instance()->RemoveParkEntity(*rides[0]);
    // The entity gets its new place first; the manager is then told to carry out the move.
    rides[1]->SetPositionInGrid({38, 14});
    ParkManager::Instance()->MoveParkEntity(*rides[1]);
    rides[2]->GetBrick<BreakableBrick>()->BreakRide(true);
    pass(20);
    EXPECT_EQ(rides[2]->GetBrick<BasicBrick>()->PeepsInEntity(), 0);

    // Both long sides of the ring from x = 20 to 29. Without them the street at x = 20 is an
    // island, so guests there have no path back to the gate.
    std::vector<Point> west;
    for (int32_t x = 20; x < 30; ++x) west.push_back({x, 8}), west.push_back({x, 19});
    const auto expectNobodyOnTheGrass = [&] {
        for (const GuestPeepComponent* const guest : Guests()) {
            const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(guest->GroundPosition());
            // A guest may be in a ride, off the grid, on a path or on the tile of an entity; other
            // ground fails, with the tile's index.
            EXPECT_TRUE(guest->GetGuestActor().usingRide || !tile || tile->IsWalkablePath() || tile->HasParkEntity())
                << tile->index.x << ", " << tile->index.y;
        }
    };
    PaintPaths(west, TileTextureType::Grass);
    pass(40);
    expectNobodyOnTheGrass();
    PaintPaths(Streets(), TileTextureType::Grass);
    pass(60);
    expectNobodyOnTheGrass();
    // Noted while there are no streets, so that the growth checked below can only come from after
    // they are painted again.
    const int visits = watch.Visits();
    PaintPaths(Streets());
    pass(60);
    expectNobodyOnTheGrass();
    EXPECT_GT(watch.Visits(), visits);
    watch.ExpectAllIsWell();
}

// Most have had enough when a ride ends.
TEST_F(GuestsTest, SayGoodbyeAndWalkOutByTheGate) {
    OpenPark();
    BuildPark();
    Pass(70);  // since the last goodbye
    // A Ref turns empty when its guest is destroyed; the wait for the guest to be gone rests on
    // that.
    engine::Ref<GuestPeepComponent> guest;
    ASSERT_TRUE(PassUntil([&] {
        for (GuestPeepComponent* const one : Guests())
            if (one->GetGuestActor().usingRide) guest = one;
        return static_cast<bool>(guest);
    }));
    GuestActor& mind = guest->GetGuestActor();
    // With as many visits as a guest may make, and all needs at 100, nothing keeps this one in the
    // park once its ride is over.
    mind.visitedEntitiesId.resize(static_cast<size_t>(SimulationParameters::GetMaxPeepActivities()));
    mind.needs.SetNeedsToValues({.fun = 100, .hygiene = 100, .satiety = 100});
    const auto saysGoodbye = [] {
        return std::ranges::any_of(engine::SceneWorld::Get().FindAll<PeepThoughtBubbleComponent>(),
                                   [](const auto* bubble) { return bubble->Thought().type == ThoughtType::DecidedToLeaveParkEuphoric; });
    };
    EXPECT_TRUE(PassUntil(saysGoodbye, 20));
    engine::Vector3 last{0, 0, 0};
    EXPECT_TRUE(PassUntil(
        [&] {
            // Noted at each step while the guest exists, since it can't be asked afterwards. What
            // remains is the place where it disappeared, which must be less than one grid node
            // from the entrance.
            if (guest) last = guest->GroundPosition();
            return !guest;
        },
        90));
    EXPECT_LT(glm::distance(last, World::Instance()->EntranceBlock()->GetEntrancePosition()), GridNode::SIZE);
}

TEST_F(GuestsTest, TellOfAnExpertInGold) {
    OpenPark(true);
    PaintPaths(Streets());
    for (int i = 0; i < 5; ++i) Spawner().SpawnPeep(true);
    Pass(2);
    GuestPeepComponent& guest = *Guests().front();
    // Brings the guest into view, so that the pictures show the bubble.
    CameraUtils::GetParkCamera()->SetDestinationPosition({guest.GroundPosition().x, guest.GroundPosition().z});
    Pass(2);
    // Makes a bubble, opens its text by a tap on the icon and returns the colour of the text's
    // image. The colour is copied before the second tap, and the frame after that tap gives the
    // bubble time to go, because the next call takes the first bubble it finds.
    const auto openText = [&](const PeepThoughtEventArgs& thought) {
        PeepsThoughtsDisplayManager::Instance()->CreateThoughtBubble(guest, thought);
        auto& bubble = *engine::SceneWorld::Get().FindAll<PeepThoughtBubbleComponent>().front();
        bubble.OnIconTapped();
        Pass(0.5);
        SavePicture("ThoughtText" + std::to_string(static_cast<int>(thought.type)));
        const engine::Color color = bubble.Host().Child("thoughtBubbleText")->Get<engine::Image>()->GetColor();
        bubble.OnTextTapped();
        Frames(1);
        return color;
    };
    const engine::Color usual = openText({ThoughtType::DecidedToLeaveParkEuphoric, {}, nullptr});
    const auto expert = ExpertsManager::Instance()->GetExpertCardFromId(ExpertIdEnum::Ride);
    const engine::Color gold = openText({ThoughtType::ParkExpert, {}, expert});
    // Gold is told from the usual colour by less blue at the same red.
    EXPECT_EQ(gold.r, usual.r);
    EXPECT_LT(gold.b, usual.b);
}

}  // namespace
}  // namespace Kelvane::Orvo
