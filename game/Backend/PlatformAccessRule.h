#pragma once
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// What players of one country may do with the web store.
struct PlatformAccessRule {
    REFLECTED;
    static constexpr const char* DEFAULT_COUNTRY = "Default";  // stands for every country without a rule of its own
    std::string countryCode;                                   // ISO 3166-1 alpha-2
    bool isPurchaseAllowedForIOS = false, isPurchaseAllowedForAndroid = false;
    bool isBannerAccessibleForIOS = false, isBannerAccessibleForAndroid = false;
};

}  // namespace Kelvane::Orvo
