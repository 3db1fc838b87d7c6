/*
 * Runs a card on offer in the mall. A tap opens the card's details together with its place in the
 * mall, and a new offer arrives by a flip in two halves, between which the caller's callback swaps
 * the content.
 */
#include "game/Cardulum/Views/MallCardUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Park/Landmarks/MallView.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::MallCardUI, popAnimTransform)
REFLECT_BASE(Kelvane::Orvo::MallCardUI, Kelvane::Orvo::BuildMenuCardUI)

namespace Kelvane::Orvo {

static constexpr float HALF_TURN_SECONDS = 0.25f;

void MallCardUI::UI_ButtonTapped() {
    if (!Entity() || !ViewManager::Instance().IsActiveView(View::MallView)) return;
    ParkEntityInfoView::Show({.cardData = Entity(), .mallCardIndex = mallCardIndex});
}

void MallCardUI::ShowCard(const CardShowing& how) { MainCardUI::ShowCard(how); }  // without what only building needs

engine::Task<> MallCardUI::InitializeMallCard(engine::Callback<> callback) {
    engine::SceneObject& turning = popAnimTransform ? popAnimTransform->Host() : Host();
    // A turn still under way would scale the same object, so it is stopped first.
    if (spinTween) spinTween->Kill();
    spinTween = engine::ScaleTo(turning, {0, 1, 1}, HALF_TURN_SECONDS);
    co_await engine::WaitFor(spinTween);
    // The width is zero at this moment, so the swap isn't seen. Both halves together take 0.25 +
    // 0.25 = 0.5 seconds.
    callback();
    spinTween = engine::ScaleTo(turning, {1, 1, 1}, HALF_TURN_SECONDS);
    co_await engine::WaitFor(spinTween);
}

}  // namespace Kelvane::Orvo
