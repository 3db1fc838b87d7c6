#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Data.h"
#include "game/Core/Events/EventData.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

struct TutorialReport;
enum class HUDElementFlag : uint32_t;

// Triggers of the tutorial, and what the player has done. From Coaster_ExitCoaster to ParkChanged they are kinds of reports: Tutorial is
// raised with a TutorialReport of that kind, whose value stands behind it.
// Members from 100 on are told apart by name only.
enum class TutorialEvent : int32_t {
    Tutorial = 0,
    TutorialViewOpened = 1,
    TutorialViewClosed = 2,
    Coaster_ExitCoaster = 3,
    Coaster_TrackIsClosed = 4,   // value: bool
    Coaster_CoasterTooLong = 5,  // value: bool
    Coaster_TestCoaster = 6,
    Coaster_ValidateCoaster = 7,
    Coaster_InsertMenu = 8,
    Node_ChangeHeight = 9,
    Node_ChangeAngle = 10,
    Node_ChangePosition = 11,
    Camera_Rotate = 12,                     // value: float
    Camera_Zoom = 13,                       // value: float
    Camera_Move = 14,                       // value: float
    LastTapEntity = 15,                     // value: the ParkEntity
    IsPlacementValid = 16,                  // value: bool
    LastHoldEntity = 17,                    // value: the ParkEntity
    LastDestinationPosition = 18,           // value: Point
    BuildingEntityPlacementConfirmed = 20,  // value: the ParkEntity
    ParkChanged = 23,
    BuildingEntityCreated = 100,
    ForceReloadSeason = 101,
};
EVENT_DATA(TutorialEvent::Tutorial, std::string, TutorialReport)  // a trigger

// Something the player has done that steps of the tutorial may wait for.
struct TutorialReport {
    TutorialEvent kind{};
    engine::Data value;
};

// What the tutorial wants of the HUD and the build menu.
enum class TutorialRequest : int32_t {
    HideHUDElements,
    EnableHUDElements,
    EnableTopUIBarUserInteraction,
    DisableTopUIBarUserInteraction,
    BuildMenu_ForceBuildingSpecificEntity,
    BuildMenu_ClearForcedEntity,
    BuildMenu_SendCardUITransform,
    DisableTutorialConeHighlight,
    HUDElementsInteractable,
    HUDElementsUninteractable,
};
EVENT_DATA(TutorialRequest::HideHUDElements, HUDElementFlag)
EVENT_DATA(TutorialRequest::EnableHUDElements, HUDElementFlag)
EVENT_DATA(TutorialRequest::BuildMenu_ForceBuildingSpecificEntity, std::string)    // the card's id
EVENT_DATA(TutorialRequest::BuildMenu_SendCardUITransform, engine::RectTransform)  // the card's in the build menu
EVENT_DATA(TutorialRequest::HUDElementsInteractable, HUDElementFlag)
EVENT_DATA(TutorialRequest::HUDElementsUninteractable, HUDElementFlag)

// What the tutorial gives the player.
enum class TutorialRewardEvent : int32_t {
    CardPack,
    ColorPack,
    FirstPack,
    CollectorCoins,
    MaxCardUpgrade,
};
EVENT_DATA(TutorialRewardEvent::CardPack, std::string)         // the pack's id
EVENT_DATA(TutorialRewardEvent::ColorPack, std::string, void)  // the pack's id
EVENT_DATA(TutorialRewardEvent::FirstPack, std::string, void)  // the pack's id

}  // namespace Kelvane::Orvo
