/*
 * Asks the player whether they want to watch a video for a reward, and waits for the answer as a
 * task. Ask and the screen share one Question: Ask fills in the offer and requests the screen, the
 * watch button writes its answer there, and Ask reads it once the screen is gone. Only then is the
 * video started.
 */
#include "game/Shop/DoubleRewardAdView.h"

#include "engine/resources/Assets.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/L10N/Localization.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(DoubleRewardAdView, rewardImage, messageText, watchAdButton, skipButton)
REFLECT_BASE(DoubleRewardAdView, BaseView)
REFLECT_OPERATIONS(DoubleRewardAdView, UI_WatchAd, UI_Skip)

struct DoubleRewardAdView::Question final : engine::Object {
    Offer offer;
    // Stays false unless the watch button is pressed, so closing in another way is a no.
    bool isWanted = false;
};

engine::Task<bool> DoubleRewardAdView::Ask(Offer offer) {
    const EngagementHandler* const operators = EngagementHandler::Instance();
    // These cases end before a screen is requested, and no answer is reported.
    if (!operators || !operators->IsAdActive() || !RewardVideosManager::Instance().CanPlayVideos()) co_return false;
    const auto asked = engine::Make<Question>();
    asked->offer = std::move(offer);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::DoubleRewardAdView, .viewParameters = asked});
    // Waits for the request to go and not for a button, so it goes on however the screen was
    // closed.
    co_await engine::Until([] { return !ModalPanelsManager::Instance()->IsRequested(View::DoubleRewardAdView); });
    AnalyticsPayload answer = asked->offer.details;
    answer.emplace("acceptVideoAdAnswer", asked->isWanted ? "Yes" : "No");
    AnalyticsWrapper::SendEvent("userAcceptVideoAd", std::move(answer));
    if (!asked->isWanted) co_return false;
    auto video = VideoRewards::Watch(asked->offer.video);
    co_return co_await video;
}

void DoubleRewardAdView::UpdateView(const engine::Data& data) {
    Question* const asked = data.Need<Question>();
    if (!asked) return;
    question = engine::Shared(asked);
    const Offer& offer = question->offer;
    if (rewardImage && !offer.picture.empty()) rewardImage->SetPicture(engine::Assets::Load<engine::Picture>(offer.picture));
    SetText(messageText, Localized(offer.message.empty() ? "double_reward__message" : offer.message));
}

void DoubleRewardAdView::UI_WatchAd() {
    // Has to be set before closing, because the closing is what lets Ask go on and read it.
    if (question) question->isWanted = true;
    Close();
}
void DoubleRewardAdView::UI_Skip() { Close(); }

}  // namespace Kelvane::Orvo
