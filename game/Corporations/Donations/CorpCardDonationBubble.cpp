/*
 * Draws one card request as a row and turns a tap on its button into a gift. Show keeps a copy of
 * the request and looks up its card; Refresh redraws the row from these, from the corporation's
 * rules and from what CardDonations has counted, and ends in ShowWhyNot, which settles what stands
 * in the button's place. A tap goes through UI_Donate, which asks WhyNotGive again before it
 * gives. When the request is full, a shrinking animation plays, and its end tells the owner
 * through onFulfilled.
 */
#include "game/Corporations/Donations/CorpCardDonationBubble.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Theme.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/StatTooltip.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/Corporations/Donations/CorpCoinComponent.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Animations/ShrinkAnim.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpCardDonationBubble, ownRequest, otherRequest, txtItemRequest, txtCardsReceived, timeLeft, imgCard, back, brings, tooltip,
        txtCardsUserCanDonate, txtXPPerDonation, txtCorpCoinsPerDonation, btnDonate, txtCardDonationCooldown, resetTimer, shrinkAnim)
REFLECT_OPERATIONS(CorpCardDonationBubble, UI_Donate)

void CorpCardDonationBubble::OnCreated() {
    CardDonations::Instance().onChanged.Add({this, &CorpCardDonationBubble::Refresh});  // a gift to one counts against the limits for all
    if (auto* const button = brings && tooltip ? brings->Get<engine::Button>() : nullptr)
        button->OnClick().Add({tooltip, &StatTooltip::UI_StatTooltipPressed});
    // When the day's limits run out, the row asks WhyNotGive again, so the button comes back
    // without the list being loaded anew.
    if (resetTimer) resetTimer->onOver.Add({this, &CorpCardDonationBubble::Refresh});
    // onFulfilled is read when the animation ends and not here, because Show sets it later, and
    // anew for each request that the row takes over.
    if (shrinkAnim) shrinkAnim->SetOnAnimComplete({this, [this] { onFulfilled(*this); }});
}

void CorpCardDonationBubble::Show(const TradeRequestItemData& shown, engine::Callback<CorpCardDonationBubble&> fulfilled) {
    // A copy, since ShowRequests hands in an element of a vector that is gone once it returns.
    request = shown;
    onFulfilled = std::move(fulfilled);
    card = CardDatabase::GetCardByIdentificationName(request.tradeItemID);
    Host().SetLocalScale(engine::Vector3(1));  // the one before may have shrunk away
    Refresh();
}

void CorpCardDonationBubble::Refresh() {
    // OnCreated has already hooked Refresh to onChanged and to the timer, so it can run before the
    // first Show, while there is no card yet.
    if (!card) return;
    const CardDonations& donations = CardDonations::Instance();
    const CorpCardDonationInfoData& rules = CorporationManager::Instance()->Rules().donations;
    const Localization& texts = *Localization::Instance();
    const MaybeRefused why = donations.WhyNotGive(request);
    // Whose request it is comes from the refusal, and no player id is compared here. If WhyNotGive
    // named another reason for the player's own request, it would be drawn like someone else's.
    const bool isOwn = why == CorpRefusal::OwnRequest;

    constexpr size_t LONGEST_NAME = 24;
    const std::string name = PlayerNicknameHandler::RemoveRandomIDFromNickname(request.requesterName);
    const std::string cardName = texts.GetLocalizedString(card->locNameId);
    // The player's own request shows just the card. For others, a name that is empty once its
    // random ID is removed gives way to the requester's ID, and either is cut to 24 units.
    SetText(txtItemRequest,
            isOwn ? cardName
                  : texts.GetFormatted("view__clan__asks", engine::FirstUnits(name.empty() ? request.requesterID : name, LONGEST_NAME),
                                       cardName));
    // The request holds the count from when the list was loaded, so copies that the backend has
    // not confirmed are added: 3 donated and 2 given here, of 10, read "5 / 10".
    SetText(txtCardsReceived,
            engine::Format("{0} / {1}", request.amountDonated + donations.GetGiven(request.requesterID), request.amountRequested));
    // The creation time is text in Unix milliseconds. If it cannot be parsed, the countdown is
    // left as it was.
    if (const auto created = engine::ParseNumber<int64_t>(request.timeCreated); created && timeLeft) {
        const engine::DateTime end =
            engine::DateTime::FromUnixMilliseconds(*created) + engine::TimeSpan::FromHours(rules.cardRequestResetTime);
        // The end is in server time. Only the span that is left is carried over to the clock of
        // GetDateTime: with the end at 15:00, server time 12:00 and GetDateTime 12:05, it counts
        // to 15:05, still three hours.
        timeLeft->CountTo(TimeManager::Instance().GetDateTime() + (end - TimeManager::Instance().GetServerTime()));
    }
    static constexpr std::pair<CardRarityEnum, const char*> COLORS[]{{CardRarityEnum::Rare, "rare"}, {CardRarityEnum::Epic, "epic"}};
    // A rarity that is not in the table keeps this colour name, so a new one would look common
    // until it is added above.
    const char* color = "common";
    for (const auto& [rarity, named] : COLORS)
        if (rarity == card->cardRarity) color = named;
    if (back) back->SetColor(engine::Theme::Current().FindColor(color).value_or(engine::Color::WHITE));
    if (imgCard) {
        imgCard->SetPicture(card->GetImage());
        // The player's own request keeps its full colours even if he lacks the card.
        imgCard->SetColor(isOwn || card->IsCardOwned() ? engine::Color::WHITE : engine::Color(0, 0, 0, 0.75f));
    }
    SetShown(ownRequest, isOwn);
    SetShown(otherRequest, !isOwn);
    SetText(txtCardsUserCanDonate, texts.GetFormatted("view__clan__you_have", card->ownedCard ? card->ownedCard->amount : 0));
    SetText(txtXPPerDonation, engine::Format("+{0}", rules.GetXPPerDonation(card->cardRarity)));
    SetText(txtCorpCoinsPerDonation, engine::Format("+{0}", rules.GetCorpCoinsPerDonation(card->cardRarity)));
    const CorpCardDonationLimitData& limits = CorporationManager::Instance()->Rules().donationLimits;
    const auto text = [](int32_t number) { return std::to_string(number); };
    // Today's points for this member and the limit for one member come first, then the points for
    // all and the daily limit; the localized text has to take them in this order.
    if (tooltip)
        tooltip->SetDescription("view__clan__desc__donation_bubble_info",
                                {text(donations.GetPointsGivenTo(request.requesterID)), text(limits.memberDonationLimit),
                                 text(donations.GetPointsGiven()), text(limits.dailyCardLimit)});
    ShowWhyNot(why);
}

// What the player could change, the button stays for, and tells. The day's limits take its place.
void CorpCardDonationBubble::ShowWhyNot(MaybeRefused why) {
    // Only these three refusals take the button away, and a fulfilled request gets neither text
    // nor countdown in its place. With any other refusal the button stays in the "off" colour, and
    // a tap on it has UI_Donate show the reason.
    const bool isDayOver = why == CorpRefusal::DailyDonationsReached, isMembersOver = why == CorpRefusal::MemberDonationsReached;
    const bool isOver = isDayOver || isMembersOver || why == CorpRefusal::RequestFulfilled;
    SetShown(btnDonate, !isOver);
    SetShown(brings, !isOver);
    SetShown(txtCardDonationCooldown, isDayOver || isMembersOver);
    SetText(txtCardDonationCooldown, Localized(isMembersOver ? "view__clan__no_more_member" : "view__clan__no_more_today"));
    SetShown(resetTimer, isDayOver || isMembersOver);
    if (resetTimer && isOver) resetTimer->CountTo(CardDonations::Instance().GetResetTime());
    if (auto* const ground = btnDonate ? btnDonate->Host().Get<engine::Image>() : nullptr)
        ground->SetColor(engine::Theme::Current().FindColor(why ? "off" : "grass").value_or(engine::Color::WHITE));
}

void CorpCardDonationBubble::UI_Donate() {
    CardDonations& donations = CardDonations::Instance();
    // Asked again at the tap, since the button can also be pressed while it is "off"; the refusal
    // is then shown and nothing is given.
    if (const MaybeRefused why = donations.WhyNotGive(request)) return CorpRefusals::Show(*why);
    donations.Give(request);
    SoundManager::Play(&SoundBank::CardDonate);
    const int32_t coins = CorporationManager::Instance()->Rules().donations.GetCorpCoinsPerDonation(card->cardRarity);
    if (btnDonate)
        EventSystem::Dispatch<UIEvent::CardDonationCelebration>(CardDonationCelebrationData{btnDonate->Host().Position(), coins});
    // Give has run by now, so GetGiven includes this copy, while amountDonated stays as loaded.
    // With 8 of 10 donated, the first tap makes 9 and returns here; the second makes 10 and goes
    // on to the closing sound and animation.
    if (request.amountDonated + donations.GetGiven(request.requesterID) < request.amountRequested) return;
    SoundManager::Play(&SoundBank::DonationRequestComplete);
    if (shrinkAnim) shrinkAnim->PlayAnimation();
}

// The names read the other way round: Filter means that the row passes the filter and is shown,
// Unfilter hides it.
void CorpCardDonationBubble::Filter() { Host().SetActive(true); }
void CorpCardDonationBubble::Unfilter() { Host().SetActive(false); }

}  // namespace Kelvane::Orvo
