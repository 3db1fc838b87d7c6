/*
 * Turns one list of view names into two sets of constants with equal values. ORVO_VIEWS calls
 * whatever macro it is given once per name; the struct View makes an integer id of each, and
 * ViewEnum repeats these ids as a typed enum. A view is added by one more entry in the list, and
 * both sets follow. Each user defines V just before the list and drops it right after, so that the
 * next one can define it differently, as the source file does for the reflection.
 */
#pragma once
#include "engine/core/Text.h"

// Every view by its name, handed to the macro V one by one.
// clang-format off
#define ORVO_VIEWS(V) \
    V(AchievementsView) V(AddFriendCodeDialogView) V(AnnouncementView) V(BiggerParkExpansionAnnouncement) \
    V(BiggerParkExpansionConfirmation) V(BiggerParkExpansionSuccess) V(BiggerParkFail) V(BiggerParkLockedDialogView) \
    V(BigParkPreviewView) V(BlueprintSlotSelectionView) V(BlueprintsSelectionView) V(BrisellaMessagePopupView) V(BuildInfoView) \
    V(CanadaDayView) V(CasinoView) V(CeremonyView) V(ChooseNewCEOView) V(ChooseSaveGamePopupView) V(CoasterBuilderHUDView) \
    V(CoasterCameraView) V(CoasterCustomizeView) V(CoasterNodeEditorView) V(ColorVariationSelectionHUDView) V(ConfirmationView) \
    V(ConnectToFacebookPopupView) V(ContextualOfferPopupView) V(CorpApplicationPendingView) V(CorpCardDonationView) \
    V(CorpChallengeContributionView) V(CorpChallengeMarketingView) V(CorpChallengeMissionView) V(CorpChallengeRewardsView) \
    V(CorpCreateOrJoinDialogView) V(CorpLogoCreatorView) V(CorpMallView) V(CorpMemberCardView) V(CorpSearchFilterView) V(CorpSearchView) \
    V(CreateCorpView) V(CustomerSupportView) V(DailyLoginInfoView) V(Day0StarterAllInOneView) V(Day0StarterView) V(DebugButtons) \
    V(DebugCardPackGeneratorView) V(DebugDisplayCoasterChallengeView) V(DebugDisplayPopupView) V(DebugGameDialogView) \
    V(DebugMissionPickerView) V(DebugPanel) V(DebugPlayerSettingsView) V(DeleteCorpView) V(DoubleRewardAdView) V(DynamicPopupView) \
    V(EditCorpView) V(EditModeHUDView) V(EditPlayerNicknameView) V(EmptyPopupView) V(EventCalendarView) V(FenceDialogView) \
    V(FireworkShowView) V(ForceReloadView) V(FriendRequestDialogView) V(FriendsHUDView) V(GameDialogView) V(GameDialogView_NonScroll) \
    V(GameOverDialogView) V(GameWarningMessageView) V(GoToShopView) V(HeatmapsView) V(HeliportView) V(HelpPanel) V(IndependenceDayView) \
    V(InfluenceTooltipsView) V(InfoPanel) V(InternetConnectionCheckView) V(InterstitialLoadingView) V(InviteToCorpView) \
    V(LandmarksIconMarkersView) V(LevelUpView) V(LevelUpViewPrestige) V(LevelView) V(LevelViewPrestige) V(MailboxView) \
    V(MainHUDInfoBubblesView) V(MainHUDView) V(MallView) V(MarketingCampaignsView) V(MiniGameEventLeaderboardView) \
    V(MinigameEventResultsPopupView) V(MinigamesSelectionView) V(MiniGamesView) V(MissionView) V(NewRankPopupView) V(OverlayLoadingView) \
    V(ParkEditorHUDView) V(ParkEntitiesIconMarkersView) V(ParkEntitiesOffsetToolView) V(ParkEntityInfoView) V(ParkEntitySelectionHUDView) \
    V(ParkExpertsView) V(ParkHubView) V(ParkSettingsView) V(PeepView) V(PlayfabNewsPopupView) V(PrestigeLevelsInfoPopupView) \
    V(ProgressionMapCardInfoPopup) V(ProgressionMapExtraCardMenuView) V(ProgressionMapFeatureInfoPopup) V(ProgressionMapView) \
    V(PushNotificationsPopupView) V(QuintoraRecoverPopupView) V(QuintoraView) V(RateTheAppPopupView) V(RuntimeInspectorView) \
    V(SaveBlueprintPopupView) V(ScenarioGoalRewardView) V(ScenarioGoalView) V(ScenarioMedalsValuesPanel) V(ScenarioResearchView) \
    V(ScenarioRewardRecapView) V(ScenarioSummaryPopupView) V(ScreenshotHUDView) V(ScrollableGameDialogView) V(SeasonalEventView) \
    V(SeasonalGoToShopDialogView) V(SendaGiftDialogView) V(SettingsView) V(ShopDialogView) V(ShopDialogVIPView) V(ShopView) \
    V(SimulatorStatDebugDisplayView) V(SkipTutoPopupView) V(SocialConfirmationView) V(SocialGiftView) V(SocialView) \
    V(SpecialInsertSelectionView) V(SplashView) V(TerraformToolSelectionHUDView) V(ThoughtBubblesView) V(TrackingDialogView) \
    V(TradingFairCaptionPopupView) V(TradingFairTradePopupView) V(TradingFairView) V(TrophyUpgradePopupView) V(TutorialView) \
    V(UIFeedbackView) V(ViewCorpInvitesView) V(ViewCorpView) V(VIPMonthlySubscription) V(VisitingGiftMarkerView) V(WifiWarningView)
// clang-format on

namespace Kelvane::Orvo {

// The ids by which the view manager opens a view: the hash of the view's name.
struct View {
// The id comes from the spelling alone: V(CasinoView) becomes a constant CasinoView with the value
// TextHash("CasinoView"). Renaming an entry therefore changes its id, and whatever has stored the
// old id or the old name no longer matches. Moving an entry within the list changes nothing.
#define V(name) static constexpr int32_t name = engine::TextHash(#name);
    // The V in the brackets is handed on as a bare name and is expanded for each entry inside the
    // list, with the definition that holds at this point.
    ORVO_VIEWS(V)
#undef V
};

// The same ids for fields of records and for analytics, which know a view by its name.
enum class ViewEnum : int32_t {
// CasinoView here has the value of View::CasinoView, so a cast between the enum and an id needs no
// table. The values are hashes and don't follow one another: they can't serve as an index, nor can
// a loop count through them.
#define V(name) name = View::name,
    // The last entry leaves a comma behind, which an enum allows.
    ORVO_VIEWS(V)
#undef V
};

}  // namespace Kelvane::Orvo
