#include "game/Corporations/Donations/CorpCardDonationView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpCardDonationView, closeButton, commonAmount, rareAmount, epicAmount)
REFLECT_BASE(CorpCardDonationView, BaseView)
REFLECT_OPERATIONS(CorpCardDonationView, UI_CloseButton)

void CorpCardDonationView::UI_CloseButton() { NOT_BUILT_YET(""); }
void CorpCardDonationView::TransitionIn() { NOT_BUILT_YET(""); }
void CorpCardDonationView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
