/*
 * Draws one value with its icon and arrows and lets a counter run the number from an old amount to
 * a new one. An owner may drive it from outside, or, with isManagingSelf, it listens to the
 * wallet. In that case HandleEvent notes that its currency has changed, and
 * RefreshCurrenciesIfNeeded later turns the note into one count from previousValue to what the
 * wallet holds. CanUpdateValue guards the start of a count.
 */
#include "game/HUD/MainHudInfoBar.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Gfx/CeremonyLock.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Player/WalletTransactionEventData.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MainHudInfoBar, icon, displayValue, greenArrow, redArrow, isManagingSelf, currencyType)
REFLECT_BASE(MainHudInfoBar, HideableHUDElement)

void MainHudInfoBar::OnCreated() {
    // A bar that does not follow the wallet hears no events and is written or counted by its
    // owner.
    if (isManagingSelf) EventSystem::Register<WalletEvents, UIEvent>(this);
}
void MainHudInfoBar::OnEnabled() { Counter().Reset(); }

// A bar that was never shown is told things, too.
CurrencyCelebrationController& MainHudInfoBar::Counter() {
    // The counter is made at the first need, with the icon and label as they are at that moment.
    if (!celebrationController) celebrationController = engine::Make<CurrencyCelebrationController>(icon, displayValue);
    return *celebrationController;
}

void MainHudInfoBar::OnStarted() {
    const Wallet* const wallet = Wallet::Instance();
    if (!isManagingSelf || !wallet) return;
    // Counting starts from the real amount. Left at 0, previousValue would let no payment be
    // noticed, as an unsigned amount is never below 0.
    previousValue = wallet->GetCurrencyOfType(currencyType);
    SetValueText(Localization::Instance()->StringFormatGameCurrency(previousValue));
}

void MainHudInfoBar::SetValueText(std::string_view text) { SetText(displayValue, text); }
void MainHudInfoBar::SetIcon(std::shared_ptr<engine::Picture> sprite) {
    if (icon) icon->SetPicture(std::move(sprite));
}
void MainHudInfoBar::SetAudioClip(std::shared_ptr<engine::SoundClip> audioClip) { Counter().SetAudioClip(std::move(audioClip)); }
void MainHudInfoBar::SetArrowsState(bool isIncreasing, bool forceDisabled) {
    // Unless both are disabled, exactly one arrow shows. An unchanged value would get the red one,
    // so callers at rest pass forceDisabled.
    SetShown(greenArrow, isIncreasing && !forceDisabled);
    SetShown(redArrow, !isIncreasing && !forceDisabled);
}

// ---- Counting

bool MainHudInfoBar::CanUpdateValue() const {
    // No counter yet means nothing is being counted, so this const test need not make one.
    return displayValue && !CeremonyLock::IsLocked() && (!celebrationController || celebrationController->CanUpdateValue());
}
void MainHudInfoBar::StartRefreshLerpCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait,
                                              engine::Callback<> onLerpCurrencyDone) {
    // A refused count is dropped, not queued, and its callback is dropped with it. Whoever relies
    // on the callback must ask CanUpdateValue first.
    if (CanUpdateValue()) Counter().StartRefreshLerpCurrency(lastCurrency, newCurrency, wait, std::move(onLerpCurrencyDone));
}
void MainHudInfoBar::On2DVFXStarted() { Counter().On2DVFXStarted(); }
engine::Vector3 MainHudInfoBar::GetDestinationPositionVFX() const { return icon ? icon->Host().Position() : Host().Position(); }

// ---- One that follows the wallet

void MainHudInfoBar::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // The note is only ever added to here, so an event of another currency cannot erase it.
    if (const auto* const change = gameEvent.Is<WalletEvents>() ? data.As<WalletTransactionEventData>() : nullptr)
        shouldUpdateCurrencyValues |= change->currencyType == currencyType;
    // What was spent is seen at once, what was received once it has been shown.
    const bool hasPaid =
        shouldUpdateCurrencyValues && CanUpdateValue() && Wallet::Instance()->GetCurrencyOfType(currencyType) < previousValue;
    // From 500, paying 120 leaves 380 and counts at once. Receiving 200 gives 700, so the note
    // waits for PurchaseRecapEnded.
    if (hasPaid || gameEvent == UIEvent::PurchaseRecapEnded) RefreshCurrenciesIfNeeded();
}
void MainHudInfoBar::RefreshCurrenciesIfNeeded() {
    // The exchange clears the note as it reads it, so one change is not counted twice.
    if (std::exchange(shouldUpdateCurrencyValues, false)) HandleWalletEvent({.currencyType = currencyType});
}
void MainHudInfoBar::HandleWalletEvent(const WalletTransactionEventData& transaction) {
    if (!isManagingSelf || transaction.currencyType != currencyType) return;
    const uint64_t newValue = Wallet::Instance()->GetCurrencyOfType(currencyType);
    // The wallet's present amount is the goal, so +100 and +50 after 500 become a single count to
    // 650.
    StartRefreshLerpCurrency(previousValue, newValue, CountWait::None);
    previousValue = newValue;
}

}  // namespace Kelvane::Orvo
