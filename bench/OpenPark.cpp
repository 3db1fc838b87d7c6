#include "bench/OpenPark.h"

#include <cstdio>
#include <cstdlib>
#include <stdexcept>

#include "bench/Bench.h"
#include "engine/resources/Assets.h"
#include "game/Park/Park.h"
#include "services/EmbeddedServices.h"

namespace bench {

using Kelvane::Orvo::Park;

static engine::TestHost::Options FramesOf(double seconds) {
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost::Options options;
    options.secondsAFrame = seconds;
    return options;
}

OpenPark::OpenPark(double secondsAFrame) : host(FramesOf(secondsAFrame)), game(host) {
    services::InstallEmbeddedServices("", [this] { return host.UtcNow(); });
    game.World().Load("Start");
    PassUntil(&Park::IsCurrentlyInPark);
    if (!Park::IsCurrentlyInPark()) throw std::runtime_error("the park does not open");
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
    return frames;
}
std::vector<double> OpenPark::Pass(double seconds) {
    return PassUntil([this, end = host.SteadySeconds() + seconds] { return host.SteadySeconds() >= end; });
}

}  // namespace bench
