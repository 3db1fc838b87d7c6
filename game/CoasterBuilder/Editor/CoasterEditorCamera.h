#pragma once
#include "engine/core/Vectors.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;
class TrackEditor;

// Where the park's camera stands while a track is built.
class CoasterEditorCamera {
public:
    // Flies to what is selected; further away from an open end, where track is added.
    void SetNodeEditionCameraPosition(const TrackEditor& editor);
    // A drag begins: back from an open end, or behind a node that is banked.
    void PlaceCameraToEditMode(NodeEditionType nodeEditionType, const TrackEditor& editor);
    // It is over.
    void ReCenterCameraPositionToNodeEditionMode(const engine::Vector3& node);
    void ReCenterCameraPositionToNodeEditionModeFromAngle(const engine::Vector3& node);
    void ReturnCameraToGamePosition();  // the player can pan again

    // A coaster from end to end, as the park shows it. A panel may cover so much of the screen from below.
    static void ShowWhole(const ParkEntity& coaster, float coveredShare = 0);

private:
    void SaveCurrentCameraPositionAndOrientation();

    float currentDistanceFromNode = 50;
    engine::Vector3 preNodeMoveCameraOrientation{0, 0, 1};
};

}  // namespace Kelvane::Orvo
