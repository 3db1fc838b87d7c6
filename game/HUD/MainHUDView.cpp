/*
 * Decides which bars, icons and buttons of the park's main screen are visible, and keeps their
 * values current. Commands from other screens and game events lead to SetMainHUDViewType, which
 * refreshes the values and lets ApplyLayout look up a row of the layout table, cut down by what
 * the open screens leave. The command that was asked for is remembered, so the layout can be
 * worked out again later. Independently of that, lessons and the player's level hide single
 * elements. Once a second OnUpdate renews the values of an open park.
 */
#include "game/HUD/MainHUDView.h"

#include <algorithm>
#include <array>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/CollapsibleMenu.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHudBottomIcons.h"
#include "game/HUD/MainHudCenterIcons.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/HUD/PlayerLevelRing.h"
#include "game/L10N/Localization.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Wallet.h"
#include "game/Player/WalletTransactionEventData.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Animations/EntryAnim.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/Surroundings.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {

REFLECT(MainHUDView, iconButtons, topUIBars, centerIcons, bottomIcons, buildMenuRedBadge, parkExpertRedBadge, corpChallengeRewardsRedBadge,
        entryAnim)
REFLECT_BASE(MainHUDView, BaseView)
REFLECT_OPERATIONS(MainHUDView, UI_OpenShop)

namespace {

// The sets of info bars a layout can ask for; ApplyLayout turns each into one call on topUIBars.
enum class Bars { None, Values, ValuesAndButtons, Money, Hub };

// What a command leaves to be seen. Only where the player can press its buttons the HUD has the device's back button.
struct Layout {
    UpdateViewCommand command;
    bool showsLevel, isPressable;
    Bars bars;
};
// Commands without a row here are not layouts, and ApplyLayout drops them. BelowScreens may answer
// with a command of its own, so ChangeToEmptyView and ChangeToTopHudOnly must keep their rows.
constexpr Layout LAYOUTS[] = {
    {UpdateViewCommand::ChangeToFullView, true, true, Bars::ValuesAndButtons},
    {UpdateViewCommand::ChangeToOnlyInfoUIView, false, false, Bars::None},
    {UpdateViewCommand::ChangeToOnlyInfoUIWithoutShopButtonsView, false, false, Bars::Values},
    {UpdateViewCommand::ChangeToOnlyLevelAndMoneyView, true, false, Bars::Money},
    {UpdateViewCommand::ChangeToOnlyLevelInfoView, true, false, Bars::None},
    {UpdateViewCommand::ChangeToEmptyView, false, false, Bars::None},
    {UpdateViewCommand::ChangeToScenarioEndedView, true, false, Bars::Values},
    {UpdateViewCommand::ChangeToTopHudOnly, true, false, Bars::Values},
    {UpdateViewCommand::ChangeToParkHubLayout, true, true, Bars::Hub},
};

}  // namespace

// ---- Opening

engine::Found<MainHUDView> MainHUDView::Instance() {
    return ViewManager::HasInstance() ? ViewManager::Instance().GetStayAliveView<MainHUDView>(View::MainHUDView) : nullptr;
}
void MainHUDView::OpenMainHUDView(UpdateViewCommand viewCommand) {
    if (!ViewManager::Instance().IsActiveView(View::MainHUDView)) ViewManager::Instance().AddView(View::MainHUDView);
    // None leaves the layout that TransitionIn or an earlier command has set.
    if (viewCommand != UpdateViewCommand::None) UpdateMainHUDView(viewCommand);
}
void MainHUDView::UpdateMainHUDView(UpdateViewCommand viewCommand) { ViewManager::Instance().UpdateView(View::MainHUDView, viewCommand); }
void MainHUDView::OpenBuildMenu(bool keepFilter) { MainHudBottomIcons::OpenBuildMenu(keepFilter); }

void MainHUDView::ClearScreen() {
    InfoPanelView::CloseIfOpen();
    ModalPanelsManager::Instance()->ClearDisplay();
    OpenMainHUDView();
    // In edit mode the way back is left to the editor, and neither the markers nor NormalGameState
    // are handled here.
    if (ParkEditor* const editor = ParkEditor::Instance(); editor && editor->GetEditMode()) return editor->ReturnToPark();
    ParkMarkers::Show();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
}

void MainHUDView::OnCreated() {
    // Registered at creation and not in TransitionIn, so that park events can set isInPark and
    // isParkEdited before the view is opened.
    EventSystem::Register<GameStateEvent, WalletEvents, UIEvent, LocalizationEvent, TutorialRequest, GameplayEvent, SeasonalEvent>(this);
}
void MainHUDView::OnEnabled() { isEntityBadgeOld = isExpertBadgeOld = isCorpChallengeBadgeOld = true; }

bool MainHUDView::TransitionIn(const engine::Data&) {
    BaseView::TransitionIn();
    // The bars are set up before either branch below shows parts of them.
    topUIBars->Initialize();
    if (SystemManager::IsInParkHub())
        ShowParkHubElements();
    else
        OpenInPark();
    return true;
}
void MainHUDView::ShowParkHubElements() {
    topUIBars->EnablePlayerLevel(true, true);
    topUIBars->ShowParkHubInfoBars();
    topUIBars->ShowSettingsButton();
    iconButtons->SetActive(false);
    RefreshView(true);
    // Comes after the bars and the level are shown, so that the lessons have the last word.
    TutorialManager::ArrangeHUD();
}

void MainHUDView::OpenInPark() {
    // Must be known before SetMainHUDViewType, which turns down park layouts while this is false.
    isInPark = SystemManager::IsIn(Parks::Played);
    const bool isScenarioOver = ScenarioManager::IsCurrentScenarioCompleted();
    if (isScenarioOver) {
        ParkMarkers::Hide();
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ScenarioGoalRewardView});
    }
    SetMainHUDViewType(isScenarioOver ? UpdateViewCommand::ChangeToScenarioEndedView : UpdateViewCommand::ChangeToFullView, true);
    // Follows the layout, so elements that the player's level still locks are hidden on top of it.
    ApplyLevelRequirements();
    if (!ScenarioManager::CanBuildPaths()) bottomIcons->GreyOutTerraformButton();
    if (entryAnim) entryAnim->PlayEntryAnimation();
}

// ---- Layouts

// What the full view is just now. A screen that closes late may not know that the player has begun to build.
static UpdateViewCommand FullView(bool isEditOver) {
    const ParkEditor* const editor = ParkEditor::Instance();
    // A finished scenario goes before building: its end view is chosen even in construction mode.
    if (ScenarioManager::IsCurrentScenarioCompleted()) return UpdateViewCommand::ChangeToScenarioEndedView;
    // With isEditOver the placement is not asked, because it may still be in construction mode
    // when the normal state is announced.
    const bool isBuilding = !isEditOver && editor && editor->Placement().InConstructionMode();
    return isBuilding ? UpdateViewCommand::ChangeToOnlyInfoUIView : UpdateViewCommand::ChangeToFullView;
}

void MainHUDView::UpdateView(const engine::Data& data) {
    // A payment arrives as its own type and starts the celebration without touching the layout.
    if (const auto* const payment = data.As<UpdateViewCommandData>()) return StartCurrencyCelebration(payment->data);
    const auto* const command = data.As<UpdateViewCommand>();
    // Other data, or none, renews the values and keeps the layout.
    if (!command) return RefreshView(true);
    switch (*command) {
        case UpdateViewCommand::None:
        case UpdateViewCommand::StartCurrencyCeremony:
            return;
        case UpdateViewCommand::UpdateUI:
        case UpdateViewCommand::RevertToLastCommand:
            // Works the last layout out anew, for example after a screen above it has closed.
            return SetMainHUDViewType(lastCommand, false);
        case UpdateViewCommand::ChangeToFullView:
            ApplyLevelRequirements();
            // The full view is a wish: it becomes the end view after a scenario and the reduced
            // one while the player builds.
            return SetMainHUDViewType(FullView(false), false);
        case UpdateViewCommand::GainFocus:
            return ViewGainedFocus();
        case UpdateViewCommand::LoseFocus:
            return ViewLostFocus();
        default:
            return SetMainHUDViewType(*command, false);
    }
}

void MainHUDView::SetMainHUDViewType(UpdateViewCommand command, bool forcePeepCountValue) {
    // Outside a park just the map's layout gets through, so a late command from a park screen
    // can't bring park bars there.
    if (!isInPark && command != UpdateViewCommand::ChangeToParkHubLayout) return;
    // Both groups start out visible, since ApplyLayout hides icons at a scenario's end but never
    // shows them again itself.
    centerIcons->SetIconsVisibility(true);
    bottomIcons->SetIconsVisibility(true);
    RefreshView(forcePeepCountValue);
    ApplyLayout(command);
}

static bool HasIcons(UpdateViewCommand command) {
    return command == UpdateViewCommand::ChangeToFullView || command == UpdateViewCommand::ChangeToScenarioEndedView;
}

// The open screens take their part of what is to be seen without them. On the map none does.
static UpdateViewCommand BelowScreens(UpdateViewCommand command, HudLeft left) {
    if (command == UpdateViewCommand::ChangeToParkHubLayout) return command;
    // On a screen that leaves nothing, each park command ends as the empty view. If values are
    // left, the full and the end view shrink to the top bars, and the others stay as they are.
    if (left == HudLeft::Nothing) return UpdateViewCommand::ChangeToEmptyView;
    return left == HudLeft::Values && HasIcons(command) ? UpdateViewCommand::ChangeToTopHudOnly : command;
}

void MainHUDView::ApplyLayout(UpdateViewCommand command) {
    // Turned down before lastCommand is written, so a command that is no layout can't be repeated
    // later.
    if (std::ranges::find(LAYOUTS, command, &Layout::command) == std::end(LAYOUTS)) return;
    // Holds the request and not the reduced result. If the full view is asked for under a screen
    // that leaves only values, the top bars are shown, but a later RevertToLastCommand still
    // brings the full view.
    lastCommand = command;
    // While the park is edited the HUD counts as fully covered, whatever the surroundings say.
    const HudLeft left = isParkEdited ? HudLeft::Nothing : Surroundings::GetHudLeft();
    command = BelowScreens(command, left);
    // Needs no check against the end: the command passed the one above, or BelowScreens replaced
    // it with one that has a row.
    const auto* const layout = std::ranges::find(LAYOUTS, command, &Layout::command);
    const bool isScenarioEnd = command == UpdateViewCommand::ChangeToScenarioEndedView;

    topUIBars->EnablePlayerLevel(layout->showsLevel, layout->isPressable);
    switch (layout->bars) {
        case Bars::None:
            topUIBars->HideAllInfoBars();
            break;
        case Bars::Values:
            topUIBars->ShowAllInfoBars(false);
            break;
        case Bars::ValuesAndButtons:
            topUIBars->ShowAllInfoBars(true);
            break;
        case Bars::Money:
            topUIBars->ShowOnlyResourcesInfoBars(false);
            break;
        case Bars::Hub:
            topUIBars->ShowParkHubInfoBars();
            break;
    }
    if (isScenarioEnd) {
        bottomIcons->SetScenarioEndedVisibility();
        centerIcons->SetIconsVisibility(false);
    }
    // Stands after the bars, as their calls decide anew what the top shows.
    if (isScenarioEnd || layout->bars == Bars::Hub) topUIBars->ShowSettingsButton();
    iconButtons->SetActive(HasIcons(command) && left == HudLeft::All);

    // Taken back first, so that layouts in a row don't register the action more than once, and one
    // without the right to it loses it.
    UnregisterBackButtonAction();
    if (layout->isPressable || isScenarioEnd) RegisterBackButtonAction();
    if (command == UpdateViewCommand::ChangeToFullView) isEntityBadgeOld = true;
    // Sent last, when the end layout is complete, so that listeners meet the finished screen.
    if (isScenarioEnd) EventSystem::Dispatch<GameStateEvent::ScenarioEndScreenshotState>();
}

// Lessons and levels don't know of each other: what both hide comes when both allow it.
void MainHUDView::SetHUDElementsHidden(HUDElementFlag& reason, HUDElementFlag mask, bool hidden) {
    const auto bits = [](HUDElementFlag flags) { return static_cast<uint32_t>(flags); };
    // The reason must be hiddenByLessons or hiddenByLevel itself, as it is changed in place and
    // both are read again in the next line. Setting adds the mask's bits, lifting removes them,
    // and bits outside the mask stay.
    reason = static_cast<HUDElementFlag>(hidden ? bits(reason) | bits(mask) : bits(reason) & ~bits(mask));
    // With mask 11, lessons hiding 01 and the level hiding nothing, 01 stays hidden and 10 is
    // shown. If the level hides 10 as well, nothing is shown.
    const auto stillHidden = static_cast<HUDElementFlag>(bits(mask) & (bits(hiddenByLessons) | bits(hiddenByLevel)));
    const auto shown = static_cast<HUDElementFlag>(bits(mask) & ~bits(stillHidden));
    for (const auto& [elements, isHidden] : {std::pair(stillHidden, true), std::pair(shown, false)}) {
        topUIBars->SetHUDElementsHidden(elements, isHidden);
        centerIcons->SetHUDElementsHidden(elements, isHidden);
        bottomIcons->SetHUDElementsHidden(elements, isHidden);
    }
}
void MainHUDView::SetHUDElementsInteractable(HUDElementFlag mask, bool interactable) {
    // There are no separate reasons here as there are for hiding: the last call wins.
    topUIBars->SetHUDElementsInteractable(mask, interactable);
    centerIcons->SetHUDElementsInteractable(mask, interactable);
    bottomIcons->SetHUDElementsInteractable(mask, interactable);
}

void MainHUDView::ApplyLevelRequirements() {
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    if (!requirements) return;
    const auto unlockAt = [this](HUDElementFlag element, int32_t level) {
        // With an unlock at level 5, a player at level 4 doesn't see the element and one at level
        // 5 does. Called again after a rise in level, it lifts the lock.
        SetHUDElementsHidden(hiddenByLevel, element, Account::GetPlayerLevel() < level);
    };
    unlockAt(HUDElementFlag::ShopButton, requirements->GetShopLevelUnlock());
    unlockAt(HUDElementFlag::ParkHubButton, requirements->GetParkHubLevelUnlock());
    unlockAt(HUDElementFlag::DailyPackButton, requirements->GetFreeCardPackLevelUnlock());
    unlockAt(HUDElementFlag::AchievementsButton, requirements->GetAchievementLevelUnlock());
    // Runs after the level locks, so that the lessons arrange what is left.
    TutorialManager::ArrangeHUD();
}

// ---- Values

void MainHUDView::OnUpdate() {
    if (engine::Clock::Time() < nextTime) return;
    // Counted from now and not from the time that was due: after a check at 10.4 the next comes at
    // 11.4, and a long pause is not made up for.
    nextTime = engine::Clock::Time() + 1;
    // The clock runs on without an open park, but the values are left alone.
    if (isInPark && Park::Instance()) RefreshOpenPark();
}

void MainHUDView::RefreshOpenPark() {
    topUIBars->UpdateSoftCashValueText();
    topUIBars->UpdateHardCashValueText();
    topUIBars->UpdateHeartCashValueText();
    topUIBars->UpdateFameCashValueText();
    topUIBars->UpdateCorpChallengeCurrencyValueText();
    topUIBars->UpdatePeepSatisfaction(false);
    topUIBars->UpdatePeepAmountText(false);
    topUIBars->UpdateParkValueText(false);
    centerIcons->RefreshTaskMarks();
    bottomIcons->RefreshNews();
    ComputeRedBadges();
}

void MainHUDView::RefreshView(bool forceFinalValues) {
    // The level ring may be missing, so it is asked for first.
    if (forceFinalValues && topUIBars->PlayerLevel()) topUIBars->PlayerLevel()->Refresh(false);
    // The map has no peeps, corps button or shop promotion to renew; the money and the park's
    // value below are renewed in both places.
    if (!SystemManager::IsInParkHub()) {
        topUIBars->UpdatePeepAmountText(forceFinalValues);
        topUIBars->UpdatePeepSatisfaction(forceFinalValues);
        bottomIcons->RefreshCorpsButtonVisibility();
        centerIcons->RefreshShopPromo();
    }
    topUIBars->UpdateParkValueText(false);
    topUIBars->UpdateSoftCashValueText();
    topUIBars->UpdateHardCashValueText();
    topUIBars->UpdateFameCashValueText();
    topUIBars->UpdateCorpChallengeCurrencyValueText();
    topUIBars->UpdateHeartCashValueText();
}

// ---- What happens in the game

void MainHUDView::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // The checks are independent, and one event may pass several of them.
    if (gameEvent.Is<GameStateEvent>()) HandleGameState(gameEvent.As<GameStateEvent>());
    if (gameEvent.Is<UIEvent>()) HandleUIEvent(gameEvent.As<UIEvent>());
    // A text that is no number counts as 0.
    if (const std::string* const count = gameEvent.Need<UIEvent::UpdateRedBadgeSettings>(data))
        topUIBars->SetSettingsRedBadge(engine::ParseNumber<int32_t>(*count).value_or(0));
    if (gameEvent.Is<TutorialRequest>()) HandleTutorialRequest(gameEvent.As<TutorialRequest>(), data);
    if (gameEvent == GameplayEvent::TenMinutesPassed || gameEvent == SeasonalEvent::SeasonUpdated) centerIcons->UpdateSeasonalShortcut();
    if (gameEvent.Is<WalletEvents>()) {  // the wallet already holds the new amount
        // The counter runs from the old to the new amount, and the old one can come only from the
        // event's data.
        if (const auto* const change = data.As<WalletTransactionEventData>())
            StartRefreshLerpCurrencyOfType(change->currencyType, change->previouslyHeldAmount, change->newHeldAmount, CountWait::None);
        if (gameEvent == WalletEvents::HeartCurrencyChanged) {
            OnCurrency2DVFXStarted(CurrencyTypeEnum::Heart);
            SetMainHUDViewType(lastCommand, false);  // the first heart brings its counter
        }
    }
    if (gameEvent == LocalizationEvent::LanguageChanged && (isInPark || SystemManager::IsInParkHub())) {
        // Texts that were built in the old language are written again, even if their values have
        // not changed.
        RefreshView(true);
        topUIBars->UpdateParkValueText(true);
        topUIBars->UpdateSoftCashValueText();
        topUIBars->UpdateHardCashValueText();
        topUIBars->UpdateFameCashValueText();
    }
}

void MainHUDView::HandleGameState(GameStateEvent gameEvent) {
    const auto show = [this](UpdateViewCommand command) { SetMainHUDViewType(command, false); };
    switch (gameEvent) {
        case GameStateEvent::ParkEntered:
            // Set before the layout is asked for, which would otherwise be turned down.
            isInPark = true;
            // A park other than the player's own played one gets an empty HUD.
            if (!SystemManager::IsIn(Parks::Played)) show(UpdateViewCommand::ChangeToEmptyView);
            return;
        case GameStateEvent::ParkExited:
            // Both flags fall together, so an edit that was cut short by leaving doesn't keep the
            // HUD empty in the next park.
            isInPark = isParkEdited = false;
            return;
        case GameStateEvent::NormalGameState:
            show(FullView(true));
            return ParkMarkers::Show();
        case GameStateEvent::EntityBuildingState:
        case GameStateEvent::OpenParkEntityEditorHUDView:
            return show(UpdateViewCommand::ChangeToOnlyInfoUIView);
        case GameStateEvent::ParkEditorModeState:
            // Set first: ApplyLayout then finds nothing left and empties the HUD, while
            // lastCommand keeps what stood before the edit.
            isParkEdited = true;
            return show(lastCommand);
        case GameStateEvent::QuitParkEditorModeState:
            // Only the flag is lifted; the layout comes back with the next command, such as that
            // of NormalGameState.
            isParkEdited = false;
            return;
        default:
            return;
    }
}

void MainHUDView::HandleUIEvent(UIEvent gameEvent) {
    // A new level changes the ring on the map, while in the park it may unlock buttons.
    if (gameEvent == UIEvent::AddLevelEvent) SystemManager::IsInParkHub() ? ShowParkHubElements() : ApplyLevelRequirements();
    if (gameEvent == UIEvent::UpdateCompanyValue) topUIBars->UpdateParkValueText(false);
    if (gameEvent == UIEvent::MissionsUpdated) centerIcons->RefreshTaskMarks();
}

void MainHUDView::HandleTutorialRequest(TutorialRequest request, const engine::Data& data) {
    const auto* const mask = data.As<HUDElementFlag>();
    // Requests without a mask name no elements and are dropped.
    if (!mask) return;
    // Touches the lessons' reason alone: enabling the shop button for a player below its level
    // leaves it hidden.
    if (request == TutorialRequest::HideHUDElements || request == TutorialRequest::EnableHUDElements)
        SetHUDElementsHidden(hiddenByLessons, *mask, request == TutorialRequest::HideHUDElements);
    if (request == TutorialRequest::HUDElementsInteractable || request == TutorialRequest::HUDElementsUninteractable)
        SetHUDElementsInteractable(*mask, request == TutorialRequest::HUDElementsInteractable);
}

// ---- The shop and the way out

void MainHUDView::UI_OpenShop(ShopCategoryEnum category) {
    // Goes out before the shop opens, so that an open info panel, which listens for it, makes way.
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    Wallet::GotoShopView(category);
    EventSystem::Dispatch<UIEvent::ShopButtonPressed>();
}

void MainHUDView::OnBackButtonPressedCallBack() {
    if (SystemManager::IsVisitingFriendPark() || !SystemManager::Instance()->IsDefaultView()) return;  // another screen closes
    // One press does one thing, in this order: it rolls up an open menu, or else goes a step back
    // on the map. Only when neither had anything to do does the question about quitting follow.
    if (CollapsibleMenu::RollUp() || (ParkHubManager::HasInstance() && ParkHubManager::Instance()->GoBack())) return;
    const auto dialog = engine::Make<GameDialog>(Localized("quit_game__confirm_message"));
    dialog->title = Localized("quit_game__title");
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->useRedButton = true;  // unlike the way to the map
    dialog->acceptButtonCallback = [](const engine::Data&, GameDialogView*) { engine::Engine::Get().Quit(); };
    dialog->Show();
}

}  // namespace Kelvane::Orvo
