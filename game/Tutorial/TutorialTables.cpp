#include "game/Tutorial/TutorialTables.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "game/Core/DebugTools.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::CommandEnum, None, DragMGR, PlaceMGR, ValidPlacementMGR, DragBurger, PlaceBurger, ValidPlacementBurger,
             DragBathroom, PlaceBathroom, ValidPlacementBathroom, DragTBShop, PlaceTBShop, ValidPlacementTBShop, DragInfoBooth,
             PlaceInfoBooth, ValidPlacementInfoBooth, DragJoystick, PlaceJoystick, ValidPlacementJoystick, PositionMGR, ForcedPath1,
             ForcedPath2)
REFLECT_ENUM(Kelvane::Orvo::MarkerAngleEnum, None, Up, Down, Left, Right)
REFLECT_ENUM(Kelvane::Orvo::BooleanOperationEnum, None, AND, OR, XOR)

namespace Kelvane::Orvo {

REFLECT(SequenceCommandData, commandID, rideToDrag, forcedPositionStartPositionX, forcedPositionStartPositionY, forcedPlacementEndPositionX,
        forcedPlacementEndPositionY, SizeX, SizeY)
REFLECT_ROW(SequenceCommandData, .table = "SequenceCommand")
REFLECT(TutorialSequenceData, sequence, step, sequenceTrigger, gameContext, triggerLevel, maxLevel, triggerCondition,
        triggerConditionParameter, triggerEvent, checkTriggerConditionOnLoad, feature, pause, text, pointOfInterest, markerAngle,
        partialBlockPanel, fullBlockPanel, grayedBlockPanel, tapToClose, canAppearOnTopOfDialog, panelAnchorHorizontal, panelAnchorVertical,
        panelPivotHorizontal, panelPivotVertical, panelPositionHorizontal, panelPositionVertical, panelWidth, prefabToInstantiate,
        hudElementsToHide, hudElementsToEnable, hudElementsInteractable, hudElementsUninteractable, enableTopHUDButtons,
        disableTopHUDButtons, triggerId, commandID, isBuildEntitySequence, canSkip, skipDependency, skipSequenceOnReload,
        conditionalNextStep, tutorialConditionId, triggerOnEnd, skipTriggerOnEnd, eventOnEnd, packReward, logOnStart, logOnComplete)
REFLECT_ROW(TutorialSequenceData, .table = "TutorialSequence")
REFLECT(TutorialConditionData, id, gameplayVariableIds, conditionOperatorOne, conditionOperatorTwo)
REFLECT_ROW(TutorialConditionData, .table = "TutorialConditions")
REFLECT(GameConditionData, id, gameplayVariable, stringValue, integerValue)
REFLECT_ROW(GameConditionData, .table = "GameConditions")

template <class E>
static E Parse(std::string names) {
    std::ranges::replace(names, ';', ',');
    const std::optional<E> members = names.empty() ? E() : engine::ParseMembers<E>(names);
    if (!members) DebugTools::LogError("A step of a lesson names something unknown: {0}", names);
    return members.value_or(E());
}
void TutorialSequenceData::AfterRead() {
    marker = Parse<MarkerAngleEnum>(markerAngle);
    hides = Parse<HUDElementFlag>(hudElementsToHide);
    shows = Parse<HUDElementFlag>(hudElementsToEnable);
    unlocks = Parse<HUDElementFlag>(hudElementsInteractable);
    locks = Parse<HUDElementFlag>(hudElementsUninteractable);
}

std::vector<Point> SequenceCommandData::GetPath() const {
    NOT_BUILT_YET("");
    return {};
}
std::vector<Point> SequenceCommandData::GetFootprint() const {
    NOT_BUILT_YET("");
    return {};
}

std::string TutorialSequenceData::CardToBuild() const {
    NOT_BUILT_YET("");
    return {};
}

bool GameConditionData::IsMet() const {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
