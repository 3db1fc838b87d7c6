/*
 * Darkens what lies below a dialog with one black image and fades it in and out. SetState sets the
 * goal, either at once or through the task FadeTo, and HideWhenClear switches the object off when
 * nothing can be seen of it.
 */
#include "game/ViewManager/ViewDimmer.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo {
namespace {
// At this speed the way from 0 to an opacity of 0.5 takes about 0.21 seconds.
constexpr float FADE_SPEED = 2.4f;          // opacity a second
constexpr float TOUCHES_PASS_BELOW = 0.3f;  // while it fades out
constexpr float INVISIBLE_BELOW = 0.05f;
}  // namespace

ViewDimmer::ViewDimmer(engine::SceneObject& canvas) {
    engine::SceneObject& object = engine::SceneObject::Create("GreyoutImage", &canvas);
    object.Add<engine::RectTransform>().Fill();
    object.Add<engine::Canvas>();
    image = &object.Add<engine::Image>();
    image->SetColor(engine::Color::BLACK);
    SetState(false, true);
}

bool ViewDimmer::IsShown() const { return image && image->Host().IsActive(); }

void ViewDimmer::Hide() {
    fade.Stop();
    image->Host().SetActive(false);
}

void ViewDimmer::SetState(bool on, bool atOnce) {
    // A fade still under way would pull the opacity towards its old goal.
    fade.Stop();
    const float alpha = on ? targetAlpha : 0;
    // Comes before the fade, which raises the opacity of an object that has to be active to be
    // seen.
    if (on) image->Host().SetActive(true);
    if (!atOnce) {
        fade = engine::StartTask(FadeTo(alpha));
        return;
    }
    image->SetAlpha(alpha);
    image->SetCatchesTouches(on);
    HideWhenClear();
}

engine::Task<> ViewDimmer::FadeTo(float alpha) {
    const bool fadesIn = image->GetColor().a < alpha;
    if (fadesIn) image->SetCatchesTouches(true);
    while (image->GetColor().a != alpha) {
        image->SetAlpha(engine::MoveTowards(image->GetColor().a, alpha, FADE_SPEED * engine::Clock::DeltaTime()));
        // Fading out from 0.5, touches pass after about 0.08 seconds, well before the image is
        // gone.
        if (!fadesIn && image->GetColor().a <= TOUCHES_PASS_BELOW) image->SetCatchesTouches(false);
        co_await engine::NextFrame();
    }
    HideWhenClear();
}

void ViewDimmer::HideWhenClear() {
    if (image->GetColor().a < INVISIBLE_BELOW) image->Host().SetActive(false);
}

void ViewDimmer::PutBelow(engine::SceneObject& covering) {
    engine::SceneObject& object = image->Host();
    object.SetParent(covering.Parent(), engine::Keep::Local);
    // If the image stood before the covering object, this step can push that one down. With the
    // image at 1 and the object at 3, they land at 3 and 2, and the next line moves the object
    // back above it.
    object.SetSiblingIndex(covering.SiblingIndex());
    if (covering.SiblingIndex() < object.SiblingIndex()) covering.SetSiblingIndex(object.SiblingIndex());

    // Of two canvases with the same order, the one that comes first in the hierarchy lies below.
    const auto* above = covering.Get<engine::Canvas>();
    auto& own = *object.Get<engine::Canvas>();
    // Takes over the sorting of the covering canvas; without one, the order in the hierarchy
    // decides.
    own.SetOverridesSorting(above && above->OverridesSorting());
    own.SetSortingOrder(above ? above->SortingOrder() : 0);
}

}  // namespace Kelvane::Orvo
