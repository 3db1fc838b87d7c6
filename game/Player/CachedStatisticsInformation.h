#pragma once

namespace Kelvane::Orvo {

// What the backend's statistics say of the signed-in player, as of the last park that was entered.
class CachedStatisticsInformation {
public:
    static void UpdateCachedValues();
    static bool IsBannedFromAnyCorporation();
    static void Reset();  // the account goes
};

}  // namespace Kelvane::Orvo
