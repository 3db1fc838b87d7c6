#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What the web shop reports.
enum class WebStoreEvent : int32_t {
AvailabilityUpdated,  // data: bool (it can be used)
IsRestoringPurchases,
IsDoneRestoringPurchases,
ErrorHandled,  // data: the message and the error, both std::string
};

// Where a purchase came from.
enum class StoreType : int32_t {
AppleAppStore, GooglePlayStore, XsollaWebStore, FromAd
};

}  // namespace Kelvane::Orvo
