#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorViewTypes.h"

namespace Kelvane::Orvo {

class TrackEditor;

// The handles beside the selected node or special piece, which they follow on the screen.
// A drag that begins on one changes what it stands for.
class CoasterNodeWidgets final : public engine::Component {
public:
    REFLECTED;
    void SetNodeToFollow(const TrackEditor& editor);  // what is selected there
    bool IsMoveButtonPressed(engine::Vector2 position) const;
    bool IsTwistButtonPressed(engine::Vector2 position) const;
    bool IsHeightButtonPressed(engine::Vector2 position) const;

private:
    void SetMode(CoasterNodeWidgetsMode mode);  // not all types of coaster can bank
    void OnLateUpdate() override;

    engine::RectTransform* twistWidget = nullptr;
    engine::RectTransform* moveWidget = nullptr;
    engine::RectTransform* heightWidget = nullptr;
    engine::RectTransform* rotateWidget = nullptr;  // in place of the twist widget for a special piece
    engine::Ref<const TrackEditor> editor;
};

}  // namespace Kelvane::Orvo
