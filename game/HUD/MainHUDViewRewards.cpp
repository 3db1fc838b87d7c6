// What the main HUD shows of payments, and the counts of what is new.
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/MainHudBottomIcons.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/BadgeCounter.h"

namespace Kelvane::Orvo {

// ---- Money

void MainHUDView::StartRefreshLerpCurrencyOfType(CurrencyTypeEnum currencyType, uint64_t lastCurrency, uint64_t newCurrency,
                                                 CountWait wait) {
    // No else follows this line: stars are counted in the bar below and then still go through the
    // lookup among the top bars, which does nothing if it finds no bar for them.
    if (currencyType == CurrencyTypeEnum::CorpChallengeStar) bottomIcons->LerpCorpChallengeStars(lastCurrency, newCurrency, wait);
    if (currencyType == CurrencyTypeEnum::Fame)
        topUIBars->ControlFameCurrencyLerp(lastCurrency, newCurrency, wait);
    else if (MainHudInfoBar* const bar = topUIBars->BarOf(currencyType))
        bar->StartRefreshLerpCurrency(lastCurrency, newCurrency, wait);
}

void MainHUDView::StartCurrencyCelebration(const MainHUDCurrencyCelebrationData& data) {
    const auto& [currencyType, celebrationOrigin, previousValue] = data.celebrationData;
    // The wallet is read here for the end value, so the payment must already be in it. With 500 as
    // the previous value and 200 paid in, the counter runs from 500 to 700. The count is asked for
    // before the effect, so the bar knows its values when the effect's start reaches it.
    StartRefreshLerpCurrencyOfType(currencyType, previousValue, Wallet::Instance()->GetCurrencyOfType(currencyType), data.wait);
    PlayCurrencyVFX(currencyType, celebrationOrigin);
}

void MainHUDView::PlayCurrencyVFX(CurrencyTypeEnum currency, const engine::Vector3& celebrationOrigin) {
    CelebrationFXManager* const effects = CelebrationFXManager::Instance();
    // Only the flight is dropped here; a count that StartCurrencyCelebration asked for before goes
    // on without it.
    if (!effects || !topUIBars->BarOf(currency)) return;
    effects->PlayVFX(currency, {.fxOriginPos = celebrationOrigin,
                                .fxDestinationPos = GetCurrencyHUDPos(currency),
                                .parent = &Host(),
                                .onStartedCallback = {this, [this, currency] { OnCurrency2DVFXStarted(currency); }}});
}

engine::Vector3 MainHUDView::GetCurrencyHUDPos(CurrencyTypeEnum currency) const {
    const MainHudInfoBar* bar = topUIBars->BarOf(currency);
    // A fame bar can exist and yet be inactive in the scene, and a reward would then fly to a
    // place where nothing is seen.
    if (currency == CurrencyTypeEnum::Fame && bar && !bar->Host().IsActiveInScene()) bar = topUIBars->BarOf(CurrencyTypeEnum::Coin);
    // A currency without a bar gives the zero vector, which is no real target; PlayCurrencyVFX has
    // returned before that case, other callers must ask HasCounter first.
    return bar ? bar->GetDestinationPositionVFX() : engine::Vector3(0);
}

void MainHUDView::OnCurrency2DVFXStarted(CurrencyTypeEnum currency) {
    if (MainHudInfoBar* const bar = topUIBars->BarOf(currency)) bar->On2DVFXStarted();
}

// ---- What is new

void MainHUDView::RefreshEntityRedBadge() {
    // Only a mark is set, so ten new cards in a row cost one count in ComputeRedBadges. Without a
    // HUD nothing is lost, as the marks start out true.
    if (MainHUDView* const hud = Instance()) hud->isEntityBadgeOld = true;
}
void MainHUDView::RefreshExpertRedBadge() {
    if (MainHUDView* const hud = Instance()) hud->isExpertBadgeOld = true;
}
void MainHUDView::RefreshCorpChallengeRedBadge() {
    if (MainHUDView* const hud = Instance()) hud->isCorpChallengeBadgeOld = true;
}

bool MainHUDView::HasAvailableParkExpertsAd() {
    return SystemManager::IsPlayingMainPark() && ExpertsManager::HasInstance() && ExpertsManager::IsEnabled() &&
           ExpertsManager::Instance()->CanWatchParkExpertsAd(TimeManager::Instance().GetDateTime());
}

// Colours, skins, passes and experts are not in the build menu.
static bool IsNewInBuildMenu(const BaseCardData& card) {
    constexpr CardTypeEnum ELSEWHERE[] = {CardTypeEnum::Color, CardTypeEnum::Skin, CardTypeEnum::SeasonPass, CardTypeEnum::ParkExpert};
    if (std::ranges::find(ELSEWHERE, card.cardType) != std::end(ELSEWHERE)) return false;
    // A card the player doesn't own gives nothing here and so never counts as new.
    const auto owned = CardInventory::Instance()->GetOwnedCardById(card.identificationName);
    return owned && owned->IsNewCard() && !Account::Instance()->HasBeenSeenBefore(card);
}

void MainHUDView::ComputeRedBadges() {
    // This must come before the marks are read: without an inventory they stay set, and the count
    // is made up for later.
    if (!CardInventory::HasInstance()) return;
    if (std::exchange(isEntityBadgeOld, false) && buildMenuRedBadge) {
        const auto isNew = [](const auto& card) { return IsNewInBuildMenu(*card); };
        buildMenuRedBadge->RefreshTextValue(static_cast<int32_t>(std::ranges::count_if(CardDatabase::Catalogue().allCardDatabase, isNew)));
    }
    // The advert adds one to the number: three unseen experts and an advert to watch make four.
    if (std::exchange(isExpertBadgeOld, false) && parkExpertRedBadge)
        parkExpertRedBadge->RefreshTextValue(CardInventory::Instance()->GetUnseenCardCountOfType(CardTypeEnum::ParkExpert) +
                                             HasAvailableParkExpertsAd());
    // The challenge is tested before the mark is cleared, so a mark set elsewhere waits until the
    // player is in a challenge.
    if (SystemManager::IsInCorpChallenge() && std::exchange(isCorpChallengeBadgeOld, false) && corpChallengeRewardsRedBadge)
        corpChallengeRewardsRedBadge->RefreshTextValue(CorpChallengeProgress::Instance()->GetUnclaimedRewardsCount());
}

}  // namespace Kelvane::Orvo
