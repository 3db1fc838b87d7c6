// Somebody touches the screen at random: buttons, the ground, buildings, with one finger or two, in all places, while calls to the backend
// fail or take long. No error line comes, and each time the way back leads to a HUD whose buttons answer, above a park that can be moved.
// `./test` plays some thousand touches; TOUCHES=50000 plays so many, SEED=n others, TELL=1 tells them all.
#include <cmath>
#include <cstdio>

#include "engine/scene/SceneObject.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorporationManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/Park/Errands.h"
#include "tests/game/Park/RandomPlayerTest.h"

namespace Kelvane::Orvo {
namespace {

// The touches are shared out among these: 1600 / 8 gives 200 for each.
constexpr int PLACES = 8;

// Settle prepares the player once. Then rounds follow: ExpectPark proves that the park can be
// used, Travel may change the place, and some dozens of deeds disturb it again.
class RandomTouchesTest : public RandomPlayerTest, public testing::WithParamInterface<int> {
protected:
    static services::ServiceMood& Backend() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).mood; }
    void PrepareServices() override { ListenForFaults(); }

    void Settle() {
        // Three of four players get a level from 4 to 43, money and a busy park; the others keep
        // the park they began with.
        if (Random(4)) {
            Account::Instance()->playerLevel = 4 + static_cast<int32_t>(Random(40));
            Account::Instance()->SaveAccount();
            Reward{.money = {{CurrencyTypeEnum::Coin, 200'000}, {CurrencyTypeEnum::Ticket, 500}, {CurrencyTypeEnum::Heart, 100}}}.Give(
                RewardOrigin::OwnScreen);
            OpenBusyPark();
        }
        if (Random(2)) Errands::JoinCorporation();
    }
    void Travel() {
        GoToHub();
        ScenarioManager& scenarios = *ScenarioManager::Instance();
        GameStatusEnum place = std::array{GameStatusEnum::MainPark, GameStatusEnum::WaterPark, GameStatusEnum::Scenario,
                                          GameStatusEnum::CorpChallenge}[Random(4)];
        // A scenario that already runs is kept. StartScenario may leave none, so the next line
        // asks once more and falls back to the main park.
        if (place == GameStatusEnum::Scenario && !scenarios.currentScenario) scenarios.StartScenario(static_cast<ScenarioType>(Random(16)));
        if ((place == GameStatusEnum::Scenario && !scenarios.currentScenario) ||
            (place == GameStatusEnum::CorpChallenge && !CorpChallengeService::Instance()->IsUsable()))
            place = GameStatusEnum::MainPark;
        // After the fallback, so that the story names the place that is really loaded.
        Tell("travels to place " + std::to_string(static_cast<int>(place)));
        ParkHubManager::Instance()->LoadPark(place);
        ASSERT_TRUE(PassUntil(&IsInPark)) << "the place does not open. " << Story();
    }

    // ---- Touches
    engine::Vector2 Anywhere() { return {static_cast<float>(Random(1280)), static_cast<float>(Random(720))}; }
    // Each case does the deed first and then returns its name, by the comma. The caller tells it
    // afterwards, so an error line that comes during the deed is printed with the deed before it
    // as the last.
    std::string TouchSomething() {
        const auto at = Anywhere(), to = Anywhere();
        const std::string where = std::to_string(static_cast<int>(at.x)) + "," + std::to_string(static_cast<int>(at.y));
        // Half of the draws, 6 to 11, press something; a plain touch has two of twelve, the other
        // gestures one each.
        switch (Random(12)) {
            case 0:
                return Host().PressBack(), "back";
            case 1:
                return Host().Drag(at, to, 2 + static_cast<int>(Random(12))), "a drag from " + where;
            case 2:
                return Pinch(at, to), "two fingers at " + where;
            case 3:
            case 4:
                return Host().Tap(at), "a touch at " + where;
            case 5:
                return Hold(at), "holds " + where;
            default:
                return PressSomething(dice);
        }
    }
    // One finger rests in the middle while the other goes to its end in five equal steps: from x
    // 140 to 640 it stops at 240, 340, 440, 540 and 640. Both are lifted, so that no finger stays
    // down for the next deed.
    void Pinch(engine::Vector2 at, engine::Vector2 to) {
        const engine::Vector2 middle{640, 360};
        Host().Press(at, 0);
        Host().Press(middle, 1);
        for (int i = 1; i <= 5; ++i) Host().Move(at + (to - at) * (static_cast<float>(i) / 5), 0);
        Host().Release(to, 0);
        Host().Release(middle, 1);
    }
    void Hold(engine::Vector2 at) {
        Host().Press(at);
        Live(1);
        Host().Release(at);
    }
    // Moods add up: answers can be slow and calls fail at once. The last case clears them all and
    // tells nothing, as ExpectPark does at the start of each round.
    void ChangeBackend() {
        services::ServiceMood& mood = Backend();
        switch (Random(5)) {
            case 0:
                mood.failures = 1 + static_cast<int>(Random(3));
                return Tell("failing calls");
            case 1:
                mood.lostAnswers = 1 + static_cast<int>(Random(3));
                return Tell("lost answers");
            case 2:
                // From 0 to 3, so this can also take a delay away.
                mood.seconds = static_cast<float>(Random(4));
                return Tell("slow answers");
            case 3:
                mood.offline = !mood.offline;
                return Tell(mood.offline ? "offline" : "online");
            default:
                mood = {};
        }
    }

    void ExpectPark() {
        // The way back is judged with a backend that answers; what the failures left behind in the
        // game stays.
        Backend() = {};
        constexpr int TRIES = 3;  // an offer may come up by itself at any time
        for (int i = 0; i < TRIES; ++i) {
            ExpectToGoOn();
            // Dragging comes last, as it moves the park, and only when the HUD is there. Outside a
            // park there is nothing to drag, so ExpectToGoOn is enough.
            if (HasFailure() || !IsInPark() || (IsShown(View::MainHUDView, "settingsButton") && FollowsTheHand())) return;
        }
        ADD_FAILURE() << "the HUD is away, or the park can't be moved. " << Story();
    }
    // At the park's edge it may not follow to one side.
    bool FollowsTheHand() {
        // The distance is taken from the camera's parent.
        const engine::SceneObject& target = *CameraUtils::GetParkCamera()->Host().Parent();
        const auto begin = target.Position();
        bool hasMoved = false;
        // The two drags go opposite ways, 260 right and 60 down, then 260 left and 60 up, so that
        // at an edge one of them has room. The second may lead back to the beginning; hasMoved
        // keeps what the first has shown.
        for (const engine::Vector2& to : {engine::Vector2{900, 420}, {380, 300}}) {
            Host().Drag({640, 360}, to, 6);
            Live(1);
            hasMoved |= glm::distance(target.Position(), begin) > 1;
        }
        return hasMoved;
    }
};

TEST_P(RandomTouchesTest, LeaveAParkThatCanBePlayed) {
    // A player with lessons gets neither Settle nor Travel, and so begins as a new one.
    seesLessons = seesFirstPack = Random(6) == 0;
    OpenPark(true);
    if (HasFailure()) return;
    if (!seesLessons) Settle();
    const int touches = Setting("TOUCHES", 1600) / PLACES;
    // Asked only between rounds, so the last round may go beyond it: from 199 done, 49 more deeds
    // lead to 248.
    for (int done = 0; done < touches && !HasFailure();) {
        ExpectPark();
        if (!HasFailure() && !seesLessons && Random(3) == 0) Travel();
        for (size_t deeds = 10 + Random(40); deeds > 0 && !HasFailure(); --deeds, ++done) {
            if (Random(12) == 0) ChangeBackend();
            Tell(TouchSomething());
            if (!Live(0.1 * static_cast<double>(Random(20)))) ComeBack();
        }
    }
    // The last round's deeds have not been followed by a check yet.
    if (!HasFailure()) ExpectPark();
}
INSTANTIATE_TEST_SUITE_P(Any, RandomTouchesTest, testing::Range(0, PLACES));

}  // namespace
}  // namespace Kelvane::Orvo
