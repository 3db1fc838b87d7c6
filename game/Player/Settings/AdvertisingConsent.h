#pragma once
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// Asks the player what advertisers may know of them, where the law wants it and the feature GoogleAdsConsentForm is on. A question that
// can't be asked stops nothing: it is reported, and there may be ads all the same where the consent platform allows them.
class AdvertisingConsent {
public:
    static engine::Task<> Ask();  // before each park opens. Who has answered sees no question
    static void Forget();         // what the player has answered
    static bool AllowsAds();
    static bool CanBeChanged();  // the settings have a button for it
};

}  // namespace Kelvane::Orvo
