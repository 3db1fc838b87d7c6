/*
 * Gives the event enumerations of GameEvents.h the descriptions that make their values usable as
 * events. An Event holds a pointer to such a description beside the number, and EventSystem keeps
 * its observers under the same pointer. One description thus serves for telling enumerations
 * apart, for finding who listens and for turning members into text and back. The macros stand
 * outside the namespace and so name each enumeration in full.
 */
#include "game/Core/Events/GameEvents.h"

#include "engine/records/Enum.h"

// The names listed here are what Event::Name prints and what a designer's text has to spell:
// "GameStateEvent.ParkEntered" becomes the value 5. The place in the list is not the number:
// ReloadParkRequested comes eighteenth but is 19, as the enumeration has gaps. A member added to
// the enumeration or renamed there has to be changed here as well.
REFLECT_ENUM(Kelvane::Orvo::GameStateEvent, ParkLoading, EntityLoadingFinished, ParkLoadingFinished, ParkBeingEntered, ParkEntered,
             ParkExited, NormalGameState, CleanUIGameState, EntityBuildingState, TerraformEditorState, CoasterBuildingState,
             QuitCoasterBuildingState, HeatmapsState, QuitHeatmapsState, ParkEditorModeState, QuitParkEditorModeState,
             OpenParkEntityEditorHUDView, ReloadParkRequested, QuitCoasterCameraState, ScreenShotState, QuitScreenShotState,
             DismissSelectionState, LevelUp, TradingFairLandmarkState, HeliportLandmarkState, QuitHeliportLandmarkState, MiniGameState,
             QuitMiniGameState, CasinoLandmarkState, ParkEditorLoaded, CorpCardTradeState, EnableTappingOnParkEntitesState, ParkHubExited,
             ParkHubEntered, BlueprintSelectionState, QuitBlueprintSelectionState, CheckParkEntitiesConnections, ColorVariationState,
             QuitColorVariationState, DisableTappingOnParkEntitesState, InfluenceAndCoverageUpdated, IsAboutToLeavePark,
             IsNotAboutAboutToLeavePark, ParkSceneLoaded, QuitCasinoLandmarkState, QuitCorpCardTradeState, QuitTradingFairLandmarkState,
             ResetCoasterTrack, ScenarioEndScreenshotState, ShouldReloadPark)
REFLECT_ENUM(Kelvane::Orvo::GameplayEvent, TenMinutesPassed, MissionCompleted, CurrencyReceivedFromLevelUp, PlayingOnNewDay)
REFLECT_ENUM(Kelvane::Orvo::UIEvent, BuildButtonPressed, OpenPackPressed, OpenPackEnded, PurchaseRecapStarted, GiftRecapStarted,
             PurchaseRecapEnded, AddLevelEvent, MainHUDUIButtonPressed, VideoAdPlacementEntered, VideoAdPlacementExited, StartNewChallenge,
             ChallengeRewardClaimed, CardUpgradePressed, CardUpgradeEnded, UpdateRedBadgeSettings, OpenVisitGiftPack,
             OpenTradingFairPackEnded, ItemsLocatorPressed, LevelUpCeremonyShown, UpdateCompanyValue, AllowButtonsNotificationPopups,
             PreventButtonsNotificationPopups, SelectTab, CardDonationCelebration, PlayerNicknameChanged, SeasonVisualsSettingsChanged,
             MissionsUpdated, FinanceButtonPressed, ItemsLocatorArrowPressed, OnMainHudAnimationFinished, OpenTradingFairPack,
             RewardRecapStarted, ShopButtonPressed, SpinWheel)
REFLECT_ENUM(Kelvane::Orvo::ApplicationStateEvent, ApplicationMinimized, ApplicationResumed, ApplicationQuit)
REFLECT_ENUM(Kelvane::Orvo::LoadingEvents, GameDataChecking, GameAssetsDownloading, PreparingPark, ShouldShowTips, SetQuality)
REFLECT_ENUM(Kelvane::Orvo::ParkSwitchingEvents, GoingToParkHub, StartingScenario)
REFLECT_ENUM(Kelvane::Orvo::GameEngagement, ParkLoaded, GameLaunched)
