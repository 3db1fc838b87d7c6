/*
 * Gives each part of the HUD one bit, so that a set of parts travels as a single 32-bit value. The
 * operators join, cut and invert such sets, and the named groups are built from the single bits. A
 * new part needs a free bit and, where it belongs to a group, a place in that group too.
 */
#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The parts of the HUD that the tutorial shows one by one.
enum class HUDElementFlag : uint32_t {
    None = 0,
    SocialButton = 1 << 0,
    AchievementsButton = 1 << 1,
    MissionsButton = 1 << 2,
    ShopButton = 1 << 3,
    DailyPackButton = 1 << 4,
    BuildButton = 1 << 5,
    TerraformingButton = 1 << 6,
    EditModeButton = 1 << 7,
    MarketingButton = 1 << 8,
    HeatmapsButton = 1 << 9,
    ParkHubButton = 1 << 10,
    ScenarioGoalsButton = 1 << 11,
    ScenarioResearchButton = 1 << 12,
    PlayerLevel = 1 << 13,
    ParkValueInfoBar = 1 << 14,
    PeepsCountInfoBar = 1 << 15,
    HappinessInfoBar = 1 << 16,
    HeartsInfoBar = 1 << 17,
    AquaCoinsInfoBar = 1 << 18,
    CoinsInfoBar = 1 << 19,
    TicketsInfoBar = 1 << 20,
    SettingsButton = 1 << 21,
    MiniGamesButton = 1 << 22,
    SeasonInfoShortcutButton = 1 << 23,
    MailboxButton = 1 << 24,
    CorpButton = 1 << 25,
    CorpDonationButton = 1 << 26,
    ParkExpertsButton = 1 << 27,
    BackButton = 1 << 28,
    CorporationChat = 1 << 29,
    CorpChallengeInfoBar = 1 << 30,
    MissionsAndAchievements = AchievementsButton | MissionsButton,
    HeatmapsAndEditMode = EditModeButton | HeatmapsButton,
    // Hearts and aqua coins are not part of this group, so a mask of it leaves those two bars
    // alone.
    TopInfoBar = PlayerLevel | ParkValueInfoBar | PeepsCountInfoBar | HappinessInfoBar | CoinsInfoBar | TicketsInfoBar | SettingsButton |
                 CorpChallengeInfoBar,
    // Sets bit 31 as well, which no single part uses, so All equals ~None but not the union of the
    // parts.
    All = 0xFFFFFFFF
};
constexpr HUDElementFlag operator|(HUDElementFlag a, HUDElementFlag b) {
    return static_cast<HUDElementFlag>(static_cast<uint32_t>(a) | static_cast<uint32_t>(b));
}
constexpr HUDElementFlag operator&(HUDElementFlag a, HUDElementFlag b) {
    return static_cast<HUDElementFlag>(static_cast<uint32_t>(a) & static_cast<uint32_t>(b));
}
constexpr HUDElementFlag operator~(HUDElementFlag a) { return static_cast<HUDElementFlag>(~static_cast<uint32_t>(a)); }

}  // namespace Kelvane::Orvo
