/*
 * Connects the offer wall for the current player, shows it, and pays out as tickets what the
 * service says was earned. Entering a park sets it going: either a new connection, which then asks
 * for offers and the balance, or just the balance. A known balance goes to Pay, which adds the
 * tickets even while the wall is open but holds the message back until it has closed. The fields
 * carry this from one callback to the next.
 */
#include "game/Shop/OfferwallManager.h"

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Wallet.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Shop/ShopTypes.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Ads/Offerwall.h"

namespace Kelvane::Orvo {

static constexpr const char* PLACEMENT = "OfferWall";

static const bool made = ParkStartUp::Add(ParkStage::Systems, 94, Parks::All, [](ParkManager&) {
    // An existing object is kept when the stage runs again, and with it the connected player and
    // the tickets not yet told.
    if (!OfferwallManager::HasInstance()) OfferwallManager::Create();
});

OfferwallManager::OfferwallManager() { EventSystem::Register<GameStateEvent, ApplicationStateEvent>(this); }

// The shop shows the wall as soon as there is something on it.
void OfferwallManager::RequestContent() {
    const auto answered = [](bool hasOffers) {
        if (hasOffers) EventSystem::Dispatch<ShopEvent::OffersChanged>();
    };
    services::Offerwall::Instance().RequestContent(PLACEMENT, {this, answered});
}

void OfferwallManager::Connect() {
    const auto connected = [this](bool isConnected) {
        if (!isConnected) return;
        RequestContent();
        AskBalance();
    };
    player = PlayerBasicInfo::Instance()->PlayfabId();
    services::Offerwall::Instance().Connect(player, {this, connected});
}

bool OfferwallManager::IsReady() const { return services::Offerwall::Instance().IsReady(); }

void OfferwallManager::ShowOfferWall() {
    // With nothing to show, only the event is sent and isShown stays false. Set to true here, it
    // would hold back messages with no closing to free them.
    if (!IsReady()) return AnalyticsWrapper::SendEvent("noVideoAdAvailable", {{"widgetName", RewardVideoType::TapjoyOfferwall}});
    const auto dismissed = [this] {
        // Has to come before the balance is asked: Pay tells nothing while this is true.
        isShown = false;
        AskBalance();
        EventSystem::Dispatch<UIEvent::VideoAdPlacementExited>();
        RequestContent();
    };
    isShown = true;
    services::Offerwall::Instance().Show({}, {this, dismissed});
}

void OfferwallManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Again, where there was no connection or nothing to show, and when another player has come: what is earned belongs to who earns it.
    if (gameEvent == GameStateEvent::ParkEntered && (!IsReady() || player != PlayerBasicInfo::Instance()->PlayfabId())) return Connect();
    // A return to the game counts only in a park. After Connect its own callback asks for the
    // balance, so that case has already returned above.
    if (gameEvent == GameStateEvent::ParkEntered || (gameEvent == ApplicationStateEvent::ApplicationResumed && Park::IsCurrentlyInPark()))
        AskBalance();
}

void OfferwallManager::AskBalance() {
    const auto answered = [this](bool isKnown, int32_t earned) {
        // An unknown balance is dropped. One of 0 still goes to Pay, which may have an earlier sum
        // to tell.
        if (isKnown) engine::StartTask(Pay(earned));
    };
    services::Offerwall::Instance().AskBalance({this, answered});
}

engine::Task<> OfferwallManager::Pay(int32_t tickets) {
    co_await engine::Until(&Wallet::HasInstance);  // the game may be loading again, and it is told only once
    if (tickets > 0) {
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, static_cast<uint64_t>(tickets));
        AnalyticsWrapper::SendEvent("offerwallRewardedSuccessfully", {{"offerwallReward", tickets}});
        AnalyticsEvent::PurchaseMade("TapJoy", CurrencyTypeEnum::Ticket, static_cast<float>(tickets), StoreType::FromAd);
        // Adds up over several payments: 30 tickets paid while the wall is open and 20 after it
        // closes make one message of 50.
        paidUnseen += tickets;
    }
    if (isShown || paidUnseen == 0) co_return;
    // Emptied as it is read, so that a later call doesn't tell the same tickets again.
    const int32_t total = std::exchange(paidUnseen, 0);
    GameDialog::Notice("ironsource__popup__title", Localization::Instance()->GetFormatted("ironsource__popup__message", total))->Show();
}

}  // namespace Kelvane::Orvo
