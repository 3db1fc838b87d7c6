#pragma once
#include <cstdint>
#include <optional>

#include "engine/core/Object.h"
#include "game/CoasterBuilder/Editor/CoasterEditorCamera.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class TrackEditor;
class TrackHandles;

// Turns touches into edits of the track: a node or a special piece is pulled by itself, or by the widgets beside it while it is selected.
// The camera follows what is edited, and the builder's HUD shows the values. When nothing is selected any more, the camera goes back. The
// tutorial hears of either.
class TrackTouches final : public engine::Object {
public:
    TrackTouches(TrackEditor& editor, const TrackHandles& handles);
    void RegisterInputEvents();
    void UnregisterInputEvents();

    void ShowNode(int32_t index);  // the camera flies there and back

private:
    void OnSelectionChanged();
    void OnTapHandler(engine::Vector2 tapPosition);
    void OnScreenInputHandler(engine::Vector2 position);
    void OnWidgetTouched(engine::SceneObject& widget, engine::Vector2 position);
    void OnDragHandler(engine::Vector2 prevDragPos, engine::Vector2 curDragPos);
    void OnSingleTouchEndedHandler(engine::Vector2 position);
    bool SelectHandleAt(engine::Vector2 position);
    void StartEdition(NodeEditionType type, engine::Vector2 position);
    void EndEdition();
    void ShowValue(bool maxReached) const;                    // that the finger changes
    float HeightUnder(engine::Vector2 screenPosition) const;  // on the upright plane through the node that faces the camera

    engine::Ref<TrackEditor> editor;
    engine::Ref<const TrackHandles> handles;
    CoasterEditorCamera camera;
    std::optional<engine::Vector2> pressed;                   // where a finger is down on a handle that it does not pull yet
    NodeEditionType nodeEditionType = NodeEditionType::None;  // what a finger changes now
    engine::Vector2 grip{0, 0};                               // from it to the node, on the screen
    engine::Vector3 ahead{0, 0, 0};                           // how far it is before the track, which could not follow
};

}  // namespace Kelvane::Orvo
