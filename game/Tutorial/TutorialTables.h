#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Core/Maths/Point.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/HUD/HUDElementFlag.h"

namespace Kelvane::Orvo {

// What a step lets the player place, drag or paint.
enum class CommandEnum : int32_t {
    None,
    DragMGR,
    PlaceMGR,
    ValidPlacementMGR,
    DragBurger,
    PlaceBurger,
    ValidPlacementBurger,
    DragBathroom,
    PlaceBathroom,
    ValidPlacementBathroom,
    DragTBShop,
    PlaceTBShop,
    ValidPlacementTBShop,
    DragInfoBooth,
    PlaceInfoBooth,
    ValidPlacementInfoBooth,
    DragJoystick,
    PlaceJoystick,
    ValidPlacementJoystick,
    PositionMGR,
    ForcedPath1,
    ForcedPath2
};
struct SequenceCommandData {
    REFLECTED;
    CommandEnum commandID{};
    std::string rideToDrag;  // the card
    // Tiles: where the building or the path begins, where the path ends, and how large the building is
    int32_t forcedPositionStartPositionX = 0, forcedPositionStartPositionY = 0;
    int32_t forcedPlacementEndPositionX = 0, forcedPlacementEndPositionY = 0;
    int32_t SizeX = 0, SizeY = 0;

    Point Start() const { return {forcedPositionStartPositionX, forcedPositionStartPositionY}; }
    std::vector<Point> GetPath() const;  // from the start on, without the end itself
    std::vector<Point> GetFootprint() const;
};

// The way in which a marker points at an element. None: there is no marker.
enum class MarkerAngleEnum : int32_t { None, Up, Down, Left, Right };

// One step of a lesson. Lessons are sequences of steps, which are counted from 1.
struct TutorialSequenceData {
    REFLECTED;
    int32_t sequence = 0, step = 0;

    // ---- When it begins
    std::string sequenceTrigger;  // raised as TutorialEvent::Tutorial. Empty: it only follows another step
    GameContextEnum gameContext{};
    int32_t triggerLevel = 0, maxLevel = 0;                   // of the player; 0: no limit
    std::string triggerCondition, triggerConditionParameter;  // see TutorialConditions
    std::string triggerEvent;                                 // "GameStateEvent.ParkEntered": the condition is looked at again
    bool checkTriggerConditionOnLoad = false;                 // then the condition alone begins it, without a trigger
    FeatureEnum feature{};                                    // must be on
    float pause = 0;  // seconds since the lesson before: what nobody asked for leaves the player in peace

    // ---- What it shows
    std::vector<std::string> text;  // keys, one a page. None: the step is over once its action has begun
    std::string pointOfInterest;    // addresses of elements, see TutorialElements; ';' between them
    std::string markerAngle;        // a marker points at them: "Up", "Down", "Left" or "Right". Empty: there is none
    // What can be touched: all, the first point of interest, or nothing but "next". Dark: the screen around the points
    bool partialBlockPanel = false, fullBlockPanel = false, grayedBlockPanel = false;
    bool tapToClose = false;  // a tap anywhere is "next"
    bool canAppearOnTopOfDialog = false;
    // The panel's place and width. All of them 0: it stands where the points of interest leave room
    float panelAnchorHorizontal = 0, panelAnchorVertical = 0, panelPivotHorizontal = 0, panelPivotVertical = 0, panelPositionHorizontal = 0,
          panelPositionVertical = 0, panelWidth = 0;
    std::string prefabToInstantiate;  // a template above the panel, such as a picture
    // Parts of the HUD by their names, with ';' or ',' between them
    std::string hudElementsToHide, hudElementsToEnable, hudElementsInteractable, hudElementsUninteractable;
    bool enableTopHUDButtons = false, disableTopHUDButtons = false;

    // ---- What happens
    std::string triggerId;  // its action, "Focus(Casino)": see TutorialActions
    CommandEnum commandID{};
    bool isBuildEntitySequence = false;  // a building in the player's hand ends it

    // ---- How it ends
    bool canSkip = false;
    std::vector<int32_t> skipDependency;  // lessons that are over too when the player skips it
    bool skipSequenceOnReload = false;    // left in the middle, the lesson is over; else it begins anew
    int32_t conditionalNextStep = -1;     // goes on there if the condition holds, and nowhere if not; -1: simply with the next one
    int32_t tutorialConditionId = -1;
    std::string triggerOnEnd, skipTriggerOnEnd;  // a trigger, or an event such as "GameStateEvent.NormalGameState"
    std::string eventOnEnd, packReward;          // a TutorialRewardEvent and its pack
    std::string logOnStart, logOnComplete;       // for the analytics

    // ---- What these stand for
    MarkerAngleEnum marker{};
    HUDElementFlag hides{}, shows{}, unlocks{}, locks{};  // in the HUD
    SequenceCommandData sequenceCommandData;              // that of the command, put in by TutorialSequences
    void AfterRead();
    std::string CardToBuild() const;  // that its action names, "DragRide(Flat_Teacups)", or its command

    bool operator==(const TutorialSequenceData& other) const { return sequence == other.sequence && step == other.step; }
};

// One or more game conditions, joined from left to right.
enum class BooleanOperationEnum : int32_t { None, AND, OR, XOR };
struct TutorialConditionData {
    REFLECTED;
    int32_t id = -1;
    std::vector<int32_t> gameplayVariableIds;
    BooleanOperationEnum conditionOperatorOne{}, conditionOperatorTwo{};
};
struct GameConditionData {
    REFLECTED;
    int32_t id = -1;
    GameplayVariableEnum gameplayVariable{};
    std::string stringValue;   // the pack
    int32_t integerValue = 0;  // at least so many
    bool IsMet() const;
};

}  // namespace Kelvane::Orvo
