#pragma once
#include <cstdint>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/CoasterBuilder/Track/TrackLayoutParameters.h"
#include "game/CoasterBuilder/Views/CoasterBuildingViewTypes.h"
#include "game/CoasterBuilder/Views/CoasterEditEINResultsInfo.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
class Toggle;
}  // namespace engine

namespace Kelvane::Orvo {

class CoasterEditButtonsPanel;
class CoasterEditEINResultsView;
class CoasterEditor;
class CoasterTrackCompletionStatusUI;

// The coaster builder's HUD: what coaster it is, how long, whether it is closed, the buttons for the selected node, and the results of a
// test run. The coaster editor opens and closes it. It reads all it shows from there, and asks it for changes by CoasterBuildingEvents. The
// train that brings guests rests while it is open.
class CoasterBuildingView final : public BaseView {
public:
    REFLECTED;
    static CoasterBuildingView* Shown();   // none while no coaster is built
    static int32_t CoasterEditionCount();  // how often a finished coaster was left since the start. Offers wait for it

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

    // What others tell it. What it shows of the track it reads there, so a command about the track only says that something is new.
    struct CoasterBuildingViewCommandStruct {
        CoasterBuildingViewCommand command{};
        int32_t value1 = 0, value2 = 0;  // a height, an angle, or x and y
        bool maxReached = false;         // the value turns red
        TrackLayoutParameters coasterStats;
    };
    void UpdateView(const engine::Data& data) override;
    // Nothing happens while no coaster is built.
    static void SendCommand(const CoasterBuildingViewCommandStruct& command);
    static void OpenButtonsPanel();
    static void OpenSuggestedActionText();
    static void CloseSuggestedActionText();
    static void CloseInfoView();
    static void UpdateInfoUIPositionText(int32_t x, int32_t y);  // and shows its panel
    static void UpdateCoasterStatsInRunTestView(const TrackLayoutParameters& coasterStats);

    void ValidateButtonPressed(bool isClaiming);  // claiming: the coaster challenge pays its reward

    // ---- Buttons
    void UI_RunTest();
    void UI_ExitMode();  // warns of a track that nobody can ride
    void UI_RemoveNode();
    void UI_SpecialInsert();
    void UI_RemoveSpecialInsert();
    void UI_SpecialMirror();
    void UI_UndoLastAction();
    void UI_DeleteCoasterTracks();
    void UI_ToggleEffectSize();
    void UI_UnselectNode();
    void UI_TrainModifier();
    void UI_StationModifier();
    void UI_FlattenTrack();
    void UI_ToggleBlockMeshes();
    void UI_ToggleTrackMeshes();
    void UI_EINResultsValidateButton() { ValidateButtonPressed(false); }
    void UI_EINResultsEditButton();
    void UI_SaveButtonPressed();
    void UI_ShowDebugStatsWindow(bool isShown);

private:
    void OnBackButtonPressedCallBack() override;
    void OnUpdate() override;
    void Refresh();  // after each change of the track or its selection
    void UpdateCoasterLengthStatus();
    void TryToOpenSuggestedActionText();
    void ChangeActivePanel(CoasterBuildingViewCommand command);
    void MakeRoomForCards();
    void UpdateAndShowRunTestModeView(const TrackLayoutParameters& coasterStats);
    engine::Task<> ShowResultsAfterRide(CoasterEditEINResultsInfo results);
    void ExitBuilderModeButtonPressed();
    void ShowDebugStats();

    // ---- Building
    engine::SceneObject* coasterEditHUD = nullptr;
    CoasterEditButtonsPanel* coasterEditorButtonsPanel = nullptr;
    engine::SceneObject* headerBackground = nullptr;
    engine::Label* headerText = nullptr;
    engine::Label* coasterLengthText = nullptr;
    engine::Label* coasterLengthSeparatorText = nullptr;
    engine::Label* maxCoasterLengthText = nullptr;
    engine::Label* coasterLengthUnitsText = nullptr;
    CoasterTrackCompletionStatusUI* coasterTrackCompletionStatusUI = nullptr;
    engine::Label* suggestedActionText = nullptr;  // what to do next
    bool hasHint = false;
    engine::SceneObject* blockMeshImage = nullptr;
    engine::SceneObject* trackMeshImage = nullptr;
    engine::Button* trackToggleButton = nullptr;
    engine::Button* blockToggleButton = nullptr;
    engine::Toggle* debugStatsToggle = nullptr;  // for developers alone
    engine::Label* debugStatsWindow = nullptr;

    // ---- The value that a finger changes
    engine::SceneObject* infoUIPanel = nullptr;
    engine::SceneObject* heightUIPanel = nullptr;
    engine::SceneObject* angleUIPanel = nullptr;
    engine::SceneObject* positionUIPanel = nullptr;
    engine::SceneObject* heightVisualHelpers = nullptr;
    engine::SceneObject* twistRotateVisualHelpers = nullptr;
    engine::SceneObject* positionVisualHelpers = nullptr;
    engine::Label* heightLabelText = nullptr;
    engine::Label* heightInfoText = nullptr;
    engine::Label* unitsInfoText = nullptr;
    engine::Label* angleInfoText = nullptr;
    engine::Label* degreesLabelText = nullptr;
    engine::Label* positionXCoordText = nullptr;
    engine::Label* positionYCoordText = nullptr;

    // ---- After a test run
    CoasterEditEINResultsView* coasterEditEINResultsView = nullptr;
    engine::Button* saveBlueprintButton = nullptr;
    engine::SceneObject* saveConfirmationMarker = nullptr;
    engine::SceneObject* challengeWidget = nullptr;

    engine::Ref<CoasterEditor> editor;
    bool isLengthFlashing = false;
    bool hasSeenRide = false;  // and wants to go on
    int32_t previousExcitementValue = 0, previousIntensityValue = 0, previousNauseaValue = 0;
};

VIEW_ID(CoasterBuilderHUDView)

}  // namespace Kelvane::Orvo
