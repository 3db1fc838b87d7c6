#include "game/Loading/OverlayLoadingView.h"

#include "engine/ui/Text.h"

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

}  // namespace Kelvane::Orvo
