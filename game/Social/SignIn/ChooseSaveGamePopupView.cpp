/*
 * Lets the player choose between the online and the local save and hands the choice to a callback,
 * as true for online and false for local. UserSelectionCallback must be set before the choice is
 * confirmed. TransitionIn wires the buttons, fills the panels through ShowSaves and starts the
 * request for the time of the last online session, whose answer is added later. A choice first
 * opens a confirm panel, and only its buttons lead to Answer, which closes the popup and calls
 * back.
 */
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/MemoryCleaner.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Player/AccountSaveData.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Player/WalletSaveData.h"
#include "game/SaveManager/SaveMetadata.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

REFLECT(ChooseSaveGamePopupView, onlineSavegame, localSavegame, confirmOnlineSavegame, confirmLocalSavegame, onlineSavegameButton,
        localSavegameButton, confirmOnlineSavegameButton, confirmLocalSavegameButton, goBackButton, informationButton, Message,
        messageConfirmText, confirmChoicePanel)
REFLECT_BASE(ChooseSaveGamePopupView, BaseView)
namespace {

using services::PlayFabClientAPI;

// Kept outside the view, so it can be set before the view exists. There is one slot, and a later
// asker replaces the earlier.
engine::PerRun<engine::Callback<bool>> selectionCallback;

void CloseDisplay(int32_t viewId) {
    if (ModalPanelsManager* const popups = ModalPanelsManager::Instance()) popups->CloseDisplay(viewId);
}

// A park that was never opened has the value 1.
std::string ParkValueText(uint64_t value) { return Localization::Instance()->StringFormatFloorParkValue(value == 1 ? 0 : value); }

ChooseSaveGameData DescribeOnlineSave(const PlayerBasicInfo& player) {
    // The order is level, park value, coins, tickets; DescribeLocalSave below must fill the same
    // fields in the same order.
    return {std::to_string(player.Level), ParkValueText(player.ParkValue), Localization::Instance()->StringFormatGameCurrency(player.Coins),
            std::to_string(player.Tickets)};
}

// Read from the records: neither account nor wallet may be there yet, and one made for this screen would outlive the choice.
ChooseSaveGameData DescribeLocalSave() {
    const auto account = AccountSaveData::LoadSaveData();
    const auto wallet = WalletSaveData::LoadSaveData();
    const auto profile = PlayerBasicInfoSaveData::LoadSaveData();
    const auto money = [](uint64_t amount) { return Localization::Instance()->StringFormatGameCurrency(amount); };
    // Missing records count as a new player: level 1 and 0 for the rest. A stored park value of 1
    // also turns into 0 in ParkValueText.
    return {std::to_string(account ? account->playerLevel : 1), ParkValueText(profile ? profile->GetParkValue() : 0),
            money(wallet ? wallet->GetSoftCurrency() : 0), money(wallet ? wallet->GetHardCurrency() : 0)};
}

}  // namespace

engine::Callback<bool>& ChooseSaveGamePopupView::UserSelectionCallback() { return *selectionCallback; }

// ---- Showing

void ChooseSaveGamePopupView::TransitionIn() {
    BaseView::TransitionIn();
    MemoryCleaner::CleanMemory();
    ViewManager& views = ViewManager::Instance();
    if (views.IsActiveView(View::SettingsView)) CloseDisplay(View::SettingsView);
    LoadingOverlay::GiveWay();
    InitButton(onlineSavegameButton, {this, [this] { UI_SelectSaveChoice(SaveGameType::Online); }});
    InitButton(localSavegameButton, {this, [this] { UI_SelectSaveChoice(SaveGameType::Local); }});
    InitButton(confirmOnlineSavegameButton, {this, &ChooseSaveGamePopupView::UI_TakeOnlineSave});
    InitButton(confirmLocalSavegameButton, {this, &ChooseSaveGamePopupView::UI_TakeLocalSave});
    InitButton(goBackButton, {this, &ChooseSaveGamePopupView::UI_GoBackToChoose});
    InitButton(informationButton, {this, &ChooseSaveGamePopupView::UI_ShowInformationPopup});
    // Makes sure the view opens on the two saves and not on the confirm panel.
    UI_GoBackToChoose();
    const SocialPlatformsManager* const account = SocialPlatformsManager::Instance();
    // Without the account manager there is no name and no online record, so the buttons are wired
    // but the panels stay unfilled.
    if (!account) return;
    SetText(Message, Localization::Instance()->GetFormatted("popup__choose__save_game__message_Facebook", account->GetPlayerName()));
    ShowSaves();
    engine::StartTask(AskForLastSession());
}

void ChooseSaveGamePopupView::ShowSaves() {
    const SocialPlatformsManager& account = *SocialPlatformsManager::Instance();
    // The online record must be there before this view opens, as it is read directly here and in
    // AskForLastSession.
    const ChooseSaveGameData online = DescribeOnlineSave(*account.onlinePlayerBasicInfo);
    const ChooseSaveGameData local = DescribeLocalSave();
    for (auto* const panel : {onlineSavegame, confirmOnlineSavegame})
        if (panel) panel->SetTextFeedback(online);
    for (auto* const panel : {localSavegame, confirmLocalSavegame})
        if (panel) panel->SetTextFeedback(local);
}

engine::Task<> ChooseSaveGamePopupView::AskForLastSession() {
    auto turn = SocialPlatformsManager::WaitToGetUserData();
    // Waits for its turn to request user data. ShowSaves has already run, so meanwhile the panels
    // show all but the last session.
    co_await turn;
    services::GetUserDataRequest request;
    request.PlayFabId = SocialPlatformsManager::Instance()->onlinePlayerBasicInfo->PlayfabId();
    request.Keys = {SaveMetadata::TIMESTAMP};
    // The id is copied into the callback, as request may be gone when the answer comes; it serves
    // the log message.
    const PlayFabClientAPI::Success<services::GetUserDataResult> succeeded{
        this, [this, id = request.PlayFabId](const services::GetUserDataResult& result) { ShowLastSession(id, result); }};
    // A failure is only logged: the choice remains possible without the time.
    const PlayFabClientAPI::Failure failed{
        this, [](const services::PlayFabError& error) {
            DebugTools::LogError("ChooseSaveGamePopupView -- GetLastPlayedSession error getting UserData: " + error.ErrorMessage);
        }};
    PlayFabClientAPI::Instance().GetUserData(request, succeeded, failed);
}

void ChooseSaveGamePopupView::ShowLastSession(const std::string& playerId, const services::GetUserDataResult& result) {
    const auto entry = result.Data.find(SaveMetadata::TIMESTAMP);
    if (entry == result.Data.end())
        return DebugTools::LogError("Could not get entry " + std::string(SaveMetadata::TIMESTAMP) + " for player " + playerId);
    const auto date = engine::ParseDate(entry->second.Value);
    if (!date) return;
    const engine::TimeSpan since = TimeManager::Instance().GetDateTime() - *date;
    const std::string text =
        Localization::Instance()->GetFormatted("popup__choose__save_game__last_played", since.Days(), since.Hours(), since.Minutes());
    // Only the online panels get this text, since the time comes from the online player's data.
    for (auto* const panel : {onlineSavegame, confirmOnlineSavegame})
        if (panel) panel->SetLastPlayedText(text);
}

// ---- Choosing

void ChooseSaveGamePopupView::UI_SelectSaveChoice(SaveGameType choice) {
    // One confirm panel serves both choices: Online shows the online pair and hides the local
    // pair, Local does the reverse. Both pairs are set each time, since the player may have gone
    // back and chosen the other.
    const bool isOnline = choice == SaveGameType::Online;
    SetShown(confirmOnlineSavegame, isOnline);
    SetShown(confirmOnlineSavegameButton, isOnline);
    SetShown(confirmLocalSavegame, !isOnline);
    SetShown(confirmLocalSavegameButton, !isOnline);
    SetText(messageConfirmText,
            Localized(isOnline ? "popup__choose__save_game__confirmation__online" : "popup__choose__save_game__confirmation__local"));
    SetShown(confirmChoicePanel, true);
}
void ChooseSaveGamePopupView::UI_GoBackToChoose() { SetShown(confirmChoicePanel, false); }

// The callback is taken out first, so a second press finds none.
void ChooseSaveGamePopupView::Answer(bool isOnlineSave) {
    const engine::Callback<bool> answer = std::exchange(UserSelectionCallback(), {});
    CloseDisplay(viewID());
    // Called last, after the popup was told to close. It is a local copy, so closing the view
    // doesn't take it away.
    answer(isOnlineSave);
}
void ChooseSaveGamePopupView::UI_TakeOnlineSave() { Answer(true); }
void ChooseSaveGamePopupView::UI_TakeLocalSave() { Answer(false); }

void ChooseSaveGamePopupView::UI_ShowInformationPopup() {
    const auto dialog = engine::Make<GameDialog>(Localized("popup__choose__save_game__message_body"));
    dialog->title = Localized("popup__choose__save_game__message_title");
    // The dialog must be closed under the same id it is shown with below, which is not this
    // popup's own.
    dialog->closeButtonCallback = [](const engine::Data&) { CloseDisplay(View::SocialConfirmationView); };
    dialog->Show(View::SocialConfirmationView);
}

}  // namespace Kelvane::Orvo
