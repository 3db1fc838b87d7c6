#pragma once
#include <functional>

#include "engine/core/Task.h"
#include "game/Core/Start/GameStatusEnum.h"

namespace Kelvane::Orvo {

class ParkManager;

// What stands already when a part of the park is made.
enum class ParkStage : int {
    Systems,         // the park's tables and its empty grid. The scene of before is still open: no scene object may be made
    SceneLoaded,     // the scene with the park in it
    WorldLoaded,     // the ground with its paths
    EntitiesLoaded,  // all that was built
    Entered,         // the player is in it. Here screens open; what waits for something does not hold up the others
};

// What lives as long as an open park enters itself from its own source, with a place of its own in the stage and the parks that have it.
// When the park is left it goes in the opposite order, after all that stands in the park:
//
//     static const bool registered = ParkStartUp::Add(
//         ParkStage::Systems, 60, Parks::Main, [](ParkManager&) { MiniGamesManager::Create()->Load(); },
//         [] { MiniGamesManager::Instance()->Dispose(); });
//
// `close` runs only for what was opened, and before the managers of the park's lifetime go. Two at one place of a stage end the program as
// it starts, and the message names a free one. The main places, with others between them:
//
//     Systems         0 the season's and the scenario's rules, 5 tables, 10 cards, 20 achievements, 30 offers and pop-ups made of data,
//                     40 the simulation, 50 thoughts, 60 mini-games, 70 landmarks, 75 what follows a new level, 80 effects of entities,
//                     82 leaderboards, 84 challenges, 86 missions, 88 a scenario's research, 90 the shop, 92 reward videos, 96 gifts,
//                     98 announcements
//     SceneLoaded     10 influence, 20 experts, 30 fences, 40 guests, 80 effects of entities
//     WorldLoaded     0 the editor, 10 land, 20 icons, 30 staff and garbage
//     EntitiesLoaded  5 the box and the numbers of entities, 10 janitors, 20 a scenario's goals
//     Entered         0 the simulation of now, 5 the HUD, 10 markers, 20 the season's mini-game
class ParkStartUp {
public:
    using Open = void (*)(ParkManager& park);
    using OpenSlowly = engine::Task<> (*)(ParkManager& park);  // the park waits for its end
    using Close = void (*)();
    static bool Add(ParkStage stage, int place, Parks parks, Open open, Close close = nullptr);
    static bool AddTask(ParkStage stage, int place, Parks parks, const char* name, OpenSlowly open, Close close = nullptr);

    // Waits for the test to hold. Waiting long is logged by its name; after a minute the game closes with it.
    static engine::Task<> WaitFor(const char* name, std::function<bool()> test);

    // ---- The park manager's side
    static engine::Task<> Run(ParkStage stage, ParkManager& park);
    static void CloseAll();
};

}  // namespace Kelvane::Orvo
