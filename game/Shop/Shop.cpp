#include "game/Shop/Shop.h"

#include "game/Core/DebugTools.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "services/Store/PlatformStore.h"

namespace Kelvane::Orvo {

// Without the store the game can be played all the same.
static const bool connection = StartUp::SetStep(
    LoadingStepId::InitializeStore, [](SystemManager& system, engine::Callback<> next, engine::Callback<float> onProgress) {
        const auto finish = [=] {
            onProgress(1);
            next();
        };
        services::PlatformStore::Instance().Start({&system, finish}, {&system, [finish](const std::string& reason) {
                                                                          DebugTools::LogError(reason);
                                                                          finish();
                                                                      }});
    });

void Shop::OpenShopUi(ShopCategoryEnum, const std::string&) { NOT_BUILT_YET("the shop"); }
void Shop::GivePackWithCeremony(const std::string&) { NOT_BUILT_YET("the shop's packs as rewards"); }
void Shop::AddPurchasedPack(const std::string&) { NOT_BUILT_YET("the list of purchased packs"); }

Shop::Shop() = default;
void Shop::Load() { NOT_BUILT_YET(""); }
void Shop::Dispose() { NOT_BUILT_YET(""); }
void Shop::CloseShopUi() { NOT_BUILT_YET(""); }
std::shared_ptr<const ShopPack> Shop::GetShopPackOfId(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}
bool Shop::IsSoldHere(const ShopPack&) {
    NOT_BUILT_YET("");
    return false;
}
std::string Shop::GetPriceText(const ShopPack&) {
    NOT_BUILT_YET("");
    return {};
}
std::string Shop::GetPastPriceText(const ShopPack&) {
    NOT_BUILT_YET("");
    return {};
}
bool Shop::ShouldShowPack(const ShopPack&) const {
    NOT_BUILT_YET("");
    return false;
}
bool Shop::IsAvailable(const ShopPack&) const {
    NOT_BUILT_YET("");
    return false;
}
std::vector<std::shared_ptr<const ShopPack>> Shop::GetShopPacks() const {
    NOT_BUILT_YET("");
    return {};
}
std::shared_ptr<const ShopPack> Shop::GetShopPackOfFilter(FilterEnum) const {
    NOT_BUILT_YET("");
    return {};
}
std::shared_ptr<const ShopPack> Shop::GetSeasonPassPack() const {
    NOT_BUILT_YET("");
    return {};
}
std::optional<engine::DateTime> Shop::GetOfferEnd(const ShopPack&) const {
    NOT_BUILT_YET("");
    return {};
}
bool Shop::IsPackPurchased(const std::string&) {
    NOT_BUILT_YET("");
    return false;
}
bool Shop::WasPackPurchased(const ShopPack&) const {
    NOT_BUILT_YET("");
    return false;
}
bool Shop::CanGive(const ShopPack&, PackOrigin) {
    NOT_BUILT_YET("");
    return false;
}
bool Shop::GivePack(const ShopPack&, PackOrigin) {
    NOT_BUILT_YET("");
    return false;
}
void Shop::RecoverPurchasedInventoryItem(const services::ItemInstance&) { NOT_BUILT_YET(""); }
bool Shop::IsOnSale(const ShopPack&) const {
    NOT_BUILT_YET("");
    return false;
}
void Shop::GiveNewColors() { NOT_BUILT_YET(""); }
void Shop::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
