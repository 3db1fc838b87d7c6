/*
 * Shows the price of one card of the mall, buys it on a tap and, for the card at WEEK_CARD_INDEX,
 * counts down to the next start or end of the weekend. Initialize has to come first: it stores the
 * card and index that the other methods work with, draws the price and starts the countdown. That
 * task draws the price anew when the weekend begins or ends, and a purchase is reported through
 * onPurchased.
 */
#include "game/Cardulum/Views/CardMallOffer.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Shop/DoubleReward.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CardMallOffer, mallPurchaseCardButton, mallPurchaseCosts, mallPurchaseCostIcon, mallPurchaseWeekendTimer)

namespace Kelvane::Orvo {

static bool IsWeekend() { return DoubleReward::Instance()->IsDoubleReward(TimeManager::Instance().GetDateTime()); }

void CardMallOffer::OnCreated() {
    if (mallPurchaseCardButton) mallPurchaseCardButton->OnClick().Add({this, &CardMallOffer::UI_MallPurchase});
}

void CardMallOffer::Initialize(const std::shared_ptr<BaseCardData>& offered, int32_t index) {
    card = offered;
    mallCardIndex = index;
    RefreshMallPurchase();
    // The same object can be given another card; a countdown left running would go on writing a
    // timer that the new card may not have.
    countDown.Stop();
    const bool isWeekendOffer = index == Mall::WEEK_CARD_INDEX;
    SetShown(mallPurchaseWeekendTimer, isWeekendOffer);
    if (isWeekendOffer) countDown = StartTask(RefreshMallPurchaseWeekendTimer());
}

void CardMallOffer::RefreshMallPurchase() {
    const Mall& mall = LandmarksManager::Instance()->GetMall();
    const int32_t price = mall.GetCost(mallCardIndex);
    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(mall.GetCostType(mallCardIndex));
    // A price below 1 or a currency without image data hides the button, and the return below
    // keeps a null image from being used.
    SetShown(mallPurchaseCardButton, price >= 1 && image);
    if (price < 1 || !image) return;
    SetText(mallPurchaseCosts, Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(price)));
    if (mallPurchaseCostIcon) mallPurchaseCostIcon->SetPicture(image->CurrencySprite());
    // This only picks the colour: none left in store, or the week's card outside the weekend. A
    // tap still reaches UI_MallPurchase, where Mall::Purchase decides.
    const bool isOff = card->GetRemainingStoredSum() < 1 || (mallCardIndex == Mall::WEEK_CARD_INDEX && !IsWeekend());
    if (auto* const ground = mallPurchaseCardButton->Host().Get<engine::Image>())
        ground->SetColor(engine::Theme::Current().FindColor(isOff ? "off" : "grass").value_or(engine::Color::WHITE));
}

void CardMallOffer::UI_MallPurchase() {
    // If Purchase says no, onPurchased isn't called and the button doesn't move.
    if (!card || !LandmarksManager::Instance()->GetMall().Purchase(mallCardIndex)) return;
    onPurchased();
    engine::PunchScale(mallPurchaseCardButton->Host(), engine::Vector3(0.14f), 0.5f, 3);  // the price has risen
}

engine::Task<> CardMallOffer::RefreshMallPurchaseWeekendTimer() {
    // The wait is in the loop's step, so the first pass fills in the timer at once and a continue
    // waits as well.
    for (bool wasWeekend = IsWeekend();; co_await engine::RealSeconds(0.5f)) {
        const engine::DateTime now = TimeManager::Instance().GetDateTime();
        const bool isWeekend = IsWeekend();
        // True only in the pass where the state flips, so the price isn't drawn anew every half
        // second.
        if (std::exchange(wasWeekend, isWeekend) != isWeekend) RefreshMallPurchase();
        // Asks for the opposite state: during the weekend for its end, otherwise for its start.
        const auto change = DoubleReward::Instance()->TryGetDoubleRewardDateTime(now, !isWeekend);
        SetShown(mallPurchaseWeekendTimer, change.has_value());
        if (!change) continue;
        // A change that has just passed counts as 0 seconds, not as a negative time.
        const double seconds = std::max((*change - now).TotalSeconds(), 0.0);
        const char* const key =
            isWeekend ? "view__mall_landmark__week-end_ends_in__message" : "view__mall_landmark__week-end_starts_in__message";
        SetText(mallPurchaseWeekendTimer,
                Localization::Instance()->GetFormatted(key, Localization::Instance()->StringFormatSeconds(seconds)));
        // If RedWarningHours() gives 6, the text turns rose below 21600 seconds, and only while
        // the weekend lasts.
        const bool isSoonOver = isWeekend && seconds < DoubleReward::Instance()->RedWarningHours() * 3600;
        if (mallPurchaseWeekendTimer)
            mallPurchaseWeekendTimer->SetColor(
                engine::Theme::Current().FindColor(isSoonOver ? "rose" : "ink").value_or(engine::Color::BLACK));
    }
}

}  // namespace Kelvane::Orvo
