#include <stdexcept>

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
    Account::Instance()->playerLevel = LEVELS / 2;
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ProgressionMapView});
    park.Pass(3);
    auto* const map = ViewManager::Instance().GetActiveView<BaseView>(View::ProgressionMapView);
    auto* const levels = map ? map->Host().GetBelow<ProgressionMapScroller>() : nullptr;
    if (!levels) throw std::runtime_error("the map of the levels does not open");

    bench::NoPainter painter;
    const auto measure = [&](bool scrolls) {
        const double before = bench::ThreadSeconds();
        for (int i = 0; i < FRAMES; ++i) {
            if (scrolls) levels->ScrollToMiddle(static_cast<float>(LEVELS * i) / FRAMES);
            park.Frame();
            engine::Canvas::PaintAll(painter);
        }
        return (bench::ThreadSeconds() - before) / FRAMES;
    };
    measure(true);  // pictures are loaded at first sight
    const double still = measure(false);
    bench::ReportTime("scrolling over 50 levels, a frame", 2e-3, measure(true) - still);
}

const bench::Bench levelMap("LevelMap", LevelMap);

}  // namespace
}  // namespace Kelvane::Orvo
