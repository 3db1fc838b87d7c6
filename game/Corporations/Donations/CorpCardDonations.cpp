/*
 * Runs the list of card requests and the button for the player's own. Each time the page is
 * enabled, the list is emptied and asked for again; the answer goes to ShowRequests, which picks
 * and orders the requests, fills the rows and then builds the filters from them. The request
 * button leads to ChooseCard, directly while a request is free and otherwise after a payment. The
 * card chosen there comes back through Request, which loads the list again once the request
 * stands.
 */
#include "game/Corporations/Donations/CorpCardDonations.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/Corporations/Donations/CorpCardDonationBubble.h"
#include "game/Corporations/Donations/CorpCardDonationView.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT_ENUM(Kelvane::Orvo::CardDonationFilter, None, CommonCards, RareCards, EpicCards, PossibleDonations)

namespace Kelvane::Orvo {

REFLECT(CorpCardDonations, requests, noRequestsPanel, requestButton, requestButtonText, requestCostImage, requestTimer, epicWeekendPanel,
        filterButton, filterPanel, commonFilter, rareFilter, epicFilter, possibleFilter)
REFLECT_OPERATIONS(CorpCardDonations, UI_CreateRequest, UI_ToggleFilterPanel, UI_ToggleFilter)

// ---- The list

void CorpCardDonations::OnCreated() {
    // When the wait is over, the button turns from the paid request back to the free one.
    if (requestTimer) requestTimer->onOver.Add({this, &CorpCardDonations::RefreshRequestButton});
}

// Clears what the last visit left before asking. The panel for an empty list stays hidden until
// the answer is in, since no rows at this point only means that nothing has arrived yet.
void CorpCardDonations::OnEnabled() {
    SetShown(filterPanel, false);
    SetShown(noRequestsPanel, false);
    if (requests) requests->Resize<CorpCardDonationBubble>(0);
    RefreshRequestButton();
    AskRequests();
}
void CorpCardDonations::OnDisabled() {
    if (CardDonations::HasInstance()) CardDonations::Instance().Send();  // else the game ends: they are sent at the next start
}

void CorpCardDonations::AskRequests() {
    // The reply is wrapped by the CorpView above; if there is none, nothing is asked and the list
    // stays as it is.
    if (auto* const screen = Host().GetAbove<CorpView>())
        CardDonations::Instance().GetRequests(
            screen->Ask<const std::vector<TradeRequestItemData>&>({this, &CorpCardDonations::ShowRequests}));
}

// The player's own comes first. Cards that this version does not know are passed over.
void CorpCardDonations::ShowRequests(const std::vector<TradeRequestItemData>& all) {
    const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
    std::vector<TradeRequestItemData> shown;
    // The player's own request stays even when it is full; those of others go at that point. At 10
    // of 10, another member's request is dropped and the player's is still listed.
    std::ranges::copy_if(all, std::back_inserter(shown), [&](const TradeRequestItemData& request) {
        return CardDatabase::GetCardByIdentificationName(request.tradeItemID) &&
               (request.requesterID == player || request.amountDonated < request.amountRequested);
    });
    // Stable, so the others keep the order in which they came.
    std::ranges::stable_partition(shown, [&](const auto& request) { return request.requesterID == player; });
    SetShown(noRequestsPanel, shown.empty());
    RefreshRequestButton();
    if (!requests) return;
    const auto rows = requests->Resize<CorpCardDonationBubble>(shown.size());
    // Show has to reach each row before FillFilters, which reads the card of each without checking
    // for null. That holds because requests with unknown cards were dropped above.
    for (size_t i = 0; i < rows.size(); ++i) rows[i]->Show(shown[i], {this, &CorpCardDonations::OnFulfilled});
    FillFilters();
}

// Hides the row and takes it out of the filters as well, so that they no longer hold a request
// that is done.
void CorpCardDonations::OnFulfilled(CorpCardDonationBubble& bubble) {
    bubble.Unfilter();
    if (filters) filters->RemoveFilterItem(bubble);
}

// ---- Filters

void CorpCardDonations::FillFilters() {
    using enum CardDonationFilter;
    // Built anew for each list, because the former group refers to the rows of the former list.
    // None has no button of its own.
    filters = std::make_unique<FilterGroup<CardDonationFilter>>(std::map<CardDonationFilter, FilterButton*>{
        {CommonCards, commonFilter}, {RareCards, rareFilter}, {EpicCards, epicFilter}, {PossibleDonations, possibleFilter}});
    filters->Initialize();
    for (CorpCardDonationBubble* const bubble : requests->Rows<CorpCardDonationBubble>()) {
        // A row can stand under several filters: a rare card that the player can give now goes
        // under None, RareCards and PossibleDonations.
        filters->AddFilterItem(None, *bubble);
        const CardRarityEnum rarity = bubble->Card()->cardRarity;
        if (rarity == CardRarityEnum::Common) filters->AddFilterItem(CommonCards, *bubble);
        if (rarity == CardRarityEnum::Rare) filters->AddFilterItem(RareCards, *bubble);
        if (rarity == CardRarityEnum::Epic) filters->AddFilterItem(EpicCards, *bubble);
        // Decided once per loaded list; later gifts that use up a limit do not move rows between
        // the filters.
        if (!CardDonations::Instance().WhyNotGive(bubble->Request())) filters->AddFilterItem(PossibleDonations, *bubble);
    }
    filters->EnableAllFilters();
    // Comes after the rows are sorted in, as only then is it known which filters have none.
    filters->DisableUnusedFilters();
}

// The check within the argument keeps a missing panel from being asked whether it is active.
void CorpCardDonations::UI_ToggleFilterPanel() { SetShown(filterPanel, filterPanel && !filterPanel->IsActive()); }
void CorpCardDonations::UI_ToggleFilter(CardDonationFilter filter) {
    // There are no filters until the first list has been shown.
    if (filters) filters->ToggleFilter(filter);
}

// ---- Asking for a card

void CorpCardDonations::RefreshRequestButton() {
    const CardDonations& donations = CardDonations::Instance();
    const bool isFree = donations.CanRequestForFree();
    SetText(requestButtonText,
            isFree ? Localized("view__clan__request")
                   : Localization::Instance()->GetFormatted("view__clan__request_again",
                                                            CorporationManager::Instance()->Rules().donations.cardRequestPurchaseAmount));
    SetShown(requestCostImage, !isFree);
    SetShown(requestTimer, !isFree);
    // The wait is a span, so it is added to the current time to give CountTo a point in time: two
    // hours left at 12:00 count to 14:00.
    if (requestTimer && !isFree) requestTimer->CountTo(TimeManager::Instance().GetDateTime() + donations.GetTimeUntilFreeRequest());
    // The hint about epic cards shows only while a request is free, even if epic cards can be
    // asked for at other times.
    SetShown(epicWeekendPanel, isFree && CorporationManager::IsCardRarityAvailableToDonate(CardRarityEnum::Epic));
}

void CorpCardDonations::UI_CreateRequest() { CardDonations::Instance().CanRequestForFree() ? ChooseCard() : OfferToPay(); }

void CorpCardDonations::OfferToPay() {
    const auto pay = [this](const engine::Data&, GameDialogView*) {
        // The screen is looked up when the player agrees and not when the question opens.
        // ChooseCard is passed on as the step after the payment, so both ways, free and paid, meet
        // there.
        if (auto* const screen = Host().GetAbove<CorpView>())
            CardDonations::Instance().PayForRequest(screen->Ask({this, &CorpCardDonations::ChooseCard}));
    };
    const auto question = GameDialog::Notice("view__clan__request_again_title", "view__clan__request_again_why", {this, pay});
    question->closeButtonEnabled = question->ticketIconEnabled = true;
    question->cost = std::to_string(CorporationManager::Instance()->Rules().donations.cardRequestPurchaseAmount);
    question->Show();
}

// Leaving the page sends what was given.
void CorpCardDonations::ChooseCard() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    ModalPanelsManager::Instance()->CloseDisplay(View::ViewCorpView);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpCardDonationView});
}

void CorpCardDonations::Request(const CorpCardRequest& request) {
    auto* const screen = Host().GetAbove<CorpView>();
    if (!screen) return;
    const auto stands = [this] {
        const auto rows = requests ? requests->Rows<CorpCardDonationBubble>() : std::vector<CorpCardDonationBubble*>();
        // The rows still show the list from before this request, so one of the player's own among
        // them means that it was replaced, which has a different sound. This has to be settled
        // before AskRequests brings the new list; with no rows loaded it counts as a new request.
        const bool replacesOld = std::ranges::any_of(
            rows, [](const auto* row) { return row->Request().requesterID == SocialPlatformsManager::GetPlayerPlayfabId(); });
        SoundManager::Play(replacesOld ? &SoundBank::DonationRequestCancelled : &SoundBank::NewDonationRequest);
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__clan__error__request_success", GameWarningMessageType::Normal);
        AskRequests();
    };
    CardDonations::Instance().Request(request, screen->Ask({this, stands}));
}

}  // namespace Kelvane::Orvo
