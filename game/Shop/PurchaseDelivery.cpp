/*
 * Queues paid packs and hands them over when the park and the screen allow it. Take decides what
 * becomes of a pack: a known transaction is settled again, an expected one is given within the
 * call, and the rest goes into the queue for DeliverAll, a task that empties it pack by pack. Both
 * ways end in Give, which notes the transaction and calls Settle to save it. Entering a park makes
 * packs that were refused before eligible again.
 */
#include "game/Shop/PurchaseDelivery.h"

#include <algorithm>

#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Park/Park.h"
#include "game/Player/RewardTypes.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenTurns.h"

REFLECT(Kelvane::Orvo::PurchaseSaveData, deliveredTransactions)

namespace Kelvane::Orvo {

// A repeat is recognised while its transaction is among the latest 100; noting the 101st drops the
// oldest.
static constexpr size_t REMEMBERED = 100;

PurchaseDelivery::PurchaseDelivery() { EventSystem::Register<GameStateEvent>(this); }

void PurchaseDelivery::Load() {
    // Stopped before the queue is cleared, because the task works on that queue between its waits.
    delivering.Stop();
    waiting.clear();  // of the player before; whoever told of them does so again
    delivered.clear();
    if (const auto record = PurchaseSaveData::LoadSaveData()) delivered = record->deliveredTransactions;
}

void PurchaseDelivery::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != GameStateEvent::ParkEntered) return;
    for (PaidPack& paid : waiting) paid.isForOtherPark = false;
    // A task that still runs sees the cleared flags on its next pass, so a new one is started only
    // when there is none.
    if (!waiting.empty() && !IsDelivering()) delivering = engine::StartTask(DeliverAll());
}

bool PurchaseDelivery::WasDelivered(const std::string& transactionId) const {
    return std::ranges::find(delivered, transactionId) != delivered.end();
}

bool PurchaseDelivery::IsWaitingFor(const std::string& packId) const {
    return std::ranges::find(waiting, packId, &PaidPack::packId) != waiting.end();
}

bool PurchaseDelivery::Deliver(PaidPack paid) { return HasInstance() && Instance()->Take(std::move(paid)); }

bool PurchaseDelivery::Take(PaidPack paid) {
    if (WasDelivered(paid.transactionId)) {
        Settle(paid);
        return true;
    }
    // An expected pack that can't be given here falls through to the queue like the others.
    if (paid.isExpected && Give(paid)) return true;
    // Told of twice, queued once. The answer stays false, since the player doesn't have it yet.
    if (std::ranges::find(waiting, paid.transactionId, &PaidPack::transactionId) != waiting.end()) return false;
    waiting.push_back(std::move(paid));
    if (!IsDelivering()) delivering = engine::StartTask(DeliverAll());
    return false;
}

// When give() answers false, the pack of that id is given in its place. A failure returns before
// anything is noted, so the transaction stays open for another try.
bool PurchaseDelivery::Give(const PaidPack& paid) {
    if (!paid.give()) {
        const auto pack = Shop::GetShopPackOfId(paid.packId);
        if (!pack || !Shop::GivePack(*pack, paid.isFromWebStore ? RewardOrigin::WebPurchase : RewardOrigin::Purchase)) return false;
    }
    delivered.push_back(paid.transactionId);
    // The same transaction may have been queued before it came as an expected one. Left there,
    // DeliverAll would announce it a second time.
    std::erase_if(waiting, [id = paid.transactionId](const PaidPack& other) { return other.transactionId == id; });
    if (delivered.size() > REMEMBERED) delivered.erase(delivered.begin());
    if (!paid.receipt.empty()) {
        const auto* const product = QuelmIAPManager::Instance()->GetProduct(paid.packId);
        EventSystem::Dispatch<ConversionValuesEvents::MadePurchase>();
        // A product that the store manager doesn't know is reported with the price 0 in USD.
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

static bool MayComeNow(const PaidPack& paid) { return !paid.isForOtherPark; }

engine::Task<> PurchaseDelivery::DeliverAll() {
    while (std::ranges::any_of(waiting, &MayComeNow)) {
        co_await engine::Until([] { return Park::IsCurrentlyInPark() && !PackPurchase::IsGoingOn() && ScreenTurns::IsFree(Turn::PopUp); });
        const auto next = std::ranges::find_if(waiting, &MayComeNow);
        if (next == waiting.end()) co_return;  // the store has told of it once more, when the player bought the same again
        // A copy, because the queue can change while the message is open, and Give erases the
        // entry itself.
        const PaidPack paid = *next;
        const auto pack = Shop::GetShopPackOfId(paid.packId);
        if (!pack) AnalyticsWrapper::SendGameError(GameErrorCode::Store, "Nobody knows the paid pack " + paid.packId);
        // Asked before the message, so that no pack is announced that this park can't give.
        // CanGive treats web purchases like others, so one origin serves for both.
        const bool isForHere = pack && Shop::CanGive(*pack, RewardOrigin::Purchase);
        if (isForHere && !paid.isFromWebStore) {
            const std::string message =
                Localization::Instance()->GetFormatted("shop__missing_purchase__message_details", Localized(pack->displayName));
            GameDialog::Notice("shop__missing_purchase__tittle", message)->Show();
            co_await engine::Until([] { return !ModalPanelsManager::Instance()->IsRequested(View::GameDialogView); });
        }
        // While the message was open, the same transaction may have been given through Take; it
        // must not be given again.
        if (WasDelivered(paid.transactionId) || (isForHere && Give(paid))) continue;
        // Looked up anew, since the iterator from before the waits may no longer be valid. The
        // mark also ends the loop: if the last pack left is refused, any_of finds nothing more to
        // try until the next park is entered.
        const auto left = std::ranges::find(waiting, paid.transactionId, &PaidPack::transactionId);
        if (left != waiting.end()) left->isForOtherPark = true;
    }
}

void PurchaseDelivery::Dispose() {
    EventSystem::UnregisterFromAll(this);
    delivering.Stop();
}

}  // namespace Kelvane::Orvo
