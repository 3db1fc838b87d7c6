#include "game/Tutorial/TutorialView.h"

#include "engine/core/PerRun.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Tutorial/TutorialCurtain.h"
#include "game/Tutorial/TutorialMarker.h"

namespace Kelvane::Orvo {

REFLECT(TutorialView, hud, curtain, markers, panel, tutoText, nextButton, buttonText, skipButton, handMove, handZoom, handRotate, popUp)
REFLECT_BASE(TutorialView, BaseView)
REFLECT_OPERATIONS(TutorialView, UI_Next, UI_SkipTuto)

std::shared_ptr<BaseCardData>& TutorialView::currentCardData() {
    static engine::PerRun<std::shared_ptr<BaseCardData>> card;
    return *card;
}

void TutorialView::ShowPage(const TutorialSequenceData&, const TutorialPage&) { NOT_BUILT_YET(""); }
void TutorialView::Hide(bool) { NOT_BUILT_YET(""); }
void TutorialView::ShowText(const std::string&) { NOT_BUILT_YET(""); }
void TutorialView::PointAt(engine::RectTransform*, bool) { NOT_BUILT_YET(""); }
void TutorialView::ShowWay(engine::Vector2, engine::Vector2) { NOT_BUILT_YET(""); }
void TutorialView::ShowGesture(Gesture) { NOT_BUILT_YET(""); }
void TutorialView::UI_Next() { NOT_BUILT_YET(""); }
void TutorialView::UI_SkipTuto() { NOT_BUILT_YET(""); }
void TutorialView::TransitionIn() { NOT_BUILT_YET(""); }
void TutorialView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void TutorialView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void TutorialView::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void TutorialView::PlacePanel(const TutorialSequenceData&, const TutorialPage&) { NOT_BUILT_YET(""); }
void TutorialView::ShowPopUp(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
