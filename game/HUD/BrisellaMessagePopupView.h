#pragma once
#include <cstdint>
#include <string>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// The park's advisor says something to the player, and may bring a reward.
class BrisellaMessagePopupView final : public BaseView {
public:
    REFLECTED;
    struct MessageConfig {
        engine::Callback<> OnOkPressedAction;        // heard once
        bool showCloseButton = true;                 // only beside an OK button that does something
        std::string titleId, messageId, okButtonId;  // localization keys; the last one may be empty
        // What comes with the message is only shown: whoever opens it gives it.
        bool showReward = false;
        int32_t rewardTicketAmount = 0, rewardHeartAmount = 0, rewardPackAmount = 0, rewardSkinAmount = 0;
        bool operator==(const MessageConfig&) const = default;
    };
    static void Open(MessageConfig message);

    void UI_OKPressed();
    void UI_CloseView();

    void UpdateView(const engine::Data& data) override;  // a MessageConfig

private:
    void OnBackButtonPressedCallBack() override;

    engine::Label *messageTitle = nullptr, *messageText = nullptr, *okButtonText = nullptr;
    engine::SceneObject *rewardsParent = nullptr, *rewardTicket = nullptr, *rewardHeart = nullptr, *rewardPack = nullptr,
                        *rewardSkin = nullptr;
    engine::Label *rewardTicketAmountText = nullptr, *rewardHeartAmountText = nullptr, *rewardPackAmountText = nullptr,
                  *rewardSkinAmountText = nullptr;
    engine::Button* closeButton = nullptr;

    MessageConfig config;
};

VIEW_ID(BrisellaMessagePopupView)

}  // namespace Kelvane::Orvo
