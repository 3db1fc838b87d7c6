/*
 * Plays each of the MiniGamesManager::GAMES over one full park and reports the frame time that 99
 * in a hundred frames keep within. The park is shared by all of them, so Play removes the view and
 * lets a second pass before the next game starts. Play answers with an empty list if a game can't
 * be started or found, and the caller turns that into an exception.
 */
#include <algorithm>
#include <stdexcept>
#include <string>

#include "bench/Bench.h"
#include "bench/OpenPark.h"
#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/UiEvents.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/ViewManager/ViewManager.h"

using namespace Kelvane::Orvo;

namespace {

// Touches one thing after the other, as fast as fingers are.
std::vector<double> Play(bench::OpenPark& park, MiniGameTypeEnum type) {
    std::vector<double> frames;
    if (!MiniGamesManager::Instance()->TryPlay(type)) return frames;
    // The eight seconds in which the game comes up are not recorded; the list holds just the
    // frames that follow touches.
    park.Pass(8);
    const BaseView* const view = ViewManager::Instance().GetActiveView<BaseView>(View::MiniGamesView);
    const MiniGame* const game = view ? view->Host().GetBelow<MiniGame>() : nullptr;
    for (size_t touch = 0; game && touch < 100; ++touch) {
        // The targets are looked up anew for each touch, as objects may come and go while the game
        // is played. With three of them, touches 0 to 4 go to 0, 1, 2, 0 and 1; with none, the
        // time passes all the same.
        const auto targets = game->Host().GetAllBelow<engine::IPressHandler>();
        if (!targets.empty()) targets[touch % targets.size()]->OnPointerDown({});
        const std::vector<double> passed = park.Pass(0.2);
        frames.insert(frames.end(), passed.begin(), passed.end());
    }
    ViewManager::Instance().RemoveView(View::MiniGamesView);
    park.Pass(1);
    return frames;
}

// The park below goes on meanwhile. Sixty pictures a second leave 16.7 ms for each, most of it for the drawing.
void PlayingInAFullPark() {
    bench::OpenPark park(1. / 60);
    ParkBuilder::BuildEverything({.entities = 600, .coasters = 10});
    Account::Instance()->playerLevel = 30;
    park.Pass(20);
    for (const MiniGameTypeEnum type : MiniGamesManager::GAMES) {
        std::vector<double> frames = Play(park, type);
        const std::string name(engine::NameOf(type));
        if (frames.empty()) throw std::runtime_error(name + " can't be played");
        std::ranges::sort(frames);
        // A hundred touches of 0.2 s at 60 frames a second make about 1,200 frames, so this is
        // about number 1,188 of the sorted list.
        bench::ReportTime("99 in a hundred frames of " + name + " in a full park", 8e-3, frames[frames.size() * 99 / 100]);
    }
}
const bench::Bench games("MiniGames", PlayingInAFullPark);

}  // namespace
