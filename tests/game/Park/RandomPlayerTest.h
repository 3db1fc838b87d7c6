#pragma once
#include <deque>
#include <string>

#include "tests/Seed.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {

int32_t Setting(const char* name, int32_t usual);  // a number of the environment

// Somebody who does by chance what can be done, and can always go on. SEED=n plays another one, TELL=1 tells all of it.
class RandomPlayerTest : public HUDTest {
protected:
    RandomPlayerTest() {
        LeaveToChance(Seed());
        secondsAFrame = 0.1;
    }

    size_t Random(size_t below) { return dice() % below; }
    void Tell(std::string deed);
    std::string Story() const;

    // What the game notes about a backend that fails or a full disk is no fault; all other errors are.
    void ListenForFaults();

    static bool IsInPark();
    static bool IsSomewhere() { return IsInPark() || IsInHub(); }
    std::string PressInFront();  // a button of the screen in front, so that the player gets deep into it. Its name
    // Lets time pass. False: the player has left the game.
    bool Live(double seconds);
    virtual void Note() {}  // after each of its frames
    void ComeBack();        // at once, after that

    // Whatever came up, the way back leads to a park in which buttons answer.
    void ExpectToGoOn();

private:
    static std::string Lesson();  // what it says, or nothing
    void EndLesson();

    std::deque<std::string> story;
    bool isAsked = false;  // whether the lesson is to be skipped
};

}  // namespace Kelvane::Orvo
