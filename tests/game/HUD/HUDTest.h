#pragma once
#include <random>

#include "tests/game/AI/BusyParkTest.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {

class MainHUDView;

// A player who looks at a busy park and touches what the screen offers.
class HUDTest : public EditorTest {
protected:
    struct BusyPark : BusyParkTest {
        using BusyParkTest::BuildPark;
        using BusyParkTest::Place;
    };
    void OpenBusyPark();  // opens it first, unless one is open
    static MainHUDView& Hud();
    void Touch(std::string_view element);            // of the main HUD
    std::string PressSomething(std::mt19937& dice);  // any button that is seen, but the one to the map. Its name
    void LeaveScreen();                              // by the back button, or by the answer that the screen waits for
};

}  // namespace Kelvane::Orvo
