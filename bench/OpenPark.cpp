/*
 * Starts the game on a test host and steps it frame by frame until a condition holds, giving back
 * the thread time of each frame. The constructor, Pass, GoToMap and OpenFromMap all wait through
 * PassUntil and so share its time limit and its exceptions. Waiting goes by the host's clock, cost
 * by ThreadSeconds. GoToMap comes before OpenFromMap, which needs the hub's manager.
 */
#include "bench/OpenPark.h"

#include <cstdio>
#include <cstdlib>
#include <stdexcept>

#include "bench/Bench.h"
#include "engine/resources/Assets.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/EmbeddedServices.h"

namespace bench {

using namespace Kelvane::Orvo;

// Called while the host member is being initialised, so the asset folders are set before host and
// game exist.
static engine::TestHost::Options HostOf(double secondsAFrame, bool hasSurface) {
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost::Options options;
    options.secondsAFrame = secondsAFrame;
    options.draws = hasSurface;
    return options;
}

OpenPark::OpenPark(double secondsAFrame, bool hasSurface) : host(HostOf(secondsAFrame, hasSurface)), game(host) {
    if (hasSurface && !host.Surface()) throw std::runtime_error("there is no surface to draw on");
    // The clock given to the services holds this, so the object must stay at its address while
    // they use it.
    services::InstallEmbeddedServices("", [this] { return host.UtcNow(); });
    game.World().Load("Start");
    PassUntil(&Park::IsCurrentlyInPark);
}

std::vector<double> OpenPark::PassUntil(const std::function<bool()>& isOver) {
    std::vector<double> frames;
    for (const double end = host.SteadySeconds() + 120; !isOver() && host.SteadySeconds() < end;) {
        const double before = ThreadSeconds();
        game.Frame();
        frames.push_back(ThreadSeconds() - before);
        if (std::getenv("FRAMES") && frames.back() > 0.01)
            std::printf("  frame %.0f ms at %.2f s\n", frames.back() * 1e3, host.SteadySeconds());
    }
    if (frames.empty()) throw std::runtime_error("it is over before the first frame, so nothing is measured");
    // The condition is asked once more after the loop, so it must stay true once it has been.
    if (!isOver()) throw std::runtime_error("what is waited for never comes");
    return frames;
}
std::vector<double> OpenPark::Pass(double seconds) {
    // The end is fixed when the lambda is made, before the first frame. Passing zero seconds
    // throws, as it is over at once.
    return PassUntil([this, end = host.SteadySeconds() + seconds] { return host.SteadySeconds() >= end; });
}

bool OpenPark::IsOpen() { return Park::IsCurrentlyInPark() && !ViewManager::Instance().IsActiveView(View::InterstitialLoadingView); }
void OpenPark::GoToMap() {
    ParkManager::Instance()->GoToParkHub(false);
    PassUntil([] { return ParkHubManager::HasInstance() && ViewManager::Instance().IsActiveView(View::ParkHubView); });
}
std::vector<double> OpenPark::OpenFromMap() {
    ParkHubManager::Instance()->OpenMainPark();
    return PassUntil(&IsOpen);
}

}  // namespace bench
