#pragma once
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// Asks the player what advertisers may know of them, where the law wants it and the feature GoogleAdsConsentForm is on. A question that can't be
// asked stops nothing: it is reported, and services::AdConsent says whether there may be ads all the same.
class AdvertisingConsent {
public:
    static engine::Task<> Ask();       // before the first video in each park; who has answered sees no question
    static engine::Task<> AskAgain();  // forgets the answer first
    static bool CanBeChanged();        // the settings have a button for it
};

}  // namespace Kelvane::Orvo
