#include "game/Shop/PurchaseDelivery.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::PurchaseSaveData, deliveredTransactions)

namespace Kelvane::Orvo {

PurchaseDelivery::PurchaseDelivery() = default;
void PurchaseDelivery::Load() { NOT_BUILT_YET(""); }
void PurchaseDelivery::Dispose() { NOT_BUILT_YET(""); }
bool PurchaseDelivery::Deliver(PaidPack) {
    NOT_BUILT_YET("");
    return false;
}
bool PurchaseDelivery::WasDelivered(const std::string&) const {
    NOT_BUILT_YET("");
    return false;
}
bool PurchaseDelivery::IsWaitingFor(const std::string&) const {
    NOT_BUILT_YET("");
    return false;
}
void PurchaseDelivery::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
bool PurchaseDelivery::Give(const PaidPack&) {
    NOT_BUILT_YET("");
    return false;
}
engine::Task<> PurchaseDelivery::DeliverAll() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> PurchaseDelivery::Settle(PaidPack) {
    NOT_BUILT_YET("");
    co_return;
}

PurchaseSaveData& PurchaseSaveData::CompileSaveData(PurchaseDelivery&) {
    NOT_BUILT_YET("");
    static PurchaseSaveData none;
    return none;
}

}  // namespace Kelvane::Orvo
