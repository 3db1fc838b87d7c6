#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Tutorial/TutorialTables.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class TutorialCurtain;
class TutorialMarker;
class TutorialStep;
struct BaseCardData;

// What of the screen below answers touches while a page is shown. A touch beside the first point frees the rest.
enum class TutorialTouch { Nothing, FirstPoint, Everything };

struct TutorialPage {
    std::string text;                                        // the key
    std::vector<engine::Ref<engine::RectTransform>> points;  // what it is about, or none
    TutorialTouch touch{};
    bool isDark = false;   // around the points
    bool hasNext = false;  // a button leads on
    bool isLast = false;   // of the lesson: then the button says so
};

// The screen of the lessons. It stays open from the first step of a lesson to the last, and draws what the step that runs asks of it.
class TutorialView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static std::shared_ptr<BaseCardData>& currentCardData();  // the card that the lesson is about, or none
    static bool IsShowingPage();

    // ---- For the step
    void ShowPage(const TutorialSequenceData& row, const TutorialPage& page);
    // Nothing is shown for now: the step is about to begin, or something else has the screen. Then the page comes back as it was.
    void Hide(bool blocksTouches);
    void ShowText(const std::string& key);                            // in place of the page's, while the player works
    void PointAt(engine::RectTransform* element, bool mayBeTouched);  // in place of the page's first point. None: at nothing
    // Its text, where the row says; or in the half of the screen that the points leave free.
    void PlacePanel(const TutorialSequenceData& row, const TutorialPage& page = {});
    void ShowWay(engine::Vector2 from, engine::Vector2 to);  // a hand that drags from here to there, again and again
    void ShowDragOf(engine::RectTransform& card);            // out of its menu
    enum class Gesture { None, Move, Zoom, Rotate };
    void ShowGesture(Gesture gesture);  // how to move the camera

    void UI_Next();  // the button, and a tap anywhere where the row says so
    void UI_SkipTuto();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;  // closed by someone else, the lesson is interrupted
    void UpdateView(const engine::Data& data) override;                 // the TutorialStep that runs now
    // The build menu tells where the card lies that it offers: a hand shows how it is dragged into the park.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void LeaveFree();
    bool IsInLowerHalf(const engine::RectTransform& element) const;
    void PlacePanelOpposite(bool isLowerHalf);
    void MovePanel(engine::Vector2 anchor, engine::Vector2 pivot, engine::Vector2 position);
    void ShowPopUp(const std::string& path);

    engine::SceneObject* hud = nullptr;  // all of it
    TutorialCurtain* curtain = nullptr;
    std::vector<TutorialMarker*> markers;  // for as many points as a page may have
    engine::SceneObject* panel = nullptr;
    engine::SceneObject *guide = nullptr, *guideInPanel = nullptr;  // she speaks; the latter is small
    engine::Label *tutoText = nullptr, *buttonText = nullptr;       // the latter on the button
    engine::Button *nextButton = nullptr, *skipButton = nullptr;
    engine::SceneObject *handMove = nullptr, *handZoom = nullptr, *handRotate = nullptr;
    engine::SceneObject* popUp = nullptr;  // where the pictures of a step stand

    engine::Ref<TutorialStep> step;
    std::string shownText;   // its key
    float usualWidth = 0;    // of the panel
    bool mayBeLeft = false;  // the page darkens the screen, but holds nobody
};

VIEW_ID(TutorialView)

}  // namespace Kelvane::Orvo
