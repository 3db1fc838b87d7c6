/*
 * Shows the player's corporation coins and lets those from a donated card count up with an effect.
 * currentAmount is the number last shown or counted towards, and ShowWallet and HandleEvent share
 * it. A celebration raises it without asking the wallet, and enabling the component sets it back
 * to what the wallet has.
 */
#include "game/Corporations/Donations/CorpCoinComponent.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/CurrencyCelebrationController.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpCoinComponent, imgCorpCoin, txtCorpCoinAmount)

void CorpCoinComponent::OnCreated() {
    corpCoinCelebrationController = engine::Make<CurrencyCelebrationController>(imgCorpCoin, txtCorpCoinAmount);
    if (const SoundManager* const sound = SoundManager::Instance())
        corpCoinCelebrationController->SetAudioClip(sound->SoundBank().CoinsCollect);
}

void CorpCoinComponent::OnEnabled() {
    EventSystem::Register<UIEvent, WalletEvents>(this);
    // Reset comes before ShowWallet, so the wallet's amount is what the label is left with.
    corpCoinCelebrationController->Reset();
    ShowWallet();
}
void CorpCoinComponent::OnDisabled() { EventSystem::UnregisterFromAll(this); }

void CorpCoinComponent::ShowWallet() {
    currentAmount = Wallet::Instance()->GetCorpCoins();
    SetText(txtCorpCoinAmount, Localization::Instance()->StringFormatGameCurrency(currentAmount));
}

void CorpCoinComponent::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // Shows the wallet only when it is above currentAmount. After a celebration of 20 on 100 the
    // amount is 120, so a wallet change to 120 is passed over and the running count goes on.
    if (gameEvent == WalletEvents::CorpCoinsChanged && Wallet::Instance()->GetCorpCoins() > currentAmount) return ShowWallet();
    const auto* const celebration = gameEvent.Need<UIEvent::CardDonationCelebration>(data);
    if (!celebration) return;
    const uint64_t before = currentAmount;
    currentAmount += static_cast<uint64_t>(std::max(0, celebration->corpCoins));
    corpCoinCelebrationController->StartRefreshLerpCurrency(before, currentAmount, CountWait::ShortWait);
    // The amount is already counted here, so leaving without a label or effects manager skips just
    // the flying coins.
    if (!txtCorpCoinAmount || !CelebrationFXManager::HasInstance()) return;
    CelebrationFXManager::Instance()->PlayCorpCoinsVFX(
        {.fxOriginPos = celebration->origin,
         .fxDestinationPos = txtCorpCoinAmount->Host().Position(),
         .parent = &Host(),
         .onStartedCallback = {corpCoinCelebrationController.get(), &CurrencyCelebrationController::On2DVFXStarted}});
}

}  // namespace Kelvane::Orvo
