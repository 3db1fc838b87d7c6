#include "game/Tutorial/TutorialStep.h"

#include <algorithm>
#include <utility>

#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Toggle.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Simulation/GroundMarks.h"
#include "game/Simulation/InfluenceSystemTypes.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenTurns.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {

// The curtain keeps back those beside what the page points at.
static const std::vector<Gesture> EVERY_TOUCH{
    Gesture::ScreenInput, Gesture::ScreenInputOnUI, Gesture::Tap,       Gesture::Hold,  Gesture::Drag,
    Gesture::UiDrag,      Gesture::DragAxis,        Gesture::MultiDrag, Gesture::Pinch, Gesture::Twist};

TutorialStep::TutorialStep(std::shared_ptr<const TutorialSequenceData> step)
    : row(std::move(step)), action(TutorialActions::Find(row->triggerId)), done(engine::Make<TutorialStateTracker>()) {}

void TutorialStep::Begin(TutorialView& screen) {
    view = &screen;
    running = engine::StartTask(Run());
}

void TutorialStep::Dispose() {
    isOver = true;
    running.Stop();
    acting.Stop();
    for (auto undo = undoing.rbegin(); undo != undoing.rend(); ++undo) (*undo)();
    undoing.clear();
    reading.Stop();
    LetGo();
    if (view) view->Hide(true);
}

engine::Task<> TutorialStep::Run() {
    view->Hide(true);  // no touch slips in between two steps
    if (action.comesFirst || row->text.empty()) {
        Act();
        if (action.comesFirst) co_await engine::TaskEnd(acting);
    }
    if (row->text.empty()) co_return Finish();
    // One round for each time that a page comes on the screen. While its points are out of reach, the player finds the way to them alone.
    for (bool hasActed = action.comesFirst; !isOver;) {
        view->Hide(false);
        reading.Stop();
        LetGo();
        auto waiting = WaitUntilSeen();
        if (!co_await waiting) {
            isOver = true;
            co_return TutorialManager::Instance()->FinishStep(true);
        }
        const TutorialPage shown = MakePage();
        view->ShowPage(*row, shown);
        reading = engine::StartTask(LeaveTimeToRead());
        if (allowed || shown.touch != TutorialTouch::Everything) touches.emplace(allowed.value_or(EVERY_TOUCH));
        ListenToPoints();
        if (!std::exchange(hasActed, true)) Act();
        co_await engine::Until([this, shown = page, since = engine::Clock::UnscaledTime()] {
            return isOver || page != shown || !CanBeSeen() || IsTappedAway(since);
        });
        if (IsTappedAway(0)) Next();
    }
}

// Pop-ups and notices come later. A text that is not read then gives way to them, and comes back.
engine::Task<> TutorialStep::LeaveTimeToRead() const {
    constexpr float SECONDS = 10;
    const auto turn = ScreenTurns::Claim(Turn::Lesson);
    co_await engine::Seconds(SECONDS);
}

void TutorialStep::Act() {
    if (action.now) action.now(action.argument);
    if (action.run) acting = engine::StartTask(action.run(*this, action.argument));
}

// Not by a touch that was meant for what stood there before.
bool TutorialStep::IsTappedAway(double shownSince) const {
    constexpr double SECONDS = 2;
    return row->tapToClose && engine::Clock::UnscaledTime() > shownSince + SECONDS && InputSystem::HasOngoingOnScreenInput();
}

// A screen may have been closed again, or a button is not for this player. Who is back at the HUD for a while has done without the lesson.
engine::Task<bool> TutorialStep::WaitUntilSeen() {
    constexpr float PATIENCE = 20;  // seconds
    for (float atLeisure = 0; !CanBeSeen();) {
        if (IsScreenClosed()) co_return false;
        co_await engine::NextFrame();
        atLeisure = TutorialElements::IsPlayerAtLeisure() ? atLeisure + engine::Clock::UnscaledDeltaTime() : 0;
        if (atLeisure > PATIENCE) co_return false;
    }
    co_return true;
}

// A screen by the condition that begins its lesson, or 0.
static int32_t ScreenOf(const TutorialSequenceData& row) {
    return row.triggerCondition == "IsActiveView"    ? engine::TextHash(row.triggerConditionParameter)
           : row.triggerCondition == "IsPlacingProp" ? View::ParkEditorHUDView
                                                     : 0;
}
bool TutorialStep::IsScreenClosed() const { return ScreenOf(*row) != 0 && !ViewManager::Instance().IsActiveView(ScreenOf(*row)); }

// A dialog that was opened since lies over it.
static bool IsCovered(int32_t screen) {
    const std::vector<int32_t> open = ViewManager::Instance().GetActiveViews();
    return std::any_of(std::ranges::find(open, screen), open.end(),
                       [=](int32_t view) { return view != screen && ViewRegistrar::Is(view, &ViewRecord::isDialog); });
}

bool TutorialStep::CanBeSeen() const {
    if (isAsking || IsScreenClosed() || IsCovered(ScreenOf(*row))) return false;
    // What nobody asked for waits behind a panel that the player has opened meanwhile.
    if (row->pause > 0 && !action.needsPlayer && !TutorialElements::IsPlayerAtLeisure()) return false;
    const auto points = TutorialElements::FindAll(row->pointOfInterest);
    if (points.empty()) return row->canAppearOnTopOfDialog || !ViewManager::Instance().IsOverlayOpen();
    return std::ranges::all_of(points, [this](const auto* point) {
        return point && TutorialElements::IsInReach(*point) && (!row->partialBlockPanel || TutorialElements::IsOn(point->Host()));
    });
}

TutorialPage TutorialStep::MakePage() const {
    TutorialPage shown{.text = row->text[page], .isLast = TutorialManager::Instance()->IsLastStep(*row)};
    for (engine::RectTransform* const point : TutorialElements::FindAll(row->pointOfInterest)) shown.points.emplace_back(point);
    const bool isLastPage = page + 1 == row->text.size();
    if (isLastPage && row->partialBlockPanel && !row->fullBlockPanel && !shown.points.empty())
        shown.touch = TutorialTouch::FirstPoint;
    else if (!row->fullBlockPanel || (isLastPage && action.needsPlayer))
        shown.touch = TutorialTouch::Everything;
    shown.hasNext = !isLastPage || (!action.needsPlayer && shown.touch != TutorialTouch::FirstPoint);
    if (isLeftFree) shown.touch = TutorialTouch::Everything;
    shown.isDark = row->grayedBlockPanel || (row->partialBlockPanel && row->marker != MarkerAngleEnum::None && !shown.points.empty());
    return shown;
}

// A list that is made anew brings other buttons: they are found again with each page.
void TutorialStep::ListenToPoints() {
    if (action.needsPlayer || row->fullBlockPanel) return;
    for (const engine::RectTransform* const point : TutorialElements::FindAll(row->pointOfInterest)) {
        if (!point) continue;
        if (auto* const button = point->Host().GetAbove<engine::Button>()) {
            const engine::Callback<> next(this, &TutorialStep::Next);
            button->OnClick().Remove(next);
            button->OnClick().Add(next);
        } else if (auto* const toggle = point->Host().GetAbove<engine::Toggle>()) {
            toggle->Listen({this, [this](const engine::Argument&) { Next(); }});
        }
    }
}

void TutorialStep::LeaveFree() {
    isLeftFree = true;
    LetGo();
}

void TutorialStep::Next() {
    if (isOver) return;
    if (++page >= row->text.size()) Finish();
}
void TutorialStep::Finish() {
    if (std::exchange(isOver, true)) return;
    isDone = true;
    TutorialManager::Instance()->FinishStep(false);
}

void TutorialStep::Skip() {
    if (isOver || isAsking || !row->canSkip) return;
    if (!TutorialManager::Instance()->AsksBeforeSkipping()) return AnswerSkip(true);
    isAsking = true;  // the dialog lies below this screen
    const auto question = engine::Make<GameDialog>(Localized("popup__skip_tutorial__message"));
    question->title = Localized("popup__skip_tutorial__title");
    question->acceptButtonString = Localized("generic__skip");
    question->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) { AnswerSkip(true); }};
    question->closeButtonCallback = {this, [this](const engine::Data&) { AnswerSkip(false); }};
    question->Show();
}

void TutorialStep::AnswerSkip(bool isMeant) {
    isAsking = false;
    if (!isMeant || isOver) return;
    TutorialManager::Instance()->StopAskingBeforeSkipping();
    isSkipAsked = true;
    if (action.endsWhenSkipped) return;
    isOver = true;
    TutorialManager::Instance()->FinishStep(true);
}

// ---- What holds until its end

void TutorialStep::AtEnd(engine::Callback<> undo) { undoing.push_back(std::move(undo)); }

void TutorialStep::AllowGestures(std::vector<Gesture> gestures) {
    allowed = std::move(gestures);
    touches.emplace(*allowed);
}

// A group of its own on the view locks all in it, and one on each allowed button leaves that out.
// So the view may go on switching its buttons.
void TutorialStep::AllowButtons(int32_t viewID, std::initializer_list<std::string_view> buttons) {
    const auto* const open = ViewManager::Instance().GetActiveView<BaseView>(viewID);
    if (!open) return;
    const auto setGroup = [this](engine::SceneObject& object, bool isInteractable) {
        auto* const group = object.Get<engine::CanvasGroup>() ? object.Get<engine::CanvasGroup>() : &object.Add<engine::CanvasGroup>();
        group->SetInteractable(isInteractable);
        group->SetIgnoresParents(isInteractable);
        AtEnd({group, [group] {
                   group->SetIgnoresParents(false);
                   group->SetInteractable(true);
               }});
    };
    // These first, or they would be grey for a moment.
    for (const auto* const button : open->Host().GetAllBelow<engine::Button>(engine::Inactive::Include))
        if (std::ranges::find(buttons, button->Host().Name()) != buttons.end()) setGroup(button->Host(), true);
    setGroup(open->Host(), false);
}

void TutorialStep::OfferOnly(const std::string& card) {
    EventSystem::Dispatch<TutorialRequest::BuildMenu_ForceBuildingSpecificEntity>(card);
    AtEnd([] { EventSystem::Dispatch<TutorialRequest::BuildMenu_ClearForcedEntity>(); });
}

void TutorialStep::KeepPathMenuOpen() {
    TerraformToolSelectionView::SetCanBeClosed(false);
    AtEnd([] { TerraformToolSelectionView::SetCanBeClosed(true); });
}

void TutorialStep::MarkTiles(const std::vector<Point>& tiles) {
    constexpr float ALTITUDE = 0.2f;
    ParkManager* const park = ParkManager::Instance();
    if (!park) return;
    const auto marks = std::make_shared<GroundMarks>();
    for (const Point place : tiles)
        if (const WorldBlock* const block = park->GetWorld()->GetBlock(place))
            marks->Add(block->Get3DPosition() + engine::UP * ALTITUDE, TileColor::Cyan);
    AtEnd({park, [marks] { marks->Clear(); }});
}

void TutorialStep::MarkPlace(const engine::Vector3& place) {
    const auto effect = engine::Assets::Load<engine::Template>("Effects/PlaceLight");
    if (!effect) return;
    engine::SceneObject& light = effect->Instantiate(place);
    AtEnd({&light, [&light] { light.Destroy(); }});
}

}  // namespace Kelvane::Orvo
