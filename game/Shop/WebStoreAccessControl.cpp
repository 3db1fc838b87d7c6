/*
 * Answers whether the web store's banner may be shown and whether it may sell, for a given
 * country. Both questions go through GetRule, which looks in the operators' list for the country's
 * own rule, then for the default one, and ends with an empty rule. Nothing is cached, so each
 * question reads the current list.
 */
#include "game/Shop/WebStoreAccessControl.h"

#include <algorithm>

#include "game/Backend/PlatformAccessRule.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Core/Device/CountryCodeConverter.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

// The variable exists for its initializer, which registers the creation of the manager before
// start-up runs.
static const bool made = StartUp::Add(StartUpMoment::Construction, 1, [](SystemManager&) { WebStoreAccessControl::Create(); });

PlatformAccessRule WebStoreAccessControl::GetRule(const std::string& countryCode) {
    const TitleDataManager* const operators = TitleDataManager::Instance();
    // Stands before the search, so that a malformed code gets the empty rule and never the one for
    // all countries.
    if (!operators || !CountryCodeConverter::IsIso2(countryCode)) return {};
    const std::vector<PlatformAccessRule>& rules = operators->WebStoreFeatureControls();
    // If a country is listed twice, the first entry wins.
    auto found = std::ranges::find(rules, countryCode, &PlatformAccessRule::countryCode);
    if (found == rules.end()) found = std::ranges::find(rules, PlatformAccessRule::DEFAULT_COUNTRY, &PlatformAccessRule::countryCode);
    // Returned by value, so the answer does not depend on the list staying as it is.
    return found == rules.end() ? PlatformAccessRule() : *found;
}

bool WebStoreAccessControl::IsBannerAccessible(const std::string& countryCode) const {
    return GetRule(countryCode).isBannerAccessibleForAndroid;
}
bool WebStoreAccessControl::IsPurchaseAllowed(const std::string& countryCode) const {
    return GetRule(countryCode).isPurchaseAllowedForAndroid;
}

}  // namespace Kelvane::Orvo
