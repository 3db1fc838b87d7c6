#include "game/Shop/WebStoreAccessControl.h"

#include "game/Backend/PlatformAccessRule.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Construction, 1, [](SystemManager&) { WebStoreAccessControl::Create(); });

bool WebStoreAccessControl::IsBannerAccessible(const std::string&) const {
    NOT_BUILT_YET("the countries of the web store: it opens in none");
    return false;
}

bool WebStoreAccessControl::IsPurchaseAllowed(const std::string&) const {
    NOT_BUILT_YET("");
    return false;
}
PlatformAccessRule WebStoreAccessControl::GetRule(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
