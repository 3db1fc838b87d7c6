#include "game/Shop/Views/BundleOfferView.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Views/PackContentList.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::BundleOffer, packIds, title, price, contents)
REFLECT(Kelvane::Orvo::BundleOfferView, bundles, endsIn)
REFLECT_BASE(Kelvane::Orvo::BundleOfferView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::BundleOfferView, UI_Buy, UI_Skip)

namespace Kelvane::Orvo {

bool BundleOffer::Refresh() {
    NOT_BUILT_YET("");
    return false;
}

void BundleOfferView::TransitionIn() { NOT_BUILT_YET(""); }
void BundleOfferView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void BundleOfferView::UI_Buy(int32_t) { NOT_BUILT_YET(""); }
void BundleOfferView::UI_Skip() { NOT_BUILT_YET(""); }
engine::Task<> BundleOfferView::Buy(std::string) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
