#include "game/Social/Views/SendaGiftDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/PlayerRow.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

REFLECT(SendaGiftDialogView, player, playfabIDText, lastGiftReceived, sendButton, giftPrice, timeToNextGift, message, friendRequestButton,
        removeFriendButton, viewCorporationButton)
REFLECT_BASE(SendaGiftDialogView, QuestionView)
REFLECT_OPERATIONS(SendaGiftDialogView, UI_ConfirmSendGift, UI_SendFriendRequestButton, OnRemoveFriendButtonClicked, UI_ViewCorporation)

void SendaGiftDialogView::Show(const std::string&) { NOT_BUILT_YET(""); }
void SendaGiftDialogView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }

static engine::DateTime Now() { return TimeManager::Instance().GetDateTime(); }

void SendaGiftDialogView::UI_ConfirmSendGift() {
    const auto sent = [this] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__social__friends_gifting_confirmation_error",
                                                                GameWarningMessageType::Normal);
        UI_CloseView();
    };
    Gifts::Send(playerId, Ask({this, sent}));
}

void SendaGiftDialogView::Refresh() {
    const PlayerGiftingInfo& info = *PlayerGiftingInfo::Instance();
    const bool canSend = info.CanGiftPlayer(playerId);
    sendButton->SetInteractable(canSend);
    if (!canSend) timeToNextGift->CountTo(info.GetNextGiftTime(playerId));
    timeToNextGift->Host().SetActive(!canSend);
    const auto last = info.GetLastGiftFrom(playerId);
    const Localization& texts = *Localization::Instance();
    lastGiftReceived->SetText(last ? texts.GetFormatted("view__send_gift__last_received_time",
                                                        texts.StringFormatSeconds(static_cast<int64_t>((Now() - *last).TotalSeconds())))
                                   : Localized("view__send_gift__last_received_unknown"));
}

void SendaGiftDialogView::UI_SendFriendRequestButton() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::OnRemoveFriendButtonClicked() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::UI_ViewCorporation() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::FindCorporation() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
