/*
 * Pays a reward into the wallet and account, and lets the main HUD animate it where one exists.
 * Currencies go first, then skins, packs and finally XP.
 */
#include "game/Player/TaskReward.h"

#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Packs/CardPackOpeningUtilities.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

void TaskReward::Give(const engine::Vector3& from) const {
    Wallet& wallet = *Wallet::Instance();
    MainHUDView* const hud = MainHUDView::Instance();
    // The old amount is read before paying so the celebration can count up from it: with 500 coins
    // and a gain of 200, the wallet holds 700 and the HUD gets 500. The change event stays silent
    // then, as the celebration moves the counter.
    const auto pay = [&](CurrencyTypeEnum currency, int64_t amount) {
        if (amount <= 0) return;
        const uint64_t before = wallet.GetCurrencyOfType(currency);
        wallet.AddCurrencyOfType(currency, static_cast<uint64_t>(amount), {.firesCurrencyChangedEvent = !hud});
        if (hud) hud->StartCurrencyCelebration({{currency, from, before}});
    };
    pay(CurrencyTypeEnum::Ticket, tickets);
    pay(CurrencyTypeEnum::Coin, coins);
    pay(CurrencyTypeEnum::Fame, fame);
    if (!skins.empty()) Account::Instance()->AddScenarioCardsToGive(skins);
    const bool isKnown = CardPack::GetCardPackOfPackId(cardPackId) != nullptr;
    // An unknown pack id still gives cards, from the large reward pack. Of several packs, only the
    // first ceremony answers touch.
    for (int32_t i = 0; HasCards() && i < packs; ++i)
        CardPackOpeningUtilities::OpenCardPackWithCeremony(isKnown ? cardPackId : "Pack_Reward_Large", {.answersTouch = i == 0});
    if (xp <= 0) return;
    if (hud && CelebrationFXManager::HasInstance())
        CelebrationFXManager::Instance()->PlayMissionXpVFX(
            {.fxOriginPos = from, .fxDestinationPos = hud->GetXpHUDPos(), .parent = &hud->Host()});
    Account::Instance()->AddXP(xp);  // last: a new level brings a celebration of its own
}

}  // namespace Kelvane::Orvo
