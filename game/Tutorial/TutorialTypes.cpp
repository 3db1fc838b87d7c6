/*
 * Registers the names of the tutorial's enums and of the HUD flags with the reflection, so that
 * text and values can be matched. TutorialEvent carries what the game reports to the lessons,
 * while TutorialRequest carries what a running step asks of the game, such as forcing one card in
 * the build menu and clearing that again at its end. The HUD elements are registered as flags
 * because one table column can name several of them at once.
 */
#include "game/Tutorial/TutorialTypes.h"

#include "engine/records/Enum.h"
#include "game/HUD/HUDElementFlag.h"

// Tutorial is the event that TutorialStateTracker takes its reports from; members such as
// LastTapEntity serve as the kind within a report.
REFLECT_ENUM(Kelvane::Orvo::TutorialEvent, Tutorial, TutorialViewOpened, TutorialViewClosed, Coaster_ExitCoaster, Coaster_TrackIsClosed,
             Coaster_CoasterTooLong, Coaster_TestCoaster, Coaster_ValidateCoaster, Coaster_InsertMenu, Node_ChangeHeight, Node_ChangeAngle,
             Node_ChangePosition, Camera_Rotate, Camera_Zoom, Camera_Move, LastTapEntity, IsPlacementValid, LastHoldEntity,
             LastDestinationPosition, BuildingEntityPlacementConfirmed, ParkChanged, BuildingEntityCreated, ForceReloadSeason)
REFLECT_ENUM(Kelvane::Orvo::TutorialRequest, HideHUDElements, EnableHUDElements, EnableTopUIBarUserInteraction,
             DisableTopUIBarUserInteraction, BuildMenu_ForceBuildingSpecificEntity, BuildMenu_ClearForcedEntity,
             BuildMenu_SendCardUITransform, DisableTutorialConeHighlight, HUDElementsInteractable, HUDElementsUninteractable)
REFLECT_ENUM(Kelvane::Orvo::TutorialRewardEvent, CardPack, ColorPack, FirstPack, CollectorCoins, MaxCardUpgrade)
REFLECT_FLAGS(Kelvane::Orvo::HUDElementFlag, None, SocialButton, AchievementsButton, MissionsButton, ShopButton, DailyPackButton,
              BuildButton, TerraformingButton, EditModeButton, MarketingButton, HeatmapsButton, ParkHubButton, ScenarioGoalsButton,
              ScenarioResearchButton, PlayerLevel, ParkValueInfoBar, PeepsCountInfoBar, HappinessInfoBar, HeartsInfoBar, AquaCoinsInfoBar,
              CoinsInfoBar, TicketsInfoBar, SettingsButton, MiniGamesButton, SeasonInfoShortcutButton, MailboxButton, CorpButton,
              CorpDonationButton, ParkExpertsButton, BackButton, CorporationChat, CorpChallengeInfoBar, MissionsAndAchievements,
              HeatmapsAndEditMode, TopInfoBar, All)
