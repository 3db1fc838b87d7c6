/*
 * Moves a marker over the screen in one of two modes. While wayTime is 0 or more, the marker
 * travels between two fixed points; below 0 it covers the outline of a target element and follows
 * it. PointAt, ShowWay and Hide choose the mode by setting target and wayTime together, and
 * OnLateUpdate reads both to place the marker.
 */
#include "game/Tutorial/TutorialMarker.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::TutorialMarker, arrow, hand, glow)

namespace Kelvane::Orvo {

static constexpr engine::Vector3 OUT_OF_SIGHT{-9999, -9999, 0};

void TutorialMarker::PointAt(engine::RectTransform& element, MarkerAngleEnum angle, bool isHand) {
    target = &element;
    // Ends a drag that may still run. OnLateUpdate looks at wayTime first and would otherwise not
    // get to the target.
    wayTime = -1;
    Host().SetActive(true);
    SetShown(arrow, angle != MarkerAngleEnum::None && !isHand);
    SetShown(hand, angle != MarkerAngleEnum::None && isHand);
    SetShown(glow, true);
    const float turned = angle == MarkerAngleEnum::Up      ? 180.f
                         : angle == MarkerAngleEnum::Left  ? -90.f
                         : angle == MarkerAngleEnum::Right ? 90.f
                                                           : 0.f;
    if (arrow) arrow->SetLocalEulerAngles({0, 0, turned});  // around the element
    // A hand comes from where it doesn't hide the element's name, which stands below it.
    const bool hasRoomAbove = element.WorldRect().Max().y < 0.75f * engine::Canvas::ScreenSize().y;
    // On a screen 1000 high the limit is 750: an element with its top at 700 gets handSide 1 and a
    // hand turned by 180 degrees, one with its top at 800 gets -1 and no turn.
    handSide = hasRoomAbove ? 1.f : -1.f;
    if (hand) hand->SetLocalEulerAngles({0, 0, hasRoomAbove ? 180.f : 0.f});
    // Places the marker at once, so that it doesn't show at its former place until the next
    // update.
    OnLateUpdate();
}

void TutorialMarker::ShowWay(engine::Vector2 start, engine::Vector2 end) {
    target = nullptr;
    from = start;
    to = end;
    // A way in progress keeps its time, so calling again with moved points doesn't throw the hand
    // back to the start.
    if (wayTime < 0) wayTime = 0;
    Host().SetActive(true);
    SetShown(arrow, false);
    SetShown(glow, false);
    SetShown(hand, true);
    if (hand) hand->SetLocalEulerAngles({0, 0, 0});
    // Takes back the shift towards an edge that OnLateUpdate gives the hand at an element.
    if (hand) hand->SetLocalPosition({0, 0, 0});
}

void TutorialMarker::Hide() {
    target = nullptr;
    wayTime = -1;
    Host().SetActive(false);
}

// So that the frame around an element at the screen's edge is seen whole.
static engine::Rect KeptOnScreen(const engine::Rect& place, float margin) {
    const engine::Vector2 least(margin), most = engine::Canvas::ScreenSize() - margin;
    const engine::Rect shown = engine::Rect::FromCorners(glm::max(place.Min(), least), glm::min(place.Max(), most));
    // An element wholly off the screen has nothing left after clipping and keeps its own
    // rectangle.
    return shown.width > 0 && shown.height > 0 ? shown : place;
}

void TutorialMarker::OnLateUpdate() {
    constexpr float PASS = 0.5f, PAUSE = 0.5f;  // seconds
    if (wayTime >= 0) {
        // A round takes one second: at 0.25 the hand is halfway, from 0.5 it rests at the end
        // until fmod wraps around.
        wayTime = std::fmod(wayTime + engine::Clock::DeltaTime(), PASS + PAUSE);
        const engine::Vector2 place = from + (to - from) * std::min(wayTime / PASS, 1.f);
        return Host().SetPosition({place.x, place.y, 0});
    }
    // The marker stays active and merely moves away, so it can come back as soon as the element is
    // active again.
    if (!target || !target->Host().IsActiveInScene()) return Host().SetPosition(OUT_OF_SIGHT);
    constexpr float MARGIN = 6;
    const float scale = Host().WorldScale().x;
    const engine::Rect place = KeptOnScreen(TutorialElements::GetOutline(*target), MARGIN * scale);
    Host().SetPosition({place.Center().x, place.Center().y, 0});
    // The outline is in world units, the size in local ones: 200 wide at a scale of 2 becomes 100.
    if (Rect() && scale > 0) Rect()->SetSize({place.width / scale, place.height / scale});
    constexpr float TO_EDGE = 0.35f;  // of its height: there the finger hides no name, also not one in the middle
    if (hand && scale > 0) hand->SetLocalPosition({0, handSide * TO_EDGE * place.height / scale, 0});
}

}  // namespace Kelvane::Orvo
