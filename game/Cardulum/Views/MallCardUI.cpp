#include "game/Cardulum/Views/MallCardUI.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::MallCardUI)
REFLECT_BASE(Kelvane::Orvo::MallCardUI, Kelvane::Orvo::BuildMenuCardUI)

namespace Kelvane::Orvo {
namespace {

constexpr float WAY_POINT_ANGLE = 90, DURATION_IN_SECONDS = 0.5f;  // edge-on, the card can be another one

}  // namespace

void MallCardUI::UI_ButtonTapped() {
    if (entity && ViewManager::Instance().IsActiveView(View::MallView))
        ParkEntityInfoView::Show({.cardData = entity, .parkEntity = parkEntity, .mallCardIndex = mallCardIndex});
}

// A second change while it turns goes on from where it is.
engine::Task<> MallCardUI::InitializeMallCard(engine::Callback<> callback) {
    const auto turn = [this](float degrees) {
        if (spinTween) spinTween->Kill();
        spinTween = engine::TurnTo(Host(), engine::Quaternion(engine::Vector3(0, glm::radians(degrees), 0)), DURATION_IN_SECONDS / 2);
        return spinTween;
    };
    co_await engine::WaitFor(turn(WAY_POINT_ANGLE));
    callback();
    co_await engine::WaitFor(turn(0));
}

}  // namespace Kelvane::Orvo
