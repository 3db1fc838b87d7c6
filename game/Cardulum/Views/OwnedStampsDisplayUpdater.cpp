/*
 * Keeps three labels in step with the player's stamps. They are filled once when the component is
 * enabled and again whenever the wallet reports a change, until it is disabled.
 */
#include "game/Cardulum/Views/OwnedStampsDisplayUpdater.h"

#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::OwnedStampsDisplayUpdater, commonStampsText, rareStampsText, epicStampsText)

namespace Kelvane::Orvo {

bool OwnedStampsDisplayUpdater::ShouldDisplayOwnedStamps() {
    // Both must hold: the main park is being played, and the player's level has reached the first
    // one above the maximum.
    return SystemManager::IsPlayingMainPark() && Account::GetPlayerLevel() >= PlayerLevel::GetFirstLevelAboveMax();
}
void OwnedStampsDisplayUpdater::OnEnabled() {
    EventSystem::Register<WalletEvents>(this);
    // Changes made while this was disabled were not heard, so the amounts are read afresh.
    UpdateStampsValues();
}
void OwnedStampsDisplayUpdater::OnDisabled() { EventSystem::UnregisterFromAll(this); }
void OwnedStampsDisplayUpdater::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == WalletEvents::StampsCurrencyChanged) UpdateStampsValues();
}
void OwnedStampsDisplayUpdater::UpdateStampsValues() {
    const auto show = [](engine::Label* label, CurrencyTypeEnum stamp) {
        const Wallet* const wallet = Wallet::Instance();
        // Without a wallet the labels show a zero amount.
        SetText(label, Localization::Instance()->StringFormatGameCurrency(wallet ? wallet->GetCurrencyOfType(stamp) : 0));
    };
    show(commonStampsText, CurrencyTypeEnum::StampCommon);
    show(rareStampsText, CurrencyTypeEnum::StampRare);
    show(epicStampsText, CurrencyTypeEnum::StampEpic);
}

}  // namespace Kelvane::Orvo
