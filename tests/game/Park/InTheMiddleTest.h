#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/Core/Maths/Point.h"
#include "game/Park/World/WorldBlock.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/Park/RandomPlayerTest.h"
#include "tests/game/ParkEditor/Belongings.h"

namespace Kelvane::Orvo {

// The player is in the middle of something, and something else comes between. Both stand in tables; each pair begins in the same park.
class InTheMiddleTest : public RandomPlayerTest {
protected:
    struct Moment {
        std::string name;
        std::function<void()> begin;
        std::function<bool()> isOn;
    };
    struct Interruption {
        std::string name;
        std::function<void()> come;
        bool isOwnWish = false;  // of a player who may have bought or sold something
        bool isNews = false;     // what the player holds or builds waits below it
    };
    std::vector<Moment> Moments();
    std::vector<Interruption> Interruptions();

    struct Kept {
        static Kept Count();
        Belongings things;
        std::map<std::string, int32_t> tracks;  // how long each coaster's is, by its place
    };

    InTheMiddleTest() { BeginOn({2026, 6, 28, 10}); }  // in a season
    void PrepareServices() override { ListenForFaults(); }
    void BuildPark();
    void ReturnToBeginning();
    void Play(const Moment& moment, const Interruption& interruption);

private:
    struct Coasters : CoasterTest {
        using CoasterTest::Builder;
        using CoasterTest::LayTrack;
        using CoasterTest::Raise;
        using CoasterTest::Track;
    };
    static constexpr const char *RIDE = "Flat_BumperCars", *NEW_RIDE = "Flat_Teacups", *BOXED_RIDE = "Flat_MerryGoRound",
                                *COASTER = "Wooden_BYO";
    static constexpr Point FINISHED{40, 20}, BEGUN{20, 12};
    static ParkEntity& Finished() { return *Tile(FINISHED).GetParkEntity(); }
    static ParkEntity& Begun() { return *Tile(BEGUN).GetParkEntity(); }  // only its station stands

    // ---- Into the middle
    std::vector<Moment> Edits();
    std::vector<Moment> CoasterScreens();
    std::vector<Moment> OtherScreens();
    void Lift();
    void PressColours();
    void OpenBuilder(ParkEntity& coaster);
    int32_t ChooseNode();  // in the builder
    void TestRide();
    void TryBlueprint(ParkEntity& coaster);

    // ---- Interrupted
    std::vector<Interruption> News();
    std::vector<Interruption> Absences();
    std::vector<Interruption> Touches();
    void Buy(const char* pack);
    void GoAway(double seconds);
    void SetMaintenance(bool isClosed);
    void BeKilled();
    void TouchSign();
    void ColourWhatIsInHand();

    // ---- Afterwards
    static void ExpectNothingLost(const Kept& before, const Kept& begun, const Kept& after);
    void ExpectParkToAnswer();

    std::optional<DiskPhotograph> beginning;
};

}  // namespace Kelvane::Orvo
