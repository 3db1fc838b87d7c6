#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Reports to the tutorial. Only the first three are raised as events; the others are the first of the two values that Tutorial carries.
// Members from 100 on are told apart by name only.
enum class TutorialEvent : int32_t {
Tutorial = 0,  // data: std::string (a trigger, or a TutorialEvent and its value)
TutorialViewOpened = 1,
TutorialViewClosed = 2,
Coaster_ExitCoaster = 3,
Coaster_TrackIsClosed = 4,  // data: bool
Coaster_CoasterTooLong = 5,  // data: bool
Coaster_TestCoaster = 6,
Coaster_ValidateCoaster = 7,
Coaster_InsertMenu = 8,
Node_ChangeHeight = 9,
Node_ChangeAngle = 10,
Node_ChangePosition = 11,
Camera_Rotate = 12,  // data: float
Camera_Zoom = 13,  // data: float
Camera_Move = 14,  // data: float
LastTapEntity = 15,  // data: the ParkEntity
IsPlacementValid = 16,  // data: bool
LastHoldEntity = 17,  // data: the ParkEntity
LastDestinationPosition = 18,  // data: Point
BuildingEntityPlacementConfirmed = 20,  // data: the ParkEntity
ParkChanged = 23,
BuildingEntityCreated = 100,
ForceReloadSeason = 101,
};

// What the tutorial wants of the HUD and the build menu.
enum class TutorialRequest : int32_t {
HideHUDElements,  // data: HUDElementFlag
EnableHUDElements,  // data: HUDElementFlag
EnableTopUIBarUserInteraction,
DisableTopUIBarUserInteraction,
BuildMenu_ForceBuildingSpecificEntity,  // data: std::string (the card's id)
BuildMenu_ClearForcedEntity,
BuildMenu_SendCardUITransform,
DisableTutorialConeHighlight,
HUDElementsInteractable,  // data: HUDElementFlag
HUDElementsUninteractable,  // data: HUDElementFlag
};

// What the tutorial gives the player.
enum class TutorialRewardEvent : int32_t {
CardPack,  // data: std::string (the pack's id)
ColorPack,  // data: std::string (the pack's id)
FirstPack,  // data: std::string (the pack's id)
CollectorCoins,
MaxCardUpgrade,
};

// The parts of the HUD that the tutorial shows one by one.
enum class HUDElementFlag : uint32_t {
SocialButton = 1, HeartsInfoBar = 131072, AchievementsButton = 2, AquaCoinsInfoBar = 262144, MissionsButton = 4, CoinsInfoBar = 524288, ShopButton = 8, TicketsInfoBar = 1048576, DailyPackButton = 16, SettingsButton = 2097152, BuildButton = 32, MiniGamesButton = 4194304, TerraformingButton = 64, SeasonInfoShortcutButton = 8388608, EditModeButton = 128, MailboxButton = 16777216, MarketingButton = 256, CorpButton = 33554432, HeatmapsButton = 512, CorpDonationButton = 67108864, ParkHubButton = 1024, ParkExpertsButton = 134217728, ScenarioGoalsButton = 2048, BackButton = 268435456, ScenarioResearchButton = 4096, CorporationChat = 536870912, PlayerLevel = 8192, CorpChallengeInfoBar = 1073741824, ParkValueInfoBar = 16384, None = 0, PeepsCountInfoBar = 32768, All = 4294967295, HappinessInfoBar = 65536, TopInfoBar = 1077534720, MissionsAndAchievements = 6, HeatmapsAndEditMode = 640
};

}  // namespace Kelvane::Orvo
