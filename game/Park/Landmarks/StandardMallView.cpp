/*
 * Shows the mall's offers with their prices, states and timers, and passes presses on to the mall.
 * The mall holds the offers and decides on purchases and rerolls; this view keeps no copy and
 * redraws from it after a change. Twice a second OnUpdate lets the mall refresh itself, redraws
 * the offers if they or the weekend changed, and sets the timers in any case. The part lists run
 * in parallel, with one index meaning the same slot in each.
 */
#include "game/Park/Landmarks/StandardMallView.h"

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Views/MallCardUI.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Shop/DoubleReward.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(StandardMallView, panel, rerollTimer, rerollCost, weekendTimer, rerollButton, rerollCostGroup, yellowLayer, effectLayer,
        grayedLayer, cards, cardBacks, costs, stickerTexts, costIconHearts, costIconCoins, costIconTickets, stickers, cardButtons)

static Mall& GetMall() { return LandmarksManager::Instance()->GetMall(); }
static bool IsWeekend() { return DoubleReward::Instance()->IsDoubleReward(TimeManager::Instance().GetDateTime()); }

// A list may be shorter than the number of slots; the missing part is then null. A negative slot
// becomes a huge number in the cast and gives null too.
template <class T>
static T* At(const std::vector<T*>& parts, int32_t slot) {
    return static_cast<size_t>(slot) < parts.size() ? parts[static_cast<size_t>(slot)] : nullptr;
}

// The slot number is captured by value, one for each button. The answer of Refresh does not matter
// here, as the offers are drawn for the first time anyway.
void StandardMallView::OnStarted() {
    for (int32_t slot = 0; slot < static_cast<int32_t>(cardButtons.size()); ++slot)
        if (cardButtons[static_cast<size_t>(slot)])
            cardButtons[static_cast<size_t>(slot)]->OnClick().Add({this, [this, slot] { UI_Purchase(slot); }});
    if (rerollButton) rerollButton->OnClick().Add({this, &StandardMallView::UI_Reroll});
    GetMall().Refresh();
    ShowOffers();
}

void StandardMallView::OnUpdate() {
    if (engine::Clock::Time() < nextTime) return;
    nextTime = engine::Clock::Time() + 0.5;
    const bool isWeekend = IsWeekend();
    // The flag starts as false, so a view opened on a weekend draws once more at its first check.
    // When Refresh is true the exchange is skipped, and a weekend that began at that same moment
    // is noticed half a second later.
    if (GetMall().Refresh() || std::exchange(previousDoubleRewardWeekend, isWeekend) != isWeekend) ShowOffers();
    ShowTimers();
}

// A refused purchase leaves the view as it is. After a good one the new price is written first, so
// that the bounce shows it.
void StandardMallView::UI_Purchase(int32_t pos) {
    if (!GetMall().Purchase(pos)) return;
    ShowOffers();
    if (engine::Label* const cost = At(costs, pos)) engine::PunchScale(cost->Host(), engine::Vector3(0.3f), 0.4f, 2);  // it has risen
}
// The answer comes later through the callback, and without new cards there is nothing to redraw.
void StandardMallView::UI_Reroll() {
    GetMall().RerollConfirmation({this, [this](bool hasNewCards) {
                                      if (hasNewCards) ShowOffers();
                                  }});
}

// ---- What it shows

void StandardMallView::ShowOffers() {
    const Mall& mall = GetMall();
    for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot) ShowOffer(slot);
    const int32_t cost = mall.GetRerollCost();
    // A cost of 0 or less means that no reroll is on offer, and its button disappears.
    SetShown(rerollButton, cost > 0);
    SetText(rerollCost, std::to_string(cost));
    const bool isWeekend = IsWeekend();
    SetShown(yellowLayer, isWeekend);
    SetShown(effectLayer, isWeekend);
    SetShown(grayedLayer, !isWeekend);
    ShowTimers();
}

// A slot is in one of three states: empty, with the card back and a sticker; full, with the card
// and a sticker because no more copies can be stored; or for sale, with no sticker.
void StandardMallView::ShowOffer(int32_t slot) {
    const Mall& mall = GetMall();
    const auto card = mall.GetCard(slot);
    const int32_t cost = mall.GetCost(slot);
    const CurrencyTypeEnum currency = mall.GetCostType(slot);
    SetShown(At(cardBacks, slot), !card);
    SetShown(At(cardButtons, slot), card && cost > 0);
    const bool isFull = card && card->GetRemainingStoredSum() < 1;
    SetShown(At(stickers, slot), !card || isFull);
    // Off changes only the colour, and the button stays usable. It applies to a full card, and to
    // the weekend slot on other days.
    const bool isOff = isFull || (slot == Mall::WEEK_CARD_INDEX && !IsWeekend());  // a press says why
    if (auto* const ground = At(cardButtons, slot) ? At(cardButtons, slot)->Host().Get<engine::Image>() : nullptr)
        ground->SetColor(engine::Theme::Current().FindColor(isOff ? "off" : "grass").value_or(engine::Color::WHITE));
    SetText(At(stickerTexts, slot),
            Localization::Instance()->GetLocalizedString(card ? "achievement__title__maxed_cards_count_03"
                                                              : "view__mall_landmark__week-end_unavailable__error"));
    // Negative costs are raised to 0 before the cast, since -1 would turn into an enormous
    // unsigned number.
    SetText(At(costs, slot), Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, cost))));
    SetShown(At(costIconCoins, slot), currency == CurrencyTypeEnum::Coin);
    SetShown(At(costIconTickets, slot), currency == CurrencyTypeEnum::Ticket);
    SetShown(At(costIconHearts, slot), currency == CurrencyTypeEnum::Heart);

    MallCardUI* const shown = At(cards, slot);
    SetShown(shown, card != nullptr);
    if (!shown || !card) return;
    shown->mallCardIndex = slot;
    // Holds its own copies of shown and card, because the turning card may call it after ShowOffer
    // has returned.
    const auto show = [shown, card] { shown->Initialize(card); };
    // Only a change from one card to another is animated. The first card of a slot, or the same
    // one again, is set directly, so the redraws after a purchase do not make the other cards
    // turn.
    if (shown->Entity() && shown->Entity() != card)
        StartTask(shown->InitializeMallCard({shown, show}));  // it turns over
    else
        show();
}

void StandardMallView::ShowTimers() {
    const Localization& texts = *Localization::Instance();
    SetText(rerollTimer,
            texts.GetFormatted("view__mall_landmark__refresh_in", texts.StringFormatSeconds(GetMall().GetRerollEndsIn().TotalSeconds())));
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const bool isWeekend = IsWeekend();
    // Asks for the moment that ends the present state: the start of the next weekend on ordinary
    // days, the end of the running one otherwise.
    const auto next = DoubleReward::Instance()->TryGetDoubleRewardDateTime(now, !isWeekend);
    const char* const key =
        isWeekend ? "view__mall_landmark__week-end_ends_in__message" : "view__mall_landmark__week-end_starts_in__message";
    // With no such moment, or one that has passed, the text is empty and the label hides.
    SetTextOrHide(weekendTimer,
                  next && *next > now ? texts.GetFormatted(key, texts.StringFormatSeconds((*next - now).TotalSeconds(), true)) : "");
    // The warning colour is for the end of a weekend, not for its approach. With a limit of 12
    // hours, 11 left gives "rose" and 13 gives "ink".
    const bool isSoonOver = isWeekend && next && (*next - now).TotalHours() < DoubleReward::Instance()->RedWarningHours();
    if (weekendTimer)
        weekendTimer->SetColor(engine::Theme::Current().FindColor(isSoonOver ? "rose" : "ink").value_or(engine::Color::BLACK));
}

}  // namespace Kelvane::Orvo
