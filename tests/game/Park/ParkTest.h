#pragma once
#include <memory>
#include <random>
#include <string>

#include "engine/core/DateTime.h"
#include "engine/core/TimeZone.h"
#include "engine/core/Vectors.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {

// The whole game with its services, in an open park:
//
//     class PathsTest : public ParkTest {};
//     TEST_F(PathsTest, CanBePainted) {
//         OpenPark(true);  // true: the test saves pictures
//         World::Instance()->SetBlockTileType(...);
//         Reopen();        // the game ends and starts again: only what was saved is there
//
// It begins on the first of June, or leaves it to chance.
class ParkTest : public EngineTest {
protected:
    void SetUp() override;
    void TearDown() override;

    // Starts the game for a new player, who enters the main park.
    void OpenPark(bool draws = false);
    void Reopen();  // ends it, as by closing its window, and starts it again
    void Forget();  // ends it and deletes all that it has saved: who starts it then is new
    static bool IsOpen(int32_t view);
    static bool IsInHub();
    void GoToHub();
    void OpenFromHub(GameStatusEnum park = GameStatusEnum::MainPark);
    // Lets the game start, without waiting for the park.
    void StartGame(bool draws = false);
    virtual void PrepareServices() {}  // before the game starts
    bool PassUntilInPark();

    // Begins on any day and in any place of the world, where workers and services answer in any order.
    // Each failure tells the SEED that repeats it.
    void LeaveToChance(uint32_t seed);
    std::mt19937 dice;  // for what else is left to chance
    // For who needs a certain day: where the clocks show universal time, and the first of June is a Monday without a season.
    void BeginOn(engine::DateTime day = engine::TestHost::Options().start);

    engine::Vector2 screen{1280, 720};  // from the next start on, as the next
    double secondsAFrame = 1.0 / 30;
    engine::DateTime firstStart = engine::TestHost::Options().start;
    engine::TimeZone timeZone;
    double hoursLater = 0;       // than the first start; time never goes back
    int lateness = 0;            // frames: see engine::TestHost
    double clockIsAhead = 0;     // hours: somebody has set the device's, not the backend's
    bool seesLessons = false;    // else new players know it all, and have the cards of their first pack
    bool seesFirstPack = false;  // its ceremony comes too
    bool seesNews = false;       // and what the game has to tell who comes in

    void PassOverNews();
    void LetNewsPass();  // what comes within the next seconds too

private:
    void PassOverLessons();
    void PassOverArrival();

    uint32_t seed = 1;
    std::unique_ptr<testing::ScopedTrace> chance;  // tells it with each failure
    std::string folder;
    double clockWasAhead = 0;  // in the run before
    bool isDrawing = false;
};

}  // namespace Kelvane::Orvo
