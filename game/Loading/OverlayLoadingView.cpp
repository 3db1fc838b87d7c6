#include "game/Loading/OverlayLoadingView.h"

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

void OverlayLoadingView::CloseIfOpen() {
    ViewManager& views = ViewManager::Instance();
    if (views.IsActiveView(View::OverlayLoadingView) || views.IsWaitingView(View::OverlayLoadingView))
        views.RemoveView(View::OverlayLoadingView);
}

LoadingOverlay::LoadingOverlay() { ViewManager::Instance().AddOrUpdateView(View::OverlayLoadingView, {}); }
LoadingOverlay::~LoadingOverlay() {
    if (ViewManager::HasInstance()) OverlayLoadingView::CloseIfOpen();  // else the game was closed meanwhile
}

}  // namespace Kelvane::Orvo
