/*
 * Starts the game as for a new player and reports the processor time until the first park is open.
 * The asset folders, host, engine and services must stand before the start scene loads; after
 * that, frames run until the park is there.
 */
#include <ctime>
#include <stdexcept>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/EmbeddedServices.h"

namespace Kelvane::Orvo {

// From the start of the process to the first park, for a new player, in seconds of processor time.
static void StartTheGame() {
    // std::clock counts processor time, so mere waiting costs nothing here.
    const double before = static_cast<double>(std::clock()) / CLOCKS_PER_SEC;
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost host;
    engine::Engine engine(host);
    services::InstallEmbeddedServices("", [&host] { return host.UtcNow(); });
    engine.World().Load("Start");
    // Both must hold: the main park is playing and the loading view no longer covers it.
    const auto isInPark = [] {
        return SystemManager::IsPlayingMainPark() && !ViewManager::Instance().IsActiveView(View::InterstitialLoadingView);
    };
    while (!isInPark() && host.SteadySeconds() < 120) engine.Frame();
    const double seconds = static_cast<double>(std::clock()) / CLOCKS_PER_SEC - before;
    // The loop also ends after 120 seconds on the host's clock, so this asks once more which of
    // the two it was.
    if (!isInPark()) throw std::runtime_error("the park does not open");
    bench::ReportTime("start to the first park", 2, seconds, " of processor time");
}
static const bench::Bench start("Start", StartTheGame);

}  // namespace Kelvane::Orvo
