// Steps in the coaster builder. Most of them go on by what it reports: "NodeAdded", "HeightChanged", "BankingChanged", "TrackClosed".
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialStep.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

using Task = engine::Task<>;

const TrackEditor* TrackInWork() {
    CoasterEditor* const builder = ParkEditor::HasInstance() ? ParkEditor::Instance()->GetCoasterEditor() : nullptr;
    return builder && builder->IsOpen() ? builder->GetTrackEditor() : nullptr;
}
bool IsTrackClosed() { return TrackInWork() && TrackInWork()->Track().IsClosed(); }
void SelectLastNode(const std::string&) { EventSystem::Dispatch<CoasterBuildingEvent::SelectLastSuperNode>(); }
void DeselectNode(const std::string&) { EventSystem::Dispatch<CoasterBuildingEvent::DeselectSuperNode>(); }

Task DragAddNode(TutorialStep&, std::string) {
    // A closed track has no end to go on from.
    if (IsTrackClosed()) {
        while (IsTrackClosed()) {
            EventSystem::Dispatch<CoasterBuildingEvent::RemoveNode>();
            co_await engine::NextFrame();
        }
        EventSystem::Dispatch<CoasterBuildingEvent::ClearHistory>();
    }
    SelectLastNode({});
}
void CloseTrack(const std::string&) {
    if (IsTrackClosed())
        EventSystem::Dispatch<TutorialEvent::Tutorial>("TrackClosed");
    else
        SelectLastNode({});
}

Task WaitInsertMenu(TutorialStep& step, std::string) {
    co_await engine::Until([&step] { return step.Done().Count(TutorialEvent::Coaster_InsertMenu) > 0; });
    step.Finish();
}
// The piece in the track ends it. Who closes the menu without one begins anew.
Task DragSpecialInsert(TutorialStep& step, std::string) {
    const auto isOpen = [] { return ViewManager::Instance().IsActiveView(View::SpecialInsertSelectionView); };
    co_await engine::NextFrame();  // the cards find their places
    auto* const menu = ViewManager::Instance().GetActiveView<BaseView>(View::SpecialInsertSelectionView);
    if (auto* const card = menu ? menu->Host().GetBelow<BuildMenuCardUI>() : nullptr) step.Screen().ShowDragOf(*card->Rect());
    co_await engine::Until([=] { return !isOpen(); });
    step.Screen().PointAt(nullptr, false);
    co_await engine::Seconds(1);  // the track may be making room
    TutorialManager::Instance()->PutAside();
}
Task WaitForTwoEdits(TutorialStep& step, std::string) {
    co_await engine::Until([&step] {
        const auto count = [&](TutorialEvent kind) { return step.Done().Count(kind); };
        const int32_t shaping = count(TutorialEvent::Node_ChangeHeight) + count(TutorialEvent::Node_ChangeAngle);
        return shaping > 0 && shaping + count(TutorialEvent::Node_ChangePosition) >= 2;
    });
    step.Finish();
}

// The panel always says what is still missing before the train can run, and the marker points there. While a node is chosen, its handles lie
// below the panel and no button for the train beside the tools: then it stands there, as in the step before.
Task WaitTestCoaster(TutorialStep& step, std::string) {
    const auto& done = step.Done();
    const auto before = TutorialManager::Instance()->GetStepBefore(step.Row());
    while (done.Count(TutorialEvent::Coaster_TestCoaster) + done.Count(TutorialEvent::Coaster_ValidateCoaster) == 0) {
        const std::string missing = !IsTrackClosed()               ? "coasterTrackCompletionText"
                                    : !TrackInWork()->IsFinished() ? "coasterLengthText"
                                                                   : "runTestButton";
        step.Screen().ShowText("tutorial__coaster__" + missing);
        const engine::SceneObject* const element = TutorialElements::Find("(" + missing + ")");
        step.Screen().PointAt(element ? element->Rect() : nullptr, missing == "runTestButton");
        const bool hasHandles = TrackInWork() && TrackInWork()->SelectedPlace();
        step.Screen().PlacePanel(hasHandles && before ? *before : step.Row());
        co_await engine::NextFrame();
    }
    step.Finish();
}

const bool added[] = {
    TutorialActions::Add("DragAddNode", {.run = DragAddNode, .needsPlayer = true}),
    TutorialActions::Add("CloseTrack", {.now = CloseTrack, .needsPlayer = true}),
    TutorialActions::Add("ChangeHeight", {.now = SelectLastNode, .needsPlayer = true}),
    TutorialActions::Add("ChangeBanking", {.now = SelectLastNode, .needsPlayer = true}),
    TutorialActions::Add("SelectNode", {.needsPlayer = true}),
    TutorialActions::Add("UnselectNode", {.needsPlayer = true}),
    TutorialActions::Add("SelectLastSuperNode", {.now = SelectLastNode, .comesFirst = true}),
    TutorialActions::Add("DeselectSuperNode", {.now = DeselectNode}),
    TutorialActions::Add("WaitInsertMenu", {.run = WaitInsertMenu, .needsPlayer = true}),
    TutorialActions::Add("DragSpecialInsert", {.run = DragSpecialInsert, .needsPlayer = true}),
    TutorialActions::Add("Wait2Manip", {.run = WaitForTwoEdits, .needsPlayer = true}),
    TutorialActions::Add("WaitTestCoaster", {.run = WaitTestCoaster, .needsPlayer = true}),
};

}  // namespace
}  // namespace Kelvane::Orvo
