/*
 * Taps on birds and cars in the park and looks at which achievement goals that counts. The fixture
 * is the observer itself: a test registers it once the park is open and takes it out again at its
 * end, since the fixture is gone after the test. BeforeCamera finds a place the camera looks at,
 * and TapAt turns a place into a pixel, taps there and lets the frames run, so that the goals are
 * in the list when it returns.
 */
#include "engine/physics/Collider.h"
#include "engine/scene/SceneWorld.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/EasterEggs/CarHornEasterEgg.h"
#include "game/Park/EasterEggs/RoadMotion.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class EasterEggsTest : public ParkTest, public IEventObserver {
protected:
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override {
        // Other events give nothing here, and a goal without a positive amount is not counted.
        if (const auto goal = gameEvent.Need<AchievementEvents::AchievementGoal>(data); goal && goal->amount > 0)
            goals.push_back(goal->goal);
    }
    void TapAt(const engine::Vector3& place) {
        engine::Vector3 pixel{0, 0, 0};
        // The call also fills in the pixel. A failure leaves only this helper, not the test that
        // called it.
        ASSERT_TRUE(CameraUtils::Is2DObjectOnCamera(place, {}, pixel));
        Host().Tap({pixel.x, pixel.y});
        while (Host().HasScript()) Frames();
        Frames(2);
    }
    // In the middle of the picture.
    static engine::Vector3 BeforeCamera(float height) { return CameraUtils::ScreenToGround({640, 360}, height) + engine::UP * height; }

    // In the order of their coming and never emptied, so the numbers that a test expects add up
    // from tap to tap.
    std::vector<AchievementGoalEnum> goals;
};

TEST_F(EasterEggsTest, ABirdThatIsHitFallsAndTheOthersAreSafe) {
    OpenPark();
    EventSystem::Register<AchievementEvents>(this);
    engine::SceneObject& flock = *engine::SceneWorld::Get().FindObject("flock");
    flock.Parent()->SetPosition(BeforeCamera(20));
    Frames();
    const engine::SceneObject &first = *flock.Child(size_t{0}), &second = *flock.Child(size_t{1});
    TapAt(first.Position() + engine::UP * 1.6f);
    EXPECT_EQ(goals, (std::vector{AchievementGoalEnum::TouchFlyingOne, AchievementGoalEnum::TouchFlyingAll}));
    TapAt(second.Position() + engine::UP * 1.6f);
    // The first bird gave two goals. A tap on the second so soon after it adds none.
    EXPECT_EQ(goals.size(), 2u) << "one after the other";
    Pass(4);
    EXPECT_LT(first.Position().y, 0);
    EXPECT_GT(second.Position().y, 10);
    EventSystem::UnregisterFromAll(this);
}

TEST_F(EasterEggsTest, OnlyTheTappedCarHonks) {
    OpenPark();
    EventSystem::Register<AchievementEvents>(this);
    std::vector<engine::SceneObject*> cars;
    for (const float aside : {-15.f, 15.f}) {
        engine::SceneObject& car = *cars.emplace_back(&engine::SceneObject::Create("car"));
        car.Add<engine::BoxCollider>().size = {12, 12, 12};
        car.Add<CarHornEasterEgg>();
        car.SetPosition(BeforeCamera(30) + engine::RIGHT * aside);
    }
    TapAt(BeforeCamera(30) + engine::RIGHT * 15.f);
    EXPECT_EQ(goals, std::vector{AchievementGoalEnum::CarHonk});
    // On the road a finger may just miss one.
    for (engine::SceneObject* const car : cars) car->SetPosition({car->Position().x, 0, BeforeCamera(0).z});
    // A box is 12 wide and stands 15 aside, so it reaches from 9 to 21. The taps at -3 and 3 miss
    // their car by about 6 and still count, which makes 2 and then 3 goals with the one from
    // before. The tap at -30 is some 9 beyond the outer edge and adds nothing.
    for (const auto& [aside, honks] : {std::pair(-3.f, 2u), std::pair(3.f, 3u), std::pair(-30.f, 3u)}) {
        TapAt(BeforeCamera(0) + engine::RIGHT * aside);
        EXPECT_EQ(goals.size(), honks) << aside;
    }
    EventSystem::UnregisterFromAll(this);
}

}  // namespace
}  // namespace Kelvane::Orvo
