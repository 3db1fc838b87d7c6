// A card that was upgraded in its own screen is celebrated, and then shown again.
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/HUD/PlayerLevelRing.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/PlayerNotificationPopupManager.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// In the build menu the player goes on, and the feast comes behind it.
static bool IsLevelNext() {
    return CelebrationManager::LevelUpCeremonyOngoing() && !ViewManager::Instance().IsActiveView(View::ParkEntitySelectionHUDView);
}

void ParkEntityInfoView::OnUpgraded(const std::shared_ptr<OwnedCard>& card) {
    const ParkEntityDataInitializeInfo again{.cardData = card->entityData, .parkEntity = info.parkEntity, .allowUpgrade = true};
    Close();
    // A new level is celebrated next: then the card stays closed. The view is gone by the time the ceremony ends, the run is not.
    engine::Callback<OwnedCard&> onClosed;
    if (!IsLevelNext()) onClosed = {&CardCeremonies::Instance(), [again](OwnedCard&) { ReopenOrUpdateParkEntityInfoView(again); }};
    RunUpgradeCardCeremony(card, std::move(onClosed));
}

void ParkEntityInfoView::RunUpgradeCardCeremony(std::shared_ptr<OwnedCard> card, engine::Callback<OwnedCard&> onCeremonyViewClosed) {
    CardInventory::StartUpgradeCardCeremony(std::move(card), std::move(onCeremonyViewClosed));
    EventSystem::Dispatch<UIEvent::CardUpgradePressed>();
}

void ParkEntityInfoView::ReopenOrUpdateParkEntityInfoView(const ParkEntityDataInitializeInfo& info) {
    SystemManager::CheckLevelUpForMaxCardUpgrade();
    if (PlayerLevelRing* const ring = PlayerLevelRing::Instance()) ring->Refresh(true);
    ParkEntitySelectionView::RefreshIfOpen();
    if (const OwnedCard* const owned = info.cardData->ownedCard.Get()) AnalyticsEvent::CardUpgraded(*owned, Wallet::GetParkCurrency());
    CoroutineRunner::RunCoroutine(ReopenBigCardWhenIfPossible(info));
}

// A new level or the way out of the park may come first: then it stays closed.
engine::Task<> ParkEntityInfoView::ReopenBigCardWhenIfPossible(ParkEntityDataInitializeInfo info) {
    const auto mayGoOn = [] { return Park::IsCurrentlyInPark() && !IsLevelNext(); };
    const auto mustWait = [] {
        return CardCeremonies::Instance().IsCeremonyActive() || ViewManager::Instance().IsActiveView(View::GoToShopView);
    };
    while (mayGoOn() && mustWait()) co_await engine::NextFrame();
    if (mayGoOn()) Show(info);
}

}  // namespace Kelvane::Orvo
