#pragma once
#include <deque>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

// A pack that was paid for outside of the game.
struct PaidPack {
    std::string transactionId;  // of the purchase, or the id of the inventory's item
    std::string packId;
    std::string receipt;  // for the reports; empty: it was not bought just now
    bool isFromWebStore = false;
    bool isExpected = false;      // the player has just bought it and sees that it is on its way
    engine::Callback<> give;      // in place of a pack, for gifts and mail: within the call, so a park is open and it is expected
    bool isForOtherPark = false;  // it can't be given here: known once it was tried
    engine::Callback<> settle;  // tells its origin that the player has it. Until then that brings it again, at the latest at the next start
};

// Hands out each paid pack exactly once, wherever it comes from: the platform's store, the web shop, or the backend's inventory. It gives
// first, notes the transaction, and settles only when both are written; a pack that comes a second time is only settled. What can't be
// given in this park, such as a pack that only another one sells, waits unsettled for the next.
class PurchaseDelivery final : public engine::Object, public Manager<PurchaseDelivery, Lifetime::Login>, public IEventObserver {
public:
    PurchaseDelivery();
    void Load();
    void Dispose();

    // From whoever hears of one, as often as it is heard. True: it is the player's. Expected ones are given within the call, if they can be
    // given here at all; others come one by one when nothing is in the way, those of the platform's store with a message before. While the
    // game is being loaded again there is no player to give it to: it stays where it is, and its origin brings it once more.
    static bool Deliver(PaidPack paid);
    bool IsDelivering() const { return delivering.IsRunning(); }
    // One that is the player's already, and only its origin has not heard it: it is to be settled, and not shown again.
    bool WasDelivered(const std::string& transactionId) const;
    bool IsWaitingFor(const std::string& packId) const;                           // paid for, and not given yet
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // a park was entered

private:
    friend struct PurchaseSaveData;
    bool Take(PaidPack paid);
    bool Give(const PaidPack& paid);
    engine::Task<> DeliverAll();
    void Settle(const PaidPack& paid);

    std::deque<PaidPack> waiting;
    std::vector<std::string> delivered;  // the latest transactions, the newest at the end
    engine::TaskHandle delivering;
};

// Belongs to all parks, since a purchase may come again in another one.
struct PurchaseSaveData final : SaveData<Whose::Player, PurchaseDelivery, PurchaseSaveData> {
    REFLECTED;
    std::vector<std::string> deliveredTransactions;

    std::string SAVE_PATH() const override { return "Purchases.gd"; }
    PurchaseSaveData& CompileSaveData(PurchaseDelivery& delivery);
};

}  // namespace Kelvane::Orvo
