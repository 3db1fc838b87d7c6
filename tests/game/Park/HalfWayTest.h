#pragma once
#include <functional>
#include <string>
#include <vector>

#include "game/Player/Reward.h"
#include "tests/game/GameDatabase/ChangedTables.h"
#include "tests/game/Park/RandomPlayerTest.h"
#include "tests/game/Park/Worth.h"

namespace Kelvane::Orvo {

// Somebody who is half-way into everything: gifts wait, contracts run, an adventure is on, and cards are on their way.
class HalfWayTest : public ChangedTables<RandomPlayerTest> {
protected:
    HalfWayTest() { BeginOn({2026, 6, 28, 10}); }  // in a season, and in a challenge of the corporations

    void BeginEverything();
    // Cards that the player lacks: one bought elsewhere, one in a letter, and two from the makers. Their names.
    std::vector<std::string> SendCards();
    void TakeMail();

    void GoToAdventure();
    void GoHome();

    // What was reached and can be claimed at home.
    struct Promise {
        std::string name;
        Reward reward;
        std::function<bool()> claim;
    };
    static std::vector<Promise> FindPromises();
    static Worth Count();  // what the player owns, has begun or may still claim
    // It pays what it promised, and only once.
    void TakeSome(const std::vector<Promise>& promised);  // or more, where the tables are others now
    void TakeAllThatWaits();

private:
    static void BeginTasks();
    static void BeginAtHome();
    void HelpCorporation();
    void BeginAdventure();
    void Take(const Promise& promise, const Reward& promised, bool mayBeMore);
    void TakeAdventure();

    std::vector<std::string> taken;
};

}  // namespace Kelvane::Orvo
