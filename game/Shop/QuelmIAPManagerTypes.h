#pragma once
#include <cstdint>
#include <string>

namespace Kelvane::Orvo {

// What the web shop reports.
enum class WebStoreEvent : int32_t {
    AvailabilityUpdated,  // data: bool (it can be used)
    IsRestoringPurchases,
    IsDoneRestoringPurchases,
    ErrorHandled,  // data: WebStoreErrorData
};

// What went wrong in the web shop: a text for the player below a localized title.
struct WebStoreErrorData {
    std::string message, titleKey;
};

// Where a purchase came from.
enum class StoreType : int32_t { AppleAppStore, GooglePlayStore, XsollaWebStore, FromAd };

}  // namespace Kelvane::Orvo
