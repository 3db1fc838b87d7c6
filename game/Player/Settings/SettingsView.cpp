/*
 * Turns the pages of the settings and shows who the player is, while most other entries hand over
 * to another view or manager. Entering links the tabs, registers for interface events, fills in
 * the player's part and opens the first page; leaving ends the registration. The credits lie
 * inside this view, so tabs and the back button have to hide them. The slider of the coaster
 * camera is the one setting written from here directly.
 */
#include "game/Player/Settings/SettingsView.h"

#include "engine/app/Engine.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/DebugTools/Cheats.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/GameDatabase/Settings.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Settings/AccountDeletion.h"
#include "game/Player/Settings/AdvertisingConsent.h"
#include "game/Player/Settings/CustomerSupportView.h"
#include "game/Player/Settings/RateTheAppPopupView.h"
#include "game/Player/Settings/SettingButton.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Shop/Views/VIPMonthlySubscription.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/Social/Friends/PlayerRow.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SettingsView, tabs, pages, credits, playerName, playerId, playerPicture, version, subscription, adConsentButton,
        deleteAccountButton, debugPanelButton, cameraSensitivity, cameraSensitivityText)
REFLECT_BASE(SettingsView, BaseView)
REFLECT_OPERATIONS(SettingsView, UI_ChangeName, UI_CopyPlayerId, UI_Help, UI_RestorePurchases, UI_ShowSubscription, UI_ChangeAdConsent,
                   UI_ShowPrivacy, UI_ShowTerms, UI_ShowCredits, UI_DeleteAccount, UI_OpenDebugPanel, UI_CloseView)

static void Open(int32_t view) { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view}); }

// Static because CustomerSupportView copies through it too, so both screens copy the same id and
// give the same message.
void SettingsView::CopyPlayerId() {
    engine::Engine::Get().GetHost().SetClipboard(SocialPlatformsManager::GetPlayerPlayfabId());
    GameWarningMessageView::ShowGameWarningLocalizedMessage("settings__copied", GameWarningMessageType::Normal);
}

void SettingsView::TransitionIn() {
    // A tab's place in the list is its SettingsTab, so tabs and pages must stand in the order of
    // that enumeration. The index is captured by value, as the loop is over when a tab is pressed.
    for (size_t i = 0; i < tabs.size(); ++i)
        if (tabs[i]) tabs[i]->SetOnSelectCategory({this, [this, i] { SelectTab(static_cast<SettingsTab>(i)); }});
    // Paired with UnregisterFromAll in TransitionOut.
    EventSystem::Register<UIEvent>(this);
    SetShown(credits, false);
    SettingButton::RefreshAll();
    ShowPlayer();
    SelectTab(SettingsTab::General);
    if (cameraSensitivity && Settings::HasInstance()) {
        // The stored value goes in before the callback is added, so filling the slider isn't taken
        // for a move by the player. The call by hand afterwards writes the percentage, and takes
        // the value from the slider so that label, slider and store agree.
        cameraSensitivity->SetValue(Settings::Instance()->GetUserSettingsData().CoasterCameraSensitivityMultiplier());
        cameraSensitivity->OnValueChanged().Add({this, &SettingsView::SetCameraSensitivity});
        SetCameraSensitivity(cameraSensitivity->Value());
    }
    BaseView::TransitionIn();
}

void SettingsView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    BaseView::TransitionOut(std::move(onOutComplete));
}

// With the credits open, the first press only hides them and the next one leaves the view.
void SettingsView::OnBackButtonPressedCallBack() { credits && credits->IsActive() ? credits->SetActive(false) : UI_CloseView(); }

void SettingsView::SelectTab(SettingsTab tab) {
    // Tested before anything is turned, so a locked tab leaves the current page, the marked tab
    // and the credits as they were.
    if (tab == SettingsTab::CoasterCam && !RequirementPerFeatureManager::IsCoasterCameraFeatureUnlocked()) {
        const std::string text = engine::Format(Localization::Instance()->GetLocalizedString("settings__camera_locked"),
                                                RequirementPerFeatureManager::GetCoasterCameraLevelUnlock());
        return GameWarningMessageView::ShowGameWarningMessage(text, GameWarningMessageType::Normal);
    }
    for (size_t i = 0; i < tabs.size(); ++i)
        if (tabs[i]) tabs[i]->Refresh(i == static_cast<size_t>(tab), false);
    // Exactly the page at the tab's number shows: for Notifications that is index 3, and the
    // others hide.
    for (size_t i = 0; i < pages.size(); ++i) SetShown(pages[i].Get(), i == static_cast<size_t>(tab));
    SetShown(credits, false);  // the tabs stand beside them
}

void SettingsView::ShowPlayer() {
    // The managers used below are reached without a test, PlayerBasicInfo among them, so nothing
    // is filled in before the system is initialized.
    if (!SystemManager::IsInitialized()) return;
    const Account* const account = Account::Instance();
    const PlayerBasicInfo& player = *PlayerBasicInfo::Instance();
    SetText(playerName, player.HasName() ? player.PlayerName() : Localized("view__edit_nickname__title"));  // the pencil beside it asks
    SetText(playerId, SocialPlatformsManager::GetPlayerPlayfabId());
    if (playerPicture) playerPicture->SetPicture(PlayerRow::FaceOf(SocialPlatformsManager::GetPlayerPlayfabId()));
    SetText(version, engine::Engine::Get().GetHost().GetDevice().applicationVersion);  // the rest stands where support asks for it
    // Without an account this counts as no subscription.
    SetShown(subscription, account && account->IsVIP());
    SetShown(adConsentButton, AdvertisingConsent::CanBeChanged());
    SetShown(deleteAccountButton, SocialPlatformsManager::IsPlayfabConnected());
    SetShown(debugPanelButton, Cheats::AreAllowed());
    const size_t camera = static_cast<size_t>(SettingsTab::CoasterCam);
    // CoasterCam is number 4, so a list of four tabs or fewer has none, and the test keeps the
    // index within it. Outside the main park the tab hides.
    if (camera < tabs.size()) SetShown(tabs[camera].Get(), SystemManager::IsPlayingMainPark());
}

// Stores the value at every move of the slider, not on leaving. It uses the slider without a test,
// which holds because the calls come from the slider's own callback or from inside the check in
// TransitionIn.
void SettingsView::SetCameraSensitivity(float value) {
    Settings::Instance()->GetUserSettingsData().SetCoasterCameraSensitivityMultiplier(value);
    // For a slider from 0 to 2, half the range is 1, so a value of 1.5 reads as 150 percent.
    // Fractions of a percent are rounded down.
    const float middle = (cameraSensitivity->MaxValue() - cameraSensitivity->MinValue()) / 2;
    SetText(cameraSensitivityText, Localization::Instance()->StringFormatIntPercentage(engine::FloorToInteger(value / middle * 100)));
}

void SettingsView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // The name is edited in another view while this one may stay open, so it has to be shown anew.
    // Other interface events arrive here too and are passed over.
    if (gameEvent == UIEvent::PlayerNicknameChanged) ShowPlayer();
}

void SettingsView::UI_ChangeName() { Open(View::EditPlayerNicknameView); }

void SettingsView::UI_Help() {
    // Sent before the view is asked for, with the level at which the player looked for help.
    AnalyticsWrapper::SendEvent("checkHelp", {{"checkHelpPlayerLevel", Account::GetPlayerLevel()}});
    Open(View::CustomerSupportView);
}

void SettingsView::UI_RestorePurchases() { QuelmIAPManager::Instance()->RestorePurchases(); }

void SettingsView::UI_ShowSubscription() { Open(View::VIPMonthlySubscription); }

void SettingsView::UI_ChangeAdConsent() { RewardVideosManager::Instance().ChangeConsent(); }

static void ShowText(const std::string& title, const std::string& text) {
    const std::shared_ptr<GameDialog> dialog = GameDialog::Notice(title, text);
    // Set before Show, so that the dialog already has its close button when it is displayed.
    dialog->closeButtonEnabled = true;
    dialog->Show(View::ScrollableGameDialogView);
}

void SettingsView::UI_ShowPrivacy() { ShowText("settings__privacy", "settings__privacy_text"); }
void SettingsView::UI_ShowTerms() { ShowText("settings__terms", "settings__terms_text"); }

void SettingsView::UI_ShowCredits() {
    AnalyticsWrapper::SendEvent("checkCredits");
    // No other view is opened: the credits lie over the pages until a tab or the back button hides
    // them.
    SetShown(credits, true);
}

// The runner carries the steps on, not this view, so a return from here doesn't mean that the
// account is gone.
void SettingsView::UI_DeleteAccount() { CoroutineRunner::RunCoroutine(AccountDeletion::Start()); }

void SettingsView::UI_OpenDebugPanel() { Open(View::DebugPanel); }

}  // namespace Kelvane::Orvo
