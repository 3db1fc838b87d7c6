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

}  // namespace Kelvane::Orvo
