#include "game/Corporations/Donations/CorpCardDonations.h"

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"

REFLECT_ENUM(Kelvane::Orvo::CardDonationFilter, None, CommonCards, RareCards, EpicCards, PossibleDonations)

namespace Kelvane::Orvo {

REFLECT(CorpCardDonations, requests, noRequestsPanel, requestButton, requestButtonText, requestCostImage, requestTimer, epicWeekendPanel,
        filterButton, filterPanel, commonFilter, rareFilter, epicFilter, possibleFilter)
REFLECT_OPERATIONS(CorpCardDonations, UI_CreateRequest, UI_ToggleFilterPanel, UI_ToggleFilter)

void CorpCardDonations::Request(const CorpCardRequest&) { NOT_BUILT_YET(""); }
void CorpCardDonations::UI_CreateRequest() { NOT_BUILT_YET(""); }
void CorpCardDonations::UI_ToggleFilterPanel() { NOT_BUILT_YET(""); }
void CorpCardDonations::UI_ToggleFilter(CardDonationFilter) { NOT_BUILT_YET(""); }
void CorpCardDonations::OnCreated() { NOT_BUILT_YET(""); }
void CorpCardDonations::OnEnabled() { NOT_BUILT_YET(""); }
void CorpCardDonations::OnDisabled() { NOT_BUILT_YET(""); }
void CorpCardDonations::ShowRequests(const std::vector<TradeRequestItemData>&) { NOT_BUILT_YET(""); }
void CorpCardDonations::OnFulfilled(CorpCardDonationBubble&) { NOT_BUILT_YET(""); }
void CorpCardDonations::ChooseCard() { NOT_BUILT_YET(""); }
void CorpCardDonations::RefreshRequestButton() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
