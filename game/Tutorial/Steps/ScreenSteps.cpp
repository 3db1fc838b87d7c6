// Steps that open, close or arrange screens, and those on the map between the parks.
#include "engine/core/Numbers.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Toggle.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/MainHUDBubbleButton.h"
#include "game/HUD/MainHUDView.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkHub/ParkHubCamera.h"
#include "game/ParkHub/ParkHubSign.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialPark.h"
#include "game/Tutorial/TutorialStep.h"
#include "game/Tutorial/TutorialView.h"

namespace Kelvane::Orvo {
namespace {

// Stands behind several names in the table below, so a change here reaches all of them.
void ShowPark(const std::string&) { MainHUDView::ClearScreen(); }
void LeaveOnlyPark(const std::string&) { MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToEmptyView); }
void OpenMissions(const std::string&) { MissionView::Open(); }
void OpenChallenge(const std::string&) { MissionView::Open(MissionView::Tab::CoasterChallenge); }
// The info view is closed before the menu opens, so that the two do not stand open together.
void OpenBuildMenu(const std::string&) {
    ParkEntityInfoView::CloseView();
    MainHUDView::OpenBuildMenu(false);
}
// The card comes from the tutorial view and not from the row, whose argument is ignored. Without a
// current card nothing opens.
void OpenCard(const std::string&) {
    if (const auto card = TutorialView::currentCardData()) ParkEntityInfoView::Show({.cardData = card, .allowUpgrade = true});
}
void CalmUpgradeButton(const std::string&) { ParkEntityInfoView::StopPulsateUpgradeArrow(); }

// The screen is cleared before the panel is opened. CloseInfoPanel below uses the same clearing
// call, so the other order could take the new panel away again. The argument plays no part.
void OpenEntrance(const std::string&) {
    MainHUDView::ClearScreen();
    TutorialPark::LookAt(Park::Instance()->GetParkEntrance().Host().Position(), TutorialPark::NEAR);
    ParkEditor::OpenParkEntranceInfoPanel();
}
// The first ride whose guests find its price wrong, or else the entrance.
void OpenPrices(const std::string& none) {
    // The condition HasMispricedRide asks the same search, so a lesson that starts by it looks for
    // its ride in the same way. The price may have changed since, hence the way out to the
    // entrance.
    const auto ride = TutorialPark::FindMispricedRide();
    if (!ride) return OpenEntrance(none);
    ParkEntityInfoView::CloseView();
    TutorialPark::LookAt(*ride);
    // The ride is selected by an event, and whoever listens to the park editor's events shows what
    // belongs to it. Nothing is opened directly here.
    EventSystem::Dispatch<ParkEditorEvent::ParkEntitySelected>(ride);
}

// A bubble of the top bar, by the element that opens it.
void OpenBubble(const std::string& element) {
    // The address names the bar, and the button is searched below it. If either is missing, for
    // instance because the bar is not on the screen, nothing happens.
    const engine::SceneObject* const bar = TutorialElements::Find(element);
    if (auto* const button = bar ? bar->GetBelow<MainHUDBubbleButton>() : nullptr) button->ShowBubbleView(true);
}
engine::Task<> HeatMapSelect(TutorialStep& step, std::string) {
    // The toggle is found by the row's own point of interest and not by an argument, so the row
    // needs to name its element only once. It must sit on that very element, as nothing below it
    // is searched.
    const engine::SceneObject* const shown = TutorialElements::Find(step.Row().pointOfInterest);
    if (auto* const toggle = shown ? shown->Get<engine::Toggle>() : nullptr) toggle->SetIsOn(true);
    co_return;
}
void CompleteLesson(const std::string& sequence) {
    // Text that is no number completes nothing. The one entry that uses this passes "1012", which
    // becomes CompleteSequence(1012).
    if (const auto number = engine::ParseNumber<int32_t>(sequence)) TutorialManager::CompleteSequence(*number);
}
void ReloadSeason(const std::string&) { EventSystem::Dispatch<TutorialEvent::ForceReloadSeason>(); }

// ---- On the map

engine::Task<> MarkOnMap(TutorialStep& step, std::string place) {
    // This is a task although it awaits nothing, because only the `run` kind of action is handed
    // the step. An object that is not in the scene leaves no mark, and the step goes on.
    if (const auto* const object = engine::SceneWorld::Get().FindObject(place)) step.MarkPlace(object->Position());
    co_return;
}
engine::Task<> LockMap(TutorialStep& step, std::string) {
    ParkHubCamera* const camera = CameraUtils::GetParkHubCamera();
    // Without a map camera there is nothing to lock, and no unlocking is registered either.
    if (!camera) co_return;
    camera->LockMovement(true);
    // The release is registered right after the lock. The task itself is over at once, so this
    // callback is what keeps the map locked for as long as the step lasts and frees it afterwards.
    step.AtEnd({camera, [camera] { camera->LockMovement(false); }});
}
engine::Task<> PointAtFirstScenario(TutorialStep& step, std::string place) {
    // Both helpers are run to their end, one after the other. The mark and the release of the lock
    // are kept by the step and not by these tasks, so they outlast them. LockMap ignores the place
    // it is given.
    auto mark = MarkOnMap(step, place);
    co_await mark;
    auto lock = LockMap(step, place);
    co_await lock;
    const engine::SceneObject* const signs = TutorialElements::Find("(scenarioSigns)");
    // The signs share one element, and the sign pointed at is whichever GetBelow finds first. If
    // there is none, the marker is given no target, but the mark and the lock remain.
    const auto* const first = signs ? signs->GetBelow<ParkHubSign>() : nullptr;
    step.Screen().PointAt(first ? first->Host().Rect() : nullptr, true);
}

// Functions that need only the text are entered as `now`, those that need the step as `run`.
// TapCards and ChangePrice have neither: they change nothing in the game and only say that the
// player must act before the lesson goes on.
const bool added[] = {
    TutorialActions::Add("ShowMainHUD", {.now = ShowPark, .comesFirst = true}),
    TutorialActions::Add("OpenChallengeTab", {.now = OpenChallenge, .comesFirst = true}),
    TutorialActions::Add("OpenCloseMissionBubble", {.now = OpenMissions}),
    TutorialActions::Add("OpenCardUpgrade", {.now = OpenBuildMenu, .comesFirst = true}),
    TutorialActions::Add("OpenEntranceInfoPanel", {.now = OpenEntrance, .comesFirst = true}),
    TutorialActions::Add("OpenParkEntityInfoView", {.now = OpenCard, .comesFirst = true}),
    TutorialActions::Add("SelectParkValue", {.now = OpenBubble, .argument = "(parkValueInfoBar)"}),
    TutorialActions::Add("SelectPeepCount", {.now = OpenBubble, .argument = "(peepsInfoBar)"}),
    TutorialActions::Add("HeatMapSelect", {.run = HeatMapSelect}),
    TutorialActions::Add("TapCards", {.needsPlayer = true}),
    TutorialActions::Add("SetupPriceTuto", {.now = OpenPrices, .comesFirst = true}),
    TutorialActions::Add("ChangePrice", {.needsPlayer = true}),
    TutorialActions::Add("RegisterNicknameTutoDone", {.now = CompleteLesson, .argument = "1012"}),
    TutorialActions::Add("ReloadWithSeasonalAssets", {.now = ReloadSeason}),
    TutorialActions::Add("StopPulsatingUpgradeIcon", {.now = CalmUpgradeButton}),
    TutorialActions::Add("CloseMainHudView", {.now = LeaveOnlyPark}),
    // All of these want the park to be seen.
    TutorialActions::Add("StartingShopTutorial", {.now = ShowPark}),
    TutorialActions::Add("ClearScreenForHeartTuto", {.now = ShowPark}),
    TutorialActions::Add("CloseInfoPanel", {.now = ShowPark}),
    TutorialActions::Add("CloseMissionBubble", {.now = ShowPark}),
    TutorialActions::Add("CloseParkEntityInfoView", {.now = ShowPark}),
    TutorialActions::Add("CloseParkEntitySelectionView", {.now = ShowPark}),
    // The map ends the two that point at scenarios, when the player has found the way.
    TutorialActions::Add("HighlightMainPark", {.run = MarkOnMap, .argument = "MainPark"}),
    TutorialActions::Add("HighlightScenarios", {.run = MarkOnMap, .argument = "Scenarios"}),
    TutorialActions::Add("PointScenarios", {.run = MarkOnMap, .argument = "Scenarios", .needsPlayer = true}),
    TutorialActions::Add("PointScenario1", {.run = PointAtFirstScenario, .argument = "Scenario1", .needsPlayer = true}),
    TutorialActions::Add("DisableParkHubCameraMovement", {.run = LockMap}),
};

}  // namespace
}  // namespace Kelvane::Orvo
