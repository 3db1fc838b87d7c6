#include <algorithm>
#include <chrono>
#include <cmath>
#include <stdexcept>

#include "bench/Bench.h"
#include "bench/OpenPark.h"
#include "engine/host/GlSurface.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Slider.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Park/Park.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ViewManager/ViewManager.h"

using namespace Kelvane::Orvo;

namespace {

constexpr int32_t BUILDINGS = 536, COASTERS = 8;

struct Moment {
    double second;
    float bar;
};

// Draws while the park opens, as a player sees it. Slow pictures once left no time for the loading itself.
std::vector<Moment> OpenGrownPark(bench::OpenPark& park) {
    std::vector<Moment> seen;
    const auto begin = std::chrono::steady_clock::now();
    ParkHubManager::Instance()->OpenMainPark();
    park.PassUntil([&] {
        engine::Engine::Get().Draw();
        engine::GlSurface::Current()->Finish();
        const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
        const ViewManager& views = ViewManager::Instance();
        if (!views.IsActiveView(View::InterstitialLoadingView)) return !seen.empty();
        const auto* const screen = views.GetActiveView<InterstitialLoadingView>(View::InterstitialLoadingView);
        seen.push_back({passed.count(), screen->Host().GetAllBelow<engine::Slider>().at(0)->NormalizedValue()});
        return false;
    });
    return seen;
}

// What a player there waits for the next picture: the game's own frame, and to draw it.
double SecondsAPicture(bench::OpenPark& park) {
    constexpr int PICTURES = 40;
    for (int i = 0; i < 5; ++i) engine::Engine::Get().Draw();  // the first ones build their shaders
    std::vector<double> times;
    for (int i = 0; i < PICTURES; ++i)
        times.push_back(bench::Fastest(1, [&] {
            park.Frame();
            engine::Engine::Get().Draw();
            engine::GlSurface::Current()->Finish();
        }));
    std::ranges::nth_element(times, times.begin() + PICTURES / 2);
    return times[PICTURES / 2];
}

void OpeningAGrownPark() {
    bench::OpenPark park(1. / 30, true);
    ParkBuilder::BuildEverything({.entities = BUILDINGS, .coasters = COASTERS});
    park.Pass(5);
    park.GoToMap();
    const std::vector<Moment> seen = OpenGrownPark(park);
    if (seen.empty() || Park::Instance()->GetTotalParkEntitiesAmount() != BUILDINGS)
        throw std::runtime_error("the grown park does not open behind its loading screen");
    const double begin = seen.front().second, seconds = seen.back().second;
    double worst = 0;
    for (const Moment& moment : seen) worst = std::max(worst, std::abs(moment.bar - (moment.second - begin) / (seconds - begin)));
    bench::ReportTime("opening a park of 536 buildings, with its pictures", 10, seconds);
    bench::Report("the part of the bar by which it is ahead or behind", 0.25, worst);
    while (QualitySettings::Instance()->LeaveOutLuxury()) {
    }              // as the game does within seconds where pictures come slowly
    park.Pass(8);  // until the park has come to rest
    bench::ReportTime("a picture there at 1280x720", 0.1, SecondsAPicture(park));
}
const bench::Bench entry("Loading", OpeningAGrownPark);

}  // namespace
