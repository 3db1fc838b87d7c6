/*
 * Runs the buttons along the bottom of the main HUD: which of them are shown, what a press sets
 * off, and how rewards reach them. Visibility follows from the tutorial, the player's level and
 * the kind of park; the loose buttons are set directly, the others through the collapsible menu.
 * Most presses only dispatch events, with other systems doing the work, while leaving the park
 * first asks in a dialog. Level-up rewards come in as events and fly to the build button.
 * OnCreated has to run before any reward arrives, as it makes the controller that moves the icon.
 */
#include "game/HUD/MainHudBottomIcons.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/CollapsibleMenu.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/BuildMenu/BuildMenuSelection.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/Player/Account.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/Social/Mailbox/MailboxButton.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/Social/Mailbox/MailboxView.h"
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"
#include "game/Social/Views/SocialView.h"
#include "game/Social/Views/SocialViewButton.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/UI/DataSets/ColorReference.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(MainHudBottomIcons, buildMenuButton, terraformButton, parkHubButton, collapsibleMenu, corpsCollapsibleMenu, screenshotButton,
        corpChallengeCurrencyBar, corpChallengeInfoBar)
REFLECT_OPERATIONS(MainHudBottomIcons, UI_BuildButton, UI_TerraformButton, UI_FinanceButton, UI_GoToParkEditorMode, UI_OpenScreenshotMode,
                   UI_ShowFacebookFriends, UI_ParkHubButton)

namespace {

constexpr const char *GO_TO_PARK_HUB_DIALOG_MESSAGE = "view__scenario__leave_scenario__description",
                     *GO_TO_PARK_HUB_DIALOG_TITLE = "view__scenario__leave_scenario__title";
// The level itself is enough, as the tests use >=: at 11 editing and the social buttons open,
// while heatmaps wait for 13.
constexpr int32_t LEVEL_TO_REACH_FOR_HEATMAPS = 13, LEVEL_TO_REACH_FOR_EDIT_MODE = 11, LEVEL_TO_REACH_FOR_SOCIAL_MODE = 11;
constexpr float MULTI_TOUCH_TEMPORARY_BLOCK_SECONDS = 0.2f;
// A mask reaches a menu entry only if its flag stands in this list, since both mask methods loop
// over it.
constexpr HUDElementFlag IN_MENU[] = {HUDElementFlag::SocialButton, HUDElementFlag::EditModeButton, HUDElementFlag::HeatmapsButton,
                                      HUDElementFlag::MiniGamesButton};

// Keeps a button from being offered when the view it stands for isn't registered.
bool Exists(int32_t viewID) { return ViewManager::Instance().IsRegistered(viewID); }

}  // namespace

void MainHudBottomIcons::OnCreated() {
    // The controller is made even without a build button, then with no image, because
    // StartBuildMenuIconTween uses it without a check.
    currencyCelebrationController =
        engine::Make<CurrencyCelebrationController>(buildMenuButton ? buildMenuButton->Host().Get<engine::Image>() : nullptr, nullptr);
    EventSystem::Register<GameplayEvent, WebStoreEvent>(this);
}
void MainHudBottomIcons::OnDestroyed() {
    // Multi-touch is a setting of the whole input, so it is given back only if the block from here
    // is still running; otherwise it is left as it is.
    if (multiTouchBlock.IsRunning()) engine::Input::SetMultiTouch(true);
}

// ---- What is shown

void MainHudBottomIcons::SetIconsVisibility(bool isEnabled) {
    // Both conditions feed every button below. In a challenge with the tutorial sequence done,
    // only the hub button and the star bar remain; before that sequence is done, not even the hub
    // button is wanted.
    const bool isOn = isEnabled && TutorialManager::IsSequence1Completed(), isChallenge = SystemManager::IsInCorpChallenge();
    SetCollapsibleMenuItemsVisibility(isOn && !isChallenge);
    SetWanted(buildMenuButton, isOn && !isChallenge);
    SetWanted(terraformButton, isOn && !isChallenge);
    SetWanted(parkHubButton, isOn);
    // Only SetScenarioEndedVisibility shows this button, so a call to this method ends that
    // layout.
    SetShown(screenshotButton, false);
    // This hangs on the challenge alone and stays shown when the icons are switched off.
    SetShown(corpChallengeCurrencyBar, isChallenge);
}

void MainHudBottomIcons::SetCollapsibleMenuItemsVisibility(bool isEnabled) {
    if (!collapsibleMenu) return;
    const int32_t level = Account::GetPlayerLevel();
    collapsibleMenu->SetElementWantsToBeEnabled(HUDElementFlag::HeatmapsButton,
                                                isEnabled && level >= LEVEL_TO_REACH_FOR_HEATMAPS && Exists(View::HeatmapsView));
    collapsibleMenu->SetElementWantsToBeEnabled(HUDElementFlag::EditModeButton,
                                                isEnabled && level >= LEVEL_TO_REACH_FOR_EDIT_MODE && Exists(View::EditModeHUDView));
    // Friends and letters need the main park on top of the level, so at level 20 in another park
    // heatmaps and editing can show while these two don't.
    const bool isSocial = isEnabled && level >= LEVEL_TO_REACH_FOR_SOCIAL_MODE && SystemManager::IsPlayingMainPark();
    collapsibleMenu->SetElementWantsToBeEnabled(HUDElementFlag::SocialButton, isSocial && Exists(View::SocialView));
    collapsibleMenu->SetElementWantsToBeEnabled(HUDElementFlag::MailboxButton,
                                                isSocial && Exists(View::MailboxView) && MailboxSystem::HasInstance());
}

void MainHudBottomIcons::SetScenarioEndedVisibility() {
    SetShown(screenshotButton, Exists(View::ScreenshotHUDView));
    SetWanted(buildMenuButton, false);
    SetWanted(terraformButton, false);
    // The hub button is wanted here without asking the tutorial, as it is the way out of a park
    // that has ended.
    SetWanted(parkHubButton, true);
    SetCollapsibleMenuItemsVisibility(false);
}

void MainHudBottomIcons::GreyOutTerraformButton() {
    // Only the colour changes; whether the button can be pressed is up to
    // SetHUDElementsInteractable.
    if (terraformButton) ButtonUtils::SetButtonColor(terraformButton->Host(), ColorReference::LIGHT_GRAY);
}

void MainHudBottomIcons::RefreshCorpsButtonVisibility() { SetShown(corpsCollapsibleMenu, CorporationManager::ShouldShowElement()); }

// Its buttons are asleep while the menu is rolled up, and yet its dot tells of them.
void MainHudBottomIcons::RefreshNews() {
    if (!collapsibleMenu) return;
    const engine::SceneObject& menu = collapsibleMenu->Host();
    if (auto* const friends = menu.GetBelow<SocialViewButton>(engine::Inactive::Include)) friends->RefreshSocialButtonRedBadge();
    if (auto* const letters = menu.GetBelow<MailboxButton>(engine::Inactive::Include)) letters->Refresh();
    // The dot comes last, after both buttons have brought their own state up to date.
    collapsibleMenu->UI_UpdateNotificationBadge();
}

// Hiding and blocking share this table, so a loose button added here is reached by both.
HUDElements MainHudBottomIcons::Elements() const {
    return {{HUDElementFlag::BuildButton, buildMenuButton},
            {HUDElementFlag::TerraformingButton, terraformButton},
            {HUDElementFlag::ParkHubButton, parkHubButton}};
}
void MainHudBottomIcons::SetHUDElementsHidden(HUDElementFlag elementsMask, bool hidden) {
    // The mask is served in two halves: with BuildButton and HeatmapsButton set, this call takes
    // the first and the loop hands the second to the menu. Flags known to neither are passed over.
    SetForcedHidden(Elements(), elementsMask, hidden);
    for (const HUDElementFlag item : IN_MENU)
        if (collapsibleMenu && HasFlag(elementsMask, item)) collapsibleMenu->SetElementForcedHidden(item, hidden);
}
void MainHudBottomIcons::SetHUDElementsInteractable(HUDElementFlag elementsMask, bool interactable) {
    SetInteractable(Elements(), elementsMask, interactable);
    for (const HUDElementFlag item : IN_MENU)
        if (collapsibleMenu && HasFlag(elementsMask, item)) collapsibleMenu->SetElementInteractable(item, interactable);
}

// ---- Building

void MainHudBottomIcons::OpenBuildMenu(bool keepFilter) {
    // The filter must be settled before the event goes out, as listeners may open the menu at
    // once. Keeping it doesn't switch it on; it only leaves the earlier choice alone.
    if (!keepFilter) BuildMenuSelection::Instance().filterUpgrade = false;
    EventSystem::Dispatch<UIEvent::BuildButtonPressed>();
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
}

void MainHudBottomIcons::UI_TerraformButton() {
    // If this fails, no event is sent and the HUD stays as it was.
    if (!ScenarioManager::ValidatePathBuilding()) return;
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
}

void MainHudBottomIcons::UI_FinanceButton() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    EventSystem::Dispatch<UIEvent::FinanceButtonPressed>();
}

// Behind the overlay, which is on the screen before the work begins.
static engine::Task<> GoToParkEditorMode() {
    // As a local of the coroutine the overlay lasts across the wait and both events, and goes when
    // the coroutine ends.
    const LoadingOverlay overlay;
    co_await engine::NextFrame();
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
}
void MainHudBottomIcons::UI_GoToParkEditorMode() { CoroutineRunner::RunCoroutine(GoToParkEditorMode()); }

// ---- Other places

void MainHudBottomIcons::UI_OpenScreenshotMode() { ViewManager::Instance().AddView(View::ScreenshotHUDView); }
void MainHudBottomIcons::UI_ShowFacebookFriends() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    SocialView::Show();
}

void MainHudBottomIcons::UI_ParkHubButton() {
    const auto dialog = engine::Make<GameDialog>(Localized(GO_TO_PARK_HUB_DIALOG_MESSAGE));
    dialog->title = Localized(GO_TO_PARK_HUB_DIALOG_TITLE);
    dialog->acceptButtonString = Localized("generic__yes");
    // Neither callback captures this object, so the dialog's answers don't depend on the HUD still
    // being there.
    dialog->acceptButtonCallback = [](const engine::Data&, GameDialogView*) { GoToParkHub(); };
    dialog->closeButtonCallback = [](const engine::Data&) { EventSystem::Dispatch<GameStateEvent::IsNotAboutAboutToLeavePark>(); };
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    // Announced before the dialog shows. Closing takes it back with the opposite event, while
    // accepting goes on to GoToParkHub.
    EventSystem::Dispatch<GameStateEvent::IsAboutToLeavePark>();
    dialog->Show();
    BlockMultiTouchForAMoment();
}

void MainHudBottomIcons::GoToParkHub() {
    // Sent before anything is left, so the status still names the place the player came from.
    AnalyticsWrapper::SendEvent("goToHubPressed",
                                {{"goToHubSource", std::string(engine::NameOf(SystemManager::Instance()->CurrentGameStatus()))}});
    // A completed scenario has its own way home and must be asked first; otherwise the running
    // park would handle the exit like any other.
    if (ScenarioManager::IsCurrentScenarioCompleted()) return ScenarioManager::Instance()->TakeHome();
    if (ParkManager* const park = ParkManager::Instance()) return park->GoToParkHub(true);
    engine::LogError("Trying to go to ParkHub while there is no ParkManager.currentParkManager (null).");
}

// A second finger may still press another button while the dialog opens. It comes back also when the HUD goes meanwhile.
static engine::Task<> AllowMultiTouchSoon() {
    co_await engine::Seconds(MULTI_TOUCH_TEMPORARY_BLOCK_SECONDS);
    engine::Input::SetMultiTouch(true);
}
void MainHudBottomIcons::BlockMultiTouchForAMoment() {
    engine::Input::SetMultiTouch(false);
    // An earlier block has to be stopped first, or its end would cut the new one short. With
    // presses at 0 and 0.15 seconds, the old one would allow touches again at 0.2 instead of 0.35.
    multiTouchBlock.Stop();
    multiTouchBlock = CoroutineRunner::RunCoroutine(AllowMultiTouchSoon());
}

// ---- Rewards

void MainHudBottomIcons::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // Rewards are handled before the test for the hub button, so they fly even in a layout without
    // one.
    if (const auto* const reward = gameEvent.Need<GameplayEvent::CurrencyReceivedFromLevelUp>(data)) StartCurrencyCeremony(*reward);
    if (!parkHubButton) return;  // whose purchases are restored must not leave
    if (gameEvent == WebStoreEvent::IsRestoringPurchases) parkHubButton->SetInteractable(false);
    if (gameEvent == WebStoreEvent::IsDoneRestoringPurchases) parkHubButton->SetInteractable(true);
}

void MainHudBottomIcons::StartCurrencyCeremony(const CurrencyCelebrationData& celebrationData) {
    CelebrationFXManager* const effects = CelebrationFXManager::Instance();
    // The build button is the target of the flight, so without it there is nowhere to fly to.
    if (!effects || !buildMenuButton) return;
    effects->PlayStampsVFX(celebrationData.currencyType, {.fxOriginPos = celebrationData.celebrationOrigin,
                                                          .fxDestinationPos = buildMenuButton->Host().Position(),
                                                          .parent = &Host(),
                                                          .onStartedCallback = {this, &MainHudBottomIcons::StartBuildMenuIconTween}});
}
void MainHudBottomIcons::StartBuildMenuIconTween() { currencyCelebrationController->On2DVFXStarted(); }

void MainHudBottomIcons::LerpCorpChallengeStars(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait,
                                                engine::Callback<> onLerpCurrencyDone) {
    // Without the bar nothing is counted and the callback isn't called, so a caller must not wait
    // for it unless the bar exists.
    if (corpChallengeInfoBar)
        corpChallengeInfoBar->StartRefreshLerpCurrency(lastCurrency, newCurrency, wait, std::move(onLerpCurrencyDone));
}

}  // namespace Kelvane::Orvo
