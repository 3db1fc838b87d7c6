#pragma once
#include <memory>
#include <string>

#include "engine/core/Task.h"
#include "game/Analytics/AnalyticsPayload.h"
#include "game/Shop/VideoRewards.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// Offers what the player has just won a second time, for a video.
class DoubleRewardAdView final : public BaseView {
public:
    REFLECTED;
    struct Offer {
        PromisedVideo video;       // which gives it
        std::string picture;       // of the reward: its path
        std::string message;       // a localization key; empty: the one for all
        AnalyticsPayload details;  // reported with the player's answer
    };
    // True once the video was watched to its end. It ends in every case, also when there is no video, the player is too new or the
    // operators have none offered, or the screen is closed from elsewhere.
    static engine::Task<bool> Ask(Offer offer);

    void UI_WatchAd();
    void UI_Skip();
    void UpdateView(const engine::Data& data) override;

private:
    struct Question;
    void OnBackButtonPressedCallBack() override { UI_Skip(); }

    engine::Image* rewardImage = nullptr;
    engine::Label* messageText = nullptr;
    engine::Button *watchAdButton = nullptr, *skipButton = nullptr;

    std::shared_ptr<Question> question;
};

VIEW_ID(DoubleRewardAdView)

}  // namespace Kelvane::Orvo
