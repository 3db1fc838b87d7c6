#include "game/Shop/PurchaseDelivery.h"

#include <algorithm>

#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Player/RewardTypes.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Shop/Store/WebStore.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenTurns.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::PurchaseSaveData, deliveredTransactions)

namespace Kelvane::Orvo {

static constexpr size_t REMEMBERED = 100;

PurchaseDelivery::PurchaseDelivery() { EventSystem::Register<GameStateEvent>(this); }

void PurchaseDelivery::Load() {
    if (const auto record = PurchaseSaveData::LoadSaveData()) delivered = record->deliveredTransactions;
}

void PurchaseDelivery::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered && !waiting.empty() && !IsDelivering()) delivering = engine::StartTask(DeliverAll());
}

bool PurchaseDelivery::WasDelivered(const std::string& transactionId) const {
    return std::ranges::find(delivered, transactionId) != delivered.end();
}

bool PurchaseDelivery::IsWaitingFor(const std::string& packId) const {
    return std::ranges::find(waiting, packId, &PaidPack::packId) != waiting.end();
}

bool PurchaseDelivery::Deliver(PaidPack paid) {
    if (WasDelivered(paid.transactionId)) {
        Settle(paid);
        return true;
    }
    if (paid.isExpected && Give(paid)) return true;
    if (std::ranges::find(waiting, paid.transactionId, &PaidPack::transactionId) != waiting.end()) return false;
    waiting.push_back(std::move(paid));
    if (!IsDelivering()) delivering = engine::StartTask(DeliverAll());
    return false;
}

bool PurchaseDelivery::Give(const PaidPack& paid) {
    if (!paid.give()) {
        const auto pack = Shop::GetShopPackOfId(paid.packId);
        if (!pack || !Shop::GivePack(*pack, paid.isFromWebStore ? RewardOrigin::WebPurchase : RewardOrigin::Purchase)) return false;
    }
    delivered.push_back(paid.transactionId);
    if (delivered.size() > REMEMBERED) delivered.erase(delivered.begin());
    if (!paid.receipt.empty()) {
        const auto* const product = QuelmIAPManager::Instance()->GetProduct(paid.packId);
        EventSystem::Dispatch<ConversionValuesEvents::MadePurchase>();
        AnalyticsWrapper::SendTransactionEvent(paid.packId, product ? product->price : 0, product ? product->currency : "USD", paid.receipt,
                                               {}, paid.transactionId,
                                               paid.isFromWebStore ? StoreType::XsollaWebStore : StoreType::GooglePlayStore);
    }
    Settle(paid);
    return true;
}

// This record, wallet, cards and shop are written in one step, and only then its origin hears of it.
void PurchaseDelivery::Settle(const PaidPack& paid) { PurchaseSaveData::CreateSaveDataObject(*this)->Save(paid.settle); }

PurchaseSaveData& PurchaseSaveData::CompileSaveData(PurchaseDelivery& delivery) {
    deliveredTransactions = delivery.delivered;
    return *this;
}

engine::Task<> PurchaseDelivery::DeliverAll() {
    std::deque<PaidPack> others;  // not for this park
    while (!waiting.empty()) {
        co_await engine::Until(
            [] { return Park::IsCurrentlyInPark() && !PackPurchase::IsGoingOn() && ScreenTurns::IsFree(Turn::PopUp); });
        const PaidPack paid = waiting.front();
        const auto pack = Shop::GetShopPackOfId(paid.packId);
        if (!pack) AnalyticsWrapper::SendGameError(GameErrorCode::Store, "Nobody knows the paid pack " + paid.packId);
        if (pack && Shop::CanGive(*pack, RewardOrigin::Purchase)) {
            if (!paid.isFromWebStore) {
                const std::string message =
                    Localization::Instance()->GetFormatted("shop__missing_purchase__message_details", Localized(pack->displayName));
                GameDialog::Notice("shop__missing_purchase__tittle", message)->Show();
                co_await engine::Until([] { return !ModalPanelsManager::Instance()->IsRequested(View::GameDialogView); });
            }
            if (Give(paid)) {
                waiting.pop_front();
                continue;
            }
        }
        others.push_back(paid);
        waiting.pop_front();
    }
    waiting = std::move(others);
}

void PurchaseDelivery::Dispose() { NOT_BUILT_YET(""); }
}  // namespace Kelvane::Orvo
