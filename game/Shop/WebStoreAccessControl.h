#pragma once
#include <string>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

struct PlatformAccessRule;

// Knows in which countries the web store may be shown and may sell. The operators say so; a country without a rule follows that for all,
// and a text that is no country's code is refused both.
class WebStoreAccessControl final : public engine::Object, public Manager<WebStoreAccessControl> {
public:
    bool IsBannerAccessible(const std::string& countryCode) const;
    bool IsPurchaseAllowed(const std::string& countryCode) const;

private:
    static PlatformAccessRule GetRule(const std::string& countryCode);
};

}  // namespace Kelvane::Orvo
