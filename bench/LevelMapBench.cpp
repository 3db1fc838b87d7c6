#include <algorithm>
#include <cstdio>

#include "bench/Bench.h"
#include "bench/NoPainter.h"
#include "bench/OpenPark.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "game/Player/Account.h"
#include "game/Player/LevelMap/ProgressionMapView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

// What a frame costs more while the player scrolls along all levels: new pieces of the road, their layout and their drawing lists.
void LevelMap() {
    constexpr int FRAMES = 300, LEVELS = 50;  // ten levels a second
    bench::OpenPark park(1. / 60);
    if (!park.IsOpen()) return bench::Report("scrolling over 50 levels, against 2 ms a frame", 1, 1000, ": no park");
    Account::Instance()->playerLevel = LEVELS / 2;
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ProgressionMapView});
    park.Pass(3);
    auto* const map = ViewManager::Instance().GetActiveView<BaseView>(View::ProgressionMapView);
    auto* const levels = map ? map->Host().GetBelow<ProgressionMapScroller>() : nullptr;
    if (!levels) return bench::Report("scrolling over 50 levels, against 2 ms a frame", 1, 1000, ": no map");

    bench::NoPainter painter;
    double longest = 0;
    const auto measure = [&](bool scrolls) {  // in milliseconds a frame
        double sum = 0;
        for (int i = 0; i < FRAMES; ++i) {
            const double before = bench::ThreadSeconds();
            if (scrolls) levels->ScrollToMiddle(static_cast<float>(LEVELS * i) / FRAMES);
            park.Frame();
            engine::Canvas::PaintAll(painter);
            const double took = 1000 * (bench::ThreadSeconds() - before);
            sum += took;
            if (scrolls) longest = std::max(longest, took);
        }
        return sum / FRAMES;
    };
    measure(true);  // pictures are loaded at first sight
    longest = 0;
    const double still = measure(false), scrolling = measure(true) - still;
    char details[96];
    std::snprintf(details, sizeof details, ", %.2f ms; the longest frame in all %.1f ms", scrolling, longest);
    bench::Report("scrolling over 50 levels, against 2 ms a frame", 1, scrolling / 2, details);
}

const bench::Bench levelMap("LevelMap", LevelMap);

}  // namespace
}  // namespace Kelvane::Orvo
