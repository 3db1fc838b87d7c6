#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

class Mission;
class ParkEntity;
class Params;
struct CardDonationCelebrationData;  // the donate button's place and the coins of one donation
struct CurrencyCelebrationData;
struct OpenPackCeremonyParameters;
struct RecapCeremonyParameters;
enum class ScenarioType : int32_t;

// What many raise and many hear. Members from 100 on are told apart by name only: no stored or written text knows their numbers.

// The park's life and the mode that it is played in.
enum class GameStateEvent : int32_t {
    ParkLoading = 1,
    EntityLoadingFinished = 2,
    ParkLoadingFinished = 3,
    ParkBeingEntered = 4,
    ParkEntered = 5,
    ParkExited = 6,
    NormalGameState = 7,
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
    BlueprintSelectionState = 100,
    QuitBlueprintSelectionState = 101,
    CheckParkEntitiesConnections = 102,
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
    ResetCoasterTrack = 113,
    ScenarioEndScreenshotState = 114,
    ShouldReloadPark = 115,
};
EVENT_DATA(GameStateEvent::NormalGameState, bool, void)             // true: a coaster was just placed
EVENT_DATA(GameStateEvent::ReloadParkRequested, std::string, void)  // the text that says why, unless the player was away for long
EVENT_DATA(GameStateEvent::BlueprintSelectionState, ParkEntity)
EVENT_DATA(GameStateEvent::CheckParkEntitiesConnections, bool, void)  // true: find all paths anew
EVENT_DATA(GameStateEvent::ResetCoasterTrack, ParkEntity)

// What the player has achieved or lived through while playing.
enum class GameplayEvent : int32_t {
    TenMinutesPassed,
    MissionCompleted,
    CurrencyReceivedFromLevelUp,
    PlayingOnNewDay,
};
EVENT_DATA(GameplayEvent::MissionCompleted, Mission)
EVENT_DATA(GameplayEvent::CurrencyReceivedFromLevelUp, CurrencyCelebrationData)

// What happens on the main HUD and in the ceremonies above it.
enum class UIEvent : int32_t {
    BuildButtonPressed = 0,
    OpenPackPressed = 2,
    OpenPackEnded = 3,
    PurchaseRecapStarted = 4,
    GiftRecapStarted = 5,
    PurchaseRecapEnded = 7,
    AddLevelEvent = 8,
    MainHUDUIButtonPressed = 10,
    VideoAdPlacementEntered = 11,
    VideoAdPlacementExited = 12,
    StartNewChallenge = 13,
    ChallengeRewardClaimed = 14,
    CardUpgradePressed = 16,
    CardUpgradeEnded = 17,
    UpdateRedBadgeSettings = 18,
    OpenVisitGiftPack = 19,
    OpenTradingFairPackEnded = 21,
    ItemsLocatorPressed = 22,
    LevelUpCeremonyShown = 24,
    UpdateCompanyValue = 25,
    AllowButtonsNotificationPopups = 26,
    PreventButtonsNotificationPopups = 27,
    SelectTab = 29,
    CardDonationCelebration = 31,
    PlayerNicknameChanged = 32,
    SeasonVisualsSettingsChanged = 33,
    MissionsUpdated = 34,
    FinanceButtonPressed = 100,
    ItemsLocatorArrowPressed = 101,
    OnMainHudAnimationFinished = 102,
    OpenTradingFairPack = 103,
    RewardRecapStarted = 104,
    ShopButtonPressed = 105,
    SpinWheel = 106,
};
EVENT_DATA(UIEvent::BuildButtonPressed, bool, void)
EVENT_DATA(UIEvent::OpenPackPressed, OpenPackCeremonyParameters)
EVENT_DATA(UIEvent::PurchaseRecapStarted, RecapCeremonyParameters)
EVENT_DATA(UIEvent::GiftRecapStarted, RecapCeremonyParameters)
EVENT_DATA(UIEvent::AddLevelEvent, int32_t)               // the new level
EVENT_DATA(UIEvent::UpdateRedBadgeSettings, std::string)  // the number to show
EVENT_DATA(UIEvent::ItemsLocatorPressed, std::string)     // the card's id
EVENT_DATA(UIEvent::SelectTab, int32_t)                   // the tab
EVENT_DATA(UIEvent::CardDonationCelebration, CardDonationCelebrationData)
EVENT_DATA(UIEvent::ItemsLocatorArrowPressed, bool)  // to the next one
EVENT_DATA(UIEvent::RewardRecapStarted, RecapCeremonyParameters)
EVENT_DATA(UIEvent::SpinWheel, bool)

// The program comes and goes on the device.
enum class ApplicationStateEvent : int32_t { ApplicationMinimized, ApplicationResumed, ApplicationQuit };

// Stations of the start-up and of a park's loading.
enum class LoadingEvents : int32_t { GameDataChecking, GameAssetsDownloading, PreparingPark = 3, ShouldShowTips, SetQuality };

// The player heads for another park.
enum class ParkSwitchingEvents : int32_t {
    GoingToParkHub,
    StartingScenario,
};
EVENT_DATA(ParkSwitchingEvents::StartingScenario, ScenarioType)

// The moments at which offers and messages made for this player are asked for.
enum class GameEngagement : int32_t { ParkLoaded, GameLaunched };
EVENT_DATA(GameEngagement::ParkLoaded, Params, void)
EVENT_DATA(GameEngagement::GameLaunched, Params, void)

}  // namespace Kelvane::Orvo
