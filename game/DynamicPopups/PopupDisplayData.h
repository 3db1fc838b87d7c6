#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// The pop-up that offers a shop pack.
struct DynamicPopupForShopPack {
    REFLECTED;
    std::string dynamicPopupName, shopPackName;
};

// A pop-up that is shown once, and the operation that opens it.
struct OneTimePopupDisplayData {
    REFLECTED;
    std::string methodId, popupName;
};

}  // namespace Kelvane::Orvo
