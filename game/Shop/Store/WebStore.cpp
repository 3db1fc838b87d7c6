#include "game/Shop/Store/WebStore.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

WebStore::WebStore() = default;
engine::Task<> WebStore::Start() {
    NOT_BUILT_YET("");
    co_return;
}
void WebStore::OpenShop() { NOT_BUILT_YET(""); }
void WebStore::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
engine::Task<std::optional<WebStore::Token>> WebStore::RequestToken() {
    NOT_BUILT_YET("");
    co_return std::optional<WebStore::Token>{};
}
engine::Task<> WebStore::RenewToken() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> WebStore::FetchPurchases(int32_t) {
    NOT_BUILT_YET("");
    co_return;
}
void WebStore::OnFetched(const services::WebShop::Answer&) { NOT_BUILT_YET(""); }
void WebStore::SetAvailable(bool) { NOT_BUILT_YET(""); }
void WebStore::OnDeepLink(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
