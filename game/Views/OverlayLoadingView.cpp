/*
 * Puts the string passed to the transition into the view's text field, or clears that field when
 * no string came.
 */
#include "game/Views/OverlayLoadingView.h"

#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

REFLECT(OverlayLoadingView, text)
REFLECT_BASE(OverlayLoadingView, BaseView)

bool OverlayLoadingView::TransitionIn(const engine::Data& data) {
    BaseView::TransitionIn();
    const auto* const shown = data.As<std::string>();
    if (text) text->SetText(shown ? *shown : "");
    return true;
}

}  // namespace Kelvane::Orvo
