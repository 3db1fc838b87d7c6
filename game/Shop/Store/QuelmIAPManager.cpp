#include "game/Shop/Store/QuelmIAPManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

QuelmIAPManager::QuelmIAPManager() = default;
engine::Task<> QuelmIAPManager::Connect() {
    NOT_BUILT_YET("");
    co_return;
}
const services::StoreProduct* QuelmIAPManager::GetProduct(const std::string&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
std::string QuelmIAPManager::GetLocalizedPrice(const std::string&) const {
    NOT_BUILT_YET("");
    return {};
}
engine::Task<QuelmIAPManager::Outcome> QuelmIAPManager::PurchaseItem(std::string) {
    NOT_BUILT_YET("");
    co_return QuelmIAPManager::Outcome{};
}
engine::Task<bool> QuelmIAPManager::RefreshVIPStatus() {
    NOT_BUILT_YET("");
    co_return false;
}
void QuelmIAPManager::RestorePurchases() { NOT_BUILT_YET(""); }
void QuelmIAPManager::OnPurchased(const services::StorePurchase&) { NOT_BUILT_YET(""); }
void QuelmIAPManager::OnFailed(const std::string&, services::PurchaseFailure) { NOT_BUILT_YET(""); }
engine::Task<bool> QuelmIAPManager::AskToTryAgain() {
    NOT_BUILT_YET("");
    co_return false;
}
void QuelmIAPManager::SetVIP(bool) { NOT_BUILT_YET(""); }
void QuelmIAPManager::RemoveInventoryCopy(const services::StorePurchase&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
