/*
 * Shows one player with the means to send a gift, add or remove them as a friend, or look at their
 * corporation. Show passes the id as view data; UpdateView stores it in playerId, which the other
 * methods then work from. Refresh redraws what can change while the dialog is open, and
 * FindCorporation asks for the group separately because its answer comes through a callback.
 * Sending a gift or removing the friend closes the dialog, and TransitionOut then brings the
 * social screen behind it up to date.
 */
#include "game/Social/Views/SendaGiftDialogView.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Time/Now.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/PlayerRow.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/Views/SocialView.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(SendaGiftDialogView, player, playfabIDText, lastGiftReceived, sendButton, giftPrice, priceIcon, timeToNextGift, message,
        friendRequestButton, removeFriendButton, viewCorporationButton)
REFLECT_BASE(SendaGiftDialogView, QuestionView)
REFLECT_OPERATIONS(SendaGiftDialogView, UI_ConfirmSendGift, UI_SendFriendRequestButton, OnRemoveFriendButtonClicked, UI_ViewCorporation)

void SendaGiftDialogView::Show(const std::string& playerId) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::SendaGiftDialogView, .viewParameters = engine::Data(playerId)});
}

// When the countdown runs out, Refresh checks again whether a gift can go and swaps the countdown
// for the send button if so.
void SendaGiftDialogView::OnStarted() { timeToNextGift->onOver.Add({this, &SendaGiftDialogView::Refresh}); }

void SendaGiftDialogView::UpdateView(const engine::Data& data) {
    const auto* const id = data.As<std::string>();
    if (!id) return;
    // Has to be set before Refresh and FindCorporation, which read it.
    playerId = *id;
    player->ShowPlayer(playerId);
    SetText(playfabIDText, PlayfabIDTools::PlayfabIDWithDashes(playerId));
    const GiftingData& rules = PlayerGiftingInfo::Instance()->Rules();
    // A negative cost is shown as 0, the same way UI_ConfirmSendGift works out the price it
    // checks.
    SetText(giftPrice, Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, rules.giftCostValue))));
    const CurrencyImageData* const money = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(rules.giftCostType);
    // Without image data for this currency the icon keeps the picture it has.
    if (money && priceIcon) priceIcon->SetPicture(engine::Assets::Load<engine::Picture>(money->spritePath));
    Refresh();
    FindCorporation();
}

// The lists behind it show who can get a gift.
void SendaGiftDialogView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // ViewGainedFocus redraws the social screen's lists and numbers. The dialog can also be opened
    // elsewhere, and then there is no active social screen to tell.
    if (auto* const friends = ViewManager::Instance().GetActiveView<SocialView>(View::SocialView)) friends->ViewGainedFocus();
    QuestionView::TransitionOut(std::move(onOutComplete));
}

static std::string WhyNoGift(const PlayerGiftingInfo& info) {
    // Two reasons are told apart: the limit on the number of gifted players, whose text names that
    // limit, and otherwise a general text for this player. Refresh asks only when CanGiftPlayer
    // has said no.
    if (!info.HasReachedGiftingLimit()) return Localized("view__clan__error__big_card_gift");
    return Localization::Instance()->GetFormatted("view__social__gift_limit__message", PlayerGiftingInfo::MaximumGiftedPlayers);
}

void SendaGiftDialogView::Refresh() {
    const PlayerGiftingInfo& info = *PlayerGiftingInfo::Instance();
    // One answer drives the button, the countdown and the message, so the button and the countdown
    // are never shown together.
    const bool canSend = info.CanGiftPlayer(playerId);
    SetShown(sendButton, canSend);
    SetShown(timeToNextGift, !canSend);
    // The target time is set only while a gift cannot go, as the countdown is hidden otherwise.
    if (!canSend) timeToNextGift->CountTo(info.GetNextGiftTime(playerId));
    SetText(message, canSend ? Localized("view__send_gift__message") : WhyNoGift(info));

    // Empty when no gift from this player is known, which selects the "unknown" text.
    const auto last = info.GetLastGiftFrom(playerId);
    const Localization& texts = *Localization::Instance();
    SetText(lastGiftReceived, last ? texts.GetFormatted("view__send_gift__last_received_time",
                                                        texts.StringFormatSeconds(std::max(1.0, (Now() - *last).TotalSeconds()), true))
                                   : Localized("view__send_gift__last_received_unknown"));

    const Friends& friends = *Friends::Instance();
    // Removal is offered only for friends made by code; a friend of another kind gets neither
    // button, since the next line leaves out all friends.
    SetShown(removeFriendButton, friends.IsByCode(playerId));
    // The request button appears only if Friends sees no reason against adding, so a refusal that
    // is already known is not offered.
    SetShown(friendRequestButton, !friends.IsFriend(playerId) && friends.WhyNotAdd(playerId) == FriendCodeErrors::NoError);
}

void SendaGiftDialogView::FindCorporation() {
    // Cleared before asking, so that neither the id nor the button of an earlier player stays
    // while the answer is awaited, or when the feature is off.
    groupID.clear();
    SetShown(viewCorporationButton, false);
    if (!CorporationManager::IsCorpFeatureActive()) return;
    // Keeps the id that was asked about. If the dialog has moved on to another player before the
    // answer comes, the ids differ and the answer is dropped.
    const auto found = [this, asked = playerId](const std::string& group) {
        if (asked != playerId) return;
        groupID = group;
        // An empty group means no corporation to look at, so the button stays hidden.
        SetShown(viewCorporationButton, !group.empty());
    };
    CorpGroups::FindGroupOf(playerId, {{this, found}, {}});
}

void SendaGiftDialogView::UI_ConfirmSendGift() {
    const GiftingData& rules = PlayerGiftingInfo::Instance()->Rules();
    const auto price = static_cast<uint64_t>(std::max(0, rules.giftCostValue));
    // If the money is short, the wallet is told to offer more and nothing is sent; the player has
    // to press the button again afterwards.
    if (!Wallet::Instance()->HasEnough(rules.giftCostType, price, Wallet::IfShort::OfferMore)) return;
    const auto sent = [this] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__social__friends_gifting_confirmation_error",
                                                                GameWarningMessageType::Normal);
        // Closing also refreshes the social screen, through TransitionOut.
        UI_CloseView();
    };
    Gifts::Send(playerId, Ask({this, sent}));
}

void SendaGiftDialogView::UI_SendFriendRequestButton() {
    // Unlike a sent gift, a sent request leaves the dialog open; Refresh works out anew which
    // friend buttons apply.
    const auto sent = [this] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__social__friends_code__confirmation", GameWarningMessageType::Normal);
        Refresh();
    };
    // A refusal is both shown and followed by a Refresh, because it may mean that the buttons no
    // longer match the state of the friendship.
    Friends::Instance()->Add(
        playerId, Ask<void, FriendCodeErrors>({this, sent}, &FriendRefusals::Show, {this, [this](FriendCodeErrors) { Refresh(); }}));
}

void SendaGiftDialogView::OnRemoveFriendButtonClicked() {
    const std::string question = Localization::Instance()->GetFormatted("view__social__friends_code__delete_message", player->PlayerName());
    const auto dialog = engine::Make<GameDialog>(question);
    dialog->title = Localized("view__social__friends_code__delete_title");
    dialog->acceptButtonString = Localized("view__social__friends_code__detete_button");
    dialog->useRedButton = true;
    // The request to remove goes out only from this callback, so dismissing the question changes
    // nothing.
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) { RemoveFriend(); }};
    dialog->Show();
}

void SendaGiftDialogView::RemoveFriend() {
    // The dialog closes only once the removal has succeeded; a refusal is shown and leaves it
    // open.
    Friends::Instance()->Remove(playerId, Ask<void, FriendCodeErrors>({this, [this] { UI_CloseView(); }}, &FriendRefusals::Show));
}

// groupID is filled by FindCorporation, which shows this button only for a group that is not
// empty.
void SendaGiftDialogView::UI_ViewCorporation() { ViewCorpView::AddOnTop(groupID); }

}  // namespace Kelvane::Orvo
