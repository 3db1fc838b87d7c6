#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Which of the waiting pop-ups opens first: the lower, the sooner.
enum class ModalPanelPriorityEnum : int32_t { None, Immediate, Critical, P1, High, Medium, Low };

// The kinds of pop-up that wait for their turn.
enum class ModalPanelTypeEnum : int32_t {
    None,
    DynamicPopup,
    AnalyticsPopup,
    PlayfabPopup,
    VipPopup,
    CoasterChallengePopup,
    DoubleRewardPopup,
    RateUsPopup,
    AnnouncementPopup,
    SpecialOfferPopup,
    GiftsPopup,
    GameplayPopup,
    NotificationPopup,
    SpecialPopup,
    DailyLoginView,
    CeremonyView
};

}  // namespace Kelvane::Orvo
