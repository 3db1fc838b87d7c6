#pragma once
#include <string>

#include "game/Loading/QuestionView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class PlayerRow;

// A friend, or a fellow member of the corporation: sends them a gift, and leads to their corporation.
class SendaGiftDialogView final : public QuestionView {
public:
    REFLECTED;
    static void Show(const std::string& playerId);
    void UpdateView(const engine::Data& data) override;  // the player's id
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

    void UI_ConfirmSendGift();
    void UI_SendFriendRequestButton();
    void OnRemoveFriendButtonClicked();  // asks first
    void UI_ViewCorporation();

private:
    void OnStarted() override;
    void Refresh();
    void FindCorporation();
    void RemoveFriend();

    PlayerRow* player = nullptr;
    engine::Label *playfabIDText = nullptr, *lastGiftReceived = nullptr;
    engine::Button* sendButton = nullptr;
    engine::Label* giftPrice = nullptr;
    engine::Image* priceIcon = nullptr;
    Countdown* timeToNextGift = nullptr;  // in place of the button, until the next one may go
    engine::Label* message = nullptr;     // why not, or what a gift holds
    // Each is shown where it fits
    engine::Button *friendRequestButton = nullptr, *removeFriendButton = nullptr, *viewCorporationButton = nullptr;

    std::string playerId, groupID;
};

VIEW_ID(SendaGiftDialogView)

}  // namespace Kelvane::Orvo
