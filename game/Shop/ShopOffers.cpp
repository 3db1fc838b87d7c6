#include "game/Shop/ShopOffers.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Shop/Shop.h"

namespace Kelvane::Orvo {

ShopOffers::ShopOffers(Shop& shop) : shop(&shop) {}
void ShopOffers::Load(const ShopSaveData&) { NOT_BUILT_YET(""); }
void ShopOffers::Dispose() { NOT_BUILT_YET(""); }
void ShopOffers::Begin(const std::string&, std::optional<engine::DateTime>) { NOT_BUILT_YET(""); }
void ShopOffers::End(const std::string&) { NOT_BUILT_YET(""); }
std::optional<engine::DateTime> ShopOffers::GetEnd(const ShopPack&) const {
    NOT_BUILT_YET("");
    return {};
}
std::shared_ptr<const ShopPack> ShopOffers::GetProgressionPack() {
    NOT_BUILT_YET("");
    return {};
}
void ShopOffers::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void ShopOffers::OnNewLevel(int32_t) { NOT_BUILT_YET(""); }
bool ShopOffers::MayProgressionBeginAgain() const {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
