/*
 * Holds the builder's buttons and the one cooldown they share, and answers whether some of the
 * actions can be used now. The building view binds its actions first and then has the panel
 * refreshed from the track editor.
 */
#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/Core/Time/MultiActionCooldown.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class CoasterBuildingView;
class TrackEditor;

// The coaster builder's buttons: those that fit the selected node. One that can't act now says why when it is pressed.
class CoasterEditButtonsPanel final : public engine::Component {
public:
    REFLECTED;
    void InitAllButtons(CoasterBuildingView& view);  // once
    // The panel doesn't watch the editor, so call it after each change to the selection or the
    // track.
    void Refresh(const TrackEditor& editor);
    void ShowButtonsPanel();
    void HideButtonsPanel();
    // These three go by what is visible: after a Refresh, and false while the panel is hidden.
    bool CanUnselectNode() const;
    bool CanRunTestMode() const;
    bool CanExitMode() const;

private:
    void ExplainButtons(const TrackEditor& editor, NodeSelectionContext context);

    // Set through reflection by name. A layout may leave buttons out; they stay null and are
    // skipped.
    engine::Button* runTestButton = nullptr;
    engine::Button* exitModeButton_Red = nullptr;
    engine::Button* removeLastNodeButton = nullptr;
    engine::Button* removeCurrentNodeButton = nullptr;
    engine::Button* addSpecialButton = nullptr;
    engine::Button* removeSpecialButton = nullptr;
    engine::Button* undoButton = nullptr;
    engine::Button* deleteTrackButton = nullptr;
    engine::Button* smallEffectSizeButton = nullptr;
    engine::Button* wideEffectSizeButton = nullptr;
    engine::Button* unselectNodeButton = nullptr;
    engine::Button* mirrorSpecialPieceButton = nullptr;
    engine::Button* trainModifierButton = nullptr;
    engine::Button* stationModiferButton = nullptr;
    engine::Button* flattenButton = nullptr;
    // One for the whole panel, not one for each button.
    MultiActionCooldown multiActionCooldown{0.5f};
};

}  // namespace Kelvane::Orvo
