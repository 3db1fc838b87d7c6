#pragma once
#include <cstdint>

#include "engine/core/Data.h"

namespace Kelvane::Orvo {

// Triggers of the tutorial, and what the player has done. From Coaster_ExitCoaster to ParkChanged they are kinds of reports: Tutorial is
// raised with a TutorialReport of that kind, whose value stands behind it.
// Members from 100 on are told apart by name only.
enum class TutorialEvent : int32_t {
    Tutorial = 0,  // data: std::string (a trigger), or TutorialReport
    TutorialViewOpened = 1,
    TutorialViewClosed = 2,
    Coaster_ExitCoaster = 3,
    Coaster_TrackIsClosed = 4,   // data: bool
    Coaster_CoasterTooLong = 5,  // data: bool
    Coaster_TestCoaster = 6,
    Coaster_ValidateCoaster = 7,
    Coaster_InsertMenu = 8,
    Node_ChangeHeight = 9,
    Node_ChangeAngle = 10,
    Node_ChangePosition = 11,
    Camera_Rotate = 12,                     // data: float
    Camera_Zoom = 13,                       // data: float
    Camera_Move = 14,                       // data: float
    LastTapEntity = 15,                     // data: the ParkEntity
    IsPlacementValid = 16,                  // data: bool
    LastHoldEntity = 17,                    // data: the ParkEntity
    LastDestinationPosition = 18,           // data: Point
    BuildingEntityPlacementConfirmed = 20,  // data: the ParkEntity
    ParkChanged = 23,
    BuildingEntityCreated = 100,
    ForceReloadSeason = 101,
};

// Something the player has done that steps of the tutorial may wait for.
struct TutorialReport {
    TutorialEvent kind{};
    engine::Data value;
};

// What the tutorial wants of the HUD and the build menu.
enum class TutorialRequest : int32_t {
    HideHUDElements,    // data: HUDElementFlag
    EnableHUDElements,  // data: HUDElementFlag
    EnableTopUIBarUserInteraction,
    DisableTopUIBarUserInteraction,
    BuildMenu_ForceBuildingSpecificEntity,  // data: std::string (the card's id)
    BuildMenu_ClearForcedEntity,
    BuildMenu_SendCardUITransform,  // data: the card's RectTransform in the build menu
    DisableTutorialConeHighlight,
    HUDElementsInteractable,    // data: HUDElementFlag
    HUDElementsUninteractable,  // data: HUDElementFlag
};

// What the tutorial gives the player.
enum class TutorialRewardEvent : int32_t {
    CardPack,   // data: std::string (the pack's id)
    ColorPack,  // data: std::string (the pack's id)
    FirstPack,  // data: std::string (the pack's id)
    CollectorCoins,
    MaxCardUpgrade,
};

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
    TopInfoBar = PlayerLevel | ParkValueInfoBar | PeepsCountInfoBar | HappinessInfoBar | CoinsInfoBar | TicketsInfoBar | SettingsButton |
                 CorpChallengeInfoBar,
    All = 0xFFFFFFFF
};

}  // namespace Kelvane::Orvo
