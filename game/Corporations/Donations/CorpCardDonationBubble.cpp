#include "game/Corporations/Donations/CorpCardDonationBubble.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Animations/ShrinkAnim.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(CorpCardDonationBubble, ownRequest, otherRequest, txtItemRequest, txtCardsReceived, timeLeft, imgCard, txtCardsUserCanDonate,
        btnDonate, txtCardDonationCooldown, resetTimer, tooltip, txtDonationInfo, txtXPPerDonation, txtCorpCoinsPerDonation, shrinkAnim)
REFLECT_OPERATIONS(CorpCardDonationBubble, UI_Donate, UI_ShowCorpCardDonationInfo)

void CorpCardDonationBubble::Show(const TradeRequestItemData&, engine::Callback<CorpCardDonationBubble&>) { NOT_BUILT_YET(""); }
void CorpCardDonationBubble::UI_Donate() { NOT_BUILT_YET(""); }
void CorpCardDonationBubble::UI_ShowCorpCardDonationInfo() { NOT_BUILT_YET(""); }
void CorpCardDonationBubble::Filter() { NOT_BUILT_YET(""); }
void CorpCardDonationBubble::Unfilter() { NOT_BUILT_YET(""); }
void CorpCardDonationBubble::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
