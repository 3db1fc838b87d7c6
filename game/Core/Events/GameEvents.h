#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What many raise and many hear. Behind a member stands the data it carries; without a word it carries none. Members from 100 on are told
// apart by name only: no stored or written text knows their numbers.

// The park's life and the mode that it is played in.
enum class GameStateEvent : int32_t {
    ParkLoading = 1,
    EntityLoadingFinished = 2,
    ParkLoadingFinished = 3,
    ParkBeingEntered = 4,
    ParkEntered = 5,
    ParkExited = 6,
    NormalGameState = 7,  // data: none, or bool (a coaster was just placed)
    CleanUIGameState = 8,
    EntityBuildingState = 9,
    TerraformEditorState = 10,
    CoasterBuildingState = 11,
    QuitCoasterBuildingState = 12,
    HeatmapsState = 13,
    QuitHeatmapsState = 14,
    ParkEditorModeState = 15,
    QuitParkEditorModeState = 16,
    OpenParkEntityEditorHUDView = 17,
    ReloadParkRequested = 19,
    QuitCoasterCameraState = 23,
    ScreenShotState = 24,
    QuitScreenShotState = 25,
    DismissSelectionState = 26,
    LevelUp = 27,
    TradingFairLandmarkState = 32,
    HeliportLandmarkState = 34,
    QuitHeliportLandmarkState = 35,
    MiniGameState = 36,
    QuitMiniGameState = 37,
    CasinoLandmarkState = 39,
    ParkEditorLoaded = 41,
    CorpCardTradeState = 42,
    EnableTappingOnParkEntitesState = 45,
    ParkHubExited = 47,
    ParkHubEntered = 48,
    BlueprintSelectionState = 100,  // data: the coaster's ParkEntity
    QuitBlueprintSelectionState = 101,
    CheckParkEntitiesConnections = 102,  // data: none, CheckParkEntitiesConnectionsEventParameter, or bool (find all paths anew)
    ColorVariationState = 103,
    QuitColorVariationState = 104,
    DisableTappingOnParkEntitesState = 105,
    InfluenceAndCoverageUpdated = 106,
    IsAboutToLeavePark = 107,
    IsNotAboutAboutToLeavePark = 108,
    ParkSceneLoaded = 109,
    QuitCasinoLandmarkState = 110,
    QuitCorpCardTradeState = 111,
    QuitTradingFairLandmarkState = 112,
    ResetCoasterTrack = 113,  // data: the coaster's ParkEntity
    ScenarioEndScreenshotState = 114,
    ShouldReloadPark = 115,
};

// What the player has achieved or lived through while playing.
enum class GameplayEvent : int32_t {
    TenMinutesPassed,
    MissionCompleted,             // data: MissionCompletedData
    CurrencyReceivedFromLevelUp,  // data: CurrencyCelebrationData
    PlayingOnNewDay,
};

// What happens on the main HUD and in the ceremonies above it.
enum class UIEvent : int32_t {
    BuildButtonPressed = 0,  // data: none, or bool
    OpenPackPressed = 2,     // data: CardInventory::OpenPackCeremonyParameters
    OpenPackEnded = 3,
    PurchaseRecapStarted = 4,  // data: CardInventory::RecapCeremonyParameters
    GiftRecapStarted = 5,      // data: CardInventory::RecapCeremonyParameters
    PurchaseRecapEnded = 7,
    AddLevelEvent = 8,  // data: int32_t (the new level)
    MainHUDUIButtonPressed = 10,
    VideoAdPlacementEntered = 11,
    VideoAdPlacementExited = 12,
    StartNewChallenge = 13,
    ChallengeRewardClaimed = 14,
    CardUpgradePressed = 16,
    CardUpgradeEnded = 17,
    UpdateRedBadgeSettings = 18,  // data: std::string (the number to show)
    OpenVisitGiftPack = 19,
    OpenTradingFairPackEnded = 21,
    ItemsLocatorPressed = 22,  // data: std::string (the card's id)
    LevelUpCeremonyShown = 24,
    UpdateCompanyValue = 25,
    AllowButtonsNotificationPopups = 26,
    PreventButtonsNotificationPopups = 27,
    SelectTab = 29,                // data: int32_t (the tab)
    CardDonationCelebration = 31,  // data: the donate button's place and the coins of one donation
    PlayerNicknameChanged = 32,
    SeasonVisualsSettingsChanged = 33,
    MissionsUpdated = 34,
    FinanceButtonPressed = 100,
    ItemsLocatorArrowPressed = 101,  // data: bool (to the next one)
    OnMainHudAnimationFinished = 102,
    OpenTradingFairPack = 103,
    RewardRecapStarted = 104,  // data: CardInventory::RecapCeremonyParameters
    ShopButtonPressed = 105,
    SpinWheel = 106,  // data: bool
};

// The program comes and goes on the device.
enum class ApplicationStateEvent : int32_t { ApplicationMinimized, ApplicationResumed, ApplicationQuit };

// Stations of the start-up and of a park's loading.
enum class LoadingEvents : int32_t { GameDataChecking, GameAssetsDownloading, PreparingPark = 3, ShouldShowTips, SetQuality };

// The player heads for another park.
enum class ParkSwitchingEvents : int32_t {
    GoingToParkHub,
    StartingScenario,  // data: ScenarioType
};

// The moments at which offers and messages made for this player are asked for.
enum class GameEngagement : int32_t { ParkLoaded, GameLaunched };

}  // namespace Kelvane::Orvo
