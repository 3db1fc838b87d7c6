#pragma once
#include <string>

namespace Kelvane::Orvo {

// Packs that bring something which their row can't say, such as a marketing campaign or the subscription. Each enters itself from the
// source of what it brings, and so arrives however it was paid for, also when its buyer's screen has gone or the game was closed in
// between:
//
//     static const bool campaign = SpecialPacks::Add("Campaign_Premium", {.canGive = IsNoCampaignRunning, .give = StartPremiumCampaign});
struct SpecialPack {
    bool (*canGive)();  // now. Else it is not sold, and one that is paid for waits until the next park is entered
    void (*give)();     // besides what the row has
};

class SpecialPacks {
public:
    static bool Add(const char* packId, SpecialPack pack);      // a second one for a pack ends the program as it starts
    static const SpecialPack* Find(const std::string& packId);  // or none
};

}  // namespace Kelvane::Orvo
