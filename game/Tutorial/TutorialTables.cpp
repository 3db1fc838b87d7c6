/*
 * Ties the rows of the tutorial tables to their structs and works out what the raw columns mean.
 * The reflection lists name the fields that are read and the table of each row type. AfterRead
 * then turns the text columns for the marker and the HUD into enum values, so it must have run
 * before those are used. The other methods compute on demand from a row: the tiles of a path or a
 * building, the card to build, and whether a game condition holds.
 */
#include "game/Tutorial/TutorialTables.h"

#include <algorithm>
#include <cstdlib>

#include "engine/records/Enum.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/DebugTools.h"
#include "game/Player/Account.h"
#include "game/Shop/Shop.h"
#include "game/Tutorial/TutorialActions.h"

REFLECT_ENUM(Kelvane::Orvo::CommandEnum, None, DragMGR, PlaceMGR, ValidPlacementMGR, DragBurger, PlaceBurger, ValidPlacementBurger,
             DragBathroom, PlaceBathroom, ValidPlacementBathroom, DragTBShop, PlaceTBShop, ValidPlacementTBShop, DragInfoBooth,
             PlaceInfoBooth, ValidPlacementInfoBooth, DragJoystick, PlaceJoystick, ValidPlacementJoystick, PositionMGR, ForcedPath1,
             ForcedPath2)
REFLECT_ENUM(Kelvane::Orvo::MarkerAngleEnum, None, Up, Down, Left, Right)
REFLECT_ENUM(Kelvane::Orvo::BooleanOperationEnum, None, AND, OR, XOR)

namespace Kelvane::Orvo {

// marker, hides, shows, unlocks, locks and sequenceCommandData are missing from the list below on
// purpose: they are no columns but are derived or put in after reading.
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
    // Both separators end up as commas, so "ShopButton;BuildButton" reads like
    // "ShopButton,BuildButton". An empty column is valid and gives the default value without an
    // error; an unknown name logs one and gives that same default for the whole column.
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
    const Point end{forcedPlacementEndPositionX, forcedPlacementEndPositionY};
    Point tile = Start();
    // A path runs along one axis, and x decides when both differ. From (3,5) to (3,8) the step is
    // (0,1) and the length 3, which gives (3,5), (3,6) and (3,7). With start and end equal the
    // length is 0, so the path is empty and the sign of the step does not matter.
    const Point step = tile.x == end.x ? Point{0, tile.y < end.y ? 1 : -1} : Point{tile.x < end.x ? 1 : -1, 0};
    const int32_t length = tile.x == end.x ? std::abs(end.y - tile.y) : std::abs(end.x - tile.x);
    std::vector<Point> path;
    for (int32_t i = 0; i < length; ++i, tile = {tile.x + step.x, tile.y + step.y}) path.push_back(tile);
    return path;
}
std::vector<Point> SequenceCommandData::GetFootprint() const {
    std::vector<Point> tiles;
    // Start is the corner with the lowest coordinates: at (4,7) with size 2 by 1 the tiles are
    // (4,7) and (5,7). A size of 0 gives none.
    for (int32_t x = 0; x < SizeX; ++x)
        for (int32_t y = 0; y < SizeY; ++y) tiles.push_back({Start().x + x, Start().y + y});
    return tiles;
}

std::string TutorialSequenceData::CardToBuild() const {
    // The argument of the action wins; the card of the command counts only when that argument is
    // empty.
    const std::string named = TutorialActions::Find(triggerId).argument;
    return named.empty() ? sequenceCommandData.rideToDrag : named;
}

bool GameConditionData::IsMet() const {
    switch (gameplayVariable) {
        case GameplayVariableEnum::None:
            return true;
        case GameplayVariableEnum::PlayerLevel:
            // The bound itself counts: with integerValue 5, level 5 is enough.
            return Account::GetPlayerLevel() >= integerValue;
        case GameplayVariableEnum::ColorCardCount:
            return CardInventory::HasInstance() && CardInventory::Instance()->GetNumberOfColorCardsOwned() >= integerValue;
        case GameplayVariableEnum::PurchasedPack:
            return Shop::IsPackPurchased(stringValue);
    }
    // Reached by a value that has no case above; such a condition is not met.
    return false;
}

}  // namespace Kelvane::Orvo
