#include "game/DynamicPopups/ContextualOfferView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Views/PackContentList.h"
#include "game/Shop/Views/PackPrice.h"

namespace Kelvane::Orvo {

REFLECT(ContextualOfferView, header, customText, picture, content, price, contentNotGuaranteedText, purchaseButton, closeButton, infoButton,
        odds, oddsText)
REFLECT_BASE(ContextualOfferView, BaseView)
REFLECT_OPERATIONS(ContextualOfferView, OnClickPurchaseButton, OnClickCloseButton, ToggleInfoDisplay)

int32_t ContextualOfferView::OffersSeenCount() {
    NOT_BUILT_YET("");
    return 0;
}
void ContextualOfferView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void ContextualOfferView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void ContextualOfferView::OnClickPurchaseButton() { NOT_BUILT_YET(""); }
void ContextualOfferView::OnClickCloseButton() { NOT_BUILT_YET(""); }
void ContextualOfferView::ToggleInfoDisplay() { NOT_BUILT_YET(""); }
void ContextualOfferView::ShowOffer(const ContextualPopupInfo&) { NOT_BUILT_YET(""); }
engine::Task<> ContextualOfferView::Buy() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
