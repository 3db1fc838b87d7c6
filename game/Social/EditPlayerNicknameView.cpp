/*
 * Runs the screen for a new player name, from typing to payment. UpdateView sets the mode from the
 * data, and each change of the text renews the look of the button. A press checks the name, sets
 * the tickets aside and starts Rename, which asks the backend first and pays only after its yes.
 * Rename is a task of its own, so closing the screen does not stop it; only its answers are tied
 * to the screen.
 */
#include "game/Social/EditPlayerNicknameView.h"

#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiEvents.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/SocialPlatformsUtil.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Engagement/ParkArrival.h"
#include "game/Engagement/PlayfabNewsPopupView.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Social/IProfanityFinder.h"
#include "game/Social/ProfanityDialog.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(PlayerNicknameChangePriceData, price)
REFLECT_ROW(PlayerNicknameChangePriceData, .table = "PlayerNicknameChangePrice")

REFLECT(EditPlayerNicknameView, userNameInputField, confirmButton, price, changeCostLabel, message, profanityDialog)
REFLECT_BASE(EditPlayerNicknameView, QuestionView)
REFLECT_OPERATIONS(EditPlayerNicknameView, UI_ConfirmNameChange)

namespace {

// Ends without the screen too: what the backend has taken is the player's name, and is paid for.
engine::Task<> Rename(std::string name, bool isOwnChoice, uint64_t price, std::shared_ptr<Deposit> payment, engine::Reply<> reply) {
    // Kept from before the wait: a new load may bring another player, who must neither pay nor get
    // this name.
    const std::string id = PlayerBasicInfo::Instance()->PlayfabId();
    // Capturing by reference works because name lives in the task's own frame, which outlasts the
    // wait.
    Coroutine<> renaming([&](auto done, auto failed) { PlayerNicknameHandler::SetNewNickname(name, {done, failed}); });
    co_await renaming;
    // The backend refused or could not be asked: nothing has been paid and the player's record is
    // not touched here.
    if (!renaming.HasSucceeded()) co_return reply.Fail();
    PlayerBasicInfo& player = *PlayerBasicInfo::Instance();
    // Read before loading can put the former name back.
    const std::string fullName = player.FullPlayerName();
    if (!payment->Pay()) {  // the game is being loaded again, with the name and the money from before
        co_await engine::Until([] { return !SocialPlatformsManager::Instance()->IsInLoadingScreen; });
        if (player.PlayfabId() != id) co_return;
        // The first deposit could not be paid, so the same price is set aside anew from the money
        // that was loaded.
        if (const auto due = Wallet::Instance()->SetAside({{CurrencyTypeEnum::Ticket, price}})) due->Pay();
        player.SetPlayerName(fullName, false);
    }
    // From now on a change costs tickets. A shortened name from a network does not count as a
    // choice, so the first real choice after it is still free.
    if (isOwnChoice) player.SetHasCustomNickname(true);
    SocialPlatformsManager::Instance()->SavePlayerBasicInfo();
    reply.Succeed();
}

bool IsProfane(const std::string& name) {
    // ContainsProfanity wants a list to fill; here only its yes or no matters.
    std::vector<std::string> words;
    return IProfanityFinder::Instance()->ContainsProfanity(name, words);
}

}  // namespace

void EditPlayerNicknameView::TransitionIn() {
    QuestionView::TransitionIn();
    InitButton(confirmButton, {this, &EditPlayerNicknameView::UI_ConfirmNameChange});
    userNameInputField->SetCharacterLimit(PlayerNicknameHandler::PLAYER_NICKNAME_LENGTH_MAX);
    userNameInputField->SetFilter(&SocialPlatformsUtil::ValidateSocialDisplayName);
    userNameInputField->OnValueChanged().Add({this, [this](const std::string&) { ShowWhetherValid(); }});
    // Empty data makes this the plain form: an empty field, and a screen that can be left.
    UpdateView({});
    engine::UiEvents::Select(&userNameInputField->Host());
}

void EditPlayerNicknameView::UpdateView(const engine::Data& data) {
    const std::string* const nameFromNetwork = data.As<std::string>();
    isNameFromNetwork = nameFromNetwork != nullptr;
    // A name from the network or the value false keeps the player here; with other data, or none,
    // the screen can be closed.
    canLeave = data.Or(true) && !isNameFromNetwork;
    SetShown(closeButton, canLeave);
    userNameInputField->SetText(isNameFromNetwork ? *nameFromNetwork : "");
    ShowWhetherValid();
    // Comes after isNameFromNetwork is set, because GetPrice reads it.
    const uint64_t cost = GetPrice();
    SetShown(price, cost > 0);
    SetText(changeCostLabel, Localization::Instance()->StringFormatGameCurrency(cost));
    SetText(message, Localized(isNameFromNetwork ? "view__edit_nickname__network_name"
                               : cost > 0        ? "view__edit_nickname__paid"
                                                 : "view__edit_nickname__free"));
}

void EditPlayerNicknameView::ShowWhetherValid() {
    if (confirmButton) ButtonUtils::ShowOff(confirmButton->Host(), !IsInputValid());
}

void EditPlayerNicknameView::OnBackButtonPressedCallBack() {
    if (canLeave) UI_CloseView();
}

uint64_t EditPlayerNicknameView::GetPrice() const {
    const PlayerBasicInfo& player = *PlayerBasicInfo::Instance();
    // Free in three cases: the name came from a network, none was chosen yet, or the present one
    // is profane.
    if (isNameFromNetwork || !player.HasCustomNickname() || IsProfane(player.PlayerName())) return 0;
    const auto row = SystemManager::Instance()->StaticGameDataProvider().GetInstance<PlayerNicknameChangePriceData>();
    // A missing row or a negative price means free: 50 stays 50, and -5 becomes 0.
    return static_cast<uint64_t>(row ? std::max(0, row->price) : 0);
}

bool EditPlayerNicknameView::IsInputValid() const {
    // Spaces around the name don't count: a field of spaces is empty, and " Ann " is no change for
    // a player called Ann.
    const std::string name(engine::Trim(userNameInputField->GetText()));
    return !name.empty() && name != PlayerBasicInfo::Instance()->PlayerName();
}

void EditPlayerNicknameView::UI_ConfirmNameChange() {
    const std::string name(engine::Trim(userNameInputField->GetText()));
    // Comes before the check for validity, so that a profane name gets its own dialog with the
    // words that were found.
    if (std::vector<std::string> words; IProfanityFinder::Instance()->ContainsProfanity(name, words)) {
        userNameInputField->SetText("");
        if (profanityDialog) profanityDialog->DisplayRejectedTextPopup(words);
        return;
    }
    const auto tellInvalid = [] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__edit_nickname__invalid", GameWarningMessageType::Error);
    };
    if (!IsInputValid()) return tellInvalid();
    // Worked out again at the press, from the player's record as it is now.
    const uint64_t cost = GetPrice();
    const std::shared_ptr<Deposit> payment = Wallet::Instance()->SetAside({{CurrencyTypeEnum::Ticket, cost}});
    const auto close = [this] { ModalPanelsManager::Instance()->CloseDisplay(viewID()); };
    // Without a deposit the backend is not asked. A free name goes the same way with a cost of 0.
    if (payment) engine::StartTask(Rename(name, !isNameFromNetwork, cost, payment, Ask({this, close}, {this, tellInvalid})));
}

}  // namespace Kelvane::Orvo
