/*
 * Gives the reflection the names of both pop-up enums; an enumerator added in the header has to be
 * added to its list here too.
 */
#include "game/ViewManager/ModalPanelsManagerTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::ModalPanelPriorityEnum, None, Immediate, Critical, P1, High, Medium, Low)
REFLECT_ENUM(Kelvane::Orvo::ModalPanelTypeEnum, None, DynamicPopup, AnalyticsPopup, PlayfabPopup, VipPopup, CoasterChallengePopup,
             DoubleRewardPopup, RateUsPopup, AnnouncementPopup, SpecialOfferPopup, GiftsPopup, GameplayPopup, NotificationPopup,
             SpecialPopup, DailyLoginView, CeremonyView)
