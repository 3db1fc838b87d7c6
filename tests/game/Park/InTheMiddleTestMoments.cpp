// What the player is in the middle of.
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCameraView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/MiniGames/MiniGameTypes.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Park/BigParkPreviewView.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Park/InTheMiddleTest.h"

namespace Kelvane::Orvo {

static void Ask(int32_t view, engine::Data data = {}) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view, .viewParameters = std::move(data)});
}
// The view is captured by value, because the question is asked long after this has returned.
static std::function<bool()> Shows(int32_t view) {
    return [view] { return ViewManager::Instance().IsActiveView(view); };
}

// Both must hold: something is being placed, and the editor's HUD is the view on show.
// Construction mode beneath another screen does not count.
static bool IsInHand() {
    return ParkEditor::Instance()->Placement().InConstructionMode() && ViewManager::Instance().IsActiveView(View::ParkEditorHUDView);
}

// A moment is a name, the steps that lead the player there from the open park, and a question that
// tells whether he is there. The park itself needs no steps.
std::vector<InTheMiddleTest::Moment> InTheMiddleTest::Moments() {
    std::vector<Moment> all{{"the park", [] {}, [] { return SystemManager::Instance()->IsDefaultView(); }}};
    for (const auto& some : {Edits(), CoasterScreens(), OtherScreens()}) all.insert(all.end(), some.begin(), some.end());
    return all;
}

// ---- Edits

void InTheMiddleTest::Lift() {
    const Point ride = EntityOf(RIDE)->PositionInGrid();
    LookAt(ride + Point{0, 3});  // it lies free there
    HoldTile(ride + Point{1, 1});
}
// The ride has to be lifted first, since the button belongs to what is in hand.
void InTheMiddleTest::PressColours() {
    Lift();
    Press("colorButton");
}

std::vector<InTheMiddleTest::Moment> InTheMiddleTest::Edits() {
    const auto isDrawing = Shows(View::TerraformToolSelectionHUDView), isColouring = Shows(View::ColorVariationSelectionHUDView);
    // Picks the tool, then drags along one row, for the path from {29, 17} to {31, 17}. Each tool
    // has a row of its own.
    const auto draw = [this](const char* tool, int32_t y) {
        Terraform(tool);
        DragOver({29, y}, {31, y});
    };
    // Lifting, colours and the path come twice, from the plain park and from within the edit mode.
    // The question is the same for both, so it does not tell the two apart.
    return {
        {"a new ride", [this] { Build(NEW_RIDE); }, &IsInHand},
        {"a ride from the box", [this] { Build(BOXED_RIDE); }, &IsInHand},
        {"a lifted ride", [this] { Lift(); }, &IsInHand},
        {"colours", [this] { PressColours(); }, isColouring},
        {"a path", [=] { draw("paintPathToggle", 17); }, isDrawing},
        {"grass", [=] { draw("paintGrassToggle", 12); }, isDrawing},
        {"a fence", [=] { draw("fenceToggle", 16); }, isDrawing},
        {"the edit mode", [this] { EnterEditMode(); }, Shows(View::EditModeHUDView)},
        {"the edit mode, a lifted ride", [this] { EnterEditMode(), Lift(); }, &IsInHand},
        {"the edit mode, colours", [this] { EnterEditMode(), PressColours(); }, isColouring},
        {"the edit mode, a path", [=, this] { EnterEditMode(), draw("paintPathToggle", 17); }, isDrawing},
        {"the edit mode, the build menu", [this] { EnterEditMode(), TapElement(View::EditModeHUDView, "buildButton"); },
         Shows(View::ParkEntitySelectionHUDView)},
    };
}

// ---- Coasters

void InTheMiddleTest::OpenBuilder(ParkEntity& coaster) {
    // The event carries shared ownership of the coaster. The builder needs the time that follows
    // to open, and the callers rely on it: they tap its HUD or ask for its track straight away.
    EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&coaster));
    Pass(1.5);
}
// Tries nodes upwards from 9 until one lets itself be selected: if 9 and 10 are refused and 11 is
// taken, it returns 11. The loop has no upper end, so the finished coaster must have a selectable
// node at 9 or beyond.
int32_t InTheMiddleTest::ChooseNode() {
    OpenBuilder(Finished());
    int32_t node = 9;
    while (!Coasters::Track().SelectNode(node)) ++node;
    return node;
}
// Changes the track by raising a node, then drops the selection and waits a little, so that the
// test is started from the builder's HUD with no node chosen.
void InTheMiddleTest::TestRide() {
    Coasters::Raise(ChooseNode(), 1);
    Coasters::Track().CancelNodeSelection();
    Pass(0.5);
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
}
// Goes the player's way: the selection for this coaster, the custom category, a card in it, and
// the action button on the card's page. The category has to be tapped before the card is looked
// up, or a card of another category could be found. It stops before "acceptButton", so the
// blueprint is tried and not yet taken.
void InTheMiddleTest::TryBlueprint(ParkEntity& coaster) {
    Ask(View::BlueprintsSelectionView, engine::Shared(&coaster));
    TapElement(View::BlueprintsSelectionView, "customCategoryButton");
    const auto& screen = ViewManager::Instance().GetActiveView<BaseView>(View::BlueprintsSelectionView)->Host();
    TapObject(screen.GetBelow<BuildMenuCardUI>()->Host());
    Pass(1);
    TapElement(View::ParkEntityInfoView, "actionButton");
}

std::vector<InTheMiddleTest::Moment> InTheMiddleTest::CoasterScreens() {
    const auto isBuilding = Shows(View::CoasterBuilderHUDView);
    // Serves the running test and its results alike, because the builder is still in its test mode
    // when back has been pressed and the results are up.
    const auto isTested = [] { return Coasters::Builder().InCoasterRunTestMode(); };
    // Accepting ends the selection and leaves the coaster in hand to be placed, which is why these
    // moments ask IsInHand and not for the blueprints view.
    const auto take = [this](ParkEntity& coaster) {
        TryBlueprint(coaster);
        TapElement(View::BlueprintsSelectionView, "acceptButton");
    };
    return {
        {"a tried blueprint", [this] { TryBlueprint(Begun()); }, Shows(View::BlueprintsSelectionView)},
        {"a tried blueprint in place of a track", [this] { TryBlueprint(Finished()); }, Shows(View::BlueprintsSelectionView)},
        {"a taken blueprint", [=] { take(Begun()); }, &IsInHand},
        {"a taken blueprint in place of a track", [=] { take(Finished()); }, &IsInHand},
        {"an open track",
         [this] {
             OpenBuilder(Begun()), Coasters::LayTrack({{0, 0, 40}});
         },
         isBuilding},
        {"a closed track", [this] { OpenBuilder(Finished()); }, isBuilding},
        {"a node", [this] { ChooseNode(); }, isBuilding},
        {"trains", [this] { OpenBuilder(Finished()), TapElement(View::CoasterBuilderHUDView, "trainModifierButton"); }, isBuilding},
        {"trains that were looked at",
         [this] {
             OpenBuilder(Finished());
             TapElement(View::CoasterBuilderHUDView, "trainModifierButton");
             // Back leaves the trains but not the builder, so the question is still isBuilding.
             // What differs from the moment before is that the trains have been opened and left.
             Host().PressBack();
             Pass(1);
         },
         isBuilding},
        {"a test ride", [this] { TestRide(); }, isTested},
        {"its results", [this] { TestRide(), Host().PressBack(), Pass(2); }, isTested},
        {"a coaster's ways", [] { Ask(View::CoasterCustomizeView, engine::Shared(&Finished())); }, Shows(View::CoasterCustomizeView)},
        {"a coaster's colours", [] { ColorSelectionHUDView::Open(Finished()); }, Shows(View::ColorVariationSelectionHUDView)},
        {"a ride along",
         [] {
             // The train is set going first, so that the camera has a ride to follow.
             Finished().GetBrick<CoasterBrick>()->SetTrainPaused(false);
             ViewManager::Instance().AddView(View::CoasterCameraView, engine::Shared(&Finished()));
         },
         Shows(View::CoasterCameraView)},
    };
}

// ---- Others

std::vector<InTheMiddleTest::Moment> InTheMiddleTest::OtherScreens() {
    // These are reached by different roads, as the game does it: some views are opened directly,
    // some by a button, an event or the modal queue. Each question names the view that must be up
    // at the end.
    return {
        {"a panel", [] { InfoPanelView::Open(*EntityOf(RIDE)); }, Shows(View::InfoPanel)},
        {"the build menu", [this] { Touch("buildMenuButton"); }, Shows(View::ParkEntitySelectionHUDView)},
        {"a photo", [] { ViewManager::Instance().AddView(View::ScreenshotHUDView); }, Shows(View::ScreenshotHUDView)},
        {"the heat maps", [] { EventSystem::Dispatch<UIEvent::FinanceButtonPressed>(); }, Shows(View::HeatmapsView)},
        {"a mini-game", [] { Ask(View::MiniGamesView, MiniGameTypeEnum::WhackAMole); }, Shows(View::MiniGamesView)},
        {"a look at the bigger park",
         [this] {
             // The preview is opened by the hub's manager, so the player has to be in the hub
             // first.
             GoToHub();
             ParkHubManager::Instance()->OpenBigParkPreview();
             // Opening takes a while. The result of the wait is not looked at here, since the
             // moment's own question asks the same thing.
             PassUntil(Shows(View::BigParkPreviewView));
         },
         Shows(View::BigParkPreviewView)},
    };
}

}  // namespace Kelvane::Orvo
