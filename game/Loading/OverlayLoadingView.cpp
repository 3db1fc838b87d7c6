/*
 * Keeps the waiting screen open while at least one LoadingOverlay is covered. Each overlay enters
 * itself in a set when made and leaves when destroyed. GiveWay() and Return() move the entries
 * between the two sets, and ShowOrClose() then brings the screen in line.
 */
#include "game/Loading/OverlayLoadingView.h"

#include <set>

#include "engine/core/PerRun.h"
#include "engine/ui/Text.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(OverlayLoadingView, text)
REFLECT_BASE(OverlayLoadingView, BaseView)

bool OverlayLoadingView::TransitionIn(const engine::Data& data) {
    BaseView::TransitionIn();
    UpdateView(data);
    return true;
}

void OverlayLoadingView::UpdateView(const engine::Data& data) {
    const auto* const shown = data.As<std::string>();
    if (text) text->SetText(shown ? *shown : "");
}

// ---- Who waits

namespace {

struct Waiting {
    std::set<const LoadingOverlay*> covered, uncovered;
};
engine::PerRun<Waiting> waiting;

void ShowOrClose() {
    if (!waiting->covered.empty())
        ViewManager::Instance().AddOrUpdateView(View::OverlayLoadingView, {});
    else if (ViewManager::HasInstance())  // else the game was closed meanwhile
        ViewManager::Instance().CloseIfOpen(View::OverlayLoadingView);
}

}  // namespace

LoadingOverlay::LoadingOverlay() {
    waiting->covered.insert(this);
    ShowOrClose();
}
LoadingOverlay::~LoadingOverlay() {
    // It may be in either set, as GiveWay() may have moved it. Only the last covered one to go
    // closes the screen.
    waiting->uncovered.erase(this);
    if (waiting->covered.erase(this) && waiting->covered.empty()) ShowOrClose();
}

void LoadingOverlay::GiveWay() {
    waiting->uncovered.merge(waiting->covered);
    ShowOrClose();
}
void LoadingOverlay::Return() {
    waiting->covered.merge(waiting->uncovered);
    ShowOrClose();
}

}  // namespace Kelvane::Orvo
