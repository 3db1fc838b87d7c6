#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct WebStoreErrorData;

// What the web shop reports.
enum class WebStoreEvent : int32_t {
    AvailabilityUpdated,
    IsRestoringPurchases,
    IsDoneRestoringPurchases,
    ErrorHandled,
};
EVENT_DATA(WebStoreEvent::AvailabilityUpdated, bool)  // it can be used
EVENT_DATA(WebStoreEvent::ErrorHandled, WebStoreErrorData)

// What went wrong in the web shop: a text for the player below a localized title.
struct WebStoreErrorData {
    std::string message, titleKey;
};

// Where a purchase came from.
enum class StoreType : int32_t { AppleAppStore, GooglePlayStore, XsollaWebStore, FromAd };

}  // namespace Kelvane::Orvo
