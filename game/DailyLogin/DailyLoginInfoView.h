#pragma once
#include "engine/core/Task.h"
#include "game/Player/RewardTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class MilestoneBar;

// The gifts for coming back: one for each day, in the colours of the season. A gift that was taken may come again for a video.
class DailyLoginInfoView final : public BaseView {
public:
    REFLECTED;
    static void Open();  // the event calendar instead, while the gifts are switched off

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_OpenGift();  // the first that waits, as a touch on it does
    void UI_OpenCalendar();
    void UI_CloseButton();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }
    void ShowDays();
    void ShowHello();
    void OnDayTapped(size_t day, RewardTrack);  // takes its gift, or says why it can't be had
    static engine::Task<> OfferAgain(size_t day);

    engine::Label *viewTitle = nullptr, *hello = nullptr;
    engine::Image *logo = nullptr, *background = nullptr, *banner = nullptr;
    MilestoneBar* days = nullptr;
    Countdown* untilNextDay = nullptr;
    engine::Button* openButton = nullptr;  // while a gift waits
};

VIEW_ID(DailyLoginInfoView)

}  // namespace Kelvane::Orvo
