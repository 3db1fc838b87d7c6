#pragma once
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Player/RewardTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class MilestoneBar;
class PackPrice;
class SeasonalEventAd;

// The season's screen: how long it runs, its milestones with their rewards, the season's pass, and a pack for a video.
class SeasonalEventInfoView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static void Show();  // nothing without a season

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // the season ends: it closes

    void UI_BuySeasonPass();  // the open track shows as soon as the pass is there
    void UI_GoToMission();
    void UI_OpenShop();
    void UI_CloseButton();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }
    void ShowLook();
    void ShowSeasonPass();
    void ShowMilestones();
    engine::Task<> BuySeasonPass();
    void OnRewardTapped(size_t index, RewardTrack track);  // claims it, or says why it can't be had yet

    engine::Label *viewTitle = nullptr, *eventDescription = nullptr;
    Countdown* seasonTimer = nullptr;
    engine::Image *logo = nullptr, *background = nullptr, *banner = nullptr;
    MilestoneBar* milestones = nullptr;
    engine::Label* missionsDone = nullptr;
    SeasonalEventAd* ad = nullptr;
    // ---- The season's pass
    engine::Image* passIcon = nullptr;
    engine::SceneObject *seasonPassActive = nullptr, *seasonPassLocked = nullptr;
    engine::Button* buySeasonPassButton = nullptr;
    PackPrice* seasonPassPrice = nullptr;
};

VIEW_ID(SeasonalEventView)

}  // namespace Kelvane::Orvo
