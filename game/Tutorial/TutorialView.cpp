/*
 * Draws the pages of a lesson: a text panel, markers at the points it is about, and a curtain that
 * decides which touches get through to the screen below. UpdateView takes over the step that runs
 * and lets it begin; from then on the step calls the view to draw, and the buttons and touches on
 * the curtain go back to the step. Opening registers for events and hooks up the curtain, and
 * closing undoes the registration before it stops a sequence that still runs. Calls share
 * mayBeLeft, shownText and usualWidth, which outlast a single page.
 */
#include "game/Tutorial/TutorialView.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialCurtain.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialMarker.h"
#include "game/Tutorial/TutorialStep.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(TutorialView, hud, curtain, markers, panel, guide, guideInPanel, tutoText, nextButton, buttonText, skipButton, handMove, handZoom,
        handRotate, popUp)
REFLECT_BASE(TutorialView, BaseView)
REFLECT_OPERATIONS(TutorialView, UI_Next, UI_SkipTuto)

std::shared_ptr<BaseCardData>& TutorialView::currentCardData() {
    static engine::PerRun<std::shared_ptr<BaseCardData>> card;
    return *card;
}

// An open view is not enough: Hide(true) keeps it open between pages and switches the panel off,
// so the panel decides.
bool TutorialView::IsShowingPage() {
    const auto* const open = ViewManager::Instance().GetActiveView<TutorialView>(View::TutorialView);
    return open && open->panel && open->panel->IsActiveInScene();
}

// ---- Opening and closing

void TutorialView::TransitionIn() {
    EventSystem::Register<TutorialRequest, LocalizationEvent>(this);
    EventSystem::Dispatch<TutorialEvent::TutorialViewOpened>();
    curtain->onTouched = {this, &TutorialView::LeaveFree};
    BaseView::TransitionIn();
}
void TutorialView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    // A current step here means that the lesson did not end by itself. The view has already
    // unregistered, so it takes no part in events that follow.
    if (TutorialManager::CurrentStep()) TutorialManager::Instance()->StopCurrentSequence();
    EventSystem::Dispatch<TutorialEvent::TutorialViewClosed>();
    BaseView::TransitionOut(std::move(onOutComplete));
}
void TutorialView::UpdateView(const engine::Data& data) {
    // Without a step in the data the member becomes empty, and both buttons then do nothing.
    step = data.As<TutorialStep>();
    if (step) step->Begin(*this);
}

void TutorialView::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // The key is kept rather than the translated text, so it can be looked up again in the new
    // language.
    if (gameEvent == LocalizationEvent::LanguageChanged && !shownText.empty()) ShowText(shownText);
    if (auto* const card = gameEvent.Need<TutorialRequest::BuildMenu_SendCardUITransform>(data)) ShowDragOf(*card);
}

void TutorialView::UI_SkipTuto() {
    if (step) step->Skip();
}
void TutorialView::UI_Next() {
    if (!step) return;
    if (!SoundManager::Instance()->IsSoundFXPlaying()) SoundManager::Play(&SoundBank::ButtonClick);
    step->Next();
}

// ---- A page

void TutorialView::ShowPage(const TutorialSequenceData& row, const TutorialPage& page) {
    SetShown(hud, true);
    constexpr int ABOVE_DIALOGS = 90;
    // The canvas is added by the first page that finds none and reused by later ones, so both
    // sorting values are set anew each time.
    auto* const canvas = Host().Get<engine::Canvas>() ? Host().Get<engine::Canvas>() : &Host().Add<engine::Canvas>();
    canvas->SetOverridesSorting(row.canAppearOnTopOfDialog);
    canvas->SetSortingOrder(row.canAppearOnTopOfDialog ? ABOVE_DIALOGS : 0);
    ShowText(page.text);
    SetShown(panel, true);
    PlacePanel(row, page);
    // With tapToClose neither button is shown, whatever the page says about a next one.
    SetShown(nextButton, page.hasNext && !row.tapToClose);
    SetText(buttonText, Localized(page.isLast ? "generic__gotit" : "generic__next"));
    SetShown(skipButton, row.canSkip && !row.tapToClose);

    // Markers and points are paired by index, and markers left over are hidden. The exception is a
    // first marker that shows a way: on a page without points it stays, and so do the others,
    // which keeps the hint of ShowDragOf alive.
    for (size_t i = 0; i < markers.size(); ++i) {
        engine::RectTransform* const point = i < page.points.size() ? page.points[i].Get() : nullptr;
        if (point)
            markers[i]->PointAt(*point, row.marker, page.touch == TutorialTouch::FirstPoint);
        else if (!markers[0]->IsShowingWay())
            markers[i]->Hide();
    }
    // FirstPoint needs a point that still exists. If it is gone, the curtain closes completely, as
    // for Nothing.
    engine::RectTransform* const first = page.points.empty() ? nullptr : page.points[0].Get();
    if (page.touch == TutorialTouch::Everything)
        curtain->Open();
    else if (page.touch == TutorialTouch::FirstPoint && first)
        curtain->CloseAround(*first, page.isDark);
    else
        curtain->Close(page.isDark);
    // Follows what the page asks for, not whether its point was found, so a touch on a completely
    // closed curtain can still free the screen.
    mayBeLeft = page.touch == TutorialTouch::FirstPoint;
    ShowPopUp(row.prefabToInstantiate);
}

// Whoever touches something else than the lesson asks for may do that: the dark goes, and the hand waits.
void TutorialView::LeaveFree() {
    // The curtain's callback stays connected on every page, so pages that must not be left are
    // sorted out here.
    if (!mayBeLeft) return;
    curtain->Open();
    if (step) step->LeaveFree();
}

// With false the whole hud goes off, but curtain, markers and panel keep their state for the
// return. With true the hud stays on, so that the closed, undarkened curtain holds touches back
// while the rest is cleared.
void TutorialView::Hide(bool blocksTouches) {
    SetShown(hud, blocksTouches);
    mayBeLeft = false;
    if (!blocksTouches) return;
    curtain->Close(false);
    for (TutorialMarker* const marker : markers) marker->Hide();
    ShowGesture(Gesture::None);
    SetShown(panel, false);
}

// The lower half, if it can be.
void TutorialView::PlacePanel(const TutorialSequenceData& row, const TutorialPage& page) {
    engine::RectTransform* const place = panel ? panel->Rect() : nullptr;
    if (!place) return;
    const engine::Vector2 anchor{row.panelAnchorHorizontal, row.panelAnchorVertical},
        pivot{row.panelPivotHorizontal, row.panelPivotVertical}, position{row.panelPositionHorizontal, row.panelPositionVertical};
    // All six values at zero mean that the row gives no place. One value other than zero is enough
    // for the row to decide.
    if (anchor != engine::Vector2(0, 0) || pivot != engine::Vector2(0, 0) || position != engine::Vector2(0, 0)) {
        MovePanel(anchor, pivot, position);
    } else {
        // A single point in the lower half sends the panel to the top. Points that no longer exist
        // don't count, and without points it goes to the bottom.
        PlacePanelOpposite(std::ranges::any_of(page.points, [&](const auto& point) { return point && IsInLowerHalf(*point); }));
    }
    // Read before the first SetWidth, or the width of some row would pass for the usual one and
    // rows without a width would inherit it.
    if (usualWidth == 0) usualWidth = place->Width();
    place->SetWidth(row.panelWidth > 0 ? row.panelWidth : usualWidth);
}

// Both centres are in world coordinates, with y growing upwards. An element exactly in the middle
// counts as upper.
bool TutorialView::IsInLowerHalf(const engine::RectTransform& element) const {
    return element.WorldRect().Center().y < Rect()->WorldRect().Center().y;
}
// Left of the middle, where it covers neither the coins nor the buttons for building, but the names of those below it.
void TutorialView::PlacePanelOpposite(bool isLowerHalf) {
    constexpr float ASIDE = -98, MARGIN = 8;
    // The same edge serves as anchor and pivot, so the panel lies inside the screen: for points
    // below, y is 1 and the offset -8, which puts its top 8 units under the upper edge.
    const engine::Vector2 edge{0.5f, isLowerHalf ? 1.f : 0.f};
    MovePanel(edge, edge, {ASIDE, isLowerHalf ? -MARGIN : MARGIN});
}
// The guide's cap rises above the panel, but not above the screen.
void TutorialView::MovePanel(engine::Vector2 anchor, engine::Vector2 pivot, engine::Vector2 position) {
    constexpr float CAP = 60;
    panel->Rect()->SetAnchors(anchor, anchor);
    panel->Rect()->SetPivot(pivot);
    panel->Rect()->SetAnchoredPosition(position);
    // At the top with an offset of -8 the cap's 60 units don't fit, so the small guide inside the
    // panel is shown. Anchored at the bottom, the large one is.
    const bool hasRoom = anchor.y < 1 || position.y < -CAP;
    SetShown(guide, hasRoom);
    SetShown(guideInPanel, !hasRoom);
}

void TutorialView::ShowPopUp(const std::string& path) {
    if (!popUp) return;
    // Walks a copy of the list, so that destroying a child can't upset the loop.
    for (engine::SceneObject* const old : std::vector(popUp->Children())) old->Destroy();
    const auto picture = path.empty() ? nullptr : engine::Assets::Load<engine::Template>(path);
    SetShown(popUp, picture != nullptr);
    if (picture) picture->Instantiate(popUp);
}

// ---- While the player works

void TutorialView::ShowText(const std::string& key) {
    shownText = key;
    SetText(tutoText, Localized(key));
}
void TutorialView::PointAt(engine::RectTransform* element, bool mayBeTouched) {
    // Also clears a way or a second marker left by ShowDragOf.
    for (TutorialMarker* const marker : markers) marker->Hide();
    if (element && !markers.empty()) markers[0]->PointAt(*element, MarkerAngleEnum::Down, mayBeTouched);
}
void TutorialView::ShowWay(engine::Vector2 from, engine::Vector2 to) {
    if (!markers.empty()) markers[0]->ShowWay(from, to);
}
// Upwards: sideways moves the shelf. The way out of it stays free.
void TutorialView::ShowDragOf(engine::RectTransform& card) {
    const engine::Rect from = card.WorldRect();
    // A card 90 wide and 120 high with its centre at (100, 60) gives a way that ends at (130,
    // 180).
    ShowWay(from.Center(), from.Center() + engine::Vector2(from.width / 3, from.height));
    // The first marker is busy with the way, so the second one marks the card.
    if (markers.size() > 1) markers[1]->PointAt(card, MarkerAngleEnum::None, false);
    if (panel) PlacePanelOpposite(IsInLowerHalf(card));
}
void TutorialView::ShowGesture(Gesture gesture) {
    // All three are set on each call, so one gesture replaces another and None hides them all.
    SetShown(handMove, gesture == Gesture::Move);
    SetShown(handZoom, gesture == Gesture::Zoom);
    SetShown(handRotate, gesture == Gesture::Rotate);
}

}  // namespace Kelvane::Orvo
